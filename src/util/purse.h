#pragma once
#include <algorithm>
#include <vector>

#include "base/life.h"
#include "vo/bagItemVo.h"

// What the player has by number. Currencies go by the codes that prizes of kind 1 name; whoever shows them hears of
// every change, see GameEvent::PURSE_CHANGED.
struct Currency {
    enum : int { SILVER = 1, GOLD, EXPLOIT, EXPERIENCE, ARMY_ORDER, TAX_SILVER, PVP_ORDER };
};

inline uint32_t countOf(int32_t told) { return static_cast<uint32_t>(std::max(told, 0)); }  // by a server

void changePurse(int currency, double amount);
void changeItems(int code, double amount);  // of the items that the player holds, as they were last received
void sellStack(const Long& id, int count);  // of these; 0: the whole stack
void holdSouls(int32_t told);               // the plain ones, which are left now; several replies tell them
void askForPurse();                         // the server's figures; answered by GC_Loading_FB_RoleMessage
void askWhatHeHas();                        // his figures, items, equipment and heroes

// Whether the answer that is being read is to be taken. One that doesn't know of a later change is asked for again.
struct HoldingsAsked {  // what that question carries
    bool isAgain = false;
};
bool takesFigures(const HoldingsAsked&);
bool takesPurse(const HoldingsAsked&);
bool takesItems(const HoldingsAsked&);

// For whoever shows what he has, or what that is enough for. A window has its countAnew().
void onHoldingsChange(Life&, const Call& countAnew);

namespace EquipUtil {

// Books the currencies among rewards that the server has granted but does not add up itself. Without `show`
// the counters keep what they show until their next change; a new level is told all the same.
void parseGetMoney(const std::vector<BagItemVo>&, bool show = true, int times = 1);
void parseGetMoney(const std::vector<BagItemVo>&, int times) = delete;  // it would be taken for `show`

}  // namespace EquipUtil
