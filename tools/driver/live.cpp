/*
 * Plays steps from standard input as they arrive. After a failure the following steps are skipped
 * until an empty line, which also prints the player's gold, silver and exploit.
 */
#include "live.h"

#include <cstdio>
#include <iostream>

#include "globals/userData.h"

void playLive(const std::function<void(const Step&)>& run) {
    std::setvbuf(stdin, nullptr, _IONBF, 0);  // after a restart the next process reads on from here
    // Sends out each finished line at once, even into a pipe.
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    bool hasFailed = false;
    for (std::string line; std::getline(std::cin, line);) {
        if (line.empty()) {
            std::printf("== gold %u, silver %.0f, exploit %u\n", UserData.gold, UserData.silver, UserData.exploit);
            hasFailed = false;
        }
        if (line.empty() || line.front() == '#' || hasFailed) continue;
        try {
            run(readStep(line));
        } catch (const std::exception& error) {
            std::printf("FAILED %s: %s\n", line.c_str(), error.what());
            hasFailed = true;
        }
    }
}
