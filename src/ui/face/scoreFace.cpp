/*
 * Shows level, experience and three currencies, and animates the difference between what it last
 * showed and what UserData now holds. Loading the player sets the starting values silently; later
 * purse and level events go through purseChanged(), which waits while the strip is out of sight.
 * Each update must therefore work out its gain before it stores the new value. A risen level also
 * starts a celebration and, after a pause, an offer.
 */
#include "ui/face/scoreFace.h"

#include "base/lang.h"
#include "com/zolt/events/eventManager.h"
#include "com/zolt/frame.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "globals/userIDList.h"
#include "manager/link/events.h"
#include "manager/link/linkWorld.h"
#include "manager/link/social.h"
#include "ui/common/door.h"
#include "ui/common/newGuide.h"
#include "ui/common/scoreNumberAdd.h"
#include "ui/component/bar.h"
#include "ui/face/clipIcon.h"
#include "ui/kit/offer.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/shell.h"
#include "ui/panel/upgradeBuy/upgradeOffer.h"
#include "util/jsUtil.h"
#include "util/purse.h"
#include "util/shareUtil.h"

namespace {

constexpr double OFFER_PAUSE = 3000;
constexpr uint32_t GUIDED_LEVEL = 35;  // the tutorial has something to show there

void askForUpgradeOffer() { shell<UpgradeOffer>().openForLevel(); }

void showGain(Life& life, DisplayObject& counter, double gain) {
    // A loss or an unchanged value gives no effect. The movie is added to the counter's parent,
    // because x and y are measured there.
    if (gain <= 0) return;
    playOnce(life, {"AttributionChange", "upMovie"}, {.at = Point{counter.x, counter.y}, .parent = counter.parent()});
    ScoreNumberAdd::addItem(gain, {counter.content().width / 2, 30}, counter);
}

}  // namespace

// One currency: its icon and how much of it there is.
class ScoreIcon final : public View {
public:
    ScoreIcon(std::string_view icon, std::string_view tipKey) : _tipKey(tipKey) {
        constexpr double MIDDLE = 15;
        picture("face_blueFrame");
        const auto shown = picture(icon);
        shown->moveTo({6, MIDDLE - shown->height() / 2});
        _number = text({.at = {32, 6}, .size = 12, .bold = true});
        mouseChildren = false;
    }
    double num() const { return _num; }
    void updateScore(double value) {
        // Kept as a number, since updatePurse() subtracts it from the next value to find the gain.
        _num = value;
        _number->mytext(Value(value).text);
        tooltip(*this, substitute(getString(_tipKey), {value}));
    }

private:
    const std::string_view _tipKey;
    Ref<GameTextField> _number;
    double _num = 0;
};

ScoreFace::ScoreFace() : _expBar(make<Bar>("face_exp_front", "face_exp_bg")) {
    constexpr double TOP = 3, FIRST = 210, STEP = 126;
    mouseEnabled = false;
    put(_expBar, {34, TOP + 6});
    _expBar->resetIcon("face_exp_icon", {-28, -3});
    _expBar->mouseChildren = false;
    _silver = put(make<ScoreIcon>("face_yuanbao", "scoreFace_silver"), {FIRST, TOP});
    _gold = put(make<ScoreIcon>("face_goldIcon", "scoreFace_gold"), {FIRST + STEP, TOP});
    _exploit = put(make<ScoreIcon>("face_badge_icon", "scoreFace_exploit"), {FIRST + 2 * STEP, TOP});
    _goldBaoji = picture("", {_gold->x + 60, TOP});
    _goldBaoji->mouseEnabled = false;
    _silver->handCursor = _gold->handCursor = true;
    _gold->onClick([] { LinkManager::toGodExchangeGiftPanel(); });
    _silver->onClick([] { LinkManager::toSilverExchangePanel(); });
    _upgradeBuyBtn = clipIcon({"FaceUpgradeBuyIcon", "iconMovie"}, askForUpgradeOffer);
    _upgradeBuyBtn->moveTo({130, 32});

    EventManager::addEventListener(GameEvent::PLAYER_LOADED, _life, [this] { enterGame(); });
    EventManager::addEventListener(GameEvent::PURSE_CHANGED, _life,
                                   [this](const Event& event) { purseChanged(std::any_cast<int>(event.data)); });
    EventManager::addEventListener(GameEvent::LEVEL_UP, _life, [this] { purseChanged(Currency::EXPERIENCE); });
}

void ScoreFace::enterGame() {
    for (const int currency : {Currency::SILVER, Currency::GOLD, Currency::EXPLOIT}) updatePurse(currency, false);
    showRechargeBtn();
    // Experience was shown before and the level has risen since. Storing the new level here would
    // make updateLevel() see no rise when the event comes, and the celebration would be lost.
    if (_totalExp > 0 && UserData.level > _level) return;  // LEVEL_UP follows
    updateExp(false);
    updateLevel(UserData.level, false);
}

// The strip must be on the stage and the door must not be displayed.
bool ScoreFace::isSeen() const { return stage() && !shell<Door>().parent(); }

