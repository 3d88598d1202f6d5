/*
 * Shows the player's VIP level, his way to the next one and what a level grants, in two windows on
 * a common base. The base's show sets the first tab from UserData, numbers the tabs and fills in
 * the progress; choosing a tab leads to the virtual updateCurValue with that tab's level. One
 * window adds the sale of the level's gift box, the other only a label. Each calls addLevels from
 * initChildUI, which must come before show, as show uses what it builds.
 */
#include "com/zolt/manager/resourceManager.h"
#include "data/shop.h"
#include "data/vip.h"
#include "globals/gameConfig.h"
#include "globals/userData.h"
#include "manager/link/daily.h"
#include "manager/link/platform.h"
#include "net/message/vip.h"
#include "ui/component/bar.h"
#include "ui/component/menuButtons.h"
#include "ui/kit/buyShopRow.h"
#include "ui/kit/tabGroup.h"
#include "ui/kit/window.h"
#include "ui/panel/vip/linkText.h"
#include "util/jsUtil.h"

namespace {

// True if the game runs on one of the platforms listed.
bool isOn(std::initializer_list<int> platforms) { return std::ranges::count(platforms, GameConfig.platform) > 0; }

// Where the player stands, and what four levels from his own on grant.
class VipLevels : public BasePanel, public Shows<> {
public:
    using BasePanel::BasePanel;

    void show() override {
        // lookedAt has to be worked out before _first changes. With _first 3 and tab 2 the player
        // looks at level 5; if a payment lifts him to 4, level 5 is then on tab 5 - 4 = 1. A level
        // now below his own is clamped to tab 0.
        const int own = static_cast<int>(UserData.vipLv()), lookedAt = _first + _tabs.selected();
        // Level 0 has no tab, so a player without VIP starts at level 1.
        _first = std::max(own, 1);
        if (_tabs.selected() >= 0)  // that level stays, as after a payment
            _tabs.select(std::clamp(lookedAt - _first, 0, int(_tabs.all().size()) - 1));
        for (int level = _first; const auto& tab : _tabs.all()) {
            tab->id = uint32_t(level);
            tab->text(std::to_string(level));
            // level goes up only after the comparison, so the id, the text and the test use the
            // same number. With a highest tab of 10 and _first 8, the tabs 8, 9 and 10 show and
            // the fourth is hidden.
            tab->visible = level++ <= highestTab();
        }
        const std::string status = own > 0 ? substitute(getString("vipLevel"), {own}) : getString(keyWithoutVip());
        _status->myHtmlText(substitute(getString("vipLevelDesc"), {Pigment{0x52270C}(status)}));
        showNext(own + 1);
        _tabs.choose(0);
    }

    // Without a selected tab, the next show doesn't try to keep the level looked at before.
    void clear() override {
        _bar->update(0, 100);
        for (const auto& field : {_status, _next, _left, _right}) field->mytext("");
        _tabs.select(-1);
    }
    void askAnew() override { send(CG_Vip_InfoMessage{}); }
    // The message itself isn't read: show takes the level from UserData, which must be up to date
    // by then.
    void takeLevel(const GC_Vip_InfoMessage&) { show(); }

protected:
    // Builds what both windows share; columnHeight is the height of the box behind the two columns
    // of text.
    void addLevels(double columnHeight) {
        centreAcross(*picture("vip_title", {0, -10}));
        picture("vip_statusBg", {25, 36}, {566, 88});
        _status =
            text({.at = {45, 46}, .width = 526, .color = Ink::onPaper, .size = 13, .bold = true, .outline = false});
        _next = text({.at = {45, 70}, .width = 526, .color = Ink::onPaper, .outline = false});
        _bar = put(make<Bar>("vip_bar", "vip_barBg"), {108, 96});
        text({.at = {28, 136}, .color = Ink::gold, .bold = true})->mytext("Đặc quyền VIP");
        for (int i = 0; i < 4; ++i)
            _tabs.add(put(make<ButtonVipMenu>("", ResourceManager::getBitmapData("vip_menu_default")),
                          {150 + i * 100.0, 130}));
        // _first is read at each choice, so the tabs follow the player's level without being bound
        // anew.
        _tabs.chosen = [this](int tab) { updateCurValue(_first + tab); };
        inset({25, 164, 566, columnHeight});
        _left = text({.at = {38, 170}, .width = 262});
        _right = text({.at = {316, 170}, .width = 262});
    }

