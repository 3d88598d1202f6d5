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
    bool isDamaged() const { return _isDamaged; }  // a table is there but can't be read; an absent one is no damage

private:
    size_t read(size_t entry);  // its size
    std::shared_ptr<const ZipArchive> _package;
    size_t _next = 0;
    bool _isDamaged = false;
    std::set<const TableFile*> _known;
};

// All of it at once. False: it is damaged, or holds none of the known files and so is no game data at all.
bool parseGameData(std::shared_ptr<const ZipArchive> package);

void clearGameData();  // every table empty, and all that the readers learned forgotten
