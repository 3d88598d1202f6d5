/*
 * Three windows around the boss fights: settings for the automatic fight, a page of rules, and the
 * awards by place. They fill their controls when shown, from SuperBossData or from getString(), so
 * nothing depends on an earlier opening. The award window serves both the world and the guild
 * fight: inGuild() picks the award table and the claim message, curSceneType picks title and
 * rules, and one template each handles the state and award replies of both.
 */
#include "com/zolt/views/component/comboBox.h"
#include "data/boss.h"
#include "globals/bossData.h"
#include "net/message/superBoss.h"
#include "ui/common/rewards.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/claimButton.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/bossRules.h"

namespace {

// With which line-up the automatic fight goes, and while which conditions hold.
class SetAutoFightBossPanel final : public BasePanel, public Shows<> {
public:
    SetAutoFightBossPanel()
        : BasePanel({.panelId = 359,
                     .isMask = true,
                     .size = {420, 310},
                     .picture = "superBossAuto_bg",
                     .title = "superBossAuto_title"}) {}

    // Writes the stored settings over whatever was typed earlier and not saved.
    void show() override {
        const AutoFightData& stored = SuperBossData.autoFightData;
        _banners->selectedIndex(stored.vexMouldId);
        _heroes->selectedIndex(stored.heroMouldId);
        _hp->num(stored.bossHpParam);
        _rank->num(stored.rankParam);
        _attack->num(stored.attackParam);
    }
    // Only reports success; saving does not close the window, so the player can go on changing the
    // settings.
    void saveData(const GC_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage&) { AutoTip::addItem(getString("autoFight_success")); }

private:
    void initChildUI() override {
        // Builds one row: the label may run from 30 to 320, just short of the input at 326. digits
        // caps the number of characters, not the value.
        const auto field = [this](std::string_view key, double top, int digits) {
            text({.at = {30, top + 3}, .width = 290})->myHtmlText(getString(key));
            return put(make<InputTxt>(InputLook{.maxChars = digits}), {326, top});
        };
        _hp = field("autoFight_Info1", 130, 3);
        _hp->total = 100;
        _rank = field("autoFight_Info2", 166, 2);
        _attack = field("autoFight_Info3", 202, 6);
        button({.at = {120, 258}, .word = "superBossAuto_btn1Icon"}, [this] {
            send(CG_WORLDBOSS_AUTOFIGHT_INFO_SAVEMessage{_banners->selectedIndex() + 1, _heroes->selectedIndex() + 1,
                                                         _hp->num(), _rank->num(), _attack->num()});
        });
        button({.at = {234, 258}, .word = "superBossAuto_btn2Icon", .id = 1}, [this] { closePanel(); });
        // Builds caption and box as one column, so both pickers offer the same two entries, and
        // hands back the box for show() and the save button to use.
        const auto picker = [this](std::string_view label, double left) {
            picture(label, {left, 52}, {120, 22});
            const auto box = put(make<ComboBox>(), {left, 80});
            box->rowCount(2);
            box->dataProvider({"模板一", "模板二"});
            return box;
        };
        _banners = picker("superBossAuto_word2Icon", 60);
        _heroes = picker("superBossAuto_word1Icon", 240);
    }
    Ref<ComboBox> _banners, _heroes;
    Ref<InputTxt> _hp, _rank, _attack;
};
const PanelEntry<SetAutoFightBossPanel> autoEntry{"setAutoFightBossPanel"};
const ReplyTo<&SetAutoFightBossPanel::saveData> onSaved;

// Shows one text, read again on each opening; initChildUI() only makes the empty field for it.
class SuperBossInfoPanel final : public BasePanel, public Shows<> {
public:
    SuperBossInfoPanel()
        : BasePanel({.panelId = 370,
                     .isMask = true,
                     .size = {500, 300},
                     .picture = "superBossInfo_bg",
                     .title = "superBossInfo_title"}) {}
    void show() override { _rules->myHtmlText(getString("superBoss_Info")); }

private:
    void initChildUI() override { _rules = text({.at = {30, 52}, .width = 440, .leading = 8}); }
    Ref<GameTextField> _rules;
};
const PanelEntry<SuperBossInfoPanel> infoEntry{"superBossInfoPanel"};

// The player's box for his place, beside those of all places.
class SuperBossAwardPanel final : public DropInPanel, public Shows<> {
public:
    SuperBossAwardPanel()
        : DropInPanel({.panelId = 136,
                       .isMask = true,
                       .size = {660, 480},
                       .picture = "panel_bg",
                       .close = {.at = Point{622, 6}}},
                      0) {}

