/*
 * Builds the parts a guild war show is made of and changes them as the fight goes on. Title,
 * reports and fighters make their fields and clips in the constructor, and later calls only alter
 * those. A fighter keeps its own health, which its bar and its fallen look follow. The winner clip
 * stands apart and is played on the life its caller gives.
 */
#include "ui/scene/unionWar/warShow.h"

#include "com/zolt/global/global.h"
#include "ui/common/autoTip.h"
#include "ui/kit/sequence.h"
#include "util/colorUtil.h"

WarShowTitle::WarShowTitle() {
    const double left = Global.GAME_WIDTH() / 2.0 - 260;
    picture("unionWar_unionWarTitle", {left, 2}, {520, 48});
    const auto guild = [&](double x) {
        return text(
            {.at = {left + x, 12}, .width = 190, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
    };
    // The fields cover 40 to 230 and 290 to 480 of the 520 wide plate, so both end 30 from its
    // middle.
    _left = guild(40);
    _right = guild(290);
}

void WarShowTitle::setUnionName(std::string_view left, std::string_view right) {
    _left->mytext(left);
    _right->mytext(right);
}

WarShowReports::WarShowReports() {
    constexpr Extent SIZE{380, 104};
    for (double x = 6; List & list : _lists) {
        const double top = Global.GAME_HEIGHT - SIZE.height - 4;
        picture("unionWar_reportBg", {x, top}, SIZE);
        text({.at = {x + 10, top + 5}, .color = Ink::label, .bold = true})
            ->mytext(&list == &_lists[0] ? "Chiến báo của tôi" : "Chiến báo quân đoàn");
        list.field = text({.at = {x + 10, top + 25}, .width = SIZE.width - 20, .size = 11, .leading = 2});
        x += SIZE.width + 6;
    }
}

// Lines may wrap, so the room is measured by the height of the field, not by their number. The
// oldest go first, and the text is set anew before each measurement. The newest stays even if it
// alone is taller than ROOM.
void WarShowReports::List::add(std::string line) {
    constexpr double ROOM = 76;
    lines.push_back(std::move(line));
    field->myHtmlText(StringUtil::join(lines, "<br>"));
    while (lines.size() > 1 && field->height() > ROOM) {
        lines.erase(lines.begin());
        field->myHtmlText(StringUtil::join(lines, "<br>"));
    }
}

void WarShowReports::clear() {
    for (List& list : _lists) {
        list.lines.clear();
        list.field->mytext("");
    }
}

WarShowFighter::WarShowFighter(Symbol symbol, bool looksRight, std::string_view name, double hp)
    : _whole(hp), _forward(looksRight ? 1 : -1), _hp(hp) {
    _figure = clip(symbol);
    // Only the figure is mirrored; bar and name are separate children and stay readable.
    _figure->scaleX = _forward;
    _blood = put(make<Bar>("pvp_bloodOwn", "pvp_bloodBg"), {-37, 2});
    _blood->update(_hp, _whole);
    text({.at = {-60, 11}, .width = 120, .size = 11, .align = "center"})->mytext(name);
}

void WarShowFighter::strike() {
    // A strike still under way is ended first, or two movements would pull at the same x. The last
    // step aims at 0, so the figure gets back to its place wherever it was stopped.
    _moving.end();
    play(_moving, {moving(*_figure, 0.1, {.x = 30 * _forward}), moving(*_figure, 0.15, {.x = 0})});
}

void WarShowFighter::suffer(double harm) {
    // With 50 left, a harm of 80 gives 0, while the floating number still says 80.
    _hp = std::max(0.0, _hp - harm);
    _blood->update(_hp, _whole);
    if (stage()) AutoTip::alertBlood("-" + Value(harm).text, *this, {.at = {0, -70}, .by = -30});
    if (!hasFallen()) return;
    _figure->stop();
    _figure->alpha = 0.5;
    ColorUtil::setBlackColor(*_figure);
}

ClipShow inWarCentre(Container* parent) { return {Point{Global.GAME_WIDTH() / 2.0, Global.GAME_HEIGHT / 2.0}, parent}; }

void showWarWinner(Life& life, WarPhase phase, std::string_view guild, Container* parent, Call end) {
    const auto banner =
        playOnce(life, {"UnionWarWinSideShow", "UnionWarFightEffect"}, inWarCentre(parent), std::move(end));
    if (!banner) return;
    // The enum values serve as frame numbers, 1 to 3, so their order has to match the clip.
    if (auto* const turn = banner->child<Clip>("turnShow")) turn->gotoAndStop(int(phase));
    if (auto* const name = banner->child<TextField>("unionName")) name->text(guild);
}
