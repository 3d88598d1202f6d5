/*
 * Runs the window of the daily boss: its life, the player's buffs and encouragements, the fights
 * left and the reward. An info message refreshes everything through updata, which hands parts of
 * it to the same methods that serve the smaller replies. The boss's life takes another path:
 * takeBoss stores it in HeroBossData, and updata reads it there, so takeBoss has to run first for
 * the same message. Starting a fight plays a short flight of a heart to the button and then goes
 * on to the battle.
 */
#include "data/boss.h"
#include "data/fightBoss.h"
#include "globals/heroBossData.h"
#include "globals/roleData.h"
#include "manager/link/bosses.h"
#include "manager/tooltipManager.h"
#include "net/message/heroBoss.h"
#include "net/message/pvpFight.h"
#include "ui/common/rewards.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/bagItem.h"
#include "util/bossRules.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

using Info = GC_BossWarAlone_Panel_InfoMessage;
constexpr int MARKS = 5;  // of fights, and of encouragements

// A code without a row means no open grids.
int gridsAt(int code) {
    const auto* const step = lvbuOpenGridData().find(code);
    return step ? step->openGridNum : 0;
}

void takeBoss(const Info& info) {
    const auto* const boss = superBossBattleData().find(Info::BOSS);
    // If the boss has no row, nothing is stored at all, not even the number of grids; updata
    // therefore checks totalHp before it draws the life bar.
    if (!boss) return;
    HeroBossData.curHp = info.bossHp.number();
    HeroBossData.totalHp = boss->hp;
    HeroBossData.getMaxNum = gridsAt(info.openGridCode);
}
const OnReply<&takeBoss> onBoss;

void takeGrids(const GC_BossWarAlone_OpenGridMessage& now) { HeroBossData.getMaxNum = gridsAt(now.openGridCode); }
const OnReply<&takeGrids> onGrids;

// The buffs that the player has picked up, each in a grid, and the button that opens more.
class FightBossBuffCanvas final : public View {
public:
    // Builds the whole view anew from the number of open grids. Buffs fill the grids in the order
    // held; a grid stays empty when there are fewer buffs or when its code is unknown, and buffs
    // beyond the last grid are not drawn.
    void updata(int code, const std::vector<int32_t>& held) {
        removeChildren();
        const int grids = gridsAt(code);
        for (int i = 0; i < grids; ++i) {
            const auto grid = put(make<View>(), placeOf(i));
            grid->picture("heroFightBoss_grid", {}, {42, 42});
            const auto* const buff = size_t(i) < held.size() ? fightBossBuffData().find(held[size_t(i)]) : nullptr;
            if (!buff) continue;
            grid->picture("heroFightBoss_buff" + std::to_string(buff->imgKey), {3, 3}, {36, 36});
            tooltip(*grid, tip::described(coloured(buff->grade, buff->name), buff->des), 150);
        }
        // Only the first step past the current code is offered, in the place right after the last
        // open grid. With code 2 and steps 1 to 4 that is step 3, which relies on the table being
        // in ascending order. After the last step no button appears.
        for (const auto& step : lvbuOpenGridData())
            if (step.id > code) return offer(step, placeOf(grids));
    }

private:
    // Eight grids to a line, 46 apart: grid 10 falls in column 2 of the second line, at 92, 46.
    // The division by 8 has to be done in whole numbers before it is multiplied.
    static Point placeOf(int grid) { return {grid % 8 * 46.0, grid / 8 * 46.0}; }  // beside them stands the boss's bar
    void offer(const LvbuOpenGridTemplateData& step, Point at) {
        // The handler keeps a reference to the table's row, so that row must stay in place as long
        // as the button can be clicked.
        button({.at = at + Point{4, 10}, .background = "button_addBtn", .id = 6}, [this, &step] {
            const BagItemVo cost = EquipUtil::getBagItemVo(step);
            confirmThen(lifeAround(*this), substitute("Dùng {0} {1} để mở thêm ô?", {cost.num, cost.name}),
                        CG_BossWarAlone_OpenGridMessage{step.id});
        });
    }
};

// The boss whom each player fights alone, five times a day.
class FightBossPanel final : public BasePanel {
public:
    FightBossPanel()
        : BasePanel({.panelId = 339,
                     .isMask = true,
                     .size = {720, 540},
                     .picture = "heroFightBoss_bg",
                     .title = "heroFightBoss_title"}) {}

