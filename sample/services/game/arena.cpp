// The arena at home, the three lines across servers and the top war: five ladders on which the winner takes the loser's
// rank. Orders: arenaEvent=7 ends the event for the ten best with him as the seventh, topWar=0 closes the top war.
#include "net/message/arena.h"

#include "../order.h"
#include "calendar.h"
#include "data/arena.h"
#include "data/task.h"
#include "duel.h"
#include "globals/constantType.h"
#include "lord.h"
#include "mailBox.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"
#include "waits.h"
#include "wars.h"

namespace {

constexpr int32_t HOME = CG_ARENA_FightMessage::HOME, TOP_WAR = CG_ARENA_FightMessage::TOP_WAR, ADVANCED = 7;
constexpr int32_t FIGHTS_A_DAY = 10, COOLDOWN = 60, FIGHT_PRICE = 10, SPEED_PRICE = 2, UPDATE_PRICE = 20, ROWS = 10;
// One entry for each mode, home first and the top war last. The count of players is also the last
// rank, where a newcomer starts; hour 24 is the midnight that ends the day.
constexpr int32_t PLAYERS[]{386, 1240, 862, 415, 64}, SETTLED_AT[]{24, 21, 21, 21, 22};  // o'clock
constexpr int64_t HOUR = 3'600'000;

// What he has in one arena. Rank 1 is the best. wins is the running streak, while won and lost
// count from the last settlement.
struct Ladder {
    int32_t rank = 0, yesterRank = 0, left = FIGHTS_A_DAY, wins = 0, won = 0, lost = 0, shuffle = 0;
    bool boxTaken = false;
    Long readyAt{}, settledAt{};  // settledAt: the next time
    std::vector<SideCrossRecords::Fight> fights{};
    // Without a rank of yesterday there is no box, so a newcomer gets none until the settlement
    // after his first one.
    ClaimState boxState() const {
        return boxTaken ? ClaimState::TAKEN : yesterRank > 0 ? ClaimState::READY : ClaimState::NOT_YET;
    }
    void fields(Fields& f) {
        f(rank, yesterRank, left, wins, won, lost, shuffle, boxTaken, readyAt, settledAt, fights);
    }
};
// The ladders stand in the order of the modes. line is 0 until he applies for one, and eventRank 0
// means that the result of the event is not fixed yet.
struct Arenas {
    static constexpr const char* name = "arenas";
    std::vector<Ladder> ladders{{PLAYERS[0]}, {PLAYERS[1]}, {PLAYERS[2]}, {PLAYERS[3]}, {PLAYERS[4]}};  // the last ones
    int32_t level = 1, yesterLevel = 1, line = 0;  // which of the arenas at home: today, and yesterday
    Long updateAt{};
    bool topWarOpen = true;
    Calendar::Period event{};
    int32_t eventLevel = 0, eventRank = 0;                       // where he stood at its last midnight
    int32_t levelInEvent() const { return std::min(level, 3); }  // the highest arena has no gifts of its own
    void fields(Fields& f) { f(ladders, level, yesterLevel, line, updateAt, topWarOpen, event, eventLevel, eventRank); }
};

// Gives a player a history. Home and the top war also get a yesterRank, and since settledAt stays
// zero the first settlement leaves it alone, so both boxes are ready at once.
const Past ranked([](Player& player) {
    auto& arenas = player.record<Arenas>();
    arenas.level = arenas.yesterLevel = 3;
    arenas.ladders = {{48, 48}, {230}, {180}, {95}, {40, 40}};
    // The fights lie 85 minutes apart, counted back from midnight, newest first as challenge keeps
    // them. The second value is 1 for a fight that another began, where challenge writes 0.
    for (int32_t mode = 1; mode <= TOP_WAR; ++mode)
        for (int32_t i = 1; i <= 4; ++i)  // others have challenged him in vain
            arenas.ladders[size_t(mode)].fights.push_back({Long::of(Calendar::midnight(0).value() - i * 5'100'000), 1,
                                                           1, 0, "s" + std::to_string(i + 1), i * 2,
                                                           warRivalName(i * 9 + mode)});
});

Long nextSettlement(int32_t mode) {
    const Long today = Long::of(Calendar::midnight(0).value() + SETTLED_AT[mode] * HOUR);
    return Calendar::millisecondsTo(today) > 0 ? today : Long::of(today.value() + Calendar::DAY);
}
// Walks the bands by consecutive ids until one is missing. Home starts from yesterday's level, so
// level 3 begins at 301; mode 2 begins at 200001. A rank that no band holds gives an empty box.
std::vector<Prize> boxOf(const Arenas& arenas, int32_t mode) {  // for yesterday's rank
    const Ladder& ladder = arenas.ladders.at(size_t(mode));
    const int32_t first = mode == HOME ? arenas.yesterLevel * 100 + 1 : mode * 100'000 + 1;
    for (int32_t id = first; const auto* const band = arenaRewardData().find(id); ++id) {
        if (ladder.yesterRank < band->upRank || ladder.yesterRank > band->downRank) continue;
        std::vector<Prize> prizes(band->items.begin(), band->items.end());
        // A better rank within the band adds to the last prize: in a band down to rank 20 with a
        // silverRate of 100, rank 14 brings 600 more. The order of the items matters, and there
        // must be at least one.
        if (mode != TOP_WAR) prizes.back().itemNum += (band->downRank - ladder.yesterRank) * band->silverRate;
        return prizes;
    }
    return {};
}

// Both bounds of a row are inclusive, and a map outside them all counts as level 1.
int32_t levelFor(Player& player) {  // by the highest map that he has reached
    const int32_t map = player.record<Lord>().maxMap;
    for (const auto& rating : arenaRatingData())
        if (map >= rating.waveDown && map <= rating.waveUp) return rating.id;
    return 1;
}
// Gives the ladder, settled first if its hour has passed since the last look. Nothing runs at the
// hour itself, so code that needs current ranks, fights or boxes must come through here. Several
// missed days are settled as one.
Ladder& ladderOf(Player& player, int32_t mode) {
    auto& arenas = player.record<Arenas>();
    Ladder& ladder = arenas.ladders.at(size_t(mode));
    // The next hour is stored at once and compared with the old one, so a second call before that
    // hour changes nothing.
    const Long next = nextSettlement(mode), before = std::exchange(ladder.settledAt, next);
    if (before != next) {
        if (!before.isZero()) {  // on his first day he had no rank
            // Across servers only the line he is on now mails its unclaimed box. boxOf needs the
            // old yesterRank and yesterLevel, so this comes before both are overwritten.
            const bool isHis = mode == HOME || mode == TOP_WAR || mode == arenas.line;
            if (isHis && ladder.boxState().isReady())
                mailLateReward(player, boxOf(arenas, mode), mode == TOP_WAR ? "Đỉnh Phong" : "Đấu Trường");
            ladder.yesterRank = ladder.rank;
        }
        if (mode == HOME) {
            // The first home settlement after the end fixes his result. It must precede the
            // promotion below, which puts him last in a new arena; a non-zero eventRank keeps
            // later days from changing it.
            if (arenas.event.isOver() && !arenas.eventRank) {
                arenas.eventLevel = arenas.levelInEvent();
                arenas.eventRank = ladder.rank;
            }
            arenas.yesterLevel = arenas.level;
            // Settlement can raise the level but not lower it, and a promotion costs him his rank:
            // he begins at 386 in the new arena.
            if (const int32_t level = levelFor(player); level > arenas.level) {
                arenas.level = level;
                ladder.rank = PLAYERS[HOME];
            }
        }
        // Bought fights are kept: 12 left stay 12, while 3 become 10.
        ladder.left = std::max(ladder.left, FIGHTS_A_DAY);
        ladder.won = ladder.lost = 0;
        ladder.boxTaken = false;
    }
    return ladder;
}
template <class Request>
int32_t modeAsked(Visit& visit) {
    return visit.asked<Request>().isTopWar ? TOP_WAR : std::max(1, visit.player.record<Arenas>().line);
}

// Works out the holder of a rank from numbers alone, so nothing is stored and the same inputs give
// the same rival. His own rank gives the player himself; an ownRank of 0 leaves him out.
SideArenaPlayer holderOf(Player& player, int32_t mode, int32_t rank, int32_t ownRank) {
    const auto& lord = player.record<Lord>();
    if (rank == ownRank)
        return {uidOf(player), player.name, "s" + std::to_string(player.server), lord.level, rank, lord.vipLevel, 1};
    // At own rank 5, rank 4 is rival 4 and rank 6 is rival 5, so the one he displaced moves down a
    // place and keeps his name and uid.
    const int32_t other = rank - (ownRank && rank > ownRank);  // whom he passes is next behind him
    const int32_t number = other + (mode == HOME ? player.record<Arenas>().level * 5 : mode * 37);
    // The level follows the player's: for a lord of level 50 in home arena 3, rival 16 has number
    // 31 and level 50 + 8 - 2 - 3 = 53. It does not fall below 30.
    return {Long::of(int64_t(800'000 + mode * 10'000 + other)),
            warRivalName(number),
            "s" + std::to_string(1 + number % 9),
            std::max(30, int32_t(lord.level) + 8 - other / 8 - number % 4),  // the best are a little above him
            rank,
            number % 11,
            1 + number % 3};
}
// Ranks outside 1 to PLAYERS[mode] are skipped, so a page past the end is short or empty.
std::vector<SideArenaPlayer> holders(Player& player, int32_t mode, int32_t first, int32_t count, int32_t ownRank) {
    std::vector<SideArenaPlayer> all;
    for (int32_t rank = std::max(1, first); rank < first + count && rank <= PLAYERS[mode]; ++rank)
        all.push_back(holderOf(player, mode, rank, ownRank));
    return all;
}
std::vector<SideArenaPlayer> opponents(Player& player,
                                       int32_t mode) {  // those a little ahead; at the top, the next ones
    const Ladder& ladder = ladderOf(player, mode);
    // The gaps widen with the rank: at home rank 386 the step is 19, and with shuffle 0 the ten
    // run from 196 to 367. shuffle moves the start by 0, 1 or 2, which makes three lists in turn.
    const int32_t count = mode == TOP_WAR ? 24 : ROWS, step = std::max(1, ladder.rank / 20);
    const int32_t first = ladder.rank - count * step - ladder.shuffle % 3;
    // Near the top there is no room for a full list ahead of him, so the first ranks are listed
    // and he may be among them.
    if (first < 1) return holders(player, mode, 1, count, ladder.rank);
    std::vector<SideArenaPlayer> all;
    for (int32_t i = 0; i < count; ++i) all.push_back(holderOf(player, mode, first + i * step, ladder.rank));
    return all;
}
std::vector<SideArenaRow> atHome(const std::vector<SideArenaPlayer>& players, int32_t level) {
    std::vector<SideArenaRow> rows;
    for (const auto& one : players) rows.push_back({one.uid, one.name, one.lv, level, one.rank});
    return rows;
}

// ---------------------------------------------------------------------------------------------------------- at home

void tellHome(Visit& visit) {
    // Settling comes first, because it can raise the level and refill the fights that the reply
    // reports.
    const Ladder& ladder = ladderOf(visit.player, HOME);
    visit.reply.add(GC_Arena_InfoMessage{ladder.boxState(), ladder.wins, Calendar::secondsTo(nextSettlement(HOME)),
                                         ladder.left, secondsUntil(ladder.readyAt),
                                         visit.player.record<Arenas>().level});
}
const Serves info(CG_Arena_InfoMessage::type, tellHome);
// The moment is handed out by reference, so ending the wait changes the ladder itself.
const EndsWait wait(ConstantType.CD_UP_TYPE_JING_JI,
                    [](Player& player) -> Long& { return ladderOf(player, HOME).readyAt; });

const ServesSide standings(SideKind::ARENA, [](SideVisit& visit) {
    if (!visit.player) return;
    Player& player = *visit.player;
    const Ladder& ladder = ladderOf(player, HOME);
    const int32_t level = player.record<Arenas>().level, yesterLevel = player.record<Arenas>().yesterLevel;
    // After a promotion his yesterRank belongs to another arena, so 0 keeps him out of yesterday's
    // first five.
    visit.reply.add(SideArena{ladder.rank, ladder.yesterRank, yesterLevel, PLAYERS[HOME],
                              atHome(holders(player, HOME, 1, 5, level == yesterLevel ? ladder.yesterRank : 0), level),
                              atHome(opponents(player, HOME), level),
                              atHome(holders(player, HOME, 1, 3, ladder.rank), level)});
});
const ServesSide ranks(SideKind::ARENA_RANKS, [](SideVisit& visit) {
    constexpr int32_t PAGES = 10;
    if (!visit.player) return;
    const Ladder& ladder = ladderOf(*visit.player, HOME);
    const auto& arenas = visit.player->record<Arenas>();
    const bool isToday = visit.number(2) == SideArenaToday::view;
    const int32_t own = arenas.level, level = visit.number(1) ? visit.number(1) : own;
    const int32_t page = std::clamp(visit.number(3), 1, PAGES);
    // He has a rank only in the arena where he stood on the day shown: level for today,
    // yesterLevel for yesterday. Elsewhere 0 keeps him out of the rows.
    const int32_t rank = level != (isToday ? own : arenas.yesterLevel) ? 0 : isToday ? ladder.rank : ladder.yesterRank;
    auto rows = atHome(holders(*visit.player, HOME, (page - 1) * ROWS + 1, ROWS, rank), level);
    // holderOf names rivals by his own level, so the rows of another arena are named anew from
    // rank + level * 5. His own row keeps his name.
    for (auto& row : rows)
        if (level != own && row.rank != rank) row.name = warRivalName(row.rank + level * 5);
    if (isToday) return visit.reply.add(SideArenaToday{rows, rank, page, PAGES});
    visit.reply.add(SideArenaYesterday{rows, rank, PAGES, {1, 2, 3, ADVANCED}});
});
const Serves figures(CG_Main_Role_Info_ListMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Main_Role_Info_ListMessage>().uids;
    GC_Main_Role_Info_ListMessage list;
    for (const auto& one : holders(visit.player, HOME, 1, 3, ladderOf(visit.player, HOME).rank))
        if (std::ranges::count(asked, one.uid))
            list.figures.push_back({one.uid, one.name, one.lv, one.rank, one.lordFigure, one.vipLv});
    visit.reply.add(list);
});
const Serves others(CG_Arena_Challenge_List_BackMessage::type, [](Visit& visit) {
    // The count must rise before opponents reads it, or the same list would come back.
    ++ladderOf(visit.player, HOME).shuffle;
    visit.reply.add(GC_Arena_Challenge_List_BackMessage{
        atHome(opponents(visit.player, HOME), visit.player.record<Arenas>().level)});
});
const Serves horn(CG_Arena_Horn_ListMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Arena_Horn_ListMessage{{warRivalName(1) + " đã thắng liên tiếp 10 trận ở Đấu Trường!"}});
});
const Serves advance(CG_Arena_Into_AdvancedMessage::type, [](Visit& visit) {
    if (visit.player.record<Lord>().maxWave < ConstantType.arena_advance_wave)
        return visit.reply.refuse(GC_Arena_Into_AdvancedMessage::type, Refusal::LEVEL_TOO_LOW);
    visit.player.record<Arenas>().level = ADVANCED;
    // ladderOf settles before 120 is written, so a settlement that is due still records the old
    // rank as yesterday's.
    ladderOf(visit.player, HOME).rank = 120;
    visit.reply.add(GC_Arena_Into_AdvancedMessage{});
});
const Serves buy(CG_Arena_Add_ChallengeNumMessage::type, [](Visit& visit) {
    if (!pay(visit, GOLD, FIGHT_PRICE)) return visit.reply.refuse(GC_Arena_InfoMessage::type, Refusal::NO_GOLD);
    ++ladderOf(visit.player, HOME).left;
    tellHome(visit);
});

