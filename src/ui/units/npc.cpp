/*
 * Walks a figure through a queue of waypoints and hands it back to UnitsManager at the end of the
 * way. A click or speak() halts it, and from there the figure's "say" and "sayEnd" events and the
 * bubble's two callbacks carry the talk forward until goOn() sets it walking again. While
 * _withLord is set, the same events serve a prepared conversation instead, whose lines
 * startTalking() hands out to the lord or to this figure. _isWalking is false during all of this
 * and keeps further clicks from starting a second talk.
 */
#include "ui/units/npc.h"

#include <algorithm>
#include <cmath>

#include "base/clock.h"
#include "base/drawing.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/mathUtil.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/link/festivals.h"
#include "manager/link/home.h"
#include "manager/link/platform.h"
#include "manager/link/shops.h"
#include "ui/common/npcManager.h"
#include "ui/map/battlefield.h"
#include "ui/panel/zhuGong/zhuGongNPC.h"
#include "ui/units/depthOrder.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/units.h"

namespace {

constexpr std::array ONLY_STOPS{16, 17, 25};  // these have nothing to say when clicked
constexpr std::string_view LORD = "1:";       // what a line of his begins with

template <class List, class Entry>
bool has(const List& list, const Entry& entry) {
    return std::ranges::count(list, entry) > 0;
}

// Cells count from 1, so half a cell is taken off to reach the middle: with a width of 60, cell 1
// gives 30 and cell 2 gives 90.
Point waypoint(GridPoint cell) {
    return {(cell.x - 0.5) * ConstObject.unitWidth(), (cell.y - 0.5) * ConstObject.unitHeight};
}

}  // namespace

// The path must have at least one cell, because the first one is where the figure starts. It stays
// in the queue and costs run() no distance. Without a picture the unit still walks its way,
// unseen.
Npc::Npc(const NpcWalkTemplateData& row, const std::vector<GridPoint>& path)
    : data(row),
      id(static_cast<int>(Global.timeStamp)),
      _figure(ResourceManager::getMovieClip("Person" + row.img, "npcWalk")) {
    for (const GridPoint cell : path) _way.push_back(waypoint(cell));
    moveTo(_way.front());
    handCursor = true;
    onClick([this] { click(); });
    if (!_figure) return;
    addChild(_figure);
    _figure->on("say", _life, [this] { say(_withLord ? _line : ownLine()); });
    _figure->on("sayEnd", _life, [this] {
        if (_withLord)
            _figure->stop();
        else
            goOn();
    });
    playOn("walk");
}

// What is left of a frame's distance after a waypoint goes into the next leg, so corners cost no
// time. At speed 60 and 30 frames a second the step is 2 pixels; with a waypoint 0.5 away, 1.5 are
// walked beyond it.
void Npc::run() {
    if (!_isWalking) return;
    double left = double(data.speed) / Global.frameRate;
    for (; !_way.empty(); _way.pop_front()) {
        const Point next = _way.front();
        const double away = std::abs(next.x - x) + std::abs(next.y - y);  // ways go straight along a row or a column
        if (next.x != x) face(next.x > x);
        if (next.y != y) UnitsManager::markUnitOrder();
        // Both axes get the full remaining distance, which is right only because one of them has
        // nothing left to cover.
        if (away > left) return moveTo({MathUtil::towards(x, next.x, left), MathUtil::towards(y, next.y, left)});
        moveTo(next);
        left -= away;
    }
    // Reached only when the queue has run empty, that is, at the end of the way.
    UnitsManager::removeNpc(*this, !data.items.empty());
}

// The sign of scaleX is also the only record of where the figure looks; say() and callLord() read
// it from there.
void Npc::face(bool right) {
    if (!_figure) return;
    _figure->scaleX = right ? 1 : -1;
    if (auto* const second = _figure->child<Clip>("sMc")) second->scaleX = _figure->scaleX;
}

void Npc::playOn(std::string_view label) {
    if (!_figure) return;
    _figure->gotoAndPlay(label);
    if (auto* const second = _figure->child<Clip>("sMc")) second->gotoAndPlay(label);
}

void Npc::stand() {
    _isWalking = false;
    if (_figure) _figure->gotoAndStop("stop");
}

void Npc::goOn() {
    _isWalking = true;
    playOn("walk");
}

// Ending _life and _pause stops the clip's events and a line that is still being thought over. If
// a conversation is cut off here, its normal end never comes, so the lord has to be released from
// it now.
void Npc::clear() {
    const bool talked = std::exchange(_withLord, false);
    _life.end();
    _pause.end();
    _bubble.hush();
    if (talked && Units.zhuGongNpc) Units.zhuGongNpc->initZhugong();
}

void Npc::gotoFadeOut() {
    // Must come before the listener below, which hangs on the same _life and would otherwise be
    // ended with the rest.
    clear();
    _isWalking = false;
    mouseEnabled = false;
    // Without a picture no "playEnd" would ever arrive, so the unit goes at once.
    if (!_figure) return UnitsManager::removeNpc(*this);
    _figure->on("playEnd", _life, [this] { UnitsManager::removeNpc(*this); });
    playOn("fadeOut");
}

// ----------------------------------------------------------------------------------------------------------- by itself

void Npc::click() {
    const bool withLord = GlobalVarData.zhuGongOpen && lordIsFree();
    if (withLord)
        callLord();
    else
        greet();
}

