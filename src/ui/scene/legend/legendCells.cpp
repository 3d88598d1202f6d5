/*
 * Draws legend items, their figures, elements, inscriptions and grade chances for the legend
 * screens. Each view is built once with its fields and refilled through update() or updata().
 * LegendCard wraps a LegendItem, and LegendMwRows stacks five LegendMwItem over placeholders.
 * Presses hand the caller the data shown, so the views change no item themselves.
 */
#include "ui/scene/legend/legendCells.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/legendEquip.h"
#include "globals/constantType.h"
#include "manager/tooltipManager.h"
#include "ui/kit/playOnce.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/legendTooltip.h"
#include "util/textStyle.h"

LegendItem::LegendItem(Handler click, std::string_view ground) {
    picture(ground, {}, {86, 96});
    _img = put(make<SWFLoader>(), {12, 4});
    _img->scale(0.8);
    _level = text({.at = {3, 2}, .size = 11});
    _name = text({.at = {3, 75}, .width = 80, .size = 11, .align = "center", .leading = 0});
    _name->changed = [](GameTextField& name) {  // two lines grow upward
        TextStyle::fit(name, 26);
        // The lower edge stays at 92: a text 14 high starts at 78, one 26 high at 66.
        name.y = 92 - name.height();
    };
    mouseChildren = false;
    // Without a handler the cell gets neither hand cursor nor click, and serves for display alone.
    if (!click) return;
    handCursor = true;
    onClick([this, click] {
        TooltipManager::closeTip();
        // Passes a reference of its own, since the handler may refill this cell and so replace
        // _item while it still reads the argument.
        click(LegendRef(_item));
    });
}

void LegendItem::update(const LegendRef& item) {
    _item = item;
    _img->load(item ? ResourcePath.in("legendIcon/", item->imgKey, ".png") : "");
    _name->myHtmlText(item ? coloured(item->grade, item->name) : "");
    _level->mytext(item ? substitute("Lv{0} ★{1}", {item->level, item->starLv}) : "");
    tooltip(*this, item ? LegendUtil::getLegendTooltip(*item) : "", 200);
}

void LegendItem::playMc(Life& life) {
    playOnce(life, {"EquipStrongSuccess", "upMovie"}, {.at = Point{43, 48}, .parent = this});
}

LegendCard::LegendCard(const std::array<std::string_view, 4>& captions, LegendItem::Handler click)
    : _captions(captions) {
    item = put(make<LegendItem>(std::move(click)), {0, 6});
    _name = text({.at = {98, 0}, .width = 140, .height = 25, .size = 14, .bold = true});
    _grade = picture("", {240, 0});
    for (size_t i = 0; i < _lines.size(); ++i) _lines[i] = text({.at = {98, 26 + 20.0 * double(i)}});
    clear();
}

void LegendCard::update(const LegendRef& shown) {
    // Starts from the empty state, so a null item leaves no old picture, name or grade behind. The
    // lines then get the labels, whereas clear() alone leaves the captions there.
    clear();
    const std::string_view labels[]{"等级：", "攻击：", "攻速：", "血量："};
    // A blank item stands in for null, so that the values can be worked out without a test for
    // each; they are not printed then.
    const LegendVo one = shown ? *shown : LegendVo{};
    const int64_t values[]{one.level, one.attackShow(), one.figures.speed, one.hpShow()};
    for (size_t i = 0; i < _lines.size(); ++i)
        _lines[i]->myHtmlText(Ink::label(labels[i]) + (shown ? std::to_string(values[i]) : ""));
    if (!shown) return;
    item->update(shown);
    _name->myHtmlText(coloured(one.grade, one.name));
    _grade->show("legend_grade" + std::to_string(one.grade));
}

void LegendCard::clear() {
    item->clear();
    _name->text("");
    _grade->show("");
    for (size_t i = 0; i < _lines.size(); ++i) _lines[i]->mytext(_captions[i]);
}

LegendElements::LegendElements(bool withGain) : _withGain(withGain) {
    for (size_t i = 0; i < _lines.size(); ++i) _lines[i] = text({.at = {0, 22.0 * double(i)}});
}

void LegendElements::update(const LegendRef& item) {
    constexpr std::string_view NAMES[]{"Kim", "Mộc", "Thủy", "Hỏa", "Thổ", "Ám"};
    for (size_t i = 0; i < _lines.size(); ++i) {
        _lines[i]->text("");
        // An item with a single element leaves the second line blank, and elements past the second
        // are not shown.
        if (!item || i >= item->infoList.size()) continue;
        const LegendElement& one = item->infoList[i];
        // The subtraction is unsigned: a type below the first element wraps round to a huge
        // number, fails the range test and gets the general name.
        const size_t place = size_t(one.type) - ConstantType.WU_XING_JIN;
        const std::string_view name = place < std::size(NAMES) ? NAMES[place] : "Nguyên tố";
        _lines[i]->myHtmlText(Ink::label(name) + "  " + std::to_string(one.at(item->starLv)) +
                              (_withGain ? Ink::gain("+" + std::to_string(one.attrAdd)) : ""));
    }
}

