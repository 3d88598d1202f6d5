/*
 * Lets the player change his name for gold. The server's state message brings the present name and
 * the number of renames so far, from which the price of the next one is looked up. Confirming
 * sends the typed name, and the panel closes when the success reply arrives.
 */
#include "data/cost.h"
#include "net/message/lordGrowth.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/openOnReply.h"
#include "ui/kit/window.h"

namespace {

int renameCost(int number) {  // beyond the table, that of its last row
    if (const int* gold = renameGoldData().find(number)) return *gold;
    // With rows of 100 and 200 gold for numbers 1 and 2, number 5 costs 200. This relies on the
    // table being walked in rising order; an empty table gives 0.
    int last = 0;
    for (const int gold : renameGoldData()) last = gold;
    return last;
}

// Another name for the player, for gold.
class RenamePanel final : public BasePanel {
public:
    RenamePanel()
        : BasePanel(
              {.panelId = 266, .isMask = true, .size = {380, 250}, .picture = "rename_bg", .title = "rename_title"}) {}

    void updateData(const GC_OPEN_RENAME_PANALMessage& state) {
        _name->mytext(state.name);
        // The price is that of the coming rename: after two renames, the row for number 3 is read.
        _cost->mytext(std::to_string(renameCost(state.renames + 1)));
    }
    void renamed(const GC_CONFIRM_RENAMEMessage&) {
        AutoTip::addItem("Đổi tên thành công");
        closePanel();
    }
    void clear() override { _input->text(""); }

private:
    void initChildUI() override {
        text({.at = {40, 60}, .color = Ink::label})->mytext("Tên hiện tại:");
        _name = text({.at = {150, 60}, .bold = true});
        text({.at = {40, 102}, .color = Ink::label})->mytext("Tên mới:");
        _input = put(make<InputTxt>(InputLook{.maxChars = 16, .allowed = "^()<>{}|", .width = 190, .align = "left"}),
                     {150, 98});
        text({.at = {40, 144}, .color = Ink::label})->myHtmlText(getString("rename_goldDisc"));
        _cost = text({.at = {150, 144}, .color = Ink::gold, .bold = true});
        // Pressing this does not close the panel, so the typed name stays in the field until the
        // server has agreed.
        button({.at = {100, 192}, .word = "rename_sure"},
               [this] { send(CG_CONFIRM_RENAMEMessage{StringUtil::trim(_input->text())}); });
        button({.at = {214, 192}, .word = "rename_cancle"}, [this] { closePanel(); });
    }

    Ref<GameTextField> _name, _cost;
    Ref<InputTxt> _input;
};
const PanelEntry<RenamePanel> entry{"renamePanel"};
const OpenOnReply<&RenamePanel::updateData> onState;
const ReplyTo<&RenamePanel::renamed> onRenamed;

}  // namespace
