/*
 * Shows the town map in its day or night look and keeps the counters above some of its houses up
 * to date. enter picks the picture and subscribes to game events; arrived then scales the picture,
 * places the signs and asks the server for the beacon state. Both beacon replies end in
 * updataFenghuoNum, which sets the claims left, the fire and the countdown. When the countdown
 * ends, cdEnd asks again and the next reply starts the cycle anew.
 */
#include "ui/scene/mainTownScene.h"

#include "base/clock.h"
#include "base/lang.h"
#include "base/seconds.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/soundManager.h"
#include "globals/bossData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/bosses.h"
#include "manager/link/openings.h"
#include "manager/tooltipManager.h"
#include "net/message/beacon.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/townHouses.h"
#include "ui/uiManager.h"
#include "util/purse.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

namespace {

constexpr int CLAIMS = 5;
constexpr double SIGN_WIDTH = 130, LINE = 16;

// Night runs from 19:00 to 05:59 local time, so the range crosses midnight and needs an "or": 23
// passes the first test, 3 passes the second, 12 neither.
bool isNight() {
    const int hour = localTime(epochMilliseconds()).hour;
    return hour >= 19 || hour < 6;
}

std::string left(int count) { return substitute(getString("mainTown_tip"), {count}); }

}  // namespace

MainTownScene::MainTownScene() {
    const auto counter = [this] {
        const auto field = text({.width = SIGN_WIDTH, .size = 11, .align = "center"});
        TextStyle::addTextFrame(field);
        _ground->addChild(field);
        return field;
    };
    _pvpNum = counter();
    _arenaNum = counter();
    _fenghuoNumTxt = counter();
    _cdLabel->defaultTextFormat(TextStyle::getTextFormat(0xffffff, 11, false, "center", 4, 2, "Arial Black"));
    _cdLabel->autoSize(AutoSize::None);
    _cdLabel->resize(200, 20);
    TextStyle::addTextFrame(_cdLabel);
    _ground->addChild(_cdLabel);
}

void MainTownScene::enter() {
    UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 90.0, Global.GAME_HEIGHT - 90.0});
    const bool night = isNight();
    showPlace(night ? "MainTownNight" : "MainTown", night ? "MainTown" : "MainTownNight");
    if (GlobalVarData.isOpenThousandTower) after(current, 400, [] { LinkManager::toThousandTowerPanel(); });
    SoundManager::playMusic(night ? "dorvakelin/CityNight" : "dorvakelin/City2", 0);

    for (const auto change : {GameEvent::BEST_WAVE_CHANGED, GameEvent::LEVEL_UP, GameEvent::WORLD_BOSS_CHANGED})
        EventManager::addEventListener(change, current, [this] { update(); });
    onHoldingsChange(current, [this] { update(); });
}

void MainTownScene::clear() {
    TooltipManager::closeTip();
    _pvpNum->myHtmlText("");
    _arenaNum->myHtmlText("");
    // enter reads this flag to open the tower panel, so it is dropped here to keep a later visit
    // from opening it again.
    GlobalVarData.isOpenThousandTower = false;
}

void MainTownScene::exit() {
    PanScene::clear();
    SoundManager::stopMusic();
}

void MainTownScene::arrived() {
    // The signs take their places from the bounds of the houses, which change when the picture is
    // scaled, so fit has to come first.
    fit();
    sign(*_pvpNum, "pvpHero");
    sign(*_arenaNum, "arena");
    sign(*_fenghuoNumTxt, "fenghuoTower", 2);
    sign(*_cdLabel, "fenghuoTower");
    if (auto* const fire = dynamic_cast<Container*>(house("fireMc"))) fire->mouseEnabled = fire->mouseChildren = false;
    update();
    askWithScene([this] {
        if (UserData.level >= BEACON_LEVEL) Session::insistOnLast(CG_Beacon_OpenMessage{}, current);
    });
}

