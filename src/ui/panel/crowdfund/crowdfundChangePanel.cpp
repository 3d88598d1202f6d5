/*
 * Lets the player exchange crowdfunding points for goods, shown in pages of eight. show picks the
 * pay type from the tab and fills the pages. An exchange goes straight from a cell to the server,
 * and the reply comes back to the panel, which rebuilds the offers because the points left change
 * what is affordable in each cell.
 */
#include "data/crowdfunding.h"
#include "net/message/crowdfunding.h"
#include "ui/common/errorTip.h"
#include "ui/common/rewards.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/crowdfund/crowdfund.h"

namespace {

// Pairs a row with the points, since a cell is handed a single value and needs both to work out
// its limit.
struct Offer {
    CrowdfundingScoreTemplateData row;
    int points = 0;  // the player's
};

class CrowfundChangeItem final : public View {
public:
    CrowfundChangeItem() {
        constexpr double WIDTH = 132;
        inset({0, 0, WIDTH, 190});
        _goods = put(make<PrizeItem>(), {27, 6});
        _cost = text({.at = {0, 104}, .width = WIDTH, .color = Ink::gold, .align = "center"});
        _count = put(make<InputTxt>(), {36, 125});
        _count->minNum = 1;
        _exchange = button({.at = {0, 155}, .label = "Đổi"}, [this] { exchange(); });
        _exchange->x = (WIDTH - _exchange->width()) / 2;
    }
    void update(const Offer& offer) {
        constexpr int MOST = 999;
        // Rounded down: 250 points at a price of 100 buy 2. A price of 0 would divide by zero and
        // counts as MOST instead.
        const int price = offer.row.needscore, affordable = price > 0 ? offer.points / price : MOST;
        _scoreId = offer.row.scoreId;
        _goods->update(offer.row);
        _cost->mytext(std::to_string(price) + "积分");
        // The limit stays at 1 even when nothing is affordable, to agree with minNum; the button
        // is what stops the exchange then.
        _count->total = std::clamp(affordable, 1, MOST);
        _count->num(1);
        _exchange->enable(affordable >= 1);
    }

private:
    void exchange() const {
        if (_count->text().empty()) return ErrorTip::getInstance().alert(getString("mswar_exchange_num"));
        send(CG_Crowdfunding_ExchangeMessage{.id = _scoreId, .count = _count->num()});
    }

    int _scoreId = 0;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _cost;
    Ref<InputTxt> _count;
    Ref<Button> _exchange;
};

class CrowdfundChangePanel final : public DropInPanel, public Shows<int, int> {
public:
    CrowdfundChangePanel()
        : DropInPanel({.panelId = 365, .isMask = true, .size = {620, 500}, .picture = "crowdfund_changeBg"}) {}

    void show(int tab, int points) override {
        // Set before updata, which picks the rows by it.
        _payType = Crowdfund::payTypeOf(tab);
        _title->show(tab == 0 ? "crowdfund_changeTitle1" : "crowdfund_changeTitle2");
        // Centred after the picture is chosen, as the two titles may differ in width.
        centreAcross(*_title);
        updata(points, Refill::firstPage);
    }
    void exchanged(const GC_Crowdfunding_ExchangeMessage& left, const CG_Crowdfunding_ExchangeMessage& asked) {
        // Keeps the player on the page from which he exchanged.
        updata(left.points, Refill::samePage);
        // The goods are worked out from the request: a row of 5 items exchanged 3 times shows 15.
        // Without a row no rewards are shown.
        if (const auto* const row = crowdfundingScoreData().find(asked.id))
            showRewards({{row->itemType, row->itemId, row->itemNum * asked.count}});
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        const CellGrid grid{.columns = 4, .rows = 2, .step = {142, 198}, .pager = Point{235, 402}, .leastPages = 0};
        _offers = put(make<PagedCells<CrowfundChangeItem>>(grid), {31, 52});
        _points = text({.at = {34, 456}, .color = Ink::gold, .size = 14, .bold = true});
    }
    void updata(int points, Refill refill) {
        std::vector<Offer> offers;
        for (const auto& row : crowdfundingScoreData())
            if (row.payType == _payType) offers.push_back({row, points});
        _offers->show(offers, refill);
        _points->mytext(substitute("剩余{0}积分", {points}));
    }

    int _payType = 0;
    Ref<Image> _title;
    Ref<PagedCells<CrowfundChangeItem>> _offers;
    Ref<GameTextField> _points;
};
const PanelEntry<CrowdfundChangePanel> entry{"crowdfundChangePanel", Crowdfund::ACTIVITY};
const ReplyTo<&CrowdfundChangePanel::exchanged> onExchanged;

}  // namespace
