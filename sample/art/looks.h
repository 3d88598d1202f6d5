#pragma once
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rows.h"

// What kind of thing a name stands for, how large it is and what is written on it.
struct Look {
    std::string kind;
    int width = 0, height = 0;
    std::string colour;
    std::string word;
    bool lacksWords = false;  // it needs some, and neither a row nor its name tells them

    std::string text() const;  // all of it in one line
};

// Nobody lists each name. The first that knows it tells: a feature's row, a general row of looks.txt, what the client
// uses the picture for, the pieces of its name.
class Looks {
public:
    Looks(const std::filesystem::path& art, const std::vector<ArtRow>&);
    Look of(std::string_view name) const;
    Look ofFile(std::string_view path) const;          // only what rows say; the rest is empty
    std::string wordsOf(std::string_view name) const;  // of its row, or whatever the dictionary knows of its pieces
    std::string modelOf(std::string_view clip) const;  // the name it is drawn by: its own, or that of a "like" row
    bool isOwn(std::string_view name) const { return _own.find(name); }  // the client named it, and brings it

private:
    // Rows by name or pattern. The most exact one counts, so that the order of files does not.
    class Rows {
    public:
        void add(const ArtRow&);
        const ArtRow* find(std::string_view name) const;

    private:
        std::map<std::string, ArtRow, std::less<>> _named;
        std::vector<ArtRow> _patterns;
    };
    struct Reading {
        std::string text;
        bool isSure = false;
    };
    Look guess(std::string_view name) const;
    Look shapeOf(std::string_view name, bool& isSized) const;
    Reading read(std::string_view name) const;

    Rows _looks, _words, _likes, _sizes, _uses, _own;
    std::vector<std::pair<std::string, Look>> _general, _guesses;
    std::map<std::string, std::string> _dictionary;
};

std::string_view stateless(std::string_view name);           // a button is the same thing when pressed
bool fits(std::string_view name, std::string_view pattern);  // "*" stands for anything
