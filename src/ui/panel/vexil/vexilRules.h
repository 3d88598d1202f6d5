#pragma once
#include <optional>

#include "net/message/vexil.h"
#include "vo/heroVo.h"
#include "vo/vexilVo.h"

namespace VexilRules {
inline constexpr size_t ON_FORMATION = 6, ON_HERO = 3;

VexilVo bannerOf(const VexilBean&);
inline bool isOfHero(const VexilVo& banner) { return banner.codeId >= FIRST_HERO_BANNER; }
bool isAtTop(const VexilVo&);     // it cannot be mixed any higher
std::vector<HeroRef> carriers();  // the player's heroes who may carry banners
std::vector<VexilVo> carriedBy(const Long& heroId);

struct Wearing {
    std::string_view refusal{};  // the key of the notice; "": it can be worn
    Long replaces{};             // zero: it takes a free place
};
Wearing wearing(const VexilVo&, const std::vector<VexilVo>& worn);  // before a formation
}  // namespace VexilRules
