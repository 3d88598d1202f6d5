/*
 * Offers the gifts it is given as a paged row of cells, and passes the one that is pressed to the
 * panel that sends it. Each cell keeps its own item and reports it through the callback from
 * initChildUI(), which ends in pick().
 */
#include "manager/link/linkWorld.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/tipHtml.h"

namespace {

class SendGiftOpenItem final : public PrizeItem {
public:
    // Reads _item at the press, so the handler made here serves later items too. It hands over a
    // copy, because pick() closes the panel and clear() refills the cells.
    explicit SendGiftOpenItem(const std::function<void(const PropVo&)>& pick)
        : PrizeItem([this, pick](EquipItem&) { pick(PropVo(_item)); }) {
        handCursor = noTips = true;
    }
    void update(const PropVo& item) {
        PrizeItem::update(_item = item);
        tooltip(*this, tip::described(item.name, item.des), 150);
    }
    void clear() override {
        PrizeItem::clear();
        tooltip(*this, "");
    }

private:
    PropVo _item;
};

// Which of the gifts in his bag the player wants to send.
class SendGiftOpenPanel final : public BasePanel, public Shows<std::vector<PropVo>> {
public:
    SendGiftOpenPanel()
        : BasePanel({.panelId = 497,
                     .isMask = true,
                     .isPopType = true,
                     .size = {450, 230},
                     .frame = FrameStyle::tidings,
                     .title = "sendGifts_pickTitle"}) {}

    void show(std::vector<PropVo> items) override { _cells->show(std::move(items)); }
    void clear() override { show({}); }

private:
    void initChildUI() override {
        const CellGrid grid{.columns = 4, .step = {98, 0}, .empty = EmptyCell::cleared, .pager = Point{142, 116}};
        const auto cell = [this] { return make<SendGiftOpenItem>([this](const PropVo& item) { pick(item); }); };
        _cells = put(make<PagedCells<SendGiftOpenItem>>(grid, cell), {35, 58});
    }
    void pick(const PropVo& item) {
        constexpr uint32_t SEND_SHOW = 496;
        // The choice is passed on only while that panel is still open; this one closes in either
        // case.
        if (isOpen(SEND_SHOW)) showIn(SEND_SHOW, given(item));
        closePanel();
    }

    Ref<PagedCells<SendGiftOpenItem>> _cells;
};
const PanelEntry<SendGiftOpenPanel> entry{"sendGiftOpenPanel", 364};

}  // namespace
