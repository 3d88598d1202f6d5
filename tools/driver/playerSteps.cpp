/*
 * Carries out the script steps that press something by its name, wait for it, or check and tell
 * what is there. The pressing steps wait up to ARRIVAL for their target, tap it and let one frame
 * pass. What can be pressed comes from pressablesOn, so names, order and reach follow its rules. A
 * step that fails throws, and press and until add the list of what was within reach.
 */
#include "playerSteps.h"

#include <sstream>
#include <stdexcept>

#include "com/zolt/global/global.h"
#include "driver.h"
#include "globals/userData.h"
#include "shownTexts.h"
#include "sight.h"
#include "ui/face/activityBoard.h"
#include "ui/kit/panScene.h"
#include "ui/kit/shell.h"
#include "ui/uiManager.h"

namespace {

constexpr double PATIENCE = 60'000;  // how long `until` waits when the script says nothing else
constexpr double ARRIVAL = 10'000;   // for something to come within reach

std::vector<Pressable> called(Stage& stage, const std::string& name) {
    auto all = pressablesOn(stage);
    std::erase_if(all, [&](const Pressable& one) { return !one.isCalled(name); });
    // A cell is called after all that it shows, but its own button of that name is meant.
    const auto holdsAnother = [found = all](const Pressable& one) {
        // The copy in found is needed because erase_if moves the entries of `all` while it still
        // asks this test.
        const auto* const cell = dynamic_cast<const Container*>(one.object.get());
        return cell && std::ranges::any_of(found, [&](const Pressable& other) {
                   return other.object != one.object && cell->contains(*other.object);
               });
    };
    std::erase_if(all, holdsAnother);
    return all;
}

std::string withinReach(Stage& stage) {
    std::string list = "\nwithin reach:";
    for (const auto& one : pressablesOn(stage)) list += " \"" + one.names.front() + '"';
    return list;
}

bool holds(Stage& stage, const std::string& what, const std::string& name) {
    if (what == "scene") return std::to_string(SceneType.curType) == name;
    if (what == "panel")
        return std::ranges::any_of(UIManager::openedIds(), [&](uint32_t id) { return std::to_string(id) == name; });
    if (what == "text")
        return std::ranges::any_of(textsOnScreen(stage),
                                   [&](const auto& shown) { return shown.text.find(name) != std::string::npos; });
    if (what == "picture")
        return std::ranges::any_of(seenOn(stage), [&](const Seen& seen) { return symbolOf(*seen.object) == name; });
    // A disabled button doesn't count, so `until no button` also ends when the button is there but
    // off.
    if (what == "button") return std::ranges::any_of(called(stage, name), &Pressable::isEnabled);
    if (what == "icon") {
        const auto icon = shell<ActivityBoard>().icon(std::stoi(name));
        return icon && icon->stage();
    }
    throw std::runtime_error("until what? " + what);
}

void unfoldIcons(Driver& driver) {
    const auto arrows = called(driver.stage(), "ActivityArrow");
    // Only a mirrored arrow is tapped, so another call while it points the other way does nothing.
    if (!arrows.empty() && arrows.front().object->scaleX < 0) {
        driver.tap(arrows.front().at);
        driver.frame();
    }
}

struct Holding {
    int64_t now = 0, noted = 0;
};
Holding held(Driver& driver, const std::string& kind, const std::string& code) {
    Holding count;
    // The reply begins with two numbers, the count now and the noted one; one that can't be read
    // is left at 0.
    std::istringstream(driver.askServices("held?kind=" + kind + "&code=" + code)) >> count.now >> count.noted;
    return count;
}

}  // namespace

void script::press(Driver& driver, const Step& step) {
    driver.rest();
    // Counts from 1, in the reading order of pressablesOn; a 0 wraps round to a huge index below
    // and finds nothing.
    const size_t nth = step.arguments.size() > 1 ? size_t(step.number(1)) : 1;
    std::optional<Point> at;
    const auto standsStill = [&] {
        const auto found = called(driver.stage(), step.text(0));
        // The thing must be found in two checks running and have moved less than 3 in all between
        // them, or the tap could miss what still slides: 2 across and 1 down is already too much.
        // When it is gone, `at` is emptied and the comparison starts over.
        const auto before = std::exchange(at, nth - 1 < found.size() ? std::optional(found[nth - 1].at) : std::nullopt);
        return at && before && std::abs(at->x - before->x) + std::abs(at->y - before->y) < 3;
    };
    if (!driver.waitFor(standsStill, ARRIVAL))
        throw std::runtime_error("nothing to press: " + step.text(0) + withinReach(driver.stage()));
    driver.tap(*at);
    driver.frame();
}

