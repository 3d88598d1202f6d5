#pragma once
#include <string>
#include <string_view>
#include <vector>

struct ChatMessage;

// What players write, safe to be shown: it stays text, whatever it looks like. Only faces become pictures.
namespace ChatText {

inline constexpr int FACES = 18;

// A face is written "/:03" on phones and <img src='3' /> on computers; a number that no face has leaves it text.
struct Piece {
    std::string text{};
    int face = 0;  // instead of a text
};
std::vector<Piece> pieces(const ChatMessage&);

std::string faceCode(int face);
std::string faceSymbol(int face);  // its picture

// Markup: who speaks, in the colour of the channel, and what he says.
std::string colour(const ChatMessage&);                      // "" for channels without one
std::string speaker(const ChatMessage&, bool link = false);  // a link's event is the name
std::string lineHtml(const ChatMessage&);

}  // namespace ChatText
