/*
 * Checks what the game does to the page and the machine around it: purchases, sharing, opened
 * addresses, saved shortcuts, reports and the functions the page may call. The fixture puts
 * recorders in place of the machine, the network and the page, so a test calls JSUtil,
 * ReportManager or an offered function and then reads `called`, `browsed` or `posted`. The
 * settings that steer these paths are shared globals, set before the call and cleared by the
 * fixture afterwards.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "../tempFolder.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/stageContainer.h"
#include "data/gameData.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/serverParam.h"
#include "globals/userData.h"
#include "manager/pageActions.h"
#include "manager/reportManager.h"
#include "mobi/global/localConfig.h"
#include "net/serviceManager.h"
#include "runtime/files.h"
#include "runtime/graphics.h"
#include "runtime/machine.h"
#include "util/jsUtil.h"

namespace {

class Page : public testing::Test, Machine {
protected:
    Page() {
        useMachine(this);
        http::useNetwork([this](http::Request request) { posted.push_back(std::move(request)); });
        // Flattens a call into one text: buyItem("x", 2) on platform 4 is kept as "buy|x|2". A
        // later call replaces it.
        HostPage.call = [this](std::string_view function, const auto& values) {
            called = function;
            for (const auto& value : values)
                called += std::visit([](const auto& v) { return "|" + Value(v).text; }, value);
            return std::string("1");
        };
        // emplace keeps the first function offered under a name; a second offer of the same name
        // changes nothing here.
        HostPage.offer = [this](std::string_view name, auto call) { offered.emplace(name, std::move(call)); };
    }
    // Requests still waiting are answered before the settings are cleared, so that what their
    // callbacks write there is cleared too.
    ~Page() override {
        for (auto& request : posted)
            if (request.life && request.done) request.done({});
        http::useNetwork({});
        useMachine(nullptr);
        clearGameData();
        HostPage = {};
        Launch = {};
        GameParam = {};
        GameConfig = {};
        PlatformParam = {};
        ServerParam = {};
        LocalConfig = {};
    }
    // The length takes four bytes, so the text begins with the two bytes of the frame's type.
    std::string frame() const {  // the last one posted, without its length
        if (posted.empty()) return "";
        return {posted.back().body.begin() + 4, posted.back().body.end()};
    }
    // Cancelling leaves `save` uncalled; whoever asked gets no word of it.
    void askWhereToSave(const std::string& name, const Save& save) override {
        if (!cancels) save(freePlace(downloads, name));
    }
    void browse(const std::string& address) override { browsed = address; }

    TempFolder downloads;
    bool cancels = false;
    std::string called, browsed;
    std::map<std::string, std::function<void(const HostPageState::Values&)>, std::less<>> offered;
    std::vector<http::Request> posted;
};

}  // namespace

TEST_F(Page, purchasesOfEachPlatform) {
    LocalConfig.payUrl = "https://pay/";
    UserData.uId = Long::of(int64_t(77));
    GameParam.sNum = 3;
    const std::tuple<int, int, std::string, std::string> cases[] = {{4, PlatformParamState::D_MOBI, "buy|x|2", ""},
                                                                    {7, PlatformParamState::D_MOBI, "buyXM|77|3", ""},
                                                                    {6, PlatformParamState::D_MOBI, "", "https://pay/"},
                                                                    {1, PlatformParamState::D_WEB, "buy|x", ""}};
    for (const auto& [platform, device, page, browser] : cases) {
        // Both recorders keep their last value, so a case that calls nothing would otherwise show
        // the result of the case before.
        called = browsed = "";
        Launch.platform = platform;
        PlatformParam.device = device;
        JSUtil::buyItem("x", 2);
        EXPECT_EQ(called, page);
        EXPECT_EQ(browsed, browser);
    }
}

// The answer with an unchanged 500 must not end the asking: coming back twice more still has to
// send one request each time.
TEST_F(Page, returnsFromThePurchasePageAskWhatWasBought) {
    LocalConfig.payUrl = "https://pay/";
    PlatformParam.device = PlatformParamState::D_MOBI;
    const auto stage = make<Stage>(980, 600);
    StageContainer container(*stage);
    Global.stage = &container;
    UserData.gold = 500;
    FakeNetwork network;
    JSUtil::buyItem();
    for (const int gold : {500, 590, 680}) {  // he looked into the game before he paid, and then paid again
        Event back(event::ACTIVATE);
        stage->dispatch(back);
        ASSERT_EQ(network.open.size(), 1u);
        // The result code 1000 leads and the gold follows. Replying also takes the request off the
        // list, which keeps the count at one in the next round.
        network.reply(0, Reply().id(10210).ints({1000, gold, 0, 0, 0, 0, 0}));
        EXPECT_EQ(UserData.gold, gold);
    }
    // The container lives on this test's stack, so the global pointer has to let go of it before
    // the test returns.
    Global.stage = nullptr;
    UserData = {};
}

TEST_F(Page, aDoubleClickOpensOnePageToPayOn) {
    const auto stage = make<Stage>(980, 600);
    const auto pay = make<Shape>();
    // The filled square gives the pointer something to hit at (5, 5).
    pay->graphics().beginFill(0);
    pay->graphics().rect({0, 0, 50, 50});
    int opened = 0;
    pay->onClick([&] {
        ++opened;
        JSUtil::openURL("https://pay/");
    });
    stage->addChild(pay);
    for (int i = 0; i < 2; ++i) {
        stage->pointerDown({5, 5});
        stage->pointerUp({5, 5});
    }
    EXPECT_EQ(opened, 1);
}

// Starting with http is not enough: the address with a line break is refused like the other four.
// Each refusal still reports the page as closed, hence five.
TEST_F(Page, addressesFromOutsideReachTheBrowserOnlyAsWebAddresses) {
    int told = 0;
    PageActions.tellClosed = [&] { ++told; };
    for (const char* address : {"", "file:///etc/passwd", "javascript:x", "http://a\nb", "--help"})
        JSUtil::openURL(address);
    EXPECT_EQ(browsed, "");
    EXPECT_EQ(told, 5);
    PageActions = {};
}

TEST_F(Page, sharing) {
    readRow("app_share.csv", {{0, "1"}, {1, "Cấp {0}"}, {3, "{0} mời"}});
    UserData.userName = "Nguyễn Huệ";
    ServerParam.shareUrl = "http://s";
    JSUtil::share(1, {5});
    EXPECT_TRUE(called.starts_with("share|http://s?")) << called;
    // The name is cut to five characters, not bytes: "Nguyễn Huệ" becomes "Nguyễ", whose last
    // letter alone takes several bytes in UTF-8.
    EXPECT_NE(called.find("|Nguyễ mời|"), std::string::npos) << called;

    // Stays empty to the end of the test: none of the shares below goes through the page.
    called = "";
    PlatformParam.isQQ3366 = true;
    JSUtil::share(1);
    EXPECT_TRUE(posted.empty());
    PlatformParam.isQQ3366 = false;
    GameParam.pf = "qqgame";
    Launch.platform = 2;
    JSUtil::share(1);
    // The length is given because the zero bytes would otherwise end the text: two bytes of type
    // and two numbers of four make 10.
    EXPECT_EQ(frame(), std::string("\x59\xE5\0\0\0\1\0\0\0\2", 10));
    // No row was read for 999 (0x03E7), and it goes out under another type than share 1.
    JSUtil::share(999);
    EXPECT_EQ(frame(), std::string("\x59\xE7\0\0\x03\xE7\0\0\0\2", 10));
    EXPECT_FALSE(JSUtil::buQianShare(1));
    EXPECT_EQ(called, "");
}

TEST_F(Page, whatThePageCalls) {
    JSUtil::init();
    EXPECT_EQ(offered.size(), 11u);
    offered["chenmi"]({0.3});
    EXPECT_TRUE(posted.empty());
    offered["chenmi"]({0.5});
    // The literal is split because "\30" would be read as one octal escape. The 3 is the length of
    // the text "0.5".
    EXPECT_EQ(frame(), std::string("\x4A\x38\0\0\0\3"
                                   "0.5",
                                   9));
    Launch.platform = 7;
    offered["buyGoldSuccess"]({"x", "a", "b", "c"});
    // The first value, "x", is not sent. Four zero bytes stand between b and c.
    EXPECT_EQ(frame(), std::string("\x27\xE1\0\0\0\1a\0\0\0\1b\0\0\0\0\0\0\0\1c", 21));
    offerPageActions();
    offered["tenPayBack"]({"7"});
    // Compares the start of the frame: the type, the number 2 and the text "7" turned into an
    // eight-byte number.
    EXPECT_EQ(frame().substr(0, 14), std::string("\x2B\xFE\0\0\0\2\0\0\0\0\0\0\0\7", 14));
}

// Of four calls two save and one reports a failure, so one ends without either callback. The slash
// in the name becomes "_", which keeps the file in the chosen folder, and the second file of that
// name gets " (2)".
TEST_F(Page, savedFilesStayWhereThePlayerWantsThem) {
    int saved = 0, failed = 0;
    const auto save = [&](std::string_view name, std::string_view address) {
        JSUtil::addDesktopUrl(
            name, address, [&](const auto&) { ++saved; }, [&] { ++failed; });
    };
    save("../Tam Quốc", "http://g/");
    save("../Tam Quốc", "http://g/");
    save("x", "http://g/\nIconFile=evil");
    cancels = true;
    save("y", "http://g/");
    EXPECT_EQ(saved, 2);
    EXPECT_EQ(failed, 1);
    EXPECT_EQ(Folder(downloads).readText(".._Tam Quốc.url"),
              "[InternetShortcut]\nURL=http://g/\nIconFile=%SystemRoot%\\system32\\shell32.dll\nIconIndex=242\n");
    EXPECT_TRUE(Folder(downloads).has(".._Tam Quốc (2).url"));
}

TEST_F(Page, aSavedFileLeavesThoseAloneThatABrowserIsStillLoading) {
    const auto loading = std::filesystem::path(downloads) / "film.mp4.part";
    std::ofstream(loading) << "half";
    JSUtil::addDesktopUrl("Tam Quốc", "http://g/");
    EXPECT_TRUE(std::filesystem::exists(loading));
}

TEST_F(Page, reportsGoOutOnlyWhereTheServerWantsThem) {
    ReportManager::openPanelReport(3);
    ReportManager::newGuidLogReport(1, 2);
    EXPECT_TRUE(posted.empty());
    GameConfig.openPanelReport = GameConfig.isReport = true;
    ReportManager::openPanelReport(3);
    ReportManager::openPanelReport(3);
    // Two equal reports are both sent; they are not merged.
    EXPECT_EQ(posted.size(), 2u);
    // The length counts its own four bytes: 4 + 2 for the type + 4 for the number = 10.
    EXPECT_EQ(posted[1].body, (std::vector<uint8_t>{0, 0, 0, 10, 0x55, 0xF5, 0, 0, 0, 3}));
    ReportManager::newGuidLogReport(1, 2);
    EXPECT_EQ(posted[2].body, (std::vector<uint8_t>{0, 0, 0, 14, 0x55, 0xF4, 0, 0, 0, 1, 0, 0, 0, 2}));
}
