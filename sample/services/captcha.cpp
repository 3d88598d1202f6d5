/*
 * Keeps one puzzle per cookie, draws it as a PNG and compares answers with it. The puzzles live in
 * a map in memory, from create() until finish() removes them. A right answer doesn't remove its
 * puzzle, so the caller has to call finish().
 */
#include "captcha.h"

#include <map>

#include "base/clock.h"
#include "runtime/display.h"
#include "runtime/graphics.h"
#include "runtime/text.h"

namespace {

constexpr int WIDTH = 160, HEIGHT = 50, TRIES = 5;
constexpr std::string_view LETTERS = "ABCDEFGHKLMNPRSTUVXY345679";  // none that look alike

struct Puzzle {
    std::string text;
    int tries = TRIES;
};
std::map<std::string, Puzzle> puzzles;
// While this isn't empty, each new puzzle gets this text in place of random letters.
std::string ordered;

double between(double least, double most) { return least + randomNumber() * (most - least); }

// The index stays inside LETTERS as long as randomNumber() is below 1.
std::string randomLetters() {
    std::string text;
    while (text.size() < 4) text += LETTERS[static_cast<size_t>(randomNumber() * double(LETTERS.size()))];
    return text;
}

}  // namespace

void Captcha::order(const std::string& text) { ordered = text; }

std::string Captcha::create(std::string cookie) {
    // A cookie that has a puzzle already gets a new text and all its tries back.
    puzzles[cookie] = {ordered.empty() ? randomLetters() : ordered};
    return cookie;
}

// Gives no bytes for an unknown cookie. Lines, letter sizes and angles are drawn anew on each
// call, while the text stays the same.
std::vector<uint8_t> Captcha::picture(const std::string& cookie) {
    const auto found = puzzles.find(cookie);
    if (found == puzzles.end()) return {};
    const auto picture = make<Container>();
    auto& drawing = picture->graphics();
    drawing.beginFill(0xF3EAD3);
    drawing.rect({0, 0, WIDTH, HEIGHT});
    drawing.endFill();
    for (int i = 0; i < 6; ++i) {
        drawing.line(1.5, 0x9A8C6E);
        drawing.moveTo({between(0, 40), between(0, HEIGHT)});
        drawing.curveTo({between(40, 120), between(-20, HEIGHT + 20)}, {between(120, WIDTH), between(0, HEIGHT)});
    }
    for (size_t i = 0; i < found->second.text.size(); ++i) {
        const auto letter = make<TextField>();
        letter->defaultTextFormat({.size = between(26, 32), .color = 0x5B3A1E, .bold = true});
        letter->text(found->second.text.substr(i, 1));
        // Four letters start at 16, 50, 84 and 118, which fits the width of 160.
        letter->moveTo({16 + double(i) * 34, between(2, 10)});
        letter->rotation = between(-14, 14);
        picture->addChild(letter);
    }
    return encodePng(snapshot(*picture, {0, 0, WIDTH, HEIGHT})->pixels());
}

bool Captcha::solved(const std::string& cookie, const std::string& letters) {
    const auto found = puzzles.find(cookie);
    // A try is used up before the letters are compared, by right answers too. Five calls compare;
    // from the sixth on even the right letters fail.
    if (found == puzzles.end() || found->second.tries-- <= 0) return false;
    return std::ranges::equal(found->second.text, letters,
                              [](unsigned char a, unsigned char b) { return toupper(a) == toupper(b); });
}

// False for an unknown cookie and after the fifth try, when only a new create() helps.
bool Captcha::isOpen(const std::string& cookie) {
    const auto found = puzzles.find(cookie);
    return found != puzzles.end() && found->second.tries > 0;
}

void Captcha::finish(const std::string& cookie) { puzzles.erase(cookie); }
