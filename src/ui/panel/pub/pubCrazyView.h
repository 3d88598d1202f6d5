#pragma once
#include "net/message/pub.h"
#include "ui/kit/view.h"
#include "ui/panel/gamble/crazyPacks.h"

class TimerLabel;

// The tavern's controls for crazy recruitment: cards are bought, and each starts a run of some minutes.
class PubCrazyView final : public View {
public:
    PubCrazyView(Call changed, Call ranOut);  // a run has begun or ended; its time is over
    ~PubCrazyView() override;

    void update(const GC_Pub_Crazy_InfoMessage&);
    void updateCrazyInfo(const CrazyRun&);
    bool isRunning() const { return _clock->visible; }
    void stop() { showRun(false); }
    void enable(bool on) {
        for (const auto& one : _buttons) one->enable(on);
    }

private:
    void start(int kind, int minutes);
    void toShop() const;
    void showRun(bool running);

    const Call _changed, _ranOut;
    CrazyPacks _packs;
    std::array<int, 3> _held{};
    std::vector<Ref<Button>> _buttons;  // that wait while it runs
    Ref<View> _clock;
    Ref<TimerLabel> _time;
};
