/*
 * Builds the lower bar of icons from one table and keeps it laid out. _icons runs in step with
 * rows by index: update asks each row whether it is open, then arrange places the icons that are
 * visible and still belong to this layer. takeTopButtons gives some icons away and closes the gap
 * they leave. PLAYER_LOADED and BEST_WAVE_CHANGED run update again, so icons appear as the player
 * gets further.
 */
#include "ui/face/iconButtonLayer.h"

#include "com/zolt/events/eventManager.h"
#include "com/zolt/global/gameParam.h"
#include "com/zolt/global/global.h"
#include "globals/constantType.h"
#include "globals/platformParam.h"
#include "globals/userData.h"
#include "manager/link/bag.h"
#include "manager/link/bosses.h"
#include "manager/link/equipment.h"
#include "manager/link/guild.h"
#include "manager/link/heroes.h"
#include "manager/link/home.h"
#include "manager/link/lord.h"
#include "manager/link/lotteries.h"
#include "manager/link/shops.h"
#include "manager/link/social.h"
#include "ui/face/clipIcon.h"

namespace {

constexpr double STEP = 62, HEIGHT = 62;
// An index into both rows and _icons. It has to change if a row is put in before the training one,
// or the number would stand on another icon.
constexpr size_t TRAIN = 1;  // its row

struct Row {
    std::string_view look, tip;  // a clip (Face...) or a picture; a key (tip_...) or the words
    void (*go)();
    // 0 keeps the icon in the bar; another number makes takeTopButtons hand it over under that id.
    int topId = 0;  // where it stands among the activities
    // A plain function pointer, so a condition can capture nothing and reads the global state
    // afresh each time update calls it.
    bool (*isOpen)() = [] { return true; };
};
const Row rows[]{
    {"FaceHeroIcon", "Võ tướng", LinkManager::getHeroList},
    {"FaceTrainIcon", "Huấn luyện", [] { LinkManager::toTrain(); }, 0, [] { return UserData.maxWaveId >= 12; }},
    {"FaceEquipStrongIcon", "Cường hóa trang bị", [] { LinkManager::equipToStrong(); }, 0,
     [] { return UserData.maxWaveId >= 10; }},
    {"FaceBagIcon", "Túi đồ", LinkManager::toBag},
    {"FaceZhuGong", "Chúa công", LinkManager::toZhuGong, 0,
     [] { return UserData.maxWaveId >= ConstantType.zhuGongOpenWave(); }},
    {"FaceUnionIcon", "Quân đoàn", [] { LinkManager::toUnion(); }},
    {"face_expeditionIcon", "Viễn chinh", [] { LinkManager::toExpeditionScene(); }, 0,
     [] { return UserData.maxWaveId >= ConstantType.SUPER_BOSS_OPEN_WAVE; }},
    {"face_frdIcon", "Bạn bè", [] { LinkManager::toFriendsPanel(); }, 0,
     [] { return GameParam.pf != PlatformParam.PF_MO_REL && GameParam.pf != PlatformParam.PF_QUAB1230; }},
    {"FaceNoticeIcon", "tip_mailBtn", [] { LinkManager::toNotice(); }},
    {"FaceTaxIcon", "Thu thuế", LinkManager::toTax, 0, [] { return UserData.maxWaveId >= 14; }},
    {"FaceShopIcon", "Cửa hàng", [] { LinkManager::toMall(); }, 10008},
    {"FaceGambleIcon", "Cầu may", [] { LinkManager::toGamble(); }, 10009},
    {"FacePubIcon", "Tửu quán", LinkManager::toPub, 10010},
};

Ref<Container> iconOf(const Row& row) {
    // The case of the first letter decides: FaceBagIcon becomes a clip, face_frdIcon a Button with
    // a picture.
    if (row.look.starts_with("Face")) return clipIcon({row.look, "iconMovie"}, row.go);
    return make<Button>(ButtonPictures::named(row.look), [go = row.go](Button&) { go(); });
}

}  // namespace

IconButtonLayer::IconButtonLayer() {
    mouseEnabled = false;
    moveTo({70, 536});
    for (const auto& row : rows) {
        const auto icon = put(iconOf(row), {});
        icon->name = row.look;
        tooltip(*icon, row.tip.starts_with("tip_") ? getString(row.tip) : std::string(row.tip));
        _icons.push_back(icon);
    }
    _training = text({.width = 20, .size = 12, .bold = true, .align = "right"});
    for (const auto news : {GameEvent::PLAYER_LOADED, GameEvent::BEST_WAVE_CHANGED})
        EventManager::addEventListener(news, _life, [this] { update(); });
    // So far the icons all lie on one spot; this spreads them without waiting for an event.
    update();
}

void IconButtonLayer::update() {
    // Icons given away keep their entry in _icons, so their visibility is still set here.
    for (size_t i = 0; i < _icons.size(); ++i) _icons[i]->visible = rows[i].isOpen();
    arrange();
}

void IconButtonLayer::arrange() {
    constexpr double TOWER_GROUP = 150;  // from the right edge
    auto shown = _icons;
    // Only the copy is thinned out. Erasing from _icons itself would break its match with rows.
    std::erase_if(shown, [this](const auto& icon) { return !icon->visible || icon->parent() != this; });
    // Icons stand 62 apart while there is room. On a width of 1000 with x at 335, 515 is left; ten
    // icons then get 51 each and a size of 51 / 62, about 0.82.
    const double step = std::min(STEP, std::floor((Global.GAME_WIDTH() - TOWER_GROUP - x) / double(shown.size())));
    const double size = step / STEP;  // in a crowded bar they shrink, or their captions would touch
    for (size_t i = 0; i < shown.size(); ++i) {
        shown[i]->scale(size);
        // A smaller icon is lowered by the height it lost, so the lower edges stay in line: at
        // half size it moves down 31.
        shown[i]->moveTo({double(i) * step, HEIGHT * (1 - size)});
    }
    // The number belongs to this layer, not to the icon, so it has to be moved and hidden along
    // with it.
    _training->moveTo({_icons[TRAIN]->x + 36 * size, _icons[TRAIN]->y + 2});
    _training->visible = _icons[TRAIN]->visible;
}

void IconButtonLayer::trainingNum(int heroes) { _training->mytext(heroes > 0 ? std::to_string(heroes) : ""); }

std::vector<IconButtonLayer::TopButton> IconButtonLayer::takeTopButtons() {
    constexpr double BESIDE_CHAT = 335;
    // x has to change before arrange runs, since the free width is counted from it.
    x = BESIDE_CHAT;
    std::vector<TopButton> taken;
    for (size_t i = 0; i < _icons.size(); ++i) {
        if (!rows[i].topId) continue;
        _icons[i]->removeFromParent();
        // arrange may have shrunk the icon, and it passes over icons that have left this layer, so
        // full size is restored here.
        _icons[i]->scale(1);
        taken.push_back({rows[i].topId, _icons[i]});
    }
    arrange();
    return taken;
}
