#include "ui/face/clipIcon.h"

#include "com/zolt/manager/resourceManager.h"
#include "ui/component/button.h"

Ref<Clip> clipIcon(Symbol symbol, Call click) {
    const auto found = ResourceManager::getMovieClip(symbol.name, symbol.domain);
    const auto icon = found ? found : make<Clip>(std::make_shared<const ClipSymbol>(ClipSymbol{.frames = {{}}}));
    icon->mouseChildren = false;
    icon->handCursor = true;
    icon->onClick([click = std::move(click)] {
        click();
        if (Button::clickSound) Button::clickSound();
    });
    return icon;
}
