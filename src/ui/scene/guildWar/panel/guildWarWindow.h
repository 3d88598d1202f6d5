#pragma once
#include "data/guildWar.h"
#include "ui/kit/panel.h"

// Most windows of both guild wars are modal, and leave the others open.
inline PanelFlags guildWarWindow(uint32_t panelId, Extent size, std::string_view title, std::string_view picture = {}) {
    return {.panelId = panelId,
            .isMask = true,
            .isPopType = true,
            .size = size,
            .picture = picture,
            .title = title,
            .close = {"button2_close"}};
}

inline std::string guildWarCityName(int cityId) {
    const auto* const city = guildWarCityData().find(cityId);
    return city ? city->name : "";
}

void replayGuildWarBattle(Long recordId);  // fetches it, and shows it unless the player has left the map by then
