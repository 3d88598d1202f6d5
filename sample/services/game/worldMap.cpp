/*
 * Answers the world map's requests: the stars of a map's waves, sweeps, the visiting heroes, the
 * levels of a dungeon and its news. Each handler reads its request from the visit, looks into the
 * player's records and adds one reply, or refuses. Only the sweep and the paid change of visitors
 * alter the player. The stars that the dungeon handler reads are first put there by the Past
 * entry.
 */
#include "net/message/worldMap.h"

#include <array>

#include "data/dungeon.h"
#include "data/poker.h"
#include "globals/globalVarData.h"
#include "lord.h"
#include "net/message/dungeon.h"
#include "net/message/sweep.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "visitors.h"
#include "waveStars.h"

namespace {

const Serves stars(CG_WarStarInfoMessage::type, [](Visit& visit) {
    const auto& lord = visit.player.record<Lord>();
    const auto& won = visit.player.record<WaveStars>();
    GC_WarStarInfoMessage reply{.mapId = visit.asked<CG_WarStarInfoMessage>().mapId};
    // Waves are numbered on from map to map: with 10 waves to a map, map 3 would hold 21 to 30. A
    // wave below maxWave shows at least one star even if none is recorded; maxWave itself and
    // those after it show 0.
    for (int32_t wave = (reply.mapId - 1) * Lord::WAVES + 1; wave <= reply.mapId * Lord::WAVES; ++wave)
        reply.stars.push_back(wave < lord.maxWave ? std::max(1, won.of(wave)) : 0);
    visit.reply.add(reply);
});

// A sweep: an order for each battle, half of what is won in a fought one, a card and, now and then, a thing.
const Serves sweep(CGFastWarStartMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CGFastWarStartMessage>();
    auto& lord = visit.player.record<Lord>();
    // A request that ends a battle sweeps the lord's current wave and ignores waveId. A num of
    // zero or less counts as one battle, so the cost in orders cannot turn negative.
    const int32_t wave = asked.endsBattle() ? lord.wave : asked.waveId, battles = std::max(asked.num, 1);
    if (wave > lord.maxWave) return visit.reply.refuse(GCFastWarStartMessage::type, Refusal::NOT_OPEN);
    if (lord.armyOrder < battles) return visit.reply.refuse(GCFastWarStartMessage::type, Refusal::NO_ORDERS);

    const auto* const row = waveData().find(wave);
    // Stays null if the wave has no row or its row no cards; the sweep then goes on with pokerId 0
    // and without cards.
    const auto* const cards = row ? pokerData().find(row->pokerId) : nullptr;  // those that its window promises
    GCFastWarStartMessage won{
        .mapCode = (wave - 1) / Lord::WAVES + 1, .waveCode = wave, .pokerId = cards ? cards->id : 0};
    // Three battles of wave 20 bring 3 * (150 + 200) = 1050 silver, 3 * (5 + 10) = 45 exploit and
    // 3 * (20 + 100) = 360 experience.
    const int32_t silver = battles * (150 + 10 * wave);
    won.silver = Long::of(int64_t(silver));
    won.exploit = battles * (5 + wave / 2);
    won.chExp = battles * (20 + 5 * wave);
    lord.armyOrder -= battles;
    std::vector<Prize> prizes{
        {CURRENCY, SILVER, silver}, {CURRENCY, EXPLOIT, won.exploit}, {CURRENCY, EXPERIENCE, won.chExp}};
    for (int32_t battle = 0; battle < battles; ++battle) {
        // Drawn in every battle, even without cards, so the number of draws depends on the battles
        // alone. A slot that the table lacks brings nothing.
        const int32_t slot = rollCard();
        if (const Prize* const card = cards ? cards->items.find(slot) : nullptr) {
            won.poker += (won.poker.empty() ? "" : "|") + std::to_string(slot);
            prizes.push_back(*card);
        }
        // Battles 0, 3, 6 and so on bring a thing, so even a single one does, and five bring two.
        // Its code runs from 1 to 12: battle 3 of wave 20 gives 1 + 23 % 12 = 12.
        if (battle % 3) continue;
        won.itemList.push_back({.type = ITEM, .codeId = 1 + (wave + battle) % 12, .index = battle});
        prizes.push_back({ITEM, won.itemList.back().codeId, 1});
    }
    change<GCMinusMessage>(visit, {CURRENCY, ARMY_ORDER, battles});
    give(visit, prizes);
    // Read after the prizes are given, so that the reply tells the lord's experience and level
    // with them counted in.
    won.exp = lord.exp;
    won.level = lord.level;
    visit.reply.add(won);
});

