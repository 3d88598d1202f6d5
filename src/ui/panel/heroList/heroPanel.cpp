/*
 * Adds to the shared hero list nine slots for what the current hero wears, a legend cell, a skin
 * switch and the chooser of things to put on. A new hero list sets off requests for the bag,
 * horses, seals and legends, and their replies redraw the slots from the user data. A click on a
 * slot makes it the chooser's preferred position and, if something is worn there, may send the
 * request to take it off. Replies about worn gear and horses end in moved(), which redraws the
 * list, sheet, slots and chooser in that order. _position is shared by these paths and goes back
 * to ANY when the clicked slot no longer matters.
 */
#include "data/cost.h"
#include "data/gearPosition.h"
#include "data/heroSkin.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "manager/link/heroes.h"
#include "manager/link/lord.h"
#include "net/message/commander.h"
#include "net/message/equipList.h"
#include "net/message/extraction.h"
#include "net/message/heroForm.h"
#include "net/message/heroGrowth.h"
#include "net/message/horse.h"
#include "net/message/legend.h"
#include "ui/common/newGuide.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "ui/panel/bag/wnEquipTipsPanel.h"
#include "ui/panel/common/equipItem.h"
#include "ui/panel/common/legendOnHeroItem.h"
#include "ui/panel/heroList/equipWillOnPanel.h"
#include "ui/panel/heroList/heroAbstractPanel.h"
#include "util/bagItem.h"
#include "util/equipTooltips.h"
#include "util/equipUtil.h"
#include "util/horseUtil.h"

namespace {

using Chooser = EquipWillOnPanel;
constexpr double SLOT_SCALE = 0.82;

// One slot of a hero, which says what belongs there while it is empty.
class EquipOnHeroItem final : public EquipItem {
public:
    EquipOnHeroItem(int position, std::string_view label) : position(position) {
        _label = picture(label, {7, 37}, {72, 22});
        scale(SLOT_SCALE);
    }
    // A null piece empties the slot and brings back the label that tells what belongs there.
    void show(const EquipRef& piece) {
        if (piece)
            update(piece);
        else
            clear();
        _label->visible = !piece;
    }
    const int position;

private:
    std::string tip(const BagItemVo& item) const override {
        const auto& piece = static_cast<const EquipVo&>(item);
        // The slot decides which tooltip is used, not the piece, so a seal gets its own wording.
        return position == GearPosition::SEAL ? EquipUtil::getSealTooltip(piece) : EquipUtil::getHadOnHeroTip(piece);
    }
    Ref<Image> _label;
};

template <class Map>
typename Map::mapped_type ofHero(const Map& worn, const Long& heroId) {
    // Looks up with find() because the map is const and a missing hero must not be an error: he
    // gets an empty value, which is a null reference or an empty list according to the map.
    const auto found = worn.find(heroId);
    return found == worn.end() ? typename Map::mapped_type() : found->second;
}

class HeroPanel final : public HeroAbstractPanel {
public:
    HeroPanel() : HeroAbstractPanel({.panelId = 1, .title = "word_panelTitle_hero"}) {}

    void updateHeroList(const std::vector<HeroRef>& heroes, int page = 1) override {
        // The base class must go first, as it settles _curHeroId, by which showWorn() looks things
        // up. What is already known is then drawn without waiting for the replies.
        HeroAbstractPanel::updateHeroList(heroes, page);
        showWorn();
        const FollowUp redraw{.done = [this] {
            upateMiddleCurHero();
            showWorn();
        }};
        // Has no follow-up of its own: the reply is bound to updateEquip(), which does more than
        // redraw.
        send(CG_Get_Bag_ListMessage{});
        if (HorseUtil::HORSE_OPEN) send(CG_getHorseInfosMessage{}, shown, redraw);
        send(CG_CommanderSeal_ListMessage{}, shown, redraw);
        send(CG_LegendEquip_ListMessage{}, shown, redraw);
    }
    void hireSuccess(const Long& heroId) override {
        // The base version does not call the override above, so a dismissal redraws the list
        // without asking for the bag, horses, seals and legends again.
        HeroAbstractPanel::hireSuccess(heroId);
        showWorn();
        _chooser->showTab(Chooser::gear);
    }

