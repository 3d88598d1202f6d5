#pragma once
#include "net/message/chapterMission.h"
#include "net/serviceManager.h"

// Asks the server which missions of the chapters are done.
inline void refreshCompleteMission() { send(CG_getCompletedMapTasksMessage{}); }
