#include "mobi/util/damagedContent.h"

#include "base/digest.h"
#include "base/fault.h"
#include "com/zolt/utils/sharedObjectUtil.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "mobi/global/localConfig.h"
#include "net/networkView.h"
#include "runtime/files.h"

namespace {

// Without these, which all content has, nearly all words or pictures are missing.
constexpr std::string_view INDISPENSABLE[]{"VN.pkg", "pc/GameAssets.pkg"};
bool isIndispensable(std::string_view path) { return std::ranges::count(INDISPENSABLE, path) > 0; }

bool isPackage(std::string_view path) { return path.ends_with(".pkg"); }

std::string flagOf(std::string_view what) { return "damaged " + std::string(what); }

// Whether it has failed in this state before. The patches have been applied since, so it was delivered so.
bool isKnown(std::string_view what, const std::string& digest) {
    constexpr size_t DIGITS = 8;
    const auto mark = static_cast<int32_t>(std::stoul(digest.substr(0, DIGITS), nullptr, 16));
    if (SharedObjectUtil::hasKey(flagOf(what)) && SharedObjectUtil::read(flagOf(what)) == mark) return true;
    SharedObjectUtil::write(flagOf(what), mark);
    return false;
}

// Content may come with many odd pictures, so all new ones together count once for each version.
bool haveOthersFailed() {
    if (LocalConfig.isContentDamaged) return true;  // they will be loaded anew already
    return isKnown("pictures", md5(LocalConfig.getFullPatchVersion(LocalConfig.patchVer)));
}

}  // namespace

void DamagedContent::failedToLoad(std::string_view path) {
    if (PlatformParam.device == PlatformParamState::D_WEB) return;
    const auto file = storageFolder().read(path);
    if (!file && !isIndispensable(path)) return;
    reportFault(std::string(path) + (file ? ": damaged, or without its wrapper" : ": missing"));
    if (GameConfig.isDebug) return;
    if (isKnown(path, md5(file.value_or(std::vector<uint8_t>())))) return;
    if (!isPackage(path) && haveOthersFailed()) return;
    LocalConfig.isContentDamaged = true;
    LocalConfig.patchVer = "0000";
    LocalConfig.save();
    tell();
}

void DamagedContent::loaded(std::string_view path) {
    if (isIndispensable(path) && SharedObjectUtil::read(flagOf(path))) SharedObjectUtil::write(flagOf(path), 0);
}

void DamagedContent::tell() {
    constexpr int SECONDS = 15;
    if (LocalConfig.isContentDamaged)
        NetworkView.errorTip("Tài nguyên Game bị lỗi, hãy khởi động lại Game để tải lại.", SECONDS);
}
