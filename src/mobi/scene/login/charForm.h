#pragma once
#include <optional>
#include <string>
#include <vector>

#include "mobi/scene/login/startForm.h"

// The first character of an account on a server: one of ten pictures and a name.
class CharForm final : public StartForm {
public:
    CharForm();

    struct Info {  // who makes it, as the login service told, and where
        std::string time{}, uid{}, token{};
        std::string serverId{}, serverName{};
    };
    void setInfo(Info);

private:
    void buildGrid();
    void choose(int avatar);
    void onCreate();
    void onCreateResponse(const std::optional<std::string>&);

    struct Avatar {
        Ref<Container> box;
        Ref<Bitmap> image;
    };
    std::vector<Avatar> _avatars;  // empty when a picture is missing
    int _avatar = 0;
    Ref<GameTextField> _char;
    Info _info;
};
