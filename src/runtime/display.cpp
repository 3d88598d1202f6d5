/*
 * Keeps the tree of display objects and carries drawing, pointer tests and events through it. A
 * container holds its children by Ref while a child points back plainly, so adding and removing
 * must change both sides together. Drawing goes down the tree, each object laying its matrix,
 * alpha and effects on the canvas look; the pointer search tries the children from the top one
 * back; bubbling events climb through the parents. Joining or leaving a stage is announced to the
 * whole subtree, after the links have changed.
 */
#include "runtime/display.h"

#include "runtime/canvas.h"
#include "runtime/graphics.h"
#include "runtime/stage.h"
#include "runtime/surface.h"

DisplayObject::DisplayObject() = default;
DisplayObject::~DisplayObject() = default;

void DisplayObject::width(double wanted) {
    const double own = content().width;
    // Keeps the sign, so a mirrored object stays mirrored: content 50 wide with scaleX -1, set to
    // 100, gets scaleX -2. Empty content has nothing to scale and would divide by zero.
    if (own > 0) scaleX = (scaleX < 0 ? -1 : 1) * wanted / own;
}
void DisplayObject::height(double wanted) {
    const double own = content().height;
    if (own > 0) scaleY = (scaleY < 0 ? -1 : 1) * wanted / own;
}

Matrix DisplayObject::toStage() const {
    Matrix all = matrix();
    // From the inside out: the object's own matrix applies first, the topmost parent's last.
    for (const Container* above = _parent; above; above = above->_parent) all = all.then(above->matrix());
    return all;
}
Box DisplayObject::boundsIn(const DisplayObject& space) const {
    // Goes up to the top of the tree and down again into the other space, so both objects must
    // stand in the same tree.
    return toStage().then(space.toStage().inverse())(content());
}
Point DisplayObject::mousePoint() const {
    const Stage* here = stage();
    return here ? toLocal(here->pointer()) : Point{};
}

Stage* DisplayObject::stage() const {
    const DisplayObject* top = this;
    while (top->_parent) top = top->_parent;
    // The top of a detached tree is some other object, and the cast then gives null.
    return dynamic_cast<Stage*>(const_cast<DisplayObject*>(top));
}
void DisplayObject::removeFromParent() {
    if (_parent) _parent->removeChild(*this);
}

void DisplayObject::effect(std::string_view name, const Effect& effect) {
    for (auto& known : _effects)
        if (known.name == name) {
            // Replaced in its place, so the order in which effects are laid on stays the same.
            known.effect = effect;
            return;
        }
    _effects.push_back({std::string(name), effect});
}
void DisplayObject::removeEffect(std::string_view name) {
    std::erase_if(_effects, [&](const auto& known) { return known.name == name; });
}
const Effect* DisplayObject::effect(std::string_view name) const {
    const auto found =
        std::find_if(_effects.begin(), _effects.end(), [&](const auto& known) { return known.name == name; });
    return found == _effects.end() ? nullptr : &found->effect;
}

void DisplayObject::on(std::string_view type, const Listener& listener, int priority) {
    _listeners.on(type, listener, priority);
}
void DisplayObject::on(std::string_view type, Life& life, const Listener& listener, int priority) {
    _listeners.on(type, life, listener, priority);
}
void DisplayObject::off(std::string_view type, const Listener& listener) { _listeners.off(type, listener); }

bool DisplayObject::dispatch(Event& event) {
    if (!event.target) event.target = this;
    // The route is fixed before the first listener runs, so one that moves or removes an object
    // does not change who hears the event.
    std::vector<Ref<DisplayObject>> way{this};  // keeps alive what it calls
    if (event.bubbles)
        for (Container* above = _parent; above; above = above->_parent) way.emplace_back(above);
    for (const auto& object : way) {
        event.currentTarget = object.get();
        object->_listeners.dispatch(event);
        // Looked at only between objects: after stop() the remaining listeners of this object are
        // still called.
        if (event.stopped()) break;
    }
    return !event.cancelled();
}

