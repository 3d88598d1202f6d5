/*
 * Lets a guild member see his guild mates page by page and bless each of them once for a fixed
 * thanks. Listing and blessing both start from the guild's current members, and the uids in the
 * player's own record decide whom he may still bless.
 */
#include "net/message/guildBlessing.h"

#include "guild.h"
#include "refusals.h"
#include "stock.h"

namespace {

constexpr int32_t PAGE = 7;
constexpr Prize THANKS{1, 1, 2000};

struct GuildBlessings {
    static constexpr const char* name = "guildBlessings";
    std::vector<Long> blessed;
    void fields(Fields& f) { f(blessed); }
};

std::vector<GC_WishPool_Bless_OpenMessage::Member> matesOf(GuildVisit& visit) {
    std::vector<GC_WishPool_Bless_OpenMessage::Member> mates;
    for (const auto& one : visit.guild.members)
        if (one.uid != visit.me.uid)
            mates.push_back({one.uid, one.name, one.level,
                             !std::ranges::count(visit.player.record<GuildBlessings>().blessed, one.uid)});
    return mates;
}

const Serves list = servesMember(CG_WishPool_Bless_OpenMessage::type, [](GuildVisit& visit) {
    const auto mates = matesOf(visit);
    // Eight mates make (8 + 6) / 7 = 2 pages. No mates still make one page, so the clamp below has
    // a valid range.
    const auto count = int32_t(mates.size()), pages = std::max(1, (count + PAGE - 1) / PAGE);
    const int32_t page = std::clamp(visit.asked<CG_WishPool_Bless_OpenMessage>().page, 1, pages);
    visit.reply.add(GC_WishPool_Bless_OpenMessage{
        int32_t(visit.player.record<GuildBlessings>().blessed.size()),
        pages,
        page,
        {mates.begin() + (page - 1) * PAGE, mates.begin() + std::min(count, page * PAGE)}});
});
const Serves blessing = servesMember(CG_WishPool_BlessMessage::type, [](GuildVisit& visit) {
    const Long uid = visit.asked<CG_WishPool_BlessMessage>().uid;
    // The mates leave out the visitor himself, so his own uid, a stranger's and one already
    // blessed are all refused here.
    if (std::ranges::none_of(matesOf(visit), [&](const auto& one) { return one.uid == uid && one.mayBless; }))
        return visit.refuse(Refusal::FAILED);
    visit.player.record<GuildBlessings>().blessed.push_back(uid);
    give(visit, {THANKS});
    visit.reply.add(GC_WishPool_BlessMessage{});
});

}  // namespace
