/*
 * Records of the horse race, each with a read-only accessor. The token shop reuses
 * ExchangeTempData from the exchange header and is a list, while the rest are tables to search by
 * key.
 */
#pragma once
#include "data/exchange.h"

struct GambleHorseTemplateData {
    int id = 0;
    std::string name, desc;
    int icon = 0;  // the running picture
    int model = 0;
    std::string qualityDesc;
    // Read in this order from neighbouring columns, with trait right after them.
    int state1 = 0, state2 = 0, state3 = 0, state4 = 0, state5 = 0;
    int trait = 0;  // the colour of its name
};
const Table<GambleHorseTemplateData>& gambleHorseData();

struct GambleHorseStateTemplateData {
    int id = 0;
    std::string state, colorStr;
};
const Table<GambleHorseStateTemplateData>& gambleHorseStateData();

struct GambleHorseAwardTemplateData {
    // The rank is the key of the award table.
    int rank = 0, awardRate = 0;
    std::vector<Prize> items;
};
const Table<GambleHorseAwardTemplateData>& gambleHorseAwardData();

const std::vector<ExchangeTempData>& gambleHorseExchangeData();  // for race tokens, by id

struct GambleHorseSecretTemplateData {  // an insider's tip
    int id = 0;
    std::string desc;
};
const Table<GambleHorseSecretTemplateData>& gambleHorseSecretData();

struct GambleHorseExpendTemplateData : Prize {
    int index = 0;
};
const Table<GambleHorseExpendTemplateData>& gambleHorseExpendData();