void DisplayObject::render(Canvas& canvas) const {
    if (!visible || alpha <= 0 || (scaleX == 0 || scaleY == 0)) return;
    const Canvas::Look outer = canvas.look;
    canvas.look.place = matrix().then(outer.place);
    // Alpha multiplies down the tree: 0.5 within 0.5 draws at 0.25. Values above 1 count as 1, so
    // a child cannot undo its parent's fading.
    canvas.look.alpha *= std::min(alpha, 1.0);
    for (const auto& own : _effects) canvas.look.effects.push_back(own.effect);
    draw(canvas);
    // Puts back the place, alpha and effects of the parent, so that nothing leaks into the next
    // sibling.
    canvas.look = outer;
}

DisplayObject* DisplayObject::under(Point local) { return visible && mouseEnabled && hits(local) ? this : nullptr; }

void DisplayObject::announce(Stage* stage) {
    // A listener may drop the last other reference while this is still running.
    const Ref<DisplayObject> alive(this);
    placed(stage);
    const std::string_view type = stage ? event::ADDED_TO_STAGE : event::REMOVED_FROM_STAGE;
    if (listens(type)) {
        Event event(type);
        dispatch(event);
    }
    // Parents hear it before their children. The children are walked in a copy, since listeners
    // may change the list.
    if (auto* container = dynamic_cast<Container*>(this))
        for (const auto& child : std::vector(container->children())) child->announce(stage);
}

Container::Container() = default;
Container::~Container() {
    // Children held elsewhere live on and must not point to a dead parent.
    for (const auto& child : _children) child->_parent = nullptr;
}

void Container::addChild(const Ref<DisplayObject>& child) { addChildAt(child, numChildren()); }

void Container::addChildAt(const Ref<DisplayObject>& child, int index) {
    if (!child) return;
    // A cycle would make every walk up the parents endless.
    for (const DisplayObject* above = this; above; above = above->_parent)
        if (above == child.get()) return;  // nothing can stand within itself
    // The argument may be a reference into the very list that is erased from below, so a copy is
    // held.
    const Ref<DisplayObject> kept = child;
    Stage* const before = kept->stage();
    Stage* const here = stage();
    if (kept->_parent) std::erase(kept->_parent->_children, kept);
    kept->_parent = this;
    // The index is bounded after the child has left its old place. With A, B, C, addChild(A) asks
    // for 3, two remain, 3 becomes 2, and the order is B, C, A.
    _children.insert(_children.begin() + std::clamp(index, 0, numChildren()), kept);
    // A move within one stage, or between detached trees, is not announced.
    if (before == here) return;
    if (before) kept->announce(nullptr);
    // A listener to the removal may already have put the child elsewhere; then that call has done
    // the announcing.
    if (here && kept->_parent == this) kept->announce(here);
}

void Container::removeChild(DisplayObject& child) {
    if (child._parent != this) return;
    const Ref<DisplayObject> kept(&child);
    Stage* const here = stage();
    std::erase(_children, kept);
    // Unlinked before the announcement, so listeners already find the child without parent or
    // stage.
    child._parent = nullptr;
    if (here) child.announce(nullptr);
}

// Reads the list anew for each child, because the listeners called on removal may change it.
void Container::removeChildren() {
    while (!_children.empty()) removeChild(*Ref(_children.back()));
}
// A child that is already here keeps its place in the order, unlike with addChild.
void Container::setChild(const Ref<DisplayObject>& child, bool present) {
    if (!child) return;
    if (!present)
        removeChild(*child);
    else if (child->_parent != this)
        addChild(child);
}

int Container::childIndex(const DisplayObject& child) const {
    const auto found =
        std::find_if(_children.begin(), _children.end(), [&](const auto& one) { return one.get() == &child; });
    return found == _children.end() ? -1 : static_cast<int>(found - _children.begin());
}
bool Container::contains(const DisplayObject& object) const {
    for (const DisplayObject* at = &object; at; at = at->parent())
        if (at == this) return true;
    return false;
}
DisplayObject* Container::named(std::string_view wanted) const {
    for (const auto& child : _children)
        if (child->name == wanted) return child.get();
    return nullptr;
}

