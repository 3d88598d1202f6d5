/*
 * Reports how a wave ended and sends the player on when the panel closes. show() fills it from
 * ParadeData and follows later changes, because the server's verdict may come after the panel has
 * opened. The close button waits for the report, or for ten seconds at most. clear() then goes to
 * the next wave after a win with one to come, and to the start scene otherwise.
 */
#include "com/zolt/events/eventManager.h"
#include "globals/globalVarData.h"
#include "manager/link/fights.h"
#include "modules/paradeWar/ui/paradeListPanel.h"
#include "ui/common/door.h"
#include "ui/kit/dropInPanel.h"

namespace {

// How a wave of the run has ended. Closing it leads to the next one, or out of a run that is over.
class ParadeFightPrizePanel final : public DropInPanel, public Shows<> {
public:
    ParadeFightPrizePanel()
        : DropInPanel({.panelId = 664, .isMask = true, .isPopType = true, .size = {440, 420}, .close = {""}}) {}

    void show() override {
        // The listener is bound to shown, the same lifetime that is given to the timer below.
        EventManager::addEventListener(ParadeData.CHANGED, shown, [this] { updata(); });
        updata();
        constexpr double LONGEST_WAIT = 10'000;
        after(shown, LONGEST_WAIT, [this] { _end->enable(true); });  // no answer may keep the player here
    }
    void clear() override {
        shell<Door>().open();
        // If the player has already left the battle scene, closing must not pull him somewhere
        // else; the door is opened in either case.
        if (SceneType.curType != SceneType.PARADE_WARBATTLE_SCENE) return;
        if (goesOn())
            LinkManager::toParadeWarMainScene(CG_Battle_Field_StarLoadMessage::GO_ON, ParadeData.curWaveId);
        else
            LinkManager::toParadeWarStartScene();
    }

private:
    static bool isWon() { return ParadeData.warResult == GlobalVarData.winNum; }
    // A curWaveId of 0 means that no wave follows. A win with 0 therefore counts as the end of the
    // run: the text says that all waves are passed, and clear() returns to the start scene.
    static bool goesOn() { return isWon() && ParadeData.curWaveId; }

    void initChildUI() override {
        inset({28, 92, 384, 72});
        _summary = text({.at = {28, 104}, .width = 384, .size = 14, .align = "center", .leading = 8});
        _prizes = put(ActionCard::list(1, 2), {55, 174});
        _verdict = put(make<View>(), {220, 44});
        _end =
            button({.at = {0, 368}, .word = "prize_end", .background = ButtonUtil::BigBrown}, [this] { closePanel(); });
        centreAcross(*_end);
    }
    void updata() {
        _end->enable(ParadeData.isReported);
        // Zero stands for a result not yet known. It is tested before goesOn() and isWon(), or an
        // open result would be announced as the end of the run.
        const bool isKnown = ParadeData.warResult;  // to the server
        const auto news = !isKnown   ? "Kết quả chưa được ghi nhận"
                          : goesOn() ? "Đã giữ vững trận địa"
                          : isWon()  ? "Đã vượt qua mọi đợt!"
                                     : "Cuộc hành quân kết thúc";
        _summary->myHtmlText(
            substitute("{0}<br>Lương {1}  ·  {2}  ·  {3} điểm",
                       {Ink::gold(news), ParadeData.lastHp, coinsHtml(ParadeData.coin), ParadeData.score}));
        std::vector<CardFace> faces;
        for (const auto& piece : ParadeData.prizeEquipList) faces.push_back(ParadeHeroUitl::equipFace(piece.code));
        _prizes->show(faces);
        // updata runs again at each change, so the old clip is removed first; otherwise the clips
        // would pile up. While the result is unknown the place stays empty.
        _verdict->removeChildren();
        if (isKnown)
            _verdict->clip({isWon() ? "WinMovie" : "FailMovie", "fightResult"}, {isWon() ? -100.0 : -75.0, -28});
    }

    Ref<GameTextField> _summary;
    Ref<ActionCard::List> _prizes;
    Ref<View> _verdict;
    Ref<Button> _end;
};
const PanelEntry<ParadeFightPrizePanel> entry{"paradeFightPrizePanel"};

}  // namespace
