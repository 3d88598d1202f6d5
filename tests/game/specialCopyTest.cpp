/*
 * Plays special copies from the map through the battle to the prizes, against a network whose
 * requests the test answers by hand. The fixture writes the tables of one small stage. enterMap
 * and startBattle then lead through the same requests a player causes, each answered before the
 * next step. DuplicateData, UserData and Units are globals shared with the game code, and the
 * checks read the outcome from them, from the open requests and from the texts on the panels.
 */
#include <gmock/gmock.h>

#include "com/zolt/events/eventManager.h"
#include "globals/campaignData.h"
#include "globals/duplicateData.h"
#include "manager/link/openings.h"
#include "net/message/specialCopy.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/scene/duplicate/duplicateBattleScene.h"
#include "ui/scene/duplicate/duplicateWorldScene.h"
#include "util/duplicateUtils.h"
#include "waveBattle.h"

namespace {

constexpr int COPY = 30101, PRIZES = 214, STAGES = 213;

class SpecialCopy : public WaveBattle {
protected:
    enum { SOLDIER = 5, CHEST = 8, REFILL = 74, FIRE = 75, SCROLL = 15, FIRE_SCROLL = 16 };

    SpecialCopy() {
        UIManager::init();
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        const auto map = std::to_string(COPY);
        readRow("app_mapSite.csv", {{0, map}, {1, "1"}, {7, "500|300"}, {9, "1"}});
        readRow("app_deathWave.csv", {{0, "1"}, {11, "1"}});
        // Columns 7 to 10 are the spacing, the codes of the special monsters, their delay and
        // their paths. With the gathered row below this gives two soldiers at 0 and 40 and the
        // chest at 100. Column 12 ties each scroll to its skill.
        readRows("app_stageSP.csv",
                 {{{0, map}, {4, "30"}, {7, "40"}, {8, "8"}, {9, "100"}, {10, "1"}, {12, "15,74|16,75"}}});
        readRow("app_monsterGatherSP.csv", {{0, map}, {1, "5,2,1"}});
        readRow("app_deathMonster.csv", {{0, "8"},
                                         {1, "Chest"},
                                         {3, "1"},
                                         {5, "20000"},
                                         {6, "24"},
                                         {7, "10"},
                                         {8, "2"},
                                         {14, "4"},
                                         {15, "80102"},
                                         {16, "1"}});
        for (const char* skill : {"74", "75"}) readRow("app_skill.csv", {{0, skill}, {10, "1000"}});
        SceneManager::enter(SceneType.MAIN);
        // What entering the main scene asked for is cleared away, so that the tests find their own
        // requests.
        refuseAll();
    }
    // DuplicateData outlives the test, and its kills and items would show up in the next one.
    ~SpecialCopy() override { DuplicateData = {}; }

    void enterMap() {
        DuplicateWorldScene::ask(COPY);
        // The third number becomes DuplicateData.orderNum, the attempts, here 2.
        answer(CG_SpecialCopy_MapMessage::type, Reply().id(5125).ints({1000, COPY, 2, 0, 0}));
        refuseAll();  // not more than five can be under way
        tower({3, 5});
        UserData.curMapHeroInUse = {Long::of(int64_t{1})};
    }
    void startBattle() {
        enterMap();
        send(CG_SpecialCopyStartMessage{.mapId = COPY});
        // 77 is the number that the end report has to carry back. Then come two items: one SCROLL,
        // which key Q uses, and three FIRE_SCROLLs for key W.
        answer(CG_SpecialCopyStartMessage::type, Reply().id(5127).ints({1000, COPY, 77, 2, SCROLL, 1, FIRE_SCROLL, 3}));
        refuseAll();
    }
    void key(char code) { client.stage->keyUp(code); }
    // The clock moves first, and the 20 frames after it let the scene act on the time that has
    // passed.
    void seconds(int count) {
        while (count--) client.after(1000);
        frame(20);
    }
    static void strike(Monster& monster) {
        Event click(mouse::CLICK);
        monster.dispatch(click);
    }
    // Looks at open requests alone: one that has been answered or refused no longer counts, so a
    // test can ask whether a new one was sent.
    bool isAsked(int request) const {
        for (size_t i = 0; i < network.open.size(); ++i)
            if (network.type(i) == request) return true;
        return false;
    }
    // Decodes the body of the open request with the message's own fields(), which gives the test
    // the values as they were sent. The request must not have been answered yet.
    CG_SpecialCopy_EndMessage reported() {
        CG_SpecialCopy_EndMessage end;
        auto frame = readHttpFrame(network.open.at(find(CG_SpecialCopy_EndMessage::type)).body);
        FieldReader reader(frame->body);
        end.fields(reader);
        return end;
    }
    static std::string prizes() { return textsOn(*UIManager::getPanelByID(PRIZES)); }
};

}  // namespace

