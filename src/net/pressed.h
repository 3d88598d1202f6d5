#pragma once
#include <functional>
#include <memory>

// The button that the player is pressing: disables it for as long as anybody holds what this returns. Should the answer
// to what he orders get lost, it rests until the new state is there, as a second press might mean something else.
using PressedButton = std::function<std::shared_ptr<void>()>;
inline PressedButton Pressed;
