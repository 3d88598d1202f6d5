#pragma once
#include <map>

#include "net/followUp.h"
#include "net/message/loginGift.h"
#include "ui/kit/panel.h"

class PrizeItem;

// What the windows of the login gifts share: one button that takes the gift shown, or else leaves, and an adviser who
// may speak. They have no close button.
class ActivityAbstractPanel : public BasePanel {
public:
    void clear() override;

protected:
    ActivityAbstractPanel(PanelFlags, int32_t kind);

    void addAdviser();
    void playTitle(std::string speech);
    void addActionButton(Point at);
    virtual void btnHandler() = 0;

    void claimable(bool);
    void claim(const ActivityBean&, FollowUp = {});
    void book(int32_t actId);                     // the currencies of a claim that was granted
    void celebrate(PrizeItem&, Call ended = {});  // a flash over the cell

    const int32_t _kind;
    bool _canClaim = false;  // the gift shown
    Ref<Button> _button;

private:
    std::map<int32_t, std::vector<Prize>> _claimed;  // by actId, until the answer; it may come after the closing
    Ref<Clip> _titleMc;
    Ref<GameTextField> _dialogTxt;
    Life _speaking, _life;
};
