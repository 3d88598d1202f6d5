// The championship across servers. A stage lasts ten minutes; the order championship=10 goes to one at once
// (&seconds=10: it ends so soon; &signed=1, &bet=1: as if the player had signed up, or bet in the first round). Who has
// signed up comes through to the bracket, where the better seed wins.
#include "net/message/championship.h"

#include <numeric>

#include "../order.h"
#include "base/number.h"
#include "data/arena.h"
#include "duel.h"
#include "globals/msWarData.h"
#include "lineUp.h"
#include "lord.h"
#include "mailBox.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"
#include "waits.h"
#include "wars.h"

namespace {

using Bet = ChampionshipBet;

// Stage 1 takes the sign-ups, at stage 9 the 32 seats are filled, and stages 10 to 14 are the five
// rounds that bring 32 entrants down to one. At stage 15 all of them are over.
constexpr int32_t SEATS = 32, OWN_SEAT = 5, SEATED = 9, FIRST_ROUND = 10, FINAL = 14, LAST = 15, STAGE_SECONDS = 600,
                  TOKENS_A_ROUND = 20;

// Stores the number, the stage and whether the player takes part, but no results: the whole
// bracket is worked out from `matchNum` and `isSigned` whenever it is needed. Changing either of
// them midway would change fights that have been shown already.
struct Championship {
    static constexpr const char* name = "championship";
    struct Placed {
        int32_t stage = 0, betId = 0, backed = 0;  // by his first seat
        void fields(Fields& f) { f(stage, betId, backed); }
    };
    int32_t matchNum = 4, stage = 1;
    Long stageEnds{}, challengeAt{};
    bool isSigned = false;
    std::vector<Placed> bets{};
    std::vector<int32_t> fought{};  // the past championships that he had signed up for

