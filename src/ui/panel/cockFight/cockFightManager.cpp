/*
 * Keeps a bout going with a one-second timer that runs while the player waits for a room or a bout
 * is under way. Each tick counts down the preparation, tells the listeners, polls the server and,
 * once the fight is on, asks for its result. Any change that starts or ends this work has to be
 * followed by poll(), which switches the timer.
 */
#include "ui/panel/cockFight/cockFightManager.h"

#include "com/zolt/events/eventManager.h"
#include "data/cockFight.h"
#include "globals/userData.h"
#include "ui/common/received.h"
#include "ui/kit/offer.h"
#include "ui/kit/window.h"

namespace {
const ReplyTo<&CockFightManager::finish> onResult;
}

void CockFightManager::waitForRoom() {
    _isWaiting = true;
    poll();
}

// Returns at once when no wait is on. The match panel answers the event below by calling this
// again, and without that check the two would call each other endlessly.
void CockFightManager::stopWaiting() {
    if (!std::exchange(_isWaiting, false)) return;
    poll();
    EventManager::dispatchEvent(GameEvent(COCK_FIGHT_TIMER));
}

void CockFightManager::prepare(int seconds) {
    _time = std::max(0, seconds);
    _answersWithoutResult = 0;
    _isDecided = _isWaiting = false;
    _timer.stop();  // its first second begins now
    enter(PREPARING);
}

void CockFightManager::finish(const GC_CHICKEN_WAR_ENDMessage& result) {
    if (_isDecided || result.places.size() != COCKS_A_BOUT) return;  // told once more, or not decided yet
    enter(IDLE);
    _isDecided = true;
    // The player's own prize is held back until the fight has been shown: with four cocks, 0.5 + 2
    // * 3 + 2.5 = 9 seconds.
    for (const auto& place : result.places)
        if (const auto* const row = cockFightData().find(place.reward); row && place.uid == UserData.uId)
            after(_life, CockFightTimes::WHOLE * 1000, [this, prize = row->reward] {
                whenFree(_life, [prize] { showReceived({prize}); });  // he may have begun one since
            });
}

void CockFightManager::enter(State state) {
    _state = state;
    poll();
}

void CockFightManager::poll() { _timer.holds(_life, _isWaiting || _state != IDLE); }

// After prepare(10) the tenth tick brings _time to 0, switches to FIGHTING and asks for the result
// in the same pass.
void CockFightManager::tick() {
    if (_state == PREPARING && --_time <= 0) _state = FIGHTING;
    EventManager::dispatchEvent(GameEvent(COCK_FIGHT_TIMER));
    send(CG_CHICKEN_PER_GETMessage{}, _life, {.refused = [this](int feedback) {
             if (PollWhile::isOver(feedback)) stopWaiting();
         }});
    if (_state == FIGHTING) askForResult();
}

// Gives up after ten answers that leave the bout undecided, so that the timer cannot run on
// forever. Answers that come after finish() has left FIGHTING are not counted.
void CockFightManager::askForResult() {
    constexpr int PATIENCE = 10;
    const auto answered = [this] {
        if (_state == FIGHTING && ++_answersWithoutResult == PATIENCE) enter(IDLE);
    };
    const auto refused = [answered](int feedback) {
        if (feedback != Feedback::LOST) answered();  // while the line is broken, the bout goes on
    };
    send(CG_CHICKEN_WAR_ENDMessage{}, _life, {.done = answered, .refused = refused});
}