    void updateEquip(const GC_Send_Bag_ListMessage& list) {
        constexpr int WEARABLE = 1;
        std::vector<EquipRef> pieces;
        for (const auto& bean : list.dataProvider)
            if (EquipRef piece = EquipUtil::getEquipByID(bean.id); piece && piece->tempData->type == WEARABLE)
                pieces.push_back(std::move(piece));
        _chooser->stock(std::move(pieces));
        upateMiddleCurHero();
        showWorn();
        _chooser->showTab(Chooser::gear);
    }
    void equipOnUpdate(const GC_Equip_OnMessage& gear) {
        const EquipRef piece = EquipUtil::getEquipByID(gear.equipId);
        // Done before gearMoved(), since showWorn() hands _position on to the chooser.
        if (piece && piece->position == _position) _position = Chooser::ANY;  // else he has clicked the next slot since
        gearMoved(gear.equipId);
    }
    void equipOffUpdate(const GC_Equip_OffMessage& gear) { gearMoved(gear.equipId); }
    template <class Ride>
    void horseMoved(const Ride&) {
        // The replies for mounting and dismounting are treated alike, so one template serves both
        // and reads nothing from them.
        moved(Chooser::horses);
    }
    void openWNGridSucc(const GC_Hero_Open_UniversalEquipMessage&) { showWorn(); }
    template <class Reply>
    void extracted(const Reply&) {
        // Draws nothing yet; the fresh bag list comes in through updateEquip(), which restocks the
        // chooser.
        send(CG_Get_Bag_ListMessage{});
    }

    void clear() override {
        HeroAbstractPanel::clear();
        NewGuide::getInstance().windowIsLeft();
        for (const auto& slot : _slots) slot->show({});
        _legend->clear();
        // Resets the clicked position and, by passing no hero, empties the chooser as well.
        _chooser->update({}, _position = Chooser::ANY);
        _skin->visible = false;
    }

private:
    void initChildUI() override {
        HeroAbstractPanel::initChildUI();
        picture("word_equip", {RIGHT + 6, 20});
        inset({RIGHT, TOP, RIGHT_WIDTH, 244});
        // The order here is the order on the screen, three to a row, while the number is the
        // position in the hero's gear. The seal has to stay last, because the legend cell is laid
        // over the last slot.
        constexpr std::pair<int, std::string_view> SLOTS[]{{1, "word_equip_weapon"},
                                                           {4, "word_equip_cuff"},
                                                           {GearPosition::ORNAMENT, "word_equip_ornament"},
                                                           {2, "word_equip_head"},
                                                           {3, "word_equip_plastron"},
                                                           {6, "word_equip_book"},
                                                           {GearPosition::UNIVERSAL, "word_wnEquip"},
                                                           {GearPosition::HORSE, "word_equip_horse"},
                                                           {GearPosition::SEAL, "word_seal"}};
        for (const auto& [position, label] : SLOTS) {
            const size_t i = _slots.size();
            const auto slot = put(make<EquipOnHeroItem>(position, label),
                                  {RIGHT + 32 + double(i % 3) * 100, TOP + 3 + double(i / 3) * 80});
            slot->onClick([this, &one = *slot] { clicked(one); });
            _slots.push_back(slot);
        }
        // Shares the seal's place. showWorn() shows the seal below the grade HOLY and the legend
        // from HOLY on, so one of the two is seen at a time.
        _legend = put(make<LegendOnHeroItem>(), {_slots.back()->x, _slots.back()->y});
        _legend->scale(SLOT_SCALE);
        _legend->visible = false;
        _legend->clickCallback = [this](LegendOnHeroItem&) {
            if (_curHeroData) LinkManager::toLegendMainScene(_curHeroId);
        };
        _chooser = put(make<Chooser>(), {RIGHT, 293});
        buildSkin();
    }

