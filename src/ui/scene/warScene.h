#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/scene.h"

class BackButtton;

// What the scenes of guild wars and arenas share: a picture that fills the screen, fires on it, and a way back.
class WarScene : public Scene {
protected:
    struct Backdrop {
        std::string_view placeholder;  // until the file has come
        std::string file;
        bool announced = false;  // in the loading window
        bool blurred = false;
    };
    WarScene();
    void showBackdrop(const Backdrop&);
    void clearBackdrop();
    void lightFires();
    void clearFires();
    void showBack(BackButtton&, Call onceInstead = {});

private:
    Ref<Image> _backdrop;
    std::array<Ref<SWFLoader>, 2> _fires;
    std::string _file;
    Life _loading;
};

// Gives a picture of the resource folder once it is there; never, if it does not come.
void loadWarPicture(Life&, const std::string& file, bool announced, std::function<void(const Ref<Picture>&)>);

// A dark ground for a caption that would not be read on the country.
void shadeCaption(Container&, const Box&);

// The standing figure of a lord, so tall, with a caption at its feet, which are its origin.
class WarFigure final : public View {
public:
    WarFigure(int form, double tallness, std::string_view captionHtml);
};