    void goTo(int32_t next) {
        // Going back to an earlier stage means that the next championship begins. The old number
        // has to be noted before it is raised, and the sign-up read before it is cleared.
        if (next < stage) {
            if (isSigned) fought.push_back(matchNum);
            ++matchNum;
            isSigned = false;
            bets.clear();
        }
        stage = next;
        // Cleared first, so that nothing of the last stage's time goes into the new one.
        stageEnds = {};
        prolong(stageEnds, STAGE_SECONDS);
    }
    // The lower seed wins. 13 and 32 have no common factor, so the others get different even seeds
    // from 0 to 62, and the player's 3 can't tie with any. Just the holders of 0 and 2 beat him:
    // in championship 4 these are entrants 20 and 25, so he reaches the final and loses it to 20.
    int32_t seed(int32_t entrant) const {
        return isSigned && entrant == OWN_SEAT ? 3 : 2 * ((entrant * 13 + matchNum * 7) % SEATS);
    }
    // Who sits at a seat of the bracket. On tier 0 it is the entrant of that number; further up it
    // is the better of the two below. Seat 2 of tier 1 goes to the winner of entrants 4 and 5. It
    // answers for rounds still to come as well, so callers compare with the stage before they tell
    // a result.
    int32_t holder(int32_t tier, int32_t seat) const {
        if (!tier) return seat;
        const int32_t first = holder(tier - 1, 2 * seat), second = holder(tier - 1, 2 * seat + 1);
        return seed(first) < seed(second) ? first : second;
    }
    bool wins(int32_t entrant, int32_t round) const {
        // Round 10 leads to tier 1, where entrant 5 would sit at 5 >> 1 = 2. He has won if he is
        // the one found there, which also means that he won all rounds before.
        const int32_t tier = round - SEATED;
        return holder(tier, entrant >> tier) == entrant;
    }
    int32_t outAt() const {  // the round that the player has lost; 0: none so far
        // Looks at finished rounds alone, so a defeat does not show before its stage is over.
        for (int32_t round = FIRST_ROUND; isSigned && round < stage; ++round)
            if (!wins(OWN_SEAT, round)) return round;
        return 0;
    }
    // Number and sign-up are enough to bring back an old bracket. With the stage at LAST, all its
    // rounds count as over.
    Championship past(int32_t number) const {
        return {.matchNum = number, .stage = LAST, .isSigned = std::ranges::count(fought, number) != 0};
    }
    std::vector<int32_t> ranking() const {  // of one that is over: who won more rounds, then the better seed
        std::vector<int32_t> entrants(SEATS);
        std::iota(entrants.begin(), entrants.end(), 0);
        std::ranges::sort(entrants, {}, [this](int32_t entrant) {
            // The first round that he does not win, or 15 for the champion. Negated, it puts the
            // champion first with -15 and the loser of the final second with -14; the seed orders
            // those who went out in the same round.
            int32_t round = FIRST_ROUND;
            while (round <= FINAL && wins(entrant, round)) ++round;
            return std::pair(-round, seed(entrant));
        });
        return entrants;
    }
    // Claims are kept under this key, so that the same round or bet can be claimed again in the
    // next championship. Round 10 of championship 4 is 400010. Numbers must stay below 100000, and
    // 0 stands for the elimination prize.
    int32_t once(int32_t number) const { return matchNum * 100'000 + number; }
    void fields(Fields& f) { f(matchNum, stage, stageEnds, challengeAt, isSigned, bets, fought); }
};

const MSWarBetTemplateData* stakeOf(int32_t stage, int32_t betId) {
    if (const auto* const rules = msWarBetRuleData().find(stage))
        for (const auto& rule : *rules)
            if (rule.codeId == betId) return &rule;
    return nullptr;
}

Prize payoutOf(const Championship& war, const Championship::Placed& placed) {
    // The stake must exist: placed bets have been checked against the table by then. The result is
    // known here even before the round is over, so it is for the caller to see that it is.
    const auto& stake = *stakeOf(placed.stage, placed.betId);
    return war.wins(placed.backed, placed.stage) ? Prize{stake.itemWinType, stake.itemWinId, stake.itemWinNum}
                                                 : Prize{stake.itemLoseType, stake.itemLoseId, stake.itemLoseNum};
}

bool hasWon(const Championship& war, int32_t round) {
    // The lower bound matters, since for round 9 wins() is true of everybody, and below that it
    // would shift by a negative number. The upper one holds back rounds that are not over.
    return war.isSigned && round >= FIRST_ROUND && round < war.stage && war.wins(OWN_SEAT, round);
}

Prize eliminationPrize(Player& player, const Championship& war) {
    const bool isDue = war.outAt() && !player.record<Claims>().has(CG_GET_ELIMINATE_REWARDMessage::type, war.once(0));
    // Going out in the final, round 14, gives box 12001, in the first round 12001 + 14 - 10 =
    // 12005. A Prize with itemType 0 means that nothing is due, and callers test for that.
    return isDue ? Prize{Prize::GIFT_BOX, 12001 + FINAL - war.outAt(), 1} : Prize{};
}

// Has to run before goTo(), which drops the bets and changes the number that the claims are looked
// up by. Nothing is marked as claimed here: under the new number the old prizes can't be asked
// for.
void mailUnclaimed(Player& player, const Championship& war) {  // the next one has no place for it
    const auto& claims = player.record<Claims>();
    std::vector<Prize> left{eliminationPrize(player, war)};
    for (const auto& placed : war.bets)
        if (!claims.has(GC_GET_BET_REWARDMessage::type, war.once(placed.betId))) left.push_back(payoutOf(war, placed));
    for (int32_t round = FIRST_ROUND; round <= FINAL; ++round)
        if (const auto* const prize = msWarPrizeData().find(round);
            prize && hasWon(war, round) && !claims.has(GC_GET_FIGHT_REWARDMessage::type, war.once(round))) {
            left.push_back(*prize);
            earnWarTokens(player, WarTokens::CHAMPIONSHIP, TOKENS_A_ROUND);
        }
    std::erase_if(left, [](const Prize& one) { return !one.itemType; });
    mailLateReward(player, left, "Thiên Hạ Đệ Nhất");
}

// The handlers get the record through here, so that a stage whose time is up is left before
// anything is read. One call goes one stage further, however long the player was away, and the new
// stage gets its full time from now.
Championship& warOf(Player& player) {
    auto& war = player.record<Championship>();
    if (secondsUntil(war.stageEnds)) return war;
    // A zero time is that of a new record: its stage stays and just gets its clock. After stage 15
    // comes 15 % 15 + 1 = 1.
    const int32_t next = war.stageEnds.isZero() ? war.stage : war.stage % LAST + 1;
    if (next < war.stage) mailUnclaimed(player, war);
    war.goTo(next);
    return war;
}
SideMatch::Player entrantOf(Player& player, const Championship& war, int32_t entrant) {
    if (war.isSigned && entrant == OWN_SEAT)
        return {0, 0, uidOf(player), player.name, "s" + std::to_string(player.server), player.record<Lord>().level};
    // The uid holds the entrant's number in its last digits, which is how tellFight() finds him
    // again.
    return {0,
            0,
            Long::of(int64_t(700'000 + entrant)),
            warRivalName(entrant + 20),
            "s" + std::to_string(1 + entrant % 8),
            112 + entrant % 19};
}

// ------------------------------------------------------------------------------------------------ beside the game

SideMatch stateOf(Player& player) {
    // The & belongs to `war` alone; `last` is a value of its own, the championship before this
    // one.
    const Championship &war = warOf(player), last = war.past(war.matchNum - 1);
    const auto places = last.ranking();
    // The value after the two finalists and the 1 tells about signing up: 0 he has, 1 he still
    // can, 2 it is too late.
    SideMatch state{war.matchNum,
                    war.stage,
                    secondsUntil(war.stageEnds),
                    war.isSigned && war.stage >= SEATED,
                    war.outAt() != 0,
                    {entrantOf(player, last, places[0]).name, entrantOf(player, last, places[1]).name},
                    1,
                    war.isSigned     ? 0
                    : war.stage == 1 ? 1
                                     : 2,
                    eliminationPrize(player, war).itemType != 0,
                    0,
                    {}};
    state.support = state.in32 ? 37 * (war.stage - 8) : 0;
    // Tiers appear as their rounds are reached: at stages 9 and 10 the 32 entrants, at 11 also the
    // 16 winners, at 15 all 63 seats up to the champion's.
    for (int32_t tier = 0; war.stage >= SEATED && tier <= std::max(0, war.stage - FIRST_ROUND); ++tier)
        for (int32_t seat = 0; seat < SEATS >> tier; ++seat) {
            auto& one = state.players.emplace_back(entrantOf(player, war, war.holder(tier, seat)));
            one.tier = tier;
            one.seat = seat;
            // The fights of tier 0 are round 10. Seats whose round is not over keep their default,
            // and so does the champion's, as no round follows his.
            if (FIRST_ROUND + tier < war.stage) one.win = war.wins(war.holder(tier, seat), FIRST_ROUND + tier) ? 1 : 2;
        }
    return state;
}
SideMatchScores scoresOf(Player& player) {
    enum { WON = 1, LOST, BYE };
    const Championship& war = warOf(player);
    SideMatchScores scores;
    // Newest first, from the round he lost or else the last finished stage. Stages 7 to 9 give no
    // entry; of 2 to 6, stage 3 is a bye and the others are won.
    for (int32_t stage = war.outAt() ? war.outAt() : war.stage - 1; war.isSigned && stage >= 2; --stage) {
        const int32_t tier = stage - FIRST_ROUND;
        if (tier >= 0)
            scores.fights.push_back({entrantOf(player, war, war.holder(tier, (OWN_SEAT >> tier) ^ 1)).name,
                                     stage == war.outAt() ? LOST : WON, stage});
        else if (stage <= 6)
            scores.fights.push_back({stage == 3 ? "" : warRivalName(stage + 70), stage == 3 ? BYE : WON, stage});
    }
    return scores;
}
// A record names only the player's opponent, so fights between two others can't be told.
void tellFight(SideVisit& visit) {
    int32_t kind = 0, code = 0, number = 0, round = 0;
    std::string uid, server;
    FieldReader(visit.body)(kind, code, number, uid, server, round);
    Championship& war = warOf(*visit.player);
    const bool isReport = code == MSWarType::SERVER_MESSAGE_BATTLE_REPORT;
    const bool isOwn = war.isSigned && uid == std::to_string(visit.player->uid);
    // Takes the entrant out of the uid given by entrantOf(): 700012 leaves 12.
    int32_t rival = isOwn ? OWN_SEAT : int32_t(Long::stringToLong(uid).value() % 1000) % SEATS;
    bool fights = !isOwn;
    if (isReport) {  // of the fight that led to this seat
        const int32_t tier = std::clamp(round, FIRST_ROUND, FINAL) - FIRST_ROUND;
        // Whoever held the seat beside his in that round. For entrant 4 in round 10 it is 5, the
        // player, so this fight can be told. If the uid is the player's own, this neighbour
        // becomes the rival.
        const int32_t beaten = war.holder(tier, (rival >> tier) ^ 1);
        fights = war.isSigned && (isOwn || beaten == OWN_SEAT);
        if (isOwn) rival = beaten;
    }
    if (!fights) {
        auto& body = visit.reply.message(GC_PVP_FightMessage::type);
        body.writeInt(Refusal::FAILED);
        return body.writeString(isReport ? "Chỉ xem lại được trận của bạn." : "Không thể tỉ thí với chính mình.");
    }
    Army own = armyOf(*visit.player, lineUpFor(*visit.player, Formation::CHAMPIONSHIP), Formation::CHAMPIONSHIP);
    if (isReport) own.rivalAttack = own.rivalHp = 0;  // measured by all that he has: it is decided
    const auto entrant = entrantOf(*visit.player, war, rival);
    // Seeds below 3 are the two that beat the player in the bracket, so the fight itself agrees
    // with wins().
    const Opponent other{
        .code = rival, .strength = war.seed(rival) < 3 ? 1.3 : 0.8, .name = entrant.name, .level = entrant.lv};
    if (!isReport) prolong(war.challengeAt, 30);
    visit.reply.add(GC_PVP_FightMessage{workOut(own, armyOf(other, FightType::PVP_MSWAR, own)).report});
}
const ServesSide side(SideKind::CHAMPIONSHIP, [](SideVisit& visit) {
    if (!visit.player) return;
    const int32_t code = visit.number(1);
    if (code == MSWarType::SERVER_MESSAGE_MY_SCORE) return visit.reply.add(scoresOf(*visit.player));
    if (code == MSWarType::SERVER_MESSAGE_BATTLE_REPORT || code == MSWarType::SERVER_MESSAGE_CHALLENGE_REPORT)
        return tellFight(visit);
    // Any other code is answered with the present state.
    if (code != MSWarType::SERVER_MESSAGE_HTY_RANK) return visit.reply.add(stateOf(*visit.player));
    const Championship past = warOf(*visit.player).past(visit.number(2));
    SideMatchHistory history;
    for (const int32_t entrant : past.ranking()) {
        const auto one = entrantOf(*visit.player, past, entrant);
        history.rows.push_back({int32_t(history.rows.size()) + 1, one.name, one.uid.text(), one.server});
    }
    visit.reply.add(history);
});

// ------------------------------------------------------------------------------------------------- the game server

const Serves signUp(CG_CROSSWAR_REPORTMessage::type, [](Visit& visit) {
    // Later the seats may be filled, and the player's seed would change fights that are already
    // told.
    Championship& war = warOf(visit.player);
    if (war.stage != 1) return visit.reply.refuse(GC_CROSSWAR_REPORTMessage::type, Refusal::NOT_NOW);
    war.isSigned = true;
    visit.reply.add(GC_CROSSWAR_REPORTMessage{});
});
const Serves challengeWait(CG_CROSS_IMAGE_TIMEMessage::type, [](Visit& visit) {
    visit.reply.add(GC_CROSS_IMAGE_TIMEMessage{secondsUntil(warOf(visit.player).challengeAt)});
});

const Serves bet(CG_DO_BETMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DO_BETMessage>();
    Championship& war = warOf(visit.player);
    const auto* const stake = stakeOf(war.stage, asked.stakeId);
    // Looks for the entrant with this uid; SEATS means that there is none.
    int32_t backed = 0;
    while (backed < SEATS && entrantOf(visit.player, war, backed).uid != asked.uid) ++backed;
    // One bet a stage, and just in stages that have stakes. All this comes before pay(), so a
    // refused bet costs nothing.
    if (!stake || backed == SEATS || std::ranges::count(war.bets, war.stage, &Championship::Placed::stage))
        return visit.reply.refuse(GC_DO_BETMessage::type, Refusal::FAILED);
    if (!pay(visit, {stake->itemPayType, stake->itemPayId, stake->itemPayNum}))
        return visit.reply.refuse(GC_DO_BETMessage::type, Refusal::NO_SILVER);
    war.bets.push_back({war.stage, asked.stakeId, backed});
    visit.reply.add(GC_DO_BETMessage{});
});
const Serves backed(CG_BET_INFOMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    const auto placed = std::ranges::find(war.bets, war.stage, &Championship::Placed::stage);
    const auto one = placed == war.bets.end() ? SideMatch::Player() : entrantOf(visit.player, war, placed->backed);
    visit.reply.add(GC_BET_INFOMessage{one.uid, one.server});
});
const Serves bets(CG_BET_LISTMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    GC_BET_LISTMessage list;
    for (const auto& placed : war.bets) {
        const auto one = entrantOf(visit.player, war, placed.backed);
        // The result is asked for a finished round alone, since wins() would give away the others.
        const bool isOver = placed.stage < war.stage;
        list.bets.push_back(
            {placed.stage, placed.betId,
             !isOver                                 ? Bet::UNDECIDED
             : war.wins(placed.backed, placed.stage) ? Bet::WON
                                                     : Bet::LOST,
             visit.player.record<Claims>().state(GC_GET_BET_REWARDMessage::type, war.once(placed.betId), isOver),
             one.name, one.server});
    }
    visit.reply.add(list);
});
const Serves payOut(CG_GET_BET_REWARDMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    const auto placed =
        std::ranges::find(war.bets, visit.asked<CG_GET_BET_REWARDMessage>().betId, &Championship::Placed::betId);
    if (placed == war.bets.end()) return visit.reply.refuse(GC_GET_BET_REWARDMessage::type, Refusal::FAILED);
    // The payout is worked out in any case, but claim() is told whether its round is over.
    if (claim(visit, GC_GET_BET_REWARDMessage::type, war.once(placed->betId), placed->stage < war.stage,
              {payoutOf(war, *placed)}))
        visit.reply.add(GC_GET_BET_REWARDMessage{placed->betId});
});

