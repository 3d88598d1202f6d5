#pragma once
#include "net/message/freeCallHero.h"

// The heroes of one tab of the free call, in the order in which they must be bought. An end marker follows the last.
class HeroDataManager {
public:
    static constexpr int RED_END = 9996, GOLD_END = 9997;
    struct Entry {
        int petId = 0;
        bool isgotHero = true;  // he is still to be bought
        int gotGold = 0, price = 0;
    };

    void listGrade(int grade, const std::vector<BoughtHero>&);
    void listExtra(int petId, int grade, const std::vector<BoughtHero>&);
    const std::vector<Entry>& list() const { return _list; }

    bool getCurEnable(int petId) const;  // all before him have been bought
    static int getBackGold(int petId);

private:
    template <class Wanted>
    void build(Wanted, int grade, const std::vector<BoughtHero>&);
    std::vector<Entry> _list;
};
