/*
 * Runs the task window and the small shop of the kingdom event. The task window draws itself from
 * a status, a group and a task in updataUI, whether they come from its opening, from the court's
 * state or from the answer to an operation. For an open task the items held are asked for
 * separately, and showHeld then either fills the item cell or offers the way to the shop. Handing
 * in, taking the reward and buying all close the window and let thenToCourt fetch the court's
 * state afterwards, while exchanging the task keeps the window open.
 */
#include "data/kingdomTask.h"
#include "data/shop.h"
#include "globals/constObject.h"
#include "manager/link/social.h"
#include "ui/kit/ask.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/giftItem.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/kingdom/kingdomPanel.h"

namespace {

using Operation = CG_Act_Internal_OptMessage;

// The court asks for its state once the server has dealt with the request, so that it is not told the old one.
FollowUp thenToCourt() {
    // The check runs when the answer arrives, not when the request is sent, so a court closed in
    // the meantime is not opened again. A refusal asks for the state just as a success does.
    const Call back = [] {
        if (whileShown<KingdomPanel>()) LinkManager::toKingDomPanel();
    };
    return {.done = back, .refused = back};
}

constexpr PanelFlags TASK{.panelId = 536, .isMask = true, .isPopType = true, .size = {420, 360}};

class KingdomTaskPanel final : public BasePanel, public Shows<int, int, int> {
public:
    KingdomTaskPanel() : BasePanel(TASK) {}

    void show(int status, int group, int task) override {
        _refreshed = false;
        updataUI({status, group, task});
        // Has to follow updataUI, which may just have shown this button.
        _add->visible = false;  // until it is known what he holds
    }
    void updateTask(const GC_Act_Internal_OpenPanelMessage& court) {  // it may have been changed unheard
        // Only an open task is taken over from the court; with any other status the window keeps
        // what it shows.
        if (court.task.status != KingdomTask::OPEN) return;
        updataUI(court.task);
        send(CG_Act_Internal_ItemNumMessage{});
    }
    // Turns the answer to an operation into a status: NEW_TASK gives OPEN, RESTING stays RESTING,
    // and whatever else comes counts as DONE.
    void updataRefresh(const GC_Act_Internal_OptMessage& reply) {
        const int status = reply.result == reply.NEW_TASK  ? KingdomTask::OPEN
                           : reply.result == reply.RESTING ? KingdomTask::RESTING
                                                           : KingdomTask::DONE;
        // Set before updataUI, which reads it to decide whether the add button may show while the
        // item of the previous task is still in the cell.
        if (status == KingdomTask::OPEN) _refreshed = true;
        updataUI({status, reply.groupID, reply.taskID});
        if (status == KingdomTask::OPEN) send(CG_Act_Internal_ItemNumMessage{});  // it asks for something else
    }
    // Shows the first item with a positive count: with counts 0, 3 and 5 it is the second. If none
    // is held, the cell is emptied and the add button appears, provided the shop sells.
    void showHeld(const GC_Act_Internal_ItemNumMessage& held) {
        const auto first = std::ranges::find_if(held.items, [](const Prize& item) { return item.itemNum > 0; });
        // The answer may come after the task has stopped being open; the cell can then hold the
        // reward, which must stay.
        if (!_work->visible) return;
        if (first != held.items.end()) return setData(*first);
        _item->clear();
        _itemCode = 0;
        _add->visible = panel<KingdomPanel>()->shopSells();
    }
    void clear() override {
        _item->clear();
        _price->mytext("");
        _itemCode = 0;
    }

private:
    void initChildUI() override {
        _title = picture("", {0, -10});
        inset({22, 44, 376, 110});
        (_name = text({.at = {30, 52}, .width = 360, .color = Ink::gold, .size = 15, .bold = true, .align = "center"}))
            ->mytext("任务名称");
        (_text = text({.at = {36, 82}, .width = 348, .size = 13}))->mytext("描述");
        _word = picture("", {30, 206});
        inset({160, 166, 100, 106});
        (_item = put(make<PrizeItem>(), {167, 171}))->bgVisible(false);
        _add = button({.at = {198, 206}, .background = ButtonUtil::Add, .id = 3},
                      [] { LinkManager::toKingDomShopPanel(); });

        _work = put(make<View>(), {});
        _work->picture("mall_goldIcon", {100, 280});
        _price = _work->text({.at = {124, 281}, .color = Ink::gold});
        // The window stays open here: the answer comes back through updataRefresh and redraws it
        // with the new task.
        _work->button({.at = {80, 306}, .background = ButtonUtil::BigYellow, .label = "Đổi việc"},
                      [] { send(Operation{Operation::REFRESH}); });
        _work->button({.at = {242, 306}, .background = ButtonUtil::BigYellow, .id = 1, .label = "Giao nộp"}, [this] {
            // _itemCode is read at the press, so what is sent is the item that showHeld last put
            // into the cell.
            finish({Operation::HAND_IN, _itemCode});
        });
        _confirm = button({.at = {161, 306}, .background = ButtonUtil::BigYellow, .id = 2, .label = "Xác nhận"},
                          [this] { finish({Operation::TAKE_REWARD}); });
    }
    // Sends the operation and closes the window without waiting. What follows the answer therefore
    // concerns the court, not this window.
    void finish(const Operation& operation) {
        send(operation, wholeRun(), thenToCourt());
        closePanel();
    }
    // Redraws everything that depends on the status. OPEN shows the price with the two working
    // buttons, any other status the confirm button alone. DONE also replaces the description with
    // praise and the item with the reward of the task.
    void updataUI(const KingdomTask& task) {
        const bool isOpen = task.status == KingdomTask::OPEN, isDone = task.status == KingdomTask::DONE;
        _price->mytext(std::to_string(ConstObject.kingCostNum));
        _word->show(isDone ? "kingDom_word1" : "kingDom_word");
        _title->show(isOpen ? "kingDom_title1" : "kingDom_title2");
        centreAcross(*_title);
        _work->visible = isOpen;
        _confirm->visible = !isOpen;
        // Hidden after an exchange while an item code is still kept, until showHeld answers for
        // the new task. With _refreshed true and _itemCode 0 it shows at once, if the shop sells.
        _add->visible = isOpen && !(_refreshed && _itemCode) && panel<KingdomPanel>()->shopSells();
        if (isDone) {
            _text->mytext("你出色的完成了任务");
            const auto* const reward = kingdomRewardDic().find(task.taskID);
            if (reward)
                setData(*reward);
            else
                _item->clear();
        }
        // An unknown group leaves the name and the description as they were.
        if (const auto* const group = kingdomDic().find(task.groupID)) {
            _name->mytext(group->name);
            if (!isDone) _text->myHtmlText(group->display);  // else it would ask for the same again
        }
    }
    void setData(const Prize& item) {
        _item->update(item);
        // A filled cell, whether with a held item or a reward, leaves no place for the add button,
        // which lies over it.
        _add->visible = false;
        _itemCode = item.itemId;
    }

