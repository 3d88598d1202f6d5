/*
 * Builds the windows in which a hero is raised to a new form, his book is levelled, his skills are
 * redrawn and materials are exchanged. A common base asks for the player's materials, shows them
 * at the foot when they come and hands them on to the window through materialsCame. Three of the
 * windows are shown a hero first and keep his id in _heroId, which their hero requests and reply
 * checks depend on. Deeds are only sent from here; the replies then fill the window, close it or
 * make it ask again.
 */
#include "data/heroSkin.h"
#include "manager/link/link.h"
#include "modules/heroUpgrade/heroUpgradeWindows.h"
#include "net/message/heroForm.h"
#include "net/message/heroList.h"
#include "ui/kit/rewardRow.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/common/skillItem.h"
#include "util/bagItem.h"
#include "util/heroBuilders.h"
#include "util/heroUtil.h"

namespace {

using Window = HeroUpgradeWindow;

// Takes either a step of the upgrade or the item id of a material, as both are looked up in the
// same cost table. Gives the amount and the item's name, or an empty string when the table has no
// such row, which showPrice relies on.
std::string priceOf(int id) {
    const auto* const cost = heroUpgradeCosts().find(id);
    return cost ? substitute("{0} {1}", {cost->itemNum, EquipUtil::getBagItemVo(*cost).name}) : "";
}

constexpr double WIDTH = 460;
// Mask, pop type and size are set last, so whatever a window passes for these three is
// overwritten. Its panel id and title pass through untouched.
PanelFlags upgradeWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.size = {WIDTH, 400};
    return flags;
}

// Each of these windows shows at its foot what the player holds of the materials.
class UpgradeWindow : public BasePanel {
public:
    void ask() override { send(CG_Hero_Material_OpenMessage{}); }
    // A template because the replies to opening and to exchanging both carry the items held. After
    // an exchange the foot is therefore redrawn from the reply itself, without another request.
    template <class Reply>
    void showHeld(const Reply& held) {
        _held->show(held.items);
        // The row has to be shown first, since its cells are then reached by the index of the
        // item. The bare count is written over each cell's number, so an item the player has none
        // of reads "0".
        for (size_t i = 0; i < held.items.size(); ++i)
            _held->cells[i]->numTxt()->mytext(std::to_string(held.items[i].itemNum));
        materialsCame(held.items);
    }

protected:
    explicit UpgradeWindow(PanelFlags flags) : BasePanel(upgradeWindow(flags)) {}
    void initUI() override {
        BasePanel::initUI();
        inset({22, 46, WIDTH - 44, 206});
        text({.at = {26, 256}, .color = Ink::label})->mytext("Vật liệu hiện có");
        _held = put(make<RewardRow>(RewardLook{.step = {130, 0}, .centred = true}), {WIDTH / 2, 280});
    }
    // Called after the foot has been filled. The exchange window overrides it to build its offers;
    // the others need nothing more.
    virtual void materialsCame(const std::vector<Prize>&) {}
    // Adds no text at all when the cost is unknown. The text ends at 170 + 264 = 434, as far from
    // the right edge as the label is from the left, 26.
    void showPrice(HeroUpgradeCost::Step step) {
        const std::string price = priceOf(step);
        if (price.empty()) return;
        text({.at = {170, 256}, .width = WIDTH - 196, .align = "right"})
            ->myHtmlText(labelValueHtml("Mỗi lần cần: ", price));
    }
    // Takes the middle of the button and not its left edge: a middle of 160 puts it at 111.
    Ref<Button> action(double middle, double top, std::string_view label, Call act) {
        return button({.at = {middle - 49, top}, .background = ButtonUtil::BigYellow, .label = label}, std::move(act));
    }

    Long _heroId;

private:
    Ref<RewardRow> _held;
};
const ReplyTo<&UpgradeWindow::showHeld<GC_Hero_Material_OpenMessage>> onHeld;
const ReplyTo<&UpgradeWindow::showHeld<GC_Hero_Material_ExchangeMessage>> onExchanged;

