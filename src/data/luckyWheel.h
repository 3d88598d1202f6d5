#pragma once
#include "data/table.h"

struct TurnPlateData : Prize {  // a slot of a wheel
    int codeId = 0;             // its number, from 1
    int itemColor = 0;
};
const Table<TurnPlateData>& firstChargeTurnPlateData();  // for recharges
const Table<TurnPlateData>& turnTableData();             // for spending
const Table<TurnPlateData>& turnTable2Data();            // the other one for spending
const Table<TurnPlateData>& turnPlateData();             // the draw wheel, without colours
const Table<TurnPlateData>& QQTurnPlateDataY();          // yellow diamond
const Table<TurnPlateData>& QQTurnPlateDataB();          // blue diamond
const Table<TurnPlateData>& QQTurnPlateDataP();          // pink diamond
