#pragma once
#include <iterator>
#include <vector>

#include "base/clock.h"

// One entry of a list that is not empty, each as likely as another.
template <class List>
const auto& anyOf(const List& list) {
    return list[static_cast<size_t>(randomNumber() * static_cast<double>(std::size(list)))];
}

template <class Entry>
Entry takeAny(std::vector<Entry>& list) {  // it leaves the list
    const auto drawn = list.begin() + static_cast<std::ptrdiff_t>(randomNumber() * static_cast<double>(list.size()));
    const Entry entry = *drawn;
    list.erase(drawn);
    return entry;
}
