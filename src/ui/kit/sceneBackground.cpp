/*
 * Lays grounds stretched to the game's size. One way puts a file over a placeholder, one swaps the
 * picture of a single image once its file has loaded, and one uses a picture that is at hand. Only
 * the second takes a Life and a callback.
 */
#include "ui/kit/sceneBackground.h"

#include "com/zolt/global/global.h"
#include "com/zolt/manager/resourceManager.h"
#include "com/zolt/resource/expectedSize.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/common/loadRun.h"

void sceneGround(View& scene, std::string_view placeholder, std::string_view file) {
    scene.picture(placeholder)->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    if (!file.empty()) scene.put(make<SWFLoader>(ResourcePath.in("", file, "")), {})->scaleX = Global.SCALE_WIDTH();
}

void sceneBackground(Life& life, Container& scene, std::string_view file, Call built, std::string_view standIn) {
    const Ref<Image> ground = make<Image>(standIn);
    const auto stretch = [ground] {
        if (ground->picture()) ground->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    };
    stretch();
    scene.addChildAt(ground, 0);
    // The load outlasts this call and perhaps the text behind the view, so the callback keeps a
    // copy.
    const std::string name(file);
    LoadRun::load(life, {{.file = name, .type = RequestType::ASSETS, .text = "initMapIng"}},
                  [ground, stretch, name, built = std::move(built)] {
                      const auto loaded = Resources.loadCache.find(ResourcePath.in("", name, ""));
                      if (loaded != Resources.loadCache.end()) {
                          ground->scale(1);
                          ground->picture(loaded->second);
                          stretch();
                      }
                      built();
                  });
}

void stretchedGround(Container& scene, std::string_view symbol) {
    expectSize(symbol, 980, Global.GAME_HEIGHT);
    const Ref<Image> ground = make<Image>(symbol);
    if (ground->picture()) ground->resize(Global.GAME_WIDTH(), Global.GAME_HEIGHT);
    scene.addChildAt(ground, 0);
}
