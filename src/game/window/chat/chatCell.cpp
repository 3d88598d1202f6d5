/*
 * Builds a chat line as one html text field with moving faces laid over the gaps that the text
 * leaves for them. A press on the speaker's link hands its text to the chat window. The
 * short-lived variant adds only a countdown on the shared frame clock, which fades the line and
 * then takes it off its parent.
 */
#include "game/window/chat/chatCell.h"

#include "component/centerFrame.h"
#include "component/cimg.h"
#include "game/window/chat/chat.h"
#include "runtime/html.h"
#include "util/chatText.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"

constexpr double WIDTH = 240, FACE = 24;

ChatCell::ChatCell(const ChatMessage& line) {
    std::string html = ChatText::speaker(line, true);
    // A face becomes an empty image tag, which only reserves 24 by 24 in the flow; plain text is
    // escaped so that it can't act as markup.
    for (const auto& [text, face] : ChatText::pieces(line))
        html += face ? substitute("<img src='{0}' width='{1}' height='{1}'/>", {face, FACE}) : escapeHtml(text);
    const std::string colour = ChatText::colour(line);

    const auto field = text({.width = WIDTH, .leading = 6});
    TextStyle::addTextFrame(field);
    field->mouseEnabled = true;
    field->on(event::LINK, [](const Event& event) { Chat::instance().addPlayerName(event.text); });
    field->myHtmlText(colour.empty() ? html : StringUtil::setColor(html, colour));
    // Gaps are known only once the html is set, so the faces come last. Index 0 puts them beneath
    // the field, which keeps the link on top.
    for (const auto& gap : field->gaps()) {
        const auto face = make<Cimg>("res/face/" + gap.source + ".pkg");
        face->place({gap.box.x, gap.box.y});
        addChildAt(face, 0);
    }
}

ChatCellAnima::ChatCellAnima(const ChatMessage& line) : ChatCell(line) {
    CenterFrame::instance().on(CenterFrame::ENTER_FRAME, _fading, [this] {
        constexpr int FADES = 10;
        // The last beats dim the line: with 9 left alpha is 0.9, with 1 left 0.1, and the
        // hundredth beat removes it.
        if (--_left < FADES) alpha = double(_left) / FADES;
        if (_left > 0) return;
        _fading.end();
        removeFromParent();
    });
}
