/*
 * Sells the opening of numbered boxes for gold and, where the box has one, a key. The panel hands
 * out some keys daily and shows how many are held; an opening draws the prizes, adds them to the
 * player's winnings and to his stock, and may yield a further key.
 */
#include "data/mysticalStore.h"

#include "draws.h"
#include "net/message/mysticalStore.h"
#include "purse.h"

namespace {

// Each box may hold the key of its own number, which the next one needs.
constexpr int32_t FIRST_KEY = 2831, SPECIAL_BOX = 5;

struct MysticalStore {
    static constexpr const char* name = "mysticalStore";
    Winnings won;
    void fields(Fields& f) { f(won); }
};

const Serves info(CG_MysticalStore_GetInfoMessage::type, [](Visit& visit) {
    giveDaily(visit, CG_MysticalStore_GetInfoMessage::type,
              {{ITEM, FIRST_KEY, 2}, {ITEM, FIRST_KEY + 2, 1}, {ITEM, FIRST_KEY + 3, 1}});
    // Kinds count from 1, so the daily gift above is two keys of kind 1 and one each of kinds 3
    // and 4.
    const auto keys = [&](int32_t kind) { return heldOf(visit.player, ITEM, FIRST_KEY + kind - 1); };
    visit.reply.add(
        GC_MysticalStore_GetInfoMessage{Calendar::start(), Calendar::end(), keys(1), keys(2), keys(3), keys(4)});
});

const Serves opening(CG_MysticalStore_OpenMessage::type, [](Visit& visit) {
    const auto refuse = [&](int32_t code) { visit.reply.refuse(GC_MysticalStore_OpenMessage::type, code); };
    const auto* const box = mysticalStoreData().find(visit.asked<CG_MysticalStore_OpenMessage>().boxId);
    // The key is only checked here and taken after the gold is paid, so a player short of gold
    // keeps his key.
    if (!box || (box->key && !heldOf(visit.player, ITEM, box->key))) return refuse(Refusal::NO_MATERIAL);
    if (!pay(visit, GOLD, box->key ? box->keyGold : box->gold)) return refuse(Refusal::NO_GOLD);
    if (box->key) pay(visit, {ITEM, box->key, 1});
    std::vector<Prize> rewards;
    // Higher boxes give more draws and larger stacks: box 1 one item, box 3 five draws of 3 each.
    // The key comes on top in one of two cases, except from the special box.
    for (int32_t i = 0; i < 2 * box->id - 1; ++i) rewards.push_back({ITEM, drawOf(visit.player, 12), box->id});
    if (box->id != SPECIAL_BOX && drawOf(visit.player, 2) == 1) rewards.push_back({ITEM, FIRST_KEY + box->id - 1, 1});
    visit.player.record<MysticalStore>().won.add(visit.player, rewards);
    give(visit, rewards);
    visit.reply.add(GC_MysticalStore_OpenMessage{rewards});
});

const Serves won(CG_MysticalStore_RewardListMessage::type, [](Visit& visit) {
    visit.reply.add(GC_MysticalStore_RewardListMessage{visit.player.record<MysticalStore>().won.all});
});

}  // namespace
