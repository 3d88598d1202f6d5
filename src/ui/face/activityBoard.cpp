/*
 * Keeps the activity icons at the left and top of the screen in step with the list the server
 * sends. show() rebuilds _left and _top from scratch: place() sorts each entry by its row in the
 * icon table and by the gates, and arrange() lays out what was collected. Icons are made once by
 * icon() and kept in _icons for later lists. Timers in _list take an icon away when its time is
 * up, while the one in _news asks for the next list.
 */
#include "ui/face/activityBoard.h"

#include "base/clock.h"
#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "gameWz4.h"
#include "globals/bossData.h"
#include "globals/campaignData.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "manager/link/platform.h"
#include "net/message/coupon.h"
#include "net/message/kingdom.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "ui/common/session.h"
#include "ui/face/activityGates.h"
#include "ui/face/activityIcons.h"
#include "ui/face/clipIcon.h"
#include "ui/face/dailyBonus.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/kit/offer.h"
#include "ui/kit/shell.h"

namespace {

enum : int {  // what the rules name
    PVP_SOUL = 1002,
    DAILY_BONUS = 27,
    FIRST_CHARGE = 232,
    WORLD_BOSS = 240,
    INVITE_FRIENDS = 274,
    KINGDOM = 385,
    FIREPOWER = 996,  // the last two have no icon
    COUPON = 998,
};
constexpr uint32_t INVITE_WINDOW = 259;

constexpr bool isInvite(int id) { return id == 201 || id == 202; }

Extent sizeOf(int id, const Container& icon) {
    const auto* const row = activityIcon(id);
    if (!row) return {59, 59};  // the buttons of the bar
    if (row->size.width > 0) return row->size;
    if (row->isClip) return {icon.width(), icon.height()};
    const auto& face = *icon.childAt(0);  // a red point on it takes no room
    return {face.width(), face.height()};
}

void askForList() {  // the board is never left; what he has been offered with the last list doesn't open again
    anew([] { Session::insistOnLast(CG_Get_Act_Type_ListMessage{}, wholeRun()); });
}

void openWorldBoss(bool on) {
    SuperBossData.isActive = on;
    EventManager::dispatchEvent(GameEvent(GameEvent::WORLD_BOSS_CHANGED));
}

}  // namespace

ActivityBoard::ActivityBoard() {
    mouseEnabled = _leftColumn->mouseEnabled = _topRows->mouseEnabled = false;
    put(_leftColumn, {232, 65});
    put(_topRows, {Global.GAME_WIDTH() - 240.0, 110});
    _arrow = put(clipIcon({"ActivityArrow", "iconMovie"},
                          [this] {
                              _isAllShow = !_isAllShow;
                              _arrow->scaleX = -_arrow->scaleX;
                              arrangeTop();
                          }),
                 {Global.GAME_WIDTH() - 150.0, 83});
    // The sign of scaleX follows _isAllShow: -1 while folded, 1 while unfolded. A click flips
    // both, so they must start as this pair.
    _arrow->scaleX = -1;
    _arrow->visible = false;
    EventManager::addEventListener(GameEvent::BEST_WAVE_CHANGED, _life, [this] { updateByWave(); });
    EventManager::addEventListener(GameEvent::LEVEL_UP, _life, askForList);  // it may bring what was held back
}

void ActivityBoard::show(const GC_Get_Act_Type_ListMessage& list) {
    // Ends the timers of the list before; otherwise an old one would remove an icon whose time the
    // new list has extended.
    _list.end();
    awaitNews();
    _left.clear();
    _top.clear();
    _invites.clear();
    // Must be known before the loop below, as place() leaves out what is reached through the
    // garden, wherever the garden stands in the list.
    _isGardenOpen = std::ranges::any_of(list.activities, [](const Activity& one) {
        return one.id == GARDEN && isOpenToPlayer(one.status) && one.millisecondsLeft.number() > 0;
    });
    // Closed first and opened again by placeTimed() if the new list has it, so a boss that is gone
    // from the list doesn't stay active.
    if (SuperBossData.isActive) openWorldBoss(false);

    addFixed();
    for (const auto& activity : list.activities) place(activity);
    _offersCoupon = false;
    if (!_invites.empty()) {
        addTop(INVITE_FRIENDS);
        showIn(INVITE_WINDOW, given(_invites));
    }
    for (const int id : iconsAt(IconPlace::last)) addTop(id);
    for (const int id : _unlisted) addTop(id);
    for (const int id : iconsAt(IconPlace::left)) _left.push_back(id);
    arrange();
    // showPoint() makes the entry in _points, even for a point that is off. Until then the
    // question goes out with each list that shows the icon.
    const bool isKnown = _points.contains(KINGDOM);  // whether a reward waits there from his last visit
    if (!isKnown && std::ranges::count(_top, KINGDOM)) Session::insistOnEach(CG_Act_Internal_OpenPanelMessage{});
}

