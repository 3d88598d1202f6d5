#pragma once
#include "base/lang.h"
#include "com/zolt/views/component/bitmapScale9Grid.h"
#include "runtime/clip.h"
#include "ui/component/buttonTab.h"
#include "ui/component/gameTextField.h"
#include "ui/kit/ink.h"
#include "util/buttonUtil.h"
#include "util/stringUtil.h"

struct Symbol {
    std::string_view name, domain{};
};

struct Extent {
    double width = 0, height = 0;
};

// A picture by its name in the resource dictionary. An unknown name shows nothing, but for the ground of what is
// pressed: there it is a plain plate.
class Image : public Bitmap {
public:
    explicit Image(std::string_view symbol = {}, Extent plate = {60, 60}) : _plate(plate) { show(symbol); }
    void show(std::string_view symbol);
    static Ref<Clip> clip(Symbol);  // for a missing one, an empty clip with such a picture

    Box content() const override;
    bool hits(Point local) const override;

protected:
    void draw(Canvas&) const override;

private:
    bool isPlate() const;
    Extent _plate;
    bool _isMissing = false;
};

struct ButtonLook {
    Point at{};
    std::string_view word{};  // the picture of its word, laid over the middle
    std::string_view background = ButtonUtil::SmallYellow;
    uint32_t id = 0;
    std::string_view label{};  // letters, where no picture of its word is named
};
struct TabLook {
    Point at{};
    std::string_view background, selected{};  // pictures; without the second it only wears another word
    std::string_view word{}, selectedWord{};
    std::string_view label{};
};
struct RuleLook {
    enum Window { general = 416, guildWar = 190 };
    Point at{};
    std::string_view word{};
    std::string_view background{};  // without one: the question mark, or a small yellow button under a word
    Window window = general;
};
struct TextLook {
    Point at{};
    double width = 0;   // it wraps there; 0: as wide as the text
    double height = 0;  // several lines keep to it in smaller letters; 0: as high as the text
    uint32_t color = Ink::plain;
    int size = 12;
    bool bold = false;
    std::string_view align = "left";
    int leading = 4;
    bool outline = true;
    std::string_view font = "Tahoma";
};

// Where a stretched picture keeps its size: before the first and behind the second line each way.
struct GridLines {
    int top, left, bottom, right;
};

// What windows, scenes and cells are put together with: each call adds one child and returns it.
// Parts that come and go together stand on a View of their own:
//     _paid = put(make<View>(), {});
//     _paid->text({.at = {60, 448}});
class View : public Container {
public:
    Ref<Image> picture(std::string_view symbol, Point at = {});
    Ref<Image> picture(std::string_view symbol, Point at, Extent);  // one whose size the layout counts on
    Ref<Container> inset(const Box&);                               // a dark ground for a list or a group
    Ref<BitmapScale9Grid> stretched(std::string_view symbol, const GridLines&, const Box&);  // 0: as wide as it is
    Ref<Clip> clip(Symbol, Point at = {});     // a missing one is an empty clip
    Ref<GameTextField> text(const TextLook&);  // filled with mytext() or myHtmlText()
    Ref<Button> button(const ButtonLook&, Call click);
    Ref<ButtonTab> tab(const TabLook&);                                             // for a TabGroup
    Ref<Button> ruleButton(const RuleLook&, std::string_view rule, int pages = 0);  // explains; see showRule()
    static void tooltip(DisplayObject&, std::string_view html, double width = 0);  // "" takes it off; 0: as the text is
    template <class T>
    Ref<T> put(Ref<T> child, Point at) {
        child->moveTo(at);
        addChild(child);
        return child;
    }
};
