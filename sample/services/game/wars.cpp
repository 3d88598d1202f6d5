/*
 * Supplies what the wars share: made-up rivals, the player's own guild, the right to lead, and the
 * shops that sell for war tokens. Rivals are computed from their number alone, so the same number
 * gives the same rival without storing it. The tokens lie in `WarTokens::held`, with a range or a
 * place for each war. Each shop has a handler that tells the tokens and one that finds the row and
 * passes it to `sell`, where tokens are checked and taken.
 */
#include "wars.h"

#include "data/arena.h"
#include "data/cityWar.h"
#include "data/guildWar.h"
#include "data/newArena.h"
#include "guild.h"
#include "net/message/warShops.h"
#include "newCharacter.h"
#include "refusals.h"
#include "stock.h"

// `number` must not be negative, since it is turned into an unsigned index.
std::string warRivalName(int32_t number) {
    constexpr const char* FIRST[]{"Hàn", "Lôi", "Vân", "Mộ", "Tiêu", "Bạch", "Lục", "Diệp", "Tần", "Sở", "Kim"};
    constexpr const char* LAST[]{"Phong", "Long", "Vũ", "Hổ",  "Dao", "Kiếm", "Sơn",
                                 "Hà",    "Minh", "Uy", "Tâm", "Tín", "Ưng"};
    // There are 11 first and 13 last names, and the shift by `round` keeps the first 143 numbers
    // apart. Number 13 has round 1 and takes the first name at (13 + 1) % 11 = 3, giving "Mộ
    // Phong".
    const auto n = size_t(number), round = n / std::size(LAST);  // else every eleventh would be of one family
    return std::string(FIRST[(n + round) % std::size(FIRST)]) + " " + LAST[n % std::size(LAST)];
}

// The 7 first and 5 last words have no common factor, so 35 numbers pass before a name returns.
// Number 4 is guild 504 of server 6, "Huyền Vũ Trại", with level 3 + 12 % 7 = 8 and 18 + 28 = 46
// members.
WarGuild warRivalGuild(int32_t number) {
    constexpr const char* FIRST[]{"Thiết Kỵ", "Hổ Báo", "Phi Long", "Bạch Mã", "Huyền Vũ", "Chu Tước", "Cẩm Phàm"};
    constexpr const char* LAST[]{"Doanh", "Hội", "Môn", "Đoàn", "Trại"};
    return {500 + number, 2 + number % 5,
            std::string(FIRST[size_t(number) % std::size(FIRST)]) + " " + LAST[size_t(number) % std::size(LAST)],
            3 + number * 3 % 7, 18 + number * 7 % 30};
}

WarGuild warOwnGuild(Player& player) {
    const Guild* const own = guildOf(player);
    // A player without a guild gets an empty `WarGuild`, so callers need no pointer check.
    return own ? WarGuild{own->id, player.server, own->name, own->level, int32_t(own->members.size())} : WarGuild{};
}

// The head of the guild and the member whose post is GENERAL may lead. Without a guild, or when
// the player is not among its members, the answer is false.
bool leadsWars(Player& player) {
    constexpr int32_t GENERAL = 11;
    Guild* const guild = guildOf(player);
    const auto* const he = guild ? guild->member(uidOf(player)) : nullptr;
    return he && (he->rankId == Guild::HEAD || he->post == GENERAL);
}
// Sends the refusal itself, so on false the caller just returns and adds no reply of its own.
bool mayLeadWar(Visit& visit, int replyType) {
    const bool may = leadsWars(visit.player);
    if (!may) visit.reply.refuse(replyType, NO_RIGHT);
    return may;
}

