/*
 * Builds the address a file is asked for under: the plain one, or one with a version after a
 * question mark.
 */
#include "com/zolt/utils/gameUtil.h"

#include <algorithm>

#include "base/digest.h"
#include "com/zolt/global/global.h"
#include "com/zolt/global/resources.h"

bool GameUtil::isFilterContains(std::string_view url) {
    return std::ranges::any_of(Resources.filterNoVersion,
                               [&](const std::string& part) { return url.find(part) != url.npos; });
}

std::string GameUtil::versioned(std::string_view url) {
    const auto own = Resources.versionDic.find(url);
    // A file's own version comes before the filter: "a.png" listed with "7" gives "a.png?7" even
    // if the filter matches it.
    if (own != Resources.versionDic.end()) return std::string(url) + "?" + own->second;
    if (isFilterContains(url)) return std::string(url);
    return std::string(url) + "?" + md5(Global.version);
}
