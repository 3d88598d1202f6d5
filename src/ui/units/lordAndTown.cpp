#include "ui/units/lordAndTown.h"

void UnitsManager::runWalkers() {}
bool UnitsManager::sendLord(Point) { return false; }
void UnitsManager::addZhuGongNPC() {}
void UnitsManager::initZhuGongPosition() {}
