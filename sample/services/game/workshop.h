#pragma once

struct Player;
void stockWorkshop(Player&);  // pieces for every tab of the workshop and of the holy forge
