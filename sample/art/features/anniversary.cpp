/*
 * Draws a watering can over a sapling as a film that rests on its first frame until it is sent to
 * "pour". The frame lambda puts sapling and can into each frame, and the end leads back to the
 * first.
 */
#include "../drawsFilm.h"

namespace {

const DrawsFilm can("WateringEffect", [](std::string_view) {  // it rests above a sapling, and tilts when it pours
    Film film;
    Sketch plant(140, 120), can(150, 100), drops(40, 60);
    plant.oval(70, 104, 62, 14).solid(EARTH).box(66, 44, 8, 60, 3).solid(WOOD_LIGHT);
    plant.oval(44, 50, 26, 12).solid(JADE).oval(96, 38, 26, 12).solid(JADE).oval(68, 22, 12, 20).solid(MOSS);
    can.circle(118, 50, 24).draw(SLATE.darker(0.3), 7).shape({{62, 84}, {6, 26}, {14, 18}, {62, 60}}).solid(SLATE);
    can.box(52, 22, 66, 72, 10).solid(SLATE.lighter(0.2));
    for (int i = 0; i < 9; ++i) drops.oval(8 + i % 3 * 12, 8 + i * 5.5, 2.5, 4).fill(SLATE.lighter(0.6));
    const auto sapling = film.still(plant, {70, 60}), body = film.still(can, {85, 58}),
               water = film.still(drops, {20, 0});
    const auto canSlot = film.slot("can"), waterSlot = film.slot("water");
    const auto frame = [&](std::string_view label, double turn) {
        film.frame(label).show(sapling, {.x = -40, .y = 66}).show(body, {.x = 50, .y = -60, .turn = turn}, canSlot);
    };
    frame("", 0);
    film.stop();
    for (int i = 0; i < 24; ++i) {
        // The tilt grows by 8 a frame to 40, stays there from i = 4 to 18 and is back at 0 for i =
        // 23. Water falls from i = 5 to 18, so only while the can is fully tilted.
        frame(i ? "" : "pour", -8.0 * std::min({i + 1, 23 - i, 5}));
        if (i > 4 && i < 19) film.show(water, {.x = -36, .y = -40.0 + i % 4 * 6}, waterSlot);
    }
    film.next(1);
    return film;
});

}  // namespace
