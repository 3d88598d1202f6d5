/*
 * Draws the tournament screens: pulsing outlines for selected entries, a two-digit countdown,
 * signs with instructions and phase names, and bouncing faces. Small helpers make the films, and
 * the callbacks choose words, sizes or mood from characters of the requested name.
 */
#include <cmath>

#include "../drawsFilm.h"
#include "../pieces.h"

namespace {

// The name must not be empty and should end in a digit; another character gives a number outside 0
// to 9.
size_t lastDigit(std::string_view name) { return size_t(name.back() - '0'); }

Film outline(double width, double height) {
    Film film;
    Sketch s(width, height);
    s.box(2, 2, width - 4, height - 4, 5).draw(GOLD.lighter(0.4), 3);
    const auto line = film.still(s, {});
    // Sixteen steps of 0.39 nearly close the wave, and alpha stays between 0.4 and 1.
    for (int i = 0; i < 16; ++i) film.frame().show(line, {.alpha = 0.7 + 0.3 * std::cos(i * 0.39)});
    return film;
}
const DrawsFilm chosenTitle("ButtonEffect", [](std::string_view) { return outline(65, 40); });
const DrawsFilm leftActs("SelectLeft", [](std::string_view) { return outline(224, 72); });
const DrawsFilm rightActs("SelectRight", [](std::string_view) { return outline(224, 72); });

Film digit() {
    Film film;
    // Frame n shows the digit n, and frame 10 shows 0. Each frame stops, so the film waits on
    // whichever digit it is sent to.
    for (int frame = 1; frame <= 10; ++frame)
        film.frame().show(film.text({std::to_string(frame % 10), 26, 40, 28, 0xFFD800, 1, "center"}), {}).stop();
    return film;
}
const DrawsFilm clock("Countdown", [](std::string_view) {
    Film film;
    Sketch s(60, 50);
    drawFrame(s, 0, 0, 60, 50, LACQUER);
    const auto tens = film.slot("shiwei"), units = film.slot("gewei");
    film.frame().show(film.still(s, {}), {});
    // Both digits are separate parts in named slots, so tens and units can be set independently.
    return film.show(film.part(digit()), {7, 5}, tens).show(film.part(digit()), {27, 5}, units).stop();
});

Film sign(std::string words, float width, float height, float size, Point origin, int frames) {
    Film film;
    Sketch s(width, height);
    s.box(0, 0, width, height, 5).fill(LACQUER.faded(0.92));
    const auto letters = film.slot("");
    film.frame().show(film.still(s, origin), {});
    // The text is placed relative to the origin and centred by a line height of 1.5 sizes. For a
    // phase sign that is (70 - 48) / 2 - 90 = -79.
    film.show(film.text({std::move(words), width, size * 1.6f, size, 0xFFF8E6, 1, "center"}),
              {-origin.x, (height - size * 1.5) / 2 - origin.y}, letters);
    return film.hold(frames);
}
const DrawsFilm tip("Tips*", [](std::string_view name) {
    constexpr const char* WORDS[]{"",
                                  "Hãy cấm một tướng",
                                  "Chờ đối thủ cấm",
                                  "Hãy chọn một tướng",
                                  "Chờ đối thủ chọn",
                                  "Hãy chọn hai tướng",
                                  "Hãy chọn ba lá cờ",
                                  "Chọn kỹ năng chính",
                                  "Chọn kỹ năng phụ",
                                  "Chờ đối thủ chọn"};
    return sign(WORDS[lastDigit(name) % 10], 156, 22, 12, {}, 0);
});
const DrawsFilm phase("Step_*01", [](std::string_view name) {
    constexpr const char* WORDS[]{"Cấm Tướng", "Chọn Tướng", "Chọn Cờ", "Chọn Kỹ Năng"};
    // The character after "Step_" chooses the words, with '2' as the first. A '1' wraps round in
    // size_t and gives the last entry.
    return sign(WORDS[size_t(name[5] - '2') % 4], 340, 70, 32, {170, 90}, 28);
});

Film emote(std::string_view name) {  // from glad to angry
    // "Face1" gives 2.5 and "Face6" -2.5. A positive mood lowers the middle of the mouth into a
    // smile, a negative one raises it, and below -2 the face also reddens.
    const double mood = 3.5 - double(lastDigit(name));
    Film film;
    Sketch s(80, 80);
    s.circle(40, 40, 36).solid(GOLD.lighter(0.3).mixed(LACQUER, mood < -2 ? 0.5 : 0), INK, 2);
    s.circle(28, 32, 4).fill(INK).circle(52, 32, 4).fill(INK);
    s.line({{24, 54}, {33, 54 + 3 * mood}, {47, 54 + 3 * mood}, {56, 54}}).draw(INK, 3);
    const auto face = film.still(s, {40, 40});
    // The absolute sine over 36 steps of 0.35 makes about four hops, up to 8 units high.
    for (int i = 0; i < 36; ++i) film.frame().show(face, {.y = -8 * std::abs(std::sin(i * 0.35))});
    return film;
}
const DrawsFilm emotes[]{{"Face1", emote}, {"Face2", emote}, {"Face3", emote},
                         {"Face4", emote}, {"Face5", emote}, {"Face6", emote}};

}  // namespace
