#pragma once
#include "ui/kit/view.h"

struct ReelLook {
    Point size{80, 80};         // of the window that a face is seen through; faces stand in its middle
    std::string_view prefix{};  // numbered faces are the pictures from prefix + first to prefix + last
    int first = 0, last = -1;
    double scale = 1;  // of the faces
    double seconds = 2;
};

// Faces roll past a window, slow down and stop on the one that the server has drawn.
//     _reel = put(make<Reel>(ReelLook{.prefix = "dream_", .first = 3, .last = 6}), {120, 90});
//     _reel->play(shown, eventId, [this] { showPrize(); });
class Reel final : public View {
public:
    explicit Reel(const ReelLook&);

    void play(Life&, int face, Call done = {}, double longer = 0);  // without such a face it is done at once
    void roll(Life&, const std::vector<std::string>& pictures, Call done = {}, double longer = 0);  // to the last
    void stop();   // on its goal at once; nobody is called
    void clear();  // the same, on its first numbered face or none
    bool isRunning() const { return bool(_running); }
    const std::string& face() const { return _goal; }  // the picture that it stands on or rolls to

private:
    void lay(const std::vector<std::string>& pictures);
    std::string pictureOf(int face) const { return _prefix + std::to_string(face); }

    const ReelLook _look;
    const std::string _prefix;
    Ref<View> _strip;
    std::string _goal;
    LifeToken _running;
};
