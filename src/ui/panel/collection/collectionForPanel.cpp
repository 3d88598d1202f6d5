/*
 * Lets the player pick a recipe, compare what is held with what is needed, and send an exchange
 * for a chosen number of times. Two replies, in either order, fill _held and _recipes, and
 * recipe() gives null until both are there, so showRecipe can run at any time and then draws
 * blanks. After an exchange the held counts are adjusted here from the recipe's table row, while
 * the reply brings the new recipe states.
 */
#include "data/collection.h"
#include "globals/constantType.h"
#include "manager/link/shops.h"
#include "net/message/gatherGift.h"
#include "ui/component/inputTxt.h"
#include "ui/component/menuButtons.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

struct CollectVo {
    // Not owned. It also identifies the recipe, since take() looks for a known entry by this
    // pointer.
    const CollectionTempData* row;
    int exchanged;
    bool isReady;
};

struct CollectionNeed {
    Prize item;
    int64_t held;
};
class CollectionItem final : public PrizeItem {
public:
    CollectionItem() { setIconScale(0.6); }
    // The base runs first, so this text replaces any count that it writes. Holding 3 of 5 shows
    // "3/5" in the lacking colour, and 5 of 5 turns to the gain colour.
    void update(const CollectionNeed& need) {
        PrizeItem::update(need.item);
        const Pigment ink = need.held >= need.item.itemNum ? Ink::gain : Ink::lacking;
        numTxt()->myHtmlText(ink(substitute("{0}/{1}", {need.held, need.item.itemNum})));
    }
};

class RecipeButton final : public View {
public:
    RecipeButton(const int& current, std::function<void(int)> choose) : _current(current) {
        // The click reads _place when it happens, so a cell that has been filled anew for another
        // page reports its new place.
        _button = put(make<ButtonTaskMenu>([this, choose](Button&) { choose(_place); }), {});
    }
    void update(const CollectVo& recipe, int place) {
        _place = place;
        _button->update(recipe.row->name, recipe.row->type);
        _button->selected(place == _current);
        _button->finish(recipe.isReady);
    }

private:
    // Refers to the panel's own field, which must outlive the button. The mark is compared only in
    // update(), so a new choice shows once the menu is drawn again.
    const int& _current;
    int _place = 0;
    Ref<ButtonTaskMenu> _button;
};

// Trades sets of collection items for rewards. It fills once both the recipes and the items have come.
class CollectionForPanel final : public BasePanel {
public:
    CollectionForPanel()
        : BasePanel({.panelId = 60,
                     .isMask = true,
                     .size = {690, 450},
                     .frame = FrameStyle::list,
                     .title = "collectionFor_panelTitle"}) {}

    void updataListData(const GC_Get_Gather_ListMessage& list) {
        // Starts from an empty map, so a repeated list replaces the old counts. Stacks of one code
        // are added up: 3 and 4 give 7, and the temporary equipment bag is left out.
        _held.emplace();
        for (const auto& stack : list.stacks)
            if (stack.place != ConstantType.EQUIP_TEMP_BAG) (*_held)[stack.codeId] += stack.num;
        fill();
    }
    void updataMenuData(const GC_Get_GatherGift_ListMessage& list) {
        // Must come before take(), which dereferences _recipes.
        _recipes.emplace();
        take(list.recipes);
        fill();
    }
    void exchangeSuccess(const GC_Exchange_GatherGift_ListMessage& done) {
        // held() and take() dereference both lists, so a reply that comes before them is dropped.
        // A reply marked SCORE_ALONE is not treated as an exchange.
        if (!_held || !_recipes || done.exchangeId == done.SCORE_ALONE) return;
        AutoTip::claimed();
        if (const auto* row = collectionData().find(done.exchangeId)) {
            // Two exchanges of 3 items take away 6; with only 5 on record the count stops at 0.
            // The product is made in 64 bits so that it can't overflow an int.
            for (const auto& need : row->needItems)
                if (int64_t* const num = held(need))
                    *num = std::max<int64_t>(0, *num - int64_t{done.exchangeNum} * need.itemNum);
            // The index operator creates a missing code at 0 before adding. Other kinds of item
            // can be skipped because held() never returns a count for them.
            for (const auto& gain : row->exchangeItems)
                if (gain.itemType == BagItemType::COLLECTION_ITEMS)
                    (*_held)[gain.itemId] += int64_t{done.exchangeNum} * gain.itemNum;
        }
        take(done.recipes);
        showRecipe(Refill::samePage);
    }

