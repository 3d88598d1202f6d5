#pragma once
#include <cstdint>
#include <span>
#include <vector>

#include "instruments.h"

std::vector<uint8_t> encodeMp3(std::span<const Wave> channels, int kilobits);  // one channel or two
