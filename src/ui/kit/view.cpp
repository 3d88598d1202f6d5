#include "ui/kit/view.h"

#include "com/zolt/manager/resourceManager.h"
#include "manager/tooltipManager.h"
#include "ui/factory/widgetArt.h"
#include "ui/panel/rulePanel.h"
#include "util/textStyle.h"

void Image::show(std::string_view symbol) {
    picture(symbol.empty() ? Ref<Picture>() : ResourceManager::getBitmapData(symbol));
}

Ref<Image> View::picture(std::string_view symbol, Point at) { return put(make<Image>(symbol), at); }

Ref<BitmapScale9Grid> View::stretched(std::string_view symbol, const GridLines& lines, const Box& box) {
    const auto made = make<BitmapScale9Grid>(ResourceManager::getBitmapData(symbol), lines.top, lines.left,
                                             lines.bottom, lines.right);
    if (box.width > 0) made->width(box.width);
    if (box.height > 0) made->height(box.height);
    return put(made, {box.x, box.y});
}

Ref<Clip> View::clip(Symbol symbol, Point at) {
    const auto found = ResourceManager::getMovieClip(symbol.name, symbol.domain);
    static const auto nothing = std::make_shared<const ClipSymbol>(ClipSymbol{.frames = {{}}});
    return put(found ? found : make<Clip>(nothing), at);
}

Ref<GameTextField> View::text(const TextLook& look) {
    const auto field = make<GameTextField>();
    field->defaultTextFormat(TextStyle::getTextFormat(look.color, look.size, look.bold, look.align, look.leading));
    if (look.width > 0)
        field->width(look.width);
    else
        field->autoSize(AutoSize::Left);
    return put(field, look.at);
}

Ref<Button> View::button(const ButtonLook& look, Call click) {
    const auto made =
        make<Button>(ButtonPictures::named(look.background), [click = std::move(click)](Button&) { click(); });
    made->id = look.id;
    if (!look.word.empty()) made->setIcon2(look.word);
    return put(made, look.at);
}

Ref<ButtonTab> View::tab(const TabLook& look) {
    const auto word = [](std::string_view symbol) {
        return symbol.empty() ? nullptr : ResourceManager::getBitmapData(symbol);
    };
    const auto made = make<ButtonTab>(ButtonPictures::named(look.background));
    if (!look.selected.empty()) made->selectedBgBtmData(ResourceManager::getBitmapData(look.selected));
    made->updateIcons({word(look.word), word(look.selectedWord)});
    return put(made, look.at);
}

Ref<Button> View::ruleButton(Point at, std::string_view rule, int pages) {
    return put(make<Button>(ButtonPictures{widgetPicture("component_rule")},
                            [rule = std::string(rule), pages](Button&) { showRule(rule, pages); }),
               at);
}

void View::tooltip(DisplayObject& target, std::string_view html, double width) {
    TooltipManager::addTooltip(target, html, width);
}
