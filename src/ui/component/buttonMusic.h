#pragma once
#include "com/zolt/manager/resourceManager.h"
#include "ui/component/button.h"

// A switch: each click turns it over, and it is crossed out while it is off.
class ButtonMusic final : public Button {
public:
    ButtonMusic(ButtonPictures pictures, std::function<void(bool on)> turn)
        : Button(std::move(pictures)), _turn(std::move(turn)) {}
    bool musicOn() const { return _musicOn; }

protected:
    void click() override {
        _musicOn = !_musicOn;
        setIcon(_musicOn ? nullptr : ResourceManager::getBitmapData("button_musicClose"));
        _turn(_musicOn);
        Button::click();
    }

private:
    std::function<void(bool)> _turn;
    bool _musicOn = true;
};
