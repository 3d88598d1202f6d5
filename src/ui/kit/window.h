#pragma once
// What nearly every window and scene needs.
#include "com/zolt/frame.h"
#include "com/zolt/utils/tween.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/kit/cells.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/shows.h"
#include "ui/kit/texts.h"
