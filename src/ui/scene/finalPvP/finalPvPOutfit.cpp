/*
 * Shows the player's outfit for the tournament and lets him exchange parts of it. update() fills
 * the slots from the server's info; a click on a slot puts the candidates from the skill table
 * into the one shared picker. Choosing a candidate only sends the wish, and the slots change when
 * changeVexil() or changeSkill() is called. Banners are held as selection ids in _useVexil, with 0
 * for a free place, and codeOf() turns ids into the codes the cells draw.
 */
#include "ui/scene/finalPvP/finalPvPOutfit.h"

#include "base/number.h"
#include "data/finalPvP.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/window.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/common/wuXingItem.h"
#include "util/heroTemplateUtil.h"
#include "vo/roleVo.h"
#include "vo/vexilVo.h"

namespace {

constexpr int BANNER = 1;
constexpr double STEP = 58, SLOT = 53;

// An id without a row, such as the 0 of a free place, gives code 0, which showBanner() draws as an
// empty cell.
int codeOf(int selectionId) {
    const auto* const row = finalPvPSkillData().find(selectionId);
    return row ? toInt(row->skill) : 0;
}
void showBanner(VexilSimpleItem& cell, int selectionId) {
    const int code = codeOf(selectionId);
    if (code)
        cell.update(VexilVo(code));
    else
        cell.clear();
    cell.starPos({14, 35});
}
Ref<SkillItem> smallSkill() {
    const auto cell = make<SkillItem>();
    cell->imageSize(47);
    cell->bgVisible(false);
    return cell;
}

}  // namespace

FinalPvPOutfit::FinalPvPOutfit() {
    const auto caption = [this](std::string_view words, Point at) {
        text({.at = at, .color = Ink::label, .size = 13, .bold = true})->mytext(words);
    };
    caption("Ngũ hành", {0, 18});
    double x = 80;
    // The exchange hands out the current x and moves it on, so the elements stand at 80, 138, 196
    // and so forth.
    for (const auto& element : HeroTemplateUtil::getWuXingBean())
        put(make<WuXingItem>(), {std::exchange(x, x + STEP), 4})->update(element, 0.5);
    caption("Cờ chiến", {0, 88});
    for (size_t i = 0; i < BANNERS; ++i) {
        // The index is captured by value: each slot goes on offering for its own place after the
        // loop has ended.
        const auto offer = [this, i] { offerBanners(i); };
        _banners[i] = slot(80 + STEP * double(i), offer)->put(make<VexilSimpleItem>(), {1.5, 1.5});
    }
    caption("Kỹ năng", {480, 44});
    for (const int type : {SkillItem::pvp, SkillItem::secondPvp}) {
        const auto offer = [this, type] { offerSkills(type); };
        // The slot's place follows from the type's number: pvp stands at 452, and a type one
        // higher at 510.
        _skills[type] = slot(452 + STEP * (type - SkillItem::pvp), offer)->put(smallSkill(), {-5.5, -5.5});
    }
    // Added last, so the picker lies above the slots.
    _picker = put(make<View>(), {});
}

Ref<View> FinalPvPOutfit::slot(double x, Call offer) {
    const auto slot = put(make<View>(), {x, 72});
    slot->picture("FinalPvP_slotBG", {}, {SLOT, SLOT});  // under the pointer also while the slot is empty
    slot->handCursor = true;
    slot->onClick([offer = std::move(offer)](Event& click) {
        click.stop();  // on the stage it would close the picker again
        offer();
    });
    return slot;
}

void FinalPvPOutfit::update(const GC_UltTounament_InfoMessage& info) {
    // Places the server does not mention become free: with four banners sent, the last two are 0.
    for (size_t i = 0; i < BANNERS; ++i) _useVexil[i] = i < info.banners.size() ? info.banners[i] : 0;
    drawBanners();
    // A skill type missing from the info keeps what it showed before.
    for (const auto& skill : info.skills) changeSkill(skill.type, skill.skillCode);
}

// An old id is replaced where it stands; an old id of 0 means that the new banner goes to the
// first free place. From 5, 0, 0 a change of 0 to 8 gives 5, 8, 0. If no place is free, nothing
// changes.
void FinalPvPOutfit::changeVexil(int oldId, int newId) {
    if (oldId)
        std::ranges::replace(_useVexil, oldId, newId);
    else if (const auto empty = std::ranges::find(_useVexil, 0); empty != _useVexil.end())
        *empty = newId;  // the others stay free
    drawBanners();
}

void FinalPvPOutfit::changeSkill(int type, int id) {
    // The test also keeps operator[] from adding an empty entry for a type that has no slot.
    if (_skills.contains(type)) _skills[type]->update(codeOf(id), type);
}

void FinalPvPOutfit::drawBanners() {
    for (size_t i = 0; i < BANNERS; ++i) showBanner(*_banners[i], _useVexil[i]);
}

void FinalPvPOutfit::offerBanners(size_t slot) {
    constexpr size_t OFFERED = 4;
    std::vector<Ref<View>> candidates;
    for (const auto& row : finalPvPSkillData()) {
        const int id = toInt(row.id);
        // Leaves out rows that are no banners, banners already in use in any slot, and whatever
        // follows once four are found.
        if (toInt(row.type) != BANNER || !id || std::ranges::count(_useVexil, id) || candidates.size() == OFFERED)
            continue;
        const auto cell = make<VexilSimpleItem>();
        showBanner(*cell, id);
        cell->moveTo({7, 7});
        // The id to be replaced is read at the click, so it is what the slot holds then, or 0 if
        // it is free.
        cell->onClick([this, slot, id] { send(CG_UltTounament_VexInfo_UpdateMessage{_useVexil[slot], id}); });
        candidates.push_back(cell);
    }
    openPicker(*_banners[slot]->parent(), candidates);
}

void FinalPvPOutfit::offerSkills(int type) {
    std::vector<Ref<View>> candidates;
    for (const auto& row : finalPvPSkillData()) {
        // Compares skill codes, not row ids, because the cell knows only the code it shows. The
        // message below needs the row id.
        if (toInt(row.type) != type || toInt(row.skill) == _skills[type]->skillID()) continue;
        const auto cell = smallSkill();
        cell->update(toInt(row.skill), type);
        cell->onClick([type, id = toInt(row.id)] { send(CG_UltTounament_DogzInfo_UpdateMessage{type, id}); });
        candidates.push_back(cell);
    }
    openPicker(*_skills[type]->parent(), candidates);
}

void FinalPvPOutfit::openPicker(const DisplayObject& slot, const std::vector<Ref<View>>& candidates) {
    // The picker is shared by all slots, so the previous candidates go first, even when there are
    // no new ones.
    closePicker();
    if (candidates.empty()) return;
    const double width = STEP * double(candidates.size()) + 14;
    // Centres the frame over the slot: four candidates make it 246 wide, and it begins 96.5 to the
    // left of the slot.
    _picker->moveTo({slot.x + (SLOT - width) / 2, -4});
    _picker->put(PanelBgFactory::createPanelBg(FrameStyle::small, width, 72), {});
    for (double x = 4; const auto& cell : candidates) {
        // A cell's own position serves as its margin within its step, such as the 7, 7 of the
        // banners.
        _picker->put(cell, {cell->x + std::exchange(x, x + STEP), cell->y + 4});
        cell->handCursor = true;
    }
}
