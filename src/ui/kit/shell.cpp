#include "ui/kit/shell.h"

#include <map>

namespace {
std::map<std::type_index, Ref<Counted>> objects;
}

Ref<Counted>& shellObject(std::type_index type) { return objects[type]; }

void resetShell() {
    const auto gone = std::exchange(objects, {});  // one that ends may ask for another
}
