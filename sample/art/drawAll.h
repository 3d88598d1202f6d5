#pragma once
#include "runtime/files.h"
#include "wishes.h"

// Brings OUT/files and OUT/application up to date. Each picture and clip is kept in the user's cache folder by all that
// it is drawn from, so only what is new or changed is drawn, and one checkout draws for all.
void drawAll(const Wishes&, const Looks&, const std::filesystem::path& sample, const Folder& out);
