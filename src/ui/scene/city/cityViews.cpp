/*
 * Draws the single cities and the two panels of the robbing map. The scene pushes values in
 * through the setters, and the views keep just what they need to redraw themselves or to decide
 * whether a button may be used. Clicks on a city go back to the scene through a callback, while
 * the buttons open panels or send requests themselves.
 */
#include "ui/scene/city/cityViews.h"

#include "data/cityBattle.h"
#include "data/cost.h"
#include "globals/constantType.h"
#include "manager/link/fights.h"
#include "manager/link/home.h"
#include "runtime/graphics.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/scene/city/cityUtil.h"

namespace {

// The country is used as an index without a check, so it must be 0 to 3; CityItem::state() sees to
// that for values from the server.
std::string inColourOf(int country, const std::string& text) {
    constexpr uint32_t COLOURS[]{0xffffff, 0x66b3ff, 0xff7766, 0x77ee66};
    return Pigment{COLOURS[country]}(text);
}
std::string countryName(int country) { return std::array{"Trống", "Ngụy", "Thục", "Ngô"}[size_t(country)]; }

}  // namespace

CityItem::CityItem(int cityId, std::function<void(CityItem&)> clicked) : id(cityId) {
    // Put before the house, so that the ring lies behind it.
    _fought = put(make<Shape>(), {});
    _fought->graphics().line(3, Ink::gold);
    _fought->graphics().ellipse({-42, -8, 84, 36});
    const auto house = put(make<View>(), {});
    // A city without a data row gets no house picture, but still has its name and can be clicked.
    if (const auto* const row = cityBattleData().find(id))
        house->picture("cityMain_house" + std::to_string(row->pic), {-23, -30}, {46, 44});
    house->graphics().beginFill(0x000000, 0.65);  // the countries' colours are too pale for the map
    house->graphics().roundRect({-32, 13, 64, 17}, 6);
    _name = house->text({.at = {-45, 12}, .width = 90, .bold = true, .align = "center"});
    house->onClick([this, clicked] { clicked(*this); });
    _mine = picture("cityMain_myMark", {-46, -30}, {30, 20});
    _rich = picture("cityMain_richMark", {14, -30}, {38, 20});
    const bool isInFirstRow = id < 20;  // above it stand the countdowns
    // Ids 11 to 14 open their buttons below the city, all others above it.
    _buttons = put(make<View>(), {-80, isInFirstRow ? 32.0 : -62.0});
    _buttons->button({.label = "Xem"}, [this] {
        unshowBtn();
        LinkManager::toCityItemInfoPanel(id != CityConstData.myCityId, id, _state);
    });
    _attack = _buttons->button({.at = {82, 0}, .label = "Tấn công"}, [this] {
        unshowBtn();
        LinkManager::toCityItemInfoPanel(1, id, _state);
    });
    _fought->visible = _mine->visible = _rich->visible = _buttons->visible = false;
    // Until the owners arrive, the home cities show their own country and the rest stand as
    // nobody's. It writes into _name, so that must exist by now.
    state(CityUtil::homeOf(id));
}

void CityItem::state(int country) {
    // Any country outside 1 to 3 becomes 0, which keeps the lookups of name and colour within
    // their arrays.
    _state = country >= 1 && country <= 3 ? country : 0;
    _name->myHtmlText(inColourOf(_state, countryName(_state) + " " + std::to_string(id)));
}

void CityItem::showBtn(bool mayAttack) {
    _buttons->visible = true;
    _attack->enable(mayAttack);
}

CityBattleInfoView::CityBattleInfoView() {
    inset({0, 0, 262, 142});
    _countries = text({.at = {10, 6}, .width = 245, .bold = true});
    _own = text({.at = {10, 28}, .width = 245});
    constexpr std::string_view CAPTIONS[]{"Chờ tấn công: ", "Chờ do thám: ", "Đổi thành giàu: "};
    for (size_t i = 0; i < _times.size(); ++i) _times[i] = put(make<TimerLabel>(CAPTIONS[i]), {10, 54 + 31.0 * i});
    // Only these two waits can be shortened. Each button sits on the line of its label, 31 pixels
    // apart.
    for (const auto which : {ATTACK, VIEW})
        _speedUps[which] =
            button({.at = {174, 48 + 31.0 * int(which)}, .label = "Tăng tốc"}, [this, which] { speedUp(which); });
    clear();
}

