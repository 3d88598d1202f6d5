/*
 * Shows the lord three ways: casting his skills in turn, as the cell of one form, and in a pop-up
 * that opens a form or puts it on. The cell and the pop-up compare a form's code with
 * RoleData.curXingXiangId() to tell whether it is the one in use. The pop-up changes nothing by
 * itself: it sends a request and closes without waiting for the answer, so these views show a new
 * state once they are updated again.
 */
#include "ui/panel/zhuGong/lordViews.h"

#include "com/zolt/manager/resourceManager.h"
#include "globals/roleData.h"
#include "net/message/lordGrowth.h"
#include "ui/kit/window.h"
#include "ui/scene/pvp/heroPvpNpc.h"
#include "util/colorUtil.h"
#include "util/lordForms.h"

void ZhuGongFightShow::startShowFight(Life& life) {
    // The flight ends before the children go, because its last step holds a bare pointer to the
    // flying clip, not a reference that would keep it alive.
    _shot.end();
    removeChildren();
    if (const auto figure = lordFigure(RoleData.curXingXiangId())) put(figure, {})->scale(1.6);
    _bullets.clear();
    const auto add = [this](int id, bool isAoYi) {
        // Ids without a tower skill are left out, so the list may stay empty; cast() then does
        // nothing.
        if (const auto* skill = RoleData.getRoleTowerVo(id, isAoYi)) _bullets.push_back(Value(skill->bulletKey).text);
    };
    add(RoleData.curSkillId, false);
    for (const int id : RoleData.curAoYiArr) add(id, true);
    _timer.start(life, [this] { cast(); });
}

void ZhuGongFightShow::cast() {
    if (_bullets.empty()) return;
    // The counter runs on when the show restarts, and the remainder fits it to the present list:
    // with three bullets the casts take places 0, 1, 2, 0. A clip that is not found still uses up
    // its turn.
    const auto bullet = ResourceManager::getMovieClip("Bullet" + _bullets[_next++ % _bullets.size()], "roleTower");
    if (!bullet) return;
    tween(_shot, *put(bullet, {24, -50}), 0.6,
          {.x = 170, .ease = ease::linear, .end = [flying = bullet.get()] { flying->removeFromParent(); }});
}

ZhuGongXingXiang::ZhuGongXingXiang(std::function<void(ZhuGongXingXiang&)> click) {
    picture("role_formBg", {}, {262, 124});
    _ring = picture("role_formSelected", {}, {262, 124});
    _figure = put(make<View>(), {54, 104});
    _name = text({.at = {106, 10}, .width = 150, .height = 24, .color = Ink::gold, .size = 13, .bold = true});
    _buff = text({.at = {106, 34}, .width = 150, .size = 11, .leading = 2});
    _state = text({.at = {106, 96}, .width = 150, .bold = true});
    mouseChildren = false;
    onClick([this, click = std::move(click)] {
        if (data) click(*this);
    });
}

void ZhuGongXingXiang::update(const std::shared_ptr<RoleXingXiangVo>& form) {
    // Emptied first, since the figure is added as a child and would otherwise join the one of the
    // form before.
    clear();
    data = form;
    handCursor = true;
    _ring->visible = form->codeId == RoleData.curXingXiangId();
    if (const auto figure = lordFigure(form->codeId)) _figure->addChild(figure);
    ColorUtil::greyUnless(form->hasOpened, *_figure);
    _name->mytext(form->name);
    _buff->myHtmlText(form->buffDes);
    _state->myHtmlText(_ring->visible    ? Ink::gain("Đang dùng")
                       : form->hasOpened ? Ink::label("Đã mở")
                                         : Ink::off("Chưa mở"));
    tooltip(*this, HeroUtil::getZhuGongXingXiangTips(*form), 180);
}

void ZhuGongXingXiang::clear() {
    data = {};
    handCursor = _ring->visible = false;
    _figure->removeChildren();
    for (const auto& field : {_name, _buff, _state}) field->mytext("");
    tooltip(*this, "");
}

ZhuGongOpenXingXiang::ZhuGongOpenXingXiang(Call close) {
    picture("role_formPopBg", {}, {220, 180});
    _condition = text({.at = {16, 14}, .width = 188});
    // Lies at the same place as the next button; show() makes exactly one of the two visible,
    // depending on hasOpened.
    _open = button({.at = {68, 138}, .background = ButtonUtil::MiddleYellow, .label = "Mở Khóa"}, [this, close] {
        send(CG_Xing_Xiang_OpenMessage{_form});
        close();
    });
    _choose = button({.at = {68, 138}, .background = ButtonUtil::MiddleYellow, .label = "Sử Dụng"}, [this, close] {
        send(CG_Image_ChooseMessage{_form});
        close();
    });
    button({.at = {196, -8}, .background = ButtonUtil::PanelClose}, close);
}

void ZhuGongOpenXingXiang::show(const RoleXingXiangVo& form) {
    // Kept for the buttons, whose requests carry this code.
    _form = form.codeId;
    _condition->myHtmlText(HeroUtil::getOpenFigureCondition(form));
    _open->visible = !form.hasOpened;
    _open->enable(HeroUtil::canOpenXingXiang(form));
    _choose->visible = form.hasOpened;
    _choose->enable(form.codeId != RoleData.curXingXiangId());
}
