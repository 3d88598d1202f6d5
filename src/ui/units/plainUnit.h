#pragma once
#include "runtime/clip.h"

// Stands for the missing clip of a monster or a tower: a plain plate that says all that a battle waits for.
Ref<Clip> plainUnit();
