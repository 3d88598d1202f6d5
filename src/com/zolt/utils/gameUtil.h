#pragma once
#include <string>
#include <string_view>

namespace GameUtil {

bool isFilterContains(std::string_view url);  // whether it is asked for without a version

// So that caches on the way serve what fits this client.
std::string versioned(std::string_view url);

}  // namespace GameUtil
