/*
 * Runs a battle mode fought in waves: a player starts a run, buys cards, places heroes, fights,
 * and reports how each battle went. Parade holds what outlives a run, and the Run inside it is
 * replaced whole when a new one begins. Handlers reach both through paradeOf, which first clears
 * the day's counters if a new day has come. Requests made during a run pass through inRun, which
 * refuses them while no wave is set. A battle takes a start and then an end, which sets the next
 * wave, raises the day's best score and deals new cards.
 */
#include "net/message/paradeWar.h"

#include <random>

#include "../order.h"
#include "base/number.h"
#include "calendar.h"
#include "data/parade.h"
#include "globals/globalVarData.h"
#include "mailBox.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

// FREE_RUNS is counted per day, HARDEST caps the difficulty that a won battle can open, and CARDS
// is the size of one deal.
constexpr int32_t MAP = 1, HP = 10, FREE_RUNS = 2, PRICE_OF_A_RUN = 200, HARDEST = 3, CARDS = 6;

// The defaults are the state a new run starts from, since begin assigns a fresh Run with nothing
// but the wave given. When a run is over just the wave goes back to 0; hp, coins and score keep
// their last values until the next begin.
struct Run {
    int32_t wave = 0, hp = HP, coin = 30, score = 0, cardLevel = 1, lastId = 0;  // no wave: none is under way
    // Set by start and cleared by end, so that one start lets one result through.
    bool fights = false;
    std::vector<ParadeHeroBean> heroes{};
    std::vector<ParadeEquipBean> pieces{};
    std::vector<int32_t> skills{};
    // A card is known to the client by its index here, so places must not shift between two deals.
    std::vector<ParadeCard> cards{};

    // Heroes and pieces draw on the same counter, so an id is unique across both lists of a run.
    // The counter is raised before use and ids begin at 1, which leaves zero free to mean that
    // nobody wears a piece.
    Long newId() { return Long::of(int64_t{++lastId}); }
    // The pointer leads into the vector, so it must not be kept across a push or an erase.
    ParadeHeroBean* hero(Long id) {
        const auto found = std::ranges::find(heroes, id, &ParadeHeroBean::id);
        return found == heroes.end() ? nullptr : &*found;
    }
    // Takes the price only if the coins cover it: of 30 coins a price of 8 leaves 22, while a
    // price of 31 changes nothing and gives false. Callers test it after their other conditions,
    // so a request refused on those costs nothing.
    bool spend(int32_t price) { return price <= coin && (coin -= price, true); }
    void fields(Fields& f) { f(wave, hp, coin, score, cardLevel, lastId, fights, heroes, pieces, skills, cards); }
};
// The day's three counters are dayScore, runsToday and claimedToday. The furthest wave, the opened
// codes and the run itself carry over from one day to the next.
struct Parade {
    static constexpr const char* name = "paradeWar";
    int32_t day = 0, dayScore = 0, runsToday = 0, claimedToday = 0, furthest = 0;
    // Codes that were paid for, heroes and equipment together in one list.
    std::vector<int32_t> opened{};
    Run run{};

    // Paid runs are counted too, so runsToday can pass the limit: after three runs 2 - 3 would
    // give -1, which is held at 0.
    int32_t freeRuns() const { return std::max(0, FREE_RUNS - runsToday); }
    template <class Row>
    bool isOpen(int32_t code, const Row& row) const {
        // A row that needs no activation is open to everybody and never has to appear in the list.
        return !row.active || std::ranges::count(opened, code);
    }
    std::vector<ClaimState> prizeStates() const {
        std::vector<ClaimState> states;
        // The size of the list so far is the index of the row being judged. With one prize claimed
        // and a score that reaches two rows, the result is TAKEN, READY, then NOT_YET. Since
        // claimedToday is a mere count from the top, the rows have to stand in order of rising
        // score.
        for (const auto& row : paradeIntegralData())
            states.push_back(std::ssize(states) < claimedToday ? ClaimState::TAKEN
                             : dayScore >= row.score           ? ClaimState::READY
                                                               : ClaimState::NOT_YET);
        return states;
    }
    void fields(Fields& f) { f(day, dayScore, runsToday, claimedToday, furthest, opened, run); }
};
Parade& paradeOf(Player& player) {
    auto& parade = player.record<Parade>();
    // The reset happens on access and needs no timer. A run under way is left alone, so it can go
    // on into the next day, and its whole score then counts for that day once a battle ends.
    if (Calendar::isNewDay(parade.day)) parade.dayScore = parade.runsToday = parade.claimedToday = 0;
    return parade;
}
// Overwrites the day's score and leaves the run's own alone; the next battle to end keeps the
// larger of the two.
const Order score("paradeScore", [](const Ordered& o) { paradeOf(o.player()).dayScore = o.number(); });

