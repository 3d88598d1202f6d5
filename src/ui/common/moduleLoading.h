#pragma once
#include "com/zolt/views/common/gameLoading.h"

// The loading window of the running game. Whoever needs files before a panel or a scene can show hands them in here.
class ModuleLoading {
public:
    static void addItems(LoadBatch);
    static void text(std::string_view);
    static bool running();
    static void openWindown(bool);  // true shows it only while something loads; loading goes on either way
    static void clear();            // as at the start of the program
};
