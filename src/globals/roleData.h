#pragma once
#include <array>
#include <map>
#include <memory>
#include <vector>

#include "base/long.h"
#include "vo/equipVo.h"
#include "vo/roleVo.h"

struct RolePvpSkillVo {
    int codeId = 0, status = 0, nextSkillId = 0;
};

// The lord: the player's own commander, who fights as a tower of its own and strengthens heroes and towers.
class RoleDataState {
public:
    static constexpr int rolePvpCode = -10000;                  // stands for the lord in the hero lists of a fight
    static constexpr Long rolePvpId = Long::of(int64_t{-100});  // and in its replay

    int roleId = 1;                                                                        // grade
    const RoleTemplateData* curHoreChangeData() const { return roleData().find(roleId); }  // null: no such grade
    bool isPvpOn = false;            // the lord fights in the current PvP fight
    bool isSelected = false;         // the figure on the map awaits the point to go to
    bool xingXiangComplete = false;  // the figure may be shown

    std::vector<PropVo> proDataArr;  // the player's items as last received
    int itemCount(int code) const;

    const std::vector<std::shared_ptr<RoleXingXiangVo>>& xingXiangList();
    int curXingXiangId() const { return _form; }
    void curXingXiangId(int);
    const RoleXingXiangVo& curXingXiangData() const { return *_formData; }
    XingXiangAppend xingXiangAppend;
    void invalidateXingXiangAppend();  // a form that is not open changes nothing

    std::map<int, WuXingBean> wuXing;  // by element, 11 to 16
    WuXingAppend wuXingAppend;
    void invalidateWuXingAppend() { wuXingAppend.update(); }

    int curSkillId = 0;               // the normal tower skill in use
    std::array<int, 2> curAoYiArr{};  // the special ones; 0: an empty slot
    const std::vector<RoleTowerVo>& towerNormalData();
    const std::vector<RoleTowerVo>& towerAoYiData();
    const RoleTowerVo* getRoleTowerVo(int id, bool isAoYi = false);

    int curUsedPvpSkillId = 0, currentPeerlessID = 0, titleCode = 0;
    std::vector<RolePvpSkillVo> openedPvpSkillList;
    std::array<EquipRef, 9> equipOnRole;  // by position - 1
    std::array<int, 5> campLevel{};

    static std::vector<int> zhugongMcList();  // the pictures of all lord figures

private:
    int _form = 0;
    std::shared_ptr<RoleXingXiangVo> _formData = std::make_shared<RoleXingXiangVo>();
    std::vector<std::shared_ptr<RoleXingXiangVo>> _forms;
    std::vector<RoleTowerVo> _normalSkills, _specialSkills;
};
inline RoleDataState RoleData;

int wuXingBuffNum(int element, int level);  // what an element gives at a level; 0: no such row
