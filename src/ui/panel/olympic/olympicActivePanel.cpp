/*
 * Shows three medals, each with a reward, a countdown and a claim button, and matches them by
 * position with the entries of the server's answer. A claim is sent with the medal's number, and
 * the answer names that number again, so that only this medal's button changes. The items are made
 * once in initChildUI() and then refilled or cleared.
 */
#include "manager/link/guild.h"
#include "net/message/olympic.h"
#include "ui/common/session.h"
#include "ui/component/timerLabel.h"
#include "ui/panel/common/festivalParts.h"

namespace {

class OlympicAcitveItem final : public View {
public:
    explicit OlympicAcitveItem(int index) {
        inset({0, 0, 170, 290});
        picture(substitute("olympic_medal{0}", {index}), {45, 14});
        _reward = put(make<PrizeItem>(), {42, 106});
        _time = put(make<TimerLabel>("Còn lại: "), {30, 214});
        // The index counts from 1. It names the medal's picture and is also the entry number sent
        // with the claim.
        const auto take = [index] { Session::sendOrAsk(CG_Olympic_OperateMessage{index}, CG_Olympic_InfoMessage{}); };
        _claim = put(make<ClaimButton>(Festival::CLAIM, take), {52, 246});
    }
    // The seconds belong to the whole event, so each medal is given the same countdown; the reward
    // and the claim state are its own.
    void updata(int countdown, const OlympicEntry& entry) {
        _reward->update(entry.reward);
        _time->countDown(countdown);
        _claim->state(entry.state);
    }
    void getSuccess() {
        _claim->granted();
        AutoTip::claimed();
    }
    // Resets the button to NOT_YET, so a medal without data can't keep the claimable state of an
    // earlier answer.
    void clear() {
        _reward->clear();
        _time->clear();
        _claim->state(ClaimState::NOT_YET);
    }

private:
    Ref<PrizeItem> _reward;
    Ref<TimerLabel> _time;
    Ref<ClaimButton> _claim;
};

class OlympicActivePanel final : public BasePanel {
public:
    OlympicActivePanel()
        : BasePanel({.panelId = 48,
                     .isMask = true,
                     .size = {600, 400},
                     .frame = FrameStyle::list,
                     .title = "olympic_title"}) {}

    // Each entry runs the countdown down by itself, and its end changes nothing else.
    void update(const GC_Olympic_InfoMessage& info) {
        // Runs over the medals and not the entries: with two entries the third medal is cleared,
        // and a fourth entry would be ignored.
        for (size_t i = 0; i < _items.size(); ++i) {
            if (i < info.entries.size())
                _items[i]->updata(info.seconds, info.entries[i]);
            else
                _items[i]->clear();
        }
    }
    void getSuccess(const GC_Olympic_OperateMessage& done) {
        // Entries count from 1, so entry 3 is item 2. The range is checked before the subtraction
        // and the cast, and other numbers are ignored.
        if (done.entry >= 1 && done.entry <= 3) _items[size_t(done.entry - 1)]->getSuccess();
    }
    void clear() override {
        for (const auto& item : _items) item->clear();
    }

private:
    void initChildUI() override {
        // Medals are 170 wide and 185 apart, at 30, 215 and 400, so 15 lie between them and the
        // last ends at 570 of the window's 600.
        for (int i = 0; i < 3; ++i) _items.push_back(put(make<OlympicAcitveItem>(i + 1), {30.0 + i * 185, 52}));
        const auto rules = text({.at = {505, 354}, .color = Ink::link});
        rules->myHtmlText("<a href='event:1'><u>规则说明</u></a>");
        // The text must take the mouse for its link to be clicked. The link carries an event and
        // no address, and the handler opens the rules.
        rules->mouseEnabled = true;
        rules->on(event::LINK, [] { LinkManager::toUnionWarRulePanel("olympic_Rule"); });
    }

    std::vector<Ref<OlympicAcitveItem>> _items;
};
const PanelEntry<OlympicActivePanel> entry{"olympicActivePanel", 324};
const ReplyTo<&OlympicActivePanel::update> onInfo;
const ReplyTo<&OlympicActivePanel::getSuccess> onSuccess;

}  // namespace
