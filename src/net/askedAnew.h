#pragma once

// While a question is asked anew (`Questions::anew`), and while its answer is read: the player has chosen his place
// already, and stays there.
bool isAskedAnew();
