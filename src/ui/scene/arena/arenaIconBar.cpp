/*
 * Builds one row with the icons of all arenas and shows those that fit the arena at hand. The
 * constructor notes where the row has put each icon, and rebuild() works out positions from that
 * note, so repeated calls do not add up. Icon, allIcons() and _places share one order.
 */
#include "ui/scene/arena/arenaIconBar.h"

#include "globals/arenaData.h"
#include "globals/platformParam.h"
#include "manager/link/arenas.h"
#include "net/message/arena.h"
#include "net/serviceManager.h"

namespace {

using namespace LinkManager;

constexpr double STEP = 90;

enum Icon { HEROES, LINE_UP, BANNERS, SHOP, RECORDS, TOP_FIVE, TOP_WAR, LINES };
std::vector<RowIcon> allIcons() {  // in that order
    return {RowIcon::heroes(),
            RowIcon::lineUp(),
            RowIcon::banners(),
            {{"ExchangeIcon", "arenaIcon"}, [] { toExchangePanel(); }},
            {{"ArenaRecordIcon", "arenaIcon"}, toMSArenaRecordPanel},
            {{"ArenaTop5Icon", "arenaIcon"}, toMSArenaTop5Panel},
            {{"TopWarIcon", "arenaIcon"}, toTopWarScene},
            {{"BackNormalIcon", "arenaIcon"}, [] { send(CG_CrossArena_PanleMessage{}); }}};
}

// The comparisons lean on the order of Icon, so the place of a new icon in the enum decides in
// which arenas it appears.
bool belongs(Icon icon, Arena::Kind arena, bool isInTopWar) {
    if (arena == Arena::topWar) return icon == TOP_FIVE || icon == LINES || (icon == RECORDS && isInTopWar);
    if (arena == Arena::crossServer) return icon <= TOP_FIVE || (icon == TOP_WAR && ArenaData.MSTOPWAROPENED);
    return icon <= SHOP;
}

}  // namespace

ArenaIconBar::ArenaIconBar() {
    _row = put(make<IconRow>(allIcons(), STEP), {260, 0});
    for (const auto& icon : _row->icons) _places.push_back(icon->x);
}

void ArenaIconBar::rebuild(Arena::Kind arena, bool isInTopWar) {
    const bool closesUp = PlatformParam.device == PlatformParam.D_MOBI;
    for (int icon = HEROES, gaps = 0; icon <= LINES; ++icon) {
        Clip& face = *_row->icons[size_t(icon)];
        face.visible = belongs(Icon(icon), arena, isInTopWar);
        // gaps counts the hidden icons before this one. On a phone in the top war with isInTopWar
        // false, the first five are hidden, so TOP_FIVE moves 5 * 90 = 450 to the left.
        face.x = _places[size_t(icon)] - (closesUp ? gaps * STEP : 0);
        gaps += !face.visible;
    }
}
