#pragma once
#include <optional>

#include "manager/link/link.h"

struct DungeonTemplateData;

// The campaign with its dungeons and copies, and what follows on a battle.
namespace LinkManager {

inline constexpr Link toFightPrizePanel{.panel = 11, .centre = false};
inline constexpr Link toQuickBattlePanel{.load = {"WorldMapAssets"}, .panel = 37, .shows = true};
inline constexpr Link toDuplicateWorldScene{.load = {"DuplicateAssets"}, .scene = scenes::DUPLICATE_WORLD_SCENE};
inline constexpr Link toDuplicateStagePanel{.load = {"DuplicateAssets", "monster1000"}, .panel = 213};
inline constexpr Link toFastBattlePanel{.load = {"FastBattle"}, .panel = 472, .ask = {32524}};

inline constexpr LinkWith<int, int> toChooseWave{{.panel = 80}};  // map, wave
inline constexpr LinkWith<const DungeonTemplateData*, Call> toWantedPanel{
    {.panel = 40}};  // stage, call when it is gone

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
