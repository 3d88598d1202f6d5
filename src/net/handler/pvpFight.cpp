/*
 * Takes the server's duel reports, books what they brought and plays them as a battle. A live
 * report passes through `execute`, which finds out what it answers, uses up the attempt, books the
 * gains and then shows the duel at once or when the player is free. A past one goes to `show`
 * without any booking. `PvpFight` and `HeroBossData` carry state from one step to the next, so the
 * order within each function matters.
 */
#include "globals/heroBossData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/sendFight.h"
#include "ui/common/loadRun.h"
#include "ui/kit/offer.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/pvp/fightKinds.h"
#include "ui/scene/pvp/pvpBattleScene.h"
#include "util/fightGains.h"
#include "util/purse.h"

namespace {

// Called before `execute` looks at the scene, so the attempt counts even if this duel is not
// shown. The arena count stops at 0.
void useUpAttempt(int type) {
    if (type == FightType::PVP_ARENA && UserData.arenaBattleNum > 0) --UserData.arenaBattleNum;
    if (type == FightType::PVP_NORMAL) changePurse(Currency::PVP_ORDER, -1);
}

void book(const PvpFightBean& fight, int type) {
    const FightKind& kind = fightKind(type);
    if (kind.isReport) return;
    bookFightGains(
        {.silver = double(fight.silver), .exploit = fight.exploit, .level = fight.lv, .exp = double(fight.exp)});
    // Kinds with another result stop here: their gains are booked, but no items are derived from
    // the outcome.
    if (kind.result != FightKind::prizes) return;
    LinkManager::FightOutcome outcome = outcomeOf(fight);
    outcome.type = type;
    EquipUtil::parseGetMoney(LinkManager::prizesOf(outcome).items, false);
}

void replay(const PvpFightReport& report) {
    const auto duel = std::make_shared<Duel>(prepareDuel(report, PvpFight.type));
    // The exchange empties the kept list while taking it, so the drops of one boss fight cannot
    // hang on the next duel too.
    hangDrops(duel->record.items, std::exchange(HeroBossData.fightLBDropList, {}));
    RoleData.isPvpOn = duel->own.lord.has_value();
    PvpFight.loading = sceneLife().token();
    const auto lords = duel->own.lord || duel->enemy.lord ? RoleData.zhugongMcList() : std::vector<int>();
    LoadRun::loadZhugongAssets(sceneLife(), lords, [duel] {
        LoadRun::loadPvpAssets(sceneLife(), duel->type, getFightHeroList(*duel), [duel] {
            // The duel is shared because it must outlive this call through two nested loads.
            // `showDuel` moves its content out, so this callback can serve once. `isBeginning` is
            // true just while `showDuel` runs.
            PvpFight.loading = {};
            PvpFight.isBeginning = true;
            showDuel(std::move(*duel));
            PvpFight.isBeginning = false;
        });
    });
}

// A report that comes without a request takes the type and switches that `PvpFight` holds at the
// moment.
FightAsked orExpected(const FightAsked& asked) {
    return asked.type == FightAsked::UNASKED ? FightAsked{PvpFight.type, PvpFight} : asked;
}

void show(const PvpFightReport& report, const FightAsked& asked) {
    if (isFightOnScreen()) return;
    PvpFight.type = asked.type;
    PvpFight.askedAt = Occasion.answer.askedAt;
    static_cast<FightSwitches&>(PvpFight) = asked.switches;
    replay(report);
}

// Such a match is found while the player does something else.
bool isFoundMeanwhile(int type) { return type == FightType::PVP_FUZION || type == FightType::PVP_NEWARENA; }
void showWhenFree(const PvpFightReport& report, const FightAsked& asked) {
    // One life serves all waiting reports. Ending it first makes an older report that still waits
    // give way to the newer one.
    static Life waiting;
    waiting.end();
    whenFree(waiting, [report, asked] { show(report, asked); });
}

void execute(const GC_PVP_FightMessage& report, const FightAsked& carried) {
    const FightAsked asked = orExpected(carried);
    useUpAttempt(asked.type);
    // During a battle the report is neither booked nor shown; `isUnbooked` keeps note of that.
    if (SceneType.curType == SceneType.PVP_BATTLE) {
        PvpFight.isUnbooked = true;
        return;
    }
    HeroBossData.willGetPropList.clear();
    book(report.beanData, asked.type);
    if (isFoundMeanwhile(asked.type))
        showWhenFree(report, asked);
    else if (!replyIsLate())
        show(report, asked);
}
const OnReply<&execute> onFight;

void executeQualifying(const GC_PVP_Fight_NewArenaMessage& report) { execute({report}, {FightType::PVP_NEWARENA}); }
const OnReply<&executeQualifying> onQualifyingFight;

void showPast(const GC_PVP_Fight_showMessage& report, const FightAsked& asked) {
    // A copy, because the report is const and its gains must be blanked before it is shown.
    PvpFightReport past = report;
    PvpFightBean& fight = past.beanData;
    fight.silver = fight.exploit = fight.addExp = fight.pokerId = 0;  // it has brought them then
    show(past, orExpected(asked));
}
const GoOnReply<&showPast> onPastFight;

template <class Reply>
void keepDrops(const Reply& reply) {
    HeroBossData.fightLBDropList = reply.drops;
}
const OnReply<&keepDrops<GC_BossWarAlone_FightMessage>> onHeroBossDrops;
const OnReply<&keepDrops<GC_Food_FightBossMessage>> onFoodBossDrops;

}  // namespace
