/*
 * Lets the player put four resources and a prop into a free slot and follows the slots until their
 * items are ready. The open-panel message carries the state: updateData() takes the type from it
 * first, because recipes, prop, texts and slots are all chosen by _type. Recipes and another
 * player's amounts only fill the input fields; gather() checks them and sends the request once it
 * is confirmed. Replies about single slots go to MergeSlots, while a started gathering makes the
 * panel ask for everything again.
 */
#include <cmath>

#include "base/number.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/comboBox.h"
#include "data/soulGathering.h"
#include "globals/userData.h"
#include "manager/link/shops.h"
#include "net/message/purse.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/hangingPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/polySoul/soulViews.h"
#include "util/bagItem.h"

namespace {

constexpr size_t RESOURCES = 4;
constexpr int PROP = 3;

// The numbers of one entry of "1,2;3,4"; none unless it has as many as are wanted.
std::vector<double> entryOf(const std::string& list, size_t index, size_t wanted) {
    // With "1,2;3,4", index 1 and 2 wanted, this gives {3, 4}; with 3 wanted, or index 2, it gives
    // nothing. An entry with more numbers than wanted comes back whole.
    const auto entries = splitText(list, ";");
    std::vector<double> numbers;
    if (index < entries.size())
        for (const auto& part : splitText(entries[index], ",")) numbers.push_back(toReal(part));
    // One number that is not finite spoils the whole entry, so callers need to test for emptiness
    // only.
    const bool isSound =
        numbers.size() >= wanted && std::ranges::all_of(numbers, [](double n) { return std::isfinite(n); });
    return isSound ? numbers : std::vector<double>{};
}
// Clamping comes before the cast, since casting a double beyond the range of int is undefined: 3e9
// becomes 2147483647 and -5 becomes 0.
int bounded(double amount) { return int(std::clamp<double>(amount, 0, INT32_MAX)); }  // as the request carries it

// How much of one resource goes into a gathering.
class PolyItem final : public View {
public:
    PolyItem() {
        _img = put(make<SWFLoader>(), {0, -2});
        _img->scale(0.35);
        _input = put(make<InputTxt>(InputLook{.width = 96}, [this] { colour(); }), {34, 2});
        // The limits are applied when the field is left, not at each key, so that a number can be
        // typed digit by digit. With limits 10 and 500, 3 becomes 10 and 900 becomes 500.
        _input->numTxt->on(event::FOCUS_OUT, [this] { value(value() < _least ? _least : std::min(value(), _most)); });
        button({.at = {138, 2}, .background = "polySoul_minBtn"}, [this] { least(); });
        button({.at = {188, 2}, .background = "polySoul_maxBtn"}, [this] { value(_most); });
    }
    void setData(const Prize& resource, int least, int most, int64_t held) {
        _img->load(ResourcePath.getPropUrl(EquipUtil::getBagItemVo(resource).imgKey));
        _least = least;
        _most = most;
        _held = held;
        // Only the number of digits is limited while typing: a most of 5000 still lets 9999 in
        // until the field is left.
        _input->numTxt->maxChars = int(std::to_string(most).size());
        // This comes last because value() colours the number by the new _held. The inner max keeps
        // the bounds in order, which std::clamp requires. With limits 10 and 500, an entered 900
        // becomes 500 on a refresh, while otherwise the field starts at 10.
        value(Occasion.isAnew ? std::clamp(value(), least, std::max(least, most)) : least);  // what he entered stays
    }
    int value() const { return _input->num(); }
    void value(int amount) {
        _input->num(amount);
        colour();
    }
    void least() { value(_least); }
    // Changes what the number is compared with and leaves the number itself alone.
    void held(int64_t amount) {
        _held = amount;
        colour();
    }
    // Using up exactly what is held is allowed.
    bool isTooMuch() const { return value() > _held; }

private:
    void colour() {
        TextFormat format = _input->numTxt->defaultTextFormat();
        format.color = uint32_t(isTooMuch() ? Ink::lacking : Ink::plain);
        // The default format is for text that comes later, setTextFormat() for the characters
        // already there; both are needed for the colour to hold while he types.
        _input->numTxt->defaultTextFormat(format);
        _input->numTxt->setTextFormat(format);
    }
    int _least = 0, _most = 0;
    int64_t _held = 0;
    Ref<SWFLoader> _img;
    Ref<InputTxt> _input;
};

// Four resources and a prop become an item that stays hidden until its time is up.
class PolySoulPanel final : public HangingPanel, public Shows<SoulAmounts> {
public:
    PolySoulPanel() : HangingPanel({.panelId = 274, .isMask = true, .size = {740, 530}, .title = "polySoul_title"}) {}

