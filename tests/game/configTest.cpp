/*
 * Tests where the client's settings come from and where they are kept: the local file with the
 * last login, the server's XML, the parameters of a page and the stored flags. The settings are
 * globals, so the fixture resets them around each test and sends files and passwords into
 * temporary folders. Tests that reset in the middle act out a second start, where only what was
 * stored may come back.
 */
#include <gtest/gtest.h>

#include "../tempFolder.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/serverParam.h"
#include "mobi/global/localConfig.h"
#include "plainCredentials.h"

namespace {

class Config : public testing::Test {
protected:
    // The folder and the password store are replaced before anything is loaded, so that a test
    // doesn't touch the real ones.
    Config() {
        storageFolder() = Folder(storage);
        useCredentials(std::make_unique<PlainCredentials>(secrets));
        reset();
    }
    // The store is let go here, while the folder it works on still exists.
    ~Config() override {
        reset();
        useCredentials({});
    }
    // SharedObjectUtil keeps its own copy in memory, which has to be dropped along with the
    // globals.
    static void reset() {
        Launch = {};
        GameParam = {};
        GameConfig = {};
        PlatformParam = {};
        ServerParam = {};
        LocalConfig = {};
        Global = {};
        ResourceMode = {};
        SharedObjectUtil::forget();
    }
    // The elements need one common root to be valid XML.
    static void read(std::string_view elements) {
        GameConfig.parseXML(parseXml("<c>" + std::string(elements) + "</c>"));
    }

    TempFolder storage, secrets;
};

}  // namespace

TEST_F(Config, theLastLoginComesBackAndThePasswordIsNeverInTheFile) {
    LocalConfig.webUrl = "http://web/";
    LocalConfig.load();  // no file yet
    // The start values joined together: "0000.00", "0000" and -1 for no server.
    EXPECT_EQ(LocalConfig.resVer + LocalConfig.patchVer + std::to_string(LocalConfig.lastLoginServer), "0000.000000-1");
    LocalConfig.lastLoginEmail = "a&b<c>@x.vn";
    LocalConfig.lastLoginPass = "geheim";
    // False means that the file was written, and the next check reads it.
    ASSERT_FALSE(LocalConfig.save());
    // The address is escaped, while the element for the password is written empty.
    EXPECT_EQ(
        storageFolder().readText("localConfig.xml"),
        "<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<root>\n\t<web_url>http://web/</web_url>\n\t<cdn_url></cdn_url>\n"
        "\t<res_version>0000.00</res_version>\n\t<patch_version>0000</patch_version>\n"
        "\t<last_login_email>a&amp;b&lt;c&gt;@x.vn</last_login_email>\n\t<last_login_pass></last_login_pass>\n"
        "\t<last_login_server>-1</last_login_server>\n</root>");

    // Forgets everything, so that what follows can only come from the file and the store.
    LocalConfig = {};
    // The file has an empty element for this address, and an empty value must not replace the one
    // already set.
    LocalConfig.cdnUrl = "http://built-in/";  // the file has none
    LocalConfig.load();
    EXPECT_EQ(LocalConfig.lastLoginEmail, "a&b<c>@x.vn");
    EXPECT_EQ(LocalConfig.lastLoginPass, "geheim");
    EXPECT_EQ(LocalConfig.cdnUrl, "http://built-in/");

    // The password in memory hasn't changed since loading, yet saving must write it again, because
    // the store now holds a different one.
    Folder(secrets).write(LocalConfig.APP_ID, "another account's, from a second client");
    LocalConfig.save();
    EXPECT_EQ(Folder(secrets).readText(LocalConfig.APP_ID), "geheim");
}

TEST_F(Config, aPasswordFoundInTheFileMovesToTheStore) {
    storageFolder().write("localConfig.xml",
                          "<r><last_login_email>e</last_login_email><last_login_pass>old</last_login_pass></r>");
    LocalConfig.load();
    EXPECT_EQ(LocalConfig.lastLoginPass, "old");
    // A file without this element gives 0, unlike a missing file, which leaves -1.
    EXPECT_EQ(LocalConfig.lastLoginServer, 0);
    // Loading alone only reads the old password. Saving puts it into the store and clears it from
    // the file.
    LocalConfig.save();
    EXPECT_EQ(Folder(secrets).readText(LocalConfig.APP_ID), "old");
    EXPECT_EQ(storageFolder().readText("localConfig.xml")->find("old"), std::string::npos);
}

TEST_F(Config, aDamagedFileGivesTheStartValues) {
    storageFolder().write("localConfig.xml", "<root><res_version>9");
    LocalConfig.load();
    // The file breaks off inside the version, so the 9 isn't taken over.
    EXPECT_EQ(LocalConfig.resVer, "0000.00");
}

