/*
 * Lays the face buttons out in rows of six over a dark backing and gives them all the same
 * handler.
 */
#include "ui/panel/chat/faceCanvas.h"

#include "runtime/graphics.h"
#include "util/chatText.h"

FaceCanvas::FaceCanvas(Button::Handler picked) {
    constexpr int COLUMNS = 6, ROWS = ChatText::FACES / COLUMNS;
    constexpr double STEP = 27, EDGE = 4;
    graphics().beginFill(0x15100c, 0.92);
    graphics().rect({0, 0, COLUMNS * STEP + 2 * EDGE, ROWS * STEP + 2 * EDGE});
    for (int face = 1; face <= ChatText::FACES; ++face) {
        const auto button = make<Button>(ButtonPictures::named(ChatText::faceSymbol(face)), picked);
        button->id = uint32_t(face);
        // Face 8 lands in column 1 of row 1, at 31, 31.
        put(button, {EDGE + (face - 1) % COLUMNS * STEP, EDGE + (face - 1) / COLUMNS * STEP});
    }
}
