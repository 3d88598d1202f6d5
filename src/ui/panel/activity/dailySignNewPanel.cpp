/*
 * Shows two sign-in calendars on separate tabs, one free with gift boxes below it and one paid
 * with gold. The server's state flows from the panel into a SignCalendar, which works out the
 * state of each visible day and hands it to its cells. A click on the open day travels back as a
 * callback and sends a request that carries the day number. The answer books that day's reward and
 * then asks for the state again, so the calendar itself moves on only with the server's word.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/gift.h"
#include "data/signIn.h"
#include "globals/userData.h"
#include "net/message/dailySign.h"
#include "runtime/graphics.h"
#include "ui/common/rewards.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"

namespace {

enum class Day { isSigned, open, tomorrow, later };

// One day of a calendar. It gets its state from outside and keeps it only to decide whether a
// click counts.
class DailySignItem final : public View {
public:
    DailySignItem(int look, Call sign) : _look(look) {
        _bg = picture("");
        _reward = put(make<SWFLoader>(), {18, 4});
        _reward->scale(0.6);
        _reward->onClick([this, sign = std::move(sign)] {
            // The state is read at the moment of the click, so the handler set up once here stays
            // right as the day changes.
            if (_state == Day::open) sign();
        });
        _vip = picture("", {2, 2});
        _count = text({.at = {0, 48}, .width = 76, .size = 11, .align = "right"});
        _veil = put(make<Shape>(), {});
        _veil->graphics().beginFill(0, 0.3);
        _veil->graphics().rect({0, 0, 82, 66});
        _veil->graphics().endFill();
        _stamp = picture("", {6, 16});
        // The veil and the stamp lie over the reward, so they let the mouse through to it.
        _veil->mouseEnabled = _stamp->mouseEnabled = false;
    }

    void update(Day state, const DailySignNewTemplateData* row) {
        _state = state;
        // The lit background is the next number: look 0 uses 0 and 1, look 2 uses 2 and 3. New
        // looks must therefore leave a gap of one.
        _bg->show(substitute("dailySign_yBg{0}", {_look + (state == Day::open)}));
        _reward->handCursor = state == Day::open;
        _veil->visible = state == Day::isSigned;
        _stamp->show(state == Day::isSigned   ? "dailySign_ySigned"
                     : state == Day::tomorrow ? "dailySign_yTomorrow"
                                              : "");
        // Without a row the cell keeps its former picture, count and tip, and only the state
        // changes.
        if (row) describe(*row);
    }

private:
    void describe(const DailySignNewTemplateData& row) {
        _vip->show(row.vipLvl > 0 ? substitute("dailySign_yVip{0}", {row.vipLvl}) : "");
        tooltip(*this, row.des, 150);
        // Only the first item is pictured, though grant gives out all items of the row.
        if (row.items.empty()) return;
        _reward->load(ResourcePath.getPropUrl(EquipUtil::getBagItemVo(row.items[0]).imgKey));
        _count->mytext(substitute("x {0}", {row.items[0].itemNum}));
    }

    const int _look;  // the number of its background; the next one is lit
    Day _state = Day::later;
    Ref<Image> _bg, _vip, _stamp;
    Ref<SWFLoader> _reward;
    Ref<GameTextField> _count;
    Ref<Shape> _veil;
};

// What the request to sign carries: by the answer the calendar may show a newer state.
struct Signing {
    int day = 0;
};

// Thirty days of a cycle, of which the player signs the next one each day.
class SignCalendar final : public View {
public:
    // rows is a function that is called at each lookup, so the calendar holds no table of its own.
    // cycle is the count of signed days at which it starts again.
    struct Kind {
        const Table<DailySignNewTemplateData>& (*rows)();
        int cycle, look;
    };
    SignCalendar(const Kind& kind, const Call& sign) : _kind(kind) {
        // Six cells to a row: i = 7 falls in the second column and second row, at 88 and 71.
        for (int i = 0; i < DAYS; ++i)
            _days.push_back(put(make<DailySignItem>(kind.look, sign), {i % 6 * 88.0, i / 6 * 71.0}));
    }

    void update(int count, bool mayToday) {
        // A finished cycle starts afresh: with a cycle of 90, a count of 90 becomes 0, as does a
        // negative one.
        _count = count >= _kind.cycle || count < 0 ? 0 : count;
        // The sheet shows the thirty days that hold the next one. A count of 34 gives first = 31
        // and next = 35; a count of 30 already turns the page, with both at 31.
        const int first = _count / DAYS * DAYS + 1, next = _count + 1;
        for (int i = 0; i < DAYS; ++i) {
            const int day = first + i;
            // With a count of 34 and today still free, 31 to 34 are signed, 35 is open and 36 is
            // tomorrow. If today is used up, 35 is tomorrow and no day is open.
            const Day state = day <= _count                                  ? Day::isSigned
                              : day == next && mayToday                      ? Day::open
                              : day == next || (day == next + 1 && mayToday) ? Day::tomorrow
                                                                             : Day::later;
            _days[static_cast<size_t>(i)]->update(state, _kind.rows().find(day));
        }
    }

    Signing next() const { return {_count + 1}; }
    void grant(const Signing& asked) const {  // what the day just signed brings
        const auto* const row = _kind.rows().find(asked.day);
        if (!row) return;
        auto items = row->items;
        // A row with a VIP level doubles its items for players who have reached it: level 2 in the
        // row and 3 for the player turn 5 items into 10. The row is copied above because the table
        // must not change.
        if (row->vipLvl > 0 && static_cast<int>(UserData.vipLv()) >= row->vipLvl)
            for (auto& item : items) item.itemNum *= 2;
        parseItem(items);
    }

private:
    static constexpr int DAYS = 30;
    // Held by value, since the panel passes a temporary.
    const Kind _kind;
    int _count = 0;
    std::vector<Ref<DailySignItem>> _days;
};

class DailySignGiftBagItem final : public View {
public:
    DailySignGiftBagItem(int number, std::string_view look, std::string_view label, Call take) {
        picture("dailySign_txtBg", {0, 60});
        picture(substitute("dailySign_yTime{0}", {number}), {3, 62});
        _box = button({.background = look}, std::move(take));
        _taken = picture(substitute("dailySign_yGeted{0}", {number}));
        text({.at = {0, 61}, .width = 66, .size = 11, .bold = true, .align = "center"})->mytext(label);
        update(0, {});
    }
    void enable(bool on) { _box->enable(on); }
    void update(ClaimState status, std::string_view des) {
        enable(status.isReady());
        // The button and the picture of the taken box stand in for each other, so exactly one of
        // them is visible.
        _box->visible = status != ClaimState::TAKEN;
        _taken->visible = status == ClaimState::TAKEN;
        tooltip(*this, des);
    }

private:
    Ref<Button> _box;
    Ref<Image> _taken;
};

class DailySignNewPanel final : public BasePanel {
public:
    DailySignNewPanel() : BasePanel({.panelId = 26, .isMask = true, .size = {640, 560}, .picture = "dailySign_yBg"}) {}

    void open(bool) override {
        // The shift below is added to the position that the base class leaves, so it has to follow
        // this call.
        BasePanel::open(true);
        x += 100;
        y += 20;
    }

    void update(const GC_newSign_infoMessage& state) {
        _free->update(state.count, state.flag == 1);
        _boxes = state.boxes;
        // The list is brought to the number of boxes on show, so one index serves both vectors
        // here and in take.
        _boxes.resize(_boxItems.size());
        double reached = 0;
        for (size_t i = 0; i < _boxes.size(); ++i) {
            const auto* const gift = gifBoxData().find(_boxes[i].id);
            _boxItems[i]->update(_boxes[i].status, gift ? gift->des : "");
            // The last box with a status above 0 sets the bar. If that is the third, i = 2 and the
            // fill is 260 of 530; the first alone gives 0.
            if (_boxes[i].status > 0) reached = BOX_STEP * double(i);
        }
        _reached->update(reached, BAR_WIDTH);
    }
    void updateVip(const GC_luxurySign_infoMessage& state) { _paid->update(state.snum, state.cansign == 1); }

    void signSucc(const GC_newSign_doMessage&, const Signing& asked) {
        // The reward follows the day noted when the request was sent, not the calendar's present
        // count, which may have moved on.
        _free->grant(asked);
        send(CG_newSign_infoMessage{});
    }
    void vipSignSuccess(const GC_luxurySign_doMessage&, const Signing& asked) {
        _paid->grant(asked);
        send(CG_luxurySign_infoMessage{});
    }
    void rewardSucc(const GC_newSign_getGiftMessage&, const CG_newSign_getGiftMessage& asked) {
        // The answer is matched by the server's own index, not by the position in the row. If the
        // box or its gift is not found, nothing is booked, but the state is still asked for.
        const auto box = std::ranges::find(_boxes, asked.index, &GC_newSign_infoMessage::Box::index);
        const auto* const gift = box == _boxes.end() ? nullptr : gifBoxData().find(box->id);
        if (gift) parseItem(gift->items);  // of those that give one of several things the server tells which
        send(CG_newSign_infoMessage{});
    }

private:
    void initChildUI() override {
        // This is the place of both calendars on their sheets, not the number of days that
        // SignCalendar calls by the same name.
        constexpr Point DAYS{56, 76};
        _freeSheet = put(make<View>(), {});
        // The free cycle runs over 90 days, shown as three sheets of thirty; the paid one below
        // fits on a single sheet. next is called at the click, so it uses the count of that
        // moment.
        _free = _freeSheet->put(
            make<SignCalendar>(SignCalendar::Kind{dailySignNewDic, 90, 0},
                               [this] { send(CG_newSign_doMessage{}, shown, {.carries = _free->next()}); }),
            DAYS);
        addBoxes();

        _paidSheet = put(make<View>(), {});
        _paid = _paidSheet->put(
            make<SignCalendar>(SignCalendar::Kind{vipDailySignDic, 30, 2}, [this] { signForGold(); }), DAYS);
        _paidSheet->text({.at = {60, 448}, .width = 520, .leading = 6})
            ->mytext(
                "Báo Danh Vàng:\n1- Vào game báo danh mỗi ngày, có cơ hội nhận Quà Báo Danh Vàng.\n"
                "2- Mỗi lần nhận quà sẽ cần 100 Vàng.");

        _rules =
            ruleButton({.at = {552, 36}, .word = "dailySign_yBtn", .window = RuleLook::guildWar}, "dailySignNew_tip");
        // show touches both sheets and the rules button, so these are built before a tab can be
        // chosen. Tab 0 is the free sheet and tab 1 the paid one.
        _tabs.chosen = [this](int sheet) { show(sheet); };
        for (const int number : {1, 2})
            _tabs.add(tab({.at = {56 + (number - 1) * 104.0, 38},
                           .background = "bag_menuBig_default",
                           .selected = "bag_menuBig_selected",
                           .word = substitute("dailySign_txt{0}", {number})}));
        _tabs.choose(0);
    }

    void addBoxes() {
        struct Box {
            std::string_view label, look;
        };
        constexpr Box boxes[]{{"2", "task_box1_default"},
                              {"5", "task_box2_default"},
                              {"10", "dailySign_yBox0"},
                              {"20", "dailySign_yBox1"},
                              {"30", "task_box4_default"}};
        _reached = _freeSheet->put(make<Bar>("dailySign_yBar", "dailySign_yBarBg"), {56, 452});
        for (const auto& [label, look] : boxes) {
            // The position is taken before the box is added and captured by value, so each button
            // keeps its own number. The fourth box has number 3 and stands at 26 + 390 = 416.
            const size_t number = _boxItems.size();
            _boxItems.push_back(untilTold(
                _freeSheet->put(make<DailySignGiftBagItem>(int(number), look, label, [this, number] { take(number); }),
                                {26 + BOX_STEP * double(number), 466})));
        }
    }

    void take(size_t box) {
        // Until the first state arrives _boxes is empty and a click does nothing.
        if (box < _boxes.size()) send(CG_newSign_getGiftMessage{.index = _boxes[box].index});
    }
    void signForGold() {
        // The gold is spent only after the player agrees, and the day is read then, not when the
        // question opens.
        confirmThen(shown, "Đồng ý dùng 100 Vàng để báo danh?",
                    [this] { send(CG_luxurySign_doMessage{}, shown, {.carries = _paid->next()}); });
    }

    void show(int sheet) {
        _freeSheet->visible = _rules->visible = sheet == 0;
        _paidSheet->visible = sheet == 1;
        _bg->show(sheet == 0 ? "dailySign_yBg" : "dailySign_yBg4");
    }

    // BOX_STEP both spaces the boxes and measures the fill of the bar, which keeps the two in
    // step.
    static constexpr double BAR_WIDTH = 530, BOX_STEP = 130;
    Ref<View> _freeSheet, _paidSheet;
    Ref<SignCalendar> _free, _paid;
    Ref<Bar> _reached;
    Ref<Button> _rules;
    TabGroup<> _tabs;
    std::vector<Ref<DailySignGiftBagItem>> _boxItems;
    // Lies in the same order as _boxItems and gives take the server's index for a position.
    std::vector<GC_newSign_infoMessage::Box> _boxes;
};
const PanelEntry<DailySignNewPanel> entry{"dailySignNewPanel"};
const ReplyTo<&DailySignNewPanel::update> onFreeDays;
const ReplyTo<&DailySignNewPanel::updateVip> onPaidDays;

// What the server has granted is booked even if the window has been closed meanwhile.
const ReplyToBuilt<&DailySignNewPanel::signSucc> onDay;
const ReplyToBuilt<&DailySignNewPanel::vipSignSuccess> onPaidDay;
const ReplyToBuilt<&DailySignNewPanel::rewardSucc> onBox;

}  // namespace
