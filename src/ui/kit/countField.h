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
    void enter(int);  // as if the player had typed it
    void bounds(int least, int most);
    void countsOf(int64_t thing);  // an article's id, or a stack's: of another one the player begins anew
    // What a new state suggests. What the player has entered stays if the window only asks anew, or while he is typing.
    void offer(int);

private:
    void write(int);
    int _least, _most;
    int64_t _thing = 0;
    bool _isEntered = false;
    const std::function<void(int)> _changed;
    Ref<GameTextField> _input;
};
