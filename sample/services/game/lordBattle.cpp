// The lord battle. Three a day are free; what its monsters carry is his as soon as it begins.
#include "net/message/lordBattle.h"

#include "base/number.h"
#include "calendar.h"
#include "data/lordBattle.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

using War = CG_CHRIST_WARMessage;
constexpr int32_t FREE = 3, MONSTERS = 10, MOST_AT_ONCE = 99;

struct LordBattles {
    static constexpr const char* name = "lordBattles";
    int32_t day = 0, fought = 0, lastLevel = 0, score = 0;
    void fields(Fields& f) { f(day, fought, lastLevel, score); }

    int32_t attack() const { return 500 + score / 2; }
    // The count belongs to the stored day. On another day it is ignored and all three are free
    // again, so nothing has to reset it. Paid battles push it past FREE, hence the max.
    int32_t freeLeft() const { return day == Calendar::today() ? std::max(0, FREE - fought) : FREE; }
};

const Serves info(CG_CHRIST_INIT_INFOMessage::type, [](Visit& visit) {
    const auto& lord = visit.player.record<LordBattles>();
    visit.reply.add(GC_CHRIST_INIT_INFOMessage{lord.attack(), lord.score, lord.lastLevel, lord.freeLeft()});
});

const Serves rank(CG_CHRIST_RANKMessage::type, [](Visit& visit) {
    GC_CHRIST_RANKMessage ranking;
    int32_t score = 3200;
    for (const char* name : {"Bá Vương", "Tiểu Kiều", "Phượng Sồ", "Hổ Si", "Cẩm Phàm", "Ngọa Long"}) {
        ranking.places.push_back({Long::of(int64_t{900'000 + score}), name, score});
        // The fixed rivals score 3200, 1920, 1152, 691, 414 and 248, as the division drops
        // fractions.
        score = score * 3 / 5;
    }
    // A player without a score is left out of the ranking.
    if (const int32_t own = visit.player.record<LordBattles>().score)
        ranking.places.push_back({Long::of(int64_t{visit.player.uid}), visit.player.name, own});
    // Being stable, the sort leaves the player, who was added last, below a rival with the same
    // score.
    std::ranges::stable_sort(ranking.places, std::greater(), &GC_CHRIST_RANKMessage::Place::score);
    visit.reply.add(ranking);
});

const Serves war(War::type, [](Visit& visit) {
    const auto asked = visit.asked<War>();
    auto& lord = visit.player.record<LordBattles>();
    const auto* const level = marsMap().find(asked.level);
    const int32_t count = asked.kind == War::BATTLE ? 1 : asked.count;
    const auto refuse = [&](int32_t code) { visit.reply.refuse(GC_CHRIST_WARMessage::type, code); };
    if (!level || count < 1 || count > MOST_AT_ONCE) return refuse(Refusal::FAILED);
    if (lord.attack() < toInt(level->needAttack)) return refuse(Refusal::TOO_WEAK);
    // Gold is due for the battles beyond the free ones: 5 asked with 2 free left cost 3 times
    // costGold. Paying is the last test, so the other refusals cost nothing.
    if (const int32_t price = std::max(0, count - lord.freeLeft()) * level->costGold; price && !pay(visit, GOLD, price))
        return refuse(Refusal::NO_GOLD);

    GC_CHRIST_WARMessage reply{level->mapId, lord.attack(), toInt(level->score) * count, 10 * level->mapId * count};
    std::vector<Prize> prizes;
    for (int32_t i = 0; i < MONSTERS; ++i) {
        // Monsters 1, 5 and 9 carry entries 0, 1 and 2 of equipList, so a level needs at least
        // three.
        Prize prize = i % 4 == 1 ? level->equipList[size_t(i / 4)] : Prize{};
        prize.itemNum *= count;
        reply.monsterArr.push_back({10000 + level->mapId * 10 + i % 3, prize});
        if (prize.itemId) prizes.push_back(prize);
    }
    // FREE less what is left gives the free battles used today, 0 on a new day. With 1 left and 2
    // asked, 3 - 1 + 2 stores 4. The right side is worked out from the old record before it is
    // replaced.
    lord = {Calendar::today(), FREE - lord.freeLeft() + count, level->mapId,
            lord.score + reply.levelScore + reply.equipScore};
    give(visit, prizes);
    visit.reply.add(reply);
});

}  // namespace