// What begins later stands only in a later list. Most of it begins at a full or half hour, and a world boss may be
// beaten within minutes. The server's clock may be a little behind, and not all players are to ask at once.
void ActivityBoard::awaitNews() {
    constexpr double PAUSE = 300'000, SPREAD = 20'000;
    constexpr int64_t HALF_HOUR = 1'800'000, BEHIND = 5'000;
    // At 10:27:00 the remainder is 26:55, so 3:05 are left and the request goes out at 10:30:05
    // plus the random share. At 10:10:00 the 20:05 left exceed PAUSE, which then sets the time:
    // 10:15:00.
    const auto toHalfHour = double(HALF_HOUR - (epochMilliseconds() - BEHIND) % HALF_HOUR);
    _news.end();
    dueIn(_news, std::min(PAUSE, toHalfHour + randomNumber() * SPREAD), [this] {
        awaitNews();  // the server may refuse this one
        askForList();
    });
}

void ActivityBoard::addFixed() {
    if (PlatformParam.device != PlatformParam.D_MOBI && UserData.maxWaveId > 200) {  // the chat takes their place
        for (const auto& [id, button] : shell<IconButtonLayer>().takeTopButtons()) {
            _icons[id] = button;
            _top.push_back(id);
        }
        Global.gameWz4->chatShowInputForShortChat(true);
    }
    for (const int id : iconsAt(IconPlace::first)) addTop(id);
}

void ActivityBoard::place(const Activity& activity) {
    const int id = activity.id;
    const bool isOpen = isOpenToPlayer(activity.status);
    if (id == FIREPOWER) CampaignData.isFirepower = true;
    if (id == COUPON && isOpen && _offersCoupon) ask(CG_Get_Coupon_InfoMessage{});
    if (isHeldBack(id)) return;

    const auto* const icon = activityIcon(id);
    // An id without a row counts as timed, which is how the world boss reaches placeTimed().
    switch (icon ? icon->place : IconPlace::timed) {
        case IconPlace::badge:
            return placeBadge(id, 0);
        case IconPlace::secondBadge:
            return placeBadge(id, 1);
        case IconPlace::listed:
            addTop(id);
            if (id == DAILY_BONUS) askDailyBonus();
            return;
        case IconPlace::unending:
            if (isOpen) addTop(id);
            return;
        default:
            if (isOpen && !(_isGardenOpen && isInGarden(id))) placeTimed(activity);
    }
}

void ActivityBoard::placeBadge(int id, int slot) {
    const auto badge = icon(id);
    if (!badge) return;
    put(badge, {112 + 26.0 * slot, 27});  // behind the VIP level and the signs of a membership
    badge->scale(0.34);
}

void ActivityBoard::placeTimed(const Activity& activity) {
    const int id = activity.id;
    const double left = activity.millisecondsLeft.number();
    // An open invitation counts for the common icon and window in show() even with no time left;
    // its own icon at the top needs time and the status FOR_SOME.
    if (isInvite(id)) _invites.push_back(id);
    if (left <= 0) return;
    if (id == WORLD_BOSS)
        openWorldBoss(true);
    else if (id / 100 == 1 && icon(id))
        _left.push_back(id);
    else if (id >= 200 && (!isInvite(id) || activity.status == FOR_SOME))
        addTop(id);
    dueIn(_list, left, [this, id] { remove(id); });
}

