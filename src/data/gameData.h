#pragma once
#include <cstddef>
#include <memory>
#include <set>

class TableFile;
class ZipArchive;

// Fills the tables from the package, in the package's own order and a slice at a time, so that the picture goes on. At
// the end the package is kept as `gameData` of ConstObject.
class GameDataReading {
public:
    explicit GameDataReading(std::shared_ptr<const ZipArchive>);
    void slice();
    bool done() const;
    int percent() const;
    bool foundTables() const { return !_known.empty(); }

private:
    size_t read(size_t entry);  // its size
    std::shared_ptr<const ZipArchive> _package;
    size_t _next = 0;
    std::set<const TableFile*> _known;
};

// All of it at once. False: it holds none of the known files, so it is damaged or no game data at all.
bool parseGameData(std::shared_ptr<const ZipArchive> package);

void clearGameData();  // every table empty, and all that the readers learned forgotten
