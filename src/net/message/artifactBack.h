#pragma once
#include "net/message/workShapes.h"

// One gift for the highest artifact level. Both replies say 1 once it has been received.
using CG_GOD_BAKC_PANELMessage = Empty<19954>;
using GC_GOD_BAKC_PANELMessage = AboutNumber<19952>;
using CG_GOD_BAKC_REWARDMessage = Empty<19953>;
using GC_GOD_BAKC_REWARDMessage = AboutNumber<19955>;
