/*
 * Gives the family's windows and activity scenes their common look. A table window works out its
 * size from its columns and rows, then builds the table when its children are made. An activity
 * scene keeps its content in a centred view of fixed width and has a clock that runs a callback
 * when a stage ends. A helper turns reward rows into lines to claim.
 */
#include "ui/panel/family/familyLook.h"

#include "base/seconds.h"
#include "com/zolt/global/global.h"
#include "data/family.h"
#include "manager/link/openings.h"
#include "net/message/familyActivities.h"
#include "ui/kit/sceneBackground.h"

namespace {

constexpr double MARGIN = 20, NARROWEST = 980;

// The frame follows the table: columns of 620 in all make 20 + 620 + 20 = 660 wide, and 4 rows of
// 50 with 88 above and 50 beneath make 338 plus HEAD high.
PanelFlags flagsOf(const FamilyTablePanel::Look& look) {
    double width = 2 * MARGIN;
    for (const auto& column : look.table.columns) width += column.width;
    return {.panelId = look.panelId,
            .isMask = true,
            .isPopType = look.isPopType,
            .size = {width, look.top + TextTable::HEAD + look.table.rows * look.table.step + look.bottom},
            .picture = look.picture,
            .title = look.title,
            .close = {"family_closeBtn"}};
}

}  // namespace

// The base is initialised first, so flagsOf reads the columns before look.table is moved away. A
// pager given in the look serves as a switch here: its pictures are replaced by the family's own.
FamilyTablePanel::FamilyTablePanel(Look look) : BasePanel(flagsOf(look)), _look(std::move(look.table)), _top(look.top) {
    if (_look.pager) _look.pager = {.left = "family_pageLeftBtn", .right = "family_pageRightBtn"};
}

void FamilyTablePanel::initChildUI() { _table = put(make<TextTable>(_look), {MARGIN, _top}); }

Ref<Button> FamilyTablePanel::action(double x, std::string_view label, Call press) {
    return button({.at = {x, frameHeight() - 44}, .background = ButtonUtil::BigYellow, .label = label},
                  std::move(press));
}

FamilyPlace::FamilyPlace(std::string_view ground, std::string_view title, Call back) {
    stretchedGround(*this, ground);
    _middle = put(make<View>(), {(Global.GAME_WIDTH() - NARROWEST) / 2, 0});
    _middle->picture(title, {340, 12}, {300, 46});
    _middle->inset({370, 64, 240, 26});
    _time = _middle->put(make<TimerLabel>(), {390, 67});
    button({.at = {Global.GAME_WIDTH() - 80.0, 522}, .background = "family_backBtn"}, std::move(back));
}

std::vector<Ref<Button>> FamilyPlace::addActions(const std::vector<RowAction>& actions) {
    constexpr double STEP = 140;
    std::vector<Ref<Button>> buttons;
    // Centres the row: three actions start at (980 - 420) / 2 = 280, then 420 and 560. exchange
    // yields the present x and moves it on for the next button.
    for (double x = (NARROWEST - STEP * double(actions.size())) / 2; const auto& [label, press] : actions)
        buttons.push_back(_middle->button(
            {.at = {std::exchange(x, x + STEP), 545}, .background = ButtonUtil::LongYellow, .label = label}, press));
    return buttons;
}

void FamilyPlace::showStage(int stage, int seconds, Call over) {
    _time->prefixText(stage == SIGNING_UP ? "Đang ghi danh, còn "
                      : stage == FIGHTING ? "Đang giao tranh, còn "
                                          : "Kỳ mới mở sau ");
    _time->countDown(secondsToNextState(seconds), [over = std::move(over)] {
        over();
        askForWindows();  // rewards and offers of help wait for this moment too
    });
}

std::vector<ClaimLine> rewardLines(const Table<FamilyRewardRow>& rows, int earned, ClaimState own) {
    std::vector<ClaimLine> lines;
    // Rows below the earned one count as NOT_YET too; own goes to the single index that matches.
    for (const auto& row : rows)
        lines.push_back({row.index, row.des, {row}, row.index == earned ? own : ClaimState::NOT_YET});
    if (!rows.has(earned) && own.isReady()) lines.insert(lines.begin(), {earned, "Phần thưởng", {}, own});
    return lines;
}
