/*
 * Runs one monster from its wave entry to its removal. init sets its values and path, arrive gives
 * it a blood bar once its picture has loaded, and run then walks or flies it towards the end of
 * the path. Its state decides what may act: run needs WALKING, a cast halts it, and DEAD shuts out
 * harm and healing. Timers and listeners hang on three lives: _alive ends with death, _life lasts
 * until clear so that the dying clip can still report, and _trigger covers a single release of a
 * skill.
 */
#include "ui/units/monster.h"

#include <cmath>

#include "base/clock.h"
#include "base/debugLog.h"
#include "base/number.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/utils/gameTimeout.h"
#include "com/zolt/utils/mathUtil.h"
#include "data/battleSkill.h"
#include "data/combat.h"
#include "data/wave.h"
#include "globals/constObject.h"
#include "globals/userData.h"
#include "globals/userIDList.h"
#include "modules/paradeWar/data/paradeData.h"
#include "ui/buff/buffManager.h"
#include "ui/common/autoTip.h"
#include "ui/kit/playOnce.h"
#include "ui/map/ownField.h"
#include "ui/map/popChatManager.h"
#include "ui/scene/sceneType.h"
#include "ui/units/bloodBar.h"
#include "ui/units/depthOrder.h"
#include "ui/units/monsterManager.h"
#include "ui/units/plainUnit.h"
#include "ui/units/tower.h"
#include "ui/units/unitQueries.h"
#include "util/colorUtil.h"

namespace {

constexpr double HATCHING = 8000;                                                          // milliseconds
constexpr int SPLITS = 9, EXPLODES = 8, FLIES = 14, BURNS = 10, BURSTS = 16, HATCHES = 7;  // kinds of skills
constexpr int ALWAYS_HATCHES = 50039, HATCHES_IN_TIME = 50040, EXPLODES_DEAD = 50050;
constexpr double SHOWN = 10'000;  // what the battle counts for one point that the player sees

constexpr Rise OVERHEAD{.at = {0, -40}, .by = -60};

bool inParade() { return SceneType.curType == SceneType.PARADE_WARBATTLE_SCENE; }

// Both the half cell and the sum are cut towards zero: at a width of 45, cell 3 gives 135 - 22 =
// 113.
Point waypoint(GridPoint cell) {
    const double unit = ConstObject.unitWidth();
    const auto whole = [](double value) { return static_cast<double>(static_cast<int>(value)); };
    return {whole(cell.x * unit + whole(-unit / 2)), double(cell.y * ConstObject.unitHeight - 9)};
}

// With hidePass, a blood of 1,000,000, a rate of 1 and level 10 give 100,000,000 - 8,180,000 =
// 91,820,000. A parade takes the blood as it is.
double bloodOf(const MonsterVo& monster, const UnitsManager::MonsterOrigin& origin) {
    if (inParade()) return monster.blood;
    if (!origin.hidePass) return monster.blood * origin.bloodRate;
    return monster.blood * origin.bloodRate * std::pow(UserData.level, 2) - 8'180'000;
}

}  // namespace

Monster::Monster() : _creatTime(static_cast<int64_t>(clockMilliseconds())) {}
Monster::~Monster() = default;

