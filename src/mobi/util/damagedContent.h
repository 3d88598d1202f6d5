#pragma once
#include <string_view>

// A package in storage that can't be read stays so until the patches are applied anew. That is tried once: one that was
// delivered so stays as it is.
namespace DamagedContent {

void failedToLoad(std::string_view path);  // a package that is there sets the patch version back; an absent one doesn't
void tell();                               // the player, if one was found

}  // namespace DamagedContent
