/*
 * Builds a row of four recruit buttons and keeps their countdowns, token counts and VIP badges in
 * step with the list message. The constructor fills _tiers in the order of TIERS, and the other
 * methods reach a button by its slot there. update stores the two levels that admits checks, so a
 * press is judged by the latest message before it goes to the refresh callback.
 */
#include "ui/panel/pub/pubTiers.h"

#include "com/zolt/frame.h"
#include "com/zolt/manager/resourceManager.h"
#include "globals/userData.h"
#include "ui/component/buttonIcon.h"
#include "ui/panel/alertNotice.h"
#include "ui/panel/gamble/crazyPacks.h"
#include "util/textStyle.h"

namespace {
constexpr int TOP = 3, SUPER = 5;
// The order gives each button its slot, and with it its place, pictures and token text. Slot and
// tier part at the end: tier 5 sits in the fourth slot.
constexpr std::pair<int, std::string_view> TIERS[]{
    {1, "baseRecruit"}, {2, "middleRecruit"}, {TOP, "finalRecruit"}, {SUPER, "1000finalRecruit"}};
constexpr size_t TIMED = 3;
constexpr double STEP = 135, WIDTH = 120, TIME_TOP = 40;
}  // namespace

PubTiers::PubTiers(std::function<void(const Button&)> refresh) {
    for (const auto& [tier, tipKey] : TIERS) {
        // The size so far is the slot of the button being built, so the lefts are 0, 135, 270 and
        // 405.
        const double left = STEP * double(_tiers.size());
        const auto press = [this, refresh, tier = tier](Button& pressed) {
            if (admits(tier)) refresh(pressed);
        };
        const auto button =
            put(make<ButtonIcon>(ButtonPictures::named("HeroGet_refresh", "_default"), press), {left, 0});
        const std::string word = substitute("pub_refreshBtn_{0}_", {_tiers.size() + 1});
        button->id = static_cast<uint32_t>(tier);
        button->updateIcons(ResourceManager::getBitmapData(word + "default"),
                            ResourceManager::getBitmapData(word + "over"));
        button->timerLabel->defaultTextFormat(TextStyle::getTextFormat(Ink::gain));
        tooltip(*button, getString(tipKey), 150);
        _tiers.push_back({button, text({.at = {left - 5, 58}, .width = WIDTH + 10, .size = 11, .align = "center"})});
    }
    _topBadge = picture("pub_vipIcon", {2 * STEP + WIDTH - 28, -10});
    _superBadge = picture("pub_crazyBtn", {3 * STEP + WIDTH - 32, -10});
    _superBadge->scale(0.4);
    for (const auto& badge : {_topBadge, _superBadge}) badge->visible = badge->mouseEnabled = false;
    _glow = put(make<View>(), {2 * STEP + WIDTH / 2, 20});
    _glow->mouseEnabled = _glow->mouseChildren = false;
}
PubTiers::~PubTiers() = default;

void PubTiers::update(const GC_Pub_ListMessage& list) {
    _activeLv = list.activeLv;
    _activeLv2 = list.activeLv2;
    const int seconds[]{list.seconds1, list.seconds2, list.seconds3};
    // In slot order, so the fourth is tokens5.
    const int tokens[]{list.tokens1, list.tokens2, list.tokens3, list.tokens5};
    for (size_t i = 0; i < _tiers.size(); ++i) {
        if (i < TIMED) countDown(*_tiers[i].button, seconds[i]);
        _tiers[i].tokens->myHtmlText(substitute(getString("pubPanel_token_" + std::to_string(i + 1)), {tokens[i]}));
    }
    _topBadge->visible = !opensTopTier(_activeLv);
    _superBadge->visible = !isSuperOpen();
    // Emptied first, or each list with a hit would add one more clip.
    _glow->removeChildren();
    if (list.hit == 1) _glow->clip({"pub_btn_effect2", "PubEffect2"});
}

void PubTiers::countDown(ButtonIcon& button, int seconds) {
    const auto free = [](ButtonIcon& one) {
        one.timerLabel->myHtmlText(getString("pubPanel_free"));
        // Centred after the text is set, as the width depends on it: a label 50 wide goes to 35.
        one.timerLabel->x = (WIDTH - one.timerLabel->width()) / 2;
    };
    button.timeText(seconds, free);
    button.timerLabel->y = TIME_TOP;
    if (seconds <= 0) free(button);
}

bool PubTiers::isSuperOpen() const { return static_cast<int>(UserData.vipLv()) >= _activeLv2; }

bool PubTiers::admits(int tier) const {
    if (tier == TOP && !opensTopTier(_activeLv)) {
        tellTopTierClosed(_activeLv, "VIP{0} sẽ mở <font color='#feef00'>Chiêu Mộ-Cao</font>");
        return false;
    }
    if (tier == SUPER && !isSuperOpen()) {
        AlertNotice::show(substitute("VIP{0} sẽ mở <font color='#c350cb'>Chiêu Mộ-Siêu</font>", {_activeLv2}));
        return false;
    }
    return true;
}

void PubTiers::addTo(ButtonLock& spending) {
    for (const auto& tier : _tiers) spending.add(*tier.button);
}

// Ends a wait still running first, or an earlier call's timer would enable the buttons before the
// new two seconds are over.
void PubTiers::lock() {
    refreshBtnState(false);
    _locked.end();
    after(_locked, 2000, [this] { refreshBtnState(true); });
}

void PubTiers::refreshBtnState(bool usable) {
    for (size_t i = 0; i < TIMED; ++i) _tiers[i].button->enable(usable);
}

void PubTiers::showCrazy(bool crazy) {
    // Tiers 1 to 3 sit in slots 0 to 2, so the tier less one works as an index here; it would not
    // for SUPER.
    const Tier& top = _tiers[TOP - 1];
    top.button->timerLabel->visible = top.tokens->visible = !crazy;
    tooltip(*top.button, getString(crazy ? "finalRecruit2" : "finalRecruit"), 150);
}

// Ending the wait drops the call that would have enabled the buttons, so that is done here at
// once.
void PubTiers::clear() {
    _locked.end();
    refreshBtnState(true);
    _glow->removeChildren();
    for (const auto& tier : _tiers) tier.tokens->mytext("");
}
