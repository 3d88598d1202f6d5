#pragma once
#include "manager/link/link.h"
#include "manager/link/openings.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"

struct FamilyRewardRow;
template <class Record>
class Table;

// A window of the family around one table, which stands at `top`.
class FamilyTablePanel : public BasePanel {
public:
    struct Look {
        uint32_t panelId;
        std::string_view picture, title;
        TableLook table;
        double top = 50, bottom = 50;  // the room above and beneath the table
        bool isPopType = false;
    };
    explicit FamilyTablePanel(Look);

protected:
    void initChildUI() override;
    Ref<Button> action(double x, std::string_view label, Call);  // along the lower edge
    Ref<TextTable> _table;

private:
    TableLook _look;
    const double _top;
};

// A scene of one of the family's activities: its ground, title and clock, and the way back.
class FamilyPlace : public Scene {
public:
    FamilyPlace(std::string_view ground, std::string_view title, Call back);
    void enter() override {}
    void clear() override { _time->clear(); }

protected:
    std::vector<Ref<Button>> addActions(const std::vector<RowAction>&);  // side by side along the lower edge
    void showStage(int stage, int seconds, Call over);
    Ref<View> _middle;  // as wide as the narrowest screen
    Ref<TimerLabel> _time;
};

// The reply that opens an activity enters its scene; while the player is there it only fills it.
template <class Place, class Reply>
void enterPlace(const Reply& state) {
    if (auto* const place = whileShown<Place>()) return place->show(state);
    const Link way{.load = Place::PACKAGES, .scene = SceneManager::typeOf(typeid(Place))};
    way.go(given(state), [] { askAgainWithScene([] { send(Empty<Reply::type - 1>{}); }); });
}

// The rows of an activity's rewards, of which the player has earned the one of that index. What is ready can be taken
// even if the table has no such row.
std::vector<ClaimLine> rewardLines(const Table<FamilyRewardRow>&, int earned, ClaimState own);
