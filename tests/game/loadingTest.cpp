/*
 * Tests loading from local files and over the web: who is told when files are in, what happens to
 * missing, damaged or late ones, and where loaded pictures end up. The fixture writes small
 * packages into a temporary folder, and settle() delivers the outstanding answers, so a test can
 * look at the state before and after. Callbacks write words into heard, whose order is compared.
 * Web tests replace the network and move time by hand through Frames.
 */
#include <gtest/gtest.h>
#include <zlib.h>

#include "../tempFolder.h"
#include "base/zip.h"
#include "com/zolt/manager/loaderManager.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "com/zolt/views/common/pakzLoading.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "frames.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "mobi/global/localConfig.h"
#include "net/networkView.h"
#include "package/makeZip.h"
#include "package/packageWriter.h"
#include "runtime/files.h"
#include "runtime/http.h"
#include "runtime/outside.h"
#include "ui/common/backgroundLoadManager.h"
#include "ui/common/battleCast.h"
#include "ui/common/loadRun.h"
#include "ui/common/moduleLoading.h"

namespace {

class LoadingTest : public testing::Test {
protected:
    // The old folder and battle cast are already saved here, because members are initialised
    // before this body runs.
    LoadingTest() {
        storageFolder() = Folder(storage);
        ResourcePath.resourcePath = "pc/";
        PlatformParam.device = PlatformParamState::D_MOBI;
        Global.promptLayer = prompt.get();
        for (const char* file : {"GameAssets", "tower1", "soldierBattle/ore1", "soldierBattle/ore2"})
            package(file, file);
    }
    ~LoadingTest() override {
        // Answers still outstanding have to arrive while the temporary folder and the prompt layer
        // exist, so this comes before anything is put back.
        settle();
        storageFolder() = before;
        battleCast = castBefore;
        Global.promptLayer = nullptr;
        LoaderManager::clear();
        ModuleLoading::clear();
        Resources = {};
        ResourcePath = {};
        PlatformParam = {};
    }
    // Writes a package with one 5 by 5 picture called symbol and one single-frame clip called
    // symbol plus Mc. File and symbol are separate, so a test can tell which file a clip came
    // from.
    void package(const std::string& file, const std::string& symbol, const char* folder = "pc/") {
        PackageWriter writer;
        writer.picture(symbol, 5, 5, encodePng(Pixels(5, 5)));
        writer.clip(symbol + "Mc", {.frames = {{}}}, {});
        storageFolder().write(folder + file + ".pkg", wrapped(writer.file()));
    }
    // Loops because an answer may start further loads. An exception from a callback leaves the
    // loop, and a second call carries on with the rest.
    void settle() {
        while (isSomethingOut()) deliverOutside();
    }
    Call say(const char* word) {
        // Refers to this fixture, so it must not be called after the test has ended.
        return [this, word] { heard += word; };
    }
    const TempFolder storage;
    const Folder before = storageFolder();
    const std::function<BattleCast()> castBefore = battleCast;
    Ref<Container> prompt = make<Container>();
    std::string heard;
    Life life;
};

std::vector<uint8_t> deflated(const std::vector<uint8_t>& bytes) {
    uLongf size = compressBound(bytes.size());
    // compressBound gives the largest size the result can have. compress then writes the real one
    // into size, and the buffer is cut to it.
    std::vector<uint8_t> packed(size);
    compress(packed.data(), &size, bytes.data(), bytes.size());
    packed.resize(size);
    return packed;
}

}  // namespace

TEST_F(LoadingTest, aFeatureGetsWhatIsMissingAndGoesOn) {
    // No package is called nowhere, yet the callback still comes: a missing file counts as
    // answered and does not block the feature.
    LoadRun::loadResources(life, {"GameAssets", "nowhere"}, {"tower1"}, say("in "));
    EXPECT_EQ(prompt->numChildren(), 1);
    EXPECT_EQ(heard, "");
    settle();
    EXPECT_EQ(heard, "in ");
    EXPECT_EQ(prompt->numChildren(), 0);
    EXPECT_TRUE(ResourceManager::getBitmapData("GameAssets"));
    EXPECT_TRUE(ResourceManager::getMovieClip("tower1Mc", "tower1"));

    // With everything already there the callback runs within the call, before any settle().
    LoadRun::loadResources(life, {"GameAssets"}, {"tower1"}, say("at once"));
    EXPECT_EQ(heard, "in at once");
}

