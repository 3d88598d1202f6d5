#include "net/message/heroForm.h"

#include <map>

#include "net/message/heroList.h"
#include "net/newestState.h"
#include "net/occasion.h"
#include "net/reply.h"
#include "net/serviceManager.h"
#include "util/heroChanged.h"

namespace {

void takeForms(const GC_Hero_UpGradeMessage& reply) {
    for (const auto& [id, heroCode] : reply.heroList)
        if (const HeroRef hero = HeroUtil::getHeroByHeroID(id)) HeroUtil::changeForm(*hero, heroCode);
    anew([] { send(CG_Loading_HeroMessage{}); });  // which of his bonds hold in it
}
const OnReply<&takeForms> onForms;

std::map<Long, NewestState> dressed;  // by hero: of two quick choices the later one counts

void takeSkin(const GC_Skin_OptMessage& skin, const CG_Skin_OptMessage& asked) {
    const HeroRef hero = HeroUtil::getHeroByHeroID(skin.heroId);
    if (!hero || !dressed[hero->id].takes()) return;
    if (skin.skinCode || asked.option == asked.takeOff) hero->skinID(skin.skinCode);  // a hidden one he still wears
    hero->isShowSkin = skin.state == 0;
    heroChanged(*hero);
}
const OnReply<&takeSkin> onSkin;

}  // namespace
