#pragma once
#include <algorithm>
#include <concepts>
#include <deque>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "base/life.h"
#include "data/row.h"

// A key of a table. A text that is the decimal form of an int is that int; "012" and " 12" stay texts of their own.
class TableKey {
public:
    TableKey(int32_t number) : _number(number) {}
    TableKey(std::string_view text);
    TableKey(const std::string& text) : TableKey(std::string_view(text)) {}
    TableKey(const char* text) : TableKey(std::string_view(text)) {}

private:
    friend class TableIndex;
    bool _isText = false;
    int32_t _number = 0;
    std::string_view _text;
};

// Where the record of a key stands; the same code for every record type.
class TableIndex {
public:
    static constexpr size_t NONE = size_t(-1);
    size_t find(const TableKey&) const;
    size_t place(const TableKey&, size_t next);  // the place it had, else `next`
    const std::vector<size_t>& order() const;    // rising integers, then texts as they came
    void clear();

private:
    std::map<int32_t, size_t> _numbers;
    std::map<std::string, size_t, std::less<>> _texts;
    mutable std::vector<size_t> _order;
};

// Keyed records. They are const and keep their address: what a screen adds to a row it keeps itself.
template <class Record>
class Table {
public:
    using Key = TableKey;
    const Record* find(const TableKey& key) const {
        const size_t at = _index.find(key);
        return at == TableIndex::NONE ? nullptr : &_records[at];
    }
    bool has(const TableKey& key) const { return find(key); }
    size_t size() const { return _records.size(); }
    bool empty() const { return _records.empty(); }

    class Iterator {
    public:
        Iterator(const Table& table, size_t at) : _table(table), _at(at) {}
        const Record& operator*() const { return _table._records[_table._index.order()[_at]]; }
        Iterator& operator++() {
            ++_at;
            return *this;
        }
        bool operator!=(const Iterator& other) const { return _at != other._at; }

    private:
        const Table& _table;
        size_t _at;
    };
    Iterator begin() const { return {*this, 0}; }
    Iterator end() const { return {*this, size()}; }

    // For the readers: a later row replaces an earlier one of the same key.
    Record& put(const TableKey& key, Record record = {}) {
        const size_t at = _index.place(key, _records.size());
        if (at == _records.size()) _records.emplace_back();
        return _records[at] = std::move(record);
    }
    Record& group(const TableKey& key) {  // the record of the key, made empty if there is none
        const size_t at = _index.place(key, _records.size());
        if (at == _records.size()) _records.emplace_back();
        return _records[at];
    }
    void clear() {
        _index.clear();
        _records.clear();
    }

private:
    std::deque<Record> _records;
    TableIndex _index;
};

// A list whose rows name their own place; the places between stay empty.
template <class Record>
class SparseList {
public:
    const Record* find(int32_t place) const {
        const auto found = _records.find(place);
        return found == _records.end() ? nullptr : &found->second;
    }
    int32_t length() const { return _records.empty() ? 0 : _records.rbegin()->first + 1; }
    auto begin() const { return _records.begin(); }  // pairs of place and record
    auto end() const { return _records.end(); }

    void put(int32_t place, Record record) {
        if (place >= 0) _records.insert_or_assign(place, std::move(record));
    }
    void clear() { _records.clear(); }

private:
    std::map<int32_t, Record> _records;
};

struct TableFileOptions {
    int headerLines = 7;
    bool repeated = false;  // every entry of this name is read, not only the first
    std::function<void(int rows)> finished{};
};

// One CSV file of the game-data package. A static object in the table's own file is all it takes:
//
//   Table<CostTemplateData> costs;
//   const TableFile costFile("app_cost.csv", costs, [](const Row& row, CostTemplateData& d) {
//       row(0, d.id, d.type, d.itemId, d.value);
//       return d.id;  // its key; the place for a SparseList, nothing for a vector
//   });
//
// A reader that keeps only some rows returns a std::optional key, empty for the others; for a vector a bool.
class TableFile {
public:
    using Options = TableFileOptions;
    using Read = std::function<void(const Row&)>;

    TableFile(std::string_view name, Read read, Call clear, Options options);
    TableFile(std::string_view name, Read read, Call clear)
        : TableFile(name, std::move(read), std::move(clear), Options{}) {}

    template <class Record, std::invocable<const Row&, Record&> Fill>
    TableFile(std::string_view name, Table<Record>& table, Fill fill, Options options = {})
        : TableFile(
              name,
              [&table, fill](const Row& row) {
                  Record record;
                  if (const std::optional key = fill(row, record)) table.put(*key, std::move(record));
              },
              [&table] { table.clear(); }, options) {}

    // Lists of the rows that share a key, in file order.
    template <class Record, std::invocable<const Row&, Record&> Fill>
    TableFile(std::string_view name, Table<std::vector<Record>>& groups, Fill fill, Options options = {})
        : TableFile(
              name,
              [&groups, fill](const Row& row) {
                  Record record;
                  if (const std::optional key = fill(row, record)) groups.group(*key).push_back(std::move(record));
              },
              [&groups] { groups.clear(); }, options) {}

    template <class Record, std::invocable<const Row&, Record&> Fill>
    TableFile(std::string_view name, SparseList<Record>& list, Fill fill, Options options = {})
        : TableFile(
              name,
              [&list, fill](const Row& row) {
                  Record record;
                  if (const std::optional place = fill(row, record)) list.put(*place, std::move(record));
              },
              [&list] { list.clear(); }, options) {}

    template <class Record, std::invocable<const Row&, Record&> Fill>
    TableFile(std::string_view name, std::vector<Record>& list, Fill fill, Options options = {})
        : TableFile(
              name,
              [&list, fill](const Row& row) {
                  Record record;
                  bool kept = true;
                  if constexpr (std::same_as<std::invoke_result_t<Fill, const Row&, Record&>, bool>)
                      kept = fill(row, record);
                  else
                      fill(row, record);
                  if (kept) list.push_back(std::move(record));
              },
              [&list] { list.clear(); }, options) {}

    TableFile(const TableFile&) = delete;
    ~TableFile();

    void parse(std::string_view csv) const;
    void read(const Row& row) const { _read(row); }  // one row that was made on demand
    void clear() const { _clear(); }

    const std::string name;
    const Options options;

    static std::vector<const TableFile*> all();  // by name
    static const TableFile* named(std::string_view name);

private:
    Read _read;
    Call _clear;
};

// For a list that stands in the order of one field, whatever the order of its rows.
template <class Record, class Order>
TableFile::Options sortedBy(std::vector<Record>& list, Order order) {
    return {.finished = [&list, order](int) { std::ranges::stable_sort(list, {}, order); }};
}
