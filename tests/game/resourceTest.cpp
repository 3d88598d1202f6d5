/*
 * Checks how pictures, clips and addresses are found by name. A test builds small packages in
 * memory, loads them as content or swaps them in as the client's own art, and asks ResourceManager
 * or ButtonPictures for a name; the width or frame count that comes back tells which package
 * answered. Lookups leave their mark in the global Resources, so the order of loading and asking
 * within a test is part of what it checks.
 */
#include <gtest/gtest.h>

#include "com/zolt/global/global.h"
#include "com/zolt/manager/ownArt.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/gameUtil.h"
#include "globals/gameConfig.h"
#include "mobi/util/assetUtil.h"
#include "package/packageWriter.h"
#include "ui/component/button.h"
#include "util/resourceUtil.h"

namespace {

class ResourceTest : public testing::Test {
protected:
    ResourceTest() { ResourcePath.resourcePath = "pc/"; }
    ~ResourceTest() override {
        // GameConfig and ownArt() are global too but are not reset here, so a test that changes
        // them must put them back itself.
        Resources = {};
        ResourcePath = {};
    }
    using Widths = std::initializer_list<std::pair<const char*, int>>;
    // A package whose pictures tell themselves apart by their width, with a clip of the same name behind "Mc".
    static std::vector<uint8_t> package(Widths pictures) {
        PackageWriter writer;
        for (const auto& [name, width] : pictures) {
            writer.picture(name, width, 1, encodePng(Pixels(width, 1, 0x80800000)));
            // The clip gets as many frames as its picture is wide: {"Door", 4} brings a picture of
            // width 4 and "DoorMc" with 4 frames.
            writer.clip(std::string(name) + "Mc", {.frames = std::vector<ClipSymbol::Frame>(size_t(width))}, {});
        }
        return writer.file();
    }
    void load(Widths pictures, bool merged = true) {
        const auto content = openContent("pc/" + std::to_string(Resources.packages.size()) + ".pkg", package(pictures));
        // A failed ASSERT leaves only this helper, not the test that called it, but it keeps the
        // next line from using a package that is not there.
        ASSERT_TRUE(content.package);
        if (merged) Resources.addToAssetResources(*content.package);
    }
    static int width(const Ref<Picture>& picture) { return picture ? picture->width() : 0; }
    static int frames(const Ref<Clip>& clip) { return clip ? clip->totalFrames() : 0; }
};

}  // namespace

TEST_F(ResourceTest, theFirstMeaningOfANameStaysAndTranslationsComeFirst) {
    // This miss must not be remembered, for the same name is found once packages are loaded.
    EXPECT_FALSE(ResourceManager::getBitmapData("a"));
    load({{"a", 1}, {"b", 2}});
    load({{"a", 3}, {"vn_b", 4}, {"vn_a", 5}, {"vn_c", 6}});
    EXPECT_EQ(width(ResourceManager::getBitmapData("b")), 4);
    EXPECT_EQ(width(ResourceManager::getBitmapData("a")), 5);
    // Only "vn_c" was loaded. The bare name counts as existing once getBitmapData has found the
    // translation for it.
    EXPECT_FALSE(ResourceManager::isExistBitmapData("c"));
    EXPECT_EQ(width(ResourceManager::getBitmapData("c")), 6);
    EXPECT_TRUE(ResourceManager::isExistBitmapData("c"));
    EXPECT_FALSE(ResourceManager::getBitmapData("aMc"));

    load({{"d", 7}});
    EXPECT_EQ(width(ResourceManager::getBitmapData("d")), 7);
    load({{"vn_d", 8}});
    EXPECT_EQ(width(ResourceManager::getBitmapData("d")), 7);  // settled by the first look

    const auto white = ResourceManager::getCloneBitmapData("d");
    EXPECT_EQ(white, ResourceManager::getCloneBitmapData("d"));
    // The picture's 0x80800000 lies over white: red is 0x80 + 0x7F = 0xFF, while green and blue
    // have only the 0x7F that white lends them.
    EXPECT_EQ(white->pixels().at(0, 0), 0xFFFF7F7F);
}

