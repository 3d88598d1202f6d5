/*
 * Joins the ground, the lord with his one or two bosses, and the face layer into one scene, and
 * keeps it up to date. The listed replies lead to show(), which reads SuperBossData.myData,
 * decides whether polling goes on and hands the same data to both layers; without data it leaves
 * them as they are. A click on a guild's boss changes selectBossType, tells the server and redraws
 * the role layer at once, without waiting for the answer.
 */
#include "com/zolt/global/global.h"
#include "globals/bossData.h"
#include "globals/roleData.h"
#include "manager/link/guild.h"
#include "net/message/superBoss.h"
#include "ui/component/backButtton.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/scene/superBoss/superBossFaceLayer.h"
#include "ui/scene/superBoss/superBossMonster.h"
#include "util/bossRules.h"

namespace {

// The lord before the boss, or before the two of a guild, of whom he picks one.
class SuperBossRoleLayer final : public View {
public:
    SuperBossRoleLayer() {
        _lord = put(make<View>(), {330, 430});
        for (int which = MAIN_BOSS; auto& place : _places) {
            place.boss =
                put(make<SuperBossMonster>(), {which == MAIN_BOSS ? 600.0 : 830.0, which == MAIN_BOSS ? 400.0 : 440.0});
            place.shield = picture("superBoss_protect", {place.boss->x - 45, place.boss->y + 8}, {90, 24});
            // which is captured by value, so each handler keeps its own number although the loop
            // counts on.
            place.boss->onClick([this, which] { pick(which); });
            ++which;
        }
        _speech = text({.at = {450, 120}, .width = 300, .size = 13, .bold = true, .align = "center"});
        clear();
    }

    void update(const SuperBossMyData& fight) {
        // The lord is rebuilt only when the layer comes into view; doing it on each update would
        // restart his animation at every poll.
        if (!visible) zhugGongPLay();
        visible = true;
        // Outside a guild the second boss counts as beaten, which makes the main one the only
        // choice below.
        const int second = SuperBossData.inGuild() ? fight.contractBossBlood : 0;
        // The player's choice holds while both bosses live. With the main boss at 0 and the second
        // at 40 the second is taken, whatever was picked; with both at 0 it is the main one.
        const bool isMain = second <= 0 || (fight.bossBlood > 0 && SuperBossData.selectBossType == MAIN_BOSS);
        // Written back, because the fight request of the face layer sends this same field.
        if (SuperBossData.inGuild()) SuperBossData.selectBossType = isMain ? MAIN_BOSS : CONTRACT_BOSS;
        _places[0].boss->show(fight.bossId);
        _places[0].boss->showBlood(fight.bossBlood);
        _places[1].boss->visible = SuperBossData.inGuild();
        if (SuperBossData.inGuild()) _places[1].boss->showContract(fight.contractBossId);
        _places[1].boss->showBlood(fight.contractBossBlood);
        for (int which = MAIN_BOSS; const auto& place : _places) {
            place.shield->visible = SuperBossData.inGuild() && UnionUtil::isProtect(fight, which == MAIN_BOSS);
            place.boss->handCursor = SuperBossData.inGuild();
            // The step to the next place hides in the last test, so the shield has to be worked
            // out before it. Outside a guild the step is skipped, but there neither test gets as
            // far as using the number.
            const bool isPicked =
                SuperBossData.inGuild() && (SuperBossData.selectBossType == MAIN_BOSS) == (which++ == MAIN_BOSS);
            place.boss->pick(isPicked);
        }
        // Taking the larger blood means a guild's fight is won only when both bosses are down.
        const bool isBeaten = std::max(fight.bossBlood, second) <= 0;
        // A beaten boss needs an id as well, since blood of 0 without one only means that there is
        // none. Otherwise a ranking shows that a fight took place.
        const std::string over = fight.bossId && isBeaten ? "Trùm đã bị hạ!"
                                 : !fight.ranks.empty()   ? "Trùm đã rời đi!"
                                                          : "Trùm chưa xuất hiện.";
        _speech->mytext(fight.fightState && !isBeaten ? SuperBossData.monsterTalkStr()
                        : fight.canClaim()            ? over + " Hãy nhận thưởng."
                                                      : over);
    }
    void clear() { visible = false; }

private:
    void zhugGongPLay() {
        const std::string& pic = RoleData.curXingXiangData().pic;
        _lord->removeChildren();
        if (!pic.empty()) _lord->clip({"Master_" + pic, "Master" + pic})->gotoAndPlay("stand");
    }
    void pick(int which) {
        if (!SuperBossData.inGuild()) return;
        SuperBossData.selectBossType = which;
        send(CG_ARMYBOSS_CLICKMessage{which});
        // Goes through the whole update, so a click on a beaten boss falls back to the other one
        // if that still lives.
        update(*SuperBossData.myData);
    }

    struct Place {
        Ref<SuperBossMonster> boss;
        Ref<Image> shield;
    };
    std::array<Place, 2> _places;
    Ref<View> _lord;
    Ref<GameTextField> _speech;
};

// One scene for the world boss, the new-year monster and the boss of a guild.
class SuperBossScene final : public Scene, public Shows<> {
public:
    SuperBossScene() {
        stretchedGround(*this, "superBoss_mapBg");
        // Centres a layout 980 wide: on a width of 1200 it starts at 110.
        _roles = put(make<SuperBossRoleLayer>(), {(Global.GAME_WIDTH() - 980) / 2.0, 0});
        _face = put(make<SuperBossFaceLayer>(current), {});
    }
    void enter() override {
        UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 80.0, 525},
                                             SuperBossData.inGuild() ? Call(LinkManager::toUnion) : Call());
    }
    void clear() override {
        _face->clear();
        _roles->clear();
        _poll.stop();
    }

    void show() override {
        const auto& mine = SuperBossData.myData;
        if (!mine) return;
        // Polling is tied both to the scene being current and to the player taking part. It is set
        // only after the null test above, and poll() relies on that when it reads myData.
        _poll.holds(current, mine->takesPart());
        _roles->update(*mine);
        _face->update(*mine);
    }
    template <class Reply>
    void changed(const Reply&) {
        show();
    }

private:
    static void poll() {
        // In a world fight a player ranked below MAX_RANKING is not refreshed by polling; the rank
        // plays no part in a guild.
        if (!SuperBossData.canSend() ||
            (!SuperBossData.inGuild() && SuperBossData.myData->myRank > SuperBossData.MAX_RANKING))
            return;
        if (SuperBossData.inGuild())
            send(CG_ARMYBOSS_INFOMessage{});
        else
            send(CG_WORLDBOSS_INFOMessage{});
    }

    Ref<SuperBossRoleLayer> _roles;
    Ref<SuperBossFaceLayer> _face;
    PollWhile _poll{10'000, poll};
};
const SceneEntry<SuperBossScene> entry{SceneType.SUPER_BOSS_WAR};

// Not the replies to a fight: they would start the next automatic one before this one has been shown.
template <class... Reply>
using Refreshes = std::tuple<ReplyTo<&SuperBossScene::changed<Reply>>...>;
// A message left out of this list does not redraw the scene by itself. The revival is absent too,
// but the face layer sends an info request along with it.
const Refreshes<GC_WORLDBOSS_INFOMessage, GC_WORLDBOSS_USE_BUFFMessage, GC_WORLDBOSS_AWARDMessage,
                GC_ARMYBOSS_INFOMessage, GC_ARMYBOSS_USE_BUFFMessage, GC_ARMYBOSS_CLICKMessage,
                GC_ARMYBOSS_AWARDMessage>
    onState;

}  // namespace
