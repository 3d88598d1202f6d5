/*
 * Drives the controls around the map against a faked network and a clock moved by hand. A test
 * sets the global player state, then sends an event, a click or a server message, and checks which
 * requests wait for an answer and which texts or icons are displayed. The windows come from shell,
 * and the player data is global, so the fixture sets the state back after each test. Requests are
 * compared by their type numbers, and a test answers or drains them before it checks the next
 * step.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/lang.h"
#include "base/settings.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/manager/soundManager.h"
#include "data/gameData.h"
#include "globals/bossData.h"
#include "globals/friendUserData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "linkRecord.h"
#include "manager/link/home.h"
#include "net/message/comeback.h"
#include "net/message/kingdom.h"
#include "net/message/role.h"
#include "net/message/suggestBuy.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/component/buttonMusic.h"
#include "ui/face/activityBoard.h"
#include "ui/face/activityGates.h"
#include "ui/face/fightButton.h"
#include "ui/face/friendFaceLayer.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/face/loginButtons.h"
#include "ui/face/mapNameFace.h"
#include "ui/face/musicUnit.h"
#include "ui/face/myFaceLayer.h"
#include "ui/face/scoreFace.h"
#include "ui/face/taskButton.h"
#include "ui/kit/offer.h"
#include "ui/kit/shell.h"
#include "ui/map/mapManager.h"
#include "ui/panel/upgradeBuy/upgradeOffer.h"
#include "ui/units/tower.h"
#include "ui/units/units.h"
#include "util/purse.h"

namespace {

using Activity = GC_Get_Act_Type_ListMessage::Activity;

class Face : public testing::Test {
protected:
    // UIManager::init comes before a test touches any window. The player starts from defaults
    // except for the guide index.
    Face() {
        UIManager::init();
        UserData = {};
        UserData.newGuidIndex = 23;
    }
    // These globals outlive a test, so whatever one test leaves here would change the next.
    // Units.towerDic and the rows read from CSV are not reset here; tests that fill them empty
    // them themselves.
    ~Face() override {
        UserData = {};
        SuperBossData = {};
        GlobalVarData = {};
        FriendUserData = {};
        Settings = {};
        GameParam = {};
        LangManager.langPackage.clear();
    }
    static void press(DisplayObject& target) {
        Event click(mouse::CLICK);
        target.dispatch(click);
    }
    // Types of the requests still unanswered, in the order of network.open. A reply takes its
    // request off that list, so an empty result means that nothing new has been asked since the
    // last one was answered.
    std::vector<int> asked() const {
        std::vector<int> types;
        for (size_t i = 0; i < network.open.size(); ++i) types.push_back(network.type(i));
        return types;
    }
    // Which of the ids have their icon on the board.
    static std::vector<int> shown(std::initializer_list<int> ids) {
        // The result keeps the order of the ids passed in, not their order on the board, so
        // expected lists follow the query. An icon may exist without a parent and then does not
        // count.
        std::vector<int> there;
        for (const int id : ids)
            if (const auto icon = shell<ActivityBoard>().icon(id); icon && icon->parent()) there.push_back(id);
        return there;
    }
    static void list(std::vector<Activity> activities) { shell<ActivityBoard>().show({.activities = activities}); }
    // By default an activity is for everybody and has 5000 ms left; 0 makes one that is listed but
    // already over.
    static Activity open(int id, int64_t left = 5000, int status = FOR_ALL) { return {id, status, Long::of(left)}; }

    Client client;
    FakeNetwork network;
};

TEST_F(Face, fightsOnlyWithTowersAndHeroes) {
    LangManager.langPackage = {{"noTower", "no tower"}, {"noHero", "no hero"}};
    const auto button = make<FightButton>();
    CurrentMap.scene = SceneType.MAIN;
    struct Case {
        bool tower;
        int bestWave;
        bool hero;
        std::string told;
    };
    // The first wave may be fought without a hero, the second may not: {true, 1, false} sends
    // 10315, {true, 2, false} gives the hint. A missing tower stops the fight even at wave 1.
    for (const auto& [tower, bestWave, hero, told] :
         {Case{false, 1, true, "no tower"}, {true, 1, false, ""}, {true, 2, false, "no hero"}, {true, 2, true, ""}}) {
        resetShell();
        Units.towerDic.clear();
        // Indexing the map inserts a default entry, which is enough to count as a tower.
        if (tower) Units.towerDic[{1, 1}];
        UserData.maxWaveId = UserData.curWaveId = bestWave;
        // The bool serves as the element count: true gives one hero with id 7, false an empty
        // list.
        UserData.curMapHeroInUse.assign(hero, Long::of(int64_t{7}));
        while (!network.open.empty()) network.reply(0, Reply());
        press(*allOf<Clip>(*button).at(0));
        // A refusal must send nothing; a permitted fight sends exactly one request.
        EXPECT_EQ(asked(), told.empty() ? std::vector{10315} : std::vector<int>());
        for (int i = 0; i < 20; ++i) client.after(50);
        // An empty text is contained in any other, so for the permitted fights this line checks
        // nothing and the request above decides.
        EXPECT_THAT(textsOn(*Global.game->topLayer), testing::HasSubstr(told));
    }
    // The fixture does not reset the towers.
    Units.towerDic.clear();
}

TEST_F(Face, showsActivitiesThatAreOpenToThePlayerWhileTheyLast) {
    UserData.maxWaveId = 30;
    UserData.level = 29;
    // One entry for each reason to be left out: 256 has no time left, 257 has status 3, 258 is for
    // chosen players, and 229 is held back below level 30, while the player has 29.
    list({open(101), open(255), open(256, 0), open(257, 5000, 3), open(258, 5000, FOR_SOME), open(264), open(229),
          open(240)});
    // 10 has its icon although the list does not name it.
    EXPECT_EQ(shown({10, 101, 256, 257, 258, 229}), (std::vector{10, 101}));
    EXPECT_EQ(shown({264, 255}), std::vector{264}) << "the other waits until the rows are unfolded";
    EXPECT_TRUE(SuperBossData.isActive);

    list({open(101, 9000), open(264, 3000)});  // one is prolonged
    // Six seconds use up the 3000 ms of 264 but not the 9000 ms of 101. With its first 5000 ms 101
    // would be gone too, so the newer list must replace the time left.
    for (int i = 0; i < 6; ++i) client.after(1000);
    EXPECT_EQ(shown({101, 264}), std::vector{101});
    EXPECT_FALSE(SuperBossData.isActive);

    // One assignment sets the player's id and the list of special players to the same value, which
    // opens FOR_SOME activities to him.
    Settings.values["special_players"] = GameParam.uid = "7";
    UserData.level = 30;
    // Both were refused above: 229 for the level, now 30, and 264 for its status, now that the
    // player is special.
    list({open(229), open(264, 5000, FOR_SOME)});
    EXPECT_EQ(shown({229, 264}), (std::vector{229, 264}));
}

TEST_F(Face, asksAgainForWhatBeginsWhileHePlaysButOffersTheCouponOnce) {
    constexpr int LIST = 11200, COUPON = 11250;
    list({open(998)});
    EXPECT_EQ(asked(), std::vector{COUPON});
    network.reply(0, Reply());
    // The list is asked for again after 300 s: one second earlier there is still no request.
    client.after(299'000);
    EXPECT_EQ(asked(), std::vector<int>());
    client.after(1'000);
    EXPECT_EQ(asked(), std::vector{LIST});
    // After the code 1000 and the count come four ints for each activity: id, status and two for
    // the time left. The panel message travels in the same reply, so the list and the closing of
    // the offer arrive together.
    network.reply(0, Reply().id(11201).ints({1000, 1, 998, FOR_ALL, 0, 9}).tell(GC_BACKACTIVITYY_OPENPANELMessage{1}));
    EXPECT_FALSE(isOffered(264)) << "he has closed it since the first list";
    EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
    // 998 has been listed a second time by now, yet the coupon is not asked for again; the
    // level-up asks for the list alone.
    EXPECT_EQ(asked(), std::vector{LIST});
}

// The 159 s that pass after the list are well short of the five-minute repeat, so the request can
// only come from the half hour.
TEST_F(Face, hearsWithinAMinuteOfWhatBeginsAtAHalfHour) {
    client.after(900'000);  // a hundred seconds are left
    list({});
    // One second before the half hour nothing is asked. The next step ends 59 s after it, within
    // the minute that the request may take.
    client.after(99'000);
    EXPECT_EQ(asked(), std::vector<int>());
    client.after(60'000);
    EXPECT_EQ(asked(), std::vector{11200});
}

TEST_F(Face, countsOnlyOpenActivities) {
    send(CG_Get_Act_Type_ListMessage{});
    // Three activities with status FOR_ALL, 0 and 3; the last two are not open and must stay out
    // of the list.
    network.reply(0, Reply().id(11201).ints({1000, 3, 312, FOR_ALL, 0, 9, 313, 0, 0, 9, 384, 3, 0, 9}));
    EXPECT_EQ(UserData.activityList, std::vector{312});
}

TEST_F(Face, leavesIconsToTheGardenOnlyWhileItIsOpen) {
    UserData.maxWaveId = 30;
    // Shows a new list and returns which of four icons are on the board; the order is that of the
    // ids queried here.
    const auto unfolded = [&](std::vector<Activity> activities) {
        list(std::move(activities));
        return shown({243, 343, 274, 382});
    };
    list({});
    press(*allOf<Clip>(shell<ActivityBoard>()).back());  // unfolds the rows
    // While 343 has time left, 243 gets no icon although it is listed as open. 274 is displayed
    // without being listed.
    EXPECT_EQ(unfolded({open(343), open(243), open(201, 0), open(382)}), (std::vector{343, 274, 382}));
    // With 343 over, 243 gets its icon back.
    EXPECT_EQ(unfolded({open(343, 0), open(243)}), std::vector{243});
}

TEST_F(Face, holdsActivitiesBack) {
    struct Case {
        int activity;
        uint32_t level, vip;
        int bestWave;
        bool held;
    };
    // The cases come in pairs around a limit: level 30 for 229, VIP 4 for 276, wave 302 for 263
    // and wave 304 for 295. In the last three pairs the held case has the higher level, so the
    // result cannot come from the level. 255 is free even with the lowest figures.
    for (const auto& [activity, level, vip, wave, held] : {Case{229, 29, 0, 1, true},
                                                           {229, 30, 0, 1, false},
                                                           {276, 90, 3, 900, true},
                                                           {276, 1, 4, 1, false},
                                                           {263, 90, 9, 301, true},
                                                           {263, 1, 0, 302, false},
                                                           {295, 90, 9, 303, true},
                                                           {295, 1, 0, 304, false},
                                                           {255, 1, 0, 1, false}}) {
        UserData.level = level;
        UserData.ownVipLv = vip;
        UserData.maxWaveId = wave;
        EXPECT_EQ(isHeldBack(activity), held) << activity << " at level " << level << ", wave " << wave;
    }
}

TEST_F(Face, tellsOnlyRealGainsAndOnlyRealLevels) {
    LangManager.langPackage = {{"scoreFace_silver", "{0}"}};
    auto& score = shell<ScoreFace>();
    Global.game->faceLayer->addChild(&score);
    UserData.level = 40;
    UserData.silver = 500;
    UserData.curExp = 90;
    UserData.curExpLimit = 100;
    // Reading also empties the layer, so each call returns just the texts that have appeared since
    // the one before.
    const auto gains = [] {
        const std::string texts = textsOn(*Global.game->topLayer);
        Global.game->topLayer->removeChildren();
        return texts;
    };
    // Loading takes over the figures as a starting point; 500 silver must not be told as a gain of
    // 500.
    EventManager::dispatchEvent(GameEvent(GameEvent::PLAYER_LOADED));
    EXPECT_EQ(score.level(), 40u);
    EXPECT_EQ(gains(), "");

    changePurse(Currency::SILVER, 20);
    EXPECT_EQ(gains(), "+20");
    changePurse(Currency::SILVER, -20);
    EXPECT_EQ(gains(), "");

    // Gains made while the display is off the layer are added up and told once it is back: 30 and
    // 4 give a single +34, not two texts.
    score.removeFromParent();  // in a battle
    changePurse(Currency::SILVER, 30);
    changePurse(Currency::SILVER, 4);
    client.after(50);
    Global.game->faceLayer->addChild(&score);
    client.after(50);
    EXPECT_EQ(gains(), "+34");

    // Experience gained across a level is the rest of the old level plus the new amount: 100 - 90
    // + 5 = 15. The plain difference, 5 - 90, would be negative. The limit of the new level, 200,
    // plays no part.
    UserData.level = 41;
    UserData.curExp = 5;
    UserData.curExpLimit = 200;  // a level is done
    LinkManager::refreshUserData();
    EXPECT_EQ(gains(), "+15");
    EXPECT_EQ(score.level(), 41u);
}

TEST_F(Face, showsWhatAPaymentHasBrought) {
    auto& score = shell<ScoreFace>();
    Global.game->faceLayer->addChild(&score);
    auto& buttons = shell<MyFaceLayer>();
    send(CG_Loading_FB_RoleMessage{});
    // 700 is the gold, 4 the VIP level and 60 the VIP points. The same layout is used below, with
    // the gold and the points changed.
    network.reply(0, Reply().id(10210).ints({1000, 700, 0, 900, 30, 4, 60}));
    EXPECT_THAT(textsOn(score), testing::HasSubstr("900|700|30"));
    EXPECT_THAT(textsOn(buttons), testing::HasSubstr("VIP4"));

    // The points stay at 60 in both rounds, so more gold alone must count as a payment, and
    // unchanged gold must not.
    for (const auto& [gold, hasPaid] : {std::pair{700, false}, {800, true}}) {  // for as many points as before
        while (!network.open.empty()) network.answer(0, {.error = "not now"});
        askForPurse();
        network.reply(0, Reply().id(10210).ints({1000, gold, 0, 900, 30, 4, 60}));
        // The bool is compared as a number: no request of type 10201 for false, exactly one for
        // true.
        EXPECT_EQ(std::ranges::count(asked(), 10201), hasPaid);
    }

    // His figures, asked for after something else, have told of it first.
    while (!network.open.empty()) network.answer(0, {.error = "not now"});
    // Here the points have risen to 90 before the purse is asked for, and the reply repeats the
    // 800 gold already known. The payment must still lead to one request, neither lost nor
    // doubled.
    UserData.vipScore = 90;
    anew([] { EventManager::dispatchEvent(GameEvent(GameEvent::PLAYER_LOADED)); });
    askForPurse();
    network.reply(0, Reply().id(10210).ints({1000, 800, 0, 900, 30, 4, 90}));
    EXPECT_EQ(std::ranges::count(asked(), 10201), 1);
}

TEST_F(Face, theSevenDaysGiveWayToTheSignInOnceNothingIsLeft) {
    const auto sign = Client::symbol("activity_signBtn_default", 50, 50);
    auto& buttons = shell<LoginButtons>();
    // The first gift has state 2 throughout, so the last one decides: with 0 or 1 the button
    // stays, with 2 or 3 it changes to the sign-in picture.
    for (const auto& [last, signs] : {std::pair{0, false}, {1, false}, {2, true}, {3, true}}) {
        buttons.update({.kind = 102, .day = 7, .gifts = {{.state = 2}, {.state = last}}});
        const auto shown = allOf<Button>(buttons);
        ASSERT_EQ(shown.size(), 1U);
        EXPECT_EQ(allOf<Bitmap>(*shown[0])[0]->picture() == sign, signs) << last;
    }
}

TEST_F(Face, theGiftsForStayingFollowOnceTheFirstThreeAreTaken) {  // of which some servers go on telling the last
    auto& buttons = shell<LoginButtons>();
    // The third gift taken ends this chain, even when it is the only one told, and the next chain
    // is asked for at once.
    buttons.update({.kind = 101, .gifts = {{.actId = 3, .state = ActivityBean::TAKEN}}});
    ASSERT_EQ(asked(), std::vector{11202});
    // param is in seconds: 600 is displayed as ten minutes.
    buttons.update({.kind = 104, .gifts = {{.param = 600}}});
    EXPECT_EQ(textsOn(buttons), "00:10:00");
}

TEST_F(Face, theGiftsForStayingAreAskedForUntilTheyAreTold) {
    shell<LoginButtons>().update({.kind = 101});
    // A failed request must not end the matter: within five seconds it is sent again, and once
    // only.
    network.answer(0, {.error = "lost"});
    client.after(5000);
    EXPECT_EQ(std::ranges::count(asked(), 11202), 1);
}

TEST_F(Face, eachChainOfGiftsCountsDownOnItsOwnButton) {
    auto& buttons = shell<LoginButtons>();
    buttons.update({.kind = 101, .gifts = {{.param = 2}}});
    // The second chain must not overwrite the running countdown: the text stays at two seconds
    // instead of jumping to ten minutes.
    buttons.update({.kind = 104, .gifts = {{.param = 600}}});  // asked for by another window
    EXPECT_EQ(textsOn(buttons), "00:00:02");
    // Three seconds in steps of 100 ms, past the end of the two-second countdown, after which no
    // text is left.
    for (int i = 0; i < 30; ++i) client.after(100);
    EXPECT_EQ(textsOn(buttons), "");
}

TEST_F(Face, afterALoginTheKingdomIsAskedOnceWhetherItsRewardWaits) {
    UserData.level = 60;
    list({open(385)});
    EXPECT_EQ(asked(), std::vector{7224});
    network.reply(0, Reply().id(7225).ints({1000, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0, 0}));
    // The same list again must not repeat the question, since it has been answered.
    list({open(385)});
    EXPECT_EQ(asked(), std::vector<int>());
}

TEST_F(Face, theKingdomWearsAPointWhileItsRewardWaits) {
    auto& board = shell<ActivityBoard>();
    const auto icon = board.icon(385);
    // The counts are taken before any message, so the checks hold whatever the icon and the board
    // are made of. The point has to be a child of the icon, or the board's count would change.
    const int bare = icon->numChildren(), icons = board.numChildren();
    arrives(GC_Act_Internal_OptMessage{.result = GC_Act_Internal_OptMessage::RESTING});
    EXPECT_EQ(board.numChildren(), icons);  // no point lies beside the icon either
    arrives(GC_Act_Internal_OptMessage{.result = GC_Act_Internal_OptMessage::DONE});
    EXPECT_EQ(icon->numChildren(), bare + 1);
    arrives(GC_Act_Internal_OptMessage{.result = GC_Act_Internal_OptMessage::RESTING});
    EXPECT_EQ(icon->numChildren(), bare);
}

TEST_F(Face, theBarClosesUpBesideTheChat) {
    // The two symbols give these icons a size; the layout below is checked through their bounds.
    for (const char* icon : {"face_expeditionIcon", "face_frdIcon"}) Client::symbol(icon, 58, 62);
    UserData.maxWaveId = 999;
    auto& bar = shell<IconButtonLayer>();
    bar.takeTopButtons();
    double right = 0;
    // Walks the buttons in child order: each must begin at or after the right edge of the one
    // before, so none overlap.
    for (const auto* const icon : allOf<Button>(bar)) {
        EXPECT_GE(icon->x, right);
        right = icon->bounds().right();
    }
    // right is measured inside the bar, so bar.x is added before comparing with the screen, of
    // which 150 pixels stay free for the chat.
    EXPECT_LE(bar.x + right, Global.GAME_WIDTH() - 150);
}

TEST_F(Face, countsFinishedTasksOnceItsClipHasCome) {
    auto& tasks = shell<TaskButton>();
    // The clip's symbol is not registered yet; the call must pass without it and leave the button
    // usable.
    tasks.taskComplete(1);
    // Replaces any symbol already held under this name with the least that is needed: one frame
    // that places one text named numTxt.
    Resources.symbols.insert_or_assign(
        "HadTaskCompleteNum",
        std::make_shared<ClipSymbol>(ClipSymbol{
            .slots = {"numTxt"}, .parts = {std::make_shared<const ClipText>()}, .frames = {{.placed = {{}}}}}));
    Resources.addToDomain("upMovie");
    tasks.taskComplete(2);
    EXPECT_EQ(textsOn(tasks), "2");
}

TEST_F(Face, offersAPurchaseOnlyToWhoAskedForIt) {
    // The row has values in just two columns, 0 and 22; the 70 equals the player's level set
    // below.
    readRows("app_suggest.csv", {{{0, "1"}, {22, "70"}}});
    UserData.level = 70;
    LinkRecord record;
    shell<UpgradeOffer>().autoOpen();
    ASSERT_EQ(asked(), std::vector{10413});
    network.reply(0, Reply().id(10414).ints({0}));
    EXPECT_EQ(record.places, std::vector<std::string>{"65"});
    // The flag tells which way the window was opened: true after autoOpen, false after
    // openForLevel, though both get the same reply.
    EXPECT_TRUE(shell<UpgradeOffer>().isActivity);
    // The message comes without a request from this window, so it must not open the window a
    // second time.
    arrives(GC_Suggest_Buy_InfoMessage{});
    EXPECT_EQ(record.places.size(), 1U) << "a recommendation asked for the list";
    shell<UpgradeOffer>().openForLevel();
    network.reply(0, Reply().id(10414).ints({0}));
    EXPECT_EQ(record.places.size(), 2U);
    EXPECT_FALSE(shell<UpgradeOffer>().isActivity);
    // The rows are global and not reset by the fixture.
    clearGameData();
}

TEST_F(Face, aClickBetweenTwoVisitsNamesNoFriend) {
    UserData.isFriendHome = true;
    FriendUserData.uId = Long::of(int64_t{8});
    LinkManager::toCityHome(true);
    LinkManager::toCityHome(false);
    LinkRecord record;
    // The visit to friend 9 is asked for but not answered, and friend 8 has been left, so at this
    // moment no friend is known.
    LinkManager::toFriendHome(Long::of(int64_t{9}), 0, 0);
    LinkManager::npcWalk(1, 2);
    // After the type come the two halves of the friend's id, both 0, and then the position 1 2.
    // Neither 8 nor 9 may appear.
    EXPECT_EQ(record.asks.back(), "10805 0 0 1 2");
}

TEST_F(Face, keepsALongNameAboveTheWave) {
    auto& title = shell<MapNameFace>();
    // The names grow longer, so that a title made to fit the short one fails on the others.
    for (const std::string name : {"Đào Viên", "Ngũ Trượng Nguyên", "Trường An Thành Ngoại"}) {
        EventManager::dispatchEvent(GameEvent(GameEvent::MAP_CHANGED, MapTitle{.wave = 7, .des = "", .name = name}));
        const auto fields = allOf<GameTextField>(title);
        // The first field may reach at most 2 pixels into the second.
        EXPECT_LE(fields.at(0)->y + fields.at(0)->textHeight(), fields.at(1)->y + 2) << name;
    }
}

TEST_F(Face, switchesSoundAndMusic) {
    auto& switches = shell<MusicUnit>();
    const auto buttons = allOf<ButtonMusic>(switches);
    ASSERT_EQ(buttons.size(), 3u);
    // The second round presses the same buttons again. It proves that they switch back, and it
    // also restores the sound flags, which the fixture does not reset.
    for (const bool off : {true, false}) {
        for (auto* const button : buttons) press(*button);
        EXPECT_EQ(SoundManager::musicOff, off);
        EXPECT_EQ(SoundManager::audioOff, off);
        // This flag has the opposite sense of the other two: true means on.
        EXPECT_EQ(GlobalVarData.isOpenPveEffect, !off);
    }
}

TEST_F(Face, namesOnlyTheFriendWhoseHomeThisIs) {
    auto& face = shell<FriendFaceLayer>();
    UserData.isFriendHome = true;
    // The home is the friend's own only while both ids agree; the first update is displayed
    // because both are 9.
    UserData.curFriendUId = FriendUserData.uId = Long::of(int64_t{9});
    face.update("A&lt;b", 12);
    EXPECT_EQ(textsOn(face), "A&lt;b|Lv 12") << "a name is never markup";
    // A late update for another friend must clear the name instead of leaving the old one.
    FriendUserData.uId = Long::of(int64_t{8});
    face.update("Late", 3);
    EXPECT_EQ(textsOn(face), "");
}

TEST_F(Face, asksForNewsWhileSomebodyIsThere) {
    SceneManager::enter(SceneType.MAIN);
    // Answers everything that is open and counts the requests for news among it, so each call
    // covers the time since the last.
    const auto polls = [&] {
        int news = 0;
        for (; !network.open.empty(); network.reply(0, Reply())) news += network.type(0) == 23011;
        return news;
    };
    EXPECT_EQ(polls(), 0);
    client.after(299'000);
    // The click at 299 s proves that somebody is there; by 301 s the five minutes are over and one
    // request goes out.
    client.click({500, 300});
    EXPECT_EQ(polls(), 0);
    client.after(2000);
    EXPECT_EQ(polls(), 1);
    // Ten minutes without a click bring no request. The next click asks at once instead of waiting
    // for another period.
    client.after(600'000);
    EXPECT_EQ(polls(), 0) << "nobody is there";
    client.click({500, 300});
    EXPECT_EQ(polls(), 1);
}

}  // namespace
