#pragma once
#include <gtest/gtest.h>

#include "../client.h"
#include "../linkRecord.h"
#include "vo/heroVo.h"

// An action with what its feature is promised: packages, windows and scenes ("s29"), requests and questions to the side
// services, each with its numbers. An id is two numbers, the higher half first.
struct Action {
    std::string_view name, packages, places, asks;
    void (*run)();
};
#define LEADS(name, arguments, packages, places, asks)                     \
    Action {                                                               \
#name, packages, places, asks, [] { LinkManager::name arguments; } \
    }

inline const Long ID{0, 5};
inline const std::vector<int> LIST{1};

// One test for each header of src/manager/link, played by somebody to whom everything is open.
class Links : public testing::Test {
protected:
    Links();
    ~Links() override;
    void expect(std::initializer_list<Action>);
    static HeroRef hero();

    Client client;
    LinkRecord record;
};
