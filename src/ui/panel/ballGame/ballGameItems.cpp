/*
 * Draws the countries one can stake on, singly, as a pair in a match, or as a candidate for
 * champion. NationItem reports clicks and changed figures through its Picked callback, and the
 * owner answers by calling mark() on its items, so the choice itself is kept by the owner. VsItem
 * and CpItem wrap NationItem and pass both directions through.
 */
#include "ui/panel/ballGame/ballGameItems.h"

#include "data/football.h"

std::string countryName(int countryId) {
    const auto& rows = footballData();
    // Ids start at 1 and rows at 0, so id 1 reads row 0; id 0 or one past the last row gives an
    // empty name.
    return countryId >= 1 && countryId <= std::ssize(rows) ? rows[static_cast<size_t>(countryId - 1)].countryName : "";
}

NationItem::NationItem(Picked picked) : _picked(std::move(picked)) {
    inset({0, 0, SIZE.width, SIZE.height});
    _lit = picture("footBallMain_picked", {}, SIZE);
    _flag = picture("", {10, 15});
    _name = text({.at = {70, 10}, .width = 136, .height = 25, .size = 14, .bold = true});
    _stake = text({.at = {70, 36}, .size = 11});
    handCursor = true;
    // Clicks on the flag or the texts then count as clicks on the item itself.
    mouseChildren = false;
    // The pointer leads to this item's own _shown, which the next update() overwrites, so a
    // receiver that keeps the pick must copy it.
    onClick([this] { _picked(&_shown); });
    mark(nullptr);
}

void NationItem::update(const BallPick& pick) {
    const bool isOther = !pick.isSame(_shown);
    // _shown is replaced before the callback runs, because the owner may call mark() from inside
    // it, and that compares with _shown.
    const FootballCountry& country = (_shown = pick).country;
    if (isOther)
        _picked(nullptr);
    else if (_lit->visible)
        _picked(&_shown);  // there may be less room for a stake now
    const std::string name = countryName(country.countryId);
    _flag->show(name.empty() ? "" : "footBallMain_flag" + std::to_string(country.countryId));
    _name->myHtmlText(country.hasWon() ? Ink::gold(name) : name);
    _stake->myHtmlText(Ink::label("Cược: ") + StringUtil::getFormatNum(country.sliver) + "/" +
                       StringUtil::getFormatNum(country.sliverMax));
}

void NationItem::mark(const BallPick* picked) { _lit->visible = picked && picked->isSame(_shown); }

VsItem::VsItem(const NationItem::Picked& picked) {
    _home = put(make<NationItem>(picked), {20, 0});
    text({.at = {240, 10}, .width = 110, .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
        ->mytext("VS");
    _state = text({.at = {240, 40}, .width = 110, .size = 11, .align = "center"});
    _away = put(make<NationItem>(picked), {360, 0});
}

void VsItem::update(const FootballMatch& match) {
    // Both sides carry the match id, so the same country in two matches counts as two different
    // picks.
    _home->update({match.data1, match.id});
    _away->update({match.data2, match.id});
    _state->myHtmlText(match.data1.takesBets() ? Ink::gain("Đang nhận cược") : Ink::off("Đã khóa cược"));
}

CpItem::CpItem(const NationItem::Picked& picked) {
    picture("footBallMain_backBg2", {}, {240, 66})->scaleX = 1.2;
    _nation = put(make<NationItem>(picked), {});
    _odds = text({.at = {212, 24}, .width = 74, .bold = true, .align = "center"});
    _champion = picture("footBallMain_cp", {178, 4}, {28, 28});
}

void CpItem::update(const FootballCountry& country) {
    // The match id stays 0 here, which marks the pick as one for the champion.
    _nation->update({country});
    _odds->mytext("1:" + std::to_string(country.odds));
    _champion->visible = country.hasWon();
}
