/*
 * Answers the game's requests over HTTP. `play` finds the player, reads the frame and looks up the
 * handler that a `Serves` object registered for its type; the handler writes its messages into a
 * `GameReply`, which goes back as one body. Requests without a handler get a sample built from the
 * layout of the paired reply. Refusals and samples both rely on these layouts to give a message
 * its right shape.
 */
#include "game.h"

#include <array>
#include <iostream>
#include <set>
#include <stdexcept>

#include "base/number.h"
#include "game/refusals.h"
#include "net/message/role.h"
#include "net/wire/frame.h"
#include "net/wire/messageType.h"
#include "onGranted.h"
#include "otherServer.h"
#include "web.h"

namespace {

// A static inside a function exists from its first use on. The `Serves` objects of other files may
// be built before the statics of this one, in an order that C++ does not fix.
std::map<int, std::function<void(Visit&)>>& served() {  // filled by static objects of other files
    static std::map<int, std::function<void(Visit&)>> all;
    return all;
}

// Small numbers that differ, three entries for every list. Values that a description starts with stay.
class SampleFields final : public Fields {
public:
    using Fields::value;
    // All kinds of fields share one counter: in an empty message an int, a Long and an int become
    // 1, 101 and 3. A value that is already set does not advance it.
    void value(int32_t& field) override { field = field ? field : 1 + next() % 5; }
    void value(Long& field) override { field = field.isZero() ? Long::of(int64_t(100 + next())) : field; }
    void value(std::string& field) override {
        constexpr std::array<const char*, 5> names{"Triệu Vân", "Quan Vũ", "Trương Phi", "Mã Siêu", "Hoàng Trung"};
        if (field.empty()) field = names[static_cast<size_t>(next()) % names.size()];
    }
    uint32_t count(size_t size) override { return static_cast<uint32_t>(size ? size : 3); }

private:
    int next() { return _next++; }
    int _next = 0;
};

void answerWithSamples(int request, GameReply& reply) {
    // A request without a known pair is answered under the next number.
    const int type = MessageType::replyTo(request).value_or(request + 1);
    reply.addSample(type);
    static std::set<int> told;
    // Told once for each request, and only when the pair is known but has no layout; the reply
    // then holds no message at all.
    if (!findLayout(type) && MessageType::replyTo(request) && told.insert(request).second)
        std::cerr << "sample services: nothing serves " + std::to_string(request) + ", and no Layouts lists " +
                         std::to_string(type) + "\n";
}

std::optional<Request> readFrame(std::string_view frame) {
    return readHttpFrame({reinterpret_cast<const uint8_t*>(frame.data()), frame.size()});
}

WebAnswer messages(const GameReply& reply) { return {.body = reply.text(), .type = "application/octet-stream"}; }

// Reached when `uid` and `ran` together find no player. If the uid exists nonetheless, the client
// is told of another login; otherwise it has to log in first.
WebAnswer sendAway(const std::string& uid) {
    if (!std::ranges::count(World.players, toInt(uid), &Player::uid)) return {.body = "log in first", .status = 403};
    GameReply reply;
    reply.add(GC_Re_LoginMessage{"Tài khoản này vừa đăng nhập ở máy khác."});
    return messages(reply);
}

WebAnswer play(const WebRequest& request) {
    Player* player = World.player(request.value("uid"), request.value("ran"));
    if (!player) return sendAway(request.value("uid"));
    auto asked = readFrame(request.body);
    if (!asked) return {.body = "no frame", .status = 400};

    GameReply reply;
    // The visit holds references to the request's body and the reply, so both must outlive it.
    Visit visit{*player, asked->body, reply};
    const auto found = served().find(asked->type);
    if (found == served().end())
        answerWithSamples(asked->type, reply);
    else
        found->second(visit);
    // The listeners come after the handler or the sample, so that they meet a finished reply, and
    // sample replies reach them too.
    OnGranted::tell(asked->type, visit);
    OnServed::tell(asked->type, visit);
    answerAsOtherServersIfOrdered(asked->type, reply);
    return messages(reply);
}
const WebRoute route("game", play);

}  // namespace

Serves::Serves(int request, std::function<void(Visit&)> serve) {
    // `emplace` keeps the first handler and reports the second. Thrown while statics are built,
    // the exception ends the program at its start.
    if (!served().emplace(request, std::move(serve)).second)
        throw std::logic_error("two services for request " + std::to_string(request));
}

void GameReply::refuse(int type, int code) {
    // A shortage noted earlier with `lack` replaces the general code, so `lack` must be called
    // before `refuse`.
    if (code == Refusal::NO_MATERIAL && _lack) code = _lack;
    auto& body = message(type);
    const Layout* layout = findLayout(type);
    const auto refused = layout ? layout->make() : nullptr;
    int32_t* const lateResult = refused ? refused->feedback() : nullptr;
    // Most simply, a refusal is the code alone. Where the layout keeps its result among its own
    // fields, `feedback` points to it, and the whole message must be written with the code in that
    // place.
    if (!lateResult) return body.writeInt(code);
    *lateResult = code;
    FieldWriter writer(body);
    refused->fields(writer);
}

void GameReply::addSample(int type) {
    const Layout* layout = findLayout(type);
    if (!layout) return;
    const auto sample = layout->make();
    SampleFields filler;
    sample->fields(filler);
    // Extremes come after the samples, so that they overwrite them and find lists that already
    // have entries.
    makeExtremeIfOrdered([&](Fields& f) { sample->fields(f); });
    auto& body = message(type);
    if (layout->hasResult) body.writeInt(SUCCESS);
    FieldWriter writer(body);
    sample->fields(writer);
}

// A message reaches from its start to the next one's, the last to the end of the bytes. With
// starts 4 and 14 in 20 bytes the spans hold 10 and 6. The integer that the constructor writes
// belongs to none. The spans point into the reply and must not outlive it or a further write.
std::vector<std::span<const uint8_t>> GameReply::messages() const {
    std::vector<std::span<const uint8_t>> all;
    for (size_t i = 0; i < _starts.size(); ++i) {
        const size_t end = i + 1 < _starts.size() ? _starts[i + 1] : _bytes.length();
        all.push_back(std::span(_bytes.bytes()).subspan(_starts[i], end - _starts[i]));
    }
    return all;
}

int requestId(std::string_view frame) {
    const auto asked = readFrame(frame);
    return asked ? asked->type : 0;
}

std::string refusal(int request, int code) {
    GameReply reply;
    reply.refuse(MessageType::replyTo(request).value_or(request + 1), code);
    return reply.text();
}
