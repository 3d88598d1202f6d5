/*
 * Runs two festival shops that share one window layout, where a tab and two picks make up the id
 * of the goods. The base class builds the controls, and a reply enters through begin(), which
 * stores the state and then chooses the first of everything. Each choice leads to refreshPrice(),
 * which looks up the goods and their shop row for price and tooltip. The derived classes supply
 * the table, the pictures, the limits on buying and the request. Until begin() has run, and again
 * after clear(), the gates refuse choices and the buy button does nothing.
 */
#include "base/number.h"
#include "data/globalDes.h"
#include "data/midAutumn.h"
#include "data/shop.h"
#include "data/textPieces.h"
#include "net/message/moonCake.h"
#include "ui/common/errorTip.h"
#include "ui/kit/tabGroup.h"
#include "ui/panel/common/festivalParts.h"
#include "util/colorUtil.h"

namespace {

// Tabs, both pickers and the blessings all have this many; a change must suit the pictures and the
// tables as well.
constexpr int CHOICES = 3;
using Labels = std::array<std::string_view, CHOICES>;

class Choice final : public Image {
public:
    using Image::Image;
    void selected(bool on) { ColorUtil::ringIf(on, *this, Ink::gold, 12, 12); }
};

struct MoonShopSkin {
    std::string prefix;  // of its pictures
    std::string_view rule, firstCaption, secondCaption;
    Labels firstLabels, secondLabels;
    // With 20 here, tab 1 reads row 21 and tab 3 row 23.
    int tipRows;  // of globalDes(), before that of the first tab
};

// Sets what both shops share and leaves the id and title as the caller gave them.
PanelFlags shopWindow(PanelFlags flags) {
    flags.isMask = true;
    flags.size = {720, 500};
    flags.frame = FrameStyle::gift;
    return flags;
}

// A tab and two choices make the goods. Whatever is counted from 1 on the wire is counted so here.
class MoonShopPanel : public BasePanel {
protected:
    MoonShopPanel(const PanelFlags& flags, MoonShopSkin skin) : BasePanel(shopWindow(flags)), _skin(std::move(skin)) {}

    // May return null when the table has no such id; refreshPrice() then shows no price.
    virtual const MoonCakeTemplateData* goods(int id) const = 0;
    virtual void kindChosen() = 0;
    virtual void showGoods() = 0;
    virtual void buy() = 0;

    // Nothing selected is position -1, so these three return 0 for it and can be tested as a
    // condition.
    int kind() const { return _kinds.selected() + 1; }
    int first() const { return _firsts.selected() + 1; }
    int second() const { return _seconds.selected() + 1; }
    std::string art(std::string_view name, int number) const {
        return _skin.prefix + std::string(name) + std::to_string(number);
    }

    // The order matters: the gates let nothing be chosen before _hasState is set, and kindChosen()
    // reads alreadyList as soon as the tab is chosen. Choosing the first of all three leads to
    // goods 111.
    void begin(Long start, Long end, std::string_view already) {
        _period->mytext(periodText(start, end, " - ", DateForm::withoutYear));
        alreadyList = {already, ','};
        _hasState = true;
        _kinds.choose(0);
        _firsts.choose(0);
        _seconds.choose(0);
    }
    void clear() override { _hasState = false; }

    void initChildUI() override {
        _period = text({.at = {30, 44}, .color = Ink::gold});
        ruleButton({.at = {656, 38}}, _skin.rule, 1);
        for (int i = 0; i < CHOICES; ++i) {
            const std::string face = art("btn_", i + 1), lit = face + "_select";
            _kinds.add(tab({.at = {28.0 + i * 224, 72}, .background = face, .selected = lit}));
            _tabLabels.push_back(text({.at = {142.0 + i * 224, 79}, .color = Ink::faint}));
        }
        addPicker(_firsts, 112, _skin.firstCaption, _skin.firstLabels);
        addPicker(_seconds, 236, _skin.secondCaption, _skin.secondLabels);
        // Only the second picker gets its pictures here. Those of the first differ between the
        // shops, so each derived class sets them after this method.
        for (int i = 0; i < CHOICES; ++i) _seconds.all()[size_t(i)]->show(art("xian_", i + 1));
        inset({24, 360, 420, 118});
        inset({452, 112, 244, 366});
        _goods = picture("", {494, 180});
        // Price and button sit in one view so that a shop can hide them together.
        _sale = put(make<View>(), {452, 380});
        _sale->picture(_skin.prefix + "gold", {92, 2}, {20, 20});
        _price = _sale->text({.at = {116, 0}, .color = Ink::gold, .size = 16, .bold = true});
        _buy = _sale->button({.at = {73, 38}, .background = ButtonUtil::BigYellow, .label = "Mua"}, [this] {
            if (_hasState) buy();
        });
        _kinds.gate = _firsts.gate = _seconds.gate = [this](int) { return _hasState; };
        // kindChosen() runs before refreshPrice(), so a shop has settled its own controls for the
        // new tab when the goods are shown.
        _kinds.chosen = [this](int) {
            showTips();
            kindChosen();
            refreshPrice();
        };
        _firsts.chosen = _seconds.chosen = [this](int) { refreshPrice(); };
    }
    // Lays the choices out at x 124, 230 and 336 with their labels beneath. The images are made
    // empty and get their pictures later.
    void addPicker(TabGroup<Choice>& picker, double top, std::string_view caption, const Labels& labels) {
        inset({24, top, 420, 118});
        text({.at = {34, top + 48}, .color = Ink::label, .size = 14, .bold = true})->mytext(caption);
        for (size_t i = 0; i < CHOICES; ++i) {
            const double left = 124 + 106.0 * double(i);
            picker.add(put(make<Choice>(), {left, top + 10}))->handCursor = true;
            text({.at = {left - 10, top + 92}, .width = 96, .align = "center"})->mytext(labels[i]);
        }
    }

