/*
 * Runs the tavern window, where heroes on offer are looked at, refreshed, hired or sealed, either
 * normally or in crazy mode. Each action is a request, and its answer comes back through the
 * ReplyTo entries at the end, whose methods change _heroes and then call showHeroes. From there
 * select sets _current, on which the details, the buttons and the next hire request depend.
 * _spending keeps the paying buttons off while a request is under way. In the tutorial, requests
 * go through sendGuided, which ties the guide's progress to the answer.
 */
#include "data/hero.h"
#include "globals/userData.h"
#include "manager/link/equipment.h"
#include "manager/link/heroes.h"
#include "manager/link/lotteries.h"
#include "net/message/soulStore.h"
#include "ui/common/newGuide.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroFigures.h"
#include "ui/panel/common/pubHeroItem.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/pub/pubCrazyView.h"
#include "ui/panel/pub/pubHoldings.h"
#include "ui/panel/pub/pubTiers.h"
#include "util/constUtil.h"
#include "util/heroBuilders.h"

namespace {

constexpr int GUIDED_HERO = 430002;  // whom the tutorial lets the player hire
constexpr int CRAZY_ACTIVITY = 329, EVENT_ACTIVITY = 391;

// A legend qualifies if the hero data also has an entry 8000 above its own code: 430002, for
// example, would need 438002.
bool canBeSealed(const HeroVo& hero) { return hero.grade == HeroGrade::LEGEND && heroData().has(hero.heroCode + 8000); }

// Under the tutorial the screen is covered until the answer has come.
void sendGuided(const Request& request, Life& life, FollowUp then = {}, const Button* pressed = nullptr) {
    if (UserData.inTutorial()) {
        // The caller's done is moved into the new one and runs first, so the guide goes on from a
        // window that is already up to date. It may be empty, hence the test.
        then.done = [done = std::move(then.done), pressed] {
            if (done) done();
            auto& guide = NewGuide::getInstance();
            pressed ? guide.goOnBehind(*pressed) : guide.goOn();
        };
        // awaitReply is called while this lambda is being built, so before the request is sent.
        // What it returns is kept for a refusal and is called ahead of the caller's own handler.
        then.refused = [told = std::move(then.refused),
                        pointsAgain = NewGuide::getInstance().awaitReply()](int feedback) {
            pointsAgain(feedback);
            told(feedback);
        };
    }
    send(request, life, std::move(then));
}

// All about the selected hero.
class HeroDetails final : public View {
public:
    HeroDetails() {
        constexpr double RIGHT = 130, TOP = 42;
        _portrait = put(make<HeroPortrait>(), {});
        _name = text({.at = {RIGHT, 0}});
        _post = text({.at = {RIGHT, HeroFigures::LINE}});
        // exchange hands out the old height and moves top one line down. The fifth label thus
        // stands at TOP + 4 * LINE, the very height at which _fight is placed below; a label added
        // before it would part the two.
        for (double top = TOP; const auto& label : {getString("attack"), getString("attackSpeed"), getString("range"),
                                                    getString("blood"), std::string(OWN_FIGHT)})
            text({.at = {RIGHT, std::exchange(top, top + HeroFigures::LINE)}, .color = Ink::label})->mytext(label);
        _figures = put(make<HeroFigures>(), {RIGHT + 90, TOP});
        _fight = text({.at = {RIGHT + 90, TOP + 4 * HeroFigures::LINE}});
        // The loop goes over pointers to the members, so that it can fill them: the battle skill
        // at 0, the other at 52.
        for (double left = 0; auto* const skill : {&_skill, &_pvpSkill})
            (*skill = put(make<SkillItem>(), {std::exchange(left, 52), 140}))->scale(0.75);
        picture("face_smallYuanbao", {4, 202}, {22, 22});
        _cost = text({.at = {30, 204}, .color = Ink::gold});
    }
    void update(const HeroVo& hero) {
        _portrait->update(hero);
        _name->myHtmlText(labelValueHtml(getString("hero"), coloured(hero.grade, hero.name)));
        _post->myHtmlText(labelValueHtml(getString("heroPost"), coloured(hero.trait, hero.postName)));
        _figures->update(hero);
        _fight->mytext(std::to_string(hero.pvpBaseFight()));
        _cost->mytext(std::to_string(hero.moneyCost));
        _skill->update(hero.skillId, SkillItem::battle);
        _pvpSkill->update(hero.pvpSkillId, SkillItem::pvp);
    }
    void clear() {
        _portrait->clear();
        _figures->clear();
        _skill->clear();
        _pvpSkill->clear();
        for (const auto& line : {_name, _post, _fight, _cost}) line->mytext("");
    }

private:
    Ref<HeroPortrait> _portrait;
    Ref<HeroFigures> _figures;
    Ref<SkillItem> _skill, _pvpSkill;
    Ref<GameTextField> _name, _post, _fight, _cost;
};

// The tavern: six heroes are on offer, and a refresh brings others.
class PubPanel final : public DropInPanel, public Shows<> {
public:
    PubPanel() : DropInPanel({.panelId = 8, .size = {720, 460}, .picture = "panel_bg"}) {}

