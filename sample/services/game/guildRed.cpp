// Red packets. One that is bought lies in the bag until it is sent.
#include <utility>

#include "base/clock.h"
#include "data/guild.h"
#include "data/shop.h"
#include "guild.h"
#include "purse.h"
#include "stock.h"

namespace {

using Packet = Guild::Packet;
constexpr int32_t LASTS = 3600, PAUSE = 10;  // seconds
// A bag id is the kind times 1000 plus a running number: the second packet of kind 3 is 3001, and
// 3001 / 1000 gives the kind back.
constexpr int64_t OF_A_KIND = 1000;          // ids of the packets in the bag

struct Grabber {
    static constexpr const char* name = "redGrabber";
    Long grabsFrom{};
    void fields(Fields& f) { f(grabsFrom); }
};

// The id is the count of packets plus one, so it stays unique only while no packet is removed from
// the list. The reference returned holds until the next packet is added.
Packet& post(Guild& guild, const std::string& sender, int32_t gold, int32_t shares) {
    Packet packet;
    packet.id = Long::of(int64_t(guild.packets.size()) + 1);
    packet.endsAt = inSeconds(LASTS);
    packet.senderName = sender;
    packet.goldHas = gold;
    packet.shares = shares;
    return guild.packets.emplace_back(packet);
}

// Needs at least one share left, since it divides by their number. For 500 gold in 10 shares the
// even part is 50; a random number of 0.2 gives 35 and leaves 465 for nine.
int32_t takeShare(Packet& packet, const std::string& who) {
    const int32_t even = packet.goldHas / packet.shares;
    // The last taker gets all that remains, so rounding loses no gold.
    const int32_t share = --packet.shares ? int32_t(even * (0.5 + randomNumber())) : packet.goldHas;
    packet.goldHas -= share;
    // The flag marks a share above the even part. The last share equals its even part and so is
    // not marked.
    packet.infoList.push_back({share > even, who, share});
    return share;
}

// The end of the packet is tested first and outweighs the rest. Sender and earlier takers are
// matched by name, chosen receivers by uid.
int32_t stateFor(const Packet& packet, const UnionMemberBean& member) {
    if (!secondsUntil(packet.endsAt)) return Packet::ended;
    const bool isMeant = packet.redType == Packet::forAll || packet.senderName == member.name ||
                         std::ranges::count(packet.roleList, member.uid, &UnionName::id);
    const bool hasHad = std::ranges::count(packet.infoList, member.name, &Packet::Grab::accepterName);
    return isMeant && !hasHad && packet.shares > 0 ? Packet::open : Packet::notForHim;
}

// Takes the id from the request's body, so call it once for each request. The pointer leads into
// the guild's list and must not be kept past the adding of a packet.
Packet* packetAsked(GuildVisit& visit) {
    const auto found = std::ranges::find(visit.guild.packets, visit.body.readLong(), &Packet::id);
    return found == visit.guild.packets.end() ? nullptr : &*found;
}

const Serves listing = servesMember(CG_Alliance_HasRedGiftMessage::type, [](GuildVisit& visit) {
    Guild& guild = visit.guild;
    // A guild of four or more without packets gets one from its second member, of which the third
    // has already had a share. The count of members also keeps both indexes in range.
    if (guild.packets.empty() && guild.members.size() > 3)
        takeShare(post(guild, guild.members[1].name, 500, 10), guild.members[2].name);
    GC_Alliance_HasRedGiftMessage list;
    // Newest first, as each is put in front. An ended packet is shown only to its sender, while it
    // has gold that he can recover.
    for (const Packet& packet : guild.packets)
        if (const int32_t state = stateFor(packet, visit.me);
            state != Packet::ended || (packet.goldHas && packet.senderName == visit.me.name))
            list.dataProvider.insert(list.dataProvider.begin(), {packet.id, state});
    visit.reply.add(list);
});

const Serves holding = servesMember(CG_Alliance_RedGiftsMessage::type, [](GuildVisit& visit) {
    GC_Alliance_RedGiftsMessage bag;
    for (const auto& kind : redGiftData()) {
        const auto* const article = shopData().find(kind.shopId);
        const int64_t count = article ? heldOf(visit.player, ITEM, article->itemId) : 0;
        // One entry for each article held. The limit keeps the running number from reaching into
        // the ids of the next kind.
        for (int64_t i = 0; i < std::min(count, OF_A_KIND); ++i)
            bag.held.push_back({kind.id, Long::of(kind.id * OF_A_KIND + i)});
    }
    visit.reply.add(bag);
});

const Serves sending = servesMember(CG_Alliance_SendRedMessage::type, [](GuildVisit& visit) {
    const auto asked = visit.asked<CG_Alliance_SendRedMessage>();
    const auto* const kind = redGiftData().find(int32_t(asked.redEntityId.value() / OF_A_KIND));
    const auto* const article = kind ? shopData().find(kind->shopId) : nullptr;
    // An article is found only through a kind, so the kind is not null here. The receivers must be
    // fewer than the shares.
    if (!article || int32_t(asked.receivers.size()) >= kind->personMax) return visit.refuse(Refusal::FAILED);
    if (!pay(visit, {ITEM, article->itemId, 1})) return visit.refuse(Refusal::NO_MATERIAL);
    Packet& packet = post(visit.guild, visit.me.name, kind->goldIn, kind->personMax);
    packet.redType = kind->type;
    // Type and receivers must be set before stateFor is asked below, which reads both. Uids that
    // are not in the guild are passed over.
    for (const Long uid : asked.receivers)
        if (const auto* const member = visit.guild.member(uid)) packet.roleList.push_back({uid, member->name});
    for (const auto& other : visit.guild.members)  // the quickest of them is there at once
        if (&other != &visit.me && packet.infoList.empty() && stateFor(packet, other) == Packet::open)
            takeShare(packet, other.name);
    visit.reply.add(GC_Alliance_SendRedMessage{});
});

const Serves showing = servesMember(CG_Alliance_GetRedGiftInfoMessage::type, [](GuildVisit& visit) {
    const Packet* const packet = packetAsked(visit);
    if (!packet) return visit.refuse(Refusal::FAILED);
    // Works on a copy, so that the visitor's own state and countdowns do not get into the guild's
    // packet.
    GC_Alliance_GetRedGiftInfoMessage shown = *packet;
    shown.state = stateFor(*packet, visit.me);
    shown.robCd = secondsUntil(visit.player.record<Grabber>().grabsFrom);
    shown.disCd = secondsUntil(packet->endsAt);
    visit.reply.add(shown);
});

const Serves grabbing = servesMember(CG_Alliance_RobRedMessage::type, [](GuildVisit& visit) {
    Packet* const packet = packetAsked(visit);
    Long& grabsFrom = visit.player.record<Grabber>().grabsFrom;
    if (!packet || stateFor(*packet, visit.me) != Packet::open) return visit.refuse(Refusal::TAKEN);
    if (secondsUntil(grabsFrom)) return visit.refuse(TOO_SOON);
    // The pause begins only once both refusals are past, so a failed grab costs no waiting.
    grabsFrom = inSeconds(PAUSE);
    // The share must be taken before the answer is built, which tells the gold that is left.
    give(visit, {{CURRENCY, GOLD, takeShare(*packet, visit.me.name)}});
    visit.reply.add(GC_Alliance_RobRedMessage{PAUSE, packet->goldHas});
});

const Serves recovering = servesMember(CG_Alliance_recoverMessage::type, [](GuildVisit& visit) {
    Packet* const packet = packetAsked(visit);
    if (!packet || secondsUntil(packet->endsAt) || packet->senderName != visit.me.name || !packet->goldHas)
        return visit.refuse(Refusal::FAILED);
    // The gold is set to zero as it is read, so a second request is refused above.
    give(visit, {{CURRENCY, GOLD, std::exchange(packet->goldHas, 0)}});
    visit.reply.add(GC_Alliance_recoverMessage{});
});

}  // namespace
