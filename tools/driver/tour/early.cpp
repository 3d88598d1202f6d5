/*
 * Presses things while the services' answers are still delayed, and reports what goes otherwise
 * than once the answers are in. visitEarly() opens a feature in two visits, and HastyPlayer plays
 * each press in a trial of its own, early and then filled. Both runs write what was sent, taken
 * and warned of into Notes, and compare() faults what only the early run has. Things that a press
 * brings up are pressed in turn. Early runs are also judged for masks that stay, a wrong purse and
 * buttons left disabled.
 */
#include "early.h"

#include <sys/mman.h>

#include <cstring>
#include <regex>
#include <sstream>

#include "accounts.h"
#include "base/debugLog.h"
#include "com/zolt/global/gameLayers.h"
#include "driver.h"
#include "face.h"
#include "net/message/bag.h"
#include "net/networkView.h"
#include "net/serviceManager.h"
#include "net/wire/messageType.h"
#include "place.h"
#include "trial.h"
#include "ui/component/button.h"
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "watch.h"
#include "wayHome.h"
#include "ways.h"

namespace {

// Milliseconds
constexpr double FLOWN = 350;   // a window stands still
constexpr double GLANCE = 250;  // from one press to the next
constexpr double FILLED = 1200, LONGEST = 15'000;
const std::string SLOW = "slow=2500&path=";

const std::filesystem::path NOWHERE = "/nowhere";  // for the faults of a trial that only sets the standard

constexpr int FRESH = 6;  // what a press brings up: so many kinds are pressed
constexpr int QUESTIONS = 3;

// What a trial tells those that follow it, in words.
class Notes {
public:
    // The mapping is shared, so lines written in a forked process can be read by its parent; _used
    // is an ordinary member and does not cross over. Anonymous pages start as zeros, which end the
    // text for all().
    Notes()
        : _page(static_cast<char*>(mmap(nullptr, SIZE, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0))) {}
    ~Notes() { munmap(_page, SIZE); }
    Notes(const Notes&) = delete;
    Notes& operator=(const Notes&) = delete;

    void add(char kind, std::string line) {
        std::ranges::replace(line, '\n', ' ');
        line = kind + line + '\n';
        // The + 1 keeps a zero behind the last line. A line that does not fit is dropped, and as
        // _used grows all the same, so are the later ones.
        if (_page && _used + line.size() + 1 < SIZE) std::memcpy(_page + _used, line.data(), line.size());
        _used += line.size();
    }
    std::vector<std::string> all(char kind) const {
        std::istringstream lines(_page);
        std::vector<std::string> found;
        for (std::string line; std::getline(lines, line);)
            if (line.front() == kind) found.push_back(line.substr(1));
        return found;
    }
    bool has(char kind, const std::string& line) const { return std::ranges::count(all(kind), line) > 0; }

private:
    static constexpr size_t SIZE = 1 << 20;
    char* _page;
    size_t _used = 0;
};
constexpr char REQUEST = 'Q', TAKEN = 'T', FRESH_THING = 'F', PRESSED = 'P', WARNED = 'W', UNNAMED = 'U';

// At an early press the answers are still delayed; before a filled one, fill() has let them come.
enum class When { early, filled };

// arrive() must have returned true before pressAll(), which needs the place open and still
// waiting. _isNoting decides whether requests enter the notes, and is off where they would not be
// the work of a press.
class HastyPlayer {
public:
    HastyPlayer(Driver& driver, const FeatureWay& way) : _driver(driver), _way(way), _place(driver, way) {
        NetworkView.busy = [this, before = NetworkView.busy](bool is) {
            _isBusy = is;
            before(is);
        };
    }

