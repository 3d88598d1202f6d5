#pragma once
#include "ui/panel/common/heroItem.h"

// Six slots for the heroes that a step uses up, three to a row. Each asks for one hero by his code, and fills itself,
// or for any of a grade, whom the player picks. It is 320 wide and 228 high.
class MaterialSlots final : public View {
public:
    struct Rules {
        Call changed;
        std::function<std::string(const HeroVo&)> warning;  // before he is taken; "": none
        std::function<int(int code)> gradeOffered = wildcardGrade;
    };
    static int wildcardGrade(int code);  // 0: the code of a hero

    explicit MaterialSlots(Rules);
    void show(const std::vector<int>& codes, const HeroRef& raised = {});  // he takes the slot of his own code only
    void autoFilling();                                                    // with those who are missed least
    void clear() { show({}); }

    HeroRef at(size_t slot) const { return _slots.at(slot).card->data(); }  // null: empty
    std::vector<HeroRef> chosen() const;                                    // in the order of the slots
    int needed() const;

private:
    struct Slot {
        int code = 0;
        Ref<HeroItem> card;
        Ref<GameTextField> need;
    };
    std::vector<Long> taken() const;
    void pickFor(Slot&);
    static void seat(Slot&, const HeroRef&);

    const Rules _rules;
    HeroRef _raised;
    std::array<Slot, 6> _slots;
};