    // A level without a row leaves the former texts in place. Overrides call this first and then
    // add their own.
    virtual void updateCurValue(int level) {
        const auto* const row = vipData().find(level);
        if (!row) return;
        _left->myHtmlText(row->vipDes1);
        _right->myHtmlText(row->vipDes2);
    }
    virtual int highestTab() const = 0;
    virtual std::string_view keyWithoutVip() const = 0;
    virtual std::string platformRemark() const { return {}; }

    int _first = 1;  // the level of the first tab

private:
    // With fen 1000 and a score of 400 the line says 600 are missing and the bar stands at 400 of
    // 1000.
    void showNext(int level) {
        if (const auto* const row = vipData().find(level)) {
            const std::string line = getString(isOn({Platform::QUAB, Platform::OGP}) ? "vipUpgradeQb" : "vipUpgrade");
            _next->myHtmlText(
                substitute(line, {row->fen - UserData.vipScore, "VIP " + std::to_string(level), platformRemark()}));
            // A level that needs no points shows as 1 of 1, a full bar, and the total is never 0.
            _bar->update(row->fen > 0 ? UserData.vipScore : 1, std::max(row->fen, 1));
        } else if (level > UserData.vipMaxLv) {
            // Past the highest level there is no next one, so the bar is simply full.
            _bar->update(1, 1);
        }
    }

    TabGroup<ButtonVipMenu> _tabs;
    Ref<GameTextField> _status, _next, _left, _right;
    Ref<Bar> _bar;
};
const ReplyTo<&VipLevels::takeLevel> onLevel;

// Sells the gift box of the player's level.
class VipPanel final : public VipLevels {
public:
    VipPanel() : VipLevels({.panelId = 29, .isMask = true, .size = {616, 480}, .frame = FrameStyle::notice}) {}

    // _membership exists only on QQ_BLUE and is null elsewhere. Its picture is chosen at each show
    // because blueLv can have changed since.
    void show() override {
        if (_membership)
            _membership->resetBgBitmapData(
                ButtonPictures::named(UserData.blueLv > 0 ? "qqBlueVip_renewBigBtn" : "qqBlueVip_openBigBtn"));
        VipLevels::show();
    }
    void clear() override {
        VipLevels::clear();
        for (const auto& field : {_box, _memberPrice, _price}) field->mytext("");
    }

private:
    int highestTab() const override { return UserData.vipMaxLv; }
    std::string_view keyWithoutVip() const override {
        return isOn({Platform::XIN_MA, Platform::QUAB, Platform::OGP}) ? "vipRight_xinma" : "vipRight";
    }
    std::string platformRemark() const override { return isOn({Platform::QQ_BLUE}) ? getString("blue_readme1") : ""; }

    // The box, link, prices and _buy must all exist before a tab is chosen, as updateCurValue uses
    // them without a check.
    void initChildUI() override {
        addLevels(150);
        inset({25, 322, 566, 136});
        _box = text({.at = {38, 330}, .width = 340});
        _link = text({.at = {38, 425}, .color = Ink::link});
        onTextLink(*_link, [] { LinkManager::toMainTask(); });
        tooltip(*_link, getString("vip_giftTip"), 150);
        addPrices();
        _buy = button({{440, 392}, isOn({Platform::FACE_BOOK}) ? "vip_fbBtnWord" : "vip_btnWord"}, [this] { buy(); });
        if (isOn({Platform::QQ_BLUE}))
            _membership =
                button({.at = {270, 388}, .background = "qqBlueVip_openBigBtn", .id = 1}, JSUtil::rechargeMoney);
    }

