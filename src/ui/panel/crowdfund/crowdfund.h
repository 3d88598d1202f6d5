#pragma once

// What the three windows of the crowdfunding share.
namespace Crowdfund {

inline constexpr int ACTIVITY = 309;
constexpr int payTypeOf(int tab) { return tab == 0 ? 1 : 0; }

// Asks for one draw, or for all the tries that are left. The reply opens the window of the result.
void draw(int tab, int cid, int tries, bool single);

}  // namespace Crowdfund
