/*
 * Lets towers shoot, buffs run and skills go off on a small battlefield, and checks what they
 * leave behind: blood, locks, bullets and pictures. Tests first write table rows and clips, then
 * make towers and monsters, act, and let time pass with frame(). A listener set up by the Shots
 * fixture counts harm events in hits, which tells when a shot has landed. Skills builds on the
 * same fixture for areas struck by a cast skill.
 */
#include <gmock/gmock.h>

#include "battleground.h"
#include "com/zolt/events/eventManager.h"
#include "ui/buff/buffManager.h"
#include "ui/units/monsterManager.h"

namespace {

using Frame = ClipSymbol::Frame;
// Monsters made with these waypoints start at the same place, so the distance between two of them
// is what a test adds to x.
constexpr std::initializer_list<GridPoint> STANDS{{30, 10}, {31, 10}};

class Shots : public Battleground {
protected:
    // With blood of 1,000,000 harm reads straight off the rate: 2500 lost leaves 0.9975, and a
    // shot of 1000 never kills such a monster.
    Shots() {
        monsterRow("5", "1000000", "0");
        EventManager::addEventListener(GameEvent::MONSTER_HARM, _life, [this] { ++hits; });
    }
    // Both effect clips send realFire on their first frame and playEnd on the second, so harm
    // comes at once and the picture is done a frame later.
    static void clips(const std::string& domain, const std::string& key) {
        const std::vector<Frame> harm{Frame{.events = {"realFire"}}, Frame{.events = {"playEnd"}, .stops = 1}};
        figure("BulletEffect" + key, domain, harm);
        figure("GroundEffect" + key, domain, harm);
        // The flying picture halts on its first frame. Its playEnd sits on the frame labelled
        // fade, so it does not end until it is sent there.
        figure("Bullet" + key, domain, {Frame{.stops = 1}, Frame{.label = "fade", .events = {"playEnd"}, .stops = 1}});
    }
    // Starts 330 to the left of the monster whatever the tower, so that flight times can be
    // compared. The shot keeps a bare pointer to the monster, so the caller must hold on to it. A
    // range of 0 means the target alone.
    static void shoot(const Tower& from, Monster& at, int hero = 0, double range = 0) {
        BulletVo shot(from.data(), hero);
        shot.target = &at;
        shot.startPoint = {at.x - 330, at.y};
        shot.attack = shot.harm = 1000;
        shot.harmRange = static_cast<int>(range);
        shot.direction = 7;
        UnitsManager::addBullet(shot);
    }
    // Looks at hits before each step, so harm already counted gives 0; reset hits first. The
    // answer is -1 when 99 frames have brought none.
    int framesToHit() {
        for (int count = 0; count < 100; ++count, frame())
            if (hits) return count;
        return -1;
    }
    int hits = 0;

private:
    // Declared after hits and so destroyed before it; the listener that writes to hits is tied to
    // this.
    Life _life;
};

TEST_F(Shots, eachKindTakesItsWayAndIsOverWithItsClip) {
    struct Case {
        const char* name;
        const char *type, *tower;
        int hero;
        double seconds;
    };
    // Seconds become frames at 24 each, with 4 to spare either way: 0.6 is 14.4, so 11 to 18
    // frames pass.
    for (const Case& c : {Case{"strike", "4", "414", 444021, 0},
                          {"straight, then it fades", "1", "124", 154003, 0.6},
                          {"straight, and hits from the ground", "4", "424", 454002, 0.6},
                          {"aimed", "2", "214", 444005, 0.6},
                          {"along a curve", "1", "114", 154008, 0.75},
                          {"a trail of strikes", "2", "214", 154005, 0.8},
                          {"one whose clips never came is like all others", "1", "125", 154011, 0.6}}) {
        if (c.hero != 154011) clips("towerHero" + std::to_string(c.hero), std::to_string(c.hero));
        const Ref<Monster> target = monster(5, STANDS);
        frame(2);
        // Harm from the case before is still counted here and would make framesToHit() return 0.
        hits = 0;
        shoot(*tower({1, 1}, c.tower, c.type), *target, c.hero);
        EXPECT_NEAR(framesToHit(), c.seconds * 24, 4) << c.name;
        // The harm comes before the closing clip is over, so the bullet is given three more frames
        // to leave the list.
        frame(3);
        EXPECT_TRUE(Units.bullets.empty()) << c.name;
        EXPECT_EQ(target->heroCode, c.hero) << c.name;
        UnitsManager::removeAllTower();
        UnitsManager::removeAllMonster();
    }
}

// The border of the area is outside it: with a range of 50, the monster 49 away is hurt and the
// one at exactly 50 is not.
TEST_F(Shots, oneMeantForAnAreaHitsWhoeverStandsThere) {
    clips("towerHero444021", "444021");
    const Ref<Monster> target = monster(5, STANDS), beside = monster(5, STANDS), atTheEdge = monster(5, STANDS);
    frame(2);
    beside->x += 49;
    atTheEdge->x += 50;
    const Tower& from = *tower({1, 1}, "414", "4");
    // Announces far more harm than the monster has blood. The shot that misses it must leave it
    // open to other towers, which hadLockDie() checks below.
    target->wouldHarm(1e9);
    shoot(from, *target, 444021, 50);
    // Moved after the shot is fired: 200 is well out of the range of 50 around the place aimed at.
    target->x += 200;
    frame(3);
    EXPECT_EQ(target->bloodRate(), 1) << "it has walked on";
    EXPECT_FALSE(target->hadLockDie()) << "towers must not let it pass for dead";
    EXPECT_LT(beside->bloodRate(), 1);
    EXPECT_EQ(atTheEdge->bloodRate(), 1);

    shoot(from, *target, 444021);  // this one is meant for it alone
    // The same step aside does not help here, since a shot without a range follows its monster.
    target->x += 200;
    frame(3);
    EXPECT_LT(target->bloodRate(), 1);
}

// The shot is taken away after 5 frames, in mid-flight. The 30 that follow are longer than the
// flights measured above, so a leftover shot would have landed by then.
TEST_F(Shots, theEndOfABattleEndsThemAll) {
    const Ref<Monster> target = monster(5, STANDS);
    const Tower& from = *tower({1, 1});
    frame(2);
    shoot(from, *target);
    frame(5);
    UnitsManager::removeAllBullet();
    frame(30);
    EXPECT_EQ(hits, 0);
    EXPECT_EQ(battlefield().effectLayer->numChildren(), 0);
}

// The rate is what remains of the speed: 1 is full speed, and a smaller number slows more. The id
// is shared, so these differ in rate and time alone.
EffectTemplateData slowness(double rate, int time) { return {.id = 7, .slowRate = rate, .slowTime = time}; }

TEST_F(Shots, theStrongestSlownessWorksAndLongerOnesWait) {
    const Ref<Monster> slowed = monster(5, STANDS);
    frame(2);
    // Passes one single frame of the given length. The calls add up to 400, 1001 and 2001
    // milliseconds, each at or just past the end of one slowness.
    const auto after = [&](double milliseconds) {
        frame(1, milliseconds);
        return slowed->slowRate();
    };
    BuffManager::add(*slowed, slowness(0.5, 1000), 0);
    BuffManager::add(*slowed, slowness(0.3, 400), 0);
    BuffManager::add(*slowed, slowness(0.8, 300), 0);   // neither stronger nor longer
    BuffManager::add(*slowed, slowness(0.9, 2000), 0);  // it will outlast them
    EXPECT_EQ(slowed->slowRate(), 0.3);
    EXPECT_EQ(after(400), 0.5);
    EXPECT_EQ(after(601), 0.9);
    EXPECT_EQ(after(1000), 1);
}

// Four triggers 500 apart take 2 seconds, and 60 frames are 2.5. The harm of 1000.9 is cut to
// 1000, so the strong one loses 4000, while the weak one with 2500 falls at the third trigger.
TEST_F(Shots, burningHurtsAtEachTriggerAndMayKill) {
    monsterRow("6", "2500", "0");
    const Ref<Monster> strong = monster(5, STANDS), weak = monster(6, STANDS);
    frame(2);
    const EffectTemplateData fire{.id = 2, .triggerTime = 500, .triggerNum = 4, .mcKey = "2"};
    for (const auto& monster : {strong, weak}) BuffManager::add(*monster, fire, 1000.9);
    EXPECT_EQ(BuffManager::getCertainBuffHarm(*strong, fire), 1000);
    frame(60);
    EXPECT_EQ(weak->state(), Monster::DEAD);
    EXPECT_EQ(strong->bloodRate(), 1 - 4000.0 / 1'000'000);
    // Once the last trigger is spent the buff no longer reports any harm.
    EXPECT_EQ(BuffManager::getCertainBuffHarm(*strong, fire), 0);
}

TEST_F(Shots, aMonsterLocksTheTowerThatHurtItUntilClicksFreeIt) {
    readRow("app_monsterSkill.csv", {{0, "40001"}, {2, "4"}, {7, "5000"}, {8, "2"}, {9, "1000"}});
    monsterRow("7", "1000000", "0", "3", "40001");
    Units.endPoint = Point{2000, 0};
    Tower& locked = *tower({1, 1});
    UnitsManager::addHeroToTower(hero(1), {1, 1});
    const Ref<Monster> caster = monster(7, STANDS);
    frame(20);
    EXPECT_EQ(locked.lockNum, 0) << "nobody has hurt it";
    // A shot leaves its hero's code on the monster it hits, as the first test checks, so writing
    // the code by hand counts as being hurt by this tower.
    caster->heroCode = locked.heroCode();
    frame(8);
    EXPECT_EQ(locked.lockNum, 2);
    // Each click takes one lock off, from 2 to 1 to 0, and must not do what a click on a free
    // tower does.
    for (const int left : {1, 0}) {
        Event click(mouse::CLICK);
        locked.dispatch(click);
        EXPECT_EQ(locked.lockNum, left);
    }
    EXPECT_FALSE(locked.hadDueTo);
    caster->heroCode = locked.heroCode();
    frame(60);
    EXPECT_EQ(locked.lockNum, 0) << "once in its life";
}

// Nothing is healed in the first 4 seconds. In the next 4 the rate rises from 0.2 to 0.45, which
// is 250,000 blood, and one more monster joins the three made here.
TEST_F(Shots, monstersHealAndCallOthers) {
    readRow("app_monsterSkill.csv",
            {{0, "10001"}, {2, "1"}, {3, "200"}, {4, "1.5"}, {7, "500"}, {8, "2"}, {9, "1000"}});
    readRow("app_monsterSkill.csv", {{0, "20001"}, {2, "5"}, {8, "1"}, {9, "1000"}, {10, "5"}});
    monsterRow("7", "1000000", "0", "3", "10001");
    monsterRow("8", "1000000", "0", "3", "20001");
    Units.endPoint = Point{2000, 0};
    const Ref<Monster> healer = monster(7, STANDS), hurt = monster(5, STANDS),
                       caller = monster(8, {{1, 1}, {2, 1}, {3, 1}, {4, 1}});
    frame(2);
    hurt->harm(800'000);
    frame(24 * 4);
    EXPECT_EQ(hurt->bloodRate(), 0.2) << "they settle in first";
    frame(24 * 4);
    EXPECT_NEAR(hurt->bloodRate(), 0.45, 1e-9);
    ASSERT_EQ(Units.monsters.size(), 4U);
    EXPECT_EQ(Units.monsters[3]->sortIndex(), 0) << "it comes in ahead of its caller, at the last waypoint";
}

// Four ticks burn the neighbour: 500 each leave it 0.998, and 5000 each leave it 0.98.
TEST_F(Shots, fireGoesFromTheDeadToWhoStandsNear) {
    readRow("app_effect.csv", {{0, "2"}, {1, "2"}, {2, "1"}, {4, "0.5"}, {5, "500"}, {6, "4"}, {7, "2"}});
    readRow("app_monsterSkill.csv", {{0, "50010"}, {2, "10"}, {3, "90"}, {11, "2|1"}, {12, "2"}});
    readRow("app_monsterSkill.csv", {{0, "50016"}, {2, "16"}, {3, "90"}, {12, "2"}});
    const Tower& from = *tower({1, 1});
    for (const auto& [skill, tick] :
         {std::pair("50010", 500.0), {"50016", 5000.0}}) {  // lit by the tower; by its death
        monsterRow("7", "1400", "0", "1", skill);
        const Ref<Monster> near = monster(5, STANDS), torch = monster(7, STANDS);
        frame(2);
        shoot(from, *torch);
        frame(24);
        // The torch has 1400 blood and outlives the shot of 1000; this blow finishes it whatever
        // the fire has taken.
        torch->harm(1400);
        frame(60);
        EXPECT_EQ(near->bloodRate(), 1 - 4 * tick / 1'000'000) << skill;
        UnitsManager::removeAllMonster();
    }
}

TEST_F(Shots, aTowerWithoutBloodIsOutUntilTheNextBattle) {
    readRow("app_monsterSkill.csv", {{0, "50060"}, {2, "17"}, {3, "2000"}, {9, "1000"}});
    readRow("app_monster.csv", {{0, "7"}, {3, "1"}, {5, "1000000"}, {7, "3"}, {9, "300"}, {17, "50060"}});
    Units.endPoint = Point{2000, 0};
    Tower& struck = *tower({1, 1});
    UnitsManager::addHeroToTower(hero(1), {1, 1});
    const Ref<Monster> caster = monster(7, STANDS);
    // The first blow leaves the tower standing and unlocked, the second fells it. A fallen tower
    // shows as locked, which is why lockNum tells the two apart.
    for (const bool stands : {true, false}) {
        caster->heroCode = struck.heroCode();
        frame(30);
        EXPECT_EQ(struck.lockNum == 0, stands);
    }
    BuffManager::clear();
    UnitsManager::initTowerBlood();
    EXPECT_FALSE(struck.hasFallen());
    EXPECT_EQ(struck.lockNum, 0);
}

class Skills : public Shots {
protected:
    // Two fire frames make one play of the clip hurt twice, which the sums below rely on.
    Skills() {
        figure("Skill9", "skill9",
               {Frame{.events = {"fire"}}, Frame{.events = {"fire"}}, Frame{.events = {"playEnd"}, .stops = 1}});
        readRow("app_effect.csv", {{0, "1"}, {1, "1"}, {2, "1"}, {4, "0.5"}, {5, "100"}, {6, "1"}, {7, "1"}});
    }
    static SkillVo skill(const char* id, const char* clips) {
        readRow("app_skill.csv",
                {{0, id}, {4, "5"}, {5, "1000"}, {7, "1"}, {8, "60"}, {11, "9"}, {12, "9"}, {15, clips}, {16, "2"}});
        // The row has to be read first, since what find() returns is dereferenced without a check.
        SkillVo made(*skillData().find(id));
        made.attack = 1000;
        return made;
    }
};

TEST_F(Skills, theyLandWhereTheyWereCastClipAfterClip) {
    // With the field dragged by -100, a cast at 400 on the screen belongs at 500 on the field.
    battlefield().moveTo({-100, 0});  // as far as the player has dragged it
    const SkillVo cast = skill("15", "3");
    std::vector<Point> seen;
    UnitsManager::addSkillEffect(cast, Point{400, 300});
    // Notes each new place in the order it shows up, so the sequence of the three clips is checked
    // along with their places.
    for (int i = 0; i < 24; ++i) {
        for (const auto& clip : battlefield().effectLayer->children())
            if (const Point at{clip->x, clip->y}; !std::ranges::count(seen, at)) seen.push_back(at);
        frame();
    }
    EXPECT_THAT(seen, testing::ElementsAre(Point{500, 300}, Point{480, 280}, Point{520, 280}));
    EXPECT_TRUE(Units.skillEffects.empty());
}

// Two fires of 1000 and one effect of 500 make 2500. Were the effect to take hold at both fires,
// it would be 3000.
TEST_F(Skills, eachFireHurtsButTheirEffectTakesHoldOnce) {
    const Ref<Monster> near = monster(5, STANDS), far = monster(5, STANDS);
    frame(2);
    far->x += 60;
    UnitsManager::addSkillEffect(skill("16", "1"), Point{near->x, near->y});
    frame(12);
    EXPECT_EQ(near->bloodRate(), 1 - (1000 + 1000 + 500) / 1'000'000.0);
    EXPECT_EQ(far->bloodRate(), 1);
}

TEST_F(Skills, oneThatLacksItsPictureHurtsAsMuch) {
    const Ref<Monster> struck = monster(5, STANDS);
    frame(2);
    // Cleared once the monster stands, so that it is the skill that finds no clip. Its harm must
    // then come without fire events.
    Resources.symbols.clear();
    UnitsManager::addSkillEffect(skill("16", "1"), Point{struck->x, struck->y});
    frame(12);
    EXPECT_EQ(struck->bloodRate(), 1 - (1000 + 1000 + 500) / 1'000'000.0);
    EXPECT_TRUE(Units.skillEffects.empty());
}

}  // namespace
