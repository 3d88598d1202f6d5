#pragma once

// What happens to players who do nothing, or play for very long. Each timer is known by its number.
struct GlobalRun {
    static constexpr int TIMER_QQVIP = 1;   // 480 s without a click: the VIP window
    static constexpr int TIMER_CHENMI = 2;  // every 180 s: how long has he played?
    static constexpr int TIMER_BATTLE = 3;  // 5 s without a click at home: the tutorial points at the battle button

    static void run() { addTimer(TIMER_QQVIP); }
    static void addTimer(int timer);
    static void removeTimer(int timer);  // the first one stays
    static void callChenMi();            // asks now
};
