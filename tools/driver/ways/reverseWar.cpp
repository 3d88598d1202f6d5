#include "globals/sixWarData.h"
#include "manager/link/link.h"
#include "ways.h"

namespace {

void begin() {  // as the event's window does once the monsters are chosen
    SixWarData.selectCanFigthWaveId = 1;
    SixWarData.monsterSixVoList = {2001, 2003, 2004, 2007};
    Ask{5532, 1}.send();
}

const std::vector<Way> rows{
    {.name = "reverseWar",
     .go = begin,
     .scene = scenes::SIX_YEAR_WAR_SCENE,
     .excuses = {{"way out", "a war is fought to its end, three minutes at most"}}},
};
const Ways ways{"reverseWar", rows};

}  // namespace
