#pragma once
#include <string>

#include "vo/equipVo.h"

// What a piece of equipment says about itself while the pointer is over it.
namespace EquipUtil {

std::string getEquipTooltip(const EquipVo&);                                  // of heroes; "" for a seal
std::string getEquipStrongTip(const EquipVo&, std::string_view suffix = {});  // on the screens that strengthen it
std::string getRoleEquipTooltips(const EquipVo&);                             // of the lord
std::string getSealTooltip(const EquipVo&);

// The tooltip with a hint about wearing the piece.
enum class Wearing { possible, levelTooLow, wrongHero };
std::string getWillOnHeroTip(const EquipVo&, Wearing);
std::string getHadOnHeroTip(const EquipVo&);

std::string getNewAttributeName(int type);  // of the lord's attributes; "" for an unknown one

}  // namespace EquipUtil
