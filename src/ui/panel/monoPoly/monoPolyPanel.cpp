/*
 * Runs the dice board: update takes the whole state from the server, roll asks for a throw, and
 * diceResult starts the dice and then the walk. roleRun and tweenEnd call each other cell by cell
 * until the steps are used up, the board ends or a hero cell halts the figure; the landing is then
 * shown by stepResult. _states counts the board messages, and a reply that carries an older count
 * must not change the position or counters again. _needPopItems marks a landing still to be shown,
 * and _walk cuts off a running walk.
 */
#include "ui/panel/monoPoly/monoPolyPanel.h"

#include "data/gift.h"
#include "manager/link/games.h"
#include "net/message/gift.h"
#include "ui/common/rewards.h"
#include "ui/kit/ask.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/monoPoly/boardRules.h"
#include "util/colorUtil.h"

using namespace DiceBoard;

namespace {

constexpr std::string_view EFFECTS = "monoPolyEffect", DIGITS = "monoPolyNum1";

// END itself counts as no cell, although addMissions reads the table at that position for the last
// gift box.
const MonoPolyGridTemplateData* cellAt(int position) {
    return position < END ? monoPolyGridDic().find(position) : nullptr;
}

// Doubling changes the amount of the one prize. Cells that pay nothing and positions off the board
// give an empty list.
std::vector<Prize> rewardAt(int position, bool doubled) {
    const auto* const cell = cellAt(position);
    if (!cell || !pays(cell->imgType)) return {};
    Prize reward = cell->giftItem;
    if (doubled) reward.itemNum *= 2;
    return {reward};
}

const PanelEntry<MonoPolyPanel> entry{"monoPolyPanel", ACTIVITY};
const ReplyTo<&MonoPolyPanel::update> onState;
const ReplyToBuilt<&MonoPolyPanel::diceResult> onDice;
const ReplyTo<&MonoPolyPanel::missionClaimed> onMission;
const ReplyTo<&MonoPolyPanel::favorClaimed> onFavor;
const ReplyTo<&MonoPolyPanel::addBuffSuccess> onHorse;

}  // namespace

MonoPolyPanel::MonoPolyPanel()
    : BasePanel(
          {.panelId = 220, .isMask = true, .size = {860, 500}, .picture = "monoPoly_bg", .title = "monoPoly_title"}) {}

// Counts from 1 and runs past the last lap: position 17 gives 1, 18 gives 2, and END, 54, gives 4.
// updateMissionState needs that 4 to see the third lap as passed.
int MonoPolyPanel::mission() const { return _position / LAP + 1; }
bool MonoPolyPanel::finished() const { return _position >= END; }

void MonoPolyPanel::initChildUI() {
    picture("monoPoly_popBg", {510, 48}, {330, 432});
    put(boardHeroFigure(), {570, 180});
    _track = put(make<FavorTrack>(), {526, 208});
    _ring = put(make<BoardRing>(), {});
    _ring->updateCurSteps(1);
    text({.at = {30, 428}, .width = 470, .align = "center"})->mytext(getString("monoPoly_tip6"));
    text({.at = {222, 54}, .color = Ink::gold, .size = 16, .bold = true})->mytext("Vòng");
    _missionNumber = put(make<DigitSlot>(DIGITS), {274, 52});
    addMissions();
    addControls();
    _passed = picture("monoPoly_passed", {172, 290}, {180, 50});
    _dice = put(make<RollingDice>(EFFECTS), {156, 320});
    // Last, because it touches _passed, _rolling and _roll, which must exist by now.
    showFinished(false);
}

void MonoPolyPanel::addMissions() {
    picture("monoPoly_giftBg", {120, 162}, {284, 116});
    for (int number = 1; number <= MISSIONS; ++number) {
        const double x = 34 + 92.0 * number;
        const auto box = put(make<GiftItem>(), {x + 8, 166});
        box->setBgVisible(false);
        // The box of a lap is described by the cell that ends it: 18, 36 and 54.
        if (const auto* const last = monoPolyGridDic().find(number * LAP)) {
            box->setIconPng(last->eventParam, GiftItem::gift);
            tooltip(*box, giftBoxTip(last->eventParam), 150);
        }
        const auto claim = make<ClaimButton>(BOARD_CLAIM, [number] { send(CG_MONOPOLY_AWARD_PASSMessage{number}); });
        _missions.push_back({box, put(claim, {x, 242})});
    }
}

