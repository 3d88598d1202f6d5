#include "roam.h"

#include <random>
#include <stdexcept>

#include "driver.h"
#include "runtime/keys.h"
#include "sight.h"
#include "tour/wayHome.h"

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

private:
    size_t below(size_t count) { return _chance() % count; }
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

}  // namespace

void roam(Driver& driver, double minutes, uint32_t seed) {
    Roamer roamer(driver, seed);
    for (const int64_t end = driver.epoch() + int64_t(minutes * 60'000); driver.epoch() < end;) roamer.act();
    driver.order("clear=1");
    if (!findsHome(driver)) throw std::runtime_error("no way home: the player is left in " + whereabouts());
}
