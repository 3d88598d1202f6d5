#pragma once
#include <cstdint>
#include <string_view>

class MainTownScene;

// Where the houses of the main town lead, from when on, and what is said about them.
inline constexpr int32_t PVP_WAVE = 8;
inline constexpr uint32_t BEACON_LEVEL = 100;
bool isArenaOpen();

void enterTownHouse(std::string_view name, MainTownScene&);  // or the player hears why not
void showTownTips(MainTownScene&);
