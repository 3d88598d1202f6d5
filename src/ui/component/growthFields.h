#pragma once
#include "ui/component/gameTextField.h"
#include "util/growthPreview.h"

// Labels and values in turn. Fields behind the last line are emptied. With the effect, a value that has risen since it
// was last shown there says by how much.
void showGrowth(const std::vector<Ref<GameTextField>>& fields, const std::vector<GrowthLine>&, bool playEffect = false);
