/*
 * A clickable icon that runs its standing way out, or for a single click the other one that show
 * was given. Each show replaces the tooltip, the one-time call and the place together.
 */
#include "ui/component/backButtton.h"

#include "base/lang.h"
#include "com/zolt/manager/resourceManager.h"
#include "manager/tooltipManager.h"
#include "ui/kit/view.h"

BackButtton::BackButtton(std::string_view iconSymbol, Call way, std::string_view tip)
    : _way(std::move(way)), _tip(tip) {
    handCursor = true;
    mouseChildren = false;
    if (const auto icon = ResourceManager::getMovieClip(iconSymbol, "iconMovie"))
        addChild(icon);
    else
        addChild(make<Image>(iconSymbol, Extent{60, 48}));  // a plain plate, as large as the corners allow
    on(mouse::CLICK, [this] {
        // Emptied before the call, so that a new one-time way stored while it runs is not wiped
        // afterwards.
        const Call once = std::exchange(_once, {});
        if (once)
            once();
        else
            _way();
    });
}

void BackButtton::show(Container& parent, Point at, Call onceInstead, std::string_view tipKey) {
    TooltipManager::addTooltip(*this, tipKey.empty() ? _tip : getString(tipKey));
    _once = std::move(onceInstead);
    parent.addChild(this);
    moveTo(at);
}