    // The server's comma-separated record of past purchases. Its meaning depends on the shop:
    // numbers of bought blessings in one, a count for each tab in the other.
    TextPieces alreadyList{"", ','};
    TabGroup<Choice> _firsts, _seconds;
    std::vector<Ref<GameTextField>> _tabLabels;
    Ref<Image> _goods;
    Ref<View> _sale;
    Ref<Button> _buy;

private:
    void showTips() {
        // des1 holds the tooltips of the first picker and des2 those of the second, split at '|'
        // in the order of the choices. Without a row both texts are empty.
        const auto* const row = globalDes().find(_skin.tipRows + kind());
        const TextPieces firsts(row ? row->des1 : "", '|'), seconds(row ? row->des2 : "", '|');
        for (size_t i = 0; i < CHOICES; ++i) {
            tooltip(*_firsts.all()[i], firsts[i], 150);
            tooltip(*_seconds.all()[i], seconds[i], 150);
        }
    }
    void refreshPrice() {
        // While begin() chooses one group after another, a later one may still have no selection;
        // there are no goods to show until both picks are made.
        if (!first() || !second()) return;
        showGoods();
        // The digits are tab, first and second pick: tab 2 with picks 1 and 3 gives 213. This
        // works while each stays below 10.
        const auto* const row = goods(kind() * 100 + first() * 10 + second());
        // A missing row of goods or of the shop clears the price and tooltip, so those of the
        // previous choice do not linger.
        const auto* const article = row ? shopData().find(row->shopID) : nullptr;
        _price->mytext(article ? std::to_string(article->cost) : "");
        tooltip(*_goods, article ? itemTip(Festival::giftBox(article->giveGift, 1)) : "", 150);
    }

    const MoonShopSkin _skin;
    bool _hasState = false;
    TabGroup<> _kinds;
    Ref<GameTextField> _period, _price;
};

// Adds a third pick, the blessing, which can be bought once each. It does not affect the price,
// only what is sent and whether the tab is sold out.
class MoonCakePanel final : public MoonShopPanel {
public:
    MoonCakePanel()
        : MoonShopPanel({.panelId = 566, .title = "MoonCake_title"}, {"MoonCake_",
                                                                      "MoonCake_Rule",
                                                                      "Vỏ bánh",
                                                                      "Nhân",
                                                                      {"Nguyên bản", "Đông lạnh", "Sôcôla"},
                                                                      {"Lòng đỏ", "Ngũ vị", "Thịt"},
                                                                      20}) {}

    void update(const GC_MoonCakeOpenPanelMessage& state) { begin(state.start, state.end, state.already); }

private:
    void initChildUI() override {
        // Must come first: the labels and crusts used below are made there.
        MoonShopPanel::initChildUI();
        text({.at = {34, 408}, .color = Ink::label, .size = 14, .bold = true})->mytext("Lời chúc");
        for (size_t i = 0; i < CHOICES; ++i) {
            _tabLabels[i]->mytext("Tối đa 3 cái");
            Choice& crust = *_firsts.all()[i];
            crust.show("MoonCake_pier");
            // The crusts share one picture and differ in size: 0.8, 0.9 and 1.0.
            crust.scale(0.8 + 0.1 * double(i));
            _blessings.add(put(make<Choice>(), {124 + 106.0 * double(i), 380}));
            _name.push_back(picture("", {458 + 78.0 * double(i), 132}));
        }
        _blessings.gate = [this](int position) { return kind() && !isBought(position); };
        _soldOut = picture("", {509, 390});
    }
    // Numbers the blessings through all tabs, from 1 to 9: position 0 of tab 2 is (2 - 1) * 3 + 0
    // + 1 = 4. The server's list and the buy request use the same numbers.
    int blessingAt(int position) const { return (kind() - 1) * CHOICES + position + 1; }
    bool isBought(int position) const {
        for (size_t i = 0; i < alreadyList.size(); ++i)
            if (toInt(alreadyList[i]) == blessingAt(position)) return true;
        return false;
    }

