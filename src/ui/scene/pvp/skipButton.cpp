/*
 * Shows a clip whose frame follows the pointer and runs the given call on a click.
 */
#include "ui/scene/pvp/skipButton.h"

#include "globals/userData.h"
#include "util/colorUtil.h"

SkipButton::SkipButton(Call skip, uint32_t fromLevel) {
    enum Frame { IDLE = 1, OVER, PRESSED };
    Clip& face = *clip({"PvpToEndBtn", "pvpScene"});
    face.gotoAndStop(IDLE);
    mouseChildren = false;
    on(mouse::OVER, [&face] { face.gotoAndStop(OVER); });
    on(mouse::OUT, [&face] { face.gotoAndStop(IDLE); });
    if (UserData.level < fromLevel) {
        ColorUtil::setBlackColor(*this);
        tooltip(*this, substitute(getString("pvp_openQuickBattle"), {fromLevel}));
        // Leaves before the click handler is set, so a grey button never calls skip. A level equal
        // to fromLevel is enough to pass.
        return;
    }
    handCursor = true;
    onClick([&face, skip = std::move(skip)] {
        face.gotoAndPlay(PRESSED);
        skip();
    });
}
