/*
 * Sends two kinds of log messages, each behind its own switch in GameConfig; while a switch is
 * off, its call does nothing.
 */
#include "manager/reportManager.h"

#include "globals/gameConfig.h"
#include "net/message/report.h"
#include "net/serviceManager.h"

void ReportManager::newGuidLogReport(int32_t step, int32_t position) {
    if (GameConfig.isReport) sendOnly(CG_Guid_LogMessage{step, position});
}

void ReportManager::openPanelReport(int32_t panelId) {
    if (GameConfig.openPanelReport) sendOnly(CG_Open_Panel_LogMessage{panelId});
}
