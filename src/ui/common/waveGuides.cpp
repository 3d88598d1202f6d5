/*
 * Picks what to introduce from the player's best wave. Up to wave 35 a table of lessons decides,
 * and only while newGuidIndex is below 50; higher waves are matched against announcements of
 * features. A lesson may show an intro page first, whose callback then starts the guide. Lessons
 * are found by the exact wave number, so a wave without an entry passes silently.
 */
#include "ui/common/waveGuides.h"

#include <map>

#include "globals/constantType.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "ui/common/newGuide.h"
#include "ui/panel/introPages.h"
#include "ui/uiManager.h"

namespace {

// The first is the highest key in LESSONS. Since trigger sends higher waves to announce, a lesson
// for a later wave needs it raised too.
constexpr int LAST_GUIDED_WAVE = 35, GUIDE_OVER = 50;

struct Lesson {
    SideGuide guide = SideGuide::none;
    int step = 0;                  // 0: the screens lead on themselves
    int introKind = 0, image = 0;  // the page before it; 0: none
};
// Wave 10 shows page (2, 2), then starts its guide at STRENGTHENING; 13 shows a page alone; 22
// starts its guide without one.
const std::map<int, Lesson> LESSONS{{10, {SideGuide::equipStrongGuide, GuideStep::STRENGTHENING, 2, 2}},
                                    {11, {SideGuide::turnBirth, GuideStep::TRAIT_UP}},
                                    {12, {SideGuide::trainGuide, GuideStep::TRAINING, 2, 1}},
                                    {13, {SideGuide::none, 0, 1, 9}},
                                    {14, {SideGuide::taxGuide, GuideStep::TAX, 2, 3}},
                                    {16, {SideGuide::fujiGuide, 0, 2, 5}},
                                    {19, {SideGuide::none, 0, 1, 9}},
                                    {22, {SideGuide::pvpGuide, GuideStep::LINE_UP}},
                                    {35, {SideGuide::turnBirth, GuideStep::TRAIT_UP}}};

void start(const Lesson& lesson) {
    if (lesson.guide == SideGuide::none) return;
    if (lesson.step && !newGuide().find(lesson.step)) return;  // the tutorial's own lesson stays
    auto& overlay = NewGuide::getInstance();
    // Windows are cleared only after both checks above, so a lesson that is a page alone leaves
    // them open.
    UIManager::clear();
    overlay.sideGuide = lesson.guide;
    if (lesson.step) overlay.toStepGuide(lesson.step, 0, true);  // whatever an earlier one left
}

void teach(int wave) {
    const auto found = LESSONS.find(wave);
    if (found == LESSONS.end()) return;
    const Lesson& lesson = found->second;
    if (!lesson.introKind) return start(lesson);
    showGuideIntro(lesson.introKind, lesson.image, [lesson] { start(lesson); });
}

void announce(int wave) {
    // These checks don't exclude one another: a wave that meets several announces each.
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
        teach(wave);
}
