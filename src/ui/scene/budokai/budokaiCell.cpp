/*
 * Stacks a background, an item chosen by phase and three overlays into one clickable square.
 * update() swaps just the item, while the overlays, the tint and the taken flag keep their state
 * until another method changes them; clear() resets them together. A click is passed on whether or
 * not the cell is taken, so the receiver has to look at isTaken() itself.
 */
#include "ui/scene/budokai/budokaiCell.h"

#include "com/zolt/utils/tween.h"
#include "ui/panel/common/heroTemplateItem.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "vo/vexilVo.h"

BudokaiCell::BudokaiCell(BudokaiStep::Phase phase, Click click) : _phase(phase) {
    picture("Budokai_slotBg", {}, {60, 60});
    _content = put(make<View>(), {});
    _waiting = picture("Budokai_canChoose", {-3, -3}, {66, 66});
    _ring = picture("Budokai_lookedAt", {-3, -3}, {66, 66});
    _mark = picture("", {8, 38});
    for (const auto& cover : {_waiting, _ring, _mark}) cover->mouseEnabled = false;
    mouseChildren = phase >= BudokaiStep::BANNERS;  // these explain themselves under the pointer
    handCursor = true;
    onClick([this, click = std::move(click)] { click(*this); });
    // Comes last because it touches the content view and the three overlays, which must exist by
    // then.
    clear();
}

void BudokaiCell::update(int code, int skillType) {
    _code = code;
    _skillType = skillType;
    _content->removeChildren();
    if (!code) return;
    if (_phase == BudokaiStep::SKILLS) {
        const auto skill = _content->put(make<SkillItem>(), {-2, -2});
        skill->update(code, skillType);
        skill->imageSize(47);
        skill->bgVisible(false);
    } else if (_phase == BudokaiStep::BANNERS) {
        const auto banner = _content->put(make<VexilSimpleItem>(), {5, 5});
        banner->update(VexilVo(code));
        banner->starPos({14, 35});
    } else {
        _content->put(make<HeroTemplateItem>(), {})->update(HeroUtil::getHeroVo(code));
    }
}

void BudokaiCell::clear() {
    update(0);
    _waiting->visible = _ring->visible = _isTaken = false;
    _mark->show("");
    ColorUtil::setNomalColor(*_content);
    tooltip(*this, "");
}

void BudokaiCell::playBattle() {
    playCanChoose(false);
    tooltip(*this, "");
    _content->alpha = 0.2;
    tween(_arrival, *_content, 1, {.alpha = 1});
}

void BudokaiCell::takeOut(std::string_view mark) {
    _isTaken = true;
    _mark->show(mark);
    // The tint is put on the container, so it outlives a change of item; clear() restores the
    // normal colour.
    ColorUtil::setBlackColor(*_content);
}
