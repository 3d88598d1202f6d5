#pragma once
#include "data/soldierBattlefield.h"
#include "ui/kit/view.h"

struct CivCamp {
    static constexpr int NEUTRAL = 0, PLAYER = 1;
    static Pigment colourOf(int camp);
};

// A city of the march. While it has a side it raises soldiers, and some shoot at the troops of the others.
class CivCityItem final : public View {
public:
    CivCityItem(int id, int code, int camp);
    const int id, code;  // its place in the map's list, and its building

    void run(double milliseconds);
    bool isLoaded() const { return _building && _building->attacRange > 0 && _reloading <= 0; }
    void shoot() { _reloading = _building->attackCD; }
    void receive(int camp, int soldiers);  // a troop has arrived: it joins the garrison, or fights it

    const CitBattleTemplateData* building() const { return _building; }  // null: its code has no row
    Point centre() const { return {x, y}; }
    int camp() const { return _camp; }
    int totalNum() const { return _totalNum; }
    void totalNum(int);
    void isSelect(bool selected) { _mark->visible = selected; }

private:
    void camp(int);

    const CitBattleTemplateData* const _building;
    int _camp = 0, _totalNum = 0;
    double _raising = 0, _reloading = 0;
    Ref<Shape> _mark, _ground;
    Ref<GameTextField> _garrison;
};

// The player's cities whose centres lie between two corners.
std::vector<CivCityItem*> getSelectCityByRec(Point from, Point to, const std::vector<Ref<CivCityItem>>&);
