#pragma once
#include <vector>

#include "component/cloader.h"

// A picture by its address, or a small film, which is turned into still pictures once and then plays by changing them.
class Cimg final : public Bitmap {
public:
    explicit Cimg(std::string_view url = {}, CLoader::Priority = CLoader::LOW, double frameInterval = 10);

    void changeImg(std::string_view url);  // the present one changes nothing; "" and "null" leave it empty
    void destroy();
    const std::string& url() const { return _url; }
    void place(Point);  // a film takes it with its next picture

    double currentByte = 0, allByte = 0;

private:
    void show(const LoadedFile&);
    void record(Clip&);
    void showFrame();

    struct Still {
        Ref<Picture> picture;
        Point corner;
    };
    std::string _url;
    Point _at;
    std::vector<Still> _frames;
    size_t _frame = 0;
    const Ref<CLoader> _loader;
    GameTimer _timer;
    Life _playing;
};
