/*
 * Draws a replayed fight: two parties of Actors on a floor, with rising numbers above. BoutPlayer
 * calls boutBegins, hitFalls and fightEnds; bringOn chooses who fights, a hit changes the target's
 * hp at once, and land shows it when the blow arrives. What happens goes out as events. Tweens and
 * delays live in _acting, so clear and jumpEnd can drop them together. lineUp has to come before
 * the bouts, as hits look for their actors in the parties it fills.
 */
#include "ui/scene/pvp/duelStage.h"

#include "base/number.h"
#include "com/zolt/frame.h"
#include "com/zolt/utils/tween.h"
#include "events/myEvent.h"
#include "runtime/graphics.h"
#include "ui/common/autoTip.h"
#include "ui/component/bar.h"
#include "util/constUtil.h"

namespace {

constexpr double APART = 62;        // each of the two from the middle
constexpr double WAITING = 0.62;    // the size of the others
constexpr double BLOW_LANDS = 190;  // milliseconds after it began
constexpr double NUMBER_SIZE = 1.4;

double outward(int side) { return side == FightSide::OWN ? -1 : 1; }
bool mends(const PvpHit& hit) { return hit.type == PvpHit::HEAL || hit.type == PvpHit::REBIRTH; }
// The enemy's recoil hurts the enemy itself, while recoil marked as the player's goes to the other
// side like a blow.
bool staysOnItsSide(const PvpHit& hit) {
    return mends(hit) || (hit.type == PvpHit::RECOIL && hit.side() == FightSide::ENEMY);
}
// Cuts off the fraction: 12345 hundredths read 123.
std::string shown(double hundredths) { return numberText(std::trunc(hundredths / 100)); }

}  // namespace

class DuelStage::Actor final : public View {
public:
    Actor(const Fighter& who, int side) : who(who), side(side), hp(who.bean.hp) {
        figure = put(make<HeroPvpNpc>(who), {});
        figure->scaleX = -outward(side);
        plate = put(make<View>(), {0, -figure->tallness() - 36});
        const auto name = plate->text({.at = {-60, 0}, .width = 120, .height = 17, .size = 11, .align = "center"});
        name->myHtmlText(coloured(who.grade, who.name));
        const double half = std::max(46.0, name->textWidth() / 2 + 2);
        plate->graphics().beginFill(0, 0.6);
        plate->graphics().roundRect({-half, 0, 2 * half, 29}, 5);
        _blood = plate->put(make<Bar>(side == FightSide::OWN ? "pvp_bloodOwn" : "pvp_bloodEnemy", "pvp_bloodBg"), {});
        _blood->moveTo({-_blood->width() / 2, 17});
        showBlood();
    }

    // Changes the numbers only; showBlood draws them later. Rebirth fills up to the bean's hp
    // whatever the hit says, and the result is kept between 0 and that: 300 left and a hit of 400
    // give 0, which marks the actor as fallen. A later rebirth takes the mark away.
    void take(const PvpHit& hit) {
        const double left = hit.type == PvpHit::REBIRTH ? who.bean.hp : mends(hit) ? hp + hit.hp : hp - hit.hp;
        hp = std::clamp(left, 0.0, std::max(0.0, who.bean.hp));
        hasFallen = hp <= 0;
    }
    void showBlood() { _blood->update(hp, who.bean.hp); }
    // Moves the figure inside its actor, so it does not disturb a walk that arrange is running on
    // the actor itself.
    void jolt(Life& life, double by, double seconds) {
        const auto back = [this, &life] { tween(life, *figure, 0.2, {.x = 0}); };
        tween(life, *figure, seconds, {.x = by, .end = back});
    }
    FighterNews news(double amount = 0) const {
        return {side, who.bean.heroId, who.bean.heroCode, amount, amount, who.bean.attack, double(who.bean.speed)};
    }

    const Fighter who;
    const int side;
    double hp;
    // hasFallen follows the numbers, isBuried what has been shown; between a deadly hit and its
    // landing they differ.
    bool hasFallen = false, isBuried = false;
    Ref<HeroPvpNpc> figure;
    Ref<View> plate;

private:
    Ref<Bar> _blood;
};

DuelStage::DuelStage(StageLook look) : _look(std::move(look)) {
    _floor = put(make<View>(), {});
    _numbers = put(make<View>(), {});
    _numbers->scale(NUMBER_SIZE * std::min(_look.size, 1.0));
    for (View* const layer : {_floor.get(), _numbers.get()}) layer->mouseEnabled = layer->mouseChildren = false;
}
DuelStage::~DuelStage() = default;