// Covers the screen, whatever its shape, and begins in the middle.
void MainTownScene::fit() {
    // Dividing by the present scale gives the natural size, so a second call doesn't build on the
    // first one's enlargement.
    const double width = _picture->width() / _picture->scaleX, height = _picture->height() / _picture->scaleY;
    if (width <= 0 || height <= 0) return;
    const double screenWidth = Global.GAME_WIDTH(), screenHeight = Global.GAME_HEIGHT;
    // The larger ratio wins so that neither side leaves a gap, and 1.0 keeps the picture from
    // shrinking. A natural 1000 by 600 on a screen of 1500 by 750 gives 1.5 and 1.25, so it
    // becomes 1500 by 900, hangs over by 150 in height, and the ground starts at y -75.
    _picture->scale(std::max({1.0, screenWidth / width, screenHeight / height}));
    const double overWidth = std::trunc(_picture->width() - screenWidth),
                 overHeight = std::trunc(_picture->height() - screenHeight);
    _reach = {-overWidth, -overHeight, overWidth, overHeight};
    _ground->moveTo({-overWidth / 2, -overHeight / 2});
}

// Centres the field on the house, line steps of LINE above its top: with the top at 200, the
// beacon's count goes to y 168 and its countdown to 184. If the house isn't found, the field stays
// where it is.
void MainTownScene::sign(GameTextField& field, std::string_view name, int line) {
    const auto* const place = house(name);
    if (!place) return;
    const Box box = place->boundsIn(*_ground);
    field.moveTo({box.centre().x - field.width() / 2, box.y - line * LINE});
}

void MainTownScene::chosen(std::string_view house) { enterTownHouse(house, *this); }

void MainTownScene::tip(std::string_view name, std::string_view html) {
    if (auto* const target = house(name)) tooltip(*target, html, 180);
}

void MainTownScene::update() {
    showTownTips(*this);
    _pvpNum->myHtmlText(UserData.maxWaveId >= PVP_WAVE ? left(int(UserData.pvpOrderNum)) : "");
    _arenaNum->myHtmlText(isArenaOpen() ? left(int(UserData.arenaBattleNum)) : "");
}

void MainTownScene::updataFenghuoNum(int usedClaims, Long wait) {
    // With 3 claims used, 2 are left: the fire burns and the label counts down the wait. With 5
    // used none is left, so the fire is hidden on frame 1 and the countdown is taken off the
    // ground.
    _fenghuoNum = CLAIMS - usedClaims;
    const bool burns = _fenghuoNum > 0;
    _fenghuoNumTxt->myHtmlText(burns ? left(_fenghuoNum) : "Đã hết số lần!");
    if (auto* const fire = dynamic_cast<Clip*>(house("fireMc"))) {
        fire->visible = burns;
        if (burns)
            fire->play();
        else
            fire->gotoAndStop(1);
    }
    _cdLabel->prefixText("Thời gian chờ nhận: ");
    _cdLabel->countDown(_fenghuoNum ? wholeSeconds(wait.value()) : 0, [this] { cdEnd(); });
    _ground->setChild(_cdLabel, _fenghuoNum != 0);
}

void MainTownScene::cdEnd() {
    _cdLabel->clear();
    send(CG_Beacon_OpenMessage{});
}

// No claim goes out before the first beacon reply, since _fenghuoNum starts at 0, nor while the
// countdown still has time left.
void MainTownScene::claimBeacon() {
    if (_fenghuoNum >= 1 && !_cdLabel->leaveTime())
        send(CG_Beacon_RewardMessage{});
    else
        AutoTip::addItem("Đang trong thời gian chờ, hoặc đã hết số lượt nhận!");
}

namespace {

template <class Reply>
void takeBeacon(const Reply& state) {
    scene<MainTownScene>().updataFenghuoNum(state.usedClaims, state.wait);
}

void claimed(const GC_Beacon_RewardMessage& state) {
    takeBeacon(state);
    AutoTip::claimed();
}

const SceneEntry<MainTownScene> entry{SceneType.MAIN_TOWN_SCENE};
const OnReply<&takeBeacon<GC_Beacon_OpenMessage>> onBeacon;
const OnReply<&claimed> onClaim;

}  // namespace
