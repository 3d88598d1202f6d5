#pragma once
#include "net/wire/message.h"

using CG_Vip_InfoMessage = Empty<28001>;
