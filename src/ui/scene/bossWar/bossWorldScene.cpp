/*
 * Runs the boss map: it shows the boss the player stands at, his loot, the section's chest, the
 * waiting time and a ranking, and sends the orders to fight, fight all, reset or collect. A map
 * reply brings the sections and the stand, while replies to fights and resets bring a new stand
 * only. Buttons and chest work from the stored _stand and _sections, so these are set before
 * anything is redrawn from them. Outside the scene, free functions copy the reset count into
 * BossData and open the prize panel after a fight-all.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/boss.h"
#include "globals/bossData.h"
#include "manager/link/linkWorld.h"
#include "manager/sendFight.h"
#include "net/message/bossWar.h"
#include "net/message/side.h"
#include "ui/common/errorTip.h"
#include "ui/common/session.h"
#include "ui/common/sweepPrizes.h"
#include "ui/component/backButtton.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/ask.h"
#include "ui/kit/iconRow.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/textTable.h"
#include "ui/kit/window.h"
#include "ui/panel/common/prizeItem.h"
#include "util/arenaUtil.h"
#include "util/colorUtil.h"
#include "util/constUtil.h"
#include "util/heroBuilders.h"

namespace {

// The map of the boss war: the boss whom the player has reached, and the chest of his section.
class BossWorldScene final : public Scene {
public:
    BossWorldScene() {
        sceneBackground(
            wholeRun(), *this, "pvpMap/bossWorldMap.jpg", [] {}, "pvp_bossWarMapSmall");
        // The effects are decoration, so neither they nor their children may take the mouse from
        // what lies beneath.
        for (const auto& effect : _effects) put(effect, {})->mouseEnabled = effect->mouseChildren = false;
        put(make<IconRow>(), {80, 525});
        const auto middle = put(make<View>(), {(Global.GAME_WIDTH() - 980) / 2.0, 0});
        addBlocks(*middle);
        addControls(*middle);
        // Comes last, since clear() touches controls made by both add functions.
        clear();
    }
    void enter() override {
        // clear() empties both loaders, so they are loaded again on each entry.
        _effects[0]->load(ResourcePath.getMapEffect("zhanhuo"));
        _effects[1]->load(ArenaUtil::getArenaMCPath("arenaFire"));
        UIManager::backMainTownButton().show(*this, {Global.GAME_WIDTH() - 80.0, 525});
    }
    void clear() override {
        for (const auto& effect : _effects) effect->clear();
        // These stay off until a stand arrives, because their orders are built from _stand.
        for (const auto& one : {_starFight, _fightAll, _reset}) one->enable(false);
        _resetProp.reset();
        _resetTxt->text("");
        showBoss(0);
        updateRank({});
    }

    void update(const GC_GET_GGZJ_INFOMessage& map) {
        // The sections must be stored before showStand(), which looks up the chest's section among
        // them.
        _sections = map.sections;
        _nextOpenTxt->mytext(map.nextOpening);
        updateResetNum(map);
        showStand(map.stand);
    }
    // Serves the replies to a reset, a single fight and a fight-all, each of which can be read as
    // a BossWarStand.
    template <class Reply>
    void moved(const Reply& stand) {
        showStand(stand);
        // A reset or a single fight is done once the stand is shown; a fight-all goes on to ask
        // for the map and the ranking again.
        if (Reply::type != GC_GGZJ_CHALLENGE_ALLMessage::type) return;
        send(CG_GET_GGZJ_INFOMessage{});  // for the chest
        askSide({SideKind::BOSS_RANKS});
    }
    // Takes either reply that carries resetNum. The price is looked up for the next reset, so
    // after 2 resets it is that of entry 3. At the maximum, or if there is no such entry,
    // _resetProp becomes empty and reset() refuses.
    template <class Reply>
    void updateResetNum(const Reply& used) {
        const auto* const cost =
            used.resetNum < BossData.RESET_MAX_NUM ? bossResetData().find(used.resetNum + 1) : nullptr;
        _resetProp = cost ? std::optional(EquipUtil::getBagItemVo(cost->prop)) : std::nullopt;
        // The count left is held at 0 if the server reports more resets than the maximum.
        _resetTxt->mytext(getString("bossWar_resetLeaveNum") +
                          std::to_string(std::max(0, BossData.RESET_MAX_NUM - used.resetNum)));
    }
    void getGiftSuccess(const GC_GET_GGZJ_REWARDMessage& chest) {
        // The section is marked as claimed here so that showChest() hides the chest at once,
        // without waiting for the map requested below.
        for (auto& section : _sections)
            if (section.sectionId == chest.section) section.hasReward = BossWorldBean::claimed;
        showChest();
        AutoTip::addItem(getString("success_getAndInBag"));
        send(CG_GET_GGZJ_INFOMessage{});  // the next section may have opened
    }
    void updateRank(const SideBossRanks& list) {
        std::vector<TableLine> lines;
        // The player's own line is recognised by its rank, not by his name.
        for (const auto& one : list.rows) lines.push_back({{one.rank, one.name, one.bosses}, one.rank == list.ownRank});
        _ranks->show(lines);
    }

private:
    void addBlocks(View& on) {
        _ranks = on.put(
            make<TextTable>(TableLook{
                .columns = {{"Hạng", 45}, {"Chúa công", 135}, {"Trùm", 50}}, .rows = 10, .step = 32, .pager = {}}),
            {24, 60});
        on.inset({320, 60, 320, 348});
        _sectionTxt =
            on.text({.at = {330, 70}, .width = 300, .color = Ink::gold, .size = 15, .bold = true, .align = "center"});
        on.put(_portrait, {390, 104});
        _portrait->width(180);
        _portrait->height(196);
        _bossTxt = on.text({.at = {334, 312}, .width = 292, .size = 13, .align = "center"});
        on.inset({690, 60, 270, 252});
        on.text({.at = {690, 64}, .width = 270, .color = Ink::label, .bold = true, .align = "center"})
            ->mytext("Có thể rơi");
        _loot =
            on.put(make<PagedCells<PrizeItem>>(CellGrid{
                       .columns = 3, .rows = 2, .step = {84, 98}, .pager = Point{65, 197}, .pagerOnlyIfNeeded = true}),
                   {700, 83});
    }
    void addControls(View& on) {
        _chest = on.picture("bossBattleMain_bossGift", {780, 318}, {90, 84});
        _chest->mouseEnabled = _chest->handCursor = true;
        _chest->visible = false;
        _chest->onClick([this] {
            // A chest that is not yet earned is visible and takes clicks too, so the state is
            // checked before asking for the reward.
            if (_chestState == BossWorldBean::ready) send(CG_GET_GGZJ_REWARDMessage{_stand.section});
        });
        on.inset({320, 414, 640, 96});
        _wait = on.put(make<TimerLabel>(getString("bossWar_leftTime")), {346, 420});
        _starFight = on.button(
            {.at = {346, 444}, .word = "bossBattleMain_starFightIcon", .background = ButtonUtil::BigYellow4, .id = 1},
            [this] {
                // The ids are read from _stand at the click, so the order fits the boss shown at
                // that moment and not the one known when the button was made.
                sendFight(FightType::PVP_BOSS, CG_GGZJ_CHALLENGEMessage{_stand.section, _stand.bossId});
            });
        _fightAll =
            on.button({.at = {480, 444},
                       .word = "bossBattleMain_fightAllIcon",
                       .background = ButtonUtil::YellowMetalBtn,
                       .id = 3},
                      [this] { sendFight(FightType::PVP_BOSS_WORLD, CG_GGZJ_CHALLENGE_ALLMessage{_stand.section}); });
        _reset = on.button(
            {.at = {600, 444}, .word = "bossBattleMain_resetIcon", .background = ButtonUtil::BlueMetalBtn, .id = 2},
            [this] { reset(); });
        _resetTxt = on.text({.at = {720, 426}, .width = 230});
        on.text({.at = {720, 448}, .width = 230, .color = Ink::faint, .size = 11})
            ->myHtmlText(getString("bossWar_resetTip"));
        _nextOpenTxt = on.text({.at = {346, 484}, .width = 360, .color = Ink::faint, .size = 11});
    }

    void showStand(const BossWarStand& stand) {
        // Stored first, because showBoss() takes the section and the beaten mark from _stand, and
        // showChest() its section.
        _stand = stand;
        // Fighting all and resetting do not wait for the timer; only the single fight does.
        for (const auto& one : {_fightAll, _reset}) one->enable(true);
        showBoss(stand.bossId);
        showChest();
        // Runs at once or when the countdown ends. The end of the wait is not enough by itself:
        // the button comes on only in one of the two ready states.
        const auto ready = [this] {
            _wait->clear();
            _starFight->enable(_stand.state == BossWarStand::ready || _stand.state == BossWarStand::readyAgain);
        };
        if (stand.seconds <= 0) return ready();
        // With 30 seconds to go, for example, the single fight stays off until the countdown calls
        // ready.
        _starFight->enable(false);
        _wait->countDown(stand.seconds, ready);
    }
    // If the id has no template, the title, portrait, text and loot are all blanked; clear()
    // passes 0 for this. The title also needs an entry for _stand.section, so a boss without one
    // is shown untitled.
    void showBoss(int id) {
        const auto* const boss = HeroUtil::getBossTemplate(id);
        const auto section = std::ranges::find(bossSectionData(), _stand.section, &BossSectionTemplateData::section);
        _sectionTxt->mytext(boss && section != bossSectionData().end() ? section->desc : "");
        _portrait->load(boss ? ResourcePath.getHeroUrl(boss->imgKey) : "");
        _bossTxt->myHtmlText(boss ? substitute("<b>{0}</b> Lv{1}{2}<br>{3}",
                                               {coloured(boss->grade, boss->name), boss->level,
                                                _stand.state == BossWarStand::beaten ? Ink::gain(" (đã hạ)") : "",
                                                Ink::faint(boss->des)})
                                  : "");
        _loot->show(boss ? EquipUtil::parsePoker(boss->pokerId) : std::vector<BagItemVo>());
    }
    void showChest() {
        const auto section = std::ranges::find(_sections, _stand.section, &BossWorldBean::sectionId);
        // If the last map did not contain this section, the chest keeps its former look and state.
        if (section == _sections.end()) return;
        _chestState = section->hasReward;
        // Claimed hides the chest, ready shows it in colour, and any other state shows it grey
        // with the condition as its tooltip.
        _chest->visible = _chestState != BossWorldBean::claimed;
        const bool isReady = _chestState == BossWorldBean::ready;
        ColorUtil::greyUnless(isReady, *_chest);
        tooltip(*_chest, getString(isReady ? "canGet" : "bossWar_getCondition"));
    }
    void reset() {
        if (!_resetProp) return ErrorTip::getInstance().alert(getString("bossWar_resetMax"));
        // The request is built when the question is put, so a stand that arrives while the player
        // is deciding does not change what he confirms. The map is asked for after the reset.
        confirmThen(current, substitute(getString("bossWar_resetNeed"), {_resetProp->name, _resetProp->num}),
                    [this, request = CG_GGZJ_RESETMessage{_stand.section, _stand.bossId}] {
                        Session::sendThenAsk(request, CG_GET_GGZJ_INFOMessage{}, _reset->off());
                    });
    }

    BossWarStand _stand;
    std::vector<BossWorldBean> _sections;
    int _chestState = BossWorldBean::notEarned;
    std::optional<BagItemVo> _resetProp;  // none: no reset is left
    const std::array<Ref<SWFLoader>, 2> _effects{make<SWFLoader>(), make<SWFLoader>()};
    const Ref<SWFLoader> _portrait = make<SWFLoader>();
    Ref<TextTable> _ranks;
    Ref<PagedCells<PrizeItem>> _loot;
    Ref<GameTextField> _sectionTxt, _bossTxt, _resetTxt, _nextOpenTxt;
    Ref<Image> _chest;
    Ref<TimerLabel> _wait;
    Ref<Button> _starFight, _fightAll, _reset;
};
const SceneEntry<BossWorldScene> entry{SceneType.BOSS_WORLD};
const ReplyTo<&BossWorldScene::update> onMap;
const ReplyTo<&BossWorldScene::moved<GC_GGZJ_RESETMessage>> onReset;
const ReplyTo<&BossWorldScene::moved<GC_GGZJ_CHALLENGEMessage>> onFought;
const ReplyTo<&BossWorldScene::moved<GC_GGZJ_CHALLENGE_ALLMessage>> onAllFought;
const ReplyTo<&BossWorldScene::updateResetNum<GC_GGZJ_RESET_NUMMessage>> onResets;
const ReplyTo<&BossWorldScene::getGiftSuccess> onChest;
const ReplyTo<&BossWorldScene::updateRank> onRanks;

// Needs nothing of the scene: it only copies the count, from both replies that carry one.
template <class Reply>
void takeResets(const Reply& used) {
    BossData.resetNum = used.resetNum;
}
const OnReply<&takeResets<GC_GET_GGZJ_INFOMessage>> onResetsOfMap;
const OnReply<&takeResets<GC_GGZJ_RESET_NUMMessage>> onResetsUsed;

void showGains(const GC_GGZJ_CHANGEALL_REWARDMessage& all) {
    // The prizes are worked out and captured before loading starts, so the callback does not
    // depend on the reply still existing.
    Link{.load = {"", "pvpScene"}}.then(  // the verdict lies there, and no replay has loaded it
        [prizes = prizesOf(all.gains, all.success)] { LinkManager::toBossFastChallengePrizePanel(prizes); });
}
const GoOnReply<&showGains> onGains;

}  // namespace
