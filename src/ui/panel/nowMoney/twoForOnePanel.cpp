/*
 * Drives the one button of a two-for-one window from the server's phase and the state that goes
 * with it. updata() stores what act() will need, lets the subclass draw the offer, and then looks
 * up the button's face in a table. A click buys in the first phase, claims in the last and does
 * nothing while waiting.
 */
#include "ui/panel/nowMoney/twoForOnePanel.h"

#include "ui/kit/buyShopRow.h"
#include "ui/kit/window.h"

namespace {

using Offer = GC_TWOFORONE_OPENMessage;

enum Word { BUY, CLAIM, CLAIMED };
struct Face {
    int phase, state;
    bool enabled;
    Word word;
};
// A pair of phase and state that is not listed leaves the button as it was. For example, WAITING
// with state 2 shows the claim word on a disabled button, and CLAIMING with state 2 enables it.
constexpr Face FACES[]{{Offer::BUYING, 0, false, BUY},    {Offer::BUYING, 1, true, BUY},
                       {Offer::BUYING, 2, false, CLAIM},  {Offer::WAITING, 1, false, BUY},
                       {Offer::WAITING, 2, false, CLAIM}, {Offer::CLAIMING, 1, false, CLAIM},
                       {Offer::CLAIMING, 2, true, CLAIM}, {Offer::CLAIMING, 3, false, CLAIMED}};

// The offer carries a separate state for each phase, and only the one of the current phase counts.
// A phase other than BUYING or WAITING reads claimState.
int stateOf(const Offer& offer) {
    if (offer.phase == Offer::BUYING) return offer.buyState;
    return offer.phase == Offer::WAITING ? offer.waitState : offer.claimState;
}

const ReplyTo<&TwoForOnePanel::updata> onOffer;
const ReplyTo<&TwoForOnePanel::receiveSuccess> onClaimed;

}  // namespace

void TwoForOnePanel::addActionButton(Point at, std::string_view background) {
    _action = untilTold(button({at, _words.buy, background}, [this] { act(); }));
}

void TwoForOnePanel::updata(const Offer& offer) {
    _buyShopId = offer.pack.shopId;
    _timeState = offer.phase;
    showOffer(offer);
    for (const Face& face : FACES) {
        if (face.phase != offer.phase || face.state != stateOf(offer)) continue;
        // A buying face is enabled only if the shop has the row; claiming doesn't depend on the
        // shop.
        _action->enable(face.enabled && (face.word != BUY || isShopRow(_buyShopId)));
        _action->setIcon2(std::array{_words.buy, _words.claim, _words.claimed}[face.word]);
    }
}

// Puts the button into its claimed look at once, without a new offer.
void TwoForOnePanel::receiveSuccess(const GC_TWOFORONE_AWARDMessage&) {
    AutoTip::claimed();
    _action->enable(false);
    _action->setIcon2("word_haveReceive");
}

// Uses the phase of the last offer. Buying closes the window, while claiming leaves it open for
// receiveSuccess() to update.
void TwoForOnePanel::act() {
    if (_timeState == Offer::CLAIMING) send(CG_TWOFORONE_AWARDMessage{});
    if (_timeState != Offer::BUYING) return;
    buyShopRow(_buyShopId);
    closePanel();
}
