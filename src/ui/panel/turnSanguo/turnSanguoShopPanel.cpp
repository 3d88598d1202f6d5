/*
 * Sells goods for the points won in the prize ring. Each cell keeps the id of its row and sends it
 * on a click; the answer brings the points that are left, and the request behind it tells which
 * goods to show as the reward. The score message brings points too, and both ways end in
 * updataJifen().
 */
#include "data/playSanguo.h"
#include "net/message/turnSanguo.h"
#include "net/message/turnSanguoShop.h"
#include "ui/common/rewards.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

class TurnShopItem final : public View {
public:
    TurnShopItem() {
        constexpr double WIDTH = 130;
        inset({0, 0, WIDTH, 170});
        _goods = put(make<PrizeItem>(), {26, 8});
        _price = text({.at = {0, 108}, .width = WIDTH, .color = Ink::gold, .align = "center"});
        // Reads _id at the click and not when the button is made, so it asks for the row that
        // update() set last.
        const auto exchange =
            button({.at = {0, 132}, .label = "Đổi"}, [this] { send(CG_PLAYSANGUO_EXCHANGEMessage{.id = _id}); });
        exchange->x = (WIDTH - exchange->width()) / 2;
    }
    void update(const ScoreShopData& row) {
        _id = row.Id;
        _goods->update(row);
        _price->mytext(substitute("{0} điểm", {row.needGold}));
    }

private:
    int _id = 0;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _price;
};

// What the points of the prize ring buy.
class TurnSanguoShopPanel final : public BasePanel {
public:
    TurnSanguoShopPanel()
        : BasePanel({.panelId = 280,
                     .isMask = true,
                     .isPopType = true,
                     .size = {615, 480},
                     .frame = FrameStyle::wide,
                     .title = "turnSanguoChange_title"}) {}

    void showPoints(const GC_GETSANGUO_SCOREMessage& score) { updataJifen(score.points); }
    void exchanged(const GC_PLAYSANGUO_EXCHANGEMessage& left, const CG_PLAYSANGUO_EXCHANGEMessage& asked) {
        updataJifen(left.points);
        // The goods are looked up by the id that was asked for. If no row has it, the points are
        // still updated and no reward is shown.
        if (const auto* const row = scoreShopData().find(asked.id)) showRewards({*row});
    }

private:
    void initChildUI() override {
        // Eight goods to a page; the last column starts at 30 + 3 * 142 = 456 and ends at 586,
        // within the 615 of the window.
        const CellGrid grid{.columns = 4, .rows = 2, .step = {142, 180}, .pager = Point{415, 365}, .leastPages = 0};
        std::vector<ScoreShopData> goods;
        for (const auto& row : scoreShopData()) goods.push_back(row);
        put(make<PagedCells<TurnShopItem>>(grid), {30, 80})->show(goods);
        _points = text({.at = {frameWidth() / 2 + 100, 48}, .width = 200, .size = 16, .bold = true, .align = "center"});
        _points->mytext(getString("turnSanguo_jifen"));
    }
    void updataJifen(int points) { _points->mytext(getString("turnSanguo_jifen") + std::to_string(points)); }

    Ref<GameTextField> _points;
};
// The ring's own panel is entered with the same number.
constexpr int PRIZE_RING = 281;
const PanelEntry<TurnSanguoShopPanel> entry{"turnSanguoShopPanel", PRIZE_RING};
const ReplyTo<&TurnSanguoShopPanel::showPoints> onPoints;
const ReplyTo<&TurnSanguoShopPanel::exchanged> onExchanged;

}  // namespace
