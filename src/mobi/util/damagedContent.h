#pragma once
#include <string_view>

// A file in storage that can't be read stays so until the patches are applied anew. That is tried once: one that was
// delivered so stays as it is.
namespace DamagedContent {

void failedToLoad(std::string_view path);  // may set the patch version back; of absent files only what all content has
void loaded(std::string_view path);        // if it is missing one day, that will be news again
void tell();                               // the player, if something was found

}  // namespace DamagedContent
