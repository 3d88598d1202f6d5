#pragma once
#include <set>

#include "base/lives.h"
#include "net/message/searchTask.h"
#include "ui/kit/view.h"

std::string searchPointName(int pointId);

// The points on offer. A click goes to one; a lock keeps it through a refresh.
class ShowMapView final : public View {
public:
    ShowMapView();
    void update(const GC_Get_DiscoverInfoMessage&, int nextPoint);  // the one that the route needs now
    void clear();
    size_t lockNum() const { return _locked.size(); }

private:
    void addPoint(int32_t pointId, Point at);
    void refresh();
    void payRefresh();

    std::optional<GC_Get_DiscoverInfoMessage> _state;
    Quoted<int> _goldPrice;
    int _nextPoint = 0;
    std::set<int32_t> _locked;
    Life _asking;
    Ref<View> _points;
    Ref<Button> _refresh;
    Ref<GameTextField> _price;
};
