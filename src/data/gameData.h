#pragma once
#include <memory>

class ZipArchive;

// Fills every table from the package, in the package's own order, and keeps it as `gameData` of ConstObject.
// False: it holds none of the known files, so it is damaged or no game data at all.
bool parseGameData(std::shared_ptr<const ZipArchive> package);

void clearGameData();  // every table empty, and all that the readers learned forgotten
