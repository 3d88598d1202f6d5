#pragma once
#include "vo/equipVo.h"
#include "vo/heroVo.h"

// The player's hero records, and the bonuses that heroes draw from what they wear. Each recomputation starts from
// nothing, and tells of every hero that it changed.
namespace HeroUtil {

HeroRef getHeroByHeroID(const Long& id);  // null: not held
HeroRef getItem(const Long& id,
                int heroCode = 1);  // made and added when it is not held; then a real code must be given
HeroRef getHeroItem(const Long& id, int heroCode);  // always a new one, not added
HeroRef getHeroVoByCodeID(int heroCode);            // also for the code of an upgraded form
HeroRef getCodeHeroFormPool(int heroCode);          // by the code as it stands
void deleteHeroItem(const Long& id);

// Codes above an offset name the upgraded form of a hero.
struct HeroCode {
    int code = 0;
    bool isUpgrade = false;
};
HeroCode splitCode(int heroCode);
void fillFromTemplate(HeroVo&);  // from the row of its code; leaves one without a row as it is

int getNewHeroCode(int heroCode);  // of the next form
void changeForm(HeroVo&, int heroCode);
void getTraitUpHero(const Long& id, int heroCode);  // from that form to the next; a hero that is not held stays out

bool isInList(const Long& id);                // stands on the battlefield
std::vector<HeroRef> getPveHeroData();        // all who do, in the order of their placing
bool isSpecial(int heroCode, int jewelryId);  // a jewel made for that hero

void refillEquipment(HeroVo&, const std::vector<EquipRef>& worn);  // adds them to one who wears nothing yet
void invalidateEquipAppend();
void invalidateHorseAppend();
void invalidateSealAppend();
void invalidateLegendEquipAppend();
void analysisFood();
void invalidateRoleEquipAppend();

void heroDataChanged(const HeroVo&);

}  // namespace HeroUtil