namespace {

const Past earned([](Player& player) { player.record<WarTokens>().held.assign(WarTokens::KINDS, 120); });

// Copies `count` kinds of token, starting at `first`. Nothing is checked here: the range must lie
// within `held` and fit into the `counts` of the reply.
template <class Reply>
void tellTokens(Visit& visit, size_t first, size_t count) {
    Reply reply;
    std::copy_n(visit.player.record<WarTokens>().held.begin() + long(first), count, reply.counts.begin());
    visit.reply.add(reply);
}

// Gives null for an unknown id, which `sell` accepts. The pointer leads into `rows`, so pass a
// table that outlives its use.
const ExchangeTempData* rowIn(const std::vector<ExchangeTempData>& rows, int32_t id) {
    const auto found = std::ranges::find(rows, id, &ExchangeTempData::id);
    return found == rows.end() ? nullptr : &*found;
}

// A null `row` is allowed and refused as FAILED, too few tokens as NO_MATERIAL. On false the
// refusal has been added and nothing was taken; on true the goods are given, and the caller still
// has to add its reply.
bool sell(Visit& visit, int replyType, const ExchangeTempData* row, size_t token) {
    auto& held = visit.player.record<WarTokens>().held;
    if (!row || token >= held.size() || held[token] < row->needObj.itemNum) {
        visit.reply.refuse(replyType, row ? Refusal::NO_MATERIAL : Refusal::FAILED);
        return false;
    }
    held[token] -= row->needObj.itemNum;
    give(visit, {row->exchangeObj});
    return true;
}
template <class Reply>
void sellAndName(Visit& visit, const ExchangeTempData* row, size_t token) {
    // `row` may be read here because `sell` returns true only when it is not null.
    if (sell(visit, Reply::type, row, token)) visit.reply.add(Reply{row->exchangeObj});
}

const Serves arenaTokens(CG_Arena_Exchange_TokenMessage::type,
                         [](Visit& visit) { tellTokens<GC_Arena_Exchange_TokenMessage>(visit, WarTokens::ARENA, 8); });
const Serves arena(CG_Arena_ExchangeMessage::type, [](Visit& visit) {
    const int32_t id = visit.asked<CG_Arena_ExchangeMessage>().rowId;
    // The thousands of a row id name its group: row 3007 is in group 3 and is paid with the token
    // at index 2.
    const auto* const group = arenaExchangeData().find(id / 1000);
    sellAndName<GC_Arena_ExchangeMessage>(visit, group ? rowIn(*group, id) : nullptr, size_t(id / 1000 - 1));
});

const Serves cityTokens(CG_ARMYFIGHT_EXCHANGE_TOKENMessage::type, [](Visit& visit) {
    tellTokens<GC_ARMYFIGHT_EXCHANGE_TOKENMessage>(visit, WarTokens::CITY_WAR, 5);
});
const Serves city(CG_ARMYFIGHT_EXCHANGEMessage::type, [](Visit& visit) {
    const auto* const row = rowIn(unionWarExchange(), visit.asked<CG_ARMYFIGHT_EXCHANGEMessage>().rowId);
    // The place of the price's item in CITY_WAR_TOKENS is also the place of its count within the
    // city war's range. Without a row any kind will do, as `sell` refuses before it looks at
    // tokens.
    const auto kind = row ? std::ranges::find(CITY_WAR_TOKENS, row->needObj.itemId) - CITY_WAR_TOKENS.begin() : 0;
    sellAndName<GC_ARMYFIGHT_EXCHANGEMessage>(visit, row, WarTokens::CITY_WAR + size_t(kind));
});

const Serves championshipTokens(CG_Cross_Exchange_TokenMessage::type, [](Visit& visit) {
    tellTokens<GC_Cross_Exchange_TokenMessage>(visit, WarTokens::CHAMPIONSHIP, 1);
});
const Serves championship(CG_Cross_ExchangeMessage::type, [](Visit& visit) {
    sellAndName<GC_Cross_ExchangeMessage>(
        visit, rowIn(mswarExchangeData(), visit.asked<CG_Cross_ExchangeMessage>().rowId), WarTokens::CHAMPIONSHIP);
});

const Serves qualifyingTokens(CG_QUALIFYING_EXCHANGE_OPENMessage::type, [](Visit& visit) {
    tellTokens<GC_QUALIFYING_EXCHANGE_OPENMessage>(visit, WarTokens::QUALIFYING, 1);
});
const Serves qualifying(CG_QUALIFYING_EXCHANGEMessage::type, [](Visit& visit) {
    const auto* const offer = newArenaExchangeData().find(visit.asked<CG_QUALIFYING_EXCHANGEMessage>().rowId);
    // This table has rows of another type, so the price and the goods are copied into a row that
    // `sell` understands. It lives as long as the handler, which is enough since nobody keeps the
    // pointer.
    ExchangeTempData row;
    if (offer) {
        row.needObj.itemNum = offer->cost;
        row.exchangeObj = offer->item;
    }
    sellAndName<GC_QUALIFYING_EXCHANGEMessage>(visit, offer ? &row : nullptr, WarTokens::QUALIFYING);
});

const Serves meritTokens(CG_CORPS_Exchange_OpenPanelMessage::type, [](Visit& visit) {
    const auto& tokens = visit.player.record<WarTokens>();
    GC_CORPS_Exchange_OpenPanelMessage shop{tokens.held[WarTokens::MERIT]};
    for (const auto& row : guildWarExchangeData())
        if (const auto count = int32_t(std::ranges::count(tokens.meritRows, row.id)))
            shop.exchanged.push_back({row.id, count});
    visit.reply.add(shop);
});
const Serves merit(CG_CORPS_ExchangeMessage::type, [](Visit& visit) {
    auto& taken = visit.player.record<WarTokens>().meritRows;
    const auto* row = rowIn(guildWarExchangeData(), visit.asked<CG_CORPS_ExchangeMessage>().rowId);
    // A row that has reached its `changeMax` is treated like an unknown one, so `sell` refuses it
    // as FAILED.
    if (row && std::ranges::count(taken, row->id) >= row->changeMax) row = nullptr;
    if (!sell(visit, GC_CORPS_ExchangeMessage::type, row, WarTokens::MERIT)) return;
    // Noted after the sale went through, so refused tries do not use up the limit.
    taken.push_back(row->id);
    visit.reply.add(GC_CORPS_ExchangeMessage{});
});

}  // namespace
