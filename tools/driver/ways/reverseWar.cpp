/*
 * Offers one way: go opens the anniversary scene with 312, presses lead on from there, and the
 * last step waits until scene 34.
 */
#include "manager/link/events.h"
#include "ways.h"

namespace {

const std::vector<Way> rows{
    {.name = "reverseWar",
     .go = [] { LinkManager::toAnniversaryScene(std::vector{312}); },
     .scene = scenes::SIX_YEAR_WAR_SCENE,
     .steps = {"press Anniversary_btn1 1", "press \"Khăn Vàng*\" 1", "press \"Đao Phủ*\"", "press \"Kỵ Binh*\"",
               "press \"Cung Thủ*\"", "press sixYear_fightBtn", "press word_sure", "until scene 34"}},
};
const Ways ways{"reverseWar", rows};

}  // namespace
