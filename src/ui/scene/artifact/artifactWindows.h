#pragma once
#include <array>

#include "net/message/artifact.h"
#include "ui/panel/common/prizeItem.h"

// The windows over the artifact scene.

void openStones(const Long& heroId);
void openSpiritEquip(const Long& heroId, int skillId, int held);
void confirmArtifactReset(const std::array<int, 3>& refund, bool withCard, Call reset);

inline constexpr int STONE_PRIZE = 24;  // the kind of prize that stones are
using StonePlaces = std::array<Ref<PrizeItem>, 4>;
void showInlaid(const StonePlaces&, const std::vector<InlaidStone>&);  // each item carries the id of its stone
