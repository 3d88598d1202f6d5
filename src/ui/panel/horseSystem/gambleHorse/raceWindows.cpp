/*
 * Gives the race windows a shared backdrop and draws their horses and names from one table. The
 * backdrop notes the panelId of its last user, so a window that closes after another has opened
 * does not take the picture away from it.
 */
#include "ui/panel/horseSystem/gambleHorse/raceWindows.h"

#include "com/zolt/global/gameLayers.h"
#include "data/horseRace.h"
#include "manager/link/bag.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "util/constUtil.h"

namespace {
struct RaceBackdrop final : View {
    RaceBackdrop() { sceneGround(*this, "pvp_arenaMapBg", "pvpMap/horsePanelBg.jpg"); }
    uint32_t owner = 0;
};
}  // namespace

void showRaceBackdrop(const BasePanel& owner) {
    auto& backdrop = shell<RaceBackdrop>();
    backdrop.owner = owner.panelId;
    Global.game->panelLayer->addChild(&backdrop);
}

void hideRaceBackdrop(const BasePanel& owner) {
    if (auto& backdrop = shell<RaceBackdrop>(); backdrop.owner == owner.panelId) backdrop.removeFromParent();
}

void RacePanel::open(bool centred) {
    // The backdrop is added on top of the panel layer, so it has to come before the window opens,
    // or it would cover it.
    showRaceBackdrop(*this);
    HangingPanel::open(centred);
}

void RacePanel::close() {
    hideRaceBackdrop(*this);
    HangingPanel::close();
}

void RaceSidePanel::closeHandler() {
    RacePanel::closeHandler();
    if (!_slides) return LinkManager::toGambleHorsePanel();
    // A sliding window waits a little and returns to the bets only if no other panel is open by
    // then.
    after(sceneLife(), 300, [] {
        if (!UIManager::hasOpenedPanel()) LinkManager::toGambleHorsePanel();
    });
}

std::string raceHorseName(int horseId) {
    const auto* row = gambleHorseData().find(horseId);
    return row ? coloured(row->trait, row->name) : "";
}

void showRaceHorse(View& stand, int horseId, double scale) {
    stand.removeChildren();
    const auto* row = gambleHorseData().find(horseId);
    if (!row) return;
    const auto horse = stand.clip({"RunHorse_" + std::to_string(row->icon), "horseMatch"});
    horse->scale(scale);
    horse->gotoAndPlay(1);
}
