#pragma once
#include "base/long.h"

Long legendHeroId();  // of the hero who is chosen in the legend scene; zero: none
