/*
 * Looks up the name, picture key and effect text of a book in the data tables; a code or key
 * without a row gives an empty string.
 */
#pragma once
#include "data/pvpBook.h"
#include "data/pvpSkill.h"
#include "net/message/pvpBook.h"

inline std::string bookName(const PvpBookBean& book) {
    const auto* const row = pvpBookData().find(book.bookCode);
    return row ? row->name : "";
}
inline std::string bookPicture(const PvpBookBean& book) {
    const auto* const row = pvpBookData().find(book.bookCode);
    return row ? "PvpBook_item_" + std::to_string(row->icon) : "";
}
inline std::string bookEffect(int upgradeKey) {  // at that level
    // Takes two steps, from the upgrade key to the level's row and from its skill to the
    // description; either may be missing.
    const auto* const level = pvpBookUpgradeData().find(upgradeKey);
    const auto* const skill = level ? skillPvpData().find(level->skill) : nullptr;
    return skill ? skill->des : "";
}