// ------------------------------------------------------------------------------------------------- in every arena

template <class Reply>
void giveBox(Visit& visit, int32_t mode) {
    // A settlement that is due runs here first, so the box given is the one for the latest settled
    // rank.
    Ladder& ladder = ladderOf(visit.player, mode);
    if (!ladder.boxState().isReady()) return visit.reply.refuse(Reply::type, Refusal::TAKEN);
    // Marked before the prizes go out, so the reply shows TAKEN and a second request is refused.
    ladder.boxTaken = true;
    give(visit, boxOf(visit.player.record<Arenas>(), mode));
    visit.reply.add(Reply{ladder.boxState()});
}
const Serves box(CG_Arena_RewardMessage::type, [](Visit& visit) { giveBox<GC_Arena_RewardMessage>(visit, HOME); });

const Serves challenge(CG_ARENA_FightMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_ARENA_FightMessage>();
    const int32_t mode = std::clamp(asked.mode, HOME, TOP_WAR);
    Ladder& ladder = ladderOf(visit.player, mode);
    // Both bars are tested together and the refusal tells them apart: with fights left, it must be
    // the cooldown.
    if (ladder.left <= 0 || secondsUntil(ladder.readyAt))
        return visit.reply.refuse(GC_PVP_FightMessage::type, ladder.left > 0 ? Refusal::MUST_WAIT : NO_FIGHTS);
    // Looked up before the rank changes, since who holds a rank depends on his own.
    const auto rival = holderOf(visit.player, mode, asked.rank, ladder.rank);
    const int type = mode == HOME      ? FightType::PVP_ARENA
                     : mode == TOP_WAR ? FightType::PVP_TOP_WAR
                                       : FightType::PVP_MSARENA;
    const FightTerms unpaid{.silver = 0, .exploit = 0, .exp = 0, .pokerId = 0};  // no window would tell it
    const bool won =
        fight(visit, type,
              {.code = asked.rank, .strength = asked.rank <= 2 ? 1.3 : 0.7, .name = rival.name, .level = rival.lv},
              mode == HOME ? FightTerms() : unpaid)
            .won();
    // A win moves him only if the rival stood ahead: from 50 he takes 30, but beating 60 leaves
    // him at 50.
    const bool rose = won && asked.rank < ladder.rank;
    if (rose) ladder.rank = asked.rank;
    --ladder.left;
    ++(won ? ladder.won : ladder.lost);
    ladder.wins = won ? ladder.wins + 1 : 0;
    prolong(ladder.readyAt, COOLDOWN);
    // Newest first. The new rank is recorded after a rise, and 0 stands for no change.
    ladder.fights.insert(ladder.fights.begin(), {Long::of(epochMilliseconds()), 0, won, rose ? ladder.rank : 0,
                                                 rival.server, rival.vipLv, rival.name});
    const auto* const rating = arenaRatingData().find(visit.player.record<Arenas>().level);
    earnWarTokens(visit.player, size_t(mode == HOME ? (rating ? rating->showNum - 1 : 0) : 4 + mode % TOP_WAR),
                  won ? 5 : 1);
});

