/*
 * Plays battles on a simulated client and network, and checks how they are decided, what the skill
 * slots do and how the campaign goes from the server's consent to the result and home. The rule
 * tests drive a BattleCore directly: enter gives it blood, begin brings a wave, and the fixture's
 * hooks record what it reports. The campaign tests send a start request, feed in replies by number
 * and move frames and clock by hand. UserData, CampaignData and Units are shared by the whole
 * program, so what one round leaves there can reach the next.
 */
#include <gmock/gmock.h>

#include "arrives.h"
#include "com/zolt/events/eventManager.h"
#include "globals/campaignData.h"
#include "net/message/role.h"
#include "net/message/warEnd.h"
#include "screen.h"
#include "ui/common/battleCast.h"
#include "ui/panel/fightPrizePanel.h"
#include "ui/scene/battle/battleScene.h"
#include "ui/scene/battle/battleStart.h"
#include "ui/scene/battle/skillAim.h"
#include "waveBattle.h"

namespace {

struct Field final : Scene {
    void enter() override {}
    void exit() override {}
    void clear() override {}
};

class BattleRulesTest : public WaveBattle {
protected:
    static std::vector<MonsterInWave> coming(int code, size_t count, int path = WALKS) {
        return std::vector<MonsterInWave>(count, {.monsterCode = code, .pathId = path, .path = {}});
    }
    const Ref<Field> field = make<Field>();
    int ends = 0;
    // The hook counts through the fixture's own pointer, so a core built from it must not outlive
    // the fixture. Tests that need skills or cast fill them in before they build the core.
    BattleCore::Hooks counting{.ended = [this] { ++ends; }};
};

}  // namespace

// Monster 5 costs one blood, 6 none and 7 ninety-nine: nine of kind 5 leave 10 - 9 = 1, and a
// single 7 stops at 0, not below. Kind 6 shows the other limit, for ten escapes lose the
// campaign's battle with its blood still at 10. In these rows the escapes that lose are as many as
// the blood at the start: 10, 15 or 50.
TEST_F(BattleRulesTest, isDecidedByTheRulesOfItsKind) {
    struct Case {
        const char* what;
        const BattleRules& rules;
        int escapes, code;  // of such monsters; three others are killed
        bool isWon;
        int blood;
    };
    const Case cases[]{{"blood is left", battles::CAMPAIGN, 9, 5, true, 1},
                       {"none is left", battles::CAMPAIGN, 10, 5, false, 0},
                       {"a strong one costs all of it", battles::CAMPAIGN, 1, 7, false, 0},
                       {"too many harmless ones", battles::CAMPAIGN, 10, 6, false, 10},
                       {"one less", battles::CAMPAIGN, 9, 6, true, 10},
                       {"the death war bears more", battles::DIE_WAR, 14, 5, true, 1},
                       {"but not that many", battles::DIE_WAR, 15, 6, false, 15},
                       {"the hidden pass counts at the end", battles::HIDE_PASS, 10, 6, false, 10},
                       {"and forgives nine", battles::HIDE_PASS, 9, 6, true, 10},
                       {"a special copy forgives more", battles::SPECIAL_COPY, 49, 6, true, 50},
                       {"up to a point", battles::SPECIAL_COPY, 50, 6, false, 50}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.what);
        ends = 0;
        BattleCore core(*field, c.rules, counting);
        core.enter(c.rules.bloodLimit);
        // Path 2 is a single point, so these have no way to walk, while the three on path 1 are
        // still under way.
        auto wave = coming(c.code, size_t(c.escapes), THROUGH_AT_ONCE);
        for (const auto& one : coming(5, 3)) wave.push_back(one);
        core.begin({.monsters = wave});
        // The escapers must be gone before killAll, which harms whatever it finds until the field
        // is empty; one still standing there would be a kill and not an escape.
        frame(3);
        killAll();
        EXPECT_EQ(CampaignData.fightResult == GlobalVarData.winNum, c.isWon);
        EXPECT_EQ(core.blood(), c.blood);
        EXPECT_EQ(ends, 1);
        core.leave();
        // Units outlives the core, so the field is emptied here for the next case.
        UnitsManager::removeAllMonster();
    }
}

