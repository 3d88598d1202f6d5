#include "world.h"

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

void Player::read(const std::string& record, AnyMessage& into) const {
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

void Player::fields(Fields& f) {
    for (const auto& [record, open] : _open) {
        GameByteArray bytes;
        FieldWriter writer(bytes);
        open->fields(writer);
        _closed[record] = base64({reinterpret_cast<const char*>(bytes.bytes().data()), bytes.length()});
    }
    std::vector<KeptRecord> records;
    for (const auto& [record, content] : _closed) records.push_back({record, content});
    f(uid, server, account, name, avatar, ran, records);
    for (const auto& record : records) _closed[record.name] = record.content;
}

Account* WorldState::account(std::string_view email) {
    const auto found = std::ranges::find(accounts, email, &Account::email);
    return found == accounts.end() ? nullptr : &*found;
}

Player* WorldState::player(int32_t account, int32_t server) {
    const auto found =
        std::ranges::find_if(players, [&](const Player& p) { return p.account == account && p.server == server; });
    return found == players.end() ? nullptr : &*found;
}

Player* WorldState::player(std::string_view uid, std::string_view ran) {
    const auto found = std::ranges::find_if(
        players, [&](const Player& p) { return !ran.empty() && p.ran == ran && std::to_string(p.uid) == uid; });
    return found == players.end() ? nullptr : &*found;
}

void WorldState::load() {
    const auto file = Folder(Options.state).read(FILE_NAME);
    if (!file) return;
    GameByteArray bytes(*file);
    FieldReader reader(bytes);
    fields(reader);
    _saved = *file;
}

void WorldState::save() {
    GameByteArray bytes;
    FieldWriter writer(bytes);
    fields(writer);
    if (bytes.bytes() == _saved) return;
    if (!Folder(Options.state).write(FILE_NAME, bytes.bytes())) _saved = bytes.bytes();
}
