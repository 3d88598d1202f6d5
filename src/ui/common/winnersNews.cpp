#include "ui/common/winnersNews.h"

#include "runtime/html.h"
#include "util/bagItem.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"

std::vector<std::string> newsOf(const std::vector<WheelRecord>& records) {
    std::vector<std::string> lines;
    for (const auto& [text, prize] : records) {
        lines.push_back(escapeHtml(text));
        if (const auto item = EquipUtil::getBagItemVo(prize); !item.name.empty())
            lines.back() += substitute(" <img src='{0}' width='24' height='24'/> {1} * {2}",
                                       {item.imgKey, coloured(item.trait, item.name), prize.itemNum});
    }
    return lines;
}
