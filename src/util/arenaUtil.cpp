/*
 * Finds the reward bands of the arenas in one shared table and turns prizes and names into text
 * for display. A row's id is built from arena and place, so a band is found by stepping through
 * ids from the arena's first row. That row, the player's own band and the bands ahead of it all
 * rest on this numbering.
 */
#include "util/arenaUtil.h"

#include "base/utf8.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/hero.h"
#include "globals/arenaHub.h"
#include "globals/userData.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

namespace {

enum Kind { SILVER = 1, EQUIPMENT, ITEM, HERO = 5 };  // of prizes

int firstRow(Arena arena) {
    if (arena.kind == Arena::topWar) return 400'001;
    return arena.number * (arena.kind == Arena::crossServer ? 100'000 : 100) + 1;
}

std::string rewardLine(const Prize& prize) {
    const BagItemVo item = EquipUtil::getBagItemVo(prize);
    const auto* const hero = prize.itemType == HERO ? heroData().find(prize.itemId) : nullptr;
    const bool hasQuality = prize.itemType == EQUIPMENT || prize.itemType == ITEM || hero;
    return (hasQuality ? coloured(hero ? hero->grade : item.trait, item.name) : item.name) + " * " +
           std::to_string(prize.itemNum);
}

std::string silverLine(const ArenaRewardTempData& band, const Prize& silver, int rank) {  // more for better ranks
    const auto amount = [&](int place) {
        // The last place of the band gets the plain number, each better one silverRate more. For
        // places 11 to 20 with 1000 silver and rate 50, rank 15 gets 1000 + 5 * 50 = 1250, and the
        // whole band reads 1000 ~ 1450.
        return std::to_string(silver.itemNum + (band.downRank - place) * band.silverRate);
    };
    const std::string name = EquipUtil::getBagItemVo(silver).name;
    if (rank) return name + " * " + amount(rank);
    const std::string least = name + " " + std::to_string(silver.itemNum);
    return band.upRank == band.downRank ? least : least + " ~ " + amount(band.upRank);
}

}  // namespace

Arena ArenaUtil::current() {
    // The top war is asked first, so it wins if both flags are set.
    if (ArenaHub.isTopWar) return {Arena::topWar};
    if (ArenaHub.isInMSArena) return {Arena::crossServer, ArenaHub.lineNum};
    return {Arena::ordinary, static_cast<int>(UserData.arenaLv)};
}

const ArenaRewardTempData* ArenaUtil::getMyBoxData(int rank, Arena arena) {
    if (rank == 0 && arena.kind == Arena::crossServer) return arenaRewardData().find(firstRow({Arena::crossServer, 1}));
    // The search ends at the first missing id, so an arena's rows must follow each other without a
    // gap.
    for (int id = firstRow(arena); const auto* row = arenaRewardData().find(id); ++id)
        if (row->upRank <= rank && rank <= row->downRank) return row;
    return nullptr;
}

std::vector<const ArenaRewardTempData*> ArenaUtil::getFrontBoxsData(int rank, Arena arena) {
    const auto* own = getMyBoxData(rank, arena);
    const bool unranked = rank == 0 && arena.kind != Arena::ordinary;
    if (!own && !unranked) return {};
    const int place = own ? own->id % 100 : 1;
    // The first three places see bands 1 to 3, the others the three just ahead of their own: row
    // 307 gives 304 to 306, row 302 gives 301 to 303.
    const int first = unranked ? firstRow({arena.kind, 1}) : place < 4 ? own->id - place + 1 : own->id - 3;
    std::vector<const ArenaRewardTempData*> front;
    for (int id = first; id < first + 3; ++id)
        if (const auto* row = arenaRewardData().find(id)) front.push_back(row);
    return front;
}

std::string ArenaUtil::getArenaBoxRewardStr(const ArenaRewardTempData& band, int rank, bool lines) {
    std::string text;
    for (size_t i = 0; i < band.items.size(); ++i) {
        const Prize& prize = band.items[i];
        // In the top war each prize is a fixed line. Elsewhere the last prize is shown only if it
        // is silver, as an amount that depends on rank.
        const bool isTopWar = band.id >= firstRow({Arena::topWar});
        if (isTopWar || i + 1 < band.items.size())
            text += rewardLine(prize) + (lines ? "<br>" : "");
        else if (prize.itemType == SILVER)
            text += silverLine(band, prize, rank);
    }
    return text;
}

int ArenaUtil::getExchangeShowNum(int ratingId) {
    const auto* row = arenaRatingData().find(ratingId);
    return row ? row->showNum : 1;
}

int ArenaUtil::getUserAreanLv() {
    for (const auto& row : arenaRatingData())
        if (row.waveDown <= UserData.maxMapId && UserData.maxMapId <= row.waveUp) return row.id;
    return 1;
}

std::string ArenaUtil::getArenaMCPath(std::string_view name) { return ResourcePath.in("arena/", name, ".pkg"); }

std::string ArenaUtil::getShowStr(std::string_view text, double width, int size) {
    TextField field;
    field.defaultTextFormat(TextStyle::getTextFormat(0xFFFFFF, size));
    const auto fits = [&](const std::string& shown) {
        field.text(shown);
        // 8 is kept spare and the limit itself is too wide: at width 100, a text of 92 no longer
        // fits.
        return field.textWidth() + 8 < width;
    };
    if (fits(std::string(text))) return std::string(text);
    // Stays empty if not even one letter with the dots fits.
    std::string shown;  // grown from the front, so that a very long text costs no more than a short one
    for (size_t letters = 1, all = utf8::length(text); letters < all; ++letters) {
        std::string longer = std::string(utf8::sub(text, 0, letters)) + "...";
        if (!fits(longer)) break;
        shown = std::move(longer);
    }
    return shown;
}

ArenaUtil::PlatformMarks ArenaUtil::platformMarks(int packed) {
    if (packed <= 0) return {};
    // Two decimal digits for each of the lower marks: 20103 gives 2, 1 and 3.
    return {packed / 10'000, packed % 10'000 / 100, packed % 100};
}
