// Finding a guild and founding one; its members and their posts.
#include "guild.h"

#include "../onGranted.h"
#include "../order.h"
#include "base/utf8.h"
#include "calendar.h"
#include "data/guild.h"
#include "lord.h"
#include "mailBox.h"
#include "memberships.h"
#include "purse.h"
#include "stock.h"

namespace {

constexpr int32_t PAGE = 10, FOUNDING_VIP = 1, FOUNDING_SILVER = 500'000, FOUNDING_ORDERS = 1, RENAMING_GOLD = 200;
constexpr int32_t REVIEW = 30, REJOIN = 60, EXPEL_PAUSE = 30;  // seconds
constexpr int64_t HOUR = 3'600'000, DAY = 24 * HOUR;

// Every guild starts with one entry for each science that has a row of level 1, with nothing
// offered to it yet. Both the first guilds and those founded by players are built here.
Guild emptyGuild(int32_t id, std::string name) {
    Guild guild{.id = id, .name = std::move(name), .declaration = "Đồng lòng chung sức, cùng giữ giang sơn."};
    for (const auto& science : unionTechnologyNewData())
        if (science.level == 1) guild.sciences.push_back({science.scienceId});
    return guild;
}

// Builds the guilds with ids 1 to 12, in falling strength. Levels run 6, 6, 5, 5 down to 1, 1;
// every second guild takes members without review; the second to the fifth have bids of 85, 70, 55
// and 40.
std::vector<Guild> firstGuilds() {
    constexpr const char* guilds[]{"Đào Viên",  "Ngọa Long", "Giang Đông", "Hổ Báo Kỵ", "Bạch Mã", "Tây Lương",
                                   "Xích Bích", "Thiết Kỵ",  "Kinh Châu",  "Phượng Sồ", "Vô Song", "Trường Bản"};
    constexpr const char* people[]{"Vân Trường", "Dực Đức",   "Tử Long",   "Mạnh Khởi", "Hán Thăng",
                                   "Khổng Minh", "Sĩ Nguyên", "Văn Viễn",  "Bá Ước",    "Công Cẩn",
                                   "Tử Kính",    "Hưng Bá",   "Phụng Tiên"};
    constexpr int32_t POSTS[]{0, 11, 12, 12, 13, 15};
    std::vector<Guild> all{};
    for (int32_t n = 0; const char* const name : guilds) {
        Guild& guild = all.emplace_back(emptyGuild(n + 1, name));
        guild.level = std::max(1, 6 - n / 2);
        guild.exp = 5400;
        guild.money = Long::of(int64_t(60'000) / (n + 1));
        guild.enrolment = n % 2 == 0;
        guild.needLevel = 1 + n % 3 * 5;
        guild.bid = n > 0 && n < 5 ? 100 - n * 15 : 0;
        // Later guilds are smaller: the first has 13 members, the twelfth 13 - 22 / 3 = 6. The
        // loop over the log below reads six members, so fewer would run past the end. The names
        // are turned by n, which gives each guild a different head.
        for (size_t i = 0; i < std::size(people) - size_t(n) * 2 / 3; ++i)
            guild.members.push_back({Long::of(int64_t(700'000 + n * 100) + int64_t(i)),
                                     people[(i + size_t(n)) % std::size(people)], int32_t(110 - i * 4),
                                     i ? Guild::ORDINARY : Guild::HEAD, i < std::size(POSTS) ? POSTS[i] : 0,
                                     Long::of(int64_t(9000 - i * 610)), int32_t(i % 3 * i * i * 3600)});
        // log() puts its entry in front and stamps it with the present, so the time and its text
        // are both overwritten afterwards. The entries go in from the oldest, 49 days back, to the
        // newest, 4 days back, which keeps the list newest first.
        for (size_t i = 0; i < 6; ++i) {
            guild.log(ConstantType.UNION_GONG_XIAN, {guild.members[i].name, std::to_string(600 - i * 70)});
            auto& event = guild.events.front();
            event.at = Long::of(epochMilliseconds() - int64_t(7 - i) * int64_t(7 - i) * DAY - HOUR);
            event.timeStr = clockText(event.at.value());
        }
        ++n;
    }
    return all;
}

struct Guilds {
    static constexpr const char* name = "guilds";
    std::vector<Guild> all = firstGuilds();
    void fields(Fields& f) { f(all); }
};
// All guilds lie in this one vector. Founding one can move them and dissolving one shifts those
// behind it, so a Guild pointer or reference must not be kept across either.
std::vector<Guild>& guilds() { return World.record<Guilds>().all; }

// What is kept for a player apart from his membership, which stands only in the guild's member
// list. There is room for a single application: a later one replaces it, and 0 means none. The two
// times are absolute, as inSeconds gives them.
struct Seeker {
    static constexpr const char* name = "guildSeeker";
    bool begun = false;
    int32_t appliedTo = 0;
    Long admittedAt{}, joinsFrom{};
    std::string expelledBy, expelledFrom;  // until he has been told
    void fields(Fields& f) { f(begun, appliedTo, admittedAt, joinsFrom, expelledBy, expelledFrom); }
};

Guild* findGuild(auto fits) {
    const auto found = std::ranges::find_if(guilds(), fits);
    return found == guilds().end() ? nullptr : &*found;
}
Guild* guildWithId(int32_t id) {
    return findGuild([id](const Guild& guild) { return guild.id == id; });
}
bool isFree(const std::string& name) {
    return !findGuild([&](const Guild& guild) { return guild.name == name; });
}
bool isName(const std::string& name) { return !name.empty() && utf8::length(name) <= 12; }

// Leaves exactly one head as long as uid is a member; with a stranger's uid the guild would have
// none. The head holds no post, so he doesn't take up one of its seats.
void makeHead(Guild& guild, Long uid) {
    for (auto& one : guild.members) {
        one.rankId = one.uid == uid ? Guild::HEAD : Guild::ORDINARY;
        if (one.uid == uid) one.post = 0;
    }
}
// Clearing the application matters: otherwise guildOf would enter the player a second time once
// the wait is over. The returned reference holds only until the member list changes.
UnionMemberBean& admit(Guild& guild, Player& player) {
    player.record<Seeker>().appliedTo = 0;
    return guild.members.emplace_back(
        UnionMemberBean{uidOf(player), player.name, player.record<Lord>().level, Guild::ORDINARY});
}
void remove(Guild& guild, Long uid) {
    std::erase_if(guild.members, [uid](const auto& one) { return one.uid == uid; });
}

// Takes the player out of his present guild first and passes the headship to the first member
// left, so that he is never in two. Asking guildOf also settles his first entry into the game; if
// that were still open, a later call could put a character of the first server back into a guild
// after `none`.
const Order standing("guild", [](const Ordered& order) {
    Player& player = order.player();
    if (Guild* const his = guildOf(player)) {
        remove(*his, uidOf(player));
        if (!his->members.empty()) makeHead(*his, his->members.front().uid);
        if (order.text == "expelled") {
            player.record<Seeker>().expelledBy = his->members.front().name;
            player.record<Seeker>().expelledFrom = his->name;
        }
    }
    if (order.text == "none" || order.text == "expelled") return;
    admit(guilds().front(), player).post = order.text == "officer" ? 13 : 0;
    if (order.text == "head") makeHead(guilds().front(), uidOf(player));
});

const OnServed messenger([](int, Visit& visit) {
    auto& seeker = visit.player.record<Seeker>();
    // The news waits for an answer that is no refusal. Both texts are emptied as they are sent, so
    // he is told once.
    if (seeker.expelledFrom.empty() || isRefused(visit.reply)) return;
    visit.reply.add(GC_Alliance_fireMessage{uidOf(visit.player), Guild::HEAD, std::exchange(seeker.expelledBy, ""),
                                            std::exchange(seeker.expelledFrom, "")});
});

// ------------------------------------------------------------------------------------------------ without a guild

const Serves entering(CG_Alliance_EnterMessage::type, [](Visit& visit) {
    visit.reply.add(GC_Alliance_EnterMessage{guildOf(visit.player) != nullptr});
});

// Ranks all guilds by level, with equal ones in their stored order, and sends one page. The pages
// are rounded up: 12 guilds at 10 a page make 2, and at 15 a page 1.
const Serves listing(CG_Alliance_RankMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Alliance_RankMessage>();
    const Guild* const own = guildOf(visit.player);
    std::vector<const Guild*> ranked;
    for (const Guild& guild : guilds()) ranked.push_back(&guild);
    std::ranges::stable_sort(ranked, std::greater(), &Guild::level);

    const int32_t rows = asked.kind == CG_Alliance_RankMessage::leaderboard ? 15 : PAGE;
    const int32_t pages = std::max(1, (int32_t(ranked.size()) + rows - 1) / rows);
    GC_Alliance_RankMessage list{asked.kind,
                                 std::clamp(asked.page, 1, pages),
                                 pages,
                                 0,
                                 FOUNDING_VIP,
                                 FOUNDING_SILVER,
                                 heldOf(visit.player, ITEM, FOUNDING_ORDER),
                                 FOUNDING_ORDERS,
                                 secondsUntil(visit.player.record<Seeker>().joinsFrom)};
    // The player's own rank is noted before the page is checked, so it is sent even if his guild
    // is on another page. The rank goes up within that check: on page 2 with 10 rows, index 10
    // passes as 10 / 10 = 1 and is sent as rank 11.
    for (int32_t rank = 0; const Guild* const guild : ranked) {
        if (guild == own) list.myRank = rank + 1;
        if (rank++ / rows != list.page - 1) continue;
        const auto head = std::ranges::find(guild->members, Guild::HEAD, &UnionMemberBean::rankId);
        if (head == guild->members.end()) continue;
        list.unions.push_back({guild->id, rank, guild->name, guild->level, int32_t(guild->members.size()), guild->cap(),
                               head->name, head->uid, guild->needVip, guild->needLevel, guild->declaration});
    }
    visit.reply.add(list);
});

const Serves joining(CG_Alliance_joinMessage::type, [](Visit& visit) {
    using Outcome = GC_Alliance_joinMessage;
    Guild* const guild = guildWithId(visit.asked<CG_Alliance_joinMessage>().allianceId);
    // guildOf may admit the player right here if an earlier application has run its time, and then
    // this request is refused too.
    if (guildOf(visit.player)) return visit.reply.refuse(Outcome::type, ALREADY_IN);
    if (!guild) return visit.reply.refuse(Outcome::type, Refusal::FAILED);
    auto& seeker = visit.player.record<Seeker>();
    const auto& lord = visit.player.record<Lord>();
    if (secondsUntil(seeker.joinsFrom)) return visit.reply.refuse(Outcome::type, TOO_SOON);
    if (lord.level < guild->needLevel || vipLevelOf(visit.player) < guild->needVip)
        return visit.reply.refuse(Outcome::type, Refusal::LEVEL_TOO_LOW);
    if (int32_t(guild->members.size()) >= guild->cap()) return visit.reply.refuse(Outcome::type, IS_FULL);
    // Open enrolment makes him a member at once and drops any application elsewhere. Otherwise
    // only the guild's id and a time are noted, and guildOf completes the entry at the first call
    // after that time.
    if (guild->enrolment) {
        admit(*guild, visit.player);
    } else {
        seeker.appliedTo = guild->id;
        seeker.admittedAt = inSeconds(REVIEW);
    }
    visit.reply.add(Outcome{guild->enrolment ? Outcome::joined : Outcome::applied});
});

const Serves founding(CG_Alliance_createMessage::type, [](Visit& visit) {
    using Outcome = GC_Alliance_createMessage;
    const std::string name = visit.asked<CG_Alliance_createMessage>().name;
    if (name.empty()) return visit.reply.add(Outcome{});
    const auto& lord = visit.player.record<Lord>();
    if (guildOf(visit.player)) return visit.reply.refuse(Outcome::type, ALREADY_IN);
    if (vipLevelOf(visit.player) < FOUNDING_VIP) return visit.reply.refuse(Outcome::type, Refusal::LOW_VIP);
    if (!isName(name) || !isFree(name)) return visit.reply.refuse(Outcome::type, NAME_TAKEN);
    // Silver is checked before the founding order is taken, because there are two payments: a
    // founder short of silver must not lose the order. The silver itself is paid only once the
    // order has been.
    if (lord.silver.value() < FOUNDING_SILVER) return visit.reply.refuse(Outcome::type, Refusal::NO_SILVER);
    if (!pay(visit, {ITEM, FOUNDING_ORDER, FOUNDING_ORDERS}))
        return visit.reply.refuse(Outcome::type, Refusal::NO_MATERIAL);
    pay(visit, SILVER, FOUNDING_SILVER);
    // New guilds go to the end with the next number, so the last one has the highest id. The guild
    // is completed as a local value and then copied in. The friends' uids come from its id and
    // size: guild 13 gets 800131 and 800132.
    Guild founded = emptyGuild(guilds().back().id + 1, name);
    admit(founded, visit.player).rankId = Guild::HEAD;
    // Two friends follow a founder, so that he has somebody to appoint and to send packets to.
    for (const char* const friendName : {"Tiểu Kiều", "Đại Kiều"})
        founded.members.push_back({Long::of(int64_t(800'000 + founded.id * 10) + int64_t(founded.members.size())),
                                   friendName, 40, Guild::ORDINARY});
    guilds().push_back(founded);
    visit.reply.add(Outcome{Outcome::CREATED});
});

// ------------------------------------------------------------------------------------------------------ within one

bool upgrade(Guild& guild, const std::string& by) {
    const auto* const level = unionInfoData().find(guild.level);
    if (!level || !unionInfoData().has(guild.level + 1) || guild.exp < level->buildUse) return false;
    guild.exp -= level->buildUse;
    guild.log(ConstantType.UNION_SHENG_JI, {by, std::to_string(++guild.level)});
    return true;
}

const Serves info = servesMember(CG_Alliance_myInfoMessage::type, [](GuildVisit& visit) {
    Guild& guild = visit.guild;
    const auto head = std::ranges::find(guild.members, Guild::HEAD, &UnionMemberBean::rankId);
    // A head who is played upgrades by request, so this is left to the others. The loop ends when
    // the experience runs out or the table has no next level. The level's row is looked up only
    // afterwards, so the answer shows the cost of the next step.
    if (head != guild.members.end() && head->uid != visit.me.uid)  // another one raises it as soon as he can
        while (upgrade(guild, head->name)) continue;
    const auto* const level = unionInfoData().find(guild.level);
    visit.reply.add(GC_Alliance_myInfoMessage{
        guild.id, guild.name, guild.level, guild.money, int32_t(guild.members.size()), guild.cap(), guild.exp,
        level ? level->buildUse : 0, guild.declaration, visit.me.rankId, visit.me.post, visit.me.contribution,
        guild.enrolment, secondsUntil(guild.expelsFrom), true, heldOf(visit.player, ITEM, CHARIOT_STONE)});
});

const Serves members = servesMember(CG_Alliance_memberRankInfoMessage::type, [](GuildVisit& visit) {
    // A copy is sorted, so the guild keeps its own order, on which the succession in the `guild`
    // order depends. The rank is negated because the sort is descending: HEAD gives -1 and comes
    // before ORDINARY with -3, and within a rank the higher contribution leads.
    auto all = visit.guild.members;
    std::ranges::stable_sort(all, std::greater(),
                             [](const auto& one) { return std::pair(-one.rankId, one.contribution.value()); });
    constexpr int32_t PAGE = CG_Alliance_memberRankInfoMessage::PER_PAGE;
    const int32_t total = int32_t(all.size()), pages = (total + PAGE - 1) / PAGE;
    // The asker is himself a member, so there is at least one page and the clamp has a valid
    // range.
    const int32_t page = std::clamp(visit.asked<CG_Alliance_memberRankInfoMessage>().page, 1, pages);
    visit.reply.add(GC_Alliance_memberRankInfoMessage{
        page, pages, total, {all.begin() + (page - 1) * PAGE, all.begin() + std::min(total, page * PAGE)}});
});

// Has to run while the player's entry and the guild still exist, as it reads both. Each packet is
// emptied as its gold is counted, so nothing is returned twice, and the sum goes out in one mail.
void takeBackPackets(GuildVisit& visit) {  // once outside he could no longer fetch what is left in them
    int32_t gold = 0;
    for (auto& packet : visit.guild.packets)
        if (packet.senderName == visit.me.name) {
            gold += std::exchange(packet.goldHas, 0);
            packet.shares = 0;
        }
    if (gold) mailLateReward(visit.player, {{CURRENCY, GOLD, gold}});
}

// Each case checks the right first, then the limits, then the cost, and changes the guild only
// when all hold. After leaving or dissolving, visit.me no longer refers to the player's entry, and
// after dissolving visit.guild is gone as well, so the caller may use neither.
int32_t operate(GuildVisit& visit, const CG_Alliance_operateMessage& asked) {  // 0: done
    Guild& guild = visit.guild;
    const UnionRights may = visit.rights();
    const auto* const level = unionInfoData().find(guild.level);
    switch (asked.kind) {
        case CG_Alliance_operateMessage::upgrade:
            if (!may.upgradeUnion) return NO_RIGHT;
            if (!level || !unionInfoData().has(guild.level + 1)) return Refusal::HIGHEST_LEVEL;
            return upgrade(guild, visit.me.name) ? 0 : NOT_ENOUGH_FUNDS;
        case CG_Alliance_operateMessage::extend:
            // The number of extensions allowed depends on the guild's level, and each one adds a
            // single place to cap().
            if (!may.expandUnion) return NO_RIGHT;
            if (!level || guild.extensions >= level->extendsCaps) return Refusal::HIGHEST_LEVEL;
            if (guild.money.value() < level->silverSwop) return NOT_ENOUGH_FUNDS;
            guild.money = Long::of(guild.money.value() - level->silverSwop);
            ++guild.extensions;
            guild.log(ConstantType.UNION_KUO_ZHAO, {visit.me.name});
            return 0;
        case CG_Alliance_operateMessage::leave:
            if (!may.outUnion) return NO_RIGHT;
            takeBackPackets(visit);
            // The name is read from his entry, so the log comes before the removal. The pause
            // before he may join again is set only here; dissolving a guild brings none.
            guild.log(ConstantType.UNION_TUI_CHU, {visit.me.name});
            visit.player.record<Seeker>().joinsFrom = inSeconds(REJOIN);
            remove(guild, uidOf(visit.player));
            return 0;
        case CG_Alliance_operateMessage::dissolve:
            // The last guild cannot be dissolved, since other code takes the first or last of the
            // list without asking whether there is one.
            if (!may.dissolveUnion || guilds().size() == 1) return NO_RIGHT;
            takeBackPackets(visit);
            // The id is captured by value: erasing moves other guilds into this place, and a
            // comparison through the reference would then match the wrong one.
            std::erase_if(guilds(), [id = guild.id](const Guild& one) { return one.id == id; });
            return 0;
        case CG_Alliance_operateMessage::enrolment:
            if (!may.setCondition) return NO_RIGHT;
            guild.enrolment = asked.value;
            return 0;
        default:
            return -1;
    }
}
const Serves operating = servesMember(CG_Alliance_operateMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_operateMessage>();
    const int32_t error = operate(visit, asked);
    if (error)
        visit.refuse(error);
    else
        visit.reply.add(GC_Alliance_operateMessage{asked.kind});
});

const Serves declaring = servesMember(CG_Alliance_editDeclarationMessage::type, [](GuildVisit& visit) {
    if (!visit.rights().changeDescribe) return visit.refuse(NO_RIGHT);
    visit.guild.declaration = visit.asked<CG_Alliance_editDeclarationMessage>().text;
    visit.reply.add(GC_Alliance_editDeclarationMessage{});
});

// The pause belongs to the guild, so one expulsion holds up every officer for 30 seconds. The head
// and the asker himself cannot be expelled. Log and answer are written before the removal, because
// `who` points into the list that it changes.
const Serves expelling = servesMember(CG_Alliance_fireMessage::type, [](GuildVisit& visit) {
    const auto* const who = visit.guild.member(visit.asked<CG_Alliance_fireMessage>().uid);
    if (!who || who == &visit.me || who->rankId == Guild::HEAD || !visit.rights().fireMember)
        return visit.refuse(NO_RIGHT);
    if (secondsUntil(visit.guild.expelsFrom)) return visit.refuse(TOO_SOON);
    visit.guild.expelsFrom = inSeconds(EXPEL_PAUSE);
    visit.guild.log(ConstantType.UNION_TI_REN, {visit.me.name, who->name});
    visit.reply.add(GC_Alliance_fireMessage{who->uid, visit.me.rankId, visit.me.name, visit.guild.name});
    remove(visit.guild, who->uid);
});

const Serves handingOver = servesMember(CG_Alliance_transferHeadMessage::type, [](GuildVisit& visit) {
    const auto* const heir = visit.guild.member(visit.asked<CG_Alliance_transferHeadMessage>().uid);
    if (!heir || !visit.rights().transfer) return visit.refuse(NO_RIGHT);
    makeHead(visit.guild, heir->uid);
    visit.guild.log(ConstantType.UNION_ZHUAN_LANG, {visit.me.name, heir->name});
    visit.reply.add(GC_Alliance_transferHeadMessage{});
});

// One request serves for reading and for writing. Both need the right to set conditions, and the
// values are stored only when the kind is `set`.
const Serves conditions = servesMember(CG_Alliance_normalMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_normalMessage>();
    if (!visit.rights().setCondition) return visit.refuse(NO_RIGHT);
    if (asked.kind == asked.set) {
        visit.guild.needVip = asked.vipLevel;
        visit.guild.needLevel = asked.level;
    }
    visit.reply.add(GC_Alliance_normalMessage{visit.guild.needVip, visit.guild.needLevel});
});

const Serves bidding = servesMember(CG_Alliance_bidRankMessage::type, [](GuildVisit& visit) {
    constexpr int32_t UNIT = 10'000, HIGHEST = 99'999;
    const auto asked = visit.asked<CG_Alliance_bidRankMessage>();
    int32_t& bid = visit.guild.bid;
    if (!visit.rights().setPrize) return visit.refuse(NO_RIGHT);
    if (asked.kind == asked.bid) {
        // A bid can only rise, and only the difference is paid: from 85 to 100 costs 15 times
        // 10,000, which is 150,000 silver. HIGHEST also keeps the product within 32 bits, as
        // 99,999 times 10,000 is 999,990,000.
        if (asked.amount <= bid || asked.amount > HIGHEST) return visit.refuse(Refusal::FAILED);
        if (!pay(visit, SILVER, (asked.amount - bid) * UNIT)) return visit.refuse(Refusal::NO_SILVER);
        bid = asked.amount;
    }
    GC_Alliance_bidRankMessage bids{bid > 0, bid > 0, bid};
    for (const Guild& guild : guilds())
        if (guild.bid) bids.bids.push_back({0, guild.name, guild.bid});
    std::ranges::stable_sort(bids.bids, std::greater(), &GC_Alliance_bidRankMessage::Bid::amount);
    for (int32_t rank = 0; auto& one : bids.bids) one.rank = ++rank;
    visit.reply.add(bids);
});

const Serves events = servesMember(CG_Alliance_eventsMessage::type, [](GuildVisit& visit) {
    constexpr std::pair<int32_t, int32_t> DAYS_AGO[]{{0, INT32_MAX}, {0, 0}, {1, 1}, {0, 2}, {0, 6}, {0, 29}};
    // Filters -1 to 4 become indexes 0 to 5, and others are clamped to the nearest. So -1 shows
    // everything, 0 today, 1 yesterday alone, and 2 today with the two days before. Calendar days
    // count here, not spans of 24 hours.
    const auto [from, to] = DAYS_AGO[std::clamp(visit.asked<CG_Alliance_eventsMessage>().filter, -1, 4) + 1];
    GC_Alliance_eventsMessage log;
    for (const auto& event : visit.guild.events)
        if (const int32_t ago = Calendar::today() - Calendar::dayOf(event.at.value()); ago >= from && ago <= to)
            log.events.push_back(event);
    visit.reply.add(log);
});

const Serves officers = servesMember(CG_Alliance_officerInfoMessage::type, [](GuildVisit& visit) {
    GC_Alliance_officerInfoMessage holders{visit.asked<CG_Alliance_officerInfoMessage>().post};
    for (const auto& one : visit.guild.members)
        if (one.post == holders.titleId) holders.memberList.push_back({one.uid, one.name});
    visit.reply.add(holders);
});

// Serves both appointing and dismissing, where post 0 means none. Only the head may do it, and not
// to himself. Success gets no answer, nor does a post the member already has.
void givePost(Visit& visit, Long uid, int32_t post) {  // has no answer of its own, only the list's refusal
    const auto refuse = [&](int code) { visit.reply.refuse(GC_Alliance_officerInfoMessage::type, code); };
    Guild* const guild = guildOf(visit.player);
    auto* const who = guild ? guild->member(uid) : nullptr;
    if (!who || who->rankId == Guild::HEAD || guild->member(uidOf(visit.player))->rankId != Guild::HEAD)
        return refuse(NO_RIGHT);
    if (who->post == post) return;
    const auto* const row = unionPositionPower().find(post);
    // The member doesn't hold this post yet, so the count is of others: with positionNum 2 and two
    // holders, 2 >= 2 refuses. Post 0 skips the check, so a dismissal needs neither a row nor a
    // seat.
    if (post && (!row || std::ranges::count(guild->members, post, &UnionMemberBean::post) >= row->positionNum))
        return refuse(IS_FULL);
    who->post = post;
    if (row) guild->log(ConstantType.UNION_SHENG_ZHI, {who->name, row->positionName});
}
const Serves appointing(CG_Alliance_setOfficerMessage::type, [](Visit& visit) {
    const auto asked = visit.asked<CG_Alliance_setOfficerMessage>();
    givePost(visit, asked.uid, asked.post);
});
const Serves dismissing(CG_Alliance_delOfficerMessage::type,
                        [](Visit& visit) { givePost(visit, visit.asked<CG_Alliance_delOfficerMessage>().uid, 0); });

const Serves renameOffer = servesMember(CG_Alliance_RenameInfoMessage::type, [](GuildVisit& visit) {
    visit.reply.add(GC_Alliance_RenameInfoMessage{visit.guild.name, RENAMING_GOLD});
});
const Serves renaming = servesMember(CG_Alliance_RenameDoMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_RenameDoMessage>();
    if (!visit.isHead() || asked.unionId != visit.guild.id) return visit.refuse(NO_RIGHT);
    // The guild's present name counts as taken too. Payment comes after every other check, so a
    // refused name costs nothing.
    if (!isName(asked.name) || !isFree(asked.name)) return visit.refuse(NAME_TAKEN);
    if (!pay(visit, GOLD, RENAMING_GOLD)) return visit.refuse(Refusal::NO_GOLD);
    visit.reply.add(GC_Alliance_RenameDoMessage{visit.guild.name = asked.name});
});

}  // namespace

// A level without a row gives no places of its own, which leaves only the extensions.
int32_t Guild::cap() const {
    const auto* const row = unionInfoData().find(level);
    return (row ? row->memberCaps : 0) + extensions;
}

UnionMemberBean* Guild::member(Long uid) {
    const auto found = std::ranges::find(members, uid, &UnionMemberBean::uid);
    return found == members.end() ? nullptr : &*found;
}

// Newest first, and the forty-first entry pushes out the oldest. The smaller of the two sizes is
// used so that a short list isn't filled up with blank entries.
void Guild::log(int32_t kind, std::vector<std::string> names) {
    constexpr size_t KEPT = 40;
    events.insert(events.begin(), {{kind, clockText(epochMilliseconds()), std::move(names)}, inSeconds(0)});
    events.resize(std::min(events.size(), KEPT));
}

// More than a lookup: the first call for a player grants his starting goods and, on server 1,
// makes him head of the first guild. A call after the waiting time turns his application into
// membership. Handlers go through here, so that this has happened before they judge him.
Guild* guildOf(Player& player) {
    auto& seeker = player.record<Seeker>();
    if (!std::exchange(seeker.begun, true)) {
        grant(player, {{ITEM, WOOD, 300}, {ITEM, IRON, 120}, {ITEM, CHARIOT_STONE, 40}, {ITEM, FOUNDING_ORDER, 1}});
        if (player.server == 1) makeHead(guilds().front(), admit(guilds().front(), player).uid);
    }
    // Ids start at 1, so an application of 0 finds no guild, and neither does one to a guild that
    // has since been dissolved.
    if (Guild* const wanted = guildWithId(seeker.appliedTo); wanted && !secondsUntil(seeker.admittedAt))
        admit(*wanted, player);
    return joinedGuild(player);
}
// Changes nothing. It searches every guild's members, as the player's own record doesn't say where
// he belongs.
Guild* joinedGuild(Player& player) {
    return findGuild([uid = uidOf(player)](Guild& guild) { return guild.member(uid) != nullptr; });
}

// The last three values don't come from the post: the head has true, true, false there and
// everyone else the reverse. A post that the table lacks falls back on a default row.
UnionRights GuildVisit::rights() const {
    if (isHead()) return {"", true, true, true, true, true, true, true, true, true, false};
    const auto* const row = unionPositionPower().find(me.post);
    const auto post = row ? *row : UnionPositionPowerTemplateData();
    return {post.positionName,
            post.fireMember == 1,
            post.setCondition == 1,
            post.setPrize == 1,
            post.upgradeUnion == 1,
            post.expandUnion == 1,
            post.changeDescribe == 1,
            post.openBoss == 1,
            false,
            false,
            true};
}

// Wraps a handler so that it runs only for members. Without an explicit reply id, refusals go out
// under request + 1. The references to guild and entry last for this one request, and the entry's
// level is brought up to date each time, since member lists show that copy.
Serves servesMember(int request, std::function<void(GuildVisit&)> serve, int reply) {
    return {request, [serve, replyId = reply ? reply : request + 1](Visit& visit) {
                Guild* const guild = guildOf(visit.player);
                if (!guild) return visit.reply.refuse(replyId, NO_GUILD);
                GuildVisit member{visit, *guild, *guild->member(uidOf(visit.player)), replyId};
                member.me.level = visit.player.record<Lord>().level;
                serve(member);
            }};
}

std::string clockText(int64_t epochMilliseconds) {
    const LocalTime time = localTime(epochMilliseconds);
    char text[64];
    std::snprintf(text, sizeof text, "%02d/%02d %02d:%02d", time.day, time.month, time.hour, time.minute);
    return text;
}
// An absolute time in milliseconds, to be stored and later compared with the clock: 60 gives now
// plus 60,000, and 0 gives now.
Long inSeconds(int64_t seconds) { return Long::of(epochMilliseconds() + seconds * 1000); }
