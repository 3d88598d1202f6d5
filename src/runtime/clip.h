#pragma once
#include <any>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "runtime/display.h"

struct ClipSymbol;

struct ClipText {  // a text field inside a clip; the program finds it by name
    std::string text{};
    float width = 0, height = 0, size = 12;
    uint32_t color = 0xFFFFFF, bold = 0;
    std::string align{};
    template <class F>
    void fields(F& f) {
        f(text, width, height, size, color, bold, align);
    }
};

// What a clip is made from. It comes from an asset package or is put together in code, and is shared by all its clips.
struct ClipSymbol {
    using Part = std::variant<Ref<Picture>, std::shared_ptr<const ClipSymbol>, std::shared_ptr<const ClipText>>;

    struct Placed {
        uint32_t slot = 0, part = 0;
        float x = 0, y = 0, scaleX = 1, scaleY = 1, rotation = 0, alpha = 1;
        friend bool operator==(const Placed&, const Placed&) = default;
        template <class F>
        void fields(F& f) {
            f(slot, part, x, y, scaleX, scaleY, rotation, alpha);
        }
    };
    struct Frame {
        std::string label{};
        std::vector<std::string> events{};
        uint32_t stops = 0;  // the playhead rests here until it is sent on
        uint32_t next = 0;   // the frame that follows, where it is not simply the next one: a loop within the clip
        std::vector<Placed> placed{};  // from the bottom
        template <class F>
        void fields(F& f) {
            f(label, events, stops, next, placed);
        }
    };
    struct Number {
        std::string name{};
        float value = 0;
        template <class F>
        void fields(F& f) {
            f(name, value);
        }
    };

    std::string name{};
    std::vector<std::string> slots{};  // what stands in a slot is one object from frame to frame; "" is nameless
    std::vector<Part> parts{};
    std::vector<Frame> frames{};  // at least one
    std::vector<Number> numbers{};
};

// An animated symbol with its own playhead. It plays and sends its frames' events whether or not it is on a display;
// only dropping the last reference ends it. Events come from the clip clock, never from inside the call that starts it.
//
//   clip->on("fireEnd", life, [this] { ... });
class Clip : public Container {
public:
    explicit Clip(std::shared_ptr<const ClipSymbol>);
    ~Clip() override;

    void play();
    void stop() { _playing = false; }
    void gotoAndPlay(int frame);  // frames count from 1
    void gotoAndStop(int frame);
    void gotoAndPlay(std::string_view label);  // an unknown label leaves the playhead where it is
    void gotoAndStop(std::string_view label);
    void nextFrame();  // one step by hand, which stops it; raises the events of the frame it lands on
    bool playing() const { return _playing; }
    int currentFrame() const { return _frame; }
    int totalFrames() const;
    std::string_view currentLabel() const;  // the last one at or before the frame
    bool hasLabel(std::string_view label) const { return frameOf(label) > 0; }
    std::string_view symbolName() const;
    void playAll(bool);  // it and every clip within it

    // Sent when the last frame is reached, whatever events the frame has.
    static constexpr std::string_view LAST_FRAME = "lastFrame";

    // Open values and functions, set by the program or the package. Writing a value calls the function of its name, and
    // so does a frame event: `function("closeFun", ...)` runs when the clip's own frame says "closeFun".
    double number(std::string_view name) const;  // 0 when there is none
    bool hasNumber(std::string_view name) const { return _numbers.contains(name); }
    void number(std::string_view name, double value);
    void function(std::string_view name, std::function<void(const std::any&)>);
    void call(std::string_view name, const std::any& argument = {});  // nothing when there is no such function

    // A package holds data only; what a symbol does beside its frames is a function of the program, bound by its name.
    using Behaviour = std::function<void(Clip&)>;
    static void behave(std::string_view symbolName, Behaviour);

private:
    friend class ClipClock;
    struct Slot {
        Ref<DisplayObject> object;
        ClipSymbol::Placed as;
        bool shown = false;
    };
    int frameOf(std::string_view label) const;
    int following() const;
    void jump(int frame, bool play);
    void show(int frame);
    void arrange(const ClipSymbol::Frame&);
    void place(Slot&, const ClipSymbol::Placed&);
    void leave(size_t slot);
    void tick();
    void send(int frame);
    void wake();

    const std::shared_ptr<const ClipSymbol> _symbol;
    int _frame = 0;
    bool _playing = true, _clocked = false, _jumped = false;
    std::vector<int> _owed;  // frames that the program went to: their events wait for the clock
    std::vector<Slot> _slots;
    std::map<std::string, double, std::less<>> _numbers;
    std::map<std::string, std::function<void(const std::any&)>, std::less<>> _functions;
};

// Moves every living, playing clip on by one frame and sends the events. Runs before everything else in a frame.
class ClipClock {
public:
    static void tick();
    static size_t running();  // clips that play or owe events; the others cost nothing
};
