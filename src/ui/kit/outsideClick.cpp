/*
 * Listens to the whole stage after a short delay and calls when a click falls outside the object's
 * content box.
 */
#include "ui/kit/outsideClick.h"

#include "com/zolt/frame.h"
#include "com/zolt/global/stageContainer.h"

void onOutsideClick(Life& life, const DisplayObject& object, Call call, double armedAfter) {
    // The life carries both delay and listener. The object is held by reference and must outlive
    // it.
    after(life, armedAfter, [&life, &object, call = std::move(call)] {
        Global.stage->stage.on(mouse::CLICK, life, [&object, call] {
            if (!object.content().contains(object.mousePoint())) call();
        });
    });
}
