// The martial tournament's own server, with an opponent who bans and picks. The player stands left in every other
// match.
#include "../sockets.h"
#include "base/number.h"
#include "budokai.h"
#include "data/budokai.h"
#include "data/finalPvP.h"
#include "folk.h"
#include "globals/pvpFight.h"
#include "net/message/budokai.h"
#include "refusals.h"
#include "templateArmy.h"

namespace {

using Codes = std::vector<int32_t>;
// The numbers are those of step / 100: step 302 is in phase 3, HEROES. A new phase must keep to
// the hundreds of the step table.
enum Phase { BANS = 2, HEROES, BANNERS, SKILLS };
constexpr int32_t FIRST_STEP = 201, TEAM = 5;
constexpr int THINKING = 2000;
constexpr auto TOURNAMENT = SocketServer::tournament;

struct Stage {
    static constexpr const char* name = "budokaiStage";
    int32_t step = 0;
    bool playerIsLeft = true, playerHasBanners = false, rivalHasBanners = false;
    Codes taken{}, playerHeroes{}, rivalHeroes{};  // taken: heroes and skills that nobody can choose any more
    Outfit playerOutfit{}, rivalOutfit{};

    // Step 0 gives phase 0, which is none of the enum's: no match is running.
    int32_t phase() const { return step / 100; }
    bool acts(bool player) const {
        if (phase() == BANNERS) return !(player ? playerHasBanners : rivalHasBanners);
        // Odd steps belong to the left side. At step 201 a player on the left acts; at 202 his
        // rival does. With step 0 neither side acts. Banners, handled above, are open to both
        // sides at once, and a side is done as soon as its flag is set.
        return step && (step % 2 == 1) == (player == playerIsLeft);
    }
    bool hasFirstSkill() const { return step == 501 || step == 504; }  // it is chosen now, else the second one
    // Three banners, two heroes in steps 302 to 305, otherwise one code. Over steps 301 to 306 the
    // odd side so gets 1 + 2 + 2 heroes and the even side 2 + 2 + 1: a TEAM of five for both.
    size_t wanted() const { return phase() == BANNERS ? 3 : step >= 302 && step <= 305 ? 2 : 1; }
    Codes offered() const {
        Codes codes;
        const int32_t type = phase() == BANNERS ? 1 : hasFirstSkill() ? 2 : 3;
        if (phase() <= HEROES)
            for (const auto& [id, hero] : finalPvPHeroData()) codes.push_back(toInt(hero[0]));
        else
            for (const auto& row : finalPvPSkillData())
                if (toInt(row.type) == type) codes.push_back(toInt(row.skill));
        // Banners are not put into `taken`, so both sides may choose the same ones; banned or
        // chosen heroes and chosen skills are gone for both.
        std::erase_if(codes, [this](int32_t code) { return std::ranges::count(taken, code); });
        return codes;
    }
    void fields(Fields& f) {
        f(step, playerIsLeft, playerHasBanners, rivalHasBanners, taken, playerHeroes, rivalHeroes);
        f(playerOutfit, rivalOutfit);
    }
};

// The rival follows from the number of matches, so it stays the same from beginStage(), which
// counts the match, until finish(). In the first match it is 20 + 1 = 21.
int32_t rivalOf(Player& player) { return 20 + BudokaiStanding::of(player).matches; }
Long uidOf(Player& player, bool own) { return Long::of(own ? player.uid : Folk::FIRST_ID + rivalOf(player)); }

void finish(SocketVisit& visit) {
    const auto& stage = visit.player.record<Stage>();
    auto& standing = BudokaiStanding::of(visit.player);
    // The rival's strength depends on how many heroes the player has picked in time. Missing a
    // step of two leaves him with three, fewer than 4, and the rival gets 1.2; missing a step of
    // one leaves four, and it stays at 0.85.
    const Opponent rival{.code = rivalOf(visit.player),
                         .strength = stage.playerHeroes.size() < TEAM - 1 ? 1.2 : 0.85,
                         .name = Folk::name(rivalOf(visit.player)),
                         .heroCodes = stage.rivalHeroes};
    const bool won =
        templateFight(visit, FightType::PVP_BUDOKAI, rival, stage.playerHeroes, stage.playerOutfit, stage.rivalOutfit)
            .won();
    standing.score += won ? 30 : 5;
    standing.points += won ? 40 : 10;
}

// Declared ahead because the steps go round in a circle: beginStep() sets the timers, these lead
// to choose(), and choose() begins the next step.
void beginStep(SocketVisit&);

// Carries out a choice of either side and moves the match on. Empty `codes` mean that the side has
// passed or let its time run out. The caller has already checked that it is this side's turn.
void choose(SocketVisit& visit, bool byPlayer, Codes codes) {
    auto& stage = visit.player.record<Stage>();
    const int32_t phase = stage.phase(), before = stage.step;
    if (phase == BANNERS) (byPlayer ? stage.playerHasBanners : stage.rivalHasBanners) = true;
    // Copied before the resize below, so that the zeros which fill up a missed choice don't count
    // as heroes or as taken codes.
    if (phase != BANNERS) std::ranges::copy(codes, std::back_inserter(stage.taken));
    if (phase == HEROES)
        std::ranges::copy(codes, std::back_inserter(byPlayer ? stage.playerHeroes : stage.rivalHeroes));
    // Fills a missed choice with zeros, so that codes[0] exists further down. It has to come
    // before the step changes, since wanted() reads the step; so does hasFirstSkill() below.
    codes.resize(stage.wanted());
    auto& outfit = byPlayer ? stage.playerOutfit : stage.rivalOutfit;
    if (phase == BANNERS) outfit.banners = codes;
    if (phase == SKILLS) (stage.hasFirstSkill() ? outfit.skill : outfit.secondSkill) = codes[0];
    // The banner step goes on once both sides have chosen; other steps end with one choice. A next
    // step of 0 ends the match.
    if (phase != BANNERS || (stage.playerHasBanners && stage.rivalHasBanners))
        stage.step = budokaiTimeData().find(before)->nextStep;

    const Long uid = uidOf(visit.player, byPlayer);
    if (phase == BANS) visit.reply.add(GC_InteractiveArena_Hero_DisableMessage{uid, codes[0], stage.step});
    if (phase == HEROES) visit.reply.add(GC_InteractiveArena_Hero_ChoseMessage{uid, codes, stage.step});
    if (phase == BANNERS) visit.reply.add(GC_InteractiveArena_Vex_ChoseMessage{uid, codes, stage.step});
    if (phase == SKILLS) visit.reply.add(GC_InteractiveArena_Skill_ChoseMessage{uid, codes[0], stage.step});
    // Unchanged after the first of the two banner choices: the timers of that step are still
    // running and must not be set again.
    if (stage.step != before) {
        if (stage.step)
            beginStep(visit);
        else
            visit.after(1000, finish);
    }
}

void rivalChooses(SocketVisit& visit) {  // from the end of the pool, and never so that too few heroes are left
    const auto& stage = visit.player.record<Stage>();
    const Codes offered = stage.offered();
    // The bans that the player still has after this one. At step 202 that is (206 - 202 + 1) / 2 =
    // 2, for steps 203 and 205.
    const size_t bansToCome = stage.phase() == BANS ? size_t(206 - stage.step + 1) / 2 : 0;
    // Ten heroes must be left for two teams. At step 202 with 12 on offer the rival passes, as the
    // player's two bans may bring them down to 10; with 13 it still bans one.
    const bool passes = stage.phase() == BANS && offered.size() <= 2 * TEAM + bansToCome;
    const size_t count = passes ? 0 : std::min(stage.wanted(), offered.size());
    choose(visit, false, {offered.rbegin(), offered.rbegin() + std::ptrdiff_t(count)});
}

void beginStep(SocketVisit& visit) {
    const int32_t step = visit.player.record<Stage>().step;
    // The timers run on after a choice, so each checks on waking that its step is still current
    // and its side has yet to act. The step alone would not do: in the banner phase it stays the
    // same after one side's choice.
    const auto stillActs = [step](SocketVisit& later, bool player) {
        return later.player.record<Stage>().step == step && later.player.record<Stage>().acts(player);
    };
    visit.after(THINKING, [=](SocketVisit& later) {
        if (stillActs(later, false)) rivalChooses(later);
    });
    // The table holds seconds. When they are over, an empty choice is made for the player, so that
    // the match can't stand still.
    visit.after(1000 * budokaiTimeData().find(step)->time, [=](SocketVisit& later) {
        if (stillActs(later, true)) choose(later, true, {});
    });
}

template <class Request, Phase phase>
void playerChooses(SocketVisit& visit) {
    const Codes codes{visit.asked<Request>().codes};
    const auto& stage = visit.player.record<Stage>();
    // A copy to strike codes from: std::erase returns 0 for a code that isn't offered, and also
    // for one named twice, as its first mention has removed it. The size must be exact, so an
    // empty request can't be used to pass.
    Codes offered = stage.offered();
    const bool isValid = stage.phase() == phase && stage.acts(true) && codes.size() == stage.wanted() &&
                         std::ranges::all_of(codes, [&](int32_t code) { return std::erase(offered, code); });
    if (isValid)
        choose(visit, true, codes);
    else
        visit.reply.refuse(Request::type + 1, Refusal::FAILED);
}
const ServesOnSocket ban(TOURNAMENT, CG_InteractiveArena_Hero_DisableMessage::type,
                         playerChooses<CG_InteractiveArena_Hero_DisableMessage, BANS>);
const ServesOnSocket pick(TOURNAMENT, CG_InteractiveArena_Hero_ChoseMessage::type,
                          playerChooses<CG_InteractiveArena_Hero_ChoseMessage, HEROES>);
const ServesOnSocket banners(TOURNAMENT, CG_InteractiveArena_Vex_ChoseMessage::type,
                             playerChooses<CG_InteractiveArena_Vex_ChoseMessage, BANNERS>);
const ServesOnSocket skill(TOURNAMENT, CG_InteractiveArena_Skill_ChoseMessage::type,
                           playerChooses<CG_InteractiveArena_Skill_ChoseMessage, SKILLS>);

const ServesOnSocket search(TOURNAMENT, CG_InteractiveArena_ConnInfoMessage::type, [](SocketVisit& visit) {
    // Step 0 makes the timers of an abandoned match do nothing when they wake, and lets
    // beginStage() start a new one.
    visit.player.record<Stage>() = {};
    visit.reply.add(GC_InteractiveArena_ConnInfoMessage{});
    visit.every(5000, [](SocketVisit& later) { later.reply.add(GC_InteractiveArena_HeatBeatMessage{}); });
    visit.after(3000, [](SocketVisit& later) { later.reply.add(GC_InteractiveArena_ConfirmMessage{}); });
});
const ServesOnSocket cancel(TOURNAMENT, CG_InteractiveArena_Match_CancelMessage::type,
                            [](SocketVisit& visit) { visit.hangUp(); });

void beginStage(SocketVisit& visit) {
    auto& standing = BudokaiStanding::of(visit.player);
    // Two confirmations lead here twice; the step set by the first keeps the second from using up
    // another battle.
    if (visit.player.record<Stage>().step || standing.freeBattles + standing.boughtBattles < 1) return;
    --(standing.freeBattles ? standing.freeBattles : standing.boughtBattles);
    // The sides alternate: left in the first match, when `matches` is 0, right in the second.
    // Counting comes before rivalOf() below, which reads the new number.
    const bool isLeft = standing.matches++ % 2 == 0;
    visit.player.record<Stage>() = {.step = FIRST_STEP, .playerIsLeft = isLeft};
    const int32_t rival = rivalOf(visit.player);
    GC_InteractiveArena_EnterMessage stage{
        FIRST_STEP,
        {{uidOf(visit.player, true), visit.player.avatar, "S" + std::to_string(visit.player.server), visit.player.name},
         {uidOf(visit.player, false), Folk::face(rival), "S2", Folk::name(rival)}}};
    // The list was filled with the player first, but the left side has to lead it.
    if (!isLeft) std::ranges::reverse(stage.players);
    visit.reply.add(stage);
    beginStep(visit);
}
const ServesOnSocket confirm(TOURNAMENT, CG_InteractiveArena_ConfirmMessage::type, [](SocketVisit& visit) {
    visit.reply.add(GC_InteractiveArena_ConfirmMessage{GC_InteractiveArena_ConfirmMessage::CONFIRMED});
    visit.after(THINKING, beginStage);
});

const ServesOnSocket emote(TOURNAMENT, CG_InteractiveArena_ChatMessage::type, [](SocketVisit& visit) {
    visit.reply.add(GC_InteractiveArena_ChatMessage{uidOf(visit.player, true),
                                                    visit.asked<CG_InteractiveArena_ChatMessage>().face});
    visit.after(500, [](SocketVisit& later) {
        later.reply.add(GC_InteractiveArena_ChatMessage{uidOf(later.player, false), 2});
    });
});

}  // namespace