// --------------------------------------------------------------------------------------------------- across servers

const Serves lines(CG_CrossArena_PanleMessage::type, [](Visit& visit) {
    const auto& own = visit.player.record<Arenas>();
    visit.reply.add(GC_CrossArena_PanleMessage{{PLAYERS[1], PLAYERS[2], PLAYERS[3]}, own.topWarOpen, own.line});
});
const Serves apply(CG_CrossArena_ApplyMessage::type, [](Visit& visit) {
    const int32_t line = visit.asked<CG_CrossArena_ApplyMessage>().lineNum;
    // The top war needs no application, so its mode is refused here. The ladder of a line he
    // leaves keeps its rank, but mails no box while he is elsewhere.
    if (line < 1 || line >= TOP_WAR) return visit.reply.refuse(GC_CrossArena_ApplyMessage::type, Refusal::FAILED);
    visit.reply.add(GC_CrossArena_ApplyMessage{visit.player.record<Arenas>().line = line});
});
const Serves boxAcross(CG_CrossArena_AwardMessage::type, [](Visit& visit) {
    giveBox<GC_CrossArena_AwardMessage>(visit, modeAsked<CG_CrossArena_AwardMessage>(visit));
});
const Serves update(CG_CrossArena_UpdateMessage::type, [](Visit& visit) {
    Long& readyAt = visit.player.record<Arenas>().updateAt;
    if (secondsUntil(readyAt)) return visit.reply.refuse(GC_CrossArena_UpdateMessage::type, Refusal::MUST_WAIT);
    prolong(readyAt, 43'200);
    visit.reply.add(GC_CrossArena_UpdateMessage{});
});

// Charges and answers in one step. The caller makes the bought change only on true and adds no
// reply of its own.
template <class Reply>
bool paid(Visit& visit, int32_t gold) {
    const bool can = pay(visit, GOLD, gold);
    if (can)
        visit.reply.add(Reply{});
    else
        visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
    return can;
}
const Serves clearUpdate(CG_CrossArena_CDMessage::type, [](Visit& visit) {
    if (paid<GC_CrossArena_CDMessage>(visit, UPDATE_PRICE)) visit.player.record<Arenas>().updateAt = {};
});
const Serves speed(CG_CrossArena_SpeedMessage::type, [](Visit& visit) {
    if (paid<GC_CrossArena_SpeedMessage>(visit, SPEED_PRICE))
        ladderOf(visit.player, modeAsked<CG_CrossArena_SpeedMessage>(visit)).readyAt = {};
});
const Serves buyAcross(CG_CrossArena_AddCountMessage::type, [](Visit& visit) {
    if (paid<GC_CrossArena_AddCountMessage>(visit, FIGHT_PRICE))
        ++ladderOf(visit.player, modeAsked<CG_CrossArena_AddCountMessage>(visit)).left;
});

// One question, which each line and the top war has under a kind of its own.
struct ServesLadders {
    ServesLadders(int firstKind, int topWarKind,
                  void (*answer)(SideVisit&, Player&, int32_t mode, const Ladder&, bool isOn)) {
        // Mode 1 gets firstKind itself and mode 3 firstKind + 2, so the kinds of the lines must
        // follow one another. The mode is captured by value because the loop has ended when a
        // visit comes.
        for (int32_t mode = 1; mode <= TOP_WAR; ++mode)
            ServesSide(mode == TOP_WAR ? topWarKind : firstKind + mode - 1, [mode, answer](SideVisit& visit) {
                if (!visit.player) return;
                const bool isOn = mode == TOP_WAR || mode == visit.player->record<Arenas>().line;
                answer(visit, *visit.player, mode, ladderOf(*visit.player, mode), isOn);
            });
    }
};
// The ladder arrives settled. Yesterday's five are built around yesterRank, the opponents around
// today's rank.
void tellArena(SideVisit& visit, Player& player, int32_t mode, const Ladder& ladder, bool isOn) {
    visit.reply.add(SideCrossArena{.surplusCalBeginTime = Calendar::secondsTo(nextSettlement(mode)),
                                   .curRank = ladder.rank,
                                   .awardRank = ladder.yesterRank,
                                   .awardState = ladder.boxState(),
                                   .maxWin = ladder.wins,
                                   .total = PLAYERS[mode],
                                   .calBeginTime = "22:00",
                                   .applyState = isOn,
                                   .chaCount = ladder.left,
                                   .chaCD = secondsUntil(ladder.readyAt),
                                   .fightBeginTime = "00:00",
                                   .fightEndTime = "24:00",
                                   .addWin = ladder.won,
                                   .decreaseWin = ladder.lost,
                                   .updateCD = secondsUntil(player.record<Arenas>().updateAt),
                                   .yesFiveRanks = holders(player, mode, 1, 5, ladder.yesterRank),
                                   .enemyInfos = opponents(player, mode)});
}
void tellRanks(SideVisit& visit, Player& player, int32_t mode, const Ladder& ladder, bool isOn) {
    // On a line that is not his, own is 0 and he is missing from the rows. The upper bound keeps
    // the product below small; pages beyond the last rank are empty.
    const int32_t wanted = std::clamp(visit.number(2), 1, 9999), own = isOn ? ladder.rank : 0;
    visit.reply.add(SideCrossRanks{own, wanted, holders(player, mode, (wanted - 1) * ROWS + 1, ROWS, own)});
}
void tellTopFive(SideVisit& visit, Player& player, int32_t mode, const Ladder& ladder, bool) {
    visit.reply.add(SideCrossTopFive{holders(player, mode, 1, 5, ladder.rank)});
}
void tellRecords(SideVisit& visit, Player&, int32_t, const Ladder& ladder, bool) {
    visit.reply.add(SideCrossRecords{ladder.fights});
}
const ServesLadders arena(SideKind::LINE_ARENA, SideKind::TOP_WAR, tellArena);
const ServesLadders ranksAcross(SideKind::LINE_RANKS, SideKind::TOP_WAR_RANKS, tellRanks);
const ServesLadders topFive(SideKind::LINE_TOP_FIVE, SideKind::TOP_WAR_TOP_FIVE, tellTopFive);
const ServesLadders records(SideKind::LINE_RECORDS, SideKind::TOP_WAR_RECORDS, tellRecords);

// ----------------------------------------------------------------------------------------- the event for the ten best

int32_t eventGiftOf(const Arenas& arenas) {  // 0: none, or not yet
    constexpr int32_t ARENA_EVENT = 5, REWARDED = 10, LAST_TIER = 4;
    const auto* const rows = taskActiveData().find(ARENA_EVENT);
    if (!arenas.event.isOver() || !rows || arenas.eventRank > REWARDED) return 0;
    // Ranks 4 to 10 share the last tier: rank 7 looks for a param2 of 4, rank 2 for 2.
    for (const auto& row : *rows)
        if (row.param1 == arenas.eventLevel && row.param2 == std::min(arenas.eventRank, LAST_TIER)) return row.giftId;
    return 0;
}
const Serves event(CG_REWARD_INFOMessage::type, [](Visit& visit) {
    // Must come before the event fields are read, since this settlement may be what fixes them.
    // Until the event is over, his present rank and level are shown.
    const int32_t rank = ladderOf(visit.player, HOME).rank;
    const auto& arenas = visit.player.record<Arenas>();
    const bool isOver = arenas.event.isOver();
    const int32_t gift = eventGiftOf(arenas);
    visit.reply.add(
        GC_REWARD_INFOMessage{isOver ? arenas.eventLevel : arenas.levelInEvent(), isOver ? arenas.eventRank : rank,
                              visit.player.record<Claims>().state(CG_GET_ARENA_REWARDMessage::type, 0, gift != 0), gift,
                              arenas.event.secondsLeft()});
});
const Serves eventGift(CG_GET_ARENA_REWARDMessage::type, [](Visit& visit) {
    auto& claims = visit.player.record<Claims>();  // no reply is paired with it
    const int32_t gift = eventGiftOf(visit.player.record<Arenas>());
    if (!gift || claims.has(CG_GET_ARENA_REWARDMessage::type, 0)) return;
    // Noted under the same key that the event panel looks up, so the panel shows the gift as
    // taken.
    claims.taken.push_back({CG_GET_ARENA_REWARDMessage::type, 0});
    give(visit, giftContents(gift));
});

const Order eventOrder("arenaEvent", [](const Ordered& o) {
    auto& arenas = o.player().record<Arenas>();
    // The order fixes the result itself; a rank other than 0 is then left alone by later
    // settlements.
    arenas.event.end = Calendar::midnight(0);
    arenas.eventLevel = arenas.levelInEvent();
    arenas.eventRank = o.number();
});
const Order topWarOrder("topWar", [](const Ordered& o) { o.player().record<Arenas>().topWarOpen = o.number(); });

}  // namespace

HomeArena homeArenaOf(Player& player) {  // a look from outside settles nothing
    const auto& arenas = player.record<Arenas>();
    const Ladder& ladder = arenas.ladders[HOME];
    // A stored settledAt other than the next hour means that a settlement is still due, so a fresh
    // ten is reported instead of the old count.
    return {arenas.level, ladder.settledAt == nextSettlement(HOME) ? ladder.left : FIGHTS_A_DAY};
}
