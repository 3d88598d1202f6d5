/*
 * Runs the ban and pick before a duel. begin() opens the scene on an enter message and hands it
 * the two players; later replies put the reported choices into the slots and then call
 * updateStep(). That order matters, because the slots to fill are found from the step still held
 * by _manager. Clicks in the pools only fill the player's slots on screen, and nothing is sent
 * until submit(). The step also decides which pool is visible and whether the submit button
 * appears.
 */
#include "com/zolt/global/global.h"
#include "com/zolt/views/component/scrollContainer.h"
#include "globals/userData.h"
#include "manager/link/arenas.h"
#include "manager/sendFight.h"
#include "net/socketManager.h"
#include "ui/component/tickBox.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/scene.h"
#include "ui/kit/sceneBackground.h"
#include "ui/kit/window.h"
#include "ui/panel/common/skillItem.h"
#include "ui/panel/common/templateHeroView.h"
#include "ui/scene/budokai/budokaiMatch.h"
#include "ui/scene/budokai/budokaiSide.h"

namespace {

using Cells = std::vector<Ref<BudokaiCell>>;
using Step = BudokaiStep;

// Returns the first cell with the code, or null. An empty slot has code 0, so holding(slots, 0)
// finds the first gap, and null means that all slots are filled. The cells keep ownership of what
// is returned.
BudokaiCell* holding(const Cells& cells, int code) {
    const auto found = std::ranges::find(cells, code, &BudokaiCell::code);
    return found == cells.end() ? nullptr : found->get();
}

// Two players ban and pick in turns. The server names each step and reports the choices of both.
class BudokaiBattleScene final : public Scene {
public:
    BudokaiBattleScene() {
        sceneGround(*this, "Budokai_bg", "");
        _view = put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        _view->inset({264, 12, 452, 232});
        _details = _view->put(make<TemplateHeroView>(TemplateHeroLook{{270, 18}, {280, 204}, {532, 42}, 3}), {});
        _skill = _view->put(make<SkillItem>(), {456, 96});
        _view->inset({264, 252, 452, 336});
        _heroPool = _view->put(make<ScrollContainer>(426, 250), POOL);
        _otherPool = _view->put(make<View>(), POOL);
        _submit = _view->button({.at = {441, 0}, .background = ButtonUtil::BigYellow, .label = "Xác nhận"},
                                [this] { submit(); });
        (_noTips = _view->put(make<CheckBox>(), {430, 0}))->text("不使用提示文字");
        const auto side = [this](bool isLeft) {
            return make<BudokaiSide>(isLeft, [this](BudokaiCell& slot) { takeBack(slot); });
        };
        _left = _view->put(side(true), {});
        _right = _view->put(side(false), {});
        showPool();
    }

    void enter() override {
        // The opponent is not known yet; updatePlayerInfo() calls this again with his uid.
        expectFight(FightType::PVP_BUDOKAI);
        _roster = TemplateRoster(finalPvPHeroData());
        // The pools are made from the roster, and showPool() must follow to set the visibility of
        // the new cells.
        fillPools();
        showPool();
        BudokaiMatch::closeConfirmation();
    }
    void clear() override {
        _manager.reset();
        _left->clear();
        _right->clear();
        _isChooseVexil = false;
        _banner.end();
        // The handle is emptied as the layer goes, so that fly() makes a new one instead of adding
        // copies to a removed view.
        _view->removeChild(std::exchange(_flights, {}));
    }
    // Leaving the scene closes the connection on which submit() sends.
    void exit() override { SocketManager::getInstance().close(); }

