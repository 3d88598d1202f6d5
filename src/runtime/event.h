#pragma once
#include <any>
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/life.h"
#include "runtime/geometry.h"

class DisplayObject;

namespace mouse {
constexpr std::string_view CLICK = "click", DOUBLE_CLICK = "doubleClick", DOWN = "mouseDown", UP = "mouseUp",
                           MOVE = "mouseMove", OVER = "mouseOver", OUT = "mouseOut", ROLL_OVER = "rollOver",
                           ROLL_OUT = "rollOut", WHEEL = "mouseWheel",
                           LEAVE = "mouseLeave";  // LEAVE: the pointer left the stage
}
namespace event {  // ACTIVATE: the player came back to the window
constexpr std::string_view ENTER_FRAME = "enterFrame", RENDER = "render", RESIZE = "resize", KEY_DOWN = "keyDown",
                           KEY_UP = "keyUp", FOCUS_IN = "focusIn", FOCUS_OUT = "focusOut", CHANGE = "change",
                           LINK = "link", COMPLETE = "complete", ACTIVATE = "activate", ADDED_TO_STAGE = "addedToStage",
                           REMOVED_FROM_STAGE = "removedFromStage";
}

// One event on its way: the pointer's, the keyboard's, a clip's named frame event or a message between features.
class Event {
public:
    explicit Event(std::string_view type, std::any data = {}, bool bubbles = false, bool cancelable = false)
        : type(type), data(std::move(data)), bubbles(bubbles), cancelable(cancelable) {}

    const std::string_view type;
    std::any data;
    const bool bubbles, cancelable;
    DisplayObject* target = nullptr;         // whom it happened to
    DisplayObject* currentTarget = nullptr;  // whose listener is being called
    Point stagePoint{};                      // of the pointer, in logical units
    int delta = 0;                           // wheel steps, up is positive
    int keyCode = 0;
    bool control = false, shift = false;
    std::string text;  // the address behind a link, the character behind a key

    Point local() const;              // the pointer in the current target's own coordinates
    void stop() { _stopped = true; }  // goes no further up; the other listeners here still hear it
    void cancel() { _cancelled = cancelable; }
    bool stopped() const { return _stopped; }
    bool cancelled() const { return _cancelled; }

private:
    bool _stopped = false, _cancelled = false;
};

// A callback with an identity: kept and given again it is the same listener, so that adding it twice calls it once.
class Listener {
public:
    using Function = std::function<void(Event&)>;
    Listener() = default;
    template <class F>
    requires(std::is_invocable_v<F&, Event&> || std::is_invocable_v<F&>) &&
        (!std::is_same_v<std::decay_t<F>, Listener>)Listener(F function) {
        if constexpr (std::is_invocable_v<F&, Event&>)
            _function = std::make_shared<Function>(std::move(function));
        else
            _function = std::make_shared<Function>([f = std::move(function)](Event&) mutable { f(); });
    }
    void operator()(Event& event) const { (*_function)(event); }
    explicit operator bool() const { return _function && *_function; }
    friend bool operator==(const Listener&, const Listener&) = default;

private:
    std::shared_ptr<Function> _function;
};

// The listeners of one object. A listener added during a dispatch waits for the next one, a removed one is not called.
class Dispatcher {
public:
    // Without a Life the listener stays as long as the dispatcher. Higher priorities come first.
    void on(std::string_view type, const Listener&, int priority = 0);
    void on(std::string_view type, Life&, const Listener&, int priority = 0);
    void off(std::string_view type, const Listener&);
    bool has(std::string_view type) const;
    bool dispatch(Event&) const;  // false: a listener cancelled it
    bool empty() const { return !_entries || _entries->empty(); }

private:
    struct Entry {
        std::string type;
        Listener listener;
        int priority = 0;
        bool bound = false;  // to a Life
        LifeToken life;
        bool removed = false;
        bool listens() const { return !removed && (!bound || life); }
    };
    using Entries = std::vector<std::shared_ptr<Entry>>;
    void add(Entry);
    std::shared_ptr<Entries> _entries;  // shared, so that a dispatch survives the end of its object
};