LegendMwItem::LegendMwItem(Mode mode) : _mode(mode) {
    picture("legendMw_rowBg", {}, {300, 46});
    _name = text({.at = {10, 3}, .bold = true});
    _effect = text({.at = {10, 23}, .color = Ink::faint, .size = 11});
    _value = text({.at = {150, 3}, .width = 116, .align = "right"});
    _lock = picture("", {268, 10});
    mouseChildren = false;
}

void LegendMwItem::updata(const LegendMwBean& row) {
    const auto* one = row.curCode ? legendInscriptionInfoData().find(row.curCode) : nullptr;
    _name->myHtmlText(one ? coloured(one->grade, one->name) : Ink::off("Chưa có minh văn"));
    _effect->myHtmlText(one ? one->display : "");
    // Only the engraving screen compares values. There 10 and 15 read "+10 → 15" in the gain
    // colour, 10 and 8 in the lacking one; a new value of 0 means that none is pending.
    const bool isNew = _mode == ENGRAVING && row.newValue;
    const Pigment change = row.newValue >= row.curValue ? Ink::gain : Ink::lacking;
    _value->myHtmlText((row.curValue || isNew ? "+" + std::to_string(row.curValue) : "") +
                       (isNew ? change(" → " + std::to_string(row.newValue)) : ""));
    // Engraving and scene read different lock flags, and engraving also draws the open lock. The
    // other two modes leave the picture empty.
    if (_mode == ENGRAVING) _lock->show(row.engraveLock ? "legendMw_lock" : "legendMw_unLock");
    if (_mode == SCENE) _lock->show(row.lock ? "legendMw_lock" : "");
}

LegendMwRows::LegendMwRows(LegendMwItem::Mode mode, std::string_view placeholder, Press press) {
    for (int i = 0; i < 5; ++i) {
        // Placeholder and row share one place, and update() shows exactly one of them.
        const auto empty = _placeholders.emplace_back(put(make<View>(), {0, 50.0 * i}));
        empty->inset({0, 0, 300, 46});
        empty->text({.at = {0, 13}, .width = 300, .color = Ink::off, .align = "center"})->mytext(placeholder);
        const auto row = _rows.emplace_back(put(make<LegendMwItem>(mode), {0, 50.0 * i}));
        row->handCursor = bool(press);
        row->onClick([this, i, press] {
            // Checked at the press, because _unlocked changes with every item.
            if (!press || i >= _unlocked) return;
            LegendMwBean bean = _beans[size_t(i)];
            // The copy gets its position counted from 1, whatever index the item's own list held.
            bean.index = i + 1;
            press(bean);
        });
    }
    update(nullptr);
}

void LegendMwRows::update(const LegendRef& item, int unlocked) {
    _beans = item ? item->mwList : std::vector<LegendMwBean>{};
    // Capped by the inscriptions present, so that a press never reads past _beans. With 4 of them
    // and 3 unlocked, rows 1 to 3 take a press, row 4 is grey and the fifth place shows its
    // placeholder.
    _unlocked = std::min(unlocked, int(_beans.size()));
    for (size_t i = 0; i < _rows.size(); ++i) {
        LegendMwItem& row = *_rows[i];
        row.visible = i < _beans.size();
        _placeholders[i]->visible = !row.visible;
        if (!row.visible) continue;
        row.updata(_beans[i]);
        const bool isMiss = int(i) >= unlocked;
        ColorUtil::greyIf(isMiss, row);
        tooltip(row, isMiss ? "Chưa mở" : "");
    }
}

LegendProbItem::LegendProbItem() {
    inset({0, 0, 300, 44});
    for (int i = 0; i < 5; ++i)
        _fields.push_back(text({.at = {60.0 * i, 4}, .width = 60, .align = "center", .leading = 2}));
}

void LegendProbItem::updata(const std::array<int, 5>& tenThousandths) {
    // Grades count from 1, hence the added one for the colour. A chance of 2550 becomes 25.5%.
    for (size_t i = 0; i < _fields.size(); ++i)
        _fields[i]->myHtmlText(coloured(int(i) + 1, LEGEND_GRADE_NAMES[i]) +
                               substitute("<br>{0}%", {tenThousandths[i] / 100.0}));
}

void LegendProbItem::clear() {
    for (const auto& field : _fields) field->text("");
}
