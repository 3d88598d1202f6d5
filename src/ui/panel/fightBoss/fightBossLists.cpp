/*
 * Two pop-up lists for the boss fight: the ranking by damage, and the rewards that go with each
 * amount of damage. The ranking is filled when the server's rank message arrives, the rewards from
 * the game's own data each time the panel is shown. Both divide the stored damage by 100 and drop
 * the remainder, so the figures in the two lists can be compared.
 */
#include <cmath>

#include "base/number.h"
#include "data/fightBoss.h"
#include "net/message/heroBoss.h"
#include "runtime/html.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/arenaUtil.h"
#include "util/bagItem.h"

namespace {

constexpr int ROWS = 8;

class HurtShowPanel final : public BasePanel {
public:
    HurtShowPanel()
        : BasePanel({.panelId = 341,
                     .isMask = true,
                     .isPopType = true,
                     .size = {380, 420},
                     .picture = "heroFightBoss_hurtBg",
                     .title = "heroFightBoss_hurtTitle"}) {}

    void updata(const GC_BossWarAlone_RankMessage& list) {
        std::vector<TableLine> lines;
        for (const auto& one : list.ranks) {
            const std::string rank = std::to_string(one.rankIndex);
            // Whole-number division: 123456 is listed as 1234.
            const int64_t damage = one.harmNum.value() / 100;
            // The cells hold shortened forms to fit their columns, and the tips give the same
            // values in full. The name is escaped for its tip, where a character such as < would
            // otherwise be read as markup.
            lines.push_back({.cells = {ArenaUtil::getShowStr(rank, 90), ArenaUtil::getShowStr(one.name, 90),
                                       StringUtil::getFormatNum(double(damage))},
                             .tips = {rank, escapeHtml(one.name), std::to_string(damage)}});
        }
        _table->show(lines);
    }
    // Without this the ranks of an earlier visit would stand in the table until the next message.
    void clear() override { _table->clear(); }

private:
    void initChildUI() override {
        _table = put(make<TextTable>(TableLook{
                         {{"superBossRank_rank"}, {"superBossRank_roleName", 120}, {"superBossRank_roleHurt", 120}},
                         ROWS,
                         37,
                         true}),
                     {20, 46});
    }
    Ref<TextTable> _table;
};
const PanelEntry<HurtShowPanel> hurtEntry{"hurtShowPanel"};
const ReplyTo<&HurtShowPanel::updata> onRanks;

// One line of the reward list: the damage on the left, the prize's icon in the middle, its name
// and number on the right.
class RewardItem final : public View {
public:
    RewardItem() {
        _damage = text({.at = {0, 8}, .width = 150, .size = 11, .align = "center"});
        _prize = put(make<PrizeItem>(PrizeItem::Handler(), CellKeys{"prize2_bg", "prize2_bg"}), {160, 0});
        _prize->setIconScale(0.4);
        // The icon's own labels are hidden because _name already gives both beside it.
        _prize->nameTextField()->visible = _prize->numTxt()->visible = false;
        _name = text({.at = {200, 8}, .width = 135, .size = 11});
    }
    void update(const LvbuRewardTemplateData& tier) {
        const BagItemVo item = EquipUtil::getBagItemVo(tier.item);
        // Rounded down to agree with the ranking: a stored 250 appears as 2, not as 3.
        _damage->mytext(numberText(std::floor(toReal(tier.damage) / 100)));  // as all damage on the screen
        _prize->update(item);
        _name->mytext(substitute("{0} x{1}", {item.name, item.num}));
    }

private:
    Ref<GameTextField> _damage, _name;
    Ref<PrizeItem> _prize;
};

class RewardShowPanel final : public BasePanel, public Shows<> {
public:
    RewardShowPanel()
        : BasePanel({.panelId = 340,
                     .isMask = true,
                     .isPopType = true,
                     .size = {380, 420},
                     .picture = "heroFightBossShow_bg",
                     .title = "heroFightBossShow_title"}) {}

    // Needs no message from the server. The tiers are copied into a vector, in the order of the
    // table, because the paged cells are filled from one.
    void show() override {
        std::vector<LvbuRewardTemplateData> tiers;
        for (const auto& tier : lvbuRewardData()) tiers.push_back(tier);
        _rows->show(tiers);
    }

private:
    void initChildUI() override {
        inset({20, 46, 340, 324});
        picture("heroFightBossShow_word1", {45, 50}, {100, 22});
        picture("heroFightBossShow_word2", {210, 50}, {100, 22});
        // Eight rows at steps of 36 take up 288 pixels, which leaves the pager at y 300 clear of
        // them.
        _rows = put(
            make<PagedCells<RewardItem>>(CellGrid{
                .rows = ROWS, .step = {0, 36}, .empty = EmptyCell::hidden, .pager = Point{111, 300}, .leastPages = 0}),
            {20, 78});
    }
    Ref<PagedCells<RewardItem>> _rows;
};
const PanelEntry<RewardShowPanel> rewardEntry{"rewardShowPanel"};

}  // namespace
