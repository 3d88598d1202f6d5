/*
 * Pins down the bytes of messages over HTTP and over a socket, the cutting of a received stream
 * into frames, and the catalogue that pairs requests with replies. The framings differ in what
 * their length counts and in how wide the id is, so the bytes of one cannot be read as another.
 */
#include "net/wire/frame.h"

#include <gtest/gtest.h>

#include <set>

#include "net/wire/messageType.h"

namespace {

TEST(Frame, countsItselfOverHttp) {
    // The length 6 is its own four bytes and two of id: 10801 is 0x2A31, and -10001 goes out in
    // two's complement.
    EXPECT_EQ(httpFrame({10801, {}}), (Bytes{0, 0, 0, 6, 0x2A, 0x31}));
    EXPECT_EQ(httpFrame({-10001, {}}), (Bytes{0, 0, 0, 6, 0xD8, 0xEF}));
    const auto back = readHttpFrame(httpFrame({32766, GameByteArray(Bytes{1, 2, 3})}));
    ASSERT_TRUE(back);
    EXPECT_EQ(back->type, 32766);
    EXPECT_EQ(back->body.bytes(), (Bytes{1, 2, 3}));
    EXPECT_FALSE(readHttpFrame(Bytes{0, 0, 0, 7, 0x2A, 0x31}));
}

TEST(Frame, namesServerAndIdOverASocket) {
    // Here the id takes four bytes, and the length after it counts the body alone: 1 for the
    // single 7.
    EXPECT_EQ(socketFrame(3, {98, GameByteArray(Bytes{7})}),
              (Bytes{'K', 'O', 'V', 'A', 0, 0, 0, 3, 0, 0, 0, 98, 0, 0, 0, 1, 7}));
}

TEST(FrameReader, findsEveryFrameHoweverThePacketsFall) {
    // Four leading bytes that differ from frame to frame, the length of the body alone, a two-byte
    // id, then the body.
    const Bytes stream{'a', 'b', 'c', 'd', 0, 0, 0, 2, 0xD8, 0xEE, 8, 9,  // id -10002
                       0,   0,   0,   0,   0, 0, 0, 0, 0,    99,          // no body
                       1,   2,   3,   4,   0, 0, 0, 1, 0x7F, 0xFF, 5};
    for (size_t packet = 1; packet <= stream.size(); ++packet) {
        FrameReader reader;
        std::vector<std::pair<int, Bytes>> frames;
        for (size_t at = 0; at < stream.size(); at += packet) {
            reader.add(std::span(stream).subspan(at, std::min(packet, stream.size() - at)));
            while (const auto frame = reader.next()) frames.emplace_back(frame->type, frame->body.bytes());
        }
        EXPECT_EQ(frames, (std::vector<std::pair<int, Bytes>>{{-10002, {8, 9}}, {99, {}}, {32767, {5}}})) << packet;
    }
}

TEST(FrameReader, refusesImpossibleLengths) {
    // The first is -1 when read as signed, the second over two thousand million; both are refused
    // without waiting for so many bytes.
    for (const Bytes& length : {Bytes{0xFF, 0xFF, 0xFF, 0xFF}, Bytes{0x7F, 0, 0, 0}}) {
        FrameReader reader;
        reader.add(Bytes{1, 2, 3, 4});
        reader.add(length);
        reader.add(Bytes{0, 99});
        EXPECT_THROW(reader.next(), BadFrame);
    }
}

TEST(MessageType, holdsTheWholeCatalogue) {
    std::set<int> ids;
    int requests = 0, pairs = 0;
    for (const auto& [id, name] : MessageType::all()) {
        ids.insert(id);
        requests += name.starts_with("CG_");
        if (name.starts_with("CG")) pairs += MessageType::id("GC" + std::string(name.substr(2))).has_value();
    }
    EXPECT_EQ(MessageType::all().size(), 2829u);
    EXPECT_EQ(ids.size(), 2827u);
    EXPECT_EQ(requests, 1379);
    EXPECT_EQ(pairs, 1327);
}

TEST(MessageType, findsTheReplyOfARequest) {
    struct Case {
        int request;
        std::optional<int> reply;
    };
    // A reply may lie one above, one below or far from its request, so it cannot be reckoned from
    // the number.
    for (const auto& [request, reply] : {Case{10801, 10802}, Case{-10001, -10002}, Case{32697, 32696},
                                         Case{16619, 21908}, Case{3550, 3551}, Case{3566, 3567}, Case{10805, {}}}) {
        EXPECT_EQ(MessageType::replyTo(request), reply) << request;
    }
}

}  // namespace
