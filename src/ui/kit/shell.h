#pragma once
#include <typeindex>

#include "runtime/ref.h"

// What stands beside the windows and scenes, one of each: notices, the tutorial, the battle door.
//     shell<Door>().close([] { ... });
// It is made when it is first asked for, and goes with the game.
Ref<Counted>& shellObject(std::type_index);

template <class T>
T& shell() {
    auto& only = shellObject(typeid(T));
    if (!only) only = make<T>();
    return static_cast<T&>(*only);
}
void resetShell();
