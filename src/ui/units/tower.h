#pragma once
#include <limits>
#include <optional>

#include "data/map.h"
#include "runtime/clip.h"
#include "ui/units/iUnit.h"
#include "vo/heroVo.h"
#include "vo/towerVo.h"

class BloodBar;
class Monster;

// A tower on a build cell, or the lord as one. With a hero in it, it aims at a monster, plays its shot, and hands over
// the bullet at the moment when it leaves.
class Tower : public IUnit {
public:
    static constexpr std::string_view LOCK_END = "lockEnd";  // the clicks that free it are done

    Tower();
    ~Tower() override;
    void init(const BuildingTemplateData&);
    void run() override;
    void clear() override;

    GridPoint cell() const { return {_data->xIndex, _data->yIndex}; }
    void cell(GridPoint);  // places it
    void initCenterPoint() { _centerPoint = {x, y}; }

    void updateHeroInTower(const HeroRef&);  // null takes it out; one of another kind stays outside
    const HeroRef& heroData() const { return _heroData; }
    int heroCode() const { return _heroData ? _heroData->heroCode : -1; }
    double heroAttack() const { return _heroAttack; }
    int starAddition() const { return _heroData ? _heroData->skillAddition() : 0; }
    std::string heroNameHtml() const;

    const TowerVo& data() const { return *_data; }
    double attackRange() const { return _attackRange; }

    void addTanHao();  // the mark of a tower that lacks its hero
    void removeTanHao();

    const Ref<BloodBar>& bloodBar() const { return _bloodBar; }
    bool hasFallen() const;
    void updataHarm(double amount);
    void towerMcVisible(bool);
    void refillBlood();  // the bar is seen on the maps where towers can fall

    int lockNum = 0;         // clicks that it takes to free it; 0: not locked
    bool hadDueTo = false;   // taken by a monster's skill
    bool isDisable = false;  // does not attack
    Life seating;            // of a hero whose figure is still being loaded

protected:
    // What another kind of tower does in its own way.
    virtual void click();
    virtual void pointed(bool over);
    virtual void newMc();
    virtual void checkAndSetData();  // from the hero's figures
    virtual void searchMonster();    // finds a target and begins the shot
    virtual void reSearchMonster();  // as the shot leaves
    virtual void resetDirection();
    virtual void fireHandler();  // the shot leaves: the units manager gets the bullet
    virtual void fireEndHandler();
    virtual BulletVo makeBulletVo() const;
    virtual void playShot();
    virtual bool hitsSurely() const;  // so that no other needs to aim at a monster that it will kill
    virtual std::string tip() const;  // "": none
    virtual double getRangeByMapHardLevel(double range) const;

    void body(const Ref<Clip>&);  // puts it in place and listens for its shots
    void aimAt(Monster&);         // the bullet record's target, and the harm that it will do

    std::optional<TowerVo> _data;
    Ref<Clip> _mc;
    Ref<Monster> _target;  // a shot under way still flies to one that has fallen
    int _direction = 5;    // of the last shot: 4 up left, 5 down left, 6 up right, 7 down right
    Point _centerPoint;
    int64_t _lastFireEndTime = std::numeric_limits<int>::min();
    bool _canFire = true;
    HeroRef _heroData;
    double _heroAttack = 0, _attackRange = 0, _attackCD = 0;
    std::optional<BulletVo> _bulletData;  // of the shot under way
    Life _shooting;                       // as long as it has its body

private:
    void findTarget();  // keeps the one it has, if that may be
    void empty();
    void seat(const HeroRef&);
    void stand();
    void rest();  // ends a shot under way
    void addSuperHeroEffect();
    void showSuperHero();
    double rangeWithoutHero() const;
    void addBloodMc();

    Ref<Clip> _heroSoulMc;  // a super hero himself, in place of the body
    Ref<Clip> _tanHaoMc, _superEffect, _effMovie;
    Ref<BloodBar> _bloodBar;
    Life _marking, _held;  // until the mark shows; while it holds its hero
};
