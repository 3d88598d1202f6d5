/*
 * Builds in code a clip of four frames on one plate: the first carries the stop and raises
 * "loadEnd", and those from "begin" on raise "fire" and "fireEnd", which a tower's shot waits for.
 */
#include "ui/units/plainUnit.h"

#include "ui/factory/widgetArt.h"

Ref<Clip> plainUnit() {
    const std::vector<ClipSymbol::Placed> plate{{.x = -21, .y = -30, .scaleX = 0.5}};
    return make<Clip>(std::make_shared<const ClipSymbol>(
        ClipSymbol{.slots = {""},
                   .parts = {plainFace("")},
                   .frames = {{.label = "noHero", .events = {"loadEnd"}, .stops = 1, .placed = plate},
                              {.label = "begin", .placed = plate},
                              {.events = {"fire"}, .placed = plate},
                              {.events = {"fireEnd"}, .next = 2, .placed = plate}}}));
}
