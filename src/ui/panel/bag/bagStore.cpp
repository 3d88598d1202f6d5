/*
 * Turns the server's lists into the cells of one bag tab. Both constructors build entries with
 * bagThing() and hand them to add(), which splits them between the items and the temporary bag;
 * the equipment list is one block, so it also counts what lies before and behind it. at() maps a
 * cell index of the whole tab onto the two lists and drops expired entries, so reading a cell can
 * shrink total(). Pointers from at() and find() lead into the vectors and hold only until the next
 * at(), remove() or receive().
 */
#include "ui/panel/bag/bagStore.h"

#include "base/clock.h"
#include "data/collection.h"
#include "data/equip.h"
#include "data/gift.h"
#include "data/roleSkill.h"
#include "globals/constantType.h"
#include "util/bagItem.h"
#include "util/equipUtil.h"

namespace {

// The number of a kind among prizes; the tabs of the bag count differently.
int prizeType(int itemType) {
    // Kinds without a case keep their number, so a kind whose prize number differs needs a case
    // here.
    switch (itemType) {
        case BagItemType::PROPS:
            return 3;
        case BagItemType::EQUIP_FRAGMENTS:
            return Prize::EQUIPMENT;
        case BagItemType::HERO_FRAGMENTS:
            return Prize::HERO_FRAGMENT;
        case BagItemType::GIFT_BOXES:
            return Prize::GIFT_BOX;
        default:
            return itemType;
    }
}

void addRules(BagThing& thing, int itemType) {
    if (itemType == BagItemType::MATERIALS)
        if (const auto* const row = materialData().find(thing.codeId)) thing.canSell = row->canSell;
    if (itemType == BagItemType::COLLECTION_ITEMS)
        if (const auto* const row = collectionItemData().find(thing.codeId)) {
            thing.canSell = row->canSell;
            thing.canChange = row->canChange;
        }
    if (itemType == BagItemType::EQUIP_FRAGMENTS)
        if (const auto* const row = equipData().find(thing.codeId)) thing.godType = row->godType;
    if (itemType == BagItemType::SKILL_BOOKS)
        if (const auto* const row = rolePvpSkillBookData().find(thing.codeId)) thing.isFragment = row->isFragment == 1;
    if (itemType == BagItemType::GIFT_BOXES)
        if (const auto* const row = gifBoxData().find(thing.codeId)) {
            // The stack's id must already be set here, or this test would replace an id that the
            // server did send.
            if (thing.id.isZero()) thing.id = Long::of(int64_t(row->id));  // the server knows it by its code
            thing.openAll = row->openAll == 1;
            thing.isFragment = row->syntheticType == 1;
        }
}

BagThing bagThing(const EquipRef& equip) {
    BagThing thing;
    // Assigns just the BagItemVo part; the rest of the equipment stays reachable through
    // thing.equip.
    static_cast<BagItemVo&>(thing) = *equip;
    thing.equip = equip;
    thing.position = equip->position;
    thing.godType = equip->tempData->godType;
    return thing;
}

bool finestFirst(const BagThing& a, const BagThing& b) {
    // Negation sorts trait and num downwards while codeId goes up: trait 5 precedes trait 3, and
    // of two equal things a stack of 20 precedes one of 5.
    return std::tuple(-a.trait, a.codeId, -a.num) < std::tuple(-b.trait, b.codeId, -b.num);
}

}  // namespace

BagThing bagThing(int itemType, const BagStack& stack) {
    BagThing thing;
    if (itemType == BagItemType::PROPS)
        static_cast<PropVo&>(thing) = EquipUtil::getPropVo(stack.codeId);
    else
        static_cast<BagItemVo&>(thing) = EquipUtil::getBagItemVo({prizeType(itemType), stack.codeId, stack.num});
    thing.id = stack.id;
    thing.num = stack.num;
    thing.place = stack.place;
    thing.time = static_cast<uint32_t>(stack.time);
    addRules(thing, itemType);
    return thing;
}