    void updatePlayerInfo(const GC_InteractiveArena_EnterMessage& stage) {
        // Set first, since the lines below and mySide() depend on it to tell the player from his
        // opponent.
        _manager.leftIsMe = stage.players[0].uid == UserData.uId;
        _left->showPlayer(stage.players[0], _manager.leftIsMe);
        _right->showPlayer(stage.players[1], !_manager.leftIsMe);
        // Used as an index, leftIsMe picks the opponent: true gives players[1], false gives
        // players[0].
        expectFight(FightType::PVP_BUDOKAI, {.enemyUID = stage.players[_manager.leftIsMe].uid});
        updateStep(stage.curStep);
    }
    void updateDisable(const GC_InteractiveArena_Hero_DisableMessage& ban) {
        // A ban reported outside the ban phase places nothing, but its step number is still
        // followed.
        if (phase() == Step::BANS) placeHeroes({ban.codes}, "Budokai_banned");
        updateStep(ban.curStep);
    }
    void updateChooseHero(const GC_InteractiveArena_Hero_ChoseMessage& picks) {
        if (phase() == Step::HEROES) placeHeroes(picks.codes, "Budokai_picked");
        updateStep(picks.curStep);
    }
    void updateChoseVexil(const GC_InteractiveArena_Vex_ChoseMessage& banners) {
        // Banners go to the side of the uid in the reply, whereas bans, heroes and skills go to
        // the side whose turn it is.
        place(sideOf(banners.uid).slots(Step::BANNERS), banners.codes);
        if (banners.uid == UserData.uId) {
            // From now on mySlots() is empty during the banner phase, so the player can neither
            // change his banners nor send them twice.
            _isChooseVexil = true;
            _submit->enable(false);
        }
        updateStep(banners.curStep);
    }
    void updateChoseSkill(const GC_InteractiveArena_Skill_ChoseMessage& skill) {
        if (phase() == Step::SKILLS) place(operableSlots(), {skill.codes});
        for (const auto& cell : _skills)
            if (cell->code() == skill.codes) cell->takeOut("");
        updateStep(skill.curStep);
    }
    void playFace(const GC_InteractiveArena_ChatMessage& emote) { sideOf(emote.uid).playFace(emote.face); }

private:
    static constexpr Point POOL{277, 262};
    Step::Phase phase() const { return _manager.step().phase(); }
    // Any uid other than the left player's falls to the right side.
    BudokaiSide& sideOf(Long uid) const { return uid == _left->uid ? *_left : *_right; }
    BudokaiSide& mySide() const { return _manager.leftIsMe ? *_left : *_right; }
    // These are the slots of the side whose turn it is, which may be the opponent's; mySlots()
    // stays with the player's side.
    Cells operableSlots() const { return (_manager.step().isTurnOf(true) ? _left : _right)->slotsOf(_manager.step()); }
    Cells mySlots() const {
        return _isChooseVexil && phase() == Step::BANNERS ? Cells() : mySide().slotsOf(_manager.step());
    }

