/*
 * Lists the crowdfunding entries of one tab, where the player can buy a share, draw once or draw
 * with all his tries. Choosing a tab asks the server, and updata fills the list from the reply.
 * Later replies to shares, draws and purchases change single entries in _entries and show the list
 * again. The points are kept beside it for the window in which they are exchanged.
 */
#include "data/crowdfunding.h"
#include "data/shop.h"
#include "manager/link/shops.h"
#include "net/message/crowdfunding.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/crowdfund/crowdfund.h"

namespace {

// The reverse of Crowdfund::payTypeOf: pay type 1 belongs to tab 0, and all others go to tab 1.
int tabOf(const CrowdfundTemplateData& row) { return row.payType == 1 ? 0 : 1; }

class CrowdfundItem final : public View {
public:
    CrowdfundItem() {
        inset({0, 0, 560, 106});
        _prize = put(make<PrizeItem>(), {10, 4});
        _figures = text({.at = {105, 22}, .width = 200});
        button({.at = {320, 38}, .label = "Góp vốn"}, [this] { takePart(); });
        // Reads _tab and _entry at the press, so the draw is for the entry the item shows at that
        // moment.
        _one = button({.at = {440, 18}, .label = "Quay 1 lần"}, [this] { Crowdfund::draw(_tab, _entry.cid, 1, true); });
        _all = button({.at = {440, 58}, .label = "Quay tất cả"},
                      [this] { Crowdfund::draw(_tab, _entry.cid, _entry.tryNum, false); });
    }
    void update(const CrowdfundData& entry) {
        // Dereferenced without a check; this rests on CrowdfundPanel::updata removing entries that
        // have no row.
        const auto& row = *crowdfundingData().find(entry.cid);  // the list has no others
        // Without a shop row the price is 0 and its line is left out of the text.
        const auto* const share = shopData().find(row.shopId);
        _entry = entry;
        _tab = tabOf(row);
        _price = share ? share->due() : 0;
        _prize->update(row);
        _figures->myHtmlText(labelValueHtml("Tổng số phần đã góp: ", entry.total) + "<br>" +
                             labelValueHtml("Lượt quay của bạn: ", entry.tryNum) +
                             (share ? "<br>" + labelValueHtml("Giá mỗi phần (vàng): ", _price) : ""));
        for (const auto& draw : {_one, _all}) draw->enable(entry.tryNum > 0);
    }

private:
    void takePart() const { send(CG_Crowdfunding_DoMessage{.id = _entry.cid}); }

    CrowdfundData _entry;
    int _tab = 0, _price = 0;
    Ref<PrizeItem> _prize;
    Ref<GameTextField> _figures;
    Ref<Button> _one, _all;
};

class CrowdfundPanel final : public BasePanel, public Shows<int> {
public:
    CrowdfundPanel()
        : BasePanel({.panelId = 364,
                     .isMask = true,
                     .isPopType = true,
                     .size = {640, 530},
                     .picture = "crowdfund_bg",
                     .title = "crowdfund_titleWord",
                     .close = {"crowdfund_close"}}) {}

    // Choosing the present tab again runs the chosen callback, which sends a new request.
    void askAnew() override { _tabs.choose(_tabs.selected()); }
    void show(int pageIndex) override { _tabs.choose(pageIndex == 0 ? 0 : 1); }

    void updata(const GC_Crowdfunding_InfosMessage& state, const CG_Crowdfunding_InfosMessage& asked) {
        // The player may have changed tabs while the reply was under way; an answer for the other
        // tab must not fill this one.
        if (asked.payType != Crowdfund::payTypeOf(_tabs.selected())) return;
        _entries = state.entries;
        // Drops entries without a row, as CrowdfundItem::update needs one, and those that belong
        // to the other tab.
        std::erase_if(_entries, [this](const CrowdfundData& entry) {
            const auto* const row = crowdfundingData().find(entry.cid);
            return !row || tabOf(*row) != _tabs.selected();
        });
        _list->show(_entries);
        showPoints(state.points);
    }
    void successUpdata(const GC_Crowdfunding_DoMessage& done, const CG_Crowdfunding_DoMessage& asked) {
        // The total is written before upTrpNum, which shows the list again; the other way round
        // the old total would stay on view.
        for (auto& entry : _entries)
            if (entry.cid == asked.id) entry.total = done.total;
        upTrpNum(asked.id, done.tryNum);
        showPoints(done.point);
    }
    // Serves the replies to draws and to purchases alike, since both have a cid and a tryNum.
    template <class Reply>
    void triesChanged(const Reply& reply) {
        upTrpNum(reply.cid, reply.tryNum);
    }

    void clear() override {
        // Emptied along with the list, so a late reply cannot bring the old entries back into
        // view.
        _entries.clear();
        _list->clear();
        _points->removeChildren();
    }

private:
    void initChildUI() override {
        picture("crowdfund_contentBg", {20, 76}, {600, 345});
        for (const int number : {1, 2}) {
            const std::string word = substitute("crowdfund_btnWord{0}", {number});
            _tabs.add(tab({{28 + (number - 1) * 110.0, 44},
                           "crowdfund_btn_default",
                           "crowdfund_btn_selected",
                           word + "_default",
                           word + "_selected"}));
        }
        // The sole source of requests for the list. Nothing is shown for the new tab until updata
        // gets the reply.
        _tabs.chosen = [](int tab) { send(CG_Crowdfunding_InfosMessage{.payType = Crowdfund::payTypeOf(tab)}); };
        ruleButton({.at = {530, 42}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "crowdfund_rule");
        _list =
            put(make<ScrollList<CrowdfundItem>>(Extent{565, 328}, 110, [] { return make<CrowdfundItem>(); }), {28, 84});

        const auto label = picture("crowdfund_pointWord", {30, 433});
        // Placed by the right edge of the label, so the digits follow its width.
        _points = put(make<DigitSlot>("num1s"), {label->bounds().right() + 6, 433});
        // Passes on the points as they are at the press; showPoints enables it once _pointNums has
        // been set from a reply.
        _toOffers = untilTold(button({.at = {510, 428}, .label = "Đổi điểm"},
                                     [this] { LinkManager::toCrowdfundchangePanel(_tabs.selected(), _pointNums); }));
        text({.at = {30, 466}, .width = 580, .color = Ink::faint, .size = 11})->myHtmlText(getString("crowdfund_Desc"));
    }

    // An unknown cid changes no entry; the list is just shown again.
    void upTrpNum(int cid, int tries) {
        for (auto& entry : _entries)
            if (entry.cid == cid) entry.tryNum = tries;
        _list->show(_entries, false);
    }
    void showPoints(int points) {
        _points->show(_pointNums = points);
        _toOffers->enable(true);
    }

    TabGroup<> _tabs;
    std::vector<CrowdfundData> _entries;  // of the tab
    Ref<ScrollList<CrowdfundItem>> _list;
    Ref<DigitSlot> _points;
    Ref<Button> _toOffers;
    int _pointNums = 0;
};
const PanelEntry<CrowdfundPanel> entry{"crowdfundPanel", Crowdfund::ACTIVITY};
const ReplyTo<&CrowdfundPanel::updata> onState;
const ReplyTo<&CrowdfundPanel::successUpdata> onShare;
const ReplyTo<&CrowdfundPanel::triesChanged<GC_Crowdfunding_TryMessage>> onDrawn;
const ReplyTo<&CrowdfundPanel::triesChanged<GC_Crowdfunding_BuyMessage>> onBought;

}  // namespace