struct VisitorsChosen {
    static constexpr const char* name = "visitors";
    bool others = false;  // those whom he has paid for
    void fields(Fields& f) { f(others); }
};
const Serves visitors(CG_VisitHero_ListMessage::type, [](Visit& visit) {
    constexpr std::array FIRST{101001, 103001, 104001}, OTHERS{102001, 101002, 103002};
    // A reference into the record: turning it below is what keeps the choice for later visits.
    bool& others = visit.player.record<VisitorsChosen>().others;
    if (visit.asked<CG_VisitHero_ListMessage>().mode == 1) {
        // Paying comes before the switch, so whoever lacks the gold keeps the visitors he had.
        // Each paid switch goes to the other three, the second one back to the first.
        if (!pay(visit, GOLD, GlobalVarData.mapHeroNeedGold))
            return visit.reply.refuse(GC_VisitHero_ListMessage::type, Refusal::NO_GOLD);
        others = !others;
    }
    GC_VisitHero_ListMessage reply;
    for (const int32_t hero : others ? OTHERS : FIRST)
        reply.visitors.push_back({.heroCode = hero, .leftSeconds = Visitors::secondsLeft()});
    visit.reply.add(reply);
});

const Past explored([](Player& player) {  // the two easiest of each map
    // The tens digit of a stage's id is its level: 100520 is level 2 of map 5. Level 1 is kept
    // with three stars, level 2 with one.
    for (const auto& stage : dungeonData())
        if (const int32_t level = stage.id / 10 % 10; level <= 2)
            player.record<DungeonStars>().keep(stage.id, level == 1 ? 3 : 1);
});
const Serves dungeon(CGDungeonInfoMessage::type, [](Visit& visit) {
    constexpr std::array LEVELS{"Thường", "Khó", "Ác Mộng", "Địa Ngục"};
    const auto& won = visit.player.record<DungeonStars>();
    const int32_t map = visit.asked<CGDungeonInfoMessage>().dungeonId % 100'000 / 100;
    GCDungeonInfoMessage reply{.mapId = map, .openNum = 1};
    // The levels must go upwards, since stars on one raise openNum before the next is judged. With
    // stars on 1 and 2 alone, 3 is open and 4 names level 3 as the one to pass. Level 1 is open
    // from the start, so level - 2 is never negative.
    for (const int32_t level : {1, 2, 3, 4}) {
        const int32_t stars = won.of(100'000 + map * 100 + level * 10);
        const bool isOpen = level <= reply.openNum;
        reply.levels.push_back({stars, isOpen ? "Phần thưởng: Bạc, trang bị và tín vật"
                                              : "Qua ải " + std::string(LEVELS[size_t(level - 2)]) + " để mở"});
        if (stars && level < 4) reply.openNum = level + 1;
    }
    visit.reply.add(reply);
});

const Serves news(CG_Dungeon_Horn_ListMessage::type, [](Visit& visit) {
    GC_Dungeon_Horn_ListMessage reply;
    for (const char* player : {"Triệu Vân", "Mã Siêu", "Hoàng Trung", "Ngụy Diên", "Khương Duy"})
        reply.news.push_back({player, "<font color='#FFCC00'>{0}</font> đã phá ải và nhận tín vật!"});
    visit.reply.add(reply);
});

}  // namespace
