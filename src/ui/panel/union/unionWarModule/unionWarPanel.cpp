/*
 * Pages through the cities of the guild war and shows the guild's registration, vanguard and
 * prizes beside them. One message fills the whole window; turning a page shows the city at once,
 * notes it in UnionData.unionWarSelectCity and asks for that message again, and chooseCity() then
 * finds the noted city so that the refresh does not jump elsewhere. Smaller replies update the
 * number of registrations, the claim button or the rights of the player's post. Part of the main
 * message is also kept in UnionData, apart from the window.
 */
#include "data/cityWar.h"
#include "globals/unionData.h"
#include "manager/link/guild.h"
#include "net/message/cityWar.h"
#include "net/message/union.h"
#include "net/message/warShops.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/smallPrizes.h"
#include "ui/panel/union/unionWar/cityPicture.h"
#include "util/colorUtil.h"

namespace {

using namespace LinkManager;

// The hub of the city war: one city at a time, and where the player's guild stands.
class UnionWarPanel final : public BasePanel {
public:
    UnionWarPanel() : BasePanel({.panelId = 411, .isMask = true, .size = {740, 500}, .title = "unionWar_mainTitle"}) {}

    // Forgetting the city paged to lets the first message choose the guild's own one. With
    // _registers off, the vanguard button cannot be enabled before a message has told the stage.
    void open(bool centred) override {
        BasePanel::open(centred);
        UnionData.unionWarSelectCity = 0;
        _registers = false;
    }

