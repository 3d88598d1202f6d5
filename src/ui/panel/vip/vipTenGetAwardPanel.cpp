/*
 * Shows one of two pictures depending on whether the player has reached VIP 10, beside a button
 * that opens another destination and closes the panel. initChildUI leaves that picture empty, and
 * show chooses it.
 */
#include "globals/userData.h"
#include "manager/link/platform.h"
#include "ui/kit/window.h"

namespace {

class VipTenGetAwardPanel final : public BasePanel, public Shows<> {
public:
    VipTenGetAwardPanel() : BasePanel({.panelId = 251, .size = {520, 340}, .picture = "vipTen_bg"}) {}

    void show() override {
        constexpr double LEFT = 25, COLUMN = 230;
        _level->show(UserData.vipLv() >= 10 ? "vipTen_qqNum_1" : "vipTen_qqNum_0");
        // Measured after the new picture is set. A width of 150 gives 25 + (230 - 150) / 2 = 65.
        _level->x = LEFT + (COLUMN - _level->width()) / 2;
    }

private:
    void initChildUI() override {
        centreAcross(*picture("vipTen_title", {0, -50}));
        picture("vipTen_img", {280, 40}, {210, 270});
        _level = picture("", {0, 110});
        button({{85, 240}, "vipTen_btnIcon", "vipTen_btn"}, [this] {
            LinkManager::toVirtual();
            closePanel();
        });
    }

    Ref<Image> _level;
};
const PanelEntry<VipTenGetAwardPanel> entry{"vipTenGetAwardPanel"};

}  // namespace
