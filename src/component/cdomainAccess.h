#pragma once
#include "com/zolt/manager/resourceManager.h"

namespace CdomainAccess {

inline constexpr std::string_view domain = "index";  // the first of the chat's packages

inline Ref<Clip> getClass(std::string_view symbol) { return ResourceManager::getMovieClip(symbol, domain); }

}  // namespace CdomainAccess