    void updateUnionWarInfo(const GC_ARMYFIGHT_OPEN_PANELMessage& war) {
        _cities.clear();
        // Each entry is a copy of the city's template, so writing the owner into it leaves the
        // shared table alone. Ids without a template are dropped, and the pager counts just those
        // that remain.
        for (const auto& listed : war.cities)
            if (const auto* const city = unionWarCity().find(listed.codeId))
                _cities.emplace_back(*city).owner = listed.owner;
        _time->prefixText(substitute("<font face='{0}' color='#300201'>{1}: </font>",
                                     {"Tahoma", getString(substitute("union_war_stage{0}", {war.stage}))}));
        if (war.seconds > 0) _time->countDown(war.seconds);
        chooseCity(war.cityId);

        // Has to be set before showRights() at the end, which reads it.
        _registers = war.stage == CityWarStage::REGISTER;
        // This also disables the sign-up button, because it serves the reply to signing up as
        // well. The line that may enable the button must therefore follow it.
        updateUnionWarNum({war.registrations});
        _register->enable(_registers && war.registered != 1);
        _fightInfo->myHtmlText(war.fightInfo);
        // Bounded by both lists: six counts for four icons would use the first four, and three
        // counts would leave the fourth icon as it was.
        for (size_t i = 0; i < std::min(war.prizeList.size(), _prizes.size()); ++i) showCount(i, war.prizeList[i]);
        std::vector<TableLine> vanguards;
        for (const auto& one : war.vanguardList)
            vanguards.push_back({{one.name, one.level, UnionData.getPosition(one.position)}});
        _vanguards->show(vanguards);
        // Comes after the counts, since showCount() colours each icon by its number, while
        // nothingToClaim() darkens them whatever their number.
        if (war.canGetPrize == 1)
            _claim->enable(true);
        else
            nothingToClaim();
        showRights();
    }
    void ask() override { send(CG_Alliance_myInfoMessage{}); }  // he may have been given another post
    // The rights alone are worked out anew, because showRights() reads the post from UnionData and
    // nothing else here depends on it.
    void postTold(const GC_Alliance_myInfoMessage&) { showRights(); }
    void updateUnionWarNum(const GC_ARMYFIGHT_APPLYMessage& applied) {
        _registrations->myHtmlText(substitute(getString("union_war_fight_num"), {applied.registrations}));
        _register->enable(false);
    }
    void joined(const GC_ARMYFIGHT_JOINMessage&) { send(CG_ARMYFIGHT_OPEN_PANELMessage{}); }  // in a city's window
    void claimed(const GC_ARMYFIGHT_COMMON_AWARDMessage&) {
        AutoTip::claimed();
        nothingToClaim();
    }

private:
    // Needs both the sign-up stage and a fitting post, so it runs after either may have changed:
    // on the war message and on the reply about his post. The tooltip is taken from the button's
    // new state and must be set after it.
    void showRights() {
        _arrange->enable(_registers && (UnionData.curPosition == UnionData.FIRST_POST || UnionData.isHead()));
        tooltip(*_arrange, _arrange->enable() ? "" : "Đoàn Chủ hoặc Tướng Quân có thể bố trí quân tiên phong!", 180);
    }
    void nothingToClaim() {
        _claim->enable(false);
        for (const auto& icon : _prizes) ColorUtil::setBlackColor(*icon);
    }
    void initChildUI() override {
        inset({22, 44, 300, 280});
        picture("unionWar_promptCity", {30, 48}, {140, 22});
        _picture = put(make<CityPicture>(Extent{280, 160}), {32, 74});
        _name = text({.at = {32, 240}, .width = 210});
        _owner = text({.at = {32, 262}, .width = 210});
        _cityPrize = picture("unionWar_cityPrize", {260, 238}, {48, 48});
        // The pager counts from 1 and _cities from 0, hence the shift by one.
        _pager = put(make<PageButton>([this](int page) { turnTo(size_t(page - 1)); }), {34, 292});
        button({{212, 288}, "unionWar_promptCityWord", ButtonUtil::BigYellow}, [this] {
            // _selected is 0 while no city is shown, and the button then does nothing.
            if (_selected) toUnionCityInfoPanel(_selected);
        });

        inset({22, 330, 300, 106});
        picture("unionWar_promptPrize", {30, 334}, {140, 22});
        for (int i = 0; i < 4; ++i) {
            _prizes.push_back(picture(substitute("unionWar_prize{0}", {i + 1}), {40 + i * 72.0, 360}, {48, 48}));
            _counts.push_back(text({.at = {34 + i * 72.0, 412}, .width = 60, .align = "center"}));
            // Uses both lists at this index, so icon and count must have been added before. A
            // count of 0 leaves the icon grey until a message brings numbers.
            showCount(size_t(i), 0);
        }
        buildGuild();
    }
    void buildGuild() {
        picture("unionWar_registerBg", {330, 44}, {388, 214});
        picture("unionWar_promptRegister", {338, 48}, {140, 22});
        const auto line = [this](double y) {
            return text({.at = {344, y}, .width = 360, .color = Ink::onPaper, .outline = false});
        };
        _time = put(make<TimerLabel>(), {344, 78});
        _time->removeEffects();
        // The timer is no field made by text(), so it borrows the format of one made at the same
        // place, which is given no text. That way it matches the lines below it.
        _time->defaultTextFormat(line(78)->defaultTextFormat());
        _registrations = line(102);
        _ownCity = line(126);
        _fightInfo = line(150);
        picture("unionWar_promptFight", {338, 266}, {140, 22});
        _vanguards = put(make<TextTable>(TableLook{.columns = {{"Tiên phong", 188}, {"Cấp", 70}, {"Chức vụ", 130}},
                                                   .rows = 3,
                                                   .step = 38,
                                                   .pager = std::nullopt}),
                         {330, 294});

        const auto word = [this](int place, std::string_view name, Call press) {
            return button({{30 + place * 116.0, 448}, name, ButtonUtil::BigYellow}, std::move(press));
        };
        _claim = untilTold(word(0, "unionWar_btnGetPrize", [] { send(CG_ARMYFIGHT_COMMON_AWARDMessage{}); }));
        _register = untilTold(word(1, "unionWar_btnCanZhan", [this] {
            confirmThen(shown, getString("union_war_register_prompt"), CG_ARMYFIGHT_APPLYMessage{});
        }));
        word(2, "unionWar_btnDiTu", [] { toUnionCityScene(); });
        word(3, "unionWar_btnJiangLi",
             [] { Link{.ask = {CG_ARMYFIGHT_EXCHANGE_TOKENMessage{}}, .replyOpens = 192}(); });
        _arrange = untilTold(word(4, "unionWar_btnXianFeng", [] { toUnionVanguardPanel(); }));
        ruleButton({{610, 448}, "unionWar_rule1", ButtonUtil::BigYellow}, "unionWar");
    }

