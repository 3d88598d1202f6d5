#pragma once
#include "ui/common/loadRun.h"
#include "vo/heroVo.h"

struct HeroSkinTemplateData;

const HeroSkinTemplateData* skinShown(const HeroVo&);  // null: he looks as ever
std::string heroFigureKey(const HeroVo&);              // of his clips in a battle
std::vector<AssetFile> towerFigure(const HeroVo&);     // what must be loaded before the hero fights from a tower
