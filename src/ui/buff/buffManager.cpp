#include "ui/buff/buffManager.h"

void BuffManager::add(Monster&, const EffectTemplateData&, double) {}
double BuffManager::getCertainBuffHarm(const Monster&, const EffectTemplateData&) { return 0; }
void BuffManager::remove(Monster&) {}
