/*
 * Runs nine festival login windows with one panel class, whose differences in pictures, layout and
 * texts sit in constant GiftSkin records. The list message brings the gift, the states of the
 * activities and the period; takeList lays out the prizes, enables the button if the gift is ready
 * and writes the period. The button sends the activity id found in that list, and the answer
 * either updates the state or, for a skin that keeps its gift, just disables the button.
 */
#include "base/number.h"
#include "net/message/festivalGift.h"
#include "net/message/platformGifts.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"

namespace {

// These ids are compared with those in the server's state list to find the window's own entry.
// FEAST is the default of a skin.
constexpr int CHRISTMAS = 303, SUMMER = 300, FEAST = 214;
constexpr Extent SIZE{620, 400};
constexpr int COLUMNS = 6;

// The defaults describe a common feast window, so each record below names only what differs. The
// texts are views, so they must point to storage that lasts, as literals do.
struct GiftSkin {
    // fromLeft starts at the left edge with five columns. The other two are centred with six, and
    // zigZag also shifts its cells up and down in turn.
    enum Row { centred, fromLeft, zigZag };
    struct Picture {
        std::string_view symbol{};
        Point at{};
    };

    uint32_t panelId;
    int activity = FEAST;
    std::string_view background, title;
    std::string_view close = ButtonUtil::PanelClose;
    std::string_view claim{};  // a picture that is the whole button; without one the usual button
    Picture pictures[2]{};
    CellKeys cell{"activity_equipBg_default", "activity_equipBg_over"};
    bool bareCells = false;
    Row row = centred;
    bool tooltips = true;
    std::string_view tipKey{}, tip{};  // until the period is known: a key, or the words
    std::string_view heading{};
    DateForm period = DateForm::withYear;
    // Replaces the period line as a whole, but only once the server has sent a period.
    std::string_view fixedPeriod{};
    bool framed = false;     // the picture lies in a standard frame
    bool keepsGift = false;  // shows the last gift until the next is told
};

// The negative x lets the figure stand out beyond the left edge of the window.
constexpr Point GIRL{-130, 150};
constexpr GiftSkin CHRISTMAS_BACK{.panelId = 342,
                                  .activity = CHRISTMAS,
                                  .background = "christmasBack_bg",
                                  .title = "christmasBack_title",
                                  .pictures = {{"christmasBack_girl", GIRL}},
                                  .cell = {"christmasBack_itemBg", "christmasBack_itemBg"},
                                  .tipKey = "christmasBack_tip"};
constexpr GiftSkin LOVE_DAY{.panelId = 357,
                            .background = "loveDay_bg",
                            .title = "loveDay_title",
                            .close = "loveDay_closeBtn",
                            .period = DateForm::withoutYear};
constexpr GiftSkin TEACHER_DAY{.panelId = 403,
                               .background = "teacherDay_bg",
                               .title = "teacherDay_title",
                               .close = "teacherDay_close",
                               .claim = "teacherDay_btn",
                               .bareCells = true,
                               .row = GiftSkin::fromLeft,
                               .tip = "活动时间：",
                               .heading = "活动期间登录，可领取教师节回馈礼包一份，连领三天。",
                               .period = DateForm::withoutYear};
// The one skin that is framed, zigzagged and keeps its gift, so a change to those branches shows
// only here.
constexpr GiftSkin MID_AUTUMN{.panelId = 323,
                              .background = "thankDay_bg",
                              .title = "midAutumnGift_title",
                              .bareCells = true,
                              .row = GiftSkin::zigZag,
                              .tipKey = "mid_autumn_gift",
                              .framed = true,
                              .keepsGift = true};
// Its line about the time comes from these fixed words and not from the dates in the list message.
constexpr GiftSkin YUAN_XIAO{.panelId = 455,
                             .background = "thankDay_bg",
                             .title = "thankDay_title",
                             .close = "thankDay_closeBtn",
                             .claim = "thankDay_btnGetWord",
                             .cell = {"thankDay_itemBg", "thankDay_itemBg"},
                             .row = GiftSkin::fromLeft,
                             .fixedPeriod =
                                 "活动期间登录，可领取系统发放的回馈礼包，每天可获得一个，可领4天。<br>"
                                 "领取时间：11月9日11:00-11月12日23:59"};
constexpr GiftSkin SIX_BACK{.panelId = 373,
                            .background = "sixBack_bg",
                            .title = "sixBack_title",
                            .pictures = {{"sixBack_girl", GIRL}},
                            .tipKey = "sixBack_tip"};
constexpr GiftSkin THANK_DAY{.panelId = 338,
                             .activity = SUMMER,
                             .background = "sumerDay_bg",
                             .title = "sumerDay_title",
                             .tipKey = "thankDay_tip"};
constexpr GiftSkin XMAS{.panelId = 153,
                        .background = "Xmas_xinBg",
                        .title = "Xmas_xinTitle",
                        .pictures = {{"Xmas_xinDesc1", {110, 44}}, {"Xmas_xinDesc2", {40, 346}}},
                        .row = GiftSkin::fromLeft,
                        .tooltips = false,
                        .tipKey = "christmas_gift_desc"};
constexpr GiftSkin NEW_YEAR{.panelId = 444,
                            .background = "yuandanDay_bg",
                            .title = "yuandanDay_title",
                            .close = "yuandanDay_close",
                            .claim = "yuandanDay_btnGetWord",
                            .cell = {"yuandanDay_itemBg", "yuandanDay_itemBg"},
                            .tipKey = "yuandanDay_tip"};

struct GiftState {
    int actId, state;
};
// "id:state,id:state". Other activities share the list, so the window's own entry goes before the first.
std::optional<GiftState> stateIn(std::string_view text, int activity) {
    // For "214:1,303:2", activity 303 gets {303, 2}, while activity 300 finds no match and falls
    // back to {214, 1}. Entries without a colon are skipped, and a list with no usable entry gives
    // nothing.
    std::optional<GiftState> first;
    for (const auto& entry : splitText(text, ",")) {
        const auto parts = splitText(entry, ":");
        if (parts.size() < 2) continue;
        const GiftState one{toInt(parts[0]), toInt(parts[1])};
        if (one.actId == activity) return one;
        if (!first) first = one;
    }
    return first;
}

// A gift box for logging in during a feast.
class FestivalGiftPanel final : public BasePanel {
public:
    // The panel keeps a reference to the skin, so the pointer must not be null and its target must
    // outlive the window. The constants above do.
    explicit FestivalGiftPanel(const GiftSkin* skin)
        : BasePanel({.panelId = skin->panelId,
                     .isMask = true,
                     .size = SIZE,
                     .picture = skin->framed ? "" : skin->background,
                     .title = skin->title,
                     .close = {skin->close}}),
          _skin(*skin) {}

