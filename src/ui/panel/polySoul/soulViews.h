#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "net/message/polySoul.h"
#include "ui/component/timerLabel.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/prizeItem.h"

// What soul gathering and the treasure pavilion share.

inline constexpr uint32_t SECOND_SOUL_TAB_LEVEL = 80;
int soulSpeedPrice(int seconds);  // in gold

// An amount beside its picture, in tens of thousands where it is large.
class SoulUserItem final : public View {
public:
    explicit SoulUserItem(bool hasTip = true);
    void setData(int itemType, int itemId, int64_t amount, double scale = 0.3);

private:
    const bool _hasTip;
    Ref<SWFLoader> _img;
    Ref<GameTextField> _amount;
};

// The three slots of one type. A slot is locked, empty, gathering or ready.
class MergeSlots final : public View {
public:
    struct Requests {
        std::function<void(int location)> unlock, collect;
        std::function<void(int location, int price)> speedUp;
    };
    explicit MergeSlots(Requests);

    void update(int soulType, const std::vector<SoulSlot>&);
    std::optional<int> freeLocation() const;
    void speedSuccess(int location);
    void openMergeItem(int location);
    void getMergeItem(int location);

private:
    struct Slot {
        SoulSlot data;
        Ref<Image> ground, secret;
        Ref<PrizeItem> result;
        Ref<TimerLabel> time;
        Ref<Button> speed, unlock;
    };
    void build(size_t index);
    Slot* at(int location);  // null: it is of the other type
    void show(Slot&, SoulSlot);
    void offerNext();  // no request names the slot to unlock: the server opens them in turn
    void speedUp(Slot&);
    void unlock(size_t index);

    const Requests _requests;
    int _type = 0;
    std::array<Slot, SoulSlot::PER_TYPE> _slots;
    Life _offer;      // a price for speed holds only so long
    Life _unlocking;  // the question, until another slot is the next
};

// The gift that is there to be taken now and then.
class SoulGiftChest final : public View {
public:
    explicit SoulGiftChest(Call claim);
    void awardState(int state) { visible = _isReady = state != 0; }
    void getGiftAwardSuccess();

private:
    bool _isReady = false;
};
