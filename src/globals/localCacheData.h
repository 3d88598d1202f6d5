#pragma once
#include <cstdint>
#include <string>

// A question that the player may switch off with a tick. 0 asks; the dialog that asks it writes its own mark.
struct ConfirmFlag {  // ConfirmPanelNew
    static constexpr int32_t OFF = 1;
    int32_t value = 0;
};
struct SearchFlag {  // SearchAlertPanel
    static constexpr int32_t OFF = 2;
    int32_t value = 0;
};

// What the player chose lasts as long as the program.
//     askOnce(shown, LocalCacheData.mine, "...", [this] { dig(); });
struct LocalCacheDataState {
    ConfirmFlag lantern, valentine, inspire, maxKill, refreshTherion, heroDiscount_refresh, heroDiscount_refreshGoods,
        drawcard, mine, JewelryActive, JewelryReset, openBox, pvpSoulRefine1, pvpSoulRefine2, horseOneKeyNoPro;
    SearchFlag searchAlert, searchAlertGold, searchHasNextPoint, searchHasLockPoint, eggUpdata, buyVoucher, buyTurn,
        buyTurn1, equipSynthesis, costAlertGold, costCrowdfund, costSixWar, costRefreshHero, sealUpgrade, marsNew,
        marsCost, huaRongDao;
    bool noSecuriteLock = false;  // the player's lock asks no more until the program ends:
    std::string securiteLock;     // this opens it, and never leaves the memory
    void forgetLock() {
        noSecuriteLock = false;
        securiteLock.clear();
    }
};
inline LocalCacheDataState LocalCacheData;
