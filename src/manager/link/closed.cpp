/*
 * Every ClosedLink shows the same tip, whichever link is called.
 */
#include "manager/link/closed.h"

#include "base/lang.h"
#include "manager/link/linkWorld.h"

void ClosedLink::operator()() const { linkWorld().tell(Gate::tip, getString("union_myUnionTips")); }
