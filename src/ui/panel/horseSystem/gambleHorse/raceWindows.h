#pragma once
#include "ui/kit/hangingPanel.h"

// The picture that hides the scene behind the windows of the races. It belongs to whoever has shown it last.
void showRaceBackdrop(const BasePanel& owner);
void hideRaceBackdrop(const BasePanel& owner);

class RacePanel : public HangingPanel {
public:
    using HangingPanel::HangingPanel;
    void open(bool centred) override;
    void close() override;
};

// One that leads back to the bets, but only when the player himself closes it.
class RaceSidePanel : public RacePanel {
public:
    RaceSidePanel(PanelFlags flags, Leaves leaves) : RacePanel(flags, leaves), _slides(leaves == sliding) {}

protected:
    void closeHandler() override;

private:
    const bool _slides;
};

std::string raceHorseName(int horseId);                      // in its colour; "" for an unknown one
void showRaceHorse(View& stand, int horseId, double scale);  // in place of what stood there, its hooves on (0, 0)
