/*
 * Lets a player look up another by id, send one of a few fixed letters, and accept or refuse
 * letters received. ActLoveDayPanel handles the pack on sale and the lookup, then passes the id to
 * LoveDaySendPanel, which sends it with the number of a letter. LetterListPanel shows the letters
 * received and keeps the chosen sender in _sender for its answers. One friend message serves both
 * lookup and sending, so each reply handler checks the kind that was asked.
 */
#include "data/shop.h"
#include "globals/constObject.h"
#include "manager/link/festivals.h"
#include "net/message/loveDay.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/pagedCells.h"
#include "ui/panel/common/festivalParts.h"

namespace {

using Friend = CG_Act_Love_Bind_FriendMessage;
using LetterAnswer = CG_Act_Love_Bind_Book_OptMessage;

// Letters travel as an index into this list, not as text, so changing the order changes what an
// index already sent will show.
struct LoveDayData {
    static constexpr std::array LetterList{
        "Giữa thời loạn lạc, gặp được người là may mắn của ta. Người có bằng lòng cùng ta đi hết chặng đường?",
        "Thành có thể mất, tháp có thể đổ, riêng lòng này xin giữ mãi cho người.",
        "Trăng đêm nay sáng quá. Ta đã hâm sẵn rượu, chỉ còn thiếu một người.",
        "Ngàn dặm giang sơn không bằng một nụ cười của người."};
    // A negative index turns into a huge size_t and fails the same test as one past the end; both
    // give an empty text.
    static std::string letter(int index) { return size_t(index) < LetterList.size() ? LetterList[size_t(index)] : ""; }
};

class LoveDaySendPanel final : public BasePanel {
public:
    LoveDaySendPanel()
        : BasePanel({.panelId = 525, .size = {420, 320}, .frame = FrameStyle::tidings, .title = "LoveDay_sendTitle"}) {}

    void update(const std::string& playerId) { _target = playerId; }
    // A reply that belongs to an earlier target still shows its tip but leaves the panel open,
    // because the player may be writing to someone else by then.
    void showSent(const GC_Act_Love_Bind_FriendMessage& player, const Friend& asked) {
        if (asked.kind != Friend::SEND) return;
        if (!player.found) return ErrorTip::getInstance().alert("Không tìm thấy chúa công này");
        AutoTip::addItem("Đã gửi thư");
        if (asked.playerId == _target) closePanel();
    }

private:
    void initChildUI() override {
        inset({30, 50, 360, 160});
        _letter = text({.at = {46, 66}, .width = 328, .size = 14});
        // Pages count from 1 and letters from 0, so page 1 shows letter 0; the send button
        // subtracts 1 in the same way.
        _pager =
            put(make<PageButton>([this](int page) { _letter->mytext(LoveDayData::letter(page - 1)); }), {162, 220});
        _pager->set(1, int(LoveDayData::LetterList.size()));
        _letter->mytext(LoveDayData::letter(0));
        _send = button({.at = {90, 260}, .background = ButtonUtil::BigYellow, .label = "Gửi"}, [this] {
            send(Friend{Friend::SEND, _target, std::to_string(_pager->curNum() - 1)}, shown, {.until = _send->off()});
        });
        button({.at = {232, 260}, .background = ButtonUtil::BigYellow, .label = "Hủy"}, [this] { closePanel(); });
    }

    std::string _target;
    Ref<GameTextField> _letter;
    Ref<PageButton> _pager;
    Ref<Button> _send;
};
const PanelEntry<LoveDaySendPanel> sendEntry{"loveDaySendPanel"};
const ReplyTo<&LoveDaySendPanel::showSent> onSent;

class ActLoveDayPanel final : public BasePanel {
public:
    ActLoveDayPanel()
        : BasePanel({.panelId = 520, .size = {620, 440}, .frame = FrameStyle::gift, .title = "LoveDay_mainTitle"}) {}

