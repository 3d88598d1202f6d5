/*
 * Builds the ways to the question and notice windows, which are shown directly with sample texts
 * instead of being reached through the game's scenes; wholeRun() is called afresh each time a go
 * runs.
 */
#include "manager/link/equipment.h"
#include "ui/kit/ask.h"
#include "ui/panel/chenMiPanel.h"
#include "ui/panel/search/searchAlertPanel.h"
#include "ways.h"

namespace {

// Both flags are static objects, so they outlive the lambdas that pass them to show. They are used
// by name, without a capture, which only works for objects that are not local.
SearchFlag searchQuestion;
ConfirmFlag tickedQuestion;

const std::vector<Way> rows{
    {.name = "Alert", .go = [] { Alert::show(wholeRun(), "Bạn muốn bán?"); }, .panel = 10},
    {.name = "AlertNew", .go = [] { AlertNew::show(wholeRun(), "Bạn muốn bán?"); }, .panel = 418},
    {.name = "ConfirmPanelNew",
     .go = [] { ConfirmPanelNew::show(wholeRun(), tickedQuestion, "Bạn muốn bán?", {}); },
     .panel = 453},
    {.name = "SearchAlertPanel",
     .go = [] { SearchAlertPanel::show(wholeRun(), searchQuestion, "Mua 5 thẻ?", [] {}); },
     .panel = 235},
    {.name = "toPolySoulSpeedPanel",
     .go = [] { LinkManager::toPolySoulSpeedPanel(wholeRun(), "Dùng 20 vàng để tăng tốc?"); },
     .panel = 287},
    {.name = "ChenMiPanel", .go = [] { ChenMiPanel::show("Bạn đã chơi 3 giờ. Hãy nghỉ ngơi!"); }, .panel = 82},
};
const Ways ways{"questions", rows};

}  // namespace
