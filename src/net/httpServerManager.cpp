/*
 * Puts questions to the web services beside the game server and feeds the answers to the same kind
 * of message handlers that serve its replies. `setMsg` finds the address and answer type in a
 * table, writes the arguments as the body and posts it; `getFight` fetches a stored report by its
 * address. Both register with `_questions` under a key, the body or the address, and `complete`
 * uses that key to find the question again and turn the answer into an outcome.
 */
#include "net/httpServerManager.h"

#include <algorithm>

#include "base/debugLog.h"
#include "base/lang.h"
#include "com/zolt/global/gameParam.h"
#include "globals/msWarData.h"
#include "globals/serverParam.h"
#include "net/dispatch.h"
#include "net/message/side.h"
#include "net/networkView.h"
#include "runtime/outside.h"
#include "runtime/stage.h"

namespace {

using Server = ServerParamState;
using Argument = HttpServerManager::Argument;

// Besides being an answer type in the table, it tells `setMsg` which questions are fights.
constexpr int PVP_FIGHT = 27004;

// One row leads from a kind, and if need be the value of one argument, to an address and an answer
// type. The address is a pointer to a member, so the static table still sees whatever
// `ServerParam` holds when the question is asked.
struct Question {
    int kind;
    std::string Server::*address;
    int answerType;
    // 0 means that nothing more is compared, since place 0 holds the kind itself.
    size_t argument = 0;  // some kinds have several views, told apart by one of their arguments
    int view = 0;
};

// The first matching row wins, so rows with a view must stand before the plain row of their kind.
// A question of kind `RANKS` whose argument 1 is `SideRankHeroes::view` is answered with
// `SideRankHeroes`, any other with `SideRanks`. The list must not be empty.
const Question* find(const std::vector<Argument>& asked) {
    static constexpr Question QUESTIONS[] = {
        {SideKind::RANKS, &Server::rankUrl, SideRankHeroes::type, 1, SideRankHeroes::view},
        {SideKind::RANKS, &Server::rankUrl, SideRanks::type},
        {SideKind::NOTICES, &Server::announceUrl, SideNotices::type},
        {SideKind::GIFT_CODE, &Server::cdKeyUrl, SideGiftClaim::type, 5, SideGiftClaim::view},
        {SideKind::GIFT_CODE, &Server::cdKeyUrl, SideGiftCode::type},
        {SideKind::ARENA, &Server::arenaUrl, SideArena::type},
        {SideKind::ARENA_RANKS, &Server::arenaUrl, SideArenaYesterday::type, 2, SideArenaYesterday::view},
        {SideKind::ARENA_RANKS, &Server::arenaUrl, SideArenaToday::type, 2, SideArenaToday::view},
        {SideKind::BOSS_RANKS, &Server::bossWarRankUrl, SideBossRanks::type},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, SideMatchScores::type, 1, MSWarType::SERVER_MESSAGE_MY_SCORE},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, SideMatchHistory::type, 1, MSWarType::SERVER_MESSAGE_HTY_RANK},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, SideMatch::type, 1, MSWarType::SERVER_MESSAGE_SCENE},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, SideMatch::type, 1, MSWarType::SERVER_MESSAGE_BACK_FROM_FIGHT},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, PVP_FIGHT, 1, MSWarType::SERVER_MESSAGE_BATTLE_REPORT},
        {SideKind::CHAMPIONSHIP, &Server::msWarUrl, PVP_FIGHT, 1, MSWarType::SERVER_MESSAGE_CHALLENGE_REPORT},
        {SideKind::HOTEL_RANKS, &Server::superManRankUrl, SideHotelRanks::type},
        {SideKind::LINE_ARENA, &Server::mSArena1Url, SideCrossArena::type},
        {SideKind::LINE_ARENA + 1, &Server::mSArena2Url, SideCrossArena::type},
        {SideKind::LINE_ARENA + 2, &Server::mSArena3Url, SideCrossArena::type},
        {SideKind::LINE_RANKS, &Server::mSArena1Url, SideCrossRanks::type},
        {SideKind::LINE_RANKS + 1, &Server::mSArena2Url, SideCrossRanks::type},
        {SideKind::LINE_RANKS + 2, &Server::mSArena3Url, SideCrossRanks::type},
        {SideKind::LINE_TOP_FIVE, &Server::mSArena1Url, SideCrossTopFive::type},
        {SideKind::LINE_TOP_FIVE + 1, &Server::mSArena2Url, SideCrossTopFive::type},
        {SideKind::LINE_TOP_FIVE + 2, &Server::mSArena3Url, SideCrossTopFive::type},
        {SideKind::LINE_RECORDS, &Server::mSArena1Url, SideCrossRecords::type},
        {SideKind::LINE_RECORDS + 1, &Server::mSArena2Url, SideCrossRecords::type},
        {SideKind::LINE_RECORDS + 2, &Server::mSArena3Url, SideCrossRecords::type},
        {SideKind::TOP_WAR, &Server::mSTopWarUrl, SideCrossArena::type},
        {SideKind::TOP_WAR_RANKS, &Server::mSTopWarUrl, SideCrossRanks::type},
        {SideKind::TOP_WAR_TOP_FIVE, &Server::mSTopWarUrl, SideCrossTopFive::type},
        {SideKind::TOP_WAR_RECORDS, &Server::mSTopWarUrl, SideCrossRecords::type},
        {SideKind::ALL_RANKS, &Server::rankUrl, SideAllRanks::type},
        {SideKind::GLORY, &Server::rankUrl, SideGlory::type},
        {SideKind::INVITE_BUYING, &Server::inviteRechargeUrl, SideInvite::type},
        {SideKind::INVITE_FRIENDS, &Server::inviteRechargeUrl, SideInvite::type},
        {SideKind::GIFTS_BY_MONEY, &Server::rankUrl, SideGiftRanks::type},
        {SideKind::GIFTS_BY_LOVE, &Server::rankUrl, SideGiftRanks::type},
        {SideKind::YESTERDAY_BY_MONEY, &Server::rankUrl, SideGiftsByMoney::type},
        {SideKind::YESTERDAY_BY_LOVE, &Server::rankUrl, SideGiftsByLove::type},
        {SideKind::BILLION, &Server::rankUrl, SideBillion::type},
        {SideKind::SCORE_RANKS, &Server::rankUrl, SideScoreRanks::type},
        {SideKind::GAMBLE_RANKS, &Server::rankUrl, SideGambleRanks::type},
        {SideKind::SPENDING_RANKS, &Server::rankUrl, SideSpendingRanks::type},
    };
    const auto* found = std::ranges::find_if(QUESTIONS, [&](const Question& row) {
        if (asked[0] != Argument(row.kind)) return false;
        // A missing argument is no match instead of a read past the end. Variants are equal only
        // if they hold the same type, so a view given as text does not match either.
        return row.argument == 0 || (row.argument < asked.size() && asked[row.argument] == Argument(row.view));
    });
    return found == std::end(QUESTIONS) ? nullptr : found;
}

