#pragma once
#include <memory>
#include <vector>

class HeroVo;

// What the expedition and the picker of heroes share.
struct ExpeditionDataState {
    enum PanelType { none, attendance, fight, qualifying };
    int panelType = none;  // what the picker was last opened for
    // Copies of those who attend, so that their `pvpState` is the expedition's and not that of the main line-up.
    std::vector<std::shared_ptr<HeroVo>> heroList;
    int pvpHeroNum1 = 0;  // how many may go into one fight
};
inline ExpeditionDataState ExpeditionData;
