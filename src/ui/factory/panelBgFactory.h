#pragma once
#include <string_view>

#include "runtime/display.h"
#include "ui/factory/frameStyle.h"

// Frames and boxes that windows are drawn on. Each call makes a new one of exactly the size asked for.
class PanelBgFactory {
public:
    // A frame of a style's own size, or of the given one; a title picture stands in its upper edge.
    static Ref<Container> createPanelBg(FrameStyle, double width = 0, double height = 0, std::string_view title = {});

    static Ref<Container> createContentBg(int style, double width, double height);   // a bordered box, styles 1 to 3
    static Ref<Container> createSimpleCtBg(int style, double width, double height);  // the same without ornament
    static Ref<Shape> createGradualShape(double width, double height);               // a shade behind lists and prizes
    static Ref<Shape> getBgDecorate(double width, double height, double alpha = 0.3);
    static Ref<Shape> createRightAngleLace(double width, double height);  // a border laid over a box
};
