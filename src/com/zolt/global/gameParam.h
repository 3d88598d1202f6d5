#pragma once
#include <string>

#include "base/launch.h"

// The launch parameters, from the login to the end of the run.
struct GameParamState {
    std::string appUrl;  // base address of the content server
    std::string uid, ran;
    std::string pf = "pengyou";
    std::string via;
    static inline int& sNum = Launch.sNum;
};
inline GameParamState GameParam;
