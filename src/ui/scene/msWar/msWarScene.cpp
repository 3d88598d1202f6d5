/*
 * Carries the championship's state from the server to the scene that fits it, and lays the frame
 * its two scenes share. takeState writes the state into MSWarData first, then has a Link open the
 * bracket or the low scene, and hands the state to whichever MSWarScene is then shown. A scene's
 * own countdown closes the circle by asking for the next stage.
 */
#include "ui/scene/msWar/msWarScene.h"

#include "base/clock.h"
#include "com/zolt/global/global.h"
#include "manager/link/arenas.h"
#include "manager/link/linkWorld.h"
#include "ui/kit/window.h"
#include "util/msWarUtil.h"

void MSWarScene::enter() {
    showBackdrop({"msWarScene_bg", "pvpMap/sceneBg_msWar.jpg", true, _isBlurred});
    if (!_middle) {
        _middle = put(make<View>(), {Global.STAGE_MOVECENTER(), 0});
        _middle->picture("msWarScene_titleCenter", {360, 2}, {260, 44});
        _icons = _middle->put(make<IconRow>(), {325, 528});
        build();
    }
    _icons->update();
    showBack(UIManager::backButton());
}

void MSWarScene::claimPrize(int stage) {
    // Keeps the match number of this moment, so the question after the reply is still about the
    // match claimed for. It is asked after a refusal too.
    const auto ask = [state = CG_GET_ELIMINATE_REWARD_INFOMessage{MSWarData.matchNum}] {
        linkWorld().insistOnLast(state);
    };
    const auto claimed = [ask] {
        AutoTip::claimed();
        ask();
    };
    send(CG_GET_ELIMINATE_REWARDMessage{MSWarData.matchNum, stage}, current, {.done = claimed, .refused = ask});
}

void MSWarScene::countDown(int seconds) {
    // At least one second, even for 0 or less. With 10 seconds and a random 0.5 it waits 10 +
    // int(2.5) = 12.
    _time->countDown(std::max(1, seconds + int(randomNumber() * 5)), [this] {
        stageEnds();
        if (SceneManager::getCurrentScene() == this) unprompted([] { LinkManager::toMSWarScene(); });
    });
}

std::string msWarStageName(int stage) {
    constexpr std::string_view ROUNDS[]{"Vòng 32", "Vòng 16", "Tứ kết", "Bán kết", "Chung kết"};
    // A stage before STEP_TENTH wraps to a huge number, fails the size test and is named as a
    // preliminary: stage 3 gives number 2.
    const auto round = size_t(stage - MSWarType::STEP_TENTH);
    return round < std::size(ROUNDS) ? std::string(ROUNDS[round]) : substitute("Vòng loại {0}", {stage - 1});
}

namespace {

void takeState(const SideMatch& state) {
    // Must come before the assignments below, as it compares the old state with the new. The
    // negations make any two nonzero values equal.
    if (state.matchNum != MSWarData.matchNum || !state.out != !MSWarData.hasBeenObsoleteed)
        MSWarData.myScoreInfoList.reset();
    MSWarData.matchNum = state.matchNum;
    MSWarData.curWarStage = state.stage;
    MSWarData.isIn32Race = state.in32;
    MSWarData.hasBeenObsoleteed = state.out;
    MSWarUtil::seat(state.players);
    // A late reply still updates the data above, but moves the player nowhere.
    if (replyIsLate()) return;

    // The ninth step belongs to both: it counts as bracket once players are seated.
    const bool isBracket =
        state.stage > MSWarType::STEP_NINTH || (state.stage == MSWarType::STEP_NINTH && !state.players.empty());
    const int place = isBracket ? SceneType.MSWAR_HIGH_SCENE : SceneType.MSWAR_LOW_SCENE;
    const bool isThere = SceneType.curType == place;  // entering again would close the player's windows
    Link{.load = {"msWarAssets", "arenaIcon"}, .scene = isThere ? 0 : place}.then([state, isBracket] {
        if (auto* const shown = whileShown<MSWarScene>()) shown->show(state);
        linkWorld().insistOnLast(CG_GET_ELIMINATE_REWARD_INFOMessage{state.matchNum});
        if (isBracket) linkWorld().insistOnLast(CG_CROSS_IMAGE_TIMEMessage{state.matchNum});
    });
}
const OnReply<&takeState> onState;

}  // namespace
