/*
 * Shows one hero with his picture, level, figures, skills and stars, and offers the buttons that
 * act on him. The constructor builds the children once; update() then stores the hero and refills
 * them, and the helpers it calls read that stored hero instead of taking a parameter. Pressing a
 * button sends a message or opens another panel, so the sheet shows a change only when update() or
 * one of the narrower refreshes is called again. The bonuses last shown are kept between updates,
 * which is what lets the next one animate the difference.
 */
#include "ui/panel/heroList/heroSheet.h"

#include "com/zolt/resource/resourcePath.h"
#include "data/artifact.h"
#include "data/battleSkill.h"
#include "data/heroSkin.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "manager/link/heroes.h"
#include "net/message/heroGrowth.h"
#include "ui/common/dropHero.h"
#include "ui/common/errorTip.h"
#include "ui/common/loadRun.h"
#include "ui/kit/ask.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/tooltip/tooltipUtil.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/equipUtil.h"
#include "util/heroTooltips.h"
#include "util/horseUtil.h"
#include "util/tipHtml.h"

namespace {

constexpr uint32_t RISE_STAR_LEVEL = 60, ARTIFACT_LEVEL = 100;  // of the lord
constexpr int UPGRADE_LEVEL = 100;                              // of the hero
constexpr uint32_t RISE_STAR_PANEL = 217;

// What has to be open before a hero of this grade can be turned into his next form; lockTip is the
// key of the text shown while it is not.
struct TraitUpGate {
    int grade;
    Gate gate;
    std::string_view lockTip;
};
constexpr TraitUpGate TRAIT_UP_GATES[]{
    {2, {.wave = 21}, "greenHero_traitUp_lock"},    {3, {}, ""},
    {4, {.wave = 201}, "redHero_traitUp_lock"},     {5, {.wave = 401}, "yellowHero_traitUp_lock"},
    {6, {.wave = 601}, "superHero_traitUp_lock"},   {7, {.wave = 1201}, "finalHero_traitUp_lock"},
    {8, {.level = 100}, "therionHero_traitUp_lock"}};

}  // namespace

// Below grade 6 the lookup is skipped, and a skill that is not found counts the same: both write
// an empty text and an empty tooltip, so a line used again for another hero keeps nothing of the
// one before.
void showSuperSkill(GameTextField& line, const HeroVo& hero) {
    const auto* const skill = hero.grade >= 6 ? heroSuperSkillData().find(hero.superSkill) : nullptr;
    line.myHtmlText(skill ? substitute(getString("hero_superSkill_desc"), {skill->name}) : "");
    line.mouseEnabled = true;
    View::tooltip(line, skill ? skill->des : "", 160);
}

HeroSheet::HeroSheet() {
    inset({0, 0, WIDTH, 474});
    picture("panel_heroBigHeadBg", {80, 28}, {160, 130});
    _heroImg = put(make<SWFLoader>(), {88, 36});
    _headEffect = put(make<View>(), {160, 93});
    _headEffect->mouseEnabled = _headEffect->mouseChildren = false;
    _gradeIcon = picture("");
    _bond = picture("bag_yuanHeroBig", {246, 152}, {24, 24});
    _stars = put(make<HeroStarNumShow>(), {248, 0});
    _stars->state = HeroStarNumShow::column;
    _expBar = put(make<Bar>("face_exp_front", "face_exp_bg"), {76, 182});
    _level = text({.at = {14, 182}, .color = Ink::gold, .bold = true});
    const auto plate = [this](double y) {
        picture("common_nameBg", {85, y});
        return text({.at = {87, y}, .width = 146, .height = 20, .size = 13, .bold = true, .align = "center"});
    };
    _name = plate(205);
    _post = plate(231);
    // Two columns 156 apart and rows 18 apart, so index 3 lands at {170, 278}. The super skill
    // takes index 5, the free place after the five figures, at {170, 296}.
    const auto figurePlace = [](size_t i) { return Point{14 + double(i % 2) * 156, 260 + double(i / 2) * 18}; };
    for (size_t i = 0; i < _figures.size(); ++i) _figures[i].field = text({.at = figurePlace(i)});
    _superSkill = text({.at = figurePlace(_figures.size())});
    // Only the y counts here; showSkills() sets x, because it depends on how many skills the hero
    // shows.
    for (auto& skill : _skills) skill = put(make<SkillItem>(), {0, 322});
    buildButtons();
    // Has to stay last, since it touches the pictures, skills and buttons made above.
    clear();
}

