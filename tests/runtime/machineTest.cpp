/*
 * Puts a script in the place of the system's browser opener and compares the session it runs in
 * with the test's own.
 */
#include "runtime/machine.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "../tempFolder.h"

// Else Ctrl+C in the game's terminal also closes the page on which he pays, and all others.
TEST(Machine, theBrowserOutlivesTheGamesTerminal) {
    const TempFolder folder;
    const std::filesystem::path programs = folder, browser = programs / "xdg-open", told = programs / "session";
    // read is built into the shell, so /proc/self is the script's own process; the sixth field of
    // that line is its session.
    std::ofstream(browser) << "#!/bin/sh\nread -r process name state parent group session rest </proc/self/stat\n"
                           << "echo $session >" << told << "\n";
    std::filesystem::permissions(browser, std::filesystem::perms::owner_all);
    const std::string before = getenv("PATH");
    // With this folder as the whole path, the script is the xdg-open that is found.
    setenv("PATH", programs.c_str(), 1);
    openBrowser("https://example.com/pay");
    setenv("PATH", before.c_str(), 1);
    pid_t session = 0;
    // The browser runs on its own, so its note is awaited for up to 500 x 10 ms = 5 seconds.
    for (int i = 0; i < 500 && session == 0; ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
        std::ifstream(told) >> session;
    }
    EXPECT_NE(session, 0);
    EXPECT_NE(session, getsid(0));
}
