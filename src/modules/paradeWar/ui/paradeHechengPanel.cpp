/*
 * Lists the heroes that can be made by merging others and sends the merge. Opening the panel asks
 * for the heroes owned, and faces() builds one card for each table row marked for merging.
 * recipe() picks the actual heroes to be spent, so the ids in a request are those chosen at the
 * last redraw.
 */
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"

namespace {

// Several heroes become a better one.
class ParadeHechengPanel final : public ParadeListPanel, public Shows<> {
public:
    ParadeHechengPanel() : ParadeListPanel({.panelId = 658, .title = "parade_hechengTitle"}) {}
    void show() override { send(CG_Battle_Field_HadHeroMessage{}); }
    void askAnew() override { show(); }

private:
    std::string hint() const override { return "Các tướng nguyên liệu sẽ mất; trang bị của họ được giữ lại."; }
    std::vector<CardFace> faces() override {
        std::vector<CardFace> all;
        for (const auto& row : paradeHeroData())
            if (row.synthetize) all.push_back(recipe(row));
        // Recipes that can be made now move to the front, and both groups keep the table's order.
        // front() relies on recipe() giving each face an action.
        std::stable_partition(all.begin(), all.end(),
                              [](const CardFace& face) { return face.actions.front().enabled; });
        return all;
    }
    static CardFace recipe(const ParadeHeroTemplateData& row) {
        // Works on a copy, because heroes are removed from it as they are used up. The sort puts
        // false before true, so the search below takes a placed hero only when no matching one is
        // on the bench.
        auto heroes = ParadeData.heroList;
        std::ranges::stable_sort(heroes, {}, &ParadeHeroBean::isPlaced);  // those on the bench go first
        CG_Battle_Field_SynthetizeMessage merge{row.heroCode};
        std::vector<std::string> names;
        for (const int code : {row.material1, row.material2, row.material3, row.material4}) {
            // A code without a hero row is not a material; it is neither named nor counted.
            const auto* const needed = paradeHeroData().find(code);
            if (!needed) continue;
            const auto found = std::ranges::find(heroes, code, &ParadeHeroBean::heroCode);
            names.push_back((found == heroes.end() ? Ink::off : Ink::gain)(needed->name));
            // Removing the hero keeps him from being counted twice. If a recipe needs 5, 5 and 7
            // and the player has one 5 and one 7, the second 5 is not found: three names, two
            // materials, button disabled. The id is read before erase, which invalidates found.
            if (found != heroes.end()) {
                merge.materials.push_back(found->id);
                heroes.erase(found);
            }
        }
        CardFace face = ParadeHeroUitl::heroFace(row.heroCode);
        face.lines = substitute("Công {0}<br>{1}", {row.attack, StringUtil::join(names, " + ")});
        // Enabled when each named material was found. The test for names keeps out a recipe
        // without valid materials, where 0 == 0 would pass.
        face.actions = {{"Hợp", [merge] { send(merge); }, !names.empty() && merge.materials.size() == names.size()}};
        return face;
    }
};
const PanelEntry<ParadeHechengPanel> entry{"paradeHechengPanel"};

}  // namespace
