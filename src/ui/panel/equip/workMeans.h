#pragma once
#include "ui/kit/workTable.h"
#include "util/stringUtil.h"
#include "vo/equipVo.h"

// What the benches of the workshop, of the holy forge and of the stable work out alike.

std::vector<WorkMaterial> withHeld(const std::vector<Prize>& needs, const std::vector<Prize>& held);

// Up to so many pieces of a code that may be used up for another one: spare and without stars.
std::vector<EquipRef> spareFor(const EquipVo&, int code, int count);
std::vector<Long> idsOf(const std::vector<EquipRef>&);
// Asks whether to give up those that the player has trained; "" if there are none.
std::string trainedLoss(std::string_view kind, const std::vector<EquipRef>& used);
WorkMaterial spareMaterial(const EquipVo&, int code, int count);

GrowthLine stepLine(std::string_view label, const Value& now, const Value& next);
std::vector<GrowthLine> nextPieceLines(const EquipVo&, EquipVo next);  // it becomes another, with its level and stars

inline constexpr uint32_t ONE_KEY_PANEL = 157;  // strengthens again and again, and has a log
std::string_view stopKey(int stopCode);         // of the text that says why no strengthening was tried
void tellStrengthening(int stopCode, bool success);