Graphics& Container::graphics() {
    if (!_graphics) _graphics = std::make_unique<Graphics>();
    return *_graphics;
}

// Invisible children count towards the size too; the mask cuts the result.
Box Container::content() const {
    Box all = _graphics ? _graphics->bounds() : Box();
    for (const auto& child : _children) all = all.united(child->bounds());
    return mask ? mask->common(all) : all;
}

bool Container::hits(Point local) const {
    if (mask && !mask->contains(local)) return false;
    if (_graphics && _graphics->hits(local)) return true;
    return std::any_of(_children.begin(), _children.end(), [&](const auto& child) {
        return child->visible && child->hits(child->matrix().inverse()(local));
    });
}

// Searches from the top child down, the reverse of the drawing order, taking the point into each
// child's coordinates. An unheard Bitmap directly inside a button yields the button; with a
// listener of its own it yields itself.
DisplayObject* Container::under(Point local) {
    if (!visible || (mask && !mask->contains(local))) return nullptr;
    if (!mouseChildren) return mouseEnabled && hits(local) ? this : nullptr;
    for (auto child = _children.rbegin(); child != _children.rend(); ++child) {
        DisplayObject* found = (*child)->under((*child)->matrix().inverse()(local));
        if (!found) continue;
        // A picture or a drawing that nobody listens to is part of its container.
        const bool part = found == child->get() && (dynamic_cast<Bitmap*>(found) || dynamic_cast<Shape*>(found)) &&
                          found->_listeners.empty();
        if (!part) return found;
        // With its own switch off, the container lets the pointer through to the children further
        // down.
        if (mouseEnabled) return this;
    }
    // Its own drawing lies beneath all children, so it is tried last.
    return mouseEnabled && _graphics && _graphics->hits(local) ? this : nullptr;
}

void Container::draw(Canvas& canvas) const {
    if (mask) canvas.clip(*mask);
    if (_graphics) _graphics->draw(canvas);
    for (const auto& child : _children) child->render(canvas);
    if (mask) canvas.unclip();
}

Box Bitmap::content() const {
    if (!_picture) return {};
    // The part is shown from the origin: a source of 30 by 40 at (10, 20) gives the box 0, 0, 30,
    // 40.
    return source ? Box{0, 0, source->width, source->height}
                  : Box{0, 0, double(_picture->width()), double(_picture->height())};
}
bool Bitmap::hits(Point local) const {
    if (!content().contains(local)) return false;
    // Moves the point back into the picture: with that source, (5, 5) tests the pixel at (15, 25).
    return !byShape || _picture->opaqueAt(source ? local + Point{source->x, source->y} : local);
}
void Bitmap::draw(Canvas& canvas) const {
    if (!_picture) return;
    const Box target = content();
    canvas.picture(*_picture, source.value_or(target), target, smoothing);
}

Shape::Shape() : _graphics(std::make_unique<Graphics>()) {}
Shape::~Shape() = default;
Box Shape::content() const { return _graphics->bounds(); }
bool Shape::hits(Point local) const { return _graphics->hits(local); }
void Shape::draw(Canvas& canvas) const { _graphics->draw(canvas); }

Ref<Picture> snapshot(const DisplayObject& object, const Box& area, double detail) {
    // Rounded up so that a broken edge still fits: 10.5 wide at detail 2 takes 21 pixels, 10.2
    // takes 21 as well.
    Surface surface(static_cast<int>(std::ceil(area.width * detail)),
                    static_cast<int>(std::ceil(area.height * detail)));
    surface.canvas().detail = detail;
    // render() applies the object's own matrix, so its inverse cancels that and leaves the area's
    // coordinates. With area.x 10 and detail 2, x = 10 lands on 10 * 2 - 20 = 0.
    surface.canvas().look.place =
        object.matrix().inverse().then({detail, 0, 0, detail, -area.x * detail, -area.y * detail});
    object.render(surface.canvas());
    return make<Picture>(surface.pixels());
}
