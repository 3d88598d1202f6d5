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
class Player {
public:
    int32_t uid = 0, server = 0, account = 0;
    std::string name, avatar, ran;

    template <class Record>
    Record& record() {
        auto& open = _open[Record::name];
        if (!open) open = std::make_unique<Held<Record>>(), read(Record::name, *open);
        return *static_cast<Record*>(open->data());
    }
    void fields(Fields&);

private:
    void read(const std::string& record, AnyMessage&) const;
    std::map<std::string, std::unique_ptr<AnyMessage>> _open;
    std::map<std::string, std::string> _closed;  // as they stand in the file
};

struct Account {
    int32_t id = 0;
    std::string email, salt, hash;
    void fields(Fields& f) { f(id, email, salt, hash); }
};

// Everything that outlasts a restart of the services.
struct WorldState {
    std::vector<Account> accounts;
    std::vector<Player> players;

    Account* account(std::string_view email);
    Player* player(int32_t account, int32_t server);
    Player* player(std::string_view uid, std::string_view ran);  // null: not logged in
    void load();
    void save();  // writes only what changed
    void fields(Fields& f) { f(accounts, players); }

private:
    std::vector<uint8_t> _saved;
};
inline WorldState World;
