#pragma once
#include <optional>

#include "manager/link/link.h"

struct DungeonTemplateData;

// The campaign with its dungeons and copies, and what follows on a battle.
namespace LinkManager {

extern const Link toFightPrizePanel, toQuickBattlePanel, toDuplicateWorldScene, toDuplicateStagePanel,
    toFastBattlePanel;

extern const LinkWith<int, int> toChooseWave;                           // map, wave
extern const LinkWith<const DungeonTemplateData*, Call> toWantedPanel;  // stage, call when it is gone

void toTranScriptPanel(int dungeonId = 0);

struct WavePlace {
    int mapCode = 0, waveCode = 0;
};
// Where the server puts the player; none: it never answered. A button that leads on stands in for the words on a loss.
void warEnd(std::optional<WavePlace> next, bool leadsOn = false);
void dungeonWarEnd(int dungeonId);
void hideMapWarEnd();
void hideSixMapWarEnd();

void addAlertNoticeItems(const std::vector<std::string>& words, int heroCode = 0);  // the adviser, or a hero, says them
void refreshPvpHeroNum();

}  // namespace LinkManager
