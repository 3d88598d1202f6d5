#include "manager/link/festivals.h"

#include "ui/kit/openOnReply.h"

void LinkManager::toActLoveDayPanel() {
    awaitWindow(523);
    Link{.load = {"loveDayAssets", "LoveDayEffect"}, .ask = {7144}, .replyOpens = 520}();
}

void LinkManager::toSantaTaskPanel(int task) {
    constexpr std::array<uint32_t, 13> WINDOWS{0, 578, 578, 578, 581, 579, 579, 579, 580, 580, 580, 583, 582};
    const Link link{.load = {"SantaAssets"}, .panel = task > 0 && task < 13 ? WINDOWS[size_t(task)] : 0, .ask = {3203}};
    if (link.panel == 578)
        link(task);
    else
        link();
}
