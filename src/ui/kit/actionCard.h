#pragma once
#include "base/prize.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/pagedCells.h"

struct CardAction {
    std::string label;
    Call press;
    bool enabled = true;
};
struct CardFace {
    std::string picture;                // its address
    std::string title, lines;           // markup; three lines have room
    std::vector<CardAction> actions{};  // two at most
    bool marked = false;
    Call click{};  // anywhere on it
};

// An entry of a list as a card: its picture, what it is, and what the player can do with it.
//     _cards = put(ActionCard::list(2, 4), {24, 60});
//     for (const auto& one : offers) faces.push_back({url, one.name, price, {{"Mua", [=] { buy(one); }}}});
//     _cards->show(faces, Refill::samePage);
class ActionCard final : public View {
public:
    static constexpr Extent SIZE{330, 84};
    using List = PagedCells<ActionCard>;
    static Ref<List> list(int columns, int rows);  // 6 apart, with a pager beneath

    ActionCard();
    void update(const CardFace&);

private:
    Ref<Shape> _mark;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _title, _lines;
    Ref<View> _buttons;
    Call _click;
};

std::string priceHtml(const Prize&);  // "20 Vàng"
