/*
 * Checks what SoundManager asks of the sound device. HeardDevice takes the place of a real one and
 * writes down the calls as letters, while the fixture points the storage at a temporary folder,
 * into which a test puts the sound files it wants to exist. Tracks end when the test calls
 * device.ended(), and pauses pass through frames.
 */
#include <gtest/gtest.h>

#include "../tempFolder.h"
#include "com/zolt/manager/soundManager.h"
#include "com/zolt/resource/resourcePath.h"
#include "frames.h"
#include "globals/platformParam.h"
#include "runtime/files.h"
#include "runtime/soundDevice.h"

namespace {

struct HeardDevice final : SoundDevice {
    std::string heard;  // a letter for each call, with the first letter of the file
    Life* life = nullptr;
    Call ended;
    void effect(const File& file, double) override { heard += std::string("e") + char(file->front()); }
    bool music(const File& file, double, Life&, Call end) override {
        heard += std::string("m") + char(file->front());
        // Kept so that the test decides when the track is over.
        ended = std::move(end);
        return true;
    }
    void musicVolume(double) override {}
    void stopAll() override { heard += "."; }
};

class SoundTest : public testing::Test {
protected:
    SoundTest() {
        useSoundDevice(&device);
        PlatformParam.device = PlatformParam.D_MOBI;
        storageFolder() = Folder(_storage);
        SoundManager::reset();
        SoundManager::init();
    }
    ~SoundTest() override {
        // Comes first, while the device and the folder that the manager was set up with are still
        // in place.
        SoundManager::reset();
        storageFolder() = _before;
        PlatformParam = {};
        useSoundDevice(nullptr);
    }
    static void file(std::string_view name, std::string_view content) {
        ASSERT_FALSE(storageFolder().write(ResourcePath.getSoundPath(name), content));
    }
    HeardDevice device;
    Frames frames;

private:
    const TempFolder _storage;
    // Initialised before the constructor's body runs, so it still gets the folder that the body
    // then replaces.
    const Folder _before = storageFolder();
};

}  // namespace

TEST_F(SoundTest, aTrackComesAgainAfterItsPauseAndAnotherStopsAll) {
    file("battle1", "battle");
    file("dorvakelin/Main", "main");
    SoundManager::playMusic("battle1", 6000);
    SoundManager::playMusic("battle1", 0);  // plays already: not even its pause changes
    device.ended();
    // The pause of 6000 counts from the end of the track: nothing at 5900, the track again by
    // 6100. A pause of 0 taken from the second call would have repeated it at once.
    frames.after(5900);
    EXPECT_EQ(device.heard, ".mb");
    frames.after(200);
    EXPECT_EQ(device.heard, ".mbmb");
    SoundManager::playMusic("dorvakelin/Main", 0);
    device.ended();
    EXPECT_EQ(device.heard, ".mbmb.mmmm");
}

TEST_F(SoundTest, switchesAndMissingFiles) {
    file("die1", "die");
    SoundManager::playAudio("die1");
    SoundManager::playAudio("openPanel");  // never registered
    SoundManager::playAudio("die2");       // not patched in yet
    file("die2", "x");
    // The earlier miss is not remembered, so a file that arrives later is heard.
    SoundManager::playAudio("die2");
    SoundManager::audioOff = true;
    SoundManager::playAudio("die1");
    EXPECT_EQ(device.heard, "edex");
    SoundManager::musicOff = true;
    file("battle1", "battle");
    // Nothing sounds, but the track is noted, and startMusic below plays it without being given a
    // name.
    SoundManager::playMusic("battle1");
    EXPECT_FALSE(SoundManager::isPlaying());
    SoundManager::startMusic();  // the player turns it on
    EXPECT_EQ(device.heard, "edex.mb");
    SoundManager::audioVolume(-0.5);
    EXPECT_EQ(SoundManager::audioVolume(), 0);
}