    void updata(const Info& info) {
        // Comes first because it sets _curNum, which the reward button at the end depends on.
        updataFightNum(info.surplusFightNum);
        // A message may arrive while the heart is still on its way; the button then stays locked,
        // so the same fight is not started twice.
        _start->enable(!_flying->visible);
        if (HeroBossData.totalHp > 0) {
            // The bar gets the stored values, as their ratio is all it needs, while the text shows
            // them divided by 100 like the damage below.
            _hp->update(HeroBossData.curHp, HeroBossData.totalHp);
            _hp->text(substitute("{0}/{1}", {int64_t(HeroBossData.curHp / 100), int64_t(HeroBossData.totalHp / 100)}));
        }
        showFigures();
        // Must be stored before updataBuff, which reads it. The reply to opening a grid carries
        // just the new code, so the buffs held have to be remembered from here.
        _buffCodeList = info.buffCodeList;
        updataBuff({info.openGridCode});
        updataEncourageNum({info.hasEncourageNum, info.buffList});
        const int64_t damage = info.harmNum.value() / 100;
        _damage->text(std::to_string(damage));
        tooltip(*_damageBox, substitute(getString("fightBoss_Hurt"), {damage}));
        // The reward opens once no fights are left today, and then only if the damage so far has
        // earned one.
        _reward->enable(SuperBossUtil::getRewardItem(info.harmNum.number()) && _curNum <= 0);
    }
    void updataBuff(const GC_BossWarAlone_OpenGridMessage& grids) { _buffs->updata(grids.openGridCode, _buffCodeList); }
    void updataEncourageNum(const GC_BossWarAlone_EncourageMessage& now) {
        constexpr int PERCENT = 20;  // of attack, for each
        for (const auto& [type, field] : _values) field->mytext(SuperBossUtil::getBuffText(now.buffList, type));
        light(*_marks, "heroFightBoss_jili", 20, now.hasEncourageNum);
        // Three encouragements give "60%". The text also tells the rest of the method whether
        // there are any: it is empty for none.
        const std::string gain = now.hasEncourageNum > 0
                                     ? substitute(getString("fightBoss_addAttack"),
                                                  {substitute("{0}%", {now.hasEncourageNum * int64_t(PERCENT)})})
                                     : "";
        tooltip(*_marks, gain);
        _cheer->removeChildren();
        // The cheer stands above the hero's head, at y 200 for a walked role and 170 for others.
        _cheer->y = LORD.y - (RoleData.curXingXiangData().isWalkedRole() ? 100 : 130);
        const auto cheer = _cheer->clip({"BuffMc", "superBoss"});
        tooltip(*cheer, gain);
        // Without encouragements the clip rests on its "miss" frame; otherwise it plays once and
        // is removed at its end. As updata calls this method too, the cheer plays for each info
        // message as well.
        if (gain.empty()) return cheer->gotoAndStop("miss");
        cheer->gotoAndPlay("up");
        cheer->on("playEnd", shown, [this] { _cheer->removeChildren(); });
    }
    // After an outage they reach the server only when this is open already.
    void claimedDrops(const GC_BossWarAlone_GetBuffMessage&) {
        anew([] { send(CG_BossWarAlone_Panel_InfoMessage{}); });
    }
    void rewarded(const GC_BossWarAlone_AwardMessage& award) {
        // Locked at once so that it cannot be claimed again; the next info message decides anew.
        _reward->enable(false);
        showRewards(award.items);
    }
    // Puts back the state before a start: no heart in flight and the button free. The flight calls
    // this at its end too, not just the closing of the panel.
    void clear() override {
        _flying->visible = false;
        _start->enable(true);
        TooltipManager::closeTip();
    }

private:
    // Shared anchors. LORD places the hero and the cheer and gives the boss its height; HEARTS
    // places the row of hearts and is where the flying one sets out, so both have to move
    // together.
    static constexpr Point LORD{190, 300}, HEARTS{40, 496};

