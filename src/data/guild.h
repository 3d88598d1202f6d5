#pragma once
#include "data/table.h"

struct UnionInfoTemplateData {  // what a guild level allows
    int unionLv = 0, memberCaps = 0, buildCaps = 0, extendsCaps = 0, buildUse = 0, silverSwop = 0;
};
const Table<UnionInfoTemplateData>& unionInfoData();

struct UnionPowerTemplateData {  // the rights of a post, as the first table of rights has them
    int positionID = 0;
    std::string display;
    int memberMax = 0, transfer = 0, declaration = 0, setupInUnion = 0, recommend = 0, unionExtends = 0, unionRise = 0;
    int openUnionEvents = 0, outMember1 = 0, outMember2 = 0, dissolveUnion = 0, addUnionName = 0, addUnionPost = 0;
    int unionOperate = 0, outUnion = 0, oustUnion = 0, upBranch = 0, setInspire = 0;
};
const Table<UnionPowerTemplateData>& unionCompetenceData();

struct UnionPositionPowerTemplateData {  // the rights that the officer screens go by; 1 has it, 0 has not
    int codeId = 0;
    std::string positionName;
    int fireMember = 0, setCondition = 0, setPrize = 0, upgradeUnion = 0, expandUnion = 0, changeDescribe = 0;
    std::string positionInfo;  // the eight rights joined by ","
    int positionNum = 0, openBoss = 0, upgradeWarCar = 0;

    void setPostionInfo(const std::string& rights);
};
const SparseList<UnionPositionPowerTemplateData>& unionPositionPower();

struct UnionExtendsTemplateData : Prize {
    int codeId = 0, exp = 0;
};
const Table<UnionExtendsTemplateData>& unionExtendsData();

struct UnionThNewTemplateData {  // a level of a guild science
    int scienceId = 0;           // type * 1000 + level
    int type = 0, level = 0;
    int nextlv = 0;  // the scienceId of the next level
    std::string des;
    int unionlv = 0, sciencescale = 0;
    std::vector<Prize> costList, studyList;
};
const Table<UnionThNewTemplateData>& unionTechnologyNewData();

struct RedGiftData {  // a red packet for the guild
    int id = 0;
    int shopId = 0;  // of shopData
    int type = 0, goldIn = 0, personMax = 0, display = 0;
};
const Table<RedGiftData>& redGiftData();

struct UnionFundData {  // a level of the guild boss fund, from 1 in list order
    int id = 0, gold = 0;
    Prize itemData;
};
const std::vector<UnionFundData>& unionFundData();
