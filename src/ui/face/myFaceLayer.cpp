/*
 * Lays out the player's own buttons on the home screen and keeps up to date those that depend on
 * his VIP level, his best wave and his purse. The constructor puts everything in place; after that
 * two game events and the replies bound at the bottom drive the changes. News of activities and of
 * the union login is passed on to the shared ActivityBoard. _vipScore ties the loading of the
 * player to the purse replies, as the mark against which a payment is recognised.
 */
#include "ui/face/myFaceLayer.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "manager/link/events.h"
#include "manager/link/home.h"
#include "manager/link/linkWorld.h"
#include "manager/link/openings.h"
#include "manager/link/shops.h"
#include "net/message/loginGift.h"
#include "net/message/role.h"
#include "net/message/vip.h"
#include "net/occasion.h"
#include "ui/face/activityBoard.h"
#include "ui/face/buffMark.h"
#include "ui/face/fightButton.h"
#include "ui/face/hornStrips.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/face/loginButtons.h"
#include "ui/face/taskButton.h"
#include "ui/face/towerGroup.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/sceneManager.h"
#include "util/platformUtil.h"
#include "util/purse.h"

MyFaceLayer::MyFaceLayer() {
    const double right = Global.GAME_WIDTH() - 64.0;
    mouseEnabled = false;
    addChild(&shell<IconButtonLayer>());
    addChild(make<FightButton>());
    addChild(make<TowerGroup>());
    add(0, "button_toWorld", {right - 4, 534}, getString("intoWorldMapTip"),
        [] { SceneManager::enter(SceneType.WORLD_MAP); });
    put(_vip, {10, 34});
    add(2, "face_vipIcon", {8, 56}, getString("tip_vipBtn"), [] { LinkManager::toVip(true); });
    put(Ref(&shell<TaskButton>()), {74, 56});
    _dailyTasks =
        add(6, "face_verticalDailyIcon", {140, 56}, getString("dayTask"), [] { LinkManager::toVerticalDailyPanel(); });
    _liveness = add(8, "face_livenessIcon", {8, 122}, "Năng động", [] { LinkManager::toLivenessPanel(); });
    _mainTown = add(4, "face_mainTownIcon", {right, 374}, "Thành chính", LinkManager::toMainTownScene);
    _dailyActivity =
        add(7, "face_dailyActivityIcon", {right, 308}, "Hoạt động hằng ngày", [] { LinkManager::toDailyListPanel(); });
    addChild(&shell<LoginButtons>());
    addChild(&shell<ActivityBoard>());
    put(Ref(&shell<BuffMark>()), {Global.GAME_WIDTH() / 2.0 + 110, 4});
    addChild(&shell<HornStrips>());

    EventManager::addEventListener(GameEvent::PLAYER_LOADED, _life, [this] {
        // On an ordinary load the score becomes the mark, so points he already had do not count as
        // a payment.
        if (!Occasion.isAnew) _vipScore = UserData.vipScore;  // else showPurchase() is yet to tell of it
        updateVip();
        updateByWave();
    });
    EventManager::addEventListener(GameEvent::BEST_WAVE_CHANGED, _life, [this] { updateByWave(); });
    // add() has put all the wave buttons on screen, so this sorts them before the first event
    // arrives.
    updateByWave();
}

Ref<Button> MyFaceLayer::add(uint32_t id, std::string_view look, Point at, std::string_view tip, Call press) {
    // The button's handler takes a Button&, a Call takes nothing; the lambda bridges the two and
    // keeps its own copy of press.
    const auto made = put(make<Button>(ButtonPictures::named(look, "_default"), [press](Button&) { press(); }), at);
    made->id = id;
    tooltip(*made, tip, 150);
    return made;
}

void MyFaceLayer::updateVip() {
    // Level 0 leaves the text empty, so just the membership signs remain; level 3 reads "VIP3".
    const std::string level = UserData.vipLv() ? "VIP" + std::to_string(UserData.vipLv()) : "";
    _vip->setIconHtmlText(PlatformUtil::signsHtml(PlatformUtil::myMembership()) +
                          "<font size='14' color='#FEEF00'><b>" + level + "</b></font>");
}

void MyFaceLayer::updateByWave() {
    // At wave 21 none of the three is shown, from 22 the first two, from 201 the daily activities
    // as well.
    setChild(_mainTown, UserData.maxWaveId > 21);
    setChild(_liveness, UserData.maxWaveId > 21);
    setChild(_dailyActivity, UserData.maxWaveId >= 201);
}

void MyFaceLayer::updateActivities(const GC_Get_Act_Type_ListMessage& list) {
    constexpr int OTHER_TASKS = 384;
    if (UserData.hasActivity(OTHER_TASKS))
        _dailyTasks->resetBgBitmapData({ResourceManager::getBitmapData("face_verticalDailyIcon1")});
    shell<ActivityBoard>().show(list);
}

void MyFaceLayer::addIwanButton(const GC_IS_IWAN_AUTHORMessage& platforms) {
    constexpr int UNION_LOGIN = 1000;
    if (platforms.flag == 1) shell<ActivityBoard>().add(UNION_LOGIN);
    // The request goes out whatever the flag says.
    ask(CG_Loading_PositionInfoMessage{});
}

void MyFaceLayer::showPurchase(const GC_Loading_FB_RoleMessage& purse, const PurseAsked& asked) {
    updateVip();
    LinkManager::refreshUserData();
    // The points may have reached their top.
    const bool hasPaid = std::exchange(_vipScore, purse.vipScore) != purse.vipScore || countOf(purse.gold) > asked.gold;
    // The exchange stands left of the || and so runs on each reply, which moves the mark along
    // even when nothing was paid. With a mark of 100, a reply of 150 points is a payment, and the
    // same reply repeated is not. With equal points, gold of 500 against 450 at the time of asking
    // still counts.
    if (!hasPaid) return;
    askWhatHeHas();   // a higher rank grants more
    askForWindows();  // what they promise for a payment can be claimed now, and so can tasks
    if (!UserData.inTutorial()) anew([] { LinkManager::toMainTask(false); });
}

namespace {
const ReplyTo<&MyFaceLayer::updateActivities> onActivities;
const ReplyTo<&MyFaceLayer::addIwanButton> onUnion;
const ReplyTo<&MyFaceLayer::showPurchase> onPurchase;
const ReplyTo<&MyFaceLayer::showVip> onVip;
}  // namespace
