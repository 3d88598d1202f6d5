/*
 * Runs link actions one by one and compares what each set off with what its Action promises. The
 * constructor fills the globals with a player far enough on for the links, and the destructor
 * resets them so that no test inherits them. expect empties the record before each action and
 * delivers all outside work before it compares.
 */
#include "actions.h"

#include <set>
#include <sstream>

#include "globals/arenaHub.h"
#include "globals/msWarData.h"
#include "globals/pvpFight.h"
#include "globals/userData.h"
#include "runtime/outside.h"
#include "ui/kit/panel.h"

namespace {

std::set<std::string> words(std::string_view text) {
    std::istringstream names{std::string(text)};
    return {std::istream_iterator<std::string>(names), {}};
}
std::string joined(const std::vector<std::string>& list, std::string_view between) {
    std::string all;
    for (const auto& one : list) all += (all.empty() ? "" : std::string(between)) + one;
    return all;
}

}  // namespace

HeroRef Links::hero() {
    auto made = std::make_shared<HeroVo>();
    made->grade = 9;
    return made;
}

Links::Links() {
    UIManager::init();
    UserData.uId = {0, 9};
    UserData.level = 100;
    UserData.maxWaveId = 2000;
    UserData.newGuidIndex = UserData.newGuidTotal + 1;
    UserData.hero = {hero()};
    MSWarData.matchNum = 2;
}
Links::~Links() {
    UserData = {};
    MSWarData = {};
    SceneType = {};
    PvpFight = {};
    ArenaHub = {};
}

void Links::expect(std::initializer_list<Action> actions) {
    for (const Action& action : actions) {
        SCOPED_TRACE(action.name);
        record.clear();
        action.run();
        while (isSomethingOut()) deliverOutside();
        // Packages are compared as sets, so their order and repeats do not matter, while places
        // and asks must match in order.
        EXPECT_EQ(std::set(record.packages.begin(), record.packages.end()), words(action.packages));
        EXPECT_EQ(joined(record.places, " "), action.places);
        EXPECT_EQ(joined(record.asks, ", "), action.asks);
        // An id without a window is passed over; otherwise the data must fit the window found.
        for (const auto& [panelId, data] : record.shown) {
            const auto* const window = UIManager::getPanelByID(panelId);
            EXPECT_TRUE(!window || data.fits(*window));
        }
    }
}
