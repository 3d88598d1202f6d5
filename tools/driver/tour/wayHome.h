#pragma once

class Driver;

// Goes home with the pointer alone, as a player would: by close buttons, ways back, a click beside a window, waiting,
// and at last by any button. False: he does not get there, or something still covers his home.
bool findsHome(Driver&);