// Replaces the cards on offer. It reads the wave, the card level, the opened codes and the day's
// runs, so callers must have set these before.
void deal(Parade& parade) {
    Run& run = parade.run;
    std::vector<ParadeCard> heroes, pieces;
    // Heroes that come from merging are not for sale. Card level 1 admits grades up to 3, and a
    // hero of grade 3 costs 2 * 3 + 2 = 8.
    for (const auto& row : paradeHeroData())
        if (!row.synthetize && parade.isOpen(row.heroCode, row) && row.grade <= run.cardLevel + 2)
            heroes.push_back({ParadeCard::HERO, row.heroCode, 2 * row.grade + 2});
    for (const auto& row : paradeEquipData())
        if (parade.isOpen(row.equipCode, row))
            pieces.push_back({ParadeCard::EQUIPMENT, row.equipCode, 2 * toInt(row.trait)});
    // The seed makes a deal repeatable: the same wave, count of runs and piles give the same cards
    // again.
    std::minstd_rand dice(uint32_t(run.wave + parade.runsToday));
    run.cards.clear();
    // Places 0 to 3 take heroes, 4 and 5 equipment. Each draw is independent, so a card may appear
    // twice, and an empty pile makes the row shorter instead of dividing by zero.
    for (int32_t place = 0; place < CARDS; ++place)
        if (const auto& pile = place < 4 ? heroes : pieces; !pile.empty())
            run.cards.push_back(pile[dice() % pile.size()]);
}

// The three first heroes get the ids 1 to 3 and the piece gets 4. The deal comes last because it
// depends on the new wave and on the card level being back at 1.
void begin(Parade& parade, int32_t waveCode) {
    Run& run = parade.run = {waveCode};
    for (const int32_t code : {1, 2, 3}) run.heroes.push_back({{run.newId(), code}});
    run.pieces.push_back({run.newId(), 101});
    deal(parade);
}
// Skips the checks and the price of load, and does not count as one of the day's runs.
const Order newRun("paradeRun", [](const Ordered& o) { begin(paradeOf(o.player()), o.number()); });  // its wave's code

// Serves what can be asked during a run. `serve` says whether it was allowed.
template <class Asked>
Serves inRun(bool (*serve)(Visit&, Run&, const Asked&)) {
    // Refusals go out under the request's id plus one. A handler that returns false leaves the
    // reply to this wrapper, so it must not have answered yet.
    return {Asked::type, [serve](Visit& visit) {
                Run& run = paradeOf(visit.player).run;
                if (!run.wave || !serve(visit, run, visit.asked<Asked>()))
                    visit.reply.refuse(Asked::type + 1, Refusal::FAILED);
            }};
}
// The constant true lets a handler end on its answer, or chain it with && behind its conditions.
template <class Reply>
bool answer(Visit& visit, Reply reply) {
    visit.reply.add(std::move(reply));
    return true;
}

// ---------------------------------------------------------------------------------------------------- between runs

const Serves standing(CG_Battle_Field_PanelMessage::type, [](Visit& visit) {
    const auto& parade = paradeOf(visit.player);
    visit.reply.add(GC_Battle_Field_PanelMessage{MAP, parade.run.wave, parade.furthest, parade.dayScore,
                                                 parade.run.wave != 0, parade.run.hp, parade.freeRuns(),
                                                 parade.prizeStates()});
});
// The prizes reached but not yet claimed, in table order. The index is raised for every row, as
// place++ is evaluated first. With one claimed and a score that reaches three rows, the second and
// third are due.
std::vector<Prize> dueTo(Player& player) {
    const auto& parade = paradeOf(player);
    std::vector<Prize> due;
    int32_t place = 0;
    for (const auto& row : paradeIntegralData())
        if (place++ >= parade.claimedToday && parade.dayScore >= row.score) due.push_back(row);
    return due;
}
const Perishable ofTheDay("Điểm Binh", dueTo);

