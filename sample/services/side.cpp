// The services beside the game server: leaderboards, notices, arenas and events that span servers. What no feature
// serves is answered with sample values, from the same description that the client reads.
#include "net/message/side.h"

#include "game.h"
#include "web.h"

namespace {

constexpr size_t LAST = 99;  // the number at the end, behind texts of any length
struct Question {
    int firstKind, lastKind, answer;
    size_t argument = 0;  // some kinds have several views, told apart by one of their numbers
    int view = 0;
};
constexpr Question QUESTIONS[]{{1, 1, SideRankHeroes::type, 1, 100},
                               {1, 1, SideRanks::type},
                               {2, 2, SideNotices::type},
                               {3, 3, SideGiftClaim::type, LAST, 1},
                               {3, 3, SideGiftCode::type},
                               {4, 4, SideArena::type},
                               {5, 5, SideArenaYesterday::type, 2, 6},
                               {5, 5, SideArenaToday::type},
                               {7, 7, SideBossRanks::type},
                               {9, 9, SideMatchScores::type, 1, 801},
                               {9, 9, SideMatchHistory::type, 1, 802},
                               {9, 9, SideMatch::type, 1, 804},
                               {9, 9, SideMatch::type, 1, 901},
                               {20, 20, SideHotelRanks::type},
                               {26, 28, SideCrossArena::type},
                               {29, 31, SideCrossRanks::type},
                               {35, 37, SideCrossTopFive::type},
                               {38, 40, SideCrossRecords::type},
                               {47, 47, SideCrossArena::type},
                               {48, 48, SideCrossRanks::type},
                               {50, 50, SideCrossTopFive::type},
                               {51, 51, SideCrossRecords::type},
                               {54, 54, SideAllRanks::type},
                               {55, 55, SideGlory::type},
                               {56, 57, SideInvite::type},
                               {58, 59, SideGiftRanks::type},
                               {60, 60, SideGiftsByMoney::type},
                               {61, 61, SideGiftsByLove::type},
                               {63, 63, SideBillion::type},
                               {64, 64, SideScoreRanks::type},
                               {65, 65, SideGambleRanks::type},
                               {66, 66, SideSpendingRanks::type}};

int numberAt(const std::string& body, size_t index) {
    const size_t at = index == LAST ? std::max<size_t>(body.size(), 4) - 4 : index * 4;
    return at + 4 <= body.size() ? GameByteArray(Bytes(body.begin() + long(at), body.end())).readInt() : 0;
}

std::multimap<int, std::function<void(SideVisit&)>>& served() {  // filled by static objects of other files
    static std::multimap<int, std::function<void(SideVisit&)>> all;
    return all;
}

WebAnswer alone(const GameReply& reply) {
    constexpr size_t HEAD = 6;  // these answers come alone and need no number
    return {.body = reply.text().substr(HEAD), .type = "application/octet-stream"};
}

WebAnswer answer(const WebRequest& request) {
    const int kind = numberAt(request.body, 0);
    GameReply reply;
    for (auto [one, end] = served().equal_range(kind); one != end; ++one) {
        SideVisit visit{World.player(request.value("uid"), request.value("ran")),
                        GameByteArray(Bytes(request.body.begin(), request.body.end())), reply};
        one->second(visit);
        if (reply.text() != GameReply().text()) return alone(reply);
    }
    const auto* const asked = std::ranges::find_if(QUESTIONS, [&](const Question& row) {
        return kind >= row.firstKind && kind <= row.lastKind &&
               (!row.argument || numberAt(request.body, row.argument) == row.view);
    });
    if (asked == std::end(QUESTIONS)) return WebAnswer::notFound();
    reply.addSample(asked->answer);
    return alone(reply);
}
const WebRoute route("side", answer);

}  // namespace

int32_t SideVisit::number(size_t index) const { return numberAt({body.bytes().begin(), body.bytes().end()}, index); }

ServesSide::ServesSide(int kind, std::function<void(SideVisit&)> serve) { served().emplace(kind, std::move(serve)); }
