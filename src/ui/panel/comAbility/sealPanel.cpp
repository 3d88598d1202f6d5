/*
 * Shows the seal of the chosen hero, its present and next stage, and spends fragments to
 * strengthen it. Choosing a hero empties the panel through forgetHero and sends a request;
 * updateSealPanel fills it from the reply and stores the seal's id, which strengthening and reset
 * need. A strengthening reply plays the effect over the fragment. Both strengthen buttons share
 * one lock, while each has a cooldown of its own.
 */
#include "data/commander.h"
#include "globals/localCacheData.h"
#include "net/message/heroList.h"
#include "ui/kit/ask.h"
#include "ui/kit/cooldown.h"
#include "ui/kit/digitSlot.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/window.h"
#include "ui/panel/comAbility/sealHeroPanel.h"
#include "ui/panel/common/heroItem.h"
#include "ui/panel/common/prizeItem.h"
#include "util/tipHtml.h"

namespace {

using Strengthen = CG_CommanderSeal_StrengthenMessage;

Attributes figuresOf(const SealTemplateData& stage) {
    return {.attack = stage.attack, .speed = stage.speed, .hp = stage.hp};
}

// A hero's seal, fed with fragments from stage to stage.
class SealPanel final : public SealHeroPanel, public Shows<Long> {
public:
    SealPanel() : SealHeroPanel({.panelId = 362, .title = "seal_titleWord"}) {}

    using SealHeroPanel::show;
    void show(Long heroId) override { getHeroData(heroId); }
    // The base class calls forgetHero, which empties the fields; the cooldowns are reset here, so
    // they do not carry over to the next use of the panel.
    void clear() override {
        SealHeroPanel::clear();
        _onceLock.reset();
        _levelLock.reset();
    }

    void updateSealPanel(const GC_CommanderSeal_InfoMessage& seal, const CG_CommanderSeal_InfoMessage& asked) {
        constexpr int LEAST_FOR_A_LEVEL = 10;
        const auto* stage = commanderSealData().find(seal.code);
        // A reply may arrive after another hero has been chosen. Comparing the id that was asked
        // for keeps his figures from appearing under the wrong hero, and an unknown seal code
        // leaves the panel as it was.
        if (asked.id != _curHeroId || !stage) return;
        // Null at the last stage; the lines below use this to tell whether the seal can still
        // grow.
        const auto* next = commanderSealData().find(stage->nextStage);
        _sealID = seal.commanderSealId;
        // Experience still lacking for the next stage: with 100 required and 30 gathered it is 70.
        // It stops at 0 when more has been gathered, and is 0 at the last stage.
        _needItemNum = next ? std::max(0, stage->exp - seal.exp) : 0;
        // The last two digits of the code are the level, so a code ending in 07 shows 7.
        _level->show(seal.code % 100);
        _fragment->update(Prize{seal.materialType, seal.materialCode, seal.materialNum});
        _fragment->numTxt()->mytext(std::to_string(seal.materialNum));

        // At the last stage the current figures stand in for the next ones, so there is something
        // to read although the column is hidden below.
        const Attributes now = figuresOf(*stage), then = figuresOf(next ? *next : *stage);
        showFigures(_now, &now);
        showFigures(_next, &then);
        // The note for the last stage stands where this column begins, so one of the two has to be
        // hidden. Captions are in the same list and vanish along with the values.
        for (const auto& field : _next) field->visible = next;
        _top->visible = !next;
        _exp->myHtmlText(substitute(getString("soldierSealExp"), {next ? seal.exp : 0, next ? stage->exp : 0}));
        // One fragment is enough for a single step, ten are needed for the second button: with 9
        // the first is on and the second off. At the last stage both stay off.
        _once->enable(next && seal.materialNum >= 1);
        _wholeLevel->enable(next && seal.materialNum >= LEAST_FOR_A_LEVEL);
    }