    void open(bool centred) override {
        DropInPanel::open(centred);
        // Activities can differ from one opening to the next, so they are read again each time.
        // ask also goes by the visibility of _toCrazy when it decides whether to ask for a run.
        _toCrazy->visible = UserData.hasActivity(CRAZY_ACTIVITY);
        _event->visible = UserData.hasActivity(EVENT_ACTIVITY);
    }
    void show() override { sendGuided(CG_Pub_ListMessage{}, shown); }
    void ask() override {
        // The list is asked for first, and the crazy run once that request is answered or refused.
        // If showCrazyInfo has set _knowsRun in the meantime, the second request is dropped.
        _knowsRun = false;
        const Call askForRun = [this] {
            const auto tellsNothing = [this](int feedback) {
                // After a plain refusal the card buttons are set by what is known: on, unless a
                // run is going. After a lost request they are left as they are.
                if (feedback != Feedback::LOST) _crazy->enable(!_crazy->isRunning());
            };
            if (_toCrazy->visible && !_knowsRun) send(CG_Pub_Crazy_InfoMessage{}, shown, {.refused = tellsNothing});
        };
        send(CG_Pub_ListMessage{}, shown, {.done = askForRun, .refused = askForRun});
    }

    void pubListResult(const GC_Pub_ListMessage& list) {
        // _current keeps its own reference to the hero, so the selection outlives this clearing
        // and showHeroes can look for it in the new list.
        _heroes.clear();
        for (const auto& offer : list.heroes) {
            _heroes.push_back(HeroUtil::getHeroVo(offer.heroCode, offer.level));
            // The offer's id, not the hero code, is what hire requests and their answers refer to.
            _heroes.back()->id = offer.id;
        }
        showHeroes();
        _tiers->update(list);
        _holdings->update(list);
        // A hire whose answer was lost is settled here. If the hero is no longer on offer he
        // counts as hired and the guide goes on; if he is still there, nothing happens. exchange
        // empties _unsure, so one list decides and later ones do not repeat the step.
        const Long unsure = std::exchange(_unsure, {});
        if (!unsure.isZero() && !std::ranges::count(_heroes, unsure, &HeroVo::id))
            NewGuide::getInstance().goOnBehind(*_hire);
    }
    void countAnew() override { _holdings->showSouls(); }  // the window that exchanges them lies over it
    void soulItemsTold(const GC_GET_SOUL_NUMMessage& held) { _holdings->setSoulsCount(held.soulArr); }
    void hireHeroSuccess(const GC_Pub_RecruitmentMessage& hire) {
        // The hired hero is sought by id, and if a newer list has already dropped him nothing is
        // erased. The erasing must precede showHeroes, which would otherwise show and select him
        // again.
        const auto hired = std::ranges::find(_heroes, hire.heroId, [](const HeroRef& hero) { return hero->id; });
        if (hired != _heroes.end()) _heroes.erase(hired);
        showHeroes();
        _holdings->showGains(hire);
        if (hire.giftId || hire.souls || hire.soulItem.itemNum) refresh();  // only the list counts cards and souls
    }
    void showCrazyInfo(const GC_Pub_Crazy_InfoMessage& info) {
        // Tells a pending ask that the run is known, so that it does not send for it as well.
        _knowsRun = true;
        _crazy->update(info);
    }
    void crazyStarted(const GC_Pub_Crazy_StartMessage& start) { _crazy->updateCrazyInfo(start.run); }

