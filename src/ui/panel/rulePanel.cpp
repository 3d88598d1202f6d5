/*
 * Shows the rule text of a feature in a window, a page at a time. showRule() lets find() turn a
 * name into a text key and a number of pages, then opens the panel with the two as a Rule. The
 * panel keeps that Rule, and its page buttons call turnTo(), which fetches the text anew through
 * rulePage(). Nothing is cached between pages.
 */
#include "ui/panel/rulePanel.h"

#include <map>

#include "base/lang.h"
#include "ui/component/pageButton.h"
#include "ui/kit/panel.h"

namespace {

// Owns its key as a string, so the panel can keep it after the caller's string_view is gone.
struct Rule {
    std::string key;
    int pages = 1;
};
const std::map<std::string_view, Rule> keys{
    // rules whose key is not their name
    {"union_NewTechnology", {"union_newTechnology_rule"}},
    {"unionWar", {"union_war_rule", 3}},
    {"treasure", {"treasure_rule"}},
    {"consume", {"consume_rule"}},
    {"collectCardRule", {"collectCard_rule"}},
    {"groupBuyNewRule", {"groupBuyNew_rule", 2}},
    {"sendGiftsRule", {"sendGifts_rule", 2}},
    {"drill_rule", {"drillRule", 5}},
    {"gambleHorse_rule", {"gambleHorse_token"}},
};
const std::map<std::string_view, int> pagesOf{
    // all others have one page
    {"therion_rule", 2},    {"capture_rule", 2},       {"SpecialEquip_Rule", 2}, {"MysticalStoreRule", 2},
    {"DinnerRule", 2},      {"DoubleRotationRule", 2}, {"heroSchoolRule", 2},    {"giftGlod_rule", 2},
    {"HeroSchoolSkill", 2}, {"chinsesStoryRule", 2},   {"wulala_rule", 2},       {"sponsor_rule", 2},
    {"cornucopia_rule", 2}, {"artifact_rule", 3},      {"loveDayRule", 3},       {"redRob_rule", 3},
    {"parade_rule", 3},     {"chess_rule", 3},         {"guildwar_league", 4},   {"eatchicken_rule", 4},
    {"equipHoly_rule", 5},  {"GuildWarRule", 6},       {"legend_rule", 8},
};

// A positive page count wins: the name is then taken as the key itself, and neither table is
// asked. Otherwise "unionWar" gives union_war_rule with 3 pages, "legend_rule" keeps its name with
// 8, and a name in neither table keeps its name with 1.
Rule find(std::string_view name, int pages) {
    if (pages > 0) return {std::string(name), pages};
    if (const auto found = keys.find(name); found != keys.end()) return found->second;
    const auto found = pagesOf.find(name);
    return {std::string(name), found == pagesOf.end() ? 1 : found->second};
}

class RulePanel final : public BasePanel {
public:
    RulePanel()
        : BasePanel({.panelId = 416,
                     .isMask = true,
                     .isPopType = true,
                     .size = {542, 400},
                     .picture = "panel_ruleBg",
                     .close = {"button_close", Point{485, -13}}}) {}

    void show(Rule rule) {
        // Must be stored first, since turnTo() reads the key from it.
        _rule = std::move(rule);
        _pager->set(1, _rule.pages);
        turnTo(1);
    }

private:
    void initChildUI() override {
        centreAcross(*picture("panel_ruleWord", {0, 10}));
        picture("panel_txtBG2", {236, 354});
        _pager = put(make<PageButton>([this](int page) { turnTo(page); },
                                      PageLook{.left = "button2_prev", .right = "button2_next"}),
                     {0, 350});
        centreAcross(*_pager);
        _text = text({.at = {55, 91}, .width = 460, .color = Ink::onPaper, .size = 11, .outline = false});
    }

    void turnTo(int page) { _text->myHtmlText(rulePage(_rule.key, page)); }

    Rule _rule;
    Ref<PageButton> _pager;
    Ref<GameTextField> _text;
};
const PanelEntry<RulePanel> entry{"rulePanel"};

}  // namespace

void showRule(std::string_view rule, int pages) { openWith(&RulePanel::show, find(rule, pages)); }
std::string rulePage(std::string_view key, int page) {
    // Pages count from 1 and follow the key directly: drillRule and 5 give drillRule5.
    const std::string text = getString(std::string(key) + std::to_string(page));
    return text.empty() ? "Chưa có quy tắc" : text;
}