void HeroSheet::buildButtons() {
    // Each press goes through this check, so the acts below may use _hero without testing it. It
    // matters because clear() leaves the lock, dismissal and level buttons in view while there is
    // no hero.
    const auto action = [this](const ButtonLook& look, Call act) {
        return button(look, [this, act = std::move(act)] {
            if (_hero) act();
        });
    };
    const auto small = [&](Point at, std::string_view name, uint32_t id, std::string_view tip, Call act) {
        const auto made = action({.at = at, .background = "", .id = id}, std::move(act));
        made->resetBgBitmapData(ButtonPictures::named(name, "_default"));
        tooltip(*made, getString(tip));
        return made;
    };
    const auto wide = [&](std::string_view word, uint32_t id, Call act) {
        return action({.word = word, .background = ButtonUtil::FourWord, .id = id}, std::move(act));
    };
    ColorUtil::setHalfColor(*small({246, 204}, "hero_fire", 0, "hero_fired", [this] { fire(); }), 0.75);
    small({246, 230}, "hero_lvUp", 1, "hero_levelUp", [this] { LinkManager::toHeroPostUpPanel(_hero); });
    _traitUp = wide("word_hero_traitUp", 2, [this] { LinkManager::toHeroTraitUpPanel(_hero); });
    // The hero is handed to the panel and its window awaited before the count is asked for, so
    // both steps are done by the time an answer can arrive.
    _riseStar = wide("word_heroStarOpen", 3, [this] {
        showIn(RISE_STAR_PANEL, given(_hero));
        awaitWindow(RISE_STAR_PANEL);
        send(CG_Get_HeroSpiritCountMessage{});
    });
    // The lord's level is tested at the press and answered with a tip; showButtons() enables the
    // button only by whether the artifact data knows the hero's code.
    _artifact = wide("text_artifact", 4, [this] {
        if (UserData.level < ARTIFACT_LEVEL) return AutoTip::addItem(getString("artiface_noopen"));
        LinkManager::toArtifactScene(_hero);
    });
    _upgrade = wide("HeroUpgrade_txt2", 5, [this] {
        if (_hero->grade == HeroGrade::HOLY)
            LinkManager::toHeroUpgradePanel(_hero);
        else
            LinkManager::enterHeroUpgradeScene(_hero);
    });
    // Asks for the opposite of the present state. The picture does not change here but at the next
    // update(), from the hero's own flag.
    _lock = action({.at = {284, 10}, .background = "button2_unlock", .id = 6}, [this] {
        using Lock = CG_LOCK_DOMessage;
        send(Lock{.action = _hero->isLock ? Lock::UNLOCK : Lock::LOCK, .heroId = _hero->id});
    });
}

// The hero is dereferenced at once and must not be null; clear() is the way to show nobody. He is
// stored first because the helpers below read _hero.
void HeroSheet::update(const HeroRef& hero, bool playEffect) {
    _hero = hero;
    _heroImg->load(ResourcePath.getHeroUrl(hero->imgKey));
    tooltip(*_heroImg, substitute(getString("hero_stroy"), {"#f0bd48", hero->desc}), 150);
    showHeadEffect();
    _gradeIcon->show("panel_heroLevelIcon_" + std::to_string(hero->grade));
    _gradeIcon->moveTo({14, hero->grade == HeroGrade::UPGRADED ? 6.0 : 14.0});
    _expBar->resetIcon(heroTypeIcon(hero->type), {-14, -4});
    ColorUtil::addColorRing(*_expBar->icon(), qualityColor(hero->trait));
    updateExp();
    _name->myHtmlText(coloured(hero->grade, hero->name));
    _post->myHtmlText(coloured(hero->trait, hero->postName));
    _lock->resetBgBitmapData(ButtonPictures::named(hero->isLock ? "button2_lock" : "button2_unlock"));

    // The bond icon stands at y 152, so the column of stars, which grows upward, starts at 130
    // instead of 150 when the icon is there.
    _bond->visible = !hero->comboSuit().empty();
    tooltip(*_bond, HeroUtil::getQingYuanTips(hero->comboSuit()), 250);
    _stars->y = _bond->visible ? 130 : 150;
    _stars->updateStarNum(hero->lvStar());
    showFigures(playEffect);
    showSkills();
    showButtons();
}

