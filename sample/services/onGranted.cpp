#include "onGranted.h"

#include <algorithm>

#include "net/wire/messageType.h"

namespace {

std::multimap<int, std::function<void(Player&)>>& listeners() {  // filled by static objects of other files
    static std::multimap<int, std::function<void(Player&)>> all;
    return all;
}

bool isRefused(int request, const GameReply& reply) {
    return std::ranges::any_of(reply.messages(), [&](std::span<const uint8_t> message) {
        GameByteArray bytes(Bytes(message.begin(), message.end()));
        return bytes.readShort() == MessageType::replyTo(request) && bytes.bytesAvailable() >= 4 && bytes.readInt() < 0;
    });
}

}  // namespace

OnGranted::OnGranted(int request, std::function<void(Player&)> listener) {
    listeners().emplace(request, std::move(listener));
}

void OnGranted::tell(int request, Visit& visit) {
    const auto [first, end] = listeners().equal_range(request);
    if (first == end || isRefused(request, visit.reply)) return;
    for (auto one = first; one != end; ++one) one->second(visit.player);
}
