/*
 * Puts the helpers of the current wave on the battlefield and takes them away again with their
 * closing words. addHelpHero() hands the wave's row to the Help in the shell, which sets a timer
 * for each tower; place() then fills the cell and speak() sets timers for the words. Timers and
 * listeners hang on one Life, _fight, and the filled cells are kept in _placed, so end() can undo
 * a fight at whatever point it has reached.
 */
#include "ui/common/helpHeroes.h"

#include "com/zolt/frame.h"
#include "com/zolt/utils/gameTimeout.h"
#include "data/guideHero.h"
#include "globals/constObject.h"
#include "globals/guideLimits.h"
#include "globals/userData.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/shell.h"
#include "ui/map/battlefield.h"
#include "ui/map/popChatManager.h"
#include "ui/panel/alertNotice.h"
#include "ui/units/tower.h"
#include "ui/units/unitsManager.h"
#include "util/heroBuilders.h"

namespace {

constexpr int TRAIT = 4;

const NewGuideHelpHeroTempData* helpOfWave() { return newGuideHelpHeroData().find(UserData.curWaveId); }
GridPoint cellOf(const NewGuideTower& tower) { return {int(tower.x), int(tower.y)}; }

class Help final : public Counted {
public:
    // Ends an earlier fight first, so its timers and towers do not mix with the new ones. The
    // callbacks hold references into help.towerList, so the row has to outlive _fight.
    void start(const NewGuideHelpHeroTempData& help) {
        end();
        _running = &help;
        for (const auto& tower : help.towerList) after(_fight, tower.time, [this, &tower] { place(tower); });
    }
    const NewGuideHelpHeroTempData* end() {  // also of those still to come; null: there was none
        _fight.end();
        // Only cells that place() has filled are listed, so a tower that stood there before stays.
        // The list is emptied before the first removal.
        for (const GridPoint cell : std::exchange(_placed, {})) UnitsManager::removeTower(cell);
        return std::exchange(_running, nullptr);
    }

private:
    void place(const NewGuideTower& tower) {
        const GridPoint cell = cellOf(tower);
        // An occupied cell keeps its tower, and the words are then spoken from that one.
        if (UnitsManager::towerAt(cell)) return speak(tower);
        const auto clip =
            playOnce(_fight, {"ShowHeroMc", "newGuideSkill"},
                     ClipShow{.at = Point{ConstObject.gridWidth() * tower.x, ConstObject.gridHeight * tower.y},
                              .parent = battlefield().unitLayer.get(),
                              .endEvent = "showHeroEnd"});
        if (!clip) return;
        // The tower appears at the clip's own event and not when the clip is made. If the fight
        // ends before that, nothing is placed.
        clip->on("showHeroStart", _fight, [this, &tower, cell] {
            const auto hero = HeroUtil::getHeroVo(tower.heroCode, tower.heroLV);
            hero->trait = TRAIT;
            hero->invalidateAttri();
            hero->invalidateAttack();
            // The tower comes before the hero, who is put on whatever stands in that cell.
            UnitsManager::addTower(tower.towerId, cell);
            UnitsManager::addHeroToTower(hero, cell);
            _placed.push_back(cell);
            speak(tower);
        });
    }

    void speak(const NewGuideTower& tower) {
        for (const auto& line : tower.talkStr)
            GameIndexTimeout::setTimeout(
                _fight,
                [&tower, &line] {
                    // Looked up again when the words are due, because the tower may have gone
                    // since; the words are then dropped.
                    if (auto* const speaker = UnitsManager::towerAt(cellOf(tower)))
                        PopChatManager::addChat(*speaker, {speaker->width() / 2, -speaker->height()}, line.word);
                },
                line.time - tower.time);
    }

    const NewGuideHelpHeroTempData* _running = nullptr;
    std::vector<GridPoint> _placed;
    Life _fight;
};

}  // namespace

bool HelpHeroes::hasHeroHelp() {
    return UserData.maxWaveId <= std::min(GuideLimits.MAX_HERO_GUIDE_WAVE, GuideLimits.LAST_HELPED_WAVE) &&
           helpOfWave();
}

void HelpHeroes::addHelpHero() {
    if (const auto* help = helpOfWave()) shell<Help>().start(*help);
}

void HelpHeroes::removeTowerAndHero(Call then) {
    const auto* help = shell<Help>().end();
    // A copy, so that dropping and sorting lines leaves the table's row as it was.
    auto lines = help ? help->endTalkList : std::vector<NewGuideHelpHeroTempData::EndTalk>();
    std::erase_if(lines, [](const auto& line) { return line.word.empty(); });  // nobody would close them
    // Without a row or without words there is no notice to wait for, so the caller goes on at
    // once.
    if (lines.empty()) {
        if (then) then();
        return;
    }
    std::ranges::stable_sort(lines, {}, &NewGuideHelpHeroTempData::EndTalk::order);
    for (const auto& line : lines) AlertNoticeGuide::show(line.word, line.code, -1, then);
}