    void buildSkin() {
        _skin = put(make<View>(), {MIDDLE + 8, TOP + 92});
        _skin->picture("bag2_txt1", {0, 0}, {66, 18});
        _skin->button({.at = {17, 20}, .background = "bag2_skinBtn"},
                      [this] { LinkManager::toHeroSkinPanel(_curHeroId); });
        _hide = _skin->put(make<CheckBox>(), {10, 60});
        _hide->resetBgBitmapData({"bag2_checkboxBG", "bag2_checkboxTick"});
        _hide->text("Ẩn");
        _hide->on(event::CHANGE, [this] {
            using Option = CG_Skin_OptMessage;
            send(Option{.heroId = _curHeroId, .option = _hide->selected() ? Option::hide : Option::show}, shown,
                 {.refused = [this] { upateMiddleCurHero(); }});
        });
        _skin->visible = false;
    }

    void preGetHero() override {
        const auto listed = [this] {
            // The list is drawn before the guide goes on, so that its next step finds the heroes
            // in place.
            updateHeroList(UserData.hero);
            NewGuide::getInstance().goOn();
        };
        send(CG_Loading_HeroMessage{}, shown, {.done = listed, .refused = NewGuide::getInstance().awaitReply()});
    }
    void upateMiddleCurHero(bool playEffect = false) override {
        if (!_curHeroData) return;
        HeroAbstractPanel::upateMiddleCurHero(playEffect);
        _skin->visible = false;
        // The skin part appears when at least one entry of the skin data belongs to this hero. It
        // starts from false for each hero, or the last one's result would remain.
        for (const auto& skin : heroSkinData()) _skin->visible |= skin.heroCode == _curHeroData->heroCode;
        // The box means hide, so it is ticked when the skin is not shown.
        _hide->selected(!_curHeroData->isShowSkin);
    }
    void updateCurHero(HeroItem& cell) override {
        HeroAbstractPanel::updateCurHero(cell);
        if (_position == GearPosition::UNIVERSAL) _position = Chooser::ANY;  // that slot was another hero's
        showWorn();
        _chooser->showTab(Chooser::gear);
    }

    // Positions count from 1, so position 4 reads gear[3]; with just three entries the answer is
    // null. The position must not be 0, which would read before the list. Horse and seal have maps
    // of their own and are handled before that.
    EquipRef wornAt(int position) const {
        if (position == GearPosition::HORSE) return ofHero(UserData.horseOnHero, _curHeroId);
        if (position == GearPosition::SEAL) return ofHero(UserData.sealOnHero, _curHeroId);
        const auto gear = ofHero(UserData.equipOnHero, _curHeroId);
        return size_t(position) <= gear.size() ? gear[size_t(position - 1)] : nullptr;
    }

    void showWorn() {
        // Replies can arrive before a list has set the current hero, and then there is nobody to
        // look up.
        if (!_curHeroData) return;
        const HeroVo& hero = *_curHeroData;
        for (const auto& slot : _slots) {
            slot->show(wornAt(slot->position));
            if (slot->position == GearPosition::SEAL) slot->visible = hero.grade < HeroGrade::HOLY;
            // What follows concerns the universal slot alone: it shows from the grade PEERLESS on,
            // and its background tells whether it has been opened.
            if (slot->position != GearPosition::UNIVERSAL) continue;
            slot->visible = hero.grade >= HeroGrade::PEERLESS;
            slot->bgKeys({hero.wnEquipOpenType ? "hero_wnEquipDefault" : "hero_wnEquipOver", ""});
        }
        const LegendRef legend = ofHero(UserData.legendOnHero, _curHeroId);
        // The cell takes a pointer, where null stands for an empty cell.
        fillCell(*_legend, legend ? &legend : nullptr);
        _legend->legendIsOpen = bool(legend);
        _legend->visible = hero.grade >= HeroGrade::HOLY;
        // Comes to the chooser even when no slot has changed, since it may still hold the previous
        // hero.
        _chooser->update(_curHeroData, _position);
    }

