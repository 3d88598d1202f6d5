#pragma once
#include <functional>
#include <string>

#include "base/life.h"
#include "com/zolt/resource/resourcePath.h"
#include "mobi/util/assetUtil.h"

// Brings one file at a time, from storage or over the web, and tells where a trimmed picture belongs. Never tries again
// by itself. The answer comes later, never inside load().
class GameLoader {
public:
    struct Order {
        std::string url{};
        int resourceMode = ResourceModeState::ENCRYPT;
        std::function<void(const LoadedFile&)> complete{};  // one that holds nothing: it failed
        std::function<void(double loaded, double total)> progress{};
    };
    void load(Order);  // only while it is idle
    void stop() {
        _run.end();
        _idle = true;
    }

    bool isIdlesse() const { return _idle; }
    bool isTimeout() const;  // only tells; the load goes on
    double timeout = 10'000;
    bool cache = true;  // pictures are kept in loadCache

private:
    void arrived(std::vector<uint8_t>);
    void finish(const LoadedFile&);
    Order _order;
    bool _idle = true;
    double _start = 0;
    Life _run;
};
