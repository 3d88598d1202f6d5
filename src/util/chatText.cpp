/*
 * Splits a chat line into runs of text and faces, and builds the markup that shows it. pieces()
 * replaces control characters, lets markAt recognise a face at each position and gathers what lies
 * between as text. lineHtml puts the speaker first, turns faces into picture tags, escapes the
 * text pieces and wraps the whole in the colour of the channel.
 */
#include "util/chatText.h"

#include "base/number.h"
#include "net/message/chat.h"
#include "runtime/html.h"
#include "util/stringUtil.h"

namespace {

std::string oneLine(std::string text) {  // nobody begins a line in another one's name
    // Takes bytes as unsigned, since the bytes of characters beyond ASCII could otherwise count as
    // negative and be replaced by spaces.
    std::ranges::replace_if(
        text, [](unsigned char c) { return c < ' '; }, ' ');
    return text;
}

constexpr int MOST_FACES = 20;  // the longest line that the chat lets anybody write holds no more

struct FaceMark {
    int face = 0;
    size_t length = 0;  // 0: none stands there
};
// Looks only at the very start of the text; the length tells the caller how much to skip.
FaceMark markAt(std::string_view text) {
    const auto numbered = [](std::string_view number, size_t length) -> FaceMark {
        // Accepts one or two digits, so "3" and "03" are the same face, while "19" is beyond the
        // last face and stays text.
        const bool isNumber =
            !number.empty() && number.size() <= 2 && number.find_first_not_of("0123456789") == number.npos;
        const int face = isNumber ? toInt(number) : 0;
        return face >= 1 && face <= ChatText::FACES ? FaceMark{face, length} : FaceMark{};
    };
    // This form needs exactly two digits: "/:3" is no face.
    if (text.starts_with("/:")) return text.size() < 4 ? FaceMark{} : numbered(text.substr(2, 2), 4);
    constexpr std::string_view TAG = "<img ", SOURCE = "src='";
    if (!text.starts_with(TAG)) return {};
    const size_t source = text.find_first_not_of(' ', TAG.size());
    if (source == text.npos || !text.substr(source).starts_with(SOURCE)) return {};
    // Searches three characters, enough for two digits and the closing quote.
    const size_t from = source + SOURCE.size(), digits = text.substr(from, 3).find('\'');
    if (digits == text.npos) return {};
    // One space may stand before the end of the tag. For "<img src='3' />" from is 10, to is 12
    // and end is 13, which makes a length of 15.
    const size_t to = from + digits + 1, end = to + text.substr(to).starts_with(' ');
    return text.substr(end).starts_with("/>") ? numbered(text.substr(from, digits), end + 2) : FaceMark{};
}

}  // namespace

std::vector<ChatText::Piece> ChatText::pieces(const ChatMessage& line) {
    const bool isServers = line.type == ChatMessage::SYSTEM;
    std::string text = oneLine(line.text);
    // Without this, markAt would miss a face tag whose bracket arrives escaped.
    if (!isServers)  // phones send it so
        for (size_t at = 0; (at = text.find("&lt;", at)) != text.npos; ++at) text.replace(at, 4, "<");

    std::vector<Piece> all;
    int faces = 0;
    for (size_t at = 0; at < text.size();) {
        if (const auto mark = markAt(std::string_view(text).substr(at)); mark.length) {
            // Faces beyond the limit are dropped, but their marks are still skipped and don't turn
            // up as text.
            if (++faces <= MOST_FACES) all.push_back({.face = mark.face});
            at += mark.length;
            continue;
        }
        // Text after a face, or at the start, opens a new piece; further characters join it.
        if (all.empty() || all.back().face) all.emplace_back();
        all.back().text += text[at++];
    }
    // Done after the split, as a face tag would otherwise be read as markup. oneLine runs again on
    // the result, in case reading the markup brought in line breaks.
    if (isServers)  // which may send markup
        for (auto& piece : all) piece.text = oneLine(readHtml(piece.text, {}).text);
    return all;
}

std::string ChatText::faceCode(int face) { return "/:" + StringUtil::formatNumToString(face, 2); }
std::string ChatText::faceSymbol(int face) { return "chat_face" + std::to_string(face); }

std::string ChatText::colour(const ChatMessage& line) {
    switch (line.type) {
        case ChatMessage::SYSTEM:
            return "#ffff00";
        case ChatMessage::WORLD:
            return "#ffffff";
        case ChatMessage::PERSONAL:
            return "#ff00ff";
        case ChatMessage::COUNTRY:
            return "#00ff00";
        default:
            return "";
    }
}

std::string ChatText::speaker(const ChatMessage& line, bool link) {
    const bool isPersonal = line.type == ChatMessage::PERSONAL;
    if (!isPersonal && line.type != ChatMessage::WORLD && line.type != ChatMessage::COUNTRY) return "";
    std::string name = oneLine(line.src), start;
    if (!isPersonal) start = escapeHtml(oneLine(line.vipLevel)) + " ";
    if (isPersonal && name.starts_with('>')) {  // "> " and whom it went to
        start = "&gt; ";
        // Removes the mark and the space after it, so that the link's event is the bare name.
        name.erase(0, 2);
    }
    const std::string shown = escapeHtml(name);
    return start + (link ? StringUtil::setEvent(shown, name) : shown) + ": ";
}

std::string ChatText::lineHtml(const ChatMessage& line) {
    std::string html = speaker(line);
    for (const auto& piece : pieces(line))
        html +=
            piece.face ? "<img src='" + faceSymbol(piece.face) + "' width='16' height='16'/>" : escapeHtml(piece.text);
    const std::string shade = colour(line);
    return shade.empty() ? html : StringUtil::setColor(html, shade);
}