    void clicked(const EquipOnHeroItem& slot) {
        if (!_curHeroData) return;
        // Set before anything else, so the chooser puts pieces for this slot first whether it is
        // empty or filled.
        _position = slot.position;
        _chooser->update(_curHeroData, _position);
        // A worn seal opens its panel and an empty seal slot does nothing. Other worn pieces are
        // asked to come off, with a separate message for horses. An empty universal slot that is
        // not yet open leads to the offer to open it.
        const EquipRef piece = wornAt(slot.position);
        if (slot.position == GearPosition::SEAL) {
            if (piece) LinkManager::toSealPanel(_curHeroId);
        } else if (piece && piece->position == GearPosition::HORSE) {
            send(CG_Off_HorseMessage{piece->id, _curHeroId});
        } else if (piece) {
            send(CG_Equip_OffMessage{piece->id, _curHeroId});
        } else if (slot.position == GearPosition::UNIVERSAL && !_curHeroData->wnEquipOpenType) {
            offerUniversalSlot();
        }
    }

    void offerUniversalSlot() const {
        constexpr uint32_t LEVEL = 65;
        constexpr int COST = 304;
        // At level 64 there is just the notice; from 65 on the price is looked up.
        if (UserData.level < LEVEL) return AutoTip::alert(getString("heroEquip_lvLimit"));
        const auto* const cost = costData().find(COST);
        // Without a cost entry there is no price to show, so nothing is offered.
        if (!cost) return;
        const BagItemVo item = EquipUtil::getBagItemVo({cost->type, cost->itemId, cost->value});
        confirmCost(getString("heroEquip_costTip1"), substitute(getString("heroEquip_costTip2"), {item.num}), item,
                    [id = _curHeroId] { send(CG_Hero_Open_UniversalEquipMessage{id}); });
    }

    void gearMoved(const Long& equipId) {
        const EquipRef piece = EquipUtil::getEquipByID(equipId);
        // A piece that cannot be found leads to the gear tab, like gear that is not an ornament.
        moved(piece && piece->position == GearPosition::ORNAMENT ? Chooser::jewelry : Chooser::gear);
    }
    void moved(Chooser::Tab tab) {
        heroPageHandle(_pageBtn->curNum());
        upateMiddleCurHero(true);
        showWorn();
        // Comes after showWorn(), which has given the chooser the hero and position. If the tab is
        // already open it is refilled on the same page; otherwise it is switched to.
        _chooser->showTab(tab);
    }

    int _position = Chooser::ANY;  // of the slot clicked last
    std::vector<Ref<EquipOnHeroItem>> _slots;
    Ref<LegendOnHeroItem> _legend;
    Ref<Chooser> _chooser;
    Ref<View> _skin;
    Ref<CheckBox> _hide;
};
const PanelEntry<HeroPanel> entry{"heroPanel"};
const ReplyTo<&HeroPanel::updateEquip> onEquipment;
const ReplyTo<&HeroPanel::equipOnUpdate> onPutOn;
const ReplyTo<&HeroPanel::equipOffUpdate> onTakenOff;
// Templates are bound once for each reply type, so another horse reply with the same effect needs
// just a line here.
const ReplyTo<&HeroPanel::horseMoved<GC_On_HorseMessage>> onMounted;
const ReplyTo<&HeroPanel::horseMoved<GC_Off_HorseMessage>> onDismounted;
const ReplyTo<&HeroPanel::openWNGridSucc> onUniversalSlot;
const ReplyTo<&HeroPanel::extracted<GC_LEACH_EQUIPMessage>> onExtracted;
const ReplyTo<&HeroPanel::extracted<GC_LEACH_EQUIP_LISTMessage>> onAllExtracted;

}  // namespace