    // With an unknown shop id pack is null: the gift cell is cleared, the price is blank and
    // buying is disabled. The third cell depends on a constant and is filled either way.
    void update(const GC_Act_Love_Bind_OpenPanelMessage& state) {
        _time->mytext(periodText(state.start, state.end));
        // Also stores the id that the buy button reads when clicked.
        const auto* const pack = shopData().find(_shopId = state.shopId);
        fillCell(*_cells[0], pack);
        if (pack)
            _cells[1]->update(Festival::giftBox(pack->giveGift));
        else
            _cells[1]->clear();
        _cells[2]->update(Festival::giftBox(ConstObject.loveDaySend));
        _price->mytext(pack ? std::to_string(pack->cost) : "");
        _buy->enable(pack && state.buyState != state.BOUGHT);
        _dot->visible = state.newLetters == 1;
    }
    // Lookups that find nobody, and replies to SEND, leave the name and the button untouched.
    void setUserInfo(const GC_Act_Love_Bind_FriendMessage& player, const Friend& asked) {
        if (asked.kind != Friend::LOOK_UP || player.found != 1) return;
        _name->mytext(player.name + "   等级：" + std::to_string(player.level));
        _send->enable(true);
    }
    void clear() override {
        _time->mytext("");
        _name->mytext("");
        _playerId->text("");
    }

private:
    void initChildUI() override {
        _time = Festival::labelled(*this, "Thời gian:", {34, 50}, 70);
        ruleButton({.at = {560, 44}}, "loveDayRule");
        inset({30, 80, 560, 170});
        // Cells stand at x 80, 220 and 360, with a picture 101 to the right of each: a plus after
        // the first two and LoveDay_send after the third.
        for (int i = 0; i < 3; ++i) {
            _cells.push_back(put(make<PrizeItem>(), {80.0 + i * 140, 94}));
            picture(i < 2 ? "festival_plus" : "LoveDay_send", {181.0 + i * 140, 130});
        }
        picture("festival_gold", {205, 209});
        _price = text({.at = {230, 210}, .color = Ink::gold, .bold = true});
        // The finished purchase asks for the state again, which lets update() refresh the button.
        _buy = button({.at = {300, 204}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this] {
            buyShopRow(_shopId, 1, shown, {.done = [] { send(CG_Act_Love_Bind_OpenPanelMessage{}); }});
        });
        inset({30, 262, 560, 146});
        text({.at = {56, 286}, .color = Ink::label})->mytext("ID chúa công:");
        _playerId = put(make<InputTxt>(InputLook{
                            .maxChars = 30, .allowed = "", .width = 180, .align = "left", .prompt = "Nhập ID"}),
                        {150, 283});
        button({.at = {345, 282}, .label = "Tìm"}, [this] {
            if (_playerId->text().empty()) return ErrorTip::getInstance().alert("请先输入主公ID");
            send(Friend{Friend::LOOK_UP, _playerId->text()});
        });
        _name = Festival::labelled(*this, "Người nhận:", {56, 322}, 94);
        _send = untilTold(button({.at = {180, 360}, .background = ButtonUtil::BigYellow, .label = "Viết Thư"}, [this] {
            // The id is handed over before the panel opens, so that the letter goes to this
            // receiver and not to an earlier one.
            permanentPanel<LoveDaySendPanel>().update(_playerId->text());
            openPanel<LoveDaySendPanel>();
        }));
        button({.at = {340, 360}, .background = ButtonUtil::BigYellow, .label = "Hộp Thư"},
               [] { LinkManager::toActLoveDayLetterPanel(); });
        _dot = picture("LoveDay_dot", {428, 353});
    }

    int _shopId = 0;
    std::vector<Ref<PrizeItem>> _cells;
    Ref<GameTextField> _time, _price, _name;
    Ref<InputTxt> _playerId;
    Ref<Button> _buy, _send;
    Ref<Image> _dot;
};
const PanelEntry<ActLoveDayPanel> bindEntry{"actLoveDayPanel"};
const OpenOnReply<&ActLoveDayPanel::update> onState;
const ReplyTo<&ActLoveDayPanel::setUserInfo> onPlayer;

std::string senderOf(const LoveLetter& letter) { return std::to_string(letter.uidOther.value()); }

class LetterItem final : public View {
public:
    explicit LetterItem(std::function<void(LetterItem&)> pick) : _pick(std::move(pick)) {
        handCursor = true;
        onClick([this] { _pick(*this); });
    }
    // letterData must be set before _pick, because select() reads the sender and the letter from
    // it. The first row of a page, at place 0, 5, 10 and so on, picks itself, so a page starts
    // with a letter chosen.
    void update(const LoveLetter& letter, int place) {
        letterData = letter;
        _sender->mytext(letter.name);
        if (place % ROWS == 0) _pick(*this);
    }
    void select(bool on) { _ground->show(on ? "LoveDay_letterOn" : "LoveDay_letter"); }
    std::string sender() const { return senderOf(letterData); }

