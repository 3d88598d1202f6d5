/*
 * Exercises questions to the HTTP side services, from the address and bytes they go out with to
 * the way they end. The fake network keeps requests open until a test answers one by its place in
 * the list, so answers can come late, damaged or in the wrong order. Results land in three
 * records: texts from the reply handlers, tips for the player, and the outcome written by the
 * follow-up. The global settings are filled and reset around each test, since all of them share
 * these.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "../loopback.h"
#include "com/zolt/global/gameParam.h"
#include "globals/msWarData.h"
#include "globals/serverParam.h"
#include "net/httpServerManager.h"
#include "net/message/side.h"
#include "net/networkView.h"
#include "net/reply.h"

using testing::ElementsAre;

namespace {

// Stands outside the fixture because the reply handlers are plain functions that cannot reach it;
// the fixture's constructor must therefore empty it.
std::vector<std::string> handled;

void onGiftCode(const SideGiftCode& answer) { handled.push_back("code " + answer.text); }
void onGlory(const SideGlory& answer) { handled.push_back("glory " + std::to_string(answer.state)); }
const OnReply<&onGiftCode> giftCode;
const OnReply<&onGlory> glory;

class Side : public testing::Test {
protected:
    Side() {
        handled.clear();
        GameParam.uid = "12";
        GameParam.ran = "a&b";
        ServerParam.cdKeyUrl = "http://side/?x=1";
        ServerParam.rankUrl = "http://side";
        NetworkView.errorTip = [this](auto text, int) { shown.emplace_back(text); };
    }
    ~Side() override {
        GameParam = {};
        ServerParam = {};
        NetworkView = {};
    }
    // A success, a refusal with -7 and a lost answer, one after another, read "done -7 0 ".
    FollowUp noted() {
        return {.done = [this] { outcome += "done "; },
                .refused = [this](int code) { outcome += std::to_string(code) + " "; }};
    }
    static GameByteArray body(int32_t feedback, std::string_view text) {
        GameByteArray all;
        all.writeInt(feedback);
        all.writeString(text);
        return all;
    }

    FakeNetwork network;
    HttpServerManager side;
    std::vector<std::string> shown;
    std::string outcome;
    Life life;
};

TEST_F(Side, asksWithTheLoginAndTakesTheAnswerOrItsRefusal) {
    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"}, life, noted());
    // The address already has a query, so the login joins it with an ampersand; the one inside
    // "a&b" must be escaped or it would start a new parameter.
    EXPECT_EQ(network.open[0].url, "http://side/?x=1&uid=12&ran=a%26b&server=1");
    GameByteArray asked;
    asked.writeInt(3);
    for (const char* text : {"AB1", "cdkeyAll", "", ""}) asked.writeString(text);
    asked.writeInt(0);
    EXPECT_EQ(network.open[0].body, asked.bytes());
    network.reply(0, body(1000, "Gift on its way"));

    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"}, life, noted());
    network.reply(0, body(-7, "Used up"));
    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"}, life, noted());
    // Without any bytes the question counts as lost: code 0 and no tip, where -7 brought its text
    // to the player.
    network.reply(0, {});
    EXPECT_THAT(handled, ElementsAre("code Gift on its way"));
    EXPECT_THAT(shown, ElementsAre("Used up"));
    EXPECT_EQ(outcome, "done -7 0 ");
}

TEST_F(Side, aDamagedAnswerIsNoLostOne) {  // which would be asked for, and told to the player, again and again
    // First a lone feedback code, then an accepted glory that lacks its last number; both end with
    // 1, not with the 0 of a lost answer.
    for (const std::vector<int32_t>& said : {std::vector<int32_t>{0}, {1000, 1}}) {
        side.setMsg({SideKind::GLORY}, life, noted());
        GameByteArray cut;
        for (const int32_t value : said) cut.writeInt(value);
        network.reply(0, cut);
    }
    EXPECT_EQ(shown.size(), 1u) << "that the last one is damaged";
    EXPECT_EQ(outcome, "1 1 ");
}

TEST_F(Side, dropsAnswersThatANewerQuestionHasOvertaken) {
    side.setMsg({SideKind::GLORY}, wholeRun(),
                {.refused = [](int code) { handled.push_back("refused " + std::to_string(code)); }});
    side.setMsg({SideKind::GLORY, 2});
    side.setMsg({SideKind::GLORY, 2});
    ASSERT_EQ(network.open.size(), 2u) << "the same is not asked twice";
    GameByteArray first, second;
    for (const int32_t value : {1000, 1, 0}) first.writeInt(value);
    for (const int32_t value : {1000, 2, 0}) second.writeInt(value);
    // The newer answer comes first. It is taken from the back because a reply removes its request
    // from the list, which would shift the later one; the overtaken question then ends as refused
    // with 0.
    network.reply(1, second);
    network.reply(0, first);
    EXPECT_THAT(handled, ElementsAre("glory 2", "refused 0"));
}

TEST_F(Side, everyGiftCodeCounts) {
    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"});
    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"});
    side.setMsg({SideKind::GIFT_CODE, "AB2", "cdkeyAll"});
    // The repeated AB1 is dropped while the first is open, but AB2 does not overtake it, so two
    // answers are handled.
    ASSERT_EQ(network.open.size(), 2u);
    network.reply(0, body(1000, "first"));
    network.reply(0, body(1000, "second"));
    EXPECT_THAT(handled, ElementsAre("code first", "code second"));
}

TEST_F(Side, insistsOnWhatFillsAPlaceButNeverOnAGiftAFightOrTheWayToAScene) {
    ServerParam.msWarUrl = "http://side";
    int insisted = 0;
    // Counts, then asks at once, so an insisted question still reaches the fake network and is
    // lost there like the other three.
    NetworkView.insist = [&](const auto& ask, Life& place, const FollowUp& then) {
        ++insisted;
        ask(place, then);
    };
    side.setMsg({SideKind::GIFT_CODE, "AB1", "cdkeyAll"}, life, noted());
    for (const int view : {MSWarType::SERVER_MESSAGE_SCENE, MSWarType::SERVER_MESSAGE_CHALLENGE_REPORT})
        side.setMsg({SideKind::CHAMPIONSHIP, view, 1}, life, noted());
    EXPECT_EQ(insisted, 0);
    unprompted([&] {  // for the next stage, by the scene itself
        side.setMsg({SideKind::CHAMPIONSHIP, MSWarType::SERVER_MESSAGE_SCENE, 2}, life, noted());
    });
    EXPECT_EQ(insisted, 1);
    while (!network.open.empty()) network.answer(0, {.error = "lost"});
    EXPECT_EQ(outcome, "0 0 0 0 ");
}

TEST_F(Side, tellsWhoeverWaitsThatNobodyCanAnswer) {
    side.setMsg({SideKind::BOSS_RANKS}, life, noted());  // its service has no address
    side.setMsg({999}, life, noted());
    // Refusals wait for deliverOutside, so nobody is called back from within their own setMsg.
    EXPECT_EQ(outcome, "");
    deliverOutside();
    EXPECT_EQ(outcome, "0 0 ");
    EXPECT_TRUE(network.open.empty());
}

TEST_F(Side, fetchesStoredFightsAsReplies) {
    // The slash is escaped as well, which keeps the name a single step of the path.
    side.getFight("http://fights/", "a b/1", SideGlory::type);
    EXPECT_EQ(network.open[0].url, "http://fights/a%20b%2F1");
    GameByteArray fight;
    for (const int32_t value : {1000, 3, 0}) fight.writeInt(value);
    network.reply(0, fight);
    EXPECT_THAT(handled, ElementsAre("glory 3"));
}

}  // namespace
