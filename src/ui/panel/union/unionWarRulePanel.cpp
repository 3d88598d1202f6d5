/*
 * Shows the rules of a feature as pages of HTML text. The flag passed to show() is looked up in a
 * table that gives the key of the text and the number of pages; open() then sets the pager and
 * puts up the first page, and the pager's presses go to turnTo(). As open() reads what show()
 * stored, show() has to come first for its flag to count.
 */
#include "ui/component/pageButton.h"
#include "ui/kit/window.h"
#include "ui/panel/rulePanel.h"

namespace {

// A row may stop early: one with a flag alone has a single page, and without a key the flag itself
// names the text. So "jewelry_rule" with 3 means three pages of the text "jewelry_rule".
struct Rule {
    std::string_view flag;
    int pages = 1;
    std::string_view key{};  // where it is not the flag
};
// Flags are compared exactly and the first match wins, so each must be unique. "monoPolyTip" and
// "monoPolyTips" are two different rows, the first with two pages under another key, the second
// with one page under its own name. The first row also supplies the window's initial values.
constexpr Rule RULES[]{{"unionWar", 3, "union_war_rule"},
                       {"union_NewTechnology", 1, "union_newTechnology_rule"},
                       {"purcharse", 1, "purcharse_rule"},
                       {"duplicate", 3, "duplicate_rule"},
                       {"monoPolyTip", 2, "monoPoly_tip"},
                       {"search", 2, "search_rule"},
                       {"egg", 1, "egg_rule"},
                       {"offering", 2, "offering_rule"},
                       {"CityBattle", 3, "CityBattleRule"},
                       {"final_PvP", 1, "finalpvphelp"},
                       {"VipGift", 1, "vipgift"},
                       {"jewelry_rule", 3},
                       {"superMan_rule", 2},
                       {"snowMan_tip", 2},
                       {"battle3V3_tip", 2},
                       {"polySoul_rule", 2},
                       {"petRule_tip", 2},
                       {"money_tree_rule", 2},
                       {"mSarena_rule", 2},
                       {"rollCall_rule", 2},
                       {"expand_rule", 2},
                       {"challenge_redRule", 2},
                       {"mamminSignRule", 2},
                       {"farm_rule", 2},
                       {"budokai_rule", 2},
                       {"dailySignNew_tip"},
                       {"festival2015_tip"},
                       {"voucher_rule"},
                       {"union_redRule"},
                       {"exPedition_rule"},
                       {"exPedition_allRule"},
                       {"collectionStone_rule"},
                       {"improve_rule"},
                       {"fightBoss_rule"},
                       {"newDaysign_rule"},
                       {"monkey_year"},
                       {"crowdfund_rule"},
                       {"poker_tips"},
                       {"fuziontips"},
                       {"sixWar_Rule"},
                       {"polySoul_redRule"},
                       {"ore_rule"},
                       {"olympic_Rule"},
                       {"food_rule"},
                       {"gamble_Rule"},
                       {"foodBoss_rule"},
                       {"monoPolyTips"}};

// The rules of the guild war, and of many features that have borrowed its window.
class UnionWarRulePanel final : public BasePanel, public Shows<std::string> {
public:
    UnionWarRulePanel()
        : BasePanel({.panelId = 190,
                     .isMask = true,
                     .isPopType = true,
                     .size = {540, 345},
                     .picture = "panel_bg_0",
                     .title = "word_ruleTitle"}) {}

    void show(std::string flag) override {
        const auto* const rule = std::ranges::find(RULES, flag, &Rule::flag);
        // An unknown flag changes nothing, so the rule chosen before, or the initial one, stays.
        if (rule == std::end(RULES)) return;
        // The view must point into RULES, whose literals last as long as the program; one into the
        // parameter would dangle once this method returns.
        _key = rule->key.empty() ? rule->flag : rule->key;
        _pages = rule->pages;
    }
    // The argument is ignored: this window is opened centred in any case. It starts at page 1
    // again, whatever page was read last.
    void open(bool) override {
        BasePanel::open(true);
        _pager->set(1, _pages);
        turnTo(1);
    }

private:
    void initChildUI() override {
        inset({19, 38, 502, 255});
        _text = text({.at = {35, 50}, .width = 470, .size = 11});
        _pager = put(make<PageButton>([this](int page) { turnTo(page); }), {0, 303});
        centreAcross(*_pager);
    }
    void turnTo(int page) { _text->myHtmlText(rulePage(_key, page)); }

    // Taken without the fallback to the flag that show() has, so the first row needs a key of its
    // own.
    std::string_view _key = RULES[0].key;
    int _pages = RULES[0].pages;
    Ref<GameTextField> _text;
    Ref<PageButton> _pager;
};
const PanelEntry<UnionWarRulePanel> entry{"unionWarRulePanel"};

}  // namespace
