/*
 * Presents newly opened features and short guides as picture pages. The three free functions at
 * the end are the way in: each opens its panel and passes it the values from which picture names
 * are built. Pressing the button on an announcement closes it and opens the explanation of the
 * same feature, which turns through its pages and closes after the last.
 */
#include "ui/panel/introPages.h"

#include "com/zolt/utils/tween.h"
#include "ui/kit/panel.h"
#include "util/stringUtil.h"

namespace {

class GuideIntroPanel final : public BasePanel {
public:
    GuideIntroPanel() : BasePanel({.panelId = 203, .isMask = true, .picture = "newGuidePop_bg1", .close = {""}}) {}

    void update(int kind, int image) {
        _bg->show(substitute("newGuidePop_bg{0}", {kind}));
        // The image is optional: 0 clears the picture that an earlier guide may have left.
        _image->show(image > 0 ? substitute("newGuidePop_{0}", {image}) : "");
        centreAcross(*_image);
        grow();
    }

private:
    void initChildUI() override {
        _image = picture("", {0, 80});
        const auto ok = button({.at = {0, 215}, .word = "newGuidePop_sure", .background = "newGuidePop_btn"},
                               [this] { closeHandler(); });
        centreAcross(*ok);
    }
    // Full scale and centring come first, because the resting place has to be measured at full
    // size, even if an earlier growth was cut short. The start is then moved in by half of the
    // missing 80%: for a window 400 wide that is 160, which keeps the middle in place.
    void grow() {  // out of the middle of the screen
        constexpr double SMALL = 0.2;
        scale(1);
        centre();
        const Point place{x, y};
        scale(SMALL);
        moveTo({place.x + frameWidth() * (1 - SMALL) / 2, place.y + frameHeight() * (1 - SMALL) / 2});
        tween(shown, *this, 0.3, {.x = place.x, .y = place.y, .scaleX = 1, .scaleY = 1, .ease = ease::backOut});
    }
    Ref<Image> _image;
};

class IntroducePopPanel final : public BasePanel {
public:
    IntroducePopPanel() : BasePanel({.panelId = 246, .isMask = true, .picture = "introduceNew_bg", .close = {""}}) {}

    void update(Feature feature) {
        _feature = feature;
        _title->show(substitute("introduceNew_title{0}", {int(feature)}));
        _item->show(substitute("introduceNew_item{0}", {int(feature)}));
        for (const auto& image : {_title, _item}) centreAcross(*image);
    }

private:
    void initChildUI() override {
        _title = picture("", {0, 40});
        _item = picture("", {0, 95});
        const auto ok = button({.at = {0, 234}, .word = "newGuidePop_sure", .background = "newGuidePop_btn"}, [this] {
            closePanel();
            explainFeature(_feature);
        });
        centreAcross(*ok);
    }
    Feature _feature{};
    Ref<Image> _title, _item;
};

// Must agree with the pictures that exist, since turnTo() builds their names from it. A feature
// not named here has one page.
int pagesOf(Feature feature) {
    using enum Feature;
    for (const Feature two : {ZHUGONG, WUXING, JINGJICHANG, MINGJU})
        if (feature == two) return 2;
    return feature == NewArena ? 3 : 1;
}

class IntroduceNewPanel final : public BasePanel {
public:
    IntroduceNewPanel()
        : BasePanel(
              {.panelId = 245, .isMask = true, .isPopType = true, .picture = "introduceNew_bg11", .close = {""}}) {}

    void update(Feature feature) {
        _feature = feature;
        // The panel may still stand on the last page of an earlier feature.
        turnTo(1);
    }

private:
    void initChildUI() override {
        _next = button({.at = {0, 367}, .background = "introduceNew_btn"}, [this] {
            if (_page < pagesOf(_feature))
                turnTo(_page + 1);
            else
                closePanel();
        });
        centreAcross(*_next);
    }
    void turnTo(int page) {
        _page = page;
        const int pages = pagesOf(_feature);
        // A single page has no page number in its name. QIANCENGTA, 3, shows "introduceNew_bg3",
        // while page 2 of WUXING, 2, shows "introduceNew_bg22".
        _bg->show(substitute(pages == 1 ? "introduceNew_bg{0}" : "introduceNew_bg{0}{1}", {int(_feature), page}));
        // One word while pages remain, another on the last, where the button closes the window.
        _next->setIcon2(page < pages ? "introduceNew_word1" : "introduceNew_word2");
    }
    Feature _feature{};
    int _page = 1;
    Ref<Button> _next;
};

const PanelEntry<GuideIntroPanel> intro{"guideIntroPanel"};
const PanelEntry<IntroducePopPanel> pop{"introducePopPanel"};
const PanelEntry<IntroduceNewPanel> pages{"introduceNewPanel"};

}  // namespace

void showGuideIntro(int kind, int image, Call closed) {
    auto* const page = openPanel<GuideIntroPanel>();
    // Set before the page is filled, so the caller's function is in place by the time the player
    // can close it.
    page->closeCallback(std::move(closed));
    page->update(kind, image);
}
void announceFeature(Feature feature) { openWith(&IntroducePopPanel::update, feature); }
void explainFeature(Feature feature) { openWith(&IntroduceNewPanel::update, feature); }
