/*
 * Draws one place of the world map with its name, ring and tip. Whether the player has reached it
 * is worked out once, when the button is made, and decides the hand cursor, the tip and the lock.
 * The ring stays hidden until selected turns it on.
 */
#include "ui/scene/worldMap/buttonMap.h"

#include "base/lang.h"
#include "globals/userData.h"
#include "ui/kit/texts.h"
#include "util/colorUtil.h"

namespace {

bool reached(int mapId) {
    // Up to GUIDE_MAP the map number itself counts. Beyond it the first wave does, so a first wave
    // of 40 needs maxWaveId 40, and a map that is unknown or has no waves is not reached.
    if (mapId <= GUIDE_MAP) return mapId <= UserData.maxMapId;
    const auto* const part = mapData().find(mapId);
    return part && !part->waveIds.empty() && part->waveIds[0] <= UserData.maxWaveId;
}

}  // namespace

ButtonMap::ButtonMap(int mapId, const WorldMapTemplateData& look) : id(mapId), isReached(reached(mapId)) {
    moveTo(look.position);
    const auto middle = [this](std::string_view symbol) {
        constexpr Extent PLATE{60, 60};
        const auto made = make<Image>(symbol, PLATE);
        const Extent size = made->picture() ? Extent{made->width(), made->height()} : PLATE;
        return put(made, {-size.width / 2, -size.height / 2});
    };
    const auto site = middle(look.image);  // beneath the rest: there a missing picture leaves a plate to press
    _ring = middle("worldmap_mapRing");
    _ring->visible = false;
    // The name goes by the lower edge of picture or ring, whichever is further down: heights of
    // 100 and 80 give max(46, 40) = 46.
    text({.at = {-60, std::max(-site->y - 4, -_ring->y)}, .width = 120, .size = 13, .bold = true, .align = "center"})
        ->text(look.name);
    handCursor = isReached;
    tooltip(*this,
            isReached ? look.des : look.des + "<br>" + StringUtil::setColor(getString("waveLayer_tips"), "#ff0000"),
            170);
    if (!isReached) {
        ColorUtil::setBlackColor(*site);
        middle("worldmap_lock");
    }
}
