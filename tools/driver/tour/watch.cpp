/*
 * Takes over the client's log and the network's error tips while a Watch lives, and sorts what
 * passes by the words in it. hear files a line as a fault, as a sign that a window has not been
 * built, or as a request that went out. tell then hands the findings to the report.
 */
#include "watch.h"

#include <algorithm>

#include "base/debugLog.h"
#include "net/networkView.h"
#include "ui/common/errorTip.h"

namespace {

using Words = std::initializer_list<std::string_view>;
const Words NEVER_RIGHT{"no text: ",
                        "no picture: ",
                        "no clip: ",
                        "no file: ",
                        "was not handled to its end",
                        "does not show what it is given"};
// Lines like these are expected once trouble has been ordered, so they count as faults only while
// _isTroubled is false.
const Words BAD_REPLY{"Nothing reads ", "has no fields yet", "No reply ", "No service "};
const Words UNBUILT{"does not exist yet", "is not there to be filled"};
constexpr std::string_view SENT = "发送消息：";

bool hasAny(std::string_view line, Words words) {
    return std::ranges::any_of(words, [&](std::string_view word) { return line.find(word) != line.npos; });
}

}  // namespace

Watch::Watch(bool isTroubled) : _isTroubled(isTroubled) {
    debugLog = [this](std::string_view line) { hear(line); };
    NetworkView.errorTip = [this](std::string_view text, int seconds) {
        // The tip is shown either way; only the record of it depends on _isTroubled.
        if (!_isTroubled) _faults.insert("error tip for a reply: \"" + std::string(text) + '"');
        ErrorTip::getInstance().alert(text, seconds);
    };
}

Watch::~Watch() {
    // Both hooks hold this, so they are replaced before the object goes. A later log line would
    // otherwise reach a dead Watch.
    debugLog = [](std::string_view) {};
    NetworkView.errorTip = [](std::string_view, int) {};
}

void Watch::hear(std::string_view line) {
    if (line.starts_with(SENT) && !hasAny(line, {"GetToken"})) hasAsked = true;
    if (hasAny(line, UNBUILT)) _unbuilt = line;
    if (hasAny(line, NEVER_RIGHT) || (!_isTroubled && hasAny(line, BAD_REPLY))) _faults.emplace(line);
}

void Watch::tell(const Report& report) {
    if (leadsNowhere()) return report.remark(_unbuilt);  // its art and its replies are missing with it
    // The exchange empties the set, so a fault is told once unless it is heard again. Within one
    // round the set folds equal lines into one.
    for (const auto& fault : std::exchange(_faults, {})) report.fault(fault);
}