    static constexpr int ROWS = 5;
    LoveLetter letterData;

private:
    const std::function<void(LetterItem&)> _pick;
    // Declared before _sender, so the ground is drawn first and the name lies on top.
    const Ref<Image> _ground = picture("LoveDay_letter");
    const Ref<GameTextField> _sender = text({.at = {0, 11}, .width = 190, .bold = true, .align = "center"});
};

class LetterListPanel final : public BasePanel {
public:
    LetterListPanel()
        : BasePanel({.panelId = 524, .size = {580, 400}, .frame = FrameStyle::gift, .title = "LoveDay_letterTitle"}) {}

    // The chosen sender is saved first because clear() empties _sender. Refilling the rows makes
    // the first row of the page pick itself; afterwards the saved letter's page is revealed and
    // its row selected again. If that letter is gone, or nothing was chosen, the first row keeps
    // the selection.
    void setLetterList(const GC_Act_Love_Bind_BookMessage& list) {
        const std::string chosen = _sender;  // perhaps while the answer was on its way
        clear();
        _rows->show(list.letters, Refill::samePage);
        const auto same = std::ranges::find(list.letters, chosen, senderOf);
        if (same != list.letters.end()) _rows->reveal(size_t(same - list.letters.begin()));
        // A hidden row is passed over, since its letterData may be left from an earlier page.
        for (const auto& row : _rows->cells)
            if (row->visible && row->sender() == chosen) select(*row);
        _refuseAll->enable(!list.letters.empty());
        _none->visible = list.letters.empty();
    }
    void clear() override {
        for (const auto& one : {_refuseAll, _accept, _refuse}) one->enable(false);
        _sender.clear();
        _letter->mytext("");
        _gift->clear();
    }

private:
    void initChildUI() override {
        inset({30, 50, 210, 276});
        inset({250, 50, 300, 276});
        const CellGrid grid{.rows = LetterItem::ROWS,
                            .step = {0, 45},
                            .empty = EmptyCell::hidden,
                            .pager = Point{48, 232},
                            .leastPages = 0};
        _rows = put(make<PagedCells<LetterItem>>(
                        grid, [this] { return make<LetterItem>([this](LetterItem& row) { select(row); }); }),
                    {40, 60});
        _none = text({.at = {30, 160}, .width = 210, .color = Ink::faint, .align = "center"});
        _none->mytext("Chưa có thư nào");
        _letter = text({.at = {266, 66}, .width = 268, .size = 14});
        _gift = put(make<PrizeItem>(), {357, 216});
        _refuseAll = answer("Từ Chối Hết", 86, [this] { refuse({LetterAnswer::REFUSE_ALL}); });
        // The panel closes without waiting; showPair(), a free function, handles the reply and
        // leads on to toActLoveDayPanel.
        _accept = answer("Chấp Nhận", 285, [this] {
            send(LetterAnswer{LetterAnswer::ACCEPT, _sender});
            closePanel();
        });
        _refuse = answer("Từ Chối", 417, [this] { refuse({LetterAnswer::REFUSE, _sender}); });
        // Runs last, as it touches the buttons, the letter text and the gift cell created above.
        clear();
    }
    Ref<Button> answer(std::string_view label, double left, Call click) {
        return button({.at = {left, 340}, .background = ButtonUtil::BigYellow, .label = label}, std::move(click));
    }
    // Goes through all rows so that the old highlight is removed along with setting the new one.
    // _sender is what accept and refuse will send.
    void select(LetterItem& chosen) {
        for (const auto& row : _rows->cells) row->select(row.get() == &chosen);
        _sender = chosen.sender();
        _letter->mytext(LoveDayData::letter(chosen.letterData.book));
        _accept->enable(true);
        _refuse->enable(true);
        _gift->update(Festival::giftBox(ConstObject.loveDaySend));
    }
    // Once done, it asks for the list again, so the rows are refilled by setLetterList from the
    // server's answer and not edited here.
    void refuse(const LetterAnswer& how) {
        send(how, shown, {.done = [] { send(CG_Act_Love_Bind_BookMessage{}); }});
    }

    std::string _sender;
    Ref<PagedCells<LetterItem>> _rows;
    Ref<GameTextField> _letter, _none;
    Ref<PrizeItem> _gift;
    Ref<Button> _refuseAll, _accept, _refuse;
};
const PanelEntry<LetterListPanel> listEntry{"letterListPanel"};
const ReplyTo<&LetterListPanel::setLetterList> onLetters;

// Refusals are ignored here; refuse() already asks for the list itself.
void showPair(const GC_Act_Love_Bind_Book_OptMessage&, const LetterAnswer& asked) {
    if (asked.kind == LetterAnswer::ACCEPT) LinkManager::toActLoveDayPanel();
}
const GoOnReply<&showPair> onAccepted;

}  // namespace
