/*
 * Shows a grey box with a title and a marked-up text on the top layer, which, if clickEnable is
 * set, goes away at a click on the stage.
 */
#include "ui/panel/chenMiPanel.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/gameLayers.h"
#include "com/zolt/global/stageContainer.h"
#include "runtime/graphics.h"
#include "ui/kit/panel.h"
#include "util/textStyle.h"

namespace {

class Notice final : public BasePanel {
public:
    Notice() : BasePanel({.panelId = 82, .isMask = true, .isPopType = true}) {}

    void show(std::string_view text, bool clickEnable, std::string_view title) {
        _title->text(title);
        _text->myHtmlText(text);
        // Without clickEnable no listener is added here, so the notice stays until something else
        // closes it.
        if (clickEnable)  // but not by the click that led here
            after(shown, 100, [this] { Global.stage->stage.on(mouse::CLICK, shown, [this] { closeHandler(); }); });
    }

private:
    void initUI() override {
        addChild(_bgBox = make<Container>());
        auto& box = _bgBox->graphics();
        box.line(1, 0);
        box.beginFill(0xf3f3f3);
        box.rect({0, 0, 350, 200});
        box.line(0);
        box.beginFill(0xf3f9f7);
        box.rect({2.5, 40, 345, 120});
        _title = field({10, 10}, 14);
        _text = field({50, 50}, 12);
        // It runs from 50 to 305 in a box of 350, which leaves about the same margin on both
        // sides.
        _text->width(255);
    }
    Ref<GameTextField> field(Point at, int size) {
        const auto made = put(make<GameTextField>(false, false), at);
        made->defaultTextFormat(TextStyle::getTextFormat(0, size, true));
        made->autoSize(AutoSize::Left);
        return made;
    }
    void open(bool centred) override {
        BasePanel::open(centred);
        // Comes after BasePanel::open, so that topLayer is the last parent the notice is given.
        Global.game->topLayer->addChild(this);
    }

    Ref<GameTextField> _title, _text;
};
const PanelEntry<Notice> entry{"chenMiPanel"};

}  // namespace

void ChenMiPanel::show(std::string_view text, bool clickEnable, std::string_view title) {
    openWith(&Notice::show, text, clickEnable, title);
}
