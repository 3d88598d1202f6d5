// The hero tower and the tower of a thousand floors. Fights, resets and purchases come back each day.
#include "net/message/towers.h"

#include "calendar.h"
#include "data/boss.h"
#include "data/poker.h"
#include "data/roleSkill.h"
#include "data/thousandTower.h"
#include "duel.h"
#include "globals/constObject.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "purse.h"
#include "stock.h"

namespace {

// SKILL_BOOK is an item type for prizes and payments; the other two are what each swept floor
// yields.
constexpr int32_t SKILL_BOOK = 13, FLOOR_SILVER = 2000, FLOOR_EXPLOIT = 20;

// Sets the player among sixteen fixed names whose floors fall by step from best: 46 and 3 give 46,
// 43 and so on down to 1. A player with no floor yet is left out.
std::vector<TowerRank> ranking(const Player& player, int32_t own, int32_t best, int32_t step) {
    constexpr const char* names[]{"Bá Vương", "Phi Tướng", "Hổ Tướng",  "Độc Nhãn",  "Cẩm Phàm",  "Bạch Mã",
                                  "Mỹ Nhiêm", "Ngọa Long", "Phượng Sồ", "Tiểu Kiều", "Hồng Nhan", "Thiết Kỵ",
                                  "Lang Cố",  "Vô Song",   "Thần Tiễn", "Hùng Nhi"};
    std::vector<TowerRank> all;
    for (const char* const name : names) all.push_back({0, name, best - step * int32_t(all.size())});
    if (own > 0) all.push_back({0, player.name, own});
    // The player was appended last and the sort is stable, so at an equal floor he ranks behind
    // the fixed name. Ranks run on without ties.
    std::ranges::stable_sort(all, std::greater(), &TowerRank::floor);
    for (int32_t rank = 0; auto& one : all) one.rank = ++rank;
    return all;
}
// 0 means unranked, as for a player whom ranking left out.
int32_t placeIn(const std::vector<TowerRank>& all, const Player& player) {
    const auto own = std::ranges::find(all, player.name, &TowerRank::name);
    return own == all.end() ? 0 : own->rank;
}

// The same gains are given and returned for the reply, so the two cannot differ. The caller checks
// floors beforehand and moves the player's progress.
SweepGains sweep(Visit& visit, int32_t floors, const Prize& each) {
    const SweepGains gains{
        floors * FLOOR_SILVER, floors * FLOOR_EXPLOIT, 0, {{each.itemType, each.itemId, each.itemNum * floors}}};
    give(visit, {{CURRENCY, SILVER, gains.silver}, {CURRENCY, EXPLOIT, gains.exploit}, gains.items[0]});
    return gains;
}

// ------------------------------------------------------------------------------------------------------ hero tower

using Exchange = CG_KillHero_ExchangeMessage;

struct Climber : HeroTowerState {
    static constexpr const char* name = "heroTower";
    // -1 marks a record that climberOf has not yet brought up to a day.
    int32_t day = -1;
    void fields(Fields& f) {
        HeroTowerState::fields(f);
        f(day);
    }
};
// Handlers reach the record through here, so the day's resets and items are in place before they
// read or change it.
Climber& climberOf(Visit& visit) {
    auto& climber = visit.player.record<Climber>();
    // Tested before the day's step below, while a negative day still marks a new record. On server
    // 1 such a player starts on floor 5 with a best of 12.
    if (climber.day < 0 && visit.player.server == 1) {
        climber.curFloor = 5;
        climber.maxFloor = 12;
    }
    if (Calendar::isNewDay(climber.day)) {
        // Set, not added, so unused resets do not pile up. The floors carry over to the new day.
        climber.freeTime = 1;
        climber.resetTime = 2;
        grant(visit.player, {{ITEM, Exchange::GIVEN, 9}, {SKILL_BOOK, 1, 5}, {SKILL_BOOK, 2, 3}, {SKILL_BOOK, 3, 5}});
    }
    return climber;
}
std::vector<TowerRank> heroRanking(Visit& visit) { return ranking(visit.player, climberOf(visit).maxFloor, 46, 3); }

const Serves door(CG_KillHero_PanelMessage::type, [](Visit& visit) {
    auto top = heroRanking(visit);
    // The ranking has at least sixteen rows, so this only shortens it; a player placed below tenth
    // is not in the panel.
    top.resize(10);
    visit.reply.add(GC_KillHero_PanelMessage{climberOf(visit), top});
});
const Serves heroRanks(CG_KillHero_RankMessage::type, [](Visit& visit) {
    const auto all = heroRanking(visit);
    visit.reply.add(GC_KillHero_RankMessage{placeIn(all, visit.player), all});
});
const Serves challenge(CG_KillHero_ChallengeMessage::type, [](Visit& visit) {
    Climber& climber = climberOf(visit);
    // curFloor is the last floor beaten, so the guard is the one above it. No row there means that
    // the top is reached.
    const auto* const guard = heroTowerData().find(climber.curFloor + 1);
    if (!guard) return visit.reply.refuse(GC_KillHero_ChallengeMessage::type, Refusal::HIGHEST_LEVEL);
    fight(visit, FightType::PVP_HERO_TOWER,
          {.code = guard->id, .strength = 0.4 + guard->section * 0.02, .level = guard->level},
          {.pokerId = guard->pokerId, .first = [&](Fought& fought) {
               // A win adds 1 and a defeat 0, so losing costs no floor. maxFloor rises only when
               // the climb passes the old best, which matters after a reset.
               climber.curFloor += fought.won();
               climber.maxFloor = std::max(climber.maxFloor, climber.curFloor);
               visit.reply.add(GC_KillHero_ChallengeMessage{climber.curFloor});
           }});
});
const Serves rush(CG_KillHero_RushMessage::type, [](Visit& visit) {
    constexpr int32_t NOTHING_TO_SWEEP = -11011;
    Climber& climber = climberOf(visit);
    if (climber.curFloor >= climber.maxFloor)
        return visit.reply.refuse(GC_KillHero_RushMessage::type, NOTHING_TO_SWEEP);
    // std::exchange returns the old floor while moving the player up to his best. From floor 5
    // with a best of 12, 7 floors are swept for 14000 silver, 140 exploit and 7 items.
    const auto gains =
        sweep(visit, climber.maxFloor - std::exchange(climber.curFloor, climber.maxFloor), {ITEM, Exchange::GIVEN, 1});
    visit.reply.add(GC_KillHero_RushMessage{climber, gains});
});
const Serves reset(CG_KillHero_ResetMessage::type, [](Visit& visit) {
    constexpr int32_t RESET_GOLD = 50;
    Climber& climber = climberOf(visit);
    if (!climber.curFloor) return visit.reply.refuse(GC_KillHero_ResetMessage::type, Refusal::NOTHING_TO_RESET);
    if (climber.freeTime + climber.resetTime == 0) return visit.reply.refuse(GC_KillHero_ResetMessage::type, USED_UP);
    // The free reset goes first; gold is asked for only when it is gone. The checks above come
    // earlier so that nobody pays for a reset that is then refused.
    if (!climber.freeTime && !pay(visit, GOLD, RESET_GOLD))
        return visit.reply.refuse(GC_KillHero_ResetMessage::type, Refusal::NO_GOLD);
    --(climber.freeTime ? climber.freeTime : climber.resetTime);
    // Only curFloor returns to 0. maxFloor stays, so a rush can sweep the same floors again.
    visit.reply.add(GC_KillHero_ResetMessage{climber.curFloor = 0, climber.freeTime, climber.resetTime});
});

const Serves exchange(Exchange::type, [](Visit& visit) {
    // Called for its effect alone: the day's items must be granted before the payment is tried.
    climberOf(visit);
    // The upper bound keeps the doubled price within int32_t, at most 1999998. Negative requests
    // become 0, for which nothing is given.
    const int32_t times = std::clamp(visit.asked<Exchange>().times, 0, 999'999);
    if (!pay(visit, {ITEM, Exchange::GIVEN, 2 * times}))
        return visit.reply.refuse(GC_KillHero_ExchangeMessage::type, Refusal::NO_MATERIAL);
    if (times) give(visit, {{ITEM, Exchange::TAKEN, times}});
    visit.reply.add(GC_KillHero_ExchangeMessage{heldOf(visit.player, ITEM, Exchange::GIVEN),
                                                heldOf(visit.player, ITEM, Exchange::TAKEN)});
});
const Serves books(CG_SKILLBOOK_EXCHANGE_SKILLBOOKMessage::type, [](Visit& visit) {
    using Books = GC_SKILLBOOK_EXCHANGE_SKILLBOOKMessage;
    const auto asked = visit.asked<CG_SKILLBOOK_EXCHANGE_SKILLBOOKMessage>();
    const int32_t best = climberOf(visit).maxFloor;
    // Any other action skips the trade and just gets the list of books held.
    if (asked.action == asked.trade) {
        const auto* const row = skillBookExchangeData().find(asked.given);
        // A codeId of 0 is no offer, so asking for book 0 cannot match one. The best floor ever
        // reached counts, not the current one, so a reset closes no offer.
        const auto isOffered = [&](const auto& one) {
            return one.codeId && one.codeId == asked.wanted && one.needFloor <= best;
        };
        if (!row || asked.count < 1 || std::ranges::none_of(row->bookList, isOffered))
            return visit.reply.refuse(Books::type, Refusal::FAILED);
        // Books are traded one for one: 3 of the given kind buy 3 of the wanted kind.
        if (!pay(visit, {SKILL_BOOK, asked.given, asked.count}))
            return visit.reply.refuse(Books::type, Refusal::NO_MATERIAL);
        give(visit, {{SKILL_BOOK, asked.wanted, asked.count}});
    }
    Books held;
    for (const auto& book : rolePvpSkillBookData())
        if (const int32_t count = heldOf(visit.player, SKILL_BOOK, book.codeId))
            held.books.push_back({book.codeId, count});
    visit.reply.add(held);
});

// -------------------------------------------------------------------------------------------------- thousand floors

constexpr int32_t FIGHTS = 20, TOP = ThousandTowerState::MAX_LAYER;
// Refusal codes for the reply. They are all nonzero, since spend returns 0 for success.
constexpr int32_t NO_VIT = -11013, TOO_OFTEN = -11016, NOT_BEATEN = -11018;

// One day's fights and strength along with the lasting progress in beaten. The length of fought is
// the day's total, while its equal entries give the count for a single floor.
struct Mountaineer {
    static constexpr const char* name = "thousandTower";
    int32_t day = -1, beaten = 0, vit = 0, purchases = 0;
    std::vector<int32_t> fought{};  // the floor of each of today's fights
    void fields(Fields& f) { f(day, beaten, vit, purchases, fought); }

    // The next floor to fight, held at TOP once everything is beaten: 117 beaten means floor 118,
    // if TOP allows it.
    int32_t floor() const { return std::min(beaten + 1, TOP); }
    int32_t fightsOn(int32_t floor) const { return int32_t(std::ranges::count(fought, floor)); }
    // All or nothing: both limits are checked before anything changes. With 18 of the 20 daily
    // fights used, at most 2 more pass, or fewer if the floor's own limit is nearer.
    int32_t spend(int32_t floor, int32_t count) {  // 0, or why not
        if (count < 1 || count > std::min(FIGHTS - int32_t(fought.size()), ThousandTowerState::COUNT - fightsOn(floor)))
            return TOO_OFTEN;
        // count is already bounded by the check above, so a huge request cannot overflow this
        // product.
        if (count * ConstObject.thousandTowerUseVit > vit) return NO_VIT;
        vit -= count * ConstObject.thousandTowerUseVit;
        fought.insert(fought.end(), size_t(count), floor);
        return 0;
    }
};
Mountaineer& mountaineerOf(Visit& visit) {
    auto& one = visit.player.record<Mountaineer>();
    // Must precede the new day's step, which sets day and carries beaten over.
    if (one.day < 0 && visit.player.server == 1) one.beaten = 117;
    // Starts the day in place: purchases and fought fall back to their defaults because they are
    // not listed. vit is raised to the limit if below it, and a surplus is kept.
    if (one.day != Calendar::today())
        one = {Calendar::today(), one.beaten, std::max(one.vit, ConstObject.thousandTowerVitLimit)};
    return one;
}
std::vector<TowerRank> thousandRanking(Visit& visit) {
    return ranking(visit.player, mountaineerOf(visit).beaten, 420, 27);
}
// A viewed floor of 0 stands for the player's own next floor. The last value is the number of the
// next purchase of vit, or -1 when the table has no further row.
ThousandTowerState towerAt(Visit& visit, int32_t viewed = 0) {
    const Mountaineer& one = mountaineerOf(visit);
    viewed = viewed ? viewed : one.floor();
    return {one.floor(),
            placeIn(thousandRanking(visit), visit.player),
            int32_t(one.fought.size()),
            FIGHTS,
            one.vit,
            one.fightsOn(viewed),
            viewed,
            thousandTowerBuyVitData().has(one.purchases + 1) ? one.purchases + 1 : -1};
}

const Serves tower(CG_BASIL_OPEN_PANELMessage::type,
                   [](Visit& visit) { visit.reply.add(GC_BASIL_OPEN_PANELMessage{towerAt(visit)}); });
const Serves floorInfo(CG_BASIL_LEVEL_INFOMessage::type, [](Visit& visit) {
    const int32_t floor = std::clamp(visit.asked<CG_BASIL_LEVEL_INFOMessage>().floor, 1, TOP);
    visit.reply.add(GC_BASIL_LEVEL_INFOMessage{floor, mountaineerOf(visit).fightsOn(floor)});
});
const Serves ranks(CG_BASIL_OPEN_RANKMessage::type, [](Visit& visit) {
    constexpr int32_t PAGE = CG_BASIL_OPEN_RANKMessage::PER_PAGE;
    const auto all = thousandRanking(visit);
    // Rounds up: 17 rows at 10 per page would make 2 pages, the second with 7 rows. The ranking is
    // never empty, so there is at least one page and the clamp's range is valid.
    const int32_t total = int32_t(all.size()), pages = (total + PAGE - 1) / PAGE;
    const int32_t page = std::clamp(visit.asked<CG_BASIL_OPEN_RANKMessage>().page, 1, pages);
    visit.reply.add(GC_BASIL_OPEN_RANKMessage{
        page, pages, {all.begin() + (page - 1) * PAGE, all.begin() + std::min(total, page * PAGE)}});
});
const Serves climbing(CG_BASIL_START_FIGHTMessage::type, [](Visit& visit) {
    Mountaineer& one = mountaineerOf(visit);
    const int32_t floor = one.floor();
    const auto* const row = thousandTowerData().find(floor);
    // The fight is paid for before it begins, so a defeat also uses up vit and one of the day's
    // fights.
    if (const int32_t refusal = one.spend(floor, 1))
        return visit.reply.refuse(GC_BASIL_START_FIGHTMessage::type, refusal);
    visit.reply.add(GC_BASIL_START_FIGHTMessage{});
    // Guards grow by 0.001 per floor: on floor 118 the strength is 0.618.
    const Opponent guards{.code = floor, .strength = 0.5 + floor * 0.001, .name = "Thủ Tháp"};
    if (fight(visit, FightType::PVP_THOUSANDTOWER, guards, {.pokerId = row ? row->pokerId : 0}).won())
        one.beaten = floor;
});
const Serves sweeping(CG_BASIL_SWEETMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_BASIL_SWEETMessage>();
    Mountaineer& one = mountaineerOf(visit);
    const auto* const row = thousandTowerData().find(asked.floor);
    const auto* const cards = row ? pokerData().find(row->pokerId) : nullptr;
    // The swept prize is the entry found under 4 in the floor's cards. If the floor, its cards or
    // that entry is not found, the sweep is refused just like a floor not yet beaten.
    const Prize* const card = cards ? cards->items.find(4) : nullptr;
    if (!card || asked.floor > one.beaten) return visit.reply.refuse(GC_BASIL_SWEETMessage::type, NOT_BEATEN);
    // Sweeps draw on the same vit and the same limits as fights, and spend also rejects a count
    // below 1.
    if (const int32_t refusal = one.spend(asked.floor, asked.count))
        return visit.reply.refuse(GC_BASIL_SWEETMessage::type, refusal);
    const auto gains = sweep(visit, asked.count, *card);
    // The state is read after spend, so the reply shows the vit and fights that are left.
    visit.reply.add(GC_BASIL_SWEETMessage{{towerAt(visit, asked.floor)}, gains});
});
const Serves buying(CG_BASIL_ADD_VITMessage::type, [](Visit& visit) {
    Mountaineer& one = mountaineerOf(visit);
    if (one.fought.size() >= FIGHTS)  // it would not last until tomorrow
        return visit.reply.refuse(GC_BASIL_ADD_VITMessage::type, TOO_OFTEN);
    // Each purchase of the day has its own row, whose count is the price in gold. Past the last
    // row the answer is USED_UP; a failed payment gives -2.
    const auto* const row = thousandTowerBuyVitData().find(one.purchases + 1);
    if (!row || !pay(visit, GOLD, row->count))
        return visit.reply.refuse(GC_BASIL_ADD_VITMessage::type, row ? -2 : USED_UP);
    // Counted only after the payment, so a failed one does not move the player on to the next row.
    // The new day's step sets the number back to 0.
    ++one.purchases;
    one.vit += ConstObject.thousandTowerBuyVitCount;
    visit.reply.add(GC_BASIL_ADD_VITMessage{towerAt(visit)});
});

}  // namespace
