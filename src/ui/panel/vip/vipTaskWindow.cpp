/*
 * Fills the shared VIP window from two server replies. The state of the daily gift goes to show,
 * which redraws the progress and the gift; the task list goes through show as well and then sets
 * the current task, its prizes and the path. A click on the path previews another level's gift and
 * task without changing the current one. Gift state, shown level and current task are kept between
 * replies, because later clicks and redraws read them. addContent must have run before any of
 * this, since the updates use its fields unchecked.
 */
#include "ui/panel/vip/vipTaskWindow.h"

#include "data/vip.h"
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "ui/component/bar.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeIcons.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/vip/linkText.h"
#include "ui/panel/vip/vipPath.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

constexpr int TAKEN = 1, VIP_TEN = 10;
constexpr double GIFT_LEFT = 22, TASK_LEFT = 558, COLUMN = 160;

int ownLevel() { return static_cast<int>(UserData.vipLv()); }
std::string aboutLevel(std::string_view key, int level) {
    return substitute(getString(key), {"VIP" + std::to_string(level)});
}
bool isVipTask(const TaskBean& task) {
    return task.taskId == BEFORE_VIP_TASK || std::ranges::count(VIP_TASKS, task.taskId) > 0;
}

const ReplyTo<&VipTaskWindow::takeState> onState;
const ReplyTo<&VipTaskWindow::takeTasks> onTasks;
const ReplyTo<&VipTaskWindow::getVipDaySuccess> onDayGift;

}  // namespace

VipTaskWindow::VipTaskWindow(PanelFlags flags, VipTaskLook look) : BasePanel(flags), _look(std::move(look)) {}
// Defined here because the header only declares Bar, PrizeIcons and VipPath ahead, while their
// full types are known in this file.
VipTaskWindow::~VipTaskWindow() = default;

void VipTaskWindow::addContent() {
    addProgress();
    _hero = picture(_look.hero, {250, 125}, {240, 280});
    ColorUtil::setHalfColor(*_hero);
    _path =
        put(make<VipPath>(_look.firstLevel, _look.path, _look.style, [this](int level) { chooseLevel(level); }), {});
    // The kind also serves as the place in the row: the icons stand 44 apart, counted from 160.
    for (const int kind : {SkillItem::battle, SkillItem::pvp}) {
        const auto skill = put(make<SkillItem>(), {160 + kind * 44.0, 420});
        skill->update(kind == SkillItem::battle ? _look.heroSkill : _look.pvpSkill, kind);
        skill->scale(0.6);
    }

    const PrizeIcons::Look icons{.step = {62, 56}, .side = _look.iconSide};
    picture("vipMain_label_3", {GIFT_LEFT + 20, 118}, {120, 24});
    _dayGift = put(make<PrizeIcons>(icons), {GIFT_LEFT + 28, 152});
    _dayText = text({.at = {GIFT_LEFT + 6, 376}, .width = COLUMN - 12, .size = 11, .align = "center", .leading = 1});
    _dayButton = button({{GIFT_LEFT + 38, 432}, "vipMain_label_4"}, [] { send(CG_Vip_Get_DayGiftMessage{}); });

    picture("vipMain_label_2", {TASK_LEFT + 20, 118}, {120, 24});
    _taskPrizes = put(make<PrizeIcons>(icons), {TASK_LEFT + 28, 152});
    _taskText = text({.at = {TASK_LEFT + 6, 346}, .width = COLUMN - 12, .size = 11, .align = "center", .leading = 1});
    onTextLink(*_taskText, [] {
        if (ownLevel() < VIP_TEN) LinkManager::toVirtual();
    });
    _taskButton = button({.at = {TASK_LEFT + 38, 432}, .word = "vipMain_label_5", .id = 1}, [this] {
        // The task is looked up at the click, not when the button is made, and showNoTask or
        // forgetAll may have reset it by then.
        if (_curTaskVo) send(CG_Task_Main_RewardMessage{_curTaskVo->id});
    });
    _dayButton->visible = _taskButton->visible = false;
}

