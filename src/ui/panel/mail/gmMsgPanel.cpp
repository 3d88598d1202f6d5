/*
 * Shows a batch of letters one at a time, with a pager to go through them. An arriving list that
 * is not empty is offered to the panel, whose show() keeps the letters, sets heading and way of
 * closing by their type, and puts up the first. Closing tells the server to delete them, unless
 * they are notices.
 */
#include "com/zolt/views/component/scrollContainer.h"
#include "manager/link/social.h"
#include "net/message/mail.h"
#include "ui/component/pageButton.h"
#include "ui/kit/offer.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/window.h"
#include "util/jsUtil.h"

namespace {

class GmMsgPanel final : public BasePanel, public Shows<std::vector<GmLetter>, int> {
public:
    GmMsgPanel() : BasePanel({.panelId = 87, .isMask = true, .isPopType = true, .size = {530, 340}}) {}

    void show(std::vector<GmLetter> letters, int titleType) override {
        _letters = std::move(letters);
        _type = titleType;
        _heading->show(_type == GmLetter::SYSTEM ? "gmNotice_systemTitle" : "gmNotice_noticeTitle");
        centreAcross(*_heading);
        _closeButton->visible = _type == GmLetter::SYSTEM || _type == GmLetter::NOTICE;
        // Types other than SYSTEM and NOTICE have no close button, so a click outside the panel
        // closes it instead.
        if (!_closeButton->visible) onOutsideClick(shown, *this, [this] { closePanel(); });
        _pager->set(1, int(_letters.size()));
        // With no letters the pager gets 0 pages and a blank letter clears the fields.
        showLetter(_letters.empty() ? GmLetter() : _letters.front());
    }
    void close() override {
        BasePanel::close();
        if (_type != GmLetter::NOTICE) send(CG_User_Letter_DelMessage{});
    }
    // Blanks the fields through a default letter; the kept list is left as it is until the next
    // show().
    void clear() override { showLetter({}); }

private:
    void initChildUI() override {
        _heading = picture("", {0, -10});
        inset({24, 44, 482, 241});
        _area = put(make<ScrollContainer>(466, 225), {32, 52});
        // Title, time and body are children of the scrolling area, so they move together.
        _area->addMyChild(_title = text({.at = {110, 0}, .width = 226, .size = 14, .bold = true, .align = "center"}));
        _area->addMyChild(_time =
                              text({.at = {336, 3}, .width = 110, .color = Ink::faint, .size = 11, .align = "right"}));
        _area->addMyChild(_body = text({.width = 446, .size = 13}));
        _body->mouseEnabled = true;
        _body->on(event::LINK, [](const Event& link) { JSUtil::openURL(link.text); });
        // Pages count from 1 and letters from 0: page 1 shows _letters[0].
        _pager = put(make<PageButton>([this](int page) { showLetter(_letters[size_t(page) - 1]); }), {206, 295});
    }
    void showLetter(const GmLetter& letter) {
        _title->mytext(letter.title);
        _time->mytext(letter.time);
        // The body starts 10 below the title, so the title must have its new text before its
        // height is read.
        _body->y = _title->height() + 10;
        _body->myHtmlText(letter.content);
        // Comes after the new content so that the area is laid out for this letter, then goes back
        // to the top, as the last one may have been scrolled down.
        _area->updateDisplayList();
        _area->scrollPosition(0);
    }

    std::vector<GmLetter> _letters;
    int _type = GmLetter::NOTICE;
    Ref<Image> _heading;
    Ref<ScrollContainer> _area;
    Ref<GameTextField> _title, _time, _body;
    Ref<PageButton> _pager;
};
const PanelEntry<GmMsgPanel> entry{"gmMsgPanel"};

void deliver(const GC_User_Letter_ListMessage& post) {
    if (!post.letters.empty()) offer(LinkManager::toGmMsgPanel, post.letters, int(post.titleType));
}
const OnReply<&deliver> onLetters;

}  // namespace
