// Players write to each other by their ids. The folk, who stand in for them, answer a letter with one of their own.
#include "net/message/loveDay.h"

#include "../order.h"
#include "data/loveEvent.h"
#include "feastKit.h"
#include "folk.h"
#include "globals/constObject.h"
#include "lord.h"

namespace {

using PairState = GC_Act_Love_Bind_OpenPanel2Message;
using Award = GC_Act_Love_Bind_AwardMessage;
using Deed = GC_Act_Love_Bind_OptMessage;
constexpr int32_t PACK = 17010, RETURN_ARTICLE = 17011, PACK_GIFT = 17007;
constexpr int32_t FIRST_LORD = Folk::FIRST_ID + 1, RETURN_ROW = 9998, TIERS = 4, FIRST_GOODS = 11, ATTACKS = 3,
                  PER_TASK = 25, NOBODY = -17001;

// One record for the whole world, not one for each player, since both sides of a letter or a pair
// must see the same state. A letter lies here until it is answered or replaced; an accepted one
// becomes a pair.
struct LoveBonds {
    static constexpr const char* name = "loveBonds";
    struct Letter {
        int32_t from = 0, to = 0, book = 0;
        void fields(Fields& f) { f(from, to, book); }
    };
    struct Pair {
        // The boss counts down from 100 to 0. What was bought is the code of the goods, and 0
        // means nothing yet.
        int32_t giver = 0, taker = 0, boss = 100, bought = 0;  // who has accepted the letter gives the return gift
        bool returned = false;
        std::vector<LoveDayAttack> attacks{};
        // 25 for being a pair and 25 for each of three tasks: the return gift, the fallen boss and
        // the purchase. A pair with the gift returned and the boss beaten has 25 * 3 = 75; the
        // highest is 100.
        int32_t love() const { return PER_TASK * (1 + returned + (boss == 0) + (bought != 0)); }
        void fields(Fields& f) { f(giver, taker, boss, bought, returned, attacks); }
    };
    std::vector<Letter> letters;
    std::vector<Pair> pairs;
    void fields(Fields& f) { f(letters, pairs); }
};
LoveBonds& bonds() { return World.record<LoveBonds>(); }

// Finds the pair whichever side the player is on. The pointer leads into the vector, so it must
// not be used after a pair has been added.
LoveBonds::Pair* pairOf(int32_t uid) {
    for (auto& pair : bonds().pairs)
        if (pair.giver == uid || pair.taker == uid) return &pair;
    return nullptr;
}
bool standsIn(int32_t uid) { return uid >= Folk::FIRST_ID && uid < Folk::FIRST_ID + Folk::COUNT; }
GC_Act_Love_Bind_FriendMessage lookUp(int32_t uid) {
    // The number is worked out before the check, but the folk are asked for it only if the id is
    // one of theirs.
    if (const auto number = int32_t(uid - Folk::FIRST_ID); standsIn(uid))
        return {1, Folk::name(number), Folk::level(number)};
    for (auto& player : World.players)
        if (player.uid == uid) return {1, player.name, player.record<Lord>().level};
    // An empty answer means that nobody has this id; the writing handler refuses on it.
    return {};
}
// Each of the two has three attacks of his own, told apart by the name in the list. Entries whose
// win is 0 use up none.
int32_t attacksLeft(const LoveBonds::Pair& pair, const Player& player) {
    return ATTACKS - int32_t(std::ranges::count_if(
                         pair.attacks, [&](const auto& one) { return one.win && one.name == player.name; }));
}

const Order letters("loveLetters", [](const Ordered& o) {
    // The letters come from different folk in turn, and the books repeat after four: five letters
    // have the books 0, 1, 2, 3, 0.
    for (int32_t i = 0; i < o.number(); ++i) bonds().letters.push_back({FIRST_LORD + i, o.player().uid, i % 4});
});
const Order bound("lovePair", [](const Ordered& o) {
    const int32_t uid = o.player().uid;
    // As the taker, the player finds the gift already returned, so he can claim it at once.
    bonds().pairs.push_back(o.text == "giver" ? LoveBonds::Pair{uid, FIRST_LORD}
                                              : LoveBonds::Pair{.giver = FIRST_LORD, .taker = uid, .returned = true});
});

const OnPurchase articles({PACK, RETURN_ARTICLE}, [](Visit& visit, const CG_Shop_Buy_ItemMessage& asked) {
    if (asked.id == PACK) give(visit, {Feast::giftBox(PACK_GIFT), Feast::giftBox(ConstObject.loveDaySend)});
    // A buyer who belongs to no pair changes nothing here.
    if (auto* const pair = pairOf(visit.player.uid); pair && asked.id == RETURN_ARTICLE) pair->returned = true;
});

const Serves state(CG_Act_Love_Bind_OpenPanelMessage::type, [](Visit& visit) {
    auto& player = visit.player;
    const auto* const pair = pairOf(player.uid);
    // Without a pair the window gets another message: whether the pack has been bought, and
    // whether a letter waits for him.
    if (!pair)
        return visit.reply.add(GC_Act_Love_Bind_OpenPanelMessage{
            Calendar::start(), Calendar::end(), PACK, player.record<Till>().count(PACK) ? 2 : 0,
            std::ranges::count(bonds().letters, player.uid, &LoveBonds::Letter::to) > 0});
    const bool gives = pair->giver == player.uid;
    PairState state{Calendar::start(), Calendar::end(), pair->love(), lookUp(pair->giver).name,
                    lookUp(pair->taker).name};
    const auto done = [](bool is) { return is ? PairState::DONE : PairState::OPEN; };
    // The first task differs by side. The giver sees it done once the gift is returned; the taker
    // sees whether his gift can be claimed, under a row number of its own.
    state.tasks = {gives ? done(pair->returned) : Feast::claimState<Award>(player, RETURN_ROW, pair->returned),
                   done(pair->boss == 0), done(pair->bought)};
    // The table also holds the goods of the shop, with codes from 11, so the rows above the last
    // tier are left out.
    for (const auto& row : loveDayData())
        if (row.code <= TIERS)
            state.tiers.push_back({row.code, Feast::claimState<Award>(player, row.code, state.love >= row.score)});
    state.role = !gives;
    state.shopId = RETURN_ARTICLE;
    visit.reply.add(state);
});
const Serves writing(CG_Act_Love_Bind_FriendMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Love_Bind_FriendMessage>();
    const int32_t own = visit.player.uid, other = std::atoi(asked.playerId.c_str());
    const auto found = lookUp(other);
    // The folk are excused from the last check, so one of them can be paired with several players;
    // a player can be in one pair at most.
    if (!found.found || other == own || pairOf(own) || (!standsIn(other) && pairOf(other)))
        return Feast::refuse<GC_Act_Love_Bind_FriendMessage>(visit, NOBODY);
    if (asked.kind == asked.SEND) {
        // A letter to one of the folk is turned round at once: it is stored as their letter to the
        // player, who finds it in his mailbox and can accept it. A letter to a player keeps its
        // direction.
        const LoveBonds::Letter letter{standsIn(other) ? other : own, standsIn(other) ? own : other,
                                       std::atoi(asked.letter.c_str())};
        // A new letter replaces the old one between the same two in the same direction, so a
        // mailbox does not fill up with repeats.
        std::erase_if(bonds().letters, [&](const auto& one) { return one.from == letter.from && one.to == letter.to; });
        bonds().letters.push_back(letter);
    }
    visit.reply.add(found);
});
const Serves mailbox(CG_Act_Love_Bind_BookMessage::type, [](Visit& visit) {
    GC_Act_Love_Bind_BookMessage list;
    for (const auto& letter : bonds().letters)
        if (letter.to == visit.player.uid)
            list.letters.push_back({letter.book, Long::of(int64_t(letter.from)), lookUp(letter.from).name});
    visit.reply.add(list);
});
const Serves answer(CG_Act_Love_Bind_Book_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Love_Bind_Book_OptMessage>();
    const int32_t own = visit.player.uid, sender = std::atoi(asked.sender.c_str());
    // The letter is taken out whatever the answer is. The number removed then tells ACCEPT whether
    // there was such a letter at all.
    const auto answered = std::erase_if(bonds().letters, [&](const auto& one) {
        return one.to == own && (asked.kind == asked.REFUSE_ALL || one.from == sender);
    });
    if (asked.kind == asked.ACCEPT) {
        if (!answered || pairOf(own) || (!standsIn(sender) && pairOf(sender)))
            return Feast::refuse<GC_Act_Love_Bind_Book_OptMessage>(visit, NOBODY);
        // Who accepts becomes the giver, and the sender the taker. Other letters to him stay, but
        // accepting one of them is refused, since he now has a pair.
        bonds().pairs.push_back({own, sender});
        give(visit, {Feast::giftBox(ConstObject.loveDaySend)});
    }
    visit.reply.add(GC_Act_Love_Bind_Book_OptMessage{});
});
const Serves award(CG_Act_Love_Bind_AwardMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Love_Bind_AwardMessage>();
    const auto* const pair = pairOf(visit.player.uid);
    // This claim is the taker's alone. The tiers below are open to both, each claiming for
    // himself.
    if (pair && asked.kind == asked.RETURN_GIFT)
        return Feast::grantOnce<Award>(visit, RETURN_ROW, pair->returned && pair->taker == visit.player.uid,
                                       Feast::giftBox(ConstObject.loveDayReturn));
    // The limit comes before the search, so the code of an article of the shop cannot be claimed
    // as a tier.
    const auto* const tier = asked.tier <= TIERS ? loveDayData().find(asked.tier) : nullptr;
    if (!pair || !tier) return Feast::refuse<Award>(visit);
    Feast::grantOnce<Award>(visit, tier->code, pair->love() >= tier->score, tier->getItem);
});
const Serves shop(CG_Act_Love_Bind_ShopMessage::type, [](Visit& visit) {
    const auto* const pair = pairOf(visit.player.uid);
    GC_Act_Love_Bind_ShopMessage list;
    // One purchase serves the pair: after it, all three goods are marked, for both players. They
    // are marked as well for a player without a pair.
    for (int32_t code = FIRST_GOODS; code < FIRST_GOODS + 3; ++code)
        list.goods.push_back({code, !pair || pair->bought});
    visit.reply.add(list);
});
const Serves boss(CG_Act_Love_Bind_BossMessage::type, [](Visit& visit) {
    const auto* const pair = pairOf(visit.player.uid);
    if (!pair) return Feast::refuse<GC_Act_Love_Bind_BossMessage>(visit);
    visit.reply.add(GC_Act_Love_Bind_BossMessage{pair->boss, pair->attacks, attacksLeft(*pair, visit.player)});
});
const Serves deed(CG_Act_Love_Bind_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Love_Bind_OptMessage>();
    auto* const pair = pairOf(visit.player.uid);
    if (!pair) return Feast::refuse<Deed>(visit);
    if (asked.kind == asked.BUY) {
        const auto* const goods = loveDayData().find(asked.code);
        // Rows with no buyTimes are not for sale, which keeps the tiers of the same table from
        // being bought.
        if (!goods || !goods->buyTimes || pair->bought) return Feast::refuse<Deed>(visit, Refusal::SOLD_OUT);
        if (!pay(visit, goods->costItem)) return Feast::refuse<Deed>(visit, Refusal::NO_GOLD);
        // Set after the payment, so a refused one leaves the task open. The code also blocks a
        // second purchase by the partner.
        pair->bought = goods->code;
        give(visit, {goods->getItem});
    } else {
        if (pair->boss == 0 || attacksLeft(*pair, visit.player) < 1)
            return Feast::refuse<Deed>(visit, Refusal::NO_TURNS);
        // Cut to what the boss has left, so that it ends at exactly 0, which the love points and
        // the task test for. Two hits take 90 at most and three take at least 102, so it falls at
        // the third.
        const int32_t hurt = std::min(pair->boss, rollBetween(34, 45));
        pair->attacks.push_back({1, visit.player.name, hurt});
        if ((pair->boss -= hurt) == 0) pair->attacks.push_back({0, visit.player.name});
    }
    visit.reply.add(Deed{});
});

}  // namespace
