#pragma once
#include <vector>

#include "sketch.h"

// Whole pictures: country seen from above, the battlefields with their roads, and the walls of a town.
void drawCountry(Sketch&, std::string_view name);  // green hills, water and trees, other ones for each name
void drawBattlefield(Sketch&, std::string_view name, const std::vector<std::vector<Point>>& roads, Point base);
void drawHouse(Sketch&, std::string_view name, double x, double y, double size);  // stands on (x, y)
void drawTitle(Sketch&);                                                          // the picture behind the login
