#pragma once
#include <deque>
#include <vector>

#include "data/map.h"
#include "data/mapNpc.h"
#include "runtime/clip.h"
#include "ui/units/iUnit.h"
#include "ui/units/talkBubble.h"

// One of the townspeople who walk the monsters' ways while there is no battle. Now and then one says something, some
// carry a gift for whoever clicks them, and most have a word with the lord.
class Npc final : public IUnit {
public:
    enum Code { GIFT_CARRIER = 11, OTHER_GIFT_CARRIER = 12, MERCHANT = 22, SANTA = 23, GIFT_GIVER = 24 };

    Npc(const NpcWalkTemplateData&, const std::vector<GridPoint>& path);
    void run() override;
    void clear() override;

    const NpcWalkTemplateData data;
    const int id;
    bool carriesGift() const { return data.codeId == GIFT_CARRIER || data.codeId == OTHER_GIFT_CARRIER; }

    void speak();  // of its own accord
    void gotoFadeOut();

private:
    void click();
    void greet();  // a click that has nothing to do with the lord
    void face(bool right);
    void stand();
    void goOn();
    void say(const std::string& line);
    void playOn(std::string_view label);

    bool lordIsFree() const;
    void callLord();
    void startTalking();  // the next line of the conversation
    std::string ownLine();

    Ref<Clip> _figure;
    std::deque<Point> _way;
    TalkBubble _bubble;
    bool _isWalking = true, _isAsked = false, _withLord = false;  // _isAsked: for its gift
    std::deque<std::string> _conversation;
    std::string _line;
    std::vector<std::string> _ownLines;  // not said yet
    Life _life, _pause;
};
