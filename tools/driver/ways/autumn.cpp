#include "manager/link/festivals.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "toValentineDayPanel",
     .go = [] { toValentineDayPanel(); },
     .panel = 351,
     .activities = {306},
     .order = "pay=600"},
    {.name = "toQiXiPanel", .go = [] { toQiXiPanel(); }, .panel = 561},
    {.name = "qiXiRewards",
     .go = [] { toQiXiPanel(); },
     .panel = 562,
     .steps = {"press actQiXi_txt1", "press text_submit"}},
    {.name = "toMoonCakePanel",
     .go = [] { toMoonCakePanel(); },
     .panel = 566,
     .excuses = {{"Hãy chọn lời chúc", "a cake needs its blessing"}}},
    {.name = "toWineTalkPanel", .go = [] { toWineTalkPanel(); }, .panel = 587},
    {.name = "toMakeCakePanel", .go = [] { toMakeCakePanel(); }, .panel = 502, .activities = {366}},
};
const Ways ways{"autumn", rows};

}  // namespace
