#pragma once

// The moments that can be shared, as rows of the share table.
struct ShareType {
    enum : int {
        LV_UP_NORMAL = 1,
        MIX_GREEN_EQUIP,
        MIX_BLUE_EQUIP,
        MIX_BLUE_HERO,
        HERO_POST_UP,
        KILL_BOSS,
        DAILY_TASK_LAST_GIFT,
        TAX_TEN,
        REPAIR_SIGN_IN,
        LV_UP_SUPER,
        MIX_RED_EQUIP,
        MIX_GOLD_EQUIP,
        GET_RED_HERO,
        GET_GOLD_HERO,
        SHARE_DEMO = 999
    };
};
