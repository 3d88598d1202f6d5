/*
 * Sends the day's punch and shows the prize for a run of days. Both requests ask for the punch
 * info afterwards, so the claim button changes when that reply reaches update.
 */
#include "ui/panel/punchIn/punchPrize.h"

#include "data/gift.h"
#include "net/message/punchIn.h"
#include "net/serviceManager.h"
#include "ui/common/session.h"
#include "ui/panel/common/prizeItem.h"

// The answer may be a result alone.
void punchIn(int32_t day) { Session::sendThenAsk(CG_DO_PUNCHMessage{day}, CG_PUNCH_INFOMessage{}); }

PunchPrize::PunchPrize(std::string_view background, std::string_view notYetWord) : _notYetWord(notYetWord) {
    _gift = put(make<PrizeItem>(PrizeItem::Handler{}, CellKeys{background, ""}), {});
    _gift->setIconScale(0.8);
    _gift->nameTextField()->removeFromParent();
    _claim = button({{84, 14}, "activity_btnGetWord", ButtonUtil::BigActBtn, 100},
                    [] { Session::sendThenAsk(CG_GET_PUNCH_REWARDMessage{}, CG_PUNCH_INFOMessage{}); });
}

void PunchPrize::update(int giftId, int state) {
    using Punch = GC_PUNCH_INFOMessage;
    if (gifBoxData().has(giftId)) _gift->update(Prize{Prize::GIFT_BOX, giftId, 0});
    // From here on the state lies between READY and NOT_YET, so whatever is neither READY nor
    // TAKEN takes the panel's own word.
    if (state < Punch::READY || state > Punch::NOT_YET) return;
    _claim->enable(state == Punch::READY);
    _claim->setIcon2(state == Punch::READY   ? "activity_big_getRightNow"
                     : state == Punch::TAKEN ? "activity_big_alreadyGet"
                                             : _notYetWord);
}
