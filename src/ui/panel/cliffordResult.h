#pragma once
#include <vector>

#include "base/life.h"
#include "base/prize.h"

// What ten draws have brought, for toCliffordResultPanel().
struct CliffordResult {
    enum Type { BLESSING, GEM_STONES };
    std::vector<Prize> prizes;
    Type panelType = BLESSING;  // chooses the words on its buttons
    Call again{};               // asks for ten more
};
