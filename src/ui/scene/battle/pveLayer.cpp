/*
 * Lays out the battle's display: the magic bar, the base's strength and ten skill buttons that are
 * made once and then reused. init sets the limit that updateHp writes, and initHpXY puts the food
 * store on the battlefield. Skills come in through update, which goes by list position, or follow,
 * which goes by the buttons already shown.
 */
#include "ui/scene/battle/pveLayer.h"

#include "com/zolt/utils/tween.h"
#include "runtime/graphics.h"
#include "ui/map/battlefield.h"
#include "ui/units/tower.h"

namespace {

constexpr Box MAGIC{0, 0, 108, 14};
constexpr double SKILL_WIDTH = 71, SKILL_SCALE = 0.9;
constexpr Point FIRST_SKILL{130, 524};

Ref<Shape> trough() {
    const auto made = make<Shape>();
    made->graphics().beginFill(0, 0.6);
    made->graphics().roundRect({-2, -2, MAGIC.width + 4, MAGIC.height + 4}, 6);
    return made;
}

// Drawn anew at each change. With 100 of 400 magic the part is 0.25 and the bar 27 pixels wide;
// with none, nothing is drawn.
void fill(Shape& bar, double part) {
    bar.graphics().clear();
    if (part <= 0) return;
    bar.graphics().beginGradient({{0x9fe8ff, 1, 0}, {0x1b62d0, 1, 1}}, {0, 0}, {0, MAGIC.height});
    bar.graphics().roundRect({0, 0, MAGIC.width * part, MAGIC.height}, 4);
}

// The tower counts too, since two heroes can have the same skill and each needs a button of its
// own.
bool sameSkill(const std::optional<SkillVo>& one, const SkillVo& other) {
    return one && one->id == other.id && one->tower == other.tower;
}

}  // namespace

PveLayer::PveLayer() {
    mouseEnabled = false;
    put(magicMc, {14, 574});
    magicMc->mouseEnabled = magicMc->mouseChildren = false;
    magicMc->addChild(trough());
    magicMc->addChild(_magicBar);
    _magic = text({.at = {14, 571}, .width = MAGIC.width, .size = 12, .bold = true, .align = "center"});
    picture("battle_monsterBloodIcon", {20, 548});
    _blood =
        text({.at = {14, 546}, .width = MAGIC.width, .color = 0xFEEF00, .size = 14, .bold = true, .align = "center"});
    for (int i = 0; i < SKILLS; ++i) {
        // The third button, i = 2, stands at x 130 + 2 * 71 = 272.
        _skills.push_back(put(make<SkillItemInPve>(i), FIRST_SKILL + Point{i * SKILL_WIDTH, 0}));
        _skills.back()->scale(SKILL_SCALE);
        _skills.back()->visible = false;
    }
}

void PveLayer::init(int bloodLimit) {
    _bloodLimit = bloodLimit;
    updateHp(bloodLimit, 0);
}

void PveLayer::initHpXY(Point base) {
    _store->moveTo(base);
    // The store becomes a child of the battlefield and not of this layer, so clear has to take it
    // away itself.
    battlefield().unitGround->addChild(_store);
}

void PveLayer::updateHp(int blood, int loss) {
    _blood->mytext(std::to_string(blood) + "/" + std::to_string(_bloodLimit));
    _store->num(blood);
    if (loss > 0) _store->reducePlay(loss);
}

void PveLayer::updateMagic(int magic, int limit, bool fromDrop) {
    _magic->mytext(std::to_string(magic) + "/" + std::to_string(limit));
    fill(*_magicBar, double(magic) / limit);
    if (!fromDrop) return;
    magicMc->alpha = 0.5;
    tween(_shining, *magicMc, 0.3, {.alpha = 1});
}

// The skill at place i belongs to button i. The same skill there is only renewed, which keeps its
// cooldown; another one starts afresh, and buttons beyond the list are hidden and emptied.
void PveLayer::update(const std::vector<SkillVo>& skills) {
    for (size_t i = 0; i < _skills.size(); ++i) {
        auto& button = *_skills[i];
        button.visible = i < skills.size();
        if (!button.visible)
            button.clear();
        else if (sameSkill(button.data(), skills[i]))
            button.renew(skills[i]);
        else
            button.update(skills[i]);
    }
}

// Buttons whose skill is gone are freed first, so that newcomers can take their places. With A, B,
// C shown and A, C, D given, B's button is freed, A and C stay where they are and D takes the
// second place.
void PveLayer::follow(const std::vector<SkillVo>& skills) {
    for (const auto& button : _skills) {
        const auto isIts = [&](const SkillVo& skill) { return sameSkill(button->data(), skill); };
        if (!button->visible || std::ranges::any_of(skills, isIts)) continue;
        button->visible = false;
        button->clear();
    }
    for (const auto& skill : skills) {
        const auto isShown = [&](const auto& button) { return sameSkill(button->data(), skill); };
        if (const auto shown = std::ranges::find_if(_skills, isShown); shown != _skills.end()) {
            (*shown)->renew(skill);
            continue;
        }
        const auto free = std::ranges::find_if(_skills, [](const auto& button) { return !button->visible; });
        if (free == _skills.end()) return;
        (*free)->visible = true;
        (*free)->update(skill);
    }
}

void PveLayer::updateSkillState() {
    // An empty button must be left out, because checkMagic reads the cost of its skill.
    for (const auto& button : _skills)
        if (button->data()) button->checkMagic();
}

void PveLayer::updateSkillSelected(const SkillItemInPve& chosen) {
    for (const auto& button : _skills)
        if (button.get() != &chosen && button->selected()) button->selected(false);
}

void PveLayer::selectedIndex(int index) {
    // A key for a hidden button does nothing, since a button without a skill is not ready.
    if (index >= 0 && index < SKILLS) _skills[static_cast<size_t>(index)]->onClickHandler();
}

Point PveLayer::firstSkill() const { return _skills.front()->boundsIn(*this).centre(); }

void PveLayer::clear() {
    _store->removeFromParent();
    // Emptying the buttons also ends their listeners and takes back a skill that is still being
    // aimed.
    update({});
}
