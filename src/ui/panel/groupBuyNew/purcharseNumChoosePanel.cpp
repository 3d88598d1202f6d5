/*
 * Asks how many pieces of a group purchase to buy and sends the order. show() stores the goods and
 * the kind, which decides both the table for the picture and the message that buy() sends. Input
 * changes run through check(), which keeps the confirm button in step with number and limit.
 */
#include "data/discount.h"
#include "data/groupBuy.h"
#include "net/message/groupPurchase.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"

namespace {

// How many of a group purchase. The older one names its goods by all three numbers, the new one by the code alone.
class PurcharseNumChoosePanel final : public BasePanel, public Shows<GroupGoods, int, int> {
public:
    PurcharseNumChoosePanel()
        : BasePanel({.panelId = 209,
                     .isMask = true,
                     .isPopType = true,
                     .frame = FrameStyle::small,
                     .title = "purchase_countTitle"}) {}

    void show(GroupGoods goods, int most, int kind) override {
        _data = goods;
        _isNew = kind == 1;
        // The limit is set before clear() below, because check() reads it there. It may be 0 or
        // less; the text then shows 0.
        _numInput->total = most;
        _most->mytext(substitute("Tối đa: {0}", {std::max(0, most)}));
        // The two tables have different row types, so one side is cast to their shared base to
        // give the conditional a single type.
        const Prize* const row = _isNew ? static_cast<const Prize*>(groupBuyNewData().find(goods.codeId))
                                        : purchaseData().find(goods.codeId);
        fillCell(*_goods, row);
        clear();
    }
    // Each opening through show() starts at 1 again, and the button is judged anew.
    void clear() override {
        _numInput->num(1);
        check();
    }

private:
    void initChildUI() override {
        inset({24, 46, 312, 132});
        _goods = put(make<PrizeItem>(), {52, 64});
        text({.at = {170, 68}, .width = 140, .color = Ink::label, .size = 13, .align = "center"})
            ->mytext("Số lượng mua");
        _numInput = put(make<InputTxt>(InputLook{}, [this] { check(); }), {210, 98});
        _numInput->minNum = 1;
        _numInput->addSteps("component_minus", "component_plus");
        _most = text({.at = {170, 134}, .width = 140, .color = Ink::faint, .align = "center"});
        centreAcross(*(_confirm = button({.at = {0, 192}, .background = ButtonUtil::BigYellow, .label = "Xác nhận"},
                                         [this] { buy(); })));
    }
    // The limit is tested as well as the number: with nothing left to buy, the input may still
    // stand at 1.
    void check() { _confirm->enable(_numInput->num() >= 1 && _numInput->total >= 1); }
    // The window closes right after sending, without waiting for the reply.
    void buy() {
        if (_isNew)
            send(CG_GroupBuyNew_BuyMessage{_data.codeId, _numInput->num()});
        else
            send(CG_GroupBuyDoingMessage{_data.id, _data.flag, _data.codeId, _numInput->num()});
        closePanel();
    }

    GroupGoods _data;
    bool _isNew = false;
    Ref<PrizeItem> _goods;
    Ref<InputTxt> _numInput;
    Ref<GameTextField> _most;
    Ref<Button> _confirm;
};
const PanelEntry<PurcharseNumChoosePanel> entry{"purcharseNumChoosePanel"};

}  // namespace
