/*
 * Plays the march on the client alone: cities raise soldiers and troops carry them to other cities
 * until one side has nothing left. The player's clicks and the computer's events both end in
 * march(), which hands the troops to the manager. Troops that are finished come back as an event
 * to settle(), which lets them join or fight the garrison and then counts the sides again. Skills
 * are aimed separately and strike through struck(). The frame, the timers and the listeners are
 * started in enter() and bound to the current visit.
 */
#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "events/myEvent.h"
#include "runtime/graphics.h"
#include "ui/common/loadRun.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/map/ownField.h"
#include "ui/scene/battle/skillAim.h"
#include "ui/scene/civilizationBattle/civCityRobot.h"
#include "ui/scene/civilizationBattle/civPveLayer.h"
#include "ui/units/depthOrder.h"
#include "ui/units/unitsManager.h"

namespace {

constexpr BattleRules MARCH{.barLeft = 135, .barRight = 850};

// Cities send soldiers at each other, the player's against those of the computer. The server has no part in it.
class CivilizationBattleScene final : public Scene, public OwnField {
public:
    CivilizationBattleScene() {
        stretchedGround(*this, "cityMain_cityBg");
        _map->scaleX = Global.SCALE_WIDTH();
        // These layers ignore the mouse themselves, but their children, such as the cities, still
        // get it.
        _unitLayer->mouseEnabled = _skills->mouseEnabled = _drawing->mouseEnabled = false;
        for (const auto& layer : {_unitGround, _effectLayer}) layer->mouseEnabled = layer->mouseChildren = false;
        const double width = Global.GAME_WIDTH();
        inset({width / 2 - 230, 2, 460, 52});
        _standing = text({.at = {0, 8}, .width = width, .size = 14, .bold = true, .align = "center"});
        _result =
            text({.at = {0, 60}, .width = width, .color = Ink::gold, .size = 26, .bold = true, .align = "center"});
    }

    void enter() override {
        // The cities must stand before the frame loop and the robot begin to go through them.
        layOut();
        updataSkill();
        listen();
        everyFrame(current, [this] { run(); });
        _robot.start(current);
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 500});
    }
    void clear() override {
        endDrawing();
        // Before _cities is emptied, since the selection holds plain pointers to its items.
        select({});
        _aim.cancel();
        UnitsManager::removeAllSkillEffect();
        _manager.removeAllMonster();
        _manager.removeAllBullet();
        _unitGround->removeChildren();
        _unitLayer->removeChildren();
        _cities.clear();
        _skills->clear();
    }

    Container& unitGround() override { return *_unitGround; }
    Container& effectLayer() override { return *_effectLayer; }
    // Only the number changes here, so the list stays whole during the loop. A troop brought to 0
    // is announced and removed on the next frame.
    void struck(Point aim, double range) override {  // each stroke takes one soldier, as a city's shot does
        for (const auto& troop : _manager.troops())
            if (troop->camp != CivCamp::PLAYER && distance(aim, {troop->x, troop->y}) <= range)
                troop->soldierNum(troop->soldierNum() - 1);
    }

