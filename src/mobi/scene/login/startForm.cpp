/*
 * Builds the common parts of the login, register and character forms. addLabel moves _bottom down
 * with each field, so the order of calls is the order on the screen, and field links the fields
 * for Tab in that same order. The derived form creates _error and the submit button itself;
 * waiting and the Enter key work on whatever button is there at that moment.
 */
#include "mobi/scene/login/startForm.h"

#include "base/utf8.h"
#include "com/zolt/global/global.h"
#include "com/zolt/utils/textStyle.h"
#include "runtime/graphics.h"
#include "runtime/keys.h"
#include "runtime/stage.h"
#include "ui/component/gameTextField.h"

StartForm::StartForm(std::string_view title, Call back) : StartScreen(0x4C4136) {
    const auto bar = picture("assets/loginForm/title.png");
    // Without the bar there is neither title nor back button, so both may be null later on.
    if (!bar) return;
    bar->width(Global.GAME_WIDTH());
    _title = text({.at = {0, (bar->height() - 36) / 2, bar->width(), 36}, .size = TITLE_FONT_SIZE}, title);
    _back = button("assets/loginForm/back.png", "assets/loginForm/back.png", 0, std::move(back));
    if (_back) _back->x = 0;
}

double StartForm::elementWidth() { return Global.GAME_WIDTH() - 2 * ELEMENT_X; }

// The first label stands at 75 and is 28 high, so its field starts at 113 and _bottom moves to 113
// + 60 + 25 = 198. Each further call adds 123.
double StartForm::addLabel(std::string_view label) {
    const double height = FONT_SIZE + 8, top = _bottom + height + ELEMENT_GAP;
    text({.at = {ELEMENT_X, _bottom, elementWidth(), height}, .size = FONT_SIZE, .align = "left"}, label);
    _bottom = top + ELEMENT_HEIGHT + BOX_GAP;
    return top;
}

Ref<GameTextField> StartForm::labelledField(std::string_view label, std::string_view firstText, int maxChars,
                                            bool password) {
    return field({.at = {ELEMENT_X, addLabel(label), elementWidth(), ELEMENT_HEIGHT},
                  .maxChars = maxChars,
                  .password = password},
                 firstText);
}

Ref<GameTextField> StartForm::field(const FieldLook& look, std::string_view firstText) {
    const auto box = make<Container>();
    box->graphics().beginFill(look.background);
    box->graphics().rect(look.at);
    addChild(box);

    // The text is 27 high: in a box of 60 it starts 16.5 below the top, and 10 in from either
    // side.
    const double height = FIELD_FONT_SIZE + 10;
    const auto field = make<GameTextField>(true);
    field->input = true;
    field->maxChars = look.maxChars;
    field->password(look.password);
    field->defaultTextFormat(zolt::TextStyle::getTextFormat(0xFFFFFF, FIELD_FONT_SIZE));
    field->moveTo({look.at.x + 10, look.at.y + (look.at.height - height) / 2});
    field->resize(look.at.width - 20, height);
    field->text(firstText);
    addChild(field);
    box->on(mouse::DOWN, [field = field.get()] {  // the text is lower than its box
        if (Stage* stage = field->stage()) stage->focus(field);
    });
    for (const auto press : {mouse::UP, mouse::DOUBLE_CLICK})  // wherever on the form a finger slips to
        on(press, [field = field.get()] { selectIfAny(*field); });
    // The button is looked up at the key press because it is made after the fields. While an
    // answer is awaited it is disabled, and Enter does nothing.
    field->on(event::KEY_DOWN, [this](const Event& event) {
        if (event.keyCode == key::Enter && _submit && _submit->enable()) _submit->clickCallback(*_submit);
    });
    // The previous field gets the handler, so Tab runs in the order of creation and stops at the
    // last field.
    if (_lastField)
        _lastField->on(event::KEY_DOWN, [next = field.get()](const Event& event) {
            if (event.keyCode != key::Tab || !next->stage()) return;
            next->stage()->focus(next);
            next->select(0, static_cast<int>(utf8::length(next->text())));
        });
    _lastField = field;
    return field;
}

// Marks the starting text so that typing replaces it; the player's own text keeps its cursor.
void StartForm::selectIfAny(GameTextField& field) {
    if (field.text() == ANY_EMAIL || field.text() == ANY_PASS)
        field.select(0, static_cast<int>(utf8::length(field.text())));
}

Ref<Button> StartForm::submitButton(std::string_view file, double top, Call submit) {
    return _submit = button(file, file, top, std::move(submit));
}

void StartForm::waiting(bool on) {
    if (_back) _back->enable(!on);
    if (_submit) _submit->enable(!on);
}

// The derived form must have created _error by now. The text may come from the service at any
// length, hence the wrapping.
void StartForm::showAnswer(const WebReply& reply) {
    _error->wordWrap(true);
    _error->text(reply.text);
}