void ActivityBoard::add(int id) {
    _unlisted.push_back(id);
    addTop(id);
    arrange();
}
// Keeps out duplicates and ids without an icon, which arrangeTop() would dereference. Id 1003 has
// two rows and so comes twice from iconsAt(), but enters once.
void ActivityBoard::addTop(int id) {
    if (icon(id) && !std::ranges::count(_top, id)) _top.push_back(id);
}
void ActivityBoard::remove(int id) {
    if (id == WORLD_BOSS) return openWorldBoss(false);
    std::erase(_left, id);
    std::erase(_top, id);
    arrange();
}

// Looks in _icons first, then makes the icon from the row that fits the platform; after a null
// result the next call tries again. The click function may keep the row's address, because the
// table lives as long as the program.
Ref<Container> ActivityBoard::icon(int id) {
    auto& made = _icons[id];
    const auto* const row = made ? nullptr : activityIcon(id);
    if (!row) return made;
    const auto open = [row] { openActivity(*row); };
    if (row->isClip) {
        const auto clip = clipIcon({row->symbol, "iconMovie"}, open);
        if (id == PVP_SOUL) clip->gotoAndStop(1);
        made = clip;
    } else {
        made = make<Button>(ButtonPictures::named(row->symbol), [open](Button&) { open(); });
    }
    if (!row->tip.empty()) tooltip(*made, getString(row->tip), 150);
    return made;
}

void ActivityBoard::arrange() {
    arrangeLeft();
    arrangeTop();
    updateByWave();
}

void ActivityBoard::arrangeLeft() {
    constexpr double STEP = 75;
    _leftColumn->removeChildren();
    double y = 0;
    for (const int id : _left) {
        const auto shown = icon(id);
        // Each place is 75 lower, and the row's shift comes on top: as third icon, 1002 stands at
        // (0, 150) + (100, -43) = (100, 107).
        shown->moveTo(Point{0, y} + activityIcon(id)->shift);
        _leftColumn->addChild(shown);
        y += STEP;
    }
}

void ActivityBoard::arrangeTop() {
    constexpr int PER_LINE = 6;
    std::vector<int> shown = _top;
    std::erase_if(shown, [](int id) { return !staysWhenFolded(id); });
    _arrow->visible = shown.size() < _top.size();
    if (_isAllShow) shown = _top;
    if (UserData.maxWaveId <= 20) placeAt(shown, FIRST_CHARGE, 2);

    _topRows->removeChildren();
    const bool isWide = PlatformParam.device != PlatformParam.D_MOBI;
    for (int i = 0; i < int(shown.size()); ++i) {
        const auto one = icon(shown[size_t(i)]);
        const auto [width, height] = sizeOf(shown[size_t(i)], *one);
        // Icons run from right to left, six to a line, and those of a line share their bottom
        // edge. With i = 7 the centre is at x = 43 - 65 - 15 = -37, and a height of 59 gives y =
        // 75 - 59 = 16.
        const double moved = i >= PER_LINE ? 15 : isWide && i >= 3 ? 35 : 0;
        one->moveTo({43 - 65 * (i % PER_LINE) - width / 2 - moved, 75 * (i / PER_LINE) - height});
        _topRows->addChild(one);
    }
}

void ActivityBoard::updateByWave() { _topRows->visible = _arrow->visible = UserData.maxWaveId > 5; }

// Uses find() so that asking for a point makes no icon; a call for an icon not made yet has no
// effect.
void ActivityBoard::showPoint(int id, bool on) {
    const auto found = _icons.find(id);
    if (found == _icons.end() || !found->second) return;
    auto& point = _points[id];
    if (!point) {
        point = Image::clip({"RedPointMc", "iconMovie"});
        point->moveTo({40, 2});
        point->scale(0.8);
    }
    found->second->setChild(point, on);
}

namespace {
void offerCoupon(const GC_Get_Coupon_InfoMessage& coupon) { offer(LinkManager::toQQBondPanel, coupon.num); }
const OnReply<&offerCoupon> onCoupon;
}  // namespace
