/*
 * Shows the artifact of the hero chosen in the rail, with its graph of points, costs, inlaid
 * stones, strengthened gear and spirit equipment. Choosing a hero empties the view and asks the
 * server about him; the answers are drawn as they come, and those about a hero who is no longer
 * chosen are dropped. The replies to an upgrade or a reset only play an effect and ask again, so
 * the drawn state comes from a fresh answer. The number of activated nodes serves as the
 * artifact's level throughout.
 */
#include "base/number.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/artifact.h"
#include "data/gearPosition.h"
#include "data/spiritEquip.h"
#include "globals/userData.h"
#include "net/message/spiritEquip.h"
#include "ui/component/backButtton.h"
#include "ui/kit/heroRail.h"
#include "ui/kit/nodeGraph.h"
#include "ui/kit/window.h"
#include "ui/panel/common/skillItem.h"
#include "ui/scene/artifact/artifactWindows.h"
#include "ui/scene/sceneType.h"
#include "util/artifactUtil.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/heroUtil.h"
#include "util/numUtil.h"

namespace {

// The id that ArtifactTipsPanel gives itself; the two must stay equal, or the first visit opens
// something else.
constexpr uint32_t FIRST_VISIT_PANEL = 429;
// The order matters: entry i belongs to counter i and to the picture Artifact_item(i + 1), and
// refunds and costs are listed by the same index.
constexpr Prize MATERIALS[]{{Prize::CURRENCY, 12, 1}, {Prize::CURRENCY, 8, 1}, {Prize::ITEM, 10910, 1}};

// One of the four pieces that an artifact strengthens, grey while the hero does not wear it.
class ArtifactEquipItem final : public View {
public:
    ArtifactEquipItem() {
        _cell = put(make<PrizeItem>(), {21, 0});
        _cell->scale(0.8);
        _affix = text({.at = {0, 78}, .width = 110, .color = Ink::gain, .size = 11, .align = "center"});
    }
    // A worn piece is shown as it is. Without one, the cell shows the bare item of that code in
    // grey, and the affix takes the colour of something switched off.
    void update(const EquipRef& worn, int code, const std::string& affix) {
        if (worn)
            _cell->update(worn);
        else
            _cell->update(Prize{Prize::EQUIPMENT, code, 0});
        ColorUtil::greyUnless(worn != nullptr, *_cell);
        _affix->myHtmlText(worn ? affix : Ink::off(affix));
    }
    void clear() {
        _cell->clear();
        _affix->mytext("");
    }

private:
    Ref<PrizeItem> _cell;
    Ref<GameTextField> _affix;
};

// The artifact of one hero at a time: a graph of points over the picture of his weapon.
class ArtifactScene final : public Scene, public Shows<HeroRef> {
public:
    ArtifactScene() {
        const double width = Global.GAME_WIDTH(), height = Global.GAME_HEIGHT;
        _ground = put(make<SWFLoader>(), {});
        _ground->resize(width, height);
        _ground->mouseEnabled = _ground->mouseChildren = false;
        picture("Artifact_bgMask", {0, 0}, {980, 4})->width(width);
        inset({0, 0, 122, height});
        _rail = put(make<HeroRail>([this](const HeroVo& hero) { heroChosen(hero); }), {8, 20});
        picture("Equip_equipBG", {132, 12}, {230, 44});
        _name = picture("", {140, 20});
        picture("Equip_LV", {276, 23}, {30, 22});
        _level = put(make<View>(), {308, 22});
        buildCentre(*put(make<View>(), {Global.STAGE_MOVECENTER(), 0}));
        buildRight(*put(make<View>(), {Global.STAGE_MOVERIGHT(), 0}));
        _graph = put(make<NodeGraph>([](const HeroTreeNode& step) { send(CG_GOD_DOMessage{step.id}); }), {});
        // The cast relies on the graph holding only points built from artifactItemData, as
        // showArtifact arranges.
        _graph->moreTip = [](const HeroTreeNode& step) {
            return labelValueHtml("Cần tướng cấp: ", static_cast<const ArtifactTemplateData&>(step).needLevel);
        };
    }
    void enter() override {
        auto& back = UIManager::backMainTownButton();
        back.show(*this, {920 + Global.STAGE_MOVERIGHT(), 545});
        back.scale(0.9);
    }
    void clear() override {
        // The button is shared through UIManager, so the smaller scale set in enter is undone here
        // for the next scene that shows it.
        UIManager::backMainTownButton().scale(1);
        _rail->clear();
        _graph->clear();
        for (const auto& slot : _slots) slot->clear();
        _ground->clear();
        showInlaid(_stones, {});
    }
    void show(HeroRef hero) override { _rail->setSelectHero(hero); }

