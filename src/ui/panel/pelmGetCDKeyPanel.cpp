/*
 * Displays one code handed over by whoever opens the panel, with a button that copies it and a few
 * lines on how to redeem it. The text field is the only place where the code is kept: show writes
 * it and the button reads it back.
 */
#include "runtime/machine.h"
#include "ui/kit/window.h"

namespace {

// A code for the edition for phones, to be copied.
class PelmGetCDKeyPanel final : public BasePanel, public Shows<std::string> {
public:
    PelmGetCDKeyPanel()
        : BasePanel({.panelId = 401,
                     .isMask = true,
                     .isPopType = true,
                     .size = {440, 290},
                     .picture = "PelmCDKey_bg3",
                     .title = "PelmCDKey_title"}) {}

    // The field is made in initChildUI, which therefore has to run before this.
    void show(std::string code) override { _code->mytext(code); }

private:
    void initChildUI() override {
        inset({30, 56, 260, 36});
        _code = text({.at = {30, 63}, .width = 260, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        button({.at = {302, 58}, .background = "PelmCDKey_copy"}, [this] {
            // The text is read at the click, so a code shown later in the same panel is the one
            // copied.
            machine().clipboard(_code->text());
            AutoTip::alert("复制成功");
        });
        text({.at = {30, 112}, .width = 380, .leading = 7})
            ->myHtmlText(
                "Bản di động của trò chơi đang mở thử nghiệm!<br>1. Hãy giữ kỹ mã vừa nhận.<br>"
                "2. Khi bản di động chính thức ra mắt, hãy đăng nhập vào đó.<br>"
                "3. Chạm vào ảnh đại diện của chúa công, tìm mục đổi mã và nhập mã.<br>"
                "4. Vàng sẽ được gửi qua thư trong trò chơi.");
    }
    Ref<GameTextField> _code;
};
const PanelEntry<PelmGetCDKeyPanel> entry{"pelmGetCDKeyPanel"};

}  // namespace
