#pragma once
#include "net/message/towers.h"
#include "ui/component/inputTxt.h"

// Trades the lord's skill books for others, which the floors of the hero tower open one by one.
class SkillBookContainer final : public View {
public:
    SkillBookContainer();
    ~SkillBookContainer() override;
    void update(const GC_SKILLBOOK_EXCHANGE_SKILLBOOKMessage&, int maxFloor);
    void clear();

private:
    class BookItem;
    static constexpr size_t CELLS = 8;
    void chooseOwned(BookItem&);
    void chooseWanted(BookItem&);
    void trade() const;

    int _maxFloor = 0;
    std::array<Ref<BookItem>, CELLS> _owned, _wanted;
    Ref<BookItem> _given, _taken;
    Ref<InputTxt> _numTxt;
    Ref<Button> _trade;
};
