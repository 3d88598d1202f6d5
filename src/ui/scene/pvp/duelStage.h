#pragma once
#include "ui/scene/pvp/boutPlayer.h"
#include "ui/scene/pvp/heroPvpNpc.h"

struct FighterNews {  // what the events of a stage carry; amounts in hundredths
    int isMe = FightSide::OWN;
    Long curHeroId{};
    int heroCode = 0;
    double harm = 0, upHp = 0;
    double attackTotal = 0, attSpeedTotal = 0;
};

struct StageLook {
    double size = 1;             // of the two who fight
    std::vector<Point> ranks{};  // where those of the right side wait, the next one first; the left side mirrors it
};

// A fight between two line-ups. They meet at its origin, the own side from the left. It tells what happens by the
// events of MyEvent, each with FighterNews, and at last by FIGHT_END.
class DuelStage : public View, private BoutShow {
public:
    static constexpr std::string_view FIGHT_END = "fight_end";
    explicit DuelStage(StageLook);
    ~DuelStage() override;

    void lineUp(const std::vector<Fighter>& own, const std::vector<Fighter>& enemy);  // they take their places
    void play(std::vector<PvpFightOneBean> bouts) { _player.play(std::move(bouts)); }
    void jumpEnd();  // shows how it ends; of all that it passes only who has fallen or risen is told, and no FIGHT_END
    void clear();

protected:
    virtual void tell(std::string_view event, const FighterNews&);
    virtual void landed(const PvpHit&) {}

private:
    class Actor;
    struct Party {
        std::vector<Ref<Actor>> all;
        Ref<Actor> front;
    };
    void boutBegins(const PvpFightOneBean&) override;
    void hitFalls(const PvpHit&) override;
    void fightEnds() override;

    void bringOn(int side, Long heroId, int heroCode);
    void land(const PvpHit&, Actor& target);
    void arrange(int side, bool walking);
    void bury(Actor&);
    void floatText(const Actor&, std::string_view text, uint32_t color, double above = 0);
    Party& party(int side) { return _parties[side == FightSide::OWN ? 0 : 1]; }

    const StageLook _look;
    std::array<Party, 2> _parties;
    Ref<View> _floor, _numbers;
    BoutPlayer _player{*this};
    bool _rushes = false;
    Life _acting;
};
