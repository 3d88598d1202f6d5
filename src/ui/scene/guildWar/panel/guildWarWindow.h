#pragma once
#include "data/guildWar.h"
#include "ui/kit/panel.h"

// Most windows of both guild wars are modal, and leave the others open.
constexpr PanelFlags guildWarWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.close = {"button2_close"};
    return flags;
}

inline std::string guildWarCityName(int cityId) {
    const auto* const city = guildWarCityData().find(cityId);
    return city ? city->name : "";
}

void replayGuildWarBattle(Long recordId);  // fetches it, and shows it unless the player has left the map by then
