#pragma once
#include "ui/kit/scene.h"

class Button;
class CopyLayer;
class MapAreaLayer;
class SWFLoader;
class WaveLayer;
class WaveStarShowLayer;
struct GC_DieWarListMessage;
struct GC_VisitHero_ListMessage;
struct GC_WarStarInfoMessage;
struct MapTemplateData;

// Where the player picks the next wave of the campaign: the maps of a chapter, and the waves of one of them.
class WorldMapScene final : public Scene {
public:
    WorldMapScene();
    ~WorldMapScene() override;
    void enter() override;
    void exit() override;

    int selectedMapId() const { return _selectedMapId; }
    int selectedWaveId() const { return _selectedWaveId; }
    void enterMainScene();  // home, with that wave set

    void showStars(const GC_WarStarInfoMessage&);
    void updataVisitList(const GC_VisitHero_ListMessage&);
    void updateDieWarList(const GC_DieWarListMessage&);

private:
    void build();
    void buildSide();
    void arrive();
    void showNews();
    void newsShown(bool newMap);
    void selectMap(int mapId);
    size_t openedWaves(int mapId) const;
    size_t wavesBefore() const;
    void gateDungeon();
    void selectWave(size_t place);

    int _selectedMapId = 1, _selectedWaveId = 1;
    const MapTemplateData* _map = nullptr;  // the one whose waves are shown: also a part of the first map

    const Ref<Image> _bg = make<Image>();
    const Ref<View> _content = make<View>(), _news = make<View>();
    Ref<SWFLoader> _ambience;
    Ref<MapAreaLayer> _mapAreaLayer;
    Ref<WaveLayer> _waveLayer;
    Ref<CopyLayer> _copyLayer;  // null where the platform has none
    Ref<WaveStarShowLayer> _waveStarShowLayer;
    Ref<Button> _refresh;  // invites other visitors, for gold
};
