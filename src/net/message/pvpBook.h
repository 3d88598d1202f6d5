/*
 * Lists books and lets them be upgraded, handed to a hero or traded for. Opening and upgrading are
 * both answered with books and the fragment count, through the shared base PvpBooks. Setting a
 * book gets an empty reply, so the sender must remember which book and hero it named.
 */
#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// Books on the art of war. Each gives the hero who carries it a skill for fights between heroes.
struct PvpBookBean {
    Long bookId{};
    int32_t bookCode = 0, level = 0;
    Long heroId{};

    // Multiplies in 64 bits and narrows only at the end. Code 12 at level 3 gives 12003. Keys stay
    // distinct for levels 0 to 999; level 1000 of code 12 would equal level 0 of code 13.
    int32_t upgradeKey() const { return int32_t(int64_t(bookCode) * 1000 + level); }
    void fields(Fields& f) { f(bookId, bookCode, level, heroId); }
};
struct PvpBooks {
    std::vector<PvpBookBean> books{};
    int32_t fragments = 0;
    void fields(Fields& f) { f(books, fragments); }
};
using CG_PvpBook_OpenMessage = Empty<3110>;
struct GC_PvpBook_OpenMessage : PvpBooks {
    static constexpr int type = 3111;
};
struct CG_PvpBook_UpdateMessage {
    static constexpr int type = 3112;
    Long bookId{};
    void fields(Fields& f) { f(bookId); }
};
struct GC_PvpBook_UpdateMessage : PvpBooks {
    static constexpr int type = 3113;
};
struct CG_PvpBook_SetMessage {
    static constexpr int type = 3116;
    Long bookId{}, heroId{};
    void fields(Fields& f) { f(bookId, heroId); }
};
using GC_PvpBook_SetMessage = Empty<3117>;

struct BookMaterial : Prize {
    Long id{};  // in the bag
    void fields(Fields& f) {
        f(id);
        // This method hides the one in Prize, so the base must be named; a bare call would
        // recurse.
        Prize::fields(f);
    }
};
using CG_PvpBook_Exchange_OpenMessage = Empty<3118>;
struct GC_PvpBook_Exchange_OpenMessage {
    static constexpr int type = 3119;
    std::vector<BookMaterial> materials{};
    void fields(Fields& f) { f(materials); }
};
struct CG_PvpBook_ExchangeMessage {
    static constexpr int type = 3114;
    Long id{};
    int32_t count = 0, row = 0;
    void fields(Fields& f) { f(id, count, row); }
};
struct GC_PvpBook_ExchangeMessage {
    static constexpr int type = 3115;
    int32_t fragments = 0;
    void fields(Fields& f) { f(fragments); }
};
