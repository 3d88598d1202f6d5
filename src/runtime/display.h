#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/event.h"
#include "runtime/geometry.h"
#include "runtime/picture.h"
#include "runtime/ref.h"

class Canvas;
class Container;
class Graphics;
class Stage;

// Anything that can stand on the display. Made with make<T>() and held by Ref.
class DisplayObject : public Counted {
public:
    DisplayObject();
    ~DisplayObject() override;

    double x = 0, y = 0, scaleX = 1, scaleY = 1;  // a negative scale mirrors, children too
    Degrees rotation;
    double alpha = 1;
    bool visible = true;
    bool mouseEnabled = true;  // false: the pointer goes through it (its children have their own switch)
    bool handCursor = false;
    std::string name;

    // The size as its parent sees it. Writing it scales the object; a text field changes its own frame instead.
    double width() const { return bounds().width; }
    double height() const { return bounds().height; }
    virtual void width(double);
    virtual void height(double);
    void resize(double newWidth, double newHeight) {
        width(newWidth);
        height(newHeight);
    }
    void moveTo(Point at) {
        x = at.x;
        y = at.y;
    }
    void scale(double both) { scaleX = scaleY = both; }

    virtual Box content() const = 0;                    // what it shows, in its own coordinates
    Box bounds() const { return matrix()(content()); }  // in its parent's
    Box boundsIn(const DisplayObject& space) const;
    Matrix matrix() const { return Matrix::placed({x, y}, scaleX, scaleY, rotation); }
    Matrix toStage() const;
    Point toLocal(Point stagePoint) const { return toStage().inverse()(stagePoint); }
    Point toGlobal(Point local) const { return toStage()(local); }
    Point mousePoint() const;  // the pointer in its own coordinates

    Container* parent() const { return _parent; }
    Stage* stage() const;  // null while it is on no display
    void removeFromParent();

    // Effects lie over the object and everything in it. Each keeps the name it was given and can be taken off alone.
    void effect(std::string_view name, const Effect&);
    void removeEffect(std::string_view name);
    void removeEffects() { _effects.clear(); }
    const Effect* effect(std::string_view name) const;  // null: it has none of that name
    bool hasEffect(std::string_view name) const { return effect(name); }

    // Listeners stay as long as the object, or as the Life they were given.
    void on(std::string_view type, const Listener& listener, int priority = 0);
    void on(std::string_view type, Life& life, const Listener& listener, int priority = 0);
    void off(std::string_view type, const Listener& listener);
    bool listens(std::string_view type) const { return _listeners.has(type); }
    bool dispatch(Event&);  // bubbles up when the event says so
    void onClick(const Listener& listener) { on(mouse::CLICK, listener); }

    void render(Canvas&) const;
    virtual bool hits(Point local) const { return content().contains(local); }  // by its drawn shape
    virtual DisplayObject* under(Point local);  // the object that takes the pointer there; null: it goes through

protected:
    virtual void draw(Canvas&) const = 0;
    virtual void placed(Stage*) {}  // came onto a stage, or left it (null)

private:
    friend class Container;
    friend class Stage;
    void announce(Stage*);
    Container* _parent = nullptr;
    struct NamedEffect {
        std::string name;
        Effect effect;
    };
    std::vector<NamedEffect> _effects;
    Dispatcher _listeners;
};

// Holds children, drawn in order over its own drawing. Its size follows them.
class Container : public DisplayObject {
public:
    Container();
    ~Container() override;

    bool mouseChildren = true;  // false: it answers as one object for all within it
    std::optional<Box> mask;    // shows and takes the pointer only there, in its own coordinates

    void addChild(const Ref<DisplayObject>&);               // on top; a child that is there already moves up
    void addChildAt(const Ref<DisplayObject>&, int index);  // bounded to what is there
    void removeChild(DisplayObject&);                       // only a direct child
    void removeChild(const Ref<DisplayObject>& child) {
        if (child) removeChild(*child);
    }
    void removeChildren();
    void setChild(const Ref<DisplayObject>&, bool present);
    int numChildren() const { return static_cast<int>(_children.size()); }
    const Ref<DisplayObject>& childAt(int index) const { return _children.at(static_cast<size_t>(index)); }
    int childIndex(const DisplayObject&) const;                                    // -1: none of its children
    const std::vector<Ref<DisplayObject>>& children() const { return _children; }  // copy it to change it on the way
    bool contains(const DisplayObject&) const;                                     // at any depth, itself too
    template <class T = DisplayObject>
    T* child(std::string_view name) const {
        return dynamic_cast<T*>(named(name));
    }
    template <class Before>
    void sortChildren(Before before) {
        std::stable_sort(_children.begin(), _children.end(),
                         [&](const auto& a, const auto& b) { return before(*a, *b); });
    }

    Graphics& graphics();

    Box content() const override;
    bool hits(Point local) const override;
    DisplayObject* under(Point local) override;

protected:
    void draw(Canvas&) const override;

private:
    friend class DisplayObject;
    DisplayObject* named(std::string_view name) const;
    std::vector<Ref<DisplayObject>> _children;
    std::unique_ptr<Graphics> _graphics;
};

// Shows a picture, or nothing. Takes the pointer on its whole box.
class Bitmap : public DisplayObject {
public:
    explicit Bitmap(Ref<Picture> picture = {}) : _picture(std::move(picture)) {}

    const Ref<Picture>& picture() const { return _picture; }
    void picture(Ref<Picture> picture) {
        _picture = std::move(picture);
        source.reset();
    }
    std::optional<Box> source;  // only this part of the picture, without copying it
    bool smoothing = true;
    bool byShape = false;  // takes the pointer on drawn pixels alone

    Box content() const override;
    bool hits(Point local) const override;

protected:
    void draw(Canvas&) const override;

private:
    Ref<Picture> _picture;
};

// A drawing alone, without children.
class Shape : public DisplayObject {
public:
    Shape();
    ~Shape() override;
    Graphics& graphics() { return *_graphics; }
    Box content() const override;
    bool hits(Point local) const override;

protected:
    void draw(Canvas&) const override;

private:
    std::unique_ptr<Graphics> _graphics;
};

Ref<Picture> snapshot(const DisplayObject&, const Box& area,
                      double detail = 1);  // the area in the object's coordinates