class HeroUpgradePanel final : public UpgradeWindow, public Shows<HeroRef> {
public:
    HeroUpgradePanel() : UpgradeWindow({.panelId = 7001, .title = "HeroUpgrade_title"}) {}
    // Shows the hero as he is beside a preview of his next form. The preview is a copy because
    // changeForm alters the hero it is given; used on the original, it would change the player's
    // hero before the server had agreed.
    void show(HeroRef hero) override {
        _heroId = hero->id;
        _now->update(hero);
        const auto next = std::make_shared<HeroVo>(*hero);  // he keeps all that he has
        next->id = {};
        HeroUtil::changeForm(*next, HeroUtil::getNewHeroCode(hero->heroCode));
        _next->update(next);
    }
    void upgraded(const GC_Hero_UpGradeMessage&) {
        AutoTip::addItem("Thăng Tiên thành công!");
        closePanel();
    }
    // The answer that told of it may have got lost.
    void listed(const GC_Loading_HeroMessage&) {
        const HeroRef hero = HeroUtil::getHeroByHeroID(_heroId);
        // Closes if the hero is no longer held or already has the new form. Any other hero list
        // leaves the window open.
        if (!hero || hero->isUpgrade) closePanel();
    }

private:
    void initChildUI() override {
        showPrice(HeroUpgradeCost::FORM);
        _now = put(make<HeroItem>(), {80, 66});
        text({.at = {0, 100}, .width = WIDTH, .color = Ink::gain, .size = 26, .align = "center"})->mytext("→");
        _next = put(make<HeroItem>(), {278, 66});
        action(160, 202, "Thăng Tiên", [this] { send(CG_Hero_UpGradeMessage{_heroId}); });
        action(300, 202, "Đổi Vật Liệu", [] { Link{.panel = Window::EXCHANGE}(); });
    }
    Ref<HeroItem> _now, _next;
};
const PanelEntry<HeroUpgradePanel> formEntry{"heroUpgradePanel"};
const ReplyTo<&HeroUpgradePanel::upgraded> onUpgraded;
const ReplyTo<&HeroUpgradePanel::listed> onHeroes;

class HeroUpgradeSkillPanel final : public UpgradeWindow, public Shows<HeroRef> {
public:
    HeroUpgradeSkillPanel() : UpgradeWindow({.panelId = 7002, .title = "HeroUpgrade_bookTitle"}) {}
    // ask can run before a hero has been shown. The id is then still zero and only the materials
    // are requested.
    void ask() override {
        UpgradeWindow::ask();
        if (!_heroId.isZero()) send(CG_Hero_HeavenlyBook_OptMessage{_heroId});
    }
    void show(HeroRef hero) override {
        _heroId = hero->id;
        _hero->update(hero);
        // Blanks the level of the hero shown before, which would otherwise stand beside the new
        // one until the reply comes.
        _level->mytext("");
        send(CG_Hero_HeavenlyBook_OptMessage{_heroId});
    }
    void update(const GC_Hero_HeavenlyBook_OptMessage& book) {
        // A reply may arrive after the window has moved on to another hero. His level must not be
        // shown for this one.
        if (book.heroId != _heroId) return;
        _level->mytext(substitute("Thiên Thư cấp {0}", {book.level}));
        // Names the base's ask on purpose. This window's own ask would request the book again,
        // whose reply lands here, and the two would go round without end.
        anew([this] { UpgradeWindow::ask(); });
    }

private:
    void initChildUI() override {
        showPrice(HeroUpgradeCost::BOOK);
        _hero = put(make<HeroItem>(), {80, 66});
        _level = text({.at = {210, 108}, .color = Ink::gold, .size = 18, .bold = true});
        // The added 1 asks for a level. The same message without it, as sent by show and ask, only
        // fetches the book.
        action(WIDTH / 2, 202, "Nâng Cấp", [this] { send(CG_Hero_HeavenlyBook_OptMessage{_heroId, 1}); });
    }
    Ref<HeroItem> _hero;
    Ref<GameTextField> _level;
};
const PanelEntry<HeroUpgradeSkillPanel> bookEntry{"heroUpgradeSkillPanel"};
const ReplyTo<&HeroUpgradeSkillPanel::update> onBook;

