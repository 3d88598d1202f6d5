#pragma once
#include "net/httpService.h"
#include "net/questions.h"

// The one sender of requests to the game server, and the one reader of its replies.
class ServiceManager {
public:
    static ServiceManager& getInstance();
    ServiceManager();

    void send(const Request&);
    void send(const Request&, Life&, FollowUp);
    void sendOnly(const Request&);

private:
    void serviceHandler(const Bytes& frame, const http::Answer&);
    void read(const Bytes& frame, const http::Answer&);

    HTTPService _server;
    Questions _questions;
};

inline void send(const Request& request) { ServiceManager::getInstance().send(request); }
inline void send(const Request& request, Life& life, FollowUp then) {
    ServiceManager::getInstance().send(request, life, std::move(then));
}
inline void sendOnly(const Request& request) { ServiceManager::getInstance().sendOnly(request); }
