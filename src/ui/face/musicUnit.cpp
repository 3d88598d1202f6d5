/*
 * Sets out switches for music, sounds and effects, and a mail button with a point for unread mail.
 * Each switch gets a function that takes the new state; add runs it once with true, then gives it
 * to the button for later presses. GC_Mail_InfoMessage shows or hides the point.
 */
#include "ui/face/musicUnit.h"

#include "base/lang.h"
#include "com/zolt/global/global.h"
#include "com/zolt/manager/soundManager.h"
#include "globals/globalVarData.h"
#include "manager/link/social.h"
#include "ui/component/buttonMusic.h"
#include "ui/kit/replyTo.h"

namespace {

constexpr double COORDINATES[]{4, 36, 68, 100, 132};  // of the five slots

void turnSounds(bool on) { SoundManager::audioOff = !on; }
void turnMusic(bool on) {
    // The flag changes before the music is started or stopped, so either call already finds the
    // new state.
    SoundManager::musicOff = !on;
    if (on)
        SoundManager::startMusic();
    else
        SoundManager::stopMusic();
}
void turnEffects(bool on) { GlobalVarData.isOpenPveEffect = on; }

}  // namespace

MusicUnit::MusicUnit() {
    mouseEnabled = false;
    moveTo({Global.GAME_WIDTH() - 140.0, 48});
    picture("face_musicBgNew")->mouseEnabled = false;
    add(MUSIC, 0, ButtonUtil::MusicBg, getString("sound_bgBtnTip"), turnMusic);
    add(SOUNDS, 1, ButtonUtil::MusicUnit, getString("sound_btnTip"), turnSounds);
    add(EFFECTS, 2, "button_pveEffect", "Tắt mở hiệu ứng", turnEffects);
    const auto mail = button({.at = {COORDINATES[3], 1}, .background = "face_mailIcon", .id = MAIL},
                             [] { LinkManager::toMailPanel(); });
    tooltip(*mail, getString("tip_mail1Btn"));
    _mailPoint = clip({"RedPointMc", "iconMovie"}, {COORDINATES[3], 0});
    _mailPoint->scale(0.8);
    // The point overlaps the mail button and must let presses through to it.
    _mailPoint->mouseEnabled = _mailPoint->mouseChildren = false;
    _mailPoint->visible = false;
}

void MusicUnit::add(uint32_t id, int slot, std::string_view background, std::string_view tip,
                    std::function<void(bool)> turn) {
    // Each setting is thus on whenever this view is built, whatever it was before. It has to come
    // before the move below, after which turn can no longer be relied on.
    turn(true);
    const auto made = make<ButtonMusic>(ButtonPictures::named(background), std::move(turn));
    made->id = id;
    put(made, {COORDINATES[slot], 1});
    tooltip(*made, tip);
}

void MusicUnit::updataMailPoint(const GC_Mail_InfoMessage& mail) { _mailPoint->visible = mail.unread > 0; }

namespace {
const ReplyTo<&MusicUnit::updataMailPoint> onMail;
}
