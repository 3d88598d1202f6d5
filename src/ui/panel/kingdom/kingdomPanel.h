#pragma once
#include "net/message/kingdom.h"
#include "ui/kit/panel.h"
#include "ui/units/talkBubble.h"

// The court of the kingdom event: the lord, the heroes who bring tasks, and their talk.
class KingdomPanel final : public BasePanel {
public:
    static constexpr int ACTIVITY = 385;
    KingdomPanel();

    void updata(const GC_Act_Internal_OpenPanelMessage&);
    void keepTask(const GC_Act_Internal_OptMessage&);
    bool shopSells() const { return _shopSells; }
    void clear() override;

private:
    void initChildUI() override;
    void openTask() const;
    void addHero(size_t most);
    void normalPeopleSay();

    KingdomTask _task;
    bool _shopSells = false;
    Life _talk;
    Ref<GameTextField> _period;
    Ref<Button> _taskButton;
    Ref<View> _court;
    TalkBubble _bubble;
};
