/*
 * Feeds touches to the stage's single pointer: each new finger takes it over, and moves or lifts
 * of other fingers are ignored.
 */
#include "runtime/fingers.h"

#include "base/clock.h"
#include "runtime/stage.h"

void Fingers::down(Stage& stage, Id finger, Point at) {
    constexpr double TAP = 300;
    const double before = std::exchange(_since, clockMilliseconds());
    // A finger landing 200 ms after the last one completes the press still held; after 400 ms that
    // press is dropped.
    if (_pointer && _since - before < TAP)
        stage.pointerUp(stage.pointer(), true);
    else if (_pointer)
        stage.dropPress();  // the hand that holds the machine means nothing by it
    _pointer = finger;
    stage.pointerDown(at, true);
}
void Fingers::move(Stage& stage, Id finger, Point at) const {
    if (_pointer == finger) stage.pointerMove(at, true);
}
void Fingers::up(Stage& stage, Id finger, Point at) {
    if (_pointer != finger) return;
    _pointer.reset();
    stage.pointerUp(at, true);
}
