#pragma once
#include "net/wire/message.h"

// Which edition the services tell the client that it is; the orders `platform` and `pf` make it another.
struct Edition {
    static constexpr const char* name = "edition";
    int32_t platform = 6;
    std::string pf = "vn";
    void fields(Fields& f) { f(platform, pf); }
};
