/*
 * Shows a hero beside the form he would turn into and sends the request for it, paid with heroes
 * alone or with cards for those who are missing. show() builds the new form and passes its
 * material codes to the slots, which report back through checkTraitUpState() once they are filled
 * or the player has picked someone. The number of cards comes by a separate reply and leads to the
 * same check, which enables the buttons. Both buttons ask first and then send the heroes seated at
 * the press; a success reply closes the panel.
 */
#include "com/zolt/resource/resourcePath.h"
#include "manager/link/linkWorld.h"
#include "net/message/heroGrowth.h"
#include "net/message/heroList.h"
#include "ui/common/newGuide.h"
#include "ui/kit/window.h"
#include "ui/kit/zoomInPanel.h"
#include "ui/panel/common/heroFigures.h"
#include "ui/panel/heroList/alertTxt.h"
#include "ui/panel/heroList/heroSheet.h"
#include "ui/panel/heroList/materialSlots.h"
#include "util/constUtil.h"
#include "util/heroBuilders.h"
#include "util/heroMaterials.h"
#include "util/heroUtil.h"

namespace {

// Codes of heroes who cannot be raised with cards, whatever is in the slots; compared with the
// code of the old form.
constexpr int WITHOUT_CARDS[]{120004, 122004, 124004, 126004, 128004, 129004, 140001, 142001, 144001,
                              340004, 342004, 344004, 340005, 342005, 344005, 346005, 430002};
constexpr uint32_t FAME_HALL = 162;

// An empty slot gives 0, so the card rules can compare grades without testing for null.
int gradeOf(const HeroRef& hero) { return hero ? hero->grade : 0; }

// Turns a hero into his next form, for other heroes or for universal cards.
class HeroTraitUpPanel final : public ZoomInPanel, public Shows<HeroRef> {
public:
    HeroTraitUpPanel()
        : ZoomInPanel({.panelId = 68,
                       .isMask = true,
                       .isPopType = true,
                       .frame = FrameStyle::wide,
                       .title = "heroTraitUp_panelLabel"}) {}

    void open(bool centred) override {
        ZoomInPanel::open(centred);
        NewGuide::getInstance().finish(SideGuide::turnBirth);
    }
    void show(HeroRef hero) override {
        _old = std::move(hero);
        // The new form starts as a fresh hero of the next code and then takes over what the old
        // one has gained, so the figures compare both at the same level and with the same
        // additions.
        _new = HeroUtil::getHeroVo(HeroUtil::getNewHeroCode(_old->heroCode));
        _new->level = _old->level;
        _new->trait = _old->trait;  // a new form keeps the hero's post and additions
        _new->append = _old->append;
        _new->exp = _old->exp;
        _new->expLimit = _old->expLimit;
        // Comes after the copies above and before the figures are read, so that no attack worked
        // out from the fresh hero's own values is shown.
        _new->invalidateAttack();
        showForms();
        showFigures();
        _slots->show(_new->mixSuperNeedItems, _old);
        // While the hall of fame is open the hero is only looked at, and a line of text takes the
        // place of both buttons.
        _actions->visible = !isOpen(FAME_HALL);
        _prompt->visible = !_actions->visible;
        // Comes last because it ends in checkTraitUpState(), which needs the slots already set up
        // for this hero.
        _slots->autoFilling();
    }
    void updateCardNum(const GC_Get_God_CountMessage& count, const CG_Get_God_CountMessage& asked) {
        // Drops an answer that was asked for another grade, as can happen when the hero has
        // changed or the panel was cleared while it was on its way.
        if (asked.grade != gradeOfCards()) return;
        _cards = count.cards;
        _cardCount->mytext(substitute("Hiện có: {0}", {_cards}));
        checkTraitUpState();
    }
    // Serves both success replies and reads nothing from them. After clear() there is no new form
    // to name, but the panel is closed all the same.
    template <class Reply>
    void raised(const Reply&) {
        if (_new) AutoTip::addItem("Chuyển sinh thành công: " + _new->name);
        closePanel();
    }

    // The answer that told of his new form may have got lost.
    void listed(const GC_Loading_HeroMessage&) {
        if (!_old || _old->id.isZero()) return;  // one of the hall of fame, whom nobody owns
        // The flag is compared as well as the code, so an equal code alone does not count as
        // raised. A hero no longer found among the player's own closes the panel too.
        const bool isRaised = _old->heroCode == _new->heroCode && _old->isUpgrade == _new->isUpgrade;
        if (isRaised || !HeroUtil::getHeroByHeroID(_old->id)) closePanel();
    }