    void clear() override {
        _unsure = {};
        _crazy->stop();
        showCrazy(false);
        _heroes.clear();
        showHeroes();
        _tiers->clear();
        _holdings->clear();
    }

private:
    static constexpr size_t CARDS = 6;

    void initChildUI() override {
        _title = picture("", {0, -14});
        _grounds = put(make<View>(), {});
        for (const Box& box : {Box{18, 40, 326, 244}, Box{350, 40, 352, 244}, Box{18, 290, 684, 156}})
            _grounds->inset(box);
        _splendour = put(make<View>(), {frameWidth() / 2, 370});
        _splendour->mouseEnabled = _splendour->mouseChildren = false;
        // Three cards to a row: card 4, for example, is in column 1 of row 1, at 23 + 107 = 130
        // across and 46 + 119 = 165 down.
        for (size_t i = 0; i < CARDS; ++i)
            _cards.push_back(put(make<PubHeroItem>([this, i](PubHeroItem&) { select(i); }),
                                 {23 + 107.0 * double(i % 3), 46 + 119.0 * double(i / 3)}));
        _details = put(make<HeroDetails>(), {358, 46});
        _tiers = put(make<PubTiers>([this](const Button& pressed) { refreshPub(pressed); }), {30, 302});
        _event =
            button({.at = {596, 334}, .background = "button2_pubEventBtn"}, [] { LinkManager::toEventLinkPanel(); });
        addNormalView();
        addCrazyView();
        _holdings = put(make<PubHoldings>(), {});
        // These buttons and those of the tiers go off together, so a second paid request cannot
        // start from one of them while the first is unanswered.
        for (const auto& one : {_hire, _seal, _giftHire, _crazyHire, _crazySeal}) _spending.add(*one);
        _tiers->addTo(_spending);
        // Brings the new window to its empty state. It reaches the cards, details, tiers, holdings
        // and both sets of buttons, so it must stay after their creation.
        clear();
    }

    void addNormalView() {
        constexpr int EXTRACTION_WAVE = 402;
        _normal = put(make<View>(), {});
        _normal->mouseEnabled = false;
        _hire = _normal->put(make<Button>(ButtonPictures::named("pub_hire", "_default"), [this](Button&) { hire(); }),
                             {540, 245});
        _seal = _normal->button({.at = {485, 245}, .background = "pub_sealBtn"},
                                [this] { hire(CG_Pub_RecruitmentMessage::SEAL); });
        _giftHire = _normal->button({.at = {595, 245}, .background = "pub_crazyHireBtn"}, [this] { hire(); });
        _normal->button({.at = {280, 396}, .word = "soulStore_title0", .background = ButtonUtil::LongYellow}, [] {
            if (UserData.maxWaveId >= EXTRACTION_WAVE)
                LinkManager::toExtract();
            else
                AutoTip::addItem(getString("wave_unOpened"));
        });
        _normal->button({.at = {425, 396}, .word = "pub_exchangeBtn", .background = ButtonUtil::LongYellow},
                        [] { LinkManager::toHeroExchangePanel(); });
        _toCrazy = _normal->put(make<View>(), {596, 395});
        const auto toCrazy = _toCrazy->button({.background = "pub_crazyBtn", .id = 6}, [this] { showCrazy(true); });
        const auto shine = _toCrazy->clip({"PubEffect", "PubEffect"}, toCrazy->bounds().centre());
        // The effect lies over the button and would otherwise catch the presses meant for it.
        shine->mouseEnabled = shine->mouseChildren = false;
    }

