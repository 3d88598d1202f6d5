#pragma once

class Driver;
struct Pressable;

bool isHome();
bool leadsOut(const Pressable&);  // by its name

// Goes home with the pointer alone, as a player would: by close buttons, ways back, a click beside a window, waiting,
// and at last by any button. False: he does not get there, or something still covers his home.
bool findsHome(Driver&);
