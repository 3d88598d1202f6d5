/*
 * Keeps the state of the services in one file and finds accounts and players in it. The same
 * fields() serves a writer and a reader, so the order of the fields is the format of the file. A
 * record stays Base64 text in _closed until someone opens it, and its text is renewed whenever the
 * state is written. serve() calls save after a route has answered.
 */
#include "world.h"

#include <iostream>
#include <utility>

#include "base/digest.h"
#include "net/wire/fields.h"
#include "runtime/files.h"
#include "web.h"

namespace {

constexpr const char* FILE_NAME = "world.bin";

struct KeptRecord {
    std::string name, content;
    void fields(Fields& f) { f(name, content); }
};

}  // namespace

// A record that isn't kept yet stays at its defaults, and so do the fields that older content
// doesn't reach.
void Records::read(const std::string& record, AnyMessage& into) const {
    const auto found = _closed.find(record);
    if (found == _closed.end()) return;
    const std::string content = fromBase64(found->second);
    GameByteArray bytes(Bytes(content.begin(), content.end()));
    FieldReader reader(bytes);
    try {
        into.fields(reader);
    } catch (const EndOfData&) {  // written before its last fields were there
    }
}

// In writing, open records renew their text, unopened ones pass through unread, and the last loop
// changes nothing. In reading, f fills `records` and the last loop takes them over. _open should
// be empty then, since record() doesn't look into _closed again for a record that is open.
void Records::fields(Fields& f) {
    for (const auto& [record, open] : _open) {
        GameByteArray bytes;
        FieldWriter writer(bytes);
        open->fields(writer);
        _closed[record] = base64({reinterpret_cast<const char*>(bytes.bytes().data()), bytes.length()});
    }
    std::vector<KeptRecord> records;
    for (const auto& [record, content] : _closed) records.push_back({record, content});
    f(records);
    for (const auto& record : records) _closed[record.name] = record.content;
}

// The pointer leads into the vector, so it holds only until an account is added or removed.
Account* WorldState::account(std::string_view email) {
    const auto found = std::ranges::find(accounts, email, &Account::email);
    return found == accounts.end() ? nullptr : &*found;
}

Player* WorldState::player(int32_t account, int32_t server) {
    const auto found =
        std::ranges::find_if(players, [&](const Player& p) { return p.account == account && p.server == server; });
    return found == players.end() ? nullptr : &*found;
}

// Without the test for an empty `ran`, a request that has none would match a player whose own is
// empty. The uid is compared as text, so "07" doesn't find 7.
Player* WorldState::player(std::string_view uid, std::string_view ran) {
    const auto found = std::ranges::find_if(
        players, [&](const Player& p) { return !ran.empty() && p.ran == ran && std::to_string(p.uid) == uid; });
    return found == players.end() ? nullptr : &*found;
}

Player* WorldState::newest() {
    const auto found = std::ranges::find(players, newestUid, &Player::uid);
    return found == players.end() ? nullptr : &*found;
}

Bytes WorldState::bytes() {
    GameByteArray written;
    FieldWriter writer(written);
    fields(writer);
    return written.bytes();
}

// Open records go too, so references that record() gave out before are no longer valid.
void WorldState::restore(const Bytes& bytes) {
    *this = {};
    GameByteArray written(bytes);
    FieldReader reader(written);
    try {
        fields(reader);
    } catch (const EndOfData&) {  // written before its last fields were there
    }
}

void WorldState::load() {
    if (const auto file = Folder(Options.state).read(FILE_NAME)) restore(*file);
}

void WorldState::save() {
    Bytes now = bytes();
    // Records lie sorted by name in their maps, so an unchanged state gives the same bytes.
    if (now == _saved) return;
    // After a failure _saved stays as it was and the next save tries again; the same error in a
    // row is told once.
    if (const std::error_code error = Folder(Options.state).write(FILE_NAME, now)) {
        static std::error_code told;
        if (std::exchange(told, error) != error)
            std::cerr << "What you play isn't kept: " + error.message() + ": " + Options.state + '\n';
    } else {
        _saved = std::move(now);
    }
}
