/*
 * Draws the window that confirms a gift to another player. One show fills in the receiver and
 * keeps his id for the message, the other takes the picked item, and the red button goes through
 * give, which checks choice and count before it sends. countAnew rebuilds the list of giftable
 * items from RoleData and looks the choice up in it again. The choice is changed through setData
 * alone, so the ring and the label follow it.
 */
#include "globals/roleData.h"
#include "manager/link/link.h"
#include "net/message/giftSending.h"
#include "ui/kit/countField.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"

namespace {

// Both ends belong to the range: countAnew keeps 5120 and 5125 but not 5126.
constexpr int FIRST_GIFT = 5120, LAST_GIFT = 5125;
const Link toGiftPicker{.panel = 497};

// Names the receiver once more, and asks what he is to get and how many.
class SendShowPanel final : public BasePanel, public Shows<std::string, int, std::string>, public Shows<PropVo> {
public:
    SendShowPanel()
        : BasePanel({.panelId = 496,
                     .isMask = true,
                     .isPopType = true,
                     .size = {420, 290},
                     .picture = "sendGifts_showBg",
                     .close = {"button2_close"}}) {}

    void show(std::string name, int level, std::string uid) override {
        _curUid = uid;
        _receiver[0]->mytext(name);
        _receiver[1]->mytext(std::to_string(level));
        _receiver[2]->mytext(uid);
    }
    void show(PropVo picked) override { setData(picked); }

    void countAnew() override {
        // The list is filled by appending, so without this a second count would double it.
        _dataList.clear();
        for (const auto& item : RoleData.proDataArr)
            if (item.codeId >= FIRST_GIFT && item.codeId <= LAST_GIFT) _dataList.push_back(item);
        if (!_selectData) return setData({});
        // The choice is found again by its id and replaced by the fresh entry, because the number
        // held may have changed: 8 when picked and 5 now makes 5 the limit in give. If the item is
        // gone, the choice is dropped.
        const auto held = std::ranges::find(_dataList, _selectData->codeId, &PropVo::codeId);
        setData(held == _dataList.end() ? std::nullopt : std::optional(*held));
    }
    void clear() override {
        _batchItem->value(1);
        _dataList.clear();
    }

private:
    void initChildUI() override {
        inset({20, 36, 380, 62});
        for (const auto* header : {"角色名称", "等级", "主公ID"}) {
            // The size before the push gives the column: 20, 147, then 274. The order of the
            // headers also fixes the indexes that show writes to.
            const double left = 20 + 127.0 * double(_receiver.size());
            text({.at = {left, 44}, .width = 126, .color = Ink::label, .align = "center"})->mytext(header);
            _receiver.push_back(text({.at = {left, 68}, .width = 126, .align = "center"}));
            _receiver.back()->mytext("0");
        }
        _selectBtn = button({.at = {40, 116}, .background = "sendGifts_giftBtn"}, [this] {
            if (_dataList.empty())
                AutoTip::addItem("道具数量不足");
            else
                toGiftPicker(_dataList);
        });
        _selectBtn->scale(0.4);
        _chosen = text({.at = {112, 136}, .width = 170, .color = Ink::gold});
        _batchItem = put(make<CountField>(CountField::Look{.most = 99}), {296, 133});
        text({.at = {0, 198}, .width = 420, .color = Ink::lacking, .align = "center"})
            ->mytext("请谨慎确认信息进行赠与");
        button({.at = {100, 234}, .word = "word_sure1", .background = "button2_redBtn"}, [this] {
            give();
            closePanel();
        });
        button({.at = {236, 234}, .word = "word_cancel1", .background = "button2_normalBtn"}, [this] { closePanel(); });
        // Comes last because setData writes to _selectBtn and _chosen, which must exist by then.
        setData({});
    }

    void setData(std::optional<PropVo> item) {
        _selectData = std::move(item);
        ColorUtil::ringIf(_selectData.has_value(), *_selectBtn);
        _chosen->mytext(_selectData ? _selectData->name + substitute(" (có {0})", {_selectData->num})
                                    : "Chưa chọn quà");
    }
    void give() {
        if (!_selectData) return AutoTip::addItem("请先选择道具");
        // A choice can outlast its list, since clear empties the list and leaves the choice;
        // nothing is sent then.
        if (_dataList.empty()) return;
        if (_batchItem->value() > _selectData->num) return AutoTip::addItem("道具数量不足");
        send(CG_Act_BuySend_SendMessage{
            .receiver = _curUid, .itemId = _selectData->codeId, .count = _batchItem->value()});
    }

    std::string _curUid;
    std::vector<PropVo> _dataList;
    std::optional<PropVo> _selectData;          // outlasts the closing
    std::vector<Ref<GameTextField>> _receiver;  // name, level, id
    Ref<GameTextField> _chosen;
    Ref<Button> _selectBtn;
    Ref<CountField> _batchItem;
};
const PanelEntry<SendShowPanel> entry{"sendShowPanel", 364};

}  // namespace