    // Fills the rail in two passes: first the player's own heroes that have an artifact, each
    // marked as active or not, then heroes from the equipment table who are not in the list yet.
    // isListed searches the list as it grows, so two rows that lead to the same heroCode add only
    // one entry in the second pass. Each entry must have a row in artifactHeroData, because
    // heroChosen reads that row without a check.
    void updateHero(const GC_GOD_HERO_LISTMessage& list) {
        _active = list.heroIds;
        std::vector<RailHero> heroes;
        const auto isListed = [&](int code) {
            return std::ranges::count(heroes, code, [](const RailHero& one) { return one.hero->heroCode; });
        };
        for (const HeroRef& hero : UserData.hero)
            if (artifactHeroData().has(hero->heroCode))
                heroes.push_back({hero, std::ranges::count(_active, hero->id) > 0});
        for (const auto& row : artifactEquipData()) {
            const HeroRef hero = HeroUtil::getHeroVo(row.heroCode);  // an upgraded one goes by his base code
            if (artifactHeroData().has(hero->heroCode) && !isListed(hero->heroCode)) heroes.push_back({hero});
        }
        _rail->show(std::move(heroes));
        if (!list.opened) UIManager::openPanel(FIRST_VISIT_PANEL);
    }
    // The request comes back along with the reply, which tells whose nodes these are. If the
    // player has moved on to another hero in the meantime, the answer is ignored.
    void updateArtifact(const GC_GOD_GET_INFOMessage& info, const CG_GOD_GET_INFOMessage& asked) {
        if (asked.heroId == heroId()) showArtifact(info.nodes);
    }
    void updateUpgrade(const GC_GOD_DOMessage&) {
        _graph->playLevelUp();
        askAgain();
    }
    void getHeroInfo(const GC_GOD_RESETMessage&) {
        _graph->playReset();
        askAgain();
    }
    void updateRsource(const GC_GOD_MATERIAL_REMINDMessage& held) {
        for (size_t i = 0; i < _counters.size(); ++i) {
            // A material that the reply does not mention counts as none held, so its counter shows
            // 0 and not an old figure.
            const auto own = std::ranges::find(held.things, MATERIALS[i].itemId, &Prize::itemId);
            _counters[i]->mytext(std::to_string(own == held.things.end() ? 0 : own->itemNum));
        }
    }
    void updateInlayList(const GC_STONE_HERO_GET_LISTMessage& inlaid, const CG_STONE_HERO_GET_LISTMessage& asked) {
        if (asked.heroId == heroId()) showInlaid(_stones, inlaid.stones);
    }
    // Serves both the reply to a query and the reply to a raise, which are registered separately
    // at the end, since both carry the skill and the amount held. The amount is not shown in the
    // scene; it is kept to be handed to the spirit window when that is opened.
    template <class Reply, class Request>
    void updateSpiEquip(const Reply& spirit, const Request& asked) {
        if (asked.heroId != heroId()) return;
        _spirit->update(spirit.skillId, SkillItem::spirit);
        _spiritHeld = spirit.held;
    }

private:
    void buildCentre(View& centre) {
        for (size_t i = 0; i < _counters.size(); ++i) {
            const double left = 340 + double(i) * 100;
            const auto icon = centre.picture("Artifact_item" + std::to_string(i + 1), {left + 20, 526}, {40, 40});
            tooltip(*icon, itemTip(MATERIALS[i]), 170);
            _counters[i] = centre.text({.at = {left, 566}, .width = 80, .bold = true, .align = "center"});
            _costs[i] =
                centre.text({.at = {left, 582}, .width = 80, .color = Ink::gold, .size = 11, .align = "center"});
        }
        const auto inlay = centre.put(make<View>(), {400, 8});
        for (size_t i = 0; i < _stones.size(); ++i) _stones[i] = inlay->put(make<PrizeItem>(), {double(i) * 92, 0});
        inlay->text({.at = {0, 98}, .width = 362, .color = Ink::gold, .size = 18, .bold = true, .align = "center"})
            ->mytext("Khảm Thần Binh Thạch");
        inlay->scale(0.7);
        inlay->handCursor = true;
        // A hero whom the player does not own has a zero id, and there is nothing to set stones
        // into, so the click does nothing.
        inlay->onClick([this] {
            if (!heroId().isZero()) openStones(heroId());
        });
    }
    void buildRight(View& right) {
        right.inset({862, 0, 118, 530});
        for (auto& slot : _slots) slot = right.put(make<ArtifactEquipItem>(), {866, 0});
        placeSlots(false);
        _spirit = right.put(make<SkillItem>(), {889, 420});
        _spirit->visible = false;
        _spirit->handCursor = true;
        _spirit->onClick([this] {
            // The window needs a row for the skill to draw anything, so it opens only once the
            // item shows a skill that spiequipData knows.
            if (spiequipData().has(_spirit->skillID())) openSpiritEquip(heroId(), _spirit->skillID(), _spiritHeld);
        });
        right.button({.at = {720, 552}, .word = "reset_txt1", .background = "button2_small2Btn", .id = 1},
                     [this] { reset(false); });
        tooltip(*right.button({.at = {812, 552}, .background = "Artifact_btn", .id = 2, .label = "Dùng Thẻ"},
                              [this] { reset(true); }),
                "Dùng 1 thẻ Reset để nhận lại toàn bộ nguyên liệu.");
        right.ruleButton({.at = {820, 10}}, "artifact_rule");
    }
    // With the spirit item shown, the four slots start at 10, 110, 210 and 310, clear of the item
    // at 420. Without it they spread out to 60, 170, 280 and 390.
    void placeSlots(bool besideSpirit) {  // closer together, to leave room beneath them
        const double top = besideSpirit ? 10 : 60, step = besideSpirit ? 100 : 110;
        for (size_t i = 0; i < _slots.size(); ++i) _slots[i]->y = top + double(i) * step;
    }