// Can be called from outside at a time when no hero is shown, hence the test.
void HeroSheet::updateExp() {
    if (!_hero) return;
    _expBar->update(double(_hero->exp), double(_hero->expLimit));
    _expBar->text(substitute("{0} / {1}", {_hero->exp, _hero->expLimit}));
    _level->mytext("Lv " + std::to_string(_hero->level));
}

// Ending _drawn first cuts off a load begun for the hero before. The callback reads _hero when the
// load is done, which is why clear() has to end _drawn too.
void HeroSheet::showHeadEffect() {
    _drawn.end();
    _headEffect->removeChildren();
    if (_hero->grade < HeroGrade::HOLY) return;
    LoadRun::loadResources(_drawn, {}, {"TherionHeadEffect"}, [this] {
        _headEffect->clip(
            {_hero->grade == HeroGrade::HOLY ? "TherionHeadEffect" : "TherionHeadEffect1", "TherionHeadEffect"});
    });
}

// The rows must be as many as _figures, as one index walks both. A bonus below zero counts as 0.
// If 20 was shown and it is now 30, the effect plays 10; a drop plays a negative number. The new
// bonus is remembered even without an effect, so showing another hero quietly sets the base for
// his next change.
void HeroSheet::showFigures(bool playEffect) {
    const struct {
        std::string_view key;
        double value, bonus;
    } rows[]{{"attack", _hero->attackDisplay(), _hero->attackAddDisplay()},
             {"attackSpeed", double(_hero->speed), double(_hero->attSpeedAdd())},
             {"range", double(_hero->range), double(_hero->rangeAdd())},
             {"blood", _hero->hpDisplay(), _hero->hpAddDisplay()},
             {"pvpFight", double(_hero->pvpAllFight()), 0}};
    for (size_t i = 0; i < _figures.size(); ++i) {
        auto& [field, shownBonus] = _figures[i];
        const double bonus = std::max(rows[i].bonus, 0.0);
        field->myHtmlText(tip::label(rows[i].key) + Value(rows[i].value).text + tip::gain(bonus));
        if (playEffect && bonus != shownBonus) TooltipUtil::playAddEffect(*field, bonus - shownBonus);
        shownBonus = bonus;
    }
}

void HeroSheet::showSkills() {
    constexpr double STEP = 80;
    const size_t count = _hero->grade >= HeroGrade::HOLY ? 3 : 2;
    // The addition is in per cent: a total attack of 1000 with an addition of 20 gives 1200.
    const double blow = _hero->attackTotal() * (1 + _hero->skillAddition() / 100.0);  // as in a battle
    _skills[0]->update(_hero->skillId, SkillItem::battle, blow);
    _skills[1]->update(_hero->pvpSkillId, SkillItem::pvp);
    updateHeroSkill(_hero->pvp2SkillId);
    for (size_t i = 0; i < _skills.size(); ++i) {
        _skills[i]->visible = i < count;
        // Centres the skills in the 320 of the sheet: three have their middles at 80, 160 and 240,
        // two at 120 and 200.
        _skills[i]->x = (WIDTH - SkillItem::SIZE - STEP * double(count - 1)) / 2 + STEP * double(i);
    }
    showSuperSkill(*_superSkill, *_hero);
}

