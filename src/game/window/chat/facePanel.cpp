/*
 * Lays the faces out in a grid on a dark square and, while it is on a stage, listens to presses on
 * that whole stage. A press on a face writes its code into the chat line and closes the panel, and
 * a press elsewhere only closes it.
 */
#include "game/window/chat/facePanel.h"

#include "base/number.h"
#include "game/window/chat/chat.h"
#include "runtime/graphics.h"
#include "runtime/stage.h"
#include "util/chatText.h"

constexpr double SIZE = 150;
constexpr int COLUMNS = 5, ROWS = 4;

FacePanel::FacePanel() {
    graphics().beginFill(0, 0.8);
    graphics().rect({0, 0, SIZE, SIZE});
    for (int face = 1; face <= ChatText::FACES; ++face) {
        const auto icon = make<Container>();
        icon->name = std::to_string(face);
        // Makes the container itself the target of a press, not the image inside, since press()
        // reads the face's number from the target's name.
        icon->mouseChildren = false;
        icon->addChild(make<Image>(ChatText::faceSymbol(face)));
        // Cells are 30 wide and 37.5 high. Face 7 has index 6, so column 1 and row 1, which gives
        // x 33 and y 43.5.
        put(icon, {(face - 1) % COLUMNS * SIZE / COLUMNS + 3, (face - 1) / COLUMNS * SIZE / ROWS + 6});
    }
}

void FacePanel::placed(Stage* stage) {
    // Ends the old listener first, so a move to another stage never leaves two; with a null stage
    // nothing new is started.
    _watching.end();
    if (stage) stage->on(mouse::DOWN, _watching, [this](const Event& event) { press(event); });
}

void FacePanel::press(const Event& event) {
    // The bare background is the panel itself as target, and a press there leaves it open.
    if (event.target == this) return;
    // Holds the panel until the method returns, as removal may drop the last other reference.
    const Ref<FacePanel> self = this;
    if (contains(*event.target)) Chat::instance().addmsg("[f " + event.target->name + "]");
    removeFromParent();
}
