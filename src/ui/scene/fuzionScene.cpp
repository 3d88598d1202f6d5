/*
 * Lets the player join or leave a fight queue and look through thirty heroes with portrait, name
 * and equipment. enter() loads the roster, update() fills the cells from it and select() shows one
 * hero. Each queue state, whether from an info or from a queue reply, ends in showQueue(), which
 * sets cooldown, button and polling together. Polling calls ask() again until a state other than
 * waiting arrives, and it is bound to the whole run instead of the visit, so it goes on after the
 * player has left the scene.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "manager/link/arenas.h"
#include "manager/link/home.h"
#include "manager/sendFight.h"
#include "net/message/fuzion.h"
#include "net/newestState.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/pollWhile.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/heroTemplateItem.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/common/vexilSimpleItem.h"
#include "ui/panel/common/wuXingItem.h"
#include "util/heroTemplateUtil.h"
#include "vo/vexilVo.h"

namespace {

using Queueing = CG_Fuzion_FightMessage;

constexpr int HEROES = 30;

// What every player has in this mode besides its heroes.
class FuzionOutfit final : public View {
public:
    FuzionOutfit() {
        addCaption("Ngũ hành", {0, 0});
        double x = 10;
        // exchange() hands out the old x and moves it on, which gives 10, 68, 126 and so forth.
        for (const auto& element : HeroTemplateUtil::getWuXingBean())
            put(make<WuXingItem>(), {std::exchange(x, x + 58), 30})->update(element, 0.5);

        addCaption("Kỹ năng", {0, 96});
        // Both lists are joined and laid out in one row. The look goes by slot, the first four
        // being pvp, so a change in the length of the first list would shift skills into the other
        // look.
        auto skills = HeroTemplateUtil::choices(2);
        std::ranges::copy(HeroTemplateUtil::choices(3), std::back_inserter(skills));
        for (size_t i = 0; i < 8; ++i) {
            const Point slot{10 + 56.0 * double(i), 122};
            picture("FinalPvP_slotBG", slot, {53, 53});
            // Leaves the slot background standing where there is no skill; skills after the eighth
            // are not shown.
            if (i >= skills.size()) continue;
            const auto item = put(make<SkillItem>(), slot - Point{5.5, 5.5});
            item->update(skills[i], i < 4 ? SkillItem::pvp : SkillItem::secondPvp);
            item->imageSize(47);
            item->bgVisible(false);
            item->handCursor = true;
        }

        addCaption("Cờ chiến", {540, 0});
        int place = 0;
        for (const int code : HeroTemplateUtil::choices(1)) {
            // Seven to a row: place 9 is in column 2 of row 1, at 658, 82.
            const auto item = put(make<VexilSimpleItem>(), {550.0 + place % 7 * 54, 28.0 + place / 7 * 54});
            item->update(VexilVo(code));
            item->starPos({14, 35});
            item->handCursor = true;
            ++place;
        }
    }

private:
    void addCaption(std::string_view caption, Point at) {
        text({.at = at + Point{10, 4}, .color = Ink::label, .size = 13, .bold = true})->mytext(caption);
    }
};

class FuzionScene final : public Scene {
public:
    FuzionScene() {
        sceneGround(*this, "FinalPvP_bg2", "");
        View& view = *put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        view.picture("fuzion_title", {360, 8}, {260, 44});
        view.ruleButton(
            {.at = {20, 16}, .word = "FinalPvP_guize", .background = "FinalPvP_btn3", .window = RuleLook::guildWar},
            "fuziontips");
        view.button({.at = {126, 16}, .word = "FinalPvP_lishi", .background = "FinalPvP_btn3"},
                    [] { LinkManager::toFuzionHistory(); });
        view.button({.at = {930, 14}, .background = "FinalPvP_close"}, LinkManager::backToMainScene);
        addHeroes(view);
        view.inset({20, 384, 940, 200});
        view.put(make<FuzionOutfit>(), {26, 390});
        // _isWaiting is read at the press and not when the button is built, so one handler serves
        // for joining and leaving.
        _battle = view.button({.at = {690, 530}, .background = "FinalPvP_battleBtn", .id = 1},
                              [this] { ask(_isWaiting ? Queueing::LEAVE : Queueing::JOIN); });
        _cooldown = view.put(make<TimerLabel>("", TimeForm::minutes), {840, 542});
    }
    void enter() override {
        expectFight(FightType::PVP_FUZION);
        _roster = TemplateRoster(fuzionData());
    }
    // Only the selection ends with the visit. _isWaiting and the polling stay, as the player may
    // still be in the queue.
    void exit() override { _chosen = nullptr; }

    void update(const GC_Fuzion_InfoMessage& queue) {
        // A queue reply marks _queue in updateBattle(); the queue state in an info is shown only
        // when there is no such news. The cells are filled either way.
        if (!_queue.isNews()) showQueue(queue);
        for (int id = 1; id <= HEROES; ++id)
            _cells[size_t(id - 1)]->update(_roster.heroList.contains(id) ? _roster.heroList[id] : nullptr);
        select(_chosen ? *_chosen : *_cells.front());
    }
    void updateBattle(const GC_Fuzion_FightMessage& queue) {
        _queue.changes();
        showQueue(queue);
    }

private:
    void ask(Queueing::Action action) {  // the fight may come with the answer, whatever he does meanwhile
        // An unclear failure starts polling after any action, even LEAVE, and the answer to a poll
        // then sets the true state. A final refusal clears the queue only for a poll; after JOIN
        // or LEAVE the shown state stays as it was.
        const auto unanswered = [this, action](int feedback) {
            if (!PollWhile::isOver(feedback)) return _poll.holds(wholeRun());  // he may be in the queue: it will tell
            if (action == Queueing::POLL) showQueue({});                       // he no longer is
        };
        send(Queueing{action}, wholeRun(), {.refused = unanswered, .carries = FightAsked{FightType::PVP_FUZION}});
    }
    void addHeroes(View& view) {
        for (const double left : {20, 634}) view.picture("FinalPvP_headBG", {left, 76}, {326, 212});
        // Cells 0 to 14 form the left block and 15 to 29 the right one, three rows of five each.
        // Cell 22 is in column 2 of row 1 on the right, at 767, 152. update() relies on this order
        // when it gives cell i the hero with id i + 1.
        for (int i = 0; i < HEROES; ++i)
            _cells.push_back(view.put(make<HeroTemplateItem>([this](HeroTemplateItem& cell) { select(cell); }),
                                      {(i < 15 ? 29.0 : 643.0) + i % 5 * 62, 86.0 + i % 15 / 5 * 66}));
        _portrait = view.picture("", {400, 54});
        _name = view.picture("", {410, 276});
        for (size_t slot = 0; slot < _worn.size(); ++slot)
            _worn[slot] = view.put(make<EquipTemplateItem>(), {223 + 60.0 * double(slot), 312});
    }
    void select(const HeroTemplateItem& chosen) {
        _chosen = &chosen;
        for (const auto& cell : _cells) cell->selected(cell.get() == &chosen && chosen.data());
        const HeroRef& hero = chosen.data();
        // An empty cell stays chosen, but portrait, name and equipment remain those of the hero
        // shown before.
        if (!hero) return;
        const std::string code = std::to_string(hero->heroCode), portrait = "pvphero_pvphero" + code;
        // Heroes without a picture of their own get the portrait for unknown ones.
        _portrait->show(ResourceManager::getBitmapData(portrait) ? portrait : "pvphero_pvpherounknow");
        _name->show("pvpname_pvpname" + code);
        tooltip(*_name, substitute(getString("hero_stroy"), {"#f0bd48", hero->desc}), 150);
        for (size_t slot = 0; slot < _worn.size(); ++slot) _worn[slot]->update(_roster.equipList[hero->heroCode][slot]);
    }
    void showQueue(const FuzionQueue& queue) {
        // Milliseconds become whole seconds, rounded down: 4500 gives 4, while 900 gives 0 and so
        // no cooldown. The clamp turns negative times into 0 and keeps large ones within the range
        // of int.
        const int seconds = int(std::clamp<int64_t>(queue.cooldown.value() / 1000, 0, INT32_MAX));
        const auto free = [this] {
            _cooldown->clear();
            _battle->enable(true);
        };
        // Runs before the new cooldown is looked at, so that a countdown from an earlier state is
        // cleared. The same function frees the button when the new countdown ends.
        free();
        if (seconds) {
            _cooldown->countDown(seconds, free);
            _battle->enable(false);
        }
        _isWaiting = queue.status == FuzionQueue::WAITING;
        // Each state decides anew: waiting keeps the polls going, and any other state stops them.
        _poll.holds(wholeRun(), _isWaiting);
        _battle->resetBgBitmapData(ButtonPictures::named(_isWaiting ? "FinalPvP_cancelBtn" : "FinalPvP_battleBtn"));
        if (queue.status == FuzionQueue::MATCHED) expectFight(FightType::PVP_FUZION);  // he may have gone elsewhere
    }

    TemplateRoster _roster;
    NewestState _queue;
    bool _isWaiting = false;
    PollWhile _poll{5000, [this] { ask(Queueing::POLL); }};
    std::vector<Ref<HeroTemplateItem>> _cells;
    const HeroTemplateItem* _chosen = nullptr;
    std::array<Ref<EquipTemplateItem>, TemplateRoster::SLOTS> _worn;
    Ref<Image> _portrait, _name;
    Ref<Button> _battle;
    Ref<TimerLabel> _cooldown;
};
const SceneEntry<FuzionScene> entry{SceneType.FUZION_SCENE};
const ReplyToBuilt<&FuzionScene::update> onInfo;
const ReplyToBuilt<&FuzionScene::updateBattle> onQueue;

}  // namespace
