/*
 * Covers the seasonal events, from Santa's tasks to lovers' letters, couplets, lanterns and the
 * monkey. Two helpers build the rows of the families that share one link, and the remaining rows
 * are written out. Many windows look different by state, so an order prepares the state and the
 * steps lead on from the first window to the one wanted.
 */
#include "manager/link/festivals.h"

#include "globals/constObject.h"
#include "ui/scene/sceneType.h"
#include "ways.h"

namespace {

using namespace LinkManager;

// Builds the row for one task. The number is a template argument, so the lambda can use it without
// a capture, and the same number sets ConstObject.santaTaskId, goes to the link and stands in the
// order: santaTask<9> gives santaTask=9. The assignment yields the id just stored, so the link
// sees what was set.
template <int Task>
Way santaTask(const char* name, int panel) {
    return {.name = name,
            .go = [] { toSantaTaskPanel(ConstObject.santaTaskId = Task); },
            .panel = panel,
            .order = "santaTask=" + std::to_string(Task)};
}
// Each of these rows opens toActLoveDayPanel; the order says how letters or the pair stand, and
// the steps go on to the panel given. Without steps the row ends where the link or the order
// leads, as for 520 and 523.
Way lovers(const char* name, int panel, const char* order, std::vector<std::string> steps = {}) {
    return {.name = name, .go = [] { toActLoveDayPanel(); }, .panel = panel, .order = order, .steps = std::move(steps)};
}

// Numbers after give= come in groups of three, so give=7,17021,3,7,17025,1 holds two groups. Tasks
// 1 and 2 share panel 578, and toSnowManPanel2 and wholeSnowman share 584, told apart by their
// orders. In loveLetterChoice the id must be typed before Tìm is pressed, and the click before it
// puts the cursor in the field.
const std::vector<Way> rows{
    {.name = "toSantaPanel", .go = [] { toSantaPanel(); }, .panel = 577},
    santaTask<1>("santaVisit", 578),
    santaTask<2>("santaSpending", 578),
    santaTask<4>("santaName", 581),
    santaTask<6>("santaOffer", 579),
    santaTask<9>("santaHeroes", 580),
    santaTask<11>("santaWords", 583),
    santaTask<12>("santaPieces", 582),
    {.name = "toChristmasScoreChargePanel",
     .go = [] { toChristmasScoreChargePanel(); },
     .panel = 154,
     .order = "give=7,17021,3,7,17025,1"},
    {.name = "toCoupletPanel",
     .go = [] { toCoupletPanel(); },
     .panel = 160,
     .order = "coupletOpenings=60&give=7,17001,2,7,17002,3,7,17003,2,7,17004,5,7,17006,1"},
    {.name = "toCollectCardPanel", .go = [] { toCollectCardPanel(); }, .panel = 457},
    {.name = "blessingResult",
     .go = [] { toCollectCardPanel(); },
     .panel = 457,
     .order = "blessings=result",
     .steps = {"press \"Phần Thưởng\""}},
    {.name = "toSnowManPanel2", .go = [] { toSnowManPanel2(); }, .panel = 584},
    {.name = "wholeSnowman", .go = [] { toSnowManPanel2(); }, .panel = 584, .order = "snowman=14000"},
    {.name = "toLanternPanel", .go = [] { toLanternPanel(); }, .panel = 452},
    {.name = "lanternTiers", .go = [] { toLanternPanel(); }, .panel = 452, .steps = {"press Lantern_tab2"}},
    {.name = "toOlympicActivePanel", .go = [] { toOlympicActivePanel(); }, .panel = 48},
    lovers("toActLoveDayPanel", 520, "loveLetters=1"),
    lovers("loveLetterChoice", 525, "loveLetters=0",
           {"until panel 520", "wait 500", "click middle-30 376", "type 13000001", "press Tìm", "press \"Viết Thư\""}),
    lovers("toActLoveDayLetterPanel", 524, "loveLetters=6", {"press \"Hộp Thư\""}),
    lovers("lovePair", 523, "lovePair=taker"),
    lovers("loveReturnGift", 526, "lovePair=giver", {"press LoveDay_txt6"}),
    lovers("toActLoveDayBossPanel", 522, "lovePair=giver", {"press LoveDay_txt8 1"}),
    lovers("toActLoveDayShopPanel", 521, "lovePair=giver", {"press LoveDay_txt8 2"}),
    {.name = "toValentinePanel", .go = [] { toValentinePanel(); }, .panel = 456},
    {.name = "toMonkeyYearPrizePanel",
     .go = [] { toMonkeyYearPrizePanel(); },
     .panel = 352,
     .order = "monkey=3",
     .excuses = {{"gold for CG_Monkey_Operate", "the stake stands on the monkey's picture"}}},
    {.name = "monkeyHistory", .go = [] { toMonkeyYearPrizePanel(); }, .panel = 354, .steps = {"press \"Lịch Sử\" 1"}},
    {.name = "monkeyScene",
     .go = [] { toMonkeyYearPrizePanel(); },
     .scene = SceneType.MONKEY_YEAR_CHECK_SCENE,
     .order = "monkey=1",
     .steps = {"press monkeyYearPanel_monkey1State2"}},
};
const Ways ways{"festivals", rows};

}  // namespace