    void addCrazyView() {
        const Call mayCostAgain = [this] { _tiers->lock(); };
        // The first callback adjusts the buttons whenever a run begins or stops, since sealing
        // here depends on it. The second locks the tiers when the countdown runs out.
        _crazy = untilTold(put(make<PubCrazyView>([this] { showButtons(); }, mayCostAgain), {}));
        _crazyHire = _crazy->button({.at = {595, 245}, .background = "pub_crazyHireBtn"}, [this] { hire(); });
        _crazySeal = _crazy->button({.at = {485, 245}, .background = "pub_sealBtn"}, [this] {
            if (!_current) return;
            send(CG_Pub_Crazy_Recruitment2FyMessage{.heroId = _current->id}, shown, {.until = _spending.off()});
        });
        tooltip(*_crazySeal, "直接封印活动武将同样可以获得嫁妆礼包");
        _crazy->button({.at = {596, 408}, .background = "pub_normalBtn"}, [this] { showCrazy(false); });
    }

    void showHeroes() {
        const auto isGuided = [](const HeroRef& hero) {
            return UserData.inTutorial() && hero->heroCode == GUIDED_HERO;
        };
        // Brings the tutorial's hero to the first card, which is selected by default, and keeps
        // the others in order: A, B, G, D becomes G, A, B, D.
        if (const auto guided = std::ranges::find_if(_heroes, isGuided); guided != _heroes.end())
            std::rotate(_heroes.begin(), guided, guided + 1);
        // Places without a hero get a null one, and heroes after the sixth stay in _heroes without
        // a card. The old effect is removed from each card first, because another hero may stand
        // there now.
        for (size_t i = 0; i < CARDS; ++i) {
            const HeroRef hero = i < _heroes.size() ? _heroes[i] : nullptr;
            _cards[i]->removeEffect();
            fillCell(*_cards[i], hero);
            if (hero && isGuided(hero)) _cards[i]->addEffect();
        }
        // Compared by id, because a new list makes new hero objects even for the same offers. If
        // the chosen hero is gone, the first is selected.
        const auto isCurrent = [this](const HeroRef& hero) { return _current && hero->id == _current->id; };
        const auto same = std::ranges::find_if(_heroes, isCurrent);  // perhaps chosen while the answer was on its way
        select(same == _heroes.end() ? 0 : size_t(same - _heroes.begin()));
        showGround();
    }

    void select(size_t place) {
        // A place beyond the list is allowed and means that no hero is chosen; clear relies on
        // this when it shows an empty list. The buttons are set last, as they depend on _current.
        _current = place < _heroes.size() ? _heroes[place] : nullptr;
        for (size_t i = 0; i < CARDS; ++i) _cards[i]->selected(_current && i == place);
        fillCell(*_details, _current);
        showButtons();
    }

    void showButtons() {
        // A hero who can be sealed gets the pair of seal and gift hire, any other the single hire
        // button, which is visible but off when nobody is chosen. Sealing in crazy mode goes by a
        // different rule: the grade must be at least FIRST_RATE and a run must be on.
        const bool sealable = _current && canBeSealed(*_current);
        _seal->visible = _giftHire->visible = sealable;
        _hire->visible = !sealable;
        _hire->enable(bool(_current));
        _crazyHire->enable(bool(_current));
        _crazySeal->enable(_current && _current->grade >= HeroGrade::FIRST_RATE && _crazy->isRunning());
    }

