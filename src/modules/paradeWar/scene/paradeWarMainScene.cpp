/*
 * Shows the run's map between battles and lets the player place heroes from a bench beneath it. A
 * bench cell reports clicks over the hub, the scene keeps the selected id, and the free cells
 * light up while there is one. A click on such a cell sends the placement; the hero moves when the
 * server's reply changes ParadeData and CHANGED redraws map, standing and bench. The two handlers
 * at the end enter this scene when a run is loaded and the battle scene when the server starts a
 * fight.
 */
#include <cmath>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/global.h"
#include "data/parade.h"
#include "events/myEvent.h"
#include "globals/constObject.h"
#include "manager/link/fights.h"
#include "modules/paradeWar/paradeHeroUtil.h"
#include "modules/paradeWar/scene/paradeStanding.h"
#include "runtime/graphics.h"
#include "ui/common/loadRun.h"
#include "ui/kit/window.h"
#include "ui/map/battlefield.h"
#include "ui/map/mapManager.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/playerFace.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/battle/fieldScene.h"
#include "ui/units/lordAndTown.h"
#include "ui/units/monster.h"

namespace {

using namespace LinkManager;

// A hero who waits beside the map. A click selects him for it, another lets him go.
class BenchCell final : public View {
public:
    BenchCell() {
        _face = put(make<PlayerFace>(), {5, 5});
        _ring = picture("paradeMain_heroRing", {-6, -6}, {72, 72});
        mouseChildren = false;
        handCursor = true;
        // The ring's visibility is the cell's only record of being selected, so the event sent
        // follows from what the player sees. The cell does not touch the ring here: the scene
        // answers by showing the bench again.
        onClick([this] {
            EventManager::dispatchEvent(
                Event(_ring->visible ? MyEvent::PARADE_HERO_CANCEL_SELECTED : MyEvent::PARADE_HERO_SELECT, _id));
        });
    }
    void update(const std::pair<HeroRef, bool>& waiting) {
        const auto& [hero, isSelected] = waiting;
        const CardFace face = ParadeHeroUitl::heroFace(hero->heroCode, _id = hero->id);
        _face->showHero(hero->imgKey);
        _ring->visible = isSelected;
        tooltip(*this, face.title + "<br>" + face.lines);
    }

private:
    Long _id;
    Ref<PlayerFace> _face;
    Ref<Image> _ring;
};

// The cells on which the selected hero may stand. A tower of the run stands left of and above the point of its cell.
class Sites final : public Container {
public:
    explicit Sites(std::function<void(GridPoint)> chosen) {
        handCursor = true;
        onClick([this, chosen = std::move(chosen)] {
            const Point at = mousePoint();
            // Undoes the shift by one that show draws with: with cells 40 wide, x = 85 gives
            // floor(2.125) + 1 = 3, and cell 3 spans 80 to 120.
            const GridPoint cell{int(std::floor(at.x / ConstObject.gridWidth())) + 1,
                                 int(std::floor(at.y / ConstObject.gridHeight)) + 1};
            if (isFree(cell)) chosen(cell);
        });
    }
    void show(bool on) {
        graphics().clear();
        if (!on) return;
        // Puts the layer's origin on the map's, so that mouse points and cell points are measured
        // from the same corner.
        moveTo(battlefield().onScreen({}));
        graphics().line(1, 0xffffff, 0.5);
        graphics().beginFill(0x66ff66, 0.22);
        for (int x = 1; x <= COLUMNS; ++x)
            for (int y = FIRST_ROW; y <= LAST_ROW; ++y) {
                const Point corner = cellPoint({x - 1, y - 1});
                if (isFree({x, y}))
                    graphics().rect(
                        {corner.x + 2, corner.y + 2, ConstObject.gridWidth() - 4, ConstObject.gridHeight - 4.0});
            }
    }

private:
    static constexpr int COLUMNS = 25, FIRST_ROW = 3, LAST_ROW = 13;  // between the standing and the bench
    // Without a map row no cell is free. noPlace holds cells as text, so column 7 and row 4 are
    // looked up as "7,4". Drawing and clicking both ask here, so they follow one rule.
    static bool isFree(GridPoint cell) {
        const auto* const map = paradeMapSiteData().find(ParadeData.curMapId);
        const auto standsThere = [&](const ParadeHeroBean& hero) {
            return hero.xIndex == cell.x && hero.yIndex == cell.y;
        };
        return map && !std::ranges::count(map->noPlace, substitute("{0},{1}", {cell.x, cell.y})) &&
               std::ranges::none_of(ParadeData.heroList, standsThere);
    }
};

// The run's map between its battles.
class ParadeWarMainScene final : public FieldScene {
public:
    ParadeWarMainScene() {
        _sites = put(make<Sites>([this](GridPoint cell) {
                         // The selection is emptied as the message is built, so showBench hides
                         // the cells and another click before the answer has no hero to send. The
                         // hero stays on the bench until the reply places him.
                         send(CG_Battle_Field_HeroOptMessage{std::exchange(_selected, {}), cell.x, cell.y});
                         showBench();
                     }),
                     {});
        addChild(_standing);
        View& foot = *put(make<View>(), {Global.STAGE_MOVECENTER(), 504});
        foot.picture("paradeMain_benchBg", {4, 0}, {900, 94});
        _hint = foot.text({.at = {18, 5}, .width = 400, .color = Ink::faint, .size = 11});
        const CellGrid grid{.columns = 6,
                            .step = {62, 0},
                            .pager = Point{372, 18},
                            .pagerLook = {24, false},
                            .pagerOnlyIfNeeded = true};
        _bench = foot.put(make<PagedCells<BenchCell>>(grid), {16, 26});
        int place = 0;
        const auto add = [&](std::string_view label, Call press) {
            // Three buttons to a row: place 4 lands at 480 + 1 * 88 = 568 across and 14 + 1 * 38 =
            // 52 down.
            foot.button({.at = {480.0 + place % 3 * 88, 14.0 + place / 3 * 38}, .label = label}, std::move(press));
            ++place;
        };
        add("Rút thẻ", [] { toParadeGetCardPanel(); });
        add("Hợp thành", [] { toParadeHechengPanel(); });
        add("Trang bị", [] { toParadeEquipPanel(); });
        add("Kỹ năng", [] { toParadeSkillPanel(); });
        add("Quân địch", [] { toParadeMonsterPanel(); });
        foot.button({.at = {760, 24}, .word = "paradeMain_fightWord", .background = "paradeWar_bigYBtn"}, fight);
    }

