#include "manager/link/equipment.h"

#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/autoTip.h"
#include "ui/common/loadRun.h"
#include "ui/common/newGuide.h"
#include "ui/scene/sceneManager.h"
#include "vo/heroVo.h"
#include "vo/legendVo.h"

void LinkManager::equipToStrong(Long equipId, int page, int tab) {
    Link{.panel = 9, .centre = false}.go(given(tab, equipId, page), [] {
        if (auto& guide = NewGuide::getInstance(); guide.equipStrongGuide) guide.nextGuide();
    });
}

void LinkManager::toLegendMainScene(Long heroId) {
    Link{.load = LEGEND}.then([heroId] {
        std::vector<HeroRef> wearers;
        std::vector<int> codes;
        for (const auto& hero : UserData.hero)
            if (hero->grade >= HeroGrade::HOLY) {
                wearers.push_back(hero);
                codes.push_back(hero->heroCode);
            }
        if (wearers.empty()) return AutoTip::alert("Cần có Thánh tướng để sử dụng tính năng này!");
        LoadRun::loadHeroMC(sceneLife(), codes, [=] {
            const int before = SceneType.curType;  // the scene's way back
            Link{.scene = SceneType.LEGEND_MAIN_SCENE}(wearers, heroId, before);
        });
    });
}

// These windows open with a question; the legend screens send the same requests with other numbers to act.
void LinkManager::toLegendLevelUpPanel(const LegendVo& item) {
    Link{.load = LEGEND, .panel = 761}.then([id = item.id] { ask(4314, 0, id); });
}
void LinkManager::toLegendStarLvPanel(const LegendVo& item) {
    Link{.load = LEGEND, .panel = 762}.then([id = item.id] { ask(4316, 0, id); });
}
void LinkManager::toLegendEngravePanel(const LegendVo& item) {
    Link{.load = LEGEND, .panel = 763}.then([id = item.id] { ask(4320, 0, id, 0); });
}
void LinkManager::tolegendInscriptionPanel(int index, const LegendVo& item) {
    Link{.load = LEGEND, .panel = 768}.then([index, id = item.id] { ask(4318, 0, index, id); });
}