const Serves reward(CG_Battle_Field_RewardMessage::type, [](Visit& visit) {
    auto& parade = paradeOf(visit.player);
    const auto due = dueTo(visit.player);
    if (due.empty()) return visit.reply.refuse(GC_Battle_Field_RewardMessage::type, Refusal::NOT_REACHED);
    // All due prizes go out together. The count has to rise before prizeStates is read, or the
    // reply would still show them as READY.
    parade.claimedToday += int32_t(due.size());
    visit.reply.add(GC_Battle_Field_RewardMessage{parade.prizeStates()});
    give(visit, due);
});

// Shared by heroes and equipment. Payment is the last condition, so an unknown code or a row that
// is already open costs nothing; a row that needs no activation counts as open and cannot be
// bought.
template <class Reply, class Row>
void open(Visit& visit, int32_t code, const Row* row) {
    auto& parade = paradeOf(visit.player);
    if (!row || parade.isOpen(code, *row) || !pay(visit, {row->activeType, row->activeID, row->activeNum}))
        return visit.reply.refuse(Reply::type, Refusal::NO_MATERIAL);
    parade.opened.push_back(code);
    visit.reply.add(Reply{code});
}
const Serves openHero(CG_Battle_Field_OpenHeroMessage::type, [](Visit& visit) {
    const int32_t code = visit.asked<CG_Battle_Field_OpenHeroMessage>().number;
    open<GC_Battle_Field_OpenHeroMessage>(visit, code, paradeHeroData().find(code));
});
const Serves openPiece(CG_Battle_Field_OpenEquipMessage::type, [](Visit& visit) {
    const int32_t code = visit.asked<CG_Battle_Field_OpenEquipMessage>().number;
    open<GC_Battle_Field_OpenEquipMessage>(visit, code, paradeEquipData().find(code));
});
const Serves openHeroes(CG_Battle_Field_OpenHeroListMessage::type, [](Visit& visit) {
    GC_Battle_Field_OpenHeroListMessage reply;
    // Merged heroes are left out, since they are never dealt as cards.
    for (const auto& row : paradeHeroData())
        if (!row.synthetize) reply.list.push_back({row.heroCode, paradeOf(visit.player).isOpen(row.heroCode, row)});
    visit.reply.add(reply);
});
const Serves openPieces(CG_Battle_Field_OpenEquipListMessage::type, [](Visit& visit) {
    GC_Battle_Field_OpenEquipListMessage reply;
    for (const auto& row : paradeEquipData())
        reply.list.push_back({row.equipCode, paradeOf(visit.player).isOpen(row.equipCode, row)});
    visit.reply.add(reply);
});

// ---------------------------------------------------------------------------------------------------------- the run

const Serves load(CG_Battle_Field_StarLoadMessage::type, [](Visit& visit) {
    using Reply = GC_Battle_Field_StarLoadMessage;
    auto& parade = paradeOf(visit.player);
    const auto asked = visit.asked<CG_Battle_Field_StarLoadMessage>();
    // begin assigns into this same object, so the reference shows the new run as well.
    Run& run = parade.run;
    // Any other kind skips this block and only shows the run under way.
    if (asked.kind == asked.NEW_RUN) {
        // The lower bound keeps difficulty 1 open whatever furthest holds, also before the first
        // win.
        const bool isOpen = WaveCode::difficulty(asked.waveCode) <= std::max(1, WaveCode::difficulty(parade.furthest));
        if (!isOpen || WaveCode::wave(asked.waveCode) != 1 || !paradeWaveData().has(asked.waveCode))
            return visit.reply.refuse(Reply::type, Refusal::FAILED);
        // Only giving up a run has a price, since only then the player is asked.
        if (run.wave && !parade.freeRuns() && !pay(visit, GOLD, PRICE_OF_A_RUN))
            return visit.reply.refuse(Reply::type, Refusal::NO_GOLD);
        // Counted after every refusal and before begin, whose deal uses the number in its seed.
        ++parade.runsToday;
        begin(parade, asked.waveCode);
    }
    if (!run.wave) return visit.reply.refuse(Reply::type, Refusal::FAILED);
    visit.reply.add(Reply{run.wave, run.hp, run.coin, run.score, run.cardLevel, run.heroes, run.skills});
});

