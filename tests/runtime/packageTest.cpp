/*
 * Writes packages with PackageWriter and reads them back: a sound one must give its dictionary and
 * display tree, while hostile and damaged ones must be refused or at least do no harm. All reading
 * goes through one helper, which also checks that a refusal comes with an error and a success
 * without. The small town package serves both as the good example and as the raw material for the
 * damage.
 */
#include "runtime/package.h"

#include <gtest/gtest.h>

#include "base/clock.h"
#include "package/packageWriter.h"
#include "runtime/text.h"

namespace {

std::shared_ptr<const Package> read(const std::vector<uint8_t>& file, std::string* why = nullptr) {
    std::string error;
    auto package = Package::read(file, error);
    EXPECT_EQ(error.empty(), package != nullptr);
    if (why) *why = error;
    return package;
}

// Symbols are written before the clips that use them, as a clip names its parts by the ids the
// writer gave back. A placement holds the slot, the index into that list of parts, then x, y and
// scaleX: {1, 0, 9, 9, -1} puts the house into "gate" at 9, 9 and mirrors it.
PackageWriter town() {
    PackageWriter writer;
    const auto wall = writer.picture("wall", 3, 2, encodePng(Pixels(3, 2, 0xFF336699)));
    const auto sign = writer.text(ClipText{.text = "Thành", .width = 60, .height = 20});
    const auto house =
        writer.clip("House", {.slots = {"", "numTxt"}, .frames = {{.placed = {{0, 0, 5}, {1, 1}}}}}, {wall, sign});
    const ClipSymbol::Frame both{.label = "day", .events = {"open"}, .placed = {{0, 0, 1}, {1, 0, 9, 9, -1}}};
    writer.root(
        writer.clip("", {.slots = {"market", "gate"}, .frames = {both}, .numbers = {{"offsetX", -3.5f}}}, {house}));
    writer.text("initIng", "Đang khởi động");
    return writer;
}

}  // namespace

TEST(Package, holdsADictionaryAndADisplayTree) {
    const auto package = read(town().file());
    ASSERT_TRUE(package);
    EXPECT_EQ(package->texts().at("initIng"), "Đang khởi động");
    ASSERT_TRUE(package->picture("wall"));
    EXPECT_EQ(package->picture("wall")->pixels().at(2, 1), 0xFF336699);
    EXPECT_FALSE(package->clip("wall"));
    EXPECT_FALSE(package->picture("House"));

    const auto root = package->root();
    ASSERT_TRUE(root);
    EXPECT_EQ(root->number("offsetX"), -3.5);
    auto* const gate = root->child<Clip>("gate");
    ASSERT_TRUE(gate);
    EXPECT_EQ(gate->scaleX, -1);
    EXPECT_TRUE(gate->child<TextField>("numTxt"));
    EXPECT_EQ(package->picture("wall"), dynamic_cast<Bitmap&>(*gate->childAt(0)).picture());
}

TEST(Package, refusesHostileFiles) {
    // Nine levels of ten would make 10^9 clips from a tiny file.
    PackageWriter bomb;  // every level holds the one before ten times
    auto level = bomb.clip("", {.frames = {{}}}, {});
    for (int depth = 0; depth < 9; ++depth) {
        ClipSymbol clip{.slots = std::vector<std::string>(10), .frames = {{}}};
        for (uint32_t slot = 0; slot < 10; ++slot) clip.frames[0].placed.push_back({slot, 0});
        level = bomb.clip("", std::move(clip), {level});
    }
    PackageWriter itself, huge, elsewhere, noFrame;
    // The first symbol gets the id 0, so this clip contains itself.
    itself.clip("Snake", {.slots = {""}, .frames = {{.placed = {{0, 0}}}}}, {0});
    // 16384 x 16384 pixels of four bytes would take 1 GiB, though the file holds no picture data.
    huge.picture("sky", 16384, 16384, {});
    // The clip has one slot and no parts, so slot 1 and part 0 both lie outside.
    elsewhere.clip("Stray", {.slots = {""}, .frames = {{.placed = {{1, 0}}}}}, {});
    noFrame.clip("Empty", {}, {});
    for (const auto* writer : {&bomb, &itself, &huge, &elsewhere, &noFrame}) EXPECT_FALSE(read(writer->file()));
}

TEST(Package, survivesAnyDamage) {
    const auto whole = town().file();
    // Each length short of the whole must be noticed, down to the last missing byte.
    for (size_t length = 0; length < whole.size(); ++length)
        EXPECT_FALSE(read({whole.begin(), whole.begin() + long(length)}));
    // A fixed seed brings the same damage in each run, so a failure can be repeated.
    seedChance(7);
    for (int round = 0; round < 20000; ++round) {
        auto file = whole;
        for (int hit = 0; hit < 3; ++hit)
            file[size_t(randomNumber() * double(file.size()))] = uint8_t(randomNumber() * 256);
        const auto package = read(file);
        // A hit may leave the file readable, for instance inside a text. Then everything in it is
        // built and played, since damage could also show later than in reading.
        if (!package) continue;
        if (const auto root = package->root()) root->playAll(true);
        for (const auto& [name, symbol] : package->symbols())
            if (const auto picture = package->picture(name);
                picture && picture->width() < 1000 && picture->height() < 1000)
                picture->pixels();
    }
    ClipClock::tick();
}
