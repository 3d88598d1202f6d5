#pragma once
#include <string_view>

// The ready-made looks of buttons. Each names a set of pictures: NAME_up, and _over, _down and _disable where it has
// them.
//     button({.at = {120, 430}, .word = "mall_wordBuy", .background = ButtonUtil::BigYellow}, [this] { buy(); });
namespace ButtonUtil {
inline constexpr std::string_view PanelClose = "PanelClose", Panel2Close = "Panel2Close",
                                  firstPanelClose = "firstPanelClose", LuckClose = "LuckClose";
inline constexpr std::string_view SmallYellow = "SmallYellow", MiddleYellow = "MiddleYellow", BigYellow = "BigYellow",
                                  BigYellow4 = "BigYellow4", LongYellow = "LongYellow", Long1Yellow = "Long1Yellow",
                                  YellowBtn = "YellowBtn";
inline constexpr std::string_view SmallActBtn = "SmallActBtn", CentreActBtn = "CentreActBtn", BigActBtn = "BigActBtn";
inline constexpr std::string_view TowWord = "TowWord", FourWord = "FourWord", BigBrown = "BigBrown";
inline constexpr std::string_view YellowMetalBtn = "YellowMetalBtn", BlueMetalBtn = "BlueMetalBtn",
                                  GreenMetalBtn = "GreenMetalBtn";
inline constexpr std::string_view SmallBlue = "SmallBlue", SmallBlue1 = "SmallBlue1", BigBlue = "BigBlue",
                                  BigBlueBtn = "BigBlueBtn";
inline constexpr std::string_view EggBigActBtn = "EggBigActBtn", EggSmallBtn = "EggSmallBtn", DreamBtn = "DreamBtn",
                                  BattleSmallBtn = "BattleSmallBtn";
inline constexpr std::string_view CDbtn = "CDbtn";  // clears a cooldown; show the price while the pointer is over it
inline constexpr std::string_view Add = "ButtonAdd";
inline constexpr std::string_view MusicUnit = "ButtonMusicUnit", MusicBg = "ButtonMusicBg";  // sound effects, music
}  // namespace ButtonUtil
