/*
 * Checks on a real disk that names leading out of a folder are refused, that a write comes through
 * whole or changes nothing, and that leftovers of dead processes go with the next write. The tests
 * that touch the disk build a Folder on their own TempFolder. write and writeSoon give back an
 * error, so a false result means success.
 */
#include "runtime/files.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>

#include "../tempFolder.h"

TEST(Files, outsideNamesStayInside) {
    // The length is given because a plain literal would end at its zero byte.
    const std::string_view nul("a\0b", 3);
    for (const std::string_view bad :
         {"", "/", ".", "..", "../a", "a/../b", "a\\..\\b", "/etc/passwd", "\\a", "c:a", "a:b"})
        EXPECT_FALSE(safePath(bad)) << bad;
    EXPECT_FALSE(safePath(nul));
    EXPECT_EQ(safePath("pc\\tower1.pkg"), "pc/tower1.pkg");
    EXPECT_EQ(safePath("./a//b/"), "a/b");
    EXPECT_EQ(safePath("a..b/..c"), "a..b/..c");
}

TEST(Files, twoProcessesMayWriteTheSameFile) {
    const TempFolder temp;
    const Folder folder(temp);
    const std::vector<uint8_t> content(100'000, 7);
    const pid_t other = fork();
    bool failed = false;
    for (int i = 0; i < 200; ++i) failed |= bool(folder.writeSoon("file", content));
    // The child must not run on into the checks or clear away the folder that its parent still
    // uses.
    if (!other) _exit(failed);
    int status = 0;
    waitpid(other, &status, 0);
    EXPECT_FALSE(failed || status);
    EXPECT_EQ(folder.read("file"), content);
}

TEST(Files, whatAKilledProcessHasLeftGoes) {
    const TempFolder temp;
    const Folder folder(temp);
    // The number is the writer's process id: no Linux process gets one as high as 99999999, while
    // process 1 is always running.
    for (const auto* name : {"file.99999999.kmv8-part", "file.1.kmv8-part"})
        std::ofstream(folder.root() / name) << "half";
    folder.write("other", "whole");
    EXPECT_FALSE(folder.has("file.99999999.kmv8-part"));
    EXPECT_TRUE(folder.has("file.1.kmv8-part")) << "this one is still being written";
}

TEST(Files, aFailedWriteKeepsTheOldContent) {
    const TempFolder temp;
    const Folder folder(temp);
    ASSERT_FALSE(folder.write("deep/er/file", "old"));
    EXPECT_EQ(folder.readText("deep/er/file"), "old");

    // By default this signal kills the process at the limit. Ignored, it lets the write fail with
    // an error.
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    // The hard limit stays, since a process without privileges could not raise it again.
    const rlimit small{4096, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);  // as a full disk: part of the file goes out, then nothing
    const auto error = folder.write("deep/er/file", std::string(100'000, 'x'));
    setrlimit(RLIMIT_FSIZE, &limit);
    EXPECT_TRUE(error);
    EXPECT_EQ(folder.readText("deep/er/file"), "old");
    // One entry means that the half-written part is gone as well.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder.root() / "deep/er"), {}), 1);

    EXPECT_TRUE(folder.write("deep/er", "a folder is there"));
    EXPECT_TRUE(folder.write("../escaped", "x"));
    EXPECT_FALSE(folder.readText("deep/er"));
}
