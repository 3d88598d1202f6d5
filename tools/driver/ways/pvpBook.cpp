/*
 * Builds three ways from the book scene; the two that go further wait for a text before each
 * press, so that no button is pressed before the scene shows its content.
 */
#include "manager/link/lord.h"
#include "ways.h"

namespace {

const Call enter = [] { LinkManager::toPvpBookScene(); };

const std::vector<Way> rows{
    {.name = "toPvpBookScene", .go = enter, .scene = scenes::PVP_BOOK},
    {.name = "bookUpgrade", .go = enter, .panel = 563, .steps = {"until text \"Chọn tướng\"", "press PvpBook_icon2"}},
    {.name = "bookExchange",
     .go = enter,
     .panel = 564,
     .steps = {"until text \"Chọn tướng\"", "press PvpBook_icon3", "until text \"Thẻ Tre\"", "press \"Thẻ Tre*\""}},
};
const Ways ways{"pvpBook", rows};

}  // namespace
