/*
 * Asks the server which activity has the bonus, shows the answer on one icon of the activity
 * board, and asks again when its time runs out. The reply to ask comes to update, which sets
 * picture, tooltip and target and starts the timer for the next ask. open follows the target kept
 * from the last reply. _next holds the wait between two requests, so both ask and update end it
 * before going on.
 */
#include "ui/face/dailyBonus.h"

#include "base/clock.h"
#include "com/zolt/frame.h"
#include "com/zolt/manager/resourceManager.h"
#include "data/dailyBonus.h"
#include "globals/constObject.h"
#include "globals/globalVarData.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/gate.h"
#include "manager/link/home.h"
#include "manager/link/lord.h"
#include "manager/link/shops.h"
#include "manager/tooltipManager.h"
#include "net/message/randomAct.h"
#include "net/occasion.h"
#include "net/serviceManager.h"
#include "ui/face/activityBoard.h"
#include "ui/kit/replyTo.h"
#include "ui/scene/sceneManager.h"
#include "util/horseUtil.h"

namespace {

constexpr int ICON = 27;

void toHorses() {
    if (Gate{.wave = 602, .notice = Gate::tip, .key = "horse_open_wave"}.pass()) LinkManager::toHorseScene();
}
void toHorseRace() {
    if (Gate{.wave = ConstObject.gambleHorseOpenWave, .notice = Gate::tip, .key = "gambleHorse_open"}.pass())
        LinkManager::toGambleHorsePanel();
}
void toElements() {
    // While zhuGongOpen is false the gate gets the largest int as its wave, a number out of reach
    // in play; otherwise it gets 303.
    const int wave = GlobalVarData.zhuGongOpen ? 303 : std::numeric_limits<int>::max();
    if (Gate{.wave = wave, .notice = Gate::tip, .key = "wuxingopentips"}.pass()) LinkManager::toWuXingPanel();
}
void toWorldMap() { SceneManager::enter(SceneType.WORLD_MAP); }

struct Bonus {
    std::string_view picture;
    void (*go)();
};
// The position is the key: activity id 1 picks the first entry and id 7 the last. An entry put in
// between would shift the ids after it.
const Bonus BONUSES[]{{"face_taxCritIcon", LinkManager::toTax},
                      {"face_horseCritIcon", toHorses},
                      {"face_horseMatchCritIcon", toHorseRace},
                      {"face_wuxingCritIcon", toElements},
                      {"face_vipCritIcon", [] { LinkManager::toVip(true); }},
                      {"face_wineCritIcon", toWorldMap},
                      {"face_expCritIcon", toWorldMap}};
// Ids count from 1, so 0, negative ids and those past the table, such as 8, give null instead of
// reading outside it.
const Bonus* bonusOf(int id) { return id >= 1 && id <= int(std::size(BONUSES)) ? &BONUSES[id - 1] : nullptr; }

class DailyBonus final : public Counted {
public:
    void ask() {
        _next.end();
        const FollowUp::Refused refused = [this](int feedback) {
            constexpr double PAUSE = 60'000;
            // Other refusals set no timer here, so after them the cycle rests until askDailyBonus
            // is called again.
            if (feedback == Feedback::LOST)
                after(_next, PAUSE, [this] { ask(); });  // or the cycle would end with a lost answer
        };
        unprompted([&] { send(CG_RandomAct_InfoMessage{}, wholeRun(), {.refused = refused}); });
    }
    void open() const {
        if (_bonus) _bonus->go();
    }
    void update(const GC_RandomAct_InfoMessage& now) {
        const auto* const row = dailyCritActivityData().find(now.activityId);
        const auto* const bonus = bonusOf(now.activityId);
        // Without a row in the activity table the icon leads nowhere and its tooltip is empty,
        // though an id from 1 to 7 still changes the picture.
        _bonus = row ? bonus : nullptr;
        const auto icon = shell<ActivityBoard>().icon(ICON);
        // The cast is unchecked, so what the board keeps under ICON has to be a Button.
        if (bonus) static_cast<Button&>(*icon).resetBgBitmapData({ResourceManager::getBitmapData(bonus->picture)});
        TooltipManager::addTooltip(*icon, row ? row->description : "", 150);
        // Not all players at once, and never without a pause.
        const double seconds = std::max(1.0, now.seconds + std::floor(randomNumber() * 2));
        _next.end();
        dueIn(_next, seconds * 1000, [this] { ask(); });
    }

private:
    const Bonus* _bonus = nullptr;  // today's, if the table has it
    Life _next;
};
const ReplyTo<&DailyBonus::update> onBonus;

}  // namespace

void askDailyBonus() { shell<DailyBonus>().ask(); }
void openDailyBonus() { shell<DailyBonus>().open(); }
