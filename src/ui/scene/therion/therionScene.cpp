/*
 * Shows the beast of the hero picked in the rail: a node graph, the talent slots and the combos.
 * Picking a hero empties the view and sends a request; the answer is kept in _beast, from which
 * the graph, level, talents and combos are drawn. An upgrade or a reset plays its effect and then
 * asks for the beast again, while a rolled combo is patched into _beast directly. Answers for a
 * hero who is no longer the chosen one are dropped, so _beast belongs to the current hero or is
 * empty.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/therion.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "net/message/horse.h"
#include "ui/component/backButtton.h"
#include "ui/kit/heroRail.h"
#include "ui/kit/nodeGraph.h"
#include "ui/kit/window.h"
#include "ui/scene/therion/therionViews.h"
#include "util/numUtil.h"

namespace {

// The divine beast of one hero at a time: its tree, its talents below and its combos at the right.
class TherionScene final : public Scene, public Shows<int>, public Shows<> {
public:
    TherionScene() {
        const double middle = Global.STAGE_MOVECENTER(), right = Global.STAGE_MOVERIGHT();
        _background = put(make<SWFLoader>(), {});
        _background->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
        _background->mouseEnabled = _background->mouseChildren = false;
        inset({0, 26, 122, 540});
        _heroes = put(make<HeroRail>([this](const HeroVo& hero) { choose(hero); }), {2, 36});
        _name = picture("", {140, 14});
        picture("Equip_LV", {140, 60});
        _level = put(make<View>(), {186, 60});
        _graph = put(make<NodeGraph>([](const HeroTreeNode& step) { send(CG_THERION_DO_GODMessage{step.id}); }), {});

        inset({500 + middle, 14, 130, 40});
        picture("Therion_item", {506 + middle, 18}, {32, 32});
        _material = text({.at = {542 + middle, 24}, .bold = true});
        _material->mytext("999");
        if (ConstObject.therionDevour == 1)
            button({.at = {638 + middle, 18}, .word = "Therion_txt8", .background = "Artifact_btn"},
                   [] { Link{.panel = 476, .ask = {CG_getHorseInfosMessage{}}}(); });
        ruleButton({.at = {940 + right, 14}}, "therion_rule", 2);
        // Place i holds talent slot i + 1, because talents count from 1 while the combos below
        // count from 0; showTalentsAndCombos relies on both orders. With middle at 0 the talents
        // stand at x = 220, 310, 400, 490 and 580.
        for (int i = 0; i < 5; ++i) _talents.push_back(put(make<TherionBtmItem>(), {220 + middle + i * 90, 506}));
        for (int i = 0; i < 4; ++i) _combos.push_back(put(make<TherionRightItem>(), {748 + right, 50 + i * 120.0}));
    }

    void enter() override {
        UIManager::backMainTownButton().show(*this, {915 + Global.STAGE_MOVERIGHT(), 532},
                                             LinkManager::toMainTownScene);
    }
    void clear() override {
        _heroes->clear();
        _graph->clear();
        _background->clear();
    }
    void show(int heroCode) override { _heroes->setSelectHero(heroCode); }
    void show() override { reGetHeroInfo(); }  // a talent has changed

    void updateHero(const GC_THERION_HERO_LISTMessage& active) {
        // Must be stored before the loop, since isActive reads it for each hero put in the list.
        _active = active.ids;
        std::vector<RailHero> list;
        for (const auto& hero : UserData.hero)
            if (therionHeroData().has(hero->heroCode)) list.push_back({hero, isActive(hero->id)});
        if (list.empty()) AutoTip::addItem("Chưa có tướng nào sở hữu Thần Thú");
        _heroes->show(std::move(list));
    }

    void updateTherion(const GC_THERION_GET_INFOMessage& beast, const CG_THERION_GET_INFOMessage& asked) {
        // If the player picks A and then B, the answer for A arrives while curHeroId already gives
        // B; without this test A's beast would be drawn under B's name.
        if (asked.id != _heroes->curHeroId()) return;
        _beast = beast;
        _graph->show(graphPoints(therionItemData(), _heroes->curHeroCodeID()),
                     {.reached = beast.steps, .isActive = isActive(asked.id)});
        // The number is read off the graph, so the graph has to be given its points first. The
        // former number is removed because addChild would put the new one on top of it.
        _level->removeChildren();
        _level->addChild(NumUtil::getNum(_graph->level(), "Equip", 18));
        showTalentsAndCombos();
    }

    // The answer itself is not read: the new steps come with the beast asked for next, and the
    // material count comes with a request of its own.
    void updateUpgrade(const GC_THERION_DO_GODMessage&) {
        _graph->playLevelUp();
        askForHero();
        send(CG_THERION_MATERIAL_REMINDMessage{});
    }
    void getHeroInfo(const GC_THERION_RESETMessage&) {
        _graph->playReset();
        askForHero();
    }
    // Changes just the rolled combo in the held beast. The talents and combos are then redrawn
    // together, since the marks for met kinds depend on the talents too.
    void rolled(const GC_THERION_REF_RIGHTMessage& types, const CG_THERION_REF_RIGHTMessage& asked) {
        if (asked.heroId != _heroes->curHeroId()) return;
        for (auto& combo : _beast.combos)
            if (combo.Id == asked.id) combo.item = types.item;
        showTalentsAndCombos();
    }
    void updateRsource(const GC_THERION_MATERIAL_REMINDMessage& held) {
        _material->mytext(std::to_string(held.material));
    }
    void fed(const GC_THERION_EAT_HORSEMessage& held) { _material->mytext(std::to_string(held.value)); }

private:
    bool isActive(const Long& heroId) const { return std::ranges::count(_active, heroId) > 0; }

    // Sends nothing while the rail has no chosen hero.
    void askForHero() {
        if (_heroes->chosen()) send(CG_THERION_GET_INFOMessage{_heroes->curHeroId()}, current, {.afterTwin = true});
    }
    // Also reached from the talent panel, whose reloadBeast calls show() without arguments.
    void reGetHeroInfo() {
        _graph->forgetLevel();
        askForHero();
    }

    void choose(const HeroVo& hero) {
        const std::string code = std::to_string(hero.heroCode);
        _name->show("equip_" + code);
        _background->load(ResourcePath.in("therion/", code, ".jpg"));
        _graph->clear();  // nothing of the former hero can be pressed while the answer is on its way
        _level->removeChildren();
        // With an empty beast the call below finds no talent and no combo, so each view falls back
        // to its default look until updateTherion brings the answer.
        _beast = {};
        showTalentsAndCombos();
        askForHero();
    }

    // Works from _beast alone, so gaps in its lists are allowed. With talents in slots 1 and 3,
    // the first and third views are updated and the other three get setDefault.
    void showTalentsAndCombos() {
        std::vector<int> heldTypes;
        for (int slot = 1; slot <= std::ssize(_talents); ++slot) {
            const auto talent = std::ranges::find(_beast.talents, slot, &TherionTalent::slot);
            auto& view = *_talents[size_t(slot - 1)];
            if (talent == _beast.talents.end())
                view.setDefault(slot);
            else
                view.update(_heroes->curHeroId(), *talent);
        }
        // All held kinds are gathered before the first combo is drawn, because each combo is
        // compared with the whole list. A talent without a row adds nothing, and a kind held twice
        // does no harm, as only its presence counts.
        for (const auto& talent : _beast.talents)
            if (const auto* row = therionGridData().find(talent.soulId)) heldTypes.push_back(row->type);
        for (int index = 0; index < std::ssize(_combos); ++index) {
            const auto combo = std::ranges::find(_beast.combos, index, &TherionCombo::index);
            auto& view = *_combos[size_t(index)];
            if (combo == _beast.combos.end())
                view.setDefault(_heroes->curHeroCodeID(), index);
            else
                view.setData(_heroes->curHeroId(), *combo, _heroes->curHeroCodeID(), heldTypes);
        }
    }

    std::vector<Long> _active;
    // Empty from the choice of a hero until the answer for that hero arrives.
    GC_THERION_GET_INFOMessage _beast;
    Ref<SWFLoader> _background;
    Ref<HeroRail> _heroes;
    Ref<Image> _name;
    Ref<View> _level;
    Ref<NodeGraph> _graph;
    Ref<GameTextField> _material;
    std::vector<Ref<TherionBtmItem>> _talents;
    std::vector<Ref<TherionRightItem>> _combos;
};
const SceneEntry<TherionScene> entry{SceneType.THERION_SCENE};
const ReplyTo<&TherionScene::updateHero> onHeroes;
const ReplyTo<&TherionScene::updateTherion> onBeast;
const ReplyTo<&TherionScene::updateUpgrade> onStep;
const ReplyTo<&TherionScene::getHeroInfo> onReset;
const ReplyTo<&TherionScene::rolled> onCombo;
const ReplyTo<&TherionScene::updateRsource> onMaterial;
const ReplyTo<&TherionScene::fed> onFed;

}  // namespace
