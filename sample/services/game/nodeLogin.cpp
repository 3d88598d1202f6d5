/*
 * Answers a node login on the game socket with an empty response, checking nothing.
 */
#include "net/message/nodeLogin.h"

#include "../sockets.h"

namespace {

const ServesOnSocket login(SocketServer::game, CG_MSG_NODE_LOGIN_REVMessage::type,
                           [](SocketVisit& visit) { visit.reply.add(GC_MSG_NODE_LOGIN_RESPONSEMessage{}); });

}  // namespace
