#pragma once

void offerPageActions();  // the ways into the game that a hosting page may take
