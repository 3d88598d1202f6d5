#pragma once

// Asks for a wave of a copy area, or tells the player what he lacks. A run costs an order; the waves that follow in it
// cost nothing.
void startDieWar(int mapId, int waveId, bool continues = false);
