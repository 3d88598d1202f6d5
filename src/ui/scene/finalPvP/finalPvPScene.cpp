/*
 * Lets the player set up a line-up and outfit for a tournament, look for an opponent and collect
 * rewards. An info reply runs update(), which fills the counters, reward button, hero cells,
 * outfit and both reward previews; smaller replies refresh single parts by way of the ReplyTo
 * entries at the end. The start button depends on shared state: _isKnown says whether an info has
 * come, _fightNum whether the next fight is free, and _waiting whether a search goes on. Hero
 * cells and line-up both draw on _roster, which enter() loads, so it must be there before any
 * reply is handled.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/global/stageContainer.h"
#include "manager/link/arenas.h"
#include "manager/link/equipment.h"
#include "manager/link/home.h"
#include "manager/sendFight.h"
#include "net/newestState.h"
#include "ui/kit/heroPicker.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/scene.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/templateHeroView.h"
#include "ui/scene/finalPvP/finalPvPOutfit.h"
#include "ui/scene/finalPvP/finalRewards.h"

namespace {

using Info = GC_UltTounament_InfoMessage;
using Fight = CG_UltTounament_FightMessage;
constexpr int HEROES = 15, FREE_FIGHTS = 10;

class FinalPvPScene final : public Scene {
public:
    FinalPvPScene() {
        sceneGround(*this, "FinalPvP_bg2", "");
        View& view = *put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        view.picture("FinalPvP_title", {360, 8}, {260, 44});
        view.ruleButton(
            {.at = {20, 16}, .word = "FinalPvP_guize", .background = "FinalPvP_btn3", .window = RuleLook::guildWar},
            "final_PvP");
        view.button({.at = {126, 16}, .word = "FinalPvP_lishi", .background = "FinalPvP_btn3", .id = 5},
                    [] { LinkManager::toFinalPvPHistory(); });
        view.button({.at = {930, 14}, .background = "FinalPvP_close"}, LinkManager::backToMainScene);
        addHeroes(view);
        addRewards(view);
        view.inset({20, 368, 590, 140});
        view.inset({20, 516, 590, 68});
        _fightsLeft = view.text({.at = {40, 528}, .size = 14});
        view.text({.at = {40, 552}, .color = Ink::label, .size = 14})->mytext("Điểm của tôi:");
        _score = view.text({.at = {140, 552}, .color = Ink::gold, .size = 14, .bold = true});
        _start = view.button({.at = {450, 529}, .background = "FinalPvP_battleBtn"}, [this] { pressStart(); });
        _outfit = view.put(make<FinalPvPOutfit>(), {32, 374});
    }
    void enter() override {
        expectFight(FightType::PVP_FINAL);
        _roster = TemplateRoster(finalPvPHeroData());
        Global.stage->stage.on(mouse::CLICK, current, [this] { _outfit->closePicker(); });
    }
    // Without _chosen the next visit falls back to the first cell, and without _isKnown a press on
    // the start button fetches the info before it does anything else.
    void exit() override {
        _outfit->closePicker();
        _chosen = nullptr;
        _isKnown = false;
    }

    void update(const Info& info) {
        _isKnown = true;
        _fightNum = info.hasFightNum;
        // The count is clamped before the subtraction: 3 fights leave 7, and 12 leave 0 instead of
        // -2.
        _fightsLeft->myHtmlText(
            substitute(getString("finalpvp1"), {FREE_FIGHTS - std::clamp(_fightNum, 0, FREE_FIGHTS)}));
        tooltip(*_start, _fightNum >= FREE_FIGHTS ? getString("finalpvp2") : "");
        _score->mytext(std::to_string(info.myScore));
        showReward(info);
        // matched() marks _match, and the status in an info is applied only when there is no such
        // news, so that an info does not simply overwrite what a match reply has set.
        if (!_match.isNews()) updateBattle({info.matchStatus});
        changeSelectList({info.lineUp});
        _outfit->update(info);
        auto ranks = rankRewards();
        // Leaders are found by rank and not by position, so a rank without a leader keeps an empty
        // detail. The lines are built anew for each info, which also drops the names of earlier
        // leaders.
        for (auto& line : ranks)
            for (const auto& leader : info.leaders)
                if (leader.rank == line.id) line.detail = leader.name;
        _ranks->show(ranks);
        _goals->show(reachRewards());
    }
    void matched(const GC_UltTounament_FightMessage& match) {
        _match.changes();
        updateBattle(match);
    }
    // One flag drives both the polling and the picture on the button. They have to change
    // together, because pressStart() takes running polls as the sign that a press means cancel.
    void updateBattle(const GC_UltTounament_FightMessage& match) {
        const bool waits = match.status == match.WAITING;
        _waiting.holds(current, waits);
        _start->resetBgBitmapData(ButtonPictures::named(waits ? "FinalPvP_cancelBtn" : "FinalPvP_battleBtn"));
    }
    // Serves the line-up reply and, wrapped in the same message, the line-up inside an info. It
    // sorts a copy by battleIndex, and heroes that the roster lacks are left out of _lineUp.
    void changeSelectList(const GC_UltTounament_HeroInfo_UpdateMessage& reply) {
        auto places = reply.lineUp;
        std::ranges::stable_sort(places, {}, &FinalPvPPlace::battleIndex);
        _lineUp.clear();
        for (const auto& place : places)
            if (const HeroRef hero = heroAt(place.heroCode)) _lineUp.push_back(hero);
        // The cells stand for roster ids 1 to 15 in the order in which addHeroes() made them. An
        // id without a hero gives an empty cell, and the test of data() keeps the count from
        // reading through null.
        for (int id = 1; const auto& cell : _cells) {
            cell->update(heroAt(id++));
            cell->battle(cell->data() && std::ranges::count(_lineUp, cell->data()->heroCode, &HeroVo::heroCode));
        }
        // Selecting the same cell again is needed, since its hero may have changed with the
        // update; the details would otherwise show the old one.
        select(_chosen ? *_chosen : *_cells.front());
    }
    // The new choice is read from the request that this reply answers, so the outfit changes only
    // once the answer is there. changeSkill() works alike.
    void changeVexil(const GC_UltTounament_VexInfo_UpdateMessage&, const CG_UltTounament_VexInfo_UpdateMessage& asked) {
        _outfit->changeVexil(asked.oldId, asked.newId);
    }
    void changeSkill(const GC_UltTounament_DogzInfo_UpdateMessage&,
                     const CG_UltTounament_DogzInfo_UpdateMessage& asked) {
        _outfit->changeSkill(asked.skilltype, asked.skillID);
    }
    // The reward button gets its state from showReward() alone, so a fresh info is needed to show
    // that the reward is taken.
    void rewarded(const GC_UltTounament_AwardMessage&) {
        AutoTip::claimed();
        askForInfo();
    }

private:
    static void askForInfo() { send(CG_UltTounament_InfoMessage{}); }
    HeroRef heroAt(int id) const { return _roster.heroList.contains(id) ? _roster.heroList.at(id) : nullptr; }

    void addHeroes(View& view) {
        view.picture("FinalPvP_headBG", {20, 62}, {326, 212});
        // Five cells to a row: cell 7 is in column 2 of row 1, at 153, 138.
        for (int i = 0; i < HEROES; ++i)
            _cells.push_back(view.put(make<HeroTemplateItem>([this](HeroTemplateItem& cell) { select(cell); }),
                                      {29.0 + i % 5 * 62, 72.0 + i / 5 * 66}));
        _details = view.put(make<TemplateHeroView>(TemplateHeroLook{{400, 52}, {410, 262}, {48, 308}}), {});
        view.button({.at = {134, 274}, .background = "FinalPvP_btn3", .id = 1, .label = "Chọn tướng"}, [this] {
            if (!_isKnown) return askForInfo();  // it brings the line-up that he has
            HeroOffer offer;
            for (const auto& [id, hero] : _roster.heroList) offer.heroes.push_back(hero);
            // The present line-up goes along in battle order, as changeSelectList() left it.
            for (const auto& hero : _lineUp) offer.chosen.push_back(hero->id);
            LinkManager::toHeroTemplatePvpSelectPanel(offer);
        });
    }
    void addRewards(View& view) {
        const auto preview = [&](double top, std::string_view caption, uint32_t id, Call details) {
            view.inset({620, top, 340, 234});
            view.text({.at = {632, top + 10}, .color = Ink::label, .size = 14, .bold = true})->mytext(caption);
            view.button({.at = {884, top + 6}, .id = id, .label = "Chi tiết"}, std::move(details));
            return view.put(make<PagedCells<FinalRewardItem>>(CellGrid{.rows = 3, .step = {0, 64}},
                                                              FinalRewardItem::maker(324, false)),
                            {628, top + 38});
        };
        _ranks = preview(62, "Thưởng xếp hạng", 2, [] { LinkManager::toFinalPvPRank(); });
        _goals = preview(304, "Thưởng đạt mốc", 3, [] { LinkManager::toFinalPvPReach(); });
        _receive = view.button({.at = {741, 548}, .word = "FinalPvP_receive", .background = "FinalPvP_btn3"},
                               [] { send(CG_UltTounament_AwardMessage{}); });
        // Stays off until an info brings the reward status.
        _receive->enable(false);
    }
    // The plain pointer stays valid because _cells is filled in the constructor and keeps its
    // items. An empty cell can be chosen too: it is remembered, but gets no highlight, and the
    // details keep the hero shown before.
    void select(const HeroTemplateItem& chosen) {
        _chosen = &chosen;
        for (const auto& cell : _cells) cell->selected(cell.get() == &chosen && chosen.data());
        if (chosen.data()) _details->show(*chosen.data(), _roster);
    }
    // The wait from an earlier info ends first; its timer could otherwise enable the button after
    // a newer info has said that the reward is taken. For LATER the button is enabled when the
    // time comes, without another info.
    void showReward(const Info& info) {
        _rewardWait.end();
        _receive->enable(info.rewardStatus == Info::READY);
        _receive->setIcon2(info.rewardStatus == Info::TAKEN ? "FinalPvP_received" : "FinalPvP_receive");
        if (info.rewardStatus == Info::LATER)
            dueIn(_rewardWait, info.rewardTime.number(), [this] { _receive->enable(true); });
    }
    // The order of the tests matters: a press during a search cancels it whatever the count is.
    // With 9 fights behind him the next one starts at once, with 10 the panel asks first. A tick
    // there turns the question off, and exit() does not turn it on again. PRICE only fills the
    // text; the request carries nothing but the operation.
    void pressStart() {
        constexpr int PRICE = 100;
        if (!_isKnown) return askForInfo();  // it tells whether the next fight is free
        if (_waiting.isRunning()) return send(Fight{Fight::CANCEL});
        if (_fightNum < FREE_FIGHTS || !_isShowTip) return match(Fight::START);
        LinkManager::toPolySoulSpeedPanel(current, substitute(getString("finalpvp3"), {PRICE}), [this](bool ticked) {
            _isShowTip = !ticked;
            match(Fight::START);
        });
    }
    // Used for the first request and for each poll, while a cancel is sent by pressStart()
    // directly. After a lost answer _isKnown is cleared first, so that a press before the new info
    // arrives cannot start a fight on an old count.
    void match(Fight::Operation operation) {
        const auto unanswered = [this](int feedback) {
            if (PollWhile::isOver(feedback)) updateBattle({});  // he waits for nobody
            if (feedback != Feedback::LOST) return;
            _isKnown = false;  // that fight may count
            askForInfo();      // and he may be waiting for it
        };
        sendFight(FightType::PVP_FINAL, Fight{operation}, {}, current, {.refused = unanswered});
    }

    TemplateRoster _roster;
    std::vector<HeroRef> _lineUp;
    int _fightNum = 0;
    NewestState _match;
    bool _isKnown = false;  // on this visit
    bool _isShowTip = true;
    PollWhile _waiting{5000, [this] { match(Fight::POLL); }};
    Life _rewardWait;
    std::vector<Ref<HeroTemplateItem>> _cells;
    const HeroTemplateItem* _chosen = nullptr;
    Ref<TemplateHeroView> _details;
    Ref<FinalPvPOutfit> _outfit;
    Ref<PagedCells<FinalRewardItem>> _ranks, _goals;
    Ref<GameTextField> _fightsLeft, _score;
    Ref<Button> _start, _receive;
};
const SceneEntry<FinalPvPScene> entry{SceneType.FINAL_PVP_SCENE};
const ReplyTo<&FinalPvPScene::update> onInfo;
const ReplyTo<&FinalPvPScene::matched> onMatch;
const ReplyTo<&FinalPvPScene::changeSelectList> onLineUp;
const ReplyTo<&FinalPvPScene::changeVexil> onBanner;
const ReplyTo<&FinalPvPScene::changeSkill> onSkill;
const ReplyTo<&FinalPvPScene::rewarded> onReward;

}  // namespace
