#include "util/purse.h"

#include <set>

#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "data/progress.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/heroList.h"
#include "net/message/role.h"
#include "net/newestState.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "util/bagItem.h"
#include "util/heldWhenAsked.h"
#include "vo/heroVo.h"

namespace {

constexpr uint32_t TOP_LEVEL = 150;

bool followsIncomeRate(int currency) {
    return currency != Currency::GOLD && currency != Currency::ARMY_ORDER && currency != Currency::PVP_ORDER;
}

void addExperience(double amount) {  // at most one level: the server settles what lies beyond
    UserData.curExp = std::max(0.0, UserData.curExp + amount);
    const bool isTop = UserData.curExpLimit <= 0 || UserData.level >= TOP_LEVEL;  // the last level of a table has none
    if (isTop || UserData.curExp < UserData.curExpLimit) return;
    UserData.curExp -= UserData.curExpLimit;
    ++UserData.level;
    if (const double* limit = playerExpData().find(static_cast<int32_t>(UserData.level))) UserData.curExpLimit = *limit;
    EventManager::dispatchEvent(GameEvent(GameEvent::LEVEL_UP, UserData.level));
}

// All is asked for once more where the client can't be sure of it. Only an answer to something that the player did
// leads to that: a server may tell changes with every answer, with these too, and the asking would never end.
void askOnceItIsQuiet() {
    constexpr double PAUSE = 5000;
    static Life quiet;
    quiet.end();
    after(quiet, PAUSE, askWhatHeHas);
}

// What is told of one sort of what he has. Some answers tell all of it (a whole), others what has changed, and they
// come in any order. A whole has the changes that were asked for before it: they don't count again. One that was asked
// for later it can't have: then the whole is asked for again.
class Told {
public:
    bool takesChange() {
        if (Occasion.answer.isToDeed) noteReading(_deedRead, _wholeRead);
        if (_whole.isNews()) return false;
        _newest.takes();
        return true;
    }

    // Again at once, as what he has just pressed rests until it is there, but only once, as a server may tell changes
    // all the time.
    template <class Question>
    bool takesWhole(const HoldingsAsked& asked) {
        if (_newest.isNews() && !asked.isAgain) {
            anew([] { send(Question{}, wholeRun(), {.carries = HoldingsAsked{.isAgain = true}}); });
            return false;
        }
        noteReading(_wholeRead, _deedRead);
        _newest.takes();
        _whole.takes();
        return true;
    }

private:
    // What was asked for before the other one was read was under way together with it, and the server may have handled
    // them in another order.
    static void noteReading(NewestState& read, const NewestState& other) {
        if (other.isNews()) askOnceItIsQuiet();
        read.changes();
    }

    NewestState _whole, _newest;        // by when they were asked for: the last whole, and the last whole or change
    NewestState _wholeRead, _deedRead;  // by when they were read: the last whole, and the last change by a deed
};
Told money, growth, things;  // experience and orders grow: the purse tells money alone, the figures both
NewestState souls;

double changed(double held, double amount) {
    if (held + amount < 0 && Occasion.answer.isToDeed) askOnceItIsQuiet();  // he has paid with what is yet to be told
    return std::max(0.0, held + amount);
}
void add(uint32_t& count, double amount) { count = toUint(changed(count, amount)); }

bool book(int currency, double amount) {
    if (!(currency <= Currency::EXPLOIT ? money : growth).takesChange()) return false;
    switch (currency) {
        case Currency::SILVER:
            UserData.silver = changed(UserData.silver, amount);
            break;
        case Currency::GOLD:
            add(UserData.gold, amount);
            break;
        case Currency::EXPLOIT:
            add(UserData.exploit, amount);
            break;
        case Currency::EXPERIENCE:
            addExperience(amount);
            break;
        case Currency::ARMY_ORDER:
            add(UserData.armyOrder, amount);
            break;
        case Currency::PVP_ORDER:
            add(UserData.pvpOrderNum, amount);
            break;
        default:
            return false;
    }
    return true;
}

int purseOf(int currency) { return currency == Currency::TAX_SILVER ? int(Currency::SILVER) : currency; }
void announce(int currency) { EventManager::dispatchEvent(GameEvent(GameEvent::PURSE_CHANGED, currency)); }

void bookItems(int code, double amount) {
    auto& stacks = RoleData.proDataArr;
    auto stack = std::ranges::find(stacks, code, &PropVo::codeId);
    if (stack == stacks.end()) {
        if (changed(0, amount) <= 0) return;
        stack = stacks.insert(stack, EquipUtil::getPropVo(code));
        stack->num = 0;
    }
    const double left = stack->num + amount;
    stack->num = toInt(std::max(0.0, left));
    if (!stack->num) stacks.erase(stack);
    if (left < 0) bookItems(code, left);  // the rest lies in another stack
}

}  // namespace

bool takesFigures(const HoldingsAsked& asked) {  // nobody enters without them, be they outdated
    const bool isNewest =
        money.takesWhole<CG_Loading_RoleMessage>(asked) && growth.takesWhole<CG_Loading_RoleMessage>(asked);
    return isNewest || !Occasion.isAnew;
}
bool takesPurse(const HoldingsAsked& asked) { return money.takesWhole<CG_Loading_FB_RoleMessage>(asked); }
bool takesItems(const HoldingsAsked& asked) { return things.takesWhole<CG_Get_Item_ListMessage>(asked); }

void askForPurse() { send(CG_Loading_FB_RoleMessage{}); }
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
    if (book(purseOf(currency), amount)) announce(purseOf(currency));
}

void changeItems(int code, double amount) {
    if (!things.takesChange()) return;
    bookItems(code, amount);
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void sellStack(const Long& id, int count) {
    auto& stacks = RoleData.proDataArr;
    const auto stack = std::ranges::find(stacks, id, &PropVo::id);
    if (stack == stacks.end() || !things.takesChange()) return;
    stack->num -= count ? count : stack->num;
    if (stack->num <= 0) stacks.erase(stack);
    EventManager::dispatchEvent(GameEvent(GameEvent::ITEMS_CHANGED));
}

void holdSouls(int32_t told) {
    if (!souls.takes()) return;
    UserData.soul = countOf(told);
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
        if (book(currency, double(reward.num) * times * rate) && show) changed.insert(currency);
    }
    for (const int currency : changed) announce(currency);
}
