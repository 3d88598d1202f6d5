#pragma once
#include "base/prize.h"
#include "ui/kit/view.h"

class LuckPrizeItem;

// Angles are degrees, clockwise from the top.
struct WheelLook {
    int slots = 12;
    double firstAngle = 0;  // of the middle of slot 1
    Symbol pointer;
    Symbol flash{"ShanLite", "turnPlateNew"};  // one for each slot; one with an inner clip `mc` hides until it plays
    std::string_view sector{};                 // "turnTable": turnTable_default_3 ... turnTable_over_5; "": none
    double prizeRadius = 150, lampRadius = 195;
    int lamps = 0;                     // on the rim; 0: one for each slot
    Point rimMoved{}, pointerMoved{};  // from the middle of the prizes
    double leastAngle = -180;          // a spin counts its three turns from the pointer's angle, read from here up
};

// Prizes in a circle round this view's origin, and a pointer that turns to the one the server has drawn and lights what
// it passes. Slots count from 1.
//     _wheel = put(make<PointerWheel>(WheelLook{.slots = 10, .pointer = {"Arrow", "turnPlateNew"}}), middle);
//     _wheel->fill(row.codeId, row, row.itemColor);
//     _wheel->spin(shown, won.slot, [this] { present(); });
class PointerWheel final : public View {
public:
    explicit PointerWheel(const WheelLook&);
    ~PointerWheel() override;

    void fill(int slot, const Prize&, int grade = 0);
    void spin(Life&, int slot, Call done);  // three seconds; a slot that it has not is done at once
    bool isSpinning() const { return bool(_spinning); }
    int slotUnderPointer() const;
    void unlight();  // the sector that has won
    void reset();    // stops unheard, with the pointer on slot 1

private:
    struct Slot {
        Ref<View> sector;
        Ref<LuckPrizeItem> prize;
        Ref<Clip> flash;
        int grade = 3;
    };
    bool has(int slot) const { return slot >= 1 && slot <= _look.slots; }
    double angleOf(int slot) const { return _look.firstAngle + (slot - 1) * 360.0 / _look.slots; }
    size_t partUnderPointer(size_t parts) const;
    void paint(const Slot&, bool lit);
    void lightPassed();

    const WheelLook _look;
    std::vector<Slot> _slots;
    std::vector<Ref<Clip>> _lamps;
    Ref<Clip> _pointer;
    LifeToken _spinning;
};
