#pragma once
#include "vo/heroVo.h"

// Heroes that the player does not own: in shops, in events, and in fights that the server has worked out.
namespace HeroUtil {

HeroRef getHeroVo(int heroCode, int level = 1);

}  // namespace HeroUtil
