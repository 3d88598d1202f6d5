/*
 * Shows a player's face, name, level and win rate beside the pointer. One shared view serves all
 * players: show() fills it only while it is off the stage and otherwise just moves it, so close()
 * has to come before another player's data can appear.
 */
#include "ui/tooltip/tooltipPvpWorldMapItem.h"

#include "base/lang.h"
#include "com/zolt/global/gameLayers.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "runtime/html.h"
#include "ui/kit/shell.h"
#include "ui/panel/common/playerFace.h"
#include "ui/tooltip/tooltipUtil.h"
#include "util/fightGains.h"
#include "util/platformUtil.h"
#include "util/stringUtil.h"

namespace {

constexpr Extent SIZE{200, 80};

// A line of badges, for a member of the platform that the game runs on.
std::string membershipLine(const PvpMapUserBean& player) {
    // Badges need both the right platform and a level there; on the blue one the yearly flag alone
    // is enough.
    const bool isYellow = GameConfig.platform == PlatformParam.QQ_YELLOW && player.yellowLv > 0;
    const bool isBlue = GameConfig.platform == PlatformParam.QQ_BLUE && (player.bluelv > 0 || player.isyearblue == 1);
    if (!isYellow && !isBlue) return {};
    return PlatformUtil::signsHtml(
               {.blueLv = player.bluelv, .isYearBlue = player.isyearblue, .yellowLv = player.yellowLv}) +
           "<br>";
}

}  // namespace

TooltipPvpWorldMapItem::TooltipPvpWorldMapItem() : TooltipAbstract(SIZE.width, SIZE.height) {
    picture("face_noneHeadBg", {15, 15});
    put(_head, {15, 15});
    _head->resize(50, 50);
    put(_text, {75, 15});
}

void TooltipPvpWorldMapItem::fill(const PvpMapUserBean& player) {
    _head->load(faceAddress(player.image));
    _text->setIconHtmlText(membershipLine(player) +
                           substitute(getString("tip_otherWinRate"), {escapeHtml(StringUtil::dealName(player.name)),
                                                                      player.lv, winRate(player.win, player.lose)}));
    // The box grows with tall text but is at least 80 high: 70 of text gives 15 + 70 + 12 = 97.
    drawBg(SIZE.width, std::max(SIZE.height, _text->y + _text->textField()->textHeight() + 12));
}

void TooltipPvpWorldMapItem::show(const PvpMapUserBean& player) {
    auto& view = shell<TooltipPvpWorldMapItem>();
    if (!view.parent()) view.fill(player);
    Global.game->topLayer->addChild(&view);
    TooltipUtil::formatTooltipXY(view);
}
void TooltipPvpWorldMapItem::close() { shell<TooltipPvpWorldMapItem>().removeFromParent(); }