    // Only the step that opens the place runs slowly: earlier steps get their answers at the usual
    // pace, and slowDown() comes just before the last. Without steps, go() itself is that step.
    bool arrive() {  // true: it is open, and an answer is still on its way
        Watch watch(true);
        listen(_chatter);
        _isNoting = true;
        if (_way.steps.empty()) {
            slowDown();
            _way.go();
        } else {
            _way.go();
            for (size_t i = 0; i < _way.steps.size(); ++i) {
                _driver.frame();
                if (i + 1 == _way.steps.size()) {
                    _driver.wait(FILLED);
                    slowDown();
                }
                _driver.run(readStep(_way.steps[i]));
            }
        }
        _driver.frame();
        const bool isThere =
            _driver.waitFor([&] { return _place.get() && !pressablesOn(*_place.get()).empty(); }, LONGEST / 2);
        if (!isThere) return false;
        const auto stands = [&] { return _place.get() ? _place.get()->toStage()(Box{0, 0, 1, 1}).centre() : Point{}; };
        // Waits for the window to stop moving. It may also stand still before its flight begins,
        // so spent must exceed 175 ms: it runs 0, 83, 167, 250, and the fourth round is the first
        // that may stop. Past 1400 ms the loop ends regardless.
        for (double spent = 0; spent < 4 * FLOWN; spent += GLANCE / 3) {
            const Point before = stands();
            _driver.wait(GLANCE / 3);
            if (std::hypot(stands().x - before.x, stands().y - before.y) < 0.5 && spent > FLOWN / 2) break;
        }
        _isNoting = false;
        return _place.get() && watch.hasAsked && _isBusy;
    }

    void chooseOthersAndLeave() {  // a first visit, which the second shall not remember
        _driver.take(_way);
        _driver.wait(FILLED);
        if (!_place.get()) return;
        std::map<std::string, std::vector<Target>> kinds;
        for (const Target& one : targetsOn(*_place.get()))
            if (one.isEnabled && !leadsOut(one) && mayTurn(one)) kinds[classOf(*one.object)].push_back(one);
        for (const auto& [kind, all] : kinds) {
            // Of tabs the last is taken, of other kinds the second: with three alike min(1, 2)
            // gives index 1, with a lone one min(1, 0) gives 0.
            const Target& other = kind.find("Tab") != kind.npos ? all.back() : all[std::min<size_t>(1, all.size() - 1)];
            if (!_place.get()) break;
            if (const auto at = pointOn(*other.object)) _driver.tap(*at);
            _driver.wait(FILLED);
            _place.closeWhatCovers();
        }
        _place.closeAll();
        _driver.wait(GLANCE);
    }

    void pressAll(const Report& report) {
        if (!_place.get() || holdsSocket()) return;
        // Nothing is pressed in this trial. Requests that come by themselves land in _chatter,
        // which compare() leaves out, so it has to run before the first tryOut().
        trial(_driver, Report(NOWHERE), [&](Outcome&) {  // what it asks anyway
            Watch watch(true);
            listen(_chatter);
            _isNoting = true;
            fill(true);
            _driver.wait(GLANCE);
        });
        std::set<std::string> kinds;
        for (const Target& target : targetsOn(*_place.get()))
            if (target.isEnabled && !leadsOut(target) && kinds.insert(target.names.front()).second)
                tryOut(report, target);
    }

private:
    struct Second {
        std::string name;
        When when = When::early;
    };

    // The early run comes first: if it does not finish or could press nothing, there is nothing to
    // compare. Each new thing is then pressed at once and after filling, and each of these is held
    // against a run whose first press was a filled one. That makes at most 2 + 6 * 2 * 2 = 26
    // trials for one target.
    void tryOut(const Report& report, const Target& target) {
        const Report here = report.after(target.deed);
        Notes early;
        if (!play(here, target, When::early, nullptr, early).isOver) return;
        if (early.all(PRESSED).empty()) return;
        Notes filled;
        play(Report(NOWHERE), target, When::filled, nullptr, filled);
        compare(here, early, filled);

        int pressed = 0;
        for (const std::string& name : early.all(FRESH_THING)) {
            if (++pressed > FRESH) break;
            for (const When when : {When::early, When::filled}) {
                const Second second{name, when};
                const Report then =
                    here.after((when == When::early ? "at once \"" : "once all is there \"") + name + '"');
                Notes notes;
                play(then, target, When::early, &second, notes);
                if (notes.all(REQUEST).empty() && notes.all(TAKEN).empty()) continue;
                Notes usual;
                play(Report(NOWHERE), target, When::filled, &second, usual);
                compare(then, notes, usual);
            }
        }
    }

