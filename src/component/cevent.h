#pragma once
#include <string_view>

// What the chat's widgets send.
namespace Cevent {
inline constexpr std::string_view ATTACK = "C_attack", FINISH = "C_finish", CREATE = "C_create", ERROR = "C_error",
                                  CHANGE = "C_change", PAGEBAR_TOTAL_CHANGE = "page_total_change", RESIZE = "C_resize";
}  // namespace Cevent