void script::pressIcon(Driver& driver, const Step& step) {
    driver.rest();
    const auto icon = shell<ActivityBoard>().icon(int(step.number(0)));
    if (!icon) throw std::runtime_error("this activity has no icon on this platform");
    const auto isReached = [&] {
        // The arrow is looked at again in each check for as long as the icon isn't on the stage.
        if (!icon->stage()) unfoldIcons(driver);
        return pointOn(*icon).has_value();
    };
    if (!driver.waitFor(isReached, ARRIVAL))
        throw std::runtime_error(icon->stage() ? "the icon is covered"
                                               : "the icon is not shown: order `open`, then `reload`");
    driver.tap(*pointOn(*icon));
    driver.frame();
}

void script::pressHouse(Driver& driver, const Step& step) {
    const DisplayObject* house = nullptr;
    const auto isIn = [&] {
        const auto* const place = dynamic_cast<const PanScene*>(SceneManager::getCurrentScene());
        return (house = place ? place->house(step.text(0)) : nullptr) != nullptr;
    };
    if (!driver.waitFor(isIn, ARRIVAL)) throw std::runtime_error("no such house here");
    const Point middle{driver.stage().stageWidth / 2, driver.stage().stageHeight / 2};
    for (int drags = 0; drags < 12 && !pointOn(*house); ++drags) {
        const Point away = house->toStage()(house->content()).centre() - middle;
        // The map is pulled against the direction of the house, by at most 400 across and 250
        // down: a house 700 to the right makes a drag of 400 to the left, and the next turn
        // measures anew.
        driver.drag(middle, middle - Point{std::clamp(away.x, -400.0, 400.0), std::clamp(away.y, -250.0, 250.0)});
    }
    if (!pointOn(*house)) throw std::runtime_error("the house is covered");
    driver.tap(*pointOn(*house));
    driver.frame();
}

void script::until(Driver& driver, const Step& step) {
    const bool wanted = step.text(0) != "no";
    // A leading "no" turns the wish round and shifts the rest by one: in `until no panel 12 5000`
    // first is 1, and the limit is argument 3.
    const size_t first = wanted ? 0 : 1;
    const double limit = step.arguments.size() > first + 2 ? step.number(first + 2) : PATIENCE;
    if (step.text(first) == "icon") unfoldIcons(driver);
    if (!driver.waitFor([&] { return holds(driver.stage(), step.text(first), step.text(first + 1)) == wanted; }, limit))
        throw std::runtime_error("waited in vain\n" + driver.state() + withinReach(driver.stage()));
}

void script::expect(Driver& driver, const Step& step) {
    // For each currency, the code under which the services count it, and a function that reads the
    // client's own purse at the moment of the check.
    static const std::map<std::string, std::pair<const char*, double (*)()>> currencies{
        {"silver", {"1", [] { return UserData.silver; }}},
        {"gold", {"2", [] { return double(UserData.gold); }}},
        {"exploit", {"3", [] { return double(UserData.exploit); }}}};
    const auto currency = currencies.find(step.text(0));
    const bool isMoney = currency != currencies.end();
    if (!isMoney && step.text(0) != "item") throw std::runtime_error("expect what? " + step.text(0));

    const Holding count =
        isMoney ? held(driver, "1", currency->second.first) : held(driver, step.text(1), step.text(2));
    const std::string& figure = step.text(isMoney ? 1 : 3);
    // A sign makes the figure a change since the last `note`: with 100 noted, -30 fits when he has
    // 70 now, while 70 without a sign is the count itself.
    const bool isChange = figure.starts_with('+') || figure.starts_with('-');
    const bool fits = figure == "more"   ? count.now > count.noted
                      : figure == "less" ? count.now < count.noted
                                         : count.now == std::stoll(figure) + (isChange ? count.noted : 0);
    if (!fits)
        throw std::runtime_error("he has " + std::to_string(count.now) + ", and had " + std::to_string(count.noted) +
                                 " at the last `note`");
    if (!isMoney) return;
    const auto inPurse = currency->second.second;
    // Money is held by the client as well, so both counts have to agree; silver loses its fraction
    // before the comparison.
    if (int64_t(inPurse()) != count.now)
        throw std::runtime_error("the client's purse holds " + std::to_string(int64_t(inPurse())) + ", the server's " +
                                 std::to_string(count.now));
}

void script::tellTexts(Driver& driver, const Step&) {
    std::string all;
    for (const auto& shown : textsOnScreen(driver.stage())) all += (all.empty() ? "" : "|") + shown.text;
    std::puts(all.c_str());
}

void script::tellReach(Driver& driver, const Step&) {
    const auto all = pressablesOn(driver.stage());
    // As soon as anything in a window can be pressed, only things in windows are told; otherwise
    // all but MapSpace.
    const bool hasWindow = std::ranges::any_of(all, isInWindow);
    for (const Pressable& one : all) {
        if (hasWindow ? !isInWindow(one) : one.names.front() == "MapSpace") continue;
        // Divided by STAGE_SCALE, so these are the coordinates that driver.tap takes only when the
        // scale is 1.
        std::printf("\"%s\"%s %.0f %.0f, ", one.names.front().c_str(), one.isEnabled ? "" : " (off)",
                    one.at.x / Global.STAGE_SCALE, one.at.y / Global.STAGE_SCALE);
    }
    std::puts("");
}
