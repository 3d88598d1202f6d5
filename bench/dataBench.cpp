// How quickly replies are decoded and the game data is read.
#include <benchmark/benchmark.h>

#include "data/table.h"
#include "net/wire/fields.h"

namespace {

struct Entry {
    Long id{};
    int32_t code = 0, place = 0, level = 0;
    // The order here is the order on the wire, and these four values are the 4 in the rate below.
    void fields(Fields& f) { f(id, code, place, level); }
};

void decodedValues(benchmark::State& state) {
    constexpr size_t ENTRIES = 10'000;
    struct List {
        std::vector<Entry> entries{};
        void fields(Fields& f) { f(entries); }
    };
    GameByteArray body = bodyOf(List{std::vector<Entry>(ENTRIES)});
    List list;
    for (auto _ : state) {
        // The pass before has left the position at the end, so each one must rewind before it
        // reads.
        body.position(0);
        FieldReader reader(body);
        list.fields(reader);
        benchmark::DoNotOptimize(list.entries.data());
    }
    state.counters["values"] =
        benchmark::Counter(double(state.iterations()) * ENTRIES * 4, benchmark::Counter::kIsRate);
}
BENCHMARK(decodedValues);

void allTables(benchmark::State& state) {
    std::string csv = "\r\n\r\n\r\n\r\n\r\n\r\n\r\n";
    for (int row = 1; row <= 200; ++row) {
        // Row 1 reads "1","7","14" and so on up to "63"; the first column numbers the rows.
        csv += '"' + std::to_string(row) + '"';
        for (int column = 1; column < 10; ++column) csv += ",\"" + std::to_string(column * 7) + '"';
        csv += "\r\n";
    }
    const auto files = TableFile::all();
    for (auto _ : state)
        for (const TableFile* file : files) {
            // Emptied first, so that a pass does not parse into the rows of the one before.
            file->clear();
            file->parse(csv);
        }
    state.counters["tables"] = double(files.size());
}
BENCHMARK(allTables)->Unit(benchmark::kMillisecond);

}  // namespace
