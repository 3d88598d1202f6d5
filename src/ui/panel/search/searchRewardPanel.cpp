/*
 * Runs a lamp round a ring of eight prize cells to the box that was won, then tells the names of
 * the prizes. show() puts the names in _untold before the lamp starts, and showNotices() tells
 * them when the run ends, or sooner if the panel is cleared or gets another result.
 */
#include "data/gift.h"
#include "globals/constObject.h"
#include "ui/kit/window.h"
#include "ui/panel/midMonth/turnPlatePrizeItem.h"
#include "util/bagItem.h"

namespace {

void tell(std::string_view name, double milliseconds) {
    if (!name.empty()) AutoTip::alert(substitute(getString("search_getSuccess"), {name}), "center", milliseconds);
}

// The search has found a gift box: a lamp runs to it. Opened with its number, and the kind and code of an extra prize.
class SearchRewardPanel final : public BasePanel, public Shows<int, int, int> {
public:
    SearchRewardPanel()
        : BasePanel({.panelId = 234,
                     .isMask = true,
                     .isPopType = true,
                     .size = {310, 300},
                     .picture = "turnPrize_bg",
                     .title = "turnPrize_titleBg"}) {}

    void show(int chosen, int itemType, int itemId) override {
        // The number counts from 1, so 1 means _gifts[0] and 8 means _gifts[7]. Outside that
        // range, or where the box wasn't found in the table, there is no gift and its notice is
        // left out.
        const auto* const gift =
            chosen >= 1 && chosen <= std::ssize(_gifts) ? _gifts[static_cast<size_t>(chosen - 1)] : nullptr;
        // Tells what is left of the previous result first, since the next line overwrites it.
        showNotices();
        _untold = {gift ? gift->name : "", itemId ? EquipUtil::getBagItemVo({itemType, itemId, 1}).name : ""};
        _ring.unmark();
        _ring.run(shown, {chosen}, [this] { showNotices(); });
    }
    void clear() override {
        showNotices();
        _ring.reset();
    }

private:
    void initChildUI() override {
        constexpr int FRAMES[]{2, 3, 1, 2, 1, 3, 2, 1};
        picture("turnPrize_girl", {-165, 50}, {180, 240});
        const auto board = EquipUtil::parsePoker(ConstObject.searchPukeId);
        for (size_t i = 0; i < std::size(FRAMES); ++i) {
            const Point at = Point{32, 48} + ringPlace(int(i), 3, 3, {85, 75});
            const auto cell = _ring.add(put(make<TurnPlatePrizeItem>(), at));
            // The frame lies over the cell, so it has to let the mouse through.
            picture("turnPrize_frame" + std::to_string(FRAMES[i]), at, {76, 76})->mouseEnabled = false;
            // Null is stored as well, to keep the index in _gifts equal to the place in the ring.
            _gifts.push_back(i < board.size() ? gifBoxData().find(board[i].codeId) : nullptr);
            if (_gifts.back() && !_gifts.back()->items.empty()) cell->update(_gifts.back()->items.front());
        }
    }
    void showNotices() {  // once for each result
        // Emptying _untold while taking it is what makes a second call tell nothing.
        const Notices notices = std::exchange(_untold, {});
        tell(notices.gift, 2000);
        // Waits the 2000 milliseconds given to the first notice, so that the two don't overlap.
        // The name is copied, as the local notices are gone by then.
        if (!notices.extra.empty()) after(_telling, 2000, [name = notices.extra] { tell(name, 2300); });
    }

    struct Notices {
        std::string gift, extra;
    } _untold;
    LampRing _ring;
    std::vector<const GiftTemplateData*> _gifts;
    Life _telling;
};
const PanelEntry<SearchRewardPanel> entry{"searchRewardPanel", 266};

}  // namespace
