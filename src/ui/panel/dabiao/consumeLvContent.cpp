/*
 * Builds the content for one target activity from a single server reply: picture and title, texts
 * with a countdown, reward rows, and for four of the activities a button. All of it is laid out
 * once in the constructor, where the activity id decides the form of each part. A row sends its
 * own claim; the answer comes back through getSuccess(), which hands it to the rows gathered in
 * _rows.
 */
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/row.h"
#include "globals/gameConfig.h"
#include "globals/platformParam.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "ui/panel/dabiao/targetContents.h"
#include "util/resourceUtil.h"

namespace {

using Activity = TargetActivity;
using Info = GC_DaBiaoInfo_ListMessage;

constexpr double LEFT = 10, TOP = 165, WIDTH = 480;
constexpr size_t FIXED_ROWS = 4, SCROLLING_ROWS = 4;
// Six rows of 42 from TOP end at 165 + 252 = 417, inside the content's height of 420; at 50 they
// would end at 465.
double stepOf(int actId) { return actId == Activity::RECHARGE ? 42 : 50; }  // so that its six rows are all seen

struct Target {
    ReachRow row;
    std::string label;  // a picture
};

class ContentItem final : public View {
public:
    explicit ContentItem(int actId) {
        // Two pixels less than the step leave a gap between rows: 48 of 50, or 40 of 42.
        _line = put(make<ClaimRow>(ClaimRowLook{.size = {WIDTH, stepOf(actId) - 2}, .labelWidth = 170},
                                   [actId](int aid) { send(CG_DaBiaoInfo_RewardMessage{.actId = actId, .aid = aid}); }),
                    {});
        _label = picture("", {10, stepOf(actId) / 2 - 12});
    }
    // The claim line gets an empty text, since the label picture takes the place of the words.
    void update(const Target& target) {
        _line->update(claimLineOf(target.row, ""));
        _label->show(target.label);
    }
    void receive(int aid) { _line->granted(aid); }

private:
    Ref<ClaimRow> _line;
    Ref<Image> _label;
};

// The rows of the level activity are the same for everybody; the server tells their gifts and states.
std::vector<ReachRow> levelRows(const std::vector<ReachRow>& told) {
    std::vector<ReachRow> rows;
    // Gives the levels 1, 10, 20 and so on up to 100, eleven rows; max() turns the 0 of the first
    // round into 1.
    for (int i = 0; i <= 10; ++i) {
        const int level = std::max(1, 10 * i);
        const auto row = std::ranges::find(told, level, &ReachRow::needNum);
        // A level the server did not mention still gets a row, with only its number set. A told
        // row whose number is not among the eleven is dropped.
        rows.push_back(row == told.end() ? ReachRow{.needNum = level} : *row);
    }
    return rows;
}

// One activity with its picture, its texts and its targets.
class ConsumeLvContent final : public TargetContent {
public:
    explicit ConsumeLvContent(const Info& info) : _actId(info.actId) {
        addHeader();
        // addTexts() also makes the countdown, so the level activity has neither.
        if (_actId != Activity::LEVELS) addTexts(info);
        addRows(_actId == Activity::LEVELS ? levelRows(info.rows) : info.rows);
        constexpr Point BUTTON{400, 380};
        // Here the usual place at y 380 would cover the sixth row, which starts at 375, so the
        // button goes above the rows.
        if (_actId == Activity::RECHARGE)
            addTargetButton(*this, {BUTTON.x, 126}, TargetAction::recharge, "openService_getBuy");
        if (_actId == Activity::HEROES) addTargetButton(*this, BUTTON, TargetAction::tavern, "openService_getWord");
        if (_actId == Activity::LEVELS) addTargetButton(*this, BUTTON, TargetAction::close, "openService_upWord");
        if (_actId == Activity::GAMBLE) addTargetButton(*this, BUTTON, TargetAction::gamble, "word_nowGet");
    }

    void getSuccess(int aid) override {
        for (const auto& row : _rows) row->receive(aid);
        AutoTip::addItem(getString("success_getAndInBag"));
    }

private:
    std::string key(std::string_view prefix) const { return std::string(prefix) + std::to_string(_actId); }

    void addHeader() {
        const bool hasOwn = GameConfig.platform == PlatformParam.XIN_MA && _actId == 101000;
        put(make<SWFLoader>(ResourceUtil::getDabiaoImage(key("big") + (hasOwn ? "_xinma" : ""))), {LEFT, 8})
            ->resize(150, 110);
        // The value numbers the title picture, and 0 means none of these. Equipment and gamble
        // take a title named by their id instead; the remaining activities have no title strip.
        const int band = _actId == Activity::LEVELS   ? 1
                         : _actId == Activity::HEROES ? 2
                         : _actId == Activity::WAVES  ? 3
                                                      : 0;
        if (band) picture(substitute("openServiceMain_titleItem{0}Bg", {band}), {LEFT, 132}, {240, 28});
        if (_actId == Activity::EQUIPMENT) picture(key("openService_title_"), {LEFT, 132}, {240, 28});
        if (_actId == Activity::GAMBLE) picture(key("openService_img_"), {LEFT, 132}, {240, 28});
    }

