/*
 * Checks the way from an installed version to the newest one: reading the version list, choosing
 * the patches that link up, and unpacking their archives into the storage folder. The chain and
 * list tests work in memory, while the archive tests write real files below a temporary folder.
 * The forms of the login service's reply are checked here as well.
 */
#include "mobi/util/patchChain.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>

#include "../tempFolder.h"
#include "mobi/scene/login/webReply.h"
#include "package/makeZip.h"
#include "runtime/files.h"

namespace {

class Patches : public testing::Test {
protected:
    // storageFolder() hands out a reference, so this assignment redirects whatever asks for the
    // folder later. It has to come before any unpacking.
    Patches() { storageFolder() = Folder(storage); }
    // Works slice by slice until the archive is done or a slice fails. An empty error means
    // success, which is why a good archive is tested with EXPECT_FALSE.
    static std::error_code unpack(std::vector<uint8_t> archive) {
        Unpacking work(std::move(archive));
        std::error_code error;
        while (!work.done() && !error) error = work.slice();
        return error;
    }
    TempFolder storage;
};

std::vector<Patch> chain(std::initializer_list<std::pair<const char*, const char*>> steps) {
    std::vector<Patch> patchs;
    for (const auto& [from, to] : steps) patchs.push_back({.from = from, .to = to, .file = "", .md5 = "", .size = ""});
    return patchs;
}

}  // namespace

// The counter covers the steps from 0007 on, so it ends at 2 although the list has three patches.
TEST_F(Patches, aChainBegunInTheMiddle) {
    PatchChain patches(chain({{"0000", "0008"}, {"0007", "0008"}, {"0008", "0009"}}), "0007");  // new players leap
    ASSERT_EQ(patches.next("0007")->to, "0008");
    EXPECT_EQ(patches.counter(), "1/2");
    EXPECT_EQ(patches.next("0008")->to, "0009");
    EXPECT_EQ(patches.counter(), "2/2");
    EXPECT_FALSE(patches.next("0009"));
}

// The newest version is found by following the links 0000, 0001, 0002, not by taking the last
// entry.
TEST_F(Patches, theNewestMayStandFirst) {
    const PatchChain patches(chain({{"0001", "0002"}, {"0000", "0001"}}), "0000");
    EXPECT_EQ(patches.newest(), "0002");
}

// The step from 0001 leads back to the start; following it would go round for ever.
TEST_F(Patches, aChainThatTurnsBackEnds) {
    PatchChain patches(chain({{"0000", "0001"}, {"0001", "0000"}}), "0000");
    EXPECT_TRUE(patches.next("0000"));
    EXPECT_FALSE(patches.next("0001"));
}

TEST_F(Patches, damagedListsAreNoLists) {
    EXPECT_FALSE(VersionList::parse("<a><game><version>6.01</version></game>"));
    // Well formed, but without the resource version and the patches.
    EXPECT_FALSE(VersionList::parse("<a><game><version>6.01</version></game></a>"));
    const auto list = VersionList::parse(
        "<a><game><version>6.01</version></game><resource><version>1.02</version></resource>"
        "<patchs><x><from>0000</from><to>0001</to><file>http://f?a=1&amp;b=2</file></x><y/></patchs></a>");
    ASSERT_TRUE(list);
    // The element's name doesn't matter, and the empty <y/> still counts as an entry.
    ASSERT_EQ(list->patchs.size(), 2u);
    EXPECT_EQ(list->patchs[0].file, "http://f?a=1&b=2");
}

// Entries that lead outside or name the client's own files are passed over without an error, so
// "b" behind them is still written. The backslash counts as a separator, and "./" doesn't hide
// localConfig.xml.
TEST_F(Patches, anArchiveWritesOnlyIntoItsFolderAndNotOverTheClientsOwnFiles) {
    storageFolder().write("localConfig.xml", "mine");
    EXPECT_FALSE(unpack(makeZip({{"pc/", ""},
                                 {"pc\\a.pkg", "a"},
                                 {"../out", "x"},
                                 {"/abs", "x"},
                                 {"pc/../../out", "x"},
                                 {"./localConfig.xml", "theirs"},
                                 {"flags.xml", "theirs"},
                                 {"b", "b"}})));
    EXPECT_EQ(storageFolder().readText("pc/a.pkg"), "a");
    EXPECT_EQ(storageFolder().readText("b"), "b");
    EXPECT_EQ(storageFolder().readText("localConfig.xml"), "mine");
    EXPECT_FALSE(storageFolder().has("flags.xml"));
    EXPECT_FALSE(std::filesystem::exists(storageFolder().root().parent_path() / "out"));
}

TEST_F(Patches, whatCannotBeUnpackedSaysSo) {
    EXPECT_TRUE(unpack({'n', 'o', ' ', 'z', 'i', 'p'}));
    auto damaged = makeZip({{"a", "content"}});
    // A zip's local header has 30 bytes and the name "a" one more, so this flips a bit in the
    // first byte behind the name.
    damaged[31] ^= 1;
    EXPECT_TRUE(unpack(damaged));

    // Writing past the size limit raises this signal, which would end the process; once it is
    // ignored, the write fails with an error instead.
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    // Lowers just the soft limit. The hard one stays, so the old value can be set again below.
    const rlimit full{4096, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    const auto error = unpack(makeZip({{"small", "s"}, {"big", std::string(100'000, 'x')}}));
    // Restored before the expectations, since the limit holds for the whole process.
    setrlimit(RLIMIT_FSIZE, &limit);
    EXPECT_TRUE(error);
    EXPECT_FALSE(storageFolder().has("big"));
}

// The word before the first semicolon must match exactly, without a leading space or another case,
// and be among the kinds asked for. The rest stays whole: "create;9;8;ab" gives "9;8;ab". An error
// without words stays empty and doesn't get the general text.
TEST(WebReply, formsOfTheLoginService) {
    using enum WebReply::Kind;
    const struct {
        std::optional<std::string> reply;
        WebReply::Kind kind;
        std::string text;
    } cases[] = {
        {"success;uid=1&ran=2", Success, "uid=1&ran=2"},
        {"create;9;8;ab", Create, "9;8;ab"},
        {"error;", Error, ""},
        {"error;Sai mật khẩu", Error, "Sai mật khẩu"},
        {"login;", Error, WebReply::FAILED},
        {"Success;", Error, WebReply::FAILED},
        {"success", Error, WebReply::FAILED},
        {" error;x", Error, WebReply::FAILED},
        {{}, Error, WebReply::FAILED},
    };
    for (const auto& [reply, kind, text] : cases) {
        const auto parsed = WebReply::parse(reply, {Success, Create, Error});
        EXPECT_EQ(parsed.kind, kind) << reply.value_or("none");
        EXPECT_EQ(parsed.text, text) << reply.value_or("none");
    }
}
