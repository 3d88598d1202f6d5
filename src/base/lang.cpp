/*
 * Looks a text up anew at each call. A missing key gives "" and is reported once, to the log and
 * to LangManager.missing if that is set.
 */
#include "base/lang.h"

#include "base/debugLog.h"
#include "base/launch.h"

namespace {

void reportMissing(const std::string& key) {
    if (!LangManager.reported.insert(key).second) return;
    debugLog("no text: " + key);
    if (LangManager.missing) LangManager.missing(key);
}

}  // namespace

std::string getString(std::string_view name) {
    const std::string key(name);
    const auto found = LangManager.langPackage.find(key);
    if (found == LangManager.langPackage.end()) {
        reportMissing(key);
        return "";
    }
    std::string text = found->second;
    constexpr std::string_view coin = "Q点";
    if (Launch.platform == Platform::XIN_MA)  // its currency has another name
        if (const size_t at = text.find(coin); at != text.npos) text.replace(at, coin.size(), "金币");
    return text;
}
