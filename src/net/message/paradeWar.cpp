#include "net/message/paradeWar.h"

namespace {
const Ignored<GC_Battle_Field_SkillCastMessage> cast;  // the skill does not wait for it
}