    void compare(const Report& report, const Notes& early, const Notes& filled) const {
        const bool isUsual = !filled.all(PRESSED).empty();
        const std::string usual = isUsual ? "" : " (which can't be pressed later)";
        // Requests are compared as whole lines. If the early run sent "X 1 5" and the filled one
        // "X 1 6", others becomes " 1 6" and the fault reads "sends X 1 5, later 1 6"; without any
        // X it ends in "later nothing".
        for (const std::string& request : early.all(REQUEST)) {
            if (filled.has(REQUEST, request) || _chatter.has(REQUEST, request)) continue;
            const std::string name = request.substr(0, request.find(' '));
            std::string others;
            for (const std::string& other : filled.all(REQUEST))
                if (other.starts_with(name + ' ')) others += other.substr(name.size());
            report.fault("sends " + request + (others.empty() ? ", later nothing" : ", later" + others) + usual);
        }
        for (const std::string& taken : early.all(TAKEN))
            if (!filled.has(TAKEN, taken)) report.fault("takes " + taken + ", later not" + usual);
        for (const std::string& taken : early.all(UNNAMED))
            if (!filled.has(UNNAMED, taken)) report.fault("takes " + taken + ", which was not named yet" + usual);
        for (const std::string& warned : early.all(WARNED))
            if (!filled.has(WARNED, warned)) report.fault("error tip \"" + warned + '"' + usual);
    }

    // Makes one press, or two if second is given, and hands its findings back through notes.
    // PRESSED is added only once the press under test can be made, so its absence tells the caller
    // that this run is no standard.
    Outcome play(const Report& report, const Target& first, When whenFirst, const Second* second, Notes& notes) {
        return trial(_driver, report, [&](Outcome&) {
            Watch watch(true);
            NetworkView.errorTip = [&](std::string_view text, int) { notes.add(WARNED, std::string(text)); };
            listen(notes);
            _accounts.open();
            // Taken before the press, because waitingSince() needs to know which buttons were
            // enabled then.
            const Face start = faceOf(*_place.get());
            _driver.order("clear=1");
            slowDown();  // the trial before has ended it
            if (whenFirst == When::filled) fill(true);

            std::set<const DisplayObject*> known;
            for (const Seen& seen : seenOn(_driver.stage())) known.insert(seen.object);
            const int scene = SceneType.curType;
            _isNoting = true;
            if (!press(first)) return;
            if (!second) notes.add(PRESSED, "");
            _driver.wait(GLANCE);
            std::map<std::string, Ref<DisplayObject>> fresh;
            // After a change of scene nothing is collected. Of several things with the same
            // leading name the first in the order of reading is kept, and a later run finds it
            // again by that name.
            if (SceneType.curType == scene)
                for (const Pressable& one : pressablesOn(_driver.stage()))
                    if (one.isEnabled && !known.contains(one.object.get()) && !leadsOut(one) && !isFace(*one.object))
                        fresh.try_emplace(one.names.front(), one.object);
            if (!second) {
                for (const auto& one : fresh) notes.add(FRESH_THING, one.first);
            } else {
                const auto found = fresh.find(second->name);
                if (found == fresh.end()) return;
                // What the filling itself sends is not the work of the press.
                _isNoting = false;
                if (second->when == When::filled) fill(true);
                _isNoting = true;
                const auto at = pointOn(*found->second);
                const auto* const button = dynamic_cast<const Button*>(found->second.get());
                if (!at || (button && !button->enable())) return;
                notes.add(PRESSED, "");
                readAll();
                _driver.tap(*at);
                _driver.wait(GLANCE);
                agreeToAll();
            }
            // Requests from here on follow from late answers and are not noted. The ledger is read
            // after fill(), which has given those answers time to come.
            _isNoting = false;
            _driver.order("clear=1");
            fill(false);
            watch.tell(report);
            const auto bookings = _accounts.bookings();
            for (const auto& one : bookings)
                if (one.change < 0) {
                    const std::string taken =
                        std::to_string(-one.change) + " " + one.thing + " for " + MessageType::className(one.request);
                    notes.add(TAKEN, taken);
                    // A loss of 50 looks for the figure 50 in the questions and the windows, and
                    // is unnamed only if neither showed it.
                    if (!_accounts.asked.name(-one.change) && !_accounts.read.name(-one.change))
                        notes.add(UNNAMED, taken);
                }
            if (whenFirst == When::filled) return;
            // Worked out before the steps below can leave, reload or close the place. Since it
            // stays empty unless bookings is empty, the reload in judgePurse() and the reopening
            // in judgeWaiting() never meet in one run.
            const auto waiting = bookings.empty() && !turnsPages(first) ? waitingSince(start) : std::set<std::string>();
            if (_place.isCovered() && !_driver.waitFor([&] { return !_place.isCovered(); }, LONGEST) &&
                !findsHome(_driver))
                return report.fault("a mask stays for good");
            if (!bookings.empty()) _accounts.judgePurse(report);
            if (!waiting.empty()) judgeWaiting(waiting, report);
        });
    }