    void clear() override {
        _old = _new = {};
        _cards = 0;
        _oldImg->clear();
        _newImg->clear();
        for (const auto& field : {_name, _level, _superSkill, _desc, _cardCount}) field->mytext("");
        // Emptying the slots does not call the changed rule, so both buttons have to be disabled
        // by hand below.
        _slots->clear();
        _mix->enable(false);
        _withCards->enable(false);
        NewGuide::getInstance().giveUp(GuideStep::TRAIT_UP);
    }

private:
    void initChildUI() override {
        inset({18, 36, 350, 428});
        _oldBg = picture("heroTraitUp_blueBg", {34, 66}, {112, 116});
        _oldImg = put(make<SWFLoader>(), {40, 72});
        _oldImg->scale(0.7);
        picture("heroTraitUp_btm_1", {160, 110}, {36, 30});
        picture("heroTraitUp_newBg", {210, 50}, {134, 138});
        _newImg = put(make<SWFLoader>(), {217, 57});
        _newImg->scale(0.84);
        _badge = picture("", {316, 42});
        _level = text({.at = {34, 192}, .width = 112, .color = Ink::gold, .align = "center"});
        picture("common_nameBg", {202, 191});
        _name = text({.at = {204, 193}, .width = 146, .height = 20, .size = 13, .bold = true, .align = "center"});
        for (size_t i = 0; i < _figures.size(); ++i) _figures[i] = text({.at = {60, 226 + double(i) * 23}, .size = 13});
        picture("heroTraitUp_btm_2", {43, 348}, {300, 4});
        _skill = put(make<SkillItem>(), {115, 362});
        _pvpSkill = put(make<SkillItem>(), {205, 362});
        _superSkill = text({.at = {18, 434}, .width = 350, .align = "center"});

        inset({378, 36, 344, 84});
        picture("heroTraitUp_label_1", {388, 42});
        _desc = text({.at = {388, 66}, .width = 324});
        // The warning is given for a hero who could himself be turned into a next form; the slots
        // then ask before they use him up.
        const MaterialSlots::Rules rules{
            .changed = [this] { checkTraitUpState(); },
            .warning = [](const HeroVo& hero) { return hero.canTraitUp == 1 ? getString("heroTraitUp_desc_3") : ""; },
            .gradeOffered =
                [this](int code) {
                    // Below PEERLESS the player is offered heroes of the raised hero's own grade,
                    // whichever wildcard the slot has. From PEERLESS on the slot decides: 66666
                    // offers grade 6.
                    return _old->grade >= HeroGrade::PEERLESS ? MaterialSlots::wildcardGrade(code) : _old->grade;
                }};
        _slots = put(make<MaterialSlots>(rules), {390, 136});
        _prompt = text({.at = {378, 400}, .width = 344, .color = Ink::gold, .align = "center"});
        _prompt->myHtmlText(getString("heroFame_info"));
        _actions = put(make<View>(), {378, 390});
        _mix = _actions->button({.at = {30, 0}, .word = "heroTraitUp_btnLabel", .background = "heroTraitUp_btnBg"},
                                [this] { mix(); });
        _withCards = _actions->button(
            {.at = {184, 0}, .word = "heroTraitUp_btnTrain", .background = "heroTraitUp_btnBg", .id = 1},
            [this] { mixWithCards(); });
        tooltip(*_withCards, "Thẻ Vạn Năng sẽ thay cho Tướng chưa đưa vào, sau chuyển sinh sẽ mất thẻ.", 150);
        _cardCount = _actions->text({.at = {184, 42}, .width = 130, .align = "center"});
        // Needs all the children above, so it ends the building.
        clear();
    }

    void showForms() {
        _oldImg->load(ResourcePath.getHeroUrl(_old->imgKey));
        _newImg->load(ResourcePath.getHeroUrl(_new->imgKey));
        _level->mytext("Lv " + std::to_string(_old->level));
        // Keeps the index within the four grounds: grade 3 takes the first, and 6, 7 and 8 share
        // the last, as min(8, 6) - 3 is 3. The badge belongs to the next form, so grade 4 shows
        // icon 5.
        if (const int grade = _old->grade; grade >= 3 && grade <= 8) {
            constexpr std::string_view GROUNDS[]{"heroTraitUp_blueBg", "heroTraitUp_redBg", "heroTraitUp_yellowBg",
                                                 "heroTraitUp_orangeBg"};
            _oldBg->show(GROUNDS[std::min(grade, 6) - 3]);
            _badge->show("panel_heroLevelIcon_" + std::to_string(grade + 1));
        }
        _name->myHtmlText(coloured(_new->grade, _new->name));
        _desc->myHtmlText(substitute(getString("heroTraitUp_desc_1"), {colorStr(_new->grade), _new->name}));
    }

    void showFigures() {
        // Puts the present value first and the value of the new form after the arrow, in the
        // colour of a gain.
        const auto change = [](std::string_view label, const Value& now, const Value& next) {
            return Ink::label(label) + now.text + Ink::gain("  →  " + next.text);
        };
        _figures[0]->myHtmlText(change(getString("attack"), _old->attackDisplay(), _new->attackDisplay()));
        _figures[1]->myHtmlText(change(getString("attackSpeed"), _old->speed, _new->speed));
        _figures[2]->myHtmlText(change(getString("range"), _old->range, _new->range));
        _figures[3]->myHtmlText(change(getString("blood"), _old->hpDisplay(), _new->hpDisplay()));
        _figures[4]->myHtmlText(change(OWN_FIGHT, _old->pvpBaseFight(), _new->pvpBaseFight()));
        _skill->update(_new->skillId, SkillItem::battle);
        _pvpSkill->update(_new->pvpSkillId, SkillItem::pvp);
        showSuperSkill(*_superSkill, *_new);
    }

