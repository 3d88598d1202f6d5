/*
 * Shows a week of daily gifts as a bar of clickable marks, four prize cells and one button, beside
 * the figures and skills of a hero. ask requests the list and locks the button; the reply reaches
 * update, which stores the gifts and the current day, draws the bar and selects a day. select
 * decides what the cells show and whether the button claims or leaves. A granted claim is marked
 * in the stored list, so the bar and cells follow without a new request. Days count from 1, while
 * _data and _dayItems count from 0.
 */
#include "data/hero.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "ui/common/newGuide.h"
#include "ui/component/bar.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/window.h"
#include "ui/panel/activity/activityAbstractPanel.h"
#include "ui/panel/common/prizeItem.h"
#include "ui/panel/common/skillItem.h"
#include "util/colorUtil.h"
#include "util/heroBuilders.h"

namespace {

constexpr int DAYS = 7, DAY_STEP = 68, HERO = 340003;

// The mark of a day on the bar.
class DayNum final : public Button {
public:
    // The values are part of the picture names, activity_dayMark1 to activity_dayMark3, so their
    // order and start matter.
    enum Look { REACHED = 1, NEXT, LATER };
    DayNum(int day, Handler click) : Button(pictures(LATER), std::move(click)) {
        // The id carries the day: the click handler passes it to select, and drawBar reads it to
        // find the gift.
        id = uint32_t(day);
        setIcon2("activity_dayNum_" + std::to_string(day));
    }
    void update(Look look) { resetBgBitmapData(pictures(look)); }

private:
    static ButtonPictures pictures(Look look) {
        return ButtonPictures::named("activity_dayMark" + std::to_string(look));
    }
};

// A gift for each of the first seven days, and the hero whom they lead to.
class Activity7DayPanel final : public ActivityAbstractPanel {
public:
    Activity7DayPanel()
        : ActivityAbstractPanel(
              {.panelId = 12, .size = {616, 450}, .frame = FrameStyle::notice, .title = "activity_panelTitle_7Day"},
              GC_Get_Activity_InfoMessage::SEVEN_DAYS) {}

    // The button is the only way out, so it waits for the days only as long as they may still come.
    void ask() override {
        _button->enable(false);
        // Success and refusal share one release, so a refused request does not leave the button
        // locked.
        const auto release = [this] { _button->enable(true); };
        send(CG_Get_Activity_InfoMessage{_kind}, shown, {.done = release, .refused = release});
    }
    void update(const GC_Get_Activity_InfoMessage& chain) {
        if (chain.kind != _kind) return;
        // This must be worked out before the new list overwrites _data and _curDayNum. With day 2
        // selected and day 4 current it can hold; when the selection is the current day itself, it
        // follows the server to the new one.
        const bool hasChosen = Occasion.isAnew && !_data.empty() && _selectedIndex != _curDayNum;  // his day stays
        _data = chain.gifts;
        // A short list is padded and a long one cut, so giftOf can index days 1 to 7 without a
        // check.
        _data.resize(DAYS);
        // A day of 0 becomes 1 and a day of 9 becomes 7.
        _curDayNum = std::clamp(chain.day, 1, DAYS);
        showSkills();
        drawBar();
        select(hasChosen ? _selectedIndex : _curDayNum);
    }
    void getPrizeSuccess(const GC_Act_RewardMessage& granted) {
        if (granted.kind != _kind) return;
        // Booking comes before the test for an open window, because the currencies count even if
        // it has closed. What follows needs _data, which clear empties.
        book(granted.actId);
        if (!isOpened || _data.empty()) return;
        for (auto& gift : _data)
            if (gift.actId == granted.actId) gift.state = ActivityBean::TAKEN;
        drawBar();
        // The activity id is taken as the day number and the next day is selected: 3 leads to 4,
        // and 7 is held at 6 first, so it stays on 7.
        select(std::clamp(granted.actId, 1, DAYS - 1) + 1);
        for (const auto& cell : _prizeItems) celebrate(*cell);
    }
    void clear() override {
        ActivityAbstractPanel::clear();
        for (const auto& cell : _prizeItems) cell->clear();
        _data.clear();
    }

private:
    void initChildUI() override {
        addHero();
        put(PanelBgFactory::createGradualShape(576, 186), {20, 206});
        picture("activity_7daybox", {540, 216});
        put(_dayBar, {100, 228});
        _dayBar->width(DAY_STEP * (DAYS - 1));
        for (int day = 1; day <= DAYS; ++day) {
            // The middles of the marks lie 68 apart, from 100 for day 1 to 508 for day 7, which
            // matches the 408 of the bar's width. The mark and the word below it are set off from
            // this middle.
            const double middle = 100 + DAY_STEP * (day - 1);
            const auto mark = make<DayNum>(day, [this](Button& pressed) { select(int(pressed.id)); });
            _dayItems.push_back(put(mark, {middle - 18, 218}));
            picture("activity_dayWord_" + std::to_string(day), {middle - 30, 256});
        }
        // It waits hidden until select places it, and takes no mouse input, so it cannot catch
        // clicks meant for the mark beneath.
        _chosen = picture("activity_dayChosen", {-100, 214});
        _chosen->mouseEnabled = _chosen->visible = false;
        for (int i = 0; i < 4; ++i) _prizeItems.push_back(put(make<PrizeItem>(), {112.0 + 104 * i, 286}));
        addActionButton({0, 398});
        // The marks hold the ids 1 to 7, so the button takes 8 instead of the 1 that
        // addActionButton gave it.
        _button->id = DAYS + 1;
        centreAcross(*_button);
    }
    void addHero() {
        picture("activity_hero2", {24, 44});
        picture("activity_freeIcon", {24, 44});
        picture(GameConfig.platform == PlatformParam.XIN_MA ? "activity_600_xinma" : "activity_600", {34, 176});
        text({.at = {170, 44}, .width = 426, .color = Ink::faint})->myHtmlText(getString("activity7Day_desc"));
        stretched("panel_noticeBg", {8, 8, 17, 17}, {170, 112, 244, 80});
        picture("activity_ac_p", {170, 88});
        picture("activity_skill_p", {436, 88});
        for (const double left : {436, 512}) _skillItems.push_back(put(make<SkillItem>(), {left, 118}));
        const auto* const hero = heroData().find(HERO);
        // An unknown hero only costs the four lines of figures, so whatever does not need his data
        // has to be built above this point.
        if (!hero) return;
        const std::pair<const char*, double> lines[]{{"attack", hero->attack / 100.0},
                                                     {"attackSpeed", hero->speed},
                                                     {"range", hero->square},
                                                     {"blood", hero->hp / 100}};
        // Two columns and two rows: for i = 3 the text stands at 184 + 116 = 300 across and 126 +
        // 30 = 156 down.
        for (int i = 0; i < 4; ++i)
            text({.at = {184.0 + 116 * (i % 2), 126.0 + 30 * (i / 2)}})
                ->myHtmlText(labelValueHtml(getString(lines[i].first), lines[i].second));
    }
    void showSkills() {
        // The hero does not change, so the first list fills the skill cells and later ones return
        // here.
        if (_newHeroData) return;
        _newHeroData = HeroUtil::getHeroVo(HERO);
        _skillItems[0]->update(_newHeroData->skillId, SkillItem::battle);
        _skillItems[1]->update(_newHeroData->pvpSkillId, SkillItem::pvp);
    }

