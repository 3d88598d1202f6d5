#pragma once
#include "runtime/display.h"

// The chat root: where the chat window of the editions for computers stands.
class GameWz4 final : public Container {};
