/*
 * Lists the heroes and equipment that can be unlocked, one kind per tab, and sends the request to
 * open one. ask() requests both lists; each reply replaces its own list and redraws the panel, so
 * they may arrive in either order. Switching tabs only redraws from the stored lists. A successful
 * opening leads to refresh() and not to a change of the lists here.
 */
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"
#include "ui/kit/ask.h"
#include "ui/kit/tabGroup.h"

namespace {

// Turns a plain face into a card for one unlock. Opening is the message to send, so heroes and
// equipment share this code. An item already open is marked and gets no button; one without a
// table row has no known price and is returned as it is.
template <class Opening, class Row>
CardFace offer(Life& shown, CardFace face, const ParadeUnlock& unlock, const Row* row) {
    face.marked = unlock.isOpen;
    if (unlock.isOpen || !row) return face;
    const std::string price = priceHtml({row->activeType, row->activeID, row->activeNum});
    // The question is put together now, while price and title are at hand, and the action owns its
    // copy. shown is held by reference, so it has to outlive the card.
    const auto open = [&shown, question = substitute("Dùng {0} để mở {1}?", {price, face.title}), code = unlock.code] {
        confirmThen(shown, question, Opening{code});
    };
    face.lines += "<br>" + price;
    face.actions = {{"Mở", open}};
    return face;
}

// Heroes and equipment that the player opens for good, so that they turn up among the cards of his runs.
class ParadeActivePanel final : public ParadeListPanel {
public:
    ParadeActivePanel() : ParadeListPanel({.panelId = 659, .title = "parade_activeTitle"}) {}

    void ask() override {
        send(CG_Battle_Field_OpenHeroListMessage{});
        send(CG_Battle_Field_OpenEquipListMessage{});
    }
    void listHeroes(const GC_Battle_Field_OpenHeroListMessage& heroes) {
        _heroes = heroes.list;
        update();
    }
    void listEquipment(const GC_Battle_Field_OpenEquipListMessage& pieces) {
        _pieces = pieces.list;
        update();
    }
    // Serves the replies for both kinds and reads nothing from them.
    template <class Reply>
    void opened(const Reply&) {
        refresh();
    }

private:
    void initChildUI() override {
        ParadeListPanel::initChildUI();
        // The order matters: the first tab gets index 0, which faces() takes for heroes; any other
        // index shows equipment.
        for (const auto& [x, label] : {std::pair(500.0, "Võ tướng"), {596.0, "Trang bị"}})
            _tabs.add(tab({.at = {x, 46},
                           .background = "parade_tab_default",
                           .selected = "parade_tab_selected",
                           .label = label}));
        // The first tab is selected before the callback is set, so this selection cannot trigger
        // update() while the panel is still being built.
        _tabs.select(0);
        _tabs.chosen = [this](int) { update(); };
    }
    std::string hint() const override { return "Những gì đã mở (viền vàng) sẽ xuất hiện khi rút thẻ."; }
    std::vector<CardFace> faces() override {
        std::vector<CardFace> all;
        if (_tabs.selected() == 0)
            for (const auto& one : _heroes)
                all.push_back(offer<CG_Battle_Field_OpenHeroMessage>(shown, ParadeHeroUitl::heroFace(one.code), one,
                                                                     paradeHeroData().find(one.code)));
        else
            for (const auto& one : _pieces)
                all.push_back(offer<CG_Battle_Field_OpenEquipMessage>(shown, ParadeHeroUitl::equipFace(one.code), one,
                                                                      paradeEquipData().find(one.code)));
        return all;
    }

    std::vector<ParadeUnlock> _heroes, _pieces;
    TabGroup<> _tabs;
};
const PanelEntry<ParadeActivePanel> entry{"paradeActivePanel"};
const ReplyTo<&ParadeActivePanel::listHeroes> onHeroes;
const ReplyTo<&ParadeActivePanel::listEquipment> onEquipment;
const ReplyTo<&ParadeActivePanel::opened<GC_Battle_Field_OpenHeroMessage>> onHeroOpened;
const ReplyTo<&ParadeActivePanel::opened<GC_Battle_Field_OpenEquipMessage>> onPieceOpened;

}  // namespace
