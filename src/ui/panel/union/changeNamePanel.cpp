/*
 * Renames the guild for gold. The offer brings the present name and the price; rename() trims what
 * was entered, has the player confirm the price and sends the name with the guild's id. Once the
 * change is answered the window closes and the guild's data are asked for again. clear() takes the
 * price away, so an old one cannot be agreed to before a new offer has come.
 */
#include "globals/unionData.h"
#include "net/message/union.h"
#include "ui/common/errorTip.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "ui/panel/union/unionLook.h"

namespace {

class ChangeNamePanel final : public BasePanel {
public:
    ChangeNamePanel()
        : BasePanel(UnionLook::window(
              {.panelId = 371, .size = {360, 230}, .picture = "rename_bg2", .title = "rename_title2"})) {}

    void updateData(const GC_Alliance_RenameInfoMessage& offer) {
        _needGoldNum = offer.gold;
        _oldName->mytext(offer.name);
        _price->mytext(std::to_string(offer.gold));
    }
    void renamed(const GC_Alliance_RenameDoMessage&) {
        AutoTip::addItem("Đã đổi tên quân đoàn");
        closePanel();
        send(CG_Alliance_myInfoMessage{});
    }
    void clear() override {
        _needGoldNum = std::nullopt;
        _newName->text("");
    }

private:
    void initChildUI() override {
        text({.at = {30, 55}, .width = 90, .color = Ink::label, .align = "right"})->mytext("Tên hiện tại:");
        text({.at = {30, 93}, .width = 90, .color = Ink::label, .align = "right"})->mytext("Tên mới:");
        _oldName = text({.at = {130, 55}, .width = 180});
        _newName = put(make<InputTxt>(InputLook{.maxChars = 12,
                                                .allowed = "^()<>{}|",
                                                .width = 180,
                                                .align = "left",
                                                .background = "unionRedShop_txt_bg"}),
                       {128, 90});
        picture("rename_goldDisc", {30, 130}, {92, 20});
        _price = text({.at = {130, 131}, .color = Ink::gold});
        button({.at = {85, 178}, .word = "rename_sure", .background = UnionLook::SMALL}, [this] { rename(); });
        button({.at = {200, 178}, .word = "rename_cancle", .background = UnionLook::SMALL, .id = 1},
               [this] { closePanel(); });
    }

    void rename() {
        // Blanks at the ends are dropped before the check, so a name of nothing but spaces counts
        // as empty and brings the error tip.
        const std::string name = StringUtil::trim(_newName->text());
        if (name.empty()) return ErrorTip::getInstance().alert(getString("guildchangename1"));
        // The star reaches the optional inside the quote, and the test asks whether it holds a
        // value: a price of 0 passes, a missing one does not.
        if (!*_needGoldNum) return;  // nobody agrees to a price that has not come
        // The question is tied to this showing of the window and to the quoted price, both handed
        // over with it.
        confirmThen({shown, _needGoldNum}, substitute(getString("guildchangename"), {**_needGoldNum}),
                    CG_Alliance_RenameDoMessage{UnionData.unionId, name});
    }

    Quoted<std::optional<int>> _needGoldNum;
    Ref<GameTextField> _oldName, _price;
    Ref<InputTxt> _newName;
};
const PanelEntry<ChangeNamePanel> entry{"changeNamePanel"};
const ReplyTo<&ChangeNamePanel::updateData> onOffer;
const ReplyTo<&ChangeNamePanel::renamed> onRenamed;

}  // namespace
