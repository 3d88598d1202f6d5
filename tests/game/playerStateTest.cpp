/*
 * Checks the player's own figures as the server's messages build them up: heroes, equipment,
 * horses, stacks of items and the purse. Some messages bring a whole list and others a single
 * change, and both write the same UserData and RoleData. Many tests therefore send several
 * requests and answer them in a chosen order, to see that a change is neither lost nor counted
 * twice. Where the order leaves a doubt, the client has to ask the server again once things are
 * quiet, which the tests reach by letting 5000 ms pass.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "com/zolt/events/eventManager.h"
#include "frames.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/heroForm.h"
#include "net/message/horse.h"
#include "net/message/legend.h"
#include "net/message/polySoul.h"
#include "net/message/purse.h"
#include "net/message/pvpMap.h"
#include "net/message/role.h"
#include "net/serviceManager.h"
#include "util/equipPool.h"
#include "util/equipUtil.h"
#include "util/heldWhenAsked.h"
#include "util/heroUtil.h"
#include "util/horseUtil.h"
#include "util/purse.h"

namespace {

class PlayerState : public GameDataTest {
protected:
    // RoleData is shared by all tests, so stacks left in it would be counted in the next one.
    ~PlayerState() override { RoleData = {}; }

    static Long id(int number) { return Long::of(int64_t{number}); }
    static HeroBean bean(int id, int code, int level = 1, int trait = 1) {
        HeroBean hero;
        // The parameter `id` hides the function of that name, hence the class in front; the
        // helpers below do the same.
        hero.heroId = PlayerState::id(id);
        hero.heroCode = code;
        hero.level = level;
        hero.trait = trait;
        return hero;
    }
    // A wearer of 0 means that nobody wears the piece.
    static EquipItemBean equip(int id, int code, int place, int wearer = 0) {
        EquipItemBean bean;
        bean.id = PlayerState::id(id);
        bean.code = code;
        bean.place = place;
        bean.heroId = PlayerState::id(wearer);
        return bean;
    }
    static HorseBean horse(int id, int code, int rider = 0) {
        HorseBean bean;
        bean.id = PlayerState::id(id);
        bean.code = code;
        bean.heroId = PlayerState::id(rider);
        return bean;
    }

    FakeNetwork network;
};

}  // namespace

// The first reply creates hero 1, the second adds hero 2, and the third updates hero 1 in place.
// The skin 9 arrives in the list behind the heroes.
TEST_F(PlayerState, theHeroListAddsUpdatesAndSorts) {
    readRows("app_hero.csv", {{{0, "154005"}, {3, "5"}}, {{0, "254003"}, {3, "7"}}});
    arrives(GC_Loading_HeroMessage{{bean(1, 154005, 30)}, {{id(1), 9, 1}}});
    ASSERT_EQ(UserData.hero.size(), 1u);
    EXPECT_EQ(UserData.hero[0]->skinID(), 9);
    EXPECT_FALSE(UserData.hero[0]->isShowSkin);

    arrives(GC_Loading_HeroMessage{{bean(2, 254003)}, {}});
    arrives(GC_Loading_HeroMessage{{bean(1, 254003, 31)}, {}});  // this reply never changes the form of a known hero
    ASSERT_EQ(UserData.hero.size(), 2u);
    // Hero 2 stands first in spite of its lower level: its row has 7 in column 3 against 5 for the
    // other.
    EXPECT_EQ(UserData.hero[0]->heroCode, 254003);
    EXPECT_EQ(UserData.hero[1]->heroCode, 154005);
    EXPECT_EQ(UserData.hero[1]->level, 31);

    // An upgraded hero's code is larger by this amount: 1154005 - 1000000 leads back to 154005,
    // whose upgrade row gives the new name.
    readRow("app_global.csv", {{0, "794"}, {1, "1000000"}});
    readRow("app_heroUpgrade.csv", {{0, "154005"}, {1, "up"}, {2, "Thần"}});
    arrives(GC_Hero_UpGradeMessage{{{id(1), 1154005}}});
    EXPECT_EQ(UserData.hero[1]->grade, 10);
    EXPECT_EQ(UserData.hero[1]->name, "Thần");
}

// The last four bytes of the body are the count of the empty list of bonds. Without them the hero
// still has to be read, and the reader must not run on into the second message of the same reply.
TEST_F(PlayerState, heroesComeAlsoWithoutTheirBonds) {
    Reply reply;
    for (const int hero : {1, 2}) {
        const Bytes body = bodyOf(GC_Loading_HeroMessage{{bean(hero, 154005)}, {}}).bytes();
        reply.id(GC_Loading_HeroMessage::type).ints({1000}).writeBytes(std::span(body).first(body.size() - 4));
    }
    send(CG_Loading_HeroMessage{});
    network.reply(0, reply);
    EXPECT_EQ(UserData.hero.size(), 2u);
}

TEST_F(PlayerState, afterALostAnswerTheListTellsWhoHasGoneOrBeenRaised) {
    readRows("app_hero.csv", {{{0, "154005"}, {3, "5"}}, {{0, "156005"}, {3, "6"}}, {{0, "254003"}, {3, "3"}}});
    arrives(GC_Loading_HeroMessage{{bean(1, 154005), bean(2, 254003), bean(3, 254003)}, {}});
    readRow("app_global.csv", {{0, "794"}, {1, "1000000"}});  // what the code of an upgraded hero has more
    // What was held when the list was asked for. Only heroes named here can be missed in the
    // answer, and a changed code tells of a raise whose own reply was lost.
    const HeroesAsked asked{{{id(1), 154005}, {id(2), 254003}, {id(3), 254003}}};
    arrives(GC_Loading_HeroMessage{{bean(4, 254003)}, {}});  // whom the list on its way can't know
    arrives(GC_Loading_HeroMessage{{bean(1, 156005), bean(3, 1254003)}, {}}, {.carried = {asked}});
    // Heroes 1, 3 and 4 are left. Hero 2 was asked about and isn't in the list, so it has gone;
    // hero 4 isn't there either but came after the question.
    ASSERT_EQ(UserData.hero.size(), 3u);
    EXPECT_EQ(HeroUtil::getHeroByHeroID(id(1))->grade, 6);
    EXPECT_TRUE(HeroUtil::getHeroByHeroID(id(3))->isUpgrade);
    EXPECT_FALSE(HeroUtil::getHeroByHeroID(id(2)));
}

// A piece's place and hero in the list decide who gets its attack. Column 12 holds the attack, so
// 700 + 50 make the 750 below.
TEST_F(PlayerState, theEquipmentListSaysWhoWearsWhat) {
    readRow("app_hero.csv", {{0, "154005"}});
    readRows("app_equip.csv", {{{0, "200100"}, {4, "1"}, {7, "1"}, {12, "700"}},
                               {{0, "200200"}, {4, "2"}, {7, "1"}, {12, "50"}},
                               {{0, "99999"}, {4, "3"}, {7, "1"}}});
    readRow("app_jewelry.csv", {{0, "10001"}, {4, "5"}, {7, "1"}});
    const HeroRef hero = HeroUtil::getItem(id(1), 154005);
    GC_Send_Bag_ListMessage list;
    list.dataProvider = {equip(10, 200100, 3, 1), equip(11, 200200, 5, 1), equip(12, 99999, 1), equip(13, 10001, 1),
                         equip(14, 777, 1)};
    // The entry for 99 belongs to no piece in the list and must do no harm.
    list.jewelryList = {{id(13), 1, {0, 0, 150}}, {id(99), 1, {}}};
    arrives(list);
    EXPECT_EQ(UserData.equip.size(), 4u);  // one code has no row
    EXPECT_EQ(hero->attackTotal(), 750);
    // The row puts this piece at 2 while it lies in the bag; worn, it stands at 8. Taking it off
    // below brings the 2 back.
    EXPECT_EQ(EquipUtil::getEquipByID(id(11))->position, 8);
    EXPECT_EQ(EquipUtil::getEquipByID(id(13))->activeList[2], 150);
    // Each use picks its own pieces from the same list: two to put on, three to strengthen and the
    // one jewel.
    EXPECT_EQ(EquipUtil::listedFor(EquipUtil::EquipUse::putOn, list).size(), 2u);
    EXPECT_EQ(EquipUtil::listedFor(EquipUtil::EquipUse::strengthen, list).size(), 3u);
    EXPECT_EQ(EquipUtil::listedFor(EquipUtil::EquipUse::jewelry, list).size(), 1u);

    // The same pieces now come without a hero, and he has to lose both attacks though no message
    // says that they were taken off.
    list.dataProvider = {equip(10, 200100, 1), equip(11, 200200, 1)};  // taken off elsewhere
    arrives(list);
    EXPECT_EQ(hero->attackTotal(), 0);
    EXPECT_EQ(EquipUtil::getEquipByID(id(11))->position, 2);
}

// A list takes pieces away only if it carries what was held at the time of asking. The plain list
// therefore just adds piece 12.
TEST_F(PlayerState, afterALostAnswerTheListTellsWhichEquipmentHasGone) {
    readRow("app_hero.csv", {{0, "154005"}});
    readRow("app_equip.csv", {{0, "200100"}, {4, "1"}, {7, "1"}, {12, "700"}});
    const HeroRef hero = HeroUtil::getItem(id(1), 154005);
    const auto list = [](std::vector<EquipItemBean> pieces) {
        GC_Send_Bag_ListMessage message;
        message.dataProvider = std::move(pieces);
        return message;
    };
    arrives(list({equip(10, 200100, 3, 1), equip(11, 200100, 1)}));
    const EquipmentAsked asked{{id(10), id(11)}};
    arrives(list({equip(12, 200100, 1)}));  // gained since it was asked
    EXPECT_EQ(UserData.equip.size(), 3u) << "a page of the bag says nothing of the others";
    // Piece 10 was asked about and is missing, so it goes and its attack with it. Piece 12 is
    // missing as well but wasn't asked about, so it stays beside 11.
    arrives(list({equip(11, 200100, 1)}), {.carried = {asked}});
    EXPECT_EQ(UserData.equip.size(), 2u);
    EXPECT_FALSE(EquipUtil::getEquipByID(id(10)));
    EXPECT_EQ(hero->attackTotal(), 0);
}

// These two replies don't say which pieces were spent, so the client has to fetch the bag. Exactly
// one request may result, and the answers at the end leave the network empty for the second case.
TEST_F(PlayerState, equipmentThatIsUsedUpWithoutBeingNamedIsAskedFor) {
    for (const Call& usedUp : {Call([] { arrives(GC_LegendEquip_RecoverOptMessage{}); }),
                               Call([] { arrives(GC_TreasurePavilion_Ornament_BackItemMessage{}); })}) {
        usedUp();
        std::vector<int> asked;
        for (size_t i = 0; i < network.open.size(); ++i) asked.push_back(network.type(i));
        EXPECT_EQ(std::ranges::count(asked, CG_Get_Bag_ListMessage::type), 1);
        while (!network.open.empty()) network.reply(0, Reply());
    }
}

// The answer still lists the piece, but its request went out before the sale and it is outdated,
// so the piece stays away. The same answer to a request sent after the sale is believed, and the
// piece is back.
TEST_F(PlayerState, aListAskedForBeforeASaleBringsNothingBack) {
    readRow("app_equip.csv", {{0, "200100"}, {4, "1"}, {7, "1"}});
    GC_Send_Bag_ListMessage list;
    list.dataProvider = {equip(10, 200100, 1)};
    Reply answer = Reply().id(GC_Send_Bag_ListMessage::type).ints({1000});
    answer.writeBytes(bodyOf(list).bytes());
    arrives(list);
    while (!network.open.empty()) network.reply(0, Reply());  // what the list has led to
    send(CG_Get_Bag_ListMessage{});
    arrives(GC_Sell_BagMessage{id(10), BagItemType::EQUIPMENT, 0});
    for (const size_t held : {0u, 1u}) {
        network.reply(0, answer);
        EXPECT_EQ(UserData.equip.size(), held);
        send(CG_Get_Bag_ListMessage{});
    }
}

// The hero's column 37 names suit 9, which gives 50 attack with horse 5702. Horse 5701 starts at
// 100 and grows by 10 a level, so level 3 makes 100 + 2 * 10 = 120.
TEST_F(PlayerState, aHeroRidesOneHorseAndLosesItsBonusWithIt) {
    readRow("app_comboSuit.csv", {{0, "9"}, {3, "2"}, {4, "5702"}, {10, "0"}, {11, "1"}, {12, "50"}});
    readRow("app_hero.csv", {{0, "154005"}, {37, "9"}});
    readRows("app_equip.csv", {{{0, "5701"}, {4, "7"}, {12, "100"}, {17, "10"}}, {{0, "5702"}, {4, "7"}, {12, "300"}}});
    const HeroRef hero = HeroUtil::getItem(id(1), 154005);
    GC_getHorseInfosMessage list;
    list.horses = {horse(20, 5701, 1), horse(21, 5702)};
    arrives(list);
    EXPECT_EQ(hero->attackTotal(), 100);
    GC_improveHorseMessage grown;
    grown.id = id(20);
    grown.lv = 3;
    arrives(grown);
    EXPECT_EQ(hero->attackTotal(), 120);
    EXPECT_EQ(network.type(0), CG_getHorseInfosMessage::type);  // which horses has it cost?
    // The new horse replaces the old one instead of joining it: 300 + 50 for the bond make 350,
    // and 5701 is free again.
    arrives(GC_On_HorseMessage{id(21), id(1)});
    EXPECT_EQ(hero->attackTotal(), 350);  // and its bond with that horse
    EXPECT_EQ(HorseUtil::freeHorses().at(0)->codeId, 5701);
    // An empty list means that he has no horses, so the attack and the bond end together.
    arrives(GC_getHorseInfosMessage{});
    EXPECT_EQ(hero->attackTotal(), 0);
    EXPECT_FALSE(HorseUtil::hadHorseOn(id(1)));
}

// The later request is answered first and brings both horses. The answer to the earlier one knows
// just one of them, and must not remove the other.
TEST_F(PlayerState, anOlderListOfHorsesTakesNoneAway) {
    const auto listing = [](std::vector<HorseBean> horses) {
        GC_getHorseInfosMessage list;
        list.horses = std::move(horses);
        Reply answer = Reply().id(list.type).ints({1000});
        answer.writeBytes(bodyOf(list).bytes());
        return answer;
    };
    send(CG_getHorseInfosMessage{});
    send(CG_HorseBagMessage{1});
    network.reply(1, listing({horse(20, 5701), horse(21, 5702)}));  // it has brought them
    arrives(GC_freshHorseMessage{});
    network.reply(0, listing({horse(20, 5701)}));
    EXPECT_EQ(UserData.horse.size(), 2);
    // Both requests sent above are answered by now, so this one is the client's own, and its newer
    // list counts.
    network.reply(0, listing({horse(20, 5701), horse(21, 5702), horse(22, 5703)}));  // the one just caught
    EXPECT_EQ(UserData.horse.size(), 3);
}

// Taking 5 from stacks of 3 and 4 touches both. The listener must be called once, with 7 - 5 = 2,
// and not in between, when only the first stack has paid.
TEST_F(PlayerState, whatTwoStacksPayIsToldOnceAllIsBooked) {
    for (const int num : {3, 4}) {
        PropVo stack;
        stack.codeId = 5;
        stack.num = num;
        RoleData.proDataArr.push_back(stack);
    }
    std::vector<int> left;
    // Declared after `left`, so it ends first and the listener can't outlive what it writes to.
    Life life;
    onHoldingsChange(life, [&] { left.push_back(RoleData.itemCount(5)); });
    changeItems(5, -5);
    EXPECT_EQ(left, std::vector{2});
}

// The server may tell a sale as what is left, as a cost, or as both in either order. All three
// answers mean the same 3 pieces: 99 + 2 = 101. Counting the cost as well would give 98.
TEST_F(PlayerState, aSaleTakesFromItsStackOnceAlsoWhereItsCostIsToldToo) {
    const GC_Sell_BagMessage sale{.id = id(2), .itemType = BagItemType::PROPS, .left = 2};
    const GCMinusMessage cost{3, 5, id(3)};
    for (const Reply& answer : {Reply().tell(sale), Reply().tell(sale).tell(cost), Reply().tell(cost).tell(sale)}) {
        arrives(GC_Get_Item_ListMessage{.stacks = {{id(1), 5, 99, 1}, {id(2), 5, 5, 1}}});
        send(CG_Sell_BagMessage{.id = id(2), .itemType = BagItemType::PROPS, .count = 3});
        network.reply(0, answer);
        EXPECT_EQ(RoleData.itemCount(5), 101);
    }
    // Nothing is left of this stack, so the other one's 2 remain.
    arrives(GC_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS});
    EXPECT_EQ(RoleData.itemCount(5), 2);
}

// The 47 was counted without the purchase, which was answered first. Writing it over the stack
// would lose the 20 just bought; the sale has to take its 3 away instead: 50 + 20 - 3 = 67.
TEST_F(PlayerState, whatIsBoughtDuringASaleStays) {
    arrives(GC_Get_Item_ListMessage{.stacks = {{id(1), 5, 50, 1}}});
    send(CG_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS, .count = 3});
    send(Empty<6100>{});  // a purchase
    network.reply(1, Reply().tell(GCAddMessage{3, 5, id(20)}));
    network.reply(0, Reply().tell(GC_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS, .left = 47}));
    EXPECT_EQ(RoleData.itemCount(5), 67);
}

// First 9 - 3 = 6 is what he expects, and nothing is asked. Then 3 more should leave 3 but the
// server says 5, so his own count is in doubt and he asks again once it is quiet.
TEST_F(PlayerState, whatIsLeftIsAskedForWhereASaleTookLessThanHeWanted) {
    Frames frames;
    arrives(GC_Get_Item_ListMessage{.stacks = {{id(1), 5, 9, 1}}});
    for (const int left : {6, 5}) {  // all three; then only one of them
        send(CG_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS, .count = 3});
        network.reply(0, Reply().tell(GC_Sell_BagMessage{id(1), BagItemType::PROPS, left}));
        frames.after(5000);
        EXPECT_EQ(network.open.empty(), left == 6);
    }
}

// The cost empties the stack before the purchase fills it again, so the client can't tell whether
// the stack being sold is still the one it knew. It has to ask.
TEST_F(PlayerState, whatIsLeftIsAskedForWhereHisStackWasGoneForAMoment) {
    Frames frames;
    arrives(GC_Get_Item_ListMessage{.stacks = {{id(1), 5, 3, 1}}});
    send(Empty<6100>{});  // three more, used as they are bought
    network.reply(0, Reply().tell(GCMinusMessage{3, 5, id(3)}).tell(GCAddMessage{3, 5, id(3)}));
    send(CG_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS, .count = 3});
    network.reply(0, Reply().tell(GC_Sell_BagMessage{.id = id(1), .itemType = BagItemType::PROPS}));
    frames.after(5000);
    EXPECT_FALSE(network.open.empty());
}

// The rate of 0.5 halves silver and exploit but not gold: codes 6 and 1 are both silver, (101 + 2)
// * 0.5 = 51.5, and 50.5 exploit is booked as 50. The item of kind 3 is no money and is left out.
TEST_F(PlayerState, rewardsAreBookedOnce) {
    readRow("app_playerexp.csv", {{0, "11"}, {1, "500"}});
    UserData.level = 10;
    UserData.curExpLimit = 100;
    UserData.incomeRate = 0.5;
    std::vector<int> told;
    Life life;
    EventManager::addEventListener(GameEvent::PURSE_CHANGED, life,
                                   [&](Event& event) { told.push_back(std::any_cast<int>(event.data)); });
    const auto reward = [](int code, int num, int kind = 1) {
        BagItemVo item;
        item.itemType = kind;
        item.codeId = code;
        item.num = num;
        return item;
    };
    EquipUtil::parseGetMoney({reward(6, 101), reward(1, 2), reward(3, 101), reward(2, 101), reward(1, 9, 3)});
    EXPECT_EQ(UserData.silver, 51.5);
    EXPECT_EQ(UserData.exploit, 50u);
    EXPECT_EQ(UserData.gold, 101u);
    // Half of 2000 is 1000, less the limit of 100 leaves 900. That is more than the new limit of
    // 500, yet the level rises by just one.
    EquipUtil::parseGetMoney({reward(4, 2000)});  // one large amount is one level
    EXPECT_EQ(UserData.level, 11u);
    EXPECT_EQ(UserData.curExp, 900);
    EXPECT_EQ(UserData.curExpLimit, 500);
    // At level 150, and further down with a limit of 0, experience must not raise the level.
    UserData.level = 150;
    EquipUtil::parseGetMoney({reward(4, 2000)});
    EXPECT_EQ(UserData.level, 150u);
    UserData.level = 60;
    UserData.curExpLimit = 0;  // the last level of this table
    EquipUtil::parseGetMoney({reward(4, 2000)});
    EXPECT_EQ(UserData.level, 60u);
    // The last argument multiplies: 101 + 10 * 3 = 131.
    EquipUtil::parseGetMoney({reward(2, 10)}, false, 3);  // booked, but not shown
    EXPECT_EQ(UserData.gold, 131u);
    // Listeners hear of silver once although two rewards brought it. The three 4s come from the
    // experience, and the gold booked silently adds nothing.
    EXPECT_EQ(told, (std::vector{1, 2, 3, 4, 4, 4}));

    readRow("app_item.csv", {{0, "5"}, {1, "Đá"}});
    arrives(GCAddMessage{3, 5, id(4)});
    arrives(GCMinusMessage{3, 5, id(1)});
    arrives(GCMinusMessage{1, Currency::GOLD, id(1000)});  // never below nothing
    EXPECT_EQ(RoleData.itemCount(5), 3);
    EXPECT_EQ(UserData.gold, 0u);
    arrives(GC_Loading_FB_RoleMessage{});  // he owes the next test nothing
}

// The purse and the list were asked for after the purchase, so their figures are taken to contain
// it. Its late changes are not booked again: 90 gold and 3 items stay.
TEST_F(PlayerState, aChangeCountsOnceWhetherItComesBeforeOrAfterTheWhole) {
    Frames frames;
    send(Empty<6100>{});  // a purchase
    askForPurse();
    send(CG_Get_Item_ListMessage{});
    network.reply(1, Reply().tell(GC_Loading_FB_RoleMessage{.gold = 90}));
    // The answered request has dropped out, so the list has moved up to place 1.
    network.reply(1, Reply().tell(GC_Get_Item_ListMessage{.stacks = {{id(1), 5, 3, 1}}}));
    network.reply(0, Reply().tell(GCMinusMessage{1, Currency::GOLD, id(10)}).tell(GCAddMessage{3, 5, id(1)}));
    EXPECT_EQ(UserData.gold, 90u);
    EXPECT_EQ(RoleData.itemCount(5), 3);
    const auto isAskedOnceMore = [&] {  // the server may have handled them in another order
        frames.after(5000);
        const bool asks = !network.open.empty() && network.type(0) == CG_Loading_RoleMessage::type;
        while (!network.open.empty()) network.reply(0, Reply());
        return asks;
    };
    // He can't be sure of the order, so he asks, but just once: the doubt must not renew itself
    // with each answer.
    EXPECT_TRUE(isAskedOnceMore());
    send(Empty<6100>{});
    askForPurse();
    // Now the change comes first and the whole after it. The 90 replaces the figure and isn't
    // lowered by the 10 again.
    network.reply(0, Reply().tell(GCMinusMessage{1, Currency::GOLD, id(10)}));
    network.reply(0, Reply().tell(GC_Loading_FB_RoleMessage{.gold = 90}));
    EXPECT_TRUE(isAskedOnceMore());
    EXPECT_FALSE(isAskedOnceMore());
}

// The cost is told before the gain that pays it. Stopping at 0 and then adding 5 would give 5; the
// missing 1 has to be remembered, which gives 4. This holds for the purse (kind 1) and for items
// (kind 3) alike.
TEST_F(PlayerState, whoPaysWithWhatIsYetToBeToldHasTheRestAndIsAskedForOnceItIsQuiet) {
    Frames frames;
    arrives(GC_Loading_FB_RoleMessage{.gold = 0});
    arrives(GC_Get_Item_ListMessage{});
    for (const int kind : {1, 3}) {
        send(Empty<6100>{});
        network.reply(0, Reply().tell(GCMinusMessage{kind, 2, id(1)}).tell(GCAddMessage{kind, 2, id(5)}));
        EXPECT_EQ(kind == 1 ? int(UserData.gold) : RoleData.itemCount(2), 4);
        frames.after(5000);
        ASSERT_FALSE(network.open.empty());
        EXPECT_EQ(network.type(0), CG_Loading_RoleMessage::type);
        while (!network.open.empty()) network.reply(0, Reply());
    }
}

// The list was asked for before the purchase, so it knows nothing of it. The changes have to be
// booked on it once more, including the 1 that was owed for a moment: 0 - 1 + 5 = 4.
TEST_F(PlayerState, whatIsUsedBeforeItIsToldIsUsedInALateListToo) {
    arrives(GC_Get_Item_ListMessage{});
    unprompted([] { send(CG_Get_Item_ListMessage{}); });
    send(Empty<6100>{});  // a purchase
    network.reply(1, Reply().tell(GCMinusMessage{3, 2, id(1)}).tell(GCAddMessage{3, 2, id(5)}));
    network.reply(0, Reply().tell(GC_Get_Item_ListMessage{}));
    EXPECT_EQ(RoleData.itemCount(2), 4);
}

// A cost without anything to pay it is remembered and takes the next gain. The whole list that
// follows has to end that debt, so the later gain counts in full: 1 + 1 = 2.
TEST_F(PlayerState, aCostOfWhatHeNeverHadSwallowsHisNextPurchaseOnlyUntilItIsQuiet) {
    Frames frames;
    arrives(GC_Get_Item_ListMessage{});
    unprompted([] { send(Empty<6102>{}); });
    network.reply(0, Reply().tell(GCMinusMessage{3, 2, id(1)}));
    send(Empty<6100>{});
    network.reply(0, Reply().tell(GCAddMessage{3, 2, id(1)}));
    frames.after(5000);
    ASSERT_FALSE(network.open.empty());
    arrives(GC_Get_Item_ListMessage{.stacks = {{id(1), 2, 1, 1}}});
    arrives(GCAddMessage{3, 2, id(1)});
    EXPECT_EQ(RoleData.itemCount(2), 2);
}

// The late gold is already in the 90 and must not be added again. This purse carries no
// experience, so the 10 of that still has to be booked.
TEST_F(PlayerState, thePurseHasNoneOfTheExperienceThatComesLate) {
    UserData.curExpLimit = 100;
    unprompted([] { send(Empty<6100>{}); });
    askForPurse();
    network.reply(1, Reply().tell(GC_Loading_FB_RoleMessage{.gold = 90}));
    network.reply(
        0, Reply().tell(GCAddMessage{1, Currency::GOLD, id(10)}).tell(GCAddMessage{1, Currency::EXPERIENCE, id(10)}));
    EXPECT_EQ(UserData.gold, 90u);
    EXPECT_EQ(UserData.curExp, 10);
}

// 350 would go beyond the limit of 100 more than once. The client doesn't work that out by itself
// but asks for the role's figures.
TEST_F(PlayerState, experienceForSeveralLevelsIsSettledByTheServer) {
    Frames frames;
    UserData.curExpLimit = 100;
    send(Empty<6100>{});  // a gift box
    network.reply(0, Reply().tell(GCAddMessage{1, Currency::EXPERIENCE, id(350)}));
    frames.after(5000);
    ASSERT_FALSE(network.open.empty());
    EXPECT_EQ(network.type(0), CG_Loading_RoleMessage::type);
}

// The newer request is answered first with 70. The older fight's 50 arrives later but is the
// earlier state, and must not overwrite it.
TEST_F(PlayerState, ofTwoFightsTheLaterOneTellsHisExperience) {
    send(CG_PVP_FastFightMessage{.pvpOrder = 1});
    send(CG_PVP_FastFightMessage{.pvpOrder = 2});
    network.reply(1, Reply().tell(GC_PVP_FastFightMessage{.nowExp = id(70), .nowLv = 10}));
    network.reply(0, Reply().tell(GC_PVP_FastFightMessage{.nowExp = id(50), .nowLv = 10}));
    EXPECT_EQ(UserData.curExp, 70);
}

// The 100 may date from before the purchase, whose cost has already arrived. Any further question
// is answered with 90, and the loop ends only when the client stops asking.
TEST_F(PlayerState, aChangeOutlivesTheFiguresWithWhichHeEnters) {
    send(CG_Loading_RoleMessage{});
    send(Empty<6100>{});  // a purchase
    network.reply(1, Reply().tell(GCMinusMessage{1, Currency::GOLD, id(10)}));
    network.reply(0, Reply().tell(GC_Loading_RoleMessage{.gold = 100}));
    while (!network.open.empty())
        network.reply(0, network.type(0) == CG_Loading_RoleMessage::type
                             ? Reply().tell(GC_Loading_RoleMessage{.gold = 90})
                             : Reply());
    EXPECT_EQ(UserData.gold, 90u);
}

// Every answer here brings a change, even the one to the client's own question, so there is always
// a reason for doubt. Over 60 seconds the role may still be asked for once or twice, not after
// each change. Both orders of answering are tried.
TEST_F(PlayerState, whoseServerTellsChangesWithEveryAnswerIsNotAskedForEver) {
    Frames frames;
    int rounds = 0;
    const auto answerAll = [&](bool isReversed) {
        while (!network.open.empty()) {
            const size_t next = isReversed ? network.open.size() - 1 : 0;
            const int type = network.type(next);
            rounds += type == CG_Loading_RoleMessage::type;
            Reply answer;
            // The whole comes before the changes in the same reply, so these arrive on top of a
            // fresh figure.
            if (type == CG_Loading_RoleMessage::type) answer.tell(GC_Loading_RoleMessage{});
            if (type == CG_Get_Item_ListMessage::type) answer.tell(GC_Get_Item_ListMessage{});
            answer.tell(GCAddMessage{1, Currency::GOLD, id(1)}).tell(GCAddMessage{3, 5, id(1)});
            network.reply(next, answer.tell(GCMinusMessage{3, 6, id(1)}));  // which he doesn't have
        }
    };
    for (const bool isReversed : {false, true}) {
        send(CG_Get_Item_ListMessage{});
        send(Empty<6100>{});  // a purchase
        rounds = 0;
        for (int second = 0; second < 60; ++second) {
            unprompted([] { send(Empty<6102>{}); });
            answerAll(isReversed);
            frames.after(1000);
        }
        EXPECT_GE(rounds, 1);
        EXPECT_LE(rounds, 2) << "an outdated answer is asked for again";
    }
}
