#include "net/serviceManager.h"

#include <algorithm>

#include "base/debugLog.h"
#include "base/inAnyCase.h"
#include "net/dispatch.h"
#include "net/message/token.h"
#include "net/networkView.h"
#include "net/wire/messageType.h"
#include "runtime/stage.h"

namespace {

// The code of the reply that belongs to the request. Without one of its own a request only has to arrive, and to meet
// no refusal.
int32_t resultOf(int request, const std::vector<Received>& received) {
    const auto reply = MessageType::replyTo(request);
    const auto found = std::ranges::find_if(received, [&](const Received& one) {
        if (!reply) return one.feedback < 0;
        const Layout* const layout = findLayout(one.id);
        return one.id == *reply || (layout && layout->answers == request);
    });
    const bool isFound = found != received.end();
    if (isFound && found->feedback != Feedback::LOST) return found->feedback;
    if (!reply && received.size() > 1 && !received.back().id) return SUCCESS;  // only what came behind is unknown
    if (std::ranges::any_of(received, &Received::isDamaged)) return Feedback::LOST;
    if (!reply) return SUCCESS;
    debugLog("No reply " + std::to_string(*reply) + " to " + MessageType::className(request));
    return Feedback::SILENT;
}

// What stands before the server turns requests away with these, as too many or while the server rests.
bool isUnheard(const http::Answer& answer) {
    constexpr int UNAVAILABLE = 503, TOO_MANY = 429;
    return answer.isUnsent || answer.status == UNAVAILABLE || answer.status == TOO_MANY;
}

}  // namespace

ServiceManager& ServiceManager::getInstance() {
    static ServiceManager only;
    return only;
}

ServiceManager::ServiceManager()
    : _server([this](const Bytes& frame, const http::Answer& answer) { serviceHandler(frame, answer); }) {}

void ServiceManager::send(const Request& request) { send(request, wholeRun(), {}); }

void ServiceManager::send(const Request& request, Life& life, FollowUp then) {
    if (!isPolled(request.type)) {
        debugLog("发送消息：" + MessageType::className(request.type));
    }
    if (_server.isIdle()) NetworkView.busy(true);
    if (Occasion.isDeed) Stage::hasOrdered = true;
    const Bytes frame = httpFrame(request);
    _questions.ask(frame, request.type, life, std::move(then), [this, frame] { _server.send(frame); });
}

void ServiceManager::sendOnly(const Request& request) { _server.sendOnly(httpFrame(request)); }

void ServiceManager::serviceHandler(const Bytes& frame, const http::Answer& answer) {
    inAnyCase({[&] { read(frame, answer); },
               [this] {
                   if (_server.isIdle()) NetworkView.busy(false);
               }});
}

void ServiceManager::read(const Bytes& frame, const http::Answer& answer) {
    const Request request = *readHttpFrame(frame);
    const bool isQuiet = isPolled(request.type) || request.type == CGGetTokenMessage::type;  // asked every few seconds
    if (isQuiet || answer.ok()) NetworkView.isDown = !answer.ok();
    NetworkView.answers += answer.ok();
    if (!answer.ok() && !isQuiet) showFailure();
    _questions.answered(frame, &request, [&](const Asked& asked) -> Questions::Outcome {
        Occasion.answer.isUnheard = isUnheard(answer);
        if (!answer.ok()) return {Feedback::LOST, !isQuiet};
        const auto received = receiveAll(GameByteArray(answer.body), asked);
        const int32_t result = resultOf(request.type, received);
        // Behind a whole answer it may be news of a newer server: what has been done shall not be tried again.
        if (result == Feedback::LOST && !received.back().id) showFailure();
        return {result, !isQuiet && std::ranges::any_of(received, &Received::isDamaged)};
    });
}
