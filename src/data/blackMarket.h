/*
 * Gives access to the black market's goods, which reuse the ShopTemplateData record.
 */
#pragma once
#include "data/shop.h"
#include "data/table.h"

const Table<ShopTemplateData>& blackShopData();
