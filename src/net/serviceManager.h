#pragma once
#include <concepts>
#include <string>
#include <vector>

#include "base/life.h"
#include "net/httpService.h"
#include "net/wire/frame.h"

// What follows on a request. Exactly one of the two is called, once everything that came with the reply is in place.
struct Answer {
    // Given the result code, or 0 when no reply came, if it wants to know.
    class Refused {
    public:
        Refused() = default;
        template <std::invocable<int> Function>
        Refused(Function call) : _call(std::move(call)) {}
        template <std::invocable Function>
        Refused(Function call) : _call([call = std::move(call)](int) mutable { call(); }) {}
        void operator()(int feedback) const {
            if (_call) _call(feedback);
        }

    private:
        std::function<void(int)> _call;
    };
    Call done{};
    Refused refused{};
};

// The one sender of requests to the game server, and the one reader of its replies.
class ServiceManager {
public:
    static ServiceManager& getInstance();
    ServiceManager();

    void url(std::string address) { _server.url = std::move(address); }
    void send(const Request&);
    void send(const Request&, Life&, Answer);
    void sendOnly(const Request&);

private:
    struct Waiting {
        Bytes frame;
        LifeToken life;
        Answer answer;
    };
    void serviceHandler(const Bytes& frame, const http::Answer&);
    void tellFailure(int request);

    HTTPService _server;
    std::vector<Waiting> _waiting;
    double _lastFailure;
};

inline void send(const Request& request) { ServiceManager::getInstance().send(request); }
inline void send(const Request& request, Life& life, Answer answer) {
    ServiceManager::getInstance().send(request, life, std::move(answer));
}
inline void sendOnly(const Request& request) { ServiceManager::getInstance().sendOnly(request); }
