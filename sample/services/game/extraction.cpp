// Giving things up for essence, and the furnace.
#include "net/message/extraction.h"

#include "calendar.h"
#include "data/alchemy.h"
#include "data/equip.h"
#include "data/gift.h"
#include "data/soulGathering.h"
#include "folk.h"
#include "heroes.h"
#include "lordEstate.h"
#include "net/message/alchemy.h"

namespace {

// Rolls the chance once per time and merges the successes into one prize: a yield of 5 rolled
// three times with two successes adds a single entry of 10. When each roll fails, nothing is
// added, so the gained list holds no zero amounts.
void draw(std::vector<Prize>& gained, const Prize& yield, int32_t chance, int32_t times = 1) {
    Prize sum{yield.itemType, yield.itemId, 0};
    for (int32_t i = 0; i < times; ++i) sum.itemNum += lucky(chance) * yield.itemNum;
    if (sum.itemNum) gained.push_back(sum);
}

// Success is judged by what was given up, not by what came of it: a hero or piece whose roll
// failed is still gone, and the reply has to tell the client so. Both lists are filled in the same
// pass, so after a refusal the gained list is empty too.
template <class Reply>
void answer(Visit& visit, const Reply& reply) {
    if (reply.gone.empty())
        decline<Reply>(visit);
    else
        visit.reply.add(reply);
    give(visit, reply.gained);
}

// Heroes that are not found, are locked or have no row in the extraction table are skipped one by
// one, so a list with some unfit ids still gives up the rest.
template <class Request, class Reply>
void extractHeroes(Visit& visit) {
    Reply reply;
    for (const Long& id : visit.asked<Request>().ids) {
        const auto* const hero = visit.player.record<Heroes>().find(id);
        const auto* const row =
            hero && !hero->isLock ? heroExtractData().find(Heroes::tableCode(hero->heroCode)) : nullptr;
        if (!row) continue;
        draw(reply.gained, *row, row->succPercent);
        // The id is put in the reply and the hero removed in one step. The hero pointer must not
        // be used after this.
        removeHero(visit.player, reply.gone.emplace_back(id));
    }
    answer(visit, reply);
}
// The single and the list request share one handler, since both carry their ids as a list.
const Serves hero(CG_LEACH_HEROMessage::type, extractHeroes<CG_LEACH_HEROMessage, GC_LEACH_HEROMessage>);
const Serves heroes(CG_LEACH_HERO_LISTMessage::type,
                    extractHeroes<CG_LEACH_HERO_LISTMessage, GC_LEACH_HERO_LISTMessage>);

// Works as for heroes, except that the bar is being worn: a piece with a heroId set is left alone.
template <class Request, class Reply>
void extractPieces(Visit& visit) {
    Reply reply;
    for (const Long& id : visit.asked<Request>().ids) {
        const auto* const piece = pieceOf(visit.player, id);
        const auto* const row = piece && piece->heroId.isZero() ? equipExtractData().find(piece->code) : nullptr;
        if (!row) continue;
        draw(reply.gained, *row, row->succPercent);
        dropPiece(visit.player, reply.gone.emplace_back(id));
    }
    answer(visit, reply);
}
const Serves piece(CG_LEACH_EQUIPMessage::type, extractPieces<CG_LEACH_EQUIPMessage, GC_LEACH_EQUIPMessage>);
const Serves pieces(CG_LEACH_EQUIP_LISTMessage::type,
                    extractPieces<CG_LEACH_EQUIP_LISTMessage, GC_LEACH_EQUIP_LISTMessage>);

// Without an id, the request covers each fragment stack of the asked quality; with an id, only
// that stack, whatever its quality. Matching stacks are given up whole.
const Serves fragments(CG_LEACH_HeroFragmentMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_LEACH_HeroFragmentMessage>();
    auto& stock = visit.player.record<Stock>();
    GC_LEACH_HeroFragmentMessage reply;
    bool any = false;
    // Walks a copy, because taking from the stock can change the list being walked.
    for (const auto& stack : std::vector(stock.stacks)) {
        const auto* const kind =
            stack.itemType == BagItemType::HERO_FRAGMENTS ? heroFragmentData().find(stack.codeId) : nullptr;
        // The hero's code is the fragment's without its last two digits: 12345 looks up 123.
        const auto* const row = kind ? heroExtractData().find(stack.codeId / 100) : nullptr;
        if (!row || (asked.id.isZero() ? kind->grade != asked.quality : stack.id != asked.id)) continue;
        any = stock.take(stack.id, stack.num);
        // One roll per fragment at one item each, so a stack of 30 brings between 0 and 30 in one
        // entry. The row's own amount is not used here.
        draw(reply.things, {row->itemType, row->itemId, 1}, row->succPercent, stack.num);
    }
    if (any)
        visit.reply.add(reply);
    else
        decline<GC_LEACH_HeroFragmentMessage>(visit, Refusal::NO_MATERIAL);
    give(visit, reply.things);
});

