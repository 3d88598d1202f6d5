/*
 * Looks a level up in the share and upgrade tables row by row; a level is super exactly when
 * getLevelData() finds its row.
 */
#include "util/shareUtil.h"

#include "data/recharge.h"
#include "data/share.h"

const LvUpShareTemplateData* ShareUtil::getLevelData(int level) {
    for (const auto& row : lvUpShareData())
        if (row.needLevel == level) return &row;
    return nullptr;
}

bool ShareUtil::isSuperLv(int level) { return getLevelData(level); }

bool ShareUtil::isUpgradeBuyLv(int level) {
    for (const auto& row : upgradeBuyData())
        if (row.lv == level) return true;
    return false;
}