const Serves heroes = inRun<CG_Battle_Field_HadHeroMessage>([](Visit& visit, Run& run, const auto&) {
    return answer(visit, GC_Battle_Field_HadHeroMessage{{run.heroes.begin(), run.heroes.end()}});
});
const Serves pieces = inRun<CG_Battle_Field_HadEquipMessage>(
    [](Visit& visit, Run& run, const auto&) { return answer(visit, GC_Battle_Field_HadEquipMessage{run.pieces}); });

const Serves place = inRun<CG_Battle_Field_HeroOptMessage>([](Visit& visit, Run& run, const auto& asked) {
    // The coordinates of an unplaced hero do not block a cell. A placed hero does block his own,
    // so asking for the cell he already has is refused.
    const auto standsThere = [&](const ParadeHeroBean& one) {
        return one.isPlaced() && one.xIndex == asked.xIndex && one.yIndex == asked.yIndex;
    };
    auto* const hero = run.hero(asked.id);
    if (!hero || std::ranges::any_of(run.heroes, standsThere)) return false;
    hero->xIndex = asked.xIndex;
    hero->yIndex = asked.yIndex;
    return answer(visit, GC_Battle_Field_HeroOptMessage{asked.id, asked.xIndex, asked.yIndex});
});
const Serves wear = inRun<CG_Battle_Field_EquipOptMessage>([](Visit& visit, Run& run, const auto& asked) {
    const auto piece = std::ranges::find(run.pieces, asked.equipId, &ParadeEquipBean::id);
    // The row stays null for a hero who is not in this run, and then there is no room either. A
    // hero id of zero takes the piece off and needs no room. With equipNum 2, a hero wearing one
    // piece may take another, and one wearing two may not.
    const auto* const row = run.hero(asked.heroId) ? paradeHeroData().find(run.hero(asked.heroId)->heroCode) : nullptr;
    const bool hasRoom = row && std::ranges::count(run.pieces, asked.heroId, &ParadeEquipBean::heroId) < row->equipNum;
    if (piece == run.pieces.end() || !(asked.heroId.isZero() || hasRoom)) return false;
    piece->heroId = asked.heroId;
    return answer(visit, GC_Battle_Field_EquipOptMessage{asked.equipId, asked.heroId});
});
const Serves merge = inRun<CG_Battle_Field_SynthetizeMessage>([](Visit& visit, Run& run, const auto& asked) {
    const auto* const row = paradeHeroData().find(asked.heroCode);
    if (!row || !row->synthetize) return false;
    // Picks by id out of the run's own heroes, so an id that is not among them adds nothing, and
    // one named twice counts once.
    const auto isGiven = [&](const ParadeHeroBean& hero) { return std::ranges::count(asked.materials, hero.id); };
    std::vector<int32_t> needed{row->material1, row->material2, row->material3, row->material4}, given;
    // A zero marks an unused material slot: 7, 7, 0, 0 asks for two heroes of code 7.
    std::erase(needed, 0);
    for (const auto& hero : run.heroes)
        if (isGiven(hero)) given.push_back(hero.heroCode);
    // Order does not matter but the number does, so a hero too many is refused and not used up.
    if (!std::ranges::is_permutation(needed, given)) return false;
    std::erase_if(run.heroes, isGiven);
    // Must follow the erasing, because a wearer who is gone is recognised by his id no longer
    // being found. His pieces stay in the run, unworn.
    for (auto& piece : run.pieces)
        if (!run.hero(piece.heroId)) piece.heroId = {};
    run.heroes.push_back({{run.newId(), asked.heroCode}});
    return answer(visit, GC_Battle_Field_SynthetizeMessage{run.heroes.back()});
});

