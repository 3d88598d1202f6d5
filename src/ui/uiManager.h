#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

#include "runtime/geometry.h"
#include "runtime/ref.h"

class BackButtton;
class BasePanel;
class Container;

// How the registry knows a window before there is one.
struct PanelMaker {
    std::type_index type;
    std::string_view field;  // the name that navigation and tools know it by
    int activeId;            // made once that activity is open; 0: at the start
    std::function<Ref<BasePanel>()> make;
};

// All windows, the one grey mask that modal ones share, and the range of a tower drawn beneath them.
class UIManager {
public:
    static void add(const PanelMaker&);
    static void init();                                                    // makes the windows that need no activity
    static void initActiveUI(const std::vector<int32_t>& openActivities);  // whenever that list has changed

    static BasePanel* find(std::type_index);  // null: not made, its activity has never been open
    static BasePanel& permanent(std::type_index);
    static BasePanel* getPanelByID(uint32_t panelId);
    static std::vector<BasePanel*> madePanels();

    static void openPanel(BasePanel&, bool centre = true);
    static void openPanel(uint32_t panelId, bool centre = true);  // an unknown id does nothing, here and below
    static void closePanel(BasePanel&);
    static void closePanel(uint32_t panelId);
    static void clear();  // closes all that was opened, but for what stands above the windows' layer
    static bool hasOpenedPanel() { return hasOpenedNum() > 0; }
    static int hasOpenedNum();
    static std::vector<uint32_t> openedIds();
    static std::vector<uint32_t> openedWindows();  // without the chat: it may stand beside the game all day

    static void showMask();
    static void hideMask();
    static void placeMask();       // directly beneath the topmost modal window, if there is one
    static Container* gameMask();  // null before it was first shown

    static void showTowerAttackRange(Point battlefieldPoint, double radius);
    static void hideTowerAttackRange();

    // The ways out of a scene that scenes and windows share: home, to the main town, and home by a plainer icon.
    static BackButtton& backButton();
    static BackButtton& backMainTownButton();
    static BackButtton& backNomalButton();

    static std::vector<std::string> doubledIds();  // windows that claim the id of another, and nobody said who wins
    static void reset();                           // as before init()
};
