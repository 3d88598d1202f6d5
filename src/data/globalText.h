#pragma once
#include <cstdint>
#include <string>

std::string getTxt(int32_t id);  // a missing text shows as a placeholder that names its number
