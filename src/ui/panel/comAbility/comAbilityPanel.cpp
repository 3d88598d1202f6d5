/*
 * Shows one hero's power to command and lets the player divide it between two slots of soldiers.
 * showHero draws what is known of the hero and asks for the rest, and updataComAbility fills the
 * seal, the slots and the ability before it turns the controls on. Both slots draw on the same
 * points, so a change in either runs counted(), which sets the limits of both. Replies about a new
 * kind, a save or a reset only cause the information to be asked for again.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/commander.h"
#include "manager/link/lord.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/countField.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/window.h"
#include "ui/panel/comAbility/sealHeroPanel.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/heroList/heroStarNumShow.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/heroTooltips.h"
#include "util/soldierUtil.h"
#include "util/tipHtml.h"

namespace {

// Used both to open these panels and to close them. LEVEL_UP must equal the panelId of
// ComAbilityLevelUpPanel.
constexpr uint32_t SOLDIER_LIST = 363, LEVEL_UP = 367;

// One of a hero's two slots: the kind of soldiers, how many he leads, and how many wait.
class ComAbilityHeroItem final : public View {
public:
    ComAbilityHeroItem(Call click, Call counted) {
        // The picture, name and plus sign sit in a view of their own, so that clicking the count
        // field below doesn't also open the soldier list.
        const auto card = put(make<View>(), {});
        _ground = card->picture("");
        _picture = card->put(make<SWFLoader>(), {12, 4});
        _name = card->text({.at = {0, 92}, .width = 102, .size = 11, .align = "center"});
        _plus = card->picture("comAbility_add", {31, 34}, {40, 40});
        card->mouseChildren = false;
        card->handCursor = true;
        card->onClick([click = std::move(click)] { click(); });
        // Nothing can be entered until a slot has been filled and counted() has raised the upper
        // bound.
        count =
            put(make<CountField>(CountField::Look{.least = 0, .most = 0, .width = 54}, [counted](int) { counted(); }),
                {0, 118});
        _reserve = text({.at = {-14, 146}, .width = 130, .size = 11, .align = "center"});
        // Must follow the creation of the fields, since it reads count and writes to the others.
        updata({});
    }

    void updata(const SoldierSlot& entry) {
        // Compares the kind and the saved number, not the reserve. With 10 saved and 15 entered, a
        // reply that still says 10 keeps the 15, while one that says 12 replaces it.
        const bool isSame = entry.soldierCode == slot.soldierCode && entry.upNum == slot.upNum;
        const int amount = isSame ? count->value() : entry.upNum;  // what he has entered stays until it is saved
        slot = entry;
        row = soldierData().find(entry.soldierCode);
        _ground->show(row ? "soldierList_contentBg" + std::to_string(row->grade) : "common_heroBg");
        _picture->load(row ? ResourcePath.getPropUrl(row->imgKey) : "");
        _name->myHtmlText(row ? coloured(row->grade, row->name) : "");
        _plus->visible = !row;
        _reserve->myHtmlText(substitute(getString("comAbilityHasAll"), {entry.hasNum}));
        // The bound is first set to the amount itself so that the value fits. The panel's
        // counted() then widens it to what the ability allows.
        count->bounds(0, std::max(0, amount));
        count->value(amount);
    }
    // Uses the entered number, not the saved one: 20 soldiers at a cost of 3 make 60 points. An
    // empty slot costs nothing, and the product is made in 64 bits.
    int64_t points() const { return row ? int64_t{row->costAbility} * count->value() : 0; }

    // What the server last reported; the number being edited is in count.
    SoldierSlot slot;
    const SoldierTemplateData* row = nullptr;  // null: empty
    Ref<CountField> count;

private:
    Ref<Image> _ground, _plus;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _name, _reserve;
};

// What a hero who holds a seal can command, and the soldiers that he leads.
class ComAbilityPanel final : public SealHeroPanel {
public:
    ComAbilityPanel() : SealHeroPanel({.panelId = 360, .title = "comAbility_titleWord"}) {}

    void askAnew() override {
        SealHeroPanel::askAnew();
        send(CG_CommanderAbility_ListMessage{});  // who leads others unheard fights with them
    }
    void updataComAbility(const GC_CommanderAbility_InfoMessage& info, const CG_CommanderAbility_InfoMessage& asked) {
        // The request comes along with its reply, so an answer for a hero who is no longer
        // selected can be told apart and dropped.
        if (asked.id != _curHeroId) return;
        const auto* seal = commanderSealData().find(info.leadCode);
        const Attributes ofSeal =
            seal ? Attributes{.attack = seal->attack, .speed = seal->speed, .hp = seal->hp} : Attributes{};
        showFigures(_sealFigures, seal ? &ofSeal : nullptr);

        std::vector<LedSoldiers::Troop> led;
        for (size_t i = 0; i < _slots.size(); ++i) {
            // A list shorter than the two slots gives empty entries, which wipe the soldiers shown
            // before.
            _slots[i]->updata(i < info.soldierList.size() ? info.soldierList[i] : SoldierSlot{});
            // The bonus is worked out from the saved number, so editing a count doesn't change it
            // until new information arrives.
            led.push_back({_slots[i]->slot.soldierCode, _slots[i]->slot.upNum});
        }
        const Attributes ofSoldiers = SoldierUtil::bonusOf(led);
        showFigures(_soldierFigures, &ofSoldiers);
        // Follows the slots because it ends in counted(), which reads their points.
        showAbility(info.abilityCode, info.abilityExp);
        makeReady(true);
    }

    void updateSelectHeroInfo(const GC_CommanderAbility_LvUpMessage& now,
                              const CG_CommanderAbility_LvUpMessage& asked) {
        // Touches the ability alone, so numbers entered in the slots stay, and only their limits
        // are worked out anew.
        if (asked.id == _curHeroId) showAbility(now.abilityCode, now.abilityExp);
    }
    // The content of the reply is not used, so one body serves several message types. Each is
    // bound by its own constant at the end.
    template <class Reply>
    void changed(const Reply&) {
        if (_curHeroData) send(CG_CommanderAbility_InfoMessage{_curHeroId});
    }

private:
    void initChildUI() override {
        buildList();
        buildHero();
        buildAbility();
        buildSoldiers();
        // Runs after the four builders because it resets fields that they create, and so gives the
        // panel its blank first state.
        forgetHero();
    }

    void buildHero() {
        inset({MIDDLE, TOP, 280, 226});
        _portrait = put(make<SWFLoader>(), {310, 62});
        _grade = picture("", {250, 52});
        _heroLevel = text({.at = {440, 52}, .width = 70, .bold = true, .align = "right"});
        _bond = picture("bag_yuanHeroBig", {470, 190});
        _stars = put(make<HeroStarNumShow>(), {252, 210});
        _heroExp = put(make<Bar>("face_exp_front", "face_exp_bg"), {304, 244});
    }

    void buildAbility() {
        inset({526, TOP, 378, 226});
        text({.at = {540, 50}, .color = Ink::gold, .bold = true})->mytext("Binh phù");
        _sealFigures = figureFields({548, 74});
        // Not added to _actions, so this button stays usable while the information is still
        // awaited.
        const auto seal = button({.at = {780, 84}, .background = "comAbility_abilityBtn"},
                                 [this] { LinkManager::toSealPanel(_curHeroId); });
        tooltip(*seal, getString("soldierSeal_tips"), 150);
        text({.at = {540, 160}, .color = Ink::gold, .bold = true})->mytext("Thống lĩnh");
        _ability = put(make<DigitSlot>(), {632, 160});
        _nextAbility = text({.at = {720, 162}, .width = 176, .color = Ink::gain, .size = 11, .align = "right"});
        _abilityExp = put(make<Bar>("comAbility_bar", "comAbility_barBg"), {548, 196});
        tooltip(*_abilityExp, getString("soldierSeal_exp"), 170);
        // The hero and the missing experience are read at the click, so the level-up panel gets
        // the present values.
        _actions.push_back(button({.at = {620, 228}, .background = "comAbility_up"},
                                  [this] { Link{.panel = LEVEL_UP}(_curHeroId, _needExp); }));
        _actions.push_back(button({{730, 228}, "comAbility_reset1", "comAbility_small3Btn"}, [this] {
            confirmThen<AlertNew>(shown, "Reset sẽ mất 1 thẻ reset thống lĩnh!", CG_CommanderReturnMessage{_curHeroId});
        }));
    }

    void buildSoldiers() {
        inset({MIDDLE, 276, 664, 186});
        // Each slot's click captures its own index, while both share counted(), since a change in
        // one alters the room left for the other.
        for (const size_t i : {0, 1})
            _slots[i] = put(make<ComAbilityHeroItem>([this, i] { pickKind(*_slots[i]); }, [this] { counted(); }),
                            {274 + 140 * double(i), 286});
        text({.at = {570, 286}, .color = Ink::gold, .bold = true})->mytext("Binh sĩ cộng thêm");
        _soldierFigures = figureFields({578, 312});
        text({.at = {570, 406}, .color = Ink::label})->mytext("Thống lĩnh đã dùng");
        _used = put(make<View>(), {700, 406});
        _actions.push_back(button({{794, 402}, "comAbility_saveBtn", "button_smallYellow"}, [this] { save(); }));
        text({.at = {MIDDLE + 6, 468}, .width = 652, .color = Ink::faint, .size = 11})
            ->myHtmlText(getString("soldierSeal_doc"));
    }

    // Slots are blocked through mouseChildren, which stops both the card and the count field.
    void makeReady(bool on) {
        for (const auto& one : _actions) one->enable(on);
        for (const auto& slot : _slots) slot->mouseChildren = on;
    }

    void forgetHero() override {
        for (const uint32_t beside : {SOLDIER_LIST, LEVEL_UP}) UIManager::closePanel(beside);  // they serve the former
        makeReady(false);
        // Emptied before showAbility(0, 0), so that the points in use are 0 when counted() runs.
        for (const auto& slot : _slots) slot->updata({});
        showFigures(_sealFigures, nullptr);
        showFigures(_soldierFigures, nullptr);
        showAbility(0, 0);
        _bond->visible = false;
    }

    void showHero(const HeroRef& hero) override {
        _portrait->load(ResourcePath.getHeroUrl(hero->imgKey));
        tooltip(*_portrait, substitute(getString("hero_stroy"), {tip::LABEL, hero->desc}), 150);
        _heroExp->resetIcon(heroTypeIcon(hero->type), {-34, -8});
        // The ring goes on the icon, so resetIcon must have run first.
        ColorUtil::addColorRing(*_heroExp->icon(), qualityColor(hero->trait));
        _heroExp->update(double(hero->exp), double(hero->expLimit));
        _heroExp->text(substitute("{0} / {1}", {hero->exp, hero->expLimit}));
        _grade->show("panel_heroLevelIcon_" + std::to_string(hero->grade));
        _heroLevel->mytext("Lv " + std::to_string(hero->level));
        _bond->visible = !hero->comboSuit().empty();
        tooltip(*_bond, HeroUtil::getQingYuanTips(hero->comboSuit()), 150);
        _stars->updateStarNum(hero->lvStar());
        // The controls are not turned on here; that waits for the answer to this request.
        send(CG_CommanderAbility_InfoMessage{hero->id});
    }

    // The next level is the row whose code is one higher. If there is none, the line about it is
    // blank, and an unknown code sets the ability and the missing experience to 0.
    void showAbility(int code, int exp) {
        const auto* row = commanderAbilityData().find(code);
        const auto* next = row ? commanderAbilityData().find(code + 1) : nullptr;
        _abilityMax = row ? row->startAbility : 0;
        // With 100 needed and 30 gathered, 70 is passed on to the level-up panel as the most it
        // may take. More than enough gives 0, not a negative number.
        _needExp = row ? std::max(0, row->needExp - exp) : 0;
        _ability->show(_abilityMax);
        _nextAbility->myHtmlText(next ? getString("soldiernextlevel") + std::to_string(next->startAbility) : "");
        _abilityExp->update(exp, row ? row->needExp : 0);
        _abilityExp->text(row ? substitute("{0} / {1}", {exp, row->needExp}) : "");
        counted();
    }

    // Each slot may take what the other leaves of the hero's ability.
    void counted() {
        for (const size_t i : {0, 1}) {
            auto& slot = *_slots[i];
            // With an ability of 100 and 40 points used by the other slot, 60 are left to this
            // one.
            const int most = SoldierUtil::mostToLead(slot.slot, _abilityMax - _slots[1 - i]->points());
            // The bound never falls below the number already there: if the limit is 10 and the
            // slot holds 12, it stays at 12 and is not cut without notice.
            slot.count->bounds(0, std::max(most, slot.count->value()));
        }
        _used->removeChildren();
        double x = 0;
        // The text is drawn sign by sign from pictures, each overlapping the one before by 2. The
        // slash needs a picture name of its own, while digits use theirs directly.
        for (const char glyph : substitute("{0}/{1}", {_slots[0]->points() + _slots[1]->points(), _abilityMax})) {
            const std::string symbol = glyph == '/' ? "num_partitionLine" : std::string("num_") + glyph;
            x += _used->put(NumUtil::glyph(symbol, glyph), {x, 0})->width() - 2;
        }
    }

    void pickKind(const ComAbilityHeroItem& slot) const {
        LinkManager::toSoldierListPanel();
        // Only the kind of soldiers and the hero are passed on, so the slot is told by its
        // soldiers and not by its index.
        showIn(SOLDIER_LIST, given(int{slot.slot.soldierCode}, _curHeroId));
    }

    void save() const {
        if (!_slots[0]->row) return;
        CG_CommanderAbility_SaveSoldierMessage request{{.heroId = _curHeroId}};
        // Empty slots are left out of the request, while a filled slot with a count of 0 is still
        // sent.
        for (const auto& slot : _slots)
            if (slot->row) request.troops.push_back({slot->slot.soldierCode, slot->count->value()});
        send(request);
    }

    // Both are set in showAbility alone: the points that the slots share, and the experience
    // missing for the next level.
    int _abilityMax = 0, _needExp = 0;
    Ref<SWFLoader> _portrait;
    Ref<Image> _grade, _bond;
    Ref<HeroStarNumShow> _stars;
    Ref<Bar> _heroExp, _abilityExp;
    Ref<GameTextField> _heroLevel, _nextAbility;
    std::vector<Ref<GameTextField>> _sealFigures, _soldierFigures;
    Ref<DigitSlot> _ability;
    Ref<View> _used;
    std::array<Ref<ComAbilityHeroItem>, 2> _slots;
    // The buttons that makeReady switches: level up, reset and save.
    std::vector<Ref<Button>> _actions;
};
const PanelEntry<ComAbilityPanel> entry{"comAbilityPanel"};
const ReplyTo<&ComAbilityPanel::updataComAbility> onInfo;
const ReplyTo<&ComAbilityPanel::updateSelectHeroInfo> onLevel;
const ReplyTo<&ComAbilityPanel::changed<GC_CommanderAbility_UpSoldierMessage>> onKind;
const ReplyTo<&ComAbilityPanel::changed<GC_CommanderAbility_SaveSoldierMessage>> onSaved;
const ReplyTo<&ComAbilityPanel::changed<GC_CommanderReturnMessage>> onReset;

}  // namespace
