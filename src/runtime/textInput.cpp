/*
 * Lets a user edit a text field with keys, an input method and the pointer. The state is two
 * character indices, caret and anchor, with the selection between them. Typed letters pass through
 * typed(), which filters them and gives them to replaceSelected(), where the text changes; keys
 * that remove go there straight from edit(). A word still being composed lies apart until
 * finishComposing() passes it to typed(). focus() attaches the pointer's listeners and ends them
 * again.
 */
#include <glib.h>

#include "base/characterRule.h"
#include "base/clock.h"
#include "base/utf8.h"
#include "runtime/keys.h"
#include "runtime/machine.h"
#include "runtime/textBody.h"

namespace {

// Some keyboards, and texts from some machines, have the tones of Vietnamese letters as signs of their own.
std::string withJoinedTones(std::string_view text) {
    // g_utf8_normalize() gives null for broken UTF-8, from which no string can be made, so the
    // text is repaired first.
    const std::string whole = utf8::repaired(text);
    const std::unique_ptr<char, decltype(&g_free)> joined(g_utf8_normalize(whole.c_str(), -1, G_NORMALIZE_NFC), g_free);
    return joined.get();
}

std::string withoutOuterBlanks(const std::string& text) {
    constexpr std::string_view BLANKS = " \t\r\n";
    const size_t from = std::min(text.find_first_not_of(BLANKS), text.size());
    // " ab " gives 2 bytes from place 1. With blanks alone npos + 1 is 0 and the count wraps round
    // to a huge one, but from the very end substr() still gives an empty string.
    return text.substr(from, text.find_last_not_of(BLANKS) + 1 - from);
}

}  // namespace

// ---- The caret

void TextField::Body::moveCaret(int to, bool selecting) {
    // Clamped here, so keys may ask for caret - 1 at the very start.
    caret = std::clamp(to, 0, length());
    if (!selecting) anchor = caret;
    caretMoved = clockMilliseconds();
    scrollToCaret();
}

// Scrolls no further than needed: in a room of 100 with 300 of text, a caret from 120 to 121 moves
// the offset from 0 to 21.
void TextField::Body::scrollToCaret() {
    const Box at = caretBox(), seen = room();
    const auto follow = [](double& offset, double from, double to, double room, double all) {
        if (all <= room)
            offset = 0;
        else if (from < offset)
            offset = from;
        else if (to > offset + room)
            offset = to - room;
    };
    follow(scroll.x, at.x, at.right(), seen.width, laidOut().width());
    follow(scroll.y, at.y, at.bottom(), seen.height, laidOut().height());
}

int TextField::Body::nearest(const Event& event) const {
    return laidOut().nearest(field.toLocal(event.stagePoint) - Point{MARGIN, MARGIN} + scroll);
}

int TextField::caret() const { return _body->caret; }
void TextField::caret(int index) { _body->moveCaret(index, false); }
void TextField::select(int from, int to) {
    // The first call drops the old selection and sets the anchor; the second leaves it there and
    // moves the caret alone.
    _body->moveCaret(from, false);
    _body->moveCaret(to, true);
}
std::pair<int, int> TextField::selection() const { return std::minmax(_body->caret, _body->anchor); }

// ---- What is typed

void TextField::replaceSelected(std::string_view with) {
    // These are copies, so `from` still holds after the text has changed.
    const auto [from, to] = selection();
    const std::string letters = utf8::repaired(with);
    _body->styled.replace(_body->byteOf(from), _body->byteOf(to), letters);
    _body->html.reset();
    _body->asSet = false;
    _body->changed();
    // Comes after the change, since the caret is clamped to the length: a letter added behind "ab"
    // puts it at 3.
    _body->moveCaret(from + static_cast<int>(utf8::length(letters)), false);
}

void TextField::composing(std::string_view text) {
    if (text == _body->composed) return;
    _body->composed = utf8::repaired(text);
    _body->changed();
    _body->scrollToCaret();
}

std::string TextField::finishComposing() {
    // A copy, because typed() empties `composed` before it reads its argument.
    const std::string word = _body->composed;
    if (!word.empty()) typed(word);
    return word;
}

void TextField::typed(std::string_view text) {
    composing("");
    auto [from, to] = selection();
    // The letter before the selection goes along, so that a tone typed alone can join it: "a" and
    // U+0301 become "á", which no longer starts with "a", and the old letter is replaced too.
    const std::string before(from ? utf8::sub(this->text(), size_t(from) - 1, 1) : "");
    std::string given = withJoinedTones(before + std::string(text));
    if (given.starts_with(before))
        given.erase(0, before.size());
    else
        --from;  // a tone has joined the letter before it
    // Counted after `from` may have moved, as what is replaced makes room: with maxChars 10, 10
    // letters and 2 of them selected, 2 fit.
    int room = maxChars > 0 ? maxChars - (_body->length() - (to - from)) : std::numeric_limits<int>::max();
    std::string taken;
    for (size_t at = 0; at < given.size() && room > 0;) {
        const size_t begin = at;
        const char32_t c = utf8::next(given, at);
        const bool control = c < ' ' && !(c == '\n' && _body->multiline);
        // A refused letter uses up no room, and those behind it still get their turn.
        if (control || (!restrict.empty() && !ruleAllows(restrict, c))) continue;
        taken += given.substr(begin, at - begin);
        --room;
    }
    // If nothing is left, the selection stays and no change is announced.
    if (taken.empty()) return;
    select(from, to);
    replaceSelected(taken);
    _body->announce();
}

// replaceSelected() doesn't send this itself; typed() and edit() do after it.
void TextField::Body::announce() const {
    Event event(event::CHANGE, {}, true);
    field.dispatch(event);
}

// ---- Keys

