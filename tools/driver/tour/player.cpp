/*
 * Goes to a place and offers its controls one by one to tryOut(), which each kind of player
 * defines. visit() does so inside a trial: arrive() takes the way and presses the tabs that lead
 * further, tryAll() picks the targets, and lookBehind() starts a nested trial for an unselected
 * tab and calls tryAll() again there. The targets are gathered once before the loop, so tryOut()
 * has to leave this process as it was, for instance by pressing inside trials of its own.
 */
#include "player.h"

#include <regex>

#include "base/clock.h"
#include "driver.h"
#include "globals/userData.h"
#include "manager/link/home.h"
#include "net/message/bag.h"
#include "net/serviceManager.h"
#include "trial.h"
#include "ui/component/buttonTab.h"
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"
#include "wayHome.h"
#include "ways.h"

void Player::visit(const Report& report) {
    trial(_driver, report, [&](Outcome&) {
        _driver.prepare(_way);
        if (!arrive({})) return;
        send(CG_Get_Item_ListMessage{});  // the way may have given him some
        _driver.wait(GLANCE);
        tryAll(report, {}, {});
    });
}

bool Player::arrive(const Tabs& tabs) {
    constexpr double SHOW = 2500;
    seedChance(1);  // what the client shuffles comes in the same order each time
    _driver.take(_way);
    _driver.wait(SHOWN);
    _driver.waitFor([&] { return _place.get() != nullptr; }, SHOW);
    for (const Target& tab : tabs) {
        _driver.tap(tab.at);
        _driver.wait(SHOWN);
    }
    return _place.get();
}

void Player::tryAll(const Report& report, const Tabs& tabs, std::set<std::string> known) {
    if (!_place.get() || holdsSocket()) return;
    std::set<std::string> kinds;  // of like buttons one is enough
    for (const Target& target : targetsOn(*_place.get())) {
        // The key is noted before the kind is checked, so a second button of the same name is
        // skipped here and, if it stands at the same spot, behind later tabs too.
        if (!target.isEnabled || leadsOut(target) || !known.insert(target.key()).second) continue;
        if (!kinds.insert(target.names.front()).second) continue;
        tryOut(report, tabs, target);
        lookBehind(report, tabs, target, known);
    }
}

void Player::lookBehind(const Report& report, const Tabs& tabs, const Target& target,
                        const std::set<std::string>& known) {
    constexpr size_t MOST = 1;
    const auto* const tab = dynamic_cast<const ButtonTab*>(target.object.get());
    // Tabs are followed one deep: the first round has no tabs and goes on, the round behind a tab
    // has one and returns here.
    if (!tab || tab->selected() || tabs.size() == MOST) return;
    const Report onTab = report.after(target.deed);
    trial(_driver, onTab, [&](Outcome&) {
        _driver.tap(target.at);
        _driver.wait(SHOWN);
        auto further = tabs;
        further.push_back(target);
        tryAll(onTab, further, known);
    });
}

bool Player::closesAndOpens(const Tabs& tabs) {
    _place.closeAll();
    if (!_way.panel) {  // not with the pointer, which would try other buttons too
        LinkManager::enterMainScene(UserData.curMapId, UserData.curWaveId);
        _driver.waitFor(isHome, LONGEST_SHOW, SHOWN);
    }
    try {
        return arrive(tabs);
    } catch (const std::runtime_error&) {  // a press may have used up what the way needs
        return false;
    }
}

// Looks at the last of the shown windows alone, and gives an empty Ref if none is open or that one
// is the place itself. Part of a name is enough, in capitals or not: "btnSubmit" would do.
Ref<Button> Player::agreement() const {
    static const std::regex yes("sure|submit|confirm|Đồng Ý", std::regex::icase);
    const auto open = windowsShown();
    BasePanel* const front = open.empty() ? nullptr : openWindow(open.back());
    if (!front || front == _place.get()) return {};
    for (const Pressable& one : pressablesOn(*front))
        if (auto* const button = dynamic_cast<Button*>(one.object.get()); button && one.isEnabled)
            if (std::ranges::any_of(one.names, [](const auto& name) { return std::regex_search(name, yes); }))
                return Ref<Button>(button);
    return {};
}

bool Player::mayTurn(const Target& target) {
    if (!dynamic_cast<const Button*>(target.object.get())) return true;
    if (dynamic_cast<const ButtonTab*>(target.object.get())) return true;
    for (const Container* owner = target.object->parent(); owner; owner = owner->parent())
        if (dynamic_cast<const PageButton*>(owner)) return true;
    return false;
}
