#pragma once
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

// What kind of thing a name stands for, how large it is and what is written on it. The first row of looks.txt that fits
// the name tells; nobody lists each name.
struct Look {
    std::string kind;
    int width = 0, height = 0;
    std::string colour;
    std::string word;  // "": read from the name
};

class Looks {
public:
    explicit Looks(const std::filesystem::path& folder);  // looks.txt and words.txt
    Look of(std::string_view name) const;
    std::string wordsOf(std::string_view name) const;  // "moneyTreePanel_wordBuy" says "Mua"

private:
    std::vector<std::pair<std::string, Look>> _rows;
    std::vector<std::pair<std::string, std::string>> _words;
};

std::string_view stateless(std::string_view name);           // a button is the same thing when pressed
bool fits(std::string_view name, std::string_view pattern);  // "*" stands for anything
