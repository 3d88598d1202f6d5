#pragma once
#include <exception>
#include <vector>

#include "base/life.h"

// Does one after the other, also if one of them fails: a fault in what is called back must not keep others waiting. The
// first failure is told at the end.
//     inAnyCase({std::exchange(_batch.allComplete, {}), [this] { nextBatch(); }});
inline void inAnyCase(const std::vector<Call>& deeds) {
    std::exception_ptr failure;
    for (const Call& deed : deeds) {
        try {
            if (deed) deed();
        } catch (...) {
            if (!failure) failure = std::current_exception();
        }
    }
    if (failure) std::rethrow_exception(failure);
}
