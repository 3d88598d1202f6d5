// The login web service: servers, accounts behind a captcha, characters.
#include "base/clock.h"
#include "base/digest.h"
#include "base/number.h"
#include "base/utf8.h"
#include "captcha.h"
#include "edition.h"
#include "game/newCharacter.h"
#include "order.h"
#include "password.h"
#include "playerName.h"
#include "web.h"
#include "world.h"

namespace {

struct GameServer {
    int id;
    const char* name;
};
// The ids have gaps, so a server is looked up by its id and not by its place here.
constexpr GameServer SERVERS[] = {{1, "Đào Viên"}, {3, "Xích Bích"}, {5, "Hổ Lao Quan"}};
constexpr double TICKET_SECONDS = 600;

// Allows an account without a character to make one.
struct Ticket {
    // Tells createCharacter for whom and where to make the character, so that the client need send
    // only the token.
    int32_t account = 0, server = 0;
    int64_t time = 0;  // seconds
};
// By the token that login hands out. They are kept in memory beside the World, not in it, and go
// once their character is made.
std::map<std::string, Ticket> tickets;

bool isEmail(const std::string& text) {
    const size_t at = text.find('@');
    return at != text.npos && at > 0 && text.find('.', at) != text.npos && text.find_first_of(" <>") == text.npos;
}

// Compares as text, so "03" or an empty id finds no server. The pointer leads into the constant
// table and stays valid.
const GameServer* serverOf(const std::string& id) {
    const auto found =
        std::ranges::find_if(SERVERS, [&](const GameServer& server) { return std::to_string(server.id) == id; });
    return found == std::end(SERVERS) ? nullptr : found;
}

// Each entry draws a new ran, which replaces the last one, and notes the player as the newest.
WebAnswer enter(Player& player) {
    player.ran = randomDigits(16);
    World.newestUid = player.uid;
    return {.body = "success;uid=" + std::to_string(player.uid) + "&ran=" + player.ran +
                    "&pf=" + World.record<Edition>().pf + "&via=&cdn=" + Options.address("cdn") +
                    "&SNUM=" + std::to_string(player.server) + "&app_custom="};
}

// The answer is dropped; what counts is the new ran, which differs from the one that the running
// client was given.
const Order secondLogin("secondLogin", [](const Ordered& o) { enter(o.player()); });  // on another machine

WebAnswer listServers(const WebRequest&) {
    std::string list;
    for (const auto& server : SERVERS)
        list += (list.empty() ? "" : "\n") + std::to_string(server.id) + ":" + server.name;
    return {.body = list};
}

WebAnswer captcha(const WebRequest& request) {
    // The client first fetches a cookie this way, then asks for the picture with it, and sends the
    // same cookie when registering.
    if (request.value("action") == "genCookie") return {.body = Captcha::create(randomDigits(32))};
    const auto picture = Captcha::picture(request.value("cookie"));
    if (picture.empty()) return WebAnswer::notFound();
    return {.body = {picture.begin(), picture.end()}, .type = "image/png"};
}

WebAnswer registerAccount(const WebRequest& request) {
    const std::string email = fromBase64(request.value("email")), password = fromBase64(request.value("pass"));
    // Counted in characters, not bytes, so that an accented letter counts once.
    const size_t length = utf8::length(password);
    if (!isEmail(email)) return {.body = "error;Email không hợp lệ"};
    if (length < 6 || length > 30) return {.body = "error;Mật khẩu cần 6 đến 30 ký tự"};
    const std::string cookie = request.value("cookie");
    if (!Captcha::solved(cookie, fromBase64(request.value("captcha"))))
        return {.body = Captcha::isOpen(cookie) ? "error;Mã xác nhận không đúng"
                                                : "error;Mã xác nhận đã hết hạn, hãy quay lại để lấy mã mới"};
    if (World.account(email)) return {.body = "error;Email đã được đăng ký"};
    const std::string salt = randomDigits(16);
    // The id is the count plus one: after two accounts the next is 3. This keeps ids unique only
    // as long as no account is removed.
    World.accounts.push_back({static_cast<int32_t>(World.accounts.size()) + 1, email, salt, hashed(password, salt)});
    // Reached only once the account exists; the refusals above return before it.
    Captcha::finish(cookie);
    return {.body = "success;"};
}

WebAnswer login(const WebRequest& request) {
    const Account* account = World.account(fromBase64(request.value("email")));
    // An unknown email and a wrong password get the same answer, so it does not tell which emails
    // are registered. The test for null must come first, as the salt is the account's.
    if (!account || hashed(fromBase64(request.value("pass")), account->salt) != account->hash)
        return {.body = "error;Email hoặc mật khẩu không đúng"};
    const GameServer* server = serverOf(fromBase64(request.value("server")));
    if (!server) return {.body = "error;Hãy chọn máy chủ"};
    // A character on this server enters at once; otherwise the account gets a ticket, whose token
    // createCharacter expects back.
    if (Player* player = World.player(account->id, server->id)) return enter(*player);
    const Ticket ticket{account->id, server->id, epochMilliseconds() / 1000};
    const std::string token = randomDigits(32);
    tickets[token] = ticket;
    return {.body = "create;" + std::to_string(ticket.time) + ";" + std::to_string(account->id) + ";" + token};
}

WebAnswer createCharacter(const WebRequest& request) {
    const auto found = tickets.find(request.value("token"));
    // An unknown token and one older than ten minutes are answered alike, and the client has to
    // log in again for another.
    if (found == tickets.end() || epochMilliseconds() / 1000 - found->second.time > TICKET_SECONDS)
        return {.body = "login;"};
    const std::string name = request.value("name");
    // A copy, because erasing the entry below makes found invalid while the account and server are
    // still needed.
    const Ticket ticket = found->second;
    // A refused name leaves the ticket in place, so another can be tried with the same token until
    // its time is over.
    if (const auto objection = objectionTo(name, ticket.server); !objection.empty())
        return {.body = "error;" + objection};
    tickets.erase(found);
    Player& player = World.players.emplace_back();
    // The new player is already counted here: the first gets 10'001.
    player.uid = 10'000 + static_cast<int32_t>(World.players.size());
    player.account = ticket.account;
    player.server = ticket.server;
    player.name = name;
    player.avatar = request.value("avatar");
    settle(player);
    return enter(player);
}

const WebRoute routes[] = {{"web/game/getServerList", listServers},
                           {"web/captcha/image.php", captcha},
                           {"web/user/register", registerAccount},
                           {"web/game/login", login},
                           {"web/game/createChar", createCharacter}};

}  // namespace