TEST_F(SpecialCopy, aWonOneReportsItsKillsShowsItsPrizesAndLeadsBack) {
    startBattle();
    EXPECT_EQ(SceneType.curType, SceneType.DUPLICATE_BATTLE_SCENE);
    frame(20);
    killAll();
    key('Q');
    EXPECT_FALSE(isAsked(CG_SpecialCopy_USEITEMMessage::type));  // nothing is left to strike
    const auto end = reported();
    EXPECT_EQ(end.result, GlobalVarData.winNum);
    EXPECT_EQ(end.warRan, 77);
    ASSERT_EQ(end.monsters.size(), 2U);
    // Kills are reported by code: the two soldiers share one entry and the chest has its own.
    EXPECT_EQ(end.monsters[0].num, 2);
    EXPECT_EQ(end.monsters[1].monsterCode, CHEST);
    EXPECT_THAT(textsOn(scene<DuplicateBattleScene>()), testing::HasSubstr("|0|1|0|0|0|"));  // a silver box

    answer(CG_SpecialCopy_EndMessage::type,
           Reply().id(5121).ints({1000, COPY, 0, 1, CHEST, 1, 4, 80102, 1, 1, 4, 80102, 1}));
    seconds(2);
    EXPECT_THAT(prizes(), testing::StartsWith("Chest|1|"));
    UIManager::closePanel(PRIZES);
    answer(CG_SpecialCopy_MapMessage::type, Reply().id(5125).ints({1000, COPY, 1, 0, 0}));
    EXPECT_EQ(SceneType.curType, SceneType.DUPLICATE_WORLD_SCENE);
    EXPECT_EQ(DuplicateData.orderNum, 1);
    // Entering the world scene must not ask for the map a second time, as the answer that led here
    // has already brought its data.
    EXPECT_FALSE(isAsked(CG_SpecialCopy_MapMessage::type));
}

TEST_F(SpecialCopy, whoStaysOnItsMapOverNightSeesTheNewDaysAttempts) {
    enterMap();
    askForWindows();
    // The map was entered with 2 attempts, so the 3 below can come from this second answer alone.
    answer(CG_SpecialCopy_MapMessage::type, Reply().id(5125).ints({1000, COPY, 3, 0, 0}));
    EXPECT_EQ(DuplicateData.orderNum, 3);
}

TEST_F(SpecialCopy, isLostWhenItsTimeIsOverAndARefusedEndStillLeadsBack) {
    // 400 soldiers at a spacing of 40 keep coming until 399 * 40 = 15960, and nobody strikes them,
    // so the battle cannot be won before its time is over.
    readRow("app_monsterGatherSP.csv", {{0, std::to_string(COPY)}, {1, "5,400,1"}});
    startBattle();
    seconds(31);  // of a slow machine: its monsters need them too
    EXPECT_FALSE(isAsked(CG_SpecialCopy_EndMessage::type));
    // The clock alone does not end the battle: after 31 seconds nothing has been reported, and it
    // takes these 30 * 24 = 720 frames to bring the loss.
    frame(30 * 24);
    EXPECT_EQ(reported().result, GlobalVarData.loseNum);
    refuseAll();
    seconds(2);
    EXPECT_TRUE(UIManager::getPanelByID(PRIZES)->isOpened);
    UIManager::closePanel(PRIZES);
    EXPECT_TRUE(isAsked(CG_SpecialCopy_MapMessage::type));
}

TEST_F(SpecialCopy, aWonOneIsNotToldAsLostWhenOnlyTheAnswerIs) {
    startBattle();
    frame(20);
    killAll();
    // The battle is won here but the answer to its report fails, so the panel has to rely on the
    // result known to the client.
    refuseAll();
    seconds(2);
    EXPECT_TRUE(UIManager::getPanelByID(PRIZES)->isOpened);
    EXPECT_THAT(prizes(), testing::Not(testing::HasSubstr("Thất bại")));
}

TEST_F(SpecialCopy, aLateAnswerLeavesTheNextBattleAlone) {
    startBattle();
    frame(20);
    killAll();
    // The report of the first battle is deliberately left open here, so that its answer can arrive
    // during the second one.
    SceneManager::enter(SceneType.DUPLICATE_WORLD_SCENE);
    send(CG_SpecialCopyStartMessage{.mapId = COPY});
    // The second battle has number 78 and brings no items.
    answer(CG_SpecialCopyStartMessage::type, Reply().id(5127).ints({1000, COPY, 78, 0}));
    frame();
    answer(CG_SpecialCopy_EndMessage::type, Reply().id(5121).ints({1000, COPY, 0, 0, 0}));
    // The old answer may neither end the fight nor clear its monsters.
    EXPECT_TRUE(UserData.isInPveFighting);
    EXPECT_FALSE(Units.monsters.empty());
}

TEST_F(SpecialCopy, aStruckChestPaysMagicAndCountsWhenItBreaks) {
    startBattle();
    frame(20);
    const auto chest =
        std::ranges::find_if(Units.monsters, [](const auto& one) { return one->dataVo()->codeId == CHEST; });
    // Stops the test before the end iterator would be dereferenced.
    ASSERT_NE(chest, Units.monsters.end());
    // Holds the monster itself, because the iterator is of no use once the list changes, as it may
    // when the chest breaks.
    const Ref<Monster> struck = *chest;
    EXPECT_EQ(UserData.magic, 30);
    strike(*struck);
    // The first blow pays 2 magic without breaking the chest, and the kill counts with the second.
    EXPECT_EQ(UserData.magic, 32);
    EXPECT_FALSE(DuplicateData.killedMonster.contains(CHEST));
    strike(*struck);
    EXPECT_EQ(DuplicateData.killedMonster[CHEST], 1);
}

