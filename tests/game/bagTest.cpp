/*
 * Checks what the bag shows and what it asks of the server. Some tests build a BagStore straight
 * from stacks and read its cells as letters. Others open the bag through LinkManager, feed it
 * messages or answer its requests through FakeNetwork, and look at the cells of panel 3. Requests
 * stay in network.open until they are answered, so a test either empties that list first or picks
 * out the request it means.
 */
#include "../csvRows.h"
#include "../fakeNetwork.h"
#include "arrives.h"
#include "client.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "net/message/gift.h"
#include "net/serviceManager.h"
#include "screen.h"
#include "ui/kit/panel.h"
#include "ui/panel/bag/bagMenu.h"
#include "ui/panel/bag/bagStore.h"

namespace {

class Bag : public GameDataTest {
protected:
    Bag() { UIManager::init(); }
    // The code is fixed at 5, the key of the table rows that tests write for such stacks. Place 2
    // means the temporary bag, where time is the milliseconds left.
    static BagStack stack(int id, int num, int place = 1, int time = 0) {
        return {Long(0, uint32_t(id)), 5, num, place, time};
    }
    static std::vector<BagStack> stacks(int items, int temporary, int time = 60'000) {
        std::vector<BagStack> all;
        for (int i = 0; i < items; ++i) all.push_back(stack(i + 1, 1));
        for (int i = 0; i < temporary; ++i) all.push_back(stack(100 + i, 1, 2, time));
        return all;
    }
    static std::string cells(BagStore& store, int first, int count) {
        std::string shown;
        // The state is an index into these four letters: item, empty, temporary, locked.
        // Renumbering the states breaks every expectation written in letters.
        for (int i = 0; i < count; ++i) shown += "i.tx"[size_t(store.at(first + i).state)];
        return shown;
    }
    Client client;
    FakeNetwork network;
};

TEST_F(Bag, itemsEmptyCellsTemporaryOnesAndLocks) {
    BagStore store(BagItemType::PROPS, 40, stacks(30, 5));
    EXPECT_EQ(store.pages(), 3);
    // Items fill cells 0 to 29, so this page has twelve of them and six empty cells. The 40 open
    // cells end at 39, the five temporary stacks take 40 to 44, and locks fill the third page of
    // 18 up to 53.
    EXPECT_EQ(cells(store, 18, 18), "iiiiiiiiiiii......");
    EXPECT_EQ(cells(store, 36, 18), "....tttttxxxxxxxxx");
    // The number is too large for a signed 32-bit integer and becomes -1'702'967'296; read as
    // unsigned it gives 2'592'000 seconds again.
    BagStore month(BagItemType::PROPS, 1, stacks(1, 1, int32_t(2'592'000'000)));  // milliseconds, unsigned
    EXPECT_EQ(month.at(1).seconds, 2'592'000);
}

TEST_F(Bag, whatTheTemporaryBagHeldTooLongIsGone) {
    auto all = stacks(1, 1, 1500);
    all.push_back(stack(200, 1, 2, 60'000));
    BagStore store(BagItemType::PROPS, 1, all);
    EXPECT_EQ(store.at(1).seconds, 1);
    // 1500 ms show as one whole second, so after 1000 ms the stack is gone although 500 ms were
    // left, and stack 200 moves up into its cell.
    client.after(1000);
    EXPECT_EQ(store.at(1).thing->id, Long(0, 200));
    EXPECT_EQ(cells(store, 0, 4), "itxx");
}

TEST_F(Bag, aLaterBlockOfEquipmentKeepsItsPlace) {
    // Neither message brings any stacks, so the counts alone decide. With 200 cells open, 178 and
    // 179 lie among the open ones and read as items; with 100 open and 80 behind them, they are
    // the last two of 180 and read as temporary.
    for (const auto& [open, behind, shown] : {std::tuple(200, 0, "ii"), {100, 80, "tt"}}) {
        BagStore store(GC_Send_Bag_ListMessage{.currentPage = 11,
                                               .dataProvider = {},
                                               .jewelryList = {},
                                               .totalSize = 100 + behind,
                                               .bagCount = 100,
                                               .openNum = open});
        EXPECT_EQ(cells(store, 178, 2), shown);
        EXPECT_EQ(store.total(), open + behind);
    }
}

TEST_F(Bag, theFinestCollectionItemsComeFirst) {
    readRows("app_gather.csv", {{{0, "5"}, {6, "2"}}, {{0, "6"}, {6, "4"}}});
    // Code 6 has the higher value in column 6 and leads; of the two stacks of code 5, the one of 7
    // comes before the one of 3.
    BagStore store(BagItemType::COLLECTION_ITEMS, 9,
                   {{Long(0, 1), 5, 3, 1, 0}, {Long(0, 2), 5, 7, 1, 0}, {Long(0, 3), 6, 1, 1, 0}});
    for (const auto& [cell, id] : {std::pair(0, 3u), {1, 2u}, {2, 1u}})
        EXPECT_EQ(store.at(cell).thing->id, Long(0, id));
}

TEST_F(Bag, theLockStandsBeforeASale) {
    readRows("app_item.csv", {{{0, "5"}, {1, "Đá"}, {9, "1"}}});
    BagItem cell;
    cell.updateItem(BagCell::item, bagThing(BagItemType::PROPS, stack(9, 4)));
    for (const auto& [lock, sent] : {std::pair(0, 11008), {2, 10525}}) {
        UserData.securityLockState = lock;
        BagMenu().choices(BagItemType::PROPS, cell).at(0).choose();
        press(*UIManager::getPanelByID(236), 1);  // one of them
        // Earlier requests are still unanswered, so the newest one is at the end of the list.
        EXPECT_EQ(network.type(network.open.size() - 1), sent);
    }
}

TEST_F(Bag, whatIsSoldLeavesItsCell) {
    LinkManager::toBag();
    arrives(GC_Get_Item_ListMessage{.openNum = 20, .stacks = {stack(9, 4)}});
    const auto cells = allOf<BagItem>(*UIManager::getPanelByID(3));
    arrives(GC_Sell_BagMessage{.id = Long(0, 9), .itemType = BagItemType::PROPS, .left = 3});
    EXPECT_EQ(cells.at(0)->thing().num, 3);
    arrives(GC_Sell_BagMessage{.id = Long(0, 9), .itemType = BagItemType::PROPS, .left = 0});
    EXPECT_EQ(cells.at(0)->stateType, BagCell::empty);
}

TEST_F(Bag, ofTwoSalesTheEarlierOneBringsNothingBack) {
    // Answers until nothing is open, which also covers requests that an answer sets off.
    const auto answerAll = [&](int held) {
        const GC_Get_Item_ListMessage list{.openNum = 20, .stacks = {stack(9, held)}};
        while (!network.open.empty()) network.reply(0, Reply().tell(list));
    };
    LinkManager::toBag();
    answerAll(9);
    for (const int count : {1, 2}) send(CG_Sell_BagMessage{Long(0, 9), BagItemType::PROPS, "", count});
    // The second sale is answered first: 9 - 1 - 2 leaves 6. The late answer to the first sale
    // still says 8, which must not overwrite the 6.
    network.reply(1, Reply().tell(GC_Sell_BagMessage{Long(0, 9), BagItemType::PROPS, 6}));
    network.reply(0, Reply().tell(GC_Sell_BagMessage{Long(0, 9), BagItemType::PROPS, 8}));
    answerAll(6);
    EXPECT_EQ(allOf<BagItem>(*UIManager::getPanelByID(3)).at(0)->thing().num, 6);
}

TEST_F(Bag, whatComesOutOfABoxIsAskedForWhereItLies) {
    enum Tab { PROPS, BOXES, TOKENS = 3 };
    const std::vector<Prize> box{{Prize::GIFT_BOX, 2, 1}}, silver{{Prize::CURRENCY, 1, 500}};
    const struct {
        Tab tab;
        std::vector<Prize> gained;
        bool isAsked;
    } cases[]{{BOXES, box, true}, {BOXES, silver, false}, {TOKENS, {}, true}, {PROPS, box, false}};
    for (const auto& [tab, gained, isAsked] : cases) {
        LinkManager::toBagTab(tab);
        while (!network.open.empty()) network.reply(0, Reply().id(network.type(0) + 1).ints({1000, 20, 0}));
        // The requests made by opening the tab have been answered by now, so whatever is open
        // afterwards was caused by this message.
        arrives(GC_Gift_OpenMessage{.id = Long(0, 9), .items = gained});
        EXPECT_EQ(!network.open.empty(), isAsked) << tab;
    }
}

TEST_F(Bag, noCellIsForSaleBeforeTheListHasCome) {
    LinkManager::toBag();
    arrives(GC_Buy_MaxMessage{1});  // bought on another tab
    for (const auto* cell : allOf<BagItem>(*UIManager::getPanelByID(3))) EXPECT_EQ(cell->stateType, BagCell::empty);
}

TEST_F(Bag, fragmentsOfferWhatTheirNumberAllows) {
    readRows("app_gift.csv", {{{0, "5"}, {1, "Mảnh"}, {36, "1"}}, {{0, "6"}, {1, "Rương"}, {8, "1"}}});
    const auto offered = [](int itemType, int code, int num) {
        BagItem cell;
        cell.updateItem(BagCell::item, bagThing(itemType, {Long(0, 1), code, num, 1, 0}));
        std::string words;
        for (const auto& choice : BagMenu().choices(itemType, cell))
            words += (choice.enable ? "+" : "-") + std::string(choice.iconKey.substr(5));
        return words;
    };
    ConstObject.equipFragmentUnit = 10;
    const struct {
        int itemType, code, num;
        std::string words;
    } cases[]{{BagItemType::GIFT_BOXES, 5, 9, "+open-hecheng-multiHecheng"},
              {BagItemType::GIFT_BOXES, 5, 10, "+open+hecheng+multiHecheng"},
              {BagItemType::GIFT_BOXES, 6, 1, "+open"},
              {BagItemType::GIFT_BOXES, 6, 2, "+open+multiOpen"},
              {BagItemType::EQUIP_FRAGMENTS, 700, 25, "+multiHecheng+hecheng+sell"},
              {BagItemType::EQUIP_FRAGMENTS, 5004600, 99, "-multiHecheng-hecheng+sell"}};
    for (const auto& [itemType, code, num, words] : cases)
        EXPECT_EQ(offered(itemType, code, num), words) << code << " " << num;
}

TEST_F(Bag, anEmptyStackLeavesTheOtherOneOfItsKind) {
    readRows("app_gift.csv", {{{0, "5"}, {1, "Rương"}}});
    BagStore store(BagItemType::GIFT_BOXES, 20, {stack(0, 1), stack(0, 3)});  // boxes without ids of their own
    // Both stacks have the id 0, so the code 5 stands in for it; one call may take away just one
    // of them.
    store.remove(Long(0, 5));
    EXPECT_EQ(cells(store, 0, 3), "i..");
}

}  // namespace