    void clear() override {
        // Both lists go before showRecipe runs, so that recipe() is null and the details are
        // blanked.
        _held.reset();
        _recipes.reset();
        _count->num(1);
        _current = 0;
        showRecipe(Refill::firstPage);
    }

private:
    void initChildUI() override {
        inset({14, 44, 176, 386});
        const CellGrid menu{.rows = 8, .step = {0, 42}, .pager = Point{25, 342}, .pagerOnlyIfNeeded = true};
        _menu = put(make<PagedCells<RecipeButton>>(
                        menu, [this] { return make<RecipeButton>(_current, [this](int place) { choose(place); }); }),
                    {17, 54});
        inset({194, 44, 476, 386});
        const auto link = text({.at = {206, 52}, .width = 452, .color = Ink::faint});
        link->myHtmlText(getString("exchange_label_qiXi"));
        link->mouseEnabled = true;
        link->on(event::LINK, [this] {
            closePanel();
            LinkManager::toMall();
        });
        text({.at = {206, 84}, .color = Ink::label, .bold = true})->mytext(getString("exchange_label_2"));
        _needs =
            put(make<PagedCells<CollectionItem>>(CellGrid{.columns = 5, .step = {91, 0}, .empty = EmptyCell::cleared}),
                {207, 108});
        _reward = put(make<PrizeItem>(), {260, 226});
        _times = text({.at = {380, 226}, .color = Ink::gold});
        text({.at = {380, 256}})->mytext(getString("exchange_label_1"));
        // The lower limit is applied last and so wins: with most() at 4 an entry of 9 becomes 4,
        // and with most() at 0 it becomes 1.
        _count = put(make<InputTxt>(InputLook{}, [this] { _count->num(std::max(1, std::min(_count->num(), most()))); }),
                     {430, 253});
        _count->num(1);
        text({.at = {496, 256}})->mytext(getString("fastBattle_num"));
        _exchange = button({.at = {380, 290}, .word = "collectionFor_label_1"}, [this] {
            if (const auto* one = recipe())
                send(CG_Exchange_GatherGift_ListMessage{one->row->id, _count->num(), one->row->type});
        });
        _desc = text({.at = {206, 346}, .width = 452, .color = Ink::faint});
        // Comes last because it writes to the fields made above.
        showRecipe(Refill::firstPage);
    }

    void take(const std::vector<CollectRecipeState>& states) {  // of all, or only of those that have changed
        for (const auto& one : states) {
            const auto* const row = collectionData().find(one.codeId);
            // Codes without a table row are dropped, which is why the rest of the class can use
            // row without a null check.
            if (!row) continue;
            const auto known = std::ranges::find(*_recipes, row, &CollectVo::row);
            // A known recipe is changed in place and a new one goes to the end, so _current keeps
            // pointing at the same recipe.
            auto& recipe = known == _recipes->end() ? _recipes->emplace_back() : *known;
            recipe = {row, one.exchangeNum, one.state == 1};
        }
    }
    void fill() {
        if (_held && _recipes) showRecipe(Refill::firstPage);
    }
    void choose(int place) {
        // The number entered for the former recipe may be too high for this one.
        _count->num(1);
        _current = place;
        showRecipe(Refill::samePage);
    }

    // The pointer leads into the vector, so it must not be kept across take(), which may move the
    // entries. A negative index turns into a huge size_t and gives null as well.
    const CollectVo* recipe() const {
        return _held && _recipes && size_t(_current) < _recipes->size() ? &(*_recipes)[size_t(_current)] : nullptr;
    }
    // Needs _held to be present, so callers first check it or get a recipe from recipe().
    int64_t* held(const Prize& need) {  // null: none, or it is no collection item
        const auto found = _held->find(need.itemId);
        return need.itemType == BagItemType::COLLECTION_ITEMS && found != _held->end() ? &found->second : nullptr;
    }
    // With a limit of 10, 4 already done, 7 held and 3 needed each time, the result is the smaller
    // of 6 and 2, so 2. Needs of zero are skipped to avoid dividing by zero. The minimum is taken
    // in 64 bits, and being no larger than times it fits an int again.
    int most() {
        const auto* one = recipe();
        if (!one) return 1;
        int times = one->row->exchangeNum - one->exchanged;
        for (const auto& need : one->row->needItems)
            if (const int64_t* num = held(need); num && need.itemNum > 0)
                times = int(std::min<int64_t>(times, *num / need.itemNum));
        return times;
    }

    void showRecipe(Refill refill) {
        const auto* one = recipe();
        _menu->show(_recipes.value_or(std::vector<CollectVo>{}), refill);
        std::vector<CollectionNeed> needs;
        if (one)
            for (const auto& need : one->row->needItems) needs.push_back({need, held(need) ? *held(need) : 0});
        _needs->show(needs);
        // Only the first reward of the row is displayed, though exchangeSuccess counts each of
        // them.
        fillCell(*_reward, one && !one->row->exchangeItems.empty() ? &one->row->exchangeItems[0] : nullptr);
        _times->myHtmlText(one ? substitute(getString("collection_times"), {one->exchanged, one->row->exchangeNum})
                               : "");
        _desc->myHtmlText(one ? one->row->desc : "");
        // Follows the ready mark from the server, not the counts held here.
        _exchange->enable(one && one->isReady);
    }

    // No value means that the list has not come yet, which differs from a list that came empty.
    std::optional<std::map<int, int64_t>> _held;  // by code
    std::optional<std::vector<CollectVo>> _recipes;
    // Index into the whole of _recipes, not into the visible page.
    int _current = 0;
    Ref<PagedCells<RecipeButton>> _menu;
    Ref<PagedCells<CollectionItem>> _needs;
    Ref<PrizeItem> _reward;
    Ref<InputTxt> _count;
    Ref<Button> _exchange;
    Ref<GameTextField> _times, _desc;
};
const PanelEntry<CollectionForPanel> entry{"collectionForPanel"};
const ReplyTo<&CollectionForPanel::updataListData> onItems;
const ReplyTo<&CollectionForPanel::updataMenuData> onRecipes;
const ReplyTo<&CollectionForPanel::exchangeSuccess> onExchanged;

}  // namespace