    void takeList(const GC_Brush_ListMessage& list) {
        setRewards(list.giftId);
        update(list.states);
        const std::string period = periodText(list.start, list.end, "---", _skin.period);
        // An empty period leaves the tip that initChildUI wrote.
        if (period.empty()) return;  // what the feast says of itself stays
        _timeTxt->myHtmlText(_skin.fixedPeriod.empty() ? labelValueHtml(getString("expand_time"), period)
                                                       : std::string(_skin.fixedPeriod));
    }
    void getRewardSuccess(const GC_Brush_RewardMessage& granted) {
        // Here the states in the answer are not read: the button is simply locked until the next
        // list.
        if (_skin.keepsGift)
            _btn->enable(false);
        else
            update(granted.state);
        AutoTip::claimed();
    }
    void clear() override {
        if (!_skin.keepsGift) _prizes->show({});
    }

private:
    void initChildUI() override {
        // In a framed window the constructor passes no background, so the picture is placed here,
        // inside the frame: 620 - 36 = 584 wide and 400 - 60 = 340 high.
        if (_skin.framed) picture(_skin.background, {18, 42})->resize(SIZE.width - 36, SIZE.height - 60);
        inset({24, 124, SIZE.width - 48, 208});
        // Unused slots have no symbol and are skipped. The figures are decoration and must not
        // catch the mouse.
        for (const auto& one : _skin.pictures)
            if (!one.symbol.empty()) picture(one.symbol, one.at)->mouseEnabled = false;
        text({.at = {30, 52}, .width = SIZE.width - 60, .color = Ink::gold, .size = 14, .align = "center"})
            ->mytext(_skin.heading);
        _timeTxt = text({.at = {30, 78}, .width = SIZE.width - 60, .size = 13, .align = "center"});
        _timeTxt->myHtmlText(_skin.tipKey.empty() ? std::string(_skin.tip) : getString(_skin.tipKey));

        const bool isCentred = _skin.row != GiftSkin::fromLeft;
        // A centred row is anchored at the middle, x = 310, and the other at 80. The y of 0 is
        // provisional, as setRewards sets it by the number of prizes.
        _prizes = put(make<RewardRow>(RewardLook{
                          .step = {92, 100}, .columns = columns(), .centred = isCentred, .keys = _skin.cell}),
                      {isCentred ? SIZE.width / 2 : 80, 0});
        const bool isPlain = _skin.claim.empty();
        // A skin with its own claim picture gets no word on the button, since the picture is the
        // whole of it. _actId is read at the click, so the latest list decides what is claimed.
        _btn = untilTold(button({.at = {0, 342},
                                 .word = isPlain ? "activity_btnGetWord" : "",
                                 .background = isPlain ? ButtonUtil::SmallActBtn : _skin.claim,
                                 .id = 1},
                                [this] { send(CG_Brush_RewardMessage{_actId}); }));
        centreAcross(*_btn);
    }

