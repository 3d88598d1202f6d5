/*
 * Records that extend Prize with a key and their own numbers, so a table entry can be used
 * directly as the prize it carries.
 */
#pragma once
#include "data/table.h"

struct ComposeHeroTemplateData : Prize {
    int id = 0, ultimateType = 0, heroCode = 0;
};
const Table<ComposeHeroTemplateData>& composeHeroData();

struct HeroEventTemplateData : Prize {
    int indexId = 0, event = 0, num = 0;
};
const Table<HeroEventTemplateData>& heroEventData();

struct HeroEventCardTemplateData : Prize {
    int indexId = 0, event = 0, proportion = 0, quality = 0;
};
const Table<HeroEventCardTemplateData>& heroEventCardData();