    // A request is the rest of a log line after SENT. If the log worded that differently, none
    // would be noted and compare() would find none. The hook refers to notes, which must outlive
    // it.
    void listen(Notes& notes) {
        debugLog = [&, hear = debugLog](std::string_view line) {
            static constexpr std::string_view SENT = "发送消息：";
            if (_isNoting && line.starts_with(SENT) && line.find("GetToken") == line.npos)
                notes.add(REQUEST, std::string(line.substr(SENT.size())));
            hear(line);
        };
    }

    static bool isFace(const DisplayObject& one) { return Global.game->faceLayer->contains(one); }

    void slowDown() {
        for (const char* const path : {"game", "side"}) _driver.order(SLOW + path);
    }

    void fill(bool slowAgain) {  // all answers come, and what they ask for in turn
        _driver.order("clear=1");
        // A little longer than the 2500 in SLOW, so that answers already delayed get through. Then
        // the busy sign has up to 5000 ms to go out, and the windows get 1200 ms to show what
        // came.
        _driver.wait(2700);
        _driver.waitFor([&] { return !_isBusy; }, LONGEST / 3, 100);
        _driver.wait(FILLED);
        if (slowAgain) slowDown();
    }

    // Has to run before the tap, which may close a window or change the figures in it.
    void readAll() {
        if (_place.get()) _accounts.read.add(*_place.get());
        _accounts.read.add(*Global.game->panelLayer);
        _accounts.read.add(*Global.game->topLayer);
    }

    bool press(const Target& target) {
        Ref<DisplayObject> object = target.object;
        // If the object can no longer be reached, one whose point lies within 6 units of the old
        // point is pressed instead.
        if (!pointOn(*object) && _place.get())  // another stands in its place
            for (const Target& one : targetsOn(*_place.get()))
                if (std::hypot(one.at.x - target.at.x, one.at.y - target.at.y) < 6) object = one.object;
        const auto before = pointOn(*object);
        if (!before) return false;
        // The pointer arrives a frame ahead of the tap, as hovering can change or move the object;
        // hence the second look at its point and at enable().
        _driver.stage().pointerMove(*before);
        _driver.frame();
        const auto at = pointOn(*object);
        const auto* const button = dynamic_cast<const Button*>(object.get());
        if (!at || (button && !button->enable())) return false;
        readAll();
        _driver.tap(*at);
        return true;
    }

