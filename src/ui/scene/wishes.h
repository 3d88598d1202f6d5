#pragma once

void endWishes();  // what the player wanted from here leads nowhere any more: he has gone on to another place
