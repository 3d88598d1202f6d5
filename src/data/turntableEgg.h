#pragma once
#include "data/poker.h"
#include "data/table.h"

const Table<GambleTemplateData>& anminEggData();  // one prize each