    // Grades above LEGEND, up to PEERLESS, use the cards of LEGEND. updateCardNum() accepts only
    // an answer for the grade returned here.
    int gradeOfCards() const {  // 0: no cards stand in for his kind
        const int grade = gradeOf(_old);
        return grade >= HeroGrade::FIRST_RATE && grade <= HeroGrade::PEERLESS ? std::min<int>(grade, HeroGrade::LEGEND)
                                                                              : 0;
    }
    // Slots that ask for someone less those that are filled: 5 asked for and 3 seated leave 2.
    int missing() const { return _slots->needed() - int(_slots->chosen().size()); }

    // Runs after each filling, pick or card count. The grade in the first slot picks the icon of
    // the card button and, with the second slot, decides whether cards are taken at all.
    void checkTraitUpState() {
        if (!_old) return;
        if (_slots->needed() && !missing()) _mix->enable(true);
        const int first = gradeOf(_slots->at(0));
        _withCards->setIcon2(first == 4                 ? "heroTraitUp_btnTrain3"
                             : first == 5 || first == 6 ? "heroTraitUp_btnTrain2"
                                                        : "heroTraitUp_btnTrain");
        const bool takesCards = !std::ranges::count(WITHOUT_CARDS, _old->heroCode) &&
                                (gradeOf(_slots->at(1)) == 6 || first == 4 || first == 5);
        // Cards only complete a set: the first slot must be filled, at least one hero missing, and
        // a card there for each. With 2 missing, 3 cards will do and 1 will not; with none missing
        // the button is off and the plain one serves.
        _withCards->enable(first && missing() > 0 && missing() <= _cards && takesCards);
    }

    // The raised hero is among these himself when a slot asks for his own code.
    std::vector<GodHeroMaterial> records() const {
        std::vector<GodHeroMaterial> all;
        for (const HeroRef& hero : _slots->chosen()) all.push_back({hero->id, hero->heroCode, hero->grade});
        return all;
    }
    // How many of the old form's grade remain afterwards, for the question: 7 counted and 3 of
    // that grade in the slots give 4.
    int leftOfGrade() const {
        return HeroUtil::getHeroNumForGrade(_old->grade) -
               int(std::ranges::count(records(), _old->grade, &GodHeroMaterial::grade));
    }
    std::string gradeName() const { return getString("heroGrade_" + std::to_string(_old->grade)); }

    // The heroes are recorded at the press, so a later change in the slots does not alter what is
    // sent after the answer.
    void mix() {
        AlertTxt::show(shown,
                       substitute(getString("heroTraitUp_desc_2"), {records().size(), colorStr(_new->grade), _new->name,
                                                                    leftOfGrade(), colorStr(_old->grade), gradeName()}),
                       [heroes = records()] { send(CG_Get_GodHeroMessage{heroes}); });
    }
    // The text also names the cards used and those left, 5 cards with 2 missing leaving 3. The
    // message carries just the seated heroes, not a number of cards.
    void mixWithCards() {
        AlertTxt::show(
            shown,
            substitute(getString(_old->grade == HeroGrade::FIRST_RATE ? "heroTraitUp_desc_7" : "heroTraitUp_desc_8"),
                       {records().size(), missing(), colorStr(_new->grade), _new->name, leftOfGrade(),
                        colorStr(_old->grade), gradeName(), std::max(0, _cards - missing())}),
            [heroes = records()] { send(CG_Get_God_Omnipotent_HeroMessage{.heroes = heroes}); });
    }

    HeroRef _old, _new;
    int _cards = 0;
    Ref<Image> _oldBg, _badge;
    Ref<SWFLoader> _oldImg, _newImg;
    Ref<GameTextField> _name, _level, _superSkill, _desc, _cardCount, _prompt;
    std::array<Ref<GameTextField>, 5> _figures;
    Ref<SkillItem> _skill, _pvpSkill;
    Ref<MaterialSlots> _slots;
    Ref<View> _actions;
    Ref<Button> _mix, _withCards;
};
const PanelEntry<HeroTraitUpPanel> entry{"heroTraitUpPanel"};
const ReplyTo<&HeroTraitUpPanel::updateCardNum> onCards;
const ReplyTo<&HeroTraitUpPanel::listed> onHeroes;
// One handler made twice, for raising with heroes alone and for raising with cards.
const ReplyTo<&HeroTraitUpPanel::raised<GC_Get_GodHeroMessage>> onRaised;
const ReplyTo<&HeroTraitUpPanel::raised<GC_Get_God_Omnipotent_HeroMessage>> onRaisedWithCards;

}  // namespace
