/*
 * Draws the panel at the foot of the duel for one side, and the name plate for the upper corners.
 * The constructor lays out the heads and the skills of the pet; banners and elements get empty
 * containers, which the update methods refill whenever their data comes. Heads are kept with their
 * ids so that setToDieState can find them later.
 */
#include "ui/scene/pvp/heroPvpBattleCanvas.h"

#include "globals/roleData.h"
#include "globals/userData.h"
#include "ui/panel/common/playerFace.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/common/wuXingItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"
#include "util/heroTooltips.h"
#include "vo/vexilVo.h"

namespace {

constexpr double MARGIN = 14, SMALL = 30, SMALL_STEP = 32, LOWER_ROW = 74;

std::string lordTip(const HeroPvpBean& entry, int side) {
    if (side == FightSide::OWN && UserData.roleVo) {
        // A copy, so that the numbers of this fight do not overwrite the player's own role.
        RoleVo own = *UserData.roleVo;
        HeroUtil::parsePveRoleItem(entry, own);
        return HeroUtil::getRoleTooltip(own);
    }
    // Also serves the own side while no role of the player is loaded.
    RoleOtherVo other{.attack = int64_t(entry.attack), .attSpeed = entry.speed, .hp = int64_t(entry.hp)};
    HeroUtil::parsePveRoleItem(entry, other);
    return HeroUtil::getRoleTooltip(other);
}

}  // namespace

HeroPvpBattleCanvas::HeroPvpBattleCanvas(const DuelSide& party, int side) {
    picture(side == FightSide::OWN ? "pvpMain_cBlueBg" : "pvpMain_cRedBg", {}, SIDE_PANEL);
    const double count = double(party.heroes.size() + party.lord.has_value());
    // The row is 486 - 28 = 458 wide. Up to seven heads keep the full step of 58; eight get 458 /
    // 8 = 57.25 and are scaled down to match. The lower bound of 1 avoids a division by zero for
    // an empty side.
    const double step = std::min(58.0, (SIDE_PANEL.width - 2 * MARGIN) / std::max(count, 1.0));
    const auto add = [&](Long id, std::string_view tip) {
        const auto head = put(make<PlayerFace>(), {MARGIN + 3 + step * double(_heads.size()), MARGIN});
        head->scale(step / 58);
        tooltip(*head, tip);
        _heads.emplace_back(id, head);
        return head;
    };
    for (const auto& hero : party.heroes)
        add(hero->id, HeroUtil::getHeroFightTooltip(*hero, true))->showHero(hero->imgKey);
    // The lord of either side is filed under rolePvpId, the id that the scene passes when a lord
    // falls.
    if (party.lord) add(RoleData.rolePvpId, lordTip(*party.lord, side))->picture("pvpMain_lordHead", {}, {50, 50});

    _banners = put(make<View>(), {MARGIN, LOWER_ROW});
    _elements = put(make<View>(), {MARGIN + 6.3 * SMALL_STEP, LOWER_ROW});
    double x = SIDE_PANEL.width - MARGIN - 2 * SMALL_STEP;
    for (const int skill : {party.pet.pvpSkillId, party.pet.passiveSkillId}) {
        if (!party.pet.isOpen || !skill) continue;
        // The place moves on only when a skill is drawn, so a lone second skill stands in the
        // first place.
        const auto item = put(make<SkillItem>(), {std::exchange(x, x + SMALL_STEP), LOWER_ROW});
        item->update(skill, SkillItem::pvp);
        item->scale(SMALL / SkillItem::SIZE);
    }
}

void HeroPvpBattleCanvas::updateVexil(const std::vector<int>& banners) {
    _banners->removeChildren();
    // Six banners take 6 * 32 = 192, and the elements begin 201.6 further on, so a seventh would
    // run into them.
    for (size_t i = 0; i < std::min<size_t>(banners.size(), 6); ++i) {
        const auto item = _banners->put(make<VexilSimpleItem>(), {double(i) * SMALL_STEP, 0});
        item->update(VexilVo(banners[i]));
        item->scale(SMALL / VexilSimpleItem::SIZE);
    }
}

// The column is the number of children so far, so elements without a key leave no gap and do not
// count towards the five.
void HeroPvpBattleCanvas::updateWuxing(const std::vector<WuXingBean>& elements) {
    _elements->removeChildren();
    for (const auto& element : elements)
        if (element.wuXingKey && _elements->numChildren() < 5)
            _elements->put(make<WuXingItem>(), {_elements->numChildren() * (SMALL_STEP + 4), 0})
                ->update(element, SMALL / WuXingItem::SIZE);
}

// An id that has no head here changes nothing.
void HeroPvpBattleCanvas::setToDieState(const Long& heroId, bool fallen) {
    for (const auto& [id, head] : _heads)
        if (id == heroId) ColorUtil::greyIf(fallen, *head);
}

NamePlate::NamePlate(std::string_view image, std::string_view name, int level, std::string_view more) {
    picture("pvpMain_nameBg", {}, {WIDTH, 70});
    put(make<PlayerFace>(), {10, 10})->showPlayer(image);
    text({.at = {70, 9}, .color = Ink::gold, .size = 14, .bold = true})->mytext(StringUtil::getChar(name, 22));
    text({.at = {70, 36}})->mytext(substitute("Lv{0}   {1}", {level, more}));
}
