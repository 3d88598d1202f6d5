#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

class Container;
class DisplayObject;

// The numbers that a player has read, in letters or in digit pictures.
class Figures {
public:
    void read(DisplayObject&);
    bool isEmpty() const { return _all.empty(); }
    bool name(int64_t count) const;
    std::string list() const;

private:
    void readText(const std::string&);
    struct Figure {
        int64_t number, unit;  // "5 vạn" is 5 of 10,000
        bool operator==(const Figure&) const = default;
    };
    std::vector<Figure> _all;
};

// What a window tells the player: each by its place among the window's parts.
struct Face {
    std::map<std::string, std::string> texts;
    std::map<std::string, std::pair<std::string, bool>> buttons;  // name, and whether it is enabled
};
Face faceOf(const Container&);