    void playItemEffect(const GC_CommanderSeal_StrengthenMessage&) {
        // The question in askForLevel is tied to this life, so one asked before this strengthening
        // does not outlast it.
        _strengthening.end();
        // Ends an effect that is still running before the next one starts, so quick replies do not
        // pile up clips.
        _effect.end();
        playOnce(_effect, {"Seal_ItemEffectMC", "SealEffect"},
                 {.at = Point{_fragment->x + 43, _fragment->y + 48}, .parent = this});
    }

private:
    void initChildUI() override {
        buildList();
        inset({MIDDLE, TOP, 664, 236});
        _card = put(make<HeroItem>(), {280, 76});
        picture("seal_level", {280, 210});
        _level = put(make<DigitSlot>("num2"), {354, 210});
        picture("seal_currentLevel", {460, 84});
        _now = figureFields({460, 126});
        text({.at = {640, 140}, .color = Ink::gain, .size = 24, .bold = true})->mytext("→");
        picture("seal_nextLevel", {710, 84});
        _next = figureFields({710, 126});
        _top = text({.at = {710, 126}, .color = Ink::label});
        _top->myHtmlText(getString("zhuGong_noOpen"));

        inset({MIDDLE, 288, 664, 222});
        _fragment = put(make<PrizeItem>(), {529, 306});
        _exp = text({.at = {MIDDLE, 414}, .width = 664, .size = 13, .align = "center"});
        _once = button({{390, 456}, "seal_strengthen", "button_four_default"},
                       [this] { strengthen(Strengthen::ONCE, _onceLock); });
        _wholeLevel = button({{522, 456}, "seal_strengthenTen", "button_four_default"}, [this] { askForLevel(); });
        button({{654, 456}, "seal_reset", "button_four_default"}, [this] { reset(); });
        _working.add(*_once);
        _working.add(*_wholeLevel);
        // Has to come last, as it touches fields, buttons and the fragment cell made above. It
        // leaves the panel empty until a hero is chosen.
        forgetHero();
    }

    void preGetHero() override {
        // The holders are looked up when this request is done, so the list is built from the
        // heroes it has loaded.
        send(CG_Loading_HeroMessage{}, shown, {.done = [this] { updataSeal(); }});
    }

    void forgetHero() override {
        // A zero id makes strengthen and reset return at once, so nothing can be sent for the
        // former hero's seal before the new reply is in.
        _sealID = {};
        _effect.end();
        _level->removeChildren();
        _fragment->clear();
        _exp->mytext("");
        _top->visible = false;
        showFigures(_now, nullptr);
        showFigures(_next, nullptr);
        _once->enable(false);
        _wholeLevel->enable(false);
    }
    void showHero(const HeroRef& hero) override {
        _card->update(hero);
        tooltip(*_card, substitute(getString("hero_stroy"), {tip::LABEL, hero->desc}), 150);
        // The reply reaches updateSealPanel together with this message, whose id is compared there
        // with the hero then chosen.
        send(CG_CommanderSeal_InfoMessage{hero->id});
    }

    void strengthen(Strengthen::Kind kind, Cooldown& lock) {
        // The cooldown is checked here as well as in askForLevel, because time passes while the
        // question is open.
        if (_sealID.isZero() || !lock.isOver()) return;
        lock.start();
        // The lock given as `until` keeps both strengthen buttons off, whichever was pressed, so a
        // second request cannot overlap the first.
        send(Strengthen{_sealID, kind}, wholeRun(), {.until = _working.off()});
    }
    void askForLevel() {
        if (!_levelLock.isOver()) return;
        // The number in the question comes from _needItemNum, which is passed along with the lives
        // so that the question is bound to the amount it quotes.
        askOnce({shown, _strengthening, _needItemNum}, LocalCacheData.sealUpgrade,
                substitute("dùng {0} binh phù toái phiến để tăng 1 cấp binh phù ?", {*_needItemNum}),
                [this] { strengthen(Strengthen::WHOLE_LEVEL, _levelLock); });
    }
    void reset() {
        if (_sealID.isZero()) return;
        confirmThen<AlertNew>(shown, "Reset sẽ mất 1 thẻ reset binh phù, xác nhận?",
                              CG_CommanderSeal_ResetMessage{_sealID});
    }

    Long _sealID;         // zero until the current hero's seal has come
    Life _strengthening;  // from one to the next
    Quoted<int> _needItemNum;
    Cooldown _onceLock{1500}, _levelLock{1500};
    Ref<HeroItem> _card;
    Ref<DigitSlot> _level;
    std::vector<Ref<GameTextField>> _now, _next;
    Ref<GameTextField> _top, _exp;
    Ref<PrizeItem> _fragment;
    Ref<Button> _once, _wholeLevel;
    ButtonLock _working;  // until the seal's new state is there
    Life _effect;
};
const PanelEntry<SealPanel> entry{"sealPanel"};
const ReplyTo<&SealPanel::updateSealPanel> onSeal;
const ReplyTo<&SealPanel::playItemEffect> onStrengthened;

}  // namespace
