/*
 * Holds the services' ledger against the figures shown to the player, and the client's own data
 * against the same data after a reload. open() has to come before the presses to be judged, or the
 * ledger lacks them. read and asked must be filled by the caller before judgeTakings().
 * judgePurse() leaves a reloaded client behind.
 */
#include "accounts.h"

#include <map>
#include <sstream>

#include "driver.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/bag.h"
#include "net/serviceManager.h"
#include "net/wire/messageType.h"

namespace {

using Belongings = std::map<std::string, int64_t>;

Belongings belongings() {
    Belongings all{{"gold", UserData.gold},          {"silver", int64_t(UserData.silver)},
                   {"exploit", UserData.exploit},    {"orders", UserData.armyOrder},
                   {"hero gold", UserData.heroGold}, {"experience", int64_t(UserData.curExp)},
                   {"level", UserData.level}};  // his souls only the tavern shows, which asks for them
    for (const PropVo& item : RoleData.proDataArr) all["item " + std::to_string(item.codeId)] += item.num;
    return all;
}

}  // namespace

void Accounts::open() { _driver.order("ledger=1"); }

std::vector<Accounts::Booking> Accounts::bookings() const {
    std::istringstream lines(_driver.askServices("ledger"));
    std::vector<Booking> all;
    for (Booking one; lines >> one.request >> one.change && std::getline(lines >> std::ws, one.thing);)
        all.push_back(one);
    return all;
}

void Accounts::judgeTakings(const Report& report) const {
    for (const auto& [request, change, thing] : bookings()) {
        const bool isMoney = thing == "gold" || thing == "silver" || thing == "exploit";
        // Gains pass, and so does the loss of a single thing other than money.
        if (change >= 0 || (!isMoney && change == -1)) continue;
        // Once a question has shown figures, money is judged by them alone: 50 gold taken after a
        // question that names 40 is a fault, even if a window named 50.
        const bool wasAsked = isMoney && !asked.isEmpty();
        if (asked.name(-change) || (!wasAsked && read.name(-change))) continue;
        report.fault("took " + std::to_string(-change) + " " + thing + " for " + MessageType::className(request) +
                     ", which " + (wasAsked ? "the question" : "the window") + " did not name");
    }
}

void Accounts::judgePurse(const Report& report) const {
    constexpr double ANSWERED = 200;
    Belongings shown = belongings();
    _driver.reload();
    send(CG_Get_Item_ListMessage{});
    _driver.wait(ANSWERED);
    Belongings held = belongings(), both = shown;
    // Only the keys of both are used. What is missing on one side reads as 0 below, so an item
    // that only the reload brings is reported too.
    both.merge(Belongings(held));
    std::string differing;
    for (const auto& one : both) {
        const int64_t wrong = shown[one.first], right = held[one.first];
        if (wrong != right)
            differing += ", " + std::to_string(wrong) + " " + one.first + " instead of " + std::to_string(right);
    }
    if (!differing.empty()) report.fault("until a reload the client has" + differing.substr(1));
}
