#pragma once
#include <optional>

#include "net/data/heroPvpBean.h"

// The hit points that one side of a fight has left, all its fighters together.
class TeamHp {
public:
    TeamHp() = default;
    TeamHp(const std::vector<HeroPvpBean>& heroes, double lordHp);

    void heroUp(int heroCode);
    void harm(int heroCode, double amount);
    void heal(int heroCode, double amount);  // never a lord
    void reBorn();

    int64_t current() const;
    int64_t total() const { return _total; }

private:
    struct Entry {
        int heroCode = 0;
        int64_t hp = 0, left = hp;
    };
    std::vector<Entry> _queue;
    std::optional<Entry> _fighter;
    int64_t _total = 0;
};
