#pragma once
#include <cstdint>
#include <string>
#include <vector>

class DisplayObject;

// The numbers that a player has read, in letters or in digit pictures.
class Figures {
public:
    void add(DisplayObject& place);  // all that can be read there
    bool isEmpty() const { return _all.empty(); }
    bool name(int64_t count) const;

private:
    void addText(const std::string&);
    struct Figure {
        int64_t number, unit;  // "5 vạn" is 5 of 10,000
        bool operator==(const Figure&) const = default;
    };
    std::vector<Figure> _all;
};
