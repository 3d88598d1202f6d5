#pragma once
#include "net/wire/message.h"

// The dungeon of a campaign map: one battle in four levels. A stage is 100000 + map * 100 + level * 10.
struct CGDungeonInfoMessage {
    static constexpr int type = 10321;
    int32_t dungeonId = 0;
    void fields(Fields& f) { f(dungeonId); }
};
struct GCDungeonInfoMessage {
    static constexpr int type = 10322;
    struct Level {
        int32_t stars = 0;
        std::string tip;  // markup
        void fields(Fields& f) { f(stars, tip); }
    };
    int32_t mapId = 0, openNum = 0;  // levels that may be fought
    std::vector<Level> levels{};
    int32_t waitSeconds = 0;  // until the next battle
    void fields(Fields& f) { f(mapId, openNum, levels, waitSeconds); }
};

struct CG_Dungeon_Horn_ListMessage {  // who has won what there
    static constexpr int type = 10327;
    int32_t dungeonId = 0;
    void fields(Fields& f) { f(dungeonId); }
};
struct GC_Dungeon_Horn_ListMessage {
    static constexpr int type = 10328;
    struct News {
        std::string player;  // stands for "{0}" in the text
        std::string text;    // markup
        void fields(Fields& f) { f(player, text); }
    };
    std::vector<News> news{};
    void fields(Fields& f) { f(news); }
};

struct CGDungeonStartMessage {
    static constexpr int type = 10323;
    int32_t dungeonId = 0;
    void fields(Fields& f) { f(dungeonId); }
};
