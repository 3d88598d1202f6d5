// The services beside the game server: leaderboards, notices, arenas and events that span servers.
#include "game.h"
#include "web.h"

namespace {

std::map<int, std::function<void(SideVisit&)>>& served() {  // filled by static objects of other files
    static std::map<int, std::function<void(SideVisit&)>> all;
    return all;
}

WebAnswer answer(const WebRequest& request) {
    constexpr size_t HEAD = 6;  // these answers come alone and need no number
    GameReply reply;
    SideVisit visit{World.player(request.value("uid"), request.value("ran")),
                    GameByteArray(Bytes(request.body.begin(), request.body.end())), reply};
    if (const auto one = served().find(visit.number(0)); one != served().end()) one->second(visit);
    if (reply.messages().empty()) return WebAnswer::notFound();
    return {.body = reply.text().substr(HEAD), .type = "application/octet-stream"};
}
const WebRoute route("side", answer);

}  // namespace

int32_t SideVisit::number(size_t index) const {
    GameByteArray rest = body;
    rest.position(index * 4);
    return rest.bytesAvailable() >= 4 ? rest.readInt() : 0;
}

ServesSide::ServesSide(int kind, std::function<void(SideVisit&)> serve) { served().emplace(kind, std::move(serve)); }
