#pragma once
#include <cstdint>
#include <string>

// Why no other player of that server may be called so; empty if one may.
std::string objectionTo(const std::string& playerName, int32_t server);
