/*
 * Offers one item under a line of text and runs a stored action when the item is pressed. Both
 * forms of show end in offer, which fills the label and the item and keeps the action in _use
 * until press takes it out. The longer form makes its own text and its own purchase request from
 * the numbers it gets. Those numbers come in by offerMore, which receives the message that tokens
 * are lacking and hands its fields to LinkManager.
 */
#include "base/lang.h"
#include "base/launch.h"
#include "globals/platformParam.h"
#include "manager/link/bag.h"
#include "net/message/token.h"
#include "net/serviceManager.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/panel.h"
#include "ui/kit/replyTo.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bagItem.h"
#include "util/stringUtil.h"

namespace {

// Offers one item to be used: to fight once more, or for whatever the caller has in mind.
class PropUsePanel final : public BasePanel,
                           public Shows<int, int, int, BagItemVo, int>,
                           public Shows<BagItemVo, std::string, Call> {
public:
    PropUsePanel()
        : BasePanel({.panelId = 28,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 350},
                     .frame = FrameStyle::small,
                     .title = "propUse_panelTitle"}) {}

    void show(int tokenType, int costNum, int time, BagItemVo item, int battleNum) override {
        // The text takes its values by place: {0} is the cost, {1} the item's name and {2} the
        // time. The action copies tokenType and battleNum and does not hold the panel, which is
        // closed as soon as the action has been started.
        offer(item, substitute(getString("usePropAddBattle"), {costNum, item.name, time}), [tokenType, battleNum] {
            // The tokens are asked for from done, not right after send, so that the request
            // follows the purchase instead of racing it.
            send(CG_Token_BuyMessage{.tokenType = tokenType, .battleNum = battleNum}, wholeRun(),
                 {.done = [] { send(CGGetTokenMessage{}); }});
        });
    }
    void show(BagItemVo item, std::string text, Call use) override { offer(item, text, std::move(use)); }

    void clear() override {
        _label->text("");
        _item->clear();
    }

private:
    void initChildUI() override {
        const double width = frameWidth();
        centreAcross(*put(PanelBgFactory::getBgDecorate(424, 250), {0, 86}));
        centreAcross(*put(PanelBgFactory::createGradualShape(390, 280), {0, 48}));
        _label = text({.at = {30, 80}, .width = width - 60, .size = 11, .align = "center"});
        // Elsewhere the label has no tooltip, so it is made to take the mouse here alone.
        if (Launch.platform == PlatformParam.QQ_BLUE) {
            _label->mouseEnabled = true;
            tooltip(*_label, getString("bluePropUseTip1"), 165);
        }
        _item = put(make<PrizeItem>([this](EquipItem&) { press(); }), {width / 2 - 41, 150});
        _item->handCursor = true;
        _item->picture(std::string(ButtonUtil::BigYellow) + "_up",
                       {-8, 100});  // a part of the item, which is what one presses
        _item->text({.at = {-8, 106}, .width = 98, .align = "center"})->mytext("Dùng");
    }

    void offer(const BagItemVo& item, std::string_view words, Call use) {
        _label->myHtmlText(words);
        _item->update(item);
        _use = std::move(use);
    }
    void press() {
        // The action is moved out before it runs, so _use is already empty during the call. A
        // second press finds nothing to run and merely closes the panel: one offer is used at most
        // once.
        if (const Call use = std::exchange(_use, {})) use();
        closePanel();
    }

    Call _use;
    Ref<GameTextField> _label;
    Ref<PrizeItem> _item;
};
const PanelEntry<PropUsePanel> panel{"propUsePanel"};

void offerMore(const GC_Token_Not_EnoughMessage& lack) {
    LinkManager::toUseProp(lack.tokenType, lack.costNum, lack.time, EquipUtil::getPropVo(lack.itemCode),
                           lack.battleNum);
}
const GoOnReply<&offerMore> onLack;

}  // namespace
