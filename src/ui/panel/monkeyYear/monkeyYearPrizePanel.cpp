/*
 * Shows three prize columns and, in a second window, the history of one of them. The state of a
 * column decides its picture, its prompt, what a click sends and whether it keeps asking the
 * server for news. In the history window a click on a record asks for its shares, which then
 * replace the records in the same table.
 */
#include "net/message/monkeyYear.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/utils.h"

namespace {

// Gives the name and the count joined by a star, so three of an item named A read "A*3".
std::string prizeText(const Prize& prize) {
    const auto item = EquipUtil::getBagItemVo(prize);
    return substitute("{0}*{1}", {item.name, item.num});
}

class MonkeyYearPrizeHistoryPanel final : public BasePanel {
public:
    MonkeyYearPrizeHistoryPanel()
        : BasePanel(
              {.panelId = 354, .isMask = true, .isPopType = true, .size = {480, 330}, .frame = FrameStyle::tidings}) {}

    void updata(const GC_Monkey_HistoryMessage& history) {
        const int kind = history.monkeyType;
        std::vector<TableLine> lines;
        // The row number is the size before the push plus one, so it begins at 1. The kind and the
        // id are copied into the click handler, which runs long after the message is gone.
        for (const auto& record : history.records)
            lines.push_back({.cells = {int(lines.size()) + 1, Utils::transDate(record.time), prizeText(record.prize)},
                             .pick = [kind, id = record.id] {
                                 send(CG_Monkey_HistoryDetailMessage{kind, id});
                             }});
        // Two steps: the kind picks the text, "monkey2" for kind 2, and the gold is then filled
        // into that text.
        showList(kind, lines, substitute(getString(substitute("monkey{0}", {kind})), {history.gold}));
    }
    // These rows get no click handler, so the detail is the last level. The empty text removes the
    // total left by the record list.
    void updataDetail(const GC_Monkey_HistoryDetailMessage& detail) {
        std::vector<TableLine> lines;
        for (const auto& share : detail.shares)
            lines.push_back({{int(lines.size()) + 1, share.name, substitute("{0} vàng", {share.gold})}});
        showList(detail.monkeyType, lines, "");
    }

private:
    void initChildUI() override {
        _title = picture("", {130, -10});
        _goldTxt = text({.at = {30, 46}, .width = 420, .color = Ink::gold, .align = "center"});
        _table =
            put(make<TextTable>(TableLook{.columns = {{"STT", 60}, {"Lượt / Người chơi", 190}, {"Phần thưởng", 170}},
                                          .rows = 5,
                                          .leastPages = 1}),
                {30, 76});
    }
    void showList(int kind, std::vector<TableLine> lines, std::string_view goldHtml) {
        _goldTxt->myHtmlText(goldHtml);
        _title->show(substitute("monkeyYearDetailPanel_title{0}", {kind}));
        _table->show(std::move(lines));
    }

