/*
 * Lists the guild's members by page and blesses one of them by uid. The answer to a blessing is
 * empty, so the blessings count and mayBless come with the list alone.
 */
#pragma once
#include "net/wire/message.h"

// At the wishing pool the members of a guild bless each other.

struct CG_WishPool_Bless_OpenMessage {
    static constexpr int type = 6628;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct GC_WishPool_Bless_OpenMessage {
    static constexpr int type = 6629;
    struct Member {
        Long uid{};
        std::string name{};
        int32_t level = 0, mayBless = 0;
        void fields(Fields& f) { f(uid, name, level, mayBless); }
    };
    // pages stands before page; both are int32_t, so swapping them would still compile.
    int32_t blessings = 0, pages = 1, page = 1;
    std::vector<Member> members{};
    void fields(Fields& f) { f(blessings, pages, page, members); }
};

struct CG_WishPool_BlessMessage {
    static constexpr int type = 6626;
    Long uid{};
    void fields(Fields& f) { f(uid); }
};
using GC_WishPool_BlessMessage = Empty<6627>;
