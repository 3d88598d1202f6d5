/*
 * Draws the talent and combo views that the scene lays out, and turns a talent id into its icon,
 * title and effect text. The views are reused for one hero after another, so the methods that fill
 * them and setDefault each undo what the other has set: colour, cursor, marks and button. A click
 * on a talent opens the panel for rolling it, while a combo sends its own request after askOnce.
 */
#include "ui/scene/therion/therionViews.h"

#include "com/zolt/resource/expectedSize.h"
#include "data/therion.h"
#include "globals/localCacheData.h"
#include "manager/link/link.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/utils.h"

namespace {

// Goes from the talent's row to the row of its attribute and gives null if either is missing.
const ArtifactAttrTemplateData* effectOf(int talentId) {
    const auto* talent = therionGridData().find(talentId);
    return talent ? artifactAttrData().find(talent->attr) : nullptr;
}

void light(Clip& mark, bool on) {
    // Restarts the animation only when the mark goes from dark to lit, so a redraw with the same
    // state does not make it jump. The old state has to be read before the next line overwrites
    // it.
    if (on && !mark.visible) mark.gotoAndPlay(1);
    mark.visible = on;
}

}  // namespace

void showTherionIcon(Image& image, std::string_view symbol) {
    if (!symbol.empty()) expectSize(symbol, 58, 65);
    image.show(symbol);
    if (image.picture()) image.resize(58, 65);
}

std::string talentTitle(int talentId) {
    const auto* effect = effectOf(talentId);
    // A found effect implies that the talent has a row, so the second find can be dereferenced.
    return effect ? substitute("{0} Lv.{1}", {effect->name, therionGridData().find(talentId)->level}) : "";
}

std::string talentEffect(int talentId) {
    const auto* effect = effectOf(talentId);
    return effect ? effect->desc : "";
}

TherionBtmItem::TherionBtmItem() {
    picture("Therion_slot", {}, {70, 77});
    _icon = picture("", {6, 6});
    _level = text({.at = {0, 58}, .width = 70, .color = Ink::gold, .bold = true, .align = "center"});
    // Clicks land on the item as a whole instead of on its icon or text.
    mouseChildren = false;
    // Reads the members at the time of the click, so it follows each update; after setDefault
    // there is no talent and the click does nothing.
    onClick([this] {
        if (_talent) Link{.panel = 475, .ask = {CG_THERION_GET_INFOMessage{_heroId}}}(_heroId, *_talent);
    });
}

void TherionBtmItem::update(const Long& heroId, const TherionTalent& talent) {
    _heroId = heroId;
    _talent = talent;
    const auto* row = therionGridData().find(talent.soulId);
    showTherionIcon(*_icon, row ? "icon_" + row->icon : "Therion_unknow");
    _level->mytext(row ? "Lv." + std::to_string(row->level) : "");
    tooltip(*this, Ink::gold(talentTitle(talent.soulId)) + "<br>" + talentEffect(talent.soulId), 170);
    ColorUtil::setNomalColor(*this);
    handCursor = true;
}

void TherionBtmItem::setDefault(int slot) {
    _talent.reset();
    showTherionIcon(*_icon, "Therion_unknow");
    _level->mytext("");
    tooltip(*this, substitute("Thiên phú {0} chưa mở", {slot}));
    ColorUtil::setBlackColor(*this);
    handCursor = false;
}

TherionRightItem::TherionRightItem() {
    inset({0, 0, 226, 114});
    picture("Therion_slot", {4, 4}, {70, 77});
    _icon = picture("", {10, 10});
    _allMet = clip({"Therion_ActiveItem", "TherionEffect"}, {39, 42});
    _name = text({.at = {78, 6}, .width = 144, .height = 20, .color = Ink::gold, .bold = true});
    _effect = text({.at = {78, 26}, .width = 144, .size = 11, .leading = 1});
    // _types and _met are filled in step, because showTypes uses one index for both.
    for (const double x : {8, 42, 76, 110}) {
        _types.push_back(picture("", {x, 82}));
        _met.push_back(clip({"Therion_Active", "TherionEffect"}, {x + 14, 96}));
    }
    _roll = button({.at = {150, 82}, .label = "Làm Mới"}, [this] { roll(); });
    // Has to come last, as it touches the children made above.
    setDefault(0, 0);
}

// Hides the view if the hero has no row at this index: with three rows, the view at index 3
// disappears. The cost is kept for the question in roll().
std::vector<int> TherionRightItem::describe(int heroCode, int index) {
    const auto* rows = therionComboData().find(heroCode);
    visible = rows && index < std::ssize(*rows);
    if (!visible) return {};
    const auto& row = (*rows)[size_t(index)];
    const auto* effect = artifactAttrData().find(row.attr);
    showTherionIcon(*_icon, "icon_" + row.icon);
    _name->myHtmlText(effect ? effect->name : "");
    _effect->myHtmlText(effect ? effect->desc : "");
    _cost = row.item;
    return Utils::arrFormatStrToInt(row.needType);
}

void TherionRightItem::showTypes(const std::vector<int>& types, const std::vector<int>& held) {
    bool allMet = true;
    for (size_t place = 0; place < _types.size(); ++place) {
        const int type = place < types.size() ? types[place] : 0;
        const bool met = type && std::ranges::count(held, type);
        _types[place]->show(type ? "small_" + std::to_string(type) : "");
        light(*_met[place], met);
        // An empty place counts as met. Kinds 3 and 5 with only 3 held leave the common mark dark;
        // with both held it lights up, though places three and four are empty.
        allMet = allMet && (met || !type);
    }
    light(*_allMet, allMet);
}

void TherionRightItem::setData(const Long& heroId, const TherionCombo& combo, int heroCode,
                               const std::vector<int>& held) {
    _heroId = heroId;
    _comboId = combo.Id;
    // The kinds given back are ignored here, because a rolled combo carries its own; only
    // setDefault shows those of the row.
    describe(heroCode, combo.index);
    showTypes(combo.item, held);
    _roll->enable(true);
    ColorUtil::setNomalColor(*this);
}

void TherionRightItem::setDefault(int heroCode, int index) {
    showTypes(describe(heroCode, index), {});
    // Needed because showTypes lights this mark when there are no kinds at all.
    _allMet->visible = false;
    _roll->enable(false);
    ColorUtil::setBlackColor(*this);
}

// The ids are copied into the request before the question is put, so the answer still concerns
// this combo if the view is refilled meanwhile.
void TherionRightItem::roll() const {
    askOnce(lifeAround(*this), LocalCacheData.refreshTherion,
            substitute("Tiêu hao {0} {1} làm mới", {_cost.itemNum, EquipUtil::getBagItemVo(_cost).name}),
            [request = CG_THERION_REF_RIGHTMessage{_heroId, _comboId}] { send(request); });
}
