#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "base/life.h"

// One thing that a frame service looks at in every frame, until it is over or its Life has ended.
struct FrameRecord {
    LifeToken life;
    bool over = false;
};

// Records in the order of their adding. Any of them may be added or ended while they are visited: a new one waits for
// the next frame, an ended one is not visited any more but stays in memory until the pass is through.
template <class Record>
class FrameList {
public:
    std::shared_ptr<Record> add(Record record) {
        return _records.emplace_back(std::make_shared<Record>(std::move(record)));
    }

    template <class Which>
    std::shared_ptr<Record> find(Which which) const {
        const auto found = std::find_if(_records.begin(), _records.end(),
                                        [&](const auto& record) { return goesOn(*record) && which(*record); });
        return found == _records.end() ? nullptr : *found;
    }

    template <class Visit>
    void run(Visit visit) {
        const Pass pass(*this);
        const size_t count = _records.size();
        for (size_t i = 0; i < count; ++i)
            if (const auto record = _records[i]; goesOn(*record)) visit(*record);
    }

    void clear() {
        for (const auto& record : _records) record->over = true;
        if (!_passes) sweep();
    }

private:
    struct Pass {
        explicit Pass(FrameList& list) : list(list) { ++list._passes; }
        ~Pass() {
            if (!--list._passes) list.sweep();
        }
        FrameList& list;
    };

    static bool goesOn(const Record& record) { return !record.over && record.life; }

    void sweep() {
        if (std::all_of(_records.begin(), _records.end(), [](const auto& record) { return goesOn(*record); })) return;
        std::vector<std::shared_ptr<Record>> kept, gone;
        for (auto& record : _records) (goesOn(*record) ? kept : gone).push_back(std::move(record));
        _records = std::move(kept);
        // Only now do the others let go of what they held, which may use this list again as it ends.
    }

    std::vector<std::shared_ptr<Record>> _records;
    int _passes = 0;
};
