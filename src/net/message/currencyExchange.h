/*
 * Both exchange requests share one template and differ only in their number.
 */
#pragma once
#include "net/wire/message.h"

// Gold into gift boxes and silver into cards.

template <int Type>
struct CurrencyExchange {
    static constexpr int type = Type;
    int32_t count = 0;
    void fields(Fields& f) { f(count); }
};

// Multiply by SILVER_A_CARD in 64 bits: 2148 cards already pass the int32_t limit of
// 2,147,483,647.
inline constexpr int32_t GOLD_EXCHANGE_GIFT = 320, SILVER_A_CARD = 1'000'000;

using CG_Exchange_One_GoldMessage = CurrencyExchange<10403>;
using GC_Exchange_One_GoldMessage = Empty<10404>;
using CG_Silver_changeMessage = CurrencyExchange<10909>;
using GC_Silver_changeMessage = Empty<10910>;