void CityBattleInfoView::speedUp(Countdown which) {
    const int kind = which == ATTACK ? ConstantType.CD_UP_TYPE_CITYBATTLE : ConstantType.CD_UP_TYPE_CITYLOOK;
    TimerLabel& time = *_times[which];
    // Priced by the time left at the click. When no price is found, the question is asked without
    // a number.
    const auto* const price = priceOfWait(time.leaveTime());
    const std::string gold = price ? std::to_string(price->taxCostNum) + " " : "";
    // The question is bound to this panel and to the wait it was asked about.
    confirmThen({lifeAround(*this), time.waiting}, substitute("Dùng {0}Vàng xóa thời gian chờ?", {gold}),
                [kind] { LinkManager::reduceCd(kind); });
}

void CityBattleInfoView::updata(const GC_Robcity_MyZoneMessage& zone) {
    updataTotalNum(zone.myCityId, zone.cityNum);
    updataCd(ATTACK, zone.runCd);
    updataCd(VIEW, zone.detectCd);
    updataCd(RICH, zone.richCd);
}

void CityBattleInfoView::updataNum(const std::array<int, 3>& cities) {
    std::string html = "Số thành:";
    for (int country = 1; country <= 3; ++country)
        html += "&nbsp;&nbsp;" + inColourOf(country, countryName(country) + " " + std::to_string(cities[country - 1]));
    _countries->myHtmlText(html);
}

void CityBattleInfoView::updataTotalNum(int cityId, int count) {
    _own->myHtmlText(labelValueHtml("Đang ở thành: ", substitute("{0} ({1} người)", {cityId, count})));
}

void CityBattleInfoView::updataCd(Countdown which, int seconds) {
    // Must return here: _speedUps has two entries, and RICH, being 2, would index past its end.
    if (which == RICH) return _times[which]->countDown(seconds);
    _speedUps[which]->visible = seconds > 0;
    // The button goes when the wait runs out, not just when a new value comes in.
    _times[which]->countDown(seconds, [this, which] { _speedUps[which]->visible = false; });
}

void CityBattleInfoView::clear() {
    // Also writes the line about the player's city, so the texts are emptied after it.
    updata({});
    _own->mytext("");
    _countries->mytext("");
}

CityBattleProfitView::CityBattleProfitView() {
    inset({0, 0, 186, 96});
    _amount = text({.at = {10, 8}, .width = 170});
    _cheers = text({.at = {10, 30}, .width = 170});
    _claim = button({.at = {54, 58}, .label = "Nhận"}, [] { send(CG_Robcity_getAwardMessage{}); });
    tooltip(*_claim, "Nhận Bạc sau khi hoạt động kết thúc");
    clear();
}

void CityBattleProfitView::silverNum(int silver) {
    _silver = silver;
    _amount->myHtmlText(labelValueHtml("Bạc đã cướp: ", silver));
    // Claimable only when the event is over and there is silver. 500 gathered during the event
    // leaves the button off; the same 500 after updataSilver() turns it on, and a claim, which
    // sets 0, turns it off again.
    _claim->enable(_isOver && silver > 0);
}

// Takes no argument but reads CityConstData, so the caller must store the count there first.
void CityBattleProfitView::updataBuff() {
    _cheers->myHtmlText(
        labelValueHtml("Cổ vũ: ", substitute("{0}/{1}", {*CityConstData.guWuNum, CityUtil::MOST_CHEERS})));
}

void CityBattleProfitView::updataSilver() {
    // Set before silverNum() is called with the unchanged amount, as that call decides about the
    // button anew.
    _isOver = true;
    silverNum(_silver);
}

void CityBattleProfitView::clear() {
    // Reset first, so that silverNum() sees an event that is not over.
    _isOver = false;
    silverNum(0);
    _cheers->mytext("");
}
