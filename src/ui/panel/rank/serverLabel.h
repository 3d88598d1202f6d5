#pragma once
#include <string>

inline std::string serverLabel(int server) {  // merged servers count from 1000 on
    return server > 1000 ? "m" + std::to_string(server % 1000) : "s" + std::to_string(server);
}
