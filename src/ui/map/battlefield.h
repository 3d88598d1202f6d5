#pragma once
#include <map>

#include "data/map.h"
#include "runtime/display.h"

class Image;
class MapSpace;
class SWFLoader;

// The one picture of the current map, with everything that stands on it. It outlives the scenes, which put it beneath
// themselves. Its own place on the screen is how far the player has dragged it.
class Battlefield final : public Container {
public:
    Battlefield();
    ~Battlefield() override;

    // From the bottom, above the map and its build cells: what lies on the ground, what stands, what flies.
    const Ref<Container> unitGround = make<Container>(), unitLayer = make<Container>(), effectLayer = make<Container>();

    Point onScreen(Point at) const { return at + Point{x, y}; }

    void updateMapImg(std::string_view mapKey, std::string_view overlayKey = "");  // no key: the overlay stays

    void addMapSpace(GridPoint, std::string_view imageKey = "1");  // a free build cell
    void removeMapSpace(GridPoint);
    MapSpace* mapSpace(GridPoint) const;  // null: there is no free one
    void updateMapSpace();                // opens them one by one through the first chapters
    void setMapSpaceVisible(bool);
    void clear();

private:
    void fit();
    void drag();
    void clickGround(Point);
    Ref<Image> _backdrop;
    Ref<SWFLoader> _map, _overlay;
    Ref<Container> _cells = make<Container>();
    std::map<GridPoint, Ref<MapSpace>> _mapSpaceDic;
    Life _life;
    Box _dragBounds;  // of its own place; empty: the map fits the screen
};

Battlefield& battlefield();  // the game's
Point cellPoint(GridPoint);  // the middle of a build cell on it
