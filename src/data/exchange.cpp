/*
 * Reads an exchange offer and returns its id; changeMax, limitType and limitNum keep the values
 * they had.
 */
#include "data/exchange.h"

int readExchange(const Row& row, ExchangeTempData& d) {
    row(0, d.id, d.desc, d.type, d.needObj, d.exchangeObj);
    return d.id;
}
