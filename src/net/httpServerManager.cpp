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

constexpr int GIFT_CODE = 3, PVP_FIGHT = 27004;

struct Question {
    int kind;
    std::string Server::*address;
    int answerType;
    size_t argument = 0;  // some kinds have several views, told apart by one of their arguments
    int view = 0;
};

const Question* find(const std::vector<HttpServerManager::Argument>& asked) {
    static constexpr Question QUESTIONS[] = {
        {1, &Server::rankUrl, SideRankHeroes::type, 1, 100},
        {1, &Server::rankUrl, SideRanks::type},
        {2, &Server::announceUrl, SideNotices::type},
        {GIFT_CODE, &Server::cdKeyUrl, SideGiftClaim::type, 5, 1},
        {GIFT_CODE, &Server::cdKeyUrl, SideGiftCode::type},
        {4, &Server::arenaUrl, SideArena::type},
        {5, &Server::arenaUrl, SideArenaYesterday::type, 2, 6},
        {5, &Server::arenaUrl, SideArenaToday::type, 2, 4},
        {7, &Server::bossWarRankUrl, SideBossRanks::type},
        {9, &Server::msWarUrl, SideMatchScores::type, 1, 801},
        {9, &Server::msWarUrl, SideMatchHistory::type, 1, 802},
        {9, &Server::msWarUrl, SideMatch::type, 1, 804},
        {9, &Server::msWarUrl, SideMatch::type, 1, 901},
        {9, &Server::msWarUrl, PVP_FIGHT, 1, 805},
        {9, &Server::msWarUrl, PVP_FIGHT, 1, 806},
        {20, &Server::superManRankUrl, SideHotelRanks::type},
        {26, &Server::mSArena1Url, SideCrossArena::type},
        {27, &Server::mSArena2Url, SideCrossArena::type},
        {28, &Server::mSArena3Url, SideCrossArena::type},
        {29, &Server::mSArena1Url, SideCrossRanks::type},
        {30, &Server::mSArena2Url, SideCrossRanks::type},
        {31, &Server::mSArena3Url, SideCrossRanks::type},
        {35, &Server::mSArena1Url, SideCrossTopFive::type},
        {36, &Server::mSArena2Url, SideCrossTopFive::type},
        {37, &Server::mSArena3Url, SideCrossTopFive::type},
        {38, &Server::mSArena1Url, SideCrossRecords::type},
        {39, &Server::mSArena2Url, SideCrossRecords::type},
        {40, &Server::mSArena3Url, SideCrossRecords::type},
        {47, &Server::mSTopWarUrl, SideCrossArena::type},
        {48, &Server::mSTopWarUrl, SideCrossRanks::type},
        {50, &Server::mSTopWarUrl, SideCrossTopFive::type},
        {51, &Server::mSTopWarUrl, SideCrossRecords::type},
        {54, &Server::rankUrl, SideAllRanks::type},
        {55, &Server::rankUrl, SideGlory::type},
        {56, &Server::inviteRechargeUrl, SideInvite::type},
        {57, &Server::inviteRechargeUrl, SideInvite::type},
        {58, &Server::rankUrl, SideGiftRanks::type},
        {59, &Server::rankUrl, SideGiftRanks::type},
        {60, &Server::rankUrl, SideGiftsByMoney::type},
        {61, &Server::rankUrl, SideGiftsByLove::type},
        {63, &Server::rankUrl, SideBillion::type},
        {64, &Server::rankUrl, SideScoreRanks::type},
        {65, &Server::rankUrl, SideGambleRanks::type},
        {66, &Server::rankUrl, SideSpendingRanks::type},
    };
    const auto* found = std::ranges::find_if(QUESTIONS, [&](const Question& row) {
        if (row.kind != asked[0].number) return false;
        return row.argument == 0 || (row.argument < asked.size() && asked[row.argument].number == row.view);
    });
    return found == std::end(QUESTIONS) ? nullptr : found;
}

std::string withLogin(const std::string& address) {
    return address + (address.find('?') == std::string::npos ? "?" : "&") + "uid=" + http::escaped(GameParam.uid) +
           "&ran=" + http::escaped(GameParam.ran) + "&server=" + std::to_string(GameParam.sNum);
}