    // Zero while the rail stands on a hero whom the player does not own; the methods below test
    // for that before they ask the server or look up his gear.
    Long heroId() const { return _rail->curHeroId(); }
    bool isActive() const { return !heroId().isZero() && std::ranges::count(_active, heroId()); }
    void askForHero() {  // the server takes a step for whomever it was asked about last
        send(CG_GOD_GET_INFOMessage{heroId()}, current, {.afterTwin = true});
    }
    void askAgain() {
        askForHero();
        send(CG_GOD_MATERIAL_REMINDMessage{});
    }

    // Empties graph, stones and spirit before asking, so nothing of the previous hero stays on
    // view while the answers are under way. For a hero not owned it draws an empty artifact at
    // once and sends nothing. The row in artifactHeroData is taken for granted, as updateHero puts
    // no hero without one into the rail.
    void heroChosen(const HeroVo& hero) {
        const std::string artifact = std::to_string(*artifactHeroData().find(hero.heroCode));
        _graph->clear();
        _name->show("Equip_" + artifact);
        _ground->load(ResourcePath.in("ArtifactBG/", artifact, ".jpg"));
        showInlaid(_stones, {});
        _spirit->clear();
        if (hero.id.isZero()) return showArtifact({});
        send(CG_STONE_HERO_GET_LISTMessage{hero.id});
        askForHero();
    }
    // Draws everything that depends on the activated nodes. Their number is the level and is also
    // noted in ArtifactUtil::artifactList, though not for a hero who is not owned.
    void showArtifact(const std::vector<int32_t>& nodes) {
        const bool hasHero = !heroId().isZero();
        if (hasHero) ArtifactUtil::artifactList[heroId()] = int(nodes.size());
        _level->removeChildren();
        _level->addChild(NumUtil::getNum(nodes.size(), "Equip", 18));
        // Row n of the upgrade table holds the cost of reaching level n: with 5 nodes active, row
        // 6 is read. Past the last row, or without an owned hero, there is no next step and the
        // costs stay blank.
        const auto* const next = hasHero ? artifactUpgradeData().find(int(nodes.size()) + 1) : nullptr;
        for (size_t i = 0; i < _costs.size(); ++i)
            _costs[i]->mytext(next ? substitute("Cần {0}", {next->expendList[i].itemNum}) : "");
        // The graph has to be shown before the slots, because affix takes the level from it and
        // would otherwise reckon with the previous one.
        _graph->show(graphPoints(artifactItemData(), _rail->curHeroCodeID()), {nodes, hasHero, isActive()});
        showSlots();
    }

