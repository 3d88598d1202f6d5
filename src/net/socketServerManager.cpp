/*
 * Opens the socket with a login that carries the player's uid, and has each send open it first
 * where it is closed.
 */
#include "net/socketServerManager.h"

#include "com/zolt/global/gameParam.h"
#include "globals/serverParam.h"
#include "net/message/nodeLogin.h"

SocketServerManager& SocketServerManager::getInstance() {
    static SocketServerManager only;
    return only;
}

void SocketServerManager::connect() {
    // An open socket is left alone, so sendMsg may call this every time without a second login.
    if (_socket.isOpen()) return;
    const CG_MSG_NODE_LOGIN_REVMessage login{Long::stringToLong(GameParam.uid)};
    _socket.open(ServerParam.socketUrl, ServerParam.socketport, login);
}

void SocketServerManager::sendMsg(const Request& request) {
    connect();
    _socket.send(request);
}
