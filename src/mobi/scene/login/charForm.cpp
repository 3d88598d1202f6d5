/*
 * Lets a player who has no character yet pick a picture and a name, and asks the login service to
 * create it. LoginForm hands over the ticket through setInfo before it shows this form, and
 * onCreate sends that ticket back with the choice. The answer decides the way on: into the game
 * through LoadingScene, back to LoginForm, or an error shown here.
 */
#include "mobi/scene/login/charForm.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "data/row.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/loadingScene.h"
#include "mobi/scene/login/loginForm.h"
#include "mobi/scene/startLoader.h"
#include "runtime/graphics.h"
#include "ui/component/gameTextField.h"

namespace {

constexpr int AVATARS = 10, COLUMNS = 5, FIRST_CODE = 1001;
constexpr double BOX_WIDTH = 127, BOX_HEIGHT = 127, GAP = 5, FRAME = 2, GRID_TOP = 75;
constexpr uint32_t BOX_COLOR = 0x666666, BOX_ACTIVE_COLOR = 0xFFFF00;

// Codes run from 1001 to 1010 and serve as picture file names, as box names and, with ".png", as
// the avatar sent to the service.
std::string codeOf(int avatar) { return std::to_string(FIRST_CODE + avatar); }

// The border is what a black rectangle, 2 smaller on each side, leaves of the coloured one.
// Without clear() each new choice would draw over the old shapes.
void paint(Container& box, uint32_t frame) {
    auto& drawing = box.graphics();
    drawing.clear();
    drawing.beginFill(frame);
    drawing.rect({0, 0, BOX_WIDTH, BOX_HEIGHT});
    drawing.beginFill(0);
    drawing.rect({FRAME, FRAME, BOX_WIDTH - 2 * FRAME, BOX_HEIGHT - 2 * FRAME});
    drawing.endFill();
}

}  // namespace

CharForm::CharForm() : StartForm("", [this] { goTo(startScreen<LoginForm>()); }) {
    buildGrid();
    // The second row of boxes ends at 75 + 2 * 127 + 5 = 334, so the field starts at 364, the
    // error line at 424 and the button at 479.
    constexpr double labelWidth = 150, fieldWidth = 300, height = 50, top = GRID_TOP + 2 * BOX_HEIGHT + GAP + 30;
    const double left = centred(labelWidth + fieldWidth);
    text({.at = {left, top + 11, labelWidth, 30}, .size = FONT_SIZE, .align = "left"}, "Tên nhân vật:");
    _char = field({.at = {left + labelWidth, top, fieldWidth, height}, .maxChars = 30, .background = 0}, "");
    _error =
        text({.at = {0, top + height + 10, double(Global.GAME_WIDTH()), 30}, .size = FONT_SIZE, .colour = RED}, "");
    submitButton("assets/charForm/create.png", top + height + 10 + 30 + 25, [this] { onCreate(); });
}

void CharForm::buildGrid() {
    std::vector<Ref<Picture>> pictures;
    // All pictures are loaded before the first box is made, so a missing one leaves no grid
    // instead of half a grid; _avatar then stays 0.
    for (int i = 0; i < AVATARS; ++i) {
        const auto picture = shipped("assets/charForm/" + codeOf(i) + ".png");
        if (!picture) return;
        pictures.push_back(picture);
    }
    const double left = centred(COLUMNS * BOX_WIDTH + (COLUMNS - 1) * GAP);
    for (int i = 0; i < AVATARS; ++i) {
        const Avatar avatar{make<Container>(), make<Bitmap>(pictures[static_cast<size_t>(i)])};
        avatar.box->name = codeOf(i);
        // Box 7 is in column 2 of row 1: 264 right of the left edge, at a height of 75 + 132 =
        // 207.
        avatar.box->moveTo({left + i % COLUMNS * (BOX_WIDTH + GAP), GRID_TOP + i / COLUMNS * (BOX_HEIGHT + GAP)});
        avatar.image->moveTo({FRAME, FRAME});
        avatar.image->alpha = 0.5;
        avatar.box->addChild(avatar.image);
        avatar.box->onClick([this, i] { choose(i); });
        paint(*avatar.box, BOX_COLOR);
        addChild(avatar.box);
        _avatars.push_back(avatar);
    }
    // Needs the filled list, and a random number below 1 to stay within 0 to 9.
    choose(static_cast<int>(randomNumber() * AVATARS));
}

void CharForm::choose(int avatar) {
    const auto show = [this](int which, uint32_t frame, double alpha) {
        const auto& [box, image] = _avatars[static_cast<size_t>(which)];
        paint(*box, frame);
        image->alpha = alpha;
    };
    // The old box is dimmed before the new one is lit, so choosing the same box twice leaves it
    // lit.
    show(_avatar, BOX_COLOR, 0.5);
    _avatar = avatar;
    show(_avatar, BOX_ACTIVE_COLOR, 1);
}

void CharForm::setInfo(Info info) {
    _info = std::move(info);
    // There is no title when the picture of the title bar could not be loaded.
    if (_title) _title->text("Tạo nhân vật - " + _info.serverName);
}

void CharForm::onCreate() {
    waiting(true);
    askWebService("game/createChar",
                  {{"avatar", codeOf(_avatar) + ".png"},
                   {"name", http::escaped(_char->text())},
                   {"time", _info.time},
                   {"uid", _info.uid},
                   {"token", _info.token},
                   {"server", _info.serverId},
                   {"agent", LocalConfig.APP_ID}},
                  [this](const auto& reply) { onCreateResponse(reply); });
}

void CharForm::onCreateResponse(const std::optional<std::string>& text) {
    waiting(false);
    const auto reply = WebReply::parse(text, {WebReply::Success, WebReply::Login, WebReply::Error});
    if (reply.kind == WebReply::Error) return showAnswer(reply);
    if (reply.kind == WebReply::Login) return goTo(startScreen<LoginForm>());
    auto& loading = startScreen<LoadingScene>();
    goTo(loading);
    loading.loadGame(splitText(reply.text, "&"));
}
