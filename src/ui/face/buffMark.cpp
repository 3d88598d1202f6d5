/*
 * Shows a mark with a countdown while a buff runs; each reply about it goes through showBuff() to
 * showBuffInfo(), and the mark hides itself when the time is over.
 */
#include "ui/face/buffMark.h"

#include "data/returningPlayer.h"
#include "net/message/backBuff.h"
#include "net/reply.h"
#include "ui/kit/shell.h"
#include "util/textStyle.h"

BuffMark::BuffMark() {
    visible = false;
    const auto frame = picture("button_buffBtn"), word = picture("word_buffWord");
    word->moveTo({(frame->width() - word->width()) / 2, (frame->height() - word->height()) / 2});
    _left->defaultTextFormat(TextStyle::getTextFormat(0xffffff, 11, true, "center"));
    _left->width(std::max(frame->width(), 60.0));
    put(_left, {0, frame->height()});
}

void BuffMark::showBuffInfo(int buffId, int seconds) {
    // Such a reply changes nothing: a mark already shown keeps its countdown.
    if (!buffId || seconds <= 0) return;
    visible = true;
    const auto* const buff = backBuffData().find(buffId);
    // An id unknown to the data still shows the mark, with an empty hover text.
    tooltip(*this, buff ? buff->des : "", 150);
    _left->countDown(seconds, [this] { visible = false; });
}

namespace {
void showBuff(const GC_GET_BACKBUFF_STATEMessage& buff) { shell<BuffMark>().showBuffInfo(buff.buffId, buff.seconds); }
const OnReply<&showBuff> onBuff;
}  // namespace
