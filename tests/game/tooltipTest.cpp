/*
 * Checks the wording of tooltips for gear, suits, jewelry, items, heroes, bonds, skills and lord
 * forms. A test writes the table rows it needs, builds its objects from them and compares the
 * finished tip. plain() strips the markup so that wording can be compared alone, while colours are
 * looked for in the raw text. Attack is stored in hundredths, and the tips differ in rounding it:
 * gear goes up, suits and jewelry cut down, the lord's tip keeps the fraction. The labels and
 * RoleData are globals, which the fixture empties when it goes.
 */
#include <regex>

#include "../csvRows.h"
#include "base/lang.h"
#include "data/battlefieldSkill.h"
#include "globals/constObject.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/equipTexts.h"
#include "util/equipTooltips.h"
#include "util/growthPreview.h"
#include "util/heroTooltips.h"
#include "util/itemTooltips.h"
#include "util/lordForms.h"
#include "util/skillUtil.h"
#include "vo/equipAppend.h"

namespace {

class Tooltips : public GameDataTest {
protected:
    Tooltips() {
        LangManager.langPackage = {{"name", "Tên "},
                                   {"type", "Loại "},
                                   {"putLevel", "Cấp mang "},
                                   {"equipWeapon", "Kiếm"},
                                   {"all", "tất cả"},
                                   {"arrowHero", "Cung"},
                                   {"magicHero", "Phép"},
                                   {"strongLevel", "CH "},
                                   {"godStarLevel", "Sao "},
                                   {"attack", "Công "},
                                   {"attackSpeed", "Tốc "},
                                   {"range", "Tầm "},
                                   {"addBlood", "Máu "},
                                   {"blood", "Máu "},
                                   {"hallowlevel", "Thánh "},
                                   {"hallowGrade", "Bậc "},
                                   {"godOfferingLevel", "Hiến "},
                                   {"levelAdd", "mỗi cấp "},
                                   {"heroPost", "Chức "},
                                   {"hurt", "Sát thương "},
                                   {"desc", "Mô tả "}};
    }
    ~Tooltips() override {
        LangManager = {};
        RoleData = {};
    }
    // Breaks are replaced first, because the second pattern matches a break tag as well and would
    // delete it.
    static std::string plain(const std::string& html) {  // as it reads, with "|" for a line break
        return std::regex_replace(std::regex_replace(html, std::regex("<br>"), "|"), std::regex("<[^>]*>"), "");
    }
    // The row is written before the equip with its code is built. Cells in more override the
    // defaults by column, so a test names only what differs. Column 12 is the attack: 1250 is 12.5
    // and reads 13.
    static EquipVo sword(const Cells& more = {}, int packedLevel = 0) {
        Cells row{{0, "200100"}, {1, "Gươm"}, {4, "1"}, {5, "1|3"}, {6, "4"}, {7, "1"}, {8, "20"}, {12, "1250"}};
        for (const auto& [column, text] : more) row[column] = text;
        readRow("app_equip.csv", row);
        EquipVo equip(200100);
        equip.readLevel(packedLevel);
        equip.invalidateAttack();
        return equip;
    }
};

}  // namespace

TEST_F(Tooltips, equipmentTellsHowFarItHasBeenRaised) {
    const std::string head = "Tên Gươm|Loại Kiếm (Cung、Phép)|Cấp mang 20|";
    struct Case {
        const char* godType;
        int level;
        std::string shown, colour;
    };
    // The last three digits of the packed number are the CH level, and those above them choose the
    // line before it: 1'500'007 gives five stars and CH 7, 1'014'000 an offering of 14 and CH 0.
    for (const auto& [godType, level, shown, colour] :
         {Case{"0", 7, "CH 7|Công 13", colorStr(4)}, Case{"1", 1'500'007, "Sao ★★★★★|CH 7|Công 13", "f76300"},
          Case{"1", 1'000'000, "Sao ★★★★★★★★★★|CH 0|Công 13", "FFD800"},
          Case{"1", 1'014'000, "Hiến +14|CH 0|Công 13", "FFD800"},
          Case{"1", 1'026'000, "Thánh +2|Bậc 2|CH 0|Công 13", colorStr(9)}}) {
        const std::string tip = EquipUtil::getEquipTooltip(sword({{24, godType}}, level));
        EXPECT_EQ(plain(tip), head + shown);
        EXPECT_NE(tip.find(colour), std::string::npos) << shown;
    }
    EXPECT_EQ(plain(EquipUtil::getEquipStrongTip(sword({{24, "1"}}, 1'026'000), " (mới)")),
              "Tên Gươm (mới)|Loại Kiếm (Cung、Phép)|Cấp mang 20|Thánh 2|Bậc 2|CH 0|Công 13");
}

