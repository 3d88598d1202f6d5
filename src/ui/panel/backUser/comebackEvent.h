#pragma once

inline constexpr int COMEBACK_ACTIVITY = 316;  // of the hub, its tasks and its shop
