/*
 * Builds four windows of one event for a bound pair: the state of the pair with its tasks and
 * reward tiers, the purchase of a return gift, a boss fight and a small shop. The pair window is
 * redrawn whole from one server message and keeps from it what its buttons need later, such as the
 * shop id that it hands to the gift window. The boss and shop windows send a request in ask() and
 * draw the reply in update(). Claims, attacks and shop purchases are messages to the server, and
 * bought counts, tiers and health are drawn from what it sends back, not worked out here.
 */
#include "data/loveEvent.h"
#include "data/shop.h"
#include "globals/constObject.h"
#include "manager/link/festivals.h"
#include "net/message/loveDay.h"
#include "ui/component/bar.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/festivalParts.h"
#include "util/bagItem.h"
#include "util/colorUtil.h"

namespace {

using Pair = GC_Act_Love_Bind_OpenPanel2Message;
using Award = CG_Act_Love_Bind_AwardMessage;
using Deed = CG_Act_Love_Bind_OptMessage;

class LoveDayReturnPanel final : public BasePanel {
public:
    LoveDayReturnPanel()
        : BasePanel(
              {.panelId = 526, .size = {420, 300}, .frame = FrameStyle::tidings, .title = "LoveDay_returnTitle"}) {}

    // Both lookups may fail. Without the gain row the points stay empty; without the shop row the
    // own gift and the price are emptied, so nothing remains from an earlier id. The id is stored
    // within the lookup because the buy button needs it later.
    void update(int shopId) {
        constexpr int RETURN_GIFT = 9998;
        const auto* const gain = loveDayData().find(RETURN_GIFT);
        const auto* const article = shopData().find(_shopId = shopId);
        _love->mytext(gain ? substitute("+{0}", {gain->score}) : "");
        if (article)
            _own->update(Festival::giftBox(article->giveGift));
        else
            _own->clear();
        _price->mytext(article ? std::to_string(article->cost) : "");
        // This gift comes from the constants and not from the shop row, so it is shown even when
        // the row is missing.
        _partner->update(Festival::giftBox(ConstObject.loveDayReturn));
    }

private:
    void initChildUI() override {
        inset({30, 50, 360, 160});
        _own = gift("Bạn nhận", 60);
        _partner = gift("Người ấy nhận", 274);
        picture("LoveDay_heart", {186, 96});
        _love = text({.at = {160, 148}, .width = 100, .color = Ink::gain, .size = 14, .bold = true, .align = "center"});
        picture("festival_gold", {115, 237});
        _price = text({.at = {140, 238}, .color = Ink::gold, .bold = true});
        // The id is read at the press, so one button serves whichever gift the last update()
        // brought. The window closes as soon as buyShopRow returns, whatever comes of the
        // purchase.
        button({.at = {205, 232}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this] {
            buyShopRow(_shopId);
            closePanel();
        });
    }
    // The caption starts 20 to the left of the gift and is centred in 126, so its middle lies at
    // left + 43. For a left of 60 it runs from 40 to 166 around 103.
    Ref<PrizeItem> gift(std::string_view caption, double left) {
        text({.at = {left - 20, 64}, .width = 126, .color = Ink::label, .align = "center"})->mytext(caption);
        return put(make<PrizeItem>(), {left, 92});
    }

    int _shopId = 0;
    Ref<PrizeItem> _own, _partner;
    Ref<GameTextField> _love, _price;
};
const PanelEntry<LoveDayReturnPanel> returnEntry{"loveDayReturnPanel"};

class ActLoveDayReceivePanel final : public BasePanel {
public:
    ActLoveDayReceivePanel()
        : BasePanel({.panelId = 523, .size = {680, 460}, .frame = FrameStyle::gift, .title = "LoveDay_mainTitle"}) {}