const Serves fightPrizes(CG_GET_FIGHT_REWARD_INFOMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    GC_GET_FIGHT_REWARD_INFOMessage info;
    for (int32_t round = FIRST_ROUND; round <= FINAL; ++round)
        info.prizes.push_back({round, visit.player.record<Claims>().state(GC_GET_FIGHT_REWARDMessage::type,
                                                                          war.once(round), hasWon(war, round))});
    visit.reply.add(info);
});
const Serves fightPrize(CG_GET_FIGHT_REWARDMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    const int32_t round = visit.asked<CG_GET_FIGHT_REWARDMessage>().stage;
    // The round comes from the client and may have no prize: then claim() gets an empty one and no
    // right to it.
    const auto* const prize = msWarPrizeData().find(round);
    if (!claim(visit, GC_GET_FIGHT_REWARDMessage::type, war.once(round), prize && hasWon(war, round),
               {prize ? Prize(*prize) : Prize()}))
        return;
    // After the claim has gone through, and as many as mailUnclaimed() gives for the same round.
    earnWarTokens(visit.player, WarTokens::CHAMPIONSHIP, TOKENS_A_ROUND);
    visit.reply.add(GC_GET_FIGHT_REWARDMessage{round});
});
const Serves elimination(CG_GET_ELIMINATE_REWARD_INFOMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    visit.reply.add(GC_GET_ELIMINATE_REWARD_INFOMessage{eliminationPrize(visit.player, war), war.outAt()});
});
const Serves consolation(CG_GET_ELIMINATE_REWARDMessage::type, [](Visit& visit) {
    const Championship& war = warOf(visit.player);
    // Worked out before the claim is noted, because it comes back empty afterwards.
    const Prize prize = eliminationPrize(visit.player, war);
    if (!prize.itemType) return;
    visit.player.record<Claims>().taken.push_back({CG_GET_ELIMINATE_REWARDMessage::type, war.once(0)});
    give(visit, {prize});
});

const Order stage("championship", [](const Ordered& o) {
    Championship& war = warOf(o.player());
    war.goTo(std::clamp(o.number(), 1, LAST));
    war.stageEnds = {};
    prolong(war.stageEnds, toInt(o.beside("seconds", std::to_string(STAGE_SECONDS))));
    // After goTo(), which clears the sign-up and the bets when it begins a new championship.
    if (o.beside("signed") == "1") war.isSigned = true;
    if (o.beside("bet") == "1")
        war.bets.push_back({FIRST_ROUND, msWarBetRuleData().find(FIRST_ROUND)->front().codeId, OWN_SEAT});
});

}  // namespace