void MonoPolyPanel::addControls() {
    ruleButton({.at = {50, 454}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "monoPolyTip");
    button({{190, 454}, "monoPoly_view", "monoPoly_btnBg", 5},
           [this] { LinkManager::toMonoPolyRewardPanel(_getedRewards); });
    tooltip(*button({{340, 454}, "monoPoly_horseBtnTxt", "monoPoly_horseBtn", 7}, [this] { buyHorse(); }),
            getString("monoPoly_horseTips"), 150);
    // Button, glow and free count sit in one view, so that showFinished can hide them together.
    _rolling = put(make<View>(), {206, 296});
    _roll = _rolling->button({.background = "monoPoly_btn", .id = 4}, [this] { roll(); });
    tooltip(*_roll, getString("monoPoly_tip4"), 150);
    const auto glow = _rolling->clip({"MonoPoly_BtnEffect", EFFECTS}, {55, 22});
    // The glow lies over the button and would otherwise catch its clicks.
    glow->mouseEnabled = glow->mouseChildren = false;
    _free = _rolling->put(make<DigitSlot>(DIGITS), {150, 10});
    tooltip(*_free, getString("monoPoly_tip5"), 170);
    _rolling->picture("monoPoly_go", {114, 10}, {34, 24});
    text({.at = {660, 84}, .color = Ink::gold})->mytext("Lượt oẳn tù tì");
    picture("monoPoly_bg6", {760, 82}, {44, 24});
    _betCount = text({.at = {760, 84}, .width = 44, .align = "center"});
    _bet = button({.at = {690, 124}, .word = "monoPoly_btnBet", .id = 6}, [] { LinkManager::toMonoPolyBetPanel(); });
    setBetCount(0);
}

void MonoPolyPanel::update(const GC_MONOPOLY_OPENPANELMessage& board) {
    if (board.boardType != 0) return;
    _walk.end();
    // From here on, replies to throws and hand games begun earlier count as stale.
    ++_states;
    _position = std::clamp(board.position, 0, END);
    _stepNum = 0;
    _halted = false;
    // Must be set before showMission, which reads it back.
    _claimedMissions = board.missions;
    // A new figure each time, so it starts without buffs and gets just those the message names.
    if (_figure) _figure->removeFromParent();
    addChild(_figure = make<BoardFigure>(_position % LAP));
    showMission();
    // With 4 rolls used and 2 extra, 6 - 4 + 2 = 4 are left.
    showFreeCount(FREE_ROLLS - std::clamp(board.usedRolls, 0, FREE_ROLLS) + board.extraRolls);
    setBetCount(board.bets);
    _track->updateBar(board.favor);
    _track->updateFavorState(board.favorRewards);
    if (board.doubleRewards == 1) _figure->addRoleBuff(BoardFigure::DOUBLE_REWARDS);
    if (board.doubleSteps == 1) _figure->addRoleBuff(BoardFigure::DOUBLE_STEPS);
    roleRun();  // a landing that closing has cut off is shown now
    // After roleRun, because a landing shown there adds its reward to this list; the server's list
    // then replaces it and nothing is listed twice.
    _getedRewards = landedRewards(board.landed);
}

// _needPopItems is left alone, so that the next board message can still show a landing that was
// cut off. _figure becomes null, which is why replies arriving later test it.
void MonoPolyPanel::clear() {
    _walk.end();
    _stepNum = 0;
    _hasDoubleBuff = _halted = false;
    _track->clear();
    _dice->clear();
    setBetCount(0);
    showFinished(false);
    if (_figure) _figure->removeFromParent();
    _figure = nullptr;
}

void MonoPolyPanel::roll() {
    _roll->enable(false);
    const auto refused = [this](int feedback) {
        if (feedback != Feedback::LOST) _roll->enable(true);  // else the board tells first where the figure stands now
    };
    // The moment goes out with the throw and comes back in diceResult as thrown.
    send(CG_MONOPOLY_DICEMessage{}, shown, {.refused = refused, .carries = moment(), .afterTwin = true});
}

void MonoPolyPanel::diceResult(const GC_MONOPOLY_DICEMessage& rolled, const BoardMoment& thrown) {
    const int steps = std::clamp(rolled.steps, 0, END);
    const bool doubled = rolled.flag == 1 || rolled.flag == 3;
    // Reckoned from where the throw began, not from _position, which a newer board message may
    // have moved: 6 steps from 10 pay for cell 16. No steps are turned into END, which has no
    // reward.
    bookRewards(rewardAt(steps ? thrown.position + steps : END, doubled));
    if (thrown.state != _states) return;  // the board has been told since, with this throw in it
    if (rolled.giftBox != Long{}) _longId = rolled.giftBox;
    // Set before the test for a figure: if the panel was closed during the throw, the landing
    // waits for the next board message.
    _needPopItems = steps > 0;
    if (!_figure) return;
    _hasDoubleBuff = doubled;
    _stepNum = steps;
    const bool mounted = _figure->has(BoardFigure::DOUBLE_STEPS);
    // The steps already include the doubling, so a mounted figure that walks 8 shows a 4 on the
    // dice.
    _dice->roll(mounted ? steps / 2 : steps, [this] { roleRun(); });
    // Only after roll, which clears the view before it adds the dice.
    if (mounted) _dice->put(NumUtil::getDotNumSp(".2", DIGITS), {14, -44});
    // Flags 0 and 1 use up a free roll; the others leave the count.
    if (rolled.flag == 0 || rolled.flag == 1) showFreeCount(std::max(0, _freeCount - 1));
}

// Takes one step per call and goes on through tweenEnd. From 16 with 3 steps it passes 17, then
// 18, where the lap number changes, and rests on 19. Reaching the end comes first, so steps left
// over there are dropped.
void MonoPolyPanel::roleRun() {
    if (finished()) return showFinished(true);
    if (_stepNum > 0) {
        --_stepNum;
        if (++_position % LAP == 0) showMission();
        return _figure->walk(_walk, _position % LAP, [this] { tweenEnd(); });
    }
    _roll->enable(true);
    // The exchange lets a landing be shown only once, however often this is called.
    if (!std::exchange(_needPopItems, false)) return _dice->clear();
    stepResult();
    _dice->clearAfter(1000);
}

void MonoPolyPanel::tweenEnd() {
    if (finished()) {
        // The end of the board has its own notice in place of a landing.
        _needPopItems = false;
        _dice->clear();
        popMc(FINISH);
    } else if (const auto* const cell = cellAt(_position); cell && cell->imgType == HERO) {
        // A hero cell stops the figure even with steps left. The return skips roleRun, which
        // afterNotice calls once the notice has ended.
        _halted = true;
        return popMc(HERO_HALT);
    }
    roleRun();
}

// Shows what the cell brings, with the doubling that the server gave for this throw. The buff from
// a BLESSING cell is put on the figure only afterwards and does not double this landing.
void MonoPolyPanel::stepResult() {
    const auto* const cell = cellAt(_position);
    if (!cell) return;
    for (const auto& reward : rewardAt(_position, _hasDoubleBuff)) {
        _getedRewards.push_back(reward);
        showRewards({reward});
    }
    if (cell->imgType == GIFT_BOX) popMc(BOX);
    if (cell->imgType == EVENT) popMc(NOTICE);
    if (cell->imgType != BLESSING) return;
    _figure->addRoleBuff(BoardFigure::DOUBLE_REWARDS);
    playOnce(shown, {"FushenMc", EFFECTS}, ClipShow{.endEvent = "closeFun"},
             [] { AlertNotice::show(getString("monoPopTip4")); });
}

// The type serves both as the step of the clip and as the number in the text's key. The clip runs
// first, then the words, then afterNotice; with no words it goes there directly. Both callbacks
// hold rests, which keeps the roll button off until then.
void MonoPolyPanel::popMc(PopUp type) {
    const auto rests = _roll->off();  // the next landing's notice would take away what this one's end brings
    const auto pop = playOnce(shown, {"PopEffect", EFFECTS}, ClipShow{.endEvent = "closeFun"}, [this, type, rests] {
        const std::string words = getString("monoPopTip" + std::to_string(type));
        if (words.empty()) return afterNotice(type);
        // With a queue of its own: no other notice may take away the call that the walk waits for.
        AlertNoticeGuide::show(words, 0, -1, [this, type, rests] { afterNotice(type); });
    });
    if (pop) playClipStep(*pop, type);
}

void MonoPolyPanel::afterNotice(PopUp type) {
    if (type == BOX && _longId != Long{}) send(CG_Gift_OpenMessage{.id = _longId});
    // update and clear reset _halted, so a notice that ends after either of them does not set the
    // figure walking again.
    if (type == HERO_HALT && std::exchange(_halted, false)) roleRun();
}

void MonoPolyPanel::buyHorse() {
    if (finished()) return AutoTip::addItem(getString("monoPoly_isOver"));
    if (_figure && _figure->has(BoardFigure::DOUBLE_STEPS)) return AutoTip::addItem(getString("monoPoly_hasBuff"));
    confirmThen(shown, getString("monoPoly_tishi"), CG_MONOPOLY_ADD_BUFFMessage{});
}

void MonoPolyPanel::addBuffSuccess(const GC_MONOPOLY_ADD_BUFFMessage&) {
    if (_figure) _figure->addRoleBuff(BoardFigure::DOUBLE_STEPS);
    playOnce(shown, {"HorseMc", EFFECTS}, ClipShow{});
}

void MonoPolyPanel::handPlayed(int gain, const BoardMoment& begun) {
    if (!isOpened) return;
    // A newer board message has already set favor and bets, and adding this game would count it on
    // top of them.
    if (begun.state != _states) return;
    _track->updateBar(favor() + gain);
    setBetCount(_bets - 1);
}

void MonoPolyPanel::missionClaimed(const GC_MONOPOLY_AWARD_PASSMessage& reply) {
    AutoTip::claimed();
    updateMissionState(reply.missions);
}
void MonoPolyPanel::favorClaimed(const GC_MONOPOLY_AWARD_GOODMessage& reply) {
    AutoTip::claimed();
    _track->updateFavorState(reply.favorRewards);
}

void MonoPolyPanel::showMission() {
    _missionNumber->show(std::min(mission(), MISSIONS));
    _ring->updateCurSteps(mission());
    // Passes a copy, because updateMissionState writes to _claimedMissions while its argument is
    // still being read.
    updateMissionState(std::string(_claimedMissions));
}

void MonoPolyPanel::updateMissionState(std::string_view claimed) {
    _claimedMissions = claimed;
    const auto taken = numbersIn(claimed);
    for (int number = 0; const auto& one : _missions) {
        // A lap is ready once the figure is in a later one: the first from position 18 on. A taken
        // box turns grey like one not yet reached.
        const bool isTaken = std::ranges::count(taken, ++number) > 0, ready = !isTaken && mission() > number;
        one.claim->state(isTaken ? ClaimState::TAKEN : ready ? ClaimState::READY : ClaimState::NOT_YET);
        ColorUtil::greyUnless(ready, *one.box);
    }
}

// Needs a figure when over is true; the calls made without one pass false.
void MonoPolyPanel::showFinished(bool over) {
    _passed->visible = over;
    _rolling->visible = !over;
    _roll->enable(false);  // until the figure stands on its cell
    if (over) _figure->removeBuffs();
}

void MonoPolyPanel::showFreeCount(int count) { _free->show("." + std::to_string(_freeCount = count)); }

// A count below zero is kept as 0, and at 0 the button to the hand game is off.
void MonoPolyPanel::setBetCount(int count) {
    _bets = std::max(0, count);
    _betCount->mytext(std::to_string(_bets));
    _bet->enable(_bets > 0);
}
