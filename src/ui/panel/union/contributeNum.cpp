/*
 * Takes a number from the player and, whenever it changes, rewrites the line beneath it, in red if
 * it exceeds what he holds, before telling the owner through _changed.
 */
#include "ui/panel/union/contributeNum.h"

#include "ui/panel/union/unionLook.h"

ContributeNum::ContributeNum(int maxNum, Call changed) : _changed(std::move(changed)) {
    _box = put(make<InputTxt>(InputLook{}, [this] { refresh(); }), {28, 0});
    _box->addSteps(UnionLook::MINUS, UnionLook::PLUS);
    _box->total = maxNum;
    _box->num(0);
    _cost = text({.at = {0, 28}, .width = 220, .size = 13, .bold = true});
}

void ContributeNum::hold(std::string material, int owenNum) {
    _material = std::move(material);
    _owenNum = owenNum;
    // The limit is set aside and put back after offer(): with 30 held and a limit of 100, 30 are
    // proposed, yet 100 may still be entered.
    const int most = _box->total, all = std::min(owenNum, most);
    _box->offer(all, all);  // what he has entered stays as far as he still holds it
    _box->total = most;
    refresh();
}

void ContributeNum::clear() {
    _owenNum = 0;
    _box->text("");
    _cost->text("");
}

void ContributeNum::refresh() {
    const char* const colour = curPromptNum() > _owenNum ? "#FF0000" : "#0074eb";
    _cost->myHtmlText(substitute(getString("union_useUnionWood"), {_material, colour, curPromptNum(), _owenNum}));
    _changed();
}