    const ActivityBean& giftOf(int day) const { return _data[size_t(day - 1)]; }
    void drawBar() {
        // Once today's gift is taken the bar points to tomorrow, unless the last day is reached.
        // On day 3 with the gift taken, mark 4 is NEXT and 5 to 7 are LATER; before that, 4 is
        // LATER too.
        const bool looksAhead = giftOf(_curDayNum).state == ActivityBean::TAKEN && _curDayNum < DAYS;
        for (const auto& mark : _dayItems) {
            const int ahead = int(mark->id) - _curDayNum;
            mark->update(ahead <= 0 ? DayNum::REACHED : ahead == 1 && looksAhead ? DayNum::NEXT : DayNum::LATER);
            const bool waits = giftOf(int(mark->id)).state == ActivityBean::READY;  // also on an earlier day
            ColorUtil::ringIf(waits, *mark, Ink::lacking, 8, 8);
        }
        // The negated flag counts as 1. On day 3 the fill is 68 * 2 - 10 = 126 before the gift is
        // taken and 68 * 3 - 10 = 194 after.
        _dayBar->update(DAY_STEP * (_curDayNum - !looksAhead) - 10, 388);
    }
    void select(int day) {
        // The marks can be clicked before the list has come, when there is no gift to show.
        if (_data.empty()) return;
        _selectedIndex = day;
        _chosen->x = _dayItems[size_t(day - 1)]->x - 4;
        _chosen->visible = true;
        const auto& gift = giftOf(day);
        claimable(gift.state == ActivityBean::READY);
        for (size_t i = 0; i < _prizeItems.size(); ++i) {
            auto& cell = *_prizeItems[i];
            // Clearing first leaves the cells beyond the gift's items empty instead of showing
            // those of the day selected before.
            cell.clear();
            if (i >= gift.items.size()) continue;
            cell.update(gift.items[i]);
            cell.addEffect();
            cell.addState(stampOf(day));
        }
    }
    std::string_view stampOf(int day) const {
        switch (giftOf(day).state) {
            case ActivityBean::NOT_YET:
                return day == _curDayNum + 1 ? "btnGetTomorrow" : "btnGetIng";
            case ActivityBean::TAKEN:
                return "btnGeted";
            case ActivityBean::MISSED:
                return "btnGetNo";
            default:
                return "";
        }
    }

    void btnHandler() override {
        auto& guide = NewGuide::getInstance();
        if (!_canClaim) {
            // Today's gift can still be ready while another day is selected. Leaving then does not
            // move the guide on.
            const bool leavesTodaysGift = !_data.empty() && giftOf(_curDayNum).state == ActivityBean::READY;
            if (!leavesTodaysGift) guide.goOnBehind(*_button);  // he may have taken it before
            return closePanel();
        }
        // _canClaim is set by select only when _data is filled, and clear drops it before emptying
        // _data, so giftOf has a gift here.
        claim(giftOf(_selectedIndex), guide.awaitNext());
    }

    std::vector<ActivityBean> _data;  // of all days, or empty until the server has told them
    int _curDayNum = 1, _selectedIndex = 1;
    HeroRef _newHeroData;
    const Ref<Bar> _dayBar = make<Bar>("activity_dayBarFont", "activity_dayBarBg");
    Ref<Image> _chosen;
    std::vector<Ref<DayNum>> _dayItems;
    std::vector<Ref<PrizeItem>> _prizeItems;
    std::vector<Ref<SkillItem>> _skillItems;
};
const PanelEntry<Activity7DayPanel> entry{"activity7DayPanel"};
const ReplyTo<&Activity7DayPanel::update> onChain;
const ReplyToBuilt<&Activity7DayPanel::getPrizeSuccess> onGranted;

}  // namespace