// Goes on with `&` if the address already has a query, else starts one with `?`. The two texts are
// escaped, as a character such as `&` inside them would split the query.
std::string withLogin(const std::string& address) {
    return address + (address.find('?') == std::string::npos ? "?" : "&") + "uid=" + http::escaped(GameParam.uid) +
           "&ran=" + http::escaped(GameParam.ran) + "&server=" + std::to_string(GameParam.sNum);
}

// Hands the body to the registered message and its handlers. A type that is not registered ends as
// `SILENT`.
int32_t readReply(int type, GameByteArray body, const Asked& asked) {
    ServerMessage* message = MessageRegister::getInstance().getGC_Message(type);
    return message ? receive(*message, body, asked).feedback : Feedback::SILENT;
}

// The result code. Refusals of these services bring their own text.
int32_t readResult(GameByteArray body) {
    int32_t feedback = 0;
    try {
        feedback = body.readInt();
        if (feedback == SUCCESS) return feedback;
        // A refusal may carry an empty text; then no tip appears and the code alone goes back.
        if (const std::string text = body.readString(); !text.empty()) NetworkView.errorTip(text, 3);
    } catch (const EndOfData&) {  // cut short: the code has to do
    }
    return feedback;
}
// The reader for posted questions. Handlers are reached on success alone; a refusal goes back to
// the asker as its code. `getFight` uses `readReply` directly.
int32_t readAnswer(int type, GameByteArray body, const Asked& asked) {
    const int32_t feedback = readResult(body);
    return feedback == SUCCESS ? readReply(type, body, asked) : feedback;
}

}  // namespace

HttpServerManager& HttpServerManager::getInstance() {
    // Made at first use and kept until the program ends, so the callbacks below may hold `this`.
    static HttpServerManager only;
    return only;
}

