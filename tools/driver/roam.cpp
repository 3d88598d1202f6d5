/*
 * Plays the client by chance, or follows its tutorial with whims in between. Roamer turns random
 * numbers into one deed and one pause at a time; roam repeats that until the driver's clock has
 * gone on far enough, while Pupil uses a Roamer for its whims and otherwise taps where the
 * tutorial points. Each Roamer has one seeded generator, so the number and order of draws are part
 * of what a seed repeats.
 */
#include "roam.h"

#include <random>
#include <stdexcept>

#include "driver.h"
#include "globals/userData.h"
#include "runtime/keys.h"
#include "sight.h"
#include "tour/wayHome.h"
#include "ui/common/newGuide.h"
#include "ui/map/allHeroes.h"
#include "ui/scene/sceneType.h"

namespace {

// A value that stands here twice is drawn twice as often: 200 makes two of nine pauses.
constexpr double PAUSES[]{0, 0, 40, 200, 200, 700, 700, 1500, 4000};
constexpr int KEYS[]{key::Enter, key::Escape, key::Backspace, key::Tab, key::Space, key::Left, key::Up, '1', '2', '3'};
constexpr const char* TEXTS[]{"0", "7", "-1", "99999999999", "Triệu Vân", "<b>{0}</b>", " "};
constexpr const char* TROUBLES[]{"refuse=-1", "cut=1", "damage=1", "slow=3000", "silent=1"};

class Roamer {
public:
    Roamer(Driver& driver, uint32_t seed) : _driver(driver), _stage(driver.stage()), _chance(seed) {}

    void act() {
        // Of 100 deeds, by these bounds, 75 are presses, 8 taps anywhere, 3 drags, 4 keys, 3
        // texts, 4 troubles and 3 just a picture.
        const size_t deed = below(100);
        if (deed < 75)
            press();
        else if (deed < 83)
            _driver.tap(anywhere());
        else if (deed < 86)
            drag();
        else if (deed < 90)
            hit(oneOf(KEYS));
        else if (deed < 93)
            _stage.typed(oneOf(TEXTS));
        else if (deed < 97)
            _driver.order(oneOf(TROUBLES) + std::string("&path=game&times=1"));
        else
            _driver.draw();
        _driver.wait(oneOf(PAUSES));
    }

    // mt19937 gives the same numbers with every standard library, and a plain remainder keeps
    // that, while the library's distributions may differ. The count must not be 0.
    size_t below(size_t count) { return _chance() % count; }

private:
    template <class Thing, size_t COUNT>
    Thing oneOf(const Thing (&things)[COUNT]) {
        return things[below(COUNT)];
    }
    Point anywhere() { return {double(below(size_t(_stage.stageWidth))), double(below(size_t(_stage.stageHeight)))}; }

    void press() {
        const auto all = pressablesOn(_stage);
        if (all.empty()) return;
        const Pressable* one = &all[below(all.size())];
        // The second draw stands even if it leads out too: with one exit among ten things, one
        // press in a hundred takes it.
        if (leadsOut(*one)) one = &all[below(all.size())];  // he stays a while
        _driver.tap(one->at);
    }
    void drag() {
        // Drawn in a statement of its own, since the order in which a call's arguments are
        // evaluated isn't fixed.
        const Point from = anywhere();
        _driver.drag(from, anywhere());
    }
    void hit(int code) {
        _stage.keyDown(code);
        _stage.keyUp(code);
    }

    Driver& _driver;
    Stage& _stage;
    std::mt19937 _chance;
};

bool teaches() { return NewGuide::getInstance().isOpen() && NewGuide::getInstance().visible; }

class Pupil {
public:
    Pupil(Driver& driver, uint32_t seed) : _driver(driver), _chance(driver, seed) {}

    void learn(int step) {
        while (!hasLearnt(step)) {
            noteLesson();
            if (_whims && _chance.below(2))
                followWhim();
            else
                obey();
        }
    }

private:
    using Lesson = std::pair<int32_t, SideGuide>;
    static constexpr double READING = 1500;

    static Lesson lesson() { return {UserData.newGuidIndex, NewGuide::getInstance().sideGuide}; }
    static bool hasLearnt(int step) {
        const auto [reached, beside] = lesson();
        return reached >= step && (beside == SideGuide::none || SceneType.curType == SceneType.BATTLE);
    }
    void noteLesson() {
        constexpr int64_t PATIENCE = 600'000;
        constexpr size_t WHIMS = 12;
        // Whims, tries, payments and patience belong to one lesson, so they start anew when the
        // step or the side guide changes: up to 11 whims, and ten minutes of the driver's clock.
        if (std::exchange(_lesson, lesson()) == lesson()) return;
        _whims = _chance.below(WHIMS);
        _tries = _payments = 0;
        _end = _driver.epoch() + PATIENCE;
    }

    void followWhim() {
        --_whims;
        _chance.act();
        _driver.wait(100);  // nobody is quicker
    }
    void obey() {
        constexpr size_t IN_VAIN = 10;
        // On each tenth try within a lesson, unless in battle, he goes home and helps himself
        // before he looks for the next instruction.
        if (++_tries % IN_VAIN == 0 && SceneType.curType != SceneType.BATTLE) helpHimself();
        if (isTold())
            doAsTold();
        else
            findsHome(_driver);
        if (_payments > 1) fail("has him pay twice");
        if (_driver.epoch() > _end) fail("doesn't go on");
    }
    bool isTold() { return SceneType.curType == SceneType.BATTLE || _driver.waitFor(teaches, 2 * READING); }
    void doAsTold() {
        const uint32_t gold = UserData.gold;
        const Point middle{_driver.stage().stageWidth / 2, _driver.stage().stageHeight / 2};
        _driver.rest();
        _driver.tap(whereTheTutorialPoints().value_or(middle));
        _driver.wait(READING);
        // The purse is compared only after the READING pause, so that a reply which takes a moment
        // still counts for this tap.
        if (UserData.gold < gold) ++_payments;
    }
    void helpHimself() {
        findsHome(_driver);
        MapManager::getAllHeroToShangZhen();  // he may have been told that he has no tower
        const Point sword{_driver.stage().stageWidth - 56, 485};
        if (!_driver.waitFor(teaches, 2 * READING)) _driver.tap(sword);  // the lesson's end has been refused
    }
    void fail(const std::string& fault) const {
        throw std::runtime_error("lesson " + std::to_string(_lesson.first) + " " + fault + ": " + whereabouts());
    }

    Driver& _driver;
    Roamer _chance;
    Lesson _lesson{};
    size_t _whims = 0, _tries = 0, _payments = 0;  // in this lesson
    int64_t _end = 0;                              // of his patience
};

}  // namespace

void learn(Driver& driver, int step, uint32_t seed) { Pupil(driver, seed).learn(step); }

void roam(Driver& driver, double minutes, uint32_t seed) {
    Roamer roamer(driver, seed);
    // The time is that of driver.epoch() in milliseconds, so half a minute is 30,000; the last
    // deed may run past the end.
    for (const int64_t end = driver.epoch() + int64_t(minutes * 60'000); driver.epoch() < end;) roamer.act();
    driver.order("clear=1");
    if (!findsHome(driver)) throw std::runtime_error("no way home: the player is left in " + whereabouts());
}