    void initChildUI() override {
        picture("heroFightBoss_mapBg", {20, 44}, {680, 290});
        picture("heroFightBoss_VS", {320, 200}, {80, 60});
        _figures = put(make<View>(), {});
        // The figures take no part in mouse handling, so they do not catch the pointer over things
        // that lie beneath them.
        _figures->mouseEnabled = _figures->mouseChildren = false;
        _cheer = put(make<View>(), LORD);
        _buffs = put(make<FightBossBuffCanvas>(), {30, 54});
        picture("heroFightBoss_bossBg", {430, 52}, {260, 36});
        _hp = put(make<Bar>("heroFightBoss_bar", "heroFightBoss_barBg"), {440, 61});
        // A full bar until the boss's real life is known.
        _hp->update(100, 100);
        addValues();
        picture("heroFightBoss_itemBg", {20, 484}, {680, 44});
        _hearts = put(make<View>(), HEARTS);
        _damageBox = picture("heroFightBoss_item1Bg", {480, 344}, {140, 30});
        _damage = text({.at = {480, 349}, .width = 140, .color = Ink::gold, .align = "center"});
        _reward = untilTold(
            button({.at = {630, 346}, .word = "heroFightBoss_getTxt"}, [] { send(CG_BossWarAlone_AwardMessage{}); }));
        tooltip(*button({.at = {530, 396}, .background = "heroFightBoss_blueBtn", .id = 1},
                        [] { send(CG_BossWarAlone_EncourageMessage{}); }),
                getString("fightBoss_addTips"), 200);
        _marks = put(make<View>(), {538, 440});
        _start = untilTold(
            button({.at = {280, 487}, .background = "heroFightBoss_stratFightBtn", .id = 2}, [this] { start(); }));
        button({.at = {474, 492}, .word = "heroFightBoss_view", .id = 3}, LinkManager::toFigthRewardShowPanel);
        ruleButton({.at = {548, 492}, .word = "heroFightBoss_info", .window = RuleLook::guildWar}, "fightBoss_rule")
            ->id = 4;
        button({.at = {622, 492}, .word = "heroFightBoss_hurt", .id = 5}, LinkManager::toHurtShowPanel);
        _flying = picture("heroFightBoss_xin_default");
        _flying->visible = false;
    }
    void addValues() {
        // The order sets the layout, the number ties a field to its type of buff. With three
        // columns the fifth entry, at place 4, stands at 178, 384. Moving an entry moves its label
        // and value together; changing its number makes it show another buff.
        constexpr std::pair<int, std::string_view> VALUES[]{
            {8, "Bạo kích"},    {4, "Máu"},      {7, "Né tránh"}, {9, "ST bạo kích"}, {1, "Công"},  {6, "Chính xác"},
            {11, "ST kỹ năng"}, {3, "Tốc đánh"}, {5, "Máu %"},    {10, "Ra kỹ năng"}, {2, "Công %"}};
        picture("heroFightBoss_getTxtBg", {20, 342}, {450, 134});
        for (int place = 0; const auto& [type, label] : VALUES) {
            const Point at{32 + place % 3 * 146.0, 354 + place / 3 * 30.0};
            text({.at = at, .color = Ink::label})->text(label);
            (_values[type] = text({.at = {at.x + 80, at.y}}))->text("无");
            ++place;
        }
    }

    // Draws the row afresh with the first marks lit and the rest dark. With 3 lit of 5 the last
    // two are dark; a number above MARKS lights them all, and zero or less lights none.
    static void light(View& row, const std::string& picture, double step, int lit) {
        row.removeChildren();
        for (int i = 0; i < MARKS; ++i) row.picture(picture + (i < lit ? "_default" : "_over"), {i * step, 0});
    }
    void updataFightNum(int left) {
        _curNum = left;
        light(*_hearts, "heroFightBoss_xin", 30, left);
        tooltip(*_hearts, substitute(getString("fightBoss_Num"), {left}));
    }
    void showFigures() {
        const std::string& pic = RoleData.curXingXiangData().pic;
        _figures->removeChildren();
        // A role without a picture name leaves the hero's place empty, and the boss is still
        // drawn.
        if (!pic.empty()) _figures->clip({"Master_" + pic, "Master" + pic}, LORD)->gotoAndPlay("stand");
        const auto boss = _figures->clip({"SuperBoss40", "superBoss"}, {550, LORD.y});
        // Mirrored, so that the boss faces the other way.
        boss->scaleX = -1;
        boss->gotoAndPlay("stand");
    }

    void start() {
        // Both refusals return before anything has changed, so no heart is lost on the screen.
        if (_curNum <= 0) return AutoTip::addItem(getString("fightBoss_noEnough"));
        if (HeroBossData.curHp <= 0) return AutoTip::addItem(getString("fightBoss_isDeath"));
        // The heart goes out at once, ahead of the server; the next info message sets the true
        // number again.
        updataFightNum(_curNum - 1);
        _start->enable(false);
        // _curNum has just been lowered, so it is the index of the heart that went out: from 5
        // fights it is 4, at x 160. The limit keeps the start on the last heart if there are more
        // fights than marks.
        _flying->moveTo({HEARTS.x + 30 * std::min(_curNum, MARKS - 1), HEARTS.y});
        _flying->visible = true;
        // The battle begins only when the heart has reached the button. The panel is cleared
        // first, so it is ready for use when the player comes back to it.
        tween(shown, *_flying, 1, {.x = _start->x, .y = _start->y, .end = [this] {
                                       clear();
                                       LinkManager::heroBossBeginFight();
                                   }});
    }

    int _curNum = 0;
    std::vector<int32_t> _buffCodeList;
    std::map<int, Ref<GameTextField>> _values;  // by the type of their buff
    Ref<View> _figures, _cheer, _hearts, _marks;
    Ref<FightBossBuffCanvas> _buffs;
    Ref<Bar> _hp;
    Ref<Image> _damageBox, _flying;
    Ref<GameTextField> _damage;
    Ref<Button> _reward, _start;
};
const PanelEntry<FightBossPanel> entry{"fightBossPanel"};
const ReplyTo<&FightBossPanel::updata> onInfo;
// The same reply also goes to takeGrids, which merely keeps the new number of grids; this one
// redraws them with the buffs remembered from the last info message.
const ReplyTo<&FightBossPanel::updataBuff> onOpened;
const ReplyTo<&FightBossPanel::updataEncourageNum> onEncouraged;
const ReplyTo<&FightBossPanel::claimedDrops> onClaimedDrops;
const ReplyTo<&FightBossPanel::rewarded> onRewarded;

}  // namespace
