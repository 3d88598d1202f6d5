#pragma once
#include <limits>

#include "ui/kit/view.h"

struct InputLook {
    int maxChars = 6;
    std::string_view allowed = "0-9";  // "" everything, "^<>" all but these; only "0-9" makes it a box for numbers
    double width = 60, height = 25;
    std::string_view align = "center";
    std::string_view background{};  // a picture in the place of the drawn box
    std::string_view prompt{};      // stands in grey while it is empty and not typed in
    bool password = false, multiline = false;
};

// A box to type in. A number that the player types is kept between `minNum` and `total`; what the program writes is
// shown as it is, and tells nobody. Unlike a CountField it may be empty.
//     _name = put(make<InputTxt>(InputLook{.maxChars = 12, .allowed = "", .width = 150}), {90, 60});
class InputTxt final : public View {
public:
    explicit InputTxt(const InputLook& = {}, Call edited = {});

    const std::string& text() const { return numTxt->text(); }
    void text(std::string_view);
    int num() const;  // 0 while it is empty
    void num(int number) { text(std::to_string(number)); }

    // What a new state suggests, and the most that it allows. What the player has entered stays if the window only asks
    // anew, or while he is typing.
    void offer(int number, int most);

    // Buttons on its left and right that change the number by one, as if it had been typed. Minus stops at `floor`.
    void addSteps(std::string_view minus, std::string_view plus, int floor = 1);

    int minNum = 0, total = std::numeric_limits<int>::max();
    Call handler;  // after each edit by the player, which has been corrected by then
    Ref<GameTextField> numTxt;

private:
    void edited();
    void showPrompt();
    const bool _isNumber;
    bool _isEntered = false;
    Ref<GameTextField> _prompt;
};
