#pragma once
#include "data/guide.h"
#include "net/followUp.h"
#include "ui/common/alertPanel.h"
#include "ui/common/guideTarget.h"
#include "ui/common/newGuideDialog.h"
#include "ui/kit/shell.h"
#include "ui/kit/typewriter.h"

// Lessons beside the main ones, one at a time: for what the player has just reached.
enum class SideGuide {
    none,
    equipStrongGuide,
    turnBirth,  // a hero rises to his next form
    trainGuide,
    taxGuide,
    fujiGuide,  // robbing
    pvpGuide,   // the line-up
    newMapGuid
};

// Leads a new player through the first screens, in steps of which each is a list of rows: the adviser speaks, or an
// arrow points at what to press. It knows none of the screens, they drive it:
//
//     NewGuide::getInstance().nextGuide();       the player did what the present row points at
//     send(..., {.refused = NewGuide::getInstance().awaitReply()});  a request whose reply goes on
//     NewGuide::getInstance().setGuidStep();     a guided stretch is complete
//
// It is closed, or does one of these:
//     speak   the words are typed; then the next row comes, after a click if that has words too
//     point   the player can press what lies beneath, and the screen goes on
//     wait    for a window or an answer: it keeps all clicks off, and without one gives the screen back
//     hint    at the battle button, which is no lesson
class NewGuide final : public Container {
public:
    static NewGuide& getInstance() { return shell<NewGuide>(); }
    NewGuide();

    void toStepGuide(int step, int row = 0, bool restart = false);  // goes on with rows that are left, unless restarted
    void nextGuide();
    void goOn();                                 // the same, unless he is in no lesson or has gone elsewhere
    void goOnBehind(const DisplayObject& done);  // the arrow that asks for it: he may do it early, or once more
    void goOnTo(const DisplayObject& ready);     // the arrow that asks for it: what others ask for first is over
    bool asksForAnother(const Button* than = nullptr) const;  // the arrow is at a button, and not at this one
    bool asksFor(const DisplayObject& control) const;         // one of its arrows is at this
    // So many of its arrows in a window are obeyed. He may use that in any order, and is led back.
    void standsAt(uint32_t window, size_t obeyed);
    void fullScreenMask();
    // Covers the screen while the tutorial runs. After a refusal, a loss or too long it points again at what was
    // pressed, or at what opens the window that this press has closed.
    FollowUp::Refused awaitReply(bool closesWindow = false);
    FollowUp::Refused awaitWindow();  // the same while one loads that the arrow leads to
    // The same, and the answer leads on, unless it begins the next step.
    FollowUp awaitNext(bool closesWindow = false);
    void setGuidStep();   // the server keeps the step and answers with the next one
    void windowIsDone();  // the same, if the arrow has led there
    void windowIsLeft();  // the same, once its content has come and led on
    void closeGuide();
    void giveUp(int step);  // its window has closed, and it would go on pointing into it
    void endNewGuide();     // when the last step is done
    void reFreshReGuid();   // after a login

    void report() const;
    bool isOpen() const { return parent(); }
    std::optional<Point> pointsAt() const;  // on the stage; none: at nothing
    const DisplayObject* beneathArrow() const;
    void panWith(const Container& ground);  // an arrow at one of its houses stays there while the player pans
    void setAlertPanelVisible(bool on) { _note->visible = on; }

    void fingerBattle(bool slide = false);  // at the battle button, for a player who does nothing at home
    void fingerBattleEnd();

    // While one is on, other prompts stay quiet and its screens drive this overlay.
    SideGuide sideGuide = SideGuide::none;
    bool inSideGuide() const;
    // Its arrows are counted from 1: what one asks for counts while that one is shown, or he would pass the next by
    // pressing twice.
    bool asksFor(SideGuide, int arrow) const;
    void obeyed(SideGuide, int arrow);
    void finish(SideGuide);  // goes on, and no screen drives it any more
    void isDone(SideGuide);  // he has done what it teaches: only its closing words are left
    void giveUp(SideGuide);  // it cannot go on

private:
    bool isInLesson() const;
    bool ends(SideGuide);  // false: it was another
    void endSideLesson();
    bool interruptsTutorial() const;  // a lesson beside the main ones, which then go on
    void take(int step, int row);
    void showFrom(size_t row);
    void showArrow(size_t row);
    void pointBack();  // at what opens the window that has just been closed without a choice
    void leadBack();
    void show(const NewGuideTemplateData&);
    bool wouldRepeat() const;
    size_t behindArrow(int number) const;  // the row after it, or after the last one

    void say(const std::string& html);
    void said();
    bool isLastWord() const;
    void clicked();

    bool asksFor(const NewGuideTemplateData&, const DisplayObject& control) const;
    void point(const NewGuideTemplateData&);
    void undim();
    size_t behindOpener() const;  // the first row in the window that this has opened
    bool isOpening() const;       // the arrow is still at what opens a window, and he has pressed that

    void cover();
    void startFirstBattle();
    void beginAfterFirstWin();

    int _step = 1;  // the one shown; the server's is UserData.newGuidIndex
    std::vector<NewGuideTemplateData> _rows;
    size_t _next = 0;  // of its rows; so many have been shown
    // The last row that had him press something outside of any window. A step that begins in a window keeps it.
    std::optional<NewGuideTemplateData> _opener;

    bool _awaitsFirstWin = false;  // with which the lessons begin, once he is home
    bool _waitsForClick = false;   // all has been said, and more words follow
    bool _isHint = false;          // the arrow points at the battle, and that is no lesson

    const Ref<NewGuideDialog> _dialog = make<NewGuideDialog>();
    const Ref<AlertPanel> _note = make<AlertPanel>();
    const Ref<GuidePointer> _pointer = make<GuidePointer>();
    Typewriter _typewriter{25};
    GuideTarget _target{*this, *_pointer};
    Life _waiting, _life;
};