TEST_F(LoadingTest, batchesWaitForEachOtherAndForNobodyWhoIsGone) {
    LoadRun::loadResources(life, {"GameAssets"}, {}, [&] {
        heard += "first ";
        // Started from within the callback of the first load, which must therefore cope with a new
        // batch being added while it reports.
        LoadRun::loadSoldierbattleAssets(wholeRun(), {}, {"soldierBattle/ore1", "soldierBattle/ore2"}, say("chained "));
    });
    Life closed;
    LoadRun::loadResources(closed, {}, {"tower1"}, say("never"), false);
    // Ending the life silences the callback only. The package itself is still loaded, as the check
    // of tower1 below shows.
    closed.end();
    settle();
    EXPECT_EQ(heard, "first chained ");
    EXPECT_TRUE(ResourceManager::isDomainExist("tower1"));
    // These clips land in one shared domain, soldierbattle, not in one named after their file.
    EXPECT_TRUE(ResourceManager::getMovieClip("soldierBattle/ore2Mc", "soldierbattle"));
}

TEST_F(LoadingTest, aFaultOfWhoeverWaitsHoldsNobodyElseUp) {
    LoadRun::loadResources(life, {"GameAssets"}, {}, [] { throw std::runtime_error("a fault"); });
    LoadRun::loadResources(life, {}, {"tower1"}, say("in"));
    // The exception reaches the caller, but the second load is still complete afterwards and the
    // loading window is gone.
    EXPECT_THROW(settle(), std::runtime_error);
    settle();
    EXPECT_EQ(heard, "in");
    EXPECT_EQ(prompt->numChildren(), 0);
}

TEST_F(LoadingTest, aTranslatedCopyFollowsItsPackage) {
    package("tower1", "vn_tower1", "translate/pc/");
    // Only tower1 is asked for. Its copy under translate comes along, and a request for tower1Mc
    // then yields the clip vn_tower1Mc.
    LoadRun::loadResources(life, {"GameAssets"}, {"tower1"});
    settle();
    const auto clip = ResourceManager::getMovieClip("tower1Mc", "tower1");
    ASSERT_TRUE(clip);
    EXPECT_EQ(clip->symbolName(), "vn_tower1Mc");
}

TEST_F(LoadingTest, aBattleLoadsWhoTakesPart) {
    // The cast decides the files: kind 3 leads to the package monster3, and 16 to
    // pveSkillmc/skill16, whose domain is just the last part of the path.
    battleCast = [] { return BattleCast{.monsterKind = "3", .petSkillDomain = 16}; };
    package("monster3", "Wolf");
    package("pveSkillmc/skill16", "Flame");
    UserData.newGuidIndex = UserData.newGuidTotal + 1;
    // The background loader is global and remembers what it has started, so the test begins with
    // an empty one and puts the old one back at the end.
    const auto before = std::exchange(BackgroundLoadManager, {});
    BackgroundLoadManager.startGoesOn = say("started ");
    BackgroundLoadManager.loadTower();
    // The second call must not start again: started is heard only once.
    BackgroundLoadManager.loadTower();
    BackgroundLoadManager.loadTowers(life, {2, 1}, say("towers "));
    LoadRun::loadWarAssets(life, say("war"));
    settle();
    EXPECT_EQ(heard, "started towers war");
    EXPECT_TRUE(ResourceManager::getMovieClip("WolfMc", "monster3"));
    EXPECT_TRUE(ResourceManager::isDomainExist("skill16"));
    EXPECT_TRUE(ResourceManager::isDomainExist("tower1"));
    const auto withoutVersion = Resources.filterNoVersion;
    LoadRun::loadWarAssets(life);
    EXPECT_EQ(Resources.filterNoVersion, withoutVersion);  // or it would grow from battle to battle
    BackgroundLoadManager = before;
    UserData = {};
}

