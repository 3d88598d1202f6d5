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

constexpr double PAUSES[]{0, 0, 40, 200, 200, 700, 700, 1500, 4000};
constexpr int KEYS[]{key::Enter, key::Escape, key::Backspace, key::Tab, key::Space, key::Left, key::Up, '1', '2', '3'};
constexpr const char* TEXTS[]{"0", "7", "-1", "99999999999", "Triệu Vân", "<b>{0}</b>", " "};
constexpr const char* TROUBLES[]{"refuse=-1", "cut=1", "damage=1", "slow=3000", "silent=1"};

class Roamer {
public:
    Roamer(Driver& driver, uint32_t seed) : _driver(driver), _stage(driver.stage()), _chance(seed) {}

    void act() {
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
        if (leadsOut(*one)) one = &all[below(all.size())];  // he stays a while
        _driver.tap(one->at);
    }
    void drag() {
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

constexpr double READING = 1500;

bool obey(Driver& driver) {  // false: nobody has told him anything
    const bool isSpokenTo = teaches() || SceneType.curType == SceneType.BATTLE;
    if (!isSpokenTo && !driver.waitFor(teaches, 2 * READING)) {
        findsHome(driver);
        return false;
    }
    const Point middle{driver.stage().stageWidth / 2, driver.stage().stageHeight / 2};
    driver.rest();
    const auto place = whereTheTutorialPoints();
    driver.tap(place.value_or(middle));
    driver.wait(READING);
    return true;
}

}  // namespace

void learn(Driver& driver, int step, uint32_t seed) {
    constexpr int64_t PATIENCE = 600'000;
    constexpr size_t WHIMS = 12, IN_VAIN = 10;
    const auto& guide = NewGuide::getInstance();
    Roamer pupil(driver, seed);
    std::pair<int32_t, SideGuide> lesson{};
    size_t whims = 0, obeyed = 0, payments = 0;
    int64_t end = 0;
    const auto isOver = [&] {
        const bool ignoresSideLesson = SceneType.curType == SceneType.BATTLE;
        return UserData.newGuidIndex >= step && (guide.sideGuide == SideGuide::none || ignoresSideLesson);
    };
    while (!isOver()) {
        const std::pair present{UserData.newGuidIndex, guide.sideGuide};
        if (std::exchange(lesson, present) != present) {
            whims = pupil.below(WHIMS);
            obeyed = payments = 0;
            end = driver.epoch() + PATIENCE;
        }
        if (whims && pupil.below(2)) {
            --whims;
            pupil.act();
            driver.wait(100);  // nobody is quicker
            continue;
        }
        if (++obeyed % IN_VAIN == 0 && SceneType.curType != SceneType.BATTLE) {
            findsHome(driver);
            MapManager::getAllHeroToShangZhen();  // he may have been told that he has no tower
            const Point sword{driver.stage().stageWidth - 56, 485};
            if (!driver.waitFor(teaches, 2 * READING)) driver.tap(sword);  // the lesson's end has been refused
        }
        const uint32_t gold = UserData.gold;
        payments += obey(driver) && UserData.gold < gold;
        const char* const fault = payments > 1           ? " has him pay twice: "
                                  : driver.epoch() > end ? " doesn't go on: "
                                                         : "";
        if (*fault) throw std::runtime_error("lesson " + std::to_string(lesson.first) + fault + whereabouts());
    }
}

void roam(Driver& driver, double minutes, uint32_t seed) {
    Roamer roamer(driver, seed);
    for (const int64_t end = driver.epoch() + int64_t(minutes * 60'000); driver.epoch() < end;) roamer.act();
    driver.order("clear=1");
    if (!findsHome(driver)) throw std::runtime_error("no way home: the player is left in " + whereabouts());
}