void Npc::greet() {
    if (data.codeId == GIFT_GIVER) LinkManager::toGiftNpc();
    if (data.codeId == SANTA && ConstObject.santaTaskId)  // who has no lord yet has tasks too
        return LinkManager::toSantaTaskPanel(ConstObject.santaTaskId);
    // The flag is set by the first click and cleared when the bubble closes, so repeated clicks
    // ask for the gift once. The exchange stands last, so the flag stays untouched for those who
    // carry nothing.
    if (_isWalking && !data.items.empty() && !std::exchange(_isAsked, true)) LinkManager::npcWalk(data.codeId, id);
    speak();
}

void Npc::speak() {
    constexpr double THINKS = 500;  // milliseconds
    if (!_isWalking || !_figure) return;
    stand();
    if (data.codeId == SANTA || has(ONLY_STOPS, data.codeId)) return playOn("stop");
    after(_pause, THINKS, [this] { playOn("preSay"); });
}

std::string Npc::ownLine() {  // none comes again before all have been said
    // An empty list is filled again with the figure's own words and, for those who hear it, the
    // current news. If there is still nothing, the empty line makes TalkBubble skip the bubble but
    // call both ends all the same.
    if (_ownLines.empty()) {
        _ownLines = data.words;
        const bool hearsNews = !has(ONLY_STOPS, data.codeId) && data.codeId != MERCHANT && data.codeId != GIFT_GIVER;
        const auto& news = NpcManager::appendNpcWords();
        if (hearsNews) _ownLines.insert(_ownLines.end(), news.begin(), news.end());
    }
    return _ownLines.empty() ? "" : takeAny(_ownLines);
}

void Npc::say(const std::string& line) {
    const double side = _figure->scaleX < 0 ? -15 : 15;
    // In a conversation it is the closing of the bubble that brings the next line; otherwise the
    // figure's own "sayEnd" sends it on its way.
    _bubble.say(*battlefield().effectLayer, {x + side, y - 24}, line,
                {.said =
                     [this] {
                         if (!has(ONLY_STOPS, data.codeId)) playOn("say");
                     },
                 .over =
                     [this] {
                         _isAsked = false;
                         if (!_withLord) return;
                         _figure->stop();
                         startTalking();
                     }});
}

// ------------------------------------------------------------------------------------------------------- with the lord

bool Npc::lordIsFree() const {
    const auto& lord = Units.zhuGongNpc;
    const bool busy = RoleData.isSelected || (lord && lord->isTalking());
    // A lord who is busy with this very figure does not count as busy. The click then ends in
    // callLord(), which ignores it because the figure is standing.
    return UserData.maxWaveId >= ConstantType.zhuGongShowWave && (!busy || _withLord);
}

void Npc::callLord() {
    const bool hasBusiness = data.codeId == GIFT_GIVER || has(ONLY_STOPS, data.codeId) || !data.items.empty();
    if (hasBusiness) return greet();
    if (!_isWalking) return;
    if (data.codeId == MERCHANT && !ConstObject.santaTaskId) return LinkManager::toBlackMallPanel();
    if (data.codeId == SANTA && ConstObject.santaTaskStatus)
        return LinkManager::toSantaTaskPanel(ConstObject.santaTaskId);
    const auto& lord = Units.zhuGongNpc;
    if (!lord || !lord->isThere() || !_figure) return greet();

    const auto& talks = data.talkMessage;
    // Task 1 takes the first talk. A task id of 0 gives -1, which becomes a huge index, fails the
    // test below and yields no lines. For the others, three talks and a random 0.8 give 2.4, so
    // the talk at index 2.
    const size_t which = data.codeId == SANTA ? static_cast<size_t>(ConstObject.santaTaskId - 1)
                                              : static_cast<size_t>(randomNumber() * double(talks.size()));
    const auto lines = which < talks.size() ? splitText(talks[which], ";") : std::vector<std::string>();
    _conversation.assign(lines.begin(), lines.end());
    const bool looksRight = _figure->scaleX > 0;
    // Set before the lord is sent for, since the figure's events and the bubble go by this flag.
    _withLord = true;
    stand();
    lord->starPointMove({x + (looksRight ? 45 : -35), y + 30}, true,
                        {.mirrored = looksRight, .talk = [this] { startTalking(); }});
    if (!lord->isTalking()) startTalking();  // he can't come
}

void Npc::startTalking() {
    // The end of the conversation, and also the way out when there were no lines at all. The flag
    // falls before goOn(), so later events belong to the figure's own talk again.
    if (_conversation.empty()) {
        _withLord = false;
        if (Units.zhuGongNpc) Units.zhuGongNpc->initZhugong();
        goOn();
        if (data.codeId == SANTA && ConstObject.santaTaskId) LinkManager::toSantaTaskPanel(ConstObject.santaTaskId);
        return;
    }
    const std::string line = _conversation.front();
    _conversation.pop_front();
    // Cuts off the speaker's mark: "1:Hello" becomes "Hello". Without a colon find() gives the
    // largest value, adding 1 wraps it to 0, and the whole line is kept.
    _line = line.substr(std::min(line.find(':') + 1, line.size()));
    // If the lord has gone meanwhile, the figure says his line itself, so the conversation still
    // runs to its end.
    if (line.starts_with(LORD) && Units.zhuGongNpc) return Units.zhuGongNpc->startTalking(_line);
    playOn("preSay");
}
