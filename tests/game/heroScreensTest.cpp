/*
 * Drives the hero screens from the server's side and from the player's. The tests fill the game
 * tables with csv rows, open a panel or build a single view, feed it messages and clicks, and then
 * look at the requests still open or at what is shown. arrives delivers a message directly, while
 * network.reply answers the open request at the given place and takes it off the list, so the
 * order of replies matters. Panels are opened only after UIManager::init. The last test needs no
 * screen and checks how messages are laid out as numbers.
 */
#include <gtest/gtest.h>

#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "base/during.h"
#include "client.h"
#include "com/zolt/events/eventManager.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "manager/link/lord.h"
#include "manager/link/openings.h"
#include "net/message/artifact.h"
#include "net/message/heroEvents.h"
#include "net/message/heroForm.h"
#include "net/message/heroGrowth.h"
#include "net/message/heroList.h"
#include "net/message/pvpBook.h"
#include "net/message/pvpSoul.h"
#include "net/message/training.h"
#include "net/message/vexil.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/face/iconButtonLayer.h"
#include "ui/kit/actionCard.h"
#include "ui/kit/heroRail.h"
#include "ui/kit/panel.h"
#include "ui/kit/scene.h"
#include "ui/kit/shell.h"
#include "ui/kit/tabbedPages.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/extract/alchemy/furnace.h"
#include "ui/panel/heroList/heroAbstractPanel.h"
#include "ui/panel/heroList/heroStarNumShow.h"
#include "ui/panel/heroList/materialSlots.h"
#include "ui/panel/vexil/vexilCanvases.h"
#include "ui/scene/therion/therionViews.h"
#include "util/equipUtil.h"
#include "util/heroUtil.h"
#include "vo/equipVo.h"

