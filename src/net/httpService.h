#pragma once
#include <array>
#include <deque>
#include <functional>

#include "base/life.h"
#include "net/wire/byteArray.h"
#include "runtime/http.h"

// Carries request frames to the game server on five loaders; the others wait in line.
class HTTPService {
public:
    using Complete = std::function<void(const Bytes& frame, const http::Answer&)>;
    explicit HTTPService(Complete onComplete) : _onComplete(std::move(onComplete)) {}

    void send(Bytes frame);
    void sendOnly(Bytes frame);  // past line and loaders; its answer is not read
    bool isIdle() const;

private:
    void doLoad();
    void complete(Bytes& loader, const http::Answer&);

    Complete _onComplete;
    std::array<Bytes, 5> _netQueue;  // what each loader carries; empty: idle
    std::deque<Bytes> _dataItems;
    Life _posts;
};
