#pragma once
#include "net/message/worldMap.h"
#include "ui/component/pageButton.h"
#include "ui/kit/tabGroup.h"
#include "ui/scene/worldMap/buttonMap.h"
#include "ui/scene/worldMap/heroVisitItem.h"

constexpr int MAPS_OF_CHAPTER = 10;
constexpr int chapterOf(int mapId) { return mapId > GUIDE_MAP ? 1 : (mapId - 1) / MAPS_OF_CHAPTER + 1; }

// The maps of one chapter in their places, and the heroes who are on the road.
class MapAreaLayer final : public View {
public:
    explicit MapAreaLayer(std::function<void(int mapId)> chosen);

    void update();  // for how far the player has come; selects the map that he is on
    void updataHero(const std::vector<GC_VisitHero_ListMessage::Visitor>&);
    void removePopMenu(const DisplayObject* clicked);  // unless that belongs to it
    void clear();

private:
    void showChapter(int chapter);
    const std::function<void(int)> _chosen;
    TabGroup<ButtonMap> _maps;
    int _selectedMapId = 0;
    const Ref<Container> _places = make<Container>(), _visitors = make<Container>();
    Ref<PageButton> _chapters;
};
