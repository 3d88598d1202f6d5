#pragma once
#include "net/message/wheelRecord.h"

// What others have won, as lines for a NewsRoll. The texts hold their names, so they are no markup.
std::vector<std::string> newsOf(const std::vector<WheelRecord>&);
