#pragma once
#include <vector>

#include "figures.h"
#include "report.h"

class Driver;

// What a player was told of prices, what the services took and gave, and what the client thinks that he has.
class Accounts {
public:
    explicit Accounts(Driver& driver) : _driver(driver) {}

    void open();          // the services note from now on which request changes what he has
    Figures read, asked;  // in the windows, and in questions, which count for more

    struct Booking {
        int request = 0;
        int64_t change = 0;
        std::string thing;
    };
    std::vector<Booking> bookings() const;

    void judgeTakings(const Report&) const;  // nothing goes that was not named
    void judgePurse(const Report&) const;    // it is as after a reload

private:
    Driver& _driver;
};
