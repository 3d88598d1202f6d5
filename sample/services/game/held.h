#pragma once
#include <cstdint>

// Of a payment that the next entry of the ledger shall name in full, though the same answer may bring some of it back.
void notePayment(int32_t currency, int32_t price);
