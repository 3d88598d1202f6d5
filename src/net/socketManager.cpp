/*
 * Hands out one socket, made on first use, whatever the name.
 */
#include "net/socketManager.h"

MessageSocket& SocketManager::getInstance(std::string_view) {
    static MessageSocket budokai({.longestSilence = 150'000});
    return budokai;
}
