/*
 * Sorts five kinds of server news onto three message strips. Each public method takes one kind and
 * passes its lines, with a colour, to the shared call function. Players, activities and awards
 * share _radioMsg and differ there only in colour; barrage lines go to _newHorn and system lines
 * to the wide _upMsg.
 */
#include "ui/face/hornStrips.h"

#include "com/zolt/global/global.h"
#include "globals/platformParam.h"
#include "runtime/html.h"
#include "ui/kit/replyTo.h"
#include "util/stringUtil.h"

namespace {

constexpr RadioLook WIDE{.width = 590, .height = 30, .size = 20};

// The upper edge is full of icons, so it runs above the other strips, or above the chat window where there is one.
double wideTop() { return PlatformParam.device == PlatformParam.D_MOBI ? 444 : 386; }

// Name and text are escaped before the colour tags go round them; done the other way, the tags
// themselves would show as words. An empty name also drops the colon, so the line is the bare
// text.
void call(RadioMsg& strip, const std::vector<HornLine>& lines, std::string_view colour) {
    for (const auto& [name, text] : lines) {
        const std::string caller = name.empty() ? "" : "<font color='#FEEF00'>" + escapeHtml(name) + "</font>: ";
        strip.addMsg(caller + StringUtil::setColor(escapeHtml(text), colour));
    }
}

}  // namespace

HornStrips::HornStrips() : _upMsg(make<RadioMsg>(WIDE)), _radioMsg(make<RadioMsg>()), _newHorn(make<RadioMsg>()) {
    mouseEnabled = false;
    // Centred across the stage: on a width of 1000 it starts at (1000 - 590) / 2 = 205.
    put(_upMsg, {(Global.GAME_WIDTH() - WIDE.width) / 2, wideTop()});
    put(_radioMsg, {72, 506});
    put(_newHorn, {72, 478});
}

void HornStrips::callPlayers(const GC_Get_Horn_ListMessage& news) { call(*_radioMsg, news.lines, "#FFFFFF"); }
void HornStrips::callBarrage(const GC_Get_Barrage_Horn_ListMessage& news) { call(*_newHorn, news.lines, "#7FE0FF"); }
void HornStrips::callActivities(const GC_Activity_Horn_ListMessage& news) { call(*_radioMsg, news.lines, "#9CF08C"); }
void HornStrips::callSystem(const GC_Sys_Horn_ListMessage& news) { call(*_upMsg, news.lines, "#FFD24A"); }
void HornStrips::callAwards(const GC_Egg_PublicAwardMessage& news) { call(*_radioMsg, news.lines, "#FFB0E0"); }

namespace {
// These name the methods from outside the class, so the methods have to stay public.
const ReplyTo<&HornStrips::callPlayers> onPlayers;
const ReplyTo<&HornStrips::callBarrage> onBarrage;
const ReplyTo<&HornStrips::callActivities> onActivities;
const ReplyTo<&HornStrips::callSystem> onSystem;
const ReplyTo<&HornStrips::callAwards> onAwards;
}  // namespace
