/*
 * Places, removes, scales, turns and mirrors display objects. The two matrix functions build
 * transforms that leave a given point where it is; scaleAt and rotateAt send the object's position
 * through them and then change its own scale or rotation. The removing functions stop clips on the
 * way.
 */
#include "util/displayHelper.h"

#include <cmath>
#include <numbers>

#include "runtime/clip.h"

namespace {

void stop(DisplayObject& object) {
    if (auto* clip = dynamic_cast<Clip*>(&object)) clip->stop();
}

}  // namespace

void DisplayHelper::addToCenter(const Ref<DisplayObject>& child, const Ref<Container>& container, int index) {
    if (!child || !container) return;
    // Only a child without a parent is added. One that stands in another container stays there,
    // and the next check returns before it is moved.
    if (!child->parent()) container->addChildAt(child, index < 0 ? container->numChildren() : index);
    if (!container->contains(*child)) return;
    const double width = container->width(), height = container->height();
    child->moveTo({(width - child->width()) / 2, (height - child->height()) / 2});
}

bool DisplayHelper::removeFromStage(const Ref<DisplayObject>& object) {
    if (!object) return false;
    stop(*object);
    // Must be read before the removal, which takes the parent away.
    const bool stood = object->parent();
    object->removeFromParent();
    return stood;
}

void DisplayHelper::clearAllChildren(const Ref<Container>& container) {
    if (!container) return;
    stop(*container);
    while (container->numChildren()) {
        // The Ref keeps the child alive once the container lets go of it, as its own children are
        // still to be cleared. A child that is no container becomes null in the cast, and the call
        // returns at once.
        const Ref<DisplayObject> child = container->childAt(0);
        container->removeChild(child);
        clearAllChildren(dynamic_cast<Container*>(child.get()));
    }
}

Matrix DisplayHelper::getScaleAtMatrix(double scale, double x, double y) {
    // The shift cancels what scaling does to the point. With scale 2 about x = 100 it is -100, so
    // 100 stays at 100 and 150 goes to 200.
    return {scale, 0, 0, scale, x - x * scale, y - y * scale};
}
Matrix DisplayHelper::getRotateAtMatrix(double radians, double x, double y) {
    const double c = std::cos(radians), s = std::sin(radians);
    return {c, s, -s, c, x - x * c + y * s, y - x * s - y * c};
}

void DisplayHelper::scaleAt(DisplayObject& object, double scale, double x, double y) {
    object.moveTo(getScaleAtMatrix(scale, x, y)(Point{object.x, object.y}));
    object.scaleX *= scale;
    object.scaleY *= scale;
}
void DisplayHelper::rotateAt(DisplayObject& object, double radians, double x, double y) {
    object.moveTo(getRotateAtMatrix(radians, x, y)(Point{object.x, object.y}));
    // The object's rotation is in degrees, so a quarter turn of pi / 2 adds 90.
    object.rotation += radians * 180 / std::numbers::pi;
}

void DisplayHelper::resizeAt(int width, int height, int anchorX, int anchorY, DisplayObject& object) {
    // The old size is needed below, after the scale has changed, and an empty one would mean
    // dividing by zero.
    const double before = std::trunc(object.width()), beforeHeight = std::trunc(object.height());
    if (before <= 0 || beforeHeight <= 0) return;
    object.scaleX = width / object.width();
    object.scaleY = height / object.height();
    // Moves the object so that the anchor stays put: from scale 1, 100 grown to 200 with an anchor
    // of 50 shifts x by 50 - 200 * 50 / 100 = -50.
    object.x += anchorX - object.width() * anchorX / before;
    object.y += anchorY - object.height() * anchorY / beforeHeight;
}

void DisplayHelper::flopAtCenter(const Ref<Container>& container) {
    if (!container) return;
    container->scaleX = container->scaleX == 1 ? -1 : 1;
    // Expects a scaleX of 1 or -1. At a width of 200, a child at 30 goes to -170, which the
    // mirrored container draws at 170; the next call adds the 200 back.
    const double shift = container->scaleX * std::trunc(container->width());
    for (const auto& child : container->children()) child->x += shift;
}
void DisplayHelper::flopAto1(const Ref<Container>& container, double scale) {
    if (container) container->scaleX = container->scaleY = scale;
}
void DisplayHelper::flopAto_1(const Ref<Container>& container, double scale) {
    flopAto1(container, scale);
    if (container) container->scaleX = -scale;
}
