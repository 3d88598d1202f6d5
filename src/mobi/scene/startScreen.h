#pragma once
#include <string_view>
#include <typeindex>

#include "runtime/text.h"
#include "ui/component/button.h"

// A screen before the game: the loading and title screens and their forms. They lie straight on the stage, each is
// built on its first use and kept for the whole run with everything in it.
class StartScreen : public Container {
public:
    explicit StartScreen(uint32_t stageColour) : _stageColour(stageColour) {}
    void goTo(StartScreen& next);  // which takes this one's place

protected:
    struct TextLook {
        Box at{};
        int size = 20;
        uint32_t colour = 0xFFFFFF;
        std::string_view align = "center";
    };
    Ref<TextField> text(const TextLook&, std::string_view words);

    // Pictures that ship with the program. Null: it is missing, and with it what its screen would build upon it.
    static Ref<Picture> shipped(std::string_view file);
    Ref<Bitmap> picture(std::string_view file, Point at = {});
    Ref<Button> button(std::string_view file, std::string_view pressedFile, double top, Call click);  // in the middle
    static double centred(double width);  // x of something so wide

    void placed(Stage*) override;
    virtual void shown() {}  // each time it comes onto the stage

private:
    uint32_t _stageColour;
};

Ref<StartScreen>& keptStartScreen(std::type_index);
void forgetStartScreens();  // as at the start of the program

template <class Screen>
Screen& startScreen() {
    auto& kept = keptStartScreen(typeid(Screen));
    if (!kept) kept = make<Screen>();
    return static_cast<Screen&>(*kept);
}
