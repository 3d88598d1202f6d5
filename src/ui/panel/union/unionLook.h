#pragma once
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"

// What the guild's windows have in common.
namespace UnionLook {

inline constexpr std::string_view WIDE = "button2_dailyBtn", NORMAL = "button2_normalBtn", SMALL = "button2_smallBtn",
                                  LONG = "button2_longBtn";
inline constexpr std::string_view MINUS = "unionPanel_reduceBtn", PLUS = "unionPanel_addBtn";
inline constexpr PageLook PAGER{.left = "unionMain_preBtn", .right = "unionMain_nextBtn"};

constexpr PanelFlags window(uint32_t id, Extent size, std::string_view picture, std::string_view title) {
    return {
        .panelId = id, .isMask = true, .size = size, .picture = picture, .title = title, .close = {"button2_close"}};
}
constexpr PanelFlags popUp(uint32_t id, Extent size, std::string_view picture, std::string_view title) {
    PanelFlags flags = window(id, size, picture, title);
    flags.isPopType = true;
    return flags;
}

}  // namespace UnionLook
