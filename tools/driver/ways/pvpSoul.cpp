/*
 * Builds the ways from the soul scene to the panels behind its altar, nearly all through atAltar,
 * which turns one or two button captions into a list of waits and presses.
 */
#include "manager/link/lord.h"
#include "ways.h"

namespace {

// With one caption the way has two steps. With a second, two more follow: soulStrengthening waits
// for "Tế Đàn cấp", presses "Chiến hồn", waits for "Đổi hồn", then presses "Cường hóa".
Way atAltar(std::string name, int panel, std::string button, std::string then = "") {
    Way way{.name = std::move(name), .go = LinkManager::toPvpSoulScene, .panel = panel};
    way.steps = {"until text \"Tế Đàn cấp\"", "press \"" + button + "\""};
    if (!then.empty()) way.steps.insert(way.steps.end(), {"until text \"Đổi hồn\"", "press \"" + then + "\""});
    return way;
}

// A function of its own because atAltar takes no excuses, and this row needs one added to the
// finished way.
Way refining() {
    Way way = atAltar("soulRefining", 689, "Chiến hồn", "Tinh luyện");
    way.excuses = {{"Chưa đến cấp cần đột phá", "only the server knows when a breakthrough is due"}};
    return way;
}

const std::vector<Way> rows{
    {.name = "toPvpSoulScene", .go = LinkManager::toPvpSoulScene, .scene = scenes::PVPSOUL_SCENE},
    atAltar("soulEssence", 685, "Tinh hoa"),
    atAltar("soulShop", 686, "Tiệm hồn"),
    atAltar("souls", 687, "Chiến hồn"),
    atAltar("soulStrengthening", 688, "Chiến hồn", "Cường hóa"),
    refining(),
    atAltar("soulGems", 690, "Chiến hồn", "Khảm ngọc"),
    atAltar("soulExchange", 704, "Đổi ngọc"),
    atAltar("toPvpZhuanShuPanel", 741, "Chuyên thuộc"),
    atAltar("toPvpTongHuaPanel", 742, "Chiến hồn", "Đồng hóa"),
    atAltar("soulGathering", 1125, "Chiến hồn", "Tụ hồn"),
};
const Ways ways{"pvpSoul", rows};

}  // namespace
