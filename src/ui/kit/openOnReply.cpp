#include "ui/kit/openOnReply.h"

#include <map>

#include "com/zolt/events/eventManager.h"
#include "com/zolt/events/gameEvent.h"
#include "com/zolt/frame.h"
#include "manager/link/linkWorld.h"
#include "ui/common/moduleLoading.h"
#include "ui/common/newGuide.h"
#include "ui/kit/pollWhile.h"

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

private:
    Life _life;
};

bool takeWish(uint32_t panelId) {
    const auto wish = shell<Awaited>().windows.extract(panelId);
    return wish && wish.mapped();
}

constexpr double PAUSE = 1000;
LifeToken played;  // a game in a window

bool isBusy() {
    using namespace scenes;
    constexpr std::array REPLAYS{PVP_BATTLE,           FIGHT_3V3,
                                 BUDOKAI_BATTLE_SCENE, SOLDIERBATTLE_SCENE,
                                 GUILDWAR_FIGHT_SCENE, UNION_WAR_FIGHT_SCENE,
                                 UNION_WAR_ARMY_SCENE};
    constexpr std::array GAMES{ZHUGONG_BATTLE_SCENE, CIVILIZATION_SCENE, EAT_CHICKEN_SCENE, MONEY_TREE_SCENE,
                               CATCH_TREASURE_SCENE};
    return played || shows(UNITS_FIGHT) || shows(REPLAYS) || shows(GAMES) || ModuleLoading::running();
}

struct Offers : Counted {
    std::map<uint32_t, Call> open;  // by their windows, until he has closed them
    PollWhile turn{PAUSE, [this] { next(); }};

    void next() {
        constexpr uint32_t CHAT = 175;  // it may stay open all day
        const auto isInTheWay = [](uint32_t id) { return id != CHAT && isOpen(id); };
        if (open.empty()) return turn.stop();
        if (isBusy() || NewGuide::getInstance().isOpen()) return;  // or it would cover what an arrow points at
        if (std::ranges::none_of(UIManager::openedIds(), isInTheWay)) Call(open.begin()->second)();
    }
};

}  // namespace

void occupy(Life& game) { played = game.token(); }

void whenFree(Life& life, const Call& call) {
    if (!isBusy()) return call();
    after(life, PAUSE, [&life, call] { whenFree(life, call); });
}

void offer(uint32_t panelId, const Call& open) {
    if (Occasion.isAnew && !isOffered(panelId)) return;  // he has closed it since
    auto& offers = shell<Offers>();
    offers.open[panelId] = open;
    if (isOpen(panelId)) return open();
    offers.next();
    offers.turn.holds(wholeRun());
}
bool isOffered(uint32_t panelId) { return shell<Offers>().open.contains(panelId); }
void endOffer(uint32_t panelId) { shell<Offers>().open.erase(panelId); }

void awaitWindow(uint32_t panelId) { shell<Awaited>().windows[panelId] = sceneLife().token(); }

void openOnReply(BasePanel& window, const ReplyOpens& how, Call fill) {
    const bool awaited = takeWish(window.panelId);
    if (window.isOpened) return fill();
    if (!awaited) return;
    linkWorld().load(PackageSet::none, how.load, [&window, fill = std::move(fill), scene = sceneLife().token()] {
        if (!scene) return;
        UIManager::openPanel(window);
        fill();
    });
}
