/*
 * Checks the game modes that have scenes of their own: the lord's battle, the march between
 * cities, the soldiers' replay and the robbing of ore mines. Tests write their tables and clips
 * first, enter a scene through enter(), and then find its parts by type with allOf(). They act
 * through clicks, events or answers on a fake network, let frames pass, and compare positions,
 * blood, troops or gold.
 */
#include <gmock/gmock.h>

#include "../fakeNetwork.h"
#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "events/myEvent.h"
#include "globals/pvpFight.h"
#include "net/message/lordBattle.h"
#include "net/message/robOre.h"
#include "net/serviceManager.h"
#include "net/wire/fields.h"
#include "screen.h"
#include "ui/map/ownField.h"
#include "ui/scene/civilizationBattle/civCityRobot.h"
#include "ui/scene/civilizationBattle/civSoldier.h"
#include "ui/scene/soldierBattle/battleMediators.h"
#include "ui/scene/zhuGongBattle/zhuGongBattleMonster.h"
#include "ui/scene/zhuGongBattle/zhuGongBattleNpc.h"
#include "util/purse.h"

namespace {

using Frame = ClipSymbol::Frame;

// Enters a scene and hands it its data. The types of the arguments must be exactly those the scene
// takes: the cast is to a reference and throws on a mismatch, so an int must not be passed where a
// double is expected.
template <class... Data>
Scene& enter(int sceneType, Data... data) {
    SceneManager::enter(sceneType);
    Scene& scene = *SceneManager::getCurrentScene();
    // Without data there is nothing to show, and no cast is made.
    if constexpr (sizeof...(data)) dynamic_cast<Shows<Data...>&>(scene).show(data...);
    return scene;
}

class LordBattle : public Battleground {
protected:
    // The plain attack runs from its label through fire to fireEnd, so one stroke strikes once.
    // The role must be in place before a test enters the scene.
    LordBattle() {
        figure("Master_2", "Master2",
               {Frame{.label = "stand", .stops = 1}, Frame{.label = "move", .stops = 1}, Frame{.label = "attackNormal"},
                Frame{.events = {"fire"}}, Frame{.events = {"fireEnd"}, .next = 1}});
        figure("BulletEffect1", "roleTower", {Frame{.events = {"realFire"}}, Frame{.events = {"playEnd"}}});
        readRow("app_towerRoleN.csv", {{0, "1"}, {2, "1"}, {6, "1"}, {8, "1"}, {9, "1"}});
        readRow("app_marsMonster.csv", {{0, "5"}, {3, "1"}, {5, "250"}, {8, "1"}});
        // There is one place on this map. A second monster has none and gets a place of its own.
        readRow("app_marsMap.csv", {{0, "1"}, {6, "600,300"}});
        UIManager::init();
        UserData.roleVo = std::make_shared<RoleVo>();
        UserData.roleVo->moveSpeed = 50;
    }
};

// He has no form of his own here, so he fights as the plain one.
TEST_F(LordBattle, theLordFliesIntoRangeAndStrikesUntilThatVeryMonsterFalls) {
    Scene& scene = enter(scenes::ZHUGONG_BATTLE_SCENE, 1, 100, 0, 0, std::vector<LordBattleMonster>{{5}, {5}});
    const auto monsters = allOf<ZhuGongBattleMonster>(scene);
    ASSERT_EQ(monsters.size(), 2U);
    EXPECT_EQ((Point{monsters[1]->x, monsters[1]->y}), (Point{300, 80})) << "beyond the map's places";
    auto& lord = *allOf<ZhuGongBattleNpc>(scene).at(0);
    // Takes the reference by value, which keeps the monster alive for the whole call even if the
    // scene lets go of it when it falls.
    const auto kill = [&](Ref<Monster> monster) {
        Event click(mouse::CLICK);
        monster->dispatch(click);
        frame(100);
    };
    // He starts 500 below his target at height 80 and stops at 280, as soon as he is within 200.
    lord.moveTo({300, 580});
    kill(monsters[1]);
    EXPECT_EQ((Point{lord.x, lord.y}), (Point{300, 280}));
    // He strikes the one that was clicked and leaves the other unhurt, so the fight goes on until
    // that one is clicked too.
    EXPECT_EQ(monsters[0]->bloodRate(), 1);
    EXPECT_TRUE(UserData.isInPveFighting);
    kill(monsters[0]);
    EXPECT_FALSE(UserData.isInPveFighting);
}

TEST_F(LordBattle, aDeepSkillIsDrawnByItsWeightAndSeenOnHisOwnMap) {
    // Replaces the fixture's figure. Here the special attack alone has a fire frame, so the
    // pictures found below cannot come from a plain stroke.
    figure("Master_2", "Master2",
           {Frame{.label = "stand", .stops = 1}, Frame{.label = "attackSpecial"}, Frame{.events = {"fire"}},
            Frame{.label = "attackNormal", .stops = 1}});
    figure("BulletEffect1", "roleTower", {Frame{.events = {"addGroundEffect"}}, Frame{.events = {"playEnd"}}});
    // Thirty empty frames, so that the effect is still playing when the test looks after 10.
    figure("GroundEffect11", "roleTower", std::vector<Frame>(30));
    figure("Word_Attack_2", "words", {Frame{}});
    readRow("app_towerRoleS.csv", {{0, "3"}, {6, "1"}, {7, "11"}, {8, "1"}, {15, "2"}, {16, "100"}, {18, "1000000"}});
    // The 3 is the skill whose row was just read.
    RoleData.curAoYiArr = {0, 3};
    Scene& scene = enter(scenes::ZHUGONG_BATTLE_SCENE, 1, 1, 0, 0, std::vector<LordBattleMonster>{{5}});
    allOf<ZhuGongBattleNpc>(scene).at(0)->moveTo({500, 300});
    Event click(mouse::CLICK);
    allOf<ZhuGongBattleMonster>(scene).at(0)->dispatch(click);
    frame(10);
    std::vector<std::string> shown;
    for (const auto& clip : allOf<Clip>(scene)) shown.emplace_back(clip->symbolName());
    EXPECT_THAT(shown, testing::IsSupersetOf({"GroundEffect11", "Word_Attack_2"}));
    // The ground effect belongs to the map of the lord's own scene. The common battlefield must
    // stay empty, and clearing the scene must empty his map as well.
    EXPECT_TRUE(battlefield().unitGround->children().empty());

    scene.clear();
    EXPECT_TRUE(ownField()->unitGround().children().empty());
}

using March = Battleground;

// Ten against a garrison of 4 take the city with 6 left; 4 against 10 leave it 6. Among friends
// the numbers add up, 7 and 5 to 12. With 5 against 5 the city stays with its camp and is empty.
TEST_F(March, aTroopJoinsOrFightsTheGarrison) {
    struct Case {
        int camp, garrison, soldiers, campAfter, left;
    };
    for (const auto& one : {Case{2, 4, 10, 1, 6}, {2, 10, 4, 2, 6}, {1, 7, 5, 1, 12}, {2, 5, 5, 2, 0}}) {
        const auto city = make<CivCityItem>(0, 0, one.camp);
        city->totalNum(one.garrison);
        city->receive(CivCamp::PLAYER, one.soldiers);
        EXPECT_EQ(std::pair(city->camp(), city->totalNum()), std::pair(one.campAfter, one.left)) << one.garrison;
    }
}

TEST_F(March, aSelectedCityThatIsLostSendsNobody) {
    readRow("app_soldierBattlefield.csv", {{0, "1"}, {10, "11"}});
    readRow("app_soldierMap.csv", {{0, "1"}, {4, "1,1,200,200|1,1,200,400|1,0,600,300"}});
    Client::symbol("cityMain_cityBg", 980, 600);
    const auto cities = allOf<CivCityItem>(enter(scenes::CIVILIZATION_SCENE));
    client.stage->pointerMove({400, 500});
    // The frame from 400,500 to 100,100 encloses the player's two cities at 200,200 and 200,400.
    client.stage->pointerDown({400, 500});  // drawn upwards and to the left
    client.stage->pointerMove({100, 100});
    client.stage->pointerUp({100, 100});
    // Each city starts with 11, so 31 attackers take this one with 20 left. It is still among the
    // selected, but the order must skip it.
    cities[1]->receive(2, 31);
    client.click(Point{600, 310});
    // The first city sends half of its 11, rounded down to 5, and keeps 6. The lost one still has
    // its 20.
    EXPECT_EQ(cities[0]->totalNum(), 6);
    EXPECT_EQ(cities[1]->totalNum(), 20);
}

// The skill lands midway between two cities 100 apart, so with a range of 100 it covers the troops
// that have just left both. The third troop starts 650 away.
TEST_F(March, aSkillStrikesTheEnemysTroopsAlone) {
    readRow("app_soldierBattlefield.csv", {{0, "1"}, {10, "11"}});
    readRow("app_soldierMap.csv", {{0, "1"}, {4, "1,1,200,200|1,2,300,200|1,2,900,200"}});
    figure("Skill9", "skill9", {Frame{.events = {"fire"}}, Frame{.events = {"playEnd"}}});
    SkillTemplateData skill;
    skill.type = 5;
    skill.range = 100;
    skill.domainKey = 9;
    skill.effectKey = "9";
    skill.num = skill.triggerNum = 1;
    auto& scene = enter(scenes::CIVILIZATION_SCENE);
    const auto cities = allOf<CivCityItem>(scene);
    // Each city sends a troop of 5: the player's to its neighbour, the enemy's two to the player.
    for (const auto& from : cities)
        EventManager::dispatchEvent(
            Event(MyEvent::SOLDIERS_ATTACK, CivMarchOrder{{from}, from == cities[0] ? cities[1] : cities[0]}));
    UnitsManager::addSkillEffect(SkillVo(skill), Point{250, 200});
    frame(3);
    std::vector<int> left;
    for (const auto& troop : allOf<CivSoldier>(scene)) left.push_back(troop->soldierNum());
    // The order is that of the cities, so the middle number is the enemy's troop nearby, which has
    // lost one man.
    EXPECT_EQ(left, (std::vector{5, 4, 5})) << "his own, one of the enemy's, and one that is far away";
}

class Soldiers : public Battleground {
protected:
    // What a clip tells in so many ticks, by the tick: K for a key frame, E for the end of a pass.
    std::string told(std::vector<Frame> frames, bool loop, int ticks) {
        figure("clip", "soldierbattle", std::move(frames));
        // Made before the clip, and so destroyed after it.
        BattleClipCache cache;
        const auto clip = make<BattleMovieClip>(cache, "clip");
        clip->loop = loop;
        std::string all;
        // Raised before each update, so the first tick is 1. The handlers hold it by reference and
        // note the tick they are called in.
        int tick = 0;
        clip->on(clip->EVENT_PRE_END, [&] { all += "K" + std::to_string(tick); });
        clip->on(clip->EVENT_END, [&] { all += "E" + std::to_string(tick); });
        while (tick++ < ticks) clip->upDate();
        return all;
    }