const Serves cards = inRun<CG_Battle_Field_CardMessage>([](Visit& visit, Run& run, const auto&) {
    return answer(visit, GC_Battle_Field_CardMessage{run.cardLevel, run.cards});
});
const Serves buy = inRun<CG_Battle_Field_CardOptMessage>([](Visit& visit, Run& run, const auto& asked) {
    // A negative number becomes a huge one here, so the single comparison below covers both ends.
    const auto at = size_t(asked.number);
    if (at >= run.cards.size() || run.cards[at].kind == ParadeCard::SOLD || !run.spend(run.cards[at].price))
        return false;
    // The place is emptied and not erased, which keeps the numbers of the other cards.
    const ParadeCard card = std::exchange(run.cards[at], {});
    const Long id = run.newId();
    if (card.kind == ParadeCard::HERO)
        run.heroes.push_back({{id, card.code}});
    else
        run.pieces.push_back({id, card.code});
    return answer(visit, GC_Battle_Field_CardOptMessage{card.kind, id, card.code});
});
const Serves raise = inRun<CG_Battle_Field_CardLevelMessage>([](Visit& visit, Run& run, const auto&) {
    const auto& levels = paradeBattlefieldPokerData();
    // The price stands in the row of the present level, while the row above it only has to exist:
    // going from 1 to 2 costs what row 1 says, and the last level cannot be raised. Cards already
    // dealt stay, so the new level shows from the next deal on.
    return levels.has(run.cardLevel + 1) && run.spend(levels.find(run.cardLevel)->cost) &&
           answer(visit, GC_Battle_Field_CardLevelMessage{++run.cardLevel, run.coin});
});
const Serves skills = inRun<CG_Battle_Field_SkillOptMessage>([](Visit& visit, Run& run, const auto& asked) {
    // Any other operation only lists the skills. One already learned is refused before coins are
    // spent.
    if (asked.operation == asked.LEARN) {
        const auto* const row = paradeBattlefieldSkillPokerData().find(asked.skillId);
        if (!row || std::ranges::count(run.skills, asked.skillId) || !run.spend(row->cost)) return false;
        run.skills.push_back(asked.skillId);
    }
    GC_Battle_Field_SkillOptMessage reply{run.skills};
    // Worked out after learning, so the new skill is no longer offered.
    for (const auto& row : paradeBattlefieldSkillPokerData())
        if (!std::ranges::count(run.skills, row.skillId)) reply.offered.push_back(row.skillId);
    return answer(visit, reply);
});

// ------------------------------------------------------------------------------------------------------- its battles

const Serves start = inRun<CG_Battle_Field_StarBattleMessage>([](Visit& visit, Run& run, const auto& asked) {
    // The assignment is part of the test: a wrong wave number also withdraws an earlier start.
    return (run.fights = asked.number == run.wave) && answer(visit, GC_Battle_Field_StarBattleMessage{});
});
const Serves cast = inRun<CG_Battle_Field_SkillCastMessage>([](Visit& visit, Run& run, const auto& asked) {
    return std::ranges::count(run.skills, asked.number) && answer(visit, GC_Battle_Field_SkillCastMessage{});
});
const Serves end = inRun<CG_Battle_Field_EndBattleMessage>([](Visit& visit, Run& run, const auto& asked) {
    auto& parade = paradeOf(visit.player);
    const auto* const wave = paradeWaveData().find(run.wave);
    // The exchange comes first, so a result for the wrong wave uses up the start too and the
    // battle must be started again.
    if (!std::exchange(run.fights, false) || asked.waveCode != run.wave || !wave) return false;
    GC_Battle_Field_EndBattleMessage reply;
    // Health never rises through a report: with 7 left, a reported 9 stays 7.
    run.hp = std::min(run.hp, asked.blood);
    run.score += asked.score;
    // The day keeps its best run, not a sum: runs of 50 and 30 points leave 50.
    parade.dayScore = std::max(parade.dayScore, run.score);
    if (asked.result == GlobalVarData.winNum) {
        run.coin += wave->pvpSilver;
        if (const int32_t prize = toInt(wave->rewardsId))
            reply.equipList = {run.pieces.emplace_back(ParadeEquipBean{run.newId(), prize})};
        // Winning the last wave, which has no next one, opens the next difficulty: 1 leads to 2,
        // and 3 stays 3. load later compares against the difficulty of furthest.
        const int32_t harder = WaveCode::of(MAP, std::min(HARDEST, WaveCode::difficulty(run.wave) + 1));
        parade.furthest = std::max(parade.furthest, wave->nextWave ? wave->nextWave : harder);
    }
    // A battle that is not won, or a last wave, gives 0 and ends the run.
    run.wave = asked.result == GlobalVarData.winNum ? wave->nextWave : 0;
    // Follows the change of wave, which goes into the seed.
    deal(parade);
    reply.wavecode = run.wave;
    reply.maxwaveCode = parade.furthest;
    reply.coin = run.coin;
    reply.score = run.score;
    reply.freecount = parade.freeRuns();
    reply.cardNum = run.cardLevel;
    return answer(visit, reply);
});

}  // namespace
