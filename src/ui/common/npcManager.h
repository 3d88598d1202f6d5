#pragma once
#include <string>
#include <string_view>
#include <vector>

class Npc;

// Who of the townspeople walks on the map that is shown, and when. They come one after the other, and go at the end of
// their way.
namespace NpcManager {

void init(const std::vector<int>& pathIds);  // on the monsters' ways of this map
void clear();                                // nobody is about, as before a battle

void openGiftNPC(bool);                           // the gift giver goes about
void openBlackShop(bool);                         // and the merchant, for players of high rank
void openSantaNPC(bool);                          // so does Santa, on his map
void clearSantaNpcShow();                         // no more of him on this map
void showNPCAppendWords(std::string_view lines);  // news that all of them tell, separated by "|"
const std::vector<std::string>& appendNpcWords();

void left(const Npc&, bool withGift);  // at its end; those with business come straight back

}  // namespace NpcManager
