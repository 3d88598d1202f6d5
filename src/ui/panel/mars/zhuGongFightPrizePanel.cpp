/*
 * Shows the scores and prizes of a battle, then leads back to the main scene and the event. update
 * comes first and builds the children itself if they do not exist yet. landed then adds the clip
 * for victory or defeat, choosing it by the result kept in CampaignData. clear empties everything
 * and starts the way back, so closing the panel is also what leaves the battle.
 */
#include "ui/panel/mars/zhuGongFightPrizePanel.h"

#include "globals/campaignData.h"
#include "globals/globalVarData.h"
#include "manager/link/events.h"
#include "manager/link/home.h"
#include "ui/common/door.h"
#include "ui/kit/window.h"

namespace {
const PanelEntry<ZhuGongFightPrizePanel> entry{"zhuGongFightPrizePanel"};
}

ZhuGongFightPrizePanel::ZhuGongFightPrizePanel()
    : DropInPanel({.panelId = 442, .isMask = true, .isPopType = true, .picture = "panel_bg_2", .close = {""}}) {}

void ZhuGongFightPrizePanel::updateBg() {
    // The base goes first, because it sets up the background that is moved here.
    DropInPanel::updateBg();
    _bg->y = -45;
}

void ZhuGongFightPrizePanel::initChildUI() {
    constexpr GridLines BOX{11, 11, 12, 12};
    const double middle = frameWidth() / 2;
    // The sheet counts as 480 wide: boxes of 434 with 23 on either side. landed works out the same
    // left edge for its clip, so the two must change together.
    const auto sheet = put(make<View>(), {middle - 240, 0});
    sheet->stretched("panel_browWhite_bg", BOX, {23, 70, 434, 96});
    sheet->stretched("panel_browWhite_bg", BOX, {23, 185, 434, 236});
    sheet->picture("prize_word_1", {48, 57});
    sheet->picture("prize_word_2", {48, 173});
    sheet->picture("prize_curScore", {70, 112}, {78, 22});
    sheet->picture("prize_changeScore", {210, 112}, {78, 22});
    _levelScore = sheet->text({.at = {150, 111}, .size = 14, .font = "Arial Black"});
    _equipScore = sheet->text({.at = {290, 111}, .size = 14, .font = "Arial Black"});
    // One row of four prizes, with the pager's arrows 390 apart, and only when there are more
    // prizes than fit.
    const CellGrid row{.columns = 4,
                       .step = {95, 0},
                       .pager = Point{-40, 45},
                       .pagerLook = {.gap = 390, .label = false},
                       .pagerOnlyIfNeeded = true};
    _prizes = sheet->put(make<PagedCells<PrizeItem>>(row), {50, 223});
    _end = button({.at = {middle - 49, 382}, .word = "prize_end", .background = ButtonUtil::BigBrown},
                  [this] { closeHandler(); });
}

void ZhuGongFightPrizePanel::update(int levelScore, int equipScore, const std::vector<BagItemVo>& prizes) {
    // Kept outside the panel, where landed reads it to choose the clip.
    CampaignData.fightResult = GlobalVarData.winNum;
    // Before the first opening the fields written below do not exist yet. The exchange marks them
    // as built, so a later update only fills them and does not make them twice.
    if (!std::exchange(hadInitChild, true)) {
        initUI();
        initChildUI();
    }
    // clear has turned the button off, so each new result must turn it on again.
    _end->enable(true);
    _levelScore->mytext(std::to_string(levelScore));
    _equipScore->mytext(std::to_string(equipScore));
    _prizes->show(prizes);
}

void ZhuGongFightPrizePanel::landed() {
    const bool isWon = CampaignData.fightResult == GlobalVarData.winNum;
    const double left = frameWidth() / 2 - 240;
    _result = clip({isWon ? "WinMovie" : "FailMovie", "fightResult"},
                   isWon ? Point{left + 140, -30} : Point{left + 165, -10});
    // The clip lies over the panel and must not catch clicks meant for what is beneath it.
    _result->mouseEnabled = _result->mouseChildren = false;
}

void ZhuGongFightPrizePanel::clear() {
    _levelScore->mytext("");
    _equipScore->mytext("");
    // The member is emptied as the clip is removed, so no old result stays behind for the next
    // battle.
    removeChild(std::exchange(_result, {}));
    _prizes->show(std::vector<BagItemVo>());
    _end->enable(false);
    LinkManager::backToMainScene();
    // The door opens and the event follows only after the change to the main scene has begun. The
    // callback captures nothing of the panel, so it does not depend on the panel's still being
    // there.
    after(wholeRun(), 100, [] {
        shell<Door>().open({}, true);
        LinkManager::toMarsPanel();
    });
}