    void showGround() {  // three great heroes at once light the whole tavern
        // Counts just the heroes that have a card, so a shorter list is read to its end and a
        // longer one up to the sixth.
        const auto areThree = [this](int grade) {
            return std::count_if(_heroes.begin(), _heroes.begin() + std::min(std::ssize(_heroes), ptrdiff_t{CARDS}),
                                 [grade](const HeroRef& hero) { return hero->grade == grade; }) >= 3;
        };
        // Grade 5 wins: with three heroes of grade 5 and three of grade 6 on the cards, the golden
        // light is shown. Either light also hides the panel grounds and takes precedence over the
        // crazy background.
        const bool golden = areThree(5), splendid = golden || areThree(6);
        _grounds->visible = !splendid;
        _splendour->removeChildren();
        if (splendid) _splendour->clip({golden ? "pub_effect2" : "pub_effect1", "PubEffect2"});
        _bg->show(golden ? "pub2_bg1" : splendid ? "pub2_bg2" : _crazy->visible ? "pub_bg" : "panel_bg");
        _bg->resize(frameWidth(), frameHeight());
    }

    void showCrazy(bool crazy) {
        _normal->visible = !crazy;
        // Set before showGround, which reads this visibility to choose the background. refreshPub
        // reads it too, to tell which kind of refresh to send.
        _crazy->visible = crazy;
        _tiers->showCrazy(crazy);
        _title->show(crazy ? "pub_title" : "word_panelTitle_pub");
        // Centred after the picture has been changed, since the two titles need not be equally
        // wide.
        centreAcross(*_title);
        showGround();
    }

    void refreshPub(const Button& pressed) {
        // The button's id carries the tier, which goes into the request unchanged.
        const int tier = int(pressed.id);
        const Request request =
            _crazy->visible ? Request(CG_Pub_Crazy_RefreshMessage{tier}) : Request(CG_Pub_RefreshMessage{tier});
        const FollowUp then{.done = [this] { _tiers->lock(); }, .until = _spending.off()};
        // When the guide is waiting for another button, the refresh goes out as an ordinary
        // request, so its answer does not move the tutorial on.
        if (NewGuide::getInstance().asksForAnother(&pressed)) return send(request, shown, then);
        sendGuided(request, shown, then);
    }
    void hire(int kind = CG_Pub_RecruitmentMessage::HIRE) {
        if (!_current) return;
        // Copied now, because another hero may be selected before the answer comes. After a lost
        // request nobody can tell whether he was hired, so the id is kept for pubListResult; other
        // refusals leave _unsure untouched.
        const Long id = _current->id;
        const auto lost = [this, id](int feedback) {
            if (feedback == Feedback::LOST) _unsure = id;
        };
        // The guide is given _hire whichever button called, the same one that pubListResult names
        // when it settles a lost hire.
        sendGuided(CG_Pub_RecruitmentMessage{.heroId = id, .kind = kind}, shown,
                   {.refused = lost, .until = _spending.off()}, _hire.get());
    }
    void closeHandler() override {
        DropInPanel::closeHandler();
        NewGuide::getInstance().windowIsLeft();
    }

    std::vector<HeroRef> _heroes;  // those beyond the cards move up after a hire
    // Shares the object in _heroes, or is null when no hero is chosen.
    HeroRef _current;
    Long _unsure{};          // whether he has been hired, until the next list tells
    bool _knowsRun = false;  // of crazy recruitment, since the list was asked for
    std::vector<Ref<PubHeroItem>> _cards;
    Ref<HeroDetails> _details;
    Ref<PubTiers> _tiers;
    Ref<PubHoldings> _holdings;
    Ref<PubCrazyView> _crazy;
    Ref<View> _normal, _grounds, _splendour, _toCrazy;
    Ref<Image> _title;
    Ref<Button> _hire, _seal, _giftHire, _crazyHire, _crazySeal, _event;
    ButtonLock _spending;  // the heroes and prices that are shown may be others by then
};
const PanelEntry<PubPanel> entry{"pubPanel"};
// Each entry names just a method, so the message it answers to follows from that method's
// parameter.
const ReplyTo<&PubPanel::pubListResult> onList;
const ReplyTo<&PubPanel::soulItemsTold> onSoulItems;
const ReplyTo<&PubPanel::hireHeroSuccess> onHire;
const ReplyTo<&PubPanel::showCrazyInfo> onCrazyInfo;
const ReplyTo<&PubPanel::crazyStarted> onCrazyStart;

}  // namespace
