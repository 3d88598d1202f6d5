/*
 * Shows a shared pool of gold, the openings the player has left and two lists of news, and lets
 * him open a packet. update() fills the whole panel from one state. An opened packet comes back
 * through setGoldNum(), which plays a movie with the sum in it and then refreshes, so that pool,
 * count and lists catch up. The refresh also runs when the countdown ends.
 */
#include "base/clock.h"
#include "base/seconds.h"
#include "com/zolt/views/component/scrollContainer.h"
#include "manager/link/linkWorld.h"
#include "net/message/billion.h"
#include "net/message/side.h"
#include "runtime/html.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/window.h"
#include "ui/panel/rank/serverLabel.h"
#include "util/numUtil.h"

namespace {

// Limits the HTML built for one list; entries beyond the first 200 are left out.
constexpr size_t MOST_LINES = 200;

// The name is escaped because the line is set as HTML, where a < in it would be read as markup.
std::string winnerLine(const SideBillion::Winner& winner) {
    return "恭喜<font color='#ff4800'>" + serverLabel(winner.server) + "-" + escapeHtml(winner.Name) + "</font>" +
           substitute("鸿运当头，抢到<font color='#ff4800'>{0}</font>金币旺财大红包，狗年一定旺旺旺。<br><br>",
                      {winner.GoldNum});
}
std::string openingLine(const SideBillion::Opening& opening) {
    const LocalTime at = localTime(opening.times.value());
    return substitute(
        "在<font color='#079600'>{0}:{1}</font>打开红包获得<font color='#ff4800'>{2}</font>金币。<br><br>",
        {StringUtil::formatNumToString(at.hour, 2), StringUtil::formatNumToString(at.minute, 2), opening.goldNum});
}

// A framed list with a heading, whose single text field scrolls. show() takes the function that
// turns an entry into a line, so one class serves both winners and openings.
class NewsList final : public View {
public:
    explicit NewsList(std::string_view heading) {
        picture("Billion_listBg", {}, {250, 190});
        text({.at = {0, 8}, .width = 250, .color = Ink::onPaper, .bold = true, .align = "center", .outline = false})
            ->mytext(heading);
        _view = put(
            make<ScrollContainer>(
                214, 145, make<ScrollBar>(ScrollBarLook{"Billion_up", "Billion_down", "Billion_bar", "Billion_track"})),
            {10, 33});
        _text = text({.width = 210, .color = Ink::onPaper, .leading = 0, .outline = false});
        _view->addMyChild(_text);
    }
    template <class Entry>
    void show(const std::vector<Entry>& entries, std::string (*line)(const Entry&)) {
        std::string html;
        for (size_t i = 0; i < std::min(entries.size(), MOST_LINES); ++i) html += line(entries[i]);
        _text->myHtmlText(html);
        // Comes after the text is set, so that the scroller lays itself out for the new length.
        _view->updateDisplayList();
    }

private:
    Ref<ScrollContainer> _view;
    Ref<GameTextField> _text;
};

// Red packets from a pool of gold that all servers share.
class BillionPanel final : public BasePanel {
public:
    BillionPanel()
        : BasePanel({.panelId = 529, .size = {860, 500}, .picture = "Billion_bg", .title = "Billion_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // The stage is emptied first, or each opening of the panel would lay one more effect over
        // the last.
        _stage->removeChildren();
        _stage->clip({"Main", "billionEffect"}, {73, 206});
    }

    void ask() override { askSide({SideKind::BILLION}); }
    void update(const SideBillion& state) {
        showPool(state.gold);
        _time->countDown(wholeSeconds(state.millisecondsLeft), [this] { refresh(); });
        _left->mytext(std::to_string(state.openingsLeft));
        // All three must hold: the state is 1, the player has an opening left, and there is gold
        // in the pool.
        _open->enable(state.state == 1 && state.openingsLeft > 0 && state.gold > 0);
        _openings->show(state.openings, openingLine);
        _winners->show(state.winners, winnerLine);
    }

    void setGoldNum(const GC_Act_Billion_OpenMessage& packet) {
        // Takes away the movie of an earlier packet, so that two never lie on each other.
        closeWin();
        _win = clip({"BillionOpenEffect", "BillionOpenEffect"}, {390, 300});
        if (auto* const sheet = _win->child<Container>("sp")) {
            const auto digits = NumUtil::getNumSp(packet.gold, "Billion");
            // Centres the number on x 165 within the clip: digits 100 wide start at 115.
            digits->moveTo({165 - digits->width() / 2, 70});
            sheet->addChild(digits);
        }
        _win->gotoAndPlay(1);
        // The button was made in initChildUI and lies below the new clip; adding it again brings
        // it to the top, where it can be pressed.
        addChild(_closeWin);
        _closeWin->visible = true;
        refresh();
    }

    void clear() override { closeWin(); }

private:
    void initChildUI() override {
        ruleButton({.at = {30, 44}}, "billionRule");
        text({.at = {104, 82}, .width = 400, .color = Ink::gold, .size = 16, .bold = true, .align = "center"})
            ->mytext("Quỹ lì xì còn lại");
        _pool = put(make<View>(), {0, 124});
        _time = put(make<TimerLabel>("Còn lại: ", TimeForm::days), {245, 174});
        _stage = put(make<View>(), {});
        _open = untilTold(button({.at = {200, 430}, .background = ButtonUtil::BigYellow, .label = "Mở lì xì"},
                                 [] { send(CG_Act_Billion_OpenMessage{}); }));
        text({.at = {335, 438}, .color = Ink::label})->mytext("Lượt mở:");
        _left = text({.at = {400, 438}, .bold = true});
        _winners = put(make<NewsList>("Người may mắn"), {580, 60});
        _openings = put(make<NewsList>("Lì xì của bạn"), {580, 270});
        _closeWin = button({.at = {540, 165}, .background = "button2_close"}, [this] { closeWin(); });
        _closeWin->visible = false;
    }

    void showPool(int gold) {
        std::string glyphs = std::to_string(std::max(gold, 0));
        // Puts a mark before every third digit, counted from the right: 1234567 becomes 1234d567,
        // then 1d234d567. Going from right to left keeps the places still to come valid, and 123
        // gets no mark since at starts at 0.
        for (int at = int(glyphs.size()) - 3; at > 0; at -= 3) glyphs.insert(size_t(at), "d");
        _pool->removeChildren();
        for (int i = 0; const char glyph : glyphs) {
            // The mark is called d in the picture's name but stands for a full stop as a
            // character.
            const auto one =
                _pool->put(NumUtil::glyph(std::string("Billion_") + glyph, glyph == 'd' ? '.' : glyph), {});
            // Glyphs overlap by 2: at a width of 30 they start at 0, 28 and 56.
            one->x = i++ * (one->width() - 2);
        }
        _pool->x = 304 - _pool->width() / 2;
    }

    void closeWin() {
        // Leaves _win empty as it hands the clip over, so a second call has no old clip to remove
        // again.
        removeChild(std::exchange(_win, {}));
        _closeWin->visible = false;
    }
    Ref<View> _pool, _stage;
    Ref<TimerLabel> _time;
    Ref<GameTextField> _left;
    Ref<NewsList> _winners, _openings;
    Ref<Button> _open, _closeWin;
    Ref<Clip> _win;
};
const PanelEntry<BillionPanel> entry{"billionPanel"};
const ReplyTo<&BillionPanel::update> onPool;
const ReplyTo<&BillionPanel::setGoldNum> onOpened;

}  // namespace
