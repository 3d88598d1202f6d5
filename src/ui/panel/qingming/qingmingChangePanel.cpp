/*
 * Shows a window of three tabs in which things are exchanged for a reward, two exchanges to a
 * page. Choosing a tab empties the rows and asks the server for the player's items and the tab's
 * counts, which updateList joins to the local table. An equipment or gift box cost needs a choice
 * first: its click asks for fitting pieces, upSuccess offers them in SelectPanel, and the piece
 * picked goes back into the cell. A row's button works once all its costs are ready, and a
 * successful exchange loads the tab again on the same page.
 */
#include "data/festival.h"
#include "globals/roleData.h"
#include "net/message/bag.h"
#include "net/message/festivalExchange.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/qingming/selectPanel.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"
#include "util/equipUtil.h"
#include "util/purse.h"

namespace {

using Choice = CG_DIEEXCHANGE_CHOICE_EQUIPMessage;
constexpr int TABS = 3;

// Empty is not the same as zero here: isReady takes an empty result as enough, while a known
// amount below the need keeps the exchange button off.
std::optional<double> held(const Prize& cost) {  // nothing for what only the server counts
    if (cost.itemType == Prize::ITEM) return RoleData.itemCount(cost.itemId);
    if (cost.itemType == Prize::CURRENCY && cost.itemId == Currency::SILVER) return UserData.silver;
    if (cost.itemType == Prize::CURRENCY && cost.itemId == Currency::GOLD) return UserData.gold;
    if (cost.itemType == Prize::CURRENCY && cost.itemId == Currency::EXPLOIT) return UserData.exploit;
    return {};
}

// One thing that an exchange takes. Equipment and gift boxes are grey until the player has said which he gives.
class ChangeItem final : public View {
public:
    ChangeItem(const Prize& cost, const std::function<void(ChangeItem&)>& choose) : data(cost) {
        unchoose();
        if (needsChoice()) {
            handCursor = true;
            onClick([this, choose] { choose(*this); });
        }
        // Does nothing for a cost that needs a choice, so the link set by unchoose stays.
        count();
    }
    // Drawing the cell from data again also takes away the picture of a piece chosen earlier.
    // Costs without a choice stop after that and keep their normal colour.
    void unchoose() {
        chosen.reset();
        _cell->update(data);
        if (!needsChoice()) return;
        ColorUtil::setBlackColor(*_cell);
        _note->myHtmlText(Ink::link("Nhấn để chọn"));
    }
    void count() {
        // Costs that need a choice are given no amount, so a recount never overwrites their note.
        // For the others, holding 3 of 5 shows both numbers, and holding 5 shows that it is
        // enough.
        const auto has = needsChoice() ? std::nullopt : held(data);
        if (has) _note->myHtmlText(isReady() ? Ink::gain("Đã đủ") : haveNeed(*has, data.itemNum));
    }
    // The piece must not be null. A gift box is no EquipVo, so the cell keeps the general picture
    // drawn from data and only loses its grey.
    void updateState(const SelectPanel::Piece& piece) {
        chosen = piece->id;
        if (const EquipRef equip = std::dynamic_pointer_cast<EquipVo>(piece)) _cell->update(equip);
        ColorUtil::setNomalColor(*_cell);
        _note->myHtmlText(Ink::gain("Đã chọn"));
    }
    bool needsChoice() const { return data.itemType == Prize::EQUIPMENT || data.itemType == Prize::GIFT_BOX; }
    bool isReady() const {
        return needsChoice() ? chosen.has_value() : held(data).value_or(data.itemNum) >= data.itemNum;
    }

