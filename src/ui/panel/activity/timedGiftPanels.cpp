/*
 * Runs two chains of gifts, each gift taken in turn after a countdown, in two windows on a common
 * base. A chain reply goes through takeChain() to the window of its kind, where update() takes the
 * first gift, starts the countdown and sets up the button and prizes. When the time is up, an open
 * window as a rule asks for the chain again, which leads back to update(). A granted gift is
 * celebrated, and then either the next one is asked for or the chain is shown as finished. The
 * countdown also runs in a closed window.
 */
#include "base/seconds.h"
#include "com/zolt/global/gameParam.h"
#include "data/platformGift.h"
#include "globals/anniversaryData.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "ui/common/newGuide.h"
#include "ui/component/timerLabel.h"
#include "ui/face/loginButtons.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/activity/activityAbstractPanel.h"

namespace {

using Chain = GC_Get_Activity_InfoMessage;

// Gifts that are taken one after the other, with a wait before each.
class TimedGiftPanel : public ActivityAbstractPanel {
public:
    void update(const std::vector<ActivityBean>& gifts) {
        // Only the front of the list is used, as the gift whose turn it is; an empty list means
        // that none is left.
        if (gifts.empty()) return showAllTaken();
        _curData = gifts.front();
        _cdLabel->prefixText(substitute(getString("getGift_TimeLast"), {"#000000", "Tahoma"}));
        const bool waits = _curData.state == ActivityBean::NOT_YET;
        // The param is read in two ways: for a gift that is NOT_YET it goes through
        // secondsToNextState(), and otherwise it is the countdown itself.
        _cdLabel->countDown(waits ? secondsToNextState(_curData.param) : _curData.param, [this] {
            _cdLabel->clear();
            endTimeHandler();
        });
        // The button, the count and the prize row are made in initChildUI(), so they may not exist
        // in a window that has yet to open. The label above is made with the object and can be
        // used at once.
        if (!isOpened) return;
        claimable(_curData.state == ActivityBean::READY);
        // The gift in front is not taken yet, so the count is one below its number: gift 4 shows
        // 3.
        showTaken(numberOf(_curData.actId) - 1);
        _prizes->show(_curData.items);
        decorate();
    }
    void getPrizeSuccess(const GC_Act_RewardMessage& granted) {
        // The reply is bound to the base class, so each window has to drop the grants of the other
        // kind.
        if (granted.kind != _kind) return;
        claimable(false);
        book(granted.actId);
        // Whether this was the last gift is worked out now and stored in the call, since a
        // celebration may run it later.
        celebrateThen([this, isLast = numberOf(granted.actId) == total()] {
            if (!isLast) return askAgain();
            showAllTaken();
            shell<LoginButtons>().update3DayLeaveTime(_kind, 0, true);
            if (_kind == Chain::ONLINE) AnniversaryData.dayComplete = true;
        });
    }
    void clear() override {
        ActivityAbstractPanel::clear();
        for (const auto& cell : _prizes->cells) cell->clear();
        _prizes->show({});
    }

protected:
    using ActivityAbstractPanel::ActivityAbstractPanel;

    virtual int total() const = 0;
    virtual int numberOf(int actId) const { return actId; }
    virtual void askAgain() = 0;
    virtual void decorate() {}
    virtual void celebrateThen(const Call& next) = 0;
    // Does nothing in a closed window, so a countdown that ends there sends no request.
    virtual void endTimeHandler() {
        if (isOpened) askAgain();
    }

    void addGift(double top) {
        _leaveTimes = text({.at = {20, top}, .width = 500, .color = Ink::gold, .size = 14, .align = "center"});
        _prizes = put(make<RewardRow>(RewardLook{.step = {104, 104}, .centred = true}), {270, top + 28});
        picture("activity_timeBg", {150, top + 134});
        put(_cdLabel, {168, top + 138});
        addActionButton({0, top + 182});
        centreAcross(*_button);
    }
    // The row can hold more cells than it shows, and the number of children tells how many from
    // the front are on view. The span points into the row's own vector, so don't keep it past the
    // next change of the prizes.
    std::span<const Ref<PrizeItem>> cellsShown() const {
        return {_prizes->cells.data(), size_t(_prizes->numChildren())};
    }

    ActivityBean _curData;
    Ref<GameTextField> _leaveTimes;

private:
    void showTaken(int count) { _leaveTimes->myHtmlText(substitute(getString("haveGetNum"), {count, total()})); }
    // The countdown is stopped in a closed window too, but the remaining steps need the children
    // of an open one.
    void showAllTaken() {
        _cdLabel->clear();
        if (!isOpened) return;
        claimable(false);
        showTaken(total());
        _cdLabel->htmlText("<b>" + getString("haveGetAll") + "</b>");
    }