void HttpServerManager::setMsg(std::vector<Argument> arguments, Life& life, const FollowUp& then) {
    // The list must begin with a number: `std::get` throws if the first argument is a text.
    const int32_t kind = std::get<int32_t>(arguments[0]);
    const bool grants = kind == SideKind::GIFT_CODE;
    // Done before the lookup, which compares argument 5. A kind and a code alone are two
    // arguments; three empty texts and a 0 bring them to six, so the service gets the same layout
    // for a check and a claim.
    if (grants) {  // code, activity and two texts, then whether this is a claim
        while (arguments.size() < 5) arguments.emplace_back("");
        if (arguments.size() < 6) arguments.emplace_back(0);
    }
    const Question* question = find(arguments);
    // Empty both for an unknown kind and for a service whose address is not set; the two are
    // treated alike from here.
    const std::string address = question ? ServerParam.*question->address : std::string();
    if (address.empty()) {
        debugLog("No service answers questions of kind " + std::to_string(kind));
        if (grants) NetworkView.floatingTip(getString("tip_notOpen"));
        return fromOutside(life.token(), [then] { then.refused(0); });
    }
    if (grants) Stage::hasOrdered = true;  // once more, and he would read that his code is used

    GameByteArray body;
    // The order and types of the arguments are the wire format. The same bytes later serve as the
    // key, so equal arguments make the same question.
    for (const Argument& argument : arguments) {
        if (const auto* const text = std::get_if<std::string>(&argument))
            body.writeString(*text);
        else
            body.writeInt(std::get<int32_t>(argument));
    }
    // The player hears of its first failure, not of each.
    const auto post = [this, key = body.bytes(), address, type = question->answerType, grants,
                       isTold = std::make_shared<bool>()](Life& asker, const FollowUp& next) {
        _questions.ask(key, type, asker, next, [=, this] {
            // The transfer is tied to the whole run, not to the asker, so an answer can still be
            // completed after he has gone.
            http::post(withLogin(address), key, wholeRun(), [=, this](const http::Answer& reply) {
                // Repeats share one `isTold`, as the lambda copies the pointer and not the flag.
                // It starts false; the first failure sets it and shows the message, later ones
                // find it true. A good answer never touches it.
                if (!reply.ok() && !std::exchange(*isTold, true)) showFailure();
                complete(key, reply, type, readAnswer, grants);
            });
        });
    };
    const bool isFight = question->answerType == PVP_FIGHT;
    // The championship scene counts as leading away if the player asked for it himself. Asked by
    // the client, the same question is repeated like the others.
    const bool leadsAway = isFight || (question->view == MSWarType::SERVER_MESSAGE_SCENE && Occasion.isDeed);
    if (grants || leadsAway)  // by a later answer he has turned to something else
        post(life, then);
    else
        NetworkView.insist(post, life, then);
}

void HttpServerManager::getFight(const std::string& address, std::string_view reportName, int replyType,
                                 FollowUp then) {
    if (address.empty()) return NetworkView.errorTip("Không xem được trận đấu này", 3);
    // The address is a prefix to which the escaped report name is joined, so it must already end
    // where the name begins.
    const std::string url = address + http::escaped(reportName);
    // There is no body here, so the full address identifies the question: asking for the same
    // report gives the same key.
    const Bytes key(url.begin(), url.end());
    _questions.ask(key, replyType, wholeRun(), std::move(then), [=, this] {
        http::get(url, wholeRun(), [=, this](const http::Answer& reply) {
            // Needs no flag like the one in `setMsg`, since this question is sent once and not
            // repeated by `insist`.
            if (!reply.ok()) showFailure();
            complete(key, reply, replyType, readReply);
        });
    });
}

// Common end of both ways of asking. `read` says how the body is to be taken: with `readAnswer` or
// with `readReply`.
void HttpServerManager::complete(const Bytes& question, const http::Answer& reply, int type, Read read, bool grants) {
    _questions.answered(question, nullptr, [&](const Asked& asked) -> Questions::Outcome {
        // An overtaken answer is treated as lost before it is read, so its handlers do not run. An
        // answer that grants something is read even then, or the player would not see what his
        // code brought.
        if (!reply.ok() || (replyIsOvertaken() && !grants)) return {Feedback::LOST, grants};
        const int feedback = read(type, GameByteArray(reply.body), asked);
        if (feedback == Feedback::LOST)  // an empty one may be filled later; what makes no sense may be so for good
            return {reply.body.empty() ? Feedback::LOST : Feedback::SILENT, grants};
        // Success and refusals alike pass on unchanged; what the asker is told follows from this
        // code.
        return {feedback};
    });
}
