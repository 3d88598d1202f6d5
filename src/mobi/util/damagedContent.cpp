#include "mobi/util/damagedContent.h"

#include "base/debugLog.h"
#include "globals/platformParam.h"
#include "mobi/global/localConfig.h"
#include "net/networkView.h"
#include "runtime/files.h"

void DamagedContent::failedToLoad(std::string_view path) {
    if (PlatformParam.device == PlatformParamState::D_WEB || !path.ends_with(".pkg") || !storageFolder().has(path))
        return;
    debugLog("Damaged package: " + std::string(path));
    LocalConfig.isContentDamaged = true;
    LocalConfig.patchVer = "0000";
    LocalConfig.save();
    tell();
}

void DamagedContent::tell() {
    constexpr int SECONDS = 15;
    if (LocalConfig.isContentDamaged)
        NetworkView.errorTip("Tài nguyên Game bị lỗi, hãy khởi động lại Game để tải lại.", SECONDS);
}
