/*
 * Holds the egg and the ranking row that the egg windows build on, and a late handler for prizes
 * whose window is gone. An egg sends its own opening request; its window later calls playMc() with
 * the answer. A row is always reset before it is filled, and it leaves the drawing of the place to
 * its subclass.
 */
#include "ui/panel/newEggs/openEggItems.h"

#include "data/eggRank.h"
#include "manager/link/linkWorld.h"
#include "net/serviceManager.h"
#include "ui/common/autoTip.h"
#include "ui/common/rewards.h"
#include "ui/kit/replyTo.h"
#include "ui/kit/sequence.h"

namespace {

constexpr double REST = 28;  // where an egg lies

// With either window open nothing is shown here, which avoids presenting the same prizes twice:
// that window's own handler is left to do it.
void showLate(const GC_Act_OpenEggs_TriggerMessage& won) {  // he has closed the window meanwhile
    constexpr uint32_t NEW_EGGS = 443, HERO_TRAIN = 473;
    if (!isOpen(NEW_EGGS) && !isOpen(HERO_TRAIN)) showRewards(won.prizes);
}
const GoOnReply<&showLate> onLate;

}  // namespace

OpenEggItem::OpenEggItem(std::string_view dress, int number) {
    inset({0, 0, 144, 330});
    _egg = picture(substitute("{0}_egg{1}", {dress, number}), {17, REST}, {110, 130});
    // The order of the counts fixes the order of _prices: index 0 is the price of one, index 1
    // that of ten. Buttons start at 180 and 250, and each price lies 36 below its button's top, at
    // 216 and 286.
    for (const int count : {1, 10}) {
        const double top = count == 1 ? 180 : 250;
        button({.at = {23, top}, .background = ButtonUtil::BigYellow, .label = count == 1 ? "Mở 1 lần" : "Mở 10 lần"},
               [number, count] {
                   send(CG_Act_OpenEggs_TriggerMessage{number, count});
               });
        _prices.push_back(text({.at = {0, top + 36}, .width = 144, .color = Ink::gold, .align = "center"}));
    }
    // An egg stays hidden until updata() brings its prices.
    clear();
}

void OpenEggItem::updata(const OpenEggOffer& egg) {
    _prices[0]->mytext(substitute("{0} Vàng", {egg.price}));
    _prices[1]->mytext(substitute("{0} Vàng", {egg.priceOfTen}));
    visible = true;
}

// The steps run in order: the egg rises by 18, from 28 to 10, then falls back with a bounce, then
// the points are told, and last the prizes are shown. The text is built beforehand, so the run
// doesn't depend on the message still existing.
void OpenEggItem::playMc(const GC_Act_OpenEggs_TriggerMessage& won, Call showPrizes) {
    const std::string points = substitute("Nhận {0} điểm, hiện có {1} điểm", {won.pointsWon, won.points});
    play(wholeRun(), {moving(*_egg, 0.15, {.y = REST - 18}), moving(*_egg, 0.35, {.y = REST, .ease = ease::bounceOut}),
                      [points] { AutoTip::addItem(points); }, std::move(showPrizes)});
}

void OpenEggItem::clear() {
    visible = false;
    _egg->y = REST;
}

OpenEggRankItem::OpenEggRankItem(std::string_view dress) : _dress(dress) {
    _bg = picture(_dress + "_item2", {}, {260, 46});
    _place = put(make<View>(), {});
    _name = text({.at = {50, 4}, .color = Ink::gold});
    _score = text({.at = {50, 23}});
    _prize = put(make<PrizeItem>(PrizeItem::Handler(), CellKeys{_dress + "_slot1", ""}), {214, 4});
    _prize->setIconScale(0.3);
    _prize->nameTextField()->visible = _prize->numTxt()->visible = false;
}

void OpenEggRankItem::update(const OpenEggRankLine& line) {
    // Needed because the steps below only add: without it a row that went from rank 2 to rank 8
    // would keep the picture of the first three and its old place number.
    clear();
    if (line.rank <= 3) _bg->show(_dress + "_item1");
    showPlace(*_place, line.rank);
    _name->mytext(line.name);
    _score->mytext("积分:" + std::to_string(line.score));
    // The row is null if the line carries no prize or the table has no entry for this rank. The
    // prize cell is then hidden and not filled.
    const auto* const row = line.withPrize ? newEggsData().find(line.rank) : nullptr;
    _prize->visible = row;
    if (row) _prize->update(Prize{Prize::GIFT_BOX, row->giftId, 1});
}

void OpenEggRankItem::clear() {
    _bg->show(_dress + "_item2");
    _place->removeChildren();
    _name->mytext("");
    _score->mytext("");
    _prize->clear();
    _prize->visible = false;
}
