/*
 * Turns chosen numbers of ordinary equipment into meteor gold. A tab asks the server for its
 * pieces, and updata() groups them by suit into rows with one number field for each piece. The
 * panel's addUp() is the centre: it refreshes the totals and returns the choice, which refine()
 * sends and updata() uses to restore the fields after a repeated request. A finished refining or a
 * received bag item asks for the same tab again.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "net/message/bag.h"
#include "net/occasion.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/equip/workMeans.h"
#include "ui/panel/legend/legendPanel.h"
#include "util/colorUtil.h"
#include "util/equipPool.h"

namespace {

// The server counts the tabs backwards: tab 0 asks for 7 and tab 6 for 1.
constexpr int TABS = 7;
// Distance from one row to the next; the row's box is 4 lower, which leaves a gap.
constexpr double ROW = 104;

// One suit: how many of each of its pieces are to be refined.
class LegendRefineEquipItem final : public View {
public:
    LegendRefineEquipItem(const LegendInfoSuitTemplateData& suit, const std::vector<LegendPieces>& owned,
                          const Call& edited) {
        inset({0, 0, 620, ROW - 4});
        text({.at = {8, 40}, .width = 100, .color = Ink::gold, .bold = true})->mytext(suit.name);
        text({.at = {540, 28}, .width = 74, .color = Ink::label, .align = "center"})->mytext("收益");
        _total = text({.at = {540, 50}, .width = 74, .align = "center"});
        double left = 42;
        for (const int code : suit.equipList) {
            // Moves on before the test for 0, so an empty place in the suit stays empty on screen.
            // For codes a, 0, b the cells stand at 112 and 252.
            left += 70;
            if (!code) continue;
            const auto held = std::ranges::find(owned, code, &LegendPieces::codeId);
            addPiece(code, held == owned.end() ? 0 : std::max(0, held->num), left, edited);
        }
    }
    // Sets the fields without adding up; the panel does that once after all rows are changed.
    void chooseAll(bool all) {
        for (const auto& [code, count] : _counts) count->num(all ? count->total : 0);
    }
    void choose(const std::vector<LegendPieces>& wanted) {
        for (const auto& [code, count] : _counts)
            if (const auto one = std::ranges::find(wanted, code, &LegendPieces::codeId); one != wanted.end())
                count->num(std::min(one->num, count->total));
    }
    // Appends this row's choice to `chosen`, so one vector can pass through all rows, and returns
    // the row's yield. 3 pieces worth 20 and 2 worth 50 give 160. The product is widened first, so
    // it cannot overflow an int.
    int64_t addUp(std::vector<LegendPieces>& chosen) {
        int64_t total = 0;
        for (const auto& [code, count] : _counts) {
            if (count->num() > 0) chosen.push_back({code, count->num()});
            if (const auto* row = legendRefineData().find(code)) total += int64_t(count->num()) * row->itemNum;
        }
        _total->mytext(std::to_string(total));
        return total;
    }

private:
    void addPiece(int code, int held, double left, const Call& edited) {
        const auto cell = put(make<PrizeItem>(nullptr, CellKeys{"legendRefine_itemBg", ""}), {left, 8});
        cell->setIconScale(0.5);
        cell->nameTextField()->visible = false;
        cell->update(Prize{Prize::EQUIPMENT, code, held});
        // A piece that is not held stays visible but dark, and its total of 0 keeps chooseAll() at
        // 0.
        if (!held) ColorUtil::setBlackColor(*cell);
        const auto count = put(make<InputTxt>(InputLook{.width = 56, .height = 22}, edited), {left, 70});
        count->total = held;
        count->num(0);
        _counts.emplace_back(code, count);
    }
    std::vector<std::pair<int, Ref<InputTxt>>> _counts;
    Ref<GameTextField> _total;
};

// Refines ordinary equipment into meteor gold for one hero.
class LegendRefineEquipPanel final : public BasePanel, public Shows<Long> {
public:
    LegendRefineEquipPanel()
        : BasePanel(legendWindow({.panelId = 767, .size = {690, 480}, .title = "legendRefine_title"})) {}

    void show(Long heroId) override {
        // Set before the tab is chosen, because choosing it sends the request with this id.
        _heroId = heroId;
        _tabs.choose(0);
    }
    void askAnew() override { askAgain(); }
    void updata(const GC_LegendEquip_RecoverOpenMessage& list, const CG_LegendEquip_RecoverOpenMessage& asked) {
        // Drops the answer for a tab that is no longer selected.
        if (asked.tab != TABS - _tabs.selected()) return;
        // Choice and scroll position have to be read before clear(), which removes the rows that
        // hold them. If the list is not anew, it starts with nothing chosen and at the top.
        const auto chosen = Occasion.isAnew ? addUp() : std::vector<LegendPieces>();
        const double place = Occasion.isAnew ? _list->scrollPosition() : 0;
        clear();
        _bag->visible = list.flag != 0;
        // The map puts the suits in ascending order of their group. Pieces without a refining row,
        // and groups without a suit, are left out.
        std::map<int, std::vector<LegendPieces>> groups;
        for (const auto& piece : list.pieces)
            if (const auto* row = legendRefineData().find(piece.codeId)) groups[row->suitGroup].push_back(piece);
        for (const auto& [group, pieces] : groups) {
            const auto* suit = legendInfoSuitData().find(group);
            if (!suit) continue;
            _rows.push_back(make<LegendRefineEquipItem>(*suit, pieces, [this] { addUp(); }));
            // The new row is already counted, so the first stands at 0, the second at 104 and the
            // third at 208.
            _rows.back()->y = ROW * double(_rows.size() - 1);
            _rows.back()->choose(chosen);
            _list->addMyChild(_rows.back());
        }
        // The new rows are laid out before the old position is restored.
        _list->updateDisplayList();
        _list->scrollPosition(place);
        addUp();
    }
    void refined(const GC_LegendEquip_RecoverOptMessage&) {
        AutoTip::addItem("Tinh luyện thành công!");
        askAgain();
    }
    void received(const GC_Bag_Receive_BackMessage&) { askAgain(); }
    void clear() override {
        _list->removeAllChildren();
        _rows.clear();
        // With no rows left this sets the total to 0.
        addUp();
    }

private:
    // Choosing the selected tab again is what repeats the request, so hero and tab stay the same.
    void askAgain() { _tabs.choose(_tabs.selected()); }

    void initChildUI() override {
        for (int i = 0; i < TABS; ++i) {
            const std::string look = "legendRefine_menuBig" + std::to_string(i);
            _tabs.add(tab({.at = {26 + 91.0 * i, 44}, .background = look + "_default", .selected = look + "_over"}));
        }
        _tabs.chosen = [this](int tab) { send(CG_LegendEquip_RecoverOpenMessage{TABS - tab, _heroId}); };
        inset({22, 76, 646, 336});
        _list = put(make<ScrollContainer>(640, 328, make<ScrollBar>()), {26, 80});
        _list->vScrollBar()->delta = 15;
        text({.at = {28, 430}, .color = Ink::label})->mytext("预计获得");
        (_total = text({.at = {90, 430}, .color = Ink::gold, .bold = true}))->mytext("0");
        // Adds up once after the last row, so the total matches the fields.
        const auto chooseAll = [this](bool all) {
            for (const auto& row : _rows) row->chooseAll(all);
            addUp();
        };
        button({.at = {190, 426}, .word = "legendRefine_btn0Word", .background = "legendRefine_sbtn"},
               [=] { chooseAll(false); });
        button({.at = {290, 426}, .word = "legendRefine_btn1Word", .background = "legendRefine_sbtn"},
               [=] { chooseAll(true); });
        _refine = button({.at = {420, 422}, .word = "legendRefine_btnWord", .background = "legendRefine_btn"},
                         [this] { refine(); });
        _bag = button({.at = {550, 422}, .background = "legendRefine_bagBtn"},
                      [] { send(CG_Bag_ReceiveMessage{.id = {}, .itemType = BagItemType::EQUIPMENT}); });
        _bag->visible = false;
    }
    void refine() {
        const auto chosen = addUp();
        if (chosen.empty()) return AutoTip::alert("输入要提炼的装备数量");
        std::vector<EquipRef> used;  // the server takes any of a kind; at best those that are trained least
        for (const auto& [code, count] : chosen) {
            // These items serve the warning only; the request carries codes and numbers. The list
            // is cut to the number chosen: of 5 spare ones with 3 chosen, the first 3 are looked
            // at.
            auto spare = EquipUtil::getSpareEquip(code);
            spare.resize(std::min(spare.size(), size_t(count)));
            used.insert(used.end(), spare.begin(), spare.end());
        }
        // Carries the choice made at the press, so editing the fields during the question changes
        // nothing in it. The button stays off until the request is over.
        const Call act = [this, request = CG_LegendEquip_RecoverOptMessage{_heroId, chosen}] {
            send(request, wholeRun(), {.until = _refine->off()});
        };
        const std::string loss = trainedLoss("Trang bị đã luyện", used);
        if (loss.empty()) return act();
        confirmThen(shown, loss, act);
    }
    std::vector<LegendPieces> addUp() {  // shows the totals, and gives what is chosen
        std::vector<LegendPieces> chosen;
        int64_t total = 0;
        for (const auto& row : _rows) total += row->addUp(chosen);
        _total->mytext(std::to_string(total));
        return chosen;
    }

    Long _heroId;
    TabGroup<> _tabs;
    Ref<ScrollContainer> _list;
    // In the order shown, top to bottom; emptied together with the children of _list.
    std::vector<Ref<LegendRefineEquipItem>> _rows;
    Ref<GameTextField> _total;
    Ref<Button> _refine, _bag;
};
const PanelEntry<LegendRefineEquipPanel> entry{"legendRefineEquipPanel"};
const ReplyTo<&LegendRefineEquipPanel::updata> onPieces;
const ReplyTo<&LegendRefineEquipPanel::refined> onRefined;
const ReplyTo<&LegendRefineEquipPanel::received> onReceived;

}  // namespace
