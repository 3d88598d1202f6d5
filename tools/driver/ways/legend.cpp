/*
 * Builds the table of ways that start from the legend main scene. The first row stops at that
 * scene; the others go through behind, which fixes the starting point and adds the presses leading
 * to one panel. Deeper panels repeat the presses of the shallower ones, as legendMake,
 * legendMaterial and legendMade show, so a renamed button has to be changed in each row that
 * passes it.
 */
#include "manager/link/equipment.h"
#include "ways.h"

namespace {

// Excuses are chosen by panel number, not by row name, so any row ending on 765 or 768 gets them.
// legendSmelt (765) is excused, while legendSmeltGrades (769), which begins with the same press,
// is not.
Way behind(const char* name, uint32_t panel, std::vector<std::string> steps) {
    Way way{.name = name, .go = [] { LinkManager::toLegendMainScene(); }};
    way.panel = panel;
    way.steps = std::move(steps);
    if (panel == 765) way.excuses = {choosesAnew("legendArtifice_artBtn")};
    // The outer braces are the list and the inner ones a single excuse made of two texts.
    if (panel == 768) way.excuses = {{"\"legendMw_lock\" does nothing", "a lock cannot be taken off"}};
    return way;
}
// The three event rows differ only in the number at the end: legendQuest passes 2, which makes the
// last step "press Xem 2", after the presses on legend_makeBtn and "Sự Kiện".
Way ofEvent(const char* name, uint32_t panel, int line) {
    return behind(name, panel, {"press legend_makeBtn", "press \"Sự Kiện\"", "press Xem " + std::to_string(line)});
}

// Two rows may name the same panel: legendRefine and legendRefineAll both end on 767, the second
// after one more press.
const std::vector<Way> rows{
    {.name = "toLegendMainScene", .go = [] { LinkManager::toLegendMainScene(); }, .scene = SceneType.LEGEND_MAIN_SCENE},
    behind("legendBag", 760, {"press LegendItem"}),
    behind("legendResonance", 761, {"press legend_word5"}),
    behind("legendStar", 762, {"press legend_word6"}),
    behind("legendEngrave", 763, {"press legend_word7", "press legendEngrave_engraveBtn"}),
    behind("legendForge", 764, {"press legend_word1"}),
    behind("legendSmelt", 765, {"press legend_word2", "press LegendItem"}),
    behind("legendSmeltGrades", 769, {"press legend_word2", "press legendArtifice_artAllPageBtn"}),
    behind("legendInherit", 766, {"press legend_word3"}),
    behind("legendRefine", 767, {"press legend_word4"}),
    behind("legendRefineAll", 767, {"press legend_word4", "press legendRefine_btn1Word"}),
    behind("legendInscription", 768, {"press LegendMwItem", "press legendMw_mwBtn"}),
    behind("legendAutoRule", 776, {"press LegendMwItem", "press legendMw_autoWord"}),
    behind("legendMake", 1052, {"press legend_makeBtn"}),
    behind("legendMaterial", 1053, {"press legend_makeBtn", "press PrizeItem"}),
    behind("legendMade", 1054,
           {"press legend_makeBtn", "press PrizeItem", "press \"Bản Vẽ Cổ*\"", "press \"Chế Tạo\""}),
    behind("legendEvent", 1055, {"press legend_makeBtn", "press \"Sự Kiện\""}),
    ofEvent("legendTower", 1056, 1),
    ofEvent("legendQuest", 1057, 2),
    ofEvent("legendQuest2", 1080, 3),
};
const Ways ways{"legend", rows};

}  // namespace
