/*
 * Turns the gains of a sweep into the prize record of a fight, parsing its items.
 */
#pragma once
#include "manager/link/fights.h"
#include "net/message/towers.h"
#include "util/bagItem.h"

inline LinkManager::FightPrizes prizesOf(const SweepGains& gains, int isWin = 0) {
    return {isWin, gains.silver, gains.exploit, gains.addExp, EquipUtil::parseArr(gains.items)};
}
