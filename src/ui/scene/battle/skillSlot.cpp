/*
 * Builds the common skill button from ground, picture, frame and two veils, one for the cooldown
 * and one for a lack. update fills it, cdRun starts the cooldown, and clear returns it to empty.
 * Presses go to the subclass, which decides whether they count.
 */
#include "ui/scene/battle/skillSlot.h"

#include "base/debugLog.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/cdUtil.h"
#include "runtime/graphics.h"
#include "util/stringUtil.h"

namespace {

constexpr Box VEIL{12, 8, 70, 70};

void darken(Shape& shape) {
    shape.graphics().clear();
    shape.graphics().beginFill(0, 0.4);
    shape.graphics().rect({0, 0, VEIL.width, VEIL.height});
}

Ref<Shape> veil() {  // over the picture
    const auto made = make<Shape>();
    made->moveTo({VEIL.x, VEIL.y});
    darken(*made);
    return made;
}

}  // namespace

SkillSlot::SkillSlot(std::string_view frame) : _cdShape(veil()), _lack(veil()) {
    handCursor = true;
    mouseChildren = false;
    const auto ground = picture("battle_skill_bg", PICTURE);
    // The picture's size is known only once it has loaded; then it is centred, so 64 pixels on a
    // ground of 80 leave 8 on each side.
    _image->completeCallback = [ground](SWFLoader& image) {
        image.moveTo(
            {ground->x + (ground->width() - image.width()) / 2, ground->y + (ground->height() - image.height()) / 2});
    };
    addChild(_image);
    _frame = picture(frame);
    on(mouse::ROLL_OVER, [this] {
        if (isReady()) _frame->show("battle_skill_frame_over");
    });
    on(mouse::ROLL_OUT, [this] { _frame->show(PLAIN_FRAME); });
    onClick([this] { press(); });
}

void SkillSlot::update(const SkillVo& skill) {
    _data = skill;
    _image->load(ResourcePath.getSkillUrl(skill.imgKey));
}

void SkillSlot::clear() {
    _data.reset();
    _image->clear();
    // Ends the countdown, whose last step would otherwise touch the next skill. As that step no
    // longer comes, the flag and the veil are reset here.
    _cooling.end();
    _isInCD = false;
    removeChild(_cdShape);
    removeChild(_lack);
    tooltip(*this, "");
}

// The veil is itself the record of the lack: isReady asks whether it has a parent.
void SkillSlot::lacks(bool isLacking) { setChild(_lack, isLacking); }

void SkillSlot::cdRun() {
    if (!_data) return;
    _isInCD = true;
    // Each cooldown begins with a whole veil, whatever the last one left of it.
    darken(*_cdShape);
    addChild(_cdShape);
    debugLog(substitute("{0}的冷切时间：{1}，耗魔个数：{2}，范围：{3}",
                        {_data->id, _data->cd, _data->magicCost, _data->range}));
    CDUtil::addCDRect(_cooling, *_cdShape, _data->cd, [this] {
        _isInCD = false;
        removeChild(_cdShape);
    });
}
