/*
 * Plays a way with slowed answers, presses targets more than once and then judges bookings, purse
 * and window. tryOut begins with a plain hurried attempt; only if that booked a request does it go
 * on to the harder moods and to choices beside the target, and the request's number tells which
 * one is to be refused or lost. While an attempt runs, press and agreeToAll fill _accounts with
 * what the player read and was asked, and the judging at the end draws on it.
 */
#include "impatient.h"

#include <regex>

#include "accounts.h"
#include "com/zolt/global/gameLayers.h"
#include "driver.h"
#include "face.h"
#include "globals/userData.h"
#include "player.h"
#include "trial.h"
#include "ui/component/button.h"
#include "ui/kit/panel.h"
#include "watch.h"
#include "wayHome.h"
#include "ways.h"

namespace {

constexpr int QUESTIONS = 4;

struct Mood {
    const char* name;
    bool closes = false;
    const char* trouble = "";  // for the request that books something
};
constexpr Mood HURRIED{"twice"}, CLOSING{"twice, closed and opened again", true},
    REFUSED{"twice, its request refused", false, "refuse=-1"}, LOST{"twice, its answer lost", false, "lose=1"};

// Leaves the wording alone for comparison: "Gold: 1.200" and "Gold: 950" both become "Gold: ".
std::string withoutDigits(std::string text) {
    std::erase_if(text, [](char c) { return std::isdigit(c) || c == '.' || c == ','; });
    return text;
}

class ImpatientPlayer final : public Player {
public:
    using Player::Player;

private:
    void tryOut(const Report& report, const Tabs& tabs, const Target& target) override {
        const auto tryIn = [&](const Mood& mood, int request = 0) {
            const Report here = report.after(target.deed + " " + mood.name);
            return trial(_driver, here, [&](Outcome& outcome) { hurry(tabs, target, mood, request, here, outcome); });
        };
        const Outcome first = tryIn(HURRIED);
        // Zero means that nothing was booked, and then there is no request to refuse or to lose.
        if (first.booked) {
            if (_way.panel && _way.steps.empty()) tryIn(CLOSING);  // its steps may buy something themselves
            tryIn(REFUSED, first.booked);
            tryIn(LOST, first.booked);
            for (const Target& choice : choicesBeside(target)) chooseAndPress(report, choice, target);
        }
    }

    std::vector<Target> choicesBeside(const Target& target) const {  // one tab, one cell of each kind
        std::vector<Target> choices;
        std::set<std::string> kinds;
        for (const Target& one : targetsOn(*_place.get()))
            if (one.isEnabled && one.object != target.object && mayTurn(one) && !leadsOut(one)) {
                const auto* const tab = dynamic_cast<const ButtonTab*>(one.object.get());
                // The insertion stands last, so a tab already selected does not use up its class,
                // and an unselected one of the same class can still be chosen.
                if ((!tab || !tab->selected()) && kinds.insert(classOf(*one.object)).second) choices.push_back(one);
            }
        return choices;
    }

    // What he sees at the press is what counts, though the answer to his choice may still be on its way.
    void chooseAndPress(const Report& report, const Target& choice, const Target& target) {
        const Report here = report.after(choice.deed).after("at once " + target.deed);
        trial(_driver, here, [&](Outcome&) {
            Watch watch(true);
            startSlowly();
            press(choice);
            // Forgets what was read while the choice was pressed; only what stands there at the
            // press on the target may name its price.
            _accounts.read = {};
            press(target);
            agreeToAll(target);
            press(choice);
            _driver.order("clear=1");
            _driver.wait(ANSWERED);
            watch.tell(here);
            _accounts.judgeTakings(here);
            _accounts.judgePurse(here);
        });
    }

    void startSlowly() {
        _accounts.open();
        // One order covers one path, so each gets the same delay.
        for (const char* const path : {"game", "side"})
            _driver.order(std::string("slow=1000&slowest=2000&path=") + path);
    }

    // The order matters: press while answers are slow, let them all come in, judge the takings,
    // see that no mask stays, judge the purse, and compare the face last, since that closes the
    // window. The watch has to exist before the first press. It ends early if the presses asked
    // for nothing or the window does not come back.
    void hurry(const Tabs& tabs, const Target& target, const Mood& mood, int request, const Report& report,
               Outcome& outcome) {
        Watch watch(true);
        startSlowly();
        // For LOST and request 77 the order reads "lose=1&path=game&times=1&message=77", so it
        // strikes that request and only once.
        if (*mood.trouble) _driver.order(mood.trouble + ("&path=game&times=1&message=" + std::to_string(request)));

        // Noted before the first press, as waitingSince needs to know which buttons were enabled
        // then. The place must be open here.
        const Face start = faceOf(*_place.get());
        press(target);
        press(target);
        agreeToAll(target);
        if (!watch.hasAsked || watch.leadsNowhere()) return;
        if (mood.closes && !closesAndOpens(tabs)) return;

        _driver.order("clear=1");
        _driver.wait(ANSWERED);
        watch.tell(report);
        // The last booking with a negative change wins, or else the first of all: of the changes
        // +5, -3 and -2 the third is kept.
        for (const auto& one : _accounts.bookings())
            if (one.change < 0 || !outcome.booked) outcome.booked = one.request;
        _accounts.judgeTakings(report);
        // The place may close during any wait, so it is asked for again before each use.
        if (_place.get())
            _driver.waitFor([&] { return !_place.isCovered() && waitingSince(start).empty(); }, LONGEST_SHOW, SHOWN);
        if (_place.get()) _place.closeWhatCovers();
        // Without a booking the press may just have turned a page, and a window opened anew would
        // rightly look different.
        const bool turnsPage = !outcome.booked && mayTurn(target);
        const bool comesBack = _way.panel && _way.steps.empty();  // to the same, and not to another round
        // A comparison needs a window that is reached without steps and still stands in front;
        // otherwise the second opening could show something else for good reasons.
        const bool canCompare = comesBack && _place.get() && _place.front() == _place.get() && !turnsPage &&
                                !(mood.closes && !tabs.empty());  // its tabs may not have been there yet
        const auto waiting = canCompare ? waitingSince(start) : std::set<std::string>();
        const Face before = canCompare ? steadyFace() : Face();
        if (_place.isCovered() && !findsHome(_driver)) return report.fault("a mask stays for good");
        _accounts.judgePurse(report);
        if (canCompare) judgeFace(before, waiting, tabs, outcome.booked && tabs.empty(), report);
    }

