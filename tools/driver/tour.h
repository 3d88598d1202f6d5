#pragma once
#include "script.h"

class Driver;

// Takes every way of ways.h from the home scene and saves a picture of each place in the folder. Throws a list of all
// that went wrong: places that did not open or are empty, error tips, exceptions, missing texts, and windows and scenes
// that no way leads to.
void tour(Driver&, const Step&);
