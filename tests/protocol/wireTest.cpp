/*
 * Holds the byte buffer and the field reader to the server's format: numbers with the highest byte
 * first, strings and lists led by a four-byte count. A message lists its fields once, and that
 * order is the order on the wire.
 */
#include <gtest/gtest.h>

#include "net/wire/fields.h"

TEST(Wire, writesAsTheServerReads) {
    const auto written = [](auto write) {
        GameByteArray buffer;
        write(buffer);
        return buffer.bytes();
    };
    EXPECT_EQ(written([](auto& b) { b.writeLong({1, 2}); }), (Bytes{0, 0, 0, 1, 0, 0, 0, 2}));
    EXPECT_EQ(written([](auto& b) { b.writeLongStr("-5"); }), (Bytes{255, 255, 255, 255, 255, 255, 255, 251}));
    // This splits into a high word of -1 and a low word of 0.
    EXPECT_EQ(written([](auto& b) { b.writeLongStr("-4294967296"); }), (Bytes{255, 255, 255, 255, 0, 0, 0, 0}));
    EXPECT_EQ(written([](auto& b) { b.writeString("abc"); }), (Bytes{0, 0, 0, 3, 97, 98, 99}));
    EXPECT_EQ(written([](auto& b) { b.writeShort(-10001); }), (Bytes{0xD8, 0xEF}));
}

TEST(Wire, readsNothingPastTheEnd) {
    GameByteArray cut(Bytes{0, 0, 0, 5, 'a', 'b', 'c'});
    EXPECT_THROW(cut.readString(), EndOfData);
    GameByteArray negative(Bytes{0xFF, 0xFF, 0xFF, 0xFE});
    EXPECT_EQ(negative.readInt(), -2);

    struct Entry {
        int32_t a = 0;
        void fields(Fields& f) { f(a); }
    };
    std::vector<Entry> list;
    // Promises 2147483647 entries with four bytes left to read, and must throw with the list still
    // empty.
    GameByteArray absurd(Bytes{0x7F, 0xFF, 0xFF, 0xFF, 0, 0, 0, 1});
    FieldReader reader(absurd);
    EXPECT_THROW(reader.value(list), EndOfData);
    EXPECT_TRUE(list.empty());
}

TEST(Wire, aListIsACountAndItsEntries) {
    struct Message {
        std::vector<int32_t> codes{};
        std::string name{};
        void fields(Fields& f) { f(codes, name); }
    };
    GameByteArray body = bodyOf(Message{{7, 8}, "é"});
    EXPECT_EQ(body.bytes(), (Bytes{0, 0, 0, 2, 0, 0, 0, 7, 0, 0, 0, 8, 0, 0, 0, 2, 0xC3, 0xA9}));
    // Starts with old values because reading has to replace them, not append to them.
    Message back{{1, 2, 3}, "old"};
    FieldReader reader(body);
    back.fields(reader);
    EXPECT_EQ(back.codes, (std::vector<int32_t>{7, 8}));
    EXPECT_EQ(back.name, "é");
}