    const Prize data;
    // Id of the piece to give, which QmChangeItem::exchange sends. It stays empty for costs that
    // need no choice.
    std::optional<Long> chosen;

private:
    const Ref<PrizeItem> _cell = put(make<PrizeItem>(), {});
    const Ref<GameTextField> _note = text({.at = {-6, 100}, .width = 98, .size = 11, .align = "center"});
};

// A table row together with the number of times that the server says it has been used.
struct Exchange : QmChangeTempData {
    int used = 0;
};

// The last of an exchange's things is received for the others.
class QmChangeItem final : public View {
public:
    explicit QmChangeItem(std::function<void(ChangeItem&)> choose) : _choose(std::move(choose)) {
        inset({0, 0, 600, 134});
        _things = put(make<View>(), {14, 8});
        _limit = text({.at = {474, 38}, .width = 120, .color = Ink::label, .align = "center"});
        _exchange = button({.at = {500, 66}, .label = "Đổi"}, [this] { exchange(); });
    }
    void update(const Exchange& row) {
        _id = row.changeId;
        // A limit of 0 or less means no limit; with a limit of 3, two uses leave it on offer and
        // three do not. The test for empty rewards matters to clear(): a row without costs would
        // otherwise count as ready and its button would be enabled.
        _isOnOffer = !row.rewards.empty() && (row.limitNum <= 0 || row.used < row.limitNum);
        _limit->mytext(row.limitNum > 0 ? substitute("Đã đổi: {0}/{1}", {row.used, row.limitNum}) : "Không giới hạn");
        _things->removeChildren();
        _costs.clear();
        // Writing i + 1 < size keeps an empty list from wrapping below zero. With three entries
        // the costs stand at 0 and 118, the plus at 86, the equals sign at 204 and the reward at
        // 236.
        for (size_t i = 0; i + 1 < row.rewards.size(); ++i) {
            const double left = double(i) * STEP;
            _costs.push_back(_things->put(make<ChangeItem>(row.rewards[i], _choose), {left, 0}));
            _things->text({.at = {left + 86, 30}, .width = 32, .color = Ink::gold, .size = 22, .align = "center"})
                ->mytext(i + 2 < row.rewards.size() ? "+" : "=");
        }
        if (!row.rewards.empty())
            _things->put(make<PrizeItem>(), {double(_costs.size()) * STEP, 0})->update(row.rewards.back());
        updataBtnState();
    }
    void clear() { update({}); }
    void count() {
        for (const auto& cost : _costs) cost->count();
        updataBtnState();
    }
    // Takes the piece back from an equipment cost that holds it. Gift box costs are passed over
    // and keep their choice. The caller must refresh the button afterwards.
    void release(const Long& equipment) {
        for (const auto& cost : _costs)
            if (cost->data.itemType == Prize::EQUIPMENT && cost->chosen == equipment) cost->unchoose();
    }
    void updataBtnState() {
        _exchange->enable(_isOnOffer && std::ranges::all_of(_costs, [](const auto& cost) { return cost->isReady(); }));
    }

private:
    static constexpr double STEP = 118;

    // The ids go out in the order of the costs, and costs without a choice add nothing.
    // dropGivenEquipment depends on this order to match ids to costs again.
    void exchange() const {
        CG_DIEEXCHANGE request{_id};
        for (const auto& cost : _costs)
            if (cost->chosen) request.pieces.push_back(*cost->chosen);
        send(request);
    }

    const std::function<void(ChangeItem&)> _choose;
    int _id = 0;
    // Kept from the last update, because the button is judged again at each recount or choice.
    bool _isOnOffer = false;
    Ref<View> _things;
    std::vector<Ref<ChangeItem>> _costs;
    Ref<GameTextField> _limit;
    Ref<Button> _exchange;
};

// Gives null for equipment that cannot be found by id and code, and upSuccess leaves such pieces
// out. The level comes from the reply, and the attack is invalidated only after it is set. A gift
// box is built from its code and then given the id of the real piece.
SelectPanel::Piece pieceOf(const GC_DIEEXCHANGE_CHOICE_EQUIPMessage& list, Long id, int level) {
    if (list.kind == Choice::EQUIPMENT) {
        const EquipRef equip = EquipUtil::getItem(id, list.code);
        if (!equip) return {};
        equip->level = level;
        equip->invalidateAttack();
        return equip;
    }
    const auto gift = std::make_shared<BagItemVo>(EquipUtil::getBagItemVo({Prize::GIFT_BOX, list.code, 1}));
    gift->id = id;
    return gift;
}

class QingmingChangePanel final : public BasePanel, public Shows<int, int> {
public:
    QingmingChangePanel()
        : BasePanel({.panelId = 272,
                     .size = {648, 440},
                     .picture = "qmChange_bg",
                     .title = "qmChange_panelTitle",
                     .close = {"qmChange_closeBg"}}) {}

