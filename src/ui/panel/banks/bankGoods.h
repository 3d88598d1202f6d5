#pragma once
#include "net/message/banks.h"
#include "ui/component/tickBox.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/banks/banksItem.h"

// Chooses one of three goods and one of its three grades. Each goods can be bought once.
class BankGoods final : public View {
public:
    struct Owner {
        std::function<void(const std::vector<BankLine>&)> showSchedule;
        std::function<void(int shopId)> buy;
    };
    explicit BankGoods(Owner);
    void updataInvestGoods(const GC_InvestGoods_Panel_InfoMessage&);
    void getPropSuccess(int code, int index);
    void awaitReply();  // nothing is bought until the server has said what the player owns

private:
    using Pack = GC_InvestGoods_Panel_InfoMessage::Pack;
    int codeOf(int grade) const { return (_goods.selected() + 1) * 100 + grade + 1; }
    void showGoods();
    void showSchedule(int code);

    const Owner _owner;
    std::vector<Pack> _packs;  // that the player has bought
    bool _isTold = false;
    int _code = 101;
    TabGroup<> _goods;
    TabGroup<RadioButton> _grades;
    Ref<Button> _buy;
};