    void show() override {
        constexpr const char *TITLES[]{"", "_1", "_2"}, *RULES[]{"", "_nianshou", "_unionBoss"};
        // With no data stored, a default one takes its place, so the fields below can be read
        // without a check.
        const SuperBossMyData mine = SuperBossData.myData.value_or(SuperBossMyData());
        // Scene types 1 to 3 become indices 0 to 2 of TITLES and RULES. A 0 gives 0 and a 7 gives
        // 2, so a type out of range cannot read beyond the arrays.
        const int kind = std::clamp(SuperBossData.curSceneType, 1, 3) - 1;
        _title->show(std::string("superBossAward_title") + TITLES[kind]);
        // The title has no picture until show() gives it the one for this kind of fight, so it is
        // centred here and not once in initChildUI().
        centreAcross(*_title);
        _rules->myHtmlText(getString(std::string("superBossAwardDesc") + RULES[kind]));
        _rank->mytext(mine.myRank > 0 ? std::to_string(mine.myRank) : getString("superBossRank_miss"));
        _hurt->mytext(mine.myHurt.text());

        // Null without a place. The loop below finds the player's own row by comparing addresses,
        // so tier has to stay a reference into the award table; a copy would never match.
        const auto* const own =
            mine.myRank > 0 ? SuperBossUtil::getAward(mine.myRank, SuperBossData.inGuild()) : nullptr;
        if (own)
            _box->update(Prize{Prize::GIFT_BOX, own->giftBoxId, own->giftNum});
        else
            _box->clear();
        _claim->state(mine.canClaim() ? ClaimState::READY : ClaimState::NOT_YET);
        std::vector<TableLine> lines;
        for (const auto& tier : SuperBossData.inGuild() ? unionBossAwardData() : superBossAwardData())
            lines.push_back({.cells = {placesOf(tier), tier.name, tier.giftNum},
                             .own = &tier == own,
                             .tips = {"", itemTip(Prize{Prize::GIFT_BOX, tier.giftBoxId, 1})}});
        _tiers->show(lines);
    }
    // The message only tells whether he still takes part; the figures come from SuperBossData when
    // show() runs again.
    template <class Reply>
    void changed(const Reply& fight) {
        if (!fight.takesPart()) show();  // it has ended meanwhile
    }
    // The rewards shown are those in the reply, not the ones that show() looked up.
    template <class Reply>
    void getSuccess(const Reply& award) {
        _claim->granted();
        showRewards({{Prize::GIFT_BOX, award.giftBoxId, award.count}});
    }

private:
    // A tier from 1 to 1 reads "1", one from 4 to 10 reads "4 - 10".
    static std::string placesOf(const SuperBossAwardTemplateData& tier) {
        return substitute(tier.lowRanking == tier.highRanking ? "{0}" : "{0} - {1}",
                          {tier.lowRanking, tier.highRanking});
    }

    void initChildUI() override {
        centreAcross(*picture("panel_titleBgBig", {0, 6}, {300, 44}));
        _title = picture("", {0, 15});
        picture("superBossAward_label_3", {55, 60}, {160, 24});
        inset({20, 88, 230, 238});
        _box = put(make<PrizeItem>(), {92, 102});
        _claim = put(make<ClaimButton>(ClaimLook{},
                                       [] {
                                           // Asked at the click and not when the button is made,
                                           // as the one button serves fights of both kinds.
                                           if (SuperBossData.inGuild())
                                               send(CG_ARMYBOSS_AWARDMessage{});
                                           else
                                               send(CG_WORLDBOSS_AWARDMessage{});
                                       }),
                     {102, 210});
        picture("superBossAward_myRank", {30, 256}, {90, 20});
        _rank = text({.at = {124, 257}});
        picture("superBossAward_myHurt", {30, 286}, {90, 20});
        _hurt = text({.at = {124, 287}});
        picture("superBossAward_label_4", {370, 60}, {160, 24});
        _tiers = put(make<TextTable>(TableLook{{{"Hạng", 100}, {"Rương", 190}, {"Số lượng", 90}}}), {260, 88});
        picture("superBossAward_rule", {20, 366}, {90, 20});
        _rules = text({.at = {26, 392}, .width = 610, .color = Ink::faint});
    }
    Ref<Image> _title;
    Ref<PrizeItem> _box;
    Ref<ClaimButton> _claim;
    Ref<GameTextField> _rank, _hurt, _rules;
    Ref<TextTable> _tiers;
};
const PanelEntry<SuperBossAwardPanel> awardEntry{"superBossAwardPanel"};
const ReplyTo<&SuperBossAwardPanel::changed<GC_WORLDBOSS_INFOMessage>> onWorldState;
const ReplyTo<&SuperBossAwardPanel::changed<GC_ARMYBOSS_INFOMessage>> onGuildState;
const ReplyTo<&SuperBossAwardPanel::getSuccess<GC_WORLDBOSS_AWARDMessage>> onWorldAward;
const ReplyTo<&SuperBossAwardPanel::getSuccess<GC_ARMYBOSS_AWARDMessage>> onGuildAward;

}  // namespace
