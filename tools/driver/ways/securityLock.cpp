/*
 * Offers six ways that open the same panel, 90, each with another view name.
 */
#include "manager/link/social.h"
#include "ways.h"

namespace {

// The lambda copies view, since go runs after the parameter is gone.
Way form(const std::string& view) {
    return {.name = "lock_" + view, .go = [view] { LinkManager::toSecurityPanel(view); }, .panel = 90};
}
const Ways ways{"securityLock",
                {form("check"), form("set"), form("operate"), form("change"), form("cancle"), form("forceCancle")}};

}  // namespace