TEST_F(Tooltips, suitsShowWhatIsReachedAndWhatIsNot) {
    // The code of a suit row is the suit type times 100 plus the number of pieces, so 702 and 704
    // are steps of type 7. The fraction is cut: an attack of 50 reads 0.
    readRows("app_suit.csv", {{{0, "702"}, {1, "Rồng"}, {4, "50"}}, {{0, "704"}, {4, "300"}, {5, "20"}}});
    readRows("app_refinedSuit.csv",
             {{{1, "7"}, {2, "0"}, {3, "2"}, {4, "1250"}}, {{1, "7"}, {2, "1"}, {3, "2"}, {4, "57"}}});
    EquipVo equip = sword({{27, "7"}});
    EquipAppend wearer;
    wearer.addSuitType(7);
    wearer.addSuitType(7);
    // Offerings of 1 and 3 make the whole set +1, which both pieces have. The rows for 0 and 1 add
    // up: 1250 + 57 = 1307, shown as 13.07.
    for (const int offering : {1, 3}) wearer.addSoulSuitType(7, offering);
    wearer.invalidateSuit();
    equip.updateSuitState(&wearer);
    const std::string tip = EquipUtil::getSuitTooltip(equip);
    EXPECT_EQ(plain(tip), "|Rồng|(2 món)|Công 0|(4 món)|Công 3  Tốc 20");
    EXPECT_LT(tip.find("#00FF00"), tip.find("#999999"));
    EXPECT_EQ(plain(EquipUtil::getSoulSuitTooltip(equip)), "|Rồng Hồn Cấp|toàn bộ Hồn Cấp +1|Công 13.07");
    equip.updateSuitState();  // taken off
    EXPECT_EQ(EquipUtil::getSuitTooltip(equip).find("#00FF00"), std::string::npos);
}

TEST_F(Tooltips, jewelryNamesThisDegreeTheNextAndItsPotential) {
    // The two empty pairs come first and hold the beginning of the line.
    readRows(
        "app_jewelry.csv",
        {{{0, "10001"}, {1, "Ngọc"}, {4, "5"}, {30, "1"}, {31, "250"}, {32, "5"}, {33, "25"}, {34, "10"}, {35, "7"}},
         {{0, "10002"}, {4, "5"}, {30, "1"}, {31, "400"}}});
    readRow("app_jewelryPotential.csv", {{0, "10001"}, {1, "1"}, {2, "1"}});
    EquipVo jewel(10001);
    const std::string tip = plain(EquipUtil::getEquipTooltip(jewel));
    EXPECT_NE(tip.find("||[Cấp hiện tại +]  Công：2|Né：2%  ST pve：7||[Cấp tiếp theo +]"), std::string::npos) << tip;
    EXPECT_TRUE(tip.ends_with("|Tiềm năng 0 / 5 (Chuyên dụng)|Chưa kích hoạt")) << tip;
}

TEST_F(Tooltips, itemsSayWhatTheyAreWorth) {
    // sword() also writes row 200100, so it has to run before getBagItemVo asks for that code.
    const std::string whole = EquipUtil::getEquipTooltip(sword());
    EXPECT_EQ(BagItemUtil::getPrizeToolTip(EquipUtil::getBagItemVo({2, 200100, 1})), whole);
    readRow("app_sysScore.csv", {{0, "1"}, {1, "Bạc"}});
    readRow("app_item.csv", {{0, "5"}, {1, "Đá"}, {2, "Cứng"}, {9, "1"}, {11, "1"}, {12, "1"}, {13, "50"}});
    const PropVo stone = EquipUtil::getPropVo(5);
    EXPECT_EQ(plain(BagItemUtil::getPrizeToolTip(stone)), "Tên Đá|Mô tả Cứng");
    EXPECT_EQ(plain(BagItemUtil::getBagItemToolTip(stone)), "Tên Đá|Mô tả Cứng|Giá bán: Bạc * 50");
}

TEST_F(Tooltips, previewsShowTheStepAhead) {
    // Column 17 is the attack gained per level: 1250 + 3 * 100 = 1550 reads 16, and 1650 at the
    // next level reads 17. The speed in column 14 does not grow, so it shows the same number
    // twice.
    const auto lines = EquipUtil::getAttriStrong(sword({{17, "100"}, {14, "8"}}, 3));
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_EQ(lines[0].value, "16 → 17");
    EXPECT_EQ(lines[1].value, "8 → 8");

    const auto changes = EquipUtil::getChange({.attack = 500}, {.attack = 600, .speed = 1});
    ASSERT_EQ(changes.size(), 2u);
    EXPECT_EQ(changes[1].value, "0 → 1") << "a piece that it becomes may bring what it lacked";

    readRow("app_zhugongStarUp.csv", {{0, "7"}, {23, "2"}, {24, "2.5"}});
    EXPECT_EQ(EquipUtil::getAttriStrong(EquipVo(7, true)).back().value, "2.5% → 2.5%");

    readRow("app_battlefieldSkill.csv", {{0, "11"}});
    // This is a copy, so the table's own row 11 keeps a cooldown of 0. Code 11 has no row 12 and
    // shows its 1500 ms alone as 1.5; code 10 finds row 11 ahead of it and shows 1.5 → 0.
    BattlefieldSkillTemplateData skill = *battleFieldSkillData().find(11);
    skill.cooldown = 1500;
    EXPECT_EQ(EquipUtil::getBattleFieldSkill(skill)[3].value, "1.5");  // the last level
    skill.code = 10;
    EXPECT_EQ(EquipUtil::getBattleFieldSkill(skill)[3].value, "1.5 → 0");
}