void DuelStage::lineUp(const std::vector<Fighter>& own, const std::vector<Fighter>& enemy) {
    clear();
    for (const int side : {FightSide::OWN, FightSide::ENEMY}) {
        for (const Fighter& who : side == FightSide::OWN ? own : enemy)
            party(side).all.push_back(_floor->put(make<Actor>(who, side), {}));
        arrange(side, false);
    }
}

void DuelStage::clear() {
    // The player and the pending tweens stop first, since their callbacks reach into the actors
    // dropped below.
    _player.stop();
    _acting.end();
    _parties = {};
    _floor->removeChildren();
    _numbers->removeChildren();
}

// Runs the rest of the fight without drawing, then sets each actor to its final state. Pending
// landings are dropped first, and _rushes keeps bringOn and hitFalls from animating while front
// and hp still change. rush tells no end, so FIGHT_END is not dispatched from here.
void DuelStage::jumpEnd() {
    _acting.end();
    _rushes = true;
    _player.rush();
    _rushes = false;
    for (const int side : {FightSide::OWN, FightSide::ENEMY}) {
        for (const auto& actor : party(side).all) {
            actor->figure->x = 0;
            actor->figure->rotation = 0;
            actor->figure->stand();
            actor->alpha = 1;
            actor->showBlood();
            if (actor->hasFallen) {
                bury(*actor);
                actor->visible = false;
            } else if (std::exchange(actor->isBuried, false)) {  // he has been reborn in what was passed
                tell(MyEvent::PVP_HERO_HP_CHANGE, actor->news());
            }
        }
        arrange(side, false);
    }
}

void DuelStage::tell(std::string_view event, const FighterNews& news) {
    Event told(event, news);
    dispatch(told);
}

// ------------------------------------------------------------------------------------------------------------ bouts

void DuelStage::boutBegins(const PvpFightOneBean& bout) {
    bringOn(FightSide::OWN, bout.heroId, bout.heroCode);
    bringOn(FightSide::ENEMY, bout.heroIdO, bout.heroCodeO);
}

void DuelStage::bringOn(int side, Long heroId, int heroCode) {
    auto& [all, front] = party(side);
    const auto found = std::ranges::find_if(all, [&](const Ref<Actor>& one) {
        const HeroPvpBean& bean = one->who.bean;
        return heroCode == HeroPvpBean::LORD ? bean.isLord() : !bean.isLord() && bean.heroId == heroId;
    });
    const Ref<Actor> next = found == all.end() ? nullptr : *found;
    // front is set also while rushing, because jumpEnd arranges by it afterwards. If nobody
    // matches, it becomes null and the side stands without a fighter.
    if (std::exchange(front, next) == next || _rushes) return;
    arrange(side, true);
    if (!next) return;
    tell(side == FightSide::OWN ? MyEvent::PVP_HERO_UP : MyEvent::PVP_BOSS_UP, next->news());
    tell(MyEvent::PVP_HERO_DATA_CHANGE, next->news());
}

void DuelStage::hitFalls(const PvpHit& hit) {
    if (hit.side() != FightSide::OWN && hit.side() != FightSide::ENEMY) return;
    const Ref<Actor> dealer = party(hit.side()).front;
    const Ref<Actor> target = staysOnItsSide(hit) ? dealer : party(FightSide::other(hit.side())).front;
    if (target) target->take(hit);
    if (_rushes) return;
    if (dealer && !staysOnItsSide(hit)) {
        const bool isSkill = hit.type == PvpHit::SKILL;
        dealer->figure->strike(isSkill);
        // Lunges towards the middle and reaches the far point after 0.19 seconds, just as land is
        // due.
        dealer->jolt(_acting, -outward(dealer->side) * (isSkill ? 62 : 44), BLOW_LANDS / 1000);
        if (isSkill) floatText(*dealer, dealer->who.skillName, Ink::link, 84);
    }
    if (target) after(_acting, BLOW_LANDS, [this, hit, target] { land(hit, *target); });
}

