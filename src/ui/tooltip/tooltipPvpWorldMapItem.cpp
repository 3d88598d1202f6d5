#include "ui/tooltip/tooltipPvpWorldMapItem.h"

#include "base/lang.h"
#include "com/zolt/global/gameLayers.h"
#include "runtime/html.h"
#include "ui/kit/shell.h"
#include "ui/panel/common/playerFace.h"
#include "ui/tooltip/tooltipUtil.h"
#include "util/fightGains.h"
#include "util/stringUtil.h"

TooltipPvpWorldMapItem::TooltipPvpWorldMapItem() : TooltipAbstract(200, 80) {
    picture("face_noneHeadBg", {15, 15});
    put(_head, {15, 15});
    _head->resize(50, 50);
    put(_text, {75, 15});
}

void TooltipPvpWorldMapItem::fill(const PvpMapUserBean& player) {
    _head->load(faceAddress(player.image));
    _text->setIconHtmlText(substitute(getString("tip_otherWinRate"), {escapeHtml(StringUtil::dealName(player.name)),
                                                                      player.lv, winRate(player.win, player.lose)}));
}

void TooltipPvpWorldMapItem::show(const PvpMapUserBean& player) {
    auto& view = shell<TooltipPvpWorldMapItem>();
    if (!view.parent()) view.fill(player);
    Global.game->topLayer->addChild(&view);
    TooltipUtil::formatTooltipXY(view);
}
void TooltipPvpWorldMapItem::close() { shell<TooltipPvpWorldMapItem>().removeFromParent(); }
