/*
 * Turns a card by squeezing its sheet to no width, exchanging the faces and widening it again. The
 * faces hang half a width to the left of the sheet's origin, so the squeeze runs towards the
 * middle. `_turning` holds a token through both halves.
 */
#include "ui/kit/flipCard.h"

#include "com/zolt/utils/tween.h"
#include "ui/factory/widgetArt.h"

FlipCard::FlipCard(std::string_view backPicture, std::string_view frontPicture, Extent size) {
    _sheet = put(make<View>(), {size.width / 2, 0});
    const auto ground = _sheet->put(back, {-size.width / 2, 0})->picture(backPicture, {}, size);
    if (!ground->picture()) {  // it is there to be pressed
        ground->picture(plainFace(backPicture));
        ground->width(size.width);
        ground->height(size.height);
    }
    _sheet->put(front, {-size.width / 2, 0})->picture(frontPicture, {}, size);
    back->handCursor = true;
    lay(false);
}

void FlipCard::lay(bool up) {
    stopTweens(*_sheet);
    _turning = {};
    _sheet->scaleX = 1;
    front->visible = up;
    back->visible = !up;
}

void FlipCard::turnUp(Life& life, double seconds, Call reveal, Call end) {
    const auto open = [this, &life, seconds, reveal = std::move(reveal), end = std::move(end)] {
        if (reveal) reveal();
        // lay also resets the width and the token, so both are set again after it.
        lay(true);
        _turning = life.token();
        _sheet->scaleX = 0;
        tween(life, *_sheet, seconds / 2, {.scaleX = 1, .end = [this, end] {
                                               // Cleared before `end` is called, so that `end`
                                               // finds the card at rest and may start another turn.
                                               _turning = {};
                                               if (end) end();
                                           }});
    };
    // Stops a turn under way and shows the back at full width first.
    lay(false);
    _turning = life.token();
    tween(life, *_sheet, seconds / 2, {.scaleX = 0, .ease = ease::sineIn, .end = open});
}
