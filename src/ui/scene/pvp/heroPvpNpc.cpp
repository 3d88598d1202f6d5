/*
 * Builds the clip of a fighter and switches its poses. Both kinds of figure have a fallback, and
 * if that is missing too, the view stays empty and its poses do nothing, so callers need not
 * check.
 */
#include "ui/scene/pvp/heroPvpNpc.h"

#include "com/zolt/manager/resourceManager.h"
#include "data/role.h"

namespace {

Ref<Clip> heroFigure(const Fighter& who) {
    const std::string& key = who.figureKey;
    const auto own = who.hasOwnPackage() ? ResourceManager::getMovieClip("PvpHero" + key, "pvpHero" + key)
                                         : ResourceManager::getMovieClip("PvpBoss" + key, "pvpBoss");
    return own ? own : ResourceManager::getMovieClip("PvpHero", "pvpHero");
}

}  // namespace

Ref<Clip> lordFigure(int form) {
    // A form below 1 is read as 1; one without a row goes straight to the fallback.
    const auto* const row = xingXiangData().find(std::max(form, 1));
    auto figure = row ? ResourceManager::getMovieClip("Master_" + row->pic, "Master" + row->pic) : nullptr;
    if (!figure) figure = ResourceManager::getMovieClip("Master_2", "Master2");
    if (figure) figure->gotoAndPlay("stand");
    return figure;
}

HeroPvpNpc::HeroPvpNpc(const Fighter& who) : _figure(who.bean.isLord() ? lordFigure(who.bean.trait) : heroFigure(who)) {
    constexpr double LORD_SIZE = 1.6, BOSS_SIZE = 1.4;  // lords are drawn for the maps
    mouseEnabled = mouseChildren = false;
    if (!_figure) return;
    put(_figure, {})->scale(who.bean.isLord() ? LORD_SIZE : who.isBoss() ? BOSS_SIZE : 1);
    // Height must follow the scale: a boss reports 100 * 1.4 = 140 instead of 100.
    if (who.isBoss()) _tallness *= BOSS_SIZE;
    stand();
}

void HeroPvpNpc::pose(std::string_view label) {
    if (_figure) _figure->gotoAndPlay(label);
}