int32_t readReply(int type, GameByteArray body, const Asked& asked) {
    ServerMessage* message = MessageRegister::getInstance().getGC_Message(type);
    return message ? receive(*message, body, asked).feedback : Answer::SILENT;
}

// The result code. Refusals of these services bring their own text.
int32_t readResult(GameByteArray body) {
    int32_t feedback = 0;
    try {
        feedback = body.readInt();
        if (feedback == SUCCESS) return feedback;
        if (const std::string text = body.readString(); !text.empty()) NetworkView.errorTip(text, 3);
    } catch (const EndOfData&) {  // cut short: the code has to do
    }
    return feedback;
}
int32_t readAnswer(int type, GameByteArray body, const Asked& asked) {
    const int32_t feedback = readResult(body);
    return feedback == SUCCESS ? readReply(type, body, asked) : feedback;
}

}  // namespace

HttpServerManager& HttpServerManager::getInstance() {
    static HttpServerManager only;
    return only;
}

void HttpServerManager::setMsg(std::vector<Argument> arguments, Life& life, const Answer& answer) {
    const bool grants = arguments[0].number == GIFT_CODE;
    if (grants) {  // code, activity and two texts, then whether this is a claim
        while (arguments.size() < 5) arguments.emplace_back("");
        if (arguments.size() < 6) arguments.emplace_back(0);
    }
    const Question* question = find(arguments);
    const std::string address = question ? ServerParam.*question->address : std::string();
    if (address.empty()) {
        debugLog("No service answers questions of kind " + std::to_string(arguments[0].number));
        if (grants) NetworkView.floatingTip(getString("tip_notOpen"));
        return fromOutside(life.token(), [answer] { answer.refused(0); });
    }
    if (grants) Stage::hasOrdered = true;  // once more, and he would read that his code is used

    GameByteArray body;
    for (const Argument& argument : arguments) {
        if (argument.isText)
            body.writeString(argument.text);
        else
            body.writeInt(argument.number);
    }
    // The player hears of its first failure, not of each.
    const auto post = [this, key = body.bytes(), address, type = question->answerType, grants,
                       isTold = std::make_shared<bool>()](Life& asker, const Answer& then) {
        _questions.ask(key, type, asker, then, [=, this] {
            http::post(withLogin(address), key, wholeRun(), [=, this](const http::Answer& reply) {
                if (!reply.ok() && !std::exchange(*isTold, true)) showFailure();
                complete(key, reply, type, readAnswer, grants);
            });
        });
    };
    const bool isFight = question->answerType == PVP_FIGHT;
    const bool leadsAway = isFight || (question->view == MSWarType::SERVER_MESSAGE_SCENE && Occasion.isDeed);
    if (grants || leadsAway)  // by a later answer he has turned to something else
        post(life, answer);
    else
        NetworkView.insist(post, life, answer);
}

void HttpServerManager::getFight(const std::string& address, std::string_view reportName, int replyType,
                                 Answer answer) {
    if (address.empty()) return NetworkView.errorTip("Không xem được trận đấu này", 3);
    const std::string url = address + http::escaped(reportName);
    const Bytes key(url.begin(), url.end());
    _questions.ask(key, replyType, wholeRun(), std::move(answer), [=, this] {
        http::get(url, wholeRun(), [=, this](const http::Answer& reply) {
            if (!reply.ok()) showFailure();
            complete(key, reply, replyType, readReply);
        });
    });
}

void HttpServerManager::complete(const Bytes& question, const http::Answer& reply, int type, Read read, bool grants) {
    _questions.answered(question, nullptr, [&](const Asked& asked) -> Questions::Outcome {
        if (!reply.ok() || (replyIsOvertaken() && !grants)) return {Answer::LOST, grants};
        const int feedback = read(type, GameByteArray(reply.body), asked);
        if (feedback == Answer::LOST)  // an empty one may be filled later; what makes no sense may be so for good
            return {reply.body.empty() ? Answer::LOST : Answer::SILENT, grants};
        return {feedback};
    });
}
