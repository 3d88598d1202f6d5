#pragma once
#include <filesystem>
#include <functional>
#include <string>

#include "base/life.h"

// The desktop's own dialog for saving a file, which proposes a name. `save` is given the place, unless the player
// cancels; `missing` is called on a desktop without such a dialog.
void openSaveDialog(const std::string& name, std::function<void(const std::filesystem::path&)> save, Call missing);
