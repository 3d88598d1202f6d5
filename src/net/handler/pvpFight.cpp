#include "globals/heroBossData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/sendFight.h"
#include "ui/common/loadRun.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/pvp/fightKinds.h"
#include "ui/scene/pvpBattleScene.h"
#include "util/fightGains.h"
#include "util/purse.h"

namespace {

void useUpAttempt() {
    if (PvpFight.type == FightType::PVP_ARENA && UserData.arenaBattleNum > 0) --UserData.arenaBattleNum;
    if (PvpFight.type == FightType::PVP_NORMAL) changePurse(Currency::PVP_ORDER, -1);
}

void book(const PvpFightBean& fight, const FightKind& kind) {
    bookFightGains(
        {.silver = double(fight.silver), .exploit = fight.exploit, .level = fight.lv, .exp = double(fight.exp)});
    if (kind.result == FightKind::prizes)
        EquipUtil::parseGetMoney(LinkManager::prizesOf(outcomeOf(fight)).items, false);
}

void replay(const PvpFightReport& report) {
    const auto duel = std::make_shared<Duel>(prepareDuel(report, PvpFight.type));
    hangDrops(duel->record.items, std::exchange(HeroBossData.fightLBDropList, {}));
    RoleData.isPvpOn = duel->own.lord.has_value();
    PvpFight.loading = sceneLife().token();
    const auto lords = duel->own.lord || duel->enemy.lord ? RoleData.zhugongMcList() : std::vector<int>();
    LoadRun::loadZhugongAssets(sceneLife(), lords, [duel] {
        LoadRun::loadPvpAssets(sceneLife(), duel->type, getFightHeroList(*duel), [duel] {
            PvpFight.loading = {};
            showDuel(std::move(*duel));
        });
    });
}

void execute(const GC_PVP_FightMessage& report) {
    useUpAttempt();
    if (isFightOnScreen()) return;
    HeroBossData.willGetPropList.clear();
    if (const auto& kind = fightKind(PvpFight.type); !kind.isReport) book(report.beanData, kind);
    if (!replyIsLate()) replay(report);
}
const OnReply<&execute> onFight;

void executeQualifying(const GC_PVP_Fight_NewArenaMessage& report) {
    if (PvpFight.type != FightType::PVP_NEWARENA) expectFight(FightType::PVP_NEWARENA);
    execute({report});
}
const OnReply<&executeQualifying> onQualifyingFight;

void showPast(const GC_PVP_Fight_showMessage& report) {
    if (!isFightOnScreen()) replay(report);
}
const GoOnReply<&showPast> onPastFight;

template <class Reply>
void keepDrops(const Reply& reply) {
    HeroBossData.fightLBDropList = reply.drops;
}
const OnReply<&keepDrops<GC_BossWarAlone_FightMessage>> onHeroBossDrops;
const OnReply<&keepDrops<GC_Food_FightBossMessage>> onFoodBossDrops;

}  // namespace
