/*
 * Declares the panels around the battle royale board. They hold no rules of the game: they show
 * what the scene passes to their update methods, and clear() empties that again.
 */
#pragma once
#include "net/message/battleRoyale.h"
#include "ui/kit/view.h"
#include "ui/panel/chat/richTextField.h"

// A declaration is enough here, since the map is only taken by reference.
class EatchickenMap;

// What stands beside the map of a battle royale.

class EatMyInfoView final : public View {
public:
    EatMyInfoView();
    void updata(std::string_view name, int hp, int attack, int steps);
    void clear();

private:
    Ref<GameTextField> _name, _figures;
};

class EatBattleRecordView final : public View {
public:
    EatBattleRecordView();
    void updataRecord(const GC_ROUND_BATTLE_RECORDMessage&, const EatchickenMap& names);
    void updataNum(std::string_view standing);
    void clear();

private:
    // Oldest first; the box is always refilled from this list.
    std::vector<std::string> _lines;
    Ref<RichTextField> _box;
    Ref<GameTextField> _standing;
};

class EatTishiView final : public View {  // whose move it is
public:
    EatTishiView();
    void updata(std::string_view hint) { _hint->mytext(hint); }
    void clear() { updata(""); }

private:
    Ref<GameTextField> _hint;
};