TEST_F(Config, serverConfiguration) {
    GameParam.uid = "12";
    GameParam.ran = "ab";
    GameParam.pf = "vn";
    read(
        R"(<server hostname="s3" url="http://g/x"/><resource url="http://c/"/><isReport>0,1</isReport><isDebug>2</isDebug>
            <blacklist>7, 12</blacklist><platform>3</platform><lang>VN</lang>
            <unionWarReportUrl url="w"/><socketUrl url="h" port="no"/>)");
    EXPECT_EQ(GameConfig.serverUrl, "http://g/x?uid=12&ran=ab");
    // Of the pair "0,1" the first number is for the loading of assets and the second for reports
    // in general.
    EXPECT_FALSE(GameConfig.isReportLoadAsset);
    EXPECT_TRUE(GameConfig.isReport);
    // Split at the comma alone, so the space before 12 is kept.
    EXPECT_EQ(GameConfig.blacklist, (std::vector<std::string>{"7", " 12"}));
    EXPECT_EQ(GameConfig.platform, 2);
    EXPECT_TRUE(PlatformParam.isQQ3366);
    EXPECT_EQ(GameConfig.getLangUrl(), "http://c/VN.pkg");

    ServerParam.inviteRechargeUrl = "built in";
    ServerParam.init();
    // One address in the configuration serves all three kinds of report.
    EXPECT_EQ(ServerParam.unionWarReportUrl + ServerParam.guildWarRecordUrl + ServerParam.newPvpBattleUrl, "www");
    EXPECT_EQ(ServerParam.socketUrl, "h");
    // A port that isn't a number reads as 0.
    EXPECT_EQ(ServerParam.socketport, 0);
}

TEST_F(Config, anEmptyServerConfigurationReadsAsNothing) {
    GameParam.pf = "vn";
    read("<isReport>1</isReport><isDebug>1</isDebug><inviteRechargeUrl/>");
    EXPECT_EQ(GameConfig.serverUrl, "?uid=&ran=&pf=vn&debug=ran");
    EXPECT_TRUE(Global.isDebug);
    EXPECT_EQ(ResourceMode.mode, ResourceMode.NORMAL);
    // A single number sets only the first of the two switches, and the second stays off.
    EXPECT_TRUE(GameConfig.isReportLoadAsset);
    EXPECT_FALSE(GameConfig.isReport);
    // A missing list gives one empty entry and not an empty list, which matters to code that asks
    // for its size.
    EXPECT_EQ(GameConfig.blacklist, std::vector<std::string>{""});
    EXPECT_EQ(GameConfig.lang, "");
}

TEST_F(Config, startPackagesOfAServer) {
    // Servers 0 and 1 have folders of their own, 2 and 999 have none, and 1200 shares the folder
    // of 1000. The wz4 package lies outside these folders for each of them.
    const std::pair<int, const char*> folders[] = {{0, "s0/"}, {1, "s1/"},       {2, ""},
                                                   {999, ""},  {1000, "s1000/"}, {1200, "s1000/"}};
    for (const auto& [server, folder] : folders) {
        GameParam.sNum = server;
        EXPECT_EQ(GameConfig.getGameUrl(), std::string(folder) + "Game.pkg") << server;
        EXPECT_EQ(GameConfig.getGameWz4Url(), "Game.wz4.pkg");
    }
}

TEST_F(Config, platformParametersOfAPage) {
    GameParam.sNum = 1000;
    // Stands in for the page: it knows two parameters and gives an empty text for others.
    const auto page = [](std::string_view name) {
        return std::string(name == "pfValue" ? "10" : name == "via" ? "v" : "");
    };
    PlatformParam.initParam(page);
    EXPECT_EQ(GameParam.pf, "morel");
    EXPECT_TRUE(PlatformParam.isOnlyUnion);
    // Also clears the server number and the device, so both are set again. The same page then
    // leads to another platform name on a mobile device.
    reset();
    PlatformParam.device = PlatformParamState::D_MOBI;
    GameParam.sNum = 1000;
    PlatformParam.initParam(page);
    EXPECT_EQ(GameParam.pf + PlatformParam.via, "pengyouv");
    EXPECT_FALSE(PlatformParam.isOnlyUnion);
}

TEST_F(Config, flagsOutlastTheRun) {
    EXPECT_FALSE(SharedObjectUtil::hasKey("alreadyInstall"));
    SharedObjectUtil::write("alreadyInstall", true);
    SharedObjectUtil::write("qq_yellow_cdk_num", 3);
    SharedObjectUtil::write("damaged <pc/\"1\" & 2>.pkg", 4);  // a file's name spoils none of them
    // Empties the memory, so the values read below come from the disk. A stored true returns as 1,
    // and an unknown key as 0.
    SharedObjectUtil::forget();
    EXPECT_EQ(SharedObjectUtil::read("alreadyInstall"), 1);
    EXPECT_EQ(SharedObjectUtil::read("qq_yellow_cdk_num"), 3);
    EXPECT_EQ(SharedObjectUtil::read("never"), 0);
}
