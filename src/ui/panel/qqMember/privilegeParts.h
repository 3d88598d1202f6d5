#pragma once
#include "data/table.h"
#include "ui/kit/view.h"

class PrizeIcons;

// What the windows of the memberships' day gifts are made of.

// A line of gifts. Whose they are stands at its left, which the window fills; whether they wait, at its end.
class DayGiftRow final : public View {
public:
    static constexpr double WIDTH = 350, HEIGHT = 46;
    explicit DayGiftRow(std::string_view caption = {}, bool withRule = true);
    ~DayGiftRow() override;
    void updata(const std::vector<Prize>&);
    void setLabelIcon(std::string_view symbol) { _label->show(symbol); }  // "" takes it off

private:
    Ref<PrizeIcons> _gifts;
    Ref<Image> _label;
};

// Rows 10 apart in their ids, up to the first that is missing.
template <class Gift>
std::vector<const Gift*> dayGiftsFrom(const Table<Gift>& table, int firstId) {
    std::vector<const Gift*> gifts;
    for (int id = firstId; table.has(id); id += 10) gifts.push_back(table.find(id));
    return gifts;
}

std::string privilegeText(int row);  // of the table of texts; "" when it is missing

// That row's text with a star before each line, and the next row's as its tooltip.
Ref<View> makePrivilegeLines(int row, double width);
