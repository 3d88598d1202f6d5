#pragma once
#include <cstdint>
#include <initializer_list>

// All activities from 100 to 500 that the client has run, so that each window can be opened; their icons would not fit
// on one screen, so only some show. A feature's file adds those with other numbers: `const Activities own{10008};`
// Orders: open=268,288 (with icons; &seconds=60 ends them then), close=268, activities=268,288 (these and no others).
struct Activities {
    Activities(std::initializer_list<int32_t> ids);
    static bool isOpen(int32_t id);
};
