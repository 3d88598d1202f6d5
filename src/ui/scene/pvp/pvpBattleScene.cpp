/*
 * Plays a fight back from its finished record. showDuel enters the scene and hands the duel to
 * update, which builds the ground, the stage, both sides and the opening; when the opening is
 * over, begin starts the bouts. Events of the stage then grey the heads and lower the boss's bar,
 * until the end of the fight, natural or skipped, leads to the result after a pause. Banners come
 * by a reply of the server at any time. The handlers share _duel, _blood and _parts, where a null
 * part means that this type of fight has none.
 */
#include "ui/scene/pvp/pvpBattleScene.h"

#include <cmath>

#include "com/zolt/global/global.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "events/myEvent.h"
#include "globals/heroBossData.h"
#include "globals/pvpFight.h"
#include "globals/roleData.h"
#include "globals/userData.h"
#include "manager/tooltipManager.h"
#include "net/message/vexilList.h"
#include "ui/component/backButtton.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/bossWar/bossHpModule.h"
#include "ui/scene/bossWar/bossInBattleCanvas.h"
#include "ui/scene/pvp/duelOpening.h"
#include "ui/scene/pvp/duelResult.h"
#include "ui/scene/pvp/heroPvpBattleCanvas.h"
#include "ui/scene/pvp/pvpHeroFightLayer.h"
#include "ui/scene/pvp/skipButton.h"
#include "ui/scene/superBoss/superBossInBattleCanvas.h"
#include "util/fightGains.h"
#include "util/purse.h"

namespace {

constexpr uint32_t SKIP_LEVEL = 15;
constexpr double RESULT_AFTER = 1500;
constexpr size_t FOOD_DROPS = 6;  // that can be picked up in one fight

// A rank is shown only above 0. In the thousand tower the enemy's rank is set to 0, so his line
// stays empty whatever enemyRankIndex still holds.
std::string plateLine(const Duel& duel, int side) {
    const PvpFightBean& fight = duel.record;
    const bool isOwn = side == FightSide::OWN;
    const auto plates = fightKind(duel.type).plates;
    if (plates == FightKind::rates)
        return substitute("Tỉ lệ thắng {0}%",
                          {isOwn ? winRate(fight.win, fight.lose) : winRate(fight.enemyWin, fight.enemyLose)});
    const int enemyRank = duel.type == FightType::PVP_THOUSANDTOWER ? 0 : PvpFight.enemyRankIndex;
    const int rank = isOwn ? PvpFight.myRankIndex : enemyRank;
    return plates == FightKind::ranks && rank > 0 ? substitute("Hạng {0}", {rank}) : "";
}

// Replays one fight. All that stands on it is made for that fight.
class PvpBattleScene final : public Scene {
public:
    // Nothing to build yet: the duel arrives by update, after the scene has been entered.
    void enter() override {}
    void exit() override {
        // The flag falls as it is read, so leaving asks the server once for each time it was
        // raised.
        if (std::exchange(PvpFight.isUnbooked, false)) askWhatHeHas();
    }
    void clear() override {
        if (_parts.layer) _parts.layer->clear();
        // With the opening gone, banners that arrive after this are dropped by showBanners.
        _parts = {};
        _duel = {};
        removeChildren();
        TooltipManager::closeTip();
    }

    // Adds views and removes none, so clear must have run since the last duel. The order matters:
    // showWhatTheyBring writes into the opening and both sides, and so comes after them.
    void update(Duel duel) {
        _duel = std::move(duel);
        addGround();
        addStage();
        addOwnSide();
        addEnemySide();
        _parts.opening = put(make<DuelOpening>(), {});
        _parts.opening->visible = _duel.type != FightType::PVP_YEARMONSTER;
        showWhatTheyBring();
        _parts.opening->play(current, _duel, [this] { begin(); });
    }

    // Replies are matched by what was asked, not by their order. The enemy is compared with a
    // request built anew from the present duel, so a late answer about an earlier enemy is
    // ignored. The two checks are separate, because one reply can fit both sides.
    void takeBanners(const GC_Get_Vexillum_ListMessage& list, const CG_Get_Vexillum_ListMessage& asked) {
        std::vector<int> banners;
        for (const auto& banner : list.worn) banners.push_back(banner.codeId);
        if (asked.uid == UserData.uId) showBanners(FightSide::OWN, banners);
        const auto enemy = enemyBanners();
        if (kind().isPlayer && asked.uid == enemy.uid && asked.name == enemy.name)
            showBanners(FightSide::ENEMY, banners);
    }

private:
    const FightKind& kind() const { return fightKind(_duel.type); }
    static Point sidePlace(int side) {
        return {Global.STAGE_MOVECENTER() + (side == FightSide::OWN ? 2 : 492),
                Global.GAME_HEIGHT - SIDE_PANEL.height - 2};
    }