// Writes the skill into the hero himself, not just into the picture, so whoever shares this hero
// sees it as well. Below HOLY the third skill is hidden and nothing is changed.
void HeroSheet::updateHeroSkill(int skillId) {
    if (!_hero || _hero->grade < HeroGrade::HOLY) return;
    _hero->pvp2SkillId = skillId ? skillId : _hero->tempData().pvp2SkillId;  // without spirit equipment his kind's own
    _skills[2]->update(_hero->pvp2SkillId, SkillItem::spirit);
}

// The hero's own flag decides whether the button is seen, the gate whether it can be pressed. A
// grade without a row leaves it disabled and without a tooltip, and hasGate must be tested before
// row is read.
void HeroSheet::showTraitUp() {
    const auto* const row = std::ranges::find(TRAIT_UP_GATES, _hero->grade, &TraitUpGate::grade);
    const bool hasGate = row != std::end(TRAIT_UP_GATES);
    _traitUp->visible = _hero->canTraitUp == 1;
    _traitUp->enable(hasGate && row->gate.isOpen());
    tooltip(*_traitUp, hasGate && !_traitUp->enable() ? getString(row->lockTip) : "");
}

void HeroSheet::showButtons() {
    constexpr double LEFT = 52, CENTRE = 110, RIGHT = 168, FIRST = 396, SECOND = 434;
    const bool isHigh = _hero->grade >= HeroGrade::ULTIMATE;
    showTraitUp();
    _riseStar->visible = _hero->tempData().canWake;
    _riseStar->enable(UserData.level >= RISE_STAR_LEVEL);
    tooltip(*_riseStar, _riseStar->enable() ? "" : "Tính năng sẽ mở khi Chúa Công đạt cấp 60!");
    _artifact->visible = isHigh;
    _artifact->enable(artifactHeroData().has(_hero->heroCode));
    _upgrade->visible = isHigh && heroGradeDict().has(_hero->heroCode);
    _upgrade->enable(_upgrade->visible && _hero->level >= UPGRADE_LEVEL);

    // Visibility has to be settled before this point, as the places depend on it. A lone trait
    // button stands in the centre, and with the star button they stand left and right. For a high
    // hero the artifact button fills the left of the first row if the trait button is absent;
    // otherwise it goes to the second row, beside the upgrade button or alone in the centre.
    _traitUp->moveTo({_riseStar->visible ? LEFT : CENTRE, FIRST});
    _riseStar->moveTo({_traitUp->visible || isHigh ? RIGHT : CENTRE, FIRST});
    _artifact->moveTo(_traitUp->visible ? Point{_upgrade->visible ? RIGHT : CENTRE, SECOND} : Point{LEFT, FIRST});
    _upgrade->moveTo({LEFT, SECOND});
}

// Refuses grades above FIRST_RATE and heroes who still wear equipment or have a horse; the others
// are sent away only after a question.
void HeroSheet::fire() const {
    if (_hero->grade > HeroGrade::FIRST_RATE)
        return AutoTip::addItem(getString("hire_tips_" + std::to_string(_hero->grade)));
    if (EquipUtil::hadEquipOn(_hero->id) || HorseUtil::hadHorseOn(_hero->id))
        return ErrorTip::getInstance().alert(getString("hire_tips_error"));
    // The id is copied, so the answer still concerns this hero if the sheet has moved on to
    // another meanwhile. mayDropHeroes() is asked only after the player has agreed.
    confirmThen(lifeAround(*this), substitute(getString("hero_sureFired"), {_hero->colorName()}), [id = _hero->id] {
        if (mayDropHeroes(1)) send(CG_Delete_HeroMessage{id});
    });
    if (_hero->grade == HeroGrade::FIRST_RATE) AlertNotice::show(getString("hero_highFired"), _hero->heroCode);
}

void HeroSheet::clear() {
    _hero = {};
    _drawn.end();
    _headEffect->removeChildren();
    _heroImg->clear();
    for (const auto& skill : _skills) skill->clear();
    _superSkill->mytext("");
    _bond->visible = false;
    for (const auto& one : {_traitUp, _riseStar, _artifact, _upgrade}) one->visible = false;
}
