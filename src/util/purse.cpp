#include "util/purse.h"

#include <map>
#include <set>

#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "data/progress.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/changesInOrder.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/heroList.h"
#include "net/message/role.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "util/bagItem.h"
#include "util/heldWhenAsked.h"
#include "vo/equipVo.h"
#include "vo/heroVo.h"

namespace {

constexpr uint32_t TOP_LEVEL = 150;

bool followsIncomeRate(int currency) {
    return currency != Currency::GOLD && currency != Currency::ARMY_ORDER && currency != Currency::PVP_ORDER;
}

void findLimit() {
    if (const double* limit = playerExpData().find(static_cast<int32_t>(UserData.level))) UserData.curExpLimit = *limit;
}
void addExperience(double amount) {  // at most one level: the server settles what lies beyond
    UserData.curExp = std::max(0.0, UserData.curExp + amount);
    const bool isTop = UserData.curExpLimit <= 0 || UserData.level >= TOP_LEVEL;  // the last level of a table has none
    if (isTop || UserData.curExp < UserData.curExpLimit) return;
    UserData.curExp -= UserData.curExpLimit;
    ++UserData.level;
    findLimit();
}

// The server may have handled what was under way at once in another order, or have told a cost before the gain that
// paid it. All is then asked for once more. Only what the player does leads to that: a server may tell changes with
// every answer, with these too, and the asking would never end.
void askOnceItIsQuiet() {
    constexpr double PAUSE = 5000;
    static Life quiet;
    quiet.end();
    after(quiet, PAUSE, askWhatHeHas);
}
NewestState figuresRead, deedRead;  // by when they were read
void noteReading(NewestState& read, const NewestState& other) {
    if (other.isNews()) askOnceItIsQuiet();
    read.changes();
}

// Some answers tell how much he has, others what has changed, and they come in any order. A total has the changes that
// were asked for before it; the later ones are booked on it again.
class Holding {
public:
    void takeTotal(const Call& fill) {
        if (!_total.takes()) return;
        fill();
        _owed.clear();
        _changes.forget();
        _changes.redo();
    }
    void change(const Call& book) {
        if (Occasion.answer.isToDeed) noteReading(deedRead, figuresRead);
        if (!_total.isNews()) _changes.add(book);
    }

    // What he has then. What pays off a debt is asked about too: the server may have taken what he never had.
    double changed(int code, double held, double amount) {
        double& owed = _owed[code];
        const double before = held - owed, after = before + amount;
        if (std::min(before, after) < 0 && Occasion.answer.isToDeed) askOnceItIsQuiet();
        owed = std::max(0.0, -after);
        return std::max(0.0, after);
    }

private:
    NewestState _total;
    ChangesInOrder _changes;
    std::map<int, double> _owed;  // by code, until the next total: he has paid with what is yet to be told
};
Holding money, standing, orders, things;
NewestState souls;

void add(Holding& booked, int currency, double amount) {
    const auto count = [&](uint32_t& held) { held = toUint(booked.changed(currency, held, amount)); };
    if (currency == Currency::SILVER) UserData.silver = booked.changed(currency, UserData.silver, amount);
    if (currency == Currency::GOLD) count(UserData.gold);
    if (currency == Currency::EXPLOIT) count(UserData.exploit);
    if (currency == Currency::EXPERIENCE) addExperience(amount);
    if (currency == Currency::ARMY_ORDER) count(UserData.armyOrder);
    if (currency == Currency::PVP_ORDER) count(UserData.pvpOrderNum);
}

void book(int currency, double amount) {
    Holding& booked = currency <= Currency::EXPLOIT ? money : currency == Currency::EXPERIENCE ? standing : orders;
    const uint32_t level = UserData.level;
    booked.change([=, &booked] { add(booked, currency, amount); });
    if (UserData.level <= level) return;
    if (Occasion.answer.isToDeed && UserData.curExp >= UserData.curExpLimit) askOnceItIsQuiet();
    EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
}

int purseOf(int currency) { return currency == Currency::TAX_SILVER ? int(Currency::SILVER) : currency; }
void announce(int currency) { EventManager::dispatchEvent(GameEvent(GameEvent::PURSE_CHANGED, currency)); }

void bookItems(int code, double amount) {
    auto& stacks = RoleData.proDataArr;
    const auto stack = std::ranges::find(stacks, code, &PropVo::codeId);
    if (stack == stacks.end()) {
        const int held = toInt(things.changed(code, 0, amount));
        if (held) stacks.insert(stack, EquipUtil::getPropVo(code))->num = held;
        return;
    }
    const double left = stack->num + amount;
    stack->num = toInt(std::max(0.0, left));
    if (!stack->num) stacks.erase(stack);
    if (left < 0) bookItems(code, left);  // the rest lies in another stack
}

}  // namespace

