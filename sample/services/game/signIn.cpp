#include <utility>

#include "../order.h"
#include "calendar.h"
#include "data/gift.h"
#include "data/signIn.h"
#include "lord.h"
#include "memberships.h"
#include "net/message/dailySign.h"
#include "purse.h"
#include "refusals.h"
#include "stock.h"

namespace {

using Calendar::today;

// Both calendars.
struct SignIns {
    static constexpr const char* name = "signIns";
    int32_t count = 0, paidCount = 0, taken = 0;  // a bit for each box
    int32_t day = 0, paidDay = 0;                 // the last one signed
    void fields(Fields& f) { f(count, paidCount, taken, day, paidDay); }
};

constexpr int32_t CYCLE = 90;  // then the free calendar begins anew, and its boxes with it

struct SignBox {
    int32_t days, gift;
};
constexpr SignBox BOXES[]{{2, 1}, {5, 9}, {10, 2}, {20, 3}, {30, 14004}};

int32_t boxState(const SignIns& signs, int32_t box) {
    return signs.taken >> box & 1 ? 2 : signs.count >= BOXES[box].days;
}

const Serves days(CG_newSign_infoMessage::type, [](Visit& visit) {
    const auto& signs = visit.player.record<SignIns>();
    GC_newSign_infoMessage state{.count = signs.count, .flag = signs.day != today()};
    for (int32_t box = 0; box < std::ssize(BOXES); ++box)
        state.boxes.push_back({.id = BOXES[box].gift, .index = box + 1, .status = boxState(signs, box)});
    visit.reply.add(state);
});
const Serves paidDays(CG_luxurySign_infoMessage::type, [](Visit& visit) {
    const auto& signs = visit.player.record<SignIns>();
    visit.reply.add(GC_luxurySign_infoMessage{.snum = signs.paidCount, .cansign = signs.paidDay != today()});
});

void reward(Visit& visit, const DailySignNewTemplateData* day) {
    if (!day) return;
    auto items = day->items;
    if (day->vipLvl > 0 && vipLevelOf(visit.player) >= day->vipLvl)
        for (auto& item : items) item.itemNum *= 2;
    grant(visit.player, items);
}

const Serves sign(CG_newSign_doMessage::type, [](Visit& visit) {
    auto& signs = visit.player.record<SignIns>();
    if (std::exchange(signs.day, today()) == today())
        return visit.reply.refuse(GC_newSign_doMessage::type, Refusal::TAKEN);
    if (signs.count == CYCLE) signs.count = signs.taken = 0;
    ++signs.count;
    reward(visit, dailySignNewDic().find(signs.count));
    visit.reply.add(GC_newSign_doMessage{});
});
const Serves paidSign(CG_luxurySign_doMessage::type, [](Visit& visit) {
    constexpr int32_t PRICE = 100;
    auto& signs = visit.player.record<SignIns>();
    if (signs.paidDay == today()) return visit.reply.refuse(GC_luxurySign_doMessage::type, Refusal::TAKEN);
    if (!pay(visit, GOLD, PRICE)) return visit.reply.refuse(GC_luxurySign_doMessage::type, Refusal::NO_GOLD);
    signs.paidDay = today();
    signs.paidCount = signs.paidCount % 30 + 1;
    reward(visit, vipDailySignDic().find(signs.paidCount));
    visit.reply.add(GC_luxurySign_doMessage{});
});
const Serves box(CG_newSign_getGiftMessage::type, [](Visit& visit) {
    auto& signs = visit.player.record<SignIns>();
    const int32_t box = visit.asked<CG_newSign_getGiftMessage>().index - 1;
    if (box < 0 || box >= std::ssize(BOXES) || boxState(signs, box) != 1)
        return visit.reply.refuse(GC_newSign_getGiftMessage::type, Refusal::NOT_REACHED);
    signs.taken |= 1 << box;
    grant(visit.player, giftContents(BOXES[box].gift));
    visit.reply.add(GC_newSign_getGiftMessage{});
});

const Order daysSigned("daysSigned", [](const Ordered& o) { o.player().record<SignIns>().count = o.number(); });

}  // namespace