    void addTexts(const Info& info) {
        constexpr double X = 170, ROOM = 340;
        constexpr uint32_t DARK_RED = 0x8B0B02;
        const bool isHeroes = _actId == Activity::HEROES;
        const auto time = text({.at = {X, 8}, .width = ROOM, .color = Ink::gold, .bold = true});
        // The parts of the server's text are parted by semicolons, so "a;b" is shown as "a--b".
        if (isHeroes)
            time->mytext(StringUtil::join(splitText(info.text, ";"), "--"));
        else
            time->myHtmlText(getString(key("time_")));
        text({.at = {X, 30}, .width = ROOM})->myHtmlText(getString(isHeroes ? "dabiao_hero" : key("conTent_")));
        // Without a remark its ground is left out too, or an empty band would show.
        const std::string remark = getString(key("backTips_"));
        if (!remark.empty() && _actId != Activity::ARENA)  // dark red needs a light ground
            picture("openServiceMain_remarkBg", {X - 8, 72}, {ROOM + 8, 44});
        text({.at = {X, 78},
              .width = ROOM,
              .color = _actId == Activity::ARENA ? Ink::plain.rgb : DARK_RED,
              .outline = _actId == Activity::ARENA})
            ->myHtmlText(remark);
        // The title strips reach from 10 to 250, so the countdown starts at 300. The recharge
        // activity has no strip but a button at 400, and its countdown moves to the left edge.
        addCountdown(*this, {_actId == Activity::RECHARGE ? LEFT : 300, 136}, info.seconds);
    }

    void addRows(const std::vector<ReachRow>& rows) {
        std::vector<Target> targets;
        // The size is read before the push, so the label pictures count from 1. Those of the
        // heroes go by aid instead.
        for (const auto& row : rows)
            targets.push_back({row, _actId == Activity::HEROES
                                        ? substitute("openService_hero_{0}", {row.aid})
                                        : substitute("openService_{0}_{1}", {_actId, targets.size() + 1})});
        // Up to four rows stand fixed and end at 365, above the button at 380. From five on, all
        // of them scroll.
        if (_actId != Activity::RECHARGE && targets.size() > FIXED_ROWS) return addScrolling(targets);
        if (_actId != Activity::RECHARGE) return addFixed(targets, TOP, FIXED_ROWS);
        // min() keeps the iterator inside a short list. Of six rows, four scroll and two are fixed
        // at 165 + 4 * 42 = 333 and at 375; with four or fewer the fixed part is empty.
        const auto fifth = targets.begin() + std::min<ptrdiff_t>(SCROLLING_ROWS, std::ssize(targets));
        addScrolling({targets.begin(), fifth});
        addFixed({fifth, targets.end()}, TOP + SCROLLING_ROWS * stepOf(_actId), 2);
    }
    void addScrolling(const std::vector<Target>& targets) {
        const ScrollBarLook bar{"openService_upBtn", "openService_downBtn", "openService_bar", "openService_track"};
        const auto list = put(make<ScrollList<ContentItem>>(
                                  Extent{WIDTH + 2, SCROLLING_ROWS * stepOf(_actId)}, stepOf(_actId),
                                  [actId = _actId] { return make<ContentItem>(actId); }, bar),
                              {LEFT, TOP});
        list->show(targets);
        // This replaces what _rows held, so it has to come before addFixed(), which appends.
        // Otherwise the fixed rows would no longer hear of a granted reward.
        _rows = list->rows;
    }
    void addFixed(const std::vector<Target>& targets, double top, size_t most) {
        constexpr int SPACIOUS = 116;
        // Three rows at 77 stand at 165, 242 and 319. A fourth would end at 396 + 48 = 444, below
        // the content, so four rows keep the usual step.
        const double step = _actId == SPACIOUS && targets.size() < FIXED_ROWS ? 77 : stepOf(_actId);
        for (size_t i = 0; i < std::min(most, targets.size()); ++i) {
            _rows.push_back(put(make<ContentItem>(_actId), {LEFT, top + step * double(i)}));
            _rows.back()->update(targets[i]);
        }
    }

    const int _actId;
    std::vector<Ref<ContentItem>> _rows;
};

}  // namespace

Ref<TargetContent> makeConsumeLvContent(const Info& info) { return make<ConsumeLvContent>(info); }
