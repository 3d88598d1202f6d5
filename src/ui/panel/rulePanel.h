#pragma once
#include <string>
#include <string_view>

// Explains a feature, in pages. The text of page 2 stands under the key of the rule followed by 2.
//
// By its name alone a rule has the pages that are known of it, or one; a name that differs from its key works as well.
void showRule(std::string_view rule = "unionWar", int pages = 0);

std::string rulePage(std::string_view key, int page);  // says so where there is no such text
