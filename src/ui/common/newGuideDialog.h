#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// A hero or the adviser speaking: portrait, name and words.
class NewGuideDialog final : public View {
public:
    explicit NewGuideDialog(bool withSign = true);

    void updateHero(int heroCode = 0);  // 0 and unknown codes: the adviser
    void htmlText(std::string_view);
    void update(std::string_view text);          // plain, as far as it has been typed
    std::string getText(std::string_view html);  // shows it and gives its letters
    void showSign(bool);

private:
    const Ref<SWFLoader> _portrait;
    Ref<GameTextField> _name, _text;
    const Ref<DisplayObject> _sign;
};
