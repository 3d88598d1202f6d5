#include "base/clock.h"
#include "base/number.h"
#include "base/seconds.h"
#include "com/zolt/global/global.h"
#include "data/guildWar.h"
#include "globals/guildWarManager.h"
#include "globals/userData.h"
#include "manager/link/guild.h"
#include "net/occasion.h"
#include "runtime/graphics.h"
#include "runtime/html.h"
#include "runtime/stage.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/window.h"
#include "ui/scene/warScene.h"
#include "util/colorUtil.h"

namespace {

constexpr Extent WORLD{2940, 1800};
constexpr double CELL = 20, MINI = 0.07, MARGIN = 50;
constexpr Point START{980, 600};

Point placeOf(const GuildWarCityTemplateData& city) { return {city.position.x * CELL, city.position.y * CELL}; }

class CityItem final : public View {
public:
    explicit CityItem(const GuildWarCityTemplateData& city) : tempData(city) {
        _house = clip({substitute("GuildWarCity{0}", {city.image}), "GuildWarEffect"});
        picture("GuildWar_nameBg", {-55, 2}, {110, 24});
        text({.at = {-55, 5}, .width = 110, .height = 22, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext(city.name);
        _owner = text({.at = {-100, 28}, .width = 200, .size = 11, .align = "center", .leading = 1});
        _marks = put(make<View>(), {36, -84});
        mouseChildren = false;
        handCursor = true;
        onClick([this] {
            if (_isLock) return AutoTip::alert("该城池暂未开放");
            LinkManager::toGuildWarCityPanel(tempData.codeId);
        });
    }
    void setLock(bool on) {
        _isLock = on;
        ColorUtil::greyIf(on, *_house);
    }
    void clear() { _marks->removeChildren(); }
    void mark(std::string_view symbol) {
        if (!_marks->child(symbol)) _marks->picture(symbol, {0, _marks->numChildren() * 28.0}, {44, 26})->name = symbol;
    }
    void updateGuildName(const GC_CORPS_TAKE_INFOMessage::Owner& owner) {
        _owner->myHtmlText(escapeHtml(substitute("{0}-{1}", {owner.server, owner.groupName})) + "<br>" +
                           Ink::link(escapeHtml(owner.leagueName)));
        shadeCaption(*this, {-62, 27, 124, owner.leagueName.empty() ? 19.0 : 34});
    }
    void clearGuildName() {
        _owner->mytext("");
        graphics().clear();
    }

    const GuildWarCityTemplateData tempData;

private:
    bool _isLock = false;
    Ref<Clip> _house;
    Ref<GameTextField> _owner;
    Ref<View> _marks;
};

// The whole map, with a frame round what is on the screen.
class SmallMap final : public View {
public:
    static constexpr Extent SIZE{206, 126};
    SmallMap() {
        ground = picture("GuildWar_smallMap", {}, SIZE);
        _cities = put(make<Shape>(), {});
        _redRect = put(make<Shape>(), {});
        _redRect->graphics().line(1.5, Ink::lacking);
        _redRect->graphics().rect({0, 0, Global.GAME_WIDTH() * MINI, Global.GAME_HEIGHT * MINI});
        picture("GuildWar_infoBg", {0, SIZE.height + 2}, {SIZE.width, 48});
        _stage = text({.at = {0, SIZE.height + 7}, .width = SIZE.width, .color = Ink::gold, .align = "center"});
        _time = put(make<TimerLabel>(Ink::label("Còn lại: ")), {50, SIZE.height + 26});
        _cities->mouseEnabled = _redRect->mouseEnabled = false;
        updateCity({});
    }
    void updateCity(const GC_GET_MAP_INFOMessage& war) {
        constexpr uint32_t COLOURS[]{Ink::plain, Ink::gain, Ink::lacking, Ink::gold};  // by status
        Graphics& pen = _cities->graphics();
        pen.clear();
        for (const auto& city : guildWarCityData()) {
            const auto state = std::ranges::find(war.cities, city.codeId, &GC_GET_MAP_INFOMessage::City::cityId);
            const bool isOpen = state != war.cities.end() && size_t(state->status) < std::size(COLOURS);
            pen.beginFill(isOpen ? COLOURS[state->status] : uint32_t(Ink::off));
            pen.circle({placeOf(city).x * MINI, placeOf(city).y * MINI}, 2.5);
            pen.endFill();
        }
        const char* const step = war.currentStep == MapWarStep::ATTACK   ? "Công thành"
                                 : war.currentStep == MapWarStep::EXPAND ? "Mở rộng"
                                                                         : "Chuẩn bị";
        _stage->mytext(war.season ? substitute("Mùa {0}, ngày {1}: {2}", {war.season, war.currentIndex + 1, step})
                                  : "");
        const int seconds = wholeSeconds(war.timeLeft.value());
        _time->countDown(war.season ? secondsToNextState(seconds) : seconds, [this] {
            if (stage()) unprompted([] { send(CG_GET_MAP_INFOMessage{}); });
        });
    }
    void updateRedRect(Point origin) { _redRect->moveTo({origin.x * MINI, origin.y * MINI}); }

    Ref<Image> ground;

private:
    Ref<Shape> _cities, _redRect;
    Ref<GameTextField> _stage;
    Ref<TimerLabel> _time;
};

// The map of the war between servers, of which the player drags a part onto the screen.
class GuildWarScene final : public WarScene {
public:
    void enter() override {
        constexpr int BONUS_EVENT = 395;
        if (!_view) build();
        showAt(START);
        showBack(UIManager::backNomalButton());
        _bonus->visible = UserData.hasActivity(BONUS_EVENT);
        loadWarPicture(current, "guildWar/map.jpg", false, [this](const Ref<Picture>& world) {
            _world = world;
            showAt(_origin);
        });
    }
    void clear() override {
        _dragging.end();
        _world = {};
        _view->picture({});
    }

    void update(const GC_GET_MAP_INFOMessage& war) {
        _smallMap->updateCity(war);
        _sign->setIcon2(war.signState == war.SIGNED ? "GuildWar_txt25" : "GuildWar_txt3");
        _sign->enable(war.signState == war.NOT_SIGNED && war.signOpen == 1);
        for (const auto& [id, city] : _cities) {
            city->clear();
            city->setLock(true);
        }
        for (const auto& state : war.cities)
            if (auto* const city = find(state.cityId)) markCity(*city, state.status);
        if (auto* const joined = find(war.joinedCity); joined && GuildWarManager.isPastPeace())
            joined->mark("GuildWar_markBattle");
        if (war.currentStep == MapWarStep::EXPAND &&
            !std::ranges::count(war.cities, MapWarStatus::ATTACK, &GC_GET_MAP_INFOMessage::City::status))
            markExpansions(war);
    }
    void updateCityGuildList(const GC_CORPS_TAKE_INFOMessage& list) {
        for (const auto& [id, city] : _cities) city->clearGuildName();
        for (const auto& owner : list.owners)
            if (auto* const city = find(owner.cityId)) city->updateGuildName(owner);
    }
    void updateReward(const GC_CORPS_REWARD_INFOMessage& list) {
        _rewards = list.cities;
        _rewardClip->visible = !_rewards.empty();
        if (_rewards.empty()) return _rewardClip->stop();
        if (_rewards.back().isReceived())
            _rewardClip->gotoAndStop("received");
        else
            _rewardClip->gotoAndPlay("canReceive");
    }
    void rewarded(const GC_CORPS_GET_REWARDMessage&) {
        AutoTip::claimed();
        for (auto& city : _rewards)
            for (auto& gift : city.gifts) gift.isReward = MapWarRewards::RECEIVED;
        updateReward({_rewards});
    }
    void signedUp(const GC_CORPS_ENCOURAGE_SIGNMessage& reply) {
        AutoTip::addItem("Điểm danh thành công");
        askAgain(reply);
    }
    template <class Reply>
    void askAgain(const Reply&) {
        send(CG_GET_MAP_INFOMessage{});
    }

private:
    void build() {
        mask = Box{0, 0, double(Global.GAME_WIDTH()), Global.GAME_HEIGHT};
        _view = put(make<Bitmap>(), {});
        _view->handCursor = true;
        _view->on(mouse::DOWN, [this] { drag(); });
        _land = put(make<View>(), {});
        for (const auto& city : guildWarCityData())
            _cities[city.codeId] = _land->put(make<CityItem>(city), placeOf(city));
        decorate();
        buildControls();
    }
    void decorate() {
        constexpr std::pair<int, int> KINDS[]{{1, 5}, {2, 1}, {4, 9},  {5, 9}, {6, 10},
                                              {7, 7}, {8, 5}, {9, 15}, {10, 1}};
        constexpr int PINNED = 10;
        for (int number = 0; const auto& [kind, count] : KINDS)
            for (int i = 0; i < count; ++i, ++number) {
                const Point at{100.0 + number * 1097 % 2740, 100.0 + number * 677 % 1600};  // scattered, always alike
                View& layer = kind == PINNED ? *this : *_land;
                const auto one = layer.clip({substitute("Item{0}", {kind}), "GuildWarItemEffect"},
                                            kind == PINNED ? Point{300, 80} : at);
                one->mouseEnabled = one->mouseChildren = false;
                one->gotoAndPlay(1 + int(randomNumber() * one->totalFrames()));
            }
    }
    void buildControls() {
        _smallMap = put(make<SmallMap>(), {Global.GAME_WIDTH() - SmallMap::SIZE.width - 5, 5});
        _smallMap->ground->onClick([this] {
            const Point at = _smallMap->mousePoint();
            showAt({at.x / MINI - Global.GAME_WIDTH() / 2.0, at.y / MINI - Global.GAME_HEIGHT / 2.0});
        });
        _sign =
            button({{390, 24}, "GuildWar_txt3", "button2_dailyBtn"}, [] { send(CG_CORPS_ENCOURAGE_SIGNMessage{}); });
        const auto icon = [this](int place, std::string_view name, Call press) {
            return button({.at = {12 + place * 74.0, 10}, .background = name}, std::move(press));
        };
        icon(0, "GuildWar_exchangeBtn", [] { UIManager::openPanel(484); });
        icon(1, "GuildWar_rankBtn", [] { UIManager::openPanel(485); });
        icon(2, "GuildWar_leagueBtn", [] { UIManager::openPanel(503); });
        icon(3, "support_icon", [] {
            if (GuildWarManager.currentIndex < GuildWarManager.SUPPLY_DAY) return AutoTip::addItem("活动第四天开启");
            LinkManager::toGuildWarSupportPanel();
        });
        _bonus = icon(4, "GuildWar_activeBtn", [] { UIManager::openPanel(553); });
        _rewardClip = clip({"GuildWar_Reward", "GuildWarEffect"}, {44, 116});
        _rewardClip->handCursor = true;
        _rewardClip->mouseChildren = false;
        _rewardClip->onClick([this] { Link{.panel = 470}(_rewards); });
        updateReward({});
    }

    CityItem* find(int cityId) {
        const auto found = _cities.find(cityId);
        return found == _cities.end() ? nullptr : found->second.get();
    }
    static void markCity(CityItem& city, int status) {
        city.setLock(false);
        if (status == MapWarStatus::DEFENCE) city.mark("GuildWar_markDefence");
        if (status == MapWarStatus::ATTACK && GuildWarManager.isFighting()) city.mark("GuildWar_markAttack");
        if (status == MapWarStatus::OTHER) city.mark("GuildWar_markOther");
    }
    void markExpansions(const GC_GET_MAP_INFOMessage& war) {
        std::vector<int> others;  // neither his own nor an ally's
        for (const auto& state : war.cities)
            if (state.status == MapWarStatus::OTHER) others.push_back(state.cityId);
        for (const auto& state : war.cities)
            if (const auto* const own = find(state.cityId); own && state.status == MapWarStatus::DEFENCE)
                for (const auto& id : own->tempData.expandID)
                    if (auto* const neighbour = find(toInt(id)); neighbour && std::ranges::count(others, toInt(id)))
                        neighbour->mark("GuildWar_markExpand");
    }

    void drag() {
        _dragging.end();
        const Point from = _origin, press = mousePoint();
        stage()->on(mouse::MOVE, _dragging, [this, from, press] { showAt(from + press - mousePoint()); });
        for (const auto end : {mouse::UP, mouse::LEAVE}) stage()->on(end, _dragging, [this] { _dragging.end(); });
    }
    void showAt(Point wanted) {
        const double width = Global.GAME_WIDTH(), height = Global.GAME_HEIGHT;
        _origin = {std::clamp(std::trunc(wanted.x), 0.0, std::max(0.0, WORLD.width - width)),
                   std::clamp(std::trunc(wanted.y), 0.0, WORLD.height - height)};
        _smallMap->updateRedRect(_origin);
        _view->picture(_world ? _world : _smallMap->ground->picture());  // the small one stands in, enlarged
        if (const auto& shown = _view->picture()) {
            const double detail = shown->width() / WORLD.width;
            _view->source = Box{_origin.x * detail, _origin.y * detail, width * detail, height * detail};
            _view->scale(1 / detail);
        }
        _land->moveTo({-_origin.x, -_origin.y});
        for (const auto& one : _land->children()) {
            const Box box = one->bounds();
            one->visible = box.x + box.width >= _origin.x - MARGIN && box.x <= _origin.x + width + MARGIN &&
                           box.y + box.height >= _origin.y - MARGIN && box.y <= _origin.y + height + MARGIN;
        }
    }

    Point _origin;
    Life _dragging;
    Ref<Picture> _world;
    std::vector<MapWarRewards> _rewards;
    std::map<int, Ref<CityItem>> _cities;
    Ref<Bitmap> _view;
    Ref<View> _land;
    Ref<SmallMap> _smallMap;
    Ref<Button> _sign, _bonus;
    Ref<Clip> _rewardClip;
};

void keepWar(const GC_GET_MAP_INFOMessage& war) { GuildWarManager = {war}; }

const SceneEntry<GuildWarScene> entry{SceneType.GUILDWAR_SCENE};
const OnReply<&keepWar> warKept;
const ReplyTo<&GuildWarScene::update> onWar;
const ReplyTo<&GuildWarScene::updateCityGuildList> onOwners;
const ReplyTo<&GuildWarScene::updateReward> onRewards;
const ReplyTo<&GuildWarScene::rewarded> onRewarded;
const ReplyTo<&GuildWarScene::signedUp> onSigned;
const ReplyTo<&GuildWarScene::askAgain<GC_CORPS_SEL_CITYMessage>> onTarget;
const ReplyTo<&GuildWarScene::askAgain<GC_CORPS_JOIN_ARMYMessage>> onJoined;
const ReplyTo<&GuildWarScene::askAgain<GC_LEAGUE_CREATEMessage>> onFounded;
const ReplyTo<&GuildWarScene::askAgain<GC_LEAGUE_JOINMessage>> onAllied;
const ReplyTo<&GuildWarScene::askAgain<GC_LEAGUE_CANCELMessage>> onDissolved;

}  // namespace
