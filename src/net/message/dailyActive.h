#pragma once
#include "net/wire/message.h"

// The list of the activities that come every day, and its box for gift codes.

using CG_LoadActivityBannerMessage = Empty<32748>;
struct GC_LoadActivityBannerMessage {
    static constexpr int type = 32747;
    struct Entry {
        int32_t codeID = 0;
        int32_t state = 0;  // 1: it runs now
        void fields(Fields& f) { f(codeID, state); }
    };
    std::vector<Entry> dataProvider{};
    void fields(Fields& f) { f(dataProvider); }
};

struct CG_CDK_OpenInfoMessage {
    static constexpr int type = 5415;
    std::string code{};
    void fields(Fields& f) { f(code); }
};
struct GC_CDK_OpenInfoMessage {
    static constexpr int type = 5416;
    std::string first{}, second{};  // for the service that redeems codes; the client only passes them on
    void fields(Fields& f) { f(first, second); }
};
