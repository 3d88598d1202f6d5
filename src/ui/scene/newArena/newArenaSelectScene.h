#pragma once
#include "net/message/qualifying.h"
#include "ui/component/timerLabel.h"
#include "ui/kit/view.h"

// An opponent has been found: both line-ups, until both players are ready or the time is up.
class NewArenaSelectScene final : public View {
public:
    NewArenaSelectScene();
    void ask();
    void updateSelectInfo(const GC_QUALIFYING_MATCH_OPENMessage&);
    void updateState(int mine, int other);
    void prepare();
    bool isReady() const { return !_ready->enable(); }
    void clear();

private:
    struct Side final : View {
        Side();
        void show(std::string_view image, std::string_view html, const std::vector<int32_t>& heroes,
                  const std::vector<int32_t>& banners);
        void showReady(bool);
        Ref<View> content;
        Ref<GameTextField> state;
    };
    void changeBanners();

    Life _match;
    Ref<Side> _mine, _other;
    Ref<TimerLabel> _time;
    Ref<Button> _ready, _banners;
};