private:
    void layOut() {
        if (const auto* const map = civMapData().find(1)) {
            _map->load(ResourcePath.in("map/civ", map->picture, ".jpg"));
            // The id is the place in the list, while item.id is the code of the building. Only x
            // is scaled, as the map picture is stretched in width alone.
            for (const auto& item : map->items)
                _cities.push_back(
                    _unitLayer->put(make<CivCityItem>(int(_cities.size()), toInt(item.id), toInt(item.camp)),
                                    {toReal(item.x) * Global.SCALE_WIDTH(), toReal(item.y)}));
        }
        showStanding();
    }
    void updataSkill() {
        const auto skills = CivManager::getCivSkills();
        std::vector<AssetFile> clips{{"skillRing"}, {"fightScene"}};
        for (const auto& skill : skills) clips.push_back({"pveSkillmc/skill" + std::to_string(skill.domainKey)});
        // The bar is filled once the clips have been loaded, not before.
        LoadRun::load(
            current, clips, [this, skills] { _skills->update(skills); }, false);
    }
    void listen() {
        on(mouse::DOWN, current, [this] { beginDrawing(); });
        // A city takes no mouse for its children, so it is the target itself; anywhere else the
        // cast gives null.
        on(mouse::UP, current, [this](const Event& event) { release(dynamic_cast<CivCityItem*>(event.target)); });
        Global.stage->stage.on(mouse::LEAVE, current, [this] {
            endDrawing();
            select({});
        });
        const auto hear = [this](std::string_view name, const Listener& listener) {
            EventManager::addEventListener(name, current, listener);
        };
        hear(MyEvent::SOLDIERS_ATTACK, [this](const Event& event) { march(std::any_cast<CivMarchOrder>(event.data)); });
        hear(MyEvent::SOLDIERS_DIE,
             [this](const Event& event) { settle(*std::any_cast<Ref<CivSoldier>>(event.data)); });
        hear(GameEvent::SKILL_SELECT, [this](const Event& event) {
            const auto cell = std::any_cast<Ref<SkillItemInPve>>(event.data);
            // Choosing a skill drops the chosen cities, so that the next click aims and does not
            // send troops.
            select({});
            _skills->updateSkillSelected(*cell);
            _aim.start(cell);
        });
        hear(GameEvent::SKILL_CANCEL_SELECTED, [this] { _aim.cancel(); });
    }
    void run() {
        // Sorted before anything moves in this frame. The cities raise and reload before the
        // manager lets them shoot.
        UnitsManager::sortLayerChildren(*_unitLayer);
        for (const auto& city : _cities) city->run(Global.frameTime);
        _manager.run(Global.frameTime);
    }

    // ------------------------------------------------------------------------------------------------- the selection

    void beginDrawing() {
        // While a skill is being aimed no frame is begun, and release() then finds no pressed
        // point and does nothing.
        if (_aim) return;
        _pressed = mousePoint();
        on(mouse::MOVE, _dragging, [this] {
            const Point to = mousePoint();
            _drawing->graphics().clear();
            _drawing->graphics().line(1, Ink::gain);
            // From a press at (100, 100) to the mouse at (160, 140) the corners are (100, 100),
            // (160, 100), (160, 140) and (100, 140).
            _drawing->graphics().polygon({*_pressed, {to.x, _pressed->y}, to, {_pressed->x, to.y}});
        });
    }
    void endDrawing() {
        _dragging.end();
        _pressed.reset();
        _drawing->graphics().clear();
    }
    // The first release chooses cities, the next one sends them. With nothing chosen, a release on
    // a city takes it if it is the player's, and one on open ground takes all in the frame. With a
    // choice made, a city becomes the target and open ground just drops the choice.
    void release(CivCityItem* city) {
        // Copied, because endDrawing() resets it.
        const auto pressed = _pressed;
        endDrawing();
        if (!pressed) return;
        if (_selected.empty()) {
            if (!city) return select(getSelectCityByRec(*pressed, mousePoint(), _cities));
            if (city->camp() == CivCamp::PLAYER) select({city});
            return;
        }
        // Copied as well, because select({}) empties _selected before the march is ordered.
        auto own = _selected;
        std::erase_if(own, [](const auto* one) { return one->camp() != CivCamp::PLAYER; });  // lost meanwhile
        select({});
        if (city) march({own, city});
    }
    void select(std::vector<CivCityItem*> cities) {
        _selected = std::move(cities);
        for (const auto& city : _cities) city->isSelect(std::ranges::count(_selected, city.get()));
    }

    // --------------------------------------------------------------------------------------------------- the marches

    void march(const CivMarchOrder& order) {
        for (auto* const from : order.citlist)
            if (from != order.targetItem) _manager.addMonster(*from, *order.targetItem);
    }
    void settle(CivSoldier& troop) {
        // The target is held weakly and may be gone, and a troop shot down to 0 has nobody to
        // deliver.
        if (troop.target && troop.soldierNum() > 0) troop.target->receive(troop.camp, troop.soldierNum());
        _manager.removeMonster(troop);
        // Counted after the removal, or the finished troop would still keep its side alive.
        showStanding();
    }
    void showStanding() {
        std::array<int, 2> cities{}, troops{};  // the player's, and those of all his enemies
        // The comparison is the index: false, 0, is the player and true, 1, is any enemy. Neutral
        // cities count for nobody.
        for (const auto& city : _cities)
            if (city->camp() != CivCamp::NEUTRAL) ++cities[city->camp() != CivCamp::PLAYER];
        for (const auto& troop : _manager.troops()) ++troops[troop->camp != CivCamp::PLAYER];
        _standing->myHtmlText(labelValueHtml("Thành của ta: ", cities[0]) + " - " +
                              labelValueHtml("Thành của địch: ", cities[1]) + "<br>" +
                              Ink::faint("Chọn thành của ta, rồi nhấn vào thành cần tiến quân."));
        // Troops on the way count too: an enemy without a city but with one troop marching is not
        // beaten yet. If neither side has anything, as on a map without cities, both are true and
        // no result is shown.
        const bool isLost = cities[0] + troops[0] == 0, isWon = cities[1] + troops[1] == 0;
        _result->mytext(isWon ? "Thắng lợi! Quân địch đã bị quét sạch." : "Thất bại! Ta đã mất hết thành.");
        _result->visible = isWon != isLost;
    }

    static void cast(SkillItemInPve& cell) {
        UnitsManager::addSkillEffect(*cell.data());
        EventManager::dispatchEvent(GameEvent(GameEvent::SKILL_USE));
        cell.cdRun();
    }

    // Members are made in the order they are declared, so this order stacks the layers: map,
    // ground, units, effects, skills and the frame on top.
    const Ref<SWFLoader> _map = put(make<SWFLoader>(), {});
    const Ref<View> _unitGround = put(make<View>(), {});
    const Ref<View> _unitLayer = put(make<View>(), {}), _effectLayer = put(make<View>(), {});
    const Ref<CivPveLayer> _skills = put(make<CivPveLayer>(), {});
    const Ref<Shape> _drawing = put(make<Shape>(), {});
    Ref<GameTextField> _standing, _result;

    CivCities _cities;
    // Must follow the cities and both layers, to which it keeps references.
    CivManager _manager{_cities, *_unitLayer, *_effectLayer};
    CivCityRobot _robot{_cities};
    SkillAim _aim{MARCH, cast};
    // Not owners, so they are valid only while _cities holds the items.
    std::vector<CivCityItem*> _selected;
    std::optional<Point> _pressed;
    // Carries the listener for mouse moves from press to release; ending it stops the frame from
    // being redrawn.
    Life _dragging;
};
const SceneEntry<CivilizationBattleScene> entry{SceneType.CIVILIZATION_SCENE};

}  // namespace
