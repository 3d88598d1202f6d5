#pragma once
#include <optional>
#include <string>

#include "base/life.h"
#include "mobi/scene/login/startForm.h"

// A new account, behind a picture of letters that only a person reads.
class RegisterForm final : public StartForm {
public:
    RegisterForm();

private:
    void shown() override;
    void onGetCaptchaCookieComplete(const std::string& cookie);
    void showCaptcha(std::span<const uint8_t> file);
    void onRegister();
    struct Account {
        std::string email, pass;
    };
    void onRegisterResponse(const Account& sent, const std::optional<std::string>&);

    Ref<GameTextField> _email, _pass, _captcha;
    Ref<Bitmap> _captchaImg;
    std::string _cookie;
    Life _captchaLoader;
};
