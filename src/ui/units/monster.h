#pragma once
#include <deque>

#include "data/map.h"
#include "runtime/clip.h"
#include "ui/units/iUnit.h"
#include "ui/units/unitsManager.h"
#include "vo/monsterVo.h"

class BloodBar;
class Tower;
struct HarmRateTemplateData;
struct MonsterSkillTemplateData;

// One enemy: it walks its path to the base, takes harm, may use a skill, and either dies or escapes.
class Monster : public IUnit {
public:
    enum State { WALKING, DEAD, CASTING, WAITING };  // WAITING: called in by another, and not quite there yet

    static inline std::string domainKey = "1";  // of the map's monsters

    Monster();
    ~Monster() override;
    bool init(const MonsterInWave&, const UnitsManager::MonsterOrigin& = {});  // false: there is nothing to show
    void run() override;
    void clear() override;

    State state() const { return _state; }
    bool isCanAttack() const { return _loadEnd && _state != DEAD && _state != WAITING; }
    bool isEscapeDanger() const { return _path.size() <= 8; }
    int sortIndex() const { return _sortIndex; }  // waypoints still to reach
    const MonsterVoRef& dataVo() const { return _dataVo; }
    const MonsterSkillTemplateData* skill() const { return _skill; }  // null: none
    double harmRate(int attackType) const;                            // 0: such an attack does nothing to it
    int64_t creatTime() const { return _creatTime; }

    void harm(double amount, int heroCode = 0, bool critical = false);
    void wouldHarm(double amount);                   // it is on its way
    bool hadLockDie() const { return _hadLockDie; }  // by harm on its way; towers pass it over
    void spare() { _hadLockDie = false; }            // that harm is over, and it lives
    void addBlood(double rate);                      // heals by a factor
    double bloodRate() const;

    // What works on it now; 1: nothing does.
    double slowRate() const { return _slowRate; }
    double speedRate() const { return _speedRate; }
    double defendRate() const { return _defendRate; }
    void slowRate(double);
    void speedRate(double);
    void defendRate(double rate) { _defendRate = rate > 1 ? _defendRate : rate; }

    void releaseSkill();
    std::vector<GridPoint> path() const { return {_path.begin(), _path.end()}; }  // after the waypoint it walks to
    double mcHeight() const;                                                      // where things over its head belong

    int heroCode = 0;       // whose tower hurt it last
    Weak<Tower> lockTower;  // that its skill has taken

protected:
    bool stand(const MonsterVoRef&);  // in place of init(), for one that has no path
    virtual void click();

private:
    void showBody();
    void showChest();
    void arrive();
    void talk();

    void animate();
    bool walk();  // one step; false: it is gone
    void fly();
    void nextWaypoint();
    void moveX(double by);
    void moveY(double by);
    void rescale(double before, double now);

    void die(bool hatched = false);
    void deathSkill(bool hatched);
    void fall();
    void bleed();
    void spreadFire() const;
    void letGo();
    void listenToCast();

    void strike();
    void select();
    bool isClickMonster() const;
    bool isBox() const;

    State _state = WALKING;
    MonsterVoRef _dataVo;
    const MonsterSkillTemplateData* _skill = nullptr;
    const HarmRateTemplateData* _harmRates = nullptr;
    const int64_t _creatTime;
    std::deque<GridPoint> _path;
    GridPoint _curPoint;  // the waypoint it walks to,
    Point _next;          // and where that lies
    int _sortIndex = 0;
    double _speed = 0, _moveStep = 0;  // pixels in a second, and in a frame
    double _slowRate = 1, _speedRate = 1, _defendRate = 1;
    double _blood = 0, _bloodLimit = 0, _bloodRate = 1;
    std::optional<std::string> _harmLog;  // kept for the operator's own players
    int _frameIndex = 0;                  // frames since its picture moved on
    bool _loadEnd = false, _hadLockDie = false;
    Ref<Clip> _mc;
    Ref<BloodBar> _bloodBar;
    Life _alive, _life, _trigger;  // until it dies; until it is gone; until its skill sets off
};
