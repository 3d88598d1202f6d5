/*
 * Gathers the round, server and user ids that identify the player's own seat.
 */
#pragma once
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "net/message/battleRoyale.h"

inline RoyaleSeat ownRoyaleSeat() { return {GameConfig.roundId, Launch.sNum, UserData.uId}; }
