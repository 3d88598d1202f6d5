#pragma once
#include "net/message/workShapes.h"

// What the lord chooses and becomes: forms, skills, grade, name and the five elements.
using CG_Xing_Xiang_OpenMessage = AboutNumber<19026>;  // all four name the form
using GC_Xing_Xiang_OpenMessage = AboutNumber<19027>;
using CG_Image_ChooseMessage = AboutNumber<19028>;
using GC_Image_ChooseMessage = AboutNumber<19029>;

using CG_Zg_Grid_StatusMessage = Empty<19122>;
using GC_Zg_Grid_StatusMessage = AboutNumber<19123>;  // 1: the second slot for a special skill is open

struct SkillSlotAsked {  // what the choice of a skill carries
    static constexpr int NORMAL = -1;
    int slot = NORMAL;  // or one of the special ones, from 0
    int32_t skill = 0;
};
struct CG_Skill_ChooseMessage {
    static constexpr int type = 19030;
    enum Kind : int32_t { NORMAL = 1, SPECIAL };
    int32_t kind = NORMAL, oldId = 0, newId = 0;  // 0: into an empty slot
    void fields(Fields& f) { f(kind, oldId, newId); }
};
using GC_Skill_ChooseMessage = Empty<19031>;

struct CG_Main_Role_RenewedMessage {
    static constexpr int type = 19045;
    struct Given {
        int32_t index = 0;  // the cell, from 1
        Long id{};
        void fields(Fields& f) { f(index, id); }
    };
    std::vector<Given> heroes{};
    void fields(Fields& f) { f(heroes); }
};
using GC_Main_Role_RenewedMessage = AboutNumber<19046>;  // the new grade

// His skills in fights between players.
template <int Type>
struct LordSkillChange {
    static constexpr int type = Type;
    int32_t oldId = 0, newId = 0;
    void fields(Fields& f) { f(oldId, newId); }
};
using CG_LordPvpSkillSwitchMessage = LordSkillChange<32591>;
using GC_LordPvpSkillSwitchMessage = AboutNumber<32590>;  // the one in use
using CG_LordPvpSkillUpgradeMessage = LordSkillChange<32593>;
using GC_LordPvpSkillUpgradeMessage = Empty<32592>;
using CG_LordPvpSkillLoadMessage = Empty<32595>;
struct GC_LordPvpSkillLoadMessage {
    static constexpr int type = 32594;
    struct Skill {
        int32_t skillId = 0, status = 0;  // 0: not learned yet
        void fields(Fields& f) { f(skillId, status); }
    };
    int32_t curPvpSkill = 0;
    std::vector<Skill> dataProvider{};
    void fields(Fields& f) { f(curPvpSkill, dataProvider); }
};

using CG_OPEN_RENAME_PANALMessage = Empty<5858>;
struct GC_OPEN_RENAME_PANALMessage {
    static constexpr int type = 5859;
    std::string name{};
    int32_t renames = 0;
    void fields(Fields& f) { f(name, renames); }
};
struct CG_CONFIRM_RENAMEMessage {
    static constexpr int type = 5860;
    std::string name{};
    void fields(Fields& f) { f(name); }
};
using GC_CONFIRM_RENAMEMessage = Empty<5861>;

struct ElementLevel {
    int32_t wuXingKey = 0, lv = 0, exp = 0;
    void fields(Fields& f) { f(wuXingKey, lv, exp); }
};
struct ElementRoll : ElementLevel {
    int32_t addExp = 0;
    void fields(Fields& f) {
        ElementLevel::fields(f);
        f(addExp);
    }
};
template <int Type, class Element>
struct LordElements {
    static constexpr int type = Type;
    std::vector<Element> elements{};
    int32_t costKey = 0, held = 0;  // of the next roll
    void fields(Fields& f) { f(elements, costKey, held); }
};
using CG_GET_WXINFOMessage = Empty<19221>;
using GC_GET_WXINFOMessage = LordElements<19222, ElementLevel>;
struct CG_WX_RANDOMMessage {
    static constexpr int type = 19223;
    enum Kind : int32_t { ONCE = 1, TEN, HUNDRED };
    int32_t kind = ONCE;
    void fields(Fields& f) { f(kind); }
};
using GC_WX_RANDOMMessage = LordElements<19224, ElementRoll>;
