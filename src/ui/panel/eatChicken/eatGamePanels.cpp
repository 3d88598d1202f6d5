/*
 * Two popups of a battle royale: one shows equipment, as a list or as the one piece from a box,
 * the other tells how the round ended. Each gets its data through the arguments of show(), which
 * fills widgets that initChildUI() has built before. The equipment popup switches between two
 * child views, while the result popup looks up score and prize by the player's rank. A PanelEntry
 * at namespace scope ties each class to the name it is opened by.
 */
#include "data/royalePrizes.h"
#include "manager/link/home.h"
#include "net/message/battleRoyale.h"
#include "ui/kit/prizeGrid.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

namespace {

// Equipment of a battle royale: a list of it, or the one piece that a box held.
class EatShowGetPanel final : public BasePanel, public Shows<int, std::vector<int32_t>> {
public:
    EatShowGetPanel()
        : BasePanel({.panelId = 516,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 220},
                     .picture = "eatChicken_infoBg",
                     .title = "eatChicken_infoTitle"}) {}

    // A kind other than LIST is treated as a box, and then only the first id counts. The test for
    // an empty list comes before ids[0] is read. The clip plays over the panel in both cases.
    void show(int kind, std::vector<int32_t> ids) override {
        _cells->visible = kind == GC_ROUND_REF_BOXXMessage::LIST;
        _box->visible = !_cells->visible;
        if (_cells->visible)
            showList(ids);
        else if (const auto* const piece = ids.empty() ? nullptr : eatEatEquipList().find(ids[0]))
            showBox(*piece);
        playOnce(shown, {"SmileMc", "eatChickenMc"}, ClipShow{.at = Point{390, 180}, .parent = this});
    }
    void clear() override { showList({}); }

private:
    // Turns an equipment id into the BagItemVo that PrizeItem draws, so that template rows can use
    // the ordinary prize cell. An id without a row empties the cell.
    struct Cell final : PrizeItem {
        void update(int32_t id) {
            const auto* const row = eatEatEquipList().find(id);
            if (!row) return clear();
            BagItemVo piece;
            piece.itemType = Prize::EQUIPMENT;
            piece.imgKey = row->imgKey;
            piece.name = row->name;
            piece.des = row->des;
            PrizeItem::update(piece);
        }
    };

    void initChildUI() override {
        // Cells stand 96 apart, so the four columns begin at 0, 96, 192 and 288 from the grid's
        // left edge.
        const CellGrid grid{.columns = 4, .step = {96, 0}, .empty = EmptyCell::cleared, .pager = Point{128, 116}};
        _cells = put(make<PagedCells<Cell>>(grid), {33, 52});
        _box = put(make<View>(), {});
    }
    void showList(const std::vector<int32_t>& ids) { _cells->show(ids); }
    void showBox(const EatEquipTemplateData& piece) {
        constexpr int OPEN = 4;
        // The view is used again for the next box, so the former clip and text must go first or
        // they would pile up.
        _box->removeChildren();
        const auto box = _box->clip({"box", "eatChickenMc"}, {110, 120});
        box->number("type", piece.type);
        // The lid is a clip nested in the box and is looked up by name, hence the null check; it
        // is held on one frame.
        if (auto* const lid = box->child<Clip>("mc")) lid->gotoAndStop(OPEN);
        _box->text({.at = {190, 92}, .width = 220, .color = Ink::gold, .size = 14})->myHtmlText(piece.tip);
    }

    Ref<PagedCells<Cell>> _cells;
    Ref<View> _box;
};
const PanelEntry<EatShowGetPanel> itemEntry{"eatShowGetPanel"};

// How a battle royale has ended for the player.
class EatResultPanel final : public BasePanel, public Shows<int, int, int, std::vector<RoyaleHurt>> {
public:
    EatResultPanel()
        : BasePanel({.panelId = 517,
                     .isPopType = true,
                     .size = {440, 420},
                     .picture = "eatChicken_resultBg",
                     .title = "eatChicken_resultTitle",
                     .close = {.background = ""}}) {}

    void show(int rank, int endState, int cause, std::vector<RoyaleHurt> hurtList) override {
        using End = GC_ROUND_GET_SCOREMessage;
        // The score is read from the prize row of this rank, not from the message. A rank without
        // a row shows 0 points and hands null to the prize cell.
        const auto* const prize = royalePrize(RoyaleList::game, rank);
        _rank->mytext(substitute("Hạng {0}/{1}", {rank, ROYALE_PLAYERS}));
        _score->myHtmlText(labelValueHtml("Điểm: ", prize ? prize->score : 0));
        fillCell(*_prize, prize);
        // The text is set for each ending but seen only after an elimination. A cause other than
        // PLAYERS or MONSTERS falls through to the last text, so a new cause needs its own branch.
        _cause->visible = endState == End::ELIMINATED;
        _cause->mytext(cause == End::PLAYERS    ? "Bị người chơi khác hạ gục"
                       : cause == End::MONSTERS ? "Bị dã quái hạ gục"
                                                : "Gục ngã trong vòng độc");
        std::vector<TableLine> lines;
        for (const auto& one : hurtList) lines.push_back({{one.name, one.hurt}});
        _hurts->show(lines);
    }

private:
    void initChildUI() override {
        _rank = text({.at = {50, 52}, .color = Ink::gold, .size = 24, .bold = true});
        _score = text({.at = {50, 94}, .size = 14});
        _cause = text({.at = {50, 120}, .color = Ink::lacking, .size = 14});
        _prize = put(make<PrizeItem>(), {304, 50});
        // The columns take 230 + 150 = 380, which from x 30 ends at 410 in a panel 440 wide.
        _hurts = put(make<TextTable>(TableLook{{{"Đối thủ", 230}, {"Sát thương đã gây", 150}}, 5, 28}), {30, 160});
        button({.at = {171, 368}, .background = ButtonUtil::BigYellow, .label = "Rời Trận"}, [this] {
            closePanel();
            LinkManager::backToMainScene();
        });
    }

    Ref<GameTextField> _rank, _score, _cause;
    Ref<PrizeItem> _prize;
    Ref<TextTable> _hurts;
};
const PanelEntry<EatResultPanel> resultEntry{"eatResultPanel"};

}  // namespace