    void update(const Pair& pair) {
        _time->mytext(periodText(pair.start, pair.end));
        // Kept for returnGift(), which runs at a later press when the message is gone.
        _shopId = pair.shopId;
        _left->mytext(pair.left);
        _right->mytext(pair.right);
        _bar->update(pair.love, 100);
        _love->mytext(substitute("{0}/100", {pair.love}));
        // The list may be shorter than the number of tasks. A task without an entry counts as
        // OPEN, which also keeps the index within the list.
        const auto status = [&](size_t task) { return task < pair.tasks.size() ? pair.tasks[task] : Pair::OPEN; };
        showReturnGift(pair.role == Pair::GIVER, status(Pair::RETURN_GIFT));
        // These two buttons change their word but are never disabled here, so their windows can
        // still be reached once the task is done.
        for (const auto task : {Pair::BOSS, Pair::SHOP})
            _tasks[task]->setIcon2(status(task) == Pair::DONE ? "LoveDay_txt7" : "LoveDay_txt8");
        // The tiers are built anew each time, because a cell's click handler and dark colouring
        // depend on its status. Without the removal, new cells would pile up on the old ones.
        _tiers->removeChildren();
        for (size_t i = 0; i < 4 && i < pair.tiers.size(); ++i) showTier(int(i) + 1, pair.tiers[i]);
    }

private:
    void initChildUI() override {
        _time = Festival::labelled(*this, "Thời gian:", {170, 48}, 70);
        ruleButton({.at = {620, 42}}, "loveDayRule");
        _bar = put(make<Bar>("festival_longBar", "festival_longBarBg"), {38, 430});
        // The long bar is turned a quarter to stand upright. Its anchor at y = 430 is also the
        // base from which showTier() measures its heights.
        _bar->rotation = -90;
        _tiers = put(make<View>(), {76, 0});
        inset({165, 80, 485, 90});
        _left = text({.at = {175, 112}, .width = 190, .color = Ink::link, .size = 16, .bold = true, .align = "center"});
        _right =
            text({.at = {450, 112}, .width = 190, .color = Ink::link, .size = 16, .bold = true, .align = "center"});
        picture("LoveDay_heart", {383, 90});
        _love = text({.at = {367, 142}, .width = 80, .color = Ink::gold, .align = "center"});
        // The order must match the values of Pair::RETURN_GIFT, BOSS and SHOP, since update() uses
        // those as indexes into _tasks. A new task needs its place in both.
        const Call ways[]{[this] { returnGift(); }, [] { LinkManager::toActLoveDayBossPanel(); },
                          [] { LinkManager::toActLoveDayShopPanel(); }};
        for (int i = 0; i < 3; ++i) {
            picture(substitute("LoveDay_task{0}", {i + 1}), {165.0 + i * 165, 185});
            _tasks.push_back(button({.at = {193.0 + i * 165, 392},
                                     .word = i ? "LoveDay_txt8" : "LoveDay_txt6",
                                     .background = ButtonUtil::BigYellow},
                                    ways[i]));
        }
    }
    // The same button means different things to the two partners. The giver can press it while the
    // task is OPEN, to buy the gift; the other one waits through OPEN with the button off, and can
    // claim at READY. DONE turns it off for both.
    void showReturnGift(bool isGiver, int status) {
        auto& gift = *_tasks[Pair::RETURN_GIFT];
        const bool waits = !isGiver && status == Pair::OPEN;
        gift.enable(status != Pair::DONE && !waits);
        if (status == Pair::DONE) return gift.setIcon2("LoveDay_txt7");
        if (waits) return gift.setIcon2("LoveDay_txt8");
        if (status != (isGiver ? Pair::OPEN : Pair::READY)) return;
        // Set together with the word on the button, so that returnGift() does what the label
        // promises.
        _claims = !isGiver;
        gift.setIcon2(isGiver ? "LoveDay_txt6" : "LoveDay_txt9");
    }
    void returnGift() {
        if (_claims)
            claim({Award::RETURN_GIFT});
        else
            openWith(&LoveDayReturnPanel::update, _shopId);
    }
    // The number counts from 1 and is also what the server gets in the claim. Tiers climb from the
    // base in steps of 88: number 1 has its top at 430 - 88 = 342, number 4 at 78.
    void showTier(int number, const LoveDayTier& tier) {
        const double top = 430.0 - number * 88;
        const auto cell = _tiers->put(Festival::smallCell(0.7), {0, top});
        // A handler is attached at READY alone, so a press on another tier sends no claim. The
        // number is captured by value because the cell outlives this call.
        if (tier.status == Pair::READY) cell->clickHandle = [this, number](auto&) { claim({Award::TIER, number}); };
        if (const auto* const row = loveDayData().find(tier.code)) cell->update(row->getItem);
        // This follows the cell's update() so that no amount is left on the small picture.
        cell->numTxt()->mytext("");
        if (tier.status == Pair::OPEN) ColorUtil::setBlackColor(*cell);
        _tiers->picture(tier.status == Pair::READY  ? "LoveDay_txt16"
                        : tier.status == Pair::DONE ? "LoveDay_txt14"
                                                    : "LoveDay_txt15",
                        {-7, top + 60});
    }
    // A successful claim asks for the whole pair state again instead of marking the tier or gift
    // here. The reply then runs through update(), which rebuilds the tiers and sets the gift
    // button.
    void claim(const Award& award) {
        send(award, shown, {.done = [] {
                 AutoTip::claimed();
                 send(CG_Act_Love_Bind_OpenPanelMessage{});
             }});
    }

