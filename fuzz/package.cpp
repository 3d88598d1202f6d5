/*
 * Reads the input as a package and, if it is accepted, unpacks its pictures and plays at most
 * twenty of its clips.
 */
#include "runtime/package.h"

// Packages come over the network. One that is accepted can be shown and played.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
    std::string error;
    const auto package = Package::read({data, data + size}, error);
    if (!package) return 0;
    std::vector<Ref<Clip>> clips{package->root()};
    for (const auto& [name, symbol] : package->symbols()) {
        // Pictures from 1024 by 1024 pixels up are left packed, to keep one input from taking
        // long.
        if (const auto picture = package->picture(name); picture && picture->width() * picture->height() < 1 << 20)
            picture->pixels();
        if (clips.size() < 20) clips.push_back(package->clip(name));
    }
    for (int frame = 0; frame < 10; ++frame) ClipClock::tick();
    for (const auto& clip : clips)
        if (clip) {
            clip->content();
            clip->gotoAndPlay(clip->totalFrames());
        }
    return 0;
}
