/*
 * Tests rules around the lord that need no window: which soldiers are listed and how many a hero
 * may lead, which banner can be worn, who stands for a suit, and how server replies are read. Most
 * tests call a rule function directly on small made-up data. Soldier rows and the player's data
 * are shared globals, so the fixture empties them after each test.
 */
#include <gtest/gtest.h>

#include "../fakeNetwork.h"
#include "com/zolt/events/eventManager.h"
#include "data/soldier.h"
#include "data/suit.h"
#include "globals/userData.h"
#include "net/message/commander.h"
#include "net/message/improveAct.h"
#include "net/message/jewelry.h"
#include "net/message/lordGrowth.h"
#include "net/message/specialEquip.h"
#include "net/serviceManager.h"
#include "numbers.h"
#include "ui/panel/newComboSuit/suitMembers.h"
#include "ui/panel/vexil/vexilRules.h"
#include "util/soldierUtil.h"

namespace {

class LordRules : public testing::Test {
protected:
    static void soldiers(std::initializer_list<std::string> rows) {
        for (const auto& row : rows) TableFile::named("app_soldier.csv")->read(Row(row));
    }
    static VexilVo banner(int64_t id, int addType) {
        VexilVo made(0);
        made.id = Long::of(id);
        made.addType = addType;
        return made;
    }
    void TearDown() override {
        TableFile::named("app_soldier.csv")->clear();
        UserData = {};
    }
};

TEST_F(LordRules, aKindOfSoldiersIsListedAtItsHighestOwnedLevelAndBeforeThoseNotActivated) {
    // Kind 1101 is owned at 110103 and 110105 and is listed once, as 110105. Kind 1102 is not
    // owned and is listed behind it by its first row, 110201. The code 999901 has no row and drops
    // out, and 220101 belongs to type 2.
    soldiers({R"("110101","a","1","2")", R"("110103","a","1","2")", R"("110105","a","1","2")",
              R"("110201","b","1","5")", R"("110202","b","1","5")", R"("220101","c","2","5")"});
    const auto owned = SoldierUtil::soldiersOf({{{110103, 1, 9}, {110105, 1, 9}, {999901, 1, 9}}});
    std::vector<int> codes;
    for (const auto& kind : SoldierUtil::getSoldierDataByType(1, owned)) codes.push_back(kind.code());
    EXPECT_EQ(codes, (std::vector{110105, 110201}));
}

TEST_F(LordRules, aHeroLeadsWhatReserveAndAbilityAllowAndNeverLessThanNone) {
    std::string blanks;
    // Fills columns 1 to 23, so that the cost of a soldier lands in column 24.
    for (int column = 1; column < 24; ++column) blanks += ",\"\"";
    soldiers({R"("110101")" + blanks + R"(,"3")", R"("110201")" + blanks + R"(,"0")"});
    // A soldier costs 3, so an ability of 6 allows 2. An ability of 60 would allow 20, but the two
    // numbers 2 and 3 limit it to 5. A negative ability gives 0, and a cost of 0 must not be
    // divided by.
    EXPECT_EQ(SoldierUtil::mostToLead({110101, 2, 3}, 6), 2);
    EXPECT_EQ(SoldierUtil::mostToLead({110101, 2, 3}, 60), 5);
    EXPECT_EQ(SoldierUtil::mostToLead({110101, 2, 3}, -7), 0);
    EXPECT_EQ(SoldierUtil::mostToLead({110201, 2, 3}, 0), 5);  // costs nothing
}

TEST(LordReplies, areReadInTheServersOrder) {
    // Ids take two numbers, the high half first, so 0, 9 is id 9. A list begins with its length,
    // as the 1 before 1003 in the next reply.
    const auto seal = readFrom<GC_CommanderSeal_InfoMessage>({0, 9, 105, 40, 3, 8004, 65});
    EXPECT_EQ(std::tuple(seal.commanderSealId.low, seal.code, seal.exp, seal.materialCode, seal.materialNum),
              std::tuple(9u, 105, 40, 8004, 65));
    const auto skills = readFrom<GC_LordPvpSkillLoadMessage>({1001, 1, 1003, 0});
    EXPECT_EQ(std::tuple(skills.curPvpSkill, skills.dataProvider.at(0).skillId), std::tuple(1001, 1003));
    // The element is copied out, since the message it belongs to is gone at the end of this line.
    const auto goal = readFrom<GC_ImproveAct_InfoMessage>({1, 1, 7, 5573, 3, 2}).dataProvider.at(0);
    EXPECT_EQ(std::tuple(goal.aid, goal.gid, goal.needNum, goal.state), std::tuple(7, 5573, 3, 2));
    const auto jewel = readFrom<GC_Jewelry_ActivationMessage>({0, 9, 1, 1, 3, 250});
    EXPECT_EQ(std::tuple(jewel.state, jewel.jewelryInfo.at(0).pos, jewel.jewelryInfo.at(0).value),
              std::tuple(1, 3, 250));
    const auto stack = readFrom<GC_SpecialEquip_MaterialMessage>({1, 0, 9, 25, 10930, 80}).itemList.at(0);
    EXPECT_EQ(std::tuple(stack.itemType, stack.itemCode, stack.itemNum), std::tuple(25, 10930, 80));
}

TEST_F(LordRules, aBannerReplacesTheOneWithItsBonusOrNeedsAFreePlace) {
    std::vector<VexilVo> worn;
    // Six banners with ids and bonuses 1 to 6 fill all places.
    for (int i = 1; i <= 6; ++i) worn.push_back(banner(i, i));
    EXPECT_EQ(VexilRules::wearing(banner(9, 4), worn).replaces, Long::of(int64_t{4}));
    EXPECT_EQ(VexilRules::wearing(banner(9, 7), worn).refusal, "vexil_unsnatchFlag");
    // Being worn already is decided before the bonus: id 5 is refused although its bonus 1 matches
    // a worn banner.
    EXPECT_EQ(VexilRules::wearing(banner(5, 1), worn).refusal, "vexil_flagEquip");
    worn.pop_back();
    // With five worn there is a free place, and an empty refusal means that the banner may be put
    // on.
    EXPECT_EQ(VexilRules::wearing(banner(9, 7), worn).refusal, "");
}

TEST_F(LordRules, aSuitShowsItsHeroForHisOwnGroupAndWhatIsMissingLast) {
    for (const int code : {21, 22, 32}) UserData.hero.emplace_back(std::make_shared<HeroVo>())->heroCode = code;
    ComboSuitTemplateData suit;
    suit.type = 10;
    // Each group yields one member. In the second both 21 and 22 are owned, but 21 is the hero
    // asked about and is taken. The third gives 32, the only one owned. The first has nobody, so
    // it shows 11 as missing and moves to the end.
    suit.items = {{"12", "11"}, {"21", "22"}, {"31", "32"}};
    EXPECT_EQ(suitMembers(suit, *UserData.hero[0]), (std::vector<SuitMember>{{21, true}, {32, true}, {11, false}}));
}

TEST_F(LordRules, theTowerOfAHeroHearsOfElementsThatStrengthenHim) {
    UserData.hero.push_back(std::make_shared<HeroVo>());
    int told = 0;
    Life life;
    // The listener lasts as long as life, which is declared after told and so ends before it.
    EventManager::addEventListener(GameEvent::HERO_DATA_CHANGE, life, [&] { ++told; });
    FakeNetwork network;
    send(CG_GET_WXINFOMessage{});
    // Answers the first request sent. The reply must raise the hero event exactly once.
    network.reply(0, Reply().id(GC_GET_WXINFOMessage::type).ints({1000, 1, 11, 2, 0, 1, 600}));
    EXPECT_EQ(told, 1);
}

}  // namespace
