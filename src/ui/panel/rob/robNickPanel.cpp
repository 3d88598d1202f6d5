/*
 * Lists the titles a player can earn by robbing and shows what a robbery has brought. The panel is
 * given only the number of robberies; it works out from that which titles are open and hands the
 * marked list to its rows. The loot reply is handled apart, by a free function that does not touch
 * the panel.
 */
#include "data/rob.h"
#include "net/message/robFood.h"
#include "ui/common/received.h"
#include "ui/factory/panelBgFactory.h"
#include "ui/kit/scrollList.h"
#include "ui/kit/window.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"

namespace {

class RobNickItem final : public View {
public:
    RobNickItem() {
        _arrow = picture("robNick_arrow", {0, 10}, {24, 24});
        put(PanelBgFactory::createSimpleCtBg(1, 380, 44), {32, 0});
        _name = text({.at = {44, 12}, .size = 14, .bold = true});
        _terms = text({.at = {180, 13}, .width = 220, .align = "right"});
    }
    void update(const RobNickTemplateData& title) {
        // A title not yet open is grey in arrow and name; the colour of its trait shows only once
        // it is open.
        ColorUtil::greyUnless(title.openState, *_arrow);
        _name->myHtmlText(title.openState ? coloured(title.trait, title.name) : Ink::off(title.name));
        _terms->mytext(substitute("Cướp hơn {0} lần: thưởng +{1}%", {title.openCondition, title.addRate}));
    }

private:
    Ref<Image> _arrow;
    Ref<GameTextField> _name, _terms;
};

class RobNickPanel final : public BasePanel, public Shows<int> {
public:
    RobNickPanel() : BasePanel({.panelId = 122, .isMask = true, .size = {470, 490}, .title = "robNick_title"}) {}

    void open(bool centred) override {
        BasePanel::open(centred);
        // Set after the base call so that this height replaces the one given there, whether
        // centred or not.
        y = 20;
    }
    void show(int robberies) override {
        _count->myHtmlText(labelValueHtml("Số lần cướp: ", robberies));
        // The group is copied because openState depends on the player's count and must not be
        // written into the shared table. Without group 1 the list is empty.
        const auto* const group = robNickData().find(1);
        auto titles = group ? *group : std::vector<RobNickTemplateData>();
        // The count must exceed the condition, as the row's text says: with a condition of 10, ten
        // robberies leave the title closed and eleven open it.
        for (auto& title : titles) title.openState = robberies > title.openCondition;
        _rows->show(titles);
    }

private:
    void initChildUI() override {
        _count = text({.at = {28, 46}, .width = 414, .size = 14, .align = "center"});
        // Eight rows fit without scrolling, 392 high; each is 44 high, which leaves a gap of 5.
        _rows = put(make<ScrollList<RobNickItem>>(Extent{414, 8 * STEP}, STEP, [] { return make<RobNickItem>(); }),
                    {28, 78});
    }
    Ref<GameTextField> _count;
    static constexpr double STEP = 49;
    Ref<ScrollList<RobNickItem>> _rows;
};
const PanelEntry<RobNickPanel> entry{"robNickPanel"};

void showLoot(const GC_RobFoodRewardListMessage& loot) { showReceived(loot.items, GiftTitle::robFood); }
const GoOnReply<&showLoot> onLoot;

}  // namespace
