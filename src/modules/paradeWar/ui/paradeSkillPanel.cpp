/*
 * Shows the skills of the run, those learnt first and then those on offer. Both lists and the
 * coins come from ParadeData at each redraw. Learning only sends a request; the card does not move
 * until the shared data changes.
 */
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"

namespace {

using Change = CG_Battle_Field_SkillOptMessage;

class ParadeSkillPanel final : public ParadeListPanel {
public:
    ParadeSkillPanel() : ParadeListPanel({.panelId = 677, .title = "parade_skillTitle"}) {}

private:
    std::string hint() const override {
        return "Kỹ năng đã học dùng được trong mọi đợt. Đang có " + coinsHtml(ParadeData.coin);
    }
    std::vector<CardFace> faces() override {
        std::vector<CardFace> all;
        // Learnt skills are marked and get no action, so they cannot be bought again from here.
        for (const int id : ParadeData.skillList) {
            auto& face = all.emplace_back(ParadeHeroUitl::skillFace(id));
            face.lines += "<br>" + Ink::gain("Đã học");
            face.marked = true;
        }
        for (const int id : ParadeData.canGetSkillList) {
            const auto* const offer = paradeBattlefieldSkillPokerData().find(id);
            // Without a row there is no price to show or compare, so the skill is not offered.
            if (!offer) continue;
            auto& face = all.emplace_back(ParadeHeroUitl::skillFace(id));
            face.lines += "<br>" + coinsHtml(offer->cost);
            // A cost equal to the coins in hand is enough.
            face.actions = {{"Học", [id] { send(Change{Change::LEARN, id}); }, offer->cost <= ParadeData.coin}};
        }
        return all;
    }
};
const PanelEntry<ParadeSkillPanel> entry{"paradeSkillPanel"};

}  // namespace
