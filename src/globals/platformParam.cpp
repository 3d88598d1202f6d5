/*
 * Tells editions apart by GameParam.pf and Launch.platform, and takes the start parameters from a
 * source of named values. Away from the web only the first two are read.
 */
#include "globals/platformParam.h"

#include "base/number.h"
#include "com/zolt/global/gameParam.h"

bool PlatformParamState::isOnlyQQGame() const { return GameParam.pf == PF_QQGAME; }
bool PlatformParamState::isOnlyQzone() const { return GameParam.pf == PF_QZONE; }

bool PlatformParamState::isGoldPlatform() const {
    return Launch.platform != QQ_YELLOW && Launch.platform != QQ_BLUE && Launch.platform != WEBSITE;
}

void PlatformParamState::initParam(const Source& source) {
    via = source("via");
    app_custom = source("app_custom");
    if (device != D_WEB) return;

    hidePrivilege = toInt(source("hide"));
    if (const auto number = source("INUM"); !number.empty()) ipNum = toInt(number);
    if (GameParam.sNum >= 1000) isOnlyUnion = true;
    const auto page = source("pfValue");
    if (page.empty()) return;
    pfValue = toInt(page);
    // An id of 3 makes GameParam.pf "qqgame"; one that is not in the table leaves it alone.
    for (const auto& [pf, id] : PLATFORM_IDS)
        if (id == pfValue) GameParam.pf = pf;
}
