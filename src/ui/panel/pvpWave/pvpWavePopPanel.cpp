/*
 * Shows the boss of the current wave with its face, name and description, and offers two ways on:
 * the hero selection or the fight itself. The ids come from UserData, read when the panel shows
 * and again when the fight button is pressed.
 */
#include "globals/userData.h"
#include "manager/link/fights.h"
#include "manager/sendFight.h"
#include "net/message/pvpFight.h"
#include "ui/kit/outsideClick.h"
#include "ui/kit/window.h"
#include "ui/panel/common/playerFace.h"
#include "util/constUtil.h"
#include "util/heroBuilders.h"

namespace {

// The hero who guards the present wave of the campaign.
class PvpWavePopPanel final : public BasePanel, public Shows<> {
public:
    PvpWavePopPanel()
        : BasePanel({.panelId = 139,
                     .isMask = true,
                     .size = {360, 240},
                     .picture = "panel_cRedBg",
                     .title = "word_topTxt",
                     .close = {""}}) {}

    void show() override {
        // With no boss id, or an id that has no template, the face and both texts are left as they
        // are.
        if (const auto* const boss =
                UserData.curWaveBossId > 0 ? HeroUtil::getBossTemplate(UserData.curWaveBossId) : nullptr) {
            _headImg->showHero(boss->imgKey);
            _heroInfoTxt->mytext(boss->des);
            _heroNameTxt->myHtmlText(coloured(boss->grade, boss->name));
        }
        // Set up on each show, with or without a boss, so a click outside closes an empty panel
        // too.
        onOutsideClick(shown, *this, [this] { closePanel(); });
    }
    // show may fill nothing, so without this the hero of an earlier opening could stay in view.
    void clear() override {
        _headImg->clear();
        _heroInfoTxt->mytext("");
        _heroNameTxt->mytext("");
    }

private:
    void initChildUI() override {
        stretched("panel_brown_bg", {12, 12, 13, 13}, {22, 50, 316, 124});
        picture("word_hero_info", {120, 58}, {130, 22})->scale(0.8);
        picture("face_headBg", {40, 66}, {62, 62});
        _headImg = put(make<PlayerFace>(), {46, 72});
        _heroNameTxt = text({.at = {24, 136}, .width = 94, .align = "center"});
        _heroInfoTxt = text({.at = {120, 84}, .width = 206, .color = Ink::faint});
        button({.at = {70, 188}, .word = "word_label_6", .background = ButtonUtil::FourWord},
               [] { LinkManager::toHeroPvpSelectPanel(); });
        button({.at = {192, 188}, .word = "word_label_7", .background = ButtonUtil::FourWord, .id = 1},
               [] { challenge(); });
    }
    static void challenge() {
        // The button stays enabled when there is no boss, so the request is stopped here instead.
        if (UserData.curWaveBossId <= 0) return;
        sendFight(FightType::PVP_BOSS,
                  CG_PVE_Boss_FightMessage{UserData.curWaveId, UserData.curMapId, UserData.curWaveBossId},
                  {.isFromPve = true});
    }

    Ref<PlayerFace> _headImg;
    Ref<GameTextField> _heroNameTxt, _heroInfoTxt;
};
const PanelEntry<PvpWavePopPanel> entry{"pvpWavePopPanel"};

}  // namespace
