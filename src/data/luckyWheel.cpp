/*
 * Loads seven wheels that share one slot type, each from a file of its own. Two readers serve them
 * all: readSlot takes the colour and leaves the rest to readPlainSlot, which fills number and
 * prize and returns the number as the key. The accessors only choose which table to lend out.
 */
#include "data/luckyWheel.h"

namespace {

int readPlainSlot(const Row& row, TurnPlateData& d) {
    // Column 1 is passed over, and the prize is read into the base part of d.
    row(0, d.codeId);
    row(2, d);
    return d.codeId;
}
int readSlot(const Row& row, TurnPlateData& d) {
    row(6, d.itemColor);
    return readPlainSlot(row, d);
}

Table<TurnPlateData> recharge, spending, spending2, draw, yellow, blue, pink;
const TableFile rechargeFile("app_luckyTurn.csv", recharge, readSlot);
const TableFile spendingFile("app_luckyConsume.csv", spending, readSlot);
const TableFile spending2File("app_luckyConsume2.csv", spending2, readSlot);
// Read without column 6, so itemColor keeps its default of 0 in this table.
const TableFile drawFile("app_draw.csv", draw, readPlainSlot);
const TableFile yellowFile("app_rotaryHuang.csv", yellow, readSlot, {.repeated = true});
const TableFile blueFile("app_rotaryLan.csv", blue, readSlot, {.repeated = true});
const TableFile pinkFile("app_rotaryFen.csv", pink, readSlot, {.repeated = true});

}  // namespace

const Table<TurnPlateData>& firstChargeTurnPlateData() { return recharge; }
const Table<TurnPlateData>& turnTableData() { return spending; }
const Table<TurnPlateData>& turnTable2Data() { return spending2; }
const Table<TurnPlateData>& turnPlateData() { return draw; }
const Table<TurnPlateData>& QQTurnPlateDataY() { return yellow; }
const Table<TurnPlateData>& QQTurnPlateDataB() { return blue; }
const Table<TurnPlateData>& QQTurnPlateDataP() { return pink; }
