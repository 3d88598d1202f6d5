#pragma once
#include "ui/kit/panel.h"

class DigitSlot;
class RewardRow;

struct Tier {
    int giftId = 0, shopId = 0;
    int price = 0, worth = 0;
    friend bool operator==(const Tier&, const Tier&) = default;
};

struct LadderLook {
    std::string_view prefix;   // of its pictures: "offPriceGiftNew_" + buy, hasBuy, save, line, pointer, selectBg ...
    std::vector<Point> boxes;  // their middles, in the order of the tiers; those beyond are not shown
    Point line{85, 159};       // the picture of the whole way,
    std::vector<Box> segments{};  // and within it the piece from each tier to the next; none: 140 by 20, in a row
    std::string_view tip = "offPriceGiftNew_tip";
    std::string_view button = ButtonUtil::BigActBtn;
    double tipWidth = 180;  // of what a box tells under the pointer
    double bottom = 385;    // where the prices stand; the button and the tip follow
};

// A window of gift packs that are taken one after the other. Any can be looked at, only the next one bought.
//     OffPriceGiftNewPanel() : TierLadder({.panelId = 230}, {.prefix = "offPriceGiftNew_", .boxes = ...}) {}
//     void update(const GC_Get_Buy_Next_InfoMessage& offer) { showTiers(sorted(offer.dataProvider), offer.num); }
// A subclass gives background and title, asks the server, and calls buildLadder() in its initChildUI().
class TierLadder : public BasePanel {
public:
    ~TierLadder() override;
    int priceIndex() const { return _taken; }  // the tier that can be bought; -1: not known
    void open(bool centred) override;
    void clear() override;  // what the player has selected stays; he buys nothing before the state is here anew

protected:
    TierLadder(PanelFlags, LadderLook);
    void buildLadder();
    void showTiers(std::vector<Tier>, int taken);  // the same again keeps what the player has selected

    void forget();          // what is shown, and selected: the next state begins afresh
    void buy(const Tier&);  // the button rests until the new state is here

    // As they are, a row of boxes with the contents and the saving of the selected one beneath it.
    virtual void take(int place, const Tier&);              // buys it and closes
    virtual std::string word(int place, bool taken) const;  // on the button
    virtual void paintBox(View& box, Image& frame, bool selected, bool reached) const;
    virtual double pictureSize(int place) const;  // of the pack in its box
    virtual void buildDetails();
    virtual void showDetails(int place, const Tier&);

    std::string symbol(std::string_view name) const { return std::string(_look.prefix) + std::string(name); }
    const LadderLook _look;

private:
    struct GiftBox {
        Ref<View> view;
        Ref<Image> frame;
    };
    void addBox(int place);
    void revealLine();
    void select(int place);

    std::vector<Tier> _tiers;
    int _taken = -1;
    std::shared_ptr<void> _rest;  // of the button, until the state of this visit is here
    std::vector<GiftBox> _boxes;
    Ref<View> _ladder;
    Ref<DigitSlot> _price, _worth, _saving;
    Ref<RewardRow> _contents;
    Ref<Image> _pointer;
    Ref<Button> _buy;
};
