#pragma once
#include "runtime/display.h"

// Emptying whole trees, and scaling, turning and mirroring about a point.
class DisplayHelper {
public:
    static void addToCenter(const Ref<DisplayObject>& child, const Ref<Container>&, int index = -1);  // below 0: on top
    static bool removeFromStage(const Ref<DisplayObject>&);  // stops a clip; true when it stood somewhere
    static void clearAllChildren(const Ref<Container>&);     // at every depth, clips stopped

    // The point is one of the parent's.
    static void scaleAt(DisplayObject&, double scale, double x, double y);
    static void rotateAt(DisplayObject&, double radians, double x, double y);
    static Matrix getScaleAtMatrix(double scale, double x, double y);
    static Matrix getRotateAtMatrix(double radians, double x, double y);

    static void resizeAt(int width, int height, int anchorX, int anchorY,
                         DisplayObject&);  // the anchor from its top left

    static void flopAtCenter(const Ref<Container>&);  // mirrored in place, and back
    static void flopAto1(const Ref<Container>&, double scale = 1);
    static void flopAto_1(const Ref<Container>&, double scale = 1);
};
