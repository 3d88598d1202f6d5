#pragma once
#include <cstddef>
#include <functional>
#include <list>

// Something that takes much memory and can be made again at any time. All of it together keeps within a bound: what
// nobody has used for a while is let go, the longest unused first.
class Renewable {
public:
    explicit Renewable(std::function<void()> letGo) : _letGo(std::move(letGo)) {}
    Renewable(const Renewable&) = delete;
    Renewable& operator=(const Renewable&) = delete;
    ~Renewable() { forget(); }

    void used(size_t bytes);  // and so much it holds now
    static void tidy();       // once a frame, while nobody draws

private:
    void forget();

    const std::function<void()> _letGo;
    size_t _bytes = 0;  // 0: it holds nothing, and has no place
    long _usedIn = 0;   // a frame
    std::list<Renewable*>::iterator _place;
};
