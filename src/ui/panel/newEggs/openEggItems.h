#pragma once
#include "net/message/openEggs.h"
#include "ui/panel/common/prizeItem.h"

// What the two events of eggs share. The names of their pictures begin with `dress`.

// An egg, which is opened once or ten times.
class OpenEggItem final : public View {
public:
    OpenEggItem(std::string_view dress, int number);
    void updata(const OpenEggOffer&);
    void playMc(const GC_Act_OpenEggs_TriggerMessage&, Call showPrizes);
    void clear();

private:
    Ref<Image> _egg;
    std::vector<Ref<GameTextField>> _prices;
};

struct OpenEggRankLine : OpenEggRank {
    bool withPrize = false;
};

class OpenEggRankItem : public View {
public:
    explicit OpenEggRankItem(std::string_view dress);
    void update(const OpenEggRankLine&);
    void clear();

private:
    virtual void showPlace(View& place, int rank) = 0;

    const std::string _dress;
    Ref<Image> _bg;
    Ref<View> _place;
    Ref<GameTextField> _name, _score;
    Ref<PrizeItem> _prize;
};
