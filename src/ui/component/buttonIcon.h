#pragma once
#include <optional>

#include "ui/component/button.h"
#include "ui/component/timerLabel.h"

struct CountdownLook {
    std::string_view prefix{}, suffix{};
    uint32_t color = 0xffffff;
    TimeForm form = TimeForm::clock;
};

// A button whose icon follows its state, and which may show a countdown.
class ButtonIcon final : public Button {
public:
    explicit ButtonIcon(ButtonPictures, Handler click = {});
    // The first stands in for those left out. Without a place they lie over the middle.
    void updateIcons(Ref<Picture> icon, Ref<Picture> over, Ref<Picture> disable = {}, std::optional<Point> at = {});
    void timeText(int seconds, std::function<void(ButtonIcon&)> end = {}, const CountdownLook& = {});  // 0 empties it
    const Ref<TimerLabel> timerLabel = make<TimerLabel>();

protected:
    void over() override;
    void out() override;

private:
    void showIcon(bool pointedAt);
    ButtonPictures _icons;
    std::optional<Point> _iconAt;
};
