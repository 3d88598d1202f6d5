#pragma once

// Key codes as events carry them. Letters and digits are their capital ASCII codes.
namespace key {
enum : int {
    Backspace = 8,
    Tab = 9,
    Enter = 13,
    Shift = 16,
    Control = 17,
    Escape = 27,
    Space = 32,
    PageUp = 33,
    PageDown = 34,
    End = 35,
    Home = 36,
    Left = 37,
    Up = 38,
    Right = 39,
    Down = 40,
    Insert = 45,
    Delete = 46,
    Numpad0 = 96,
    F1 = 112
};
}