// What is won elsewhere is shown as a gain when the player can see it.
void ScoreFace::purseChanged(int currency) {
    if (isSeen()) return updatePurse(currency);
    // Ending the earlier watch first leaves one watcher at most, however many changes come while
    // the strip is hidden.
    _behind.end();
    everyFrame(_behind, [this] {
        if (!isSeen()) return;
        // Ended before the updates, so that they run once and not on each following frame. Which
        // currencies changed was not noted, so all four are compared; those without a gain show no
        // effect.
        _behind.end();
        for (const int each : {Currency::EXPERIENCE, Currency::GOLD, Currency::SILVER, Currency::EXPLOIT})
            updatePurse(each);
    });
}

void ScoreFace::updatePurse(int currency, bool isGain) {
    const auto show = [&](ScoreIcon& icon, double value) {
        // Must come before updateScore(), which overwrites the old number: 500 shown and 650 held
        // give a gain of 150.
        if (isGain) showGain(_life, icon, value - icon.num());
        icon.updateScore(value);
    };
    if (currency == Currency::SILVER) show(*_silver, UserData.silver);
    if (currency == Currency::GOLD) show(*_gold, UserData.gold);
    if (currency == Currency::EXPLOIT) show(*_exploit, UserData.exploit);
    if (currency != Currency::EXPERIENCE) return;
    updateExp(isGain);
    updateLevel(UserData.level, true);
}

void ScoreFace::updateExp(bool isGain) {
    // A different limit is taken as the sign of a new level. From 80 of 100 to 30 of 150 the gain
    // is 100 - 80 + 30 = 50; within one level, from 80 to 95, it is 0 - 80 + 95 = 15.
    const bool levelDone = UserData.curExpLimit != _totalExp;
    const double gain = (levelDone ? _totalExp : 0) - _curExp + UserData.curExp;
    // With a total of 0 nothing has been shown yet, and the whole experience would appear as a
    // gain.
    if (isGain && _totalExp > 0) showGain(_life, *_expBar, gain);
    _curExp = UserData.curExp;
    _totalExp = UserData.curExpLimit;
    _expBar->update(_curExp, _totalExp);
    tooltip(*_expBar, substitute(getString("scoreFace_lvExp"),
                                 {UserData.level, _curExp, _totalExp, StringUtil::getFormatNum(_curExp),
                                  StringUtil::getFormatNum(_totalExp)}));
}

void ScoreFace::updateLevel(uint32_t level, bool isChange) {
    // Compared before _level is overwritten. _level starts at 1, so without isChange a player of
    // level 20 would be celebrated at each login.
    if (isChange && level > _level) showLevelUp(level);
    _level = level;
    _expBar->text("Lv " + std::to_string(level));
    setChild(_upgradeBuyBtn, ShareUtil::isUpgradeBuyLv(int(level)));
}

void ScoreFace::showLevelUp(uint32_t level) {
    if (GameConfig.platform == PlatformParam.FACE_BOOK) JSUtil::fbLevelUpCall(int(level));
    playOnce(_life, {"RoleLevelUp", "upMovie"}, Point{Global.GAME_WIDTH() / 2.0, 150});
    // The level is captured by value: the offer belongs to the level celebrated, even if the
    // player has risen again while it waited.
    after(_life, OFFER_PAUSE, [this, level] { whenFree(_life, [this, level] { offerAfterLevelUp(int(level)); }); });
}

void ScoreFace::offerAfterLevelUp(int level) {
    // At most one window follows a level. A running guide or the guided level suppresses both, the
    // upgrade offer comes before sharing, and sharing needs wave 11 or more.
    if (NewGuide::getInstance().inSideGuide() || level == int(GUIDED_LEVEL)) return;
    if (ShareUtil::isUpgradeBuyLv(level)) return askForUpgradeOffer();
    if (UserData.maxWaveId > 10) LinkManager::toShareNew(ShareUtil::isSuperLv(level) ? 10 : 1, level);
}

void ScoreFace::isGoldBaoji(int flag) { _goldBaoji->show(flag == 1 ? "word2_baoji" : ""); }

void ScoreFace::showRechargeBtn() {
    const bool beside = GameConfig.platform == PlatformParam.XIN_MA;
    const bool isFacebook = GameConfig.platform == PlatformParam.FACE_BOOK;
    // An existing button ends the call, so a repeated PLAYER_LOADED adds no second one. The list
    // of users is consulted on neither of the two named platforms.
    if (_goldBtn || (!beside && !isFacebook && UserIDList::isBlackUser())) return;
    _goldBtn = clipIcon({"VirtualAddBtn", "iconMovie"}, [] { JSUtil::buyItem(); });
    // The gold icon stands at 336, 3, so the button lands at 431, 5 beside the number or at 366,
    // 33 below it.
    put(_goldBtn, Point{_gold->x, _gold->y} + (beside ? Point{95, 2} : Point{30, 30}));
    if (!isFacebook) return;
    const bool morel = GameParam.pf == PlatformParam.PF_MO_REL;
    tooltip(*_goldBtn, getString(morel ? "tip_scoreFace1" : "tip_scoreFace2"));
}
