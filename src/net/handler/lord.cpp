#include "net/message/lord.h"

#include <algorithm>

#include "com/zolt/events/eventManager.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/reply.h"
#include "ui/units/lordAndTown.h"
#include "util/heroUtil.h"

namespace {

std::shared_ptr<RoleVo> lordOf(int grade) {  // null: no such grade
    const auto* row = roleData().find(grade);
    return row ? std::make_shared<RoleVo>(*row, static_cast<int>(UserData.level)) : nullptr;
}

void grow() {
    if (!GlobalVarData.zhuGongOpen) return;
    UserData.roleVo = lordOf(RoleData.roleId);
    const auto* grade = RoleData.curHoreChangeData();
    UserData.nextRoleVo = grade ? lordOf(grade->nextGrade) : nullptr;
    HeroUtil::invalidateRoleEquipAppend();
}

void openToFight() {  // before that he only goes about on the map
    GlobalVarData.zhuGongIconOpen = GlobalVarData.zhuGongOpen && UserData.maxWaveId >= ConstantType.zhuGongOpenWave();
}

void growWithPlayer() {
    static Life watch;
    watch.end();
    EventManager::addEventListener(GameEvent::LEVEL_UP, watch, grow);
    EventManager::addEventListener(GameEvent::BEST_WAVE_CHANGED, watch, openToFight);
}

void takeLord(const GC_Main_Role_DataMessage& lord) {
    GlobalVarData.zhuGongOpen = true;
    RoleData.roleId = lord.roleId;
    RoleData.curXingXiangId(lord.curXingXiangId);
    RoleData.curSkillId = lord.curSkillId;
    RoleData.curAoYiArr = {lord.firstAoYi, lord.secondAoYi};
    grow();
    openToFight();
    growWithPlayer();
    UnitsManager::addZhuGongNPC();
}
const OnReply<&takeLord> onLord;

void takeFigures(const GC_Xing_Xiang_Open_ListMessage& open) {
    using Figure = GC_Xing_Xiang_Open_ListMessage::Figure;
    for (const auto& figure : RoleData.xingXiangList())
        figure->isOpen = figure->hasOpened = std::ranges::count(open.figures, figure->codeId, &Figure::code) > 0;
    RoleData.invalidateXingXiangAppend();
    if (!std::exchange(RoleData.xingXiangComplete, true)) UnitsManager::addZhuGongNPC();
}
const OnReply<&takeFigures> onFigures;

}  // namespace
