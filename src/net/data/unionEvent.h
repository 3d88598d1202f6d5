#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct UnionEvent {  // an entry of the guild's log
    int32_t eventType = 0;
    std::string timeStr{};
    std::vector<std::string> contentArr{};
    void fields(auto& f) { f(eventType, timeStr, contentArr); }
};