    // Opening starts with type 1, whereas askAnew() stays with the type on show.
    void ask() override {
        constexpr int FIRST_TAB = 1;
        send(CG_JULING_OPENPANELMessage{FIRST_TAB});
    }
    void askAnew() override { send(CG_JULING_OPENPANELMessage{_type}); }
    void updateData(const GC_JULING_OPENPANELMessage& data) {
        // Whatever is not 1 becomes 0, so that _type can index the arrays of two.
        _type = data.polySoulType == 1;
        _tabs.all()[1]->visible = UserData.level >= SECOND_SOUL_TAB_LEVEL;
        // Tabs run against the types: type 1 is tab 0 and type 0 is tab 1.
        _tabs.select(1 - _type);
        _chest->awardState(data.awardState);
        _gather->setIcon2(ofType("polySoul_polyBtn_"));
        std::vector<std::string> labels;
        for (const auto& recipe : recommendData()[size_t(_type)]) labels.push_back(recipe.label);
        _recipes->dataProvider(labels);
        // The remembered index belongs to this type's list, so the labels have to be replaced
        // first. showRecipe() is then called outright and does not wait for a CHANGE event.
        _recipes->selectedIndex(_chosenRecipe[_type]);
        showRecipe();
        showResources(data);
        showProp(data);
        _slots->update(_type, data.slots);
    }
    // The reply itself is not read; the filled slot and its time come with the answer to this
    // request.
    void started(const GC_JULINGMessage&) { send(CG_JULING_OPENPANELMessage{_type}); }
    void speedSuccess(const GC_JULING_SPEEDMessage& slot) { _slots->speedSuccess(slot.location); }
    void getMergeItem(const GC_JULING_GETMessage& slot) { _slots->getMergeItem(slot.location); }
    void openMergeItem(const GC_JULING_OPENMessage& slot) {
        constexpr size_t EXPLOIT = 1;  // pays for the second slot
        // The player may have changed the tab since he asked, and then the slots on show are not
        // the ones meant.
        if (slot.soulType != _type) return;
        _slots->openMergeItem(slot.location);
        // Locations run on through both types. With three slots to a type, 2 and 5 are the second
        // slots: (5 - 1) % 3 = 1. The others leave this resource as it was.
        if ((slot.location - 1) % SoulSlot::PER_TYPE != 1) return;
        _holdings[EXPLOIT]->setData(_resources[EXPLOIT].itemType, _resources[EXPLOIT].itemId, slot.amount);
        _inputs[EXPLOIT]->held(slot.amount);
    }
    void getGiftAwardSuccess(const GC_JULING_AWARDMessage&) { _chest->getGiftAwardSuccess(); }
    void gained(const GCAddMessage& gain) {  // he may have bought the prop that was missing
        if (gain.itemType == PROP && gain.unitId == _prop.itemId) refresh();
    }
    void show(SoulAmounts ofAnother) override {
        // Amounts beyond what he holds are shown all the same, in the colour for lacking, and
        // gather() refuses them until he lowers them.
        for (size_t i = 0; i < _inputs.size(); ++i) _inputs[i]->value(bounded(double(ofAnother[i])));
    }

private:
    void initChildUI() override {
        // Type 1 is added first and so becomes tab 0 at x 26; type 0 becomes tab 1 at x 142.
        for (const int type : {1, 0})
            _tabs.add(tab({.at = {26 + 116.0 * (1 - type), 40},
                           .background = "polySoul_tab",
                           .selected = "polySoul_tabSelected",
                           .word = "polySoul_menuBtn_" + std::to_string(type)}));
        // Refuses every press, so a tab is never marked before its data is there. Pressing tab 1
        // asks for type 1 - 1 = 0, and updateData() then selects the tab.
        _tabs.gate = [this](int tab) {  // the answer selects it
            if (tab != _tabs.selected()) send(CG_JULING_OPENPANELMessage{1 - tab});
            return false;
        };
        button({.at = {520, 38}, .word = "polySoul_luckyWord"}, [this] { send(CG_JULING_SHIPINMessage{_type}); });
        ruleButton({.at = {620, 38}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "polySoul_rule");
        inset({22, 72, 696, 36});
        picture("userData_tip", {30, 79});
        for (size_t i = 0; i < RESOURCES; ++i)
            _holdings.push_back(put(make<SoulUserItem>(), {130 + 140.0 * double(i), 77}));
        buildInputs();
        const auto requests = MergeSlots::Requests{
            .unlock = [](int location) { send(CG_JULING_OPENMessage{(location - 1) / SoulSlot::PER_TYPE}); },
            .collect = [](int location) { send(CG_JULING_GETMessage{location}); },
            .speedUp =
                [](int location, int price) {
                    send(CG_JULING_SPEEDMessage{location, price});
                }};
        _slots = put(make<MergeSlots>(requests), {326, 122});
        buildRecipes();
    }
    void buildInputs() {
        inset({22, 114, 696, 232});
        for (size_t i = 0; i < RESOURCES; ++i) _inputs.push_back(put(make<PolyItem>(), {36, 128 + 40.0 * double(i)}));
        _propItem = put(make<SoulUserItem>(false), {36, 302});
        _propCount = text({.at = {96, 306}, .color = 0xffff00});
        button({.at = {190, 300}, .word = "polySoul_clearWord"}, [this] {
            // Clearing goes back to the least allowed amount, which need not be zero.
            for (const auto& input : _inputs) input->least();
        });
        _gather = button({.at = {450, 298}, .word = "polySoul_polyBtn_1", .background = ButtonUtil::BigYellow},
                         [this] { gather(); });
    }
    void buildRecipes() {
        inset({22, 352, 696, 160});
        for (size_t i = 0; i < RESOURCES; ++i)
            _advice.push_back(put(make<SoulUserItem>(false), {140 + 115.0 * double(i), 357}));
        button({.at = {620, 356}, .word = "polySoul_useWord"}, [this] {
            // There is no recipe to copy when the list of this type is empty.
            if (const auto* one = recipe())
                for (size_t i = 0; i < RESOURCES; ++i) _inputs[i]->value(one->costDatas[i].itemNum);
        });
        _preview = put(make<PagedCells<PrizeItem>>(CellGrid{.columns = 6, .step = {92, 0}, .pager = Point{212, 98}}),
                       {34, 386});
        _chest = put(make<SoulGiftChest>([] { send(CG_JULING_AWARDMessage{}); }), {614, 400});
        _recipes = put(make<ComboBox>(90, 20, 22), {34, 360});
        _recipes->rowCount(6);
        _recipes->verticalGap(1);
        _recipes->on(event::CHANGE, [this] { showRecipe(); });
    }
    std::string ofType(std::string_view key) const { return std::string(key) + std::to_string(_type); }

    void showResources(const GC_JULING_OPENPANELMessage& data) {
        for (size_t i = 0; i < RESOURCES; ++i) {
            // An entry is item type, item id, least and most, in this order.
            const auto limit = entryOf(data.limitData, i, 4);
            // A resource whose entry is unsound keeps what it showed before, and the others are
            // still updated.
            if (limit.empty()) continue;
            _resources[i] = {toInt(limit[0]), toInt(limit[1]), 1};
            _inputs[i]->setData(_resources[i], bounded(limit[2]), bounded(limit[3]), data.held[i]);
            _holdings[i]->setData(_resources[i].itemType, _resources[i].itemId, data.held[i]);
        }
    }
    void showProp(const GC_JULING_OPENPANELMessage& data) {
        // There is one entry for each type, holding the prop's id and the number needed.
        const auto prop = entryOf(data.itemData, size_t(_type), 2);
        _prop = prop.empty() ? Prize{} : Prize{PROP, toInt(prop[0]), toInt(prop[1])};
        // A prop that is not among those listed counts as 0 held, which makes gather() offer to
        // buy it.
        const auto held = std::ranges::find(data.userItemInfo, _prop.itemId, &GC_JULING_OPENPANELMessage::Prop::id);
        _propsHeld = held == data.userItemInfo.end() ? 0 : held->num;
        _propCount->mytext(substitute("Hiện có: {0}", {_propsHeld}));
        _propItem->setData(PROP, _prop.itemId, _prop.itemNum);
        tooltip(*_propItem, itemTip(_prop), 170);
    }

    const RecommendData* recipe() const {
        const auto& all = recommendData()[size_t(_type)];
        // A negative index turns into a huge size_t and fails the same comparison, so one test
        // covers both ends.
        return size_t(_recipes->selectedIndex()) < all.size() ? &all[size_t(_recipes->selectedIndex())] : nullptr;
    }
    void showRecipe() {
        // Indexed by _type: 7 for type 0 and 17 for type 1.
        constexpr int KINDS[]{7, 17};  // of what each type gives
        std::vector<Prize> items;
        if (const auto* one = recipe()) {
            // Stored for each type, so that changing tabs and refreshing bring back his choice. It
            // is left alone when there is no recipe.
            _chosenRecipe[_type] = _recipes->selectedIndex();
            for (size_t i = 0; i < RESOURCES; ++i)
                _advice[i]->setData(one->costDatas[i].itemType, one->costDatas[i].itemId, one->costDatas[i].itemNum);
            for (const auto& id : one->showItems) items.push_back({KINDS[_type], toInt(id), 1});
        }
        _preview->show(items);
    }

    // The checks run in order and the first that fails ends it: a free slot, amounts that he
    // holds, then the prop. The first two give an error, while a missing prop opens the offer to
    // buy it.
    void gather() {
        const std::string what = getString(ofType("polySoul_type_"));
        const auto location = _slots->freeLocation();
        auto& error = ErrorTip::getInstance();
        if (!location)
            return error.alert(substitute(getString("polySoul_tip_2"), {getString(ofType("polySoul_")), what}));
        if (std::ranges::any_of(_inputs, [](const auto& input) { return input->isTooMuch(); }))
            return error.alert(substitute(getString("polySoul_tip_4"), {what}));
        if (_propsHeld <= 0)
            return LinkManager::toBuyProp(1, _prop.itemId, _prop.itemNum,
                                          EquipUtil::getPropVo(_prop.itemId).discount * 10);
        // Slot and amounts are fixed before the question is asked, so what he confirms is what
        // stood in the fields when he pressed the button.
        const CG_JULINGMessage request{_prop.itemId,        *location,           _inputs[0]->value(),
                                       _inputs[1]->value(), _inputs[2]->value(), _inputs[3]->value()};
        confirmThen(shown, substitute(getString("polySoul_tip_3"), {what, what}), request);
    }

    // Starting with type 1 agrees with what ask() requests, so the texts made before the first
    // answer fit it.
    int _type = 1, _chosenRecipe[2]{}, _propsHeld = 0;
    Prize _resources[RESOURCES], _prop;
    TabGroup<> _tabs;
    std::vector<Ref<PolyItem>> _inputs;
    std::vector<Ref<SoulUserItem>> _holdings, _advice;
    Ref<SoulUserItem> _propItem;
    Ref<GameTextField> _propCount;
    Ref<MergeSlots> _slots;
    Ref<SoulGiftChest> _chest;
    Ref<Button> _gather;
    Ref<ComboBox> _recipes;
    Ref<PagedCells<PrizeItem>> _preview;
};
const PanelEntry<PolySoulPanel> entry{"polySoulPanel"};
const ReplyTo<&PolySoulPanel::updateData> onData;
const ReplyTo<&PolySoulPanel::started> onStarted;
const ReplyTo<&PolySoulPanel::gained> onGain;
const ReplyTo<&PolySoulPanel::speedSuccess> onSpedUp;
const ReplyTo<&PolySoulPanel::getMergeItem> onCollected;
const ReplyTo<&PolySoulPanel::openMergeItem> onUnlocked;
const ReplyTo<&PolySoulPanel::getGiftAwardSuccess> onGift;

}  // namespace
