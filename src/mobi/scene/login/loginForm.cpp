/*
 * Logs the player in on a game server that he picks from a list fetched from the login service.
 * The constructor fills the fields from LocalConfig, shown asks for the list, and the first list
 * to arrive brings the login button. onLogin sends a copy of what was entered, and the same copy
 * comes back with the answer, to be stored once the service accepts it. From there the way leads
 * into the game through LoadingScene, or to CharForm when a character has to be made first.
 */
#include "mobi/scene/login/loginForm.h"

#include "base/digest.h"
#include "base/number.h"
#include "base/utf8.h"
#include "base/xml.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/views/component/comboBox.h"
#include "com/zolt/views/component/scrollBar.h"
#include "data/row.h"
#include "mobi/global/localConfig.h"
#include "mobi/scene/loadingScene.h"
#include "mobi/scene/login/charForm.h"
#include "mobi/scene/loginScene.h"
#include "mobi/scene/startLoader.h"
#include "ui/component/gameTextField.h"

namespace {

constexpr const char* COMBORES[] = {
    "button_comboBox",           "button_scrollBar_default",     "button_scrollBar_down",
    "button_scrollBar_over",     "button_scrollDownBtn_default", "button_scrollDownBtn_down",
    "button_scrollDownBtn_over", "button_scrollUpBtn_default",   "button_scrollUpBtn_down",
    "button_scrollUpBtn_over"};

// Digits alone count, so an empty id, or one with a sign or a space, is refused.
bool isNumber(const std::string& text) { return !text.empty() && text.find_first_not_of("0123456789") == text.npos; }

}  // namespace

LoginForm::LoginForm() : StartForm("Đăng nhập Game", [this] { goTo(startScreen<LoginScene>()); }) {
    const auto& email = LocalConfig.lastLoginEmail;
    const auto& pass = LocalConfig.lastLoginPass;
    _email = labelledField("Email", email.empty() ? ANY_EMAIL : email, 50);
    _pass = labelledField("Mật khẩu", pass.empty() ? ANY_PASS : pass, 30, true);
    const double top = addLabel("Máy chủ");
    _error = text({.at = {ELEMENT_X, formBottom() - 10, elementWidth(), 30}, .size = FONT_SIZE, .colour = RED},
                  "Đang tải danh sách máy chủ...");
    buildServerBox();
    if (_server) _server->moveTo({ELEMENT_X, top});
    // The stored password can turn up after the form was built; this callback then puts it into
    // the field.
    LocalConfig.passFound = [this] { showLatePass(); };
}

void LoginForm::showLatePass() {
    // Anything but the starting text is the player's own typing and must stay.
    if (_pass->text() != ANY_PASS) return;
    _pass->text(LocalConfig.lastLoginPass);
    _pass->select(0, static_cast<int>(utf8::length(_pass->text())));  // he may be about to type
}

void LoginForm::buildServerBox() {
    // The skins go into the cache under their bare names before the two widgets are made. If one
    // is missing, _server stays null, and shown then asks for no list.
    for (const char* name : COMBORES) {
        const auto skin = shipped("assets/button/" + std::string(name) + ".png");
        if (!skin) return;
        ResourceManager::addBitmapDataToCache(name, skin);
    }
    _serverScroll = make<ScrollBar>();
    _server = make<ComboBox>(elementWidth(), ELEMENT_HEIGHT, 30, _serverScroll);
    for (const auto& arrow : {_serverScroll->upBtn, _serverScroll->downBtn}) arrow->x -= 3;
    _server->verticalGap(1);
    _server->setBgColor(0x1A1816, 0x1A1816);
    addChild(_server);
}

// Asked for again whenever the form comes back without a list: another request may have taken the place of the first.
void LoginForm::shown() {
    // The placeholder is always there, so a size of 1 means that no server has come in yet.
    if (!_server || _servers.size() > 1) return;
    askWebService("game/getServerList", {{"agent", LocalConfig.APP_ID}}, [this](const auto& list) {
        if (list) onGetServerListComplete(*list);
    });
}

