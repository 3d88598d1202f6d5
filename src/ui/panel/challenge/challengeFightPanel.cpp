/*
 * Shows the fights of one challenge side by side and moves on to the result when the last has
 * ended. The message is stored first, then the assets of the player's heroes are loaded, and only
 * then are the layers built and started. Each layer reports its end to oneEnded, which counts down
 * _running. The skip button ends the layers through the same path, so both ways lead to the same
 * finish.
 */
#include "manager/link/fights.h"
#include "ui/common/loadRun.h"
#include "ui/kit/window.h"
#include "ui/panel/challenge/challengeFightLayer.h"
#include "ui/scene/pvp/fighter.h"
#include "ui/scene/pvp/skipButton.h"

namespace {

using Challenge = GC_ContestHeroAct_FightMessage;

// Fights beyond this number get no layer, but the result window still receives the whole
// challenge.
constexpr size_t PLACES = 13;

// Fight 4 falls in column 1, second from the top: x = 180, y = 48 + 146 = 194. The last place must
// return early, since 12 / 3 = 4 lies past the end of COLUMNS.
Point placeOf(size_t fight) {  // four columns of three, of which the inner ones stand higher, and one in the middle
    constexpr double COLUMNS[]{30, 180, 480, 630};
    if (fight == PLACES - 1) return {330, 200};
    const size_t column = fight / 3;
    return {COLUMNS[column], (column == 1 || column == 2 ? 48 : 72) + 146.0 * double(fight % 3)};
}

// All fights of a challenge at once.
class ChallengeFightPanel final : public BasePanel, public Shows<Challenge> {
public:
    ChallengeFightPanel()
        : BasePanel({.panelId = 350,
                     .isMask = true,
                     .isPopType = true,
                     .size = {800, 540},
                     .picture = "panel_bg",
                     .title = "select_title",
                     .close = {""}}) {}

    // Only the player's side is loaded, because a layer draws no enemy figure.
    void show(Challenge challenge) override {
        _challenge = std::move(challenge);
        std::vector<Fighter> own;
        for (const auto& fight : _challenge.fights)
            if (!fight.myHerobeanShow.empty()) own.emplace_back(fight.myHerobeanShow.front());
        LoadRun::loadPvpAssets(shown, 0, getFightHeroList(own), [this] { updata(); });
    }
    void clear() override {
        _content->removeChildren();
        _layers.clear();
        _skip = {};
    }

private:
    void initChildUI() override {
        picture("challengefight_bg", {20, 40}, {760, 480});
        _content = put(make<View>(), {});
    }
    void updata() {
        // Layers of an earlier challenge go first, or the new ones would lie on top of them.
        clear();
        for (size_t i = 0; i < std::min(_challenge.fights.size(), PLACES); ++i)
            _layers.push_back(_content->put(
                make<ChallengeFightLayer>(int(i), _challenge.fights[i], [this] { oneEnded(); }), placeOf(i)));
        _skip = _content->put(make<SkipButton>([this] {
                                  for (const auto& layer : _layers) layer->jumpEnd();
                              }),
                              {0, 460});
        centreAcross(*_skip);
        // One more than there are layers: 13 fights start at 14. The extra one is given back after
        // the loop, so a fight that ends inside play can't finish the challenge while others have
        // yet to start.
        _running = _layers.size() + 1;
        for (const auto& layer : _layers) layer->play();
        oneEnded();  // a challenge without fights is over at once
    }
    void oneEnded() {
        if (--_running) return;
        _skip->visible = false;
        after(shown, 1500, [this] { LinkManager::toChallengeResultPanel(_challenge); });
    }

    Challenge _challenge;
    Ref<View> _content;
    std::vector<Ref<ChallengeFightLayer>> _layers;
    Ref<SkipButton> _skip;
    size_t _running = 0;
};
const PanelEntry<ChallengeFightPanel> entry{"challengeFightPanel", HERO_CHALLENGE};

}  // namespace
