#pragma once
#include <map>

#include "net/message/activityList.h"
#include "ui/kit/view.h"

// The icons of what is on just now: a column at the left, and rows at the top that fold to the most important ones. The
// server's list decides, levels and waves hold some back, and each goes when its time is over.
class ActivityBoard final : public View {
public:
    ActivityBoard();
    void show(const GC_Get_Act_Type_ListMessage&);
    void add(int id);                 // one that no list names: it stays through all of them
    void showPoint(int id, bool on);  // the red point that asks for a look
    Ref<Container> icon(int id);      // made when it is first needed; null: there is none here

private:
    using Activity = GC_Get_Act_Type_ListMessage::Activity;
    void awaitNews();
    void addFixed();
    void place(const Activity&);
    void placeTimed(const Activity&);
    void placeBadge(int id, int slot);
    void addTop(int id);
    void remove(int id);
    void arrange();
    void arrangeLeft();
    void arrangeTop();
    void updateByWave();

    std::map<int, Ref<Container>> _icons;
    std::vector<int> _left, _top, _invites, _unlisted;
    bool _isAllShow = false, _isGardenOpen = false;
    bool _offersCoupon = true;  // with the first list alone: its window opens by itself
    const Ref<Container> _leftColumn = make<Container>(), _topRows = make<Container>();
    Ref<Clip> _arrow;
    std::map<int, Ref<Clip>> _points;
    Life _list, _news, _life;  // the first: until the next list
};