    // Each round takes the window opened last and stops if there is none or it is the place
    // itself. Its figures are read before the tap, since agreeing may close it. Names are searched
    // without regard to case, so "btnSure" counts through "sure".
    void agreeToAll() {
        static const std::regex yes("sure|submit|confirm|Đồng Ý", std::regex::icase);
        for (int asked = 0; asked < QUESTIONS; ++asked) {
            const auto open = windowsShown();
            BasePanel* const front = open.empty() ? nullptr : openWindow(open.back());
            if (!front || front == _place.get()) return;
            _accounts.read.add(*front);
            if (isQuestion(open.back())) _accounts.asked.add(*front);
            const auto all = pressablesOn(*front);
            const auto found = std::ranges::find_if(all, [](const Pressable& one) {
                return one.isEnabled &&
                       std::ranges::any_of(one.names, [](const auto& name) { return std::regex_search(name, yes); });
            });
            if (found == all.end()) return;
            _driver.tap(found->at);
            _driver.wait(GLANCE);
        }
    }

    static bool mayTurn(const Target& target) {
        if (!dynamic_cast<const Button*>(target.object.get())) return true;
        return dynamic_cast<const ButtonTab*>(target.object.get());
    }

    // The pressed object may lie deep inside a PageButton, so all its owners are looked through.
    static bool turnsPages(const Target& target) {
        for (const Container* owner = target.object->parent(); owner; owner = owner->parent())
            if (dynamic_cast<const PageButton*>(owner)) return true;
        return dynamic_cast<const ButtonTab*>(target.object.get());
    }

    // Finds buttons that were enabled in start and are disabled now, at the same place and under
    // the same name. One whose name has changked is left out.
    std::set<std::string> waitingSince(const Face& start) const {
        if (!_place.get()) return {};
        std::set<std::string> all;
        for (const auto& [place, button] : faceOf(*_place.get()).buttons)
            if (const auto then = start.buttons.find(place);
                !button.second && then != start.buttons.end() && then->second == std::pair(button.first, true))
                all.insert(place);
        return all;
    }

    // Opens the place anew: a button that is enabled there was kept disabled only by the old
    // window, while one still disabled is taken to be rightly so. If the way can't be taken again,
    // no verdict is given.
    void judgeWaiting(const std::set<std::string>& waiting, const Report& report) {
        _place.closeAll();
        try {
            _driver.take(_way);
        } catch (const std::runtime_error&) {
            return;
        }
        _driver.wait(2 * FILLED);
        if (!_place.get()) return;
        const Face fresh = faceOf(*_place.get());
        for (const std::string& place : waiting)
            if (const auto now = fresh.buttons.find(place); now != fresh.buttons.end() && now->second.second)
                report.fault("button \"" + now->second.first + "\" waits until the window is opened again");
    }

    Driver& _driver;
    const FeatureWay& _way;
    const Place _place;
    Accounts _accounts{_driver};
    Notes _chatter;
    bool _isBusy = false, _isNoting = false;
};

}  // namespace

// Each visit is a trial of its own. The second first uses the place and leaves it, so that
// whatever the client keeps from then can show. If arrive() finds nothing open and still waiting,
// there is no early press to make. The order after the trial lifts the delays, also when the visit
// ended early.
void visitEarly(Driver& driver, const FeatureWay& way, const Report& report) {
    for (const bool isSecondVisit : {false, true}) {
        const Report visit = isSecondVisit ? report.after("second visit") : report;
        trial(driver, visit, [&](Outcome&) {
            driver.prepare(way);
            send(CG_Get_Item_ListMessage{});  // the way may have given him some
            driver.wait(GLANCE);
            HastyPlayer player(driver, way);
            try {
                if (isSecondVisit) player.chooseOthersAndLeave();
                if (!player.arrive()) return;
            } catch (const std::runtime_error&) {  // the first visit may have used up what the way needs
                return;
            }
            player.pressAll(visit);
        });
        driver.order("clear=1");
    }
}
