/*
 * Gets back to the player's own home by listing what can be pressed, tapping the best candidate
 * and waiting, round after round. isHome decides when to stop, leadsOut favours names that sound
 * like an exit, and a tally of presses keeps the search from sticking to a button that does
 * nothing.
 */
#include "wayHome.h"

#include <map>
#include <regex>

#include "com/zolt/global/gameLayers.h"
#include "driver.h"
#include "globals/userData.h"
#include "sight.h"
#include "ui/component/button.h"
#include "ui/kit/scene.h"

namespace {

constexpr double STEP = 700, LONGEST = 300'000;  // a battle that can't be left ends by itself

bool isAtOwnHome() { return SceneType.curType == SceneType.MAIN && !UserData.isFriendHome; }

}  // namespace

bool isHome() {
    // Without a window in the way, it still is not home until something in the scene can be
    // pressed.
    return isAtOwnHome() && windowsShown().empty() && !pressablesOn(*SceneManager::getCurrentScene()).empty();
}

bool leadsOut(const Pressable& one) {
    // Case is ignored in the exclusions too: "goBack" matches, "Background" and "backpack" do not.
    static const std::regex words("close|back(?!ground|pack|Word)|return|exit|quit|leave|skip|toMain|home",
                                  std::regex::icase);
    return std::ranges::any_of(one.names, [](const std::string& name) { return std::regex_search(name, words); });
}

bool findsHome(Driver& driver) {
    std::map<const DisplayObject*, int> presses;
    int scene = SceneType.curType;
    for (double spent = 0; spent < LONGEST && !isHome(); spent += STEP) {
        if (std::exchange(scene, SceneType.curType) != SceneType.curType) presses.clear();  // scenes share buttons
        auto all = pressablesOn(driver.stage());
        const bool hasWindow = !windowsShown().empty();
        // While a window is open, only what is in it may be pressed. At home without one, the
        // buttons of the scene are left alone, since they would lead away again. After three
        // presses a button is given up, unless its name leads out.
        std::erase_if(all, [&](const Pressable& one) {
            const bool isAtHome = isAtOwnHome() && Global.game->sceneLayer->contains(*one.object);
            return !one.isEnabled || (presses[one.object.get()] >= 3 && !leadsOut(one)) ||
                   (hasWindow ? !isInWindow(one) : isAtHome);
        });
        // The lowest rank wins. A close button starts at -2, so after two presses it ties at 0
        // with a button not yet tried, and then a Button goes before other objects.
        const auto rank = [&](const Pressable& one) {
            return std::tuple(presses[one.object.get()] - (leadsOut(one) ? 2 : 0),
                              !dynamic_cast<Button*>(one.object.get()));
        };
        const auto best = std::ranges::min_element(all, {}, rank);
        // In rounds 0, 3, 6 and so on a tap near the lower edge of the stage is tried, unless the
        // best candidate is a way out.
        const bool isBesideNext = hasWindow && int(spent / STEP) % 3 == 0 && (best == all.end() || !leadsOut(*best));
        if (isBesideNext) {
            driver.tap({driver.stage().stageWidth / 2, driver.stage().stageHeight - 2});
        } else if (best != all.end()) {
            ++presses[best->object.get()];
            driver.tap(best->at);
        }
        driver.wait(STEP);
    }
    // Asked anew, as the last of the 429 rounds may be the one that got there.
    return isHome();
}
