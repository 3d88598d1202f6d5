/*
 * Builds the table of ways to the recharge, spending, ranking and bank panels. What such a panel
 * shows depends on what has been paid or spent, so many rows carry an order like "pay=700" or
 * "spent=700", and the same panel appears several times with other amounts or other presses. Rows
 * that end on a second panel, such as consumeConfirm and chargeRanks, start from the call that
 * opens the first one.
 */
#include "manager/link/shops.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// A std::string rather than a C string, because chargeResult appends to it: PAID +
// "&rechargeRace=over" gives "pay=700&rechargeRace=over". It must be defined before rows, which
// copies it during initialisation.
const std::string PAID = "pay=700";

// The amount and the steps of a row belong together. continueRechargeAhead lowers the payment to
// 50 and presses item 2, while toContinueRechargePanel shows the same panel after 700. With
// spent=700 the third tier of toConsumePanel is not reached, which is what its excuse rests on,
// and consumeConfirm presses the second button; another amount could make either untrue. The five
// toDabiao rows share panel 102 and differ by tab or page, and chargeRanks and chargeResult share
// 131 but press different words. The first two rows call a Link directly and must supply its
// arguments themselves, among them a Long made from 90'000.
const std::vector<Way> rows{
    {.name = "goldPackages", .go = [] { Link{.panel = 16}(false, Long::of(int64_t{90'000})); }, .panel = 16},
    {.name = "goldPackageList", .go = [] { Link{.panel = 369}(false); }, .panel = 369},
    {.name = "toRechargePanel", .go = [] { toRechargePanel(); }, .panel = 573, .order = "pay=2100"},
    {.name = "toFirstPanel", .go = [] { toFirstPanel(); }, .panel = 123, .order = PAID},
    {.name = "toMonthCard", .go = [] { toMonthCard(); }, .panel = 121},
    {.name = "toMonthNewCard", .go = [] { toMonthNewCard(); }, .panel = 426},
    {.name = "toContinueRechargePanel", .go = [] { toContinueRechargePanel(); }, .panel = 332, .order = PAID},
    {.name = "continueRechargeAhead",
     .go = [] { toContinueRechargePanel(); },
     .panel = 332,
     .order = "pay=50",
     .steps = {"press ContinueRechargeItem 2"}},
    {.name = "toGoldComingPanel", .go = [] { toGoldComingPanel(); }, .panel = 283},
    {.name = "toReturnGoldPanel", .go = [] { toReturnGoldPanel(); }, .panel = 394, .order = PAID},
    {.name = "toInviteRechargePanel", .go = [] { toInviteRechargePanel(); }, .panel = 491},
    {.name = "invitedByCode", .go = [] { toInviteRechargePanel(); }, .panel = 491, .order = "inviteLeaders=0"},
    {.name = "inviting", .go = [] { toInviteRechargePanel(1); }, .panel = 491},
    {.name = "toDabiao", .go = [] { toDabiao(); }, .panel = 102, .order = PAID},
    {.name = "targetsOfRecharge",
     .go = [] { toDabiao(); },
     .panel = 102,
     .order = PAID,
     .steps = {"press label_115_2"}},
    {.name = "targetsOfLevels", .go = [] { toDabiao(); }, .panel = 102, .steps = {"press label_117_2"}},
    {.name = "targetsOfHeroes", .go = [] { toDabiao(); }, .panel = 102, .steps = {"press label_106_2"}},
    {.name = "targetsOnPageTwo", .go = [] { toDabiao(); }, .panel = 102, .steps = {"press component_next"}},
    {.name = "toConsumGiftPanel", .go = [] { toConsumGiftPanel(); }, .panel = 450, .order = "pay=250"},
    {.name = "toConsumePanel",
     .go = [] { toConsumePanel(); },
     .panel = 434,
     .order = "spent=700",
     .excuses = {{"stays disabled", "the third tier has not been reached"}}},
    {.name = "consumeConfirm",
     .go = [] { toConsumePanel(); },
     .panel = 435,
     .order = "spent=700",
     .steps = {"press Consume_receive 2"}},
    {.name = "toChargeRankPanel", .go = [] { toChargeRankPanel(); }, .panel = 130, .order = PAID},
    {.name = "chargeRanks",
     .go = [] { toChargeRankPanel(); },
     .panel = 131,
     .order = PAID,
     .steps = {"press chargeActive_checkRankWord"}},
    {.name = "chargeResult",
     .go = [] { toChargeRankPanel(); },
     .panel = 131,
     .order = PAID + "&rechargeRace=over",
     .steps = {"press chargeActive_checkPrizeWord"}},
    {.name = "toRebatePanel", .go = [] { toRebatePanel(); }, .panel = 565, .order = "pay=1200"},
    {.name = "toBanks",
     .go = [] { toBanks(); },
     .panel = 170,
     .excuses = {{"stays disabled", "nothing is sold on a tab until the server has told its state"}}},
    {.name = "bankGoods", .go = [] { toBanks(); }, .panel = 170, .steps = {"press banks_tabWord3"}},
    {.name = "toActBillionPanel", .go = [] { toActBillionPanel(); }, .panel = 529},
    {.name = "billionOpened", .go = [] { toActBillionPanel(); }, .panel = 529, .steps = {"press \"Mở lì xì\""}},
};
// The name "recharge" and the finished rows are all that leaves this file; its other names are
// local to the unnamed namespace.
const Ways ways{"recharge", rows};

}  // namespace
