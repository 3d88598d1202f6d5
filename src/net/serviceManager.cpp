#include "net/serviceManager.h"

#include <algorithm>
#include <array>

#include "base/debugLog.h"
#include "net/dispatch.h"
#include "net/networkView.h"
#include "net/wire/messageType.h"

namespace {

constexpr int GET_TOKEN = 10801;
constexpr std::array POLLS{5600, 5606, 32697};  // team fight and chat

bool isPoll(int request) { return std::ranges::count(POLLS, request) > 0; }

// The code of the reply that belongs to the request. Without one of its own a request only has to arrive, and to meet
// no refusal.
int32_t resultOf(int request, const std::vector<Received>& received) {
    constexpr std::pair OTHER_REPLY{7144, 7147};  // the lovers' day answers a pair with a reply of its own
    const auto reply = MessageType::replyTo(request);
    const auto found = std::ranges::find_if(received, [&](const Received& one) {
        return reply ? one.id == *reply || std::pair<int, int>(request, one.id) == OTHER_REPLY : one.feedback < 0;
    });
    if (found != received.end()) return found->feedback;
    if (reply) debugLog("No reply " + std::to_string(*reply) + " to " + MessageType::className(request));
    return reply ? 0 : 1000;
}

}  // namespace

ServiceManager& ServiceManager::getInstance() {
    static ServiceManager only;
    return only;
}

ServiceManager::ServiceManager()
    : _server([this](const Bytes& frame, const http::Answer& answer) { serviceHandler(frame, answer); }) {}

void ServiceManager::send(const Request& request) {
    if (!isPoll(request.type)) {
        debugLog("发送消息：" + MessageType::className(request.type));
    }
    if (_server.isIdle()) NetworkView.busy(true);
    const Bytes frame = httpFrame(request);
    _visits[frame] = visit.token();
    _server.send(frame);
}

void ServiceManager::send(const Request& request, Life& life, Answer answer) {
    _waiting.push_back({httpFrame(request), life.token(), std::move(answer)});
    send(request);
}

void ServiceManager::sendOnly(const Request& request) { _server.sendOnly(httpFrame(request)); }

void ServiceManager::serviceHandler(const Bytes& frame, const http::Answer& answer) {
    // Whoever asks the same again from now on waits for the next answer.
    std::vector<Waiting> waiting;
    const auto same = [&](const Waiting& one) { return one.frame == frame; };
    std::ranges::copy_if(_waiting, std::back_inserter(waiting), same);
    std::erase_if(_waiting, same);

    const Request request = *readHttpFrame(frame);
    const bool isQuiet = isPoll(request.type) || request.type == GET_TOKEN;
    if (!answer.ok() && !isQuiet) showFailure();
    const auto asked = _visits.extract(frame);
    _isLate = asked && !asked.mapped();
    const int32_t feedback =
        answer.ok() ? resultOf(request.type, receiveAll(GameByteArray(answer.body), {&request})) : 0;

    for (const auto& one : waiting) {
        if (one.life) one.answer.settle(feedback);
    }
    _isLate = false;
    if (_server.isIdle()) NetworkView.busy(false);
}
