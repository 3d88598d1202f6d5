/*
 * Sells goods to returning players, with a limit on purchases for some of them. The goods come
 * from a local table and the server tells only how many of each were bought, so every answer joins
 * the two and fills the cells again. A purchase does not change the counts here; its reply asks
 * for the list once more, and the page stays where it was.
 */
#include "data/returningPlayer.h"
#include "net/message/comeback.h"
#include "ui/kit/countField.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/backUser/comebackEvent.h"
#include "ui/panel/common/goodsPicture.h"
#include "util/bagItem.h"

namespace {

// A table row joined with the number bought so far. updata builds it as {row, number}, which
// relies on it having no constructor and on the base part coming first.
struct Goods : BackUserShopData {
    int buyNum = 0;
};

class BackUserShopItem final : public View {
public:
    BackUserShopItem() {
        picture("backUserNewShop_itemBg", {}, {WIDTH, 200});
        _limit = line(6, Ink::faint);
        _picture = put(make<GoodsPicture>(), {(WIDTH - 62) / 2, 24});
        _name = line(96, Ink::gold, 20);
        _listPrice = line(116, Ink::off);
        _struck = picture("backUserNewShop_line", {(WIDTH - 90) / 2, 124}, {90, 2});
        _price = line(136, Ink::plain);
        _count = put(make<CountField>(CountField::Look{.width = 34}), {6, 164});
        _buy = button({.at = {98, 162}, .word = "backUserNewShop_buyBtn", .background = "backUserNewShop_btn"}, [this] {
            // The id and the count are read at the click, so the button serves whichever goods the
            // cell holds then.
            send(CG_ReBack_BuyMessage{_id, _count->value()});
        });
    }

    void update(const Goods& goods) {
        constexpr int NO_LIMIT = -1, MOST = 999;
        _id = goods.id;
        // A total of -1 means no limit: the cell then says so instead of giving a count, and the
        // button stays enabled.
        const bool isLimited = goods.buyTotal != NO_LIMIT;
        _limit->mytext(isLimited ? substitute("购买数量：{0}/{1}", {goods.buyNum, goods.buyTotal}) : "无限制");
        _count->countsOf(goods.id);
        // The count is capped by the total but never above 999: a total of 5 allows 1 to 5, while
        // 2000 or no limit allows 1 to 999.
        _count->bounds(1, goods.buyTotal > 0 ? std::min(goods.buyTotal, MOST) : MOST);
        // Limited goods can be bought while the number is below the total: 4 of 5 leaves the
        // button on, 5 of 5 turns it off.
        _buy->enable(!isLimited || goods.buyNum < goods.buyTotal);

        const auto item = EquipUtil::getBagItemVo(goods);
        // An empty name marks an item that is not known. Its name, prices and strike line are
        // hidden and the picture is emptied, so a reused cell does not keep those of the goods
        // before.
        const bool isKnown = !item.name.empty();
        _name->visible = _listPrice->visible = _struck->visible = _price->visible = isKnown;
        if (isKnown)
            _picture->show(item);
        else
            _picture->showNothing();
        _name->mytext(item.name + "x" + std::to_string(goods.itemNum));
        _listPrice->mytext(substitute(getString("voucherShopshow"), {goods.showNum}));
        _price->mytext(substitute(getString("voucherShopcost"), {goods.costNum}));
    }
    void clear() { _count->countsOf(0); }

private:
    static constexpr double WIDTH = 160;
    // Each line is as wide as the cell and centred, so the texts line up whatever their length.
    Ref<GameTextField> line(double top, uint32_t color, double height = 0) {
        return text({.at = {0, top}, .width = WIDTH, .height = height, .color = color, .align = "center"});
    }

    int _id = 0;
    Ref<GoodsPicture> _picture;
    Ref<Image> _struck;
    Ref<GameTextField> _limit, _name, _listPrice, _price;
    Ref<CountField> _count;
    Ref<Button> _buy;
};

class BackUserShopPanel final : public BasePanel, public Shows<> {
public:
    BackUserShopPanel()
        : BasePanel({.panelId = 384,
                     .isMask = true,
                     .size = {706, 530},
                     .picture = "backUserNewShop_bg",
                     .title = "backUserNewShop_title"}) {}

    // Opening the window, asking anew and a finished purchase all go through this one request.
    void show() override { send(CG_ReBack_ShopMessage{}); }
    void askAnew() override { show(); }
    void updata(const GC_ReBack_ShopMessage& list) {
        std::vector<Goods> goods;
        for (const auto& row : backUserShopData()) {
            if (!row.isOn) break;  // the rows behind it are off too
            // Goods that the server does not list as bought count as 0.
            const auto bought = std::ranges::find(list.bought, row.id, &ComebackPurchases::shopId);
            goods.push_back({row, bought == list.bought.end() ? 0 : bought->num});
        }
        _cells->show(std::move(goods), Refill::samePage);
    }
    void bought(const GC_ReBack_BuyMessage&) {
        AutoTip::claimed();
        show();
    }
    // Empties the cells, so that the old counts are not seen at the next opening before the answer
    // comes.
    void clear() override { _cells->show(std::vector<Goods>()); }

private:
    void initChildUI() override {
        // Put at index 0 so that the picture lies behind the window's other parts.
        addChildAt(picture("backUserNewShop_girl", {-135, 270}), 0);
        text({.at = {26, 44}, .color = Ink::label})->myHtmlText(getString("backUserNew_info"));
        // Eight goods fit on a page, so a ninth starts the second. The cells are 160 wide at steps
        // of 166, which leaves 6 between them.
        const CellGrid grid{.columns = 4, .rows = 2, .step = {166, 206}, .pager = Point{270, 416}, .leastPages = 0};
        _cells = put(make<PagedCells<BackUserShopItem>>(grid), {24, 70});
    }

    Ref<PagedCells<BackUserShopItem>> _cells;
};
const PanelEntry<BackUserShopPanel> entry{"backUserShopPanel", COMEBACK_ACTIVITY};
const ReplyTo<&BackUserShopPanel::updata> onList;
const ReplyTo<&BackUserShopPanel::bought> onBought;

}  // namespace
