/*
 * Shows what a battle brought and leads the player on when it closes. The prizes and the opening
 * may come in either order: update() stores the prizes and fills the panel if it is open,
 * otherwise open() fills it from what was stored. The countdown and the button both end in
 * closeHandler(), and clear() resets the panel and calls goOn with the chosen link as its last
 * act. layOut() builds the parts shared with derived panels, while initUI() adds the links that
 * take the items' place after a loss.
 */
#include "ui/panel/fightPrizePanel.h"

#include "base/lang.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "ui/common/errorTip.h"

namespace {

constexpr int LEAVE_SECONDS = 10;
constexpr int LEVEL_CAP = -1;  // instead of experience
constexpr GridLines BOX{11, 11, 12, 12};

// Sets each star to frame 1 if earned, and then plays its inner clip too, or to frame 2 if not.
// With 7 blood starsFor() gives 2, so star1 and star2 show frame 1 and star3 frame 2. With no
// blood left the clip stays untouched.
void light(Clip& all, int blood) {
    auto* const stars = all.child<Clip>("mc");
    if (!stars || blood <= 0) return;
    for (int i = 1; i <= 3; ++i) {
        auto* const star = stars->child<Clip>("star" + std::to_string(i));
        if (!star) continue;
        const bool isEarned = i <= starsFor(blood);
        star->gotoAndStop(isEarned ? 1 : 2);
        if (auto* const inner = star->child<Clip>("inMc"); inner && isEarned) inner->gotoAndPlay(1);
    }
}

const PanelEntry<FightPrizePanel> entry{"fightPrizePanel"};

}  // namespace

int starsFor(int blood) { return blood >= 10 ? 3 : blood >= 6 ? 2 : blood >= 1 ? 1 : 0; }

void FightPrizePanel::layOut(bool withGold) {
    _bg->show("panel_bg_2");
    addChild(_bg);
    const double middle = frameWidth() / 2, left = middle - 217;
    stretched("panel_browWhite_bg", BOX, {left, 95, 434, 96});
    stretched("panel_browWhite_bg", BOX, {left, 197, 434, 236});
    picture("prize_word_1", {left + 14, 103});
    _itemsWord = picture("prize_word_2", {left + 14, 205});
    constexpr std::string_view icons[]{"prize_yuanbaoIcon", "prize_badgeIcon", "prize_expIcon"};
    // The columns start 12, 116, 220 and 324 from the left edge with gold, and 24, 162 and 300
    // without. amount() takes its column from the size of _txtItems before adding a field, so the
    // order of calls decides which index holds which amount.
    const double step = withGold ? 104 : 138;
    const auto amount = [&](std::string_view icon) {
        const double x = left + (withGold ? 12 : 24) + double(_txtItems.size()) * step;
        _txtItems.push_back(text({.at = {x + 32, 147}, .width = step - 32, .size = 14, .bold = true}));
        return picture(icon, {x, 143});
    };
    for (const auto icon : icons) amount(icon);
    if (withGold) _goldBtm = amount("");
    _propItems = put(make<PagedCells<PrizeItem>>(
                         CellGrid{.columns = 4, .step = {100, 0}, .pager = Point{165, 108}, .pagerOnlyIfNeeded = true}),
                     {left + 24, 250});
    _btn = button({.at = {middle - 49, 440}, .word = "prize_end", .background = ButtonUtil::BigBrown},
                  [this] { closeHandler(); });
    put(_timeLabel, {middle - 28, 475});
    _btn->enable(false);
}

void FightPrizePanel::initUI() {
    // Has to come first: showLinks() below uses _propItems, which is made there.
    layOut(false);
    const double left = frameWidth() / 2 - 217;
    for (int link = 1; link <= 3; ++link)
        _links.push_back(button(
            {.at = {left + 14 + (link - 1) * 138.0, 250}, .background = "prize_linkImage" + std::to_string(link)},
            [this, link] { choose(link); }));
    showLinks(false);
}

// ------------------------------------------------------------------------------------------------ the battle's result

Life& FightPrizePanel::expect(int blood, const AfterBattle& after) {
    _foodbag = blood;
    _prizes.reset();
    _after = after;
    _awaited.end();
    return _awaited;
}
void FightPrizePanel::update(const BattlePrizes& prizes, const AfterBattle& after) {
    _after = after;
    update(prizes);
}
void FightPrizePanel::update(const BattlePrizes& prizes) {
    _prizes = prizes;
    // Taking the gold also zeroes it in UserData, so it is shown with one result only. _gold keeps
    // it for a fill() that comes later, on opening.
    _gold = std::exchange(UserData.glodNum, 0);
    resetLeaveTime();
    if (isOpened) fill();
}
void FightPrizePanel::resetLeaveTime() {
    _timeLabel->countDown(LEAVE_SECONDS, [this] {
        if (isOpened) closeHandler();
    });
}

