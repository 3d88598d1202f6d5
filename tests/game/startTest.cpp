/*
 * Runs the start of the program from the version check through patches, login and registration to
 * the handover to the game, without a real network or installation. Requests land in a list, where
 * the test reads the address with asked() and replies with answer(), and a reply usually makes the
 * screens send the next request. Texts are read off the stage and the forms are worked by pointer
 * positions. Storage lives in temporary folders that survive reset(), which is how a restart of
 * the program is played.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>

#include <sstream>

#include "../csvRows.h"
#include "../tempFolder.h"
#include "base/clock.h"
#include "base/digest.h"
#include "base/lang.h"
#include "base/settings.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/resources.h"
#include "data/globalText.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/handOver.h"
#include "mobi/scene/loadingScene.h"
#include "mobi/scene/login/loginForm.h"
#include "mobi/scene/login/registerForm.h"
#include "mobi/scene/loginScene.h"
#include "package/makeZip.h"
#include "package/packageWriter.h"
#include "plainCredentials.h"
#include "runtime/http.h"
#include "runtime/machine.h"
#include "runtime/outside.h"
#include "runtime/stage.h"

namespace {

// The start against a network of the test's own.
class Start : public testing::Test {
protected:
    // The folders, credentials and network have to be replaced before reset(), which creates the
    // stage the screens will run on. Requests are kept unanswered until the test replies.
    Start() {
        storageFolder() = Folder(storage);
        applicationFolder() = Folder(application);
        useCredentials(std::make_unique<PlainCredentials>(secrets));
        http::useNetwork([this](http::Request request) { requests.push_back(std::move(request)); });
        reset();
    }
    ~Start() override {
        // The screens go while the test's network is still in place. The settings are cleared
        // again afterwards because reset() itself fills some in, and the network function must not
        // outlast this object, which it points to.
        reset();
        PlatformParam = {};
        LocalConfig = {};
        http::useNetwork({});
        useCredentials({});
    }
    // Forgets what the program holds in memory but leaves the folders alone, so that a following
    // begin() acts like a new start on the same device.
    void reset() {
        forgetStartScreens();
        requests.clear();
        Resources = {};
        Launch = {};
        GameParam = {};
        GameConfig = {};
        PlatformParam = {};
        LocalConfig = {};
        HandOver = {};
        PlatformParam.device = PlatformParamState::D_MOBI;
        LocalConfig.cdnUrl = "http://cdn/";
        LocalConfig.webUrl = "http://web/";
        // Exactly the smallest size that the start accepts.
        stage = make<Stage>(980, 600);
    }
    void begin() { stage->addChild(&startScreen<LoadingScene>()); }
    // deliverOutside goes before the frame, so that what it hands over is there for that same
    // frame.
    void frames(int count) {
        while (count--) {
            deliverOutside();
            stage->frame();
        }
    }

    // The newest request, or an empty text when none is open.
    std::string asked() const { return requests.empty() ? "" : requests.back().url; }
    // Answers the newest request, and there must be one. It is taken off the list before done
    // runs, because done may send the next request and so add to the same list. An asker whose
    // life has ended gets no call, as its screen may be gone.
    void answer(std::string_view body, int status = 200) {
        const auto request = std::move(requests.back());
        requests.pop_back();
        if (request.life) request.done({.status = status, .body = {body.begin(), body.end()}});
    }
    // Hands the bytes on as text of the same length, so zeros inside a package do not cut it
    // short.
    void answer(const std::vector<uint8_t>& body) { answer({reinterpret_cast<const char*>(body.data()), body.size()}); }

    // Collects the texts of all fields below the stage, one to a line, going down through nested
    // containers.
    std::string shown() const {
        std::string all;
        // Has to be a std::function with its type written out, since the lambda calls itself.
        const std::function<void(const Container&)> walk = [&](const Container& in) {
            for (const auto& child : in.children()) {
                if (const auto* field = dynamic_cast<const TextField*>(child.get())) all += field->text() + "\n";
                if (const auto* deeper = dynamic_cast<const Container*>(child.get())) walk(*deeper);
            }
        };
        walk(*stage);
        return all;
    }
    bool shows(std::string_view text) const { return shown().find(text) != std::string::npos; }

    // The pictures that ship with the program, 100 x 40 each.
    void shipPictures() {
        // One picture serves for all names, as the tests depend on its size and not on what it
        // shows.
        const auto file = encodePng(Pixels(100, 40, 0xFF808080));
        std::string names =
            "login/login_bg.jpg login/logo.png login/bt_login.png login/bt_login_hover.png login/bt_register.png "
            "login/bt_register_hover.png loginForm/title.png loginForm/back.png loginForm/login.png "
            "registerForm/register.png charForm/create.png ";
        for (int code = 1001; code <= 1010; ++code) names += "charForm/" + std::to_string(code) + ".png ";
        for (const char* name : {"comboBox", "scrollBar_default", "scrollBar_down", "scrollBar_over",
                                 "scrollDownBtn_default", "scrollDownBtn_down", "scrollDownBtn_over",
                                 "scrollUpBtn_default", "scrollUpBtn_down", "scrollUpBtn_over"})
            names += std::string("button/button_") + name + ".png ";
        std::istringstream list(names);
        for (std::string name; list >> name;) applicationFolder().write("assets/" + name, file);
    }
    void click(double x, double y) {
        stage->pointerMove({x, y});
        stage->pointerDown({x, y});
        stage->pointerUp({x, y});
    }
    // Pressing at one point and letting go at another selects the text in between, and the typed
    // text then replaces it.
    void type(double x, double y, std::string_view text) {  // in the place of what stands there
        constexpr double SLIP = 20;                         // of a finger, off the text and still on its box
        stage->pointerDown({x, y});
        stage->pointerUp({x, y + SLIP});
        stage->typed(text);
    }
    // MIDDLE is half of the stage's width of 980.
    static constexpr double MIDDLE = 490, SUBMIT = 560;
    template <class Screen>
    bool isAt() const {
        // startScreen hands out the one instance of a screen, so being on show means that this
        // instance hangs on the current stage.
        return startScreen<Screen>().stage() == stage.get();
    }

    TempFolder storage, application, secrets;
    std::vector<http::Request> requests;
    Ref<Stage> stage;
};

// The first two patches both write pc/a.pkg, so its content tells whether they were unpacked in
// the right order.
const std::vector<uint8_t> PATCHES[] = {makeZip({{"pc/a.pkg", "a1"}, {"VN.pkg", "vn"}}), makeZip({{"pc/a.pkg", "a2"}}),
                                        makeZip({{"pc/b.pkg", "b"}})};

std::string versionList(std::string_view game = "6.01") {
    std::string patchs;
    for (int i = 0; i < 3; ++i)
        patchs += "<p><from>000" + std::to_string(i) + "</from><to>000" + std::to_string(i + 1) +
                  "</to><file>http://p/" + std::to_string(i) + "</file><md5>" + md5(PATCHES[i]) + "</md5></p>";
    return "<r><game><version>" + std::string(game) +
           "</version></game><resource><version>7.0</version></resource><patchs>" + patchs + "</patchs></r>";
}

}  // namespace

TEST_F(Start, aFirstStartFollowsTheWholeChain) {
    begin();
    EXPECT_EQ(asked(), "http://cdn/resourceVersion.xml");
    // 455 of 1000 bytes make the 45.5% expected in the text.
    requests.back().progress(455, 1000);
    EXPECT_TRUE(shows("Đang kiểm tra phiên bản, vui lòng chờ.... - 45.5%"));
    answer(versionList());
    for (int i = 0; i < 3; ++i) {
        EXPECT_TRUE(shows("Đang tải phiên bản Patch (" + std::to_string(i + 1) + "/3) - 0%"));
        EXPECT_EQ(asked(), "http://p/" + std::to_string(i));
        answer(PATCHES[i]);
        // Unpacking happens in frames after the answer, and the next patch is asked for when it is
        // done.
        frames(2);
    }
    EXPECT_TRUE(isAt<LoginScene>());
    EXPECT_FALSE(isAt<LoadingScene>());
    EXPECT_EQ(storageFolder().readText("pc/a.pkg"), "a2");
    // Resource version 7.0 directly followed by patch version 0003.
    EXPECT_EQ(LocalConfig.resVer + LocalConfig.patchVer, "7.00003");
}

TEST_F(Start, aKilledChainGoesOnWhereItStopped) {
    begin();
    answer(versionList());
    answer(PATCHES[0]);
    frames(2);
    answer(PATCHES[1]);  // killed before it is unpacked
    reset();
    begin();
    answer(versionList());
    EXPECT_TRUE(shows("(1/2)"));
    EXPECT_EQ(asked(), "http://p/1");
}

TEST_F(Start, aSettingAsEditorsLeaveItLeadsToItsServer) {
    // The line breaks and spaces around the address have to go, and the missing slash at its end
    // has to be added.
    Settings.read("<s><cdn_url>\n    http://other\n</cdn_url></s>");
    LocalConfig.useBuiltIn();
    begin();
    EXPECT_EQ(asked(), "http://other/resourceVersion.xml");
    // reset() does not touch Settings, so the address would leak into later tests.
    Settings = {};
}

TEST_F(Start, eachFailureHasItsText) {
    // The version named is the one the patch leads to: resource version 7.0, then 0001.
    const std::string patchFailure = "Lỗi tải phiên bản Patch: 7.0.0001, hãy kiểm tra lại kết nối Internet....";
    const std::string listFailure = "Lỗi tải dữ liệu phiên bản, hãy kiểm tra lại kết nối Internet....";
    const std::string newVersion = "Game đã có phiên bản mới, hãy xoá bản cũ và tải bản mới nhất tại: http://web/";
    struct {
        std::string list;
        int listStatus;
        std::vector<uint8_t> patch;
        std::string text;
    } const cases[] = {
        {"", 500, {}, listFailure},
        {"<r><game>", 200, {}, listFailure},
        {"<html><body>Hotel</body></html>", 200, {}, listFailure},
        {"<r><game><version>6.01</version></game></r>", 200, {}, listFailure},
        {versionList("6.010"), 200, {}, newVersion},
        {versionList(), 200, PATCHES[1], patchFailure},                                     // another digest
        {versionList(), 200, {PATCHES[0].begin(), PATCHES[0].begin() + 50}, patchFailure},  // cut short
    };
    // The lists fail by status, by broken XML, as a foreign page that parses well, and by lacking
    // the resource part. 6.010 must count as another version than 6.01, although the two are equal
    // as decimal numbers. The patches fail by digest, one of them a sound archive that is simply
    // not the one asked for.
    for (const auto& [list, status, patch, text] : cases) {
        reset();
        begin();
        answer(list, status);
        // A refused list leads to no further request, so there would be nothing to answer.
        if (!patch.empty()) answer(patch);
        frames(3);
        EXPECT_TRUE(shows(text)) << text << "\n" << shown();
        EXPECT_EQ(LocalConfig.patchVer, "0000");
        // A failure ends the chain, without a retry of its own.
        EXPECT_TRUE(requests.empty());
    }
}

TEST_F(Start, aFullDiskKeepsThePatchVersion) {
    begin();
    answer(versionList());
    // Writing past the limit raises SIGXFSZ, which would end the whole test program. Ignored, it
    // turns into a failed write that the unpacking can report.
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    // Files may grow to one byte. The hard limit stays as it was, because without it the old value
    // could not be set again below.
    const rlimit full{1, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    answer(PATCHES[0]);
    frames(2);
    // The limit holds for the whole process, so it is lifted before anything else wants to write.
    setrlimit(RLIMIT_FSIZE, &limit);
    EXPECT_TRUE(shows("Lỗi giải nén phiên bản Patch: 7.0.0001, hãy kiểm tra dung lượng bộ nhớ - 50%")) << shown();
    EXPECT_EQ(LocalConfig.patchVer, "0000");
}

TEST_F(Start, aSmallScreenIsRefused) {
    // The height of 640 would do, but the width is 20 short, and one side is enough to be refused.
    // This happens before any request goes out.
    stage = make<Stage>(960, 640);
    begin();
    EXPECT_TRUE(shows("tối thiểu 980x600 pixel"));
    EXPECT_TRUE(requests.empty());
}

TEST_F(Start, gameDataWithoutTablesIsDamaged) {
    begin();
    // The first is no archive at all, the second a sound one without a single table.
    for (const auto& package : {std::vector<uint8_t>{1, 2, 3}, makeZip({{"readme.txt", ""}})}) {
        startScreen<LoadingScene>().loadGame({"SNUM=1", "pf=vn"});
        answer("<c/>");
        answer(package);
        EXPECT_TRUE(shows("Lỗi tải Game Data, hãy kiểm tra lại kết nối Internet...."));
    }
}

TEST_F(Start, oneUnreadableTableStopsTheStart) {
    bool started = false;
    HandOver = {.initGameStage = [] {}, .initGame = [] {}, .initGameData = [&] { started = true; }};
    begin();
    startScreen<LoadingScene>().loadGame({"SNUM=1", "pf=vn"});
    answer("<c/>");
    // One bit of the table's content is changed after packing, so the archive still lists it but
    // can no longer deliver it. The search relies on makeZip leaving the two characters readable
    // in the package, as there would otherwise be nothing to find.
    auto package = makeZip({{"app_text.csv", ""}, {"app_wave.csv", "~~"}});
    *std::search_n(package.begin(), package.end(), 2, '~') ^= 1;
    answer(package);
    frames(30);
    // The game data must not be handed over with one table missing, even though the other is in
    // the same package.
    EXPECT_FALSE(started);
    EXPECT_TRUE(shows("Lỗi tải Game Data"));
    clearGameData();
}

TEST_F(Start, onTheWebTheLanguagePackageCarriesTheGameData) {
    std::string read;
    HandOver = {.initGameStage = [] {}, .initGame = [] {}, .initGameData = [&] { read = getTxt(1); }};
    const auto tables = makeZip({{"app_text.csv", csvFile(csvRow({{0, "1"}, {1, "carried"}}, 2))}});
    PackageWriter language;
    // The whole archive of tables travels as base64 text under one key of the language package.
    language.text("DataCls", base64(std::string(tables.begin(), tables.end())));
    storageFolder().write("VN.pkg", wrapped(language.file()));
    begin();
    startScreen<LoadingScene>().loadGame({"SNUM=1", "pf=vn"});
    // Has to be set before the configuration is answered, because the game data is fetched or
    // taken from the language package after that. No data.zip is answered in this test.
    PlatformParam.device = PlatformParamState::D_WEB;
    answer("<c><lang>VN</lang></c>");
    frames(30);
    EXPECT_EQ(read, "carried");
    clearGameData();
}

TEST_F(Start, theLaunchParametersLeadIntoTheGame) {
    std::string done;
    // Each function adds its word, so done shows the order of the calls. The last one reads a
    // text, which proves that the tables were loaded by then.
    HandOver = {.initGameStage = [&] { done += "stage "; },
                .initGame = [&] { done += "game "; },
                .initGameData = [&] { done += getTxt(1); }};
    begin();
    auto& scene = startScreen<LoadingScene>();
    // Awkward on purpose: the second ran replaces the first and its value ends at the next equals
    // sign, giving 2. SNUM=3x counts as 3, and cdn=x gets a slash at its end.
    scene.loadGame({"uid=7", "ran=1", "ran=2=3", "SNUM=3x", "pf=vn", "cdn=x"});
    EXPECT_EQ(asked(), "http://cdn/config/s3/config_vn.xml");
    EXPECT_EQ(GameParam.ran + GameParam.appUrl, "2x/");
    answer("<c><server url=\"http://g\"/><platform>6</platform><lang>VN</lang></c>");
    // The parameters of the launch are appended to the address from the configuration.
    EXPECT_EQ(GameConfig.serverUrl, "http://g?uid=7&ran=2");
    EXPECT_EQ(asked(), "http://cdn/data.zip");
    PackageWriter language;
    language.text("initIng", "Đang khởi tạo");
    storageFolder().write("VN.pkg", wrapped(language.file()));
    answer(makeZip({{"app_text.csv", csvFile(csvRow({{0, "1"}, {1, "tables"}}, 2))}}));
    frames(30);
    EXPECT_EQ(done, "stage game tables");
    EXPECT_EQ(getString("initIng"), "Đang khởi tạo");
    EXPECT_TRUE(shows("Đang khởi tạo - 100%")) << shown();

    // Stands in for the machine, so that going back to the login from a started game can be seen
    // to quit without ending the test. It is local and is therefore taken out of use right after
    // the call.
    struct Quitting : Machine {
        void quit() override { asked = true; }
        bool asked = false;
    } machine;
    useMachine(&machine);
    scene.toLoginScene();
    useMachine(nullptr);
    EXPECT_TRUE(machine.asked);
    clearGameData();
}

TEST_F(Start, fromTheTitleToTheFirstCharacter) {
    shipPictures();
    LocalConfig.lastLoginEmail = "a@b.vn";
    LocalConfig.lastLoginServer = 3;
    stage->addChild(&startScreen<LoginScene>());
    click(MIDDLE, 420);  // to the login form
    EXPECT_EQ(asked(), "http://web/game/getServerList?agent=nivelco.kmv8");
    click(20, 20);  // back at once, and the list is lost
    click(MIDDLE, 520);
    EXPECT_EQ(asked(), "http://web/captcha/image.php?action=genCookie");
    click(20, 20);
    click(MIDDLE, 420);
    // The first list was lost with the closed form, so opening it again has to ask anew.
    EXPECT_EQ(asked(), "http://web/game/getServerList?agent=nivelco.kmv8");
    // The carriage return, the empty line and the line without a number must not keep the last
    // server from being read. It is the one shown because lastLoginServer is 3.
    answer("1:A<b>\r\n\nhello\n3:Xích Bích\n");
    EXPECT_TRUE(shows("[s3] Xích Bích")) << shown();

    // This password becomes YWJjZGV+ in base64, and a plus sign stands for a space in a query, so
    // it has to be sent as %2B.
    type(MIDDLE, 240, "abcde~");
    click(MIDDLE, SUBMIT);
    EXPECT_EQ(asked(), "http://web/game/login?email=YUBiLnZu&pass=YWJjZGV%2B&server=Mw==&agent=nivelco.kmv8");
    click(MIDDLE, SUBMIT);  // waits for the answer
    const size_t before = requests.size();
    answer("error;Sai rồi");
    // The refused login takes its request off the list and must not send another.
    EXPECT_EQ(requests.size(), before - 1);
    EXPECT_TRUE(shows("Sai rồi"));
    EXPECT_EQ(LocalConfig.lastLoginPass, "");

    click(MIDDLE, SUBMIT);
    type(MIDDLE, 240, "?");  // too late for this login
    answer("create;99;7;ab");
    // What is kept is the password that was sent and accepted, not the question mark typed in the
    // meantime.
    EXPECT_EQ(Folder(secrets).readText(LocalConfig.APP_ID), "abcde~");
    EXPECT_TRUE(shows("Tạo nhân vật - [s3] Xích Bích"));
    // Second column and second row of a grid with steps of 132. With five pictures to a row this
    // is index 5 + 1 = 6, counted from 1001.
    click(160 + 132 + 60, 75 + 132 + 60);  // 1007
    // Unescaped, these signs would split the query or cut it off, and the first letter takes two
    // bytes in UTF-8.
    type(MIDDLE + 50, 389, "Đ&a=#");
    click(MIDDLE, 500);
    EXPECT_EQ(asked(),
              "http://web/game/"
              "createChar?avatar=1007.png&name=%C4%90%26a%3D%23&time=99&uid=7&token=ab&server=3&agent=nivelco.kmv8");
    answer("", 500);
    EXPECT_TRUE(shows("Lỗi xảy ra, hãy thử lại sau !"));
    // The form still holds the picture and the name, so one more click is enough after the
    // failure.
    click(MIDDLE, 500);
    // The line break at the end must be cut off, or it would become part of pf and so of the
    // address below.
    answer("success;uid=7&ran=5&SNUM=3&pf=vn\r\n");
    EXPECT_EQ(asked(), "http://cdn/config/s3/config_vn.xml");
}

TEST_F(Start, aPasswordThatIsFoundLateReplacesNothingEntered) {
    // Keeps the callback instead of calling it, so the test can let the password arrive after the
    // player has typed.
    struct SlowStore final : CredentialStore {
        void load(std::string_view, std::function<void(const std::string&)> found) override { answer = found; }
        void keep(std::string_view, std::string_view) override {}
        std::function<void(const std::string&)> answer;
    };
    shipPictures();
    // With nothing entered the stored password is used, and an entered one wins over it.
    for (const auto& [entered, sent] : {std::pair{"", "kept"}, {"new", "new"}}) {
        reset();
        storageFolder().write("localConfig.xml", "<r><last_login_email>e</last_login_email></r>");
        auto store = std::make_unique<SlowStore>();
        // The reference stays good after the move, as ownership of the same object merely passes
        // on.
        auto& slow = *store;
        useCredentials(std::move(store));
        LocalConfig.load();
        stage->addChild(&startScreen<LoginForm>());
        answer("1:A\n");
        type(MIDDLE, 240, entered);
        slow.answer("kept");
        click(MIDDLE, SUBMIT);
        // The ampersand at the end makes sure that the whole password is compared and not just its
        // beginning.
        EXPECT_NE(asked().find("pass=" + base64(sent) + "&"), std::string::npos) << asked();
    }
}

TEST_F(Start, registration) {
    shipPictures();
    stage->addChild(&startScreen<RegisterForm>());
    // The line break after the cookie must not reach the address of the picture.
    answer("c00kie\n");
    EXPECT_EQ(asked(), "http://web/captcha/image.php?cookie=c00kie");
    const int children = startScreen<RegisterForm>().numChildren();
    answer(encodePng(Pixels(900, 100)));
    EXPECT_EQ(startScreen<RegisterForm>().numChildren(), children + 1) << "a large one is drawn smaller";
    // Leaving and coming back fetches a new cookie and a new picture. The number of children stays
    // the same if the old picture was removed, and the cookie sent below has to be the new one.
    startScreen<RegisterForm>().goTo(startScreen<LoginScene>());
    startScreen<LoginScene>().goTo(startScreen<RegisterForm>());
    answer("new");
    answer(encodePng(Pixels(160, 50)));
    EXPECT_EQ(startScreen<RegisterForm>().numChildren(), children + 1) << "a new one takes its place";

    type(MIDDLE, 140, "x@y.vn");
    type(MIDDLE, 240, "secret");
    type(MIDDLE, 360, "A1B2");
    click(MIDDLE, SUBMIT);
    EXPECT_EQ(asked(),
              "http://web/user/register?email=eEB5LnZu&pass=c2VjcmV0&captcha=QTFCMg==&cookie=new&agent=nivelco.kmv8");
    answer("error;Mã xác nhận không đúng");
    // A refused registration must not leave its address behind as the last login.
    EXPECT_EQ(LocalConfig.lastLoginEmail, "");
    click(MIDDLE, SUBMIT);
    answer("success;");
    EXPECT_TRUE(isAt<LoginForm>());
    EXPECT_TRUE(shows("x@y.vn"));
    // The new account has not chosen a server yet, which -1 expresses.
    EXPECT_EQ(LocalConfig.lastLoginServer, -1);
}
