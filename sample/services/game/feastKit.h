/*
 * Short forms for the prizes, refusals and claims of the feasts. The reply's message type is the
 * template argument and supplies the number for refusals and claims.
 */
#pragma once
#include "calendar.h"
#include "purse.h"
#include "refusals.h"
#include "rolls.h"
#include "stock.h"
#include "till.h"

// What the services of the feasts share.
namespace Feast {

inline constexpr const char* LORDS[]{"Tiểu Kiều",  "Đại Kiều",   "Điêu Thuyền", "Chu Lang",  "Tử Long",
                                     "Phụng Tiên", "Vân Trường", "Dực Đức",     "Khổng Minh"};

inline Prize gold(int32_t amount) { return {CURRENCY, GOLD, amount}; }
inline Prize giftBox(int32_t id) { return {Prize::GIFT_BOX, id, 1}; }

template <class Reply>
void refuse(Visit& visit, int32_t code = Refusal::FAILED) {
    visit.reply.refuse(Reply::type, code);
}
// Looks under the same Reply::type and reward that grantOnce claims; both must be given the same
// pair.
template <class Reply>
int32_t claimState(Player& player, int32_t reward, bool reached) {
    return player.record<Claims>().state(Reply::type, reward, reached);
}
// Sends the reply only if claim() succeeds.
template <class Reply>
void grantOnce(Visit& visit, int32_t reward, bool reached, const Prize& prize, const Reply& reply = {}) {
    if (claim(visit, Reply::type, reward, reached, {prize})) visit.reply.add(reply);
}

}  // namespace Feast
