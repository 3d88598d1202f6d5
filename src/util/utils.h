/*
 * Static helpers for converting points, writing numbers and dates as text, and clearing lists of
 * targets. The class declares no data of its own.
 */
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "base/long.h"
#include "runtime/text.h"

class Utils {
public:
    static Point getGlobalToLocal(const DisplayObject& object) {
        return object.mousePoint();
    }  // where the pointer is in it
    // With the default x and y the result is where the object's own origin lies.
    static Point getLocalToGlobal(const DisplayObject& object, double x = 0, double y = 0) {
        return object.toGlobal({x, y});
    }

    static std::string formatNum(double, int decimals = 1);  // rounded, without idle zeros
    static std::vector<int32_t> arrFormatStrToInt(const std::vector<std::string>&);
    static std::string getFormatName(const Ref<TextField>&, std::string_view name, int width,
                                     std::string_view suffix = "...");

    // Entries must test as a bool and point to something with clear(). Null ones are skipped, and
    // the list itself keeps its entries.
    template <class List>
    static void clearTarget(const List& list) {
        for (const auto& one : list)
            if (one) one->clear();
    }

    // Local date and time of a moment in milliseconds, or in seconds, since 1970 UTC.
    static std::string transNumDate(double time, bool inSeconds = false, bool withYear = false);  // 05月09日07:00:00
    static std::string transDate(Long time, bool inSeconds = false, bool withYear = false);       // 09/05/2014 07:00:00
    static std::string transDate1(Long time, bool inSeconds = false, bool withYear = false,
                                  bool withTime = false);                                     // 09/05 07:00:00
    // The third argument is withDate here, not withYear as in the three functions above, so
    // positional calls can't be swapped between them.
    static std::string transDate2(Long time, bool inSeconds = false, bool withDate = false);  // 05月09日07:00
    static std::string getData(int number);                                                   // two digits
};
