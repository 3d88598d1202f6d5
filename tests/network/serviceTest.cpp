/*
 * Tests ServiceManager, which sends requests, hands the messages of each reply to their handlers
 * and tells those who wait for the outcome, and MessageRegister, which knows how to read the
 * messages. A FakeNetwork holds the requests until a test answers them by index, so replies can
 * come late, out of order, cut or not at all. Handlers write into handled, tips into shown,
 * follow-ups into outcome. The fixture hangs its own functions into the global NetworkView and
 * takes them out again.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "base/clock.h"
#include "base/debugLog.h"
#include "base/lang.h"
#include "globals/horseSwitch.h"
#include "net/message/purse.h"
#include "net/message/share.h"
#include "net/message/token.h"
#include "net/networkView.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "net/wire/messageType.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

constexpr int MINUS = 10904, TRY_SHARE = 23016, TOKEN_BUY = 10808, NOT_BOUND = 10902;

// At namespace scope because the handlers are plain functions and can't reach the fixture.
std::vector<std::string> handled;  // what the handlers below were given

void onMinus(const GCMinusMessage& cost) { handled.push_back("minus " + cost.num.text()); }
// The second parameter is the request that brought the reply. If another kind of request brought
// it, a default one is given, with shareId 0.
void onShare(const GC_TryPlayShareMessage& share, const CG_TryPlayShareMessage& asked) {
    handled.push_back("share " + std::to_string(share.silver) + " asked " + std::to_string(asked.shareId));
}
void onBuy(const GC_Token_BuyMessage&) { handled.push_back("bought"); }
const OnReply<&onMinus> minus;
const OnReply<&onShare> share;
const OnReply<&onBuy> buy;

class Service : public testing::Test {
protected:
    Service() {
        // Tips are noted so that their kind can be told apart: an error ends with a slash and its
        // seconds, a floating one begins with ~. Only -12 and -4 have a text; other codes give
        // none.
        handled.clear();
        LangManager.langPackage["tip_notOpen"] = "Not open yet";
        NetworkView = {
            .errorTip = [this](auto text,
                               int seconds) { shown.push_back(std::string(text) + "/" + std::to_string(seconds)); },
            .floatingTip = [this](auto text) { shown.push_back("~" + std::string(text)); },
            .busy = [this](bool on) { busy = on; },
            .errorText = [](int code) -> std::optional<std::string> {
                if (code == -12 || code == -4) return "Text of " + std::to_string(code);
                return {};
            }};
        debugLog = [this](auto line) { log.emplace_back(line); };
        useClock(&clock);
    }
    // The functions set in the constructor hold this, and the clock is a member: all must be out
    // of the globals before the fixture is gone.
    ~Service() override {
        NetworkView = {};
        LangManager.langPackage.clear();
        debugLog = [](auto) {};
        useClock(nullptr);
    }
    // Answers the request at index 0, so nothing else may be open. What the reply contains need
    // not match the request.
    void receive(const GameByteArray& reply) {
        service.send(CG_TryPlayShareMessage{.shareId = 7});
        network.reply(0, reply);
    }
    // Writes done or the code of the refusal, each followed by a space, so that several follow-ups
    // can be read from one string.
    FollowUp noted() {
        return {.done = [this] { outcome += "done "; },
                .refused = [this](int code) { outcome += std::to_string(code) + " "; }};
    }

    ManualClock clock;
    FakeNetwork network;
    ServiceManager service;
    std::vector<std::string> shown, log;
    std::string outcome;
    bool busy = false;
    Life life;
};

// Ids without a description give a null pointer and are passed over.
int messageWithoutFields() {  // of a feature that is not built yet; 0 when all are
    for (int id = 1; id < INT16_MAX; ++id) {
        const ServerMessage* message = MessageRegister::getInstance().getGC_Message(id);
        if (message && !message->isBuilt()) return id;
    }
    return 0;
}

Reply minusOf(int32_t amount) { return Reply().id(MINUS).ints({1000, 1, 2, 0, amount}); }

TEST_F(Service, keepsFiveLoadersBusyInOrder) {
    // 0 to 4 go out, 5 and 6 stand in line. The two repeats that follow are dropped, one for its
    // twin in flight and one for its twin in line.
    for (int32_t step = 0; step < 7; ++step) service.send(CG_Token_BuyMessage{.tokenType = step});
    service.send(CG_Token_BuyMessage{.tokenType = 1});  // in flight
    service.send(CG_Token_BuyMessage{.tokenType = 6});  // in line
    ASSERT_EQ(network.open.size(), 5u);
    EXPECT_TRUE(busy);
    network.reply(2, {});
    ASSERT_EQ(network.open.size(), 5u);
    // The freed place goes to 5, the first in line.
    EXPECT_EQ(network.open.back().body, httpFrame(CG_Token_BuyMessage{.tokenType = 5}));
    // Exactly six are left: 0, 1, 3, 4, 5 and 6. A repeat that had been kept would still be open
    // afterwards.
    for (int i = 0; i < 6; ++i) network.reply(0, {});
    EXPECT_TRUE(network.open.empty());
    EXPECT_FALSE(busy);
    // Once answered, the same request may be sent again.
    service.send(CG_Token_BuyMessage{.tokenType = 1});
    EXPECT_EQ(network.open.size(), 1u);
}

TEST_F(Service, handsMessagesOutInOrderWithWhatWasAsked) {
    Reply reply = minusOf(5);
    reply.id(TRY_SHARE).ints({7, 300}).id(MINUS).ints({1000, 1, 2, 0, 6});
    // One byte is too short for another message id.
    reply.writeBytes(Bytes{9});
    receive(reply);
    EXPECT_THAT(handled, ElementsAre("minus 5", "share 300 asked 7", "minus 6"));
    EXPECT_TRUE(shown.empty()) << "a spare byte is no failure";

    handled.clear();
    service.send(CGGetTokenMessage{});  // another request brings the same message
    network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
    EXPECT_THAT(handled, ElementsAre("share 300 asked 0"));
}

TEST_F(Service, showsRefusals) {
    struct Case {
        int32_t feedback;
        std::vector<std::string> shown;
    };
    // -12 has a text and is shown for 3 seconds; -4 floats by as Not open yet, although errorText
    // has words for it; -99 has no text and shows its number. 999, 1001 and 0 are neither success
    // nor shown, and as none of the six is 1000, no handler runs.
    for (const auto& [feedback, text] : {Case{-12, {"Text of -12/3"}}, Case{-4, {"~Not open yet"}},
                                         Case{-99, {"error：-99/3"}}, Case{999, {}}, Case{1001, {}}, Case{0, {}}}) {
        shown.clear();
        receive(Reply().id(TOKEN_BUY).ints({feedback}));
        EXPECT_EQ(shown, text) << feedback;
    }
    EXPECT_TRUE(handled.empty());
}

TEST_F(Service, stopsAtWhatItCanNotRead) {
    // Appends a successful purchase. If reading went on past the part in front, the purchase would
    // turn up in handled, which is checked at the end.
    const auto after = [](Reply reply) {
        reply.id(TOKEN_BUY).ints({1000});
        return reply;
    };

    receive(Reply().id(MINUS).ints({1000, 1}));  // cut
    EXPECT_THAT(shown, ElementsAre("net.message::GCMinusMessage \tEnd of data/5"));
    // The code is read before the fields, so a refusal counts even if they are missing.
    receive(Reply().id(MINUS).ints({-12, 1}));  // a refusal without its fields
    EXPECT_EQ(shown.back(), "Text of -12/3");
    shown.clear();

    // 10902 has no description, so where it ends is unknown and reading stops. This goes to the
    // log and not to the player, as does an empty reply to neither shown nor handled.
    receive(after(Reply().id(NOT_BOUND).ints({-12})));
    EXPECT_THAT(log, testing::Contains(HasSubstr("10902")));
    receive({});
    EXPECT_TRUE(shown.empty());

    // Runs only while such a message exists. A success can't be read and is logged under its class
    // name; a refusal needs no fields and shows its text.
    if (const int unbuilt = messageWithoutFields()) {
        receive(after(Reply().id(unbuilt).ints({1000})));
        EXPECT_THAT(log, testing::Contains(HasSubstr(MessageType::className(unbuilt))));
        receive(after(Reply().id(unbuilt).ints({-12})));
        EXPECT_THAT(shown, ElementsAre("Text of -12/3"));
    }
    EXPECT_TRUE(handled.empty());
}

TEST_F(Service, tellsOfRepliesThatAreNone) {
    constexpr int NO_MESSAGE = 29;
    // One reply is too short for its opening int, the next breaks off after one of the two bytes
    // of an id, and the last holds just an id that means nothing.
    GameByteArray cutInFront, cutWithinId = Reply();
    cutInFront.writeShort(0);
    cutWithinId.writeBytes(std::vector<uint8_t>{42});
    for (const GameByteArray& broken : {cutInFront, cutWithinId, GameByteArray(Reply().id(NO_MESSAGE).ints({1000}))}) {
        shown.clear();
        // A failure is shown at most once in 10 seconds, so each round first lets that time pass.
        clock.advance(10'000);
        receive(broken);
        EXPECT_EQ(shown.size(), 1u) << broken.length();
    }
    shown.clear();
    clock.advance(10'000);
    constexpr int PUB_REFRESH = 10615;  // has no reply of its own
    for (const Request& request : {Request(CG_Token_BuyMessage{}), Request(Empty<PUB_REFRESH>{})}) {
        service.send(request, life, noted());
        // The purchase is read whole before the unknown id follows. Both requests count as done,
        // even the one without a reply of its own, and the failure stays unmentioned.
        network.reply(0, Reply().id(TOKEN_BUY).ints({1000}).id(NO_MESSAGE));
    }
    EXPECT_EQ(outcome, "done done ");
    EXPECT_TRUE(shown.empty()) << "he would buy it again";
}

TEST_F(Service, tellsWhoeverWaits) {
    // Sends the same request twice and answers once. Only one goes out, but both follow-ups hear
    // the outcome, so each result appears doubled.
    const auto ask = [&](const http::Answer& answer) {
        outcome.clear();
        service.send(CG_Token_BuyMessage{}, life, noted());
        service.send(CG_Token_BuyMessage{}, life, noted());  // dropped, but waits for the same answer
        EXPECT_EQ(network.open.size(), 1u);
        network.answer(0, answer);
        return outcome;
    };
    const auto reply = [](const GameByteArray& body) { return http::Answer{.status = 200, .body = body.bytes()}; };
    EXPECT_EQ(ask(reply(minusOf(5).id(TOKEN_BUY).ints({1000}))), "done done ");
    EXPECT_EQ(ask(reply(Reply().id(TOKEN_BUY).ints({-12}))), "-12 -12 ");
    // 0 means that no usable answer came: a failed transfer or a message cut short. 1 means that
    // the reply was sound but did not contain the message that belongs to the request.
    const std::string lost = "0 0 ", silent = "1 1 ";
    EXPECT_EQ(ask({.status = 500}), lost);
    EXPECT_EQ(ask(reply(Reply().id(TOKEN_BUY))), lost) << "cut";
    EXPECT_EQ(ask(reply(minusOf(5))), silent);
    EXPECT_EQ(ask(reply(Reply())), silent);

    outcome.clear();
    service.send(CG_Token_BuyMessage{}, life, noted());
    // The one who asked is gone before the answer comes, so neither done nor refused is called.
    life.end();
    network.reply(0, Reply().id(TOKEN_BUY).ints({1000}));
    EXPECT_EQ(outcome, "");
}

TEST_F(Service, aGuardIsLetGoWithTheAnswerWhateverItIsAndWhoeverHasGone) {
    // A use count of 1 means that the test alone still holds the guard. Ending life silences the
    // first asker, yet the guard stays held until the answer, be it a failure or an empty reply.
    for (const http::Answer& answer : {http::Answer{.error = "lost"}, {.status = 200, .body = Reply().bytes()}}) {
        const auto guard = std::make_shared<int>();
        service.send(CG_Token_BuyMessage{}, life, {.until = guard});
        service.send(CG_Token_BuyMessage{}, wholeRun(), {.until = guard});
        life.end();
        EXPECT_GT(guard.use_count(), 1);
        network.answer(0, answer);
        EXPECT_EQ(guard.use_count(), 1);
    }
}

TEST_F(Service, aGuardIsHeldUntilTheNewStateIsThereAlsoAfterALostAnswer) {
    // Runs after a success through done and after a loss through outOfStep. Either way the state
    // is asked for while the answer to the purchase is being handled, and the guard passes on to
    // that request.
    const Call askForState = [&] { service.send(CG_TryPlayShareMessage{.shareId = 7}, life, {}); };
    NetworkView.outOfStep = askForState;
    for (const bool isLost : {false, true}) {
        const auto guard = std::make_shared<int>();
        service.send(CG_Token_BuyMessage{}, life, {.done = askForState, .until = guard});
        if (isLost)
            network.answer(0, {.error = "lost"});
        else
            network.reply(0, Reply().id(TOKEN_BUY).ints({1000}));
        EXPECT_GT(guard.use_count(), 1) << "the new state is still to come";
        // The purchase has left network.open, so index 0 is now the question for the state.
        network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
        EXPECT_EQ(guard.use_count(), 1);
    }
}

TEST_F(Service, aFaultOfOneWhoWaitsHoldsNobodyElseUp) {
    const auto guard = std::make_shared<int>();
    // The first follow-up throws, and the exception comes out of network.answer. The second still
    // has to hear its 0, the guard must be let go, and the loader must be free again, or busy
    // would stay on.
    service.send(CG_Token_BuyMessage{}, life, {.refused = [] { throw std::runtime_error("a fault"); }, .until = guard});
    service.send(CG_Token_BuyMessage{}, life, noted());
    EXPECT_THROW(network.answer(0, {.error = "lost"}), std::runtime_error);
    service.send(CGGetTokenMessage{});  // holds nothing of it
    EXPECT_EQ(outcome, "0 ");
    EXPECT_EQ(guard.use_count(), 1);
    network.reply(0, Reply());
    EXPECT_FALSE(busy);
}

TEST_F(Service, whatFollowsAWholeReplyIsAskedForIfItWasCutOff) {
    int lost = 0;
    NetworkView.outOfStep = [&] { ++lost; };
    service.send(CG_Token_BuyMessage{}, life, {});
    // The purchase is complete, but the message after it has an id and no fields. What it would
    // have changed is unknown, hence one call of outOfStep.
    network.reply(0, Reply().id(TOKEN_BUY).ints({1000}).id(TRY_SHARE));
    EXPECT_EQ(lost, 1);
}

TEST_F(Service, whatHasChangedIsAskedForAgainOnceItsTwinIsAnswered) {
    const Call ask = [&] { service.send(CG_TryPlayShareMessage{.shareId = 7}, life, {}); };
    ask();
    // An equal request is in flight, and its answer may have been made before the change. So these
    // are not simply dropped: one more goes out after it, for both together.
    anew(ask);
    anew(ask);
    network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
    EXPECT_EQ(network.open.size(), 1u) << "once for all";
    network.reply(0, Reply());

    int answered = 0;
    // The loop answers whatever goes out until nothing is left; by then each of the three must
    // have heard done.
    const FollowUp own{.done = [&] { ++answered; }, .afterTwin = true};
    for (int i = 0; i < 3; ++i) service.send(CG_Token_BuyMessage{}, life, own);
    while (!network.open.empty()) network.reply(0, Reply().id(TOKEN_BUY).ints({1000}));
    EXPECT_EQ(answered, 3);

    ask();
    service.send(CG_Token_BuyMessage{}, life, {.done = ask});
    // The purchase, at index 1, is answered first, and its done asks for a state that is already
    // on its way. That older question may miss the purchase, so another follows once it is
    // answered.
    network.reply(1, Reply().id(TOKEN_BUY).ints({1000}));
    network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
    EXPECT_EQ(network.open.size(), 1u) << "that may have been on its way before he bought";
}

TEST_F(Service, anAnswerKnowsThatItWasAskedForAnew) {
    std::vector<bool> isAnew;
    // Occasion is global and is read here while done runs, when it speaks of the request being
    // answered.
    const FollowUp notes{.done = [&] { isAnew.push_back(Occasion.isAnew); }};
    const Call ask = [&] { service.send(CG_TryPlayShareMessage{.shareId = 7}, life, notes); };
    ask();
    anew(ask);
    // Index 0 serves both times: the request made anew goes out only after the first has been
    // answered.
    for (int i = 0; i < 2; ++i) network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
    EXPECT_THAT(isAnew, ElementsAre(false, true));
    // The plain ask finds its twin in flight and shares its answer. Both follow-ups then hear
    // false, and the mark does not outlast the answer.
    anew([&] {
        anew([] {});
        ask();
    });
    ask();  // a window opens meanwhile, and begins as always
    network.reply(0, Reply().id(TRY_SHARE).ints({7, 300}));
    EXPECT_THAT(isAnew, ElementsAre(false, true, false, false));
    EXPECT_FALSE(Occasion.isAnew);
}

struct Carried {
    int number = 0;
};
// Given what the request carried, or a Carried with number 0 if there was nothing. The note
// overtaken is added when a request sent later was answered earlier.
void onCarried(const GC_Token_BuyMessage&, const Carried& asked) {
    handled.push_back("carried " + std::to_string(asked.number) + (replyIsOvertaken() ? " overtaken" : ""));
}
// A second handler for the message that onBuy already takes. It runs in the other tests too, so a
// successful purchase leaves two entries in handled.
const OnReply<&onCarried> carriedBuy;

TEST_F(Service, anAnswerKnowsWhatItWasAskedFor) {
    const GameByteArray bought = Reply().id(TOKEN_BUY).ints({1000});
    for (int i = 1; i <= 2; ++i) service.send(CG_Token_BuyMessage{.tokenType = i}, life, {.carries = Carried{i}});
    // The second request is answered before the first, so the answer to the first comes overtaken.
    network.reply(1, bought);
    network.reply(0, bought);
    service.send(CGGetTokenMessage{});  // another request brings the same message
    network.reply(0, bought);
    EXPECT_THAT(handled, ElementsAre("bought", "carried 2", "bought", "carried 1 overtaken", "bought", "carried 0"));
}

TEST_F(Service, speaksOfFailuresNowAndThen) {
    // Returns how many tips there have been so far, not how many this failure added.
    const auto fail = [&](const Request& request) {
        service.send(request);
        network.answer(0, {.error = "no"});
        return shown.size();
    };
    // A failed question for the token is not mentioned and does not start the 10 seconds either.
    EXPECT_EQ(fail(CGGetTokenMessage{}), 0u);
    EXPECT_EQ(fail(CG_Token_BuyMessage{}), 1u);
    clock.advance(9'000);
    EXPECT_EQ(fail(CG_Token_BuyMessage{}), 1u);
    clock.advance(1'000);
    // 9000 + 1000 ms have passed since the tip that was shown. The silent failure in between did
    // not start the time over.
    EXPECT_EQ(fail(CG_Token_BuyMessage{}), 2u);
}

TEST(MessageRegister, bindsWhatTheServerSends) {
    MessageRegister all;
    // The switch is read while a register is being built, so it is off for this one only and then
    // on again for the tests to come.
    HorseUtil::HORSE_OPEN = false;
    MessageRegister horseless;
    HorseUtil::HORSE_OPEN = true;
    struct Case {
        int id;
        bool bound, withoutHorses;
    };
    // 6101 and 11017 go away with the horses, 6019 stays, and 10902 and 10903 are bound in
    // neither. Ids may be negative, as -10002 shows.
    for (const auto& [id, bound, withoutHorses] :
         {Case{10904, true, true}, Case{-10002, true, true}, Case{3557, true, true}, Case{6101, true, false},
          Case{11017, true, false}, Case{6019, true, true}, Case{10902, false, false}, Case{10903, false, false}}) {
        EXPECT_EQ(all.getGC_Message(id) != nullptr, bound) << id;
        EXPECT_EQ(horseless.getGC_Message(id) != nullptr, withoutHorses) << id;
    }
    EXPECT_EQ(all.getGC_Message(21614)->type, 21608);
    // 21614 reports the type 21608 but has a description object of its own.
    EXPECT_NE(all.getGC_Message(21614), all.getGC_Message(21608));
    int ids = 0;
    for (int id = INT16_MIN; id <= INT16_MAX; ++id) {
        // Counts the ids that are listed and also bound, over the whole range of a short.
        const bool listed = !MessageType::name(id).empty() || std::ranges::count(MessageType::moduleReplies(), id);
        ids += listed && all.getGC_Message(id);
    }
    EXPECT_GE(ids, 1263);  // those of the start; features bind more
}

const Layouts<Empty<31991>> newer;  // than the catalogue

struct Unlisted {  // the catalogue names it, the start does not bind it, and no Layouts has it
    static constexpr int type = 6893;
    int32_t number = 0;
    void fields(Fields& f) { f(number); }
};
void showUnlisted(const Unlisted& reply) { NetworkView.floatingTip(std::to_string(reply.number)); }
const OnReply<&showUnlisted> onUnlisted;

TEST_F(Service, aHandlerIsAllThatAReplyNeeds) {
    // The handler's registration alone makes 6893 readable. Two such messages in a row also show
    // that the fields are read to their end, since the second starts where the first stops.
    receive(Reply().id(6893).ints({1000, 7}).id(6893).ints({1000, 8}));
    EXPECT_THAT(shown, testing::ElementsAre(testing::HasSubstr("7"), testing::HasSubstr("8")));
}

TEST(MessageRegister, refusesASecondDescriptionOfAnId) {
    // Describing an id again with the same type is allowed; a different type for it throws, and
    // the message names both.
    EXPECT_NO_THROW(Layouts<Unlisted>());
    EXPECT_THAT([] { Layouts<Empty<6893>>(); },
                testing::ThrowsMessage<std::logic_error>(
                    testing::AllOf(testing::HasSubstr("Unlisted"), testing::HasSubstr("Empty<6893>"))));
}

TEST(MessageRegister, aNewPairNeedsOnlyItsDescription) {
    EXPECT_NE(MessageRegister().getGC_Message(31991), nullptr);
    // 31991 counts as the reply to 31990 though the catalogue knows neither.
    EXPECT_EQ(MessageType::replyTo(31990), 31991);
}

}  // namespace
