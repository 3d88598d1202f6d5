#pragma once
#include "net/wire/message.h"

// A guild as both guild wars list it.
struct WarGuild {
    int32_t guildId = 0, serverId = 0;
    std::string name{};
    int32_t level = 0, memberNum = 0;
    void fields(Fields& f) { f(guildId, serverId, name, level, memberNum); }
};
template <int Type>
struct WarGuilds {
    static constexpr int type = Type;
    std::vector<WarGuild> guilds{};
    void fields(Fields& f) { f(guilds); }
};
