/*
 * Fills a wide garden with strolling people and opens an activity when its house is chosen.
 * enter() sets walkers on three paths, and each starts its next walk when the last one ends. An
 * arrow at the edge shows where more of the garden lies, and released() turns or hides it by the
 * position of the ground. clear() takes down the walkers and the arrow, which enter() makes anew
 * on each visit.
 */
#include "base/clock.h"
#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/tween.h"
#include "globals/userData.h"
#include "manager/link/closed.h"
#include "manager/link/daily.h"
#include "manager/link/festivals.h"
#include "manager/link/lotteries.h"
#include "manager/link/shops.h"
#include "manager/tooltipManager.h"
#include "ui/common/autoTip.h"
#include "ui/component/backButtton.h"
#include "ui/kit/panScene.h"
#include "ui/uiManager.h"

namespace {

using namespace LinkManager;

// A house stands for an activity, and is open while that is; the tavern always is.
struct GardenHouse {
    std::string_view name;
    int activity;  // 0: none
    void (*enter)();
};
// Wraps a link in a plain function, because the table below holds function pointers and a link may
// be an object that is merely callable.
template <auto& way>
void go() {
    way();
}
// The names must equal those that chosen() receives; a house under another name would not react.
constexpr GardenHouse HOUSES[]{{"thankDay", 304, go<tonewDaysignPanel>}, {"billion", 378, go<toActBillionPanel>},
                               {"redRob", 379, go<toActRedRobPanel>},    {"discount", 374, go<toDiscountPanel>},
                               {"red", 321, go<toReturnGoldPanel>},      {"Couplet", 243, go<toCoupletPanel>},
                               {"bossBag", 332, go<toLiuBossPanel>},     {"Pub", 0, go<toPub>}};

struct Path {
    Point start, end;
};
constexpr Path PATHS[]{{{130, 528}, {852, 341}}, {{1024, 379}, {1869, 574}}, {{2144, 563}, {2796, 231}}};
constexpr int WALKERS = 3;    // on each path
constexpr double SPEED = 20;  // pixels to the side in a second
constexpr int LOOKS = 7;      // of people

constexpr double NEAR = 200;  // the arrow turns round this close to the right end

// People stroll in the garden between the ways into several activities.
class GardenScene final : public PanScene {
public:
    void enter() override {
        UIManager::backNomalButton().show(*this, {Global.GAME_WIDTH() - 90.0, Global.GAME_HEIGHT - 90.0});
        showPlace("GardenEffect");
        for (const auto& path : PATHS)
            for (int i = 0; i < WALKERS; ++i) appear(path);
        _arrow = clip({"GardenArrow", "GardenEffect"});
        _arrow->mouseEnabled = _arrow->mouseChildren = false;
        point(1);
    }
    void clear() override {
        TooltipManager::closeTip();
        // _peopleList keeps the walkers alive for their tweens, which hold bare references to
        // them, so it is emptied only here.
        for (const auto& walker : _peopleList) walker->removeFromParent();
        _peopleList.clear();
        _arrow->removeFromParent();
        _arrow = {};
        PanScene::clear();
    }

private:
    void arrived() override {
        // The picture may move left by as much as it is wider than the stage: 3000 on a stage of
        // 1000 gives x from -2000 to 0. A narrower picture gives 0 and cannot move.
        const double over = std::max(0.0, _picture->width() - Global.GAME_WIDTH());
        _reach = {-over, 0, over, 0};
        _ground->moveTo({});
    }

    void appear(const Path& path) {
        const auto walker = clip({"GardenPeople" + std::to_string(1 + int(randomNumber() * LOOKS)), "GardenEffect"});
        // One random part serves for x and y, which keeps the walker on the line. On the first
        // path 0.5 gives 491, 435.
        const double part = randomNumber();
        walker->moveTo({path.start.x + std::trunc((path.end.x - path.start.x) * part),
                        path.start.y + std::trunc((path.end.y - path.start.y) * part)});
        walker->mouseEnabled = walker->mouseChildren = false;
        _ground->addChild(walker);
        _peopleList.push_back(walker);
        walk(*walker, path);
    }
    void walk(Clip& walker, const Path& path) {
        const bool back = randomNumber() < 0.5;
        const Point goal = back ? path.start : path.end;
        walker.scaleX = back ? -1 : 1;
        // The time follows from the sideways distance alone: 200 pixels take 10 seconds, whatever
        // the slope. The path may be held by reference because PATHS is static.
        tween(current, walker, std::abs(goal.x - walker.x) / SPEED,
              {.x = goal.x, .y = goal.y, .ease = ease::linear, .end = [this, &walker, &path] { walk(walker, path); }});
    }

    // With a reach of 2000 the arrow points right at x = 0 and left below -1800; in between it is
    // removed, until point() puts it back.
    void released() override {
        if (_ground->x >= 0)
            point(1);
        else if (_ground->x < NEAR - _reach.width)
            point(-1);
        else
            removeChild(_arrow);
    }
    void point(int side) {  // to the garden that is out of sight
        _arrow->scaleX = side;
        const double width = Global.GAME_WIDTH();
        put(_arrow, {side > 0 ? width : 0.0, Global.GAME_HEIGHT / 2.0});
    }

    // Names that are not in the table are ignored. Activity 0 skips the test, so the tavern opens
    // at any time.
    void chosen(std::string_view name) override {
        const auto* const house = std::ranges::find(HOUSES, name, &GardenHouse::name);
        if (house == std::end(HOUSES)) return;
        if (house->activity && !UserData.hasActivity(house->activity))
            return AutoTip::alert(getString("superBoss_not_in_active"));
        house->enter();
    }

    std::vector<Ref<Clip>> _peopleList;
    Ref<Clip> _arrow;
};
const SceneEntry<GardenScene> entry{SceneType.GARDEN_SCENE};

}  // namespace
