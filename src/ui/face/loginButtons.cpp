/*
 * Shows and hides the gift buttons as the server reports on each gift chain. The buttons are made
 * hidden, and replies or updateRobFood bring them up. Two places are shared: the 7-day button with
 * the daily sign, and the 3-day button with the online gift, where the second of each pair waits
 * for the first to go. _week keeps the last 7-day list, so that a claim can redraw the button
 * without asking again.
 */
#include "ui/face/loginButtons.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "data/rob.h"
#include "globals/userData.h"
#include "manager/link/closed.h"
#include "manager/link/daily.h"
#include "net/serviceManager.h"
#include "runtime/html.h"
#include "ui/common/autoTip.h"
#include "ui/common/newGuide.h"
#include "ui/common/session.h"
#include "ui/kit/replyTo.h"

namespace {

void guided() { NewGuide::getInstance().goOn(); }

void hideTime(ButtonIcon& button) { button.timerLabel->clear(); }

bool waits(const ActivityBean& gift) { return gift.state == gift.READY; }

}  // namespace

LoginButtons::LoginButtons() {
    mouseEnabled = false;
    const double right = Global.GAME_WIDTH() - 64.0;
    const Point first{right, 86}, second{right, 160}, third{right, 234};
    _days7 = add("activity_7btn_default", first, "Quà 7 ngày", [] {
        LinkManager::to7Activity();
        guided();
    });
    _sign = add("activity_signBtn_default", first, getString("tip_daySignBtn"), [] { LinkManager::toDailySign(); });
    _days3 = add("activity_3btn_default", second, "Quà 3 ngày", [] {
        LinkManager::to3Activity();
        guided();
    });
    _online =
        add("activity_3btn_default", second, getString("tip_dayGiftBtn"), [] { LinkManager::toOnLineActivity(); });
    write(*_online, "activity_day_default");
    _robFood = add("activity_robFoodBtn_default", third, "Cướp lương", [this] { clickRobFood(); });
    _oldGift = add("face_oldGiftIcon", {8, 300}, getString("thankGift"),
                   [] { Session::sendOrAsk(CG_Old_User_Get_GiftMessage{}, CG_Old_User_Gift_InfoMessage{}); });
}

Ref<ButtonIcon> LoginButtons::add(std::string_view look, Point at, std::string_view tip, Call press) {
    const auto made = put(make<ButtonIcon>(ButtonPictures::named(look), [press](Button&) { press(); }), at);
    tooltip(*made, tip, 150);
    made->visible = false;
    return made;
}

void LoginButtons::write(Button& button, std::string_view word) {
    constexpr double DOWN = 23;
    button.setIcon2(word, {0, DOWN});
}

void LoginButtons::clickRobFood() { LinkManager::toRobFood(); }

void LoginButtons::updateRobFood(int left, int seconds, int loot, std::string_view target,
                                 const RobFoodTemplateData* row) {
    // The tip is written anew on each call. Row, target and loot add a line only when given, so
    // updateRobFood(3) leaves just the title and the 3 raids left. The target's name is escaped
    // because the tip is HTML.
    std::string tip = substitute("Cướp lương<br>Còn {0} lượt", {left});
    if (row) tip += "<br>" + row->name;
    if (!target.empty()) tip += "<br>Mục tiêu: " + escapeHtml(target);
    if (loot) tip += substitute("<br>Đã cướp: {0}", {loot});
    tooltip(*_robFood, tip, 150);
    _robFood->timeText(seconds, hideTime);
    _robFood->visible = true;
}

void LoginButtons::update(const GC_Get_Activity_InfoMessage& info) {
    const bool isOn = !info.isOver();
    switch (info.kind) {
        case GC_Get_Activity_InfoMessage::SEVEN_DAYS:
            // The whole list is kept because showWeek judges the days together. This chain has no
            // countdown, so it returns before the timer below.
            _week = info.gifts;
            return showWeek();
        case GC_Get_Activity_InfoMessage::THREE_DAYS:
            _days3->visible = isOn;
            // The online chain takes over the place of the 3-day one, so its state is asked for as
            // soon as that one is over.
            if (!isOn) return Session::insistOnEach(CG_Get_Activity_InfoMessage{info.ONLINE});
            break;
        case GC_Get_Activity_InfoMessage::ONLINE:
            // This reads what the last 3-day reply left behind: while that button is visible, the
            // online one stays hidden even if its chain is on.
            _online->visible = isOn && !_days3->visible;
            break;
    }
    // The first gift's param goes on as the seconds to count. A chain that is on has to bring at
    // least one gift, as front() of an empty list is undefined.
    if (isOn) update3DayLeaveTime(info.kind, info.gifts.front().param);
}

void LoginButtons::takenDay(const GC_Act_RewardMessage& claim) {
    // Claims of other kinds leave _week alone, since an actId is looked up here only among the
    // seven days.
    if (claim.kind != GC_Get_Activity_InfoMessage::SEVEN_DAYS) return;
    for (auto& gift : _week)
        if (gift.actId == claim.actId) gift.state = gift.TAKEN;
    showWeek();
}

void LoginButtons::showWeek() {
    // For an empty list all_of is true, so with no days the 7-day button hides and the daily sign
    // shows.
    _days7->visible = !std::ranges::all_of(_week, &ActivityBean::isPast);
    // A single READY day is enough for the default word; with none the disable one is written.
    write(*_days7, std::ranges::any_of(_week, waits) ? "activity_7day_default" : "activity_7day_disable");
    _sign->visible = !_days7->visible;  // it takes that place afterwards
}

void LoginButtons::update3DayLeaveTime(int32_t kind, int seconds, bool todayDone) {
    // A kind other than THREE_DAYS goes to the online button. todayDone outranks the kind when the
    // word is chosen: both buttons then get activity_3day_disable.
    const bool isThreeDays = kind == GC_Get_Activity_InfoMessage::THREE_DAYS;
    const auto& chain = isThreeDays ? _days3 : _online;
    const auto* const waiting = isThreeDays ? "activity_3day_default" : "activity_day_default";
    write(*chain, todayDone ? "activity_3day_disable" : waiting);
    chain->timeText(seconds, hideTime);
}

void LoginButtons::updateOldGift(const GC_Old_User_InfoMessage& info) { _oldGift->visible = info.waits; }
void LoginButtons::takenOldGift(const GC_Old_User_Get_GiftMessage&) {
    // The claim's own reply hides the button, with no need for another GC_Old_User_InfoMessage.
    _oldGift->visible = false;
    AutoTip::claimed();
}

namespace {
const ReplyTo<&LoginButtons::update> onGifts;
const ReplyTo<&LoginButtons::takenDay> onDay;
const ReplyTo<&LoginButtons::updateOldGift> onOldGift;
const ReplyTo<&LoginButtons::takenOldGift> onTaken;
}  // namespace