    // True once a new task was drawn in this window; show resets it.
    bool _refreshed = false;
    // The id of the item last put into the cell, sent with HAND_IN; showHeld and clear set it back
    // to 0.
    int _itemCode = 0;
    Ref<Image> _title, _word;
    Ref<GameTextField> _name, _text, _price;
    Ref<PrizeItem> _item;
    Ref<View> _work;
    Ref<Button> _add, _confirm;
};
const PanelEntry<KingdomTaskPanel> task{"kingdomTaskPanel", KingdomPanel::ACTIVITY};
const ReplyTo<&KingdomTaskPanel::updateTask> onCourt;
const ReplyTo<&KingdomTaskPanel::updataRefresh> onOperation;
const ReplyTo<&KingdomTaskPanel::showHeld> onHeld;

void tellReward(const GC_Act_Internal_OptMessage&, const Operation& asked) {
    // The message depends on what was asked, so the request is looked at and not the reply.
    if (asked.operation == Operation::TAKE_REWARD) AutoTip::claimed();
}
const OnReply<&tellReward> onReward;

constexpr PanelFlags SHOP{
    .panelId = 535, .isMask = true, .isPopType = true, .size = {440, 264}, .title = "kingDom_shopTitle"};

// One offer of the shop: update fills it by shop id, and its button buys a single piece after a
// question.
class KingShopItem final : public View {
public:
    KingShopItem() {
        inset({0, 0, 120, 190});
        (_picture = put(make<GiftItem>(), {20, 8}))->setBgVisible(false);
        _name = text({.at = {0, 100}, .width = 120, .height = 23, .align = "center"});
        picture("mall_goldIcon", {34, 123});
        _price = text({.at = {58, 124}, .color = Ink::gold});
        button({.at = {27, 152}, .word = "mall_wordBuy"},
               [this] { confirmThen(lifeAround(*this), "适度娱乐理性消费,确认购买？", [this] { buy(); }); });
    }
    void update(int shopId) {
        // The id is kept within the lookup, because buy needs it later. An unknown id leaves name
        // and price blank.
        const auto* const article = shopData().find(_shopId = shopId);
        _name->mytext(article ? article->name : "");
        _price->mytext(article ? std::to_string(article->cost) : "");
        _picture->setIconPng(shopId, GiftItem::article);
    }

private:
    void buy() const {
        buyShopRow(_shopId, 1, wholeRun(), thenToCourt());
        // Both windows close, the shop and the task window it was opened from, and thenToCourt
        // then brings the new state to the court.
        UIManager::closePanel(SHOP.panelId);
        UIManager::closePanel(TASK.panelId);
    }
    int _shopId = 0;
    Ref<GiftItem> _picture;
    Ref<GameTextField> _name, _price;
};

class KingdomShopPanel final : public BasePanel, public Shows<> {
public:
    KingdomShopPanel() : BasePanel(SHOP) {}
    void show() override { _offers->show(std::vector{10990, 10991, 10992}); }

private:
    void initChildUI() override {
        // Cards are 120 wide and 132 apart, so three of them start at 28, 160 and 292 and end at
        // 412, which leaves 28 on either side of the 440.
        _offers = put(make<PagedCells<KingShopItem>>(CellGrid{.columns = 3, .step = {132, 0}}), {28, 48});
    }
    Ref<PagedCells<KingShopItem>> _offers;
};
const PanelEntry<KingdomShopPanel> shop{"kingdomShopPanel", KingdomPanel::ACTIVITY};

}  // namespace