BagStore::BagStore(int itemType, int openNum, const std::vector<BagStack>& stacks)
    : openNum(std::max(openNum, 0)), _arrived(worldMilliseconds()) {
    for (const auto& stack : stacks) add(bagThing(itemType, stack));
    if (itemType != BagItemType::COLLECTION_ITEMS) return;
    std::ranges::sort(_items, finestFirst);
    std::ranges::sort(_temporary, finestFirst);
}

BagStore::BagStore(const GC_Send_Bag_ListMessage& list)
    : openNum(std::max(list.openNum, 0)), _arrived(worldMilliseconds()) {
    for (const auto& bean : list.dataProvider)  // also those that a hero or the lord wears
        if (const auto equip = bean.place < ConstantType.EQUIP_ON_HERO ? EquipUtil::getEquipByID(bean.id) : nullptr)
            add(bagThing(equip));
    // The cells before the block use up the open ones first. With openNum 30 and page 3, before is
    // 36: 30 items and 6 temporary. If totalSize is 50, bagCount 30 and 10 temporary ones came, 50
    // - 30 - 6 - 10 = 4 lie behind.
    const int before = (std::max(list.currentPage, 1) - 1) * PAGE;
    _itemsBefore = std::min(before, this->openNum);
    _temporaryBefore = before - _itemsBefore;
    _temporaryBehind =
        std::max(0, list.totalSize - list.bagCount - _temporaryBefore - static_cast<int>(_temporary.size()));
}

void BagStore::add(BagThing thing) {
    if (thing.place != ConstantType.EQUIP_TEMP_BAG)
        _items.push_back(std::move(thing));
    else if (thing.time > 0)
        _temporary.push_back(std::move(thing));
}

BagStore::Cell BagStore::at(int index) {
    const int item = index - _itemsBefore;
    // Before the loaded block the state is known but the thing is not, so the pointer stays null.
    if (item < 0) return {BagCell::item};
    if (item < static_cast<int>(_items.size())) return {BagCell::item, &_items[static_cast<size_t>(item)]};
    if (index < openNum) return {BagCell::empty};
    const int waiting = index - openNum - _temporaryBefore;
    if (waiting < 0) return {BagCell::temporary};
    // Erasing moves the next entry to the same position, so the loop tests again until one has
    // time left or the list ends.
    while (waiting < static_cast<int>(_temporary.size())) {
        const auto thing = _temporary.begin() + waiting;
        // Time runs in milliseconds from the list's arrival and is cut to whole seconds: 5000 with
        // 3200 elapsed leaves 1, and less than a full second counts as expired.
        const int left = static_cast<int>((thing->time - (worldMilliseconds() - _arrived)) / 1000);
        if (left > 0) return {BagCell::temporary, &*thing, left};
        _temporary.erase(thing);
    }
    return {index < total() ? BagCell::temporary : BagCell::locked};
}

BagThing* BagStore::find(const Long& id) {
    for (auto* const list : {&_items, &_temporary}) {
        const auto found = std::ranges::find(*list, id, &BagThing::id);
        if (found != list->end()) return &*found;
    }
    return nullptr;
}

bool BagStore::remove(const Long& id) {
    for (auto* const list : {&_items, &_temporary}) {
        const auto found = std::ranges::find(*list, id, &BagThing::id);  // stacks of the same box may share its code
        if (found == list->end()) continue;
        list->erase(found);
        return true;
    }
    return false;
}

bool BagStore::receive(const Long& id) {
    const auto found = std::ranges::find(_temporary, id, &BagThing::id);
    if (found == _temporary.end()) return false;
    // Moved out before the erase destroys its slot. It joins the end of the items without a new
    // sort.
    BagThing thing = std::move(*found);
    _temporary.erase(found);
    thing.place = 1;
    thing.time = 0;
    _items.push_back(std::move(thing));
    return true;
}
