#pragma once
#include "manager/link/link.h"
#include "ui/panel/multiOpenPanel.h"
#include "vo/bagItemVo.h"

// The bag, the use of what lies in it, and horses.
namespace LinkManager {

extern const Link toSelectGiftPanel, toCollectionForPanel, toHorseScene, toHorsePanel, toHorseStrongBatchPanel;
extern const Link toHorseMatch;  // the player's horse, all of them
extern const Link toGambleHorsePanel, toGambleHorseExchangePanel, toGambleHorseAwardPanel, toHorseExperiencePanel;

extern const LinkWith<int> toBagTab, toHorseStrongPanel;  // tab

extern const LinkWith<BagItemVo, std::string, Call> toCommonUseProp;  // item, text, call when the player agrees

extern const LinkWith<std::string, std::string, int, std::function<void(int)>, int>
    toNumberChoosePanel;  // question, item, most, call with the number, layout

void toBag();
void buyMax(int kind);  // room: 1 in the bag, 3 for training
void toUseProp(int tokenType, int costNum, int time, const BagItemVo&, int battleNum = -1);
inline void multiOpenPanel(const BagItemVo& gift) { openManyGifts(gift); }

void toHorseGetCartoonPanel(const auto& horses, Call shown) {
    if (!horses.empty()) Link{.load = {"", "HorseGetShine GetHorse"}, .panel = 183}(horses, std::move(shown));
}

}  // namespace LinkManager
