#pragma once
#include "data/boss.h"
#include "net/data/heroPvpBean.h"
#include "vo/bossVo.h"
#include "vo/roleVo.h"

// Heroes that the player does not own: in shops, in events, and in fights that the server has worked out. Each call
// makes a new record, and a code without a row gives one that holds little more than its code.
namespace HeroUtil {

HeroRef getHeroVo(int heroCode, int level = 1);
HeroRef getSixHeroVo(int code, int level = 1);
HeroRef getChessHeroVo(int code, int stars = 1);
HeroRef getYearMonsterHeroVo(int code);
HeroRef getYearMonsterBossVo(int code);
BossRef getBossVo(int code);
BossRef getSuperBossVo(int code);

// From a fighter: with what the server's figures lie above the record's own. The first also writes what it finds out
// into the fighter.
HeroRef getPvpHeroItem(HeroPvpBean&);
HeroRef getYearMonsterPvpHeroVo(const HeroPvpBean&);
HeroRef getThousandTowerVo(const HeroPvpBean&);
HeroRef getHeroTowerVo(const HeroPvpBean&);
HeroRef getHeroVisitVo(const HeroPvpBean&);
BossRef getWarBossVo(const HeroPvpBean&);
BossRef getWarSuperBossVo(const HeroPvpBean&);
BossRef getWarRelatedBossVo(const HeroPvpBean&);
BossRef getRelatedBossVo(const HeroPvpBean&);  // this one and the next without the difference
BossRef getWarFootBossVo(const HeroPvpBean&);
void parsePveRoleItem(const HeroPvpBean&, RoleVo&);
void parsePveRoleItem(const HeroPvpBean&, RoleOtherVo&);

const BossTemplateData* getBossTemplate(int code);       // of the boss war and the hero tower
const BossTemplateData* getSuperBossTemplate(int code);  // codes above 1000 count modulo 1000
BossTemplateData getUnionBoss(int code);                 // named by its thousands, as strong as the rest says

}  // namespace HeroUtil
