#pragma once
#include <map>
#include <vector>

#include "base/life.h"
#include "net/answer.h"
#include "net/httpService.h"
#include "net/wire/frame.h"

// The one sender of requests to the game server, and the one reader of its replies.
class ServiceManager {
public:
    static ServiceManager& getInstance();
    ServiceManager();

    void send(const Request&);
    void send(const Request&, Life&, Answer);
    void sendOnly(const Request&);

    Life visit;  // of the place from which the player asks; the screens end it when he leaves
    bool isLate() const { return _isLate; }  // the answer now being read was asked for in an earlier visit

private:
    struct Waiting {
        Bytes frame;
        LifeToken life;
        Answer answer;
    };
    void serviceHandler(const Bytes& frame, const http::Answer&);

    HTTPService _server;
    std::vector<Waiting> _waiting;
    std::map<Bytes, LifeToken> _visits;  // of the requests under way
    bool _isLate = false;
};

inline void send(const Request& request) { ServiceManager::getInstance().send(request); }
inline void send(const Request& request, Life& life, Answer answer) {
    ServiceManager::getInstance().send(request, life, std::move(answer));
}
inline void sendOnly(const Request& request) { ServiceManager::getInstance().sendOnly(request); }
