// The fullest battle picture: a background, 60 towers, 150 walking monsters, 300 shots at any angle, 40 outlined texts.
#include <benchmark/benchmark.h>

#include <fstream>

#include "base/clock.h"
#include "runtime/stage.h"
#include "runtime/surface.h"
#include "runtime/text.h"

namespace {

Ref<Picture> blob(int width, int height, uint32_t rgb) {
    Pixels pixels(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            // Maps the picture to -1 to 1 both ways, so that the unit circle becomes an ellipse
            // that fills it: at width 70, x = 0 gives -1 and x = 35 gives 0.
            const double dx = 2.0 * x / width - 1, dy = 2.0 * y / height - 1;
            if (dx * dx + dy * dy < 1) pixels.at(x, y) = 0xFF000000 | rgb;
        }
    return make<Picture>(std::move(pixels));
}

class Battle {
public:
    Battle() {
        stage->addChild(make<Bitmap>(make<Picture>(Pixels(980, 600, 0xFF305030))));
        const auto tower = blob(70, 90, 0x8080A0);
        for (int i = 0; i < 60; ++i) place(tower, 0);
        // Green grows by 0x18 a step, from 0x20 to 0xC8 in the eighth picture, so it never carries
        // into red.
        for (int i = 0; i < 8; ++i) steps.push_back(blob(48, 52, 0xA02020u + uint32_t(i) * 0x001800u));
        for (int i = 0; i < 150; ++i) monsters.push_back(place(steps[size_t(i) % 8], 0));
        const auto shot = blob(24, 8, 0xF0E060);
        for (int i = 0; i < 300; ++i) shots.push_back(place(shot, randomNumber() * 360));
        for (int i = 0; i < 40; ++i) {
            auto text = make<TextField>();
            text->text("Công " + std::to_string(i * 37));
            text->effect("outline", Effect::glow(0, 1, 2, 2, 4));
            text->moveTo({randomNumber() * 900, randomNumber() * 560});
            stage->addChild(text);
            texts.push_back(text);
        }
    }
    void step() {
        ++frame;
        for (size_t i = 0; i < monsters.size(); ++i) {
            // The index shifts the phase, so neighbours show different steps and every monster
            // changes its picture in each frame.
            monsters[i]->picture(steps[(i + frame) % 8]);
            monsters[i]->x += i % 2 ? 1 : -1;
        }
        for (const auto& shot : shots) {
            shot->rotation += 3;
            // Past 970 a shot starts again at the left: 970 still moves to 977, and from there it
            // goes to 0.
            shot->x = shot->x > 970 ? 0 : shot->x + 7;
        }
        for (const auto& text : texts) text->y = text->y < 0 ? 590 : text->y - 1;
    }
    Ref<Stage> stage = make<Stage>(980, 600);

private:
    // The bitmaps share the picture they are given; only place and angle are their own.
    Ref<Bitmap> place(const Ref<Picture>& picture, double turn) {
        auto bitmap = make<Bitmap>(picture);
        bitmap->moveTo({randomNumber() * 930, randomNumber() * 550});
        bitmap->rotation = turn;
        stage->addChild(bitmap);
        return bitmap;
    }
    size_t frame = 0;
    std::vector<Ref<Picture>> steps;
    std::vector<Ref<Bitmap>> monsters, shots;
    std::vector<Ref<TextField>> texts;
};

// The second number of statm counts resident pages, taken here as 4096 bytes each. If the file
// cannot be read, the result is 0.
size_t memoryInUse() {
    size_t all = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * 4096;
}

void fullestBattlePicture(benchmark::State& state) {
    seedChance(1);
    Battle battle;
    Surface surface(980, 600);
    const auto draw = [&] {
        battle.step();
        battle.stage->drawOn(surface.canvas());
    };
    for (int i = 0; i < 100; ++i) draw();
    // Taken after a hundred frames, so that what the first ones set up once is not counted as
    // growth.
    const size_t before = memoryInUse();
    for (auto _ : state) draw();
    state.counters["grownKB"] = double(memoryInUse() - before) / 1024;
}
BENCHMARK(fullestBattlePicture)->Unit(benchmark::kMillisecond)->Iterations(10'000);

}  // namespace
