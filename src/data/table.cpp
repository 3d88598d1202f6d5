/*
 * Cuts CSV text into rows for the readers and keeps the index behind each Table. A TableFile
 * enters itself in a registry by name when constructed; parse() passes rows to its reader, and the
 * table then asks TableIndex where the record belongs.
 */
#include "data/table.h"

#include <charconv>

#include "base/fault.h"

namespace {

// The map is made on first use, so it exists whichever static TableFile is constructed first, and
// it outlives them all.
std::map<std::string, const TableFile*, std::less<>>& files() {  // filled by static objects of other files
    static std::map<std::string, const TableFile*, std::less<>> all;
    return all;
}

// As spreadsheets and editors save them: rows are then lost, or lose their cells.
bool isRow(std::string_view line) {
    // A bare line feed between quotes means that rows ran together; a quoted semicolon, that
    // semicolons part the cells.
    return line.starts_with('"') && line.ends_with('"') && line.find("\"\n\"") == line.npos &&
           line.find("\";\"") == line.npos;
}

}  // namespace

// Writing the number back and comparing rejects forms such as "-0", and one too big for 32 bits
// stays a text. The key only views its text, which must outlive it.
TableKey::TableKey(std::string_view text) : _isText(true), _text(text) {
    int32_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error == std::errc{} && end == text.data() + text.size() && std::to_string(number) == text) {
        _isText = false;
        _number = number;
    }
}

size_t TableIndex::find(const TableKey& key) const {
    const auto look = [](const auto& map, const auto& wanted) {
        const auto found = map.find(wanted);
        return found == map.end() ? NONE : found->second;
    };
    return key._isText ? look(_texts, key._text) : look(_numbers, key._number);
}

size_t TableIndex::place(const TableKey& key, size_t next) {
    const size_t known = find(key);
    if (known != NONE) return known;
    // A new key makes the cached order stale; a known one keeps its place and leaves the order
    // valid.
    _order.clear();
    if (key._isText)
        _texts.emplace(key._text, next);
    else
        _numbers.emplace(key._number, next);
    return next;
}

// Built on demand. Keys "b", 7, "a", 3 at places 0 to 3 give 3, 1, 0, 2: the map sorts the
// integers, and sorting the texts by place restores their arrival order.
const std::vector<size_t>& TableIndex::order() const {
    if (_order.empty()) {
        for (const auto& [key, place] : _numbers) _order.push_back(place);
        const auto texts = static_cast<std::ptrdiff_t>(_order.size());
        for (const auto& [key, place] : _texts) _order.push_back(place);
        std::sort(_order.begin() + texts, _order.end());
    }
    return _order;
}

void TableIndex::clear() { *this = {}; }

TableFile::TableFile(std::string_view name, Read read, Call clear, Options options)
    : name(name), options(options), _read(std::move(read)), _clear(std::move(clear)) {
    files()[this->name] = this;
}
TableFile::~TableFile() { files().erase(name); }

// Adds to what the table holds; emptying it first is up to the caller. A malformed row is still
// read, and only the first is reported.
void TableFile::parse(std::string_view csv) const {
    const auto hasContent = [](std::string_view line) {  // spreadsheets leave rows of nothing but empty cells
        return line.find_first_not_of("\",") != line.npos;
    };
    size_t index = 0, broken = 0;
    int rows = 0;
    for (size_t from = 0; from <= csv.size(); ++index) {
        const size_t end = std::min(csv.find("\r\n", from), csv.size());
        const auto line = csv.substr(from, end - from);
        from = end + 2;
        if (index < static_cast<size_t>(options.headerLines) || !hasContent(line)) continue;
        if (!broken && !isRow(line)) broken = index + 1;
        Row row(line);
        row.index = index;
        _read(row);
        ++rows;
    }
    // Without any CR LF the whole file is one line, which the header skip may hide from the row
    // check above.
    if (index == 1 && csv.find('\n') != csv.npos) broken = 1;
    if (broken)
        reportFault(name + ", line " + std::to_string(broken) +
                    ": rows must end with CR and LF, and each cell stand in double quotes, with a comma between two");
    // Runs after the last row, as sorting needs the complete list.
    if (options.finished) options.finished(rows);
}

std::vector<const TableFile*> TableFile::all() {
    std::vector<const TableFile*> list;
    for (const auto& [name, file] : files()) list.push_back(file);
    return list;
}
const TableFile* TableFile::named(std::string_view name) {
    const auto found = files().find(name);
    return found == files().end() ? nullptr : found->second;
}
