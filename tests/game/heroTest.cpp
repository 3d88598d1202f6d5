/*
 * Checks the rules behind heroes, equipment, towers and prizes without windows or network. Rows
 * are read into the game tables first, objects are then made from them through HeroUtil and
 * EquipUtil or directly, and their figures are compared with sums worked out by hand. Some totals
 * follow a changed field at once, while suits, bonds and the attack of a piece are refreshed by a
 * call to an invalidate method. Tables, roles and the launch settings are global, so the fixture
 * resets them after each test.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "com/zolt/events/eventManager.h"
#include "data/gameData.h"
#include "globals/bossData.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "util/bagItem.h"
#include "util/equipUtil.h"
#include "util/heroBonds.h"
#include "util/heroBuilders.h"
#include "util/heroUtil.h"
#include "vo/skillVo.h"
#include "vo/towerVo.h"

namespace {

class HeroRules : public testing::Test {
protected:
    // Without this the platform number and the opened forms of one test would still hold in the
    // next.
    ~HeroRules() override {
        Launch = {};
        RoleData = {};
        clearGameData();
    }

    static HeroRef hero(int id, const Cells& row) {
        // The row comes first because getItem describes the hero from the table. Column 0 is his
        // code and must be present, since at throws without it.
        readRow("app_hero.csv", row);
        return HeroUtil::getItem(Long::of(int64_t{id}), toInt(row.at(0)));
    }
    // A piece in the player's list, and worn when a hero is named.
    static EquipRef equip(int id, int code, int position, const Cells& more = {}, int wearer = 0) {
        Cells row{{0, std::to_string(code)}, {4, std::to_string(position)}};
        // insert keeps keys that are already there, so more can add columns but cannot replace the
        // code or the position.
        row.insert(more.begin(), more.end());
        // Codes between 10000 and 99999, both ends excluded, belong to the jewelry table. 200100
        // and 5701 go to the other one.
        readRow(code > 10000 && code < 99999 ? "app_jewelry.csv" : "app_equip.csv", row);
        const EquipRef piece = EquipUtil::getItem(Long::of(int64_t{id}), code);
        piece->heroId = Long::of(int64_t{wearer});
        // addEquipOn is given only the piece, so the wearer has to stand in heroId before the
        // call.
        if (wearer) EquipUtil::addEquipOn(piece);
        return piece;
    }
};

}  // namespace

TEST_F(HeroRules, levelsOfAPieceTravelInOneNumber) {
    readRow("app_equipStarUp.csv", {{0, "16"}, {2, "2500"}});
    const EquipRef piece = equip(1, 200100, 1, {{12, "1000"}, {17, "10"}});
    // 1600140 is read as 16 and 140, the star level and the level; 29000 further down is read as
    // offerLv 29.
    piece->readLevel(1600140);
    piece->invalidateAttack();
    EXPECT_EQ(piece->level, 140);
    EXPECT_EQ(piece->starLevel, 16);
    EXPECT_EQ(piece->figures.attack, 3000);  // (1000 + 10 * 140) * 125 %
    // (1000 + 10 * 141) * 125 % is 3012.5, and the half is cut off. The piece itself stays at
    // level 140.
    EXPECT_EQ(piece->atNextLevel().attack, 3012);
    piece->readLevel(29000);
    EXPECT_EQ(piece->offerLv, 29);
    EXPECT_EQ(piece->hallowGrade(), 2);
    EXPECT_EQ(piece->hallowlevelShow(), 5);
}

TEST_F(HeroRules, wornSuitsAddTheRowsTheyReach) {
    // The id is the type followed by the number of pieces: 703 is for three pieces of type 7.
    const auto suit = [](const char* id, const char* attack) { readRow("app_suit.csv", {{0, id}, {4, attack}}); };
    suit("502", "1");
    suit("702", "10");
    suit("703", "100");
    suit("704", "1000");
    // Level 3 has a row too, although it is not reached. Counting up to a higher piece than the
    // lowest would give 40111.
    for (const char* level : {"0", "1", "2", "3"})
        readRow("app_refinedSuit.csv", {{1, "7"}, {2, level}, {3, "3"}, {4, "10000"}});
    EquipAppend append;
    // In mixed order, type 7 comes three times and type 5 twice. That reaches 502, 702 and 703
    // with 1 + 10 + 100, but not 704. The 0 belongs to no suit.
    for (const int type : {7, 5, 0, 7, 5, 7}) append.addSuitType(type);
    for (const int level : {4, 2, 5}) append.addSoulSuitType(7, level);
    append.invalidateSuit();
    EXPECT_EQ(append.triggerIds(), (std::vector{502, 702, 703}));
    EXPECT_EQ(append.attackTotal(), 30111);  // soul levels 0 to 2, the lowest of the three
}

TEST_F(HeroRules, totalsFollowEachBonus) {
    const HeroRef one = hero(1, {{0, "154005"}});
    one->speed = 101;
    one->comboSuitAppend.speedPercent = 10;
    // 101 * 110 % is 111.1, cut to 111. With the 5 % of the skin it is 116. No invalidate call is
    // needed between the changes.
    EXPECT_EQ(one->speedTotal(), 111);
    one->skinAppend.speedPer = 5;
    EXPECT_EQ(one->speedTotal(), 116);
    // A hero marked this way shows his speed as it was given, without any bonus.
    one->isReadOly = true;
    EXPECT_EQ(one->speedTotal(), 101);

    HeroVo bare;
    // Gives him an empty table row, as he was not made through HeroUtil.
    bare.tempData({});
    bare.attack = 100000;
    bare.speed = 50;
    bare.hp = 200000;
    EXPECT_EQ(bare.pvpAllFight(), 27);
}

TEST_F(HeroRules, upgradedCodesShowTheirOwnPictureAndKeepTheTable) {
    readRow("app_global.csv", {{0, "794"}, {1, "1000000"}});
    readRow("app_heroUpgrade.csv", {{0, "154005"}, {1, "up"}, {2, "Thần"}});
    readRow("app_hero.csv", {{0, "154005"}, {1, "Phi"}, {3, "7"}});
    const HeroRef upgraded = HeroUtil::getItem(Long(0, 1), 1154005);
    EXPECT_EQ(upgraded->heroCode, 154005);
    EXPECT_EQ(upgraded->grade, 10);
    EXPECT_EQ(upgraded->name, "Thần");
    // The other name belongs to this hero alone. Writing it into the shared row would rename plain
    // heroes of the same code as well.
    EXPECT_EQ(heroData().find(154005)->name, "Phi");
    EXPECT_EQ(HeroUtil::getItem(Long(0, 1), 5), upgraded);  // a held id decides, whatever the code
    // The number itself is not yet an upgraded code, because nothing would be left for the plain
    // one.
    EXPECT_FALSE(HeroUtil::splitCode(1000000).isUpgrade);
    // An unknown id without a code cannot be described. The call must fail before anything is
    // added, which the size of the list confirms.
    EXPECT_THROW(HeroUtil::getItem(Long(0, 2)), std::runtime_error);
    EXPECT_EQ(UserData.hero.size(), 1u);
}

TEST_F(HeroRules, equipmentBondsTakeTheLowestQuality) {
    readRow("app_comboSuit.csv",
            {{0, "9"}, {3, "2"}, {4, "200100|200101"}, {5, "200200"}, {10, "4"}, {11, "1"}, {12, "500"}});
    const HeroRef one = hero(1, {{0, "154005"}, {37, "9"}, {38, "10"}});  // bond 10 has no row
    // Either code in column 4 fills the first place of the bond. The second place is still empty,
    // so the bond is not active and adds nothing.
    equip(1, 200101, 1, {{6, "4"}}, 1);
    HeroUtil::invalidateComboSuitAppend(*one);
    EXPECT_EQ(one->comboSuit()[0].state, 0);
    EXPECT_EQ(one->comboSuitAppend.attack, 0);
    equip(2, 200200, 2, {{6, "6"}}, 1);
    int changes = 0;
    Life life;
    // Added after the first call, so only the change made by the second one is counted.
    EventManager::addEventListener(GameEvent::HERO_DATA_CHANGE, life, [&] { ++changes; });
    HeroUtil::invalidateComboSuitAppend(*one);
    EXPECT_EQ(one->comboSuit()[0].state, 1);
    // The pieces have qualities 4 and 6 and the lower counts. It just reaches the 4 in column 10,
    // which brings the 500.
    EXPECT_EQ(one->comboSuit()[0].grade, 4);
    EXPECT_EQ(one->comboSuitAppend.attack, 500);
    EXPECT_EQ(changes, 1);
}

TEST_F(HeroRules, aHorseLowersNoBondOfEquipment) {
    readRow("app_comboSuit.csv", {{0, "9"}, {3, "2"}, {4, "200100"}, {5, "5701"}, {10, "8"}, {11, "1"}, {12, "500"}});
    const HeroRef one = hero(1, {{0, "154005"}, {37, "9"}});
    equip(1, 200100, 1, {{6, "8"}}, 1);
    readRow("app_equip.csv", {{0, "5701"}, {4, "7"}, {6, "5"}});
    // The horse is kept apart from the worn equipment but still fills the second place of the
    // bond. Its quality 5 is left out of the minimum; otherwise the bond would fall below the 8
    // that its bonus asks for.
    UserData.horseOnHero[one->id] = std::make_shared<EquipVo>(5701);
    HeroUtil::invalidateComboSuitAppend(*one);
    EXPECT_EQ(one->comboSuitAppend.attack, 500);
}

TEST_F(HeroRules, aPieceThatIsPutOnSendsTheOldOneBack) {
    const HeroRef one = hero(1, {{0, "154005"}});
    const EquipRef sword = equip(1, 200100, 1, {{12, "700"}}), axe = equip(2, 200101, 1, {{12, "900"}});
    std::vector<EquipRef> free{sword, axe};
    EquipUtil::equipOnHandle(one->id, sword->id, free);
    EXPECT_EQ(one->attackTotal(), 700);
    // Both pieces belong to position 1, so the sword goes back into the free list and loses its
    // wearer.
    EquipUtil::equipOnHandle(one->id, axe->id, free);
    EXPECT_EQ(one->attackTotal(), 900);
    EXPECT_EQ(free, std::vector{sword});
    EXPECT_TRUE(sword->heroId.isZero());

    EquipUtil::equipOnHandle(one->id, sword->id, free, 5);  // the universal slot leaves the axe where it is
    EXPECT_EQ(one->attackTotal(), 1600);
    EquipUtil::dropItem(axe->id);  // used up while he wears it
    EXPECT_EQ(one->attackTotal(), 700);
    // The record of what he wore has to go with him, or it would stay under an id that no hero
    // has.
    HeroUtil::deleteHeroItem(one->id);
    EXPECT_TRUE(UserData.hero.empty() && UserData.equipOnHero.empty());
    free = {sword};
    // No hero with this id is in the roster, and the call must cope with that. Without a named
    // slot the sword returns to position 1 from its row, though it last sat in slot 5.
    EquipUtil::equipOnHandle(Long(0, 7), sword->id, free);
    EXPECT_EQ(sword->position, 1);
}

TEST_F(HeroRules, highTowersTakeTheSkillOfTheirBranch) {
    readRow("app_heroSuperSkill.csv", {{0, "3145"}, {3, "40"}, {6, "5"}, {11, "9000"}});
    BuildingTemplateData row;
    row.id = 315;
    row.level = 5;
    row.attack = 10;
    row.attackCD = 800;
    row.attackNum = 1;
    TowerVo tower(row);
    tower.addSuperSkillBuff(3145, 454003);
    EXPECT_EQ(tower.bulletKey, "41");
    EXPECT_EQ(tower.attack, 15);
    // 9000 taken from 800 would be negative, so the waiting time stops at 0.
    EXPECT_EQ(tower.attackCD, 0);
    EXPECT_EQ(tower.attackCount(), 4);
    tower.addSuperSkillBuff(2145, 454003);  // another branch: only the shots change back
    EXPECT_EQ(tower.attackCount(), 1);
    EXPECT_EQ(tower.attack, 15);
    // The first values have to be kept apart from the raised ones. Adding 9000 to the 0 again
    // would not lead back to 800.
    tower.removeSuperSkillBuff();
    EXPECT_EQ(tower.attack, 10);
    EXPECT_EQ(tower.attackCD, 800);
}

TEST_F(HeroRules, aSkillCutsEachHitBeforeItCountsThem) {
    SkillTemplateData row;
    row.num = 2;
    row.triggerNum = 3;
    SkillVo skill(row);
    skill.attack = 25999;
    // One hit of 2.5999 is cut to 2, and 2 * 2 * 3 makes 12. Cutting only the total would give 15.
    EXPECT_EQ(skill.harmTotal(), 12);
}

TEST_F(HeroRules, aMembershipCountsAsVipTwo) {
    struct Case {
        int platform, yellow, blue, qq;
        uint32_t own, vip;
        int forOffers;
    };
    // A membership lifts the level to 2 but is not added to it: 0 becomes 2 and 7 stays 7. The
    // yellow one counts on platform 1 and not on 3. On platform 2 only the level for offers rises
    // to 2 without any membership.
    for (const auto& [platform, yellow, blue, qq, own, vip, forOffers] :
         {Case{1, 1, 0, 0, 0, 2, 2}, Case{1, 1, 0, 0, 7, 7, 7}, Case{3, 1, 0, 0, 0, 0, 0}, Case{8, 0, 0, 2, 1, 2, 2},
          Case{2, 0, 0, 0, 0, 0, 2}}) {
        // All five are set in each round, so nothing is left over from the case before.
        Launch.platform = platform;
        UserData.yellowLv = yellow;
        UserData.blueLv = blue;
        UserData.qqVipLv = qq;
        UserData.ownVipLv = own;
        EXPECT_EQ(UserData.vipLv(), vip) << platform;
        EXPECT_EQ(UserData.vipLvPlatform(), forOffers) << platform;
    }
}

TEST_F(HeroRules, onlyAnOpenFormLendsItsBonus) {
    // Pairs of kind and value: 21 adds to the attack, 14 to certain towers.
    readRow("app_xingxiang.csv", {{0, "3"}, {4, "21,500|14,20|99,1"}});
    readRow("app_xingxiang.csv", {{0, "4"}, {4, "21,900"}});
    RoleData.xingXiangList()[0]->isOpen = true;
    RoleData.curXingXiangId(3);
    // This form is not open, so choosing it must not bring its 900.
    RoleData.curXingXiangId(4);
    EXPECT_EQ(RoleData.xingXiangAppend.attack, 500);
    EXPECT_EQ(RoleData.xingXiangAppend.getTowerAttack(14), 20);
    EXPECT_EQ(RoleData.xingXiangAppend.getTowerAttack(1), 0);
    BuildingTemplateData row;
    row.attack = 50;
    row.type = 4;
    // Kind 14 lends 20 % to towers of type 4, so 50 becomes 60. Type 3 gets nothing.
    EXPECT_EQ(TowerVo(row).attackTotal(), 60);
    row.type = 3;
    EXPECT_EQ(TowerVo(row).attackTotal(), 50);
}

TEST_F(HeroRules, prizesAreDescribedByTheTableOfTheirKind) {
    readRow("app_item.csv", {{0, "5"}, {1, "Đá"}, {3, "stone"}, {6, "4"}});
    readRow("app_taxLv.csv", {{0, "1"}, {1, "333"}});
    // Two pieces, ten times over, make the 20 expected below.
    const BagItemVo stone = EquipUtil::getBagItemVo({3, 5, 2}, 10);
    EXPECT_EQ(stone.name, "Đá");
    EXPECT_EQ(stone.imgKey, "prop/stone");
    EXPECT_EQ(stone.trait, 4);
    EXPECT_EQ(stone.num, 20);
    // Half of the 333 in app_taxLv is 166.5, cut to 166.
    EXPECT_EQ(EquipUtil::getBagItemVo({1, 6, 50}, 10).num, 166);  // silver follows the player's level
    EXPECT_EQ(EquipUtil::getBagItemVo({18, 1, 3}).num, 3);
    EXPECT_FALSE(EquipUtil::getItem(Long(0, 9), 0));  // a piece that nobody knows
    EXPECT_TRUE(UserData.equip.empty());
}

TEST_F(HeroRules, aFighterShinesOnlyWithTheJewelMadeForHim) {
    readRows("app_hero.csv", {{{0, "154005"}}, {{0, "254003"}, {54, "10001|10002"}}});
    const auto shines = [](int heroCode, int jewel) {
        HeroPvpBean bean;
        bean.heroCode = heroCode;
        bean.jewelryCodeId = jewel;
        // The call has to come first: it also sets the mark in the bean, which is read afterwards.
        // Both must agree.
        return HeroUtil::getPvpHeroItem(bean)->isSpecialImage && bean.isSpecialImage;
    };
    EXPECT_TRUE(shines(254003, 10002));
    EXPECT_FALSE(shines(254003, 0));
    // This hero has no jewel of his own and the fighter wears none. The two zeros must not be
    // taken for a match.
    EXPECT_FALSE(shines(154005, 0));
}

TEST_F(HeroRules, aWorldBossIsKnownByItsRow) {
    readRow("app_bossAndBoss.csv", {{0, "5"}});
    // The code 1005 leads to row 5, and the hero carries the number of the row.
    EXPECT_EQ(HeroUtil::getSuperBossVo(1005)->heroCode, 5);
}

TEST_F(HeroRules, towerGuardsGrowByFloorsAndShowWholeFigures) {
    readRow("app_towerHerolist.csv", {{0, "7"}, {6, "15099"}});
    readRow("app_towerGrowth.csv", {{0, "3"}, {3, "123"}, {12, "100"}});
    ThousandTowerData.battleLevel = 120;
    HeroPvpBean bean;
    bean.heroCode = 7;
    bean.trait = 5;
    bean.attack = 20000;
    const HeroRef guard = HeroUtil::getThousandTowerVo(bean);
    EXPECT_EQ(guard->trait, 4);
    // 15099 + 246 is 15345, shown as 15300. What is missing from the 20000 in the bean goes into
    // attackPvpAdd, so the two together still make 20000.
    EXPECT_EQ(guard->attack, 15300);  // twenty floors above the hundredth add 246
    EXPECT_EQ(guard->attackPvpAdd, 4700);
}
