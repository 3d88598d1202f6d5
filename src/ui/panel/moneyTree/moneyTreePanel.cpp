/*
 * Leads the player through buying a tree, choosing its fertiliser and starting the harvest. The
 * server's state decides which of the three buttons is enabled, and each action sends a request or
 * leads to another place. Between two states the window itself keeps only the highlighted
 * fertiliser and whether it may still be changed.
 */
#include "data/moneyTree.h"
#include "manager/link/games.h"
#include "net/message/moneyTree.h"
#include "ui/common/session.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

constexpr int FIRST_TREE = 10376;  // in the shop's table
// FREE and PAID are also the indexes of _cells, so they must stay 0 and 1. NOT_CHOSEN matches no
// cell, and selecting it removes both highlights.
enum Fertiliser { FREE, PAID, NOT_CHOSEN };

class MoneyTreeCostItem final : public View {
public:
    MoneyTreeCostItem()
        : _picture(picture("", {20, 0})), _text(text({.at = {0, 78}, .width = 110, .align = "center"})) {}
    void update(double multiple, const std::string& tip, const std::string& html) {
        // The picture goes by the whole part of the multiple: 2.0 and 2.5 both give
        // "moneyTreePanel_2".
        _picture->show("moneyTreePanel_" + std::to_string(int(multiple)));
        tooltip(*this, tip, 170);
        _text->myHtmlText(html);
    }
    void selected(bool on) { ColorUtil::ringIf(on, *_picture, Ink::gold); }

private:
    Ref<Image> _picture;
    Ref<GameTextField> _text;
};

// Step by step: buy the tree, choose a fertiliser, harvest.
class MoneyTreePanel final : public BasePanel {
public:
    MoneyTreePanel()
        : BasePanel({.panelId = 297,
                     .isMask = true,
                     .size = {680, 450},
                     .picture = "moneyTreePanel_bg",
                     .title = "moneyTreePanel_title"}) {}

    void ask() override { send(CG_MONEYTREE_OPENPANELMessage{}); }
    // While trees remain, exactly one of the three buttons is enabled: buy without a tree, choose
    // with a tree but no fertiliser, start with both. Once all is finished, none is.
    void update(const GC_MONEYTREE_OPENPANELMessage& tree) {
        _step = tree.step;
        _time->myHtmlText(Ink::gold(getString("expand_time")) +
                          periodText(tree.start, tree.end, "-", DateForm::withoutYear));
        _cost->show("moneyTreePanel_cost" + std::to_string(_step));
        const bool running = tree.finished != 1, open = tree.fertiliser == NOT_CHOSEN;
        _over->visible = !running;
        _buy->enable(running && !tree.hasTree);
        _choose->enable(running && tree.hasTree && open);
        _start->enable(running && tree.hasTree && !open);
        // The old value is kept for the next test. Only if choosing was open before and still is
        // does the player's highlight survive a new state; otherwise the server's choice replaces
        // it.
        const bool couldSelect = std::exchange(_canSelect, running && open && _step != 1);
        if (!couldSelect || !_canSelect)  // else he may have chosen already
            select(!running ? NOT_CHOSEN : tree.fertiliser == PAID ? PAID : FREE);
        // For a step that the table lacks, the cells stay as they were.
        const auto* const row = moneyTreeData().find(_step);
        if (!row) return;
        const std::string tip = itemTip(*row);
        _cells[FREE]->update(row->freeMultiple, tip, "Miễn Phí");
        _cells[PAID]->update(row->payMultiple, tip,
                             substitute("Tiêu hao: {0}<br>Hiện có: {1}", {row->itemNum, tree.held}));
        // The first step offers only the free kind, so its cell moves midway between the usual
        // places: (375 + 505) / 2 = 440.
        _cells[FREE]->x = _step == 1 ? 440 : 375;
        _cells[PAID]->visible = _choose->visible = _step != 1;
    }
    // Makes the next state set the highlight from the server and not from what was picked before.
    void clear() override { _canSelect = false; }
    // The request, not the reply, tells which kind was used. With _canSelect false, clicks on the
    // cells do nothing, and the next state takes the server's choice.
    void usePropSuccess(const GC_MONEYTREE_SELECTMessage&, const CG_MONEYTREE_SELECTMessage& asked) {
        select(asked.paid ? PAID : FREE);
        _canSelect = false;
        _choose->enable(false);
        _start->enable(true);
        refresh();  // less of the paid one is left
    }

private:
    void initChildUI() override {
        picture("moneyTreePanel_tree", {30, 84}, {280, 270});
        const auto sparks = clip({"MoneyTreePanelMC", "moneyTree"}, {170, 200});
        sparks->mouseEnabled = sparks->mouseChildren = false;
        _time = text({.at = {0, 52}, .width = 680, .align = "center"});
        _cost = picture("", {340, 94});
        _buy = untilTold(button({.at = {560, 92}, .word = "moneyTreePanel_wordBuy"}, [this] { buy(); }));
        picture("moneyTreePanel_prompChoosePay", {375, 144}, {240, 26});
        for (const auto kind : {FREE, PAID}) {
            _cells[kind] = put(make<MoneyTreeCostItem>(), {375 + 130.0 * int(kind), 180});
            _cells[kind]->onClick([this, kind] {
                if (_canSelect) select(kind);
            });
        }
        _choose = untilTold(button({.at = {455, 304}, .word = "moneyTreePanel_wordChoose", .id = 1},
                                   [this] { send(CG_MONEYTREE_SELECTMessage{_chosen == PAID}); }));
        // _step is 0 until a state has come; the lower bound keeps the scene's number at 1 or
        // more.
        _start = untilTold(button({{420, 350}, "moneyTreePanel_wordStartGame", "moneyTreePanel_btnBg", 2},
                                  [this] { LinkManager::toMoneyTreeScene(std::max(1, _step), _chosen != PAID); }));
        _over = text({.at = {345, 330}, .width = 290, .color = Ink::gold, .align = "center"});
        _over->mytext("Đã thu hoạch hết các cây");
        _over->visible = false;
        ruleButton({.at = {130, 364}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "money_tree_rule");
        text({.at = {0, 408}, .width = 680, .align = "center"})
            ->mytext("Tip: chỉ số Phân Bón là số lần sản lượng Vàng tăng thêm");
    }
    void select(Fertiliser kind) {
        _chosen = kind;
        for (const auto one : {FREE, PAID}) _cells[one]->selected(one == kind);
    }
    // The first tree is a row of the shop, so the purchase goes there and this window closes.
    // Later trees are bought by a message of their own, and the panel's state is asked for with
    // it.
    void buy() {
        if (_step != 1)
            return Session::sendThenAsk(CG_MONEYTREE_BUYMessage{}, CG_MONEYTREE_OPENPANELMessage{}, _buy->off());
        buyShopRow(FIRST_TREE);
        closePanel();
    }

    int _step = 0;
    bool _canSelect = false;
    Fertiliser _chosen = FREE;
    Ref<MoneyTreeCostItem> _cells[2];
    Ref<GameTextField> _time, _over;
    Ref<Image> _cost;
    Ref<Button> _buy, _choose, _start;
};
const PanelEntry<MoneyTreePanel> entry{"moneyTreePanel", 288};
const ReplyTo<&MoneyTreePanel::update> onState;
const ReplyTo<&MoneyTreePanel::usePropSuccess> onChosen;

}  // namespace