void DuelStage::land(const PvpHit& hit, Actor& target) {
    const bool isOwn = target.side == FightSide::OWN;
    const auto flash = [&](std::string_view effect) {
        playOnce(_acting, {effect, "pvpHero"}, {.at = Point{0, -target.figure->tallness() / 2}, .parent = &target});
    };
    // Draws the hp of this moment, so a second hit taken within the 190 milliseconds would show in
    // the bar together with the first.
    target.showBlood();
    if (hit.type == PvpHit::REBIRTH) {
        flash("PvpHeal");
        floatText(target, "Hồi sinh", Ink::gain);
        // Undoes bury, so that a second death is shown and told again.
        target.isBuried = false;
        tween(_acting, target, 0.2, {.alpha = 1});
        tween(_acting, *target.figure, 0.2, {.rotation = 0});
        tell(MyEvent::PVP_HERO_HP_CHANGE, target.news());
    } else if (hit.type == PvpHit::HEAL) {
        flash("PvpHeal");
        floatText(target, "+" + shown(hit.hp), Ink::gain);
        tell(isOwn ? MyEvent::PVP_MHERO_HP_UP : MyEvent::PVP_CHERO_HP_UP, target.news(hit.hp));
    } else if (hit.hp <= 0) {
        floatText(target, "Né", Ink::plain);
        target.jolt(_acting, outward(target.side) * 34, 0.1);
    } else {
        const bool isSkill = hit.type == PvpHit::SKILL;
        flash(isSkill ? "PvpSkillHit" : "PvpHit");
        floatText(target, "-" + shown(hit.hp), isSkill ? Ink::gold : Ink::lacking);
        target.jolt(_acting, outward(target.side) * (isSkill ? 22 : 10), 0.08);
        tell(isOwn ? MyEvent::PVP_HERO_HARM : MyEvent::DEFENCE_HERO_HURT, target.news(hit.hp));
    }
    landed(hit);
    if (target.hasFallen) bury(target);
}

void DuelStage::fightEnds() {
    Event ended(FIGHT_END);
    dispatch(ended);
}

// ---------------------------------------------------------------------------------------------------------- figures

void DuelStage::bury(Actor& actor) {
    // Shown and told once, though jumpEnd or a further landing may come here for an actor already
    // buried.
    if (std::exchange(actor.isBuried, true)) return;
    tween(_acting, *actor.figure, 0.3, {.rotation = outward(actor.side) * 80});
    tween(_acting, actor, 0.3, {.alpha = 0, .delay = 0.2});
    tell(MyEvent::PVP_HERO_DIE, actor.news());
}

// Places one side. The fallen are passed over and the fighter uses up no rank, so those behind
// move up: with two ranks and A, B, C waiting, C is hidden at the second place; when A goes to
// fight, B takes the first place and C appears at the second.
void DuelStage::arrange(int side, bool walking) {
    size_t rank = 0;
    for (const auto& actor : party(side).all) {
        if (actor->hasFallen) continue;
        const bool fights = actor == party(side).front;
        const bool wasShown = std::exchange(actor->visible, fights || rank < _look.ranks.size());
        Point to{APART * _look.size, 0};
        if (!fights && !_look.ranks.empty()) to = _look.ranks[std::min(rank++, _look.ranks.size() - 1)];
        to.x *= outward(side);
        const double size = _look.size * (fights || actor->who.isBoss() ? 1 : WAITING);
        actor->plate->visible = fights;
        // Whoever was hidden is put in place at once instead of walking in.
        if (!walking || !wasShown) {
            actor->moveTo(to);
            actor->scale(size);
        }
        if (!walking || (actor->x == to.x && actor->y == to.y)) continue;
        actor->figure->walk();
        const auto arrive = [figure = actor->figure] { figure->stand(); };
        tween(_acting, *actor, 0.35, {.x = to.x, .y = to.y, .scaleX = size, .scaleY = size, .end = arrive});
    }
    // What stands lower on the screen is nearer, so it is drawn later. When walking, the sort
    // waits 350 milliseconds, as long as the walk lasts.
    const auto order = [this] {
        _floor->sortChildren([](const DisplayObject& a, const DisplayObject& b) { return a.y < b.y; });
    };
    if (walking)
        after(_acting, 350, order);
    else
        order();
}

void DuelStage::floatText(const Actor& over, std::string_view text, uint32_t color, double above) {
    const Point head{over.x + outward(over.side) * 46 * over.scaleX,
                     over.y - (over.figure->tallness() * 0.8 + above) * over.scaleY};
    // Dividing by the layer's scale keeps the spot while the letters grow: at 1.4, x = 70 becomes
    // 50 and still shows at 70.
    AutoTip::alertRise(text, color, *_numbers, {{head.x / _numbers->scaleX, head.y / _numbers->scaleY}, -40});
}
