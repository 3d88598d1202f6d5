// The shops of moon cakes and of wine, and the baking event, which is read from the till.
#include "net/message/moonCake.h"

#include "calendar.h"
#include "data/midAutumn.h"
#include "data/shop.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

// Blessings are the numbers of the cakes already bought; drinks counts the purchases in each of
// the three tabs.
struct MoonShops {
    static constexpr const char* name = "moonShops";
    std::vector<int32_t> blessings, drinks{0, 0, 0};
    void fields(Fields& f) { f(blessings, drinks); }
};

// Commas go between the numbers only: {1, 4, 7} becomes "1,4,7", and an empty list an empty text.
std::string joined(const std::vector<int32_t>& numbers) {
    std::string text;
    for (const int32_t number : numbers) text += (text.empty() ? "" : ",") + std::to_string(number);
    return text;
}
// Null goods mean that the caller's conditions were not met, and are refused as FAILED like an
// unknown article; NO_GOLD is left for a payment that fails. Callers must record the purchase only
// on true.
template <class Reply>
bool sell(Visit& visit, const MoonCakeTemplateData* goods) {
    const auto* const article = goods ? shopData().find(goods->shopID) : nullptr;
    if (!article || !pay(visit, GOLD, article->cost)) {
        visit.reply.refuse(Reply::type, article ? Refusal::NO_GOLD : Refusal::FAILED);
        return false;
    }
    visit.reply.add(Reply{});
    give(visit, {{Prize::GIFT_BOX, article->giveGift, 1}});
    return true;
}

const Serves cakes(CG_MoonCakeOpenPanelMessage::type, [](Visit& visit) {
    visit.reply.add(GC_MoonCakeOpenPanelMessage{Calendar::start(), Calendar::end(),
                                                joined(visit.player.record<MoonShops>().blessings)});
});
const Serves cake(CG_MoonCakeBuyMessage::type, [](Visit& visit) {
    const auto order = visit.asked<CG_MoonCakeBuyMessage>();
    auto& bought = visit.player.record<MoonShops>().blessings;
    // Cakes are numbered through in threes: 1 to 3 belong to kind 1, 4 to 6 to kind 2, as (4 + 2)
    // / 3 = 2. Each number can be bought once.
    const bool isOpen = (order.number + 2) / 3 == order.kind && !std::ranges::count(bought, order.number);
    if (sell<GC_MoonCakeBuyMessage>(visit, isOpen ? moonCakeData().find(order.row()) : nullptr))
        bought.push_back(order.number);
});
const Serves wines(CG_WineTalkHeroPanelOpenMessage::type, [](Visit& visit) {
    visit.reply.add(GC_WineTalkHeroPanelOpenMessage{Calendar::start(), Calendar::end(),
                                                    joined(visit.player.record<MoonShops>().drinks)});
});
const Serves drink(CG_WineTalkHeroBuyMessage::type, [](Visit& visit) {
    const auto order = visit.asked<CG_WineTalkHeroBuyMessage>();
    auto& drinks = visit.player.record<MoonShops>().drinks;
    // Kind 0 or a negative one turns into a huge index, which the size check below rejects before
    // drinks is read.
    const auto tab = size_t(order.kind - 1);
    const bool isOpen = tab < drinks.size() && drinks[tab] < 3 && order.number == 1;
    // The count can be raised without another check, because sell() returns true only for goods,
    // and goods are looked up only for a valid tab.
    if (sell<GC_WineTalkHeroBuyMessage>(visit, isOpen ? wineTalkData().find(order.row()) : nullptr)) ++drinks[tab];
});

using Baking = GC_Act_Mooncakes_OpenPanelMessage;
// Gifts are numbered in step with the packs: the pack one above PACK_A has gift 17732.
int32_t giftOf(int32_t pack) { return 17731 + pack - Baking::PACK_A; }
Baking bakingOf(Player& player) {
    Baking state{Calendar::start(),
                 Calendar::end(),
                 player.record<Till>().count(Baking::BASE),
                 0,
                 player.record<Claims>().has(GC_Act_Mooncakes_AwardMessage::type, 0),
                 giftOf(Baking::PACK_A),
                 giftOf(Baking::PACK_C),
                 giftOf(Baking::PACK_B)};
    // With several packs bought the last in this order counts; with none chosenPack stays 0.
    for (const int32_t pack : {Baking::PACK_A, Baking::PACK_B, Baking::PACK_C})
        if (player.record<Till>().count(pack)) state.chosenPack = pack;
    return state;
}
const Serves baking(CG_Act_Mooncakes_OpenPanelMessage::type,
                    [](Visit& visit) { visit.reply.add(bakingOf(visit.player)); });
const Serves baked(CG_Act_Mooncakes_AwardMessage::type, [](Visit& visit) {
    const Baking state = bakingOf(visit.player);
    // Needs both the base and a pack. The contents are built even without a pack, but then the
    // condition is false. The constant key 0 makes it a single claim for the whole event, not one
    // a day.
    if (claim(visit, GC_Act_Mooncakes_AwardMessage::type, 0, state.baseBought && state.chosenPack,
              {{Prize::GIFT_BOX, giftOf(state.chosenPack), 1}}))
        visit.reply.add(GC_Act_Mooncakes_AwardMessage{});
});

}  // namespace
