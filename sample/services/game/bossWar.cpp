// The boss war: the bosses of a section one after the other, its chest, and then the next section.
#include "net/message/bossWar.h"

#include "calendar.h"
#include "data/boss.h"
#include "data/poker.h"
#include "duel.h"
#include "globals/pvpFight.h"
#include "guild.h"
#include "net/message/side.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t REST = 30, RESETS = 10;  // seconds after a defeat; a day

// While a section's chest is still to be taken, chests equals chapter. Only after the last chest
// is it one more, since there is no further section to move to.
struct BossWar {
    static constexpr const char* name = "bossWar";
    int32_t chapter = 0, beaten = 0;  // the row of his section, and its bosses that are down
    int32_t chests = 0;               // taken
    int32_t day = -1, resets = 0;
    Long readyAt{};
    void fields(Fields& f) { f(chapter, beaten, chests, day, resets, readyAt); }

    const BossSectionTemplateData& section() const { return bossSectionData().at(size_t(chapter)); }
    int32_t bosses() const { return int32_t(section().bossIdList.size()); }
    bool isCleared() const { return beaten >= bosses(); }
    // Bosses grow by section: chapter 0 fights at strength 0.5, chapter 3 at 0.8.
    Opponent opponent() const { return {.code = stand().bossId, .strength = 0.5 + 0.1 * chapter}; }
    BossWarStand stand() const {
        // Once all are down, beaten equals the number of bosses, so the index is held at the last
        // one.
        return {section().section, std::stoi(section().bossIdList.at(size_t(std::min(beaten, bosses() - 1)))),
                secondsUntil(readyAt), isCleared() ? BossWarStand::beaten : BossWarStand::ready};
    }
};
// The handlers fetch the record here, so that the resets of an earlier day are cleared before they
// are counted. The ranks need no resets and read the record directly.
BossWar& warOf(Visit& visit) {
    auto& war = visit.player.record<BossWar>();
    if (Calendar::isNewDay(war.day)) war.resets = 0;
    return war;
}

// Searches every section for the boss and returns 0 if none has him.
int32_t cardsOf(int32_t boss) {  // of which he leaves one
    for (const auto& section : bossBattleData())
        for (const auto& row : section)
            if (row.id == boss) return row.pokerId;
    return 0;
}

const Serves map(CG_GET_GGZJ_INFOMessage::type, [](Visit& visit) {
    const BossWar& war = warOf(visit);
    const bool isDone = size_t(war.chests) == bossSectionData().size();
    GC_GET_GGZJ_INFOMessage info{
        war.resets, war.stand(),
        isDone ? "Chúa công đã phá mọi chương!" : "Nhận rương của chương này để mở chương sau."};
    for (int32_t i = 0; const auto& row : bossSectionData()) {
        // A section whose chest is taken is claimed; otherwise the flag is 1 only for the current
        // section when its bosses are all down.
        info.sections.push_back(
            {row.section, i < war.chests ? BossWorldBean::claimed : i == war.chapter && war.isCleared()});
        ++i;
    }
    visit.reply.add(info);
});

const Serves challenge(CG_GGZJ_CHALLENGEMessage::type, [](Visit& visit) {
    BossWar& war = warOf(visit);
    const int32_t boss = war.stand().bossId;
    // Only the boss whose turn it is may be challenged.
    if (war.isCleared() || secondsUntil(war.readyAt) || visit.asked<CG_GGZJ_CHALLENGEMessage>().bossId != boss)
        return visit.reply.refuse(GC_GGZJ_CHALLENGEMessage::type, TOO_SOON);
    // The callback counts the win before it asks for the stand, so the answer already names the
    // next boss. It holds war and visit by reference and must run before this handler returns.
    fight(visit, FightType::PVP_BOSS, war.opponent(), {.pokerId = cardsOf(boss), .first = [&](Fought& fought) {
                                                           if (fought.won())
                                                               ++war.beaten;
                                                           else
                                                               war.readyAt = inSeconds(REST);
                                                           visit.reply.add(GC_GGZJ_CHALLENGEMessage{war.stand()});
                                                       }});
});

