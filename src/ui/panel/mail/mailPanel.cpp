/*
 * A mailbox with the list on the left and the chosen mail on the right. Choosing a mail marks it
 * as open in the local list, redraws that and asks the server for the content, which is shown if
 * the mail is still the chosen one. Claiming an attachment corrects the local list in place, while
 * a deletion asks for the whole list again. Reading a mail also sends a request that refreshes the
 * unread count.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "net/message/mail.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/ask.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "util/utils.h"

namespace {

// A mail together with its selection mark; showList() builds these afresh for each redraw.
struct MailLine {
    MailBean bean;
    bool isSelect;
};

class MailItem final : public View {
public:
    // The click reads _mailId when it happens, so a cell that has since been filled with another
    // mail opens the one it shows now.
    explicit MailItem(std::function<void(Long mailId)> open) {
        put(PanelBgFactory::createSimpleCtBg(1, 250, 64), {});
        _selected = picture("mail_selectBg", {}, {250, 64});
        _envelope = picture("", {10, 14});
        _title = text({.at = {56, 5}, .size = 13, .bold = true});
        _sender = text({.at = {56, 25}, .color = Ink::link, .size = 11});
        _time = text({.at = {56, 42}, .color = Ink::faint, .size = 11});
        _attachment = picture("mail_attachment", {218, 32}, {24, 24});
        // Title and sender have no set width, so the mask cuts long ones off at the edge of the
        // row.
        mask = Box{0, 0, 250, 64};
        handCursor = true;
        onClick([this, open = std::move(open)] { open(_mailId); });
    }
    // Cells are filled again with other mails, so each picture and text is set either way and
    // nothing of the mail before remains.
    void update(const MailLine& line) {
        const MailBean& mail = line.bean;
        _mailId = mail.mailId;
        _selected->visible = line.isSelect;
        _envelope->show(mail.isOpen ? "mail_openedIcon" : "mail_newIcon");
        _title->mytext(mail.title);
        _sender->mytext(mail.sender);
        _time->mytext(Utils::transDate(mail.time, false, true));
        _attachment->visible = mail.attachmentContentStatus != 0;
    }

private:
    Long _mailId;
    Ref<Image> _selected, _envelope, _attachment;
    Ref<GameTextField> _title, _sender, _time;
};

class MailContent final : public View {
public:
    MailContent() {
        _title = text({.at = {10, 8}, .width = 360, .color = Ink::gold, .size = 14, .bold = true, .align = "center"});
        _from = text({.at = {12, 36}, .width = 356, .color = Ink::label});
        _area = put(make<ScrollContainer>(356, 150), {12, 62});
        _area->addMyChild(_text = text({.width = 334, .size = 13}));
        _items = put(make<RewardRow>(), {12, 224});
        // One button serves whichever mail is shown: it sends the id that updata() stored last.
        _take =
            put(make<ClaimButton>(ClaimRowLook{}.button, [this] { send(CG_Mail_AwardMessage{_mailId}); }), {157, 310});
        // Stays hidden until the content of a mail arrives.
        clear();
    }
    void updata(const GC_Mail_ViewMessage& mail) {
        _mailId = mail.mailId;
        _title->mytext(mail.title);
        _from->mytext(substitute("{0} - {1}", {Utils::transDate(mail.time, false, true), mail.sender}));
        _text->mytext(mail.content);
        // The area is laid out once the new text is in, then scrolled to the top for the new mail.
        _area->updateDisplayList();
        _area->scrollPosition(0);
        _items->show(mail.items);
        // Shrinks the rewards to fit the 356 wide row, but never shows them larger than 0.8. Were
        // a step 50 wide, ten items would give 356 / 500 = 0.71, while four would stay at 0.8.
        // Counting at least one item keeps the divisor from being zero.
        _items->scale(std::min(0.8, 356 / (RewardLook{}.step.x * double(std::max<size_t>(1, mail.items.size())))));
        // A mail that has items but no attachment status left keeps its button, in the taken
        // state. Without items or status there is nothing to claim and the button is hidden.
        _take->visible = !mail.items.empty() || mail.attachmentContentStatus;
        _take->state(mail.attachmentContentStatus ? ClaimState::READY : ClaimState::TAKEN);
        visible = true;
    }
    // The player may have gone on to another mail before the reply came; that mail's button must
    // not change.
    void taken(Long mailId) {
        if (mailId == _mailId) _take->granted();
    }
    // Hides the view but keeps its texts and id, which the next updata() overwrites.
    void clear() { visible = false; }

private:
    Long _mailId;
    Ref<GameTextField> _title, _from, _text;
    Ref<ScrollContainer> _area;
    Ref<RewardRow> _items;
    Ref<ClaimButton> _take;
};

class MailPanel final : public BasePanel {
public:
    MailPanel() : BasePanel({.panelId = 346, .isMask = true, .size = {690, 450}, .title = "mail_title"}) {}

    void updata(const GC_Mail_Panel_InfoMessage& box) {
        // The chosen mail stays open only when the list was asked for anew and still holds it.
        // After the chosen mail is deleted its id is missing, so the first mail of the new list is
        // opened.
        const bool readsOn = Occasion.isAnew && std::ranges::count(box.mails, _curSelectId, &MailBean::mailId);
        // Has to come before the new list is stored, because clear() empties _mails.
        if (!readsOn) clear();
        _mails = box.mails;
        _delete->enable(!_mails.empty());
        _none->mytext(_mails.empty() ? "现在还没有新邮件" : "");
        // Goes through openMail() even when reading on, so the content is requested again as well.
        if (!_mails.empty()) openMail(readsOn ? _curSelectId : _mails.front().mailId);
    }
    void updataCurMail(const GC_Mail_ViewMessage& mail, const CG_Mail_ViewMessage& asked) {
        // After two quick clicks both contents arrive; the one for the mail left behind is
        // dropped.
        if (asked.mailId == _curSelectId) _content->updata(mail);
    }
    void updataGetState(const GC_Mail_AwardMessage&, const CG_Mail_AwardMessage& asked) {
        // The local copy is corrected so that the redraw hides the attachment sign without
        // fetching the list again.
        for (auto& mail : _mails)
            if (mail.mailId == asked.mailId) mail.attachmentContentStatus = 0;
        _content->taken(asked.mailId);
        showList();
        AutoTip::claimed();
    }
    // The reply is not used to remove the mail locally; the fresh list goes through updata(),
    // which settles what is open next.
    void deleted(const GC_Mail_DelMessage&) {
        anew([] { send(CG_Mail_Panel_InfoMessage{}); });
    }
    void clear() override {
        _mails.clear();
        showList();
        _content->clear();
    }

private:
    void initChildUI() override {
        const CellGrid grid{.rows = 5, .step = {0, 69}, .pager = Point{66, 354}, .leastPages = 0};
        _rows =
            put(make<PagedCells<MailItem>>(grid, [this] { return make<MailItem>([this](Long id) { openMail(id); }); }),
                {24, 46});
        inset({286, 46, 380, 344});
        _content = put(make<MailContent>(), {286, 46});
        _none = text({.at = {286, 200}, .width = 380, .color = Ink::faint, .size = 14, .align = "center"});
        _delete =
            untilTold(button({.at = {582, 400}, .background = ButtonUtil::MiddleYellow, .label = "Xóa thư"}, [this] {
                // The id is put into the message at the click, so the question is about the mail
                // chosen then.
                confirmThen(shown, getString("mail_delete"), CG_Mail_DelMessage{.mailId = _curSelectId});
            }));
    }
    void openMail(Long mailId) {
        _curSelectId = mailId;
        // Marked as open at once, without waiting for the reply, so the envelope changes with the
        // click.
        for (auto& mail : _mails)
            if (mail.mailId == mailId) mail.isOpen = 1;
        showList();
        send(CG_Mail_ViewMessage{mailId});
    }
    void showList() {
        std::vector<MailLine> lines;
        for (const auto& mail : _mails) lines.push_back({mail, mail.mailId == _curSelectId});
        // Keeps the page, or a click on a mail of the second page would throw the list back to the
        // first.
        _rows->show(lines, Refill::samePage);
    }

    std::vector<MailBean> _mails;
    Long _curSelectId;
    Ref<PagedCells<MailItem>> _rows;
    Ref<MailContent> _content;
    Ref<GameTextField> _none;
    Ref<Button> _delete;
};

void countUnread(const GC_Mail_ViewMessage&) {  // for the red point at the way in
    anew([] { send(CG_Mail_InfoMessage{}); });
}

const PanelEntry<MailPanel> entry{"mailPanel"};
const OnReply<&countUnread> onRead;
const ReplyTo<&MailPanel::updata> onList;
const ReplyTo<&MailPanel::updataCurMail> onMail;
const ReplyTo<&MailPanel::updataGetState> onTaken;
const ReplyTo<&MailPanel::deleted> onDeleted;

}  // namespace
