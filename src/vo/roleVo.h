#pragma once
#include <array>
#include <memory>

#include "data/role.h"
#include "vo/equipAppend.h"

// The lord's figures at one grade. Attack and hit points count in hundredths of the shown value.
struct RoleVo {
    RoleVo() = default;
    RoleVo(const RoleTemplateData&, int level);

    std::string des;  // the name of the grade
    int64_t attack = 0, attSpeed = 0, range = 0, hp = 0, moveSpeed = 0;
    EquipAppend equipAppend;
    double attackPvpAdd = 0, attSpeedPvpAdd = 0, hpPvpAdd = 0;  // the server's figures of a fight minus its own

    // With the worn gear, the form and the five elements.
    double attackTotal() const;
    double attSpeedTotal() const;
    double rangeTotal() const;
    double hpTotal() const;
    double moveSpeedTotal() const;

    double attackDisplay() const { return attack / 100.0; }
    double hpDisplay() const { return hp / 100.0; }
    double attackAddDisplay() const;  // whole units
    double attSpeedAdd() const { return attSpeedTotal() - double(attSpeed); }
    double rangeAdd() const { return rangeTotal() - double(range); }
    double hpAddDisplay() const;
};

struct RoleOtherVo {  // another player's lord in a fight
    int lv = 0, xingXiangId = 0;
    int64_t attack = 0, attSpeed = 0, hp = 0;
    double attackPvpAdd = 0, attSpeedPvpAdd = 0, hpPvpAdd = 0;
};

struct RoleXingXiangVo : RoleXingXiangTemplateData {  // an appearance of the lord
    RoleXingXiangVo() = default;
    explicit RoleXingXiangVo(int code);

    bool isWalkedRole() const { return isWalker; }  // else it flies
    bool isOpen = false;                            // usable; its bonus counts only then
    bool hasOpened = false;
};

struct XingXiangAppend {  // what the current appearance adds
    int typeKey = 0;      // the towers that it strengthens
    int attack = 0, attSpeed = 0, range = 0, hp = 0, moveSpeed = 0;
    int towerAttack = 0;  // percent

    int getTowerAttack(int towerType) const { return typeKey == towerType ? towerAttack : 0; }
    // The forms number the kinds of towers from 11 on, the buildings from 1 on.
    int raised(int attack, int towerType) const;
};
XingXiangAppend parseXingXiangBuff(const std::vector<std::string>& buff);  // entries "kind,value"

struct WuXingBean {  // one of the lord's five elements
    int wuXingKey = 0, lv = 0, exp = 0, addExp = 0;
};

struct WuXingAppend {  // what they give every hero
    int attSpeedAdd = 0;
    int hpAdd = 0;                         // per mille
    int getHeroAttackAdd(int type) const;  // per mille
    void update();

private:
    std::array<int, 5> _attack{};  // by hero type
};

struct RoleTowerVo : RoleBuildTemplatData {  // a skill of the lord's tower
    RoleTowerVo(const RoleBuildTemplatData& row, bool isAoYi) : RoleBuildTemplatData(row), isAoYi(isAoYi) {}

    enum State { InUse = 1, Open, Closed, Hidden };
    bool isAoYi;  // a special skill
    std::string flag() const { return isAoYi ? "aoYi" : "skill"; }
    State state() const;
    bool isOpen() const;
    std::array<int, 5> roleAttr() const { return {type1Lv, type2Lv, type3Lv, type4Lv, type5Lv}; }
    int attackTotal() const;
};
