#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// A speech in a story: the hero stands on one side, his words beside him.
class DialogTalk final : public View {
public:
    enum Side { LEFT, RIGHT };
    explicit DialogTalk(Side);

    void speaker(std::string_view title, std::string_view heroImageKey);
    void contentTxt(std::string_view);
    void showSign(bool);

private:
    const Ref<SWFLoader> _hero = make<SWFLoader>();
    Ref<GameTextField> _title, _words;
    const Ref<DisplayObject> _sign;
};