// A line "3:Alpha" becomes the id "3" with the label "[s3] Alpha". Lines without a ":" or without
// a plain number in front are skipped, and parts after the second are ignored.
void LoginForm::onGetServerListComplete(const std::string& list) {
    _error->text("");
    int remembered = 0;
    for (std::string line : splitText(list, "\n")) {
        if (line.ends_with('\r')) line.pop_back();
        const auto parts = splitText(line, ":");
        if (parts.size() < 2 || !isNumber(parts[0])) continue;
        // Taken before the push, the size is the index that this server is about to get. Without a
        // match 0 remains, the placeholder.
        if (toInt(parts[0]) == LocalConfig.lastLoginServer) remembered = static_cast<int>(_servers.size());
        _servers.push_back({parts[0], "[s" + parts[0] + "] " + parts[1]});
    }
    std::vector<std::string> labels;
    // One label for each entry in the same order, since chosen uses the selected row as an index
    // into _servers. Labels are markup, so a "<" in a server's name has to be escaped.
    for (const auto& server : _servers)
        labels.push_back("<font size='" + std::to_string(FIELD_FONT_SIZE) + "'>" + xmlEscaped(server.label) +
                         "</font>");
    _server->rowCount(std::min(static_cast<int>(labels.size()), 4));
    _server->dataProvider(std::move(labels));
    _server->selectedIndex(remembered);
    _serverScroll->bar->x -= 3;  // in line with its arrows: new rows put it back
    // A list without a usable server leaves the placeholder alone, so shown asks again and this
    // runs a second time; the button must not be added twice.
    if (std::exchange(_hasButton, true)) return;
    // Loaded here for its height: a picture 60 high puts the button's top 80 above the lower edge,
    // which leaves 20 free.
    if (const auto picture = shipped("assets/loginForm/login.png"))
        submitButton("assets/loginForm/login.png", Global.GAME_HEIGHT - 20 - picture->height(), [this] { onLogin(); });
}

const LoginForm::Server& LoginForm::chosen() const {
    // A negative index, with nothing selected, counts as the placeholder.
    return _servers[static_cast<size_t>(std::max(_server->selectedIndex(), 0))];
}

void LoginForm::onLogin() {
    waiting(true);
    const Login login{_email->text(), _pass->text(), chosen()};  // the fields may say something else by the answer
    askWebService("game/login",
                  {{"email", base64(login.email)},
                   {"pass", base64(login.pass)},
                   {"server", base64(login.server.id)},
                   {"agent", LocalConfig.APP_ID}},
                  [this, login](const auto& reply) { onLoginResponse(login, reply); });
}

void LoginForm::onLoginResponse(const Login& sent, const std::optional<std::string>& text) {
    waiting(false);
    const auto reply = WebReply::parse(text, {WebReply::Success, WebReply::Create, WebReply::Error});
    if (reply.kind == WebReply::Error) return showAnswer(reply);
    // A "create" answer has accepted the login too, so both kinds are stored.
    remember(sent);
    if (reply.kind == WebReply::Success) {
        auto& loading = startScreen<LoadingScene>();
        goTo(loading);
        loading.loadGame(splitText(reply.text, "&"));
        return;
    }
    auto ticket = splitText(reply.text, ";");
    // The ticket reads "time;uid;token". Missing parts become empty and surplus ones are dropped,
    // so the three indexes below exist.
    ticket.resize(3);
    auto& form = startScreen<CharForm>();
    form.setInfo({.time = ticket[0],
                  .uid = ticket[1],
                  .token = ticket[2],
                  .serverId = sent.server.id,
                  .serverName = sent.server.label});
    goTo(form);
}

void LoginForm::remember(const Login& login) {
    LocalConfig.lastLoginEmail = login.email;
    LocalConfig.lastLoginPass = login.pass;
    LocalConfig.lastLoginServer = toInt(login.server.id);
    LocalConfig.save();
}
