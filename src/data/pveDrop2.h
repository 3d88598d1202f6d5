#pragma once
#include "data/poker.h"
#include "data/table.h"

const Table<PokerTemplateData>& pveDropData2();  // more cards of the campaign's stages
