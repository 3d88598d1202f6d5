#pragma once
#include <string_view>

#include "runtime/text.h"

class ObjectUtils {
public:
    // Shows prefix, text and suffix on one line; letters at the end of a text that is too long give way to "...".
    static void formatTxtField(const Ref<TextField>&, std::string_view html, std::string_view prefix = "",
                               std::string_view suffix = "");
};
