/*
 * Holds two festival windows that are independent of each other. The first is a hub of six picture
 * buttons, each leading to an activity if one behind it is running; a table links buttons,
 * activities and the functions that open them. The second counts down the days to the festival and
 * offers two gifts. Its whole look comes from one state message, which is asked for again after a
 * claim.
 */
#include "globals/userData.h"
#include "manager/link/events.h"
#include "manager/link/home.h"
#include "manager/link/lotteries.h"
#include "manager/link/social.h"
#include "net/message/doubleEleven.h"
#include "ui/common/errorTip.h"
#include "ui/component/backButtton.h"
#include "ui/kit/digitSlot.h"
#include "ui/panel/common/festivalParts.h"

namespace {

struct HubDoor {
    int button, activity;
    void (*open)();
};
// The rows are searched from the top, so order matters where a button has more than one: button 2
// opens activity 389 if it is running and turns to 390 otherwise. The lambdas capture nothing,
// which lets them be plain function pointers in a constexpr table.
constexpr HubDoor DOORS[]{{0, 388, [] { LinkManager::toDrawCardPanel(); }},
                          {1, 393, [] { LinkManager::toGamble(); }},
                          {2, 389, [] { LinkManager::toSixYearScoreZPanel(); }},
                          {2, 390, [] { LinkManager::toSixYearScoreAPanel(); }},
                          {3, 392, [] { LinkManager::toPub(); }},
                          {4, 386, [] { LinkManager::toSixYearShopPanel(); }},
                          {5, 387, [] { LinkManager::toWishPoolPanel(); }}};
// These periods are text for display; whether a door opens is decided by the activity in DOORS, so
// a change of dates has to be made here separately.
constexpr std::string_view WEEK = "6月8日11:00-6月14日23:59", EARLY = "6月8日11:00-6月11日23:59",
                           LATE = "6月12日11:00-6月14日23:59";
// One period for each button, by the same index from 0 as in DOORS; the loop in initChildUI reads
// six.
constexpr std::string_view DATES[]{WEEK, LATE, WEEK, EARLY, EARLY, WEEK};

class Double11AllPanel final : public BasePanel {
public:
    Double11AllPanel()
        : BasePanel({.panelId = 511,
                     .isMask = true,
                     .isPopType = true,
                     .size = {700, 470},
                     .frame = FrameStyle::gift,
                     .title = "doubleAll_title",
                     .close = {.background = ""}}) {}

    void open(bool centre) override {
        BasePanel::open(centre);
        // The back button belongs to UIManager, not to this window, so it is placed at each
        // opening and taken off again in clear. Its click closes the window before going to the
        // main scene.
        UIManager::backButton().show(*this, {616, 388}, [this] {
            closePanel();
            LinkManager::backToMainScene();
        });
    }
    void clear() override { UIManager::backButton().unShow(*this); }

private:
    void initChildUI() override {
        for (int i = 0; i < 6; ++i) {
            // Three columns and two rows, by integer division: button 4 is in column 1 of row 1,
            // at {255, 224}. The faces are numbered from 1, so it wears doubleAll_5.
            const Point at{40.0 + i % 3 * 215, 58.0 + i / 3 * 166};
            const std::string face = "doubleAll_" + std::to_string(i + 1);
            button({.at = at, .background = face}, [i] { clickHander(i); });
            text({.at = {at.x - 5, at.y + 126}, .width = 200, .color = Ink::gold, .align = "center"})->mytext(DATES[i]);
        }
    }
    // Opens the first running activity of the button and stops there; the alert is reached when
    // none of its rows is running.
    static void clickHander(int button) {
        for (const HubDoor& door : DOORS)
            if (door.button == button && UserData.hasActivity(door.activity)) return door.open();
        ErrorTip::getInstance().alert("活动未开启");
    }
};
const PanelEntry<Double11AllPanel> hubEntry{"double11AllPanel", 373};

class Double11TrailerPanel final : public BasePanel {
public:
    Double11TrailerPanel()
        : BasePanel({.panelId = 508,
                     .isMask = true,
                     .size = {520, 380},
                     .frame = FrameStyle::gift,
                     .title = "double11_title"}) {}

    void updata(const GC_Act_BuyInitStage_OpenPanelMessage& state) {
        // Each slot shows one digit: 27 gives 2 and 7. Hundreds are dropped, so 123 shows 23, and
        // abs keeps a negative number from giving a negative digit, as -5 % 10 is -5.
        _tens->show(std::abs(state.number / 10 % 10));
        _units->show(std::abs(state.number % 10));
        _gifts[0]->update(Festival::giftBox(state.gift1, 1));
        _gifts[1]->update(Festival::giftBox(state.gift2, 1));
        _progress->mytext(substitute("({0}/{1})", {state.have, state.need}));
        _claims[0]->state(state.state1);
        _claims[1]->state(state.state2);
        _ground->show(state.number <= 3 ? "double11_item1Bg" : "double11_itemBg");
    }
    // The reply does not need to name the gift, as the request that it answers does. Gift 2 is the
    // second button and anything else the first; the button changes at once, before the new state
    // arrives.
    void success(const GC_Act_BuyInitStage_AwardMessage&, const CG_Act_BuyInitStage_AwardMessage& asked) {
        AutoTip::claimed();
        _claims[asked.gift == 2]->granted();
        send(CG_Act_BuyInitStage_OpenPanelMessage{});  // one day more counts for the second gift
    }
    void clear() override {
        for (const auto& gift : _gifts) gift->clear();
    }

private:
    void initChildUI() override {
        text({.at = {120, 76}, .color = Ink::gold, .size = 16, .bold = true})->mytext("Số ngày đến lễ hội:");
        _tens = put(make<DigitSlot>("double11"), {310, 62});
        _units = put(make<DigitSlot>("double11"), {344, 62});
        _ground = picture("", {30, 124});
        for (int i = 0; i < 2; ++i) {
            const double left = 110 + i * 214.0;
            text({.at = {left - 37, 138}, .width = 160, .color = Ink::label, .bold = true, .align = "center"})
                ->mytext(i ? "Quà tích lũy" : "Quà mỗi ngày");
            _gifts.push_back(put(make<PrizeItem>(), {left, 168}));
            _gifts.back()->setIconScale(0.83);
            // The messages count the gifts from 1 while the vectors count from 0; success turns
            // the number back. The index is captured by value because the callback outlives the
            // loop.
            const auto take = [i] { send(CG_Act_BuyInitStage_AwardMessage{i + 1}); };
            _claims.push_back(untilTold(put(make<ClaimButton>(BIG_CLAIM, take), {left - 6, 296})));
        }
        // Stands beside the second gift, the accumulated one, whose have and need it shows.
        _progress = text({.at = {416, 204}, .color = Ink::gain});
    }

    Ref<DigitSlot> _tens, _units;
    Ref<Image> _ground;
    std::vector<Ref<PrizeItem>> _gifts;
    std::vector<Ref<ClaimButton>> _claims;
    Ref<GameTextField> _progress;
};
const PanelEntry<Double11TrailerPanel> trailerEntry{"double11TrailerPanel"};  // of activity 369 or 376
const ReplyTo<&Double11TrailerPanel::updata> onState;
const ReplyTo<&Double11TrailerPanel::success> onClaim;

}  // namespace