TEST_F(SpecialCopy, nobodyComesAfterThePlayerHasLeft) {
    startBattle();
    // One frame brings the first soldier while the others are still due. Those must not appear in
    // the main scene afterwards.
    frame();
    EXPECT_FALSE(Units.monsters.empty());
    SceneManager::enter(SceneType.MAIN);
    frame(20);
    EXPECT_TRUE(Units.monsters.empty());
}

TEST_F(SpecialCopy, itemSkillsWaitForTheServerAndCoolDown) {
    startBattle();
    constexpr int USE = CG_SpecialCopy_USEITEMMessage::type;
    key('E');  // nothing there
    EXPECT_FALSE(isAsked(USE));
    key('Q');
    // Pressing the key sends the request and nothing more: the magic rises from 30 to 50, and the
    // scroll is used up, when the server agrees.
    EXPECT_EQ(UserData.magic, 30);
    answer(USE, Reply().id(5131).ints({1000}));
    EXPECT_EQ(UserData.magic, 50);  // the clip that would fill it is missing
    EXPECT_EQ(DuplicateData.toolsNumInfo[0].itemNum, 0);
    key('Q');
    EXPECT_FALSE(isAsked(USE));

    key('W');
    // A refusal costs no scroll and starts no cooldown, since the next W is sent.
    answer(USE, Reply().id(5131).ints({-8}));
    EXPECT_EQ(DuplicateData.toolsNumInfo[1].itemNum, 3);
    key('W');
    network.answer(find(USE), {.error = "lost"});  // it may have gone, and strikes
    EXPECT_EQ(DuplicateData.toolsNumInfo[1].itemNum, 2);
    // Two scrolls are left, so it is the cooldown that holds this one back.
    key('W');
    EXPECT_FALSE(isAsked(USE));
}

TEST_F(SpecialCopy, listsStagesByKindAndKeepsKindsWithoutAnyClosed) {
    std::vector<Cells> rows;
    // The third digit is the kind, so 30201 is the one stage of kind 2. The code also serves as
    // the name in column 1, which lets the test find a stage by its number among the texts.
    for (const char* stage : {"30102", "30103", "30104", "30201"})  // beside the one that stands
        rows.push_back({{0, stage}, {1, stage}});
    readRows("app_stageSP.csv", rows);
    send(CG_SpecialCopy_OpenPanelMessage{.kind = 1});
    answer(CG_SpecialCopy_OpenPanelMessage::type, Reply().id(5123).ints({1000, 1, 3, 0, 2}));
    auto& stages = *UIManager::getPanelByID(STAGES);
    EXPECT_TRUE(stages.isOpened);
    const auto shows = [&](const char* text) { return textsOn(stages).find(text) != std::string::npos; };
    EXPECT_TRUE(shows("30103") && shows("1/2") && shows("1/3") && shows("0/2"));
    EXPECT_FALSE(shows("30104"));
    press(stages, 2);
    EXPECT_TRUE(shows("30201"));
    EXPECT_FALSE(shows("30103"));
    // No row starts with 303, so the button of kind 3 is closed and cannot be pressed.
    EXPECT_THROW(press(stages, 3), std::logic_error);
}

TEST_F(SpecialCopy, setsTheRangeOfTheTowersThatItNames) {
    // Pairs of tower kind and range. Kind 2 is given 0 and kind 3 is not listed, and both have to
    // come back as having no range of their own.
    readRows("app_stageSP.csv", {{{0, "30104"}, {17, "1,160|2,0"}}});
    DuplicateData.mapId = 30104;
    EXPECT_EQ(DuplicateData.getRange(1), 160);
    for (const int kind : {2, 3}) EXPECT_EQ(DuplicateData.getRange(kind), std::nullopt);  // or they would never shoot
}

TEST(DuplicateUtils, spacesTheGatheredOutAndSendsTheSpecialOnesTogether) {
    // Gathered monsters follow one another at 500: the two of code 5 at 0 and 500, the 6 at 1000.
    // The special ones, 7 and 8, both come at 600, each on the path at its own position in column
    // 10. The result is ordered by delay across both groups.
    readRows("app_stageSP.csv", {{{0, "30101"}, {7, "500"}, {8, "7|8"}, {9, "600"}, {10, "21|22"}}});
    readRow("app_monsterGatherSP.csv", {{0, "30101"}, {1, "5,2,21|6,1,22"}});
    std::string all;
    for (const auto& one : DuplicateUtils::getMonster(30101))
        all +=
            std::to_string(one.delay) + ":" + std::to_string(one.monsterCode) + "@" + std::to_string(one.pathId) + " ";
    EXPECT_EQ(all, "0:5@21 500:5@21 600:7@21 600:8@22 1000:6@22 ");
    // This test has no fixture to drop its rows, so it does so itself.
    clearGameData();
}