    Ref<Image> _title;
    Ref<GameTextField> _goldTxt;
    Ref<TextTable> _table;
};
const PanelEntry<MonkeyYearPrizeHistoryPanel> historyEntry{"monkeyYearPrizeHistoryPanel"};
const ReplyTo<&MonkeyYearPrizeHistoryPanel::updata> onHistory;
const ReplyTo<&MonkeyYearPrizeHistoryPanel::updataDetail> onDetail;

class MonkeyYearPrizeItem final : public View {
public:
    // The index runs from 1 to 3. It completes the picture names and is the kind sent with each
    // request of this column.
    explicit MonkeyYearPrizeItem(int index) : _index(index) {
        picture(substitute("monkeyYearPanel_itemBg{0}", {index}));
        picture(substitute("monkeyYearPanel_bottonBg{0}", {index}), {10, 205});
        picture(substitute("monkeyYearPanel_monkey{0}", {index}), {18, 212});
        _attendBtn = button({.at = {25, 20}, .background = "monkeyYearPanel_attend"}, [this] { attend(); });
        // Needs _attendBtn to exist. Until a state arrives, column 1 shows the picture of state 0
        // and column 3 that of state 2.
        showPicture(index - 1);
        _btnMovie = clip({"MonkeyBtnMovie", "monkeyYearMovie"}, {95, 90});
        // The clip lies over the button and must not catch its clicks.
        _btnMovie->mouseEnabled = _btnMovie->mouseChildren = false;
        _statePrompt = text({.at = {5, 172}, .width = 180, .align = "center"});
        _propNum = text({.at = {58, 222}, .width = 120, .color = Ink::gold, .bold = true, .align = "center"});
        button({.at = {46, 272}, .background = ButtonUtil::BigYellow, .label = "Lịch Sử"}, [this] {
            if (!_hasData) return;
            send(CG_Monkey_HistoryMessage{_index});
            openPanel<MonkeyYearPrizeHistoryPanel>();
        });
    }
    // _hasData is set first because prizeStateChange() polls only when it is true.
    void updata(const PrizeMonkey& monkey) {
        _hasData = true;
        prizeStateChange(monkey.state, monkey.prize);
    }
    void operateSuccess(int state, const Prize& prize) {
        if (_hasData) prizeStateChange(state, prize);
    }
    // The state is stored as the button's id, where attend() reads it. An answer that comes in
    // after clear() may still change the picture and texts, but starts no polling, since _hasData
    // is false.
    void prizeStateChange(int state, const Prize& prize) {
        _attendBtn->id = uint32_t(state);
        showPicture(state);
        _statePrompt->myHtmlText(getString(substitute("monkey_state{0}", {state})));
        _propNum->mytext(prizeText(prize));
        setChild(_btnMovie, state == PrizeMonkey::READY);
        _poll.holds(_life, _hasData && state == PrizeMonkey::RUNNING);
    }
    // Stops the polling and blocks both buttons; the last picture and prompt stay until a new
    // state comes.
    void clear() {
        _hasData = false;
        _propNum->mytext("");
        _poll.stop();
    }

private:
    void showPicture(int state) {
        _attendBtn->setIcon2(substitute("monkeyYearPanel_monkey{0}State{1}", {_index, state}));
    }
    // Sends at most one request, according to the state last shown, and changes nothing here: the
    // column waits for the reply. In a state other than these three a click does nothing.
    void attend() const {
        using Operate = CG_Monkey_OperateMessage;
        if (!_hasData) return;
        if (_attendBtn->id == PrizeMonkey::OPEN) send(Operate{_index, Operate::JOIN});
        if (_attendBtn->id == PrizeMonkey::RUNNING) send(Operate{_index, Operate::LEAVE});
        if (_attendBtn->id == PrizeMonkey::READY) send(CG_Monkey_CheckMessage{_index});
    }

    const int _index;
    bool _hasData = false;
    Ref<Button> _attendBtn;
    Ref<GameTextField> _statePrompt, _propNum;
    Ref<Clip> _btnMovie;
    // Only sends. The answer reaches prizeStateChange(), which keeps the polling going or ends it
    // once the state is no longer RUNNING.
    PollWhile _poll{5000, [this] { send(CG_Monkey_InfoMessage{_index}); }};
    Life _life;
};

class MonkeyYearPrizePanel final : public BasePanel {
public:
    MonkeyYearPrizePanel()
        : BasePanel({.panelId = 352,
                     .isMask = true,
                     .size = {660, 425},
                     .frame = FrameStyle::gift,
                     .title = "monkeyYearPanel_title"}) {}

    void updata(const GC_Monkey_PanelMessage& list) { fillCells(_itemList, list.monkeys); }
    void operateSuccess(const GC_Monkey_OperateMessage& done) {
        if (auto* const item = column(done.monkeyType)) item->operateSuccess(done.state, done.prize);
    }
    void prizeStateChange(const GC_Monkey_InfoMessage& info) {
        if (auto* const item = column(info.monkey.monkeyType))
            item->prizeStateChange(info.monkey.state, info.monkey.prize);
    }
    // An empty list takes the same way through fillCells() as one from the server.
    void clear() override { updata({}); }

private:
    void initChildUI() override {
        ruleButton({.at = {600, 38}, .window = RuleLook::guildWar}, "monkey_year");
        // The columns stand at 30, 235 and 440, for kinds 1, 2 and 3.
        for (int i = 0; i < 3; ++i) _itemList.push_back(put(make<MonkeyYearPrizeItem>(i + 1), {30.0 + i * 205, 74}));
    }
    // Kinds count from 1 and the list from 0. A kind outside 1 to 3 gives null, and the callers
    // then ignore the message.
    MonkeyYearPrizeItem* column(int kind) const {
        return kind >= 1 && kind <= 3 ? _itemList[size_t(kind - 1)].get() : nullptr;
    }

    std::vector<Ref<MonkeyYearPrizeItem>> _itemList;
};
const PanelEntry<MonkeyYearPrizePanel> entry{"monkeyYearPrizePanel"};
const ReplyTo<&MonkeyYearPrizePanel::updata> onMonkeys;
const ReplyTo<&MonkeyYearPrizePanel::operateSuccess> onOperate;
const ReplyTo<&MonkeyYearPrizePanel::prizeStateChange> onInfo;

}  // namespace
