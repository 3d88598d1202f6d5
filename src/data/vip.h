#pragma once
#include "data/table.h"

struct VipTemplateData {  // what a VIP level grants
    int vipLv = 0;
    int fen = 0;  // the points that the level needs
    int heroMax = 0, bagMax = 0, tokenMax = 0, pvpTokenMax = 0, trainMax = 0;
    int openTopPub = 0, openTopTrain = 0, strongTax = 0, gambleLv = 1;
    std::string imgKey, vipDes1, vipDes2, vipGiftBoxDes;
    int vipGiftId = 0;  // of shopData
    int trupmt = 0, buyTokenMax = 0, buyDrumMax = 0;
    std::string firstBuyDesc;
    int dayGiftId = 0;  // of gifBoxData; 0 is none
};
const Table<VipTemplateData>& vipData();  // by vipLv

struct VipPrivilegesTemplateData {
    int id = 0;
    std::vector<std::string> descArr;  // the id's own text comes first
};
const Table<VipPrivilegesTemplateData>& vipDescData();

struct VipDescTemplateData {
    int id = 0;
    std::string desc;
};
const Table<VipDescTemplateData>& vipDayDescData();   // of the VIP levels
const Table<VipDescTemplateData>& vipTaskDescData();  // of the VIP tasks
