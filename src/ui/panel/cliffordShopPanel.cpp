/*
 * Sells draws from six pools, each shown as a ring of eight prizes. Choosing a tab fills the ring
 * and the price, and askForDraw() puts the question and sends the draw. The reply is split in two:
 * showResult() runs the lamp for a single draw in the pool on view, and showWon() presents all
 * other winnings. updata() brings the period, the latest winners and the lines of text.
 */
#include "data/altarShop.h"
#include "globals/userData.h"
#include "manager/link/lotteries.h"
#include "net/message/blessing.h"
#include "ui/common/rewards.h"
#include "ui/common/winnersNews.h"
#include "ui/component/newsRoll.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/cliffordResult.h"
#include "ui/panel/midMonth/turnPlatePrizeItem.h"
#include "util/bagItem.h"
#include "util/utils.h"

namespace {

constexpr int POOLS = 6;

// The hundreds of poolCode name the pool, so 305 / 100 = 3 belongs to pool 3. The sort is stable,
// so rows with the same point stay in the order of the data.
std::vector<CliffordAwaryTemplateData> prizesOf(int pool) {  // by their places
    std::vector<CliffordAwaryTemplateData> rows;
    for (const auto& row : cliffordAwaryData())
        if (row.poolCode / 100 == pool) rows.push_back(row);
    std::ranges::stable_sort(rows, {}, &CliffordAwaryTemplateData::point);
    return rows;
}

// Draws for gold from one of six pools of eight prizes.
class CliffordShopPanel final : public BasePanel {
public:
    CliffordShopPanel()
        : BasePanel({.panelId = 312,
                     .isMask = true,
                     .size = {640, 490},
                     .picture = "clifford_Bg",
                     .title = "clifford_title"}) {}

    void updata(const GC_BLESSING_OPENMessage& state) {
        const auto date = [](Long seconds) { return Utils::transDate(seconds, true); };
        _time->myHtmlText(substitute(getString("clifford_time"), {periodText(state.start, state.end, "-", date)}));
        _news->update(newsOf(state.records, {.html = true}));
        _info->myHtmlText(StringUtil::join(state.lines, "<br>"));
    }
    void showResult(const GC_BLESSINGMessage& won, const CG_BLESSINGMessage& asked) {
        // Stands before the return below, so that ten draws refresh the state as well as one.
        anew([] { send(CG_BLESSING_OPENMessage{}); });  // how often he has drawn so far
        // What is turned away here is what showWon() presents. The two conditions must change
        // together, or a prize would be shown twice or not at all.
        if (asked.ten || asked.pool != pool()) return;
        // With the tabs and both buttons off, the player can neither change the pool under the
        // running lamp nor start another draw.
        enableControls(false);
        // The prizes are copied into the callback, since won is only a reference and the lamp
        // stops after this method has returned.
        _ring.run(shown, won.places, [this, prizes = won.prizes] {
            // Only the first prize is named. An empty list or a prize without a name skips the
            // tip, but the controls come back in either case.
            const std::string name = prizes.empty() ? "" : EquipUtil::getBagItemVo(prizes.front()).name;
            if (!name.empty()) AutoTip::alert(substitute(getString("clifford_getSuccess"), {name}), "center", 2000);
            enableControls(true);
        });
    }
    // Tabs count from 0 and pools from 1, so the third tab, with index 2, is pool 3.
    int pool() const { return _pools.selected() + 1; }
    void clear() override {
        _ring.reset();
        _news->clear();
        _info->mytext("");
        // Closing may cut the lamp short before its callback has switched the controls on again,
        // so this does it for the next visit.
        enableControls(true);
    }

private:
    void initChildUI() override {
        picture("clifford_contentBg", {20, 74}, {600, 370});
        for (int pool = 1; pool <= POOLS; ++pool) {
            const std::string word = "clifford_tabBtnTxt" + std::to_string(pool);
            // The tabs are 89 apart, from 53 for pool 1 to 498 for pool 6.
            _pools.add(tab({.at = {89.0 * pool - 36, 42},
                            .background = "clifford_tabBtn_default",
                            .selected = "clifford_tabBtn_over",
                            .word = word + "_default",
                            .selectedWord = word + "_over"}));
        }
        constexpr Point MIDDLE{430, 258};
        // Offsets from MIDDLE, clockwise from the top, on a circle of radius 135, where the
        // diagonals are 135 * 0.707, or about 96. The cells are filled in this order with the
        // prizes sorted by point, so reordering the list would move the prizes to other places.
        constexpr Point PLACES[]{{0, -135}, {96, -96}, {135, 0}, {96, 96}, {0, 135}, {-96, 96}, {-135, 0}, {-96, -96}};
        for (const Point place : PLACES)
            _cells.push_back(_ring.add(put(make<TurnPlatePrizeItem>(), MIDDLE + place + Point{-38, -38})));
        _ring.marksWhereItGivesUp = true;
        _one =
            button({.at = MIDDLE + Point{-33, -33}, .word = "clifford_btnTxt1", .background = ButtonUtil::SmallBlue1},
                   [this] { askForDraw(LocalCacheData.buyTurn, 1); });
        _ten = button(
            {.at = MIDDLE + Point{-33, 6}, .word = "clifford_btnTxt2", .background = ButtonUtil::SmallBlue1, .id = 1},
            [this] { askForDraw(LocalCacheData.buyTurn1, 10); });
        text({.at = {34, 128}, .color = Ink::gold, .size = 14, .bold = true})->mytext("Người Được Ban Phúc");
        inset({28, 154, 212, 132});
        _news = put(make<NewsRoll>(NewsRollLook{.lines = 2, .width = 200, .lineHeight = 60}), {34, 160});
        inset({28, 292, 212, 146});
        _info = text({.at = {34, 296}, .width = 200});
        _time = text({.at = {28, 452}});
        picture("common_smallGoldIcon", {470, 451});
        _price = text({.at = {494, 452}});
        // Has to be set before the first choice on the next line, which then fills the ring and
        // the price too.
        _pools.chosen = [this](int) { showPool(); };
        _pools.choose(0);
    }

