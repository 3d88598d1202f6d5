/*
 * Shows the guild cities on a map and keeps them in step with the server. The first enter builds
 * an item for each city of the first group, and later visits use the same items. A map reply runs
 * through updateCityStateInfo, which sets the countdown and hands the items their state. Join and
 * truce replies only ask for the map again, so the state shown comes from that one reply. Enter
 * has to run before clear or a map reply, since both use the countdown that build makes.
 */
#include "com/zolt/global/global.h"
#include "data/cityWar.h"
#include "manager/link/guild.h"
#include "net/message/cityWar.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionWar/cityPicture.h"
#include "ui/scene/warScene.h"
#include "util/colorUtil.h"

namespace {

// A city on the map. It stands on its origin.
class UnionWarCityItem final : public View {
public:
    // Castle and caption sit in one child, place, whose mouse children are off, so they act as a
    // single target. The award button is added to the item itself, outside place, so that pressing
    // it does not also open the city panel.
    explicit UnionWarCityItem(const UnionWarCityTemplateData& city) : _id(city.codeId) {
        const auto place = put(make<View>(), {});  // castle and caption, both lead there
        const auto house = place->clip({substitute("UnionWarCity{0}", {city.image}), "UnionWarFightEffect"});
        place->picture("unionWar_cityNameBg", {-70, 2}, {178, 28})->scale(0.79);
        place->text({.at = {-70, 4}, .width = 140, .height = 22, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext(city.name);
        _state = place->text({.at = {-90, 26}, .width = 180, .size = 11, .align = "center", .leading = 1});
        shadeCaption(*place, {-70, 25, 140, 34});
        place->mouseChildren = false;
        place->handCursor = true;
        place->on(mouse::ROLL_OVER, [&face = *house] { ColorUtil::highLight(face); });
        place->on(mouse::ROLL_OUT, [&face = *house] { ColorUtil::nomalLight(face); });
        place->onClick([this] { LinkManager::toUnionCityInfoPanel(_id); });
        _mark = picture("", {-76, -70});
        _war = picture("unionWar_warSign", {-18, -96}, {36, 36});
        _award = button({.at = {34, -66}, .background = "unionWar_awardBox"},
                        [this] { send(CG_ARMYFIGHT_CITY_AWARDMessage{_id}); });
        tooltip(*_award, "Nhận thưởng giữ thành");
        clearEffect();
    }
    void updateBtnState(const GC_ARMYFIGHT_OPEN_MAPMessage& map) {
        // The own city goes before the applied one if both are this city. Other cities get the
        // empty name, which takes away a mark left by an earlier reply.
        _mark->show(map.ownCity == _id ? "unionWar_ownMark" : map.appliedCity == _id ? "unionWar_appliedMark" : "");
    }
    void updateStateInfo(const GC_ARMYFIGHT_OPEN_MAPMessage::City& city) {
        // The field takes markup, so the owner's name is escaped before it goes into the link.
        _state->myHtmlText(
            (city.owner.empty() ? "Chưa có chủ" : Ink::link(escapeHtml(city.owner))) + "<br>" +
            (city.state == city.TRUCE ? "Miễn chiến" : substitute("{0} quân đoàn báo danh", {city.registrations})));
    }
    void updateArmyCity(int stage) { _war->visible = stage == CityWarStage::WAR; }
    void showAward(bool on) { _award->visible = on; }
    void clearEffect() { _war->visible = _award->visible = false; }

private:
    const int _id;
    Ref<GameTextField> _state;
    Ref<Image> _mark, _war;
    Ref<Button> _award;
};

// All cities of the city war, and how long its stage lasts.
class UnionWarCityScene final : public WarScene {
public:
    void enter() override {
        showBackdrop({"pvp_unionCityBg", "pvpMap/unionCityMap.jpg"});
        // _countdown doubles as the sign that build has run; a second build would put the cities
        // on the map twice.
        if (!_countdown) build();
        showBack(UIManager::backButton(), [] { LinkManager::toUnion(); });
    }
    void clear() override {
        showCountdown(0, CityWarStage::NONE);
        clearBackdrop();
        for (const auto& [id, city] : _cities) city->clearEffect();
    }

    void updateCityStateInfo(const GC_ARMYFIGHT_OPEN_MAPMessage& map) {
        showCountdown(map.seconds, map.stage);
        // This goes over all items, not just the cities listed in the reply, so that a mark moves
        // when the own or applied city changes.
        for (const auto& [id, city] : _cities) city->updateBtnState(map);
        for (const auto& state : map.cities) {
            const auto found = _cities.find(state.cityId);
            // build leaves out cities of other groups, so a reply may name one that has no item.
            if (found == _cities.end()) continue;
            UnionWarCityItem& city = *found->second;
            city.updateStateInfo(state);
            if (state.cityId == map.ownCity && map.awardFlag) city.showAward(true);
            if (isArmyCity(state.cityId)) city.updateArmyCity(map.stage);
        }
    }
    void awardSucc(const GC_ARMYFIGHT_CITY_AWARDMessage&) {
        AutoTip::claimed();
        for (const auto& [id, city] : _cities) city->showAward(false);
    }
    template <class Reply>
    void changed(const Reply&) {
        send(CG_ARMYFIGHT_OPEN_MAPMessage{});
    }

private:
    void build() {
        constexpr int FIRST_GROUP = 1001;
        for (const auto& city : unionWarCity())
            if (city.serverId == FIRST_GROUP) _cities[city.codeId] = put(make<UnionWarCityItem>(city), city.position);
        _countdown = put(make<View>(), {Global.GAME_WIDTH() / 2.0 - 130, 6});
        _countdown->picture("unionWar_nameBg0", {}, {260, 34});
        _stage = _countdown->picture("", {10, 6});
        _time = _countdown->put(make<TimerLabel>(), {182, 8});
        _countdown->visible = false;
    }
    void showCountdown(int seconds, int stage) {
        constexpr std::string_view LABELS[]{"", "unionWar_registerCD", "unionWar_unionerCD", "unionWar_unionWarCD"};
        _countdown->visible = stage != CityWarStage::NONE && seconds > 0;
        if (!_countdown->visible) {
            _time->clear();
            _stage->show("");
            return;
        }
        // A stage past the end of LABELS keeps the label already shown; a negative one turns into
        // a huge size_t and fails the same test.
        if (size_t(stage) < std::size(LABELS)) _stage->show(LABELS[stage]);
        // When the time runs out, the call with 0 and NONE takes the hiding branch above, so no
        // new countdown starts.
        _time->countDown(seconds, [this] { showCountdown(0, CityWarStage::NONE); });
    }

    std::map<int, Ref<UnionWarCityItem>> _cities;
    Ref<View> _countdown;
    Ref<Image> _stage;
    Ref<TimerLabel> _time;
};

const SceneEntry<UnionWarCityScene> entry{SceneType.UNIONWAR_CITY_SCENE};
const ReplyTo<&UnionWarCityScene::updateCityStateInfo> onMap;
const ReplyTo<&UnionWarCityScene::awardSucc> onAward;
// changed is a template, so each message it serves has to be named here.
const ReplyTo<&UnionWarCityScene::changed<GC_ARMYFIGHT_JOINMessage>> onJoined;
const ReplyTo<&UnionWarCityScene::changed<GC_ARMYFIGHT_CITY_WAR_FREEMessage>> onTruce;

}  // namespace
