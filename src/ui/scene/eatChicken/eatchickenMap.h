#pragma once
#include "net/message/battleRoyale.h"
#include "ui/kit/view.h"

// The board of a battle royale as far as the player sees it. A click on a cell within his reach chooses his move.
class EatchickenMap final : public View {
public:
    static constexpr double SIZE = 504;
    EatchickenMap();

    void updataMapInfo(int side, const std::vector<RoyaleElement>&);
    void updataMapelement(const std::vector<RoyaleElement>&);
    void destroyElement(const std::vector<int32_t>& ids);
    void updataPoison(int rings);
    void updataSee(int cells);
    void updataRoleNum(int players);
    void settlEment(const GC_ROUND_BATTLE_RECORDMessage&);
    void sureMove(int toX, int toY);
    void clear();

    void isMe(bool);                   // it is his move
    std::string nameOf(int id) const;  // also of those who have fallen
    std::string nameOf(Long uid) const;

    bool isOver = false, isMove = false;
    int px = 0, py = 0;  // where he is to go; without a choice where he stands

private:
    struct Piece {
        RoyaleElement element;
        Ref<View> figure;  // null: it is gone
    };
    void place(Piece&, int x, int y);
    void choose(Point);
    void redraw();
    Piece* own();
    int distance(int x, int y);  // from him, in steps
    double cell() const { return SIZE / _side; }
    Point middleOf(int x, int y) const { return {(x + 0.5) * cell(), (y + 0.5) * cell()}; }

    int _side = 0, _poison = 0, _see = 0;
    bool _isMe = false;
    std::map<int, Piece> _pieces;
    Ref<View> _cells, _figures, _effects;
    Ref<GameTextField> _players;
    Life _game;
};
