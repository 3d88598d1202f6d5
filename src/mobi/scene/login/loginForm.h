/*
 * Declares the login form, which keeps the server list in step with its drop-down box and carries
 * each attempt as a Login until its answer arrives.
 */
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "mobi/scene/login/startForm.h"

class ComboBox;
class ScrollBar;

// E-mail, password and game server.
class LoginForm final : public StartForm {
public:
    LoginForm();

private:
    void shown() override;
    void buildServerBox();
    void onGetServerListComplete(const std::string& list);
    void onLogin();
    void showLatePass();

    struct Server {
        std::string id, label;
    };
    struct Login {
        std::string email, pass;
        Server server;
    };
    const Server& chosen() const;
    void onLoginResponse(const Login& sent, const std::optional<std::string>&);
    static void remember(const Login&);

    Ref<GameTextField> _email, _pass;
    Ref<ComboBox> _server;
    Ref<ScrollBar> _serverScroll;
    // Row 0 stays in front of the fetched servers, so the list is never empty and chosen can fall
    // back on it.
    std::vector<Server> _servers{{"-1", "--Chọn máy chủ--"}};
    bool _hasButton = false;  // it comes with the first list
};