TEST_F(BattleRulesTest, aMonsterThatCannotBeShownIsNoKillAndEndsTheBattleWithoutAWin) {
    readRow("app_monster.csv", {{0, "8"}, {3, "withoutArt"}, {5, "100"}});
    // Code 8 has a row whose art cannot be found, 404 has no row here. Both must end the battle
    // once, as a loss without kills, and the text on the stage must name the code.
    for (const int code : {8, 404}) {
        ends = 0;
        BattleCore core(*field, battles::CAMPAIGN, counting);
        core.enter(10);
        core.begin({.monsters = coming(code, 2)});
        frame(3);
        EXPECT_EQ(ends, 1);
        EXPECT_EQ(core.killed(), 0);
        EXPECT_EQ(CampaignData.fightResult, GlobalVarData.loseNum);
        EXPECT_THAT(textsOn(*client.stage), testing::HasSubstr("quái " + std::to_string(code)));
        core.leave();
    }
}

// The skill of monster 8 names monster 404, for which no row is written. The battle must not wait
// for it: once the single monster of the wave is dead, it ends once and is won.
TEST_F(BattleRulesTest, aMonsterThatCannotBeCalledInIsNotMissed) {
    readRow("app_monsterSkill.csv", {{0, "50041"}, {2, "9"}, {10, "404"}});
    readRow("app_mapPath.csv", {{0, "3"}, {2, "1,10|20,10|40,10"}});
    monsterRow("8", "100", "24", "1", "50041");
    BattleCore core(*field, battles::CAMPAIGN, counting);
    core.enter(10);
    core.begin({.monsters = coming(8, 1, 3)});
    killAll();
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(CampaignData.fightResult, GlobalVarData.winNum);
    core.leave();
}

TEST_F(BattleRulesTest, aMonsterThatNobodyCouldBeatEndsTheBattleAtOnce) {
    struct Case {
        const char *blood, *speed, *type;
        double bloodRate;
        int ends;
    };
    // No frame runs between begin and the check, so the end must come from begin itself. Speed 0,
    // blood that is no number and a rate of NaN each end it; speed 0 with type 10 does not, so
    // standing still is allowed to that type.
    for (const Case& c : {Case{"100", "0", "1", 1, 1}, Case{"nhiều", "24", "1", 1, 1},
                          Case{"100", "24", "1", std::nan(""), 1}, Case{"100", "0", "10", 1, 0}}) {
        SCOPED_TRACE(std::string(c.blood) + "|" + c.speed + "|" + c.type);
        monsterRow("9", c.blood, c.speed, c.type);
        ends = 0;
        BattleCore core(*field, battles::CAMPAIGN, counting);
        core.enter(10);
        core.begin({.monsters = coming(9, 1), .origin = {.bloodRate = c.bloodRate}});
        EXPECT_EQ(ends, c.ends);
        core.leave();
    }
}

