/*
 * Previews the monsters of the coming wave. The wave is looked up from ParadeData.curWaveId at
 * each redraw, and its monsters are grouped by kind, one card each with count and strength.
 * Without a matching wave both hint and list are empty.
 */
#include "com/zolt/resource/resourcePath.h"
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"

namespace {

// Who comes in the next wave.
class ParadeMonsterPanel final : public ParadeListPanel {
public:
    ParadeMonsterPanel() : ParadeListPanel({.panelId = 660, .title = "parade_monsterTitle"}) {}

private:
    static const ParadeWaveTemplateData* wave() { return paradeWaveData().find(ParadeData.curWaveId); }
    std::string hint() const override { return wave() ? Ink::gold(wave()->name) + "  " + wave()->desc : ""; }
    std::vector<CardFace> faces() override {
        if (!wave()) return {};
        // The map counts and also sorts by code: monsters 3, 1, 3 give one card for 1 with x1,
        // then one for 3 with x2. A code without a table row gets no card.
        std::map<int, int> counts;
        for (const auto& monster : wave()->pathMonsters) ++counts[monster.monsterCode];
        std::vector<CardFace> all;
        for (const auto& [code, count] : counts)
            if (const auto* const row = paradeMonsterData().find(code))
                all.push_back({ResourcePath.in("monster/", row->imgKey, ".png"),
                               substitute("{0} x{1}", {row->name, count}),
                               substitute("Máu {0}   Tốc {1}<br>Cướp {2} lương, cho {3} điểm",
                                          {row->blood, row->speed, row->hit, row->score})});
        return all;
    }
};
const PanelEntry<ParadeMonsterPanel> entry{"paradeMonsterPanel"};

}  // namespace
