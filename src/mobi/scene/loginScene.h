#pragma once
#include "mobi/scene/startScreen.h"

// The title screen, with the ways to the login and to a new account.
class LoginScene final : public StartScreen {
public:
    LoginScene();
};
