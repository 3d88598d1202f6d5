/*
 * Keeps two lists of callbacks, filled by constructing OnGranted and OnServed objects, and calls
 * them for a request through the two tell functions. Listeners hear only of their own request
 * number and only if the reply holds no refusal; witnesses hear of all that are told.
 */
#include "onGranted.h"

#include <algorithm>

namespace {

std::multimap<int, std::function<void(Player&)>>& listeners() {  // filled by static objects of other files
    // Made at the first call, so it exists whichever file's static objects are built first.
    static std::multimap<int, std::function<void(Player&)>> all;
    return all;
}

std::vector<std::function<void(int, Visit&)>>& witnesses() {
    static std::vector<std::function<void(int, Visit&)>> all;
    return all;
}

}  // namespace

bool isRefused(const GameReply& reply) {  // under whichever id: a purchase is refused by another message than its reply
    return std::ranges::any_of(reply.messages(), [](std::span<const uint8_t> message) {
        GameByteArray bytes(Bytes(message.begin(), message.end()));
        bytes.readShort();
        // A negative number right behind the type means refusal; shorter messages cannot carry
        // one.
        return bytes.bytesAvailable() >= 4 && bytes.readInt() < 0;
    });
}

OnGranted::OnGranted(int request, std::function<void(Player&)> listener) {
    listeners().emplace(request, std::move(listener));
}

void OnGranted::tell(int request, Visit& visit) {
    const auto [first, end] = listeners().equal_range(request);
    if (first == end || isRefused(visit.reply)) return;
    for (auto one = first; one != end; ++one) one->second(visit.player);
}

OnServed::OnServed(std::function<void(int, Visit&)> witness) { witnesses().push_back(std::move(witness)); }

void OnServed::tell(int request, Visit& visit) {
    for (const auto& witness : witnesses()) witness(request, visit);
}