bool Monster::init(const MonsterInWave& entry, const UnitsManager::MonsterOrigin& origin) {
    _dataVo = origin.parade ? MonsterVo::parade(entry) : MonsterVo::of(entry);
    if (!_dataVo || entry.path.empty()) {
        debugLog("找不到怪物ID：" + (_dataVo ? _dataVo->imgKey : std::to_string(entry.monsterCode)));
        return false;
    }
    showBody();
    _skill = monsterSkillData().find(_dataVo->skillId);
    _harmRates = harmRateData().find(_dataVo->type);
    _bloodRate = origin.bloodRate;
    _blood = _bloodLimit = _dataVo->blood = bloodOf(*_dataVo, origin);
    _speed = _dataVo->speed;
    // This also works out _moveStep, so _speed must be set before it.
    slowRate(1);
    if (entry.callType == entry.CALLED) _state = WAITING;
    if (UserIDList::isInnerUser()) _harmLog = "受伤：";

    _path.assign(entry.path.begin(), entry.path.end());
    // Counts the legs still to walk, the present one included: a path of 5 cells starts at 4 and
    // is at 1 on the last leg. For a flier, whose path is cut short below, it does not fall that
    // far.
    _sortIndex = static_cast<int>(_path.size()) - 1;
    _curPoint = _path.front();
    moveTo(waypoint(_curPoint));
    _path.pop_front();
    _next = {x, y};  // a path of one point is walked at the first step
    if (!_path.empty()) {
        _curPoint = _path.front();
        _next = waypoint(_curPoint);
        _path.pop_front();
    }
    if (_skill && _skill->type == FLIES && _path.size() > 2) _path = {_path.front(), _path.back()};

    talk();
    showChest();
    // An egg killed earlier ends _alive and with it this timer, so it does not count as hatched.
    if (_dataVo->codeId == MonsterVo::EGG) after(_alive, HATCHING, [this] { die(true); });
    return true;
}

bool Monster::stand(const MonsterVoRef& monster) {
    _dataVo = monster;
    if (!_dataVo) return false;
    showBody();
    _blood = _bloodLimit = _dataVo->blood;
    showChest();
    return true;
}

bool Monster::isBox() const { return std::ranges::count(ConstObject.monsterImgKey, _dataVo->imgKey) > 0; }
bool Monster::isClickMonster() const { return _dataVo->isClicked(); }

void Monster::showBody() {
    _mc = ResourceManager::getMovieClip("Monster" + _dataVo->imgKey, isBox() ? "monsterBox" : "monster" + domainKey);
    if (!_mc) _mc = plainUnit();  // without its picture it can still be beaten
    addChild(_mc);
    if (isBox()) ColorUtil::addMonsterFilers(*_mc);
    mouseChildren = false;
    handCursor = true;
    _mc->on("loadEnd", _life, [this] { arrive(); });
    // This hangs on _life because _alive is already over when the dying clip ends.
    _mc->on("dieEnd", _life, [this] {
        if (_state == DEAD) UnitsManager::removeMonster(*this);
    });
    onClick([this] { click(); });
    if (_dataVo->isSelected()) on(mouse::DOUBLE_CLICK, [this] { select(); });
}

void Monster::arrive() {
    // A second "loadEnd" must not make a second bar. Until the first one there is no bar, and harm
    // and healing pass the monster by.
    if (std::exchange(_loadEnd, true) || _state == DEAD) return;
    const double width = _mc->number("bloodW");
    _bloodBar = make<BloodBar>(_dataVo->blood, width > 0 ? width : 35);
    _bloodBar->moveTo({-_bloodBar->width() / 2 - 2, width > 0 ? _mc->number("bloodY") : -35});
    addChild(_bloodBar);
    if (_state == WAITING) _state = WALKING;
}

void Monster::showChest() {
    constexpr std::string_view boxes[]{"BoxIron", "BoxSilver", "BoxGold"};
    if (inParade() || _dataVo->itemType != Prize::GIFT_BOX ||
        !std::ranges::count(ConstObject.prizeIdList, _dataVo->itemId))
        return;
    // The last digit of the id picks the box: 1 iron, 2 silver, 3 gold. Ids in prizeIdList must
    // end in one of these to stay within the array.
    const auto box = ResourceManager::getMovieClip(boxes[_dataVo->itemId % 10 - 1], "monster1000");
    if (!box) return;
    box->scale(0.6);
    box->y = -50;
    addChild(box);
}

void Monster::talk() {
    for (const auto& [time, word] : _dataVo->popChatArr)
        GameIndexTimeout::setTimeout(
            _alive,
            [this, word = word] {
                PopChatManager::addChat(*this, {width() / 2, -height()}, word);
            },
            time);
}

// ------------------------------------------------------------------------------------------------------ on its way

