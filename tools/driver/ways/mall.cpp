/*
 * Builds three ways to the mall and its buying panels; the shop item is looked up inside the
 * lambda, so shop data is needed only when go runs, and item 1 must exist then because the result
 * is dereferenced.
 */
#include "base/lives.h"
#include "data/shop.h"
#include "manager/link/shops.h"
#include "ways.h"

namespace {

using namespace LinkManager;

const std::vector<Way> rows{
    {.name = "toMall", .go = [] { toMall(); }, .panel = 4},
    {.name = "toBuyProp", .go = [] { toBuyProp(2, 1, 2, 100); }, .panel = 27},
    {.name = "toAlertMallBuyPanel",
     .go = [] { toAlertMallBuyPanel(Lives(wholeRun()), *shopData().find(1), 2); },
     .panel = 76},
};
const Ways ways{"mall", rows};

}  // namespace
