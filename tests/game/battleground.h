/*
 * Provides the fixture for battle tests: it registers clips that send the events a battle waits
 * for, writes the harm rates and puts the shared state into a running battle. Its helpers write
 * table rows and create units through UnitsManager, so a row has to be there before its unit. Time
 * moves only when frame() hands milliseconds to the client. The destructor puts the shared globals
 * back for the next test.
 */
#pragma once
#include "../csvRows.h"
#include "client.h"
#include "data/gameData.h"
#include "data/wave.h"
#include "globals/globalVarData.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/map/battlefield.h"
#include "ui/units/bloodBar.h"
#include "ui/units/bullet.h"
#include "ui/units/monster.h"
#include "ui/units/tower.h"
#include "util/heroUtil.h"

// A battlefield under fire, frame by frame, with figures that have no pictures but say all that the battle waits for.
class Battleground : public testing::Test {
protected:
    Battleground() {
        using Frame = ClipSymbol::Frame;
        Client::symbol("battle_bloodFront", 10, 3);
        figure("Monster1", "monster1",
               {Frame{.events = {"loadEnd"}}, Frame{}, Frame{.next = 2}, Frame{.label = "dead"},
                Frame{.events = {"dieEnd"}, .stops = 1}, Frame{.label = "skill"}, Frame{.events = {"skillTrigger"}},
                Frame{.events = {"skillEnd"}, .next = 2}});
        figure("Tower1", "tower1",
               {Frame{.label = "noHero", .stops = 1}, Frame{.label = "begin", .stops = 1}, Frame{},
                Frame{.events = {"fire"}}, Frame{.events = {"fireEnd"}, .next = 2}});
        figure("BulletEffect", "tower1", {Frame{.events = {"realFire"}}, Frame{.events = {"playEnd"}}});
        // The first column is the monster type, and column 2 onwards holds the factor for attack
        // types 1, 2 and so on. Type 2 thus takes nothing from attack type 1 and double from type
        // 2.
        readRow("app_harmRate.csv", {{0, "1"}, {2, "1"}, {3, "1"}, {4, "1"}, {5, "1"}, {6, "1"}});
        readRow("app_harmRate.csv", {{0, "2"}, {2, "0"}, {3, "2"}});  // arrows do nothing to it
        Monster::domainKey = "1";
        SceneType.curType = SceneType.BATTLE;
        UserData.isInPve = UserData.isInPveFighting = true;
        // A fixed seed makes each test repeat the same run of chance.
        seedChance(7);
    }
    ~Battleground() override {
        Launch = {};
        SceneType = {};
        UserData = {};
        RoleData = {};
        GlobalVarData = {};
        AutoAdd = {};
        Resources = {};
        clearGameData();
    }

    // A figure of the same name is replaced. The symbol is filled in first and then shared as
    // const, so its frames stay as given.
    static void figure(const std::string& name, const std::string& domain, std::vector<ClipSymbol::Frame> frames) {
        auto symbol = std::make_shared<ClipSymbol>();
        symbol->name = name;
        symbol->frames = std::move(frames);
        Resources.symbols.insert_or_assign(name, std::shared_ptr<const ClipSymbol>(symbol));
        Resources.addToDomain(domain);
    }

    // Speed is in pixels per second: 96 makes 4 pixels in a frame of 1/24 second.
    static void monsterRow(const char* code, const char* blood, const char* speed, const char* type = "1",
                           const char* skill = "0") {
        readRow("app_monster.csv", {{0, code}, {3, "1"}, {5, blood}, {6, speed}, {7, type}, {17, skill}});
    }
    // Without a delay the monster is in the list at once, as the last one. The pointer does not
    // keep it alive; a test that looks at it after its end needs a Ref.
    static Monster* monster(int code, std::vector<GridPoint> path) {
        UnitsManager::addMonster({.monsterCode = code, .path = std::move(path)});
        return Units.monsters.empty() ? nullptr : Units.monsters[Units.monsters.size() - 1].get();
    }

    // A tower of attack 1 that shoots 200 pixels far, once a second.
    static Tower* tower(GridPoint cell, const char* building = "1", const char* attackType = "1") {
        readRow("app_building.csv", {{0, building},
                                     {3, attackType},
                                     {4, "1"},
                                     {8, "1"},
                                     {11, attackType},
                                     {15, "1"},
                                     {19, "200"},
                                     {22, "1000"},
                                     {25, "1"},
                                     {26, "500"}});
        UnitsManager::addTower(toInt(building), cell);
        return UnitsManager::towerAt(cell);
    }
    // The type must equal the tower's attack type, or the tower refuses the hero. UserData.hero
    // holds it as well, so it outlives the test's own reference.
    static HeroRef hero(int id, int type = 1, double attack = 10'000) {
        const auto made = std::make_shared<HeroVo>();
        made->id = Long::of(int64_t{id});
        made->heroCode = 1000 + id;
        made->type = type;
        made->attack = attack;
        UserData.hero.push_back(made);
        return made;
    }

    // One call with many milliseconds is a single late frame, not many frames; use count for
    // steady play.
    void frame(int count = 1, double milliseconds = 1000.0 / 24) {
        while (count--) client.after(milliseconds);
    }
    // Built before the constructor's body, which needs it, and destroyed after the destructor's
    // body has reset the globals.
    Client client;
};