void holdMoney(const GC_Loading_FB_RoleMessage& purse) {
    noteReading(figuresRead, deedRead);
    money.takeTotal([&] {
        UserData.gold = countOf(purse.gold);
        UserData.silver = purse.silver.number();
        UserData.exploit = countOf(purse.exploit);
        UserData.ownVipLv = countOf(purse.vipLv);
        UserData.vipScore = purse.vipScore;
    });
}

void holdStanding(int32_t level, double experience) {
    standing.takeTotal([&] {
        UserData.level = countOf(level);
        UserData.curExp = experience;
        findLimit();
    });
}

void holdOrders(int32_t army, int32_t pvp) {
    orders.takeTotal([&] {
        UserData.armyOrder = countOf(army);
        UserData.pvpOrderNum = countOf(pvp);
    });
    for (const int currency : {Currency::ARMY_ORDER, Currency::PVP_ORDER}) announce(currency);
}

void holdItems(const Call& fill) {
    noteReading(figuresRead, deedRead);
    things.takeTotal(fill);
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void sellStack(const Long& id, int count, int left) {
    things.change([=] {
        auto& stacks = RoleData.proDataArr;
        const auto stack = std::ranges::find(stacks, id, &PropVo::id);
        if (stack == stacks.end()) return askOnceItIsQuiet();  // it was empty for a moment
        stack->num -= count ? count : stack->num;
        if (stack->num != left) askOnceItIsQuiet();  // he has bought more meanwhile, or sold less than he wanted
        if (stack->num <= 0) stacks.erase(stack);
    });
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void holdSouls(int32_t told) {
    if (!souls.takes()) return;
    UserData.soul = countOf(told);
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void askForPurse() { send(CG_Loading_FB_RoleMessage{}, wholeRun(), {.carries = PurseAsked{UserData.gold}}); }
void askWhatHeHas() {
    EquipmentAsked equipment;
    for (const EquipRef& piece : UserData.equip) equipment.held.insert(piece->id);
    HeroesAsked heroes;
    for (const HeroRef& hero : UserData.hero) heroes.forms[hero->id] = hero->heroCode;
    anew([&] {
        send(CG_Loading_RoleMessage{});
        send(CG_Get_Item_ListMessage{});
        send(CG_Get_Bag_ListMessage{}, wholeRun(), {.carries = equipment});
        send(CG_Loading_HeroMessage{}, wholeRun(), {.carries = heroes});
    });
}

void changePurse(int currency, double amount) {
    book(purseOf(currency), amount);
    announce(purseOf(currency));
}

void changeItems(int code, double amount) {
    things.change([=] { bookItems(code, amount); });
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void onHoldingsChange(Life& life, const Call& countAnew) {
    for (const auto change : {GameEvent::PURSE_CHANGED, GameEvent::ITEMS_CHANGED, GameEvent::PLAYER_LOADED})
        EventManager::addEventListener(change, life, countAnew);
}

void EquipUtil::parseGetMoney(const std::vector<BagItemVo>& rewards, bool show, int times) {
    std::set<int> changed;
    for (const auto& reward : rewards) {
        if (reward.itemType != Prize::CURRENCY) continue;
        const int currency = purseOf(reward.codeId);
        const double rate = followsIncomeRate(currency) ? UserData.incomeRate : 1;
        book(currency, double(reward.num) * times * rate);
        if (show) changed.insert(currency);
    }
    for (const int currency : changed) announce(currency);
}
