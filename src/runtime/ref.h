#pragma once
#include <cstddef>
#include <type_traits>
#include <utility>

// Display objects carry their own count, so that `this` may be handed out in a constructor. The display list holds one
// reference, a field another: taking a child off the display and putting it back needs no bookkeeping.
class Counted {
public:
    Counted() = default;
    Counted(const Counted&) = delete;
    Counted& operator=(const Counted&) = delete;

protected:
    virtual ~Counted();  // one that is a member or a local just ends with its owner

private:
    template <class>
    friend class Ref;
    template <class>
    friend class Weak;
    struct Watch {
        Counted* object;
        int watchers = 0;
    };
    void keep() const { ++_count; }
    void drop() const {
        if (--_count) return;
        _count = 1 << 30;  // a destructor may hand out `this` once more
        delete this;
    }
    Watch* watch() const;
    static void unwatch(Watch*);

    mutable int _count = 1;  // the maker's own, which make() hands over
    mutable Watch* _watch = nullptr;
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : _object(object) {
        if (_object) counted()->keep();
    }
    Ref(const Ref& other) : Ref(other._object) {}
    Ref(Ref&& other) noexcept : _object(std::exchange(other._object, nullptr)) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.get())) {}
    ~Ref() {
        if (_object) counted()->drop();
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(_object, other._object);
        return *this;
    }

    T* get() const { return _object; }
    T* operator->() const { return _object; }
    T& operator*() const { return *_object; }
    explicit operator bool() const { return _object; }
    friend bool operator==(const Ref& a, const Ref& b) { return a._object == b._object; }

private:
    template <class U, class... Args>
    friend Ref<U> make(Args&&...);
    const Counted* counted() const { return static_cast<const Counted*>(_object); }
    T* _object = nullptr;
};

// Points back without keeping alive: units, bullets and skills die inside the frame pass that walks them.
template <class T>
class Weak {
public:
    Weak() = default;
    Weak(T* object) : _watch(object ? static_cast<const Counted*>(object)->watch() : nullptr) {
        if (_watch) ++_watch->watchers;
    }
    Weak(const Ref<T>& object) : Weak(object.get()) {}
    Weak(const Weak& other) : _watch(other._watch) {
        if (_watch) ++_watch->watchers;
    }
    Weak(Weak&& other) noexcept : _watch(std::exchange(other._watch, nullptr)) {}
    ~Weak() {
        if (_watch) Counted::unwatch(_watch);
    }
    Weak& operator=(Weak other) noexcept {
        std::swap(_watch, other._watch);
        return *this;
    }

    T* get() const { return _watch && _watch->object ? static_cast<T*>(_watch->object) : nullptr; }
    Ref<T> lock() const { return get(); }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get(); }
    friend bool operator==(const Weak& a, const Weak& b) { return a.get() == b.get(); }

private:
    Counted::Watch* _watch = nullptr;
};

template <class T, class... Args>
Ref<T> make(Args&&... args) {
    Ref<T> made;
    made._object = new T(std::forward<Args>(args)...);
    return made;
}
