/*
 * Builds one of three small forms in show and, on confirming, sends the request to join or create
 * a team. Input passes through fault, which yields the key of an error text or an empty string.
 * The forms share TeamFightData.teamId: the number form writes it, and the password form joins the
 * team it already names.
 */
#include "base/utf8.h"
#include "globals/teamFightData.h"
#include "net/message/teamFight.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/window.h"
#include "ui/panel/battle3V3/teamOperations.h"

namespace {

constexpr size_t PASSWORD_LENGTH = 8;

// Asks for the password of a team, for its number, or for the password of a new one.
class Battle3V3PopPanel final : public BasePanel, public Shows<int> {
public:
    Battle3V3PopPanel()
        : BasePanel({.panelId = 257, .isPopType = true, .size = {360, 240}, .picture = "panel_smallBg"}) {}

    void show(int type) override {
        // Indexed by _type, so the order of the entries must follow the values of TeamPop.
        constexpr struct {
            std::string_view prompt, label, sure, other;
        } FORMS[]{{"33_tip27", "33_tip24", "battle33_sure", "battle33_cancel"},
                  {"33_tip28", "33_tip25", "battle33_find", "word_cancel"},
                  {"33_tip29", "33_tip24", "word_sure", "battle33_jump"}};
        // Keeps the index inside FORMS: a type beyond either end becomes the nearest form.
        _type = std::clamp<int>(type, TeamPop::PASSWORD, TeamPop::NEW_PASSWORD);
        const auto& form = FORMS[_type];
        const bool hasTwo = _type == TeamPop::NEW_PASSWORD;
        // Removes the former form and lets go of its fields, so _second is set only while the form
        // with two fields is open.
        clear();
        _content->stretched("panel_brown_bg", {12, 12, 13, 13}, {20, 24, 320, hasTwo ? 158.0 : 127.0});
        _content->text({.at = {36, 36}, .width = 288})->myHtmlText(getString(form.prompt));
        _first = addField(form.label, 98, _type != TeamPop::NUMBER);
        if (hasTwo) _second = addField("33_tip26", 134, true);
        const double y = hasTwo ? 192 : 172;
        _content->button({.at = {80, y}, .word = form.sure}, [this] { confirm(); });
        _content->button({.at = {202, y}, .word = form.other, .id = 1}, [this, hasTwo] {
            // On the form for a new password this button creates the team without one; on the
            // other two it just closes the panel.
            if (hasTwo) enterTeam(CG_Teamfight_CreateTeamMessage{});
            closePanel();
        });
    }
    void clear() override {
        _content->removeChildren();
        _first = _second = {};
    }

private:
    void initChildUI() override { _content = put(make<View>(), {}); }
    Ref<InputTxt> addField(std::string_view label, double y, bool masked) {
        _content->text({.at = {30, y + 3}, .width = 100, .color = Ink::label, .align = "right"})
            ->mytext(getString(label));
        const std::string prompt = masked ? getString("security_lock_please_input_password1") : "";
        // The unmasked field takes digits only, as confirm turns its text into a number. Eighteen
        // digits still fit into a signed 64-bit integer.
        const InputLook look{
            .maxChars = 18, .allowed = masked ? "" : "0123456789", .width = 180, .prompt = prompt, .password = masked};
        return _content->put(make<InputTxt>(look), {136, y});
    }

    std::string_view fault() const {
        const std::string typed = _first->text();
        if (_type == TeamPop::NUMBER) return typed.empty() ? "33_tip32" : "";
        if (_type == TeamPop::PASSWORD) return utf8::length(typed) < PASSWORD_LENGTH ? "33_tip31" : "";
        // A mismatch is reported before a wrong length: "abc" and "abd" give 33_tip30, while "abc"
        // typed twice gives 33_tip31. Lengths are counted in characters, not bytes.
        if (typed != _second->text()) return "33_tip30";
        return utf8::length(typed) != PASSWORD_LENGTH ? "33_tip31" : "";
    }
    void confirm() {
        // Returns without closing, so the player keeps what was typed and can correct it.
        if (!fault().empty()) return ErrorTip::getInstance().alert(getString(fault()));
        const std::string typed = _first->text();
        // Must be stored before the join message below reads it. A join by number is sent with an
        // empty password.
        if (_type == TeamPop::NUMBER) TeamFightData.teamId = Long::stringToLong(typed);
        if (_type == TeamPop::NEW_PASSWORD)
            enterTeam(CG_Teamfight_CreateTeamMessage{typed});
        else
            enterTeam(CG_Teamfight_JoinOneMessage{TeamFightData.teamId, _type == TeamPop::PASSWORD ? typed : ""});
        closePanel();
    }

    int _type = TeamPop::PASSWORD;
    Ref<View> _content;
    Ref<InputTxt> _first, _second;
};
const PanelEntry<Battle3V3PopPanel> entry{"battle3V3PopPanel"};

}  // namespace
