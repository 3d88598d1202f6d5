/*
 * Creates an account from an e-mail address, a password and the letters in a picture. Each time
 * the form is shown it first fetches a cookie and then the picture that belongs to it; onRegister
 * sends the letters with that same cookie, which ties the two together. After a success the new
 * account is stored in LocalConfig and the login form opens.
 */
#include "mobi/scene/login/registerForm.h"

#include "base/digest.h"
#include "com/zolt/global/global.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/login/loginForm.h"
#include "mobi/scene/loginScene.h"
#include "mobi/scene/startLoader.h"
#include "ui/component/gameTextField.h"

namespace {

constexpr const char* CAPTCHA = "captcha/image.php";
constexpr double LARGEST_WIDTH = 400, LARGEST_HEIGHT = 90;  // above the button

}  // namespace

RegisterForm::RegisterForm() : StartForm("Đăng Ký Thành Viên", [this] { goTo(startScreen<LoginScene>()); }) {
    _email = labelledField("Email", ANY_EMAIL, 50);
    _pass = labelledField("Mật khẩu", ANY_PASS, 30, true);
    _captcha = labelledField("Mã xác nhận", "", 30);
    // Right-aligned because the letter picture will take the left end of this strip; showCaptcha
    // then narrows the line to what is left.
    _error = text(
        {.at = {ELEMENT_X, formBottom() - 10, elementWidth(), 30}, .size = FONT_SIZE, .colour = RED, .align = "right"},
        "");
    if (const auto picture = shipped("assets/registerForm/register.png"))
        submitButton("assets/registerForm/register.png", Global.GAME_HEIGHT - 20 - picture->height(),
                     [this] { onRegister(); });
}

void RegisterForm::shown() {
    askWebService(CAPTCHA, {{"action", "genCookie"}}, [this](const auto& cookie) {
        if (cookie) onGetCaptchaCookieComplete(*cookie);
    });
}

void RegisterForm::onGetCaptchaCookieComplete(const std::string& cookie) {
    _cookie = cookie;
    // Ends an earlier picture request, whose late answer would show letters for a cookie no longer
    // in use.
    _captchaLoader.end();
    http::get(webAddress(CAPTCHA, {{"cookie", _cookie}}), _captchaLoader, [this](const http::Answer& answer) {
        if (answer.ok()) showCaptcha(answer.body);
    });
}

void RegisterForm::showCaptcha(std::span<const uint8_t> file) {
    const auto picture = Picture::fromFile({file.begin(), file.end()});
    // An unreadable file leaves the former picture in place.
    if (!picture) return;
    removeChild(_captchaImg);
    _captchaImg = make<Bitmap>(picture);
    // Shrinks to fit but does not enlarge: 800 by 120 gives the smallest of 1, 0.5 and 0.75, so it
    // is shown at 400 by 60.
    _captchaImg->scale(std::min({1.0, LARGEST_WIDTH / picture->width(), LARGEST_HEIGHT / picture->height()}));
    _captchaImg->moveTo({ELEMENT_X, formBottom() - 15});
    addChild(_captchaImg);
    // Beside a picture 200 wide the line starts at 200 + 200 + 10 = 410 and still ends at the
    // right edge of the fields.
    _error->x = _captchaImg->x + _captchaImg->width() + ELEMENT_GAP;
    _error->width(ELEMENT_X + elementWidth() - _error->x);
}

void RegisterForm::onRegister() {
    waiting(true);
    const Account account{_email->text(), _pass->text()};  // the fields may say something else by the answer
    askWebService("user/register",
                  {{"email", base64(account.email)},
                   {"pass", base64(account.pass)},
                   {"captcha", base64(_captcha->text())},
                   {"cookie", _cookie},
                   {"agent", LocalConfig.APP_ID}},
                  [this, account](const auto& reply) { onRegisterResponse(account, reply); });
}

void RegisterForm::onRegisterResponse(const Account& sent, const std::optional<std::string>& text) {
    waiting(false);
    const auto reply = WebReply::parse(text, {WebReply::Success, WebReply::Error});
    if (reply.kind == WebReply::Error) return showAnswer(reply);
    // Set before the login form is asked for, since its constructor fills the fields from these
    // values.
    LocalConfig.lastLoginEmail = sent.email;
    LocalConfig.lastLoginPass = sent.pass;
    LocalConfig.save();
    goTo(startScreen<LoginForm>());
}
