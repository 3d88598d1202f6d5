#pragma once
#include <memory>

#include "runtime/package.h"

// The pictures and clips that the client named itself. They ship with it, and stand in for what no content brings.
// Never null; read when it is first asked for.
std::shared_ptr<const Package>& ownArt();
