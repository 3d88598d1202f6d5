#pragma once

// The frames of windows, with the size that each has unless it is given another.
enum class FrameStyle {
    standard = 3,  // brown, 615 x 480
    small = 4,     // brown, 360 x 250
    tidings = 5,   // red, 420 x 300
    notice = 6,    // brown, 440 x 360
    gift = 7,      // red, 681 x 525
    shop = 8,      // brown, 618 x 490
    list = 9,      // blue, 616 x 488
    wide = 11,     // brown, 740 x 480
    question = 13  // brown, 360 x 235
};
