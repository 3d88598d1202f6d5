#pragma once
#include "com/zolt/global/gameLayers.h"
#include "ui/common/autoTip.h"
#include "util/stringUtil.h"

// A gain that floats up beside its counter.
struct ScoreNumberAdd {
    static void addItem(double amount, Point offset, const DisplayObject& anchor) {
        auto& layer = *Global.game->topLayer;
        AutoTip::alertBaoBlood("+" + Value(amount).text, layer, {layer.toLocal(anchor.toGlobal(offset)), -40});
    }
};
