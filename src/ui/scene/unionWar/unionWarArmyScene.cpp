/*
 * Plays a city war battle as a show in three phases. show() lets the vanguards march up and hands
 * the battle to the duels; showVanguardResult takes it back, and then chariots and soldiers clash
 * here. Each clash deals a ready list of blows on a timer, and its end callback leads on to the
 * result and the next phase. Who has won is read from the battle message and not worked out from
 * the blows. The steps share _battle and _clash, so setUp has to run before anything else.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/utils/gameTimer.h"
#include "data/cityWar.h"
#include "manager/link/guild.h"
#include "manager/link/home.h"
#include "runtime/html.h"
#include "ui/common/loadRun.h"
#include "ui/kit/sequence.h"
#include "ui/kit/window.h"
#include "ui/panel/msWar/msWarFightResultPanel.h"
#include "ui/scene/pvp/skipButton.h"
#include "ui/scene/unionWar/cityWarBattle.h"
#include "ui/scene/unionWar/warShow.h"
#include "ui/scene/warScene.h"

namespace {

constexpr std::string_view EFFECTS = "UnionWarFightEffect";

double middle() { return Global.GAME_WIDTH() / 2.0; }
// The own side stands left of the middle. On a stage 1000 wide, a distance of 130 gives x = 370
// for the own side and 630 for the enemy.
double across(bool isOwn, double fromMiddle) { return middle() + (isOwn ? -fromMiddle : fromMiddle); }

// Two chariots or two armies that take turns at each other.
class UnionWarClash final : public View {
public:
    UnionWarClash(std::string_view symbol, std::array<double, 2> hp, std::array<std::string, 2> captions) {
        for (size_t side = 0; side < 2; ++side)
            _sides[side] = put(make<WarShowFighter>(Symbol{symbol, EFFECTS}, side == 0, captions[side], hp[side]),
                               {across(side == 0, 130), 370});
    }
    // Deals one blow at each tick and ends on the tick after the last, so three blows take four
    // ticks and an empty list ends at the first. _next is not set back, so a clash serves for a
    // single fight.
    void startFight(std::vector<CityWarBlow> blows, double pace, Call end) {
        _blows = std::move(blows);
        _end = std::move(end);
        _timer.delay = pace;
        _timer.start(_life, [this] {
            if (_next < _blows.size())
                deal();
            else
                endWarHandler();
        });
    }
    // Called by the last tick or by the skip button. The blows that are left are dealt at once, so
    // a skipped fight leaves both sides with the same losses as a watched one.
    void endWarHandler() {
        _timer.reset();
        while (_next < _blows.size()) deal();
        // The callback is moved out before it runs, so it runs only once even if this method is
        // called again.
        if (const Call end = std::exchange(_end, {})) end();
    }

private:
    void deal() {
        const CityWarBlow& blow = _blows[_next++];
        const bool isOwn = blow.side == FightSide::OWN;
        // Index 0 is the own side, hence the negation: for an own blow _sides[0] strikes and
        // _sides[1] suffers.
        _sides[!isOwn]->strike();
        _sides[isOwn]->suffer(blow.harm);
    }
    std::array<Ref<WarShowFighter>, 2> _sides;
    std::vector<CityWarBlow> _blows;
    size_t _next = 0;
    Call _end;
    GameTimer _timer{0};
    Life _life;
};

// The show of a battle: the vanguards march to their duels, then chariots and soldiers fight here.
class UnionWarArmyScene final : public WarScene, public Shows<CityWarBattle> {
public:
    void enter() override {
        showBackdrop({"pvp_unionWarArmy1", "pvpMap/unionWarArmy1.jpg"});
        lightFires();
        // The children are made on the first entry only and kept by clear(); later entries just
        // renew the backdrop and the fires.
        if (_title) return;
        _dust = clip({"UnionWarBgEffect", "unionWarBgEffect"}, {middle(), 330});
        showDust(false);
        // The order of these calls is the order of drawing: the field lies above the dust and
        // below the board, title, reports and skip button.
        _field = put(make<View>(), {});
        _board = put(make<View>(), {});
        _title = put(make<WarShowTitle>(), {});
        _reports = put(make<WarShowReports>(), {});
        _skip = put(make<SkipButton>([this] {
                        _skip->visible = false;
                        if (_clash) _clash->endWarHandler();
                    }),
                    {Global.GAME_WIDTH() - 170.0, 540});
        _skip->visible = false;
    }
    // Removes what one battle has added but keeps the layers themselves, because enter() does not
    // make them again.
    void clear() override {
        removeChild(std::exchange(_clash, {}));
        _field->removeChildren();
        _board->removeChildren();
        _reports->clear();
        _skip->visible = false;
        showDust(false);
        clearFires();
    }

    // The times belong together: the march starts at 5000 and lasts 3 seconds, so it is over at
    // 8000, when the duels take the battle. A change to one needs a change to the others.
    void show(CityWarBattle battle) override {
        setUp(battle);
        for (const bool isOwn : {true, false})
            for (size_t slot = 0; slot < battle->duels.size(); ++slot)
                if (const auto vanguard = addVanguard(isOwn, slot, 380))
                    after(current, 5000, [this, vanguard, isOwn] {
                        tween(current, *vanguard, 3, {.x = across(isOwn, 70), .ease = ease::linear});
                    });
        after(current, 8000, [battle] { replayVanguardDuels(battle); });
    }
    void showVanguardResult(const CityWarBattle& battle, const std::string& sentence) {
        setUp(battle);
        mark(WarPhase::vanguards, battle->vanguardResult);
        // One figure is placed for each duel: the own vanguard if the duel was won, otherwise the
        // enemy's.
        for (size_t slot = 0; slot < battle->duels.size(); ++slot)
            addVanguard(battle->duels[slot].iswin == PvpFightBean::WON, slot, 400);
        report(sentence);
        play(current,
             {waiting(2000), playing({"UnionWarCarScene", EFFECTS}, inWarCentre()), [this] { fightWithChariots(); }});
    }

private:
    void setUp(const CityWarBattle& battle) {
        _battle = battle;
        _title->setUnionName(battle->leftName, battle->rightName);
        // A city without a row keeps the backdrop already shown.
        if (const auto* const city = unionWarCity().find(battle->cityId))
            showBackdrop({"pvp_unionWarArmy1", substitute("pvpMap/unionWarArmy{0}.jpg", {city->fightBg})});
    }
    Ref<WarFigure> addVanguard(bool isOwn, size_t slot, double fromMiddle) {
        const auto& all = isOwn ? _battle->ownVanguards : _battle->enemyVanguards;
        // A side may have fewer vanguards than there are duels. The empty result is what show()
        // tests before it sets a figure marching.
        if (slot >= all.size()) return {};
        const auto figure =
            _field->put(make<WarFigure>(1, 90, substitute("{0} Lv{1}", {escapeHtml(all[slot].name), all[slot].level})),
                        {across(isOwn, fromMiddle), 220 + double(slot) * 120});
        // Mirrors only the first child, so that the enemy looks the other way while the rest of
        // the figure, with its caption, stays readable.
        if (!isOwn && figure->numChildren() > 1) figure->childAt(0)->scaleX *= -1;
        return figure;
    }

    void fightWithChariots() {
        showDust(true);
        const bool won = _battle->carWin == 1;
        clash(make<UnionWarClash>("UnionWarCar", std::array{_battle->ownCarHp.number(), _battle->enemyCarHp.number()},
                                  std::array{_battle->leftName, _battle->rightName}));
        _clash->startFight(_battle->carBlows, 500, [this, won] {
            _skip->visible = false;
            showWarWinner(current, WarPhase::chariots, guild(won), this, [this, won] { showCarResult(won); });
        });
    }
    void showCarResult(bool won) {
        mark(WarPhase::chariots, won ? FightSide::OWN : FightSide::ENEMY);
        // Names are escaped so that a character such as < is not read as markup in the sentence.
        report(substitute(getString("union_war_car_result"), {escapeHtml(guild(won)), escapeHtml(guild(!won))}));
        // The chariots stay in view for the pause and are removed before the soldiers' clash,
        // since clash() does not take the former one away.
        play(current, {waiting(1000), [this] { removeChild(std::exchange(_clash, {})); },
                       playing({"UnionWarSoldierScene", EFFECTS}, inWarCentre()), [this] { fightWithSoldiers(); }});
    }
    void fightWithSoldiers() {
        // The head counts serve as the hit points of the two armies: troops of 100 and 50 men make
        // 150.
        std::array<double, 2> men{};
        for (const auto& troop : _battle->ownTroops) men[0] += troop.num;
        for (const auto& troop : _battle->enemyTroops) men[1] += troop.num;
        const bool won = _battle->soldierResult == PvpFightBean::WON;
        clash(make<UnionWarClash>("UnionWarTroop", men, std::array{_battle->leftName, _battle->rightName}));
        _clash->startFight(_battle->soldierBlows, 300, [this, won] {
            showDust(false);
            _skip->visible = false;
            showWarWinner(current, WarPhase::soldiers, guild(won), nullptr, [this, won] { showSoldierResult(won); });
        });
    }
    void showSoldierResult(bool won) {
        const int winner = won ? FightSide::OWN : FightSide::ENEMY;
        const Symbol last =
            won ? Symbol{"SoldierWinMovie", "soldierWinEffect"} : Symbol{"soldierLoseMovie", "soldierLoseMovie"};
        mark(WarPhase::soldiers, winner);
        // Holds its own share of the battle and no pointer to the scene, so it does not depend on
        // _battle staying set.
        const Call tell = [winner, battle = _battle] {
            showWarFightResult({winner, battle->leftName, battle->rightName, "unionWarSoldier"},
                               [](const std::string&) {
                                   LinkManager::backToMainScene();
                                   LinkManager::toUnion();
                               });
        };
        // The closing effect has a domain of its own, which is loaded before it is played; only
        // after that does the result panel open, and closing it leads back to the guild.
        LoadRun::loadResources(current, {}, {std::string(last.domain)},
                               [this, last, tell] { playOnce(current, last, inWarCentre(), tell); });
    }

    void clash(const Ref<UnionWarClash>& fight) {
        // Puts the fight just above the field, so it covers the vanguards but stays below the
        // board and the skip button. Any former clash must be gone by now, because the assignment
        // drops the reference but not the child.
        addChildAt(_clash = fight, childIndex(*_field) + 1);
        _skip->visible = true;
    }
    const std::string& guild(bool own) const { return own ? _battle->leftName : _battle->rightName; }
    void report(const std::string& line) {
        _reports->addSelfReport(line);
        _reports->addUnionReport(line);
    }
    void mark(WarPhase phase, int winner) {
        // Phases count from 1, so the first name is left empty.
        constexpr std::string_view NAMES[]{"", "Tiên phong: ", "Chiến xa: ", "Binh sĩ: "};
        // A winner that is neither side is shown as a draw.
        const std::string outcome = winner == FightSide::OWN     ? Ink::gain("Thắng")
                                    : winner == FightSide::ENEMY ? Ink::lacking("Thua")
                                                                 : "Hòa";
        // The three plates start at -200, -64 and +72 from the middle. Each is 128 wide, which
        // leaves gaps of 8 and centres the row.
        const double x = middle() - 200 + (int(phase) - 1) * 136;
        _board->picture("unionWar_resultBg", {x, 54}, {128, 26});
        _board->text({.at = {x, 58}, .width = 128, .align = "center"})
            ->myHtmlText(labelValueHtml(NAMES[int(phase)], outcome));
    }
    void showDust(bool on) {
        _dust->visible = on;
        if (on)
            _dust->gotoAndPlay(1);
        else
            _dust->stop();
    }

    CityWarBattle _battle;
    Ref<Clip> _dust;
    Ref<View> _field, _board;
    Ref<WarShowTitle> _title;
    Ref<WarShowReports> _reports;
    Ref<UnionWarClash> _clash;
    Ref<SkipButton> _skip;
};

// The message is copied into shared ownership at once, because the scene is entered only after the
// first link has finished and the battle is then passed between two scenes.
void startShow(const GC_Alliance_challenge_reportMessage& report) {
    Link{.set = PackageSet::lords, .load = LinkManager::GUILD_WAR}.then(
        [battle = std::make_shared<const GC_Alliance_challenge_reportMessage>(report)] {
            Link{.set = PackageSet::pvpFight, .scene = SceneType.UNION_WAR_ARMY_SCENE}(battle);
        });
}

const SceneEntry<UnionWarArmyScene> entry{SceneType.UNION_WAR_ARMY_SCENE};
const GoOnReply<&startShow> onBattle;

}  // namespace

void showVanguardResult(const CityWarBattle& battle, const std::string& sentence) {
    enterScene<UnionWarArmyScene>().showVanguardResult(battle, sentence);
}
