/*
 * Puts the overlay of a field map together: a battle button with its edge near the right side, a
 * line for the tries left, and a name plate in the upper corner. Places are counted from the
 * game's width, so they keep to the right edge.
 */
#include "ui/scene/battle/fieldFace.h"

#include "com/zolt/global/global.h"
#include "data/map.h"
#include "ui/face/clipIcon.h"
#include "util/textStyle.h"

FieldFace::FieldFace(Call fight) {
    mouseEnabled = false;
    const Point corner{Global.GAME_WIDTH() - 100.0, 441};
    picture("face_fightBtnEdge", corner)->mouseEnabled = false;
    put(clipIcon({"FightBtn", "fightBtnMovie"}, std::move(fight)), corner);
    // Stays empty until updateDieOrder gives it the first number.
    _orders = line(418, 0xffd800);
}

Ref<GameTextField> FieldFace::line(double y, uint32_t colour) {
    const auto field = text({.at = {Global.GAME_WIDTH() - 220.0, y},
                             .width = 210,
                             .color = colour,
                             .size = 14,
                             .bold = true,
                             .align = "right"});
    TextStyle::addTextFrame(field, 0x000000);  // on phones too: it stands on the map
    return field;
}

void FieldFace::updateDieOrder(int left) { _orders->text("Lượt khiêu chiến: " + std::to_string(left)); }

FieldMapName::FieldMapName() {
    mouseEnabled = false;
    const double left = Global.GAME_WIDTH() - 150;
    picture("face_tollGate", {left, 0})->mouseEnabled = false;
    _name = text({.at = {left + 3, 3}, .width = 143, .height = 21, .size = 14, .bold = true, .align = "center"});
    _more = text({.at = {left + 34, 24}, .width = 81, .size = 13, .align = "center"});
}

// An id that the map data lacks leaves the name empty, while the words beneath are shown all the
// same.
void FieldMapName::show(int mapId, std::string_view more) {
    const auto* const map = mapData().find(mapId);
    _name->mytext(map ? map->name : "");
    _more->text(more);
}
