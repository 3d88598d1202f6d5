#pragma once
#include "net/message/nowMoney.h"
#include "ui/kit/panel.h"

// The windows of a pack that is bought first and brings a gift later. They share one button and differ in their looks.
class TwoForOnePanel : public BasePanel {
public:
    static constexpr int ACTIVITY = 267;
    void updata(const GC_TWOFORONE_OPENMessage&);
    void receiveSuccess(const GC_TWOFORONE_AWARDMessage&);

protected:
    struct Words {
        std::string_view buy, claim, claimed;
    };
    TwoForOnePanel(PanelFlags flags, Words words) : BasePanel(flags), _words(words) {}
    void addActionButton(Point at, std::string_view background);
    virtual void showOffer(const GC_TWOFORONE_OPENMessage&) = 0;

private:
    void act();

    const Words _words;
    int _buyShopId = 0, _timeState = 0;
    Ref<Button> _action;
};
