/*
 * Serves the lobby of a martial tournament: titles, their daily award, a shop for points and the
 * purchase of battles. A title is not stored but looked up from the present score, so the lobby,
 * the list of holders and the award go by the same figure. The handlers reach the standing through
 * BudokaiStanding::of, which renews the daily counts first. No fight is run here; search only
 * sends the client on to the tournament socket.
 */
#include "budokai.h"

#include "../order.h"
#include "../sockets.h"
#include "calendar.h"
#include "data/budokai.h"
#include "folk.h"
#include "net/message/budokai.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

constexpr int32_t MARTIAL_TOKEN = 13001, POINTS_WITH_REWARD = 50, NO_TOKEN = -13001, FREE_BATTLES = -13002;

// Makes up one to three other holders from the id, such as 2 for title 4 and 1 for title 6; above
// 12 there are none.
int32_t othersWith(int32_t title) { return title > 12 ? 0 : title % 3 + 1; }
// Both bounds belong to the title. Null means that no range holds the score, and callers must
// allow for it.
const BudokaiTemplateData* titleOf(Player& player) {
    const int32_t score = BudokaiStanding::of(player).score;
    for (const auto& title : budokaiOfficialData())
        if (score >= title.min && score <= title.max) return &title;
    return nullptr;
}

const Past titled([](Player& player) {
    auto& own = player.record<BudokaiStanding>();
    own.score = 520;
    own.points = 300;
});
const Order battles("budokaiBattles",
                    [](const Ordered& o) { BudokaiStanding::of(o.player()).freeBattles = o.number(); });

const Serves lobby(CG_InteractiveArena_PanelMessage::type, [](Visit& visit) {
    const auto& own = BudokaiStanding::of(visit.player);
    const auto* const title = titleOf(visit.player);
    GC_InteractiveArena_PanelMessage reply{.awardState = visit.player.record<Claims>().state(
                                               GC_InteractiveArena_AwardMessage::type, Calendar::today(), title),
                                           .score = own.score,
                                           .points = own.points,
                                           .title = title ? title->id : 0,
                                           .freeBattles = own.freeBattles,
                                           .paidCount = own.paidCount,
                                           .boughtBattles = own.boughtBattles};
    // The player counts as one more holder of his own title.
    for (const auto& one : budokaiOfficialData())
        reply.holders.push_back({one.id, othersWith(one.id) + (one.id == reply.title)});
    visit.reply.add(reply);
});
const Serves holders(CG_InteractiveArena_RanksRoleMessage::type, [](Visit& visit) {
    GC_InteractiveArena_RanksRoleMessage reply{visit.asked<CG_InteractiveArena_RanksRoleMessage>().title};
    const auto* const title = budokaiOfficialData().find(reply.title);
    // Their scores fall by one from the top of the title's range. An unknown title gives an empty
    // list.
    for (int32_t i = 0; title && i < othersWith(title->id); ++i)
        reply.holders.push_back({1, "S" + std::to_string(i + 1), Folk::name(3 * title->id + i), title->max - i});
    // Comparing pointers is enough, since both lead to rows of the same table.
    if (title && title == titleOf(visit.player))
        reply.holders.push_back(
            {1, "S" + std::to_string(visit.player.server), visit.player.name, BudokaiStanding::of(visit.player).score});
    visit.reply.add(reply);
});
const Serves award(CG_InteractiveArena_AwardMessage::type, [](Visit& visit) {
    const auto* const title = titleOf(visit.player);
    // Without a title the list stays empty and the null pointer is not followed.
    const auto items = title ? std::vector(title->itemList.begin(), title->itemList.end()) : std::vector<Prize>();
    // The claim is tied to today, and points are added only if it succeeds.
    if (claim(visit, GC_InteractiveArena_AwardMessage::type, Calendar::today(), title, items))
        visit.reply.add(
            GC_InteractiveArena_AwardMessage{BudokaiStanding::of(visit.player).points += POINTS_WITH_REWARD, items});
});
const Serves oneMore(CG_ADD_PAY_TIMESMessage::type, [](Visit& visit) {
    auto& own = BudokaiStanding::of(visit.player);
    // Tested before the token is paid, so none is spent while free battles remain.
    if (own.freeBattles) return visit.reply.refuse(GC_ADD_PAY_TIMESMessage::type, FREE_BATTLES);  // of a new day
    if (!pay(visit, {ITEM, MARTIAL_TOKEN, 1})) return visit.reply.refuse(GC_ADD_PAY_TIMESMessage::type, NO_TOKEN);
    // Both counts rise, but on a new day only paidCount starts again from 0.
    visit.reply.add(GC_ADD_PAY_TIMESMessage{++own.boughtBattles, ++own.paidCount});
});
const Serves search(CG_InteractiveArena_FightMessage::type, [](Visit& visit) {
    const auto& own = BudokaiStanding::of(visit.player);
    // Only checks that a battle is left; neither count is lowered here.
    if (own.freeBattles + own.boughtBattles < 1)
        return visit.reply.refuse(GC_InteractiveArena_FightMessage::type, Refusal::NO_TURNS);
    visit.reply.add(GC_InteractiveArena_FightMessage{"127.0.0.1", portOf(SocketServer::tournament), "Võ Đạo Hội"});
});
const Serves exchange(CG_WUDAO_EXCHANGEMessage::type, [](Visit& visit) {
    auto& own = BudokaiStanding::of(visit.player);
    const auto offer =
        std::ranges::find(budokaiExchangeData(), visit.asked<CG_WUDAO_EXCHANGEMessage>().id, &ExchangeTempData::id);
    // The end of the table is tested before the offer is read. With 300 points, an offer of 120
    // leaves 180.
    if (offer == budokaiExchangeData().end() || own.points < offer->needObj.itemNum)
        return visit.reply.refuse(GC_WUDAO_EXCHANGEMessage::type, Refusal::NO_MATERIAL);
    visit.reply.add(GC_WUDAO_EXCHANGEMessage{own.points -= offer->needObj.itemNum});
    give(visit, {offer->exchangeObj});
});

}  // namespace
