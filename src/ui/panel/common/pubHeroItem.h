#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

class HeroVo;

std::string_view heroTypeIcon(int type);  // the sign of archers, gunners, mages or helpers; "" for any other

// The card of a hero who is on offer: in the tavern, in exchanges, in games.
class PubHeroItem : public View {
public:
    explicit PubHeroItem(std::function<void(PubHeroItem&)> click = {});  // of a card that is filled and not selected

    void update(const HeroVo&);
    void clear();
    bool enable() const { return _enable; }
    Long heroId() const { return _heroId; }

    bool selected() const { return _selected; }
    void selected(bool);
    void updateBg(std::string_view symbol);
    void levelVisible(bool on) { _levelLabel->visible = on; }
    void addEffect();  // it shines
    void removeEffect();

private:
    Long _heroId;
    bool _enable = false, _selected = false;
    const Ref<SWFLoader> _portrait = make<SWFLoader>();
    Ref<Image> _bg, _nameBg, _type;
    Ref<GameTextField> _name, _levelLabel;
    Ref<View> _light, _star;
};
