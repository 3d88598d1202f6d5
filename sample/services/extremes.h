#pragma once
#include <functional>

#include "net/wire/message.h"

// Well-formed replies whose values no sane server sends. `extreme=N` lasts until `extreme=0`:
//   1 all is 0 or empty   2 all is -1   3 the largest numbers and very long texts   4 empty lists   5 very long lists
//   6 and more: some values of each kind, and ids without a row, among the true ones; N settles which
void makeExtremeIfOrdered(const std::function<void(Fields&)>& message);