class HeroUpgradeRefreshPanel final : public UpgradeWindow, public Shows<HeroRef> {
public:
    HeroUpgradeRefreshPanel() : UpgradeWindow({.panelId = 7003, .title = "HeroUpgrade_magicTitle"}) {}
    void ask() override {
        UpgradeWindow::ask();
        if (!_heroId.isZero()) send(CG_Hero_Magic_OptMessage{_heroId});
    }
    void show(HeroRef hero) override {
        _heroId = hero->id;
        // Emptied and redrawn at once, so no button of the former hero's slots can be pressed with
        // the new hero's id while the reply is on its way.
        _slots.clear();
        fill();
        send(CG_Hero_Magic_OptMessage{_heroId});
    }
    void update(const GC_Hero_Magic_OptMessage& magic) {
        if (magic.heroId != _heroId) return;
        _slots = magic.slots;
        fill();
    }
    void refreshed(const GC_Hero_Magic_RefreshMessage& drawn) {
        // Slots are matched by their own number and not by their place in the list. A draw for
        // another hero changes no candidate.
        for (auto& slot : _slots)
            if (drawn.heroId == _heroId && slot.slot == drawn.slot) slot.candidate = drawn.candidate;
        fill();
        refresh();
    }

private:
    void initChildUI() override {
        showPrice(HeroUpgradeCost::MAGIC);
        _rows = put(make<View>(), {40, 50});
    }
    // Rebuilds up to three rows from _slots, at heights 0, 66 and 132. Each holds the present
    // skill, the candidate, and buttons to draw again or to take the candidate. The handlers carry
    // a copy of the slot, as _slots is replaced by later replies.
    void fill() {
        _rows->removeChildren();
        for (size_t i = 0; i < std::min<size_t>(_slots.size(), 3); ++i) {
            const HeroMagicSlot slot = _slots[i];
            const double top = double(i) * 66;
            _rows->put(make<SkillItem>(), {0, top})->update(slot.skill, SkillItem::pvp);
            _rows->text({.at = {78, top + 16}, .color = Ink::gain, .size = 20})->mytext("←");
            _rows->put(make<SkillItem>(), {116, top})->update(slot.candidate, SkillItem::pvp);
            _rows->button({.at = {210, top + 18}, .label = "Làm mới"}, [this, slot] {
                send(CG_Hero_Magic_RefreshMessage{_heroId, slot.slot}, wholeRun(), {.until = _replacing.off()});
            });
            const auto replace = _rows->button({.at = {304, top + 18}, .label = "Thay"}, [this, slot] {
                send(CG_Hero_Magic_OptMessage{_heroId, slot.slot, 1});
            });
            // Without a candidate there is nothing to take, so the button is off until one has
            // been drawn.
            replace->enable(slot.candidate);
            _replacing.add(*replace);
        }
    }
    std::vector<HeroMagicSlot> _slots;
    ButtonLock _replacing;  // rests while a new candidate is drawn
    Ref<View> _rows;
};
const PanelEntry<HeroUpgradeRefreshPanel> magicEntry{"heroUpgradeRefreshPanel"};
const ReplyTo<&HeroUpgradeRefreshPanel::update> onMagic;
const ReplyTo<&HeroUpgradeRefreshPanel::refreshed> onCandidate;

class HeroUpgradeExchangePanel final : public UpgradeWindow {
public:
    HeroUpgradeExchangePanel() : UpgradeWindow({.panelId = 7004, .title = "HeroUpgrade_exchangeTitle"}) {}

private:
    void initChildUI() override { _offers = put(make<View>(), {}); }
    // Runs on every materials reply and builds the offers anew, up to three, at 57, 187 and 317.
    // The price text starts 22 further left and is 130 wide, the same as the step, so neighbouring
    // prices meet without overlapping.
    void materialsCame(const std::vector<Prize>& materials) override {
        _offers->removeChildren();
        for (size_t i = 0; i < std::min<size_t>(materials.size(), 3); ++i) {
            const double left = 57 + double(i) * 130;
            const int itemId = materials[i].itemId;
            // Shown with an amount of 1 in place of the amount held, which already stands at the
            // foot.
            _offers->put(make<PrizeItem>(), {left, 66})->update(Prize{materials[i].itemType, itemId, 1});
            _offers->text({.at = {left - 22, 174}, .width = 130, .height = 24, .color = Ink::gold, .align = "center"})
                ->mytext(priceOf(itemId));
            _offers->button({.at = {left + 10, 200}, .label = "Đổi"},
                            [itemId] { send(CG_Hero_Material_ExchangeMessage{itemId}); });
        }
    }
    Ref<View> _offers;
};
const PanelEntry<HeroUpgradeExchangePanel> exchangeEntry{"heroUpgradeExchangePanel"};

}  // namespace