    int _shopId = 0;
    bool _claims = false;  // the return gift, instead of buying it
    Ref<GameTextField> _time, _left, _right, _love;
    Ref<Bar> _bar;
    Ref<View> _tiers;
    std::vector<Ref<Button>> _tasks;
};
const PanelEntry<ActLoveDayReceivePanel> pairEntry{"actLoveDayReceivePanel"};
// The pair window has no ask() of its own; its data come with this reply, which claim() requests
// again after an award.
const OpenOnReply<&ActLoveDayReceivePanel::update> onPair;

class LoveDayBossPanel final : public BasePanel {
public:
    LoveDayBossPanel()
        : BasePanel({.panelId = 522, .size = {600, 380}, .frame = FrameStyle::gift, .title = "LoveDay_bossTitle"}) {}

    void ask() override { send(CG_Act_Love_Bind_BossMessage{}); }
    void update(const GC_Act_Love_Bind_BossMessage& boss) {
        // A negative percentage is raised to 0, so it counts as defeated below: the picture of the
        // fallen boss shows and the attack button goes off.
        const int percent = std::max(0, boss.percent);
        _bar->text(substitute("{0}%", {percent}));
        _bar->update(percent, 100);
        _left->mytext(substitute("剩余攻击次数：{0}", {boss.left}));
        _dead->visible = percent == 0;
        // An attack needs both a living boss and an attempt left. With 40 percent and 0 attempts
        // the button is off, just as with 0 percent and 2 attempts.
        _attack->enable(percent > 0 && boss.left > 0);
        std::string log;
        for (const auto& attack : boss.attacks)
            log +=
                attack.name + (attack.win > 0 ? substitute("对流氓造成{0}%的伤害。\n", {attack.hurt}) : "打跑了流氓。");
        _log->mytext(log.empty() ? "Chưa có ai ra đòn." : log);
    }

private:
    void initChildUI() override {
        inset({30, 50, 220, 300});
        inset({262, 90, 308, 200});
        _figure = clip({"LoveDayMC", "LoveDayEffect"}, {140, 300});
        _dead = picture("LoveDay_dead", {70, 180});
        _dead->visible = false;
        _bar = put(make<Bar>("festival_bar", "festival_barBg"), {262, 56});
        _log = text({.at = {274, 100}, .width = 286});
        _left = text({.at = {270, 314}, .color = Ink::label});
        // Stands until the first reply replaces it with the real number.
        _left->mytext("剩余攻击次数：3");
        _attack = button({.at = {465, 308}, .background = ButtonUtil::BigYellow, .label = "Tấn Công"}, [this] {
            // The animation starts at the press without waiting for the server. Health and
            // attempts are left alone until the attack has succeeded and refresh() is called.
            _figure->gotoAndPlay("attack");
            send(Deed{Deed::ATTACK}, shown, {.done = [this] { refresh(); }});
        });
    }