    // Platforms with a member price show two icons, member and regular; the others show one gold
    // icon at MEMBER. The icons follow isOn but the places of the prices follow isGoldPlatform(),
    // so the two must agree on a platform for each price to stand beside its icon.
    void addPrices() {
        constexpr Point LABEL{400, 332}, MEMBER{400, 360}, REGULAR{490, 360};
        const std::string_view member = isOn({Platform::QQ_BLUE})                  ? "qqBlueVip_blueDiamond"
                                        : isOn({Platform::QQ_YELLOW})              ? "face_qqYellowIcon"
                                        : isOn({Platform::WEBSITE, Platform::TGP}) ? "face_websiteIcon"
                                                                                   : "";
        picture(member.empty() ? "common_smallGoldIcon" : member, MEMBER);
        if (!member.empty()) {
            picture(isOn({Platform::QQ_YELLOW}) ? "vip_label_1" : "vip_qqBlueLabel_1", LABEL);
            picture("face_QMoney", REGULAR);
        }
        _memberPrice = text({.at = MEMBER + Point{28, 2}, .color = Ink::gold});
        _price = text({.at = (PlatformParam.isGoldPlatform() ? MEMBER : REGULAR) + Point{28, 2}, .color = Ink::gold});
        _memberPrice->visible = !PlatformParam.isGoldPlatform();
        // Here no price is shown at all: a plain text takes the place of the label, and buy leads
        // elsewhere.
        if (!isOn({Platform::FACE_BOOK})) return;
        _price->visible = false;
        text({.at = LABEL})->mytext("可購買");
    }

    // Runs at each choice of a tab and keeps _gift in step with the level on show, since buy reads
    // it later.
    void updateCurValue(int level) override {
        VipLevels::updateCurValue(level);
        const auto* const row = vipData().find(level);
        _gift = row ? row->vipGiftId : 0;
        const auto* const box = shopData().find(_gift);
        // With a platform level of 3 the box of level 4 can't be bought, nor can one whose gift is
        // missing from the shop data. FACE_BOOK skips both tests, as its button doesn't buy from
        // the shop.
        _buy->enable(isOn({Platform::FACE_BOOK}) || (UserData.vipLvPlatform() >= level && (box || !row)));
        if (!row) return;
        _box->myHtmlText(substitute(getString("vip_boxDesc"), {"VIP " + std::to_string(level), row->vipGiftBoxDes}));
        // A gift that isn't in the shop data leaves both prices empty instead of showing those of
        // the level before.
        _memberPrice->mytext(box ? std::to_string(box->memberCost()) : "");
        _price->mytext(box ? std::to_string(box->cost) : "");
        // The event: address makes the text a link, which onTextLink listens for except on a
        // phone.
        _link->myHtmlText(substitute("<a href='event:1'><font>{0}</font></a>", {row->firstBuyDesc}));
    }

    // _gift is 0 for a level without a row, and then nothing is bought.
    void buy() const {
        if (isOn({Platform::FACE_BOOK})) return LinkManager::toVirtual();
        if (_gift) buyShopRow(_gift);
    }

    int _gift = 0;  // of the level on show: a platform sells that of level 2 to everybody
    Ref<GameTextField> _box, _memberPrice, _price, _link;
    Ref<Button> _buy, _membership;
};
const PanelEntry<VipPanel> shop{"vipPanel"};

// The same levels without the shop, as a pop-up; it leaves updateCurValue as it is.
class VipTipPanel final : public VipLevels {
public:
    VipTipPanel()
        : VipLevels(
              {.panelId = 89, .isMask = true, .isPopType = true, .size = {616, 400}, .frame = FrameStyle::notice}) {}

private:
    int highestTab() const override {  // the last is a surprise until it is near
        // With a highest level of 10, a player at 5 gives 6, raised to 9, so level 10 stays
        // hidden; at 9 he gives 10 and sees it. At 10 the 11 is brought back to 10.
        return std::clamp<int>(int(UserData.vipLv()) + 1, UserData.vipMaxLv - 1, UserData.vipMaxLv);
    }
    std::string_view keyWithoutVip() const override {
        return isOn({Platform::XIN_MA, Platform::QUAB}) ? "vipRight_xinma" : "vipRight";
    }

    void initChildUI() override {
        addLevels(180);
        const std::string_view label = isOn({Platform::QQ_BLUE})                  ? "vip_qqBlueLabel_1"
                                       : isOn({Platform::QQ_YELLOW})              ? "vip_label_1"
                                       : isOn({Platform::WEBSITE, Platform::TGP}) ? "vip_websiteLabel_1"
                                                                                  : "";
        centreAcross(*picture(label, {0, 354}));
    }
};
const PanelEntry<VipTipPanel> tip{"vipTipPanel"};

}  // namespace
