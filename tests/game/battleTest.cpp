/*
 * Plays battles frame by frame on the Battleground fixture and checks movement, waves, harm,
 * aiming, shooting, towers and skills. A test first writes table rows, then creates monsters,
 * towers and heroes from them, and lets time pass with frame(). Results are read from the units
 * themselves or from events, whose listeners are tied to a Life. Monsters ignore harm until they
 * have arrived, so a frame has to pass before they are hit. Many monsters have speed 0 to keep
 * them in place.
 */
#include <gmock/gmock.h>

#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "ui/map/popChatManager.h"
#include "ui/units/depthOrder.h"
#include "ui/units/unitFactory.h"
#include "ui/units/unitQueries.h"

namespace {

// Two waypoints on grid row 10, so the whole way is a single straight stretch however long it is.
std::vector<GridPoint> row(int from, int to) { return {{from, 10}, {to, 10}}; }

}  // namespace

TEST_F(Battleground, monstersWalkFromCornerToCornerAndOutAtTheBase) {
    monsterRow("5", "100", "96");  // 4 pixels in a frame
    int escaped = 0;
    Life life;
    EventManager::addEventListener(GameEvent::MONSTER_ESCAPE, life, [&](const Event& event) {
        escaped = std::any_cast<MonsterVoRef>(event.data)->codeId;
    });
    // The Ref keeps the monster alive once it has escaped and left Units.monsters, so its position
    // and parent can still be read.
    const Ref<Monster> one = monster(5, {{1, 10}, {2, 10}, {2, 11}});
    const Point start{one->x, one->y};
    std::vector<Point> way;
    // The limit of 20 frames ends the loop if the monster never escapes.
    while (!escaped && way.size() < 20) {
        frame();
        way.push_back(Point{one->x, one->y} - start);
    }
    // 19 pixels to the corner, no step of it cut off, and 19 down.
    EXPECT_THAT(way, testing::ElementsAre(Point{4, 0}, Point{8, 0}, Point{12, 0}, Point{16, 0}, Point{19, 0},
                                          Point{19, 4}, Point{19, 8}, Point{19, 12}, Point{19, 16}, Point{19, 16}));
    EXPECT_EQ(escaped, 5);
    EXPECT_TRUE(Units.monsters.empty());
    EXPECT_FALSE(one->parent());
}

TEST_F(Battleground, stepsFollowSpeedSlownessAndLateFrames) {
    monsterRow("5", "100", "48");
    struct Case {
        double slow, speed, milliseconds, moved;
    };
    // At speed 48 a frame of 1000/24 ms moves 2 pixels. A late frame is made up for only in part:
    // 250 ms are six frames long but give three steps, 6 pixels, and 1000 ms give 12 steps instead
    // of 24.
    for (const Case& c : {Case{1, 1, 42, 2},
                          {0.5, 1, 42, 1},
                          {1, 2, 42, 4},
                          {0, 1, 42, 0},
                          {1, 1, 150, 4},
                          {1, 1, 250, 6},
                          {1, 1, 1000, 24}}) {
        const Ref<Monster> one = monster(5, row(1, 40));
        one->slowRate(c.slow);
        one->speedRate(c.speed);
        // The monster has to arrive first; the distance is measured from here on.
        frame();
        const double before = one->x;
        frame(1, c.milliseconds);
        EXPECT_EQ(one->x - before, c.moved) << c.slow << " " << c.speed << " " << c.milliseconds;
        UnitsManager::removeAllMonster();
    }
}

TEST_F(Battleground, aWaveComesInTimeAndNothingOfItAfterTheEnd) {
    monsterRow("5", "100", "24");
    for (const int delay : {0, 100, 5000})
        UnitsManager::addMonster({.monsterCode = 5, .delay = delay, .path = row(1, 40)});
    EXPECT_EQ(Units.monsters.size(), 1U);
    // A delay of 100 ms is 2.4 frames. If the 3000 ms counted in full, the second monster would be
    // here already; it comes with the next frame.
    frame(1, 3000);  // one late frame counts as one
    EXPECT_EQ(Units.monsters.size(), 1U);
    frame();
    EXPECT_EQ(Units.monsters.size(), 2U);
    UnitsManager::removeAllMonster();
    // 200 frames are more than 8 seconds, well past the delay of 5000 ms, so the last monster was
    // dropped while it was still waiting.
    frame(200);
    EXPECT_TRUE(Units.monsters.empty());
    EXPECT_EQ(battlefield().unitLayer->numChildren(), 0);
}

