/*
 * Gives read-only access to the gathering exchanges, keyed by id.
 */
#pragma once
#include "data/collection.h"
#include "data/table.h"

const Table<CollectionTempData>& gatherNewExchangeData();
