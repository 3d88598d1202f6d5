/*
 * Checks where LinkManager::warEnd leads after a battle, what progress it stores and which words
 * it shows. The fixture sets up a won battle, with the player's progress at map 2, wave 31, and
 * writes the map and wave rows that warEnd draws on. LinkRecord collects the scenes and windows
 * that were opened and the requests that were sent, while said() reads the words from the top
 * layer. Tests that run several cases clear the record before each one.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "base/lang.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "linkRecord.h"
#include "manager/link/campaign.h"
#include "screen.h"
#include "ui/common/newGuide.h"
#include "ui/kit/shell.h"

namespace {

using LinkManager::WavePlace;

class BattleEnd : public testing::Test {
protected:
    BattleEnd() {
        UIManager::init();
        // An index beyond the total puts the guide past its last step.
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        UserData.maxMapId = 2;
        UserData.maxWaveId = 31;
        CampaignData.fightResult = GlobalVarData.winNum;
        LangManager.langPackage = {{"map_not_open", "soon"}, {"map_levelLimit", "level {0}"}};
        // Map 3 has a level limit of 50, and map 4 has a 0 in column 11, which marks it as not
        // open yet.
        readRows("app_mapSite.csv", {{{0, "3"}, {11, "1"}, {12, "50"}}, {{0, "4"}, {11, "0"}}});
        readRows("app_wave.csv", {{{0, "31"}, {5, "lost 31"}, {12, "5"}, {35, "0"}},
                                  {{0, "32"}, {5, "lost 32"}, {9, "won 32"}, {12, "6"}, {35, "1|2"}}});
    }
    ~BattleEnd() override {
        clearGameData();
        UserData = {};
        CampaignData = {};
        SceneType = {};
        LangManager.langPackage.clear();
    }
    static std::string said() {  // and takes it off the screen
        Container& layer = *Global.game->topLayer;
        // The text has to be read before the loop below empties the layer. Emptying it keeps the
        // words of one case out of the next.
        const std::string all = textsOn(layer);
        while (layer.numChildren()) layer.childAt(0)->removeFromParent();
        resetShell();
        return all;
    }
    // Declared before the record, so it is built first and destroyed last; both exist when the
    // constructor's body runs.
    Client client;
    LinkRecord record;
};

}  // namespace

TEST_F(BattleEnd, aWinLeadsOn) {
    struct Case {
        const char* what;
        WavePlace best, stood, next, bestAfter;
        const char* places;  // scenes and windows
        char mark;           // what the world map shows: a new map, a new chapter
    };
    // The first case goes to wave 33 because row 32 names new monsters, and their window would add
    // a place. In map 1 a step to a new wave counts as a new map, but just the first time: with
    // the best at map 2 the same step leads to "s1".
    const Case cases[]{
        {"the next wave", {2, 31}, {2, 31}, {2, 33}, {2, 33}, "s1 ", ' '},
        {"an old wave", {2, 31}, {1, 7}, {1, 8}, {2, 31}, "s1 ", ' '},
        {"a map", {2, 40}, {2, 40}, {3, 41}, {3, 41}, "s3 ", 'm'},
        {"a chapter", {20, 400}, {20, 400}, {21, 401}, {21, 401}, "s3 ", 'c'},
        {"a part of the first map", {1, 5}, {1, 5}, {1, 6}, {1, 6}, "s3 ", 'm'},
        {"that part once more", {2, 31}, {1, 5}, {1, 6}, {2, 31}, "s1 ", ' '},
    };
    for (const auto& [what, best, stood, next, bestAfter, places, mark] : cases) {
        SCOPED_TRACE(what);
        // A fresh value clears hadNewMap and hadNewChapter, which the case before may have set.
        CampaignData = {.fightResult = GlobalVarData.winNum};
        UserData.maxMapId = best.mapCode;
        UserData.maxWaveId = best.waveCode;
        UserData.curMapId = stood.mapCode;
        UserData.curWaveId = stood.waveCode;
        record.clear();
        LinkManager::warEnd(next);
        std::string went;
        for (const auto& place : record.places) went += place + ' ';
        EXPECT_EQ(went, places);
        EXPECT_EQ(record.asks[0], "10301 " + std::to_string(next.mapCode) + ' ' + std::to_string(next.waveCode));
        EXPECT_EQ(UserData.maxMapId, bestAfter.mapCode);
        EXPECT_EQ(UserData.maxWaveId, bestAfter.waveCode);
        EXPECT_EQ(CampaignData.hadNewMap, mark == 'm');
        EXPECT_EQ(CampaignData.hadNewChapter, mark == 'c');
    }
}

TEST_F(BattleEnd, theWordsOfAFirstWinAndItsNewMonsterAreTold) {
    UserData.curMapId = 2;
    UserData.curWaveId = 31;
    LinkManager::warEnd(WavePlace{2, 32});
    // Words, hero number and monsters come from row 32, the wave that was reached, and not from
    // row 31, the wave that was won.
    EXPECT_EQ(said(), "won 32");
    EXPECT_EQ(UserData.pvpHeroNum, 6);
    EXPECT_EQ(record.places.back(), "167");
}

TEST_F(BattleEnd, aNewMapsMonsterWaitsUntilThePlayerIsHome) {
    readRow("app_wave.csv", {{0, "41"}, {35, "7"}});
    LinkManager::warEnd(WavePlace{3, 41});
    EXPECT_EQ(record.places, std::vector<std::string>{"s3"});
    // A change to another scene neither opens the window nor uses up the waiting monster. The
    // first arrival at MAIN opens it, and the second must not open it again.
    for (const int scene : {SceneType.PVP_WORLD, SceneType.MAIN, SceneType.MAIN})
        EventManager::dispatchEvent(GameEvent(GameEvent::SCENE_CHANGED, int(scene)));
    EXPECT_EQ(record.places, (std::vector<std::string>{"s3", "167"}));
}

TEST_F(BattleEnd, theLastOpenWaveSaysWhatIsMissing) {
    // From map 2 the way leads to map 3, whose limit fills the {0} of the text; from map 3 it
    // leads to map 4, which is not open.
    for (const auto& [map, text] : {std::pair(2, "level 50"), std::pair(3, "soon")}) {
        UserData.maxMapId = UserData.curMapId = map;
        UserData.maxWaveId = UserData.curWaveId = 60;
        LinkManager::warEnd(WavePlace{map, 60});
        EXPECT_EQ(said(), text);
    }
}

TEST_F(BattleEnd, aLossOrSilenceLeadsHome) {
    struct Case {
        std::optional<WavePlace> next;
        int result;
        bool leadsOn;
        const char* says;
    };
    // The loss is explained with column 5 of wave 31 unless leadsOn is set. Without a next wave
    // even a win ends silently at "s1", and progress stays as it was.
    const Case cases[]{{WavePlace{2, 31}, GlobalVarData.loseNum, false, "lost 31"},
                       {WavePlace{2, 31}, GlobalVarData.loseNum, true, ""},
                       {std::nullopt, GlobalVarData.winNum, false, ""}};
    UserData.curMapId = 2;
    UserData.curWaveId = 31;
    for (const auto& [next, result, leadsOn, says] : cases) {
        CampaignData.fightResult = result;
        record.clear();
        LinkManager::warEnd(next, leadsOn);
        EXPECT_EQ(record.places, std::vector<std::string>{"s1"});
        EXPECT_EQ(UserData.maxWaveId, 31);
        EXPECT_EQ(said(), says);
    }
}
