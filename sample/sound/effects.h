#pragma once
#include <map>
#include <string>

#include "instruments.h"

std::map<std::string, Wave> effects();  // by the names that the client plays them by
