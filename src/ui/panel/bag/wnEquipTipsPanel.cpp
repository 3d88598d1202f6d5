/*
 * Shows a message, a cost and the picture of the item that pays, and runs one of two calls by the
 * button pressed. confirmCost() passes everything to update(), which stores the calls; the buttons
 * are built once and look the calls up when clicked.
 */
#include "ui/panel/bag/wnEquipTipsPanel.h"

#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/panel.h"
#include "util/itemTooltips.h"

namespace {

class WnEquipTipsPanel final : public BasePanel {
public:
    WnEquipTipsPanel() : BasePanel({.panelId = 330, .isMask = true, .isPopType = true, .picture = "panel_smallBg2"}) {}

    void update(std::string_view messageHtml, std::string_view cost, const BagItemVo& item, Call ok, Call cancel) {
        _ok = std::move(ok);
        _cancel = std::move(cancel);
        _message->myHtmlText(messageHtml);
        _cost->text(cost);
        _picture->load(ResourcePath.getPropUrl(item.imgKey));
        tooltip(*_picture, BagItemUtil::getPrizeToolTip(item), 150);
    }
    void clear() override {
        _picture->clear();
        _message->text("");
    }

private:
    void initChildUI() override {
        const double middle = frameWidth() / 2;
        stretched("panel_brown_bg", {12, 12, 13, 13}, {20, 30, frameWidth() - 40, 90});
        _message = text({.at = {30, 62}, .width = middle - 60, .align = "right"});
        _picture = put(make<SWFLoader>(), {middle - 20, 50});
        _picture->scale(0.5);
        _cost = text({.at = {middle + 30, 62}});
        // The call is taken by reference to the member, not by value: the buttons are made in
        // initChildUI(), and each later update() puts new calls into _ok and _cancel. A copy taken
        // here would miss them.
        const auto choice = [this](double x, std::string_view word, Call& call) {
            button({.at = {x, 145}, .word = word}, [this, &call] {
                // The local copy keeps the function alive while it runs, even if it leads to an
                // update() that replaces the member. An empty call, such as the default for
                // cancel, just closes the panel.
                const Call chosen = call;
                if (chosen) chosen();
                closePanel();
            });
        };
        choice(middle - 95, "word_sure1", _ok);
        choice(middle + 15, "word_cancel1", _cancel);
    }

    Call _ok, _cancel;
    Ref<GameTextField> _message, _cost;
    Ref<SWFLoader> _picture;
};
const PanelEntry<WnEquipTipsPanel> entry{"wnEquipTipsPanel"};

}  // namespace

void confirmCost(std::string_view messageHtml, std::string_view cost, const BagItemVo& item, Call ok, Call cancel) {
    openWith(&WnEquipTipsPanel::update, messageHtml, cost, item, std::move(ok), std::move(cancel));
}
