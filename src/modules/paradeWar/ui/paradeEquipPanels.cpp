// The run's equipment: all of it, and that for one hero.
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"

namespace {

using Wear = CG_Battle_Field_EquipOptMessage;

// Face of one piece as both panels show it. If its heroId matches a hero of the run, the hero's
// title and a button to take it off are added; that message carries the piece's id and no hero.
// Otherwise the face has no action.
CardFace faceOf(const ParadeEquipBean& piece) {
    CardFace face = ParadeHeroUitl::equipFace(piece.code);
    const auto* const wearer = ParadeData.hero(piece.heroId);
    if (!wearer) return face;
    face.lines += "<br>" + ParadeHeroUitl::heroFace(wearer->heroCode).title;
    face.actions = {{"Tháo", [id = piece.id] { send(Wear{id}); }}};
    return face;
}

// Shows every piece of the run, worn or not, in the order of ParadeData.equipList. Pieces can be
// taken off here but not put on, since that needs a chosen hero.
class ParadeEquipPanel final : public ParadeListPanel {
public:
    ParadeEquipPanel() : ParadeListPanel({.panelId = 661, .title = "parade_equipTitle"}) {}

private:
    std::string hint() const override {
        return ParadeData.equipList.empty() ? "Chưa có trang bị. Hãy rút thẻ hoặc thắng một đợt."
                                            : "Nhấn vào tháp của một tướng để mặc trang bị cho tướng đó.";
    }
    std::vector<CardFace> faces() override {
        std::vector<CardFace> all;
        for (const auto& piece : ParadeData.equipList) all.push_back(faceOf(piece));
        return all;
    }
};
const PanelEntry<ParadeEquipPanel> everything{"paradeEquipPanel"};

// Shows one hero, the pieces he wears and the free ones he could wear. It keeps only his id and
// code and reads everything else from ParadeData and the tables at each redraw, so worn pieces and
// free slots follow the run.
class ParadeHeroEquipPanel final : public ParadeListPanel, public Shows<HeroRef> {
public:
    ParadeHeroEquipPanel() : ParadeListPanel({.panelId = 663, .title = "parade_heroEquipTitle"}) {}
    // Copies the two values, so no reference to the hero is kept while the run changes. A null
    // hero is replaced by a blank recruit.
    void show(HeroRef hero) override {
        _hero = hero ? ParadeRecruit{hero->id, hero->heroCode} : ParadeRecruit();
        update();
    }

private:
    int worn() const { return int(std::ranges::count(ParadeData.equipList, _hero.id, &ParadeEquipBean::heroId)); }
    const ParadeHeroTemplateData* row() const { return paradeHeroData().find(_hero.heroCode); }
    // Uses row() without a test, so it may only be called once row() is known to exist; faces()
    // makes sure of that by returning early. The table keeps the hero types as text, hence the
    // conversion of the number.
    bool fits(const ParadeEquipBean& piece) const {
        const auto* const kind = paradeEquipData().find(piece.code);
        return kind && std::ranges::count(kind->heroType, std::to_string(row()->type));
    }

    std::string hint() const override {
        return row() ? substitute("Trang bị đang mặc: {0}/{1}", {worn(), row()->equipNum}) : "";
    }
    std::vector<CardFace> faces() override {
        if (!row()) return {};
        // The hero's own card comes first. Its button sends him back and closes the panel, which
        // would otherwise go on showing a hero who has been withdrawn.
        std::vector all{ParadeHeroUitl::heroFace(_hero.heroCode, _hero.id)};
        all[0].actions = {{"Rút về", [this] {
                               send(CG_Battle_Field_HeroOptMessage{_hero.id});
                               closePanel();
                           }}};
        for (const auto& piece : ParadeData.equipList) {
            const bool isHis = piece.heroId == _hero.id;
            // Keeps his own pieces, even without checking that they fit, and free pieces that do.
            // Those worn by other heroes are left out.
            if (!isHis && (!piece.heroId.isZero() || !fits(piece))) continue;
            auto& face = all.emplace_back(faceOf(piece));
            face.marked = isHis;
            // Free pieces get a button to put them on, enabled while a slot is left: with equipNum
            // 2 and two pieces worn it is disabled. His own keep the take-off button from faceOf.
            if (!isHis)
                face.actions = {{"Mặc", [wear = Wear{piece.id, _hero.id}] { send(wear); }, worn() < row()->equipNum}};
        }
        return all;
    }
    ParadeRecruit _hero;
};
const PanelEntry<ParadeHeroEquipPanel> ofOneHero{"paradeHeroEquipPanel"};

}  // namespace
