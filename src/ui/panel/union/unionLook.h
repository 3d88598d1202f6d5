/*
 * Gives the guild's windows shared picture names and two helpers that fill in the flags of a
 * window or a pop-up.
 */
#pragma once
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"

// What the guild's windows have in common.
namespace UnionLook {

inline constexpr std::string_view WIDE = "button2_dailyBtn", NORMAL = "button2_normalBtn", SMALL = "button2_smallBtn",
                                  LONG = "button2_longBtn";
inline constexpr std::string_view MINUS = "unionPanel_reduceBtn", PLUS = "unionPanel_addBtn";
inline constexpr PageLook PAGER{.left = "unionMain_preBtn", .right = "unionMain_nextBtn"};

constexpr PanelFlags window(PanelFlags flags) {
    flags.isMask = true;
    flags.close = {"button2_close"};
    return flags;
}
// Goes through window(), so a pop-up gets the mask and the close button too.
constexpr PanelFlags popUp(PanelFlags flags) {
    flags.isPopType = true;
    return window(flags);
}

}  // namespace UnionLook
