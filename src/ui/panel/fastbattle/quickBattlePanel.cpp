/*
 * Builds the controls shared by the quick battle windows and picks a few sample prizes from a set
 * of cards. The two buttons lead to fight and sweep, which each window supplies itself. A window
 * may use the full layout or call addControls alone and then move the parts, in which case it has
 * no row of rewards.
 */
#include "ui/panel/fastbattle/quickBattlePanel.h"

#include "base/lang.h"
#include "data/poker.h"
#include "util/bagItem.h"

namespace {

constexpr double WIDTH = 244;

// A hero's token first, then the best equipment, then the other things as the set has them.
std::vector<Prize> samples(int pokerId) {
    constexpr int TOKEN = 5;
    constexpr size_t SHOWN = 3;
    const auto* const set = pokerData().find(pokerId);
    if (!set) return {};
    const Prize *token = nullptr, *equipment = nullptr;
    std::vector<Prize> all;
    const auto trait = [](const Prize& prize) { return EquipUtil::getBagItemVo(prize).trait; };
    for (const auto& [slot, card] : set->items) {
        if (card.itemType == TOKEN) {
            if (!token) token = &card;
        } else if (card.itemType == Prize::EQUIPMENT) {
            // Of two pieces with an equal trait the earlier one stays, since only a greater trait
            // replaces it. Cards of type 0 match no branch and are dropped.
            if (!equipment || trait(card) > trait(*equipment)) equipment = &card;
        } else if (card.itemType) {
            all.push_back(card);
        }
    }
    // Equipment goes in before the token, so that the token ends up in front. A token, equipment
    // with traits 3 and 5 and two other cards give the token, the piece with 5 and the first other
    // card.
    if (equipment) all.insert(all.begin(), *equipment);
    if (token) all.insert(all.begin(), *token);
    // Taking the smaller size means this can cut the list but not pad it with empty prizes.
    all.resize(std::min(all.size(), SHOWN));
    return all;
}

}  // namespace

void QuickBattlePanel::initChildUI() {
    stretched("panel_brown_bg", {12, 12, 13, 13}, {14, 30, WIDTH - 28, 76});
    centreAcross(*picture("word_mayDrop", {0, 8}));
    _rewards =
        put(make<RewardRow>(RewardLook{
                .step = {68, 0}, .centred = true, .iconScale = 0.6, .keys = {"common_itemBg_1", "common_itemBg_1"}}),
            {WIDTH / 2, 38});
    addControls();
}

void QuickBattlePanel::addControls() {
    // Measured from the actual frame and not from WIDTH, because windows differ: a frame 120 wide
    // puts the count at x 15 and its label at 66.
    const double middle = frameWidth() / 2;
    _orderTxt = text({.at = {0, 112}, .width = frameWidth(), .size = 12, .align = "center"});
    _btn1 = button({.at = {0, 134}, .word = "worldmap_label_1", .background = ButtonUtil::BattleSmallBtn},
                   [this] { fight(); });
    _count = put(make<CountField>(CountField::Look{.most = 99, .buttons = false}), {middle - 45, 170});
    _txt = text({.at = {middle + 6, 173}, .size = 12});
    _txt->text(getString("fastBattle_num"));
    _btn2 = button({.at = {0, 200}, .word = "worldmap_label_2", .background = ButtonUtil::BattleSmallBtn, .id = 1},
                   [this] { sweep(_count->value()); });
    centreAcross(*_btn1);
    centreAcross(*_btn2);
}

void QuickBattlePanel::showRewards(int pokerId) {
    _rewards->show(samples(pokerId));
    // Has to follow show, as it works on the cells which that leaves in the row.
    for (const auto& cell : _rewards->cells) cell->nameTextField()->visible = cell->numTxt()->visible = false;
}

void QuickBattlePanel::clear() {
    _count->value(1);
    _orderTxt->text("");
    // There is no row in a window that called addControls alone.
    if (_rewards) _rewards->show({});
}
