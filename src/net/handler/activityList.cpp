/*
 * Rebuilds the list of activities open to the player from each reply and hands it to the UI.
 * Clearing it first lets those that have closed drop out.
 */
#include "net/message/activityList.h"

#include "globals/userData.h"
#include "net/reply.h"
#include "ui/face/activityGates.h"
#include "ui/uiManager.h"

namespace {

void takeActivities(const GC_Get_Act_Type_ListMessage& list) {
    UserData.activityList.clear();
    for (const auto& activity : list.activities)
        if (isOpenToPlayer(activity.status)) UserData.activityList.push_back(activity.id);
    UIManager::initActiveUI(UserData.activityList);  // each activity brings its windows
}
const OnReply<&takeActivities> onActivities;

}  // namespace