// Tells the client the stack ids that it must name when it asks for a stone extraction.
const Serves stones(CG_DOGZ_STONE_INFOSMessage::type, [](Visit& visit) {
    GC_DOGZ_STONE_INFOSMessage reply;
    for (const auto& stack : visit.player.record<Stock>().stacks)
        if (stack.itemType == LordPrizeKind::SOUL_STONE) reply.stacks.push_back({stack.id, stack.codeId, stack.num});
    visit.reply.add(reply);
});

const Serves stone(CG_DOGZ_STONE_EXTRACTIONMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_DOGZ_STONE_EXTRACTIONMessage>();
    auto& stock = visit.player.record<Stock>();
    const auto* const stack = stock.find(asked.id);
    const auto* const row =
        stack && stack->itemType == LordPrizeKind::SOUL_STONE ? stoneExtractData().find(stack->codeId) : nullptr;
    // Built before the stock is touched, because the remainder is reckoned from the amount held
    // now: with 12 held and 5 asked, the reply says 7.
    GC_DOGZ_STONE_EXTRACTIONMessage reply{{{asked.id, row ? stack->num - asked.value : 0}}};
    // Without a row the stock is not touched at all. Otherwise the take itself decides whether the
    // amount can be had, and the rolls come only after it succeeds.
    if (!row || !stock.take(asked.id, asked.value)) return decline<GC_DOGZ_STONE_EXTRACTIONMessage>(visit);
    draw(reply.gained, row->award, row->succPercent, asked.value);
    visit.reply.add(reply);
    give(visit, reply.gained);
});

// Materials cost nothing: each player brings one a day. The friends bring all but the last of the player's.
const std::vector<FurnaceFriend> TOWNSFOLK{
    {"9001", "Lạc Thần", 96}, {"9002", "Tiểu Kiều", 88}, {"9003", "Ngọa Long", 112}};
// The three "On" fields hold the day of last use, with -1 for not yet. A ready amount above zero
// is a product waiting to be collected, of the item in readyOf, and it blocks the furnace until
// then.
struct OwnFurnace {
    static constexpr const char* name = "furnace";
    int32_t formula = 1, addedOn = -1, refinedOn = -1, helpedOn = -1, ready = 0, readyOf = 0;
    bool isFull = false;
    std::string helped;
    int32_t helpedWith = 0;
    std::vector<FurnaceFriend> friends{TOWNSFOLK[0], TOWNSFOLK[1]};
    void fields(Fields& f) {
        f(formula, addedOn, refinedOn, helpedOn, ready, readyOf, isFull, helped, helpedWith, friends);
    }
};
// Gives 1 while today's turn is unused and 0 once it is spent. Comparing days means that nothing
// has to be reset at midnight.
int32_t left(int32_t usedOn) { return usedOn != Calendar::today(); }
// Milliseconds since the epoch, so 2 hours takes off 7,200,000; zero hours is now.
Long hoursAgo(size_t hours) { return Long::of(epochMilliseconds() - int64_t(hours) * 3'600'000); }

// Until today's refining, the first three materials show as brought by the townsfolk, and the
// fourth only once the player has added it. After refining, all four show as missing until the
// next day.
const Serves own(CG_Act_Alchemy_OpenPanelMessage::type, [](Visit& visit) {
    const auto& furnace = visit.player.record<OwnFurnace>();
    GC_Act_Alchemy_OpenPanelMessage reply{hoursAgo(0),           furnace.formula,         visit.player.avatar,
                                          left(furnace.addedOn), left(furnace.refinedOn), furnace.ready};
    if (const auto* const formula = alchemyData().find(furnace.formula))
        for (size_t i = 1; i <= 4; ++i) {
            // Item 0 of a formula is its product, so the materials are items 1 to 4.
            const int32_t code = formula->items[i].itemId;
            const bool isIn = left(furnace.refinedOn) && (i < 4 || furnace.isFull);
            reply.materials.push_back({code, isIn ? FurnaceMaterial::FULL : FurnaceMaterial::CAN_GIVE});
            // Material i is credited to townsperson i, i hours ago: the second came from the
            // second of them two hours back. The limit of i below 4 also keeps the index within
            // the three townsfolk.
            if (isIn && i < 4) reply.helps.push_back({TOWNSFOLK[i - 1].name, code, hoursAgo(i)});
        }
    visit.reply.add(reply);
});