    Ref<Clip> _figure;
    Ref<Image> _dead;
    Ref<Bar> _bar;
    Ref<GameTextField> _log, _left;
    Ref<Button> _attack;
};
const PanelEntry<LoveDayBossPanel> bossEntry{"loveDayBossPanel"};
const ReplyTo<&LoveDayBossPanel::update> onBoss;

class LoveDayShopItem final : public View {
public:
    // The window is captured by reference in the button's handler, so it must outlive the item.
    // The shop panel ensures this by passing itself to the cells that it holds.
    explicit LoveDayShopItem(BasePanel& window) {
        inset({0, 0, 150, 195});
        _goods = put(make<PrizeItem>(), {32, 14});
        _price = text({.at = {0, 122}, .width = 150, .color = Ink::gold, .align = "center"});
        _buy = button({.at = {42, 152}, .label = "Mua"}, [this, &window] {
            Festival::take(window, Deed{Deed::BUY, _code});
        });
    }
    void update(const LoveDayGoods& goods) {
        // The code is stored even if it has no row, but clear() then disables the button, so an
        // unknown code cannot be bought.
        const auto* const row = loveDayData().find(_code = goods.code);
        if (!row) return clear();
        _goods->update(row->getItem);
        // The cost is an amount of some bag item, not a fixed currency, so the price has to name
        // the item as well.
        _price->mytext(substitute("{0}: {1}", {EquipUtil::getBagItemVo(row->costItem).name, row->costItem.itemNum}));
        // With buyTimes at 1, a bought count of 0 leaves the button on and a count of 1 turns it
        // off.
        _buy->enable(goods.bought < row->buyTimes);
    }
    void clear() {
        _goods->clear();
        _price->mytext("");
        _buy->enable(false);
    }

private:
    int _code = 0;
    Ref<PrizeItem> _goods;
    Ref<GameTextField> _price;
    Ref<Button> _buy;
};

class LoveDayShopPanel final : public BasePanel {
public:
    LoveDayShopPanel()
        : BasePanel({.panelId = 521, .size = {540, 310}, .frame = FrameStyle::gift, .title = "LoveDay_shopTitle"}) {}

    void ask() override { send(CG_Act_Love_Bind_ShopMessage{}); }
    void update(const GC_Act_Love_Bind_ShopMessage& shop) { _goods->show(shop.goods); }
    // An empty message takes the normal path, so the grid is emptied by the same code that fills
    // it.
    void clear() override { update({}); }

private:
    void initChildUI() override {
        // Cells are 150 wide and 165 apart, which leaves a gap of 15. Places without goods are to
        // be cleared, which is why the item has a clear().
        const CellGrid grid{.columns = 3, .step = {165, 0}, .empty = EmptyCell::cleared};
        _goods =
            put(make<PagedCells<LoveDayShopItem>>(grid, [this] { return make<LoveDayShopItem>(*this); }), {30, 52});
        text({.at = {30, 260}, .width = 480, .align = "center"})
            ->myHtmlText("所有物品限购<font color='#f6ff00'>一个</font>哦，并且共享购买次数");
    }

    Ref<PagedCells<LoveDayShopItem>> _goods;
};
const PanelEntry<LoveDayShopPanel> shopEntry{"loveDayShopPanel"};
const ReplyTo<&LoveDayShopPanel::update> onShop;

}  // namespace
