/*
 * Checks a wished name for length, outer spaces and use by another player of the same server.
 */
#include "playerName.h"

#include <algorithm>

#include "base/utf8.h"
#include "world.h"

std::string objectionTo(const std::string& playerName, int32_t server) {
    const size_t length = utf8::length(playerName);
    if (length < 2 || length > 16) return "Tên cần 2 đến 16 ký tự";
    // front and back need a text that is not empty, which the length check above ensures.
    if (playerName.front() == ' ' || playerName.back() == ' ') return "Tên không được có dấu cách ở đầu hay cuối";
    const auto isTaken = [&](const Player& other) { return other.server == server && other.name == playerName; };
    return std::ranges::any_of(World.players, isTaken) ? "Tên đã được dùng" : "";
}