    // Does nothing if the target offers no point to press or is a disabled button, so a second
    // press may have no effect. The pointer rests on the target for a frame first, so that a
    // tooltip can appear and be read before the tap.
    void press(const Target& target) {
        if (!pointOn(*target.object)) return;
        const auto* const button = dynamic_cast<const Button*>(target.object.get());
        if (button && !button->enable()) return;
        _driver.rest();
        _driver.stage().pointerMove(target.at);
        _driver.frame();
        if (_place.get()) _accounts.read.add(*_place.get());
        _accounts.read.add(*Global.game->panelLayer);  // the window beneath may have named the price
        _accounts.read.add(*Global.game->topLayer);    // its tooltip
        _driver.tap(target.at);
        _driver.frame();
    }

    // Looks again and again for ANSWERED milliseconds and agrees to at most four questions. The
    // text of a window is noted before the tap, since the tap may close it: that of a question as
    // asked, that of another window as read.
    void agreeToAll(const Target& target) {
        int questions = 0;
        for (double spent = 0; spent < ANSWERED; spent += GLANCE) {
            if (const auto yes = questions < QUESTIONS ? agreement() : Ref<Button>()) {
                ++questions;
                const uint32_t front = windowsShown().back();
                (isQuestion(front) ? _accounts.asked : _accounts.read).add(*openWindow(front));
                // The point is looked up again for the second tap, because the first may have
                // taken the button away.
                for (int times = 0; times < 2; ++times)
                    if (const auto at = pointOn(*yes)) _driver.tap(*at);
                // Only after the first question, or each new press could bring up the next one.
                if (questions == 1) press(target);
            }
            _driver.wait(GLANCE);
        }
    }

    Face steadyFace() {  // without what changes by itself
        Face face = faceOf(*_place.get());
        _driver.wait(SHOWN);
        if (!_place.get()) return {};
        const Face later = faceOf(*_place.get());
        // Drops texts that changed or vanished between the two looks, as a countdown does.
        // Buttons, ticks, pictures and tabs stay as first seen.
        std::erase_if(face.texts, [&](const auto& text) {
            const auto now = later.texts.find(text.first);
            return now == later.texts.end() || now->second != text.second;
        });
        return face;
    }

    std::set<std::string> waitingSince(const Face& start) const {  // buttons that could be pressed then
        if (!_place.get()) return {};
        std::set<std::string> all;
        // A button waits if it is disabled now but was enabled at the start, at the same path and
        // under the same name. With a new name it counts as another button.
        for (const auto& [place, button] : faceOf(*_place.get()).buttons)
            if (const auto then = start.buttons.find(place);
                !button.second && then != start.buttons.end() && then->second == std::pair(button.first, true))
                all.insert(place);
        return all;
    }

    void judgeFace(const Face& before, const std::set<std::string>& waiting, const Tabs& tabs, bool withTexts,
                   const Report& report) {
        if (!closesAndOpens(tabs)) return;
        _driver.wait(SHOWN);
        const Face fresh = steadyFace();
        if (fresh.chosenTabs != before.chosenTabs) return;  // the deed had led him to another
        // If the fresh window offers the button again, nothing justified keeping it disabled in
        // the old one.
        for (const std::string& place : waiting)
            if (const auto now = fresh.buttons.find(place); now != fresh.buttons.end() && now->second.second)
                report.fault("button \"" + now->second.first + "\" waits until the window is opened again");
        if (!withTexts) return;
        // Only a change of digits is a fault: "Left: 3" against "Left: 2" share the wording "Left:
        // ", whereas a new wording may have its own reasons.
        for (const auto& [place, text] : before.texts)
            if (const auto now = fresh.texts.find(place);
                now != fresh.texts.end() && now->second != text && withoutDigits(now->second) == withoutDigits(text))
                report.fault("shows \"" + text + "\", opened again \"" + now->second + '"');
    }

    Accounts _accounts{_driver};
};

}  // namespace

void visitImpatiently(Driver& driver, const FeatureWay& way, const Report& report) {
    ImpatientPlayer(driver, way).visit(report);
}