    void addGround() {
        const std::string picture(kind().background);
        sceneGround(*this, "pvp_battleBg", picture.empty() ? "" : "pvpMap/" + picture);
        clip({"PvpGround", "pvpScene"}, {Global.GAME_WIDTH() / 2.0, 380});
        if (kind().hasDoor)
            put(make<SWFLoader>(ResourcePath.in("pvpMap/", "rightDoor1", ".png")), {Global.GAME_WIDTH() - 190.0, 90});
    }

    void addStage() {
        const bool isFood = _duel.type == FightType::PVP_FIGHT_FOOTBOSS;
        // A negative maximum counts as 0, since it would turn into a huge size_t.
        const size_t room = isFood ? FOOD_DROPS : size_t(std::max(0, HeroBossData.getMaxNum));
        auto& layer = *(_parts.layer = put(make<PvpHeroFightLayer>(room), {Global.GAME_WIDTH() / 2.0, 385}));
        layer.lineUp(_duel.own.fighters, _duel.enemy.fighters);
        const auto onNews = [&](std::string_view name, std::function<void(const FighterNews&)> take) {
            // take is copied into the listener, which outlives this function. The cast demands
            // that each of these events carries a FighterNews; other data would throw.
            layer.on(name, [take](Event& event) { take(std::any_cast<const FighterNews&>(event.data)); });
        };
        onNews(MyEvent::PVP_HERO_DIE, [this](const FighterNews& news) { nowDie(news, true); });
        // A change of hit points takes the grey off again, for a hero who has risen.
        onNews(MyEvent::PVP_HERO_HP_CHANGE, [this](const FighterNews& news) { nowDie(news, false); });
        onNews(MyEvent::DEFENCE_HERO_HURT, [this](const FighterNews& news) {
            // harm is in hundredths, and so is _blood.
            _blood.current -= news.harm;
            showBlood();
        });
        layer.on(DuelStage::FIGHT_END, [this] { fightEnd(); });
        if (_duel.type == FightType::PVP_HERO_TOWER)
            text({.at = {Global.GAME_WIDTH() / 2.0 - 100, 24},
                  .width = 200,
                  .color = Ink::gold,
                  .size = 20,
                  .bold = true,
                  .align = "center"})
                ->mytext(substitute("Tầng {0}", {PvpFight.heroTowerFloorNum}));
    }

    void addOwnSide() {
        const PvpFightBean& fight = _duel.record;
        // In these fights the level is that of the record; in the others it is the player's
        // present one.
        const bool isFromRecord = kind().plates == FightKind::plain || _duel.type == FightType::PVP_CITYBATTLE;
        const int level = isFromRecord ? fight.lv : int(UserData.level);
        put(make<NamePlate>(fight.myImage, fight.myName, level, plateLine(_duel, FightSide::OWN)),
            {8 + Global.IOS_BLACKAREA, 8});
        _parts.heroSelf = put(make<HeroPvpBattleCanvas>(_duel.own, FightSide::OWN), sidePlace(FightSide::OWN));
    }

    void addEnemySide() {
        const PvpFightBean& fight = _duel.record;
        const Point place = sidePlace(FightSide::ENEMY);
        const double right = Global.GAME_WIDTH() - 8;
        // Must come before showBlood below, which would otherwise draw the bar with the values of
        // the last duel.
        _blood = bossBloodBefore(_duel);
        if (kind().sheet == FightKind::heroes) {
            put(make<NamePlate>(fight.enemyImage, fight.enemyName, fight.enemyLv, plateLine(_duel, FightSide::ENEMY)),
                {right - NamePlate::WIDTH, 8});
            _parts.heroOther = put(make<HeroPvpBattleCanvas>(_duel.enemy, FightSide::ENEMY), place);
        }
        if (!_duel.boss) return;
        if (kind().sheet == FightKind::superBoss)
            _parts.superBoss =
                put(make<SuperBossInBattleCanvas>(*_duel.boss, _duel.type == FightType::PVP_FIGHT_FOOTBOSS), place);
        else
            _parts.boss = put(
                make<BossInBattleCanvas>(*_duel.boss, kind().sheet, _duel.type != FightType::PVP_YEARMONSTER), place);
        // The bar takes the corner where the enemy's name plate would be; in the table, no kind
        // with a bar has the sheet of heroes.
        if (kind().hasBar) _parts.bossHp = put(make<BossHpModule>(*_duel.boss), {right - BossHpModule::WIDTH, 8});
        showBlood();
    }