    // Gives both teams a fighter with 100 blood and adds one at position 6, for whom there is no
    // slot. The prize in the record is there to show that a replay does not pay it.
    SoldierBattleScene& replayOf(SoldierBattleRecord record) {
        // The one clip there is; whatever else the scene wants to show is missing, and the replay
        // must go on without it.
        figure("S110101_attack", "soldierbattle", {Frame{}, Frame{.label = "hit"}, Frame{}, Frame{}});
        record.iswin = 1;
        record.poker = 1;
        record.pokerId = 2;
        record.multiple = 20;
        record.team1.arrHero = {{.hid = 1, .htid = 110101, .maxHp = 100, .currHp = 100}};
        record.team2.arrHero = {{.hid = 2, .htid = 990101, .position = 2, .maxHp = 100, .currHp = 100},
                                {.hid = 3, .position = 6}};
        return static_cast<SoldierBattleScene&>(enter(scenes::SOLDIERBATTLE_SCENE, record));
    }
    // An action with a single reaction, in which the defender takes the damage. Neither number has
    // to belong to a fighter on the field.
    static SoldierAction blow(int attacker, int defender, int damage) {
        return {.attacker = attacker, .defender = defender, .arrReaction = {{defender, 1, 0, {{1, damage}}}}};
    }
};

TEST_F(Soldiers, aClipTellsOfItsKeyFramesAndEnds) {
    // Five plain frames end at tick 4, where the key frame is told as well. Without a loop nothing
    // more comes in the remaining six ticks.
    EXPECT_EQ(told(std::vector<Frame>(5), false, 10), "K4E4");
    // With labels the key frames come at ticks 1 and 3 and the end at 4. The second pass repeats
    // this four ticks later, at 5, 7 and 8.
    EXPECT_EQ(told({{.label = "speed2"}, {.label = "sound1"}, {.label = "hit"}, {}, {}}, true, 8), "K1K3E4K5K7E8");
}

TEST_F(Soldiers, doubleSpeedHurriesSteppedClipsButNotThoseWithAMovingPart) {
    figure("stepped", "soldierbattle", std::vector<Frame>(12));
    // Built by hand, since figure() takes frames alone and this one needs a part inside it. That
    // part has two frames of its own and is placed in all twelve.
    auto symbol = std::make_shared<ClipSymbol>(ClipSymbol{.name = "moving", .slots = {""}});
    symbol->parts = {std::make_shared<const ClipSymbol>(ClipSymbol{.frames = {{}, {}}})};
    symbol->frames.assign(12, Frame{.placed = {{}}});
    Resources.symbols.insert_or_assign("moving", std::shared_ptr<const ClipSymbol>(symbol));
    BattleClipCache cache;
    RenderManager render;
    const auto stepped = make<BattleMovieClip>(cache, "stepped"), moving = make<BattleMovieClip>(cache, "moving");
    std::string ends;
    for (const auto& clip : {stepped, moving}) {
        clip->loop = false;
        render.addToRenderList(*clip);
    }
    stepped->on(stepped->EVENT_END, [&] { ends += "S"; });
    moving->on(moving->EVENT_END, [&] { ends += "M"; });
    // Set before rendering starts, so the whole run is at double speed.
    render.speedUp = true;
    render.startRender();
    // By the count in the test above, twelve frames end at tick 11. Seven frames are enough for a
    // hurried clip and too few for the other.
    frame(7);
    EXPECT_EQ(ends, "S");
    frame(30);
    EXPECT_EQ(ends, "SM");
}

// Round 2 stands first at index 1, which gives talk 8. Round 3 is not in the list. Round 4 is at
// index 3, but there are just three talks, so the answer is -1 and not a read past the end.
TEST(BattleModuleParams, aRoundHasTheTalkOfItsFirstPlace) {
    const BattleModuleParams params{.talkidList = {7, 8, 9}, .roundList = {1, 2, 2, 4}};
    EXPECT_EQ(params.getTalkidWithRound(2), 8);
    EXPECT_EQ(params.getTalkidWithRound(3), -1);
    EXPECT_EQ(params.getTalkidWithRound(4), -1) << "the talks have run out";
}

TEST_F(Soldiers, theLootOfAMineIsBookedOnceAlsoForWhoHasGoneElsewhereMeanwhile) {
    FakeNetwork network;
    send(CG_RobOre_Embattle_UpMessage{});
    // Leaves before the answer is in. The loot has to be booked by whoever handles the message and
    // not by the scene that asked for it.
    SceneManager::enter(SceneType.WORLD_MAP);
    GC_SoldierWar_Fight_ShowMessage fight;
    fight.poker = Prize::CURRENCY;
    fight.pokerId = Currency::GOLD;
    fight.multiple = 20;
    network.reply(0, Reply().tell(fight));
    EXPECT_EQ(UserData.gold, 20U);
}

TEST_F(Soldiers, aReplayGetsPastMissingClipsAndStrangersAndPaysNothingMore) {
    // Fighter 77 does not exist. His blow still counts, so the second loses 30 twice and has 40,
    // while the first loses 45 and has 55. The blow aimed at 77 hurts nobody.
    auto& scene = replayOf({.battle = {blow(1, 2, 30), blow(2, 1, 45), blow(77, 2, 30), blow(1, 77, 5)}});
    const auto hp = [&] { return std::pair(scene.playerList()[0]->hp(), scene.playerList()[1]->hp()); };
    ASSERT_EQ(scene.playerList().size(), 2U) << "there is no seventh slot";
    frame(100);
    EXPECT_EQ(hp(), std::pair(55, 40));

    scene.facade.sendNotification(BattleNotificationsNames::BATTLE_REQUEST_REPLAY);
    EXPECT_EQ(hp(), std::pair(100, 100));
    // The button is looked up anew for each press. The second press finds the replay already
    // skipped and must do no harm.
    for (int presses = 2; presses > 0; --presses) {
        auto& skip = *allOf<Button>(scene).at(1);
        skip.clickCallback(skip);
    }
    frame(100);
    // Were the skipped replay still running, its blows would have lowered these again.
    EXPECT_EQ(hp(), std::pair(100, 100));
    EXPECT_EQ(UserData.gold, 0U);
}

TEST_F(Soldiers, aMineRestsOnceAnotherIsChosenAndNoSearchUndoesThat) {
    FakeNetwork network;
    const OreMine silver{.oreType = OreType::SILVER, .time = Long::of(int64_t{60000}), .searchCost = {1, 1, 500}};
    const auto buttons = allOf<Button>(enter(scenes::PLUNDER_SCENE, silver));  // three kinds, the search, the attack
    // The search is pressed first and another kind of mine while its answer is still out. Both the
    // search and the attack must then be off.
    for (const size_t pressed : {3, 0}) buttons.at(pressed)->clickCallback(*buttons[pressed]);
    EXPECT_FALSE(buttons[3]->enable() || buttons[4]->enable());
    // This answers the search, the older of the two requests. The one left open must be for the
    // mine chosen last.
    network.reply(0, Reply().id(GC_RobOre_Refresh_OreMessage::type).ints({1000}));
    ASSERT_EQ(network.open.size(), 1U);
    EXPECT_EQ(readHttpFrame(network.open[0].body)->body.readInt(), OreType::IRON);
}

TEST(OreRobbing, theFormationIsReadInItsFixedOrder) {
    GameByteArray body;
    // Read in order: one soldier with the id 0, 7 and the code 110101, then one place in the
    // formation, with index 4 and the same soldier written out again. The messages carry no field
    // names, so swapping two reads would shift everything after them.
    for (const int32_t number : {1, 0, 7, 110101, 1, 4, 0, 7, 110101}) body.writeInt(number);
    GameByteArray bytes(body.bytes());
    FieldReader reader(bytes);
    GC_RobOre_Embattle_InfoMessage own;
    own.fields(reader);
    EXPECT_EQ(own.soldierList.at(0).soldierID, (Long{0, 7}));
    EXPECT_EQ(own.battleList.at(0).battleIndex, 4);
    EXPECT_EQ(own.battleList.at(0).soldier.soldierCode, 110101);
}

}  // namespace
