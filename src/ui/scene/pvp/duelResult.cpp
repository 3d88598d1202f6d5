/*
 * Ends a fight for the player: records the win flag, opens the window, clip or scene that the kind
 * of fight calls for, and claims the drops collected in it. showDuelResult branches on the result
 * kind; branches that break go on to claimDrops, those that return leave the claim out.
 */
#include "ui/scene/pvp/duelResult.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "manager/link/arenas.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/common/session.h"
#include "ui/kit/playOnce.h"
#include "ui/scene/pvp/fightKinds.h"

namespace {

using namespace LinkManager;

void showWarResult(const PvpFightBean& fight, std::string mode) {
    Link{.panel = 163}(WarFightResult{fight.iswin, fight.myName, fight.enemyName, std::move(mode)});
}

// The best five are told in a window, all others by a clip.
void showArenaResult(Life& scene, const PvpFightBean& fight, std::string mode, Call afterClip = {}) {
    // Reading the flag also clears it, so the next fight gets the clip unless the flag is set
    // anew. afterClip is not called on this path.
    if (std::exchange(PvpFight.isMSArenaTop5, false)) return showWarResult(fight, std::move(mode));
    playOnce(scene, {fight.iswin == PvpFightBean::WON ? "PvpWinMovie" : "PvpFailMovie", "pvpScene"},
             Point{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0}, std::move(afterClip));
}

// Nobody can press for them: what the server cannot have heard is told again.
void claim(const Request& drops) {
    constexpr double PAUSE = 10'000;
    // Only an unheard request is repeated, ten seconds later and through claim again, so the
    // attempts go on until the server has answered; a refusal it did send ends them.
    const auto again = [drops] {
        if (Occasion.answer.isUnheard) Session::askLater(wholeRun(), PAUSE, [drops] { claim(drops); });
    };
    unprompted([&] { send(drops, wholeRun(), {.refused = again}); });
}

void claimDrops(int type) {
    CG_BossWarAlone_GetBuffMessage buffs;
    CG_Food_PickAwardMessage food{.bossId = HeroBossData.foodBossId};
    // Empties the list while reading it, so a second result cannot claim the same drops.
    for (const BossDrop& drop : std::exchange(HeroBossData.willGetPropList, {})) {
        buffs.ids.push_back(drop.id);
        food.codes.push_back(drop.code);
    }
    if (type == FightType::PVP_FIGHT_BOSS) claim(buffs);
    // Unlike the buffs, food without any drops sends nothing.
    if (type == FightType::PVP_FIGHT_FOOTBOSS && !food.codes.empty()) claim(food);
}

}  // namespace

void showDuelResult(Life& scene, const Duel& duel) {
    const PvpFightBean& fight = duel.record;
    const int type = duel.type;
    PvpFight.isWin = fight.iswin;
    switch (fightKind(type).result) {
        case FightKind::prizes:  // booked when the record came
            toBossFastChallengePrizePanel(prizesOf(outcomeOf(fight)));
            break;
        case FightKind::pickedUp:
            toFightPvpPrizePanel(outcomeOf(fight));
            break;
        case FightKind::championship:
            return showWarResult(fight, "msWar");
        case FightKind::crossArena:
            // Leaves after two seconds whether window or clip is shown; the top war below moves on
            // from its clip instead.
            after(scene, 2000, enterMSArena);
            return showArenaResult(scene, fight, "msArena");
        case FightKind::topWar:
            return showArenaResult(scene, fight, "topWar", toTopWarScene);
        case FightKind::qualifying:
            return Link{.panel = 540}(QualifyingResult{fight.iswin, fight.oldScore, fight.addScore, fight.itemList});
    }
    claimDrops(type);
}
