#pragma once

void showNetworkNotices();  // from now on the player sees errors, refusals and that the game is waiting for an answer
