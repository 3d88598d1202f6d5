#pragma once
#include <array>
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "base/prize.h"

// Some files keep the three as texts; whoever gives or shows the thing takes the Prize that they spell.
struct TextPrize {
    std::string itemType, itemId, itemNum;
    operator Prize() const;
};

enum class Cell { Int, Uint, Real, Text, ItemType, ItemId, ItemNum, List };

// One data row of a game-data file. A short row reads like one with empty cells and never fails.
class Row {
public:
    explicit Row(std::string_view line);  // the quoted line as it stands in the file

    // A row made on demand: the sample world learns from the readers themselves which cells a file needs.
    using Maker = std::function<std::string(size_t column, Cell kind)>;
    explicit Row(Maker maker) : _maker(std::move(maker)) {}

    int32_t i(size_t column) const;
    uint32_t u(size_t column) const;
    double n(size_t column) const;  // "" is 0; no number and a missing cell are NaN
    std::string text(size_t column) const { return std::string(cell(column, Cell::Text)); }
    bool filled(size_t column) const { return !cell(column, Cell::Text).empty(); }  // a blank counts
    bool blank(size_t column) const;                                                // nothing, or blanks alone

    std::vector<std::string> split(size_t column, char separator) const;  // "" gives one empty part
    std::vector<int32_t> ints(size_t column, char separator) const;
    // Small records inside one cell, as in "1,20|2,35": each with `size` parts, absent ones empty.
    std::vector<std::vector<std::string>> records(size_t column, char between, char inside, size_t size) const;

    // Neighbouring columns from `first` on, each read by the kind of its field. A Prize, or a record that is one, takes
    // three columns, an array those of all its elements; a list is one cell cut at every "|".
    template <class... Field>
    void operator()(size_t first, Field&... field) const {
        (get(first, field), ...);
    }

    Prize triple(size_t column) const;
    Prize pair(size_t column) const;  // a kind and a template without a count
    // Starts first, first + 3 ... last. Skips a blank start cell and a triple of type 0.
    std::vector<Prize> run(size_t first, size_t last) const;

    size_t index = 0;  // of the line in its file

private:
    std::string_view cell(size_t column, Cell kind) const;
    void get(size_t& column, int32_t& field) const { field = i(column++); }
    void get(size_t& column, uint32_t& field) const { field = u(column++); }
    void get(size_t& column, double& field) const { field = n(column++); }
    void get(size_t& column, std::string& field) const { field = text(column++); }
    void get(size_t& column, std::vector<std::string>& field) const { field = split(column++, '|'); }
    void get(size_t& column, std::vector<int32_t>& field) const { field = ints(column++, '|'); }
    void get(size_t& column, Prize& field) const {
        field = triple(column);
        column += 3;
    }
    void get(size_t& column, TextPrize& field) const;
    template <class Field, size_t Count>
    void get(size_t& column, std::array<Field, Count>& fields) const {
        for (Field& field : fields) get(column, field);
    }

    std::vector<std::string_view> _cells;
    Maker _maker;
    mutable std::vector<std::string> _made;
};

std::vector<std::string_view> parseLine(std::string_view line);
std::vector<std::string> splitText(std::string_view text, std::string_view separator);
