/*
 * Builds an input box from a background, a prompt and a text field, and keeps apart what the
 * player enters and what the program writes. Edits by the player and clicks on the step buttons go
 * through edited(), which bounds a number, marks it as entered and calls the handler. text() and
 * num(int) only show a value and take that mark away; offer() goes by the mark when new state
 * arrives.
 */
#include "ui/component/inputTxt.h"

#include <charconv>

#include "com/zolt/resource/expectedSize.h"
#include "net/occasion.h"
#include "runtime/graphics.h"
#include "ui/component/numberEntry.h"

InputTxt::InputTxt(const InputLook& look, Call edited) : handler(std::move(edited)), _isNumber(look.allowed == "0-9") {
    if (look.background.empty()) {
        graphics().line(1, 0xb89a5e, 1);
        graphics().beginFill(0x140c06, 0.9);
        graphics().roundRect({0, 0, look.width, look.height}, 6);
    } else {
        expectSize(look.background, look.width, look.height);
        picture(look.background);
    }
    // A single line counts as 19 high: in a box of 25 it starts at (25 - 19) / 2 = 3.
    const double top = look.multiline ? 3 : (look.height - 19) / 2;
    _prompt = View::text({.at = {2, top}, .width = look.width - 4, .color = 0xa2a2a2, .align = look.align});
    _prompt->text(look.prompt);
    numTxt = View::text({.at = {2, top}, .width = look.width - 4, .align = look.align});
    numTxt->mouseEnabled = numTxt->input = true;
    numTxt->maxChars = look.maxChars;
    numTxt->password(look.password);
    numTxt->multiline(look.multiline);
    numTxt->wordWrap(look.multiline);
    numTxt->height(look.height - top);
    for (const auto change : {event::FOCUS_IN, event::FOCUS_OUT}) numTxt->on(change, [this] { showPrompt(); });
    if (_isNumber) {
        // enterNumber() sets the restriction to digits and listens for changes itself, so only the
        // other branch does so here.
        enterNumber(*numTxt, [this] { this->edited(); });
    } else {
        numTxt->restrict = look.allowed;
        numTxt->on(event::CHANGE, [this] { this->edited(); });
    }
}

void InputTxt::text(std::string_view shown) {
    numTxt->text(shown);
    _isEntered = false;
    showPrompt();
}

int InputTxt::num() const {
    int64_t number = 0;
    std::from_chars(text().data(), text().data() + text().size(), number);
    // Parsed in 64 bits and then clamped: 3000000000 gives 2147483647 instead of wrapping to a
    // negative number.
    return static_cast<int>(std::clamp<int64_t>(number, INT32_MIN, INT32_MAX));
}

void InputTxt::offer(int number, int most) {
    // Worked out before num() below, which clears `_isEntered` through text(); the last line puts
    // it back.
    const bool stays = _isEntered && (Occasion.isAnew || isTyping(*numTxt));
    total = most;
    // An entry that stays still obeys the new bound: 8 becomes 5 when `most` is 5.
    num(stays ? std::min(num(), most) : number);
    _isEntered = stays;
}

void InputTxt::addSteps(std::string_view minus, std::string_view plus, int floor) {
    const auto step = [this, floor](std::string_view background, int by) {
        const auto made = button({.background = background}, [this, floor, by] {
            // Plus adds 1 only below `total`, so 5 of 5 stays 5. `floor` binds the minus button
            // alone; edited() then applies `minNum` to both.
            num(by < 0 ? std::max(floor, num() - 1) : num() + (num() < total));
            edited();
        });
        made->moveTo({by < 0 ? -made->width() - 4 : numTxt->width() + 8, numTxt->y + (19 - made->height()) / 2});
    };
    step(minus, -1);
    step(plus, 1);
}

void InputTxt::edited() {
    if (_isNumber && !text().empty()) {
        // `minNum` is applied last and wins over a smaller `total`: with 1 and 0 the result is 1.
        // An empty box skips this, so the player can erase everything first.
        const int allowed = std::max(minNum, std::min(num(), total));
        if (allowed != num()) num(allowed);
    }
    // Set after num(), which would clear it again.
    _isEntered = true;
    if (handler) handler();
}

void InputTxt::showPrompt() { _prompt->visible = !isTyping(*numTxt) && text().empty(); }
