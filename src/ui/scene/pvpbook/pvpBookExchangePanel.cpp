/*
 * Trades materials for fragments. The open reply fills the grid through update(); a click on a
 * cell goes to select(), which finds the exchange row and the highest number of trades, and
 * setCount() keeps the wanted number in range and redraws both sides. After a trade exchanged()
 * asks for the materials again, and that reply refills the grid and clears the selection. _row,
 * _bagId and _max describe one selected material and have to change together.
 */
#include "data/pvpBook.h"
#include "net/message/pvpBook.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"

namespace {

constexpr CellKeys SLOT{"PvpBook_slotBG", "PvpBook_slotBG"};
constexpr Prize FRAGMENTS{3, 5129, 0};

// Turns materials into the fragments that books are raised with.
class PvpBookExchangePanel final : public BasePanel {
public:
    PvpBookExchangePanel()
        : BasePanel({.panelId = 564,
                     .isMask = true,
                     .size = {640, 420},
                     .picture = "PvpBook_bg",
                     .title = "PvpBook_title1",
                     .close = {"PvpBook_close"}}) {}

    void update(const GC_PvpBook_Exchange_OpenMessage& held) {
        std::vector<BagItemVo> items;
        // The item takes over the material's own id, since select() keeps it in _bagId and the
        // exchange sends it.
        for (const auto& material : held.materials)
            items.emplace_back(EquipUtil::getBagItemVo(material)).id = material.id;
        _materials->show(items, Refill::samePage);
        clear();
    }
    void exchanged(const GC_PvpBook_ExchangeMessage& now) {
        AutoTip::addItem(substitute("Tàn binh thư: {0}", {now.fragments}));
        send(CG_PvpBook_Exchange_OpenMessage{});
    }
    void clear() override {
        _row = nullptr;
        _max = 0;
        _left->clear();
        _right->update(FRAGMENTS);
        _rate->mytext("0 : 0");
        _count->num(0);
        _exchange->enable(false);
    }

private:
    void initChildUI() override {
        picture("PvpBook_bg1", {24, 46}, {250, 350});
        const auto slot = [this](Point at) {
            const auto cell = put(make<PrizeItem>(nullptr, SLOT), at);
            cell->setIconScale(0.7);
            return cell;
        };
        _left = slot({40, 80});
        picture("PvpBook_icon1", {133, 106}, {32, 32});
        _right = slot({182, 80});
        text({.at = {46, 212}, .color = Ink::label})->mytext("Tỷ lệ đổi: ");
        picture("PvpBook_txtbg1", {122, 208}, {120, 26});
        _rate = text({.at = {122, 212}, .width = 120, .align = "center"});
        // A typed number goes through setCount() too, which writes it back within the range.
        _count = put(
            make<InputTxt>(InputLook{.width = 80, .background = "PvpBook_txtbg2"}, [this] { setCount(_count->num()); }),
            {109, 262});
        button({.at = {76, 261}, .background = "PvpBook_btn3", .id = 1}, [this] { setCount(_count->num() - 1); });
        button({.at = {196, 261}, .background = "PvpBook_btn2", .id = 2}, [this] { setCount(_count->num() + 1); });
        _exchange = button({.at = {100, 326}, .background = "PvpBook_btn1", .id = 3}, [this] {
            // Reads _row unchecked, and so relies on the button being off whenever select() has
            // found no row.
            send(CG_PvpBook_ExchangeMessage{_bagId, _count->num(), _row->id}, wholeRun(), {.until = _exchange->off()});
        });

        stretched("PvpBook_bg3", {5, 5, 10, 10}, {282, 46, 334, 350});
        // Twelve cells a page; three rows of 98 end at 294, just above the pager at 302.
        const CellGrid grid{.columns = 4,
                            .rows = 3,
                            .step = {80, 98},
                            .empty = EmptyCell::cleared,
                            .pager = Point{122, 302},
                            .pagerLook = {45}};
        const auto cell = [this] {
            const auto item = make<PrizeItem>([this](EquipItem& clicked) { select(clicked.data()); }, SLOT);
            item->setIconScale(0.9);
            return item;
        };
        _materials = put(make<PagedCells<PrizeItem>>(grid, cell), {291, 56});
        clear();
    }

    void select(const BagItemVo* material) {
        _row = nullptr;
        _max = 0;
        if (material) {
            // The first matching row wins; without the test of _row a later match would replace
            // it.
            for (const auto& row : pvpBookExchangeData())
                if (!_row && row.needItem.itemId == material->codeId) _row = &row;
            _bagId = material->id;
            // Counts whole trades only: 17 pieces at 5 each give 3. The test also keeps a price of
            // zero from being divided by.
            if (_row && _row->needItem.itemNum > 0) _max = material->num / _row->needItem.itemNum;
            if (_row) _rate->mytext(substitute("{0} : {1}", {_row->needItem.itemNum, _row->exchangeItem.itemNum}));
            // Must come after _row and _max are set, as setCount() reads both.
            setCount(1);
        }
        _exchange->enable(_max >= 1);
    }
    void setCount(int wanted) {
        // With a _max of 3, a wish for 9 becomes 3 and a wish for 0 becomes 1. With a _max of 0
        // the count still shows 1, while select() turns the button off.
        const int count = std::max(1, std::min(wanted, _max));
        _count->num(count);
        if (!_row) return;
        _left->update(EquipUtil::getBagItemVo(_row->needItem, count));
        _right->update(
            EquipUtil::getBagItemVo({FRAGMENTS.itemType, FRAGMENTS.itemId, _row->exchangeItem.itemNum}, count));
    }

    // Points into the table behind pvpBookExchangeData(), which has to stay in place while a row
    // is selected.
    const PvpBookExchangeTemplateData* _row = nullptr;  // of the material that is selected
    Long _bagId;
    int _max = 0;
    Ref<PagedCells<PrizeItem>> _materials;
    Ref<PrizeItem> _left, _right;
    Ref<GameTextField> _rate;
    Ref<InputTxt> _count;
    Ref<Button> _exchange;
};
const PanelEntry<PvpBookExchangePanel> entry{"pvpBookExchangePanel"};
const ReplyTo<&PvpBookExchangePanel::update> onMaterials;
const ReplyTo<&PvpBookExchangePanel::exchanged> onExchange;

}  // namespace
