/*
 * Draws a speech box with a portrait on one side and title, words and a continue sign on the
 * other. The side is fixed at construction; speaker, words and sign can then be changed
 * independently.
 */
#include "ui/guideDialog/dialogTalk.h"

#include "com/zolt/resource/resourcePath.h"
#include "runtime/graphics.h"
#include "ui/common/continueSign.h"

namespace {
constexpr double WIDTH = 480, HEIGHT = 130, HERO = 144, EDGE = 16;
}

DialogTalk::DialogTalk(Side side) : _sign(make<ContinueSign>()) {
    graphics().line(2, 0xe0b45c);
    graphics().beginGradient({{0x5a3a24, 0.95, 0}, {0x2c1a10, 0.95, 1}}, {0, 0}, {0, HEIGHT});
    graphics().roundRect({0, 0, WIDTH, HEIGHT}, 10);

    const double words = side == LEFT ? HERO + EDGE : EDGE;
    put(_hero, {side == LEFT ? 6 : WIDTH - HERO - 6, 6});
    _title = text({.at = {words, 12}, .color = 0xffd24a, .size = 14, .bold = true});
    _words = text({.at = {words, 36}, .width = WIDTH - HERO - 2 * EDGE});
    _words->wordWrap(true);
    // The sign starts 16 before the right end of the words: at 448 with the hero on the left, at
    // 304 with him on the right.
    _sign->moveTo({words + WIDTH - HERO - 3 * EDGE, HEIGHT - 22});
}

void DialogTalk::speaker(std::string_view title, std::string_view heroImageKey) {
    _title->text(title);
    // Cleared first, so that without an image key the previous hero does not remain.
    _hero->clear();
    if (!heroImageKey.empty()) _hero->load(ResourcePath.getHeroUrl(heroImageKey));
}
void DialogTalk::contentTxt(std::string_view words) { _words->mytext(words); }
void DialogTalk::showSign(bool on) { setChild(_sign, on); }
