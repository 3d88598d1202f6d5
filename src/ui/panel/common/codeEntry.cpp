/*
 * Lays out a caption, an input field and a button that hands the trimmed text to the callback
 * given at construction. Sending is separate: the owner passes the code to redeem together with
 * the activity it belongs to.
 */
#include "ui/panel/common/codeEntry.h"

#include "base/lang.h"
#include "net/httpServerManager.h"
#include "net/message/side.h"
#include "ui/component/inputTxt.h"
#include "util/stringUtil.h"

CodeEntry::CodeEntry(std::function<void(const std::string&)> entered) {
    text({.at = {0, 4}, .color = Ink::label, .size = 13})->mytext(getString("cdk_title"));
    _code = put(make<InputTxt>(InputLook{.maxChars = 50, .allowed = "A-Z a-z 0-9", .width = 210}), {92, 2});
    button({.at = {312, 0}, .word = "qqCdk_label", .id = 3},
           [this, entered = std::move(entered)] { entered(StringUtil::trim(_code->text())); });
}
// Defined here because the header only declares InputTxt, and destroying its reference needs the
// complete type.
CodeEntry::~CodeEntry() = default;

void CodeEntry::clear() { _code->text(""); }

void CodeEntry::redeem(const std::string& code, const std::string& activity) {
    if (code.empty() || activity.empty()) return;
    unprompted([&] { HttpServerManager::getInstance().setMsg({SideKind::GIFT_CODE, code, activity}); });
}
