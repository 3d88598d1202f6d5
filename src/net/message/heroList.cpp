/*
 * Builds one file-local Layouts constant over the hero list's request and reply.
 */
#include "net/message/heroList.h"

namespace {
const Layouts<CG_Loading_HeroMessage, GC_Loading_HeroMessage> messages;
}