TEST_F(Battleground, harmIsRoundedAfterTheDefenceAndKillsOnce) {
    monsterRow("5", "20000", "0");
    readRow("app_monsterSkill.csv", {{0, "9"}, {2, "1"}, {17, "2"}});
    monsterRow("6", "20000", "0", "1", "9");  // takes twice the harm
    int deaths = 0;
    double left = 0;
    Life life;
    EventManager::addEventListener(GameEvent::MONSTER_DIE, life, [&] { ++deaths; });
    EventManager::addEventListener(GameEvent::MONSTER_HARM, life,
                                   [&](const Event& event) { left = std::any_cast<MonsterHarm>(event.data).curBlood; });
    const Ref<Monster> plain = monster(5, row(1, 9)), weak = monster(6, row(1, 9));
    plain->harm(5000);  // not there yet
    frame();
    plain->defendRate(0.5);
    // Half of 10'001 is 5000.5, rounded to 5001, and 20'000 - 5001 leaves 14'999. The 5000 from
    // before the arrival are not in it.
    plain->harm(10'001);
    EXPECT_EQ(left, 14'999);
    weak->harm(4000);
    EXPECT_EQ(left, 12'000);
    // The argument is a factor on the present blood: 12'000 becomes 18'000, and the next call
    // stops at the full 20'000 instead of 27'000.
    weak->addBlood(1.5);
    EXPECT_EQ(left, 18'000);
    weak->addBlood(1.5);
    EXPECT_EQ(left, 20'000);
    // Doubled, the first blow already takes all 20'000; the second hits a dead monster and must
    // not report another death.
    weak->harm(10'000);
    weak->harm(10'000);
    EXPECT_EQ(deaths, 1);
    EXPECT_TRUE(weak->parent()) << "it falls first";
    frame(4);
    EXPECT_FALSE(weak->parent());
}

TEST_F(Battleground, towersAimAtTheNearestToTheBaseThatTheyCanHarm) {
    monsterRow("5", "100000000", "0");
    monsterRow("6", "100000000", "0", "2");
    // All three stand on the same spot. The one with the fewest waypoints left counts as nearest
    // to the base: proof has one, near two and far four. Attack type 1 passes over proof because
    // its harm rate there is 0.
    const Ref<Monster> far = monster(5, {{10, 10}, {11, 10}, {12, 10}, {13, 10}}), near = monster(5, row(10, 13)),
                       proof = monster(6, {{10, 10}});
    const Point at{far->x, far->y};
    const auto target = [&](double range, int attackType = 1) {
        return UnitsManager::getOneMonsterByRange(at, range, attackType);
    };
    EXPECT_FALSE(target(50)) << "they have not arrived yet";
    frame();
    EXPECT_EQ(target(50), near.get());
    EXPECT_EQ(target(50, 2), proof.get());
    EXPECT_FALSE(target(0));
    // The point is exactly 50 pixels away, since 30 and 40 make 50, and the edge itself is out of
    // range. For the same reason a range of 0 finds nothing.
    EXPECT_FALSE(UnitsManager::isInAttackRange(at + Point{30, 40}, 50, *far));
    // Announced harm above the blood of 100'000'000 makes the monster count as dead already, so
    // towers turn to the next one. Real harm that it survives lifts this again.
    near->wouldHarm(1e9);
    EXPECT_EQ(target(50), far.get());
    near->harm(1);  // it lives on, so it is worth a shot again
    EXPECT_EQ(target(50), near.get());
    UserData.curMapId = 2;
    Event twice(mouse::DOUBLE_CLICK);
    far->dispatch(twice);
    // A double click puts far ahead of near, although near is closer to the base.
    EXPECT_EQ(target(50), far.get());
}

TEST_F(Battleground, aTowerShootsInRhythm) {
    monsterRow("5", "1000000000", "0");
    const Ref<Monster> enemy = monster(5, {{20, 20}, {21, 20}});
    tower({10, 10});
    const HeroRef archer = hero(1);
    archer->speed = 20;  // 900 ms between two shots
    UnitsManager::addHeroToTower(archer, {10, 10});
    std::vector<int> shots;
    Life life;
    int now = 0;
    // The listener holds a reference to now, so the loop below must count with this variable and
    // not with one of its own.
    EventManager::addEventListener(GameEvent::MONSTER_HARM, life, [&] { shots.push_back(now); });
    for (now = 0; now < 70; ++now) frame();
    // Two frames until it is there, three until the shot leaves; 21.6 frames of rest count from the end of the
    // movement.
    ASSERT_EQ(shots.size(), 3U);
    EXPECT_EQ(shots[1] - shots[0], shots[2] - shots[1]);
    EXPECT_EQ(shots[1] - shots[0], 25);
    EXPECT_EQ(enemy->heroCode, archer->heroCode);
}

TEST_F(Battleground, whosePicturesAreMissingFightsAllTheSame) {
    // Has to come before any unit is made. Without clips no frame sends loadEnd or fire, and the
    // units must get on without these events.
    Resources.symbols.clear();
    monsterRow("5", "1000000", "0");
    const Ref<Monster> enemy = monster(5, {{20, 20}, {21, 20}});
    ASSERT_TRUE(enemy);
    tower({10, 10});
    UnitsManager::addHeroToTower(hero(1), {10, 10});
    frame(10);
    EXPECT_LT(enemy->bloodRate(), 1);
}

TEST_F(Battleground, aShotGoesToTheNextMonsterWhenItsOwnHasDied) {
    monsterRow("5", "1000000", "0");
    const Ref<Monster> first = monster(5, row(20, 21)), second = monster(5, {{20, 20}, {21, 20}, {22, 20}});
    // Both stand in one place now, and first has fewer waypoints left, so the tower aims at it.
    first->x = second->x;
    first->y = second->y;
    tower({10, 10});
    UnitsManager::addHeroToTower(hero(1), {10, 10});
    frame(2);
    // The tower has begun its movement, but the shot leaves in the third frame, so the target dies
    // in between.
    first->harm(1e9);
    frame(4);
    // One hit of 10'000 out of 1'000'000 makes exactly one hundredth.
    EXPECT_EQ(second->bloodRate(), 0.99);
}

TEST_F(Battleground, onlyAHeroOfItsKindEntersATower) {
    Tower& arrows = *tower({10, 10});
    const HeroRef first = hero(1), gunner = hero(2, 2), second = hero(3);
    // The gunner has type 2 and the tower takes type 1, so the tower stays empty.
    UnitsManager::addHeroToTower(gunner, {10, 10});
    EXPECT_FALSE(arrows.heroData());
    UnitsManager::addHeroToTower(first, {10, 10});
    UnitsManager::addHeroToTower(second, {10, 10});
    EXPECT_FALSE(first->isInTower);
    EXPECT_TRUE(second->isInTower);
    EXPECT_TRUE(UnitsManager::isIntower(second->heroCode));
    second->attack = 30'000;
    // The tower is told of the new attack by this call.
    HeroUtil::heroDataChanged(*second);
    EXPECT_EQ(arrows.heroAttack(), 30'000);
    // An empty hero clears the tower.
    UnitsManager::addHeroToTower({}, {10, 10});
    EXPECT_FALSE(second->isInTower);
}

TEST_F(Battleground, aNewHeroDoesNotSilenceATowerThatIsShooting) {
    monsterRow("5", "1000000000", "0");
    const Ref<Monster> enemy = monster(5, {{20, 20}, {21, 20}});
    tower({10, 10});
    UnitsManager::addHeroToTower(hero(1), {10, 10});
    frame(3);
    UnitsManager::addHeroToTower(hero(2), {10, 10});
    frame(8);
    // The hero is exchanged in the frame in which the shot leaves. The tower must shoot again
    // within eight frames, and the code 1000 + 2 shows that it was the new hero.
    EXPECT_EQ(enemy->heroCode, 1002);
}

TEST_F(Battleground, skillsAreTheStrongestFirstAndCellsNeverMixed) {
    for (const char* id : {"31", "32"}) readRow("app_skill.csv", {{0, id}, {5, id}, {15, "1"}, {16, "1"}});
    // Written one after the other without a separator, both cells would read 111; a key made that
    // way would take the two towers for one.
    tower({1, 11});
    tower({11, 1});
    const HeroRef weak = hero(1), strong = hero(2);
    weak->skillId = 31;
    strong->skillId = 32;
    UnitsManager::addHeroToTower(weak, {1, 11});
    UnitsManager::addHeroToTower(strong, {11, 1});
    const auto skills = UnitsManager::getSkills();
    ASSERT_EQ(skills.size(), 2U);
    EXPECT_EQ(skills[0].id, 32);
    // Column 5 of the skill row multiplies the hero's attack: 32 times 10'000.
    EXPECT_EQ(skills[0].attack, 320'000);
    EXPECT_EQ(skills[1].tower->heroData(), weak);
    UnitsManager::removeTower({11, 1});
    EXPECT_EQ(UnitsManager::getSkills().size(), 1U);
    EXPECT_FALSE(skills[0].tower) << "it points back without keeping the tower";
}

TEST_F(Battleground, heroesShootInTheirOwnWayFromTheirTowers) {
    readRow("app_heroSkin.csv", {{0, "9"}, {2, "gold158011"}});
    const HeroRef dressed = hero(1);
    dressed->heroCode = 158011;
    // bulletKind is given numbers and no hero, so the skin must be found by the hero code; hero()
    // has put this one into UserData.hero.
    dressed->skinID(9);
    struct Case {
        int type, tower, hero;
        const char* name;
        std::string pictures;
        bool alwaysShown;
    };
    for (const Case& c : {Case{1, 124, 154011, "BulletLB", "154011", false},
                          {1, 125, 154011, "BulletLB", "154011", false},
                          {1, 114, 154011, "BulletArrow", "", true},
                          {1, 122, 154011, "BulletBolt", "", true},
                          {1, 125, 158011, "BulletSaintLVB1", "gold158011", false},
                          {4, 414, 458003, "BulletSaintZGL", "458003", false}}) {
        const auto kind = UnitFactory::bulletKind(c.type, c.tower, c.hero);
        EXPECT_EQ(kind.name, c.name);
        EXPECT_EQ(kind.pictures, c.pictures) << c.name;
        EXPECT_EQ(kind.alwaysShown, c.alwaysShown) << c.name;
    }
    dressed->isShowSkin = false;
    EXPECT_EQ(UnitFactory::bulletKind(1, 125, 158011).name, "BulletSaintLVB");
}

TEST_F(Battleground, clicksFreeALockedTower) {
    Tower& locked = *tower({10, 10});
    int freed = 0;
    locked.on(Tower::LOCK_END, [&] { ++freed; });
    locked.lockNum = 3;
    // The numbers are totals after each click: the third click brings lockNum to its end and frees
    // the tower once.
    for (const int now : {0, 0, 1}) {
        Event click(mouse::CLICK);
        locked.dispatch(click);
        EXPECT_EQ(freed, now);
    }
}

TEST_F(Battleground, clicksBreakAMonsterOfStone) {
    monsterRow("5", "25000", "0", "10");
    const Ref<Monster> stone = monster(5, row(1, 9));
    frame();
    // The third click kills, so one click takes at least a third of the 25'000 and less than half.
    for (const bool stands : {true, true, false}) {
        Event click(mouse::CLICK);
        stone->dispatch(click);
        EXPECT_EQ(stone->state() != Monster::DEAD, stands);
    }
    // No frame has passed since the last click: unlike other monsters, stone is gone without
    // falling first.
    EXPECT_FALSE(stone->parent());
}

TEST_F(Battleground, deathSkillsBringMonstersWhereTheirCallerFell) {
    readRow("app_monsterSkill.csv", {{0, "50041"}, {2, "9"}, {10, "5"}});
    readRow("app_monsterSkill.csv", {{0, "50040"}, {2, "7"}, {10, "5"}});
    monsterRow("5", "10", "24");
    monsterRow("6", "10", "24", "1", "50041");
    monsterRow("81150001", "10", "24", "1", "50040");
    const Ref<Monster> splitting = monster(6, {{1, 1}, {2, 1}, {3, 1}});
    frame();
    // More than its blood of 10, so it dies at once and leaves the list, which then holds just the
    // two it called.
    splitting->harm(100);
    ASSERT_EQ(Units.monsters.size(), 2U);
    EXPECT_EQ(Units.monsters[1]->sortIndex(), 0) << "the second one starts a waypoint further, at the last";
    EXPECT_EQ(GlobalVarData.callMonsterTotal, 2);
    // Clears the called monsters, so that the count at the end belongs to the second skill alone.
    UnitsManager::removeAllMonster();

    bool noKill = false;
    Life life;
    EventManager::addEventListener(GameEvent::MONSTER_DIE, life, [&](const Event& event) {
        noKill = std::any_cast<MonsterDeath>(event.data).notAdd;
    });
    monster(81150001, {{1, 10}, {5, 10}, {9, 10}});
    // This monster dies by itself after 8 seconds on the clock: 7900 ms are too early, 100 more
    // are enough. A late frame counts in full here, unlike in a wave's delay.
    frame(1, 7900);
    EXPECT_FALSE(noKill);
    frame(1, 100);
    EXPECT_TRUE(noKill);
    ASSERT_EQ(Units.monsters.size(), 1U);
    EXPECT_EQ(Units.monsters[0]->dataVo()->codeId, 5);
}

TEST_F(Battleground, whatSomebodySaysMakesHimNoTaller) {  // his next bubble would stand above this one
    auto* const speaker = tower({1, 1});
    const double height = speaker->height();
    PopChatManager::addChat(*speaker, {0, -height}, "...");
    EXPECT_EQ(speaker->height(), height);
}

TEST_F(Battleground, whoStandsLowerIsDrawnInFront) {
    monsterRow("5", "10", "24");
    const Ref<Monster> low = monster(5, {{1, 20}, {2, 20}}), high = monster(5, {{1, 2}, {2, 2}});
    tower({1, 5});
    // The units were made in the order 20, 2, 5 from top to bottom of the grid. Later children are
    // drawn over earlier ones, so sorting must leave the layer with rising y.
    UnitsManager::sortLayers();
    std::vector<double> heights;
    for (const auto& unit : battlefield().unitLayer->children()) heights.push_back(unit->y);
    EXPECT_TRUE(std::ranges::is_sorted(heights));
}

TEST_F(Battleground, theSameSeedEndsTheSameWay) {
    monsterRow("5", "150000", "60");
    const auto fight = [&] {
        seedChance(3);
        // The second fight would otherwise start with the towers of the first. Seeding again gives
        // both the same run of chance.
        UnitsManager::removeAllTower();
        for (int x = 4; x < 12; x += 3) {
            tower({x, 6});
            UnitsManager::addHeroToTower(hero(x, 1, 30'000), {x, 6});
        }
        std::string report;
        Life life;
        const auto note = [&](const char* what) { return [&report, what](const Event&) { report += what; }; };
        EventManager::addEventListener(GameEvent::MONSTER_DIE, life, note("d"));
        EventManager::addEventListener(GameEvent::MONSTER_ESCAPE, life, note("e"));
        for (int i = 0; i < 12; ++i) UnitsManager::addMonster({.monsterCode = 5, .delay = i * 700, .path = row(1, 45)});
        // The last monster sets out after 7.7 seconds and needs about 14 for 44 cells of 19 pixels
        // at speed 60, so 25 seconds see all twelve die or escape. Twelve letters mean that each
        // ended once.
        frame(600);
        return report;
    };
    const std::string first = fight();
    EXPECT_EQ(first.size(), 12U);
    EXPECT_THAT(first, testing::AllOf(testing::HasSubstr("d"), testing::HasSubstr("e")));
    EXPECT_EQ(fight(), first);
}
