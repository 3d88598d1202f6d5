/*
 * Gives each player two books that strengthen the heroes who carry them in fights. Opening the
 * library for the first time hands out the books; after that fragments, got by exchanging other
 * items, raise their levels, and addBook turns a carried book's level into fight figures. A
 * request that names a book before that first visit finds none and is refused.
 */
#include "net/message/pvpBook.h"

#include "data/pvpBook.h"
#include "draws.h"
#include "duel.h"
#include "heroes.h"
#include "newCharacter.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t FRAGMENT = 5129;

struct Library {
    static constexpr const char* name = "pvpBooks";
    std::vector<PvpBookBean> books;

    PvpBookBean* find(Long id) {
        const auto found = std::ranges::find(books, id, &PvpBookBean::bookId);
        return found == books.end() ? nullptr : &*found;
    }
    void fields(Fields& f) { f(books); }
};

PvpBooks booksOf(Player& player) {
    auto& books = player.record<Library>().books;
    if (books.empty()) {  // his first visit
        books = {{Long::of(int64_t{1}), 1, 1}, {Long::of(int64_t{2}), 2, hasComeFar(player) ? 3 : 1}};
        grant(player, {{ITEM, FRAGMENT, 30}, {ITEM, 10013, 40}});
    }
    return {books, heldOf(player, ITEM, FRAGMENT)};
}

const Serves books(CG_PvpBook_OpenMessage::type, [](Visit& visit) {
    giveDaily(visit, CG_PvpBook_OpenMessage::type, {{ITEM, 10011, 25}, {ITEM, 10012, 9}});
    visit.reply.add(GC_PvpBook_OpenMessage{booksOf(visit.player)});
});

const Serves upgrade(CG_PvpBook_UpdateMessage::type, [](Visit& visit) {
    auto* const book = visit.player.record<Library>().find(visit.asked<CG_PvpBook_UpdateMessage>().bookId);
    const auto* const level = book ? pvpBookUpgradeData().find(book->upgradeKey()) : nullptr;
    // A nextID of 0 marks the last level. An unknown book gets the same refusal.
    if (!level || !level->nextID) return visit.reply.refuse(GC_PvpBook_UpdateMessage::type, Refusal::HIGHEST_LEVEL);
    if (!pay(visit, {ITEM, FRAGMENT, level->cost}))
        return visit.reply.refuse(GC_PvpBook_UpdateMessage::type, Refusal::NO_MATERIAL);
    ++book->level;
    visit.reply.add(GC_PvpBook_UpdateMessage{booksOf(visit.player)});
});

const Serves carrier(CG_PvpBook_SetMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PvpBook_SetMessage>();
    auto& library = visit.player.record<Library>();
    auto* const book = library.find(asked.bookId);
    if (!book || !visit.player.record<Heroes>().find(asked.heroId))
        return visit.reply.refuse(GC_PvpBook_SetMessage::type, Refusal::FAILED);
    // Frees the hero's former book first, so he carries one at most; the new book's former carrier
    // is replaced below.
    for (auto& one : library.books)
        if (one.heroId == asked.heroId) one.heroId = {};
    book->heroId = asked.heroId;
    visit.reply.add(GC_PvpBook_SetMessage{});
});

const Serves materials(CG_PvpBook_Exchange_OpenMessage::type, [](Visit& visit) {
    GC_PvpBook_Exchange_OpenMessage reply;
    // A stack is listed once for each row that takes its item.
    for (const auto& stack : visit.player.record<Stock>().stacks)
        for (const auto& row : pvpBookExchangeData())
            if (stack.itemType == BagItemType::PROPS && stack.codeId == row.needItem.itemId)
                reply.materials.push_back({{ITEM, stack.codeId, stack.num}, stack.id});
    visit.reply.add(reply);
});

const Serves exchange(CG_PvpBook_ExchangeMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_PvpBook_ExchangeMessage>();
    const auto* const row = pvpBookExchangeData().find(asked.row);
    // The count is checked before it is multiplied, so 9999 bounds both products: a row that needs
    // 2 takes 19,998 at most.
    if (!row || asked.count < 1 || asked.count > 9999 ||
        !pay(visit, {ITEM, row->needItem.itemId, row->needItem.itemNum * asked.count}))
        return visit.reply.refuse(GC_PvpBook_ExchangeMessage::type, Refusal::NO_MATERIAL);
    give(visit, {{ITEM, FRAGMENT, row->exchangeItem.itemNum * asked.count}});
    visit.reply.add(GC_PvpBook_ExchangeMessage{heldOf(visit.player, ITEM, FRAGMENT)});
});

}  // namespace

void addBook(Player& player, HeroPvpBean& hero) {  // as the texts of its levels say
    constexpr double STEP = 0.03;
    constexpr int32_t OF_ATTACK = 1;  // the other one protects
    for (const auto& book : player.record<Library>().books) {
        if (book.heroId != hero.heroId) continue;
        // At level 5 attack grows by 15 percent, while hp is divided by 0.85 and so becomes about
        // 1.18 times as much, which lasts as long as 15 percent less damage would. The divisor is
        // above zero up to level 33, where it is 0.01, so levels must not pass that.
        if (book.bookCode == OF_ATTACK)
            hero.attack *= 1 + STEP * book.level;
        else
            hero.hp /= 1 - STEP * book.level;
    }
}