void Monster::run() {
    if (_state != WALKING || _dataVo->codeId == MonsterVo::EGG) return;
    if (_moveStep <= 0) return _mc->stop();
    animate();
    // Within a step of its goal a flier goes on to walk, which is where reaching the end of the
    // path is noticed.
    if (_skill && _skill->type == FLIES && std::hypot(_next.x - x, _next.y - y) > _moveStep) return fly();
    alpha = _dataVo->codeId == MonsterVo::VEILING || UnitsManager::monsterIsAlpha(*this) ? 0.3 : 1;
    // walk returns false once the monster has got through, and no further step may follow that.
    for (int steps = std::max(Global.frameTrigger, 1); steps > 0 && walk();) --steps;
}

void Monster::animate() {  // a slowed one also lifts its feet more slowly
    // At a rate of 0.5 the picture changes at every second call, at 0.3 at every fourth, as 3 *
    // 0.3 is still below 1.
    if (++_frameIndex * _slowRate < 1) return _mc->stop();
    _mc->nextFrame();
    _frameIndex = 0;
}

bool Monster::walk() {
    const double away = std::hypot(_next.x - x, _next.y - y);
    if (away < _moveStep) {
        if (_path.empty()) {
            UnitsManager::monsterPass(*this);
            return false;
        }
        nextWaypoint();
        // The last bit of the old leg is finished first, or the monster would walk beside its
        // path. At (95, 50), with the corner at (100, 50), the next stop at (100, 90) and a step
        // of 8, x is only 5 short, so moveX covers these 5.
        if (x != _next.x && y != _next.y) {  // it is still short of the corner
            if (std::abs(_next.x - x) > _moveStep)
                moveY(away);
            else
                moveX(away);
            return true;
        }
    }
    if (y == _next.y)
        moveX(_moveStep);
    else
        moveY(_moveStep);
    return true;
}

// The path must not be empty here; callers check.
void Monster::nextWaypoint() {
    _curPoint = _path.front();
    _next = waypoint(_curPoint);
    _path.pop_front();
    --_sortIndex;
}

void Monster::moveX(double by) {
    if (_next.x != x) _mc->scaleX = _next.x > x ? 1 : -1;
    x = MathUtil::towards(x, _next.x, by);
}
void Monster::moveY(double by) {
    y = MathUtil::towards(y, _next.y, by);
    // Only y decides who stands in front, so moveX needs no mark.
    UnitsManager::markUnitOrder();
}

void Monster::fly() {  // to the end of its path, over everything
    // The way must be measured after this, as the goal may have changed. With 30 across, 40 down
    // and a step of 5 it moves 3 and 4.
    if (!_path.empty()) nextWaypoint();
    const double away = std::hypot(_next.x - x, _next.y - y);
    if (away == 0) return;
    const Point part{std::abs(_next.x - x) / away, std::abs(_next.y - y) / away};
    moveX(_moveStep * part.x);
    moveY(_moveStep * part.y);
}

void Monster::slowRate(double rate) { rescale(std::exchange(_slowRate, rate) * _speedRate, rate); }
void Monster::speedRate(double rate) { rescale(std::exchange(_speedRate, rate) * _slowRate, rate); }
void Monster::rescale(double before, double now) {
    // Keeps the progress towards the next picture: 2 calls at 0.25 become 1 call at 0.5, both half
    // way. A rate of 0 starts afresh instead of dividing by it.
    _frameIndex = now > 0 ? static_cast<int>(std::lround(before * _frameIndex / now)) : 0;
    _moveStep = _speed * _slowRate * _speedRate / Global.frameRate;
}

// ------------------------------------------------------------------------------------------------ harm and healing

double Monster::harmRate(int attackType) const { return _harmRates ? _harmRates->of(attackType) : 0; }
// The share left in the bar, not _bloodRate, which is the factor from the wave that called
// monsters inherit.
double Monster::bloodRate() const { return _bloodBar ? _bloodBar->rate() : 0; }
double Monster::mcHeight() const { return _mc ? std::abs(_mc->number("bloodY")) - 5 : 0; }

// Takes no blood, but notes that a shot on its way is enough to kill. With 100 left and a defend
// rate of 0.8, an amount of 125 is just enough. harm and addBlood withdraw the note if the monster
// lives on.
void Monster::wouldHarm(double amount) {
    if (_bloodBar && _blood - amount * _defendRate <= 0) _hadLockDie = true;
}

