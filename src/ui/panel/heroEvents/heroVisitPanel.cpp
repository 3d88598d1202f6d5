/*
 * An info reply finds the hero's row in the table and fills the panel; the buttons then send
 * drinks, sparring or the claim for that hero. Drink and award replies arrive together with the
 * request they answer, so one meant for another hero leaves the display alone. The state that ties
 * this together is _row: it's null before the first info and after clear, and both the buttons and
 * isShown test it. All changes of favour end in showFavour, which decides what may be pressed.
 */
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/heroVisit.h"
#include "globals/constObject.h"
#include "manager/sendFight.h"
#include "net/message/heroVisit.h"
#include "ui/component/bar.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"
#include "util/constUtil.h"
#include "util/tipHtml.h"

namespace {

// A famous hero on the world map, whose favour is won by drinking and sparring with him.
class HeroVisitPanel final : public BasePanel {
public:
    HeroVisitPanel()
        : BasePanel({.panelId = 333,
                     .isMask = true,
                     .size = {540, 380},
                     .picture = "visitMap_panelBg",
                     .title = "visitMap_title"}) {}

    void updata(const GC_VisitHero_InfoMessage& visit) {
        _row = heroVisitData().find(visit.heroCode);
        // With an unknown hero code _row is now null, so the buttons do nothing even though the
        // old texts still stand.
        if (!_row) return;
        // Three allowed and one used leaves 2. Both counts must be set before showVisit, because
        // showFavour reads them for the sparring button.
        _freeLeft = _row->freePktimes - visit.freeUsed;
        _paidLeft = _row->payPktimes - visit.paidUsed;
        _hero->load(ResourcePath.getHeroUrl(_row->imgKey));
        tooltip(*_hero, tip::described(_row->name, _row->des), 150);
        _free->mytext(substitute("Tỷ Võ miễn phí: {0}/{1}", {_freeLeft, _row->freePktimes}));
        _paid->mytext(substitute("Tỷ Võ trả phí: {0}/{1}", {_paidLeft, _row->payPktimes}));
        _greeting->myHtmlText(
            substitute("Thật vinh hạnh được gặp<br><font color='#{0}'>{1}</font> tướng quân!<br>Nghe nói tướng quân li "
                       "khai<br>sau <font color='#ffffff'>[{2}]</font> nữa.",
                       {colorStr(_row->grade), _row->name, StringUtil::getTimeHour(visit.secondsLeft)}));
        // Puts favour and wine into the form of a drink reply, so that both kinds of reply take
        // the same way to the display.
        showVisit({visit.favour, visit.wine});
    }
    // The hero is taken from the request. If another one has been opened meanwhile, the answer
    // must not change his bar.
    void visitSuccess(const GC_VisitHero_ToastMessage& now, const CG_VisitHero_ToastMessage& asked) {
        if (isShown(asked.heroCode)) showVisit(now);
    }
    void getPrizeSuccess(const GC_VisitHero_AwardMessage&, const CG_VisitHero_AwardMessage& asked) {
        // The notice appears whichever hero is on show, while the bar goes back to 0 just for the
        // one who was asked.
        AutoTip::addItem(getString("prize_get_success"));
        if (isShown(asked.value)) showFavour(0);
    }
    void clear() override { _row = nullptr; }

private:
    void initChildUI() override {
        picture("visitMap_roundBtm", {240, 50}, {270, 120});
        picture("visitMap_heroBg", {50, 68}, {160, 130});
        _hero = put(make<SWFLoader>(ResourcePath.getHeroUrl("1090")), {58, 76});
        _greeting = text({.at = {250, 64}, .width = 250, .color = Ink::faint, .size = 14, .align = "center"});
        _wine = text({.at = {260, 180}, .size = 13});
        _free = text({.at = {260, 202}, .size = 13});
        _paid = text({.at = {260, 224}, .size = 13});
        _bar = put(make<Bar>("visitMap_progressBar", "visitMap_progressBg"), {50, 266});
        // A starting look until showFavour sets the real values.
        _bar->update(500, 1000);
        tooltip(*_bar, "độ Hảo Cảm đạt tối đa sẽ nhận được 1 T.Vật Võ Tướng", 150);
        // The order of these four calls matters, as showFavour addresses the buttons by index: 0
        // and 1 drink, 2 spars, 3 claims the prize.
        add("visitMap_wordWine", substitute("Đối Ẩm 1 lần, tăng {0} điểm Hảo Cảm", {ConstObject.heroVisitWineGet}),
            [this] {
                send(CG_VisitHero_ToastMessage{_row->heroCode, 1});
            });
        add("visitMap_wordWineTen", "Đối Ẩm 10 lần, nếu độ Hảo Cảm đạt tối đa, sẽ không lãng phí Đỗ Khang Tửu", [this] {
            send(CG_VisitHero_ToastMessage{_row->heroCode, 10});
        });
        add("visitMap_wordFight", substitute("Tỷ Võ 1 lần, tăng {0} điểm Hảo Cảm", {ConstObject.heroVisitFightGet}),
            [this] { spar(); });
        add("visitMap_wordGetPrize", "", [this] { send(CG_VisitHero_AwardMessage{_row->heroCode}); });
    }
    void add(std::string_view word, std::string_view tip, Call act) {
        // The count before adding is both the id and the place: the buttons stand at 46, 163, 280
        // and 397.
        const auto id = uint32_t(_buttons.size());
        _buttons.push_back(untilTold(
            button({.at = {46 + id * 117.0, 316}, .word = word, .background = ButtonUtil::BigYellow, .id = id},
                   [this, act = std::move(act)] {
                       // The actions read _row without a test of their own and rely on this one.
                       if (_row) act();
                   })));
        tooltip(*_buttons.back(), tip, 150);
    }
    void showVisit(const GC_VisitHero_ToastMessage& now) {
        _wine->mytext(substitute("Đỗ Khang Tửu: {0}", {now.wine}));
        showFavour(now.favour);
    }
    // Also false without a row, so callers may use _row once this is true.
    bool isShown(int heroCode) const { return _row && _row->heroCode == heroCode; }
    // Needs a row. With a maximum of 1000, 990 still allows drinking, and sparring if a free or
    // paid turn is left; from 1000 on the prize alone can be pressed.
    void showFavour(int favour) {
        const bool isFull = favour >= _row->happyNu;
        _bar->update(favour, _row->happyNu);
        _bar->text(substitute("Hảo Cảm {0}/{1}", {favour, _row->happyNu}));
        _buttons[0]->enable(!isFull);
        _buttons[1]->enable(!isFull);
        _buttons[2]->enable(!isFull && (_freeLeft > 0 || _paidLeft > 0));
        _buttons[3]->enable(isFull);
    }
    void spar() {
        // The code is copied now, because the question may be answered after _row has changed or
        // been cleared.
        const Call fight = [this, code = _row->heroCode] {
            const auto ask = [code] { send(CG_VisitHero_InfoMessage{code}); };  // the free one may be used up
            sendFight(FightType::PVP_HERO_VISIT, CG_VisitHero_ChallengeMessage{code}, {.curHeroCode = code}, shown,
                      {.refused = ask});
        };
        // Free turns go first and need no question; a paid one names its price and waits for
        // consent.
        if (_freeLeft > 0)
            fight();
        else
            confirmThen(shown, substitute("Tỷ Võ trả phí sẽ tiêu {0} vàng", {ConstObject.heroVisitFightCost}), fight);
    }

    // Points into the table and isn't owned.
    const HeroVisitTemplateData* _row = nullptr;
    int _freeLeft = 0, _paidLeft = 0;
    Ref<SWFLoader> _hero;
    Ref<GameTextField> _greeting, _wine, _free, _paid;
    Ref<Bar> _bar;
    std::vector<Ref<Button>> _buttons;
};
const PanelEntry<HeroVisitPanel> entry{"heroVisitPanel"};
const LatestReplyTo<&HeroVisitPanel::updata> onInfo;
const ReplyTo<&HeroVisitPanel::visitSuccess> onToast;
const ReplyTo<&HeroVisitPanel::getPrizeSuccess> onAward;

}  // namespace
