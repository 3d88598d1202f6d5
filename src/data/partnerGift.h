/*
 * Declares a partner gift and read-only access to the list of them.
 */
#pragma once
#include "data/table.h"

struct PartnerTemplateData {
    int id = 0, score = 0;
    Prize reward;
    int shopID = 0;
};
const SparseList<PartnerTemplateData>& partnerData();
