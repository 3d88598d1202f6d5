#pragma once
#include <string>
#include <vector>

// Five banners or more make a set, which is as good as the weakest of them. Banners go by their codes.
namespace VexilAppend {
int getLvByData(const std::vector<int>& banners);  // 0: no set
std::string getTipStrByLv(int level);              // its level and what it gives; "" without a set
}  // namespace VexilAppend
