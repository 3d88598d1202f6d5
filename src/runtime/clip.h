#pragma once
#include <any>
#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "runtime/display.h"

struct ClipSymbol;

// An animated symbol with its own playhead. It plays and sends its frames' events whether or not it is on a display;
// only dropping the last reference ends it. Events come from the clip clock, never from inside the call that starts it.
//
//   clip->on("fireEnd", life, [this] { ... });
class Clip : public Container {
public:
    explicit Clip(std::shared_ptr<const ClipSymbol>);
    ~Clip() override;

    void play();
    void stop();
    void gotoAndPlay(int frame);  // frames count from 1
    void gotoAndStop(int frame);
    void gotoAndPlay(std::string_view label);
    void gotoAndStop(std::string_view label);
    void nextFrame();  // one step by hand; raises the events of the frame it lands on
    void prevFrame();
    bool playing() const { return _playing; }
    int currentFrame() const { return _frame; }
    int totalFrames() const;
    std::string_view currentLabel() const;
    bool hasLabel(std::string_view) const;
    std::string_view symbolName() const;
    void playAll(bool);  // it and every clip within it

    // Sent when the last frame is reached, whatever events the frame has.
    static constexpr std::string_view LAST_FRAME = "lastFrame";

    // Open values and functions: set by the program or the package, read and called by the symbol's native behaviour.
    double number(std::string_view name, double fallback = 0) const;
    bool hasNumber(std::string_view name) const;
    void number(std::string_view name, double value);
    void function(std::string_view name, std::function<void(const std::any&)>);
    void call(std::string_view name, const std::any& argument = {});  // nothing when there is no such function

    // A package holds data only; what a symbol does beside its frames is a function of the program, bound by its name.
    using Behaviour = std::function<void(Clip&)>;
    static void behave(std::string_view symbolName, Behaviour);

private:
    friend class ClipClock;
    void enter(int frame);  // shows it and notes its events for the clock
    void advance();
    std::shared_ptr<const ClipSymbol> _symbol;
    int _frame = 0;
    bool _playing = true;
    std::map<std::string, double, std::less<>> _numbers;
    std::map<std::string, std::function<void(const std::any&)>, std::less<>> _functions;
};

// Moves every living, playing clip on by one frame and sends the events. Runs before everything else in a frame.
class ClipClock {
public:
    static void tick();
    static size_t living();
};
