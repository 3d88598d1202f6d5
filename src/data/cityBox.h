/*
 * Defines the capture box and an offer that holds a score and a Prize.
 */
#pragma once
#include "data/table.h"

struct CaptureBoxTemplateData {
    int id = 0, cost = 0, costGold = 0;
    std::string desc;
};
const Table<CaptureBoxTemplateData>& captureBoxData();

struct CaptureExchangeTemplateData {
    int id = 0, score = 0;
    Prize exchangeObj;
};
const std::vector<CaptureExchangeTemplateData>& captureExchangeData();