TEST_F(LoadingTest, overTheWebAFailedFileComesBackBehindTheOthers) {
    Frames frames;
    std::vector<std::string> asked;
    http::useNetwork([&](http::Request request) {
        // The part from the question mark on is cut off, so that only the file asked for is
        // compared.
        asked.push_back(request.url.substr(0, request.url.find('?')));
        // The request is already in the list, so a size of 1 means the very first one, which alone
        // fails.
        request.done({.status = asked.size() == 1 ? 500 : 200, .body = wrapped({1})});
    });
    GameLoading queue(webSource, make<LoadingWindow>());
    queue.addLoadItems(
        {.items = {{"a", RequestType::BYTES}, {"b", RequestType::BYTES}},
         .itemLoadComplete = [&](const std::string& url,
                                 const LoadedFile& file) { heard += url + std::to_string(file.bytes.size()); },
         .onItemFailed = [&](const std::string& url) { heard += "!" + url; }});
    // The failure is reported at once, but b and the second try for a only come as time passes.
    // Each then reports its one byte, b first.
    EXPECT_EQ(heard, "!a");
    frames.after(1000);
    // The handler refers to local variables, so it has to go before they do.
    http::useNetwork(nullptr);
    EXPECT_EQ(heard, "!ab1a1");
    EXPECT_EQ(asked, (std::vector<std::string>{"a", "b", "a"}));
}

TEST_F(LoadingTest, overTheWebGameDataIsTriedAgainAndFromAnotherPlace) {
    Frames frames;
    Global.promptLayer = prompt.get();
    GameConfig.resourcePreUrl = "http://cdn/";
    std::string tried;
    const std::vector<uint8_t> damaged = wrapped({1, 2, 3}), package = makeZip({{"app_text.csv", ""}});
    http::useNetwork([&](http::Request request) {
        tried += request.url.substr(0, request.url.find('?')) + " ";
        const auto count = std::ranges::count(tried, ' ');
        // The blanks in tried count the requests: 1 to 3 fail with status 500, the 4th succeeds
        // but brings bytes that are no package, and the 5th brings the real one. After three
        // failures the loader turns to the address built from resourcePreUrl, and damaged content
        // makes it try again just as a failed request does.
        request.done({.status = count < 4 ? 500 : 200, .body = count == 4 ? damaged : wrapped(deflated(package))});
    });
    PakzLoading loading;
    loading.load("own", [&](const auto& opened) { heard += opened->name(0); });
    EXPECT_EQ(prompt->numChildren(), 1);
    // Four steps of a second are enough for the four repeats after the first try.
    for (int second = 0; second < 4; ++second) frames.after(1000);
    http::useNetwork(nullptr);
    EXPECT_EQ(tried, "own own own http://cdn/data/data http://cdn/data/data ");
    EXPECT_EQ(heard, "app_text.csv");
    EXPECT_EQ(prompt->numChildren(), 0);
    GameConfig = {};
}