TEST_F(ResourceTest, clipsNeedARegisteredDomain) {
    load({{"Hero", 2}, {"vn_Door", 3}, {"Door", 4}}, false);
    EXPECT_FALSE(ResourceManager::getMovieClip("HeroMc", "hero"));
    EXPECT_FALSE(ResourceManager::getBitmapData("Hero"));  // no asset package
    Resources.addToDomain("door");
    EXPECT_EQ(frames(ResourceManager::getMovieClip("DoorMc", "door")), 4);
    Resources.addToDomain("door");  // its translated copy
    EXPECT_EQ(frames(ResourceManager::getMovieClip("vn_DoorMc", "door")), 3);
    EXPECT_FALSE(ResourceManager::getMovieClip("HeroMc", "pvpHero"));
    // The domain registered is not the one asked for: "pvpSkill" is what lets "pvpHero" find its
    // clip.
    Resources.addToDomain("pvpSkill");
    EXPECT_EQ(frames(ResourceManager::getMovieClip("HeroMc", "pvpHero")), 2);
    EXPECT_EQ(width(ResourceManager::getBitmapDataByDomain("Hero", "door")), 2);
}

TEST_F(ResourceTest, whatShipsWithTheClientStandsInForWhatNoContentBrings) {
    std::string error;
    const auto before =
        std::exchange(ownArt(), Package::read(package({{"x_up", 1}, {"x_over", 2}, {"x_down", 3}}), error));
    EXPECT_EQ(width(ResourceManager::getBitmapData("x_up")), 1);
    EXPECT_EQ(frames(ResourceManager::getMovieClip("x_upMc", "nobody")), 1);
    EXPECT_EQ(width(ButtonPictures::named("x").down), 3);
    load({{"x_up", 4}, {"x_over", 5}});
    // What the own art answered before was not settled: content loaded later takes its place, 4
    // instead of 1.
    EXPECT_EQ(width(ResourceManager::getBitmapData("x_up")), 4);
    EXPECT_EQ(width(ButtonPictures::named("x").over), 5);
    EXPECT_FALSE(ButtonPictures::named("x").down);  // ours would not fit the button that the content brought
    ownArt() = before;
}

TEST_F(ResourceTest, wrappersSayWhereAPictureWasCut) {
    const std::vector<uint8_t> payload{1, 2, 3};
    auto file = wrapped(payload);
    ASSERT_TRUE(AssetUtil::decryptData(file));
    EXPECT_EQ(AssetUtil::decryptData(file)->payload, payload);
    // Fifteen further bytes are too few for a trim; the sixteenth completes it. The last four, 12
    // to 15, are sourceHeight, highest byte first.
    for (int i = 0; i < 15; ++i) file.push_back(uint8_t(i));
    EXPECT_FALSE(AssetUtil::decryptData(file)->trim);
    file.push_back(15);
    EXPECT_EQ(AssetUtil::decryptData(file)->trim->sourceHeight, 0x0C0D0E0F);
    for (const std::vector<uint8_t>& damaged :
         {std::vector<uint8_t>{0, 0, 0}, {0, 0, 0, 2, 1}, {0xFF, 0xFF, 0xFF, 0xFF, 1}})
        EXPECT_FALSE(AssetUtil::decryptData(damaged));
}

TEST_F(ResourceTest, addressesCarryTheVersionThatTheirCachesNeed) {
    ResourceUtil::addFilterResources();
    // Both entries have the same value, yet the one behind the empty line has no effect: map/2.jpg
    // keeps a bare address.
    Resources.addVersionConfig("map/1.jpg=1-9-2:3:4\n\nmap/2.jpg=1-9-2:3:4");
    const std::string version = "?d41d8cd98f00b204e9800998ecf8427e";
    const std::pair<const char*, std::string> cases[] = {
        {"pc/map/1.jpg", "?1234"},          {"pc/map/2.jpg", ""},     {"pc/hero/12.png", ""},
        {"pc/newGuideHero/1.png", version}, {"pc/pvpMap/bg.jpg", ""}, {"pc/tower3.pkg", ""},
        {"pc/GameAssets.pkg", version}};
    for (const auto& [url, query] : cases) EXPECT_EQ(GameUtil::versioned(url), url + query);
    GameConfig.platform = 7;
    EXPECT_EQ(ResourceUtil::getDabiaoImage("big101000"), "pc/dabiao/big101000_xinma.png");
    GameConfig.platform = 0;
    EXPECT_EQ(ResourceUtil::getUnionWarCity1Url(3), "pc/unionWar/unionWarCity/103.jpg");
}
