#pragma once
#include "data/exchange.h"
#include "data/table.h"

const Table<std::vector<ExchangeTempData>>& festivalExchangeData();  // by menu, from 1
