#pragma once
#include <string>

#include "net/serviceManager.h"

using WithPassword = std::function<void(std::string password)>;

// Lets a request that the security lock protects go out: at once where no lock is set or its password is remembered,
// else when the player has typed it. `check` opens the lock's window in another way than with that request.
//     behindLock([list](std::string password) { sendUnlocked(CG_Split_Fast_EquipMessage{list, password, 2}); });
void behindLock(const WithPassword& request, const Call& check = {});
void sendUnlocked(const Request&);  // a refusal forgets the password, which may have been the reason
