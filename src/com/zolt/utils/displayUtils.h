/*
 * Wraps the child operations of Container with checks for a missing parent, child or index, so
 * that callers need not repeat them.
 */
#pragma once
#include "runtime/display.h"

// Adding and removing where the child or the parent may be missing.
class DisplayUtils {
public:
    using Child = const Ref<DisplayObject>&;
    using Parent = const Ref<Container>&;

    static void addChild(Child child, Parent parent) {
        if (parent) parent->addChild(child);
    }
    static void addChildAt(Child child, Parent parent, int index) {
        // Skips a negative index, such as the -1 that getChildIndex gives when child or parent is
        // missing.
        if (parent && index >= 0) parent->addChildAt(child, index);
    }
    static void removeChild(Child child, Parent parent) {  // only a direct child
        if (parent) parent->removeChild(child);
    }
    static bool contains(Child child, Parent parent) { return child && parent && parent->contains(*child); }
    static int getChildIndex(Child child, Parent parent) { return child && parent ? parent->childIndex(*child) : -1; }
    static Ref<DisplayObject> getChildAt(Parent container, int index) { return container->childAt(index); }
    static void removeChildAt(Parent container, int index) {
        // removeChild takes its child by reference. The Ref made here keeps the child alive during
        // the removal, even if the container was its last owner.
        if (container) container->removeChild(Ref(container->childAt(index)));
    }
    static void removeAllChildren(Parent container) {
        if (container) container->removeChildren();
    }
};
