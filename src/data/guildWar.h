#pragma once
#include "base/point.h"
#include "data/exchange.h"
#include "data/table.h"

struct GuildWarCityTemplateData {
    int codeId = 0;
    std::vector<std::string> expandID;  // the cities that it can expand to
    int serverId = 0;                   // in no column, as the owner
    std::string name, des;
    int image = 0, levelMin = 0, levelMax = 0;
    Point position;  // in cells of the world map, 20 pixels each
    int capacity = 0;
    int memberMax = 0;  // defenders
    int fightBg = 0, nameImg = 0, cityImg = 0;
    std::string owner;
    Prize detectCost;                     // of one scouting
    int group = 0;                        // the zone
    std::array<int, 3> fightPrizeList{};  // gifts
};
const Table<GuildWarCityTemplateData>& guildWarCityData();

struct GuildWarTemplateData {  // a zone
    int group = 0, guildNum = 0, detectMax = 0;
    std::vector<std::string> citys;
};
const Table<GuildWarTemplateData>& guildWarData();

struct GuildWarEncourageTemplateData {
    int num = 0;  // the level
    Prize cost;
    int attr = 0;  // percent
    int CD = 0;
};
const Table<GuildWarEncourageTemplateData>& guildWarEncourageData();

struct GuildWarMaxKillTemplateData {
    int vip = 0, maxKill = 0;
};
const Table<GuildWarMaxKillTemplateData>& guildWarMaxKillData();
const std::vector<ExchangeTempData>& guildWarExchangeData();

struct GuildWarRewardTemplateData {
    int id = 0;
    std::vector<Prize> items;
    int img = 0;
};
const std::vector<GuildWarRewardTemplateData>& guildWarDamageData();
const std::vector<GuildWarRewardTemplateData>& guildWarKillData();

struct GuildWarSupportTemplateData : Prize {  // a kind of donation
    int codeId = 0, score = 0;
};
const Table<GuildWarSupportTemplateData>& guildWarSupportDic();
