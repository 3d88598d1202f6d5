#pragma once
#include "base/life.h"
#include "ui/kit/view.h"

// An animated icon that is pressed like a button; a missing clip is a plain plate.
Ref<Clip> clipIcon(Symbol, Call click);
