#pragma once
#include <optional>

#include "runtime/clip.h"
#include "ui/kit/playOnce.h"
#include "ui/units/bulletKind.h"
#include "ui/units/iUnit.h"
#include "vo/towerVo.h"

// One shot on its way, from the tower until the last clip of its hit has played. Harm is done whenever such a clip says
// "realFire".
class Bullet final : public IUnit {
public:
    explicit Bullet(BulletKind);
    void init(const BulletVo&);
    void run() override;  // sets out once it has a target
    void clear() override;

    const bool isOpenPve;  // it is to be seen; one that is not still hits

private:
    struct Source {
        std::string symbol, domain;
    };
    Source towerClip(std::string_view part, const std::string& key) const;
    Source ownClip(std::string_view part, const std::string& towerKey) const;

    void fly();
    void flyCurve();
    void leaveTrail();
    void showFlying();
    void arrive();
    void hit();
    Ref<Clip> playHit(const Source&, const ClipShow&);
    void showHit();
    void showGroundHit();
    void showBesideHit();
    void showWord();
    void finish();
    void countHarm();
    Container& ground();

    const BulletKind _kind;
    std::optional<BulletVo> _data;
    Ref<Monster> _target;  // its place counts also when it has fallen
    bool _started = false;
    Ref<Clip> _flying;
    Life _life;
};
