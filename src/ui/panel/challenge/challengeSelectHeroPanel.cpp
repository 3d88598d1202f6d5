/*
 * Lets the player choose heroes against a shown list of enemies and sends the choice as a
 * challenge. The enemies arrive by message, which also fills the picker and opens the way for one
 * challenge. The picker's callback leads to confirm, which asks first and then sends. The answer
 * with the fights is taken by a free function and goes straight on to the fight window.
 */
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "net/message/heroChallenge.h"
#include "ui/kit/ask.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/heroPicker.h"
#include "ui/kit/window.h"
#include "util/heroUtil.h"

namespace {

constexpr int HEROES = 12;

class ChallengeHeroItem final : public View {
public:
    ChallengeHeroItem() {
        picture("select_nameBg", {}, {130, 28});
        _number = put(make<DigitSlot>("challenge", DigitSlot::Align::middle), {17, 4});
        _name = text({.at = {30, 5}, .width = 98, .size = 11, .align = "center", .leading = 0});
    }
    // Places count from 0 and are shown from 1. A hero without a template gets question marks for
    // a name.
    void update(int heroCode, int place) {
        const HeroRef hero = HeroUtil::getHeroItem({}, heroCode);  // he may be an upgraded one
        _number->show(place + 1);
        _name->mytext(hero->hasTemplate() ? hero->name : "???");
        // Measured after the text is set, as the height depends on its lines: a text 20 high goes
        // to y = 2, and one 30 high to y = -3.
        _name->y = MIDDLE - _name->textHeight() / 2;
    }
    void clear() {
        _number->removeChildren();
        _name->mytext("");
    }

private:
    static constexpr double MIDDLE = 12;  // a long name has two lines
    Ref<DigitSlot> _number;
    Ref<GameTextField> _name;
};

// Who is to meet whom.
class ChallengeSelectHeroPanel final : public BasePanel {
public:
    ChallengeSelectHeroPanel()
        : BasePanel(
              {.panelId = 348, .isMask = true, .size = {610, 520}, .picture = "panel_bg", .title = "select_title"}) {}

    void update(const GC_ContestHeroAct_Fight_StartMessage& enemy) {
        _enemies->show(enemy.heroCodes);
        _picker->show({UserData.hero, HEROES});
        // New enemies mean a new challenge, so the lock left by the last one is lifted. It isn't
        // lifted in clear.
        _hasChallenged = false;
    }
    void clear() override {
        _enemies->show(std::vector<int>());
        _picker->clear();
    }

private:
    void initChildUI() override {
        constexpr GridLines FRAME{12, 12, 13, 13};
        stretched("select_contentBg1", FRAME, {26, 44, 558, 138});
        stretched("select_contentBg1", FRAME, {26, 188, 558, 310});
        picture("select_contentBg", {36, 72}, {538, 4});
        picture("select_enemyHero", {38, 48}, {110, 22});
        picture("select_myHeroWord", {38, 193}, {110, 22});
        // Four columns of three rows give the twelve cells that HEROES also counts.
        _enemies = put(make<PagedCells<ChallengeHeroItem>>(
                           CellGrid{.columns = 4, .rows = 3, .step = {135, 32}, .empty = EmptyCell::cleared}),
                       {38, 80});
        _picker = put(make<HeroPicker>([this] { confirm(); }, 2), {40, 220});
    }
    void confirm() {  // one selection, one challenge
        if (_hasChallenged) return;
        // The chosen heroes are copied when the question is put, so the challenge carries the
        // choice as it stood then. The lock is set only on consent, and a player who declines can
        // try again.
        confirmThen(shown, getString("challenge_sure"), [this, ids = _picker->chosen()] {
            _hasChallenged = true;
            // A refusal lifts the lock, so the same selection can be sent once more.
            const auto refused = [this](int feedback) {
                _hasChallenged = false;
                if (feedback == Feedback::LOST) closePanel();  // the next may cost, which the window before it names
            };
            send(CG_ContestHeroAct_FightMessage{ids}, shown, {.refused = refused});
        });
    }

    bool _hasChallenged = false;

    Ref<PagedCells<ChallengeHeroItem>> _enemies;
    Ref<HeroPicker> _picker;
};
const PanelEntry<ChallengeSelectHeroPanel> entry{"challengeSelectHeroPanel", HERO_CHALLENGE};
const ReplyTo<&ChallengeSelectHeroPanel::update> onEnemies;

void showFights(const GC_ContestHeroAct_FightMessage& challenge) { LinkManager::toChallengeFightPanel(challenge); }
const GoOnReply<&showFights> onFights;

}  // namespace
