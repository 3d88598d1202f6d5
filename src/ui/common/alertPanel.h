#pragma once
#include "ui/kit/view.h"

// A small boxed note of the tutorial that waits for nobody.
class AlertPanel final : public View {
public:
    AlertPanel();
    void update(std::string_view html);

private:
    Ref<GameTextField> _text;
};