TEST_F(LoadingTest, overTheWebAPictureThatNeverComesIsGivenUp) {
    Frames frames;
    PlatformParam.device = PlatformParamState::D_WEB;
    std::vector<http::Request> silent;
    // Keeps the requests without ever answering them, so only the loader's own time limit can end
    // the wait.
    http::useNetwork([&](http::Request request) { silent.push_back(std::move(request)); });
    SWFLoader picture;
    picture.errorCallback = say("given up");
    picture.load("pc/hero/1.png");
    // The two steps enclose the limit: nothing after 9,999 ms, given up by 10,001 ms.
    frames.after(9'999);
    EXPECT_EQ(heard, "");
    frames.after(2);
    EXPECT_EQ(heard, "given up");
    http::useNetwork(nullptr);
}

TEST_F(LoadingTest, aDamagedPackageIsToldAndPatchedAnewButNotAnAbsentOne) {
    NetworkView.errorTip = [this](std::string_view, int) { heard += "told"; };
    LocalConfig.patchVer = "0003";
    auto cut = *storageFolder().read("pc/tower1.pkg");
    // Half a file is still found and read but cannot be opened, which sets it apart from the
    // absent package loaded first, after which the version stays 0003 and nobody is told.
    cut.resize(cut.size() / 2);
    storageFolder().write("pc/tower1.pkg", cut);
    LoadRun::loadResources(life, {"absent"});
    settle();
    EXPECT_EQ(LocalConfig.patchVer + heard, "0003");
    LoadRun::loadResources(life, {}, {"tower1"});
    settle();
    // Overwritten in memory and then loaded again, to prove that 0000 was also saved.
    LocalConfig.patchVer = "not saved";
    LocalConfig.load();
    EXPECT_EQ(LocalConfig.patchVer + heard, "0000told");

    // Brings about the state after a new patch: a version again, no damage noted and nothing
    // loaded, so that the next load really reads the files.
    const auto patchedAnew = [&] {
        LocalConfig.patchVer = "0003";
        LocalConfig.isContentDamaged = false;
        Resources = {};
    };
    patchedAnew();  // and the same came again
    LoadRun::loadResources(life, {}, {"tower1"});
    settle();
    // The same damage after a patch does not reset the version a second time, otherwise patching
    // would go on without end.
    EXPECT_EQ(LocalConfig.patchVer, "0003");

    // Tells whether the loss of this package resets the version. It does the first time and not
    // the second. Once the package has been loaded successfully in between, a new loss counts
    // again.
    const auto losesGameAssets = [&] {
        std::filesystem::remove(storageFolder().root() / "pc/GameAssets.pkg");
        LoadRun::loadResources(life, {"GameAssets"});
        settle();
        return LocalConfig.patchVer == "0000";
    };
    EXPECT_TRUE(losesGameAssets());
    patchedAnew();
    EXPECT_FALSE(losesGameAssets()) << "no patch brings it";
    patchedAnew();
    package("GameAssets", "GameAssets");
    LoadRun::loadResources(life, {"GameAssets"});
    settle();
    patchedAnew();
    EXPECT_TRUE(losesGameAssets()) << "it had come since";

    const auto failsToLoad = [&](const char* picture) {
        // The length is given because the text begins with a zero byte, where a plain C string
        // would already end.
        storageFolder().write(picture, std::string("\0\0\x10\0 cut", 8));
        SWFLoader loader;
        loader.load(picture);
        settle();
        return LocalConfig.patchVer == "0000";
    };
    patchedAnew();
    EXPECT_TRUE(failsToLoad("pc/map/1.jpg"));
    patchedAnew();
    EXPECT_FALSE(failsToLoad("pc/map/2.jpg")) << "odd pictures are loaded anew once for each version";
    LocalConfig.patchVer = "0004";
    EXPECT_TRUE(failsToLoad("pc/map/3.jpg"));
    patchedAnew();
    // Two limits apply to pictures: one reset for each version, so 2.jpg fails in vain under 0003,
    // and one for each picture, so 1.jpg does not count again even under 0005.
    LocalConfig.patchVer = "0005";
    EXPECT_FALSE(failsToLoad("pc/map/1.jpg")) << "or each patch would bring all the content once more";
    NetworkView = {};
    LocalConfig = {};
    SharedObjectUtil::forget();
}

TEST_F(LoadingTest, aTrimmedPictureKeepsItsPlace) {
    auto file = wrapped(encodePng(Pixels(50, 40)));
    // Appends four big-endian numbers behind the picture. The checks below show 10 as the left
    // offset and 100 as the full width, while the picture itself is only 50 wide.
    for (const uint8_t value : {10, 5, 100, 80}) file.insert(file.end(), {0, 0, 0, value});
    storageFolder().write("pc/hero/1.png", file);
    storageFolder().write("pc/hero/2.png", wrapped(encodePng(Pixels(30, 30))));
    SWFLoader first("pc/hero/2.png"), second;
    first.load("pc/hero/1.png");  // the answer for the other picture comes too late
    // Set before the picture is there, so it has to be applied on arrival: 200 for a full width of
    // 100 doubles everything, making the picture 100 wide at x 20. The second loader, without a
    // set width, keeps x 10 and width 100.
    first.width(200);
    second.load("pc/hero/1.png");
    SWFLoader missing;
    missing.errorCallback = say("missing");
    missing.load("pc/hero/3.png");
    EXPECT_FALSE(first.loaded());
    settle();
    ASSERT_TRUE(first.loaded() && second.loaded());
    EXPECT_EQ(first.loaded()->width(), 100);
    EXPECT_EQ(first.loaded()->x, 20);
    EXPECT_EQ(first.width(), 200);
    EXPECT_EQ(second.loaded()->x, 10);
    EXPECT_EQ(second.width(), 100);
    EXPECT_EQ(heard, "missing");
    first.clear();
    first.load("pc/hero/1.png");
    settle();
    EXPECT_TRUE(first.loaded());

    storageFolder().write("pc/hero/4.png", file);  // also one that was loaded in advance
    // Loaded by its path without pc/, then asked for with it. Both must mean the same picture, and
    // the offset has to survive being kept.
    LoadRun::loadResources(life, {"hero/4.png"});
    settle();
    second.load("pc/hero/4.png");
    settle();
    EXPECT_EQ(second.loaded()->x, 10);
}
