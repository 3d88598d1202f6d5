/*
 * Leads to the shops, discount packs, recharge rewards and membership windows. Constant rows name
 * packages, window and first question; a call runs them, and the LinkWith rows take typed values
 * along for the window. The functions below cover what a row cannot say: a question that depends
 * on an argument, or two actions in a fixed order. toVip stands apart, since it opens no window
 * itself but sets a mode in ReplyModes and asks for the membership, and toMall starts with it.
 */
#include "manager/link/shops.h"

#include "globals/replyModes.h"
#include "manager/link/daily.h"
#include "manager/link/linkWorld.h"
#include "net/message/banks.h"
#include "net/message/consume.h"
#include "net/message/dabiao.h"
#include "net/message/discountPacks.h"
#include "net/message/goldComing.h"
#include "net/message/groupPurchase.h"
#include "net/message/limitedBuy.h"
#include "net/message/monthCard.h"
#include "net/message/nowMoney.h"
#include "net/message/rebate.h"
#include "net/message/recharge.h"
#include "net/message/returnGold.h"
#include "net/message/shop.h"
#include "net/message/side.h"
#include "net/message/smallShops.h"
#include "net/message/task.h"
#include "net/message/turnSanguo.h"
#include "net/message/vip.h"

namespace LinkManager {

// The question is shared with toBuyAndGetPanel and toBuyAndGetNewPanel, so three windows, 161, 238
// and 322, depend on this one message.
const Link toNowMoney{.load = {"NowMoneyAssets", "FirstChargeNew"}, .panel = 161, .ask = {CG_TWOFORONE_OPENMessage{}}};
// Window 208 is left to the reply, as in toBlackMallPanel, toContinueRechargePanel and
// toGoldComingPanel.
const Link toPurchase{.load = {"MallAssets"}, .ask = {CG_GroupBuyLoadGoodsMessage{}}, .replyOpens = 208};
// Asks nothing: the goods, the most that can be bought and the kind must all come with the call.
const LinkWith<GroupGoods, int, int> toPurchaseCount{{.panel = 209}};
const Link toBlackMallPanel{.load = {"ShareAssets"}, .ask = {CG_Black_Shop_InfoMessage{}}, .replyOpens = 63};
const Link toOffPriceGiftPanel{.load = {"OffPriceNewAssets"}, .panel = 230};
const Link toOffPriceGiftTempPanel{.load = {"OffPriceNewTempAssets"}, .panel = 299};
const Link toOffPriceGift2Panel{.load = {"OffPriceNew2Assets"}, .panel = 506};
// The one row here with .askFirst; the other rows with questions keep the usual order.
const Link toFourDiscountPanel{
    .load = {"fourDiscountAssets"}, .panel = 288, .askFirst = true, .ask = {CG_NewSale_InfoMessage{}}};
const Link toBuyAndGetPanel{
    .load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 238, .ask = {CG_TWOFORONE_OPENMessage{}}};
const Link toBuyAndGetNewPanel{
    .load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 322, .ask = {CG_TWOFORONE_OPENMessage{}}};
// Has the packages of the two rows above but a message of its own, so a change to
// CG_TWOFORONE_OPENMessage does not reach it.
const Link toBuyAndGetNew1Panel{
    .load = {"BuyAndGetAssets", "FirstChargeNew"}, .panel = 471, .ask = {CG_Act_OneForOne_OpenpanelMessage{}}};
const Link toTurnSanguoShopPanel{.load = {"turnSanguoAssets"}, .panel = 280, .ask = {CG_GETSANGUO_SCOREMessage{}}};
const Link toShopBuyPanel{.load = {"ShopBuyAssets"}, .panel = 409, .ask = {CG_SHOPBUY_OPENPANELMessage{}}};
const Link toLiuBossPanel{.load = {"liuBossAssets"}, .panel = 425, .ask = {CG_Act_Limited_Buy_OpenMessage{}}};
// Differs from toLiuBossPanel in nothing but the window, 533 instead of 425.
const Link toLiuBoss1Panel{.load = {"liuBossAssets"}, .panel = 533, .ask = {CG_Act_Limited_Buy_OpenMessage{}}};
const Link toDoubleDisPanel{.load = {"doubleDisAssets"}, .panel = 463};
const Link toGroupBuyNewPanel{
    .load = {"", "groupBuyNewEffect"}, .panel = 466, .ask = {CG_GroupBuyNew_OpenPanelMessage{}}};
const Link toActBuyGiftPanel{
    .load = {"BuyGiftAssets", "BuyGiftEffect"}, .panel = 492, .ask = {CG_Act_BuyGift_Game_OpenPanelMessage{}}};
const Link toDiscountPanel{
    .load = {"discountAssets", "discountEffect"}, .panel = 515, .ask = {CG_Act_Buy_Discount_OpenPanelMessage{}}};
const Link toPointsShopPanel{
    .load = {"pointsShopAssets"}, .panel = 530, .ask = {CG_Act_YuanXiao_Exchange_OpenPanelMessage{}}};
const Link toAlertMallBuyPanel{.panel = 76};
const Link toMonthCard{.load = {"MonthCardAssets"}, .panel = 121, .ask = {CG_MONTHCARD_OPENPANELMessage{}}};
// Not the message of toMonthCard: the new card has its own, as well as its own packages.
const Link toMonthNewCard{.load = {"monthNewCardAssets"}, .panel = 426, .ask = {CG_MONTHCARD_OPENPANEL_NEWMessage{}}};
const Link toBanks{.load = {"BanksAssets"}, .panel = 170, .ask = {CG_InvestmentStatusMessage{}}};
// Like the two rows below, it has .shows and sends no question of its own.
const Link toOldVipPanel{.load = {"MallAssets"}, .panel = 29, .shows = true};
const Link toNewVipTipPanel{.load = {"MallAssets"}, .panel = 89, .shows = true};
const Link toVipTenGetAwardanel{.load = {"vipTenAssets"}, .panel = 251, .shows = true};
const Link toVipGiftPanel{.load = {"VipGiftAssets"}, .panel = 392, .ask = {CG_Vgift_InfoMessage{}}};
const Link toDabiao{.load = {"OpenServiceAssets OpenServicePropAssets"}, .panel = 102, .ask = {CG_DaBiaoListMessage{}}};
const Link toFirstPanel{.load = {"", "FirstChargeNew"}, .panel = 123, .ask = {CG_First_BuyGoldMessage{}}};
const Link toChargeRankPanel{
    .load = {"ChargeRankAssets"}, .panel = 130, .ask = {CG_RECHARGE_ACTIVE_OPENPANELMessage{}}};
const Link toContinueRechargePanel{.load = {"ContinueRechargeAssets BoxAssets", "FirstChargeNew"},
                                   .ask = {CG_MoreRecharge_InfoMessage{}},
                                   .replyOpens = 332};
const Link toGoldComingPanel{.load = {"GoldComingAssets"}, .ask = {CG_OPEN_WHEALTH_PANNALMessage{}}, .replyOpens = 283};
const Link toReturnGoldPanel{.load = {"returnGoldAssets"}, .panel = 394, .ask = {CG_ReGold_InfoMessage{}}};
const Link toConsumePanel{.load = {"ConsumeAssets"}, .panel = 434, .ask = {CG_Act_Minus_OpenMessage{}}};
const Link toConsumGiftPanel{
    .load = {"OpenServicePropAssets"}, .panel = 450, .ask = {CG_Act_RechargeGift_OpenpanelMessage{}}};
const Link toRebatePanel{.load = {"actRebateAssets"}, .panel = 565, .ask = {CG_MidAutumn_Return_OpenMessage{}}};
const Link toRechargePanel{.load = {"ActRechargeAssets"}, .panel = 573, .ask = {CG_RechargeStandard_ListMessage{}}};
// Three opening braces: the LinkWith, the Link inside it, then the fields. Of the LinkWith rows
// here this is the one that also asks a question.
const LinkWith<int> toVoucherShopPanel{
    {.load = {"VoucherShopAssets"}, .panel = 304, .ask = {CG_VOUCHER_PANELMessage{}}}};
const LinkWith<int> toCrowdfundPanel{{.load = {"crowdfundAssets", "crowdfundEffect"}, .panel = 364}};
const LinkWith<int, int> toCrowdfundchangePanel{{.load = {"ArenaAssets"}, .panel = 365}};
// Four plain ints, which the compiler cannot tell apart: a call must keep the order where from,
// item, count, discount.
const LinkWith<int, int, int, int> toBuyProp{{.load = {"MallAssets"}, .panel = 27}};
const LinkWith<int, int, int, int, int, int> toCrowdfundShowPanel{{.load = {"crowdfundAssets"}, .panel = 366}};
// Takes a whole offer, not its number, so the caller must have the data at hand before it runs
// this.
const LinkWith<UpgradeToBuyTempData, int> toUpgradeToBuyPanel{{.load = {"ShareAssets"}, .panel = 65}};

}  // namespace LinkManager

