/*
 * Offers made-up rivals for duels, one by one or many at once, and fights against a wave's boss.
 * The eleven rivals are not stored: a number gives the opponent, and the uid in a challenge is
 * turned back into that number. challenge takes one fight order and counts the result, and its
 * callers first check that enough orders are left.
 */
#include "net/message/pvpMap.h"

#include "data/poker.h"
#include "duel.h"
#include "lord.h"
#include "purse.h"
#include "refusals.h"
#include "wars.h"

namespace {

constexpr int32_t CAMPS = 10, PEOPLE = 11;

struct Rivals {
    static constexpr const char* name = "pvpMap";
    int32_t looks = 0;  // each moves them on by a camp, and one of them is away
    void fields(Fields& f) { f(looks); }
};

// Numbers 3 and 7 of the eleven are the strong ones, at 1.25.
Opponent rival(int32_t number) { return {.code = number, .strength = number % 4 == 3 ? 1.25 : 0.8}; }
// Needs uids whose last three digits are the rival's number: 5007 gives 7.
Opponent rival(Long uid) { return rival(int32_t(uid.value() % 1000)); }

const Serves map(CG_PVP_Map_ListMessage::type, [](Visit& visit) {
    const Army own = armyOf(visit.player);
    // The first look lists 0 to 9 and leaves out 10; the second starts at 10 and leaves out 9.
    const int32_t first = visit.player.record<Rivals>().looks++ % PEOPLE * CAMPS;
    GC_PVP_Map_ListMessage list{.win = own.wins, .lose = own.losses};
    for (int32_t camp = 0; camp < CAMPS; ++camp) {
        const int32_t number = (first + camp) % PEOPLE;
        const Army one = armyOf(rival(number), FightType::PVP_NORMAL, own);
        list.players.push_back({one.image, one.name, one.level, one.wins, one.losses, one.uid, 1 + number % 3,
                                number % 6, number % 3 * 2, number % 6 == 2, number % 2 * 3});
    }
    visit.reply.add(list);
});

Fought challenge(Visit& visit, Long uid) {
    --visit.player.record<Lord>().pvpOrder;
    const Fought fought = fight(visit, FightType::PVP_NORMAL, rival(uid));
    auto& record = visit.player.record<DuelRecord>();
    ++(fought.won() ? record.wins : record.losses);
    return fought;
}

const Serves duel(CG_PVP_FightMessage::type, [](Visit& visit) {
    if (visit.player.record<Lord>().pvpOrder < 1) return visit.reply.refuse(GC_PVP_FightMessage::type, NO_FIGHTS);
    challenge(visit, visit.asked<CG_PVP_FightMessage>().uid);
});

const Serves fastFight(CG_PVP_FastFightMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PVP_FastFightMessage>();
    const auto& lord = visit.player.record<Lord>();
    if (asked.pvpOrder < 1 || asked.pvpOrder > lord.pvpOrder)
        return visit.reply.refuse(GC_PVP_FastFightMessage::type, NO_FIGHTS);
    // The single fights answer into unseen, which is dropped, so the client gets the sum and not
    // each report.
    GameReply unseen;
    Visit quietly{visit.player, visit.body, unseen};
    GC_PVP_FastFightMessage sum;
    // Runs to the number asked for, as lord.pvpOrder shrinks with each challenge.
    for (int32_t i = 0; i < asked.pvpOrder; ++i) {
        const Fought fought = challenge(quietly, asked.uid);
        const PvpFightBean& one = fought.report.beanData;
        ++(fought.won() ? sum.win : sum.lose);
        sum.silvers = Long::of(sum.silvers.value() + one.silver);
        sum.exploits += one.exploit;
        sum.addExp += one.addExp;
        if (!one.pokerId) continue;
        sum.cards.push_back({one.pokerId, one.poker});
        const Prize* const card = pokerData().find(one.pokerId)->items.find(one.poker);
        // Told to the real visit, as the quiet one's answers are lost.
        if (card && card->itemType == ITEM) change<GCAddMessage>(visit, *card);
    }
    // A tie, such as 2 to 2, counts as lost.
    sum.iswin = sum.win > sum.lose ? PvpFightBean::WON : PvpFightBean::LOST;
    sum.nowExp = lord.exp;
    sum.nowLv = lord.level;
    visit.reply.add(sum);
});

const Serves waveBoss(CG_PVE_Boss_FightMessage::type, [](Visit& visit) {
    auto& lord = visit.player.record<Lord>();
    if (lord.armyOrder < 1) return visit.reply.refuse(GC_PVP_FightMessage::type, Refusal::NO_ORDERS);
    --lord.armyOrder;  // the client counts it itself, on the way back to the wave
    fight(visit, FightType::PVP_BOSS, {.code = visit.asked<CG_PVE_Boss_FightMessage>().bossId});
});

}  // namespace
