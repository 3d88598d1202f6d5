#pragma once
#include "modules/paradeWar/data/paradeData.h"
#include "ui/kit/actionCard.h"
#include "ui/map/mapManager.h"

// The heroes of the run count in plain points, with what they wear.
namespace ParadeHeroUitl {

HeroRef getParadeHeroVo(int heroCode, const Long& id = {});  // null: no such row
std::vector<MapManager::Manned> towers();                    // of those on the map

// Cards without actions.
CardFace heroFace(int heroCode, const Long& id = {});
CardFace equipFace(int equipCode);
CardFace skillFace(int skillId);

}  // namespace ParadeHeroUitl