    void askAnew() override { show(type(), 1); }
    // Only compares the amounts again; it sends nothing and leaves the chosen pieces alone.
    void countAnew() override {
        for (const auto& row : _rows->cells) row->count();
    }
    // Tabs count from 1 here but from 0 in the tab group. The refill must be set before the tab is
    // chosen, since askForTab reads it. A number outside 1 to 3 chooses no tab.
    void show(int tab, int keepsPage) override {
        _refill = keepsPage ? Refill::samePage : Refill::firstPage;
        if (tab >= 1 && tab <= TABS) _tabs.choose(tab - 1);
    }
    void updateList(const GC_DIEEXCHANGE_OPENPANELMessage& list) {
        if (list.tab != type()) return;  // he has gone on to another tab
        std::vector<Exchange> exchanges;
        for (const auto& row : qmChangeList()) {
            if (row.kind != list.tab) continue;
            // An exchange that the server does not list has not been used yet, so it counts as 0.
            const auto count = std::ranges::find(list.rows, row.changeId, &FestivalExchangeCount::exchangeId);
            exchanges.push_back({row, count == list.rows.end() ? 0 : count->used});
        }
        // The wish to stay on the page holds for one list only; resetting it here makes the next
        // tab that the player picks start on its first page.
        _rows->show(std::move(exchanges), std::exchange(_refill, Refill::firstPage));
        _description->myHtmlText(
            substitute(getString("qmChange_tip1"), {periodText(list.start, list.end, "-", DateForm::withoutYear)}));
    }
    void upSuccess(const GC_DIEEXCHANGE_CHOICE_EQUIPMessage& list) {
        // A reply for a cell other than the one clicked last is dropped.
        if (!_curChangeItem || _curChangeItem->data.itemId != list.code) return;
        std::vector<SelectPanel::Piece> pieces;
        for (const auto& one : list.pieces)
            if (auto piece = pieceOf(list, one.id, one.level)) pieces.push_back(std::move(piece));
        // The cell is captured by value, so the choice still reaches it if _curChangeItem changes
        // while the picker is open.
        SelectPanel::update(std::move(pieces), [this, cell = _curChangeItem](const SelectPanel::Piece& piece) {
            SelectPanel::closePanel();
            // This must come before updateState, or the cell would lose the choice it has just
            // been given. The buttons come last and in all rows, because another row may have lost
            // its piece.
            for (const auto& row : _rows->cells) row->release(piece->id);  // no piece is given twice
            cell->updateState(piece);
            for (const auto& row : _rows->cells) row->updataBtnState();
        });
    }
    void exchanged(const GC_DIEEXCHANGEMessage&) {
        AutoTip::claimed();
        show(type(), 1);
    }
    void clear() override {
        _rows->show(std::vector<Exchange>());
        _curChangeItem = {};
    }

private:
    int type() const { return _tabs.selected() + 1; }

    void initChildUI() override {
        for (int i = 0; i < TABS; ++i)
            _tabs.add(tab({.at = {24 + i * 116.0, 46},
                           .background = "qmChange_duihuanBg_default",
                           .selected = "qmChange_duihuanBg_over",
                           .word = substitute("qmChange_duihuan{0}_default", {i + 1}),
                           .selectedWord = substitute("qmChange_duihuan{0}_over", {i + 1})}));
        _tabs.chosen = [this](int) { askForTab(); };
        const auto choose = [this](ChangeItem& cell) {
            // Remembered before the request goes out, as upSuccess compares this cell's itemId
            // with the code in the reply.
            _curChangeItem = &cell;
            send(Choice{cell.data.itemId,
                        cell.data.itemType == Prize::EQUIPMENT ? Choice::EQUIPMENT : Choice::GIFT_BOX});
        };
        const CellGrid grid{.rows = 2, .step = {0, 140}, .pager = Point{242, 284}, .leastPages = 0};
        _rows = put(make<PagedCells<QmChangeItem>>(grid, [&] { return make<QmChangeItem>(choose); }), {24, 84});
        _description = text({.at = {24, 402}, .width = 600, .color = Ink::faint, .align = "center"});
    }

    void askForTab() {
        // When the page is to be kept, the list stays in place and just the cells are emptied
        // below. Either way an emptied row has its button off, so no old exchange can be pressed
        // while the reply is awaited.
        if (_refill == Refill::firstPage) clear();
        for (const auto& row : _rows->cells) row->clear();
        send(CG_Get_Item_ListMessage{});  // the rows tell what he lacks
        send(CG_DIEEXCHANGE_OPENPANELMessage{type()});
    }

    Refill _refill = Refill::firstPage;  // for the next list
    TabGroup<> _tabs;
    Ref<PagedCells<QmChangeItem>> _rows;
    Ref<ChangeItem> _curChangeItem;
    Ref<GameTextField> _description;
};
const PanelEntry<QingmingChangePanel> entry{"qingmingChangePanel", 280};
const ReplyTo<&QingmingChangePanel::updateList> onList;
const ReplyTo<&QingmingChangePanel::upSuccess> onPieces;
const ReplyTo<&QingmingChangePanel::exchanged> onExchanged;

// Removes the equipment that was given away from the local store, using the request that the reply
// answers. An exchange missing from the table is ignored.
void dropGivenEquipment(const GC_DIEEXCHANGEMessage&, const CG_DIEEXCHANGE& asked) {
    const auto row = std::ranges::find(qmChangeList(), asked.exchangeId, &QmChangeTempData::changeId);
    if (row == qmChangeList().end()) return;
    auto piece = asked.pieces.begin();
    for (const Prize& cost : row->rewards) {
        // The received reward stands last in the same list, but by then the ids have run out, so
        // it is never dropped.
        if (piece == asked.pieces.end()) return;
        if (cost.itemType == Prize::EQUIPMENT) EquipUtil::dropItem(*piece);
        // A gift box uses up an id without being dropped. With costs of equipment, silver and a
        // gift box and the ids A and B, A is dropped, silver takes none and the box steps past B.
        if (cost.itemType == Prize::EQUIPMENT || cost.itemType == Prize::GIFT_BOX) ++piece;
    }
}
const OnReply<&dropGivenEquipment> onGiven;

}  // namespace