void Monster::harm(double amount, int hero, bool critical) {
    if (_skill && _skill->allHarmAddMultiple > 0) amount *= _skill->allHarmAddMultiple;
    if (hero) heroCode = hero;
    if (_state == DEAD || !(amount > 0) || !_bloodBar) return;
    // Rounds halves up, so 2.5 becomes 3 and 0.4 becomes 0; in a parade a hit costs at least 1.
    double lost = std::floor(amount * _defendRate + 0.5);
    if (inParade()) lost = std::max(lost, 1.0);
    _blood -= lost;
    _bloodBar->harm(lost);
    if (_harmLog) *_harmLog += numberText(lost) + "，";
    if (inParade() && ParadeData.isOpenShow)
        (critical ? AutoTip::alertBaoBlood : AutoTip::alertBlood)("-" + numberText(lost), *this, OVERHEAD);
    if (_blood <= 0) return die();
    _hadLockDie = false;  // it was stronger than the shot meant to kill it
    EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_HARM, MonsterHarm{_dataVo, _bloodBar->blood()}));
}

void Monster::addBlood(double rate) {
    if (rate <= 1 || !_bloodBar || _state == DEAD) return;
    const double before = std::exchange(_blood, std::min(_blood * rate, _bloodLimit));
    _bloodBar->blood(_blood);
    // Healing is shown in whole points, rounded up: 25,000 appears as 3. At full blood nothing is
    // shown.
    if (const double gain = std::ceil((_blood - before) / SHOWN); gain > 0)
        AutoTip::alertBlood("+" + numberText(gain), *this, OVERHEAD);
    _hadLockDie = false;
    EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_HARM, MonsterHarm{_dataVo, _bloodBar->blood()}));
}

// ----------------------------------------------------------------------------------------------------------- death

void Monster::die(bool hatched) {
    // Leaving the lists and the stage may drop the last other reference, while the event at the
    // end still reads this object.
    const Ref<Monster> held = this;
    if (_harmLog) debugLog(*_harmLog);
    // The order matters: deathSkill may set the monster itself on fire, spreadFire reads that
    // fire, and letGo then removes it.
    deathSkill(hatched);
    _state = DEAD;
    _blood = 0;
    mouseEnabled = false;
    _alive.end();
    removeChild(std::exchange(_bloodBar, {}));
    // The fallen lie beneath everything else in the layer.
    if (parent()) parent()->addChildAt(held, 0);
    UnitsManager::monsterDie(*this);
    spreadFire();
    letGo();
    fall();
    EventManager::dispatchEvent(GameEvent(
        GameEvent::MONSTER_DIE,
        MonsterDeath{.data = _dataVo, .at = {x, y}, .notAdd = hatched && _dataVo->skillId == HATCHES_IN_TIME}));
}

void Monster::deathSkill(bool hatched) {
    if (!_skill) return;
    // The path for those it calls starts at the cell it was heading for.
    std::vector<GridPoint> path{_curPoint};
    path.insert(path.end(), _path.begin(), _path.end());
    // One kind hatches however it dies, the other only when its time has run out.
    const bool hatches = _skill->id == ALWAYS_HATCHES || (_skill->id == HATCHES_IN_TIME && hatched);
    if (path.size() > 1 && ((_skill->type == HATCHES && hatches) || _skill->type == SPLITS))
        MonsterManager::callMonster(*_skill, path, _bloodRate);
    // A second call starts one cell further on: with cells 4, 5, 6 left, the first gets all three
    // and this one 5 and 6.
    if (path.size() > 1 && _skill->type == SPLITS)
        MonsterManager::callMonster(*_skill, {path.begin() + 1, path.end()}, _bloodRate);
    if (_skill->type == EXPLODES) listenToCast();
    const auto* fire = effectData().find(_skill->bufferId);
    // A BURSTS monster lights itself here for spreadFire to pass on; a BURNS one passes on only a
    // fire it already carries.
    if (_skill->type == BURSTS && fire) BuffManager::add(*this, *fire, fire->harmRate * SHOWN);
}

