#include "ui/face/activityBoard.h"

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
#include "net/reply.h"
#include "ui/face/activityGates.h"
#include "ui/face/activityIcons.h"
#include "ui/face/clipIcon.h"
#include "ui/face/dailyBonus.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/shell.h"

namespace {

enum : int {  // icons that the rules name
    MEMBER = 1003,
    PLATFORM_VIP = 997,
    THR366 = 14,
    HALL_BOND = 16,
    COMMANDER = 25,
    DAILY_BONUS = 27,
    FIRST_CHARGE = 232,
    WORLD_BOSS = 240,
    INVITE_FRIENDS = 274,
    UPGRADE_OFFER = 999,
    PVP_SOUL = 1002,
};
constexpr uint32_t INVITE_WINDOW = 259;

constexpr bool isInvite(int id) { return id == 201 || id == 202; }

struct Size {
    double width, height;
};
Size sizeOf(int id, const DisplayObject& icon) {  // an animated icon changes its own with its frames
    constexpr int clips[]{997, 230, 238, 232, 234, 235, 220,   4,     22,   240,
                          242, 247, 261, 266, 268, 306, 10008, 10009, 10010};
    if (std::ranges::count(clips, id)) return {59, 59};
    if (id == 233) return {59, 72};
    return {icon.width(), icon.height()};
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
    _arrow->scaleX = -1;
    _arrow->visible = false;
    EventManager::addEventListener(GameEvent::BEST_WAVE_CHANGED, _life, [this] { updateByWave(); });
}

void ActivityBoard::show(const GC_Get_Act_Type_ListMessage& list) {
    _list.end();
    _left.clear();
    _top.clear();
    _invites.clear();
    _isGardenOpen = std::ranges::any_of(list.activities, [](const Activity& one) {
        return one.id == GARDEN && isOpenToPlayer(one.status) && one.millisecondsLeft.number() > 0;
    });
    if (SuperBossData.isActive) openWorldBoss(false);

    addFixed();
    for (const auto& activity : list.activities) place(activity);
    if (!_invites.empty()) {
        addTop(INVITE_FRIENDS);
        showIn(INVITE_WINDOW, given(_invites));
    }
    addTop(THR366);
    for (const int id : _unlisted) addTop(id);
    for (const int id : {COMMANDER, PVP_SOUL}) _left.push_back(id);
    arrange();
}

void ActivityBoard::addFixed() {
    if (PlatformParam.device != PlatformParam.D_MOBI && UserData.maxWaveId > 200) {  // the chat takes their place
        for (const auto& [id, button] : shell<IconButtonLayer>().takeTopButtons()) {
            _icons[id] = button;
            _top.push_back(id);
        }
        Global.gameWz4->chatShowInputForShortChat(true);
    }
    for (const int id : {10, 1001, 5, 9, 233, int(MEMBER)}) addTop(id);
}

void ActivityBoard::place(const Activity& activity) {
    const bool isGrown = UserData.level >= 20, isOpen = isOpenToPlayer(activity.status);
    switch (activity.id) {
        case 404:
            return addTop(PLATFORM_VIP);
        case UPGRADE_OFFER:
            return isOpen && UserData.level > 70 ? addTop(UPGRADE_OFFER) : void();
        case 996:
            CampaignData.isFirepower = true;
            return;
        case 998:  // a coupon of the platform
            return isOpen ? ask(11250) : void();
        case HALL_BOND:
        case 454:
            return addTop(activity.id);
        case DAILY_BONUS:
            if (isGrown) {
                addTop(DAILY_BONUS);
                askDailyBonus();
            }
            return;
        case 311:
            return isGrown ? addTop(activity.id) : void();
        case 317:
            return isGrown && UserData.vipLv() <= 6 ? addTop(activity.id) : void();
        case 28:  // a reward for each day, of each platform its own
        case 29:
        case 30:
            return isGrown ? addTop(activity.id) : void();
        case 401:  // and what else it gives
        case 402:
            return isGrown ? placeBadge(activity.id, 0) : void();
        case 403:
            return placeBadge(activity.id, 1);
        default:
            if (isOpen && !isHeldBack(activity.id) && !(_isGardenOpen && isInGarden(activity.id))) placeTimed(activity);
    }
}

void ActivityBoard::placeBadge(int id, int slot) {
    const auto badge = icon(id);
    if (!badge) return;
    put(badge, {112 + 26.0 * slot, 32});  // behind the VIP level and the signs of a membership
    badge->scale(0.4);
}

void ActivityBoard::placeTimed(const Activity& activity) {
    constexpr double TOO_FAR = 2e9;  // nobody plays that long
    const int id = activity.id;
    const double left = activity.millisecondsLeft.number();
    if (isInvite(id)) _invites.push_back(id);
    if (left <= 0) return;
    if (id == WORLD_BOSS)
        openWorldBoss(true);
    else if (id / 100 == 1 && icon(id))
        _left.push_back(id);
    else if (id >= 200 && (!isInvite(id) || activity.status == FOR_SOME))
        addTop(id);
    if (left < TOO_FAR) after(_list, left, [this, id] { remove(id); });
}

void ActivityBoard::add(int id) {
    _unlisted.push_back(id);
    addTop(id);
    arrange();
}
void ActivityBoard::addTop(int id) {
    if (icon(id) && !std::ranges::count(_top, id)) _top.push_back(id);
}
void ActivityBoard::remove(int id) {
    if (id == WORLD_BOSS) return openWorldBoss(false);
    std::erase(_left, id);
    std::erase(_top, id);
    arrange();
}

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
        shown->moveTo(id == PVP_SOUL ? Point{100, y - 43} : Point{0, y});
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
        const double moved = i >= PER_LINE ? 15 : isWide && i >= 3 ? 35 : 0;
        one->moveTo({43 - 65 * (i % PER_LINE) - width / 2 - moved, 75 * (i / PER_LINE) - height});
        _topRows->addChild(one);
    }
}

void ActivityBoard::updateByWave() { _topRows->visible = _arrow->visible = UserData.maxWaveId > 5; }

void ActivityBoard::showPoint(int id, bool on) {
    const auto found = _icons.find(id);
    if (found == _icons.end() || !found->second) return;
    auto& point = _points[id];
    if (!point) {
        point = clip({"RedPointMc", "iconMovie"}, {40, 2});
        point->scale(0.8);
    }
    found->second->setChild(point, on);
}

namespace {
void offerCoupon(const GC_Get_Coupon_InfoMessage& coupon) {
    if (mayOpenUnasked()) LinkManager::toQQBondPanel(coupon.num);
}
const OnReply<&offerCoupon> onCoupon;
}  // namespace
