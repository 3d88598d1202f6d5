/*
 * Sells the cards dealt for the run and raises the level of later deals. Cards, coins and level
 * all live in the shared ParadeData; the panel keeps no copy and is redrawn from there. faces()
 * also decides whether the raise button is enabled, so a redraw brings prices and buttons up to
 * date together.
 */
#include "data/parade.h"
#include "modules/paradeWar/ui/paradeListPanel.h"
#include "ui/kit/ask.h"

namespace {

// Heroes and equipment for the run's coins. Each wave deals anew, and better the higher the cards' level is.
class ParadeCardPanel final : public ParadeListPanel {
public:
    ParadeCardPanel() : ParadeListPanel({.panelId = 662, .title = "parade_cardTitle"}) {}
    // Empties the shared deal itself, not just the view of it.
    void clear() override { ParadeData.cards.clear(); }

private:
    void initChildUI() override {
        ParadeListPanel::initChildUI();
        // The price is read when the button is pressed. Dereferencing it relies on faces() having
        // disabled the button when there is no next level.
        _raise = button({.at = CORNER_BUTTON, .background = ButtonUtil::FourWord, .label = "Nâng cấp"}, [this] {
            confirmThen(shown, substitute("Dùng {0} để các đợt sau có thẻ tốt hơn?", {coinsHtml(*priceOfLevel())}),
                        [this] { send(CG_Battle_Field_CardLevelMessage{}, wholeRun(), {.until = _raise->off()}); });
        });
    }
    // The cost of a raise stands in the row of the current level, and counts only if a next row
    // exists. At level 3 it is row 3's cost, provided there is a row 4; at the top level the
    // result is empty.
    static std::optional<int> priceOfLevel() {  // of the next one, if there is one
        const auto* const level = paradeBattlefieldPokerData().find(ParadeData.cardNum);
        return level && paradeBattlefieldPokerData().has(ParadeData.cardNum + 1) ? std::optional(level->cost)
                                                                                 : std::nullopt;
    }
    std::string hint() const override {
        const auto price = priceOfLevel();
        return substitute(
            "Thẻ cấp {0}{1}. Đang có {2}; mỗi đợt chia thẻ mới.",
            {ParadeData.cardNum, price ? ", nâng cấp tốn " + coinsHtml(*price) : "", coinsHtml(ParadeData.coin)});
    }
    std::vector<CardFace> faces() override {
        // The first test has to come first, as an empty price cannot be dereferenced. A price
        // equal to the coins in hand is still affordable.
        _raise->enable(priceOfLevel() && *priceOfLevel() <= ParadeData.coin);
        std::vector<CardFace> all;
        for (size_t place = 0; place < ParadeData.cards.size(); ++place) {
            const ParadeCard& card = ParadeData.cards[place];
            // Sold cards are skipped but keep their place, since the request names a card by its
            // index in ParadeData.cards. If the second of three is sold, the two faces left send 0
            // and 2.
            if (card.kind == ParadeCard::SOLD) continue;
            auto& face = all.emplace_back(card.kind == ParadeCard::HERO ? ParadeHeroUitl::heroFace(card.code)
                                                                        : ParadeHeroUitl::equipFace(card.code));
            face.lines += "<br>" + coinsHtml(card.price);
            // Place and card are copied into the action, as the loop's reference would not outlive
            // this call. The copy also goes along with the request, so whoever handles the answer
            // can tell which card was asked for.
            face.actions = {{"Mua",
                             [place, card] {
                                 send(CG_Battle_Field_CardOptMessage{int32_t(place)}, wholeRun(),
                                      {.carries = ParadeCardAsked{place, card}});
                             },
                             card.price <= ParadeData.coin}};
        }
        return all;
    }
    Ref<Button> _raise;
};
const PanelEntry<ParadeCardPanel> entry{"paradeCardPanel"};

}  // namespace
