/*
 * Shows the championship before its bracket: the last two winners, the sign-up button, a prize and
 * the countdown of the stage. show sets the scene from one state message; after that the two
 * ReplyTo entries change parts of it, updatePrize the prize and signInSuccess the button.
 * _prizeStage and _isSigned carry the last known state to the handlers made in build, which read
 * them at the click.
 */
#include "com/zolt/global/gameParam.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/scene/msWar/msWarScene.h"
#include "util/arenaUtil.h"
#include "util/bagItem.h"
#include "util/itemTooltips.h"

namespace {

using namespace LinkManager;

class WinnerShow final : public View {
public:
    explicit WinnerShow(int place) {
        picture(place == 1 ? "msWarScene_firstPlaceBg" : "msWarScene_secondPlaceBg", {}, {170, 110});
        text({.at = {0, 14}, .width = 170, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext(place == 1 ? "Quán Quân" : "Á Quân");
        _name = text({.at = {0, 60}, .width = 170, .size = 13, .align = "center"});
        _nobody = picture("msWarScene_noPeppleFlag", {35, 56}, {100, 26});
    }
    // A null name means that the place has no holder, and the flag stands in for the text. The
    // pointer is used just during the call.
    void update(const std::string* name) {
        _name->mytext(name ? ArenaUtil::getShowStr(*name, 110) : "");
        _nobody->visible = !name;
    }

private:
    Ref<GameTextField> _name;
    Ref<Image> _nobody;
};

// The championship until its bracket stands: signing up, and the fights that qualify.
class MSWarLowScene final : public MSWarScene {
public:
    MSWarLowScene() : MSWarScene(false) {}

    void show(SideMatch state) override {
        enum Standing { OUT = 0, LOST = 2 };
        // _places holds place 1 at index 0, as build adds them in that order. With one name in
        // lastPlaces, the second panel gets null.
        for (size_t place = 0; place < _places.size(); ++place)
            _places[place]->update(place < state.lastPlaces.size() ? &state.lastPlaces[place] : nullptr);
        _obsolete->visible = state.standing == OUT;
        _loseReason->visible = state.standing == LOST;
        showSignState(state.signState);
        enablePrize(state.prizeFlag);

        // STEP_SECOND to STEP_SIXTH share text 2; the other stages from STEP_FIRST to STEP_NINTH
        // use the text of their own number. Outside that range the old prefix stays.
        const bool isQualifying = state.stage >= MSWarType::STEP_SECOND && state.stage <= MSWarType::STEP_SIXTH;
        if (state.stage >= MSWarType::STEP_FIRST && state.stage <= MSWarType::STEP_NINTH)
            _time->prefixText(getString(substitute("msWar_low_scene_time{0}", {isQualifying ? 2 : state.stage})));
        countDown(state.seconds);
    }
    void updatePrize(const GC_GET_ELIMINATE_REWARD_INFOMessage& info) {
        // A reply without an item closes the claim. One with an item just adds the tip, as the
        // button itself follows prizeFlag in show. While NO_PRIZE is stored here, a click on the
        // claim button sends nothing.
        _prizeStage = info.prize.itemType ? info.stage : NO_PRIZE;
        if (_prizeStage == NO_PRIZE) return enablePrize(false);
        tooltip(*_box, BagItemUtil::getBagItemToolTip(EquipUtil::getBagItemVo(info.prize)), 150);
    }
    void signInSuccess(const GC_CROSSWAR_REPORTMessage&) {
        AutoTip::addItem("Báo danh thành công");
        showSignState(SIGNED);
    }

private:
    static constexpr int NO_PRIZE = -1, OPEN_WAVE = 401;
    // The order gives the values 0, 1 and 2 that signState is compared with, so it must not
    // change.
    enum SignState { SIGNED, OPEN, TOO_LATE };

    void build() override {
        View& all = *_middle;
        all.picture("msWarScene_lastWinnerProBg", {390, 54}, {200, 30});
        for (const int place : {1, 2})
            _places.push_back(all.put(make<WinnerShow>(place), {place == 1 ? 300.0 : 510, 90}));
        all.picture("msWarScene_infoBg", {150, 212}, {680, 300});
        for (const double x : {170, 500})
            for (const double y : {226, 452}) all.picture("msWarScene_line", {x, y}, {310, 4});

        all.text({.at = {170, 236}, .width = 220, .color = Ink::gold, .bold = true, .align = "center"})
            ->mytext("Quà tham chiến");
        _box = all.picture("msWarScene_prizeUnable", {241, 262}, {78, 78});
        _obsolete = all.picture("msWarScene_obsoleteFlag", {230, 352}, {100, 26});
        _loseReason = all.text({.at = {170, 346}, .width = 220, .color = Ink::faint, .align = "center"});
        _loseReason->myHtmlText(getString("mswar_lose_reason"));
        _claim = all.button({{216, 398}, "activity_getReward", ButtonUtil::BigActBtn}, [this] {
            if (_prizeStage != NO_PRIZE) claimPrize(_prizeStage);
        });
        all.text({.at = {420, 238}, .width = 390})->myHtmlText(getString("mswar_low_scene_rule"));
        all.put(_time, {420, 424});

        const auto word = [&](double x, std::string_view name, Call press) {
            return all.button({{x, 466}, name, ButtonUtil::LongYellow}, std::move(press));
        };
        word(185, "word_mswarHistoryRank", toMSWarHistoryRankPanel);
        word(345, "word_mswarExchange", [] { toMSWarExchangePanel(); });
        word(505, "word_mswarRule", [] { toMSWarRulePanel(); });
        _sign = word(665, "word_mswarSign", [this] {
            if (_isSigned)
                toMSWarMyScorePanel();
            else
                signUp();
        });
    }

    void signUp() {
        confirmThen(current, getString("mswar_register_prompt"),
                    CG_CROSSWAR_REPORTMessage{std::to_string(GameParam.sNum)});
    }
    void showSignState(int state) {
        // A number outside SignState leaves the button as it was.
        if (state < SIGNED || state > TOO_LATE) return;
        _isSigned = state == SIGNED;
        _sign->setIcon2(_isSigned ? "word_mswarMyScale" : "word_mswarSign");
        // A signed player can press it whatever the wave, as it then opens the scores. Otherwise
        // sign-up has to be open and wave 401 reached: with OPEN and wave 400 the button stays off
        // and the tip tells why.
        _sign->enable(_isSigned || (state == OPEN && UserData.maxWaveId >= OPEN_WAVE));
        if (state == TOO_LATE) return tooltip(*_sign, getString("msWar_regist_late"), 200);
        tooltip(*_sign, _sign->enable() ? "" : getString("msWar_regist_wave_set"), 150);
    }
    void enablePrize(bool on) {
        _box->show(on ? "msWarScene_prizeEnable" : "msWarScene_prizeUnable");
        _claim->enable(on);
        // Replaces the tip of a former prize, which would otherwise stay on the box.
        if (!on) tooltip(*_box, "");
    }

    int _prizeStage = NO_PRIZE;
    bool _isSigned = false;
    std::vector<Ref<WinnerShow>> _places;
    Ref<Image> _box, _obsolete;
    Ref<GameTextField> _loseReason;
    Ref<Button> _claim, _sign;
};

const SceneEntry<MSWarLowScene> entry{SceneType.MSWAR_LOW_SCENE};
const ReplyTo<&MSWarLowScene::updatePrize> onPrize;
const ReplyTo<&MSWarLowScene::signInSuccess> onSigned;

}  // namespace
