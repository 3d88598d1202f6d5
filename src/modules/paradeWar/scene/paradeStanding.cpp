/*
 * Draws one centred line that says how the run stands. update reads ParadeData afresh and does not
 * listen for changes itself, so the owner must call it after a change.
 */
#include "modules/paradeWar/scene/paradeStanding.h"

#include "com/zolt/global/global.h"
#include "modules/paradeWar/data/paradeData.h"

ParadeStanding::ParadeStanding() {
    constexpr double WIDTH = 520;
    moveTo({(Global.GAME_WIDTH() - WIDTH) / 2, 6});
    picture("paradeMain_standingBg", {}, {WIDTH, 34});
    _text = text({.at = {0, 7}, .width = WIDTH, .size = 14, .align = "center"});
}

void ParadeStanding::update(int battleScore) {
    const auto& run = ParadeData;
    // The score alone takes the battle's share: 300 in the run and 15 in this battle show 315, and
    // between battles the default of 0 leaves 300.
    const std::pair<std::string_view, int> figures[]{{"Độ khó", WaveCode::difficulty(run.curWaveId)},
                                                     {"Đợt", WaveCode::wave(run.curWaveId)},
                                                     {"Lương", run.lastHp},
                                                     {"Xu", run.coin},
                                                     {"Điểm", run.score + battleScore}};
    std::vector<std::string> parts;
    for (const auto& [label, value] : figures) parts.push_back(substitute("{0} {1}", {Ink::label(label), value}));
    _text->myHtmlText(StringUtil::join(parts, "  ·  "));
}
