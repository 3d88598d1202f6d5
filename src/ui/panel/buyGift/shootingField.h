#pragma once
#include "ui/kit/view.h"

// A hero walks about, and the player has three arrows for him. It is laid over its window, in whose coordinates it is.
class ShootingField final : public View {
public:
    explicit ShootingField(std::function<void(int score)> finished);
    void start();
    void stop();  // tells nobody

private:
    void walk();
    void shoot();
    void land();
    int pointsOfHit() const;

    const std::function<void(int)> _finished;
    bool _canShoot = false;
    int _arrows = 0, _score = 0;
    Life _game;
    Ref<Clip> _hero, _crosshair, _arrow;
};