void FightPrizePanel::fill() {
    const bool atCap = _prizes->exp == LEVEL_CAP;
    if (atCap) ErrorTip::getInstance().alert(getString("reachLevelCap"));
    // Same order as the icons in layOut(), since the index picks the field. At the level cap exp
    // holds the marker -1, so 0 is shown instead.
    const int amounts[]{_prizes->silver, _prizes->exploit, atCap ? 0 : _prizes->exp};
    for (size_t i = 0; i < std::size(amounts); ++i) _txtItems[i]->mytext(std::to_string(amounts[i]));
    showGold(_gold);
    _propItems->show(_prizes->items);
    _btn->enable(true);
}

void FightPrizePanel::showGold(int gold) {
    constexpr size_t FOURTH = 3;
    if (_txtItems.size() > FOURTH) _txtItems[FOURTH]->mytext(gold ? std::to_string(gold) : "");
    if (_goldBtm) _goldBtm->show(gold ? "prize_jinbiIcon" : "");
}

// ------------------------------------------------------------------------------------------------- opening and closing

void FightPrizePanel::open(bool centred) {
    DropInPanel::open(centred);
    x = static_cast<int>((Global.GAME_WIDTH() - frameWidth()) / 2);
    if (_prizes && !_timeLabel->leaveTime()) resetLeaveTime();  // it ran out while the heroes spoke
    if (_prizes) return fill();
    // The empty result enables the button and starts a fresh countdown, so without an answer the
    // panel closes about twenty seconds after opening. If prizes came meanwhile, this does
    // nothing.
    after(shown, LEAVE_SECONDS * 1000, [this] {  // no answer may keep the player here
        if (!_prizes) update({});
    });
}

Ref<Clip> FightPrizePanel::showMc(Symbol symbol, Point at) {
    const auto shown = clip(symbol, at);
    shown->mouseEnabled = shown->mouseChildren = false;
    _clips.push_back(shown);
    return shown;
}

void FightPrizePanel::showDuelMc(bool isWon, double top) {
    constexpr double RISE = 230;  // the clip ends so far above its place
    showMc({isWon ? "PvpWinMovie" : "PvpFailMovie", "pvpScene"}, {frameWidth() / 2, top + RISE});
}

void FightPrizePanel::creatMc() {
    const double middle = frameWidth() / 2;
    const Point stars{middle, 66};
    const bool isWon = CampaignData.fightResult == GlobalVarData.winNum;
    showMc({isWon ? "WinMovie" : "FailMovie", "fightResult"},
           isWon ? Point{middle - 100, -20} : Point{middle - 75, -10});
    if (isWon) light(*showMc({"FightStarMovie", "fightResult"}, stars), _foodbag);
    showLinks(!isWon && _after.hasLinks);
}

// Links and items share the lower box, so one hides the other. A derived panel that calls layOut()
// alone has no links, and the loop then does nothing.
void FightPrizePanel::showLinks(bool on) {
    for (const auto& link : _links) link->visible = on;
    _propItems->visible = !on;
    if (_itemsWord) _itemsWord->show(on ? "prize_word_3" : "prize_word_2");
}

void FightPrizePanel::choose(int link) {
    // Set before closing, because clear() reads it for goOn.
    _linkFlag = link;
    closeHandler();
}

void FightPrizePanel::closeHandler() {
    _timeLabel->clear();
    DropInPanel::closeHandler();
}

void FightPrizePanel::clear() {
    for (const auto& clip : std::exchange(_clips, {})) clip->removeFromParent();
    for (const auto& field : _txtItems) field->mytext("");
    showGold(0);
    _propItems->show(std::vector<Prize>());
    _btn->enable(false);
    showLinks(false);
    _timeLabel->clear();
    _prizes.reset();
    _awaited.end();
    _foodbag = 0;
    const int link = std::exchange(_linkFlag, 0);
    // Runs last, on a callback already taken out of _after: goOn may start another battle, and
    // what expect() stores then must not be wiped by this reset. A second clear() finds no
    // callback and leads nowhere.
    if (const auto goOn = std::exchange(_after, {}).goOn) goOn(link);
}
