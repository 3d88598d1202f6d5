#pragma once
#include "base/life.h"
#include "ui/kit/view.h"

// An animated icon that is pressed like a button; a missing clip shows nothing.
Ref<Clip> clipIcon(Symbol, Call click);