    void fillPools() {
        const auto add = [this](Cells& pool, Step::Phase kind, int code, Point at, int skillType = 0) {
            const auto cell =
                pool.emplace_back(make<BudokaiCell>(kind, [this](BudokaiCell& clicked) { choose(clicked); }));
            cell->moveTo(at);
            cell->update(code, skillType);
            if (kind == Step::HEROES)
                _heroPool->addMyChild(cell);
            else
                _otherPool->addChild(cell);
        };
        // Index 7, for example, is column 2 of row 1: x is 14 + 164 = 178 and y is 10 + 78 = 88.
        const auto inFives = [](size_t i) { return Point{14 + 82.0 * double(i % 5), 10 + 78.0 * double(i / 5)}; };
        // Lists and containers are both emptied, because enter() fills them anew each time.
        _heroes.clear();
        _banners.clear();
        _skills.clear();
        _heroPool->removeAllChildren();
        _otherPool->removeChildren();
        // The size is read before add() appends, so the first head gets index 0. Ids below 1 are
        // left out.
        for (const auto& [id, hero] : _roster.heroList)
            if (id >= 1) add(_heroes, Step::HEROES, hero->heroCode, inFives(_heroes.size()));
        _heroPool->updateDisplayList();
        for (const int code : HeroTemplateUtil::choices(1))
            if (_banners.size() < 10) add(_banners, Step::BANNERS, code, inFives(_banners.size()));
        // The index starts again for each type, so both rows of up to four skills lie on the same
        // spot. showPool() shows only the type that the current step asks for.
        for (const int type : {SkillItem::pvp, SkillItem::secondPvp})
            for (int i = 0; const int skill : HeroTemplateUtil::choices(type))
                if (i < 4) add(_skills, Step::SKILLS, skill, {55.0 + 82 * i++, 50}, type);
        if (!_heroes.empty()) showDetails(*_heroes.front());
    }
    void showPool() {
        // This relies on the order of the phase values: the phases that use the hero pool must lie
        // below BANNERS.
        const bool pastHeroes = phase() >= Step::BANNERS;
        _heroPool->visible = !pastHeroes;
        for (const auto& cell : _banners) cell->visible = phase() == Step::BANNERS;
        for (const auto& cell : _skills) cell->visible = cell->skillType() == _manager.step().skillType;
        _submit->y = pastHeroes ? 440 : 520;
        _noTips->y = _submit->y + 40;
        _submit->visible = _manager.isTurnME();
        // Off on every redraw; choose() turns it on once no slot is empty.
        _submit->enable(false);
    }
    void showDetails(const BudokaiCell& head) {
        for (const auto& one : _heroes) one->selected(one.get() == &head);
        // A cell knows only the hero's code, while the roster is keyed by id, so the list is
        // searched.
        for (const auto& [id, hero] : _roster.heroList) {
            if (hero->heroCode != head.code()) continue;
            _details->show(*hero, _roster);
            _skill->update(hero->pvpSkillId, SkillItem::pvp);
        }
    }
    void updateStep(int number) {
        // A message without a step number, or with the current one, changes nothing. Otherwise a
        // repeat would replay the announcement and switch off a submit button that was ready.
        if (!number || number == _manager.step().number) return;
        _manager.setStep(number);
        // Only a step that opens a phase is announced, and the clip of the one before is ended
        // first.
        if (_manager.step().opensPhase()) {
            _banner.end();
            if (const auto clip = playOnce(_banner, {"Step_" + std::to_string(number), "BudokaiTxt"}, {.parent = this}))
                clip->mouseEnabled = clip->mouseChildren = false;
        }
        for (const auto& side : {_left, _right})
            side->showTurn(_manager.step(), side.get() == &mySide() && !_noTips->selected());
        showPool();
    }

    void choose(BudokaiCell& offered) {
        // Details come before the checks below, so a hero can be looked at even when he is taken
        // or no slot is open.
        if (phase() < Step::BANNERS) showDetails(offered);
        const Cells slots = mySlots();
        if (slots.empty() || offered.isTaken() || holding(slots, offered.code())) return;
        // The first gap is filled; with no gap, the last slot is overwritten. If two slots hold 5
        // and 7, choosing 9 leaves 5 and 9.
        BudokaiCell* const empty = holding(slots, 0);
        BudokaiCell& slot = empty ? *empty : *slots.back();
        slot.update(offered.code(), offered.skillType());
        if (phase() < Step::BANNERS) tooltip(slot, "点击取消");
        _submit->enable(!holding(slots, 0));
    }
    void takeBack(BudokaiCell& slot) {
        Cells open = mySlots();
        if (phase() == Step::BANNERS && !open.empty())
            std::ranges::copy((_manager.leftIsMe ? _right : _left)->slots(Step::BANNERS), std::back_inserter(open));
        if (!slot.code() || std::ranges::none_of(open, [&](const auto& one) { return one.get() == &slot; })) return;
        slot.clear();
        slot.playCanChoose(true);
        // Worked out again from the player's own slots: a single gap among them turns the button
        // off.
        _submit->enable(!holding(mySlots(), 0));
    }
    void submit() const {
        std::vector<int32_t> codes;
        for (const auto& slot : mySlots()) codes.push_back(slot->code());
        // Protects codes[0] below, and also stops banners that the server already has from being
        // sent again.
        if (codes.empty()) return;
        MessageSocket& socket = SocketManager::getInstance();
        // The phase is the same for all four checks, so at most one message goes out. Bans and
        // skills carry a single code, heroes and banners the whole list.
        if (phase() == Step::BANS) socket.send(CG_InteractiveArena_Hero_DisableMessage{codes[0]});
        if (phase() == Step::HEROES) socket.send(CG_InteractiveArena_Hero_ChoseMessage{codes});
        if (phase() == Step::BANNERS) socket.send(CG_InteractiveArena_Vex_ChoseMessage{codes});
        if (phase() == Step::SKILLS) socket.send(CG_InteractiveArena_Skill_ChoseMessage{codes[0]});
    }

