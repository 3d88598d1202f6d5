/*
 * Runs one battle from a given list of monsters to the prize panel. show() rebuilds the units,
 * clicks give the lord a target and a place to go, and the frame handler lets him act. Harm and
 * deaths come back as events: harm prompts his next attack, and a death shrinks _standing, which
 * ends the battle once it is empty. _isFightEnd is true outside a battle, so that the end runs
 * once and no prize flies after clear().
 */
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/stageContainer.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/lordBattle.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/lordBattle.h"
#include "ui/common/door.h"
#include "ui/common/errorTip.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/map/ownField.h"
#include "ui/panel/mars/zhuGongFightPrizePanel.h"
#include "ui/scene/battle/prizeFlight.h"
#include "ui/scene/zhuGongBattle/zhuGongBattleMonster.h"
#include "ui/scene/zhuGongBattle/zhuGongBattleNpc.h"
#include "ui/units/depthOrder.h"
#include "util/bagItem.h"

namespace {

constexpr size_t MONSTERS = 10;

// A monster without a slot in the map's data gets one in a grid with rows of five: index 7 stands
// at 200 + 2 * 100 = 400 and 80 + 1 * 100 = 180.
Point placeOf(const MarsMapTemplateData* map, size_t index) {
    if (map && index < map->mapSpace.size()) return map->mapSpace[index];
    return {200 + 100 * double(index % 5), 80 + 100 * double(index / 5)};
}

// Where the lord strikes from: where he is, or at his range on the line between them.
Point standFor(Point lord, Point monster) {
    // The part is counted from the monster: at 500 away it is 200 / 500 = 0.4, so he stops 200
    // short of it. Within range it is 1 and he stays where he is. The lower bound of 1 avoids a
    // division by zero when both share one spot.
    const double away = distance(lord, monster), part = std::min(1.0, ZhuGongBattleNpc::RANGE / std::max(away, 1.0));
    return {std::trunc(monster.x + (lord.x - monster.x) * part), std::trunc(monster.y + (lord.y - monster.y) * part)};
}

// Ten monsters stand on a map, and the lord strikes those that the player clicks. It cannot be lost.
class ZhuGongBattleScene final : public Scene,
                                 public OwnField,
                                 public Shows<int, int, int, int, std::vector<LordBattleMonster>> {
public:
    ZhuGongBattleScene() {
        stretchedGround(*this, "pvp_battle33Map");
        _map->scaleX = Global.SCALE_WIDTH();
        _map->on(event::COMPLETE, [this] { fit(); });
        _map->errorCallback = [this] { _map->clear(); };  // no plate for a ground
        _map->onClick([this] { sendLord(_field->mousePoint()); });
        _field->on(mouse::DOWN, [this] { drag(); });
        // Just the layer itself ignores the pointer: its monsters still take clicks, and the gaps
        // between them leave the map clickable.
        _unitLayer->mouseEnabled = false;
        for (const auto& layer : {_unitGround, _effectLayer, _flying})
            layer->mouseEnabled = layer->mouseChildren = false;
        _hint =
            text({.at = {0, 566}, .width = double(Global.GAME_WIDTH()), .size = 14, .bold = true, .align = "center"});
    }

    void enter() override {
        UserData.isInPve = UserData.isInPveFighting = true;
        _isFightEnd = false;
        everyFrame(current, [this] {
            if (_lord) _lord->run();
            UnitsManager::sortLayerChildren(*_unitLayer);
        });
        using Hub = EventManager;
        Hub::addEventListener(GameEvent::MONSTER_HARM, current, [this] {
            if (_lord) _lord->startFindMonster();
        });
        Hub::addEventListener(GameEvent::MONSTER_DIE, current,
                              [this](const Event& event) { fall(std::any_cast<MonsterDeath>(event.data)); });
        UIManager::backButton().show(*this, {Global.GAME_WIDTH() - 65.0, 500});  // should he be unable to strike
    }

    void show(int mapCode, int attNum, int levelScore, int equipScore, std::vector<LordBattleMonster> list) override {
        clearUnits();
        _levelScore = levelScore;
        _equipScore = equipScore;
        _map->load(ResourcePath.in("zhuGong/battle/", std::to_string(mapCode), ".jpg"));
        for (size_t i = 0; i < std::min(list.size(), MONSTERS); ++i)
            place(list[i], placeOf(marsMap().find(mapCode), i));
        _lord = make<ZhuGongBattleNpc>(*_effectLayer);
        _lord->update(attNum);
        // He may stand right by his target and would otherwise catch clicks meant for it.
        _lord->mouseEnabled = _lord->mouseChildren = false;
        _unitLayer->addChild(_lord);
        showHint();
    }

    void clear() override {
        _isFightEnd = true;
        UserData.isInPve = UserData.isInPveFighting = false;
        _map->clear();
        clearUnits();
    }

    Container& unitGround() override { return *_unitGround; }
    Container& effectLayer() override { return *_effectLayer; }

private:
    void clearUnits() {
        // The loop runs over a copy, since a unit's clear() may change the layer. The cast needs
        // every child here to be an IUnit, so nothing else may be put on _unitLayer.
        for (const auto& child : std::vector(_unitLayer->children())) static_cast<IUnit&>(*child).clear();
        for (const auto& layer : {_unitGround, _unitLayer, _effectLayer, _flying}) layer->removeChildren();
        _lord = {};
        _standing.clear();
        _prizes.clear();
    }
    void place(const LordBattleMonster& entry, Point at) {
        const Prize prize = entry.prize.itemId ? entry.prize : Prize{};
        if (prize.itemNum > 0)
            if (auto item = EquipUtil::getBagItemVo(prize); !item.name.empty()) _prizes.push_back(std::move(item));
        const auto monster = make<ZhuGongBattleMonster>([this](Monster& clicked) { attack(clicked); });
        // A monster that cannot be set up is reported and kept out of _standing, where it would
        // wait for a death that never comes.
        if (!monster->init(entry.monsterCode, prize))
            return ErrorTip::getInstance().alert("Thiếu dữ liệu của quái " + std::to_string(entry.monsterCode) + ".");
        _standing.push_back(_unitLayer->put(monster, at));
    }
    void showHint() {
        _hint->myHtmlText("Nhấn vào quái để tấn công, nhấn vào bản đồ để di chuyển. " +
                          labelValueHtml("Còn lại: ", int(_standing.size())));
    }

    void fit() {
        // The field may slide by what the map has beyond the screen: with 200 pixels to spare, x
        // runs from -200 to 0 and starts at -100. A map that is no larger leaves a box of zeros.
        const double wider = std::max(0.0, std::round(_map->width()) - Global.GAME_WIDTH()),
                     higher = std::max(0.0, _map->height() - Global.GAME_HEIGHT);
        _dragBounds = {-wider, -higher, wider, higher};
        _field->moveTo(_dragBounds.centre());
    }
    void drag() {
        // A box of zeros leaves nothing to drag: the map fits the screen, or none has loaded so
        // far.
        if (_dragBounds == Box{} || GlobalVarData.pveSkillSelected) return;
        UIManager::hideTowerAttackRange();
        Global.stage->stage.startDrag(*_field, _dragBounds);
    }

    void sendLord(Point to) {
        if (!_lord || to.x < 60 || to.y < 60 || to.x > _map->width() - 40 || to.y > _map->height() - 40) return;
        _lord->starPointMove({std::trunc(to.x), std::trunc(to.y)});
        AutoTip::addMc({"moves", "roleTower"}, {.at = to, .parent = _effectLayer.get()});
    }
    void attack(Monster& monster) {
        if (!_lord) return;
        // The target has to be set before he sets out, because he attacks on arrival.
        _lord->target(&monster);
        _lord->starPointMove(standFor({_lord->x, _lord->y}, {monster.x, monster.y}));
    }

    void fall(const MonsterDeath& death) {
        // A death that matches nothing in _standing, such as one reported twice, must not count
        // again.
        if (!std::erase_if(_standing, [&](const auto& monster) { return monster->dataVo() == death.data; })) return;
        updatePrize(death);
        _lord->target({});
        showHint();
        if (_standing.empty()) end();
    }
    void updatePrize(const MonsterDeath& death) {
        // Prizes fly on a layer outside the dragged field, so its offset is added: with the field
        // at -100, a death at x 300 starts at 200.
        if (const auto* const kind = _isFightEnd ? nullptr : prizeKind(*death.data))
            flyPrize(current, *_flying, *kind, death.at + Point{_field->x, _field->y});
    }
    void end() {
        if (std::exchange(_isFightEnd, true)) return;
        UserData.isInPveFighting = false;
        UIManager::backButton().unShow(*this);  // the door is about to close, and only the result opens it again
        permanentPanel<ZhuGongFightPrizePanel>().update(_levelScore, _equipScore, _prizes);
        after(current, 1000, [] {
            shell<Door>().close([] { LinkManager::toZhuGongFightPrizePanel(); });
            SoundManager::stopMusic();
            AutoTip::clearAllMc();
        });
    }

    // The order of these members counts twice: each is made from one above it, and later ones
    // cover earlier ones.
    const Ref<View> _field = put(make<View>(), {});  // all that is dragged
    const Ref<SWFLoader> _map = _field->put(make<SWFLoader>(), {});
    const Ref<View> _unitGround = _field->put(make<View>(), {});
    const Ref<View> _unitLayer = _field->put(make<View>(), {}), _effectLayer = _field->put(make<View>(), {});
    const Ref<View> _flying = put(make<View>(), {});
    Ref<GameTextField> _hint;
    Box _dragBounds;

    Ref<ZhuGongBattleNpc> _lord;
    std::vector<Ref<ZhuGongBattleMonster>> _standing;
    std::vector<BagItemVo> _prizes;
    int _levelScore = 0, _equipScore = 0;
    bool _isFightEnd = true;
};
const SceneEntry<ZhuGongBattleScene> entry{SceneType.ZHUGONG_BATTLE_SCENE};

}  // namespace