std::string TextField::Body::selected() const {
    const auto [from, to] = std::minmax(caret, anchor);
    return std::string(utf8::sub(styled.text, static_cast<size_t>(from), static_cast<size_t>(to - from)));
}

// Goes on while the letters ahead are blanks, or while they are not, as `blanks` says. Going back,
// the letter ahead is the one at from - 1.
int TextField::Body::passed(int from, int step, bool blanks) const {
    const auto isBlank = [this](int index) {
        return std::string_view(" \n").find(utf8::sub(styled.text, size_t(index), 1)) != std::string_view::npos;
    };
    const auto inside = [&](int at) { return step < 0 ? at > 0 : at < length(); };
    while (inside(from) && isBlank(step < 0 ? from - 1 : from) == blanks) from += step;
    return from;
}
// Blanks first, then the word: in "ab  cd" it goes back from 4 over 2 to 0.
int TextField::Body::wordEdge(int from, int step) const { return passed(passed(from, step, true), step, false); }

// True means that the field has used the key. Editing comes first, then the moves, where shift
// leaves the anchor in place.
bool TextField::key(int code, bool control, bool shift) {
    if (_body->edit(code, control)) return true;
    const auto go = [&](int to) {
        _body->moveCaret(to, shift);
        return true;
    };
    const auto [from, to] = selection();
    const bool leaves = from != to && !shift && !control;  // an arrow alone goes to the end of what was selected
    const int caret = _body->caret;
    const TextLayout& layout = _body->laidOut();
    const int line = layout.lineOf(caret), last = layout.lineCount() - 1;
    const auto inLine = [&](int index, double x) { return layout.nearest({x, layout.line(index).centre().y}); };
    constexpr double FAR = 1e5;
    switch (code) {
        case key::Left:
            return go(control ? _body->wordEdge(caret, -1) : leaves ? from : caret - 1);
        case key::Right:
            return go(control ? _body->wordEdge(caret, 1) : leaves ? to : caret + 1);
        case key::Home:
            return go(control ? 0 : inLine(line, -FAR));
        case key::End:
            return go(control ? _body->length() : inLine(line, FAR));
        case key::Up:
            // With a single line the key is left unused; in the first of several it is used,
            // though the caret stays.
            return last > 0 && go(inLine(std::max(line - 1, 0), layout.caret(caret).x));
        case key::Down:
            return last > 0 && go(inLine(std::min(line + 1, last), layout.caret(caret).x));
        default:
            return false;
    }
}

bool TextField::Body::edit(int code, bool control) {
    const auto remove = [this](int other) {
        // Without a selection the letter beside the caret becomes one. At the edge of the text the
        // clamp leaves it empty, so nothing changes or is announced, yet the key counts as used.
        if (caret == anchor) anchor = std::clamp(other, 0, length());
        if (caret != anchor) {
            field.replaceSelected("");
            announce();
        }
        return true;
    };
    if (code == key::Backspace) return remove(control ? wordEdge(caret, -1) : caret - 1);
    if (code == key::Delete) return remove(control ? wordEdge(caret, 1) : caret + 1);
    if (code == key::Enter && multiline) {
        field.typed("\n");
        return true;
    }
    if (!control) return false;
    if (code == 'A') {
        field.select(0, length());
        return true;
    }
    if (code == 'V') {
        const std::string copied = machine().clipboard();
        // An address or a password is easily copied with a blank behind it, which nobody sees.
        const bool isWholeLine = !multiline && std::abs(caret - anchor) == length();
        // An empty field counts as a whole line too, since 0 equals 0. Pasted among other letters,
        // the blanks stay.
        field.typed(isWholeLine ? withoutOuterBlanks(copied) : copied);
        return true;
    }
    if (code != 'C' && code != 'X') return false;
    // The key is used up, but the clipboard keeps what it had, so no password gets there.
    if (caret == anchor || password) return true;
    machine().clipboard(selected());
    // Something is selected here, so remove() doesn't look at the place it is given.
    return code == 'C' || remove(caret);
}

// ---- Focus and pointer

void TextField::focus(bool on) {
    Body& body = *_body;
    body.focused = on;
    // Ended first, so that a second focus(true) doesn't leave two sets of listeners.
    body.focus.end();
    body.dragging.end();
    if (!on) return composing("");
    // Kept for placed(), which needs it when the field has already left the stage.
    body.stage = stage();
    body.caretMoved = clockMilliseconds();
    this->on(mouse::DOWN, body.focus, [&body](Event& event) { body.press(event); });
    this->on(mouse::DOUBLE_CLICK, body.focus,
             [&body, this] { select(body.passed(body.caret, -1, false), body.passed(body.caret, 1, false)); });
    this->on(mouse::WHEEL, body.focus, [&body](Event& event) {
        // With 200 of text in a room of 120, 80 is hidden and is the furthest offset. The caret
        // stays where it is, even out of sight.
        const double hidden = std::max(0.0, body.laidOut().height() - body.room().height),
                     step = 3 * body.laidOut().line(0).height;
        body.scroll.y = std::clamp(body.scroll.y - event.delta * step, 0.0, hidden);
    });
}

void TextField::placed(Stage* stage) {
    if (stage || !_body->focused) return;
    if (const Ref<Stage> left = _body->stage.lock()) left->focus(nullptr);  // a closed window takes no more letters
}

void TextField::Body::press(const Event& event) {
    moveCaret(nearest(event), false);
    Stage* const stage = field.stage();
    if (!stage) return;
    // Listens on the stage, so a drag goes on outside the field; the anchor stays where the press
    // put it.
    stage->on(mouse::MOVE, dragging, [this](Event& move) { moveCaret(nearest(move), true); });
    stage->on(mouse::UP, dragging, [this] { dragging.end(); });
}