    int price() const {
        const auto* const row = cliffordData().find(pool());
        return row ? row->gold : 0;
    }
    void showPool() {
        const auto prizes = prizesOf(pool());
        // The mark belongs to a draw from the pool shown before.
        _ring.unmark();
        // Cells without a row get an empty prize, so nothing of the previous pool remains when
        // this one has fewer than eight. Rows beyond the last cell are not shown.
        for (size_t i = 0; i < _cells.size(); ++i) _cells[i]->update(i < prizes.size() ? Prize(prizes[i]) : Prize{});
        _price->myHtmlText(substitute(getString("clifford_cost"), {price()}));
    }
    void askForDraw(SearchFlag& silenced, int draws) {
        // Widened before multiplying, because the product could leave the range of int:
        // 300,000,000 * 10 is more than 2,147,483,647.
        const int64_t cost = int64_t{price()} * draws;
        _ring.unmark();
        // The cost and the pool are fixed when the question is put, but the gold is compared when
        // the draw goes ahead, so gold spent in between counts. Each button passes a silencing
        // flag of its own, which keeps the questions for one and for ten draws apart.
        askOnce(shown, silenced, substitute(getString("clifford_alert"), {cost}),
                [cost, draw = CG_BLESSINGMessage{pool(), draws > 1}] {
                    if (UserData.gold >= cost)
                        send(draw);
                    else
                        AutoTip::addItem(getString("clifford_onGold"));
                });
    }
    void enableControls(bool on) {
        _one->enable(on);
        _ten->enable(on);
        for (const auto& one : _pools.all()) one->enable(on);
        // The loop has treated the chosen tab like the others, so it is selected once more to
        // stand out again.
        _pools.select(_pools.selected());
    }

    LampRing _ring;
    TabGroup<> _pools;
    std::vector<Ref<TurnPlatePrizeItem>> _cells;
    Ref<Button> _one, _ten;
    Ref<NewsRoll> _news;
    Ref<GameTextField> _info, _time, _price;
};
const PanelEntry<CliffordShopPanel> entry{"cliffordShopPanel", 292};
const ReplyTo<&CliffordShopPanel::updata> onState;
const ReplyTo<&CliffordShopPanel::showResult> onDraw;

void showWon(const GC_BLESSINGMessage& won, const CG_BLESSINGMessage& asked) {
    // The request is copied into the call, because asked is only a reference and the button may be
    // pressed much later. It repeats the same pool with ten draws.
    if (asked.ten)
        LinkManager::toCliffordResultPanel(CliffordResult{.prizes = won.prizes, .again = [asked] { send(asked); }});
    else if (const auto* const altars = whileShown<CliffordShopPanel>(); !altars || altars->pool() != asked.pool)
        showRewards(won.prizes);
}
const GoOnReply<&showWon> onWon;  // also for who has closed the window meanwhile, or gone to another pool

}  // namespace