const Serves friends(CG_Act_Alchemy_Friend_OpenPanelMessage::type, [](Visit& visit) {
    const auto& furnace = visit.player.record<OwnFurnace>();
    const auto who = std::ranges::find(TOWNSFOLK, visit.asked<CG_Act_Alchemy_Friend_OpenPanelMessage>().uid,
                                       &FurnaceFriend::friendUid);
    if (who == TOWNSFOLK.end()) return decline<GC_Act_Alchemy_Friend_OpenPanelMessage>(visit);
    // The second value counts down along the townsfolk: 2, 1, 0. A formula missing from the table
    // leaves the material lists empty.
    GC_Act_Alchemy_Friend_OpenPanelMessage reply{hoursAgo(0), int32_t(2 - (who - TOWNSFOLK.begin())),
                                                 left(furnace.helpedOn),
                                                 Folk::face(1 + int32_t(who - TOWNSFOLK.begin())), who->name};
    if (const auto* const formula = alchemyData().find(reply.formula))
        for (size_t i = 1; i <= 4; ++i) {
            const int32_t code = formula->items[i].itemId;
            // The player's help shows only on the day it was given, at the furnace and for the
            // material he chose; yesterday's help is still on record but no longer counts.
            const bool byViewer = !reply.additions && furnace.helped == who->friendUid && furnace.helpedWith == code;
            // The order of the cases matters: the viewer's own gift wins over the fixed state of
            // that place.
            reply.materials.push_back({code, byViewer ? FurnaceMaterial::ADDED_BY_VIEWER
                                             : i == 4 ? FurnaceMaterial::FULL
                                             : i == 1 ? FurnaceMaterial::URGENT
                                                      : FurnaceMaterial::CAN_GIVE});
            // The viewer's help is dated now, the friend's own material one hour ago.
            if (byViewer || i == 4)
                reply.helps.push_back({byViewer ? visit.player.name : who->name, code, hoursAgo(!byViewer)});
            reply.row.push_back({ITEM, code, byViewer || i == 4});
        }
    visit.reply.add(reply);
});

const Serves adding(CG_Act_Alchemy_SendMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Alchemy_SendMessage>();
    auto& furnace = visit.player.record<OwnFurnace>();
    // An empty owner means the player's own furnace, which has a daily turn apart from the one for
    // helping. The day is stamped and tested in one step; a refused request finds today there
    // already, so the stamp changes nothing.
    if (!left(std::exchange(asked.owner.empty() ? furnace.addedOn : furnace.helpedOn, Calendar::today())))
        return decline<GC_Act_Alchemy_SendMessage>(visit, Refusal::NO_ATTEMPTS);
    if (asked.owner.empty()) {
        furnace.isFull = true;
    } else {
        furnace.helped = asked.owner;
        furnace.helpedWith = asked.code;
    }
    visit.reply.add(GC_Act_Alchemy_SendMessage{asked.code});
});

// Both choosing a formula and refining wait until the last product is collected, so a ready amount
// is not overwritten.
const Serves operation(CG_Act_Alchemy_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Alchemy_OptMessage>();
    auto& furnace = visit.player.record<OwnFurnace>();
    const auto* const formula = alchemyData().find(asked.formula);
    const bool refines = asked.operation == asked.REFINE;
    if (furnace.ready) return decline<GC_Act_Alchemy_OptMessage>(visit, Refusal::NOT_COLLECTED);
    if (!formula || (refines && (!furnace.isFull || !left(furnace.refinedOn))))
        return decline<GC_Act_Alchemy_OptMessage>(visit);
    // Set only after the checks, so a refused request leaves the chosen formula as it was.
    furnace.formula = asked.formula;
    if (refines) {
        furnace.refinedOn = Calendar::today();
        furnace.isFull = false;
        // Both ends are included: for 3 to 5, a draw below 3 gives 0 to 2, hence 3, 4 or 5.
        furnace.ready = formula->min + anyBelow(size_t(formula->max - formula->min + 1));
        furnace.readyOf = formula->items[0].itemId;
    }
    visit.reply.add(GC_Act_Alchemy_OptMessage{});
});

const Serves collecting(CG_Act_Alchemy_Collect_OptMessage::type, [](Visit& visit) {
    auto& furnace = visit.player.record<OwnFurnace>();
    if (!furnace.ready) return decline<GC_Act_Alchemy_Collect_OptMessage>(visit);
    // Reading the amount also clears it, so a repeated request is declined and the furnace is free
    // again.
    const std::vector<Prize> product{{ITEM, furnace.readyOf, std::exchange(furnace.ready, 0)}};
    visit.reply.add(GC_Act_Alchemy_Collect_OptMessage{product});
    give(visit, product);
});

const Serves list(CG_Act_Alchemy_FriendMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Act_Alchemy_FriendMessage{visit.player.record<OwnFurnace>().friends});
});

const Serves befriending(CG_Act_Alchemy_Friend_OptMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Act_Alchemy_Friend_OptMessage>();
    const auto who = std::ranges::find(TOWNSFOLK, asked.uid, &FurnaceFriend::friendUid);
    if (who == TOWNSFOLK.end()) return decline<GC_Act_Alchemy_Friend_OptMessage>(visit);
    auto& all = visit.player.record<OwnFurnace>().friends;
    // Adding removes the old entry first, so a friend is not listed twice but moves to the end. A
    // search leaves the list alone.
    if (asked.operation != asked.SEARCH)
        std::erase_if(all, [&](const auto& one) { return one.friendUid == asked.uid; });
    if (asked.operation == asked.ADD) all.push_back(*who);
    visit.reply.add(GC_Act_Alchemy_Friend_OptMessage{asked.operation, *who});
});

}  // namespace
