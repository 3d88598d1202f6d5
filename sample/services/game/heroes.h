#pragma once
#include <utility>

#include "net/message/heroList.h"

// The player's heroes, and of which kind each is.
struct Heroes {
    static constexpr const char* name = "heroes";
    static constexpr int32_t VETERAN = 100;  // the level of a veteran's best

    static constexpr int32_t UPGRADED = 1'000'000;  // more than its table's has the code of a hero in his highest form
    static int32_t tableCode(int32_t heroCode) { return heroCode % UPGRADED; }

    struct Hero : HeroBean {
        int32_t kind = 1;  // 1 bow, 2 gun, 3 magic, 4 arms: also the number of its first tower
        void fields(Fields& f) {
            HeroBean::fields(f);
            f(kind);
        }
    };
    std::vector<Hero> all{of(1, 101001, 1), of(2, 102001, 2), of(3, 103001, 3), of(4, 104001, 4), of(5, 101002, 1)};

    const Hero* find(const Long& id) const {
        const auto found = std::ranges::find(all, id, &Hero::heroId);
        return found == all.end() ? nullptr : &*found;
    }
    std::vector<Long> lineUp() const {  // for fights between heroes, in its order
        std::vector<Long> ids;
        for (int32_t place = 1; place <= int32_t(all.size()); ++place)
            for (const Hero& hero : all)
                if (hero.pvpState == place) ids.push_back(hero.heroId);
        return ids;
    }
    Hero* find(const Long& id) { return const_cast<Hero*>(std::as_const(*this).find(id)); }
    Hero& add(int32_t code, int32_t level = 1);
    void addVeterans();  // of every grade, with some to spare as material

    int32_t places = 0, addedPlaces = 0, lastId = 100;  // places: see heroPlaces()
    std::vector<HeroSkinBean> skins;                    // that are worn
    std::vector<int32_t> met;                           // see heroesEverOwned()
    void fields(Fields& f) { f(all, places, addedPlaces, lastId, skins, met); }

private:
    static Hero of(int64_t id, int32_t code, int32_t kind) {
        Hero hero;
        hero.heroId = Long::of(id);
        hero.heroCode = code;
        hero.kind = kind;
        hero.level = 10;
        hero.pvpState = id <= 3 ? int32_t(id) : 0;
        return hero;
    }
};

struct Player;
struct PvpPet;
struct Visit;
int32_t heroPlaces(Player&);  // without those added; as many as the VIP level grants, if no order says otherwise
void tellHeroes(Visit&);      // the whole roster
const std::vector<int32_t>& heroesEverOwned(Player&);  // their codes, also of those who have risen or gone since
PvpPet petOf(Player&);                                 // as it goes along into duels
enum class Figure { ATTACK = 1, SPEED, HP, RANGE };
void strengthen(HeroBean&, Figure, int32_t gain);
void strengthen(HeroBean&, int32_t bonus);  // of an artifact or a beast
HeroBean strengthened(Player&, HeroBean);   // by all of these:
void strengthenByGuild(Player&, HeroBean&);
void strengthenByForm(Player&, HeroBean&);  // his highest one, and his heavenly book
void strengthenByPet(Player&, HeroBean&);
void strengthenByArtifact(Player&, HeroBean&);
void strengthenByBeast(Player&, HeroBean&);
void removeHero(Player&, Long heroId);  // from the roster and his towers; his gear and his horse are free again
