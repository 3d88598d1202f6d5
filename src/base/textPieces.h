#pragma once
#include <string>
#include <string_view>
#include <vector>

// A list that a table or a reply holds as one text. Past its end it reads as empty texts.
class TextPieces {
public:
    TextPieces(std::string_view text, char separator) : _pieces(1) {
        for (const char letter : text)
            if (letter == separator)
                _pieces.emplace_back();
            else
                _pieces.back() += letter;
    }
    size_t size() const { return _pieces.size(); }
    std::string operator[](size_t place) const { return place < size() ? _pieces[place] : std::string(); }

private:
    std::vector<std::string> _pieces;
};
