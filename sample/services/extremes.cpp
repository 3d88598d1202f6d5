/*
 * Overwrites the fields of a reply with boundary values while an `extreme` order is in force. The
 * order sets `ordered` and seeds `chance`; `makeExtremeIfOrdered` then passes an `ExtremeFields`
 * to the message's own description, which brings each field to `value` or `count`, and these ask
 * `next` what to put there.
 */
#include "extremes.h"

#include <limits>
#include <random>

#include "order.h"

namespace {

enum Kind { none, zero, minusOne, largest, emptyLists, longLists, mixed };

int ordered = none;
std::mt19937 chance;
// Seeding with N makes the same order start the same sequence of choices again.
const Order extreme("extreme", [](const Ordered& o) { chance.seed(uint32_t(ordered = o.number())); });

class ExtremeFields final : public Fields {
public:
    using Fields::value;
    void value(int32_t& field) override { field = extremeOf(field); }
    void value(Long& field) override { field = Long::of(extremeOf(field.value())); }
    void value(std::string& field) override {
        const Kind kind = next();
        if (kind == zero) field.clear();
        if (kind == minusOne) field = "-1,|<b>{0}&;%s</font>";
        if (kind == largest) field = std::string(2000, 'W') + " 2147483647,2147483647|2147483647,2147483647";
    }
    uint32_t count(size_t size) override {
        constexpr uint32_t LONG_LIST = 300;
        const Kind kind = next();
        if (kind == emptyLists) return 0;
        // At most four lists of one message grow, to 300 entries or their own size if that is
        // larger.
        if (kind != longLists || _longListsLeft == 0) return uint32_t(size);
        --_longListsLeft;
        return std::max(LONG_LIST, uint32_t(size));
    }

private:
    static Kind next() {
        // Orders 1 to 5 give every field the same kind. From 6 on, about a third of the fields get
        // one of these five kinds by chance and the rest stay true.
        if (ordered < mixed) return Kind(ordered);
        return chance() % 3 ? none : Kind(zero + chance() % (mixed - zero));
    }
    template <class Number>
    static Number extremeOf(Number real) {
        constexpr Number WITHOUT_ROW = 987'654;
        const Kind kind = next();
        if (kind == zero) return 0;
        if (kind == minusOne) return -1;
        if (kind == largest) return std::numeric_limits<Number>::max();
        // A number has no use for the two list kinds, so in a mixture they stand for the smallest
        // number and an id without a row.
        if (ordered >= mixed && kind == emptyLists) return std::numeric_limits<Number>::min();
        if (ordered >= mixed && kind == longLists) return WITHOUT_ROW;
        // Under order 5, zeros become 0 to 5, so that the entries of long lists differ.
        return ordered == longLists && real == 0 ? Number(chance() % 6) : real;
    }

    int _longListsLeft = 4;  // lists in lists would grow beyond what a frame holds
};

}  // namespace

void makeExtremeIfOrdered(const std::function<void(Fields&)>& message) {
    ExtremeFields fields;
    if (ordered != none) message(fields);
}
