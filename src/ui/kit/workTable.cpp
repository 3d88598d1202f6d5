/*
 * Builds its text fields and material cells once and refills them for each thing worked on, while
 * buttons join later through action(). materials() tells whether enough is held, and its owner can
 * hand that to ready() to switch the buttons. wipe() empties the table through the same setters.
 */
#include "ui/kit/workTable.h"

#include "net/occasion.h"
#include "ui/component/growthFields.h"
#include "ui/kit/texts.h"

namespace {
constexpr int CHANGE_LINES = 5;
constexpr size_t MATERIAL_CELLS = 4, MOST_MATERIALS = 6;  // more than fit stand closer
constexpr double ACTION_GAP = 10, ACTION_TOP = 296;
}  // namespace

WorkTable::WorkTable(const WorkTableLook& look) {
    inset({0, 0, SIZE.width, SIZE.height});
    for (int line = 0; line < CHANGE_LINES; ++line) {
        const Point at = CHANGES + Point{0, line * 20.0};
        _changes.push_back(text({.at = at, .color = Ink::label}));
        // The list is flat: each line adds its left field, then its right one, 96 further on.
        _changes.push_back(text({.at = at + Point{96, 0}, .size = 11, .font = "Arial Black"}));
    }
    text({.at = {14, 122}, .color = Ink::gold, .bold = true})->mytext(look.materials);
    for (size_t i = 0; i < MOST_MATERIALS; ++i) _materials.push_back(put(make<PrizeItem>(), {0, 144}));
    _status = text({.at = {10, 248}, .width = SIZE.width - 20, .align = "center"});
    _note = text({.at = {12, 342}, .width = SIZE.width - 24, .color = Ink::faint, .size = 11, .leading = 1});
    note(look.note);
    // Comes last, since it writes to fields that must exist by then.
    wipe();
}

void WorkTable::changes(const std::vector<GrowthLine>& lines, bool playEffect) {
    showGrowth(_changes, lines, playEffect);
}

bool WorkTable::materials(const std::vector<WorkMaterial>& list) {
    for (const auto& cell : _materials) cell->clear();
    bool enough = true;
    size_t next = 0;
    for (const auto& [prize, held, piece] : list) {
        if (prize.itemType == 0) continue;
        // An unknown holding counts as enough; 2 held of 5 does not. This stands before the check
        // for a free cell, so a seventh material that gets no cell can still turn the result
        // false.
        enough = enough && held.value_or(prize.itemNum) >= prize.itemNum;
        if (next == _materials.size()) continue;
        auto& cell = *_materials[next++];
        if (piece)
            cell.update(piece);
        else
            cell.update(prize);
        if (held) cell.numTxt()->myHtmlText(haveNeed(static_cast<double>(*held), prize.itemNum));
    }
    // Up to four cells keep full size, 86 apart. Six are scaled by 4 / 6 and stand about 57 apart,
    // so the row stays as wide.
    const double scale = double(MATERIAL_CELLS) / double(std::max(MATERIAL_CELLS, next));
    for (size_t i = 0; i < _materials.size(); ++i) {
        _materials[i]->scale(scale);
        _materials[i]->x = 10 + 86 * scale * double(i);
        // The first four are left as they are: empty but seen, or still hidden after
        // hideMaterials().
        if (i >= MATERIAL_CELLS) _materials[i]->visible = i < next;
    }
    return enough;
}

void WorkTable::hideMaterials() {
    for (const auto& cell : _materials) cell->visible = false;
}

void WorkTable::status(std::string_view html) { _status->myHtmlText(html); }
void WorkTable::note(std::string_view html) { _note->myHtmlText(html); }

Ref<Button> WorkTable::action(ButtonLook look, Call press) {
    // All rest until the thing worked on is as the work has left it.
    const auto made = button(look, [this, press = std::move(press)] { holding(rest(), press); });
    made->enable(false);
    _lock.add(*made);
    _actions.push_back(made);
    // Starts one gap below zero, as there is one gap fewer than buttons. Two buttons 100 wide make
    // 210, so the row begins at (360 - 210) / 2 = 75.
    double width = -ACTION_GAP;
    for (const auto& one : _actions) width += one->width() + ACTION_GAP;
    double left = (SIZE.width - width) / 2;
    for (const auto& one : _actions) {
        one->moveTo({std::round(left), ACTION_TOP});
        left += one->width() + ACTION_GAP;
    }
    return made;
}

void WorkTable::ready(bool on) {
    for (const auto& one : _actions) one->enable(on);
}

void WorkTable::wipe() {
    changes({});
    materials({});
    status("");
    ready(false);
}
