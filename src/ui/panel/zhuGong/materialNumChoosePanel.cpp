/*
 * Asks the player for a number and hands it to the function that the caller gave. show() fills the
 * fields and keeps that function; the button passes the count to it and then closes the panel. The
 * entry at the end makes the panel known by its name.
 */
#include "ui/kit/countField.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"

namespace {

// How many of something: question, item, most, call with the number, layout (0 names the item).
class MaterialNumChoosePanel final : public BasePanel,
                                     public Shows<std::string, std::string, int, std::function<void(int)>, int> {
public:
    MaterialNumChoosePanel()
        : BasePanel({.panelId = 107, .isMask = true, .isPopType = true, .picture = "panel_smallBg"}) {}

    void show(std::string prompt, std::string name, int most, std::function<void(int)> chosen, int layout) override {
        const bool isNamed = layout == 0;
        _prompt->mytext(prompt);
        _name->text(isNamed ? name : "");
        _chosen = std::move(chosen);
        // Without a name beside it the count field moves 30 pixels to the left.
        _count->x = isNamed ? 96 : 66;
        // The bounds come before the value, so that the number is set under the limits of this
        // question and not of the last one. The field starts at the most: for 7 it offers 7.
        _count->bounds(1, most);
        _count->value(most);
    }
    void clear() override {
        _name->text("");
        _count->value(1);
    }

private:
    void initChildUI() override {
        const auto plate = picture("panel_littlePanelTitleBg", {0, -12}),
                   title = picture("panel_numPanelTitle", {0, -6});
        plate->x = (frameWidth() - plate->width()) / 2;
        title->x = (frameWidth() - title->width()) / 2;
        _prompt = text({.at = {20, 50}, .width = frameWidth() - 40, .size = 13, .align = "center"});
        _name = text({.at = {20, 93}, .color = 0xffd800, .size = 13});
        _count = put(make<CountField>(CountField::Look{.width = 65}), {96, 90});
        const auto ok = button({.word = "word_sure", .background = ButtonUtil::TowWord}, [this] {
            // A count below 1 calls nothing and leaves the panel open.
            if (_count->value() <= 0) return;
            if (_chosen) _chosen(_count->value());
            closePanel();
        });
        ok->moveTo({(frameWidth() - ok->width()) / 2, 150});
    }

    std::function<void(int)> _chosen;
    Ref<GameTextField> _prompt, _name;
    Ref<CountField> _count;
};
const PanelEntry<MaterialNumChoosePanel> entry{"materialNumChoosePanel"};

}  // namespace
