/*
 * Reads numbered texts, which getTxt looks up.
 */
#include "data/globalText.h"

#include "data/table.h"

namespace {

Table<std::string> texts;
// Marked repeated, so further copies of this file in the package are parsed as well.
const TableFile textFile("app_text.csv", texts,
                         [](const Row& row, std::string& text) {
                             text = row.text(1);
                             return row.i(0);
                         },
                         {.repeated = true});

}  // namespace

std::string getTxt(int32_t id) {
    const std::string* text = texts.find(id);
    // An empty text counts as missing too: for id 7 the caller then gets text表无[7]数据.
    return text && !text->empty() ? *text : "text表无[" + std::to_string(id) + "]数据";
}