    Ref<RewardRow> _prizes;
    // It runs before the first opening too: the tutorial waits for it.
    const Ref<TimerLabel> _cdLabel = make<TimerLabel>();
};

class Activity3DayPanel final : public TimedGiftPanel {
public:
    Activity3DayPanel() : TimedGiftPanel({.panelId = 13, .size = {540, 400}}, Chain::THREE_DAYS) {}

private:
    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(500, 280), {20, 44});
        addAdviser();
        centreAcross(*picture("activity_panelTitle_3Day", {0, -10}));
        picture("activity_3DayWord1", {36, 166});
        picture("activity_3DayWord2", {404, 166});
        addGift(166);
    }
    int total() const override { return int(UserData.activity3DayTotal); }
    void askAgain() override { LinkManager::to3Activity(false); }
    // Called last in update(), when the button and the cells are already set for the new gift.
    void decorate() override {
        playTitle(substitute(getString("threeDayDesc"), {total()}));
        for (const auto& cell : cellsShown()) cell->addEffect();
        if (_canClaim && UserData.newGuidIndex == GuideStep::THREE_DAYS_GIFT)
            NewGuide::getInstance().goOnTo(*_button);  // the wait that it points at first is over
    }
    // next() follows at once, without waiting for the celebrations to end.
    void celebrateThen(const Call& next) override {
        for (const auto& cell : cellsShown()) celebrate(*cell);
        next();
    }
    void btnHandler() override {
        if (_canClaim) return claim(_curData);
        guideOn();
        closePanel();
    }
    void endTimeHandler() override {
        // Outside the THREE_DAYS_GIFT step the base class deals with the end of the wait. At that
        // step no new chain is asked for here: the tutorial moves on instead, after closing the
        // window if it is open.
        if (UserData.newGuidIndex != GuideStep::THREE_DAYS_GIFT) return TimedGiftPanel::endTimeHandler();
        if (!isOpened && NewGuide::getInstance().pointsAt()) return;  // to this window, or on behind it
        if (isOpened) closePanel();
        guideOn();
    }
    static void guideOn() { NewGuide::getInstance().goOn(); }
};

class ActivityOnLinePanel final : public TimedGiftPanel {
public:
    ActivityOnLinePanel()
        : TimedGiftPanel({.panelId = 14, .size = {540, 320}, .title = "activity_panelTitle_onLine"}, Chain::ONLINE) {}

    void clear() override {
        TimedGiftPanel::clear();
        _leaveTimes->mytext("");
    }

private:
    enum Look { SUMMER = 3, SIXTH_YEAR = 6 };
    // A platform that is missing from the id list or from the table gives 0, which matches neither
    // look, so the window stays plain.
    static int platformLook() {
        const auto& ids = PlatformParam.PLATFORM_IDS;
        const auto here = std::ranges::find(ids, GameParam.pf, &PlatformParamState::PlatformId::pf);
        const auto* const platform = here == std::end(ids) ? nullptr : platformData().find(here->id);
        return platform ? platform->onlingNum : 0;
    }

    void initChildUI() override {
        put(PanelBgFactory::createGradualShape(500, 200), {20, 44});
        addGift(80);
        // addGift(80) places the count at 80, so it normally ends at 66. With the summer title it
        // goes down again by 15, to 81.
        _leaveTimes->y -= 14;  // a title above may push it down
        const int look = platformLook();
        const bool inGameHall = PlatformParam.isOnlyQQGame();
        if (look == SIXTH_YEAR) picture("activity_6", inGameHall ? Point{240, 36} : Point{14, 124});
        if (look != SUMMER || !inGameHall) return;
        centreAcross(*picture("activity_summerActiviityTitle", {0, 48}));
        _leaveTimes->y += 15;
    }
    int total() const override { return 10; }
    // The number of the gift is in the last two digits of the id: 204 gives 4.
    int numberOf(int actId) const override { return actId % 100; }
    void askAgain() override { LinkManager::toOnLineActivity(false); }
    void celebrateThen(const Call& next) override {
        const auto cells = cellsShown();
        // next is handed to the celebration of the last cell only, so that it is passed on once.
        // With no cells nothing would carry it and the chain would stop, so it is called directly.
        if (cells.empty()) return next();
        for (const auto& cell : cells) celebrate(*cell, cell == cells.back() ? next : Call{});
    }
    void btnHandler() override {
        if (_canClaim)
            claim(_curData);
        else
            closePanel();
    }
};

const PanelEntry<Activity3DayPanel> threeDays{"activity3DayPanel"};
const PanelEntry<ActivityOnLinePanel> online{"activityOnLinePanel"};

void takeChain(const Chain& chain) {
    TimedGiftPanel* window = nullptr;
    if (chain.kind == Chain::THREE_DAYS) window = panel<Activity3DayPanel>();
    if (chain.kind == Chain::ONLINE) window = panel<ActivityOnLinePanel>();
    // Set from each online chain here, and by getPrizeSuccess() after the last gift, where no
    // further chain is asked for.
    if (chain.kind == Chain::ONLINE) AnniversaryData.dayComplete = chain.isOver();
    if (window) window->update(chain.gifts);
}
const OnReply<&takeChain> onChain;
const ReplyToBuilt<&TimedGiftPanel::getPrizeSuccess> onGranted;

}  // namespace