void LinkManager::toMall(int goods) {
    // Asks for the membership first, with open at false, so the mall does not bring up the VIP
    // window as well. It also clears the mode if an earlier toVip(true) had set it.
    toVip();
    Link{.load = {"MallAssets"}, .panel = 4, .ask = {CG_Shop_TimeMessage{}}}(goods);
}
void LinkManager::toVip(bool open) {
    // Captures nothing, so it can run long after this call has returned.
    const Call forget = [] { ReplyModes.openVipPanel = false; };  // whatever comes, so that no later answer opens it
    // Written before the question goes, so that the answer finds the mode already in place. There
    // is one mode for the whole game: with toVip(true) and then toVip(false), it stands at false.
    ReplyModes.openVipPanel = open;
    // Both outcomes get the same step; with .done alone, a refusal would leave the mode at true.
    linkWorld().send(CG_Vip_InfoMessage{}, {.done = forget, .refused = forget});
}
void LinkManager::toNewVipPanel(int dailyGift) {
    // dailyGift goes to the window only; the question is the same whatever its value.
    Link{.load = {"VipAssets", "vipTen"}, .panel = 86, .ask = {CG_Get_Task_Main_ListMessage{}}}(dailyGift);
}
void LinkManager::toSuperVipPanel(int dailyGift) {
    // The twin of toNewVipPanel, with window 205 instead of 86: a change to the packages or the
    // question of one probably belongs in both.
    Link{.load = {"VipAssets", "vipTen"}, .panel = 205, .ask = {CG_Get_Task_Main_ListMessage{}}}(dailyGift);
}
void LinkManager::toInviteRechargePanel(int type) {
    // type is copied into the step, which may run once this function is over. The window itself is
    // not given it.
    Link{.load = {"inviteRechargeAssets"}, .panel = 491}.then([type] {
        // 0 asks for INVITE_BUYING with 1; every other value, so 1 as well as 5, asks for
        // INVITE_FRIENDS with 2.
        if (type == 0)
            askSide({SideKind::INVITE_BUYING, 1});
        else
            askSide({SideKind::INVITE_FRIENDS, 2});
    });
}
void LinkManager::toActBillionPanel() {
    // Fixed like a row and without a question; a caller writes the same call for either form.
    Link{.load = {"BillionAssets", "billionEffect BillionOpenEffect"}, .panel = 529}();
}