    const MoonCakeTemplateData* goods(int id) const override { return moonCakeData().find(id); }
    void kindChosen() override {
        // The same position is another blessing on the new tab, perhaps a bought one, so the old
        // selection must not stay.
        _blessings.select(-1);
        _sale->visible = false;
        for (int i = 0; i < CHOICES; ++i) {
            Choice& blessing = *_blessings.all()[size_t(i)];
            blessing.show(art(std::to_string(kind()) + "_", i + 1));
            blessing.handCursor = !isBought(i);
            ColorUtil::greyIf(isBought(i), blessing);
            // One blessing still to be had is enough to keep the tab on sale; otherwise the
            // sold-out picture takes the place of price and button.
            if (!isBought(i)) _sale->visible = true;
        }
        _soldOut->show(_sale->visible ? "" : art("get_", kind()));
    }
    void showGoods() override {
        _name[0]->show(art("type_", kind()));
        _name[1]->show(art("pi_", first()));
        _name[2]->show(art("name_", second()));
        _goods->show(art("icon_", second()));
    }
    void buy() override {
        // begin() chooses the cake but no blessing, so this is what a player meets who buys at
        // once. The window stays open for the choice.
        if (_blessings.selected() < 0)
            return ErrorTip::getInstance().alert("Hãy chọn lời chúc phúc để khắc vào bánh trước khi mua!");
        send(CG_MoonCakeBuyMessage{kind(), first(), second(), blessingAt(_blessings.selected())});
        closePanel();
    }

    TabGroup<Choice> _blessings;
    std::vector<Ref<Image>> _name;
    Ref<Image> _soldOut;
};
const PanelEntry<MoonCakePanel> cakeEntry{"moonCakePane"};
const ReplyTo<&MoonCakePanel::update> onCakes;

// Limits purchases by a count for each tab, so there is nothing to pick beyond the two pickers.
class MoonCakePanel2 final : public MoonShopPanel {
public:
    MoonCakePanel2()
        : MoonShopPanel({.panelId = 587, .title = "WineTalk_title"}, {"WineTalk_",
                                                                      "WineTalk_Rule",
                                                                      "Rượu",
                                                                      "Đồ nhắm",
                                                                      {"Hoa Cúc", "Lan Sinh", "Bồ Đào"},
                                                                      {"Mận Xanh", "Đậu Phụng", "Hạnh Nhân"},
                                                                      30}) {}

    void update(const GC_WineTalkHeroPanelOpenMessage& state) {
        // Must precede the labels, as drinksLeft() reads the list that begin() stores.
        begin(state.start, state.end, state.already);
        for (int i = 0; i < CHOICES; ++i)
            _tabLabels[size_t(i)]->mytext(substitute("Lượt uống: {0}", {drinksLeft(i + 1)}));
    }

private:
    void initChildUI() override {
        MoonShopPanel::initChildUI();
        for (const auto& wine : _firsts.all()) wine->show("WineTalk_1_1");
        picture("WineTalk_icon_1", {34, 370}, {400, 98});
    }
    // Each tab allows three: a list of "1,3,0" leaves 2, 0 and 3.
    int drinksLeft(int tab) const { return 3 - toInt(alreadyList[size_t(tab - 1)]); }

    const MoonCakeTemplateData* goods(int id) const override { return wineTalkData().find(id); }
    // A used-up tab can still be looked at, with its goods and price; only buying is off.
    void kindChosen() override { _buy->enable(drinksLeft(kind()) >= 1); }
    void showGoods() override { _goods->show(art("gift_", second())); }
    void buy() override {
        send(CG_WineTalkHeroBuyMessage{kind(), first(), second(), 1});
        closePanel();
    }
};
const PanelEntry<MoonCakePanel2> wineEntry{"mooncakePanel2"};
const ReplyTo<&MoonCakePanel2::update> onWine;

// Not tied to a panel, because buy() has already closed the window when the reply comes.
template <class Reply>
void tellBought(const Reply&) {
    AutoTip::claimed();
}
const OnReply<&tellBought<GC_MoonCakeBuyMessage>> onCakeBought;
const OnReply<&tellBought<GC_WineTalkHeroBuyMessage>> onDrunk;

}  // namespace