    int columns() const { return _skin.row == GiftSkin::fromLeft ? COLUMNS - 1 : COLUMNS; }
    void setRewards(int giftId) {
        _prizes->showGift(giftId);
        const int count = _prizes->numChildren();
        const bool isOneLine = count <= columns();
        // Six centred prizes fit on one line and start at 180; a seventh needs a second line, so
        // the row moves up to 130.
        _prizes->y = isOneLine ? 180 : 130;
        for (int i = 0; i < count; ++i) {
            auto& cell = *_prizes->cells[size_t(i)];
            cell.bgVisible(!_skin.bareCells);
            if (!_skin.tooltips) tooltip(cell, "");
            // Even cells go down and odd ones up, by 20 on a single line but only by 4 when lines
            // lie close above each other. The shift is added to the place that showGift gave the
            // cell.
            if (_skin.row == GiftSkin::zigZag) cell.y += (i % 2 ? -1 : 1) * (isOneLine ? 20 : 4);
        }
    }
    void update(std::string_view states) {
        constexpr int READY = 2;
        const auto own = stateIn(states, _skin.activity);
        // The id comes from the entry found, which may be the fallback and not the skin's own
        // activity. Without an entry the old id stays, but the button is disabled.
        if (own) _actId = own->actId;
        _btn->enable(own && own->state == READY);
    }

    // A reference to one of the constants above, not a copy.
    const GiftSkin& _skin;
    int32_t _actId = 0;
    Ref<GameTextField> _timeTxt;
    Ref<RewardRow> _prizes;
    Ref<Button> _btn;
};

// The address of the skin is stored in the entry, so pass a named constant and not a temporary.
PanelEntry<FestivalGiftPanel> entry(std::string_view field, const GiftSkin& skin) {
    return PanelEntry<FestivalGiftPanel>{field, skin.activity, &skin};
}
// A further feast needs a skin above and a line here, which ties the window's name to it.
const PanelEntry<FestivalGiftPanel> entries[]{
    entry("christmasPanel", CHRISTMAS_BACK), entry("loveDayPanel", LOVE_DAY),
    entry("teacherDayPanel", TEACHER_DAY),   entry("midAutumnGiftPanel", MID_AUTUMN),
    entry("yuanXiaoDayPanel", YUAN_XIAO),    entry("backGiftPanel", SIX_BACK),
    entry("thankDayPanel", THANK_DAY),       entry("christmasGiftPanel", XMAS),
    entry("yuandanDayPanel", NEW_YEAR)};
const ReplyTo<&FestivalGiftPanel::takeList> onList;
const ReplyTo<&FestivalGiftPanel::getRewardSuccess> onGranted;

}  // namespace
