/*
 * Shows a ready-made HTML text in a scrolling field; the caller builds the text, and show()
 * replaces what was there before.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "ui/kit/window.h"

namespace {

// The gifts that the player has been given.
class ReceivePanel final : public BasePanel, public Shows<std::string> {
public:
    ReceivePanel()
        : BasePanel({.panelId = 528,
                     .isMask = true,
                     .isPopType = true,
                     .size = {530, 356},
                     .picture = "sendGifts_bg2",
                     .title = "sendGifts_title3",
                     .close = {"button2_close"}}) {}

    void show(std::string html) override {
        _text->myHtmlText(html);
        // Has to follow the new text, whose height decides how far there is to scroll.
        _scroll->updateDisplayList();
    }

private:
    void initChildUI() override {
        inset({20, 46, 490, 288});
        const ScrollBarLook bar{"sendGifts_up", "sendGifts_down", "sendGifts_bar", "sendGifts_track"};
        _scroll = put(make<ScrollContainer>(473, 270, make<ScrollBar>(bar)), {29, 55});
        // Narrower than the container's 473, which leaves room for the bar.
        _text = text({.width = 440, .leading = 8});
        _scroll->addMyChild(_text);
    }

    Ref<ScrollContainer> _scroll;
    Ref<GameTextField> _text;
};
const PanelEntry<ReceivePanel> entry{"receivePanel"};

}  // namespace
