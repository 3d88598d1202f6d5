/*
 * Common base of the run's list windows: a hint above a grid of cards. Opening subscribes to
 * changes of ParadeData and draws once; update() then asks the derived panel for hint() and
 * faces() again.
 */
#include "modules/paradeWar/ui/paradeListPanel.h"

#include "com/zolt/events/eventManager.h"

namespace {

PanelFlags listWindow(PanelFlags flags) {
    flags.isMask = true;
    flags.size = {720, 410};
    return flags;
}

}  // namespace

ParadeListPanel::ParadeListPanel(PanelFlags flags) : BasePanel(listWindow(flags)) {}

void ParadeListPanel::initChildUI() {
    _hint = text({.at = {30, 50}, .width = 450, .color = Ink::faint, .size = 13});
    _cards = put(ActionCard::list(2, 3), {27, 84});
}

void ParadeListPanel::open(bool centred) {
    BasePanel::open(centred);
    EventManager::addEventListener(ParadeData.CHANGED, shown, [this] { update(); });
    // Emptying the list first drops the cards of an earlier opening, as update() itself keeps the
    // current page.
    _cards->show(std::vector<CardFace>());
    update();
}

void ParadeListPanel::update() {
    _hint->myHtmlText(hint());
    _cards->show(faces(), Refill::samePage);
}

std::string coinsHtml(int coins) { return Ink::gold(substitute("{0} xu", {coins})); }