    // Used both to ask and to recognise the answer, so the two cannot differ. The name stands in
    // when the enemy's id is zero.
    CG_Get_Vexillum_ListMessage enemyBanners() const {
        if (PvpFight.enemyUID.isZero()) return {.name = _duel.record.enemyName};
        return {.uid = PvpFight.enemyUID};
    }
    void showWhatTheyBring() {
        send(CG_Get_Vexillum_ListMessage{.uid = UserData.uId});
        // A boss's banners come from the tables at once, without the server. This needs at least
        // one enemy in the line-up.
        if (_duel.boss && kind().bossBanners)
            showBanners(FightSide::ENEMY, kind().bossBanners(_duel.enemy.fighters.front().bean.heroCode));
        // Past this point heroOther is used unchecked, so a kind with isPlayer must keep the sheet
        // of heroes, as all rows of the table do.
        if (!kind().isPlayer) return;
        _parts.opening->showElements(FightSide::OWN, _duel.own.wuXing);
        _parts.opening->showElements(FightSide::ENEMY, _duel.enemy.wuXing);
        _parts.heroSelf->updateWuxing(_duel.own.wuXing);
        _parts.heroOther->updateWuxing(_duel.enemy.wuXing);
        send(enemyBanners());
    }
    void showBanners(int side, const std::vector<int>& banners) {
        // A reply may come while no duel is shown.
        if (!_parts.opening) return;
        _parts.opening->showBanners(side, banners);
        if (const auto& heroes = heroesOf(side)) heroes->updateVexil(banners);
        if (side == FightSide::ENEMY && _parts.boss) _parts.boss->updateVexil(banners);
    }
    const Ref<HeroPvpBattleCanvas>& heroesOf(int side) const {
        return side == FightSide::OWN ? _parts.heroSelf : _parts.heroOther;
    }

    void begin() {
        _parts.opening->visible = false;
        SoundManager::playMusic("dorvakelin/Pvp", 0);
        // The fight with the food boss has no skip button, so it runs to its natural end.
        if (_duel.type != FightType::PVP_FIGHT_FOOTBOSS) {
            _parts.endBtn = put(make<SkipButton>([this] { skip(); }, SKIP_LEVEL), {0, 436});
            // The button is centred by its own width, which is known only once it is made.
            _parts.endBtn->x = (Global.GAME_WIDTH() - _parts.endBtn->width()) / 2;
        }
        _parts.layer->play(_duel.record.items);
    }
    void nowDie(const FighterNews& news, bool fallen) {
        // Lords are told by their code, but their head is filed under rolePvpId, so the id is
        // swapped here. Against a boss there is no heroOther, and news of the enemy's side is
        // passed over.
        if (const auto& heroes = heroesOf(news.isMe))
            heroes->setToDieState(news.heroCode == HeroPvpBean::LORD ? RoleData.rolePvpId : news.curHeroId, fallen);
    }
    void showBlood() {
        if (_parts.bossHp) _parts.bossHp->updateHp(_blood.current, _blood.total);
    }
    void skip() {
        _parts.layer->jumpEnd();
        // jumpEnd sends no FIGHT_END, so the end has to be called here.
        fightEnd();
    }
    void fightEnd() {
        // Taken away at once, so that a press during the pause cannot end the fight a second time.
        removeChild(_parts.endBtn);
        // Worked out from the record instead of the sum of hits seen, because a skipped fight does
        // not tell its hits.
        _blood = bossBloodAfter(_duel);
        showBlood();
        // From hundredths to whole points, rounded down: 12345 becomes 123.
        if (_parts.superBoss) _parts.superBoss->totalHurt(std::floor(_blood.damage * 0.01));
        // Leaves the last picture standing for a second and a half before the result covers it.
        after(current, RESULT_AFTER, [this] { showResult(); });
    }
    void showResult() {
        AutoTip::clearAllMc();
        SoundManager::stopMusic();
        _parts.layer->clearMoveBuff();
        // Some results lead nowhere, and the server may refuse where others lead.
        auto& back = kind().wayOut ? UIManager::backNomalButton() : UIManager::backMainTownButton();
        back.show(*this, {Global.GAME_WIDTH() - 75.0, 410}, kind().wayOut);
        // The result gets a copy, because clear empties _duel.
        showDuelResult(current, Duel(_duel));
    }

    struct Parts {
        Ref<PvpHeroFightLayer> layer;
        Ref<DuelOpening> opening;
        Ref<HeroPvpBattleCanvas> heroSelf, heroOther;
        Ref<BossInBattleCanvas> boss;
        Ref<SuperBossInBattleCanvas> superBoss;
        Ref<BossHpModule> bossHp;
        Ref<SkipButton> endBtn;
    };
    Duel _duel;
    BossBlood _blood;
    Parts _parts;
};
const SceneEntry<PvpBattleScene> entry{SceneType.PVP_BATTLE};
const ReplyTo<&PvpBattleScene::takeBanners> onBanners;

}  // namespace

// The scene has to be entered first, since update fills the one that enterScene returns.
void showDuel(Duel duel) { enterScene<PvpBattleScene>().update(std::move(duel)); }