void Monster::spreadFire() const {
    if (!_skill || (_skill->type != BURNS && _skill->type != BURSTS)) return;
    const auto* fire = effectData().find(_skill->bufferId);
    const double harm = fire ? BuffManager::getCertainBuffHarm(*this, *fire) : 0;
    if (harm <= 0) return;
    for (const auto& monster : UnitsManager::getMonsterByRange2({x, y}, _skill->range))
        BuffManager::add(*monster, *fire, harm);
}

void Monster::fall() {
    if (randomNumber() < 0.5 && !isClickMonster()) bleed();
    // With a dying clip, removal waits for "dieEnd"; otherwise it follows at once.
    if (!isClickMonster() && _mc->hasLabel("dead")) return _mc->gotoAndPlay("dead");
    UnitsManager::removeMonster(*this);
}

void Monster::bleed() {
    playOnce(Units.wave, {randomNumber() < 0.6 ? "MonsterBlood1" : "MonsterBlood2", "fightScene"},
             {.at = Point{x, y - 2}, .parent = &shownGround()});
}

// Runs at death and again from clear, so each step must bear being repeated.
void Monster::letGo() {
    if (lockTower) lockTower->hadDueTo = false;
    lockTower = {};
    if (Units.curSelectedMonster.get() == this) Units.curSelectedMonster = {};
    if (_mc) ColorUtil::removeAllFilers(*_mc);
    BuffManager::remove(*this);
    MonsterManager::removeMonster(*this);
}

void Monster::clear() {
    _alive.end();
    _life.end();
    _trigger.end();
    _state = DEAD;
    // Must come before _mc is given up, as it takes the filters off that clip.
    letGo();
    PopChatManager::removeChatDic(*this);
    removeChild(std::exchange(_mc, {}));
}

// ------------------------------------------------------------------------------------------------ skills and clicks

void Monster::releaseSkill() {
    // Without a clip for it the skill is released at once and the monster does not halt.
    if (!_mc->hasLabel("skill")) return MonsterManager::releaseSkill(*this);
    _state = CASTING;
    listenToCast();
    _mc->gotoAndPlay("skill");
}

void Monster::listenToCast() {
    _mc->on("skillTrigger", _trigger, [this] {
        // Ending the listener first means that one cast releases the skill once, even if the clip
        // triggers again.
        _trigger.end();
        // A dead monster still gets here from deathSkill, but only EXPLODES_DEAD acts then.
        if (_state != DEAD || _skill->id == EXPLODES_DEAD) MonsterManager::releaseSkill(*this);
    });
    _mc->on("skillEnd", _alive, [this] {
        if (_state != CASTING) return;
        _state = WALKING;
        heroCode = 0;
    });
}

void Monster::click() {
    // strike may kill the monster, and its state is read afterwards.
    const Ref<Monster> held = this;
    if (isClickMonster()) strike();
    if (_state == DEAD || _state == WAITING) return;
    constexpr double PAUSE = 50;  // the click itself closes what it would open
    after(_alive, PAUSE, [this] {
        if (_bloodBar)
            EventManager::dispatchEvent(GameEvent(GameEvent::MONSTER_CLICK, MonsterHarm{_dataVo, _bloodBar->blood()}));
    });
}

void Monster::strike() {
    harm(SHOWN);
    if (_state == DEAD) return;
    // A remainder of 1 or less counts as beaten, so it does not take another click.
    if (_bloodBar && _blood <= 1) return die();
    // Here a click that does not kill is reported too, marked with died = false.
    if (SceneType.curType == SceneType.DUPLICATE_BATTLE_SCENE)
        EventManager::dispatchEvent(
            GameEvent(GameEvent::MONSTER_DIE, MonsterDeath{.data = _dataVo, .at = {x, y}, .died = false}));
}

void Monster::select() {
    const bool firstBattle = UserData.curMapId == 1 && UserData.curWaveId == 1;
    const Ref<Monster> before = Units.curSelectedMonster.lock();
    if (firstBattle || _state == DEAD || _state == WAITING || before.get() == this) return;
    // Boxes keep their filters, since showBody gave them these for good.
    if (before && !before->isBox()) ColorUtil::removeAllFilers(*before->_mc);
    ColorUtil::addMonsterFilers(*_mc);
    Units.curSelectedMonster = this;
}
