#pragma once

class MathUtil {
public:
    static double distance(double x1, double y1, double x2, double y2);
    static double towards(double from, double to, double by);  // and no further than that

    struct Control {
        int controlX = 0, controlY = 0;
    };
    // Where a shot's path bends: above the straight way from the first point to the second.
    static Control getControlXY(int x1, int y1, int x2, int y2);
};
