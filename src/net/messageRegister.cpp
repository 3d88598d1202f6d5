/*
 * Finds the object for an incoming id, fills it from the bytes and passes its data to the handlers
 * of its type. Handlers may be added before the register exists, but its constructor looks at
 * layouts and handlers just once, on first use. Reading comes before handling, and the next
 * message of the same id is read into the same object, so a handler must copy what it wants to
 * keep.
 */
#include "net/messageRegister.h"

#include <algorithm>
#include <array>

#include "globals/horseSwitch.h"
#include "net/wire/messageType.h"

namespace {

// What the client reads from the start is all of the catalogue but these, from the first to the last of each run.
// clang-format off
constexpr std::pair<int16_t, int16_t> UNREAD[] = {
    {3221, 3917}, {4041, 4079}, {4201, 4287}, {4351, 4375}, {4551, 4551}, {5083, 5083}, {5590, 5598}, {5751, 5751},
    {6142, 6142}, {6887, 6887}, {6893, 6897}, {6903, 6917}, {9002, 9026}, {9044, 9132}, {9156, 9158}, {9172, 9180},
    {9257, 9261}, {10314, 10314}, {10420, 10422}, {10426, 10426}, {10555, 10555}, {10602, 10608}, {10902, 10902},
    {11109, 11109}, {11211, 11215}, {11233, 11233}, {11930, 11932}, {19023, 19023}, {19034, 19036}, {19039, 19039},
    {19044, 19044}, {19052, 19054}, {19058, 19062}, {19986, 19989}, {21007, 21009}, {21972, 21972}, {22222, 22222},
    {26006, 26006}, {26013, 26015}, {30015, 30015}, {32428, 32428},
};
constexpr int16_t HORSES[] = {
    6101, 6103, 6105, 6107, 6109, 6111, 6113, 6115, 6131, 6138, 6140, 11017,
};
// clang-format on

bool isUnread(int id) {
    // Both ends belong to a run: {6893, 6897} covers 6893 and 6897 too, and a single id is written
    // twice.
    return std::ranges::any_of(UNREAD, [id](const auto& run) { return run.first <= id && id <= run.second; });
}

constexpr int ORE_REFRESH = 21608, ORE_REVENGE = 21614, NEW_ARENA_FIGHT = 32422;

struct Handlers {
    // Indexed by HandlerOrder, so a third order would need a longer array.
    std::array<std::vector<MessageHandler>, 2> byOrder;
};
std::map<int, Handlers>& handlers() {  // filled by static objects of other files, so made on first use
    static std::map<int, Handlers> all;
    return all;
}

}  // namespace

void addHandler(int type, HandlerOrder order, MessageHandler handler) {
    handlers()[type].byOrder[static_cast<size_t>(order)].push_back(std::move(handler));
}

bool hasHandler(int type) { return handlers().contains(type); }

ServerMessage::ServerMessage(int type) : type(type) {
    // Without a layout _message stays null and _hasResult true: then only a result code is read.
    if (const Layout* layout = findLayout(type)) {
        _hasResult = layout->hasResult;
        _message = layout->make();
    }
}

std::string ServerMessage::className() const {
    return type == NEW_ARENA_FIGHT ? "GC_PVP_Fight_NewArenaMessage" : MessageType::className(type);
}

void ServerMessage::readMessage(GameByteArray& from) {
    feedback = SUCCESS;
    if (_hasResult) feedback = from.readInt();
    if (!_message) return;
    FieldReader reader(from);
    _message->fields(reader);
    // A message that has a result among its own fields overrides the code read before them.
    if (const int32_t* result = _message->feedback()) feedback = *result;
}

void ServerMessage::handlerMessage(const Asked& asked) const {
    const auto found = handlers().find(type);
    if (found == handlers().end()) return;
    // The row for state is finished before the one for windows begins; within a row, handlers run
    // in the order in which they were added.
    for (const auto& row : found->second.byOrder) {
        for (const auto& handler : row) handler(_message->data(), asked);
    }
}

MessageRegister& MessageRegister::getInstance() {
    static MessageRegister only;
    return only;
}

MessageRegister::MessageRegister() {
    const auto bind = [&](int id) {
        const bool isOfHorses = std::ranges::count(HORSES, id) > 0;
        // The first binding of an id stays, as try_emplace leaves an existing entry alone. Id
        // 21614 gets an object of type 21608, and with it the layout and handlers of that type.
        if (HorseUtil::HORSE_OPEN || !isOfHorses) _messageMap.try_emplace(id, id == ORE_REVENGE ? ORE_REFRESH : id);
    };
    for (const auto& [id, name] : MessageType::all())
        if (name.starts_with("GC") && !isUnread(id)) bind(id);
    for (const int id : MessageType::moduleReplies()) bind(id);
    for (const int type : knownLayouts()) {  // whatever else a feature describes
        // A described request is left out unless a handler has been added for its type.
        const bool isRequest = MessageType::name(type).starts_with("CG") && !hasHandler(type);
        if (!isRequest) bind(type);
    }
}

ServerMessage* MessageRegister::getGC_Message(int id) {
    const auto found = _messageMap.find(id);
    // The pointer stays good for as long as the register lives, since map nodes don't move.
    return found == _messageMap.end() ? nullptr : &found->second;
}
