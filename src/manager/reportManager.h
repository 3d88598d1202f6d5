#pragma once
#include <cstdint>

// Tells the operator what players reach and open, where the server's configuration asks for it. Nobody waits for an
// answer, and a lost report is nobody's trouble.
namespace ReportManager {

void newGuidLogReport(int32_t step, int32_t position);  // of the tutorial
void openPanelReport(int32_t panelId);

}  // namespace ReportManager
