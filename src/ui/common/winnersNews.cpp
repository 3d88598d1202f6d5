/*
 * Builds one line of markup for each record, in the order given: its text, then the prize's
 * picture, coloured name and number.
 */
#include "ui/common/winnersNews.h"

#include "runtime/html.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"

std::vector<std::string> newsOf(const std::vector<WheelRecord>& records, const NewsForm& form) {
    std::vector<std::string> lines;
    for (const auto& [text, prize] : records) {
        lines.push_back(form.html ? text : escapeHtml(text));
        // A prize that resolves to no name leaves the line with its text alone.
        if (const auto item = EquipUtil::getBagItemVo(prize); !item.name.empty())
            lines.back() += substitute(" <img src='{0}' width='{3}' height='{3}'/> {1} * {2}",
                                       {item.imgKey, coloured(item.trait, item.name), prize.itemNum, form.icon});
    }
    return lines;
}
