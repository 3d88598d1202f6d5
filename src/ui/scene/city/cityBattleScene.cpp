/*
 * Runs the city-robbing map: it lays out the cities, shows what the server says of them and sends
 * the player's moves back. A zone message brings the general state and makes the scene ask who
 * owns the cities, while later replies and pushes change single parts of it. Standing, cooldown
 * and cheers are kept in CityConstData, which the panels and the city buttons read as well. The
 * cities exist only between enter() and clear(). Once the event is over, a cover lies on the map
 * and the silver can be claimed.
 */
#include "com/zolt/global/global.h"
#include "globals/constObject.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/cooldown.h"
#include "net/socketServerManager.h"
#include "runtime/graphics.h"
#include "runtime/html.h"
#include "ui/common/session.h"
#include "ui/component/backButtton.h"
#include "ui/component/buttonIcon.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/scene/city/cityUtil.h"
#include "ui/scene/city/cityViews.h"
#include "ui/scene/warScene.h"
#include "util/textStyle.h"

namespace {

using Info = CityBattleInfoView;

// The map on which the countries rob each other's cities. The server pushes what happens there over the socket.
class CityBattleScene final : public WarScene, public Shows<int> {
public:
    CityBattleScene() {
        const double right = Global.GAME_WIDTH();
        _map = put(make<View>(), {Global.STAGE_MOVECENTER() + 0.0, 0});
        picture("cityMain_titleWord", {right / 2 - 110, 2}, {220, 36});
        _time = put(make<TimerLabel>("Kết thúc sau: "), {right / 2 - 125, 38});
        _time->defaultTextFormat(TextStyle::getTextFormat(Ink::plain, 20, true));
        _info = put(make<Info>(), {6, 6});
        _rob = timedButton(1, {98, 516}, [] {
            Session::sendOrAsk(CG_Robcity_RobMessage{}, CG_Robcity_MyZoneMessage{});  // he may stand elsewhere by now
        });
        _cheer = timedButton(2, {208, 516}, [this] { cheer(); });
        button(
            {.at = {318, 516}, .word = "cityMain_citybtn3_default", .background = "button_cityBtn2_default", .id = 3},
            [this] {
                LinkManager::toCityBattleReportPanel();
                _unread->visible = false;
            });
        _unread = picture("cityMain_newReport", {385, 504}, {34, 18});
        // The glow lies at the same point as the rob button and is put after it, so it must not
        // take the mouse or the button would get no clicks.
        _glow = clip({"MyBtnMc", "CityBattleMc"}, {98, 516});
        _glow->mouseEnabled = _glow->mouseChildren = false;
        _cover = put(make<View>(), {});
        auto& veil = _cover->put(make<Shape>(), {})->graphics();
        veil.beginFill(0x000000, 0.2);
        veil.rect({0, 0, right, double(Global.GAME_HEIGHT)});
        veil.endFill();
        _cover->picture("cityMain_over", {right / 2 - 180, 200}, {360, 70});
        // Put after the cover, so that its claim button is not under the veil when the event is
        // over.
        _profit = put(make<CityBattleProfitView>(), {right - 194, 6});
    }

