#pragma once
#include <cstdint>
#include <string>

inline constexpr int32_t BAD_NAME = -28;  // the refusal that tells what a name must be like

// Why no other player of that server may be called so; empty if one may.
std::string objectionTo(const std::string& playerName, int32_t server);
