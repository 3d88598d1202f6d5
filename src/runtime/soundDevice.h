#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "base/life.h"

// Plays compressed sounds: any number of effects, and one music track.
class SoundDevice {
public:
    using File = std::shared_ptr<const std::vector<uint8_t>>;
    virtual ~SoundDevice() = default;
    virtual void effect(const File&, double volume) = 0;
    virtual bool music(const File&, double volume, Life&, Call ended) = 0;  // false: nothing plays
    virtual void musicVolume(double) = 0;
    virtual void stopAll() = 0;  // nobody is told
};

SoundDevice& soundDevice();         // opened when first used; silent where the machine has none
void useSoundDevice(SoundDevice*);  // null: the machine's own
