#pragma once
#include "base/prize.h"
#include "net/wire/message.h"

// The player's horses: the list, catching new ones, and who rides them.
struct HorseBean {
    Long id;
    int32_t code = 0, lv = 1, place = 0, starLv = 0, exp = 0;
    Long heroId;  // who rides it; zero: nobody
    void fields(Fields& f) { f(id, code, lv, place, starLv, exp, heroId); }
};

using CG_getHorseInfosMessage = Empty<6100>;
struct GC_getHorseInfosMessage {
    static constexpr int type = 6101;
    int32_t ftime = 0;  // seconds until one can be caught for nothing
    int32_t num = 0;    // catches left
    Long unused;
    std::vector<HorseBean> horses;
    void fields(Fields& f) { f(ftime, num, unused, horses); }
};

struct CG_freshHorseMessage {
    static constexpr int type = 6106;
    int32_t num = 1;  // 1 or 10
    void fields(Fields& f) { f(num); }
};
struct GC_freshHorseMessage {
    static constexpr int type = 6107;
    struct Caught {
        int32_t code = 0, horseNum = 0;
        void fields(Fields& f) { f(code, horseNum); }
    };
    int32_t num = 0;
    std::vector<Caught> horses;
    void fields(Fields& f) { f(num, horses); }
};

template <int Type>
struct HorseRide {
    static constexpr int type = Type;
    Long horseId, heroId;
    void fields(Fields& f) { f(horseId, heroId); }
};
using CG_On_HorseMessage = HorseRide<6108>;
using GC_On_HorseMessage = HorseRide<6109>;
using CG_Off_HorseMessage = HorseRide<6110>;
using GC_Off_HorseMessage = HorseRide<6111>;

// Growing a horse: by a level for other horses, or by a star for materials. Each result is the horse as it is now.
template <int Type>
struct OfHorse {
    static constexpr int type = Type;
    Long id;
    void fields(Fields& f) { f(id); }
};
template <int Type>
struct GrownHorse : HorseBean {
    static constexpr int type = Type;
};
struct CG_improveHorseMessage {
    static constexpr int type = 6102;
    Long id;
    std::vector<Long> used;
    void fields(Fields& f) { f(id, used); }
};
using GC_improveHorseMessage = GrownHorse<6103>;
struct CG_batch_improveHorseMessage {
    static constexpr int type = 6114;
    Long id;
    std::string qualities, codes;  // of the horses to use up, joined by ","
    void fields(Fields& f) { f(id, qualities, codes); }
};
using GC_batch_improveHorseMessage = GrownHorse<6115>;
using CG_horse_starMessage = OfHorse<6104>;
using GC_horse_starMessage = GrownHorse<6105>;
using CG_horse_star_fastMessage = OfHorse<6130>;  // with gold in place of materials
using GC_horse_star_fastMessage = GrownHorse<6131>;

using CG_HorseStar_Material_StatusMessage = OfHorse<6112>;
struct GC_HorseStar_Material_StatusMessage {  // what the player has of each material of the step
    static constexpr int type = 6113;
    std::vector<Prize> materials;
    void fields(Fields& f) { f(materials); }
};

struct CG_Horse_ExtendsMessage {
    static constexpr int type = 6137;
    enum Kind { star = 2, level = 3 };
    Long from, to;
    int32_t kind = star;
    void fields(Fields& f) { f(from, to, kind); }
};
using CG_Horse_ExtendsItemsNumMessage = Empty<6139>;
struct GC_Horse_ExtendsItemsNumMessage {  // items that pay for it
    static constexpr int type = 6140;
    int32_t num = 0;
    void fields(Fields& f) { f(num); }
};

struct GC_Horse_ExtendsMessage {  // one horse has passed on its level or its star
    static constexpr int type = 6138;
    struct Horse {
        Long id;
        int32_t lv = 1, exp = 0, code = 0, star = 0;
        void fields(Fields& f) { f(id, lv, exp, code, star); }
    };
    std::vector<Horse> horses;
    void fields(Fields& f) { f(horses); }
};

struct GC_Horse_ActMessage {  // marks on the ranch's buttons; comes by itself
    static constexpr int type = 6132;
    int32_t catching = 0, racing = 0;
    void fields(Fields& f) { f(catching, racing); }
};

// The temporary stable keeps horses that found no room, for a while.
struct CG_HorseBagMessage {
    static constexpr int type = 6133;
    int32_t page = 1;
    void fields(Fields& f) { f(page); }
};
struct GC_HorseBagMessage {  // ten pages
    static constexpr int type = 6134;
    struct Horse : HorseBean {
        int32_t time = 0;  // seconds that it still stays
        void fields(Fields& f) {
            HorseBean::fields(f);
            f(time);
        }
    };
    int32_t page = 1, pages = 1;  // the first of them, and how many there are in all
    std::vector<Horse> horses;
    void fields(Fields& f) { f(page, pages, horses); }
};
template <int Type>
struct StabledHorses {  // moved into the ranch
    static constexpr int type = Type;
    std::vector<Long> ids;
    void fields(Fields& f) { f(ids); }
};
using CG_getHorseFromBagMessage = StabledHorses<6135>;
using GC_getHorseFromBagMessage = StabledHorses<6136>;
