#pragma once

struct LvUpShareTemplateData;

// Whether a new level brings an offer.
namespace ShareUtil {

const LvUpShareTemplateData* getLevelData(int level);  // null: none to share
bool isSuperLv(int level);
bool isUpgradeBuyLv(int level);

}  // namespace ShareUtil
