/*
 * Shows the coming groups of a wave as signs that slide from right to left. monsterList builds the
 * signs hidden, battleStart sets the frame count to zero, and move then places each sign from its
 * group's delay and the time counted in frames.
 */
#include "ui/scene/battle/monsterProgressBar.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "runtime/graphics.h"
#include "ui/units/monster.h"
#include "util/textStyle.h"

namespace {

constexpr double WIDTH = 320, HEIGHT = 34;
constexpr int ON_ITS_WAY = 10'000;  // milliseconds along the bar

Ref<Clip> portrait(const MonsterProgressVO& group) {
    const auto clip = ResourceManager::getMovieClip("Monster" + group.imgKey(), "monster" + Monster::domainKey);
    if (!clip) return {};
    clip->playAll(false);
    // Large portraits shrink to 30 pixels, small ones keep their size: a height of 60 gives 0.5.
    // The inner max keeps a clip without height from dividing by zero.
    clip->scale(std::min(1.0, (HEIGHT - 4) / std::max(1.0, clip->height())));
    clip->y = HEIGHT - 3;
    return clip;
}

}  // namespace

MonsterProgressBar::MonsterProgressBar() {
    mouseEnabled = mouseChildren = false;
    graphics().beginFill(0, 0.45);
    graphics().roundRect({0, 0, WIDTH, HEIGHT}, 10);
}

void MonsterProgressBar::monsterList(const std::vector<MonsterProgressVO>& groups) {
    for (const auto& group : _groups) removeChild(group.sign);
    _groups.clear();
    for (const auto& group : groups) {
        const auto sign = make<View>();
        if (const auto clip = portrait(group)) sign->addChild(clip);
        const auto count = make<GameTextField>();
        count->defaultTextFormat(TextStyle::getTextFormat(0xFFFFFF, 12, true));
        count->autoSize(AutoSize::Left);
        count->mytext("x" + std::to_string(group.count));
        count->moveTo({8, HEIGHT - 18});
        sign->addChild(count);
        sign->visible = false;
        addChild(sign);
        _groups.push_back({group.delay, sign});
    }
}

void MonsterProgressBar::battleStart() {
    _frames = 0;
    // Ends an earlier run first, or two would count frames together and the signs would go at
    // double speed.
    _running.end();
    everyFrame(_running, [this] { move(); });
}

void MonsterProgressBar::battleEnd() {
    _running.end();
    monsterList({});
}

void MonsterProgressBar::move() {
    const double now = ++_frames * Global.frameTime;  // by frames, as the monsters come
    alpha = std::ranges::any_of(_groups, [=](const Group& group) { return now < group.delay + ON_ITS_WAY; }) ? 1 : 0;
    for (const auto& [delay, sign] : _groups) {
        // A group with delay 5000 appears at 5000 at the right end, stands at x 145 at 10000,
        // halfway, and is hidden from 15000 on.
        const double way = (now - delay) / ON_ITS_WAY;
        sign->visible = way >= 0 && way < 1;
        sign->x = (WIDTH - 30) * (1 - way);
    }
}
