/*
 * Shows a festival where the score earns sends to another player, with a log of what was sent and
 * received. The other player is named by a typed id, and looking up and sending share one message
 * type, told apart by its kind. Opening asks for the state, update fills the panel from it, and an
 * answered send refreshes it.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "manager/link/platform.h"
#include "net/message/qianXian.h"
#include "runtime/html.h"
#include "ui/component/bar.h"
#include "ui/component/inputTxt.h"
#include "ui/panel/common/festivalParts.h"
#include "ui/panel/common/smallPrizes.h"
#include "util/utils.h"

namespace {

using State = GC_Act_BuyGoldContact_OpenPanelMessage;
using Friend = CG_Act_BuyGoldContact_FriendMessage;

std::string dateOf(Long time) { return Utils::transNumDate(time.number()); }

// Each record sent or received becomes three lines; other types add nothing. Names are escaped
// because the text is shown as HTML, where a bracket in a name could start a tag.
std::string logHtml(const std::vector<QianXianRecord>& log) {
    std::string html;
    for (const auto& record : log) {
        const std::string when = dateOf(record.time), name = escapeHtml(record.name);
        if (record.sendType == record.RECEIVED) html += "获得<br>" + when + "<br>收到" + name + "的爱意<br>";
        if (record.sendType == record.SENT) html += "赠送<br>" + when + "<br>送给好基友" + name + "<br>";
    }
    return html;
}

class QianXianPanel final : public BasePanel {
public:
    QianXianPanel()
        : BasePanel({.panelId = 512, .size = {680, 460}, .frame = FrameStyle::gift, .title = "actQianXian_title"}) {}

    void ask() override { send(CG_Act_BuyGoldContact_OpenPanelMessage{}); }
    void update(const State& state) {
        _time->mytext(periodText(state.start, state.end, "--", dateOf));
        // One send for each tier reached, less one for each already used, as each comparison
        // counts as 0 or 1. A score past both tiers with one used gives 1 + 1 - 1 - 0 = 1.
        const int sends = (state.score >= State::FIRST_TIER) + (state.score >= State::SECOND_TIER) -
                          (state.status1 == State::USED) - (state.status2 == State::USED);
        _heart->show(sends > 0 ? "actQianXian_heart_canReceive" : "actQianXian_heart");
        _sends->mytext(std::to_string(sends));
        _score->mytext(std::to_string(state.score));
        _bar->update(state.score, State::SECOND_TIER);
        _log->myHtmlText(logHtml(state.log));
        // The new text can change the log's height, so the box is laid out again before it goes
        // back to the top.
        _logBox->updateDisplayList();
        _logBox->scrollPosition(0);
    }
    // The request tells how to read the reply: a send shows a tip and refreshes the panel, leaving
    // name and level alone, while a look-up fills those two.
    void updateUser(const GC_Act_BuyGoldContact_FriendMessage& player, const Friend& asked) {
        if (asked.kind == Friend::SEND) {
            AutoTip::addItem("Đã gửi yêu thương");
            refresh();
            return;
        }
        _name->mytext(player.name);
        _level->mytext(std::to_string(player.level));
    }
    // Empties what belongs to the player last looked up; the rest is written again by the next
    // state.
    void clear() override {
        _name->mytext("");
        _level->mytext("");
        _playerId->text("");
    }

private:
    void initChildUI() override {
        constexpr int PRIZES = 9793;
        _time = Festival::labelled(*this, "Thời gian:", {34, 48}, 70);
        ruleButton({.at = {616, 42}}, "qianxianRule");
        inset({28, 76, 420, 210});
        inset({28, 294, 420, 138});
        inset({456, 76, 196, 356});
        _heart = picture("actQianXian_heart", {60, 88}, {64, 68});
        _score = Festival::labelled(*this, "Điểm se duyên:", {160, 96}, 100);
        _score->mytext("0");
        _bar = put(make<Bar>("activity_dayBarFont", "activity_dayBarBg"), {160, 126});
        put(make<SmallPrizes>(SmallPrizesLook{.iconScale = 0.7, .step = {76, 0}, .most = 3}), {132, 170})
            ->showGift(PRIZES);
        button({.at = {189, 242}, .background = ButtonUtil::BigYellow, .label = "Nạp"},
               [] { LinkManager::toVirtual(); });

        _sends = Festival::labelled(*this, "Lượt gửi còn:", {46, 306}, 96);
        _playerId = put(make<InputTxt>(InputLook{
                            .maxChars = 30, .allowed = "", .width = 200, .align = "left", .prompt = "ID người chơi"}),
                        {48, 336});
        button({.at = {266, 335}, .label = "Tìm"}, [this] { send(Friend{Friend::LOOK_UP, _playerId->text()}); });
        button({.at = {352, 335}, .id = 1, .label = "Gửi"}, [this] { send(Friend{Friend::SEND, _playerId->text()}); });
        _name = Festival::labelled(*this, "Tên:", {46, 374}, 50);
        _level = Festival::labelled(*this, "Cấp:", {46, 398}, 50);

        _log = text({.width = 156});
        _logBox = put(make<ScrollContainer>(180, 340, make<ScrollBar>()), {464, 84});
        _logBox->addMyChild(_log);
    }

    Ref<GameTextField> _time, _score, _sends, _name, _level, _log;
    Ref<Image> _heart;
    Ref<Bar> _bar;
    Ref<InputTxt> _playerId;
    Ref<ScrollContainer> _logBox;
};
const PanelEntry<QianXianPanel> entry{"qianXianPanel"};
const ReplyTo<&QianXianPanel::update> onState;
const ReplyTo<&QianXianPanel::updateUser> onFriend;

}  // namespace
