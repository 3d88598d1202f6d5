/*
 * Exchanges collected items for points, all at once. ask requests the player's items, updateItems
 * spreads the answer over the cells and adds up _totalScore, and the button sends the exchange
 * once the player has confirmed. The reply reaches exchanged, which either just shows a score or,
 * after an exchange, also empties the cells and says that it succeeded.
 */
#include "data/collection.h"
#include "data/festival.h"
#include "globals/constantType.h"
#include "net/message/gather.h"
#include "ui/kit/ask.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

// A collection item, how many of it are held, and what one is worth.
class PrizeItemWithDesc final : public View {
public:
    explicit PrizeItemWithDesc(const ChristmasScoreTemplateData& of) : row(of) {
        text({.at = {-20, 100}, .width = 126, .color = Ink::label, .align = "center"})
            ->mytext(substitute("{0} điểm / cái", {row.score}));
        hold(0);
    }
    void hold(int count) {
        held = count;
        _cell->update(Prize{BagItemType::COLLECTION_ITEMS, row.itemId, count});
        // Written after update, so that the count stands there as text even when it is 0.
        _cell->numTxt()->mytext(std::to_string(count));
        if (count)
            ColorUtil::setNomalColor(*_cell);
        else
            ColorUtil::setHalfColor(*_cell, 0.7);
    }

    // A copy, because the sorted rows it is made from live only as long as initChildUI runs.
    const ChristmasScoreTemplateData row;
    int held = 0;

private:
    const Ref<PrizeItem> _cell =
        put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{"activity_equipBg_default", "activity_equipBg_over"}), {});
};

class ChristmasScoreChargePanel final : public BasePanel {
public:
    ChristmasScoreChargePanel()
        : BasePanel({.panelId = 154,
                     .isMask = true,
                     .isPopType = true,
                     .size = {460, 420},
                     .frame = FrameStyle::gift,
                     .title = "Xmas_chargeTitle"}) {}

    void ask() override { requestGatherData(); }
    void updateItems(const GC_Get_Gather_ListMessage& list) {
        constexpr int SCORE_ITEM = 4;
        // The counts below are added up, so they must start from 0, or a second list would double
        // them.
        clear();
        for (const auto& stack : list.stacks) {
            const auto* const item = collectionItemData().find(stack.codeId);
            // Stacks in EQUIP_TEMP_BAG are passed over, as are codes without a row in
            // collectionItemData.
            if (stack.place == ConstantType.EQUIP_TEMP_BAG || !item || item->type != SCORE_ITEM) continue;
            _chargeAll->enable(true);
            const auto cell = std::ranges::find(_cells, stack.codeId, [](const auto& one) { return one->row.itemId; });
            if (cell == _cells.end()) continue;
            (*cell)->hold((*cell)->held + stack.num);
            // One item may come in several stacks: 3 and 2 of an item worth 10 leave held at 5 and
            // the total at 50. The product is taken in double, so it cannot overflow an int.
            _totalScore += double(stack.num) * (*cell)->row.score;
        }
    }
    void exchanged(const GC_Exchange_GatherGift_ListMessage& done) {
        // Replies to other kinds of exchange end here.
        if (done.exchangeType != FOR_SCORE) return;
        if (done.exchangeId == done.SCORE_ALONE)
            updateScore(done.exchangeNum);
        else
            chargeSucc(done.exchangeNum);
    }
    void clear() override {
        _totalScore = 0;
        _chargeAll->enable(false);
        for (const auto& cell : _cells) cell->hold(0);
    }

private:
    static constexpr int FOR_SCORE = 3;

    void initChildUI() override {
        _score = text({.at = {30, 46}, .width = 400, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        updateScore(0);
        inset({30, 76, 400, 272});
        auto rows = christmasScoreData();
        // Sorts a copy, lowest score first, and equal scores keep the table's order. At most six
        // get a cell: index 4 goes to column 1 of row 1, at 187, 218.
        std::ranges::stable_sort(rows, {}, &ChristmasScoreTemplateData::score);
        for (int i = 0; i < 6 && size_t(i) < rows.size(); ++i)
            _cells.push_back(put(make<PrizeItemWithDesc>(rows[size_t(i)]), {60.0 + i % 3 * 127, 88.0 + i / 3 * 130}));
        _chargeAll = button({.at = {181, 362}, .word = "Xmas_chargeAll", .background = ButtonUtil::BigYellow}, [this] {
            // _totalScore is read at the click, so the question names the current sum.
            confirmThen(shown, substitute(getString("christmas_charge_sure"), {_totalScore}),
                        CG_Exchange_GatherGift_ListMessage{0, 0, FOR_SCORE});
        });
        _chargeAll->enable(false);
    }
    void requestGatherData() { send(CG_Get_Gather_ListMessage{}); }
    void updateScore(int score) {
        // A negative score leaves the text as it was.
        if (score >= 0) _score->myHtmlText(substitute(getString("christmas_score"), {score}));
    }
    void chargeSucc(int score) {
        updateScore(score);
        clear();
        AutoTip::alert(getString("christmas_charge_succ"));
    }

    double _totalScore = 0;
    std::vector<Ref<PrizeItemWithDesc>> _cells;
    Ref<GameTextField> _score;
    Ref<Button> _chargeAll;
};
const PanelEntry<ChristmasScoreChargePanel> entry{"christmasScoreChargePanel", 241};
const ReplyTo<&ChristmasScoreChargePanel::updateItems> onItems;
const ReplyTo<&ChristmasScoreChargePanel::exchanged> onExchange;

}  // namespace
