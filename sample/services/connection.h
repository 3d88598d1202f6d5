#pragma once
#include <map>

#include "net/wire/frame.h"
#include "sockets.h"

// One client's connection to a socket server: its bytes, its frames and what is to be pushed on it later.
class Connection {
public:
    Connection(SocketServer, int descriptor);
    ~Connection();
    Connection(const Connection&) = delete;

    const SocketServer server;

    void readWhatCame();
    void read(size_t count);  // waits for so many bytes, or for the end
    bool isLeft() const;      // by the client
    std::optional<Request> nextRequest();
    bool logIn(Request);  // by the first of them; false: no such player

    void visit(const SocketVisit::Serve&, GameByteArray body = {});
    void pushAt(int64_t epoch, SocketVisit::Serve push) { _pushes.emplace(epoch, std::move(push)); }
    void pushWhatIsDue();
    size_t flush();  // how many bytes went out

    enum State { open, mute, hungUp, dropped } state = open;
    bool isOver() const { return state == hungUp || state == dropped; }

private:
    size_t receive(size_t most, int flags);

    const int _descriptor;
    bool _isGreeted = false;
    int32_t _uid = 0;
    Bytes _in, _out;
    std::multimap<int64_t, SocketVisit::Serve> _pushes;
};