const Serves challengeAll(CG_GGZJ_CHALLENGE_ALLMessage::type, [](Visit& visit) {
    constexpr int32_t NOBODY_LEFT = -11015;
    BossWar& war = warOf(visit);
    if (war.isCleared()) return visit.reply.refuse(GC_GGZJ_CHALLENGE_ALLMessage::type, NOBODY_LEFT);
    if (secondsUntil(war.readyAt)) return visit.reply.refuse(GC_GGZJ_CHALLENGE_ALLMessage::type, TOO_SOON);
    const FightTerms prizes;
    SweepGains gains;
    // The count rises only after a win, since a defeat leaves the loop by break. Inside the body
    // stand() therefore still names the boss just fought.
    for (; !war.isCleared(); ++war.beaten) {
        if (!workOut(visit.player, FightType::PVP_BOSS, war.opponent()).won()) {
            war.readyAt = inSeconds(REST);
            break;
        }
        gains.silver += prizes.silver;
        gains.exploit += prizes.exploit;
        gains.addExp += prizes.exp;
        // The card is chosen by the boss's turn: the first one gives card 1, the second card 2.
        if (const auto* const cards = pokerData().find(cardsOf(war.stand().bossId)))
            if (const Prize* const card = cards->items.find(1 + war.beaten)) gains.items.push_back(*card);
    }
    // What was won before a defeat is kept, so this runs however the loop ended.
    give(visit,
         {{CURRENCY, SILVER, gains.silver}, {CURRENCY, EXPLOIT, gains.exploit}, {CURRENCY, EXPERIENCE, gains.addExp}});
    give(visit, gains.items);
    visit.reply.add(GC_GGZJ_CHALLENGE_ALLMessage{war.stand()});
    visit.reply.add(GC_GGZJ_CHANGEALL_REWARDMessage{war.isCleared() ? PvpFightBean::WON : PvpFightBean::LOST, gains});
});

const Serves reset(CG_GGZJ_RESETMessage::type,
                   [](Visit& visit) {  // the last one who fell stands again, and no wait is left
                       BossWar& war = warOf(visit);
                       // There is something to reset only if the section is cleared or a rest is
                       // running.
                       if (!war.isCleared() && !secondsUntil(war.readyAt))
                           return visit.reply.refuse(GC_GGZJ_RESETMessage::type, Refusal::NOTHING_TO_RESET);
                       // The next reset sets the price, so the third pays row 3. After the tenth
                       // there is no row, and the refusal says used up rather than unpaid.
                       const auto* const cost = war.resets < RESETS ? bossResetData().find(war.resets + 1) : nullptr;
                       if (!cost || !pay(visit, cost->prop))
                           return visit.reply.refuse(GC_GGZJ_RESETMessage::type, cost ? -2 : USED_UP);
                       // Of five beaten bosses four stay beaten. During a rest in an uncleared
                       // section only the waiting time goes.
                       if (war.isCleared()) --war.beaten;
                       war.readyAt = {};
                       visit.reply.add(GC_GGZJ_RESETMessage{war.stand()});
                       visit.reply.add(GC_GGZJ_RESET_NUMMessage{++war.resets});
                   });

const Serves chest(CG_GET_GGZJ_REWARDMessage::type, [](Visit& visit) {
    BossWar& war = warOf(visit);
    // The second test matters in the last section, where chapter stays and the bosses stay beaten:
    // chests has moved past it, so its chest is not given twice.
    if (!war.isCleared() || war.chests > war.chapter)
        return visit.reply.refuse(GC_GET_GGZJ_REWARDMessage::type, Refusal::TAKEN);
    give(visit, {{Prize::GIFT_BOX, war.section().giftId, 1}});
    visit.reply.add(GC_GET_GGZJ_REWARDMessage{war.section().section});
    // With ten sections the last chest brings chests to 10 while chapter remains 9, a valid index.
    if (size_t(++war.chests) < bossSectionData().size()) {
        ++war.chapter;
        war.beaten = 0;
    }
});

const ServesSide ranks(SideKind::BOSS_RANKS, [](SideVisit& visit) {
    SideBossRanks list;
    for (const char* const name : {"Bá Vương", "Phi Tướng", "Hổ Tướng", "Độc Nhãn", "Cẩm Phàm", "Bạch Mã", "Mỹ Nhiêm"})
        list.rows.push_back({0, name, 8 - int32_t(list.rows.size())});
    if (visit.player) {
        const auto& war = visit.player->record<BossWar>();
        // Takes earlier sections to be as long as the current one: chapter 2 with five bosses each
        // and three beaten makes 13.
        list.rows.push_back({0, visit.player->name, war.chapter * war.bosses() + war.beaten});
    }
    // The player was added last and the sort is stable, so on a tie he stands below the fixed
    // names.
    std::ranges::stable_sort(list.rows, std::greater(), &SideBossRanks::Row::bosses);
    for (int32_t rank = 0; auto& row : list.rows)
        if (row.rank = ++rank; visit.player && row.name == visit.player->name) list.ownRank = rank;
    visit.reply.add(list);
});

}  // namespace
