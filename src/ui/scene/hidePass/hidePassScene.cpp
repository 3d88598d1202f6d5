/*
 * Shows the hidden pass and enters it when the server describes it. The reply's map and wave go
 * into HidePassData first, for the fight button and the battle scene to read; then the scene gets
 * its stars and the map manager the whole reply.
 */
#include "com/zolt/global/global.h"
#include "globals/hidePassData.h"
#include "net/message/hidePass.h"
#include "ui/kit/replyTo.h"
#include "ui/map/mapManager.h"
#include "ui/scene/battle/fieldScene.h"
#include "ui/scene/hidePass/hidePassFaceLayer.h"
#include "ui/uiManager.h"

namespace {

// The hidden pass between its fights.
class HidePassScene final : public FieldScene {
public:
    HidePassScene() { addChild(_faceLayer); }
    void enter() override {
        arrive(UIManager::backMainTownButton(), [] { SceneManager::enter(SceneType.WORLD_MAP); });
    }
    void updateStarlv(int starLv) { _faceLayer->updataStarLv(starLv); }

private:
    const Ref<HidePassFaceLayer> _faceLayer = make<HidePassFaceLayer>();
};
const SceneEntry<HidePassScene> entry{SceneType.HIDE_PASS_SCENE};

void enterPass(const GC_HiddenMap_InItMessage& pass) {
    // An overtaken reply must leave before anything is written, or it would replace the newer map
    // and wave.
    if (replyIsOvertaken()) return;
    HidePassData.mapId = pass.mapId;
    HidePassData.waveId = pass.waveId;
    // A pass already on screen is only refreshed; otherwise the scene is entered.
    auto* const shown = whileShown<HidePassScene>();  // asked for again, after a lost answer
    (shown ? *shown : enterScene<HidePassScene>()).updateStarlv(pass.starLv);
    MapManager::updateHidePassMap(pass);
}
const GoOnReply<&enterPass> onPass;

}  // namespace