    void place(const Cells& slots, const std::vector<int32_t>& codes) const {
        for (size_t i = 0; i < slots.size(); ++i) {
            // Slots without a code are set to 0: with two slots and one code, the second becomes
            // empty.
            slots[i]->update(i < codes.size() ? codes[i] : 0, _manager.step().skillType);
            slots[i]->playBattle();
        }
    }
    void placeHeroes(const std::vector<int32_t>& codes, std::string_view mark) {
        const Cells slots = operableSlots();
        // The slots are filled first, because the heads are then matched against the codes they
        // hold.
        place(slots, codes);
        for (const auto& slot : slots)
            for (const auto& head : _heroes)
                if (head->code() == slot->code()) {
                    // The flight starts before the head is marked, so the snapshot shows it
                    // without the mark.
                    fly(*head, *slot);
                    head->takeOut(mark);
                }
    }
    void fly(const BudokaiCell& from, const BudokaiCell& to) {
        if (!_flights) _flights = _view->put(make<View>(), {});
        // The head's position goes through global coordinates, since the pool it sits in has an
        // origin of its own.
        Bitmap* const copy =
            _flights->put(make<Bitmap>(snapshot(from, {0, 0, 60, 60})), _view->toLocal(from.toGlobal({}))).get();
        copy->mouseEnabled = false;
        // The copy removes itself on arrival; the slot beneath already shows the hero.
        tween(current, *copy, 1, {.x = to.x, .y = to.y, .end = [copy] { copy->removeFromParent(); }});
    }

    // Both sides show the same time. _left and _right are declared later and are still empty while
    // _manager is constructed, so this must not run before the constructor has made them.
    BudokaiManager _manager{[this] {
        _left->showTime(_manager.time());
        _right->showTime(_manager.time());
    }};
    TemplateRoster _roster;
    bool _isChooseVexil = false;  // the server has the player's banners
    Life _banner;
    Cells _heroes, _banners, _skills;
    Ref<View> _view, _otherPool, _flights;
    Ref<BudokaiSide> _left, _right;
    Ref<TemplateHeroView> _details;
    Ref<SkillItem> _skill;
    Ref<ScrollContainer> _heroPool;
    Ref<Button> _submit;
    Ref<CheckBox> _noTips;
};
const SceneEntry<BudokaiBattleScene> entry{SceneType.BUDOKAI_BATTLE_SCENE};
const ReplyTo<&BudokaiBattleScene::updateDisable> onBan;
const ReplyTo<&BudokaiBattleScene::updateChooseHero> onHeroes;
const ReplyTo<&BudokaiBattleScene::updateChoseVexil> onBanners;
const ReplyTo<&BudokaiBattleScene::updateChoseSkill> onSkill;
const ReplyTo<&BudokaiBattleScene::playFace> onFace;

void begin(const GC_InteractiveArena_EnterMessage& stage) {
    // updatePlayerInfo() reads players[0] and players[1], so a stage with fewer than two is given
    // up here.
    if (stage.players.size() < 2) return BudokaiMatch::giveUp("Đối thủ không vào trận");
    if (!whileShown<BudokaiBattleScene>()) LinkManager::toBudokaiBattleScene();
    // Looked up again, because the scene may have been opened just now; if it is still not shown,
    // the message is dropped.
    if (auto* const shown = whileShown<BudokaiBattleScene>()) shown->updatePlayerInfo(stage);
}
const OnReply<&begin> onStage;

}  // namespace