    void enter() override {
        arrive(UIManager::backButton(), [] { toParadeWarStartScene(); });
        UnitsManager::removeRole();
        Monster::domainKey = "1";
        const auto on = [this](std::string_view name, const Listener& listener) {
            EventManager::addEventListener(name, current, listener);
        };
        on(ParadeData.CHANGED, [this] { update(); });
        on(GameEvent::PLAYER_LOADED, [] {  // anew, after a lost answer: the run may have changed too
            send(CG_Battle_Field_StarLoadMessage{ParadeData.curWaveId, CG_Battle_Field_StarLoadMessage::GO_ON});
            send(CG_Battle_Field_HadEquipMessage{});
        });
        on(MyEvent::PARADE_HERO_SELECT, [this](const Event& event) {
            _selected = std::any_cast<Long>(event.data);
            showBench();
        });
        on(MyEvent::PARADE_HERO_CANCEL_SELECTED, [this] {
            _selected = {};
            showBench();
        });
        // A selection left from the last visit is dropped before update draws the bench.
        _selected = {};
        update();
        // Equipment comes in a reply of its own, and the CHANGED from takeEquipment then redraws
        // towers and bench with the worn pieces counted.
        send(CG_Battle_Field_HadEquipMessage{});
    }

private:
    static void fight() {
        if (std::ranges::none_of(ParadeData.heroList, &ParadeHeroBean::isPlaced))
            return AlertNotice::show(getString("noHero"));
        askForBattle(CG_Battle_Field_StarBattleMessage{ParadeData.curWaveId});
    }
    void update() {
        MapManager::updateParadeMap(ParadeData.curMapId, ParadeHeroUitl::towers());
        _standing->update();
        showBench();
    }
    void showBench() {
        // A merge can remove the selected hero; without this the free cells would stay lit for
        // someone who is gone.
        if (!ParadeData.hero(_selected)) _selected = {};
        std::vector<std::pair<HeroRef, bool>> waiting;
        // Heroes on the map and codes without a row are left out, so BenchCell can rely on a hero
        // that is not null.
        for (const auto& one : ParadeData.heroList)
            if (const HeroRef hero = one.isPlaced() ? nullptr : ParadeHeroUitl::getParadeHeroVo(one.heroCode, one.id))
                waiting.emplace_back(hero, one.id == _selected);
        _bench->show(waiting, Refill::samePage);
        _sites->show(!_selected.isZero());
        _hint->mytext(!_selected.isZero() ? "Chọn một ô xanh để đặt tướng"
                      : waiting.empty()   ? "Rút thẻ để có thêm tướng"
                                          : "Chọn tướng để đưa lên bản đồ");
    }

    Long _selected;
    Ref<Sites> _sites;
    const Ref<ParadeStanding> _standing = make<ParadeStanding>();
    Ref<GameTextField> _hint;
    Ref<PagedCells<BenchCell>> _bench;
};
const SceneEntry<ParadeWarMainScene> entry{SceneType.PARADE_WARMAIN_SCENE};

void enterRun(const GC_Battle_Field_StarLoadMessage&) {
    // When the scene is already shown, as after PLAYER_LOADED, the CHANGED from takeRun redraws
    // it, and entering again would only drop the selection.
    if (!whileShown<ParadeWarMainScene>()) enterScene<ParadeWarMainScene>();
}
const GoOnReply<&enterRun> onRun;

void startBattle(const GC_Battle_Field_StarBattleMessage&) {
    LoadRun::loadWarAssets(sceneLife(), [] { SceneManager::enter(SceneType.PARADE_WARBATTLE_SCENE); });
}
const GoOnReply<&startBattle> onBattle;

}  // namespace
