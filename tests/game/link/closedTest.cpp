/*
 * Checks that a link to something the client lacks records one tip and nothing else.
 */
#include "manager/link/closed.h"

#include "actions.h"
#include "base/lang.h"

TEST_F(Links, toWhatTheClientLacksSaySoAndSendNothing) {
    LinkManager::toFarmPanel();
    EXPECT_EQ(record.all, "tip " + std::string(getString("union_myUnionTips")) + ' ');
}