void VipTaskWindow::addProgress() {
    const auto label = put(make<View>(), {30, 46});
    label->picture("vipMain_label_1", {}, {70, 40});
    label->handCursor = true;
    label->onClick([] { LinkManager::toOldVipPanel(); });  // where the gift boxes are sold
    _level = text({.at = {102, 48}, .color = Ink::gold, .size = 26, .bold = true});
    _bar = put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {165, 50});
    const bool isSmall =
        GameConfig.platform == PlatformParam.QUAB || (GameConfig.platform == PlatformParam.OGP && _look.smallGoldOnOgp);
    _gold = picture(isSmall ? "common_smallGoldIcon" : "vipMain_goldIcon", {165, 76});
    _cost = text({.at = {190, 76}, .color = Ink::gold, .bold = true});
    _costText = text({.at = {0, 76}});
    onTextLink(*_costText, [] { LinkManager::toNewVipTipPanel(); });

    _vipTen = button({.at = {520, 40}, .background = "vipMain_vipTenIcon", .id = 3},
                     [] { LinkManager::toVipTenGetAwardanel(); });
    // Centred on the button from its position and size, so the button has to be made first.
    _vipTenShine =
        clip({"vipTenIconAct", "vipTen"}, {_vipTen->x + _vipTen->width() / 2, _vipTen->y + _vipTen->height() / 2});
    // The shine covers the button, so it must let the mouse through or it would catch the clicks.
    _vipTenShine->mouseEnabled = _vipTenShine->mouseChildren = false;
}

void VipTaskWindow::show(int dayGiftState) {
    _dayGiftState = dayGiftState;
    checkVipLevel();
    showVipTen();
    showProgress();
    // With a least shown level of 1, a player at VIP 0 sees the gift of level 1, and one at VIP 5
    // sees that of level 5.
    updateVipDayGift(std::max(ownLevel(), _look.leastShownLevel));
}

void VipTaskWindow::askAnew() { send(CG_Vip_InfoMessage{}); }

void VipTaskWindow::showVipTen() {
    // Where the offer exists, a player at VIP 7 sees a disabled button with a tooltip and no
    // shine; at VIP 10 the button is enabled and shines, and the tooltip text is empty.
    const bool isOffered = GameConfig.platform != PlatformParam.QUAB, isReached = ownLevel() >= VIP_TEN;
    _vipTen->visible = isOffered;
    _vipTen->enable(isReached);
    _vipTenShine->visible = isOffered && isReached;
    tooltip(*_vipTen, isOffered && !isReached ? getString("vip_label_17") : "", 150);
}

void VipTaskWindow::showProgress() {
    // Null when the table has no row above the player's level; the gold icon and the cost then
    // vanish and the bar is full.
    const auto* const next = vipData().find(ownLevel() + 1);
    _level->mytext(std::to_string(ownLevel()));
    _gold->visible = next;
    // A next level at 500 with a score of 300 fills the bar 300 of 500 and leaves a cost of 200. A
    // threshold of 0 gets the full bar instead, which keeps a zero out of the total.
    if (next && next->fen > 0)
        _bar->update(UserData.vipScore, next->fen);
    else
        _bar->update(1, 1);
    _cost->mytext(next ? std::to_string(next->fen - UserData.vipScore) : "");
    const std::string_view key = GameConfig.platform == PlatformParam.QUAB ? "vip_label_5qb" : "vip_label_5";
    _costText->myHtmlText(next ? aboutLevel(key, next->vipLv) : aboutLevel("vip_label_6", ownLevel()));
    // Comes after both texts are set, because the right edge of the cost depends on its new
    // number. Without a next level the sentence moves to where the hidden gold icon stands.
    _costText->x = next ? _cost->bounds().right() + 2 : _gold->x;
}

void VipTaskWindow::updateVipDayGift(int level) {
    _vipId = level;
    const auto* const row = vipData().find(level);
    _dayGift->show(row && row->dayGiftId ? EquipUtil::parseGift(row->dayGiftId) : std::vector<BagItemVo>());
    const bool isOwn = level == ownLevel();
    _dayButton->visible = row && isOwn && level > 1;
    _dayButton->enable(_dayGiftState != TAKEN);
    // The order of the cases matters: level 1 at VIP 0 is still ahead and gets label 15, not label
    // 9. At VIP 5, level 7 gets label 15, level 1 label 9, level 3 no text, and level 5 label 7 or
    // 8 depending on whether today's gift is taken.
    if (row && level > ownLevel())
        _dayText->myHtmlText(aboutLevel("vip_label_15", level));
    else if (!row || level == 1)
        _dayText->myHtmlText(getString("vip_label_9"));
    else
        _dayText->myHtmlText(!isOwn ? "" : aboutLevel(_dayGiftState == TAKEN ? "vip_label_7" : "vip_label_8", level));
}

