/*
 * Shows ranks across servers in a popup with five tabs over a single table. Opening it chooses the
 * first tab; choosing a tab sends a side request, and the reply replaces the rows of the table.
 */
#include "manager/link/linkWorld.h"
#include "net/message/side.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/rank/serverLabel.h"

namespace {

class AllRankPanel final : public BasePanel {
public:
    AllRankPanel()
        : BasePanel({.panelId = 481,
                     .isMask = true,
                     .isPopType = true,
                     .size = {660, 360},
                     .picture = "annStandardAllRank_bg",
                     .title = "annStandardAllRank_title"}) {}

    void ask() override { _tabs.choose(0); }
    void update(const SideAllRanks& list) {
        std::vector<TableLine> lines;
        for (const auto& row : list.rows) lines.push_back({{row.rank, serverLabel(row.server), row.name, row.score}});
        _table->show(lines);
    }
    void clear() override { _table->clear(); }

private:
    void initChildUI() override {
        for (int i = 0; i < 5; ++i) {
            const std::string word = "annStandardAllRank_word" + std::to_string(i + 1);
            _tabs.add(tab({{30.0 + 120 * i, 46}, "social_tab", "social_tab_selected", word, word}));
        }
        // Tabs count from 0 but the request counts from 1, like the word pictures: the third tab
        // has index 2, shows annStandardAllRank_word3 and asks for 3.
        _tabs.chosen = [](int tab) { askSide({SideKind::ALL_RANKS, tab + 1}); };
        // The columns add up to 90 + 120 + 240 + 150 = 600, which leaves a margin of 30 on both
        // sides of the 660 wide panel.
        _table =
            put(make<TextTable>(TableLook{{{"Hạng", 90}, {"Máy chủ", 120}, {"Người chơi", 240}, {"Điểm", 150}}, 5, 38}),
                {30, 82});
    }
    TabGroup<> _tabs;
    Ref<TextTable> _table;
};
const PanelEntry<AllRankPanel> entry{"allRankPanel", 355};
const ReplyTo<&AllRankPanel::update> onList;

}  // namespace
