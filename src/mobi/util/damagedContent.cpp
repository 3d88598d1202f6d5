#include "mobi/util/damagedContent.h"

#include "base/debugLog.h"
#include "base/digest.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "mobi/global/localConfig.h"
#include "net/networkView.h"
#include "runtime/files.h"

namespace {

// Whether the same bytes have failed before. The patches have been applied since, so they are as they were delivered.
bool isKnown(std::string_view path) {
    constexpr size_t DIGITS = 8;
    const auto file = storageFolder().read(path).value_or(std::vector<uint8_t>());
    const auto mark = static_cast<int32_t>(std::stoul(md5(file).substr(0, DIGITS), nullptr, 16));
    const std::string flag = "damaged " + std::string(path);
    if (SharedObjectUtil::hasKey(flag) && SharedObjectUtil::read(flag) == mark) return true;
    SharedObjectUtil::write(flag, mark);
    return false;
}

}  // namespace

void DamagedContent::failedToLoad(std::string_view path) {
    if (PlatformParam.device == PlatformParamState::D_WEB || !path.ends_with(".pkg") || !storageFolder().has(path))
        return;
    debugLog("Damaged package: " + std::string(path));
    if (GameConfig.isDebug || isKnown(path)) return;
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
