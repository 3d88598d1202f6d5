#pragma once
#include "manager/link/link.h"
#include "ui/panel/multiOpenPanel.h"
#include "vo/bagItemVo.h"

// The bag, the use of what lies in it, and horses.
namespace LinkManager {

inline constexpr Link toSelectGiftPanel{.load = {"BagAssets"}, .panel = 458};
inline constexpr Link toCollectionForPanel{.load = {"ShareAssets"}, .panel = 60, .ask = {21002, 21000}};
inline constexpr Link toHorseScene{.load = {"HorseAssets"}, .scene = scenes::HORSE_SCENE};
inline constexpr Link toHorsePanel{.load = {"HorseAssets"}, .ask = {6100}};
inline constexpr Link toHorseStrongBatchPanel{.load = {"HorseAssets"}, .panel = 182};
inline constexpr Link toHorseMatch{.load = {"", "horseMatch"}, .panel = 197};  // the player's horse, all of them
inline constexpr Link toGambleHorsePanel{.load = {"HorseAssets", "horseMatch"}, .panel = 198, .ask = {6124}};
inline constexpr Link toGambleHorseExchangePanel{.load = {"ArenaAssets"}, .panel = 200, .ask = {6116}};
inline constexpr Link toGambleHorseAwardPanel{.panel = 201};
inline constexpr Link toHorseExperiencePanel{.panel = 199, .ask = {6126}};

inline constexpr LinkWith<int> toHorseStrongPanel{{.load = {"HorseAssets"}, .panel = 177, .ask = {6139}}};  // tab

inline constexpr LinkWith<BagItemVo, std::string, Call> toCommonUseProp{
    {.load = {"MallAssets"}, .panel = 28}};  // item, text, call when the player agrees

inline constexpr LinkWith<std::string, std::string, int, std::function<void(int)>, int> toNumberChoosePanel{
    {.panel = 107}};  // question, item, most, call with the number, layout

void toBag();
void buyMax(int kind);  // room: 1 in the bag, 3 for training
void toUseProp(int tokenType, int costNum, int time, const BagItemVo&, int battleNum = -1);
inline void multiOpenPanel(const BagItemVo& gift) { openManyGifts(gift); }

void toHorseGetCartoonPanel(const auto& horses, Call shown) {
    if (!horses.empty()) Link{.load = {"", "HorseGetShine GetHorse"}, .panel = 183}(horses, std::move(shown));
}

}  // namespace LinkManager