    // Only the end is acted on at once; any other value just records that the event runs. enter()
    // hides the cover and then checks the flag again, so an end told before it is not lost.
    void show(int infoType) override {
        _isRunning = infoType != 0;
        if (!_isRunning) showMask();
    }
    void enter() override {
        for (int row = 0; row < CityUtil::ROWS; ++row)
            for (int i = 0; i < CityUtil::numFuns(row); ++i) {
                // Row and place make the id, both counted from 1: row 0, i 0 is 11; row 3, i 6 is
                // 47; row 6, i 0 is 71. CityUtil::homeOf() relies on these numbers.
                const int id = (row + 1) * 10 + i + 1;
                _cities[id] =
                    _map->put(make<CityItem>(id, [this](CityItem& city) { pick(city); }), CityUtil::placeOf(row, i));
            }
        auto& socket = SocketServerManager::getInstance();
        socket.whenLost([] { AutoTip::addItem("Mất kết nối chiến trường, bản đồ sẽ không tự cập nhật."); });
        socket.connect();
        showBackdrop({"cityMain_cityBg", "pvpMap/cityWorldScene.jpg"});
        _cover->visible = _unread->visible = _glow->visible = false;
        _time->countDown(0);
        if (!_isRunning) showMask();
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 500});
    }
    // Undoes enter() and empties the panels. _isRunning goes back to true, so the next visit
    // starts uncovered unless show(0) is called before it.
    void clear() override {
        SocketServerManager::getInstance().close();
        _cities.clear();
        _map->removeChildren();
        _time->clear();
        _rob->timeText(0);
        _cheer->timeText(0);
        _glow->gotoAndStop(1);
        clearBackdrop();
        _info->clear();
        _profit->clear();
        _isRunning = true;
    }

    // Takes the general state of the event. It is also the way back to a true picture after a rob
    // or cheer request, both of which name this message as the one to ask for.
    void updata(const GC_Robcity_MyZoneMessage& zone) {
        const Call ends = [this] {
            show(0);
            updataBtnEffect();
        };
        // Must be read before countDown() replaces the remaining time. With 2 seconds left here
        // and an actEndTime of 0, the end is carried out by hand below; with 0 left already, it is
        // not carried out again.
        const bool isOver = _time->leaveTime() && zone.actEndTime <= 0;  // a moment before the countdown gets there
        _time->countDown(zone.actEndTime, ends);
        if (isOver) ends();
        _info->updata(zone);
        _profit->silverNum(zone.silverNum);
        // standIn() rechecks the glow against the old cooldown; waitToRob() below stores the new
        // one and checks once more, so the last look has both values.
        standIn(zone.myCityId);
        markRich(zone.richCityId);
        waitToRob(zone.robCd);
        showCheers(zone.buffNum, zone.guwuCd);
        _unread->visible = zone.hasReport == 1;
        send(CG_Robcity_CityProMessage{});
    }
    // Recolours the cities and counts them by country. Owners 11:1, 12:1 and 47:2 give {2, 1, 0};
    // a city with any other owner is coloured but not counted.
    void updataList(const GC_Robcity_CityProMessage& list) {
        std::array<int, 3> held{};
        for (const auto& [cityId, country] : list.owners) {
            // Skips ids that are not on the map. It also keeps the subscript below from inserting
            // an empty Ref, for instance when the list comes after clear().
            if (!_cities.contains(cityId)) continue;
            _cities[cityId]->state(country);
            if (country >= 1 && country <= 3) ++held[country - 1];
        }
        _info->updataNum(held);
    }
    // The meaning of param depends on the kind: a city id, a flag of 1 for an unread report, or
    // seconds to wait.
    void updataMyCity(const GC_Robcity_SendMessage& push) {
        if (push.kind == push.MOVED) {
            standIn(push.param);
            _info->updataTotalNum(push.param, push.second);
            unprompted([] { send(CG_Robcity_CityProMessage{}); });
        }
        if (push.kind == push.REPORT) _unread->visible = push.param == 1;
        if (push.kind == push.CHEERS_OVER) showCheers(0, 0);
        if (push.kind == push.ROB_COOLDOWN) waitToRob(push.param);
    }
    void updataRichCity(const GC_Robcity_NewRichCityMessage& rich) {
        markRich(rich.richCityId);
        _info->updataCd(Info::RICH, rich.richCd);
    }
    void updatadetectCdCity(const GC_Robcity_ViewCityMessage& view) { _info->updataCd(Info::VIEW, view.detectCd); }
    // The outcome of an attack: the player now stands in the attacked city, both waits start anew,
    // and the gold ring moves to that city from wherever it was.
    void updataBattle(const GC_Robcity_RunCityMessage& attack) {
        _info->updataCd(Info::ATTACK, attack.runCd);
        _info->updataTotalNum(attack.cityId, attack.cityNum);
        standIn(attack.cityId);
        waitToRob(attack.robCd);
        for (const auto& [id, city] : _cities) {
            city->markFought(id == attack.cityId);
            city->unshowBtn();
        }
        // A win takes its text by kind, so kind 2 reads "city_success2"; all defeats share one
        // text.
        const std::string key = attack.win == 1 ? "city_success" + std::to_string(attack.kind) : "city_cityfail";
        AlertNotice::show(substitute(getString(key), {escapeHtml(attack.name)}));
        send(CG_Robcity_CityProMessage{});
    }
    void RobSucess(const GC_Robcity_RobMessage& robbed) {
        waitToRob(robbed.robCd);
        _profit->silverNum(robbed.silver);
    }
    void GuwuSucess(const GC_Robcity_guwuMessage& cheered) { showCheers(cheered.guWuNum, cheered.guCd); }
    void getAwardSuccess(const GC_Robcity_getAwardMessage&) {
        _profit->silverNum(0);
        AutoTip::claimed();
    }
    // The kind is taken from the request that was sent, not from the reply. Whatever is not the
    // attack wait is treated as the view wait.
    void speedCdSuccess(const GC_Reduce_CDMessage&, const CG_Reduce_CDMessage& asked) {
        _info->updataCd(asked.kind == ConstantType.CD_UP_TYPE_CITYBATTLE ? Info::ATTACK : Info::VIEW, 0);
    }

