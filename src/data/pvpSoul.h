#pragma once
#include "data/item.h"

const Table<BagItemTemplate>& pvpSoulGemData();  // the stones set into a hero's soul for fights
