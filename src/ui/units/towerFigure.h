#pragma once
#include "ui/common/loadRun.h"
#include "vo/heroVo.h"

std::vector<AssetFile> towerFigure(const HeroVo&);  // what must be loaded before the hero fights from a tower