private:
    // The number picks the picture and the tooltip, while the id counts from 0: number 2 uses
    // "cityMain_citybtn2_default" and "city_tips2" and gets id 1.
    Ref<ButtonIcon> timedButton(int number, Point at, Call click) {
        const auto made =
            put(make<ButtonIcon>(ButtonPictures::named("button_cityBtn2_default"), [click](Button&) { click(); }), at);
        made->id = uint32_t(number - 1);
        made->setIcon2("cityMain_citybtn" + std::to_string(number) + "_default");
        tooltip(*made, getString("city_tips" + std::to_string(number)), 200);
        return made;
    }
    static void countDownOver(ButtonIcon& button, int seconds, std::function<void(ButtonIcon&)> end) {
        button.timeText(seconds, std::move(end));
        button.timerLabel->y = -20;  // its middle is taken by its word
    }
    void cheer() {
        if (CityConstData.guWuNum >= CityUtil::MOST_CHEERS) return AutoTip::addItem(getString("city_noNum"));
        // The price doubles with each cheer bought: none bought costs the base price, three cost 8
        // times as much, and four, the last count that gets this far, 16 times. The max() keeps a
        // negative count out of the shift.
        const int price = ConstObject.cityNeedGold * (1 << std::max(0, *CityConstData.guWuNum));
        if (int64_t(UserData.gold) < price) return AutoTip::addItem(getString("city_noGold"));
        // The question is tied to the scene and to the count from which its price was worked out.
        confirmThen({sceneLife(), CityConstData.guWuNum}, substitute(getString("city_useGole"), {price}), [this] {
            Session::sendOrAsk(CG_Robcity_guwuMessage{}, CG_Robcity_MyZoneMessage{}, _cheer->off());
        });
    }
    void pick(CityItem& picked) {
        // Read before all buttons are closed, so a second click on the same city closes it instead
        // of opening it again.
        const bool wasShown = picked.isShow();
        for (const auto& [id, city] : _cities) city->unshowBtn();
        if (wasShown) return;
        picked.showBtn(CityUtil::isBattle(picked.id));
        _map->addChild(&picked);  // its buttons reach over the neighbours
    }
    void standIn(int cityId) {
        CityConstData.myCityId = cityId;
        // Robbing is off in the home city of any country, not just the player's own.
        _rob->enable(!CityUtil::homeOf(cityId));
        for (const auto& [id, city] : _cities) city->updataMyEffect(cityId);
        updataBtnEffect();
    }
    void markRich(int cityId) {
        CityConstData.myRichId = cityId;
        for (const auto& [id, city] : _cities) city->updataRichEffect(cityId);
    }
    void waitToRob(int seconds) {
        CityConstData.robCd = seconds;
        // At the end of the wait it calls itself with 0, so that the stored cooldown is cleared
        // and the glow is checked again.
        countDownOver(*_rob, seconds, [this](ButtonIcon&) { waitToRob(0); });
        updataBtnEffect();
    }
    void showCheers(int count, int seconds) {
        // Must be stored before updataBuff(), which reads the count from CityConstData.
        CityConstData.guWuNum = count;
        countDownOver(*_cheer, seconds, [](ButtonIcon& button) { button.timeText(0); });
        _profit->updataBuff();
    }
    void updataBtnEffect() {
        // Glows while a robbery is possible: the event runs, the player is outside the home cities
        // and no cooldown is left. With robCd at 12 it stays dark.
        _glow->visible = _isRunning && _rob->enable() && CityConstData.robCd <= 0;
        if (_glow->visible)
            _glow->play();
        else
            _glow->gotoAndStop(1);
    }
    void showMask() {
        _cover->visible = true;
        // Ends the silver panel's waiting too, which is what unlocks the claim.
        _profit->updataSilver();
    }

    bool _isRunning = true;
    std::map<int, Ref<CityItem>> _cities;
    Ref<View> _map, _cover;
    Ref<TimerLabel> _time;
    Ref<Info> _info;
    Ref<CityBattleProfitView> _profit;
    Ref<ButtonIcon> _rob, _cheer;
    Ref<Image> _unread;
    Ref<Clip> _glow;
};
const SceneEntry<CityBattleScene> entry{SceneType.CITY_INFO_SCENE};
// These objects tie each message type to the method that handles it; a new handler needs one of
// its own.
const ReplyTo<&CityBattleScene::updata> onZone;
const ReplyTo<&CityBattleScene::updataList> onOwners;
const ReplyTo<&CityBattleScene::updataMyCity> onPush;
const ReplyTo<&CityBattleScene::updataRichCity> onRichCity;
const ReplyTo<&CityBattleScene::updatadetectCdCity> onView;
const ReplyTo<&CityBattleScene::updataBattle> onAttack;
const ReplyTo<&CityBattleScene::RobSucess> onRob;
const ReplyTo<&CityBattleScene::GuwuSucess> onCheer;
const ReplyTo<&CityBattleScene::getAwardSuccess> onAward;
const ReplyTo<&CityBattleScene::speedCdSuccess> onSpeedUp;

}  // namespace