TEST_F(Tooltips, heroesShowTheirBonusesInFights) {
    HeroVo hero;
    hero.name = "Phi";
    hero.postName = "Tướng";
    hero.level = 30;
    hero.attack = 100'001;
    hero.speed = 50;
    hero.hp = 200'000;
    hero.attackPvpAdd = -250;
    hero.hpPvpAdd = 700;
    // Fractions go up to the next whole number: 100'001 is 1000.01 and reads 1001, and -250 reads
    // -2. Speed is shown as it stands.
    EXPECT_EQ(plain(HeroUtil::getHeroFightTooltip(hero, true)),
              "Tên Phi Lv30|Chức Tướng||Công 1001 -2|Tốc 50|Máu 2000 +7");
    RoleOtherVo lord;
    lord.attack = 12345;
    lord.hpPvpAdd = 99;
    EXPECT_EQ(plain(HeroUtil::getRoleTooltip(lord)), "Công 123.45|Tốc 0|Máu 0");
    EXPECT_EQ(HeroUtil::getBaseAttriColorNumStr(705, 10), "705");
    EXPECT_EQ(plain(HeroUtil::getBaseAttriColorNumStr(910, 10)), "910");
    // The digits are the same as above once tags are gone, so a difference in the raw text means
    // that 910 is coloured.
    EXPECT_NE(HeroUtil::getBaseAttriColorNumStr(910, 10), "910");
}

TEST_F(Tooltips, bondsFallBackToTheirLowestGrade) {
    // From column 10 on, groups of three hold grade, kind and value. Grade 5 has no group, so
    // grade 3 is used and its 250 replaces {1} as 2. Taking the first group instead would show 9.
    readRow("app_comboSuit.csv", {{0, "9"},
                                  {1, "Đào Viên"},
                                  {2, "Công +{1}"},
                                  {10, "4"},
                                  {11, "1"},
                                  {12, "900"},
                                  {13, "3"},
                                  {14, "1"},
                                  {15, "250"}});
    const std::string tip = HeroUtil::getQingYuanTips(
        {{.id = 9, .state = 1, .grade = 5, .list = {}}, {.id = 8, .state = 0, .grade = 0, .list = {}}});
    EXPECT_EQ(plain(tip), "Kim Lan: Đào Viên|Mô Tả: Công +2||");
}

TEST_F(Tooltips, skillsCountTheirHits) {
    readRow("app_skill.csv", {{0, "5"}, {1, "Lửa"}});
    SkillVo skill = *SkillUtil::createSkillData(5);
    skill.triggerNum = 3;
    skill.attack = 123'456;
    // One hit is cut to a whole number before it is multiplied: 123'456 becomes 12, and 12 * 3 =
    // 36. The parade tip below takes its 12 unscaled.
    EXPECT_EQ(plain(SkillUtil::getInPveSkillTip(skill, "Phi", 1)).find("Tên Lửa|Sát thương 36（12*3）|"), 0u);
    skill.attack = 12;
    EXPECT_EQ(plain(SkillUtil::getInParadePveSkillTip(skill, 1)).find("Tên Lửa|Sát thương 36（12*3）|"), 0u);
    EXPECT_FALSE(SkillUtil::createSkillData(6));
}

TEST_F(Tooltips, formsSayWhatTheyStillNeed) {
    LangManager.langPackage["zhu_gong_zhangJie"] = "{1}-{2}/{3}-{4}";
    LangManager.langPackage["zhu_gong_yinLiang"] = "{1}/{2}";
    LangManager.langPackage["wan"] = "vạn";
    readRow("app_item.csv", {{0, "5"}, {1, "Đá"}});
    RoleXingXiangVo form;
    form.openCondition = "15,400|1,1000000|16,3,5,5";
    // A chapter has 200 waves and keeps its last one: 399 reads 2-199, and 400 reads 2-200, not
    // 3-0.
    UserData.maxWaveId = 399;
    UserData.silver = 250'000;
    PropVo stone;
    stone.codeId = 5;
    stone.num = 4;
    RoleData.proDataArr = {stone};
    EXPECT_EQ(plain(HeroUtil::getOpenFigureCondition(form)), "：|2-199/2-200|25vạn/1000000|Đá  4/5|");
    EXPECT_FALSE(HeroUtil::canOpenXingXiang(form));
    UserData.maxWaveId = 400;
    UserData.silver = 1'200'000;
    // A second stack of four makes eight, as stacks of one item are added up. What is held is
    // shown no higher than what is needed, so 8 reads 5/5 and 1'200'000 silver reads 100vạn.
    RoleData.proDataArr.push_back(stone);
    EXPECT_EQ(plain(HeroUtil::getOpenFigureCondition(form)), "：|2-200/2-200|100vạn/1000000|Đá  5/5|");
    EXPECT_TRUE(HeroUtil::canOpenXingXiang(form));
    form.openCondition = "22";  // the server alone opens it
    EXPECT_FALSE(HeroUtil::canOpenXingXiang(form));
}
