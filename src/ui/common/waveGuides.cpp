#include "ui/common/waveGuides.h"

#include <map>

#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "ui/common/newGuide.h"
#include "ui/panel/introPages.h"
#include "ui/uiManager.h"

namespace {

constexpr int LAST_GUIDED_WAVE = 35, GUIDE_OVER = 50;

struct SideGuide {
    bool NewGuide::*flag = nullptr;
    int step = 0;                  // 0: the screens lead on themselves
    int introKind = 0, image = 0;  // the page before it; 0: none
};
const std::map<int, SideGuide> SIDE_GUIDES{{10, {&NewGuide::equipStrongGuide, GuideStep::STRENGTHENING, 2, 2}},
                                           {11, {&NewGuide::turnBirth, GuideStep::TRAIT_UP}},
                                           {12, {&NewGuide::trainGuide, GuideStep::TRAINING, 2, 1}},
                                           {13, {nullptr, 0, 1, 9}},
                                           {14, {&NewGuide::taxGuide, GuideStep::TAX, 2, 3}},
                                           {16, {&NewGuide::fujiGuide, 0, 2, 5}},
                                           {19, {nullptr, 0, 1, 9}},
                                           {22, {&NewGuide::pvpGuide, GuideStep::LINE_UP}},
                                           {35, {&NewGuide::turnBirth, GuideStep::TRAIT_UP}}};

void start(const SideGuide& guide) {
    if (!guide.flag) return;
    auto& overlay = NewGuide::getInstance();
    UIManager::clear();
    overlay.endSideGuides();
    overlay.*guide.flag = true;
    if (guide.step) overlay.toStepGuide(guide.step, 0, true);  // whatever an earlier one left
}

void guide(int wave) {
    const auto found = SIDE_GUIDES.find(wave);
    if (found == SIDE_GUIDES.end()) return;
    const SideGuide& guide = found->second;
    if (!guide.introKind) return start(guide);
    showGuideIntro(guide.introKind, guide.image, [guide] { start(guide); });
}

void announce(int wave) {
    if (wave == ConstantType.zhuGongOpenWave() && GlobalVarData.zhuGongOpen) announceFeature(Feature::ZHUGONG);
    if (wave == ConstantType.WUXING_OPEN_WAVE && GlobalVarData.zhuGongOpen) announceFeature(Feature::WUXING);
    static const std::map<int, Feature> features{{122, Feature::JINGJICHANG}, {123, Feature::JINLANTING},
                                                 {402, Feature::BAGUALU},     {602, Feature::MACHANG},
                                                 {603, Feature::PANLONGZHEN}, {802, Feature::MINGJU}};
    if (const auto feature = features.find(wave); feature != features.end()) announceFeature(feature->second);
}

}  // namespace

void WaveUtil::trigger() {
    const int wave = UserData.maxWaveId;
    if (wave > LAST_GUIDED_WAVE)
        announce(wave);
    else if (UserData.newGuidIndex < GUIDE_OVER)
        guide(wave);
}
