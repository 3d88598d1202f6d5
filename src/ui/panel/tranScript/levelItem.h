#pragma once
#include "net/message/dungeon.h"
#include "ui/kit/view.h"

// The tab of one level of a dungeon: a figure, its name and what the player has reached there.
class LevelItem final : public ButtonTab {
public:
    explicit LevelItem(int index);
    void updata(const GCDungeonInfoMessage::Level&);

private:
    Ref<Image> add(std::string_view symbol);
    Ref<Image> _over, _stars[3];
};
