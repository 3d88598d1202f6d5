#pragma once
#include <optional>

#include "../game.h"
#include "data/shop.h"

// An event that sells rows of the shop's table on terms of its own. Without a price the row is not for him yet.
struct SaleTerms {
    using Price = std::function<std::optional<int32_t>(Player&, const ShopTemplateData&)>;
    SaleTerms(int32_t firstId, int32_t lastId, const Price& price) {
        for (int32_t id = firstId; id <= lastId; ++id) all()[id] = price;
    }
    static std::optional<int32_t> priceOf(Player& player, const ShopTemplateData& article) {
        const auto terms = all().find(article.id);
        return terms == all().end() ? article.due() : terms->second(player, article);
    }
    // For goods whose `cost` is what remains after the discount.
    static std::optional<int32_t> wholeCost(Player&, const ShopTemplateData& article) { return article.cost; }

private:
    static std::map<int32_t, Price>& all() {
        static std::map<int32_t, Price> prices;
        return prices;
    }
};
