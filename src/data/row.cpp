/*
 * Cuts a quoted line into cells and converts them to numbers, texts, lists and prizes. Every read
 * goes through cell(), which either looks into the cut line or asks the Maker, so the typed
 * readers work the same for both kinds of row. The cells are views, not copies: the line given to
 * a Row has to outlive it.
 */
#include "data/row.h"

#include <limits>

#include "base/number.h"

namespace {

// Gives one part more than there are separators, so an empty text still yields one empty part and
// "a|" yields "a" and "".
std::vector<std::string_view> cut(std::string_view text, std::string_view separator) {
    std::vector<std::string_view> parts;
    for (size_t from = 0;;) {
        const size_t at = text.find(separator, from);
        // Without a further separator the count becomes huge, and substr cuts it down to the rest
        // of the text.
        parts.push_back(text.substr(from, at - from));
        if (at == text.npos) return parts;
        from = at + separator.size();
    }
}

}  // namespace

// Drops the first and last character, normally the outer quotes, and cuts the rest at the three
// characters between two cells: "1","abc" becomes 1 and abc. UTF-8 continuation bytes are skipped
// at both ends, so a wider character there goes as a whole. An empty line gives one empty cell.
std::vector<std::string_view> parseLine(std::string_view line) {
    const auto continues = [line](size_t at) { return (line[at] & 0xC0) == 0x80; };  // the character before it
    size_t from = 1, to = line.empty() ? 0 : line.size() - 1;
    while (from < to && continues(from)) ++from;
    while (from < to && continues(to)) --to;
    return cut(from < to ? line.substr(from, to - from) : std::string_view(), "\",\"");
}

std::vector<std::string> splitText(std::string_view text, std::string_view separator) {
    const auto parts = cut(text, separator);
    return {parts.begin(), parts.end()};
}

TextPrize::operator Prize() const { return {toInt(itemType), toInt(itemId), toInt(itemNum)}; }

Row::Row(std::string_view line) : _cells(parseLine(line)) {}

// For a made row the view points into _made, and a later call may resize that vector or overwrite
// the cell. Convert or copy the result before asking for another cell.
std::string_view Row::cell(size_t column, Cell kind) const {
    if (!_maker) return column < _cells.size() ? _cells[column] : std::string_view();
    if (column >= _made.size()) _made.resize(column + 1);
    return _made[column] = _maker(column, kind);
}

int32_t Row::i(size_t column) const { return toInt(cell(column, Cell::Int)); }
uint32_t Row::u(size_t column) const { return toUint(cell(column, Cell::Uint)); }

double Row::n(size_t column) const {
    // cell() would turn the missing column into an empty text, which could no longer be told from
    // an empty cell.
    if (!_maker && column >= _cells.size()) return std::numeric_limits<double>::quiet_NaN();
    return toReal(cell(column, Cell::Real));
}

bool Row::blank(size_t column) const {
    return cell(column, Cell::Text).find_first_not_of(" \t\r\n\f") == std::string_view::npos;
}

std::vector<std::string> Row::split(size_t column, char separator) const {
    return splitText(cell(column, Cell::List), {&separator, 1});
}

std::vector<int32_t> Row::ints(size_t column, char separator) const {
    std::vector<int32_t> numbers;
    for (const auto part : cut(cell(column, Cell::List), {&separator, 1})) numbers.push_back(toInt(part));
    return numbers;
}

// Resizing pads short records and cuts long ones, so callers may index up to size - 1 unchecked.
// An empty cell still gives one record of empty parts; test filled() first where that matters.
std::vector<std::vector<std::string>> Row::records(size_t column, char between, char inside, size_t size) const {
    std::vector<std::vector<std::string>> all;
    for (const auto part : cut(cell(column, Cell::List), {&between, 1})) {
        all.push_back(splitText(part, {&inside, 1}));
        all.back().resize(size);
    }
    return all;
}

Prize Row::triple(size_t column) const {
    return {toInt(cell(column, Cell::ItemType)), toInt(cell(column + 1, Cell::ItemId)),
            toInt(cell(column + 2, Cell::ItemNum))};
}

Prize Row::pair(size_t column) const {
    return {toInt(cell(column, Cell::ItemType)), toInt(cell(column + 1, Cell::ItemId)), 0};
}

void Row::get(size_t& column, TextPrize& field) const {
    field.itemType = cell(column++, Cell::ItemType);
    field.itemId = cell(column++, Cell::ItemId);
    field.itemNum = cell(column++, Cell::ItemNum);
}

// The last start is included: run(2, 8) reads the triples at 2, 5 and 8, up to column 10. Skipped
// triples leave no gap, so a position in the result does not tell the column.
std::vector<Prize> Row::run(size_t first, size_t last) const {
    std::vector<Prize> all;
    for (size_t start = first; start <= last; start += 3) {
        const bool mayBeBlank = start != first && blank(start);  // a Maker sees by the question which it may leave out
        if (mayBeBlank && !_maker) continue;
        if (const Prize prize = triple(start); prize.itemType) all.push_back(prize);
    }
    return all;
}
