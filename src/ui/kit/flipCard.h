#pragma once
#include "ui/kit/view.h"

// A card that turns over about its upright middle line. What it shows stands on `front` or on `back`.
//     card->turnUp(shown, 0.5, [=] { prize->update(won); }, [this] { turned(); });
class FlipCard : public View {
public:
    FlipCard(std::string_view backPicture, std::string_view frontPicture, Extent);

    void lay(bool up);                                               // at once; a turn under way ends unheard
    void turnUp(Life&, double seconds, Call reveal, Call end = {});  // `reveal` when it stands on its edge
    bool isUp() const { return front->visible; }
    bool isTurning() const { return bool(_turning); }

    const Ref<View> back = make<View>(), front = make<View>();

private:
    Ref<View> _sheet;
    LifeToken _turning;
};