// Slots keep their places while heroes change: 1, 2 followed by the list 3, 1, 2 gives 1, 2, 3,
// because the newcomer goes to the end wherever the list has him. Without 1 the rest close up to
// 2, 3, and the last slot must carry the new attack of skill 3.
TEST_F(BattleRulesTest, theSkillBarFollowsWhoeverComesAndGoes) {
    std::vector<SkillVo> skills;
    const auto heroesAre = [&](std::initializer_list<int> ids) {
        skills.clear();
        for (const int id : ids) skills.emplace_back(SkillTemplateData{.id = id});
    };
    counting.skills = [&] { return skills; };
    BattleCore core(*field, battles::CAMPAIGN, counting);
    const auto bar = [&] {
        std::vector<int> shown;
        for (const auto& child : core.layer().children())
            if (const auto* slot = dynamic_cast<SkillItemInPve*>(child.get()); slot && slot->visible)
                shown.push_back(slot->data()->id);
        return shown;
    };
    heroesAre({1, 2});
    core.enter(10);
    heroesAre({3, 1, 2});  // the strongest comes last
    EventManager::dispatchEvent(GameEvent(UnitsManager::TOWER_SKILLS_CHANGED));
    EXPECT_THAT(bar(), testing::ElementsAre(1, 2, 3));
    heroesAre({3, 2});
    skills[0].attack = 50'000;  // he has grown stronger
    EventManager::dispatchEvent(GameEvent(UnitsManager::TOWER_SKILLS_CHANGED));
    EXPECT_THAT(bar(), testing::ElementsAre(2, 3));
    EXPECT_EQ(allOf<SkillItemInPve>(core.layer()).back()->data()->attack, 50'000);
    core.leave();
}

// Both heroes have skill 1, so the id cannot tell their slots apart. Only the tower can, and the
// slot of the one at column 20 must stay usable.
TEST_F(BattleRulesTest, aTowerThatFallsTakesTheSkillOfItsOwnHeroAlone) {
    std::vector<SkillVo> skills;
    for (const int column : {10, 20}) {
        skills.emplace_back(SkillTemplateData{.id = 1}).tower = tower({column, 12});
        const HeroRef own = hero(column);
        own->skillId = 1;
        UnitsManager::addHeroToTower(own, {column, 12});
    }
    counting.skills = [&] { return skills; };
    BattleCore core(*field, battles::CAMPAIGN, counting);
    core.enter(10);
    skills[0].tower->updataHarm(500);
    std::vector<bool> canUse;
    for (const auto* slot : allOf<SkillItemInPve>(core.layer())) canUse.push_back(slot->canUse());
    EXPECT_THAT(canUse, testing::ElementsAre(false, true));
    core.leave();
}

TEST_F(BattleRulesTest, aChosenSkillIsForgottenWithItsHeroAndWithItsWave) {
    std::vector skills{SkillVo(SkillTemplateData{.id = 1})};
    int casts = 0;
    counting.skills = [&] { return skills; };
    counting.cast = [&](const SkillVo&) { ++casts; };
    BattleCore core(*field, battles::DIE_WAR, counting);
    // Gives the clicks something to land on, so that no cast means the choice was dropped and not
    // that the pointer hit nothing.
    const auto ground = make<Container>();
    ground->addChild(make<Bitmap>(Client::symbol("ground", 980, 600)));
    Global.game->sceneLayer->addChild(ground);
    core.enter(15);
    core.layer().selectedIndex(0);
    core.end(GlobalVarData.winNum);
    client.click({20, 20});
    EXPECT_EQ(casts, 0);
    core.layer().selectedIndex(0);  // one press chooses it again
    EXPECT_TRUE(GlobalVarData.pveSkillSelected);
    skills = {SkillVo(SkillTemplateData{.id = 2})};  // another hero takes his place
    EventManager::dispatchEvent(GameEvent(UnitsManager::TOWER_SKILLS_CHANGED));
    EXPECT_FALSE(GlobalVarData.pveSkillSelected);
    client.click({20, 20});
    EXPECT_EQ(casts, 0);
    core.leave();
}

// A hero's skill is already chosen when the pet's button is pressed. That press must not also
// count as the aim for the chosen one, so 5 is cast and 1 is not.
TEST_F(BattleRulesTest, whoPressesThePetsSkillCastsThatAlone) {
    readRow("app_mythSkill.csv", {{0, "201"}, {4, "5"}});
    readRow("app_skill.csv", {{0, "5"}});
    Client::symbol("battle_skill_bg", 76, 76);
    std::vector<int> casts;
    counting.skills = [] { return std::vector{SkillVo(SkillTemplateData{.id = 1})}; };
    counting.cast = [&](const SkillVo& skill) { casts.push_back(skill.id); };
    Global.game->sceneLayer->addChild(field);
    BattleCore core(*field, battles::DIE_WAR, counting);
    core.enter(15);
    core.begin({.monsters = coming(5, 1)});
    core.layer().selectedIndex(0);
    client.click(*allOf<PetPveSkill>(*field).front());
    EXPECT_THAT(casts, testing::ElementsAre(5));
    core.leave();
}

TEST_F(BattleRulesTest, thePetsSkillStaysVeiledUntilThereIsMagicForIt) {
    readRow("app_mythSkill.csv", {{0, "201"}, {4, "5"}});
    readRow("app_skill.csv", {{0, "5"}, {14, "40"}});
    BattleCore core(*field, battles::DIE_WAR, counting);
    core.enter(15);
    core.begin({.monsters = coming(5, 4)});
    const auto& pet = *allOf<PetPveSkill>(*field).front();
    // The veil is a child of the button. Magic starts at 30, short of the 40 this skill costs;
    // four kills at 3 each make it 42, and one child fewer remains.
    const int veiled = pet.numChildren();
    killAll();
    EXPECT_EQ(pet.numChildren(), veiled - 1);
    core.leave();
}

TEST_F(BattleRulesTest, aSkillIsCastByTwoTapsWhateverWalksBeneathThem) {
    PlatformParam.device = PlatformParam.D_MOBI;
    int casts = 0;
    SkillAim aim(battles::CAMPAIGN, [&](SkillItemInPve&) { ++casts; });
    const auto item = make<SkillItemInPve>(0);
    item->update(SkillVo(SkillTemplateData{.id = 1}));
    const auto ground = make<Container>(), monster = make<Container>();
    ground->addChild(make<Bitmap>(Client::symbol("ground", 980, 600)));
    monster->addChild(make<Bitmap>(Client::symbol("walker", 40, 40)));
    for (const auto& one : {ground, monster}) Global.game->sceneLayer->addChild(one);
    // The monster is 40 wide and moves 30 after each tap at x = 20, so the first tap of a pair
    // hits it and the second hits the ground. Taps 1000 apart cast nothing; two that are 200 apart
    // cast once, though they met different objects, and the aim is then over.
    const auto tapAfter = [&](double pause) {
        client.frames.clock.advance(pause);
        client.click({20, 20});
        monster->x += 30;
    };
    aim.start(item);
    tapAfter(1000);
    tapAfter(1000);
    EXPECT_EQ(casts, 0);
    monster->x = 0;
    tapAfter(1000);
    tapAfter(200);
    EXPECT_EQ(casts, 1);
    EXPECT_FALSE(aim);
}

// Four kills at 3 each take magic from 30 to 42. Entering again without leave keeps it, and the
// next four stop at 50 instead of reaching 54. After leave, a new enter starts from 30.
TEST_F(BattleRulesTest, magicGrowsWithKillsAndIsKeptForTheNextWaveOfARun) {
    BattleCore core(*field, battles::DIE_WAR, counting);
    core.enter(15);
    core.begin({.monsters = coming(5, 4)});
    killAll();
    EXPECT_EQ(UserData.magic, 42);
    core.enter(core.blood());
    EXPECT_EQ(UserData.magic, 42);
    core.begin({.monsters = coming(5, 4)});
    killAll();
    EXPECT_EQ(UserData.magic, 50);
    core.leave();
    core.enter(15);
    EXPECT_EQ(UserData.magic, 30);
    core.leave();
}

// The campaign's battle from the server's consent to the way home.
class CampaignBattle : public WaveBattle {
protected:
    CampaignBattle() {
        UIManager::init();
        UserData.maxMapId = UserData.curMapId = 1;
        UserData.maxWaveId = UserData.curWaveId = 3;
        UserData.newGuidIndex = UserData.newGuidTotal + 1;
        readRow("app_mapSite.csv", {{0, "1"}, {1, "3"}, {7, "500|300"}});
        readRow("app_wave.csv", {{0, "3"}, {1, "1"}, {4, "0,5,2,500,1"}, {32, "1"}});
        SceneManager::enter(SceneType.MAIN);
        // Entering the main scene sends requests of its own; they are cleared so that a test may
        // count what it sends itself.
        refuseAll();
    }
    // The two answers must come in this order, the consent to the start first and then 10203.
    // Other requests are refused, and the frames let the scene change and the wave begin.
    void begin() {
        send(CGWarStartMessage{.mapId = 1, .waveId = 3});
        answer(10315, Reply().id(10316).ints({1000}));
        answer(10203, Reply().id(10204).ints({1000, 0, 0, 0}));
        refuseAll();
        frame(20);
    }
    void untilResult() {
        client.after(1100);
        frame(20);
    }
};

TEST_F(CampaignBattle, bringsItsWaveOnceAndLeadsToTheNext) {
    begin();
    EXPECT_EQ(SceneType.curType, SceneType.BATTLE);
    // A second end of the heroes' refresh must not bring the wave again, hence two monsters and
    // not four.
    EventManager::dispatchEvent(GameEvent(GameEvent::PVE_REFRESH_HERO_END));
    frame(20);
    EXPECT_EQ(Units.monsters.size(), 2U);
    killAll();
    answer(10317, Reply().id(10318).ints({1000, 70, 8, 9, 0, 1, 4}));
    untilResult();
    const auto* const result = panel<FightPrizePanel>();
    ASSERT_TRUE(result->isOpened);
    EXPECT_THAT(textsOn(*result), testing::StartsWith("70|8|9"));
    client.after(11'000);
    frame(20);
    EXPECT_EQ(SceneType.curType, SceneType.MAIN);
    EXPECT_EQ(UserData.curWaveId, 4);
}

// The result must open without numbers from the server, and the way home may not hang on the
// report. The wave stays at 3, since no answer has granted the next.
TEST_F(CampaignBattle, leadsHomeAlsoWhenItsReportIsRefusedOrNeverAnswered) {
    for (const bool isRefused : {true, false}) {
        SCOPED_TRACE(isRefused);
        begin();
        killAll();
        if (isRefused) answer(10317, Reply().id(10318).ints({-1}));
        untilResult();
        EXPECT_TRUE(panel<FightPrizePanel>()->isOpened);
        for (int i = 0; i < 30; ++i) client.after(1000);
        frame(20);
        EXPECT_EQ(SceneType.curType, SceneType.MAIN);
        EXPECT_EQ(UserData.curWaveId, 3);
        refuseAll();
    }
}

TEST_F(CampaignBattle, aResultThatComesAfterThePlayerHasGoneOnStillOpensTheNextWave) {
    begin();
    killAll();
    untilResult();
    for (int i = 0; i < 30; ++i) client.after(1000);
    answer(10317, Reply().id(10318).ints({1000, 70, 8, 9, 0, 1, 4}));
    bool asksForState = false;
    // Looks at the front request before refusing it, so requests that a refusal sets off are seen
    // too. One of them must be 10201, which fetches the player's state.
    for (; !network.open.empty(); network.answer(0, {.error = "not now"})) asksForState |= network.type(0) == 10201;
    EXPECT_TRUE(asksForState);
}

TEST_F(CampaignBattle, aLateResultIsNotThatOfTheNextBattle) {
    // Steps over open reports, where the fixture's answer would give them an empty reply and so
    // spoil the late one.
    const auto answerLater = [&](int request, const GameByteArray& body) {  // the first report stays unanswered
        size_t at = 0;
        while (network.type(at) != request)
            if (network.type(at) == 10317)
                ++at;
            else
                network.reply(at, Reply());
        network.reply(at, body);
        while (isSomethingOut()) deliverOutside();
    };
    begin();
    killAll();
    untilResult();
    for (int i = 0; i < 30; ++i) client.after(1000);
    frame(20);
    ASSERT_EQ(SceneType.curType, SceneType.MAIN);
    send(CGWarStartMessage{.mapId = 1, .waveId = 3});
    answerLater(10315, Reply().id(10316).ints({1000}));
    answerLater(10203, Reply().id(10204).ints({1000, 0, 0, 0}));
    frame(20);
    killAll();
    untilResult();
    // The search starts at the front, so this reaches the first battle's report, and its 70, 8, 9
    // may not appear in the second battle's panel. The next call reaches the second report.
    answer(10317, Reply().id(10318).ints({1000, 70, 8, 9, 0, 1, 4}));
    EXPECT_THAT(textsOn(*panel<FightPrizePanel>()), testing::Not(testing::StartsWith("70|8|9")));
    answer(10317, Reply().id(10318).ints({1000, 50, 4, 3, 0, 1, 4}));
    EXPECT_THAT(textsOn(*panel<FightPrizePanel>()), testing::StartsWith("50|4|3"));
}

// While one request is out, another is turned down and nothing more is sent. Consent that arrives
// after the player has moved to the world map must not pull him into battle, and it must free the
// way for a new request.
TEST_F(CampaignBattle, noBattleIsPaidForWhileAnotherIsAboutToBegin) {
    EXPECT_TRUE(askForBattle(CGWarStartMessage{.mapId = 1, .waveId = 3}));
    EXPECT_FALSE(askForBattle(CGWarStartMessage{.mapId = 1, .waveId = 2}));
    EXPECT_EQ(network.open.size(), 1U);
    SceneManager::enter(SceneType.WORLD_MAP);
    answer(10315, Reply().id(10316).ints({1000}));
    EXPECT_EQ(SceneType.curType, SceneType.WORLD_MAP) << "he has left";
    refuseAll();
    askForBattle(CGWarStartMessage{.mapId = 1, .waveId = 2});
    EXPECT_EQ(network.open.size(), 1U);
}

// Twelve seconds pass between update and opening, and they must not use up the time after which
// the open panel closes.
TEST_F(CampaignBattle, aResultThatOpensLateStillClosesByItself) {
    panel<FightPrizePanel>()->update({.silver = 5});
    for (int i = 0; i < 12; ++i) client.after(1000);
    const auto* const result = openPanel<FightPrizePanel>();
    for (int i = 0; i < 12; ++i) client.after(1000);
    EXPECT_FALSE(result->isOpened);
}

// The fourth text is the gold, taken from UserData and set to 0 there so that it is shown once.
// The clips wait until the opening has come to rest.
TEST_F(CampaignBattle, aResultWithALayoutOfItsOwnShowsGoldOnceAndItsClipsWhenItRests) {
    struct Duel final : FightPrizePanel {
        Duel() : FightPrizePanel({.panelId = 9024}) {
            for (int i = 0; i < 4; ++i) _txtItems.push_back(text({}));
            _propItems = make<PagedCells<PrizeItem>>(CellGrid{});
            _btn = button({}, {});
        }
        void creatMc() override { ++clips; }
        int clips = 0;
    };
    const auto duel = make<Duel>();
    UserData.glodNum = 7;
    duel->update({.silver = 1, .exploit = 2, .exp = 3});
    duel->open(false);
    EXPECT_EQ(textsOn(*duel), "1|2|3|7");
    EXPECT_EQ(UserData.glodNum, 0);
    EXPECT_EQ(duel->clips, 0);
    frame(30, 42);
    EXPECT_EQ(duel->clips, 1);
    duel->clear();
    EXPECT_EQ(textsOn(*duel), "");
}

TEST_F(CampaignBattle, anEndWhoseAnswerIsLostBringsWhatTheServerHasBooked) {
    begin();
    killAll();
    refuseAll();
    untilResult();
    client.after(5000);  // the server is back
    // The state begins with the result code, and the role's own bytes follow it. Here the server
    // has already booked wave 4, which the lost answer would have told.
    Reply state = Reply().id(10202).ints({1000});
    state.writeBytes(bodyOf(GC_Loading_RoleMessage{.silver = Long::of(int64_t{370}),
                                                   .maxMapId = 1,
                                                   .maxWaveId = 4,
                                                   .curMapId = 1,
                                                   .curWaveId = 4,
                                                   .newGuidIndex = 23,
                                                   .newGuidTotal = 22})
                         .bytes());
    answer(10201, state);
    EXPECT_EQ(UserData.silver, 370);
    EXPECT_EQ(UserData.curWaveId, 4);
}

TEST_F(CampaignBattle, aDungeonLoadsTheMonstersOfItsOwnMap) {
    readRow("app_mapSite.csv", {{0, "11"}, {7, "500|300"}, {9, "7"}});
    std::string loaded;
    const auto before = battleCast;
    // Notes which monsters are asked for and hands on the real answer. The dungeon lies on map 11
    // while the player's current map is 1, so "7" can come only from the dungeon's own row.
    battleCast = [&] {
        loaded = before().monsterKind;
        return before();
    };
    GCDungeonStartMessage dungeon;
    dungeon.mapId = 11;
    dungeon.dungeonId = 101110;
    arrives(dungeon);
    while (isSomethingOut()) deliverOutside();
    // The replacement refers to locals of this test, so it must be gone before they are.
    battleCast = before;
    EXPECT_EQ(loaded, "7");
    EXPECT_EQ(SceneType.curType, SceneType.BATTLE);
}

// What chance decides, it decides alike for the same seed.
TEST_F(CampaignBattle, endsTheSameWayWithTheSameSeed) {
    readRow("app_wave.csv", {{0, "3"}, {1, "1"}, {4, "0,5,12,400,1"}, {32, "3"}});
    const auto fight = [&] {
        // Seeding comes before anything that could draw on chance, and again for each fight.
        seedChance(11);
        for (const int column : {3, 6, 9}) {
            tower({column, 5});
            UnitsManager::addHeroToTower(hero(column), {column, 5});
        }
        begin();
        std::string course;
        while (UserData.isInPveFighting) {
            frame(1, 42);
            course += std::to_string(Units.monsters.size()) + "," + std::to_string(UserData.magic) + " ";
        }
        course += std::to_string(CampaignData.fightResult);
        // Scene, towers, monsters, bullets and open requests are cleared, so that the second fight
        // starts from the same ground as the first.
        SceneManager::enter(SceneType.MAIN);
        UnitsManager::removeAllTower();
        UnitsManager::removeAllMonster();
        UnitsManager::removeAllBullet();
        refuseAll();
        return course;
    };
    const std::string first = fight();
    // Two empty courses would be equal as well. A frame such as "2,30 " adds five characters, so
    // more than 500 means about a hundred frames were compared.
    EXPECT_GT(first.size(), 500U);
    EXPECT_EQ(first, fight());
}