    // The spirit item appears only for an owned hero of grade HOLY or above, and whether it does
    // decides how the slots are spaced. As this runs each time the artifact is drawn, the spirit
    // is asked about again after an upgrade or a reset too. A hero without a row in
    // artifactEquipData gets empty slots.
    void showSlots() {
        _spirit->visible = !heroId().isZero() && _rail->chosen()->grade >= HeroGrade::HOLY;
        placeSlots(_spirit->visible);
        if (_spirit->visible) send(CG_SPREQUP_INFOMessage{heroId()});
        const auto* const row = artifactEquipData().find(_rail->curHeroCodeID());
        for (size_t i = 0; i < _slots.size(); ++i) {
            if (row)
                _slots[i]->update(worn(toInt(row->equipList[i])), toInt(row->equipList[i]), affix(*row, i));
            else
                _slots[i]->clear();
        }
    }
    // Finds the piece of the given code on the chosen hero, or null when he has no gear or none
    // that fits. Empty places and the piece in the UNIVERSAL position are passed over.
    EquipRef worn(int code) const {
        const auto gear = UserData.equipOnHero.find(heroId());
        if (gear == UserData.equipOnHero.end()) return nullptr;
        // A piece fits if its codeId is the code itself or ten thousand times the code. The
        // product is taken in 64 bits, as a code above 214748 would overflow a 32-bit int.
        for (const EquipRef& piece : gear->second)
            if (piece && piece->position != GearPosition::UNIVERSAL &&
                (piece->codeId == code || piece->codeId == code * int64_t{10000}))
                return piece;
        return nullptr;
    }
    // Says first what stands in the way, a hero not owned or an artifact not active, and gives the
    // bonus only when neither applies. The bonus is the row's figure for the slot times the level:
    // a figure of 2.5 at level 4 with type 1 reads "Công + 10%". A type other than 1, 2 or 3
    // leaves the label empty.
    std::string affix(const ArtifactEquipTemplateData& row, size_t slot) const {
        if (heroId().isZero()) return Ink::off("chưa có Tướng");
        if (!isActive() || _graph->level() == 0) return Ink::off("chưa kích hoạt");
        const int type = row.affixTypeList[slot];
        const auto* const label = type == 1 ? "Công +" : type == 2 ? "Tốc +" : type == 3 ? "S.Lực +" : "";
        return substitute("{0} {1}%", {label, toInt(std::atof(row.affixAttribute[slot].c_str()) * _graph->level())});
    }

    // Adds up what the levels so far have cost and passes it on for confirmation. Below level 2 it
    // only shows an alert, since a plain reset would have nothing to give back.
    void reset(bool withCard) const {
        if (_graph->level() < 2) return AutoTip::alert("cấp 2 trở lên mới có thể Reset Thần Binh");
        std::array<int, 3> refund{};
        // withCard counts as 1 here. At level 5 a plain reset returns the costs of rows 1 to 4,
        // while one with a card also returns row 5, and so everything.
        for (int level = 1; level < _graph->level() + withCard; ++level)
            if (const auto* const cost = artifactUpgradeData().find(level))
                for (size_t i = 0; i < refund.size(); ++i) refund[i] += cost->expendList[i].itemNum;
        using Reset = CG_GOD_RESETMessage;
        // The hero's id is copied now, so the reset goes to the hero whose refund was reckoned,
        // even if another is chosen before the player confirms.
        confirmArtifactReset(refund, withCard, [id = heroId(), withCard] {
            send(Reset{id, withCard ? Reset::WITH_CARD : Reset::PLAIN});
        });
    }

    // The ids from the latest hero list; isActive and the marks in the rail go by them.
    std::vector<Long> _active;
    int _spiritHeld = 0;
    Ref<SWFLoader> _ground;
    Ref<HeroRail> _rail;
    Ref<NodeGraph> _graph;
    Ref<Image> _name;
    Ref<View> _level;
    std::array<Ref<GameTextField>, 3> _counters, _costs;  // held, and what the next point takes
    std::array<Ref<ArtifactEquipItem>, 4> _slots;
    StonePlaces _stones;
    Ref<SkillItem> _spirit;
};
const SceneEntry<ArtifactScene> entry{SceneType.ARTIFACT_SCENE};
const ReplyTo<&ArtifactScene::updateHero> onHeroes;
const ReplyTo<&ArtifactScene::updateArtifact> onArtifact;
const ReplyTo<&ArtifactScene::updateUpgrade> onActivated;
const ReplyTo<&ArtifactScene::getHeroInfo> onReset;
const ReplyTo<&ArtifactScene::updateRsource> onMaterials;
const ReplyTo<&ArtifactScene::updateInlayList> onStones;
const ReplyTo<&ArtifactScene::updateSpiEquip<GC_SPREQUP_INFOMessage, CG_SPREQUP_INFOMessage>> onSpirit;
const ReplyTo<&ArtifactScene::updateSpiEquip<GC_SPREQUP_DOMessage, CG_SPREQUP_DOMessage>> onSpiritRaised;

// Stands outside the scene and needs no instance of it. It overwrites the levels of the heroes in
// the reply and leaves the other entries of the map as they are; showArtifact writes to the same
// map.
void takeLevels(const GC_GOD_FIND_LISTMessage& list) {
    for (const auto& [heroId, level] : list.levels) ArtifactUtil::artifactList[heroId] = level;
}
const OnReply<&takeLevels> onLevels;

}  // namespace
