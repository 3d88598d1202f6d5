#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "net/wire/message.h"

// What one character has done so far. Each feature keeps a record of its own here, described like a message; new fields
// go to its end, and old state files still read:
//
//   struct Farm {
//       static constexpr const char* name = "farm";
//       int32_t seeds = 0;
//       void fields(Fields& f) { f(seeds); }
//   };
//   auto& farm = player.record<Farm>();
class Records {
public:
    template <class Record>
    Record& record() {
        auto& open = _open[Record::name];
        if (!open) {
            open = std::make_unique<Held<Record>>();
            read(Record::name, *open);
        }
        return *static_cast<Record*>(open->data());
    }
    void fields(Fields&);

private:
    void read(const std::string& record, AnyMessage&) const;
    std::map<std::string, std::unique_ptr<AnyMessage>> _open;
    std::map<std::string, std::string> _closed;  // as they stand in the file
};

struct Player : Records {
    int32_t uid = 0, server = 0, account = 0;
    std::string name, avatar, ran;
    void fields(Fields& f) {
        f(uid, server, account, name, avatar, ran);
        Records::fields(f);
    }
};
inline Long uidOf(const Player& player) { return Long::of(int64_t(player.uid)); }  // as messages name him

struct Account {
    int32_t id = 0;
    std::string email, salt, hash;
    void fields(Fields& f) { f(id, email, salt, hash); }
};

// Everything that outlasts a restart of the services. What all players share is a record here: World.record<CityWar>().
struct WorldState : Records {
    std::vector<Account> accounts;
    std::vector<Player> players;
    int32_t newestUid = 0;

    Account* account(std::string_view email);
    Player* player(int32_t account, int32_t server);
    Player* player(std::string_view uid, std::string_view ran);  // null: not logged in
    Player* newest();                                            // who has logged in last; null: nobody yet
    void load();
    void save();  // writes only what changed
    std::vector<uint8_t> bytes();
    void restore(const std::vector<uint8_t>& bytes);
    void fields(Fields& f) {
        f(accounts, players, newestUid);
        Records::fields(f);
    }

private:
    std::vector<uint8_t> _saved;
};
inline WorldState World;
