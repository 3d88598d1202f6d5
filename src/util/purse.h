#pragma once
#include <algorithm>
#include <vector>

#include "base/life.h"
#include "vo/bagItemVo.h"

struct GC_Loading_FB_RoleMessage;

// What the player has by number. Currencies go by the codes that prizes of kind 1 name; whoever shows them hears of
// every change, see GameEvent::PURSE_CHANGED.
struct Currency {
    enum : int { SILVER = 1, GOLD, EXPLOIT, EXPERIENCE, ARMY_ORDER, TAX_SILVER, PVP_ORDER };
};

inline uint32_t countOf(int32_t told) { return static_cast<uint32_t>(std::max(told, 0)); }  // by a server

void changePurse(int currency, double amount);
void changeItems(int code, double amount);
void sellStack(const Long& id, int count, int left);  // no count: all of it

// How much he has. Several replies tell it, and the one asked for last counts.
void holdMoney(const GC_Loading_FB_RoleMessage&);
void holdStanding(int32_t level, double experience);
void holdOrders(int32_t army, int32_t pvp);
void holdSouls(int32_t told);      // the plain ones
void holdItems(const Call& fill);  // by their list

struct PurseAsked {
    uint32_t gold = UINT32_MAX;  // that he had by then; more in the answer has been paid for
};
void askForPurse();   // the server's figures; answered by GC_Loading_FB_RoleMessage
void askWhatHeHas();  // his figures, items, equipment and heroes

// For whoever shows what he has, or what that is enough for. A window has its countAnew().
void onHoldingsChange(Life&, const Call& countAnew);

namespace EquipUtil {

// Books the currencies among rewards that the server has granted but does not add up itself. Without `show`
// the counters keep what they show until their next change; a new level is told all the same.
void parseGetMoney(const std::vector<BagItemVo>&, bool show = true, int times = 1);
void parseGetMoney(const std::vector<BagItemVo>&, int times) = delete;  // it would be taken for `show`

}  // namespace EquipUtil
