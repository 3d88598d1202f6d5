/*
 * Two windows that offer packs from the upgradeBuyData table, one for levels and one with a single
 * pack. Both get the server's list of bought ids, mark the packs of their own range by it and hand
 * them to paged cells, which look up the rest by id. A purchase is confirmed first, then sent
 * together with a fresh request for that list, whose reply redraws the cells. The buy buttons of a
 * window share one lock.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/recharge.h"
#include "globals/userData.h"
#include "net/message/suggestBuy.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeIcons.h"
#include "util/bagItem.h"

namespace {

using BoughtPacks = GC_Suggest_Buy_InfoMessage;

// What a cell is given; name, price and goods come from the table row with this id. needsLevel is
// the same for all packs of a window.
struct RecommendedPack {
    int id;
    bool isBought, needsLevel;
};

// Feeds both the price on the cell and the question before buying, so the two name the same sum.
int priceOf(const UpgradeToBuyTempData& row) {
    const bool isForLevel = row.lv > 0;  // the pack for VIPs costs members as much as others
    return isForLevel && UserData.isMember() ? row.memberCost() : row.cost;
}

class RecommendItem final : public View {
public:
    static constexpr Extent SIZE{270, 140};
    // The press handler keeps the lock by reference, so the lock must last as long as the button
    // can be pressed.
    explicit RecommendItem(ButtonLock& buying) {
        inset({0, 0, SIZE.width, SIZE.height});
        _name = text({.at = {12, 8}, .color = Ink::gold, .size = 13, .bold = true});
        _level = text({.at = {170, 9}, .width = 90, .align = "right"});
        _goods = put(make<SWFLoader>(), {14, 36});
        _presents =
            put(make<PrizeIcons>(PrizeIcons::Look{.columns = 6, .step = {40, 0}, .side = 36, .room = 160}), {102, 42});
        picture("common_smallGoldIcon", {14, 106});
        _price = text({.at = {38, 107}, .color = Ink::gold, .bold = true});
        _buy = button({.at = {156, 98}, .background = ButtonUtil::BigYellow}, [this, &buying] { buy(buying); });
        buying.add(*_buy);
    }
    void update(const RecommendedPack& pack) {
        _row = upgradeBuyData().find(pack.id);
        // A pack without a row in the table hides its cell, button included; buy() relies on this,
        // as it uses _row unchecked.
        visible = _row != nullptr;
        if (!_row) return;
        // With a pack for level 30, a player of level 28 is too early and sees the level marked as
        // lacking; at 30 he is not. Where no level is needed, the text stays empty and the level
        // is not compared.
        const bool isTooEarly = pack.needsLevel && int(UserData.level) < _row->lv;
        _name->mytext(_row->name);
        _level->myHtmlText(!pack.needsLevel ? ""
                           : isTooEarly     ? Ink::lacking(substitute("Cần cấp {0}", {_row->lv}))
                                            : substitute("Cấp {0}", {_row->lv}));
        _goods->load(ResourcePath.getPropUrl(_row->imgKey));
        tooltip(*_goods, itemTip(Prize(*_row)), 160);
        _presents->show(EquipUtil::parseArr(_row->presentItems));
        _price->mytext(std::to_string(priceOf(*_row)));
        _buy->id = uint32_t(pack.id);
        // The second label is for a pack that is bought and within his level. One that is bought
        // but too early keeps the first label, yet is disabled like any bought one.
        _buy->setIcon2(pack.isBought && !isTooEarly ? "upgrade_label_2" : "upgrade_label_1");
        _buy->enable(!pack.isBought && !isTooEarly);
    }

private:
    void buy(ButtonLock& buying) const {
        confirmThen(lifeAround(*this), substitute("Dùng {0} vàng để mua {1}?", {priceOf(*_row), _row->name}),
                    [&buying, id = _row->id] { buyShopRow(id, 1, CG_Suggest_Buy_InfoMessage{}, buying.off()); });
    }

    const UpgradeToBuyTempData* _row = nullptr;
    Ref<GameTextField> _name, _level, _price;
    Ref<SWFLoader> _goods;
    Ref<PrizeIcons> _presents;
    Ref<Button> _buy;
};

// Packs that the player is advised to buy, each once.
class RecommendPanel : public BasePanel {
public:
    // A run of consecutive ids: 30020 with a count of 8 covers 30020 to 30027.
    struct Packs {
        int firstId, count;
        bool byLevel;
    };
    RecommendPanel(const PanelFlags& flags, Packs packs) : BasePanel(flags), _packs(packs) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Relative to where the base has put the window, so it must come after its open().
        y += 20;
    }
    // Goes by the window's own range and not by the reply: bought ids outside it are ignored, and
    // an id listed twice counts as bought once.
    void updata(const BoughtPacks& bought) {
        std::vector<RecommendedPack> packs;
        for (int id = _packs.firstId; id < _packs.firstId + _packs.count; ++id)
            packs.push_back(
                {id, std::ranges::count(bought.dataProvider, id, &BoughtPacks::Bought::id) > 0, _packs.byLevel});
        _cells->show(std::move(packs), Refill::samePage);
    }
    void clear() override { _cells->show(std::vector<RecommendedPack>(), Refill::samePage); }

protected:
    // To be called from initChildUI() of each window, since updata() and clear() use _cells
    // without a test.
    void addCells(const CellGrid& grid, Point at) {
        _cells = put(make<PagedCells<RecommendItem>>(grid, [this] { return make<RecommendItem>(_buying); }), at);
    }

private:
    const Packs _packs;
    ButtonLock _buying;
    Ref<PagedCells<RecommendItem>> _cells;
};
const ReplyTo<&RecommendPanel::updata> onBought;

class LevelUpRecommendPanel final : public RecommendPanel {
public:
    LevelUpRecommendPanel()
        : RecommendPanel({.panelId = 114,
                          .isMask = true,
                          .isPopType = true,
                          .size = {604, 460},
                          .frame = FrameStyle::notice,
                          .title = "levelUpRecommend_title"},
                         {30020, 8, true}) {}

private:
    void initChildUI() override {
        centreAcross(*picture("levelUpRecommend_prompt", {0, 42}));
        text({.at = {0, 72}, .width = frameWidth(), .bold = true, .align = "center"})->mytext(getString("levelUp_txt"));
        // Four cells to a page, so the eight packs fill two pages.
        addCells({.columns = 2, .rows = 2, .step = {278, 148}, .pager = Point{436, 306}, .leastPages = 2}, {28, 100});
        text({.at = {28, 404}, .width = 420, .color = Ink::faint})->myHtmlText(getString("level_Up_Consume_Prompt"));
    }
};
const PanelEntry<LevelUpRecommendPanel> byLevel{"levelUpRecommendPanel"};

class VIPLvRecommendPanel final : public RecommendPanel {
public:
    VIPLvRecommendPanel()
        : RecommendPanel({.panelId = 262,
                          .isMask = true,
                          .isPopType = true,
                          .size = {380, 290},
                          .picture = "heroGift_bg",
                          .title = "heroGift_title"},
                         {31004, 1, false}) {}

private:
    void initChildUI() override {
        // Centres the single cell: a width of 380 gives (380 - 270) / 2 = 55.
        addCells({}, {(frameWidth() - RecommendItem::SIZE.width) / 2, 56});
        text({.at = {34, 212}, .width = 312, .align = "center"})->myHtmlText(getString("yuyao_tip"));
    }
};
const PanelEntry<VIPLvRecommendPanel> byVip{"vipLvRecommendPanel"};

}  // namespace
