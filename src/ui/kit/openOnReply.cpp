#include "ui/kit/openOnReply.h"

#include <map>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "com/zolt/frame.h"
#include "globals/userData.h"
#include "manager/link/linkWorld.h"
#include "ui/common/moduleLoading.h"

namespace {

bool closesOthers(uint32_t panelId) {
    const auto* const window = UIManager::getPanelByID(panelId);
    return window && !window->isPopType;
}

struct Awaited : Counted {
    Awaited() {  // who opens another window meanwhile has changed his mind
        EventManager::addEventListener(GameEvent::PANEL_OPENED, _life, [this](Event& event) {
            if (!closesOthers(std::any_cast<uint32_t>(event.data))) return;
            std::erase_if(windows, [](const auto& wish) { return closesOthers(wish.first); });
        });
    }
    std::map<uint32_t, LifeToken> windows;  // each with the scene that it was asked for in
    std::map<uint32_t, Life> offers;        // of windows that wait: the newest counts

private:
    Life _life;
};

bool takeWish(uint32_t panelId) {
    const auto wish = shell<Awaited>().windows.extract(panelId);
    return wish && wish.mapped();
}

bool isFree() {
    constexpr uint32_t CHAT = 175;  // it may stay open all day
    const auto isInTheWay = [](uint32_t id) { return id != CHAT && isOpen(id); };
    return mayOpenUnasked() && !ModuleLoading::running() && std::ranges::none_of(UIManager::openedIds(), isInTheWay);
}

void onceThat(bool (*holds)(), const Call& open, Life& life = wholeRun()) {
    constexpr double PAUSE = 1000;
    if (holds()) return open();
    after(life, PAUSE, [=, &life] { onceThat(holds, open, life); });
}

}  // namespace

bool mayOpenUnasked() {
    using namespace scenes;
    constexpr std::array REPLAYS{PVP_BATTLE, FIGHT_3V3, BUDOKAI_BATTLE_SCENE, ZHUGONG_BATTLE_SCENE};
    constexpr std::array GAMES{EAT_CHICKEN_SCENE, MONEY_TREE_SCENE, CATCH_TREASURE_SCENE};
    return !UserData.isInPve && !shows(SORTED_IN_BATTLE) && !shows(REPLAYS) && !shows(GAMES);
}

void afterBattle(const Call& open) { onceThat(mayOpenUnasked, open); }
void whenFree(const Call& open) { onceThat(isFree, open); }

void awaitWindow(uint32_t panelId) { shell<Awaited>().windows[panelId] = sceneLife().token(); }

void openOnReply(BasePanel& window, const ReplyOpens& how, Call fill) {
    const bool awaited = takeWish(window.panelId);
    if (window.isOpened) return fill();
    if (!awaited && !how.unasked) return;
    const auto may = window.isPopType ? mayOpenUnasked : isFree;
    if (!awaited && !may()) {
        Life& offer = shell<Awaited>().offers[window.panelId];
        offer.end();
        return onceThat(
            may, [=, &window] { openOnReply(window, how, fill); }, offer);
    }
    linkWorld().load(PackageSet::none, how.load, [&window, fill = std::move(fill), scene = sceneLife().token()] {
        if (!scene) return;
        UIManager::openPanel(window);
        fill();
    });
}
