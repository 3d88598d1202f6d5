/*
 * Replays a finished team fight, its three duels running at the same time. A reply opens the
 * scene, show builds one layer for each duel, and after the opening animation start hands names,
 * strengths and moves to bars and layers. From then on the layers' stage events drive the bars:
 * each changes a side's TeamHp and redraws it. When all three duels have ended, the result panel
 * opens with the same report.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "events/myEvent.h"
#include "manager/link/fights.h"
#include "net/message/teamFight.h"
#include "runtime/graphics.h"
#include "ui/component/bar.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamHp.h"
#include "ui/panel/union/unionWar/unionWarHeroFightLayer.h"
#include "util/arenaUtil.h"
#include "util/utils.h"

namespace {

using Report = GC_Teamfight_ReportMessage;

// A gleam that runs along the filled part of a bar, again and again.
class Shine final : public View {
public:
    Shine() {
        _gleam = put(make<Shape>(), {});
        _gleam->graphics().beginGradient({{0xffffff, 0, 0}, {0xffffff, 0.6, 0.5}, {0xffffff, 0, 1}}, {}, {GLEAM, 0});
        _gleam->graphics().rect({0, 2, GLEAM, 12});
        visible = false;
    }
    // The mask cuts the gleam to the filled part: half of a bar 240 wide lets it show over 120
    // pixels, though it still runs the whole length.
    void cover(const Bar& bar, double share) {  // it stops over an empty one
        _length = bar.width();
        mask = Box{0, 0, _length * share, bar.height()};
        const bool wasRunning = std::exchange(visible, share > 0);
        if (!visible) return _running.end();
        // Started only when the bar was empty before; a run in progress keeps going, so that each
        // hit does not throw the gleam back to the start.
        if (!wasRunning) run();
    }

private:
    void run() {
        // Begins one gleam's width before the bar, out of sight under the mask, and starts again
        // from there at each end.
        _gleam->x = -GLEAM;
        tween(_running, *_gleam, 1.5, {.x = _length, .ease = ease::linear, .end = [this] { run(); }});
    }

    static constexpr double GLEAM = 40;
    double _length = 0;
    Ref<Shape> _gleam;
    Life _running;
};

// One player: his name at the edge of the screen, and from there inward what his side has left.
class HpBar final : public View {
public:
    HpBar(int fight, bool isFirst) {
        // Mirrors a place for the second player: on a screen 1000 wide, x 80 with width 44 becomes
        // 876.
        const auto fromEdge = [&](double x, double width) { return isFirst ? x : Global.GAME_WIDTH() - x - width; };
        graphics().beginGradient({{0, 0, 0}, {0, 0.7, 0.5}, {0, 0, 1}}, {fromEdge(0, 80), 0},
                                 {fromEdge(0, 80) + 80, 0});
        graphics().rect({fromEdge(0, 80), 0, 80, 20});
        _name = text({.at = {fromEdge(0, 80), 1}, .width = 80, .align = "center"});
        picture("pvp33_" + std::to_string(fight), {fromEdge(80, 44), 0}, {44, 20});
        // Turned round for the first player, whose bar therefore starts at its inner end, x 366,
        // and runs outward to his name, as the second player's does on the other side.
        _place = put(make<View>(), {fromEdge(126, 240) + (isFirst ? 240 : 0), 2});
        _place->scaleX = isFirst ? -1 : 1;
        // Makes the bar at once, so that redraw always has one to work on.
        show("pvp33_green", 1, 1);
    }
    void start(std::string_view name, TeamHp side) {
        _name->mytext(Utils::getFormatName(_name, name, 70));
        hp = std::move(side);
        redraw();
    }
    void redraw() {
        const int64_t left = hp.current(), all = hp.total();
        // Whole numbers do for the shares of 80, 50 and 20 percent, and a bare limit falls to the
        // lower colour. Of 1000, 801 is green, 800 yellow, 500 cheng and 200 red. A total of 0
        // gives red without any division.
        const auto front = left * 5 > all * 4 ? "pvp33_green"
                           : left * 2 > all   ? "pvp33_yellow"
                           : left * 5 > all   ? "pvp33_cheng"
                                              : "pvp33_red";
        show(front, double(left), double(all));
        _shine->cover(*_bar, all > 0 ? double(left) / double(all) : 0);
    }
    // The scene's listeners change this directly, and redraw must follow for it to be seen.
    TeamHp hp;

private:
    void show(std::string_view front, double current, double total) {
        // A new bar is made only when the colour changes. The gleam goes with the other children
        // and is added again last, to lie on top.
        if (std::exchange(_front, front) != front) {
            _place->removeChildren();
            _bar = _place->put(make<Bar>(front, "pvp33_barBg"), {});
            _place->addChild(_shine);
        }
        _bar->update(current, total);
    }
    // Only a view of the name, which works because the callers pass string literals.
    std::string_view _front;
    Ref<GameTextField> _name;
    Ref<View> _place;
    Ref<Bar> _bar;
    const Ref<Shine> _shine = make<Shine>();
};

// Replays the three fights of two teams at once.
class Battle33FightScence final : public Scene, public Shows<Report> {
public:
    void enter() override {
        sceneGround(*this, "pvp33_battle33Scence", "pvpMap/battle33Scence.jpg");
        picture("pvp33_title", {Global.GAME_WIDTH() / 2.0 - 110, 16}, {220, 40});
        // Bars 2 * fight and 2 * fight + 1 are the two sides of one duel, in rows at y 8, 32 and
        // 56. The listeners and start count on this order.
        for (int i = 0; i < 6; ++i) _bars.push_back(put(make<HpBar>(i / 2, i % 2 == 0), {0, 8 + 24.0 * (i / 2)}));
    }
    void show(Report report) override {
        // A report that comes while one is being replayed is ignored, or the layers would be added
        // twice.
        if (!_layers.empty()) return;
        _report = std::move(report);
        for (int fight = 0; fight < 3; ++fight) addLayer(fight);
        playOnce(current, {"PvpBeginFight", "pvpScene"}, Point{Global.STAGE_MOVECENTER(), 0}, [this] { start(); });
    }
    void clear() override {
        // The list is emptied before its layers are cleared. With it, the bars and the count of
        // ended duels go too, so that show can begin anew.
        for (const auto& layer : std::exchange(_layers, {})) layer->clear();
        _bars.clear();
        _ended = 0;
        removeChildren();
    }

private:
    void addLayer(int fight) {
        const auto layer = _layers.emplace_back(put(make<UnionWarHeroFightLayer>(), {0, 80 + 110.0 * fight}));
        layer->id = fight;
        const auto follow = [&](std::string_view name, void (*change)(TeamHp&, const FighterNews&)) {
            layer->stage->on(name, [this, fight, change](Event& event) {
                const auto& news = std::any_cast<const FighterNews&>(event.data);
                // isMe is a number here, 1 for the first side and 2 for the second: in duel 1, a 2
                // leads to bar 2 + 2 - 1 = 3.
                HpBar& bar = *_bars[size_t(2 * fight + news.isMe - 1)];
                change(bar.hp, news);
                bar.redraw();
            });
        };
        for (const auto name : {MyEvent::PVP_HERO_UP, MyEvent::PVP_BOSS_UP})
            follow(name, [](TeamHp& hp, const FighterNews& news) { hp.heroUp(news.heroCode); });
        for (const auto name : {MyEvent::PVP_HERO_HARM, MyEvent::DEFENCE_HERO_HURT})
            follow(name, [](TeamHp& hp, const FighterNews& news) { hp.harm(news.heroCode, news.harm); });
        for (const auto name : {MyEvent::PVP_MHERO_HP_UP, MyEvent::PVP_CHERO_HP_UP})
            follow(name, [](TeamHp& hp, const FighterNews& news) { hp.heal(news.heroCode, news.upHp); });
        // Concerns the whole side, so the hero in the news is not looked at.
        follow(MyEvent::PVP_HERO_HP_CHANGE, [](TeamHp& hp, const FighterNews&) { hp.reBorn(); });
        layer->stage->on(DuelStage::FIGHT_END, [this] {
            // The panel waits for the last duel, whichever that is, and then another 1.5 seconds.
            if (++_ended == 3) after(current, 1500, [this] { Link{.panel = 255}(_report); });
        });
    }

    void start() {
        if (const auto lines = playOnce(current, {"PvpSpeedLine", "pvpHero"}, Point{Global.GAME_WIDTH() / 2.0, 300})) {
            lines->scaleX = 1.5;
            lines->scaleY = 2;
        }
        // The report must hold a fight for each of the three layers, since they are read by index.
        for (size_t i = 0; i < _layers.size(); ++i) {
            const TeamFightInfo& fight = _report.fights[i];
            // The bars get their full strength before the layer receives its moves, because the
            // events of those moves change what the bars hold.
            _bars[2 * i]->start(fight.beanData.myName, {fight.tempMhero, fight.myLordHp});
            _bars[2 * i + 1]->start(fight.beanData.enemyName, {fight.tempOhero, fight.enemyLordHp});
            _layers[i]->setPlayerNames(fight.beanData.myName, fight.beanData.enemyName);
            _layers[i]->update(fight.beanData.items, fight.tempMhero, fight.tempOhero, {.hp = fight.myLordHp},
                               {.hp = fight.enemyLordHp});
        }
        for (const auto& address : {ResourcePath.getMapEffect("zhanhuo"), ArenaUtil::getArenaMCPath("arenaFire")}) {
            // Added last, these effects lie over the duels, so they must let the pointer through.
            const auto effect = put(make<SWFLoader>(address), {});
            effect->scaleX = Global.SCALE_WIDTH();
            effect->mouseEnabled = effect->mouseChildren = false;
        }
    }

    Report _report;
    std::vector<Ref<HpBar>> _bars;
    std::vector<Ref<UnionWarHeroFightLayer>> _layers;
    int _ended = 0;
};
const SceneEntry<Battle33FightScence> entry{SceneType.FIGHT_3V3};

// Only a player who is still in the 3V3 scene is taken to the replay; elsewhere the reply is
// dropped.
void replay(const Report& report) {
    if (SceneType.curType == SceneType.BATTLE_3V3) LinkManager::enter3V3FightScence(report);
}
const GoOnReply<&replay> onReport;

}  // namespace
