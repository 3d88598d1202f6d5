#pragma once
#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <thread>

#include "runtime/outside.h"

// A bare TCP server on a free port: the script gets each connection in turn, and the connection ends with it.
class Loopback {
public:
    explicit Loopback(std::function<void(int connection)> script, int connections = 1) {
        _listener = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(_listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(_listener, 8);
        getsockname(_listener, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        _thread = std::thread([this, script, connections] {
            for (int i = 0; i < connections; ++i) {
                _connection = accept(_listener, nullptr, nullptr);
                if (_connection < 0) return;
                script(_connection);
                close(_connection.exchange(-1));
            }
        });
    }
    ~Loopback() {
        shutdown(_listener, SHUT_RDWR);
        shutdown(_connection, SHUT_RDWR);  // a script that still waits goes on
        _thread.join();
        close(_listener);
    }

    // Less when the client has gone.
    static std::string read(int connection, size_t atLeast) {
        return readUntil(connection, [atLeast](const std::string& all) { return all.size() >= atLeast; });
    }
    static std::string readUntil(int connection, const std::function<bool(const std::string&)>& enough) {
        std::string all;
        char part[4096];
        while (!enough(all)) {
            const ssize_t size = recv(connection, part, sizeof part, 0);
            if (size <= 0) break;
            all.append(part, static_cast<size_t>(size));
        }
        return all;
    }
    static void write(int connection, const std::string& bytes) {
        send(connection, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    }

    int port = 0;

private:
    int _listener;
    std::atomic<int> _connection = -1;
    std::thread _thread;
};

// Turns the main loop until something has come about, or for half a minute in vain.
inline bool turnUntil(const std::function<bool()>& happened) {
    const auto limit = std::chrono::steady_clock::now() + std::chrono::seconds(30);  // the machine may be busy
    while (std::chrono::steady_clock::now() < limit) {
        deliverOutside();
        if (happened()) return true;
        waitOutside(10);
    }
    return false;
}
