#pragma once
#include "data/row.h"

// A list that a table or a reply holds as one text. Past its end it reads as empty texts.
class TextPieces {
public:
    TextPieces(std::string_view text, char separator) : _pieces(splitText(text, {&separator, 1})) {}
    size_t size() const { return _pieces.size(); }
    std::string operator[](size_t place) const { return place < size() ? _pieces[place] : std::string(); }

private:
    std::vector<std::string> _pieces;
};
