#pragma once
#include <functional>
#include <memory>

using Call = std::function<void()>;

// What a service keeps beside a callback: tells whether its Life still goes on.
class LifeToken {
public:
    LifeToken() = default;
    explicit operator bool() const { return !_alive.expired(); }

private:
    friend class Life;
    explicit LifeToken(std::weak_ptr<const void> alive) : _alive(std::move(alive)) {}
    std::weak_ptr<const void> _alive;
};

// How long somebody may still be called back: a panel while it is shown, a scene while it is current, one round of a
// game. Clock, loader, network, clips and event hub take a Life first, and forget the call when that Life ends.
class Life {
public:
    Life() = default;
    Life(const Life&) = delete;
    Life& operator=(const Life&) = delete;

    void end() { _alive.reset(); }  // may be called from inside one of its own calls; usable again at once
    LifeToken token() {
        if (!_alive) _alive = std::make_shared<char>();
        return LifeToken(_alive);
    }

private:
    std::shared_ptr<const void> _alive;
};

Life& wholeRun();  // for what lasts as long as the program
