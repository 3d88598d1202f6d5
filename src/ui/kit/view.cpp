#include "ui/kit/view.h"

#include "com/zolt/manager/resourceManager.h"
#include "util/textStyle.h"

void Image::show(std::string_view symbol) {
    picture(symbol.empty() ? Ref<Picture>() : ResourceManager::getBitmapData(symbol));
}

Ref<Image> View::picture(std::string_view symbol, Point at) { return put(make<Image>(symbol), at); }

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