namespace {

class HeroScreens : public GameDataTest {
protected:
    // Both lists are global and outlive the test, and the tests use the same small ids again, so a
    // hero left here could be taken for one of the next test. This body runs while client and
    // network still exist, because members are destroyed after it.
    ~HeroScreens() override {
        UserData.hero.clear();
        UserData.equip.clear();
    }
    // Puts the hero straight into the roster without HeroUtil, so his code needs no row in
    // app_hero. The returned reference shares the object in the list, so a lock set through it
    // counts for the screens as well. Nothing looks for an id already held, so each call within a
    // test needs its own.
    static HeroRef own(int64_t id, int code, int level) {
        const HeroRef hero = UserData.hero.emplace_back(std::make_shared<HeroVo>());
        hero->id = Long::of(id);
        hero->heroCode = code;
        hero->level = level;
        return hero;
    }
    // Declared before network, hence built first and destroyed last.
    Client client;
    FakeNetwork network;
};

// Up to 15 the stars start again after every five: 5 fills the first tier, 6 is one star of the
// second, 15 fills the third. From 16 on, what lies above 15 is drawn, and no longer in fives: 22
// gives 7. One view takes all the levels in turn, so stars of the level before must go, as the
// step from 5 to 0 shows.
TEST_F(HeroScreens, starsComeInTiersOfFive) {
    const auto stars = make<HeroStarNumShow>();
    for (const auto& [level, drawn] : {std::pair{5, 5}, {0, 0}, {6, 1}, {15, 5}, {16, 1}, {22, 7}}) {
        stars->updateStarNum(level);
        EXPECT_EQ(stars->numChildren(), drawn) << level;
    }
}

TEST_F(HeroScreens, materialForBooksIsExchangedOnceUntilTheRestIsTold) {
    UIManager::init();
    readRow("app_bookMaterial.csv", {{0, "1"}, {1, "3"}, {2, "5"}, {3, "2"}, {4, "3"}, {5, "5129"}, {6, "1"}});
    readRow("app_item.csv", {{0, "5"}});
    UIManager::openPanel(564);
    arrives(GC_PvpBook_Exchange_OpenMessage{{{{Prize::ITEM, 5, 20}, Long(0, 9)}}});
    const auto& window = *UIManager::getPanelByID(564);
    const auto cells = allOf<PrizeItem>(window);
    // Other cells may be empty or only for show; the one to choose has both data and a click
    // handler.
    client.click(**std::ranges::find_if(cells, [](const auto* cell) { return cell->data() && cell->clickHandle; }));
    press(window, 3);
    // The answer says that the exchange is done but not how much of the 20 is left. Until another
    // open message tells that, the same button has to refuse, which press reports by throwing.
    network.reply(0, Reply().tell(GC_PvpBook_ExchangeMessage{1}));
    EXPECT_THROW(press(window, 3), std::logic_error);
}

TEST_F(HeroScreens, theRailKeepsTheHeroWantedAmongOthersOfHisKind) {
    // Both have code 7, so a rail that looked for its hero by code would land on the strong one
    // even when the weak one is wanted.
    const HeroRef strong = own(1, 7, 90), weak = own(2, 7, 5);
    const auto rail = make<HeroRail>([](const HeroVo&) {});
    for (const HeroRef& wanted : {strong, weak}) {
        rail->setSelectHero(wanted);
        // The second round repeats the same list, as a refresh does. The wish must survive it and
        // not be used up by the first show.
        for (int list = 0; list < 2; ++list) {
            rail->show({{strong}, {weak}});
            EXPECT_EQ(rail->chosen(), wanted);
        }
    }
}

TEST_F(HeroScreens, theArtifactIsThatOfTheHeroFromWhomOneComes) {
    readRow("app_magicWeapons.csv", {{0, "1"}, {1, "7"}, {2, "3"}});
    own(1, 7, 100);
    const HeroRef second = own(2, 7, 100);
    SceneManager::enter(SceneType.ARTIFACT_SCENE);
    // The scene is given the second hero before the list arrives, so the first request must name
    // him and not hero 1, who stands ahead of him in the roster.
    given(second).show(*SceneManager::getCurrentScene());
    arrives(GC_GOD_HERO_LISTMessage{});
    // Collects the heroes of the artifact requests still open, in sending order. Requests of other
    // types are passed over before their bodies are read, since the Long is expected only in this
    // one.
    const auto asked = [this] {
        std::vector<int64_t> heroes;
        for (const auto& request : network.open)
            if (auto frame = readHttpFrame(request.body); frame->type == CG_GOD_GET_INFOMessage::type)
                heroes.push_back(frame->body.readLong().value());
        return heroes;
    };
    EXPECT_EQ(asked(), std::vector<int64_t>{2});
    // Hero 1 is clicked and then hero 2 again, whose first request has not been answered yet. The
    // open requests must still end with hero 2, so that the last answer to come belongs to the
    // hero on view.
    for (const size_t place : {0, 1}) client.click(*allOf<HeroItem>(*SceneManager::getCurrentScene()).at(place));
    network.reply(1, Reply().tell(GC_GOD_GET_INFOMessage{}));
    EXPECT_EQ(asked(), (std::vector<int64_t>{1, 2}));
}

TEST_F(HeroScreens, theServerHearsLastOfTheBannersToWhichThePlayerHasReturned) {
    const auto banners = make<VexilOnCanvas>();
    // Formation 2 is asked for twice with 1 in between. Dropping the second 2 as a duplicate would
    // leave the server at 1 while the player looks at 2.
    for (const int formation : {2, 1, 2}) banners->askFor(formation);
    std::vector<int> heard;
    while (!network.open.empty()) {
        // Read before the reply, which removes this request and may let the next one out. The type
        // is not checked, so a request of another kind would show up among the numbers heard.
        heard.push_back(readHttpFrame(network.open.front().body)->body.readInt());
        network.reply(0, Reply().tell(GC_Get_Vexillum_ListMessage{}));
    }
    EXPECT_EQ(heard, (std::vector{2, 1, 2}));
}

TEST_F(HeroScreens, afterALostAnswerTheServerHearsWhoseBannersAreShown) {
    UIManager::init();
    LinkManager::toVexilPanel();
    const auto banners = allOf<VexilOnCanvas>(*UIManager::getPanelByID(51)).at(0);
    while (!network.open.empty()) network.reply(0, Reply().tell(GC_Get_Vexillum_ListMessage{}));
    // The selection stands at 1 while the request made next is for 2. When an answer is lost, the
    // two disagree, and what the player sees has to win.
    banners->formations->selectedIndex(1);
    banners->askFor(2);
    network.answer(0, {.error = "lost"});
    askForWindows();
    std::vector<int> heard;
    // Of all that askForWindows sends, only the style request names a formation. Exactly one may
    // be open, and it must carry 1.
    for (const auto& one : network.open)
        if (auto request = readHttpFrame(one.body); request->type == CG_UpVex_StyleMessage::type)
            heard.push_back(request->body.readInt());
    EXPECT_EQ(heard, std::vector{1});
}

TEST_F(HeroScreens, aBannerCountsOnceAlsoIfTheListThatKnowsOfItComesFirst) {
    readRows("app_vexillum.csv", {{{0, "1001"}}, {{0, "1002"}}});
    UIManager::init();
    UIManager::openPanel(51);
    const auto& window = *UIManager::getPanelByID(51);
    while (!network.open.empty()) network.reply(0, Reply().tell(GC_Get_Vexillum_ListMessage{}));
    const VexilBean worn{Long(0, 1), 1001, 1}, replaced{Long(0, 2), 1002, 1};
    // The panel's own requests were answered above, so these two stand at places 0 and 1, the
    // places named by the replies below.
    send(CG_Wear_VexillumMessage{worn.id, replaced.id, 1, 1});
    send(CG_UpVex_StyleMessage{1});
    // The later request is answered first. This list already has the new banner worn and the old
    // one in the bag, so the answer to the wear request must add neither a second time; the text
    // taken in between would change if it did.
    network.reply(1, Reply().tell(GC_Get_Vexillum_ListMessage{.worn = {worn}, .bag = {replaced}}));
    const std::string shown = textsOn(window);
    network.reply(0, Reply().tell(GC_Wear_VexillumMessage{worn, {replaced}}));
    EXPECT_EQ(textsOn(window), shown);
}

TEST_F(HeroScreens, aCountOfBannersToBreakUpHoldsForItsOwnStack) {
    readRows("app_vexillum.csv", {{{0, "1001"}}, {{0, "1009"}}});
    const auto bench = make<VexilBreakCanvas>();
    VexilVo plain(1001), precious(1009);
    plain.id = Long(0, 1), precious.id = Long(0, 2);
    // The stacks are equally large, so 15 would be possible for either. Only the change of stack
    // can explain that the count returns to 1.
    plain.num = precious.num = 20;
    bench->update(&plain);
    auto& count = *allOf<CountField>(*bench).at(0);
    count.enter(15);
    // The same stack again, as after a refresh: what the player entered must not be lost.
    bench->update(&plain);
    EXPECT_EQ(count.value(), 15);
    bench->update(&precious);
    EXPECT_EQ(count.value(), 1);
}

TEST_F(HeroScreens, theBannerChosenWhileOthersAreMixedStaysOnTheTable) {
    readRows("app_vexillum.csv", {{{0, "1001"}}, {{0, "1002"}}});
    UIManager::init();
    UIManager::openPanel(51);
    const auto& window = *UIManager::getPanelByID(51);
    allOf<TabbedPages>(window).at(0)->select(1);
    auto& table = *allOf<VexilMixCanvas>(window).at(0);
    // mixed and chosen share code 1001 and differ only by id, so the table must tell them apart by
    // id.
    const VexilBean mixed{Long(0, 1), 1001, 2}, chosen{Long(0, 2), 1001, 2}, result{Long(0, 3), 1002, 1};
    arrives(GC_Get_Vexillum_ListMessage{.bag = {mixed, chosen}});
    VexilVo other(chosen.codeId);
    other.id = chosen.id;
    table.update(&other);
    // The answer comes together with the request it belongs to, which names mixed although chosen
    // lies on the table by then. Clearing the table on every answer would lose the new choice.
    const Request asked = CG_Synthesis_VexillumMessage{mixed.id};
    arrives(GC_Synthesis_VexillumMessage{result, mixed}, {.request = &asked});
    EXPECT_EQ(table.selectedId(), chosen.id);
}

TEST_F(HeroScreens, aFurnaceTakesTheNextMaterialOnTheNextDay) {
    readRow("app_alchemy.csv", {{0, "1"}, {5, "3"}, {6, "51"}, {7, "3"}, {8, "52"}});
    const auto furnace = make<Furnace>("");
    // One addition is counted already and 51 was given by the viewer himself. Neither may close
    // the material marked CAN_GIVE, so the click has to send its request.
    furnace->show({.formula = 1,
                   .additions = 1,
                   .materials = {{51, FurnaceMaterial::ADDED_BY_VIEWER}, {52, FurnaceMaterial::CAN_GIVE}}});
    Event clicked(mouse::CLICK);
    allOf<PrizeItem>(*furnace).at(2)->dispatch(clicked);
    EXPECT_EQ(network.open.size(), 1u);
}

// The first number is how many slots were bought before, the second how many are wanted. From 0,
// three cost 1 + 2 + 3 = 6; after ten, two cost 11 + 12 = 23.
TEST_F(HeroScreens, eachFurtherSlotCostsOneMore) {
    EXPECT_EQ(heroSlotsPrice(0, 3), 6);
    EXPECT_EQ(heroSlotsPrice(10, 2), 23);
}

TEST_F(HeroScreens, materialOfOneCodeIsTheWeakestUnlockedHeroAndNobodyTwice) {
    const HeroRef strong = own(1, 7, 90), raised = own(2, 7, 50), weak = own(3, 7, 5);
    own(4, 7, 1)->isLock = true;
    const auto slots = make<MaterialSlots>(MaterialSlots::Rules{});
    // The hero being raised takes the first slot. The others take the weakest hero not yet used,
    // level 5 and then level 90. The locked hero of level 1 would come before both but is passed
    // over, so the fourth slot stays empty while needed still counts it.
    slots->show({7, 7, 7, 7}, raised);
    EXPECT_EQ(slots->chosen(), (std::vector{raised, weak, strong}));
    EXPECT_EQ(slots->needed(), 4);
}

TEST_F(HeroScreens, whoIsChosenWhileAnotherLeavesStaysChosen) {
    for (const int64_t id : {1, 2, 3}) own(id, 7, 10);
    UIManager::init();
    UIManager::openPanel(7);
    auto& training = dynamic_cast<HeroAbstractPanel&>(*UIManager::getPanelByID(7));
    training.updateHeroList(UserData.hero);
    Event click(mouse::CLICK);
    allOf<HeroItem>(training).at(2)->dispatch(click);
    press(training, 15);  // a hundred tokens
    // Hero 2 leaves while the question is open, which moves hero 3 from place 2 to place 1. A
    // choice kept as a place would now point past the end or at somebody else.
    arrives(GC_Delete_HeroMessage{Long::of(int64_t{2})});
    // Confirms the question, and only then is the request sent that has to name hero 3.
    press(*UIManager::getPanelByID(10), 0);
    auto spent = readHttpFrame(network.open.back().body);
    EXPECT_EQ(spent->type, CGTrainningLeap_MaxMessage::type);
    EXPECT_EQ(spent->body.readLong().value(), 3);
}

TEST_F(HeroScreens, roomIsSoldToARosterThatIsExactlyFull) {
    for (const int64_t id : {1, 2}) own(id, 7, 10);
    UIManager::init();
    UIManager::openPanel(7);
    auto& training = dynamic_cast<HeroAbstractPanel&>(*UIManager::getPanelByID(7));
    // Two heroes are owned, so the three capacities stand for a roster that is overfull, exactly
    // full and one short of full.
    for (const int capacity : {1, 2, 3}) {
        const During holds(UserData.heroMax, capacity);
        training.updateHeroList(UserData.hero);
        // Counted after the list is updated, so that only a request caused by the click makes a
        // difference.
        const size_t before = network.open.size();
        Event click(mouse::CLICK);
        // The cell behind the two heroes.
        allOf<HeroItem>(training).at(2)->dispatch(click);
        EXPECT_EQ(network.open.size() > before, capacity == 2) << capacity;
    }
}

TEST_F(HeroScreens, theIconCountsNoTrainingThatHasEndedSinceItsWindowWasClosed) {
    own(1, 7, 10);
    const During comeFar(UserData.maxWaveId, 999);
    UIManager::init();
    UIManager::openPanel(7);
    dynamic_cast<HeroAbstractPanel&>(*UIManager::getPanelByID(7)).updateHeroList(UserData.hero);
    // The entries end after 3600 and 7200 seconds, while client.after counts in milliseconds. Hero
    // 2 is not in the roster and is counted all the same.
    arrives(
        GCTrainningListMessage{.entries = {{Long::of(int64_t{1}), 1, 0, 3600}, {Long::of(int64_t{2}), 1, 0, 7200}}});
    UIManager::closePanel(7);
    const auto& icons = shell<IconButtonLayer>();
    EXPECT_EQ(textsOn(icons), "2");
    // The window is closed, so the icon must keep the time by itself. A training no longer counts
    // at the very moment it ends.
    client.after(3'600'000);
    EXPECT_EQ(textsOn(icons), "1");
    client.after(3'600'000);
    EXPECT_EQ(textsOn(icons), "");
}

TEST_F(HeroScreens, aSoulCanNoLongerBeResetOnceAnotherHeroIsChosen) {
    const Long first = Long::of(int64_t{1}), second = Long::of(int64_t{2});
    UIManager::init();
    UIManager::openPanel(687);
    const auto& souls = *UIManager::getPanelByID(687);
    // Looks for the caption of the reset button among all texts of the window, so that its mere
    // presence tells whether a reset is offered.
    const auto mayReset = [&] { return textsOn(souls).find("Trùng sinh") != std::string::npos; };
    arrives(GC_PvpSoul_HeroMessage{{{first, 5}, {second, 6}}});
    arrives(GC_PvpSoul_Hero_InfoMessage{{first, 5}});
    EXPECT_TRUE(mayReset());
    Event click(mouse::CLICK);
    // No info has come for the second hero yet. What is known of the first must not keep the
    // button there for him.
    allOf<ActionCard>(souls).at(1)->dispatch(click);
    EXPECT_FALSE(mayReset());
}

TEST_F(HeroScreens, aRosterAnnouncesOnlyHeroesWhoHaveChanged) {
    int announced = 0;
    Life life;
    EventManager::addEventListener(GameEvent::HERO_DATA_CHANGE, life, [&](const Event&) { ++announced; });
    GC_Loading_HeroMessage roster;
    for (const int64_t id : {1, 2}) roster.dataProvider.push_back({.heroId = Long::of(id), .heroCode = 7, .level = 30});
    // Heroes who are new to the roster do not count as changed.
    arrives(roster);
    EXPECT_EQ(announced, 0);
    // The whole roster is sent again with one level altered. Hero 1 is the same as before and must
    // stay silent, so the count rises by one and not by two.
    roster.dataProvider[1].level = 31;
    arrives(roster);
    EXPECT_EQ(announced, 1);
    roster.dataProvider[0].speedAppend = 5;  // by his artifact, or the guild
    arrives(roster);
    EXPECT_EQ(announced, 2);
}

TEST_F(HeroScreens, aPieceWithANewCodeStaysOnePiece) {
    const EquipRef piece = EquipUtil::getItem(Long::of(int64_t{1}), 1001);
    // The id decides which piece it is. The new code is written into the object already held, so
    // whoever keeps a reference to it sees the change.
    EXPECT_EQ(EquipUtil::getItem(piece->id, 1002), piece);
    EXPECT_EQ(piece->codeId, 1002);
}

TEST_F(HeroScreens, anUpgradedHeroPaysForHisNextPostAsGradeNineDoes) {
    // Only column 8 is filled, so a hero of grade 10 finds a cost only if he is led to the column
    // of the grade below. The part behind the bar becomes costValue.
    readRow("app_transfer.csv", {{0, "1"}, {8, "1|9"}});
    const HeroRef hero = own(1, 7, 100);
    hero->grade = 10;
    hero->trait = 1;
    ASSERT_EQ(hero->upTraitCost().size(), 1u);
    EXPECT_EQ(hero->upTraitCost().front().costValue, "9");
}

TEST_F(HeroScreens, theHighestFormBringsTheFiguresWithWhichItIsOffered) {
    // Codes of upgraded heroes lie this much above the plain ones: 1154005 stands for 154005.
    readRow("app_global.csv", {{0, "794"}, {1, "1000000"}});
    readRow("app_heroUpgrade.csv", {{0, "154005"}});
    readRow("app_growup.csv", {{0, "195"}, {1, "100"}});
    readRow("app_hero.csv", {{0, "154005"}, {2, "1"}, {3, "9"}, {9, "5000"}});
    UIManager::init();
    const HeroRef hero = HeroUtil::getItem(Long::of(int64_t{1}), 154005);
    hero->level = 101;
    hero->trait = 5;
    hero->append.attack = 300;
    // append was written directly, so the attack has to be worked out again by hand.
    hero->invalidateAttack();
    Link{.panel = 7001}(hero);
    // The second item shows the hero as he would be. Its figure is copied now, before the upgrade
    // changes him.
    const double offered = allOf<HeroItem>(*UIManager::getPanelByID(7001)).at(1)->data()->attackTotal();
    while (!network.open.empty()) network.reply(0, Reply());
    // All earlier requests are answered by now, so the first one open afterwards was caused by
    // this message.
    arrives(GC_Hero_UpGradeMessage{{{hero->id, 1154005}}});
    EXPECT_EQ(hero->grade, 10);
    EXPECT_EQ(hero->attackTotal(), 15'300);
    EXPECT_EQ(offered, 15'300);
    ASSERT_FALSE(network.open.empty());
    EXPECT_EQ(network.type(0), CG_Loading_HeroMessage::type);  // with his bonds, which only the server knows

    while (!network.open.empty()) network.reply(0, Reply());
    arrives(GC_Get_God_Omnipotent_HeroMessage{hero->id});  // by cards alone
    ASSERT_FALSE(network.open.empty());
    EXPECT_EQ(network.type(0), CG_Loading_HeroMessage::type);
}

TEST_F(HeroScreens, aTalentWorthKeepingIsNotRolledAwayBeforeItIsShown) {
    readRow("app_therionGrid.csv", {{0, "9"}, {5, "7"}});
    UIManager::init();
    const Long hero = Long::of(int64_t{7}), place = Long::of(int64_t{1});
    const auto slot = make<TherionBtmItem>();
    slot->update(hero, {.slot = 1, .Id = place});  // the scene knows nothing of the last roll yet
    Event click(mouse::CLICK);
    slot->dispatch(click);
    Button& roll = *allOf<Button>(*UIManager::getPanelByID(475)).at(1);
    // As long as the last roll is unknown, another one might throw away a talent the player has
    // not seen.
    EXPECT_FALSE(roll.enable());

    const Request asked = CG_THERION_GET_INFOMessage{hero};
    arrives(GC_THERION_GET_INFOMessage{.talents = {{.slot = 1, .Id = place, .soulId2 = 9}}}, {.request = &asked});
    ASSERT_TRUE(roll.enable());
    const size_t sent = network.open.size();
    // The grid holds a row for talent 9, which is waiting to be kept, so the button leads to a
    // question and no request may go out yet.
    roll.clickCallback(roll);
    EXPECT_EQ(network.open.size(), sent);  // he is asked first
}

TEST_F(HeroScreens, whoIsGuessedWronglyCannotBeGuessedAgain) {  // also if no answer comes, or an older one
    UIManager::init();
    UIManager::openPanel(572);
    // Clicks whatever shows a hand cursor, which is how a cell tells that it can be guessed, and
    // returns how many clicks that made. The panel is looked up anew on each call.
    const auto guessAll = [] {
        Event click(mouse::CLICK);
        int guesses = 0;
        for (auto* const cell : allOf<View>(*UIManager::getPanelByID(572))) {
            if (!cell->handCursor) continue;
            cell->dispatch(click);
            ++guesses;
        }
        return guesses;
    };
    const GC_HeroGuess_OpenMessage game{.restTime = 9000, .randomNum = 37};
    arrives(game);
    EXPECT_EQ(guessAll(), 16);
    EXPECT_EQ(guessAll(), 1) << "the right one";
    arrives(game);
    EXPECT_EQ(guessAll(), 1) << "nobody else has come to stand under the pointer";
    // The same number comes without restTime, which parts the two games. Without it the next
    // message looks like a repeat of the running game, and the wrong guesses stay closed.
    arrives(GC_HeroGuess_OpenMessage{.randomNum = 37});
    arrives(game);
    EXPECT_EQ(guessAll(), 16) << "in the next game, which may hide the same hero";
}

// The sample server shares the client's descriptions, so only numbers can show a wrong order.
TEST(HeroMessages, keepTheLayoutsThatTheServerFixes) {
    // Writes a message to bytes and reads them back as 32-bit numbers. A Long takes two of them,
    // the high half first, so 7 becomes 0, 7. A list starts with its length, and false is written
    // as 0.
    const auto numbers = [](auto message) {
        std::vector<int32_t> all;
        for (GameByteArray body(bodyOf(message).bytes()); body.bytesAvailable();) all.push_back(body.readInt());
        return all;
    };
    using Numbers = std::vector<int32_t>;
    const Long hero = Long::of(int64_t{7}), stone = Long::of(int64_t{8});
    EXPECT_EQ(numbers(CG_LOCK_DOMessage{.action = 2, .heroId = hero}), (Numbers{2, 0, 7}));
    EXPECT_EQ(numbers(GC_Hero_UpGradeMessage{{{.id = hero, .heroCode = 5}}}), (Numbers{1, 0, 7, 5}));
    // Four different values, so that any two fields changing places would show.
    EXPECT_EQ(numbers(GC_Act_LightUpHeroList_OpenMessage{
                  {{.heroCode = 5, .status = 1, .heroCodeInit = 3, .heroStarNum = 9}}}),
              (Numbers{1, 5, 1, 3, 9}));
    EXPECT_EQ(numbers(GC_GOD_HERO_LISTMessage{.opened = false, .heroIds = {hero}}), (Numbers{0, 1, 0, 7}));
    EXPECT_EQ(numbers(CG_GOD_RESETMessage{.heroId = hero, .mode = CG_GOD_RESETMessage::PLAIN}), (Numbers{0, 7, 2}));
    EXPECT_EQ(numbers(GC_STONE_HERO_DOWNMessage{.heroId = hero, .stoneId = stone}), (Numbers{0, 7, 0, 8}));
}

}  // namespace
