/*
 * Asks how many of a stack to sell and hands the number to the caller's function. askSellCount()
 * opens the panel through update(), which stores that function, shows what one piece brings and
 * limits the count. Confirming closes the panel and then calls the function; cancelling only
 * closes it.
 */
#include "ui/panel/bag/sellAllPanel.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/item.h"
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "util/bagItem.h"
#include "util/itemTooltips.h"

namespace {

class SellAllPanel final : public BasePanel {
public:
    SellAllPanel() : BasePanel({.panelId = 236, .isMask = true, .isPopType = true, .picture = "panel_smallBg"}) {}

    void update(const BagItemVo& item, std::function<void(int)> sell) {
        _sell = std::move(sell);
        // Without a row for the code the gain is left as it was, which after clear() means blank.
        if (const auto* const row = propData().find(item.codeId)) showGain(*row);
        _held->text(substitute("Hiện có {0}, bán:", {item.num}));
        // The upper bound is at least 1, so the range stays valid even for an item whose num is 0.
        _count->bounds(1, std::max(item.num, 1));
        _count->value(1);
    }
    void clear() override {
        _sell = {};
        _picture->clear();
        _gain->text("");
        tooltip(*_picture, "");
    }

private:
    void initChildUI() override {
        const double middle = frameWidth() / 2;
        stretched("panel_brown_bg", {12, 12, 13, 13}, {middle - 107, 16, 215, 112});
        text({.at = {middle - 97, 24}})->text("Bán 1 cái sẽ nhận:");
        _picture = put(make<SWFLoader>(), {middle - 30, 40});
        _picture->scale(0.8);
        _gain = text({.at = {middle + 40, 90}, .color = 0xffd800, .bold = true});
        _held = text({.at = {middle - 121, 141}, .width = 98, .size = 11, .align = "right"});
        _count = put(make<CountField>(CountField::Look{.width = 60}), {middle - 18, 138});
        text({.at = {middle + 92, 141}})->text("cái");
        button({.at = {middle - 95, 172}, .word = "word_sure1", .id = 1}, [this] {
            // Function and count are copied first because closing resets the panel. Calling sell
            // afterwards also lets it open this panel again without having it closed at once.
            const auto sell = _sell;
            const int count = _count->value();
            closePanel();  // which forgets both
            if (sell) sell(count);
        });
        button({.at = {middle + 15, 172}, .word = "word_cancel", .id = 2}, [this] { closePanel(); });
    }

    void showGain(const PropTemplateData& row) {
        // The payment is itself described as an item, so its picture and tooltip come from the
        // same helpers as those of any bag item.
        const auto gain = EquipUtil::getBagItemVo({row.type, row.sellBackItemId, row.sellPriceBase});
        _picture->load(ResourcePath.getPropUrl(gain.imgKey));
        tooltip(*_picture, BagItemUtil::getBagItemToolTip(gain), 150);
        _gain->text(std::to_string(row.sellPriceBase));
    }

    std::function<void(int)> _sell;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _gain, _held;
    Ref<CountField> _count;
};
const PanelEntry<SellAllPanel> entry{"sellAllPanel"};

}  // namespace

void askSellCount(const BagItemVo& item, std::function<void(int)> sell) {
    openWith(&SellAllPanel::update, item, std::move(sell));
}
