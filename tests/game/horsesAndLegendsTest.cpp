/*
 * Checks the horse race, soul gathering and the legend items, from plain rules up to whole
 * windows. The race is played frame by frame with seeded chance, and replies are built from bare
 * numbers to pin down their order. In the window tests a panel is opened and shown its subject,
 * the reply with its contents follows, and only then are cells and buttons clicked. Where a click
 * would use up trained equipment, the question appears on the top layer and the request goes out
 * once it is confirmed.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "net/message/horse.h"
#include "net/message/horseRace.h"
#include "net/message/legend.h"
#include "net/message/polySoul.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/common/networkNotices.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/panel.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/horseSystem/gambleHorse/horseRun.h"
#include "ui/panel/polySoul/soulViews.h"
#include "ui/scene/legend/legendRules.h"
#include "util/equipUtil.h"
#include "util/legendUtil.h"

namespace {

TEST(HorseRace, theHorsesArriveInTheServersOrderWhereverTheyWere) {
    std::vector<RaceRunner> runners;
    // The place in the list is the lane and the number is the rank. Lane 1 holds rank 1, lane 2
    // rank 2 and lane 0 rank 3, so the expected arrivals begin with 1, 2, 0.
    for (const int rank : {3, 1, 2, 8, 4, 5, 7, 6}) runners.push_back({0, rank});
    // One seed might bring the right order by luck; it has to hold from wherever chance has put
    // the horses.
    for (uint64_t seed = 1; seed <= 20; ++seed) {
        seedChance(seed);
        HorseRun run(runners);
        // Three stretches of random running, which may leave the later winner far behind.
        for (int i = 0; i < 3; ++i) {
            run.randomSpeeds();
            run.step(2);
        }
        // Must come after the random part, because the last speeds have to make up for the
        // positions reached by then.
        run.finalSpeeds();
        std::vector<size_t> arrived;
        // A hundred frames at 24 a second are a little over four seconds, in which all eight must
        // arrive.
        for (int frame = 0; frame < 100; ++frame) {
            run.step(1.0 / 24);
            // Lanes are looked at from 0 upwards, so horses arriving in the same frame are listed
            // by lane. Lane 2 ahead of lane 0 therefore proves that they came in different frames.
            for (size_t lane = 0; lane < 8; ++lane)
                if (run.lanes[lane].x >= HorseRun::FINISH && !std::ranges::count(arrived, lane))
                    arrived.push_back(lane);
        }
        EXPECT_EQ(arrived, (std::vector<size_t>{1, 2, 0, 4, 5, 7, 6, 3}));
    }
}

TEST(HorseRace, aBetWhoseAnswerGetsLostIsNotPlacedOnTheNextRace) {
    Client client;
    FakeNetwork network;
    UIManager::init();
    showNetworkNotices();
    UserData.uId = Long::of(int64_t{1});
    UIManager::openPanel(198);
    arrives(GC_HR_InfoMessage{.betHorse = 3});
    const BasePanel& window = *UIManager::getPanelByID(198);
    press(window, 1);
    // A lost answer leaves open whether the server took the bet. The button must refuse a second
    // press instead of betting again.
    network.answer(0, {.error = "lost"});
    EXPECT_THROW(press(window, 1), std::logic_error);
    // There is no fixture here to reset the player's data.
    UserData = {};
}

using HorseBets = GameDataTest;
TEST_F(HorseBets, theHorseChosenForTheNextRaceStaysWhenItsStateIsAskedAnew) {
    Client client;
    FakeNetwork network;
    UIManager::init();
    readRows("app_horseRacing.csv", {{{0, "2"}, {1, "Mây"}}, {{0, "3"}, {1, "Gió"}}});
    UIManager::openPanel(198);
    GC_HR_InfoMessage state{.horses = {{2}, {3}}};
    arrives(state);
    BasePanel& window = *UIManager::getPanelByID(198);
    Event click(mouse::CLICK);
    // The name is only a label within the horse's entry, so the click goes to its parent.
    for (auto* const name : allOf<TextField>(window))
        if (name->text() == "Mây") name->parent()->dispatch(click);
    state.betHorse = 3;  // of the last race
    // Marks the message as a repeated answer and not as news, and holds until the test ends.
    // Without that difference the bet of the last race, 3, could replace the player's choice of 2.
    const During again(Occasion.isAnew, true);
    arrives(state);
    press(window, 1);
    EXPECT_EQ(readHttpFrame(network.open.back().body)->body.readInt(), 2);
}

// Reads a message from 32-bit numbers as the server would send it. The bytes are put into a second
// array so that reading starts at the beginning. Nothing may be left over, so the numbers given
// must fit the layout exactly.
template <class Message>
Message read(std::initializer_list<int> numbers) {
    GameByteArray written;
    for (const int number : numbers) written.writeInt(number);
    GameByteArray body(written.bytes());
    FieldReader reader(body);
    Message message;
    message.fields(reader);
    EXPECT_EQ(body.bytesAvailable(), 0u);
    return message;
}

TEST(HorsesAndLegends, repliesAreReadInTheServersOrder) {
    // A list of one entry: the id as 0 and 9, then level 7, a 40 that is not checked, code 5701
    // and star 3.
    const auto heirs = read<GC_Horse_ExtendsMessage>({1, 0, 9, 7, 40, 5701, 3});
    EXPECT_EQ(std::tuple(heirs.horses[0].lv, heirs.horses[0].code, heirs.horses[0].star), std::tuple(7, 5701, 3));

    // After one prize of three numbers come five lists, each led by its length: 0, 1, 0, 0, 0. The
    // only piece is therefore in the second.
    const auto forge = read<GC_LegendEquip_Forge_OpenMessage>({1, 3, 30, 2, 0, 1, 0, 8, 1101, 12, 0, 0, 0});
    EXPECT_EQ(std::pair(forge.equipList[1][0].code, forge.equipList[1][0].lv), std::pair(1101, 12));

    const auto souls = read<GC_JULING_OPENPANELMessage>({1, 1, 5, 20, 30, 40, 0, 0, 1, 1, 600, 4, 77, 1, 1, 9001, 2});
    // The high half comes first: 1 and 5 are one id above 32 bits, not two small ones.
    EXPECT_EQ(souls.held[0], (int64_t{1} << 32) + 5);
    EXPECT_EQ(std::tuple(souls.slots[0].time, souls.slots[0].location, souls.slots[0].configid),
              std::tuple(600, 4, 77));
}

TEST(SoulGathering, everyBegunFiveMinutesCostOneGold) {
    // Seconds are rounded up to blocks of 300: the 300th still belongs to the first gold, and the
    // 301st begins the second.
    for (const auto& [seconds, gold] : {std::pair{1, 1}, {300, 1}, {301, 2}}) EXPECT_EQ(soulSpeedPrice(seconds), gold);
}

class Legends : public GameDataTest {
protected:
    // client and network are members and already exist when this body sets up the windows.
    Legends() {
        UIManager::init();
        readRows("app_inscriptionInfo.csv", {{{0, "210"}, {3, "2"}, {4, "2"}},
                                             {{0, "220"}, {3, "2"}, {4, "2"}},
                                             {{0, "310"}, {3, "1"}, {4, "3"}},
                                             {{0, "480"}, {3, "4"}, {4, "4"}}});
    }
    ~Legends() override { UserData = {}; }
    // Without a hero the item belongs to nobody, which heroId 0 stands for. It carries a single
    // inscription, 310, in the first place.
    static LegendBean item(uint32_t id, uint32_t hero = 0) {
        LegendBean made;
        made.id = Long(0, id);
        made.heroId = Long(0, hero);
        made.mwList = {{.index = 1, .curCode = 310}};
        return made;
    }
    static const LegendRules::Inscription* mw(int code) { return legendInscriptionInfoData().find(code); }
    Client client;
    FakeNetwork network;
};

TEST_F(Legends, chancesAndCostsAreExactDecimals) {
    LegendEquipStarTemplateData star;
    LegendDeedTemplateData deed;
    star.successRate = 2900;
    deed.starAdd = 3333;
    // Rates are in ten-thousandths: 2900 is shown without decimals, and 3333, which is 33.33 %, is
    // cut to one.
    EXPECT_EQ(LegendRules::starChance(star, &deed), "29%+33.3%");
    readRow("app_item.csv", {{0, "5"}, {1, "X"}});
    // 3 * 1250 / 1000 is 3.75, so the second number is a factor in thousandths. Item 6 has no row,
    // and its line stays empty.
    EXPECT_EQ(LegendRules::costLine({3, 5, 3}, 1250), "消耗X:3.75");
    EXPECT_EQ(LegendRules::costLine({3, 6, 3}), "");
}

TEST_F(Legends, rulesOfInscriptions) {
    readRows("app_inscriptionAuto.csv", {{{2, "1"}, {3, "2"}}, {{2, "0"}, {3, "3"}}, {{2, "2"}, {3, "4"}}});
    LegendVo legend;
    legend.mwList = {{.index = 1, .curCode = 210}, {.index = 2, .curCode = 310}, {.index = 3}};
    EXPECT_EQ(LegendRules::autoKinds(legend.mwList[0], legend), std::vector{2});
    EXPECT_EQ(LegendRules::autoKinds(legend.mwList[2], legend), std::vector{4});
    // The empty third place is no reason for a repair. 220 beside 210 is one, as the two agree in
    // columns 3 and 4, while 310 differs from both.
    EXPECT_FALSE(LegendRules::isNeedRepairEquip(legend));
    legend.mwList[2].curCode = 220;
    EXPECT_TRUE(LegendRules::isNeedRepairEquip(legend));

    // The old inscription comes first and the new one second. Going up from 210 to 220 needs no
    // warning, going back does.
    EXPECT_TRUE(LegendRules::replaceWarning(mw(210), *mw(220)).empty());
    EXPECT_FALSE(LegendRules::replaceWarning(mw(220), *mw(210)).empty());
    // The extra brackets keep the macro from splitting its argument at the comma within the
    // braces.
    EXPECT_FALSE((LegendRules::AutoGoal{2, 2}.isOutdoneBy(mw(210))));
    EXPECT_TRUE((LegendRules::AutoGoal{2, 2}.isOutdoneBy(mw(220))));
    EXPECT_TRUE((LegendRules::AutoGoal{1, 4}.isMetBy(mw(480))));
}

TEST_F(Legends, puttingOnFreesWhatWasWornAndSmeltingRemoves) {
    arrives(GC_LegendEquip_ListMessage{{item(1, 7), item(2)}});
    arrives(GC_LegendEquip_PutOnMessage{Long(0, 7), Long(0, 2)});
    EXPECT_EQ(LegendUtil::wornBy(Long(0, 7))->id, Long(0, 2));
    // The list holds what nobody wears. Item 2 has left it and item 1 has come back, so the size
    // stays at one.
    ASSERT_EQ(UserData.legendList.size(), 1u);
    send(CG_LegendEquip_RefineMessage{});
    // The last three numbers are a list with one id, 0 and 1. That is item 1, the one just taken
    // off, which leaves the list empty.
    network.reply(0, Reply().id(4313).ints({1000, 0, 900, 0, 40, 3, 1, 0, 1}));
    EXPECT_TRUE(UserData.legendList.empty());
}

TEST_F(Legends, forgingAsksBeforeItTakesTrainedEquipment) {
    readRow("app_equipSuitInfo.csv", {{0, "1"}, {1, "7"}, {3, "11"}, {4, "12"}, {5, "13"}, {6, "14"}, {7, "15"}});
    readRows("app_equip.csv", {{{0, "11"}}, {{0, "12"}}, {{0, "13"}}, {{0, "14"}}, {{0, "15"}}});
    UIManager::openPanel(764);
    showIn(764, given(7));
    GC_LegendEquip_Forge_OpenMessage offer{{{Prize::ITEM, 5, 1}}, {}};
    // One piece is offered for each of the five places. Only the third, at level 40, has been
    // trained, and that alone must bring up the question.
    for (int i = 0; i < 5; ++i) offer.equipList[i] = {{Long(0, uint32_t(i + 1)), 11 + i, i == 2 ? 40 : 1}};
    network.reply(0, Reply().tell(offer));
    const auto& window = *UIManager::getPanelByID(764);
    const auto cells = allOf<PrizeItem>(window);
    client.click(**std::ranges::find_if(cells, [](const auto* cell) { return cell->data() && cell->clickHandle; }));
    client.click(*allOf<Button>(window)[1]);  // after the one that closes it
    // The request must wait for the answer to the question, which stands on the top layer and not
    // in the window.
    EXPECT_TRUE(network.open.empty());
    press(*Global.game->topLayer, 0);
    EXPECT_EQ(network.type(0), CG_LegendEquip_ForgeMessage::type);
}

TEST_F(Legends, refiningAsksForWhatIsTrainedAndRestsUntilWhatIsLeftIsTold) {
    readRow("app_normalEquipRefine.csv", {{0, "11"}, {6, "1"}});
    readRow("app_equipInfoSuit.csv", {{0, "1"}, {2, "11"}});
    readRow("app_equip.csv", {{0, "11"}});
    // A trained piece with the same code as the nine on offer. Refining by code and number could
    // use it up, hence the question.
    const EquipRef trained = EquipUtil::getItem(Long(0, 1), 11);
    trained->place = ConstantType.EQUIP_PLACE_BEIBAO;
    trained->level = 40;
    UIManager::openPanel(767);
    showIn(767, given(Long(0, 7)));
    network.reply(0, Reply().tell(GC_LegendEquip_RecoverOpenMessage{0, {{11, 9}}}));
    const auto& window = *UIManager::getPanelByID(767);
    allOf<InputTxt>(window).at(0)->num(3);
    const auto buttons = allOf<Button>(window);
    Button& refine = *buttons.back();  // the bag behind it is hidden
    client.click(refine);
    EXPECT_TRUE(network.open.empty());
    press(*Global.game->topLayer, 0);
    ASSERT_EQ(network.type(0), CG_LegendEquip_RecoverOptMessage::type);
    // The answer says that it is done but not how many are left, so the nine on view are out of
    // date and the button has to rest.
    network.reply(0, Reply().tell(GC_LegendEquip_RecoverOptMessage{}));
    EXPECT_FALSE(refine.enable()) << "three more would go";
}

TEST_F(Legends, thePreviewOfAnInheritanceLeavesTheItemAlone) {
    LegendBean raised = item(1);
    raised.level = 7;
    raised.starLv = 3;
    // The panel is handed the very objects held in the list, so a preview that wrote the new level
    // into the target would change the player's item.
    const LegendRef source = LegendUtil::store(raised), target = LegendUtil::store(item(2));
    UIManager::openPanel(766);
    showIn(766, given(true, source));
    showIn(766, given(false, target));
    // The target is shown with the level it would inherit. The space in the text keeps levels such
    // as 10 from matching.
    EXPECT_EQ(textsOn(*UIManager::getPanelByID(766)).find("Lv1 "), std::string::npos);
    EXPECT_EQ(target->level, 1);
}

}  // namespace
