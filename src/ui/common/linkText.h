#pragma once
#include "ui/kit/view.h"

// Words that are clicked as a whole.
inline Ref<View> makeLinkText(std::string_view html, Call click) {
    const auto link = make<View>();
    const auto words = link->text({.color = Ink::link, .size = 13});
    words->myHtmlText(html);
    words->mouseEnabled = true;
    link->handCursor = true;
    link->onClick(std::move(click));
    return link;
}
