#pragma once

void askForWindows();  // the open ones: what their action asked as they opened, and what they ask themselves