void VipTaskWindow::getVipDaySuccess(const GC_Vip_Get_DayGiftMessage&) {
    AutoTip::claimed();
    _dayGiftState = TAKEN;
    // Redraws the level on view, which may be another than the player's own if one was chosen
    // while the reply was on its way.
    updateVipDayGift(_vipId);
}

void VipTaskWindow::takeTasks(const GC_Get_Task_Main_ListMessage& list) {
    show(_dayGiftState);  // no other level is chosen any more
    const auto task = std::ranges::find_if(list.dataProvider, isVipTask);
    if (task == list.dataProvider.end()) return showNoTask();
    // Has to be set before updateVipTask, which compares the task it is given with this one.
    _curTaskVo.emplace(*task);
    updateVipTask(*_curTaskVo);
    // Task 41120 has place 2, so levels 1 and 2 show as passed. BEFORE_VIP_TASK is not in the
    // chain and gives -1, which passes none.
    _path->show(placeOf(task->taskId));
}

void VipTaskWindow::updateVipTask(const TaskVo& task) {
    const int current = _curTaskVo ? _curTaskVo->taskId : 0;
    // Without a current task the id 0 gives place -1, so no task with a place in the chain counts
    // as current; it then gets neither button nor text, just its prizes.
    const bool isCurrent = placeOf(current) == placeOf(task.taskId);
    _taskButton->visible = isCurrent;
    _taskButton->enable(task.canClaim());
    if (isCurrent && task.canClaim())
        _taskText->myHtmlText(getString("vip_label_11"));
    else if (isCurrent && task.taskId == BEFORE_VIP_TASK)
        _taskText->myHtmlText(substitute(getString("vip_label_16"), {""}));
    else
        _taskText->myHtmlText(
            isCurrent && current != BEFORE_VIP_TASK ? substitute(getString("vip_label_16"), {task.name}) : "");
    _taskPrizes->show(task.prizeItems);
    if (winsHero(placeOf(task.taskId))) ColorUtil::setNomalColor(*_hero);
}

void VipTaskWindow::showNoTask() {
    _taskPrizes->clear();
    _taskButton->visible = false;  // its task is gone, and must not be claimed again
    _curTaskVo.reset();
    // The size, 15, is above the place of every task in the chain, so all levels on the path show
    // as passed.
    if (!isChainOver()) return _path->show(int(VIP_TASKS.size()));
    _taskText->myHtmlText(getString("vip_label_13"));
    ColorUtil::setNomalColor(*_hero);
    _path->clear();
}

void VipTaskWindow::chooseLevel(int level) {
    updateVipDayGift(level);
    // Levels count from 1 and the array from 0, so the path may offer levels 1 to 15 and no
    // others; the index is not checked.
    const int taskId = VIP_TASKS[size_t(level - 1)];
    // The current task is reused because it holds the state from the server. For another level a
    // task is made from its id alone, with the rest left empty or 0.
    updateVipTask(_curTaskVo && _curTaskVo->taskId == taskId ? *_curTaskVo : TaskVo({{}, taskId, 0, {}}));
}

int VipTaskWindow::placeOf(int taskId) const {
    // An id outside the chain yields 15, the array's size, and becomes -1 as long as knownTasks is
    // at most 15. With 13 known tasks, 41330 has place 12, while 41350 at 13 also gives -1.
    const auto place = std::ranges::find(VIP_TASKS, taskId) - VIP_TASKS.begin();
    return place < _look.knownTasks ? int(place) : -1;
}

void VipTaskWindow::forgetAll() {
    _vipId = 0;
    _curTaskVo.reset();
    _bar->update(0, 100);
    _path->clear();
    _dayGift->clear();
    _taskPrizes->clear();
    for (const auto& field : {_level, _cost, _costText, _dayText, _taskText}) field->mytext("");
    _dayButton->visible = _taskButton->visible = _gold->visible = false;
}
