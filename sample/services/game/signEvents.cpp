#include <bit>

#include "calendar.h"
#include "data/activitySign.h"
#include "mailBox.h"
#include "net/message/mammonSign.h"
#include "net/message/newDaySign.h"
#include "net/message/punchIn.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"
#include "till.h"

namespace {

// An event of some days. The player first meets it on its second day, and it begins anew when it is over.
struct SignEvent {
    int32_t firstDay = 0;
    int32_t days = 0, taken = 0, opened = 0;  // bits: the days signed, the prizes taken, the columns opened

    int32_t today() const { return Calendar::today() - firstDay + 1; }
    Long midnightOf(int32_t day) const { return Calendar::midnight(day - today()); }
    void fields(Fields& f) { f(firstDay, days, taken, opened); }
};
struct SignEvents {
    static constexpr const char* name = "signEvents";
    SignEvent calendar, mammon, punch;
    void fields(Fields& f) { f(calendar, mammon, punch); }
};

SignEvent& running(SignEvent& event, int32_t length) {
    if (!event.firstDay) event.firstDay = Calendar::today() - 1;
    if (event.today() < 1 || event.today() > length) event = {.firstDay = Calendar::today()};
    return event;
}
bool has(int32_t bits, int32_t bit) { return bits >> bit & 1; }
int32_t countOf(int32_t bits) { return std::popcount(uint32_t(bits)); }

int32_t lastDayOf(const SignEvent& event, int32_t length) { return event.firstDay + length - 1; }

// The calendar of five days. A day brings the prizes of all open columns; four signed days bring the final ones.

using Operation = CG_SignAct_OperateMessage;
constexpr int32_t CALENDAR_DAYS = 7, LAST_ROW = 6, COLUMNS = 4, DAYS_FOR_THE_LAST = 4;

SignEvent& calendarOf(Player& player) { return running(player.record<SignEvents>().calendar, CALENDAR_DAYS); }

int32_t cellState(const SignEvent& event, int32_t row, int32_t column) {
    const bool isOpen = column == 1 || has(event.opened, column), isPast = row < LAST_ROW && row < event.today();
    if (has(event.taken, row * COLUMNS + column)) return SignActCell::SIGNED;
    if (!isOpen) return isPast ? SignActCell::LOCKED_AND_MISSED : SignActCell::LOCKED;
    if (isPast) return SignActCell::MISSED;
    return (row == LAST_ROW ? countOf(event.days) >= DAYS_FOR_THE_LAST : row == event.today()) ? SignActCell::READY
                                                                                               : SignActCell::LATER;
}

const Serves calendar(CG_SignAct_PanelMessage::type, [](Visit& visit) {
    const auto& event = calendarOf(visit.player);
    GC_SignAct_PanelMessage reply{.time = event.midnightOf(8)};
    for (int32_t row = 1; row <= LAST_ROW; ++row)
        for (int32_t column = 1; column <= COLUMNS; ++column)
            reply.cells.push_back({(row == LAST_ROW ? 1000 : row * 10) + column, cellState(event, row, column)});
    visit.reply.add(reply);
});

int32_t openColumn(Visit& visit, SignEvent& event, int32_t column) {
    if (column < 2 || column > COLUMNS || has(event.opened, column)) return Refusal::FAILED;
    if (event.today() >= LAST_ROW && countOf(event.days) < DAYS_FOR_THE_LAST) return Refusal::OVER;
    if (!pay(visit, GOLD, 50 * (column - 1))) return Refusal::NO_GOLD;
    event.opened |= 1 << column;
    return 0;
}
int32_t signRow(Visit& visit, SignEvent& event, int32_t value) {
    const auto* const prizes = signActData().find(value);
    if (!prizes) return Refusal::FAILED;
    const int32_t row = value == Operation::FINAL_PRIZE ? LAST_ROW : value, before = event.taken;
    for (int32_t column = 1; column <= COLUMNS; ++column) {
        if (cellState(event, row, column) != SignActCell::READY) continue;
        event.taken |= 1 << (row * COLUMNS + column);
        event.days |= 1 << row;
        give(visit, {prizes->rewardList[size_t(column - 1)]});
    }
    return event.taken == before ? Refusal::NOT_REACHED : 0;
}
const Perishable finalPrizes(
    "Quà Báo Danh",
    [](Player& player) {
        const auto& event = player.record<SignEvents>().calendar;
        const auto* const prizes = signActData().find(Operation::FINAL_PRIZE);
        std::vector<Prize> left;
        for (int32_t column = 1; prizes && column <= COLUMNS; ++column)
            if (cellState(event, LAST_ROW, column) == SignActCell::READY)
                left.push_back(prizes->rewardList[size_t(column - 1)]);
        return left;
    },
    [](Player& player) { return lastDayOf(player.record<SignEvents>().calendar, CALENDAR_DAYS); });
const Serves operate(Operation::type, [](Visit& visit) {
    const auto asked = visit.asked<Operation>();
    const auto act = asked.curType == Operation::OPEN ? openColumn : signRow;
    if (const int32_t refusal = act(visit, calendarOf(visit.player), asked.value))
        return visit.reply.refuse(GC_SignAct_OperateMessage::type, refusal);
    visit.reply.add(GC_SignAct_OperateMessage{asked.curType, asked.value});
});

// The god of wealth. The n-th signed day opens the n-th row of coins, and all eight the ninth.

constexpr int32_t MAMMON_DAYS = 8, MAKE_UP_DAYS = 2, MAKE_UP_ITEM = 5, BONUS = 200;

SignEvent& mammonOf(Player& player) { return running(player.record<SignEvents>().mammon, MAMMON_DAYS + MAKE_UP_DAYS); }

std::vector<int32_t> missedDays(const SignEvent& event) {
    std::vector<int32_t> missed;
    for (int32_t day = 1; day < std::min(event.today(), MAMMON_DAYS + 1); ++day)
        if (!has(event.days, day)) missed.push_back(day);
    return missed;
}

GC_MammonSignAct_Panel_InfoMessage mammonState(const SignEvent& event) {
    const auto sumOf = [](int32_t days) { return days ? mammonSignData().find(days)->coinSum : 0; };
    GC_MammonSignAct_Panel_InfoMessage state{.hasSignDay = countOf(event.days),
                                             .totalSignDay = MAMMON_DAYS,
                                             .signBeginTime = event.midnightOf(1),
                                             .signEndTime = event.midnightOf(MAMMON_DAYS),
                                             .resignBeginTime = event.midnightOf(2),
                                             .resignEndTime = event.midnightOf(MAMMON_DAYS + MAKE_UP_DAYS),
                                             .cansign = event.today() <= MAMMON_DAYS && !has(event.days, event.today()),
                                             .canResign = !missedDays(event).empty()};
    for (int32_t day = 1; day <= MAMMON_DAYS; ++day)
        state.days.push_back({event.midnightOf(day), has(event.days, day)  ? MammonDay::SIGNED
                                                     : day < event.today() ? MammonDay::MISSED
                                                                           : MammonDay::TO_COME});
    auto turns = state.days;  // a row's coins come with the sign of that turn
    std::ranges::stable_sort(turns, {}, [](const MammonDay& day) {
        return day.status == MammonDay::SIGNED ? 0 : day.status == MammonDay::TO_COME ? 1 : 2;
    });
    turns.push_back({event.midnightOf(MAMMON_DAYS + 1), 0});
    for (int32_t row = 1; row <= MAMMON_DAYS + 1; ++row) {
        const int32_t coins = row > MAMMON_DAYS ? BONUS : sumOf(row) - sumOf(row - 1);
        const bool isEarned = state.hasSignDay >= std::min(row, MAMMON_DAYS), isTaken = has(event.taken, row);
        state.coins.push_back({turns[size_t(row - 1)].time, coins, isEarned + isTaken});
        if (isEarned) state.canGetNum += coins;
        if (isEarned && !isTaken) state.surplusNum += coins;
    }
    return state;
}

const Serves mammon(CG_MammonSignAct_Panel_InfoMessage::type,
                    [](Visit& visit) { visit.reply.add(mammonState(mammonOf(visit.player))); });

const Serves makeUpOffer(CG_MammonSignAct_Resign_ShowMessage::type, [](Visit& visit) {
    const auto& event = mammonOf(visit.player);
    visit.reply.add(GC_MammonSignAct_Resign_ShowMessage{int32_t(missedDays(event).size()), ITEM, MAKE_UP_ITEM,
                                                        heldOf(visit.player, ITEM, MAKE_UP_ITEM), countOf(event.days)});
});

const Serves mammonSign(CG_MammonSignAct_SignMessage::type, [](Visit& visit) {
    constexpr int32_t REPLY = GC_MammonSignAct_SignMessage::type;
    auto& event = mammonOf(visit.player);
    const int32_t count = visit.asked<CG_MammonSignAct_SignMessage>().days;
    const auto missed = missedDays(event);
    if (count ? size_t(count) > missed.size() : !mammonState(event).cansign)
        return visit.reply.refuse(REPLY, Refusal::FAILED);
    if (!pay(visit, {ITEM, MAKE_UP_ITEM, count})) return visit.reply.refuse(REPLY, Refusal::NO_MATERIAL);
    if (!count) event.days |= 1 << event.today();
    for (int32_t i = 0; i < count; ++i) event.days |= 1 << missed[size_t(i)];
    visit.reply.add(GC_MammonSignAct_SignMessage{count});
});

const Serves mammonCoins(CG_MammonSignAct_Award::type, [](Visit& visit) {
    auto& event = mammonOf(visit.player);
    const int32_t row = visit.asked<CG_MammonSignAct_Award>().row;
    const auto rows = mammonState(event).coins;
    if (row < 1 || size_t(row) > rows.size() || !rows[size_t(row - 1)].status.isReady())
        return visit.reply.refuse(GC_MammonSignAct_AwardMessage::type, Refusal::NOT_REACHED);
    event.taken |= 1 << row;
    visit.reply.add(GC_MammonSignAct_AwardMessage{row, mammonState(event).surplusNum});
    give(visit, {{CURRENCY, GOLD, rows[size_t(row - 1)].coinNum}});
});

// Punching in, with a prize for two days in a row and one for seven.

using Punch = GC_PUNCH_INFOMessage;
constexpr int32_t PUNCH_DAYS = 7, DAY_GIFT = 2864, TWO_DAYS_GIFT = 2867, WEEK_GIFT = 2868;

SignEvent& punchOf(Player& player) {
    auto& event = player.record<SignEvents>().punch;
    if (!event.firstDay) event.firstDay = Calendar::today();  // a day later seven in a row would be out of reach
    return running(event, PUNCH_DAYS);
}

Punch punchState(const SignEvent& event) {
    Punch state{.day = event.today(), .dayNum = has(event.taken, 2) ? PUNCH_DAYS : 2, .specialGifts = {WEEK_GIFT}};
    for (int32_t day = state.day - !has(event.days, state.day); has(event.days, day); --day) ++state.daysInARow;
    state.state = has(event.taken, state.dayNum)     ? Punch::TAKEN
                  : state.daysInARow >= state.dayNum ? Punch::READY
                                                     : Punch::NOT_YET;
    for (int32_t day = 1; day <= PUNCH_DAYS; ++day) state.days.push_back({PunchDay::OPEN + has(event.days, day), day});
    return state;
}

const Serves punchInfo(CG_PUNCH_INFOMessage::type,
                       [](Visit& visit) { visit.reply.add(punchState(punchOf(visit.player))); });

const Serves punch(CG_DO_PUNCHMessage::type, [](Visit& visit) {
    auto& event = punchOf(visit.player);
    const int32_t day = visit.asked<CG_DO_PUNCHMessage>().day;
    if (day != event.today() || has(event.days, day)) return visit.reply.refuse(Punch::type, Refusal::FAILED);
    event.days |= 1 << day;
    give(visit, giftContents(DAY_GIFT + std::max(0, day - 5)));
    visit.reply.add(punchState(event));
});

std::vector<Prize> prizeFor(const Punch& state) {
    return giftContents(state.dayNum == PUNCH_DAYS ? WEEK_GIFT : TWO_DAYS_GIFT);
}
const Perishable punchPrizeLeft(
    "Báo Danh Bảy Ngày",
    [](Player& player) {
        const Punch state = punchState(player.record<SignEvents>().punch);
        return state.state == Punch::READY ? prizeFor(state) : std::vector<Prize>();
    },
    [](Player& player) { return lastDayOf(player.record<SignEvents>().punch, PUNCH_DAYS); });

const Serves punchPrize(CG_GET_PUNCH_REWARDMessage::type, [](Visit& visit) {
    auto& event = punchOf(visit.player);
    const Punch state = punchState(event);
    if (state.state != Punch::READY) return visit.reply.refuse(Punch::type, Refusal::NOT_REACHED);
    event.taken |= 1 << state.dayNum;
    give(visit, prizeFor(state));
    visit.reply.add(punchState(event));
});

}  // namespace