    // Gives _cities.size() for a city that is not listed; callers compare with that before they
    // use the result as an index.
    size_t placeOf(int cityId) const {
        return size_t(std::ranges::find(_cities, cityId, &UnionWarCityTemplateData::codeId) - _cities.begin());
    }
    // The line about the guild's own city is written if the id has no template, which gives the
    // text for no city, or if the city is listed. A known city that is not listed leaves the line
    // as it was.
    void chooseCity(int ownId) {
        const auto* const own = unionWarCity().find(ownId);
        if (!own || placeOf(ownId) < _cities.size())
            _ownCity->myHtmlText(
                substitute(getString("union_war_city"), {own ? own->name : getString("union_war_city_no")}));
        // The order of choice is the city paged to, then the guild's own, then the first. With
        // five cities, none paged to and the own one at index 3, the pager shows page 4 of 5.
        size_t place = placeOf(UnionData.unionWarSelectCity);  // the one paged to stays
        if (place == _cities.size()) place = placeOf(ownId);
        if (place == _cities.size()) place = 0;
        _pager->set(int(place) + 1, int(_cities.size()));
        // Cleared first, so that an empty list leaves no city selected; otherwise showCity() sets
        // it again.
        _selected = 0;
        if (!_cities.empty()) showCity(_cities[place]);
    }
    // A page of 0 would turn into a huge unsigned place and is refused by the same test as one
    // past the end. The choice is stored before the request, as the reply is shown through
    // chooseCity(), which looks for it.
    void turnTo(size_t place) {
        if (place >= _cities.size()) return;
        showCity(_cities[place]);
        UnionData.unionWarSelectCity = _selected;
        send(CG_ARMYFIGHT_OPEN_PANELMessage{});
    }
    void showCity(const UnionWarCityTemplateData& city) {
        _selected = city.codeId;
        _name->myHtmlText(substitute(getString("union_war_cityname"), {city.name}));
        // The owner's name comes from the server and is set as HTML, so it is escaped to keep its
        // characters from being read as tags.
        _owner->myHtmlText(substitute(getString("union_war_owen_union"), {escapeHtml(city.owner)}));
        _picture->show(city.cityImg);
        tooltip(*_cityPrize, giftBoxTip(city.prizeId), 200);
        // For an army city the tooltip is set to an empty one, which replaces that of the city
        // shown before.
        for (size_t i = 0; i < std::min(_prizes.size(), city.fightPrizeList.size()); ++i)
            tooltip(*_prizes[i], isArmyCity(city.codeId) ? "" : giftBoxTip(city.fightPrizeList[i]), 200);
    }
    void showCount(size_t icon, int count) {
        _counts[icon]->mytext(std::to_string(count));
        ColorUtil::greyUnless(count > 0, *_prizes[icon]);
    }

    std::vector<UnionWarCityTemplateData> _cities;
    // The codeId of the city on show, 0 for none.
    int _selected = 0;
    Ref<CityPicture> _picture;
    Ref<PageButton> _pager;
    Ref<TimerLabel> _time;
    Ref<GameTextField> _name, _owner, _registrations, _ownCity, _fightInfo;
    Ref<Image> _cityPrize;
    std::vector<Ref<Image>> _prizes;
    std::vector<Ref<GameTextField>> _counts;
    Ref<TextTable> _vanguards;
    Ref<Button> _claim, _register, _arrange;
    bool _registers = false;  // guilds can sign up for the war
};

// Assigns the whole record anew, with an empty list of vanguards, so those of an earlier message
// do not pile up when the loop adds the present ones.
void keepWar(const GC_ARMYFIGHT_OPEN_PANELMessage& war) {
    UnionData.unionWarInfo = {war.cityId, war.prizeList, {}, war.canGetPrize};
    for (const auto& one : war.vanguardList)
        UnionData.unionWarInfo.vanguardList.push_back({one.name, one.level, one.position});
}

const PanelEntry<UnionWarPanel> entry{"unionWarPanel"};
const OnReply<&keepWar> warKept;
const ReplyTo<&UnionWarPanel::updateUnionWarInfo> onWar;
const ReplyTo<&UnionWarPanel::updateUnionWarNum> onRegistered;
const ReplyTo<&UnionWarPanel::postTold> onPost;
const ReplyTo<&UnionWarPanel::joined> onJoined;
const ReplyTo<&UnionWarPanel::claimed> onClaimed;

}  // namespace
