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

// Leads a new player through the first screens. Each step is a lesson, a list of rows: the adviser speaks, or an arrow
// points at what to press. It knows none of the screens, they drive it:
//
//     NewGuide::getInstance().goOn();                  he has done what the arrow asks for
//     send(..., NewGuide::getInstance().awaitNext());  the same, once the server has agreed
//     NewGuide::getInstance().endLesson();             all that the step teaches is done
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

    // What is left of another step comes first, unless restarted.
    void toStepGuide(int step, int row = 0, bool restart = false);
    void reFreshReGuid();  // after a login
    void closeGuide();
    void endNewGuide();  // when the last step is done

    // What a screen tells it. That counts in the tutorial's own lessons alone, and only where they have led him.
    void goOn();
    void goOnBehind(const DisplayObject& done);     // he has pressed this, perhaps too early or once more
    void goOnTo(const DisplayObject& ready);        // he can press this: what arrows before it ask for is over
    void obeyedIn(uint32_t window, size_t arrows);  // so many there; he may use it in any order, and is led back
    void windowIsLeft();                            // he has closed it: the lesson is done, if its content had come
    void endLesson();
    void setGuidStep();  // the same wherever he is: the server keeps the step and answers with the next one

    // Covers the screen while the tutorial runs. After a refusal, a loss or too long it points again at what was
    // pressed, or at what opens the window that this press has closed.
    FollowUp::Refused awaitReply(bool closesWindow = false);
    FollowUp::Refused awaitWindow();                // the same, if a lesson has led him to one that loads
    FollowUp awaitNext(bool closesWindow = false);  // and the answer leads on, unless it has begun the next step
    void fullScreenMask();                          // until the screen that asked for it goes on

    bool isOpen() const { return parent(); }
    std::optional<Point> pointsAt() const;                    // on the stage; none: at nothing
    const DisplayObject* beneathArrow() const;                // what he is to press
    bool asksForAnother(const Button* than = nullptr) const;  // the arrow is at a button, and not at this one
    bool hasArrowAt(const DisplayObject& control) const;      // in one of the step's rows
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
    void obeyedAll(SideGuide);  // only its closing words are left
    void finish(SideGuide);     // goes on, and no screen drives it any more
    void giveUp(SideGuide);     // it cannot go on
    void giveUp(int step);      // the same after finish(): the window into which it points has closed

private:
    void take(int step, int row);
    void nextGuide();
    void showFrom(size_t row);
    void showArrow(size_t row);  // with its words
    void show(const NewGuideTemplateData&);
    size_t present() const { return _next ? _next - 1 : 0; }  // the row that shows, or the first
    bool wouldRepeat() const;
    void report() const;

    void say(const std::string& html);
    void said();
    bool isLastWord() const;
    void clicked();

    void point(const NewGuideTemplateData&);
    void letPress();
    GuideTarget::Place place() const;
    size_t behindOpener() const;  // the first row in the window that this has opened; 0: there is none
    bool isOpening() const;       // the arrow is still at what opens a window, and he has pressed that
    bool isArrowAt(const NewGuideTemplateData&, const DisplayObject& control) const;
    void pointBack();  // he has chosen in a window, which has closed, and it was refused
    void leadBack();   // he has left the window

    void cover();
    void startFirstBattle();
    void beginAfterFirstWin();

    bool isInLesson() const;          // in a main one, and where that has led him
    bool isMain() const;              // else it stands beside the main ones
    bool interruptsTutorial() const;  // and they go on behind it
    bool end(SideGuide);              // false: it was another
    void endSideLesson();
    size_t behindArrow(int number) const;  // the row after it, or after the last one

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
