/*
 * Lays out the title screen: background, logo, version line and two buttons that open the login
 * and register forms.
 */
#include "mobi/scene/loginScene.h"

#include "com/zolt/global/global.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/login/loginForm.h"
#include "mobi/scene/login/registerForm.h"

LoginScene::LoginScene() : StartScreen(0) {
    const double width = Global.GAME_WIDTH(), height = Global.GAME_HEIGHT;
    const auto background = picture("assets/login/login_bg.jpg");
    // Without its background the screen stays empty, buttons included.
    if (!background) return;
    background->resize(width, height);
    if (const auto logo = picture("assets/login/logo.png")) logo->moveTo({centred(logo->width()), 40});
    text({.at = {0, height - 26, width - 10, 24}, .size = 16, .colour = 0x00FFFF, .align = "right"},
         "Phiên bản: " + LocalConfig.getFullPatchVersion(LocalConfig.patchVer));
    // The tops lie 202 and 101 above the lower edge, so the buttons follow each other at a
    // distance of 101.
    button("assets/login/bt_login.png", "assets/login/bt_login_hover.png", height - 202,
           [this] { goTo(startScreen<LoginForm>()); });
    button("assets/login/bt_register.png", "assets/login/bt_register_hover.png", height - 101,
           [this] { goTo(startScreen<RegisterForm>()); });
}
