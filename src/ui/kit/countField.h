#pragma once
#include "ui/kit/view.h"

// How many: typed, or changed by one with minus and plus. It keeps to its bounds as the player types.
class CountField final : public View {
public:
    struct Look {
        int least = 1, most = 999;
        bool buttons = true;
        double width = 45;
        bool framed = true;  // false: a picture lies beneath it
        int digits = 6;
        std::string_view minus{}, plus{};  // pictures of its own for the buttons, where the package has them
    };
    explicit CountField(const Look&, std::function<void(int)> changed = {});

    int value() const;
    void value(int);  // bounded; tells nobody
    void bounds(int least, int most);

private:
    void change(int to);
    int _least, _most;
    const std::function<void(int)> _changed;
    Ref<GameTextField> _input;
};
